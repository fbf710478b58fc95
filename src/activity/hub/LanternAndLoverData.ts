import { freshAtLogout } from '../../core/atLogout.ts';
import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { Config } from '../../core/tables/Config.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type * as Message from '../../net/messages.ts';
import { hasPage } from '../data/panelTable.ts';
import { tabDots } from '../data/tabDots.ts';
import type { ActivityTab } from '../notice/ActivityItem.ts';

/** Mostly an entry of the activity list; a few activities put their push here. */
export interface FestivalRecord extends Partial<Message.GResActivity> {
  start_time?: number;
  end_time: number;
  reward_type?: number | string | null;
}

interface FestivalTab extends ActivityTab {
  index: number;
}

/** A page copies the total into each tier for its rows. */
type TotalActivity = Omit<Message.GResTotalActivity, 'infos'> & {
  infos: (Message.GResTotalActivityInfo & { spend_sum?: number })[];
};
export type Counted = Type.TotalRecharge | Type.TotalChipResearch | Type.LearnSkill;

/** The last push of each activity, by its type. */
interface FestivalDetails extends Partial<Record<Counted, TotalActivity>> {
  [Type.EveryRecharge]?: Message.GResEveryRecharge;
  [Type.CompanyGift]?: Message.GResCompanyGiftActivity;
  [Type.NewSerialRecharge]?: Message.GResNewSerialRecharge;
  [Type.StaffUpgrade]?: Message.GResStaffUpgradeActivity;
  [Type.CoinLuckyRoller]?: Message.GResSpendWheelInfo;
  [Type.Treasury]?: Message.GResTreasureInfo;
  [Type.FestivalRoller]?: Message.GResFestivalWheelInfo;
  [Type.BuildingAdvertisement]?: FestivalRecord;
  [Type.RoyalRank]?: FestivalRecord;
  [Type.TotalConsume]?: Message.GResConsumeInfo;
  [Type.GoldWheel]?: Message.GResGoldWheelMessage;
  [Type.ItemWheel]?: Message.GResItemWheelInfo;
  [type: number]: unknown;
}

/** After all that the server puts in order. */
const UNLISTED = 999;
/** These have a button of their own. */
const NO_TAB = [Type.SuperVip, Type.FestivalLogin];
/** The hub of a young server may show these instead. */
const SHARED = [Type.TotalRecharge, Type.NewSerialRecharge];

const runs = (record: { end_time: number } | undefined): boolean =>
  (record?.end_time ?? 0) > lumo.Utils.getServerTime();

/** These light the bar's button even when they have no tab. */
const ON_THE_BUTTON = [
  Type.CompanyGift,
  Type.NewSerialRecharge,
  Type.EveryRecharge,
  Type.TotalConsume,
  Type.AccumulateRecharge,
  Type.TotalRecharge,
  Type.LearnSkill,
  Type.StaffUpgrade,
  Type.Activity_Rolling_Pay,
  Type.Activity_Rolling_Recharge,
  Type.ExchangeMarket,
  Type.CumulativeLogin,
  Type.Treasury,
];

/** What the festival hub lists, and the details of its activities; all by their type. It asks for nothing itself. */
export class LanternAndLoverData {
  static festivalData: Record<number, FestivalRecord | undefined> = {};
  static othersData: FestivalDetails = {};
  /** The additions to income, which share one tab; so do the discounts on staff. */
  static openList: Record<number, Message.GResActivity | undefined> = {};
  static DiscountList: Record<number, Message.GResActivity | undefined> = {};
  /** The server's order, from 1. */
  static IconSortList: Record<number, number | undefined> = {};
  /** The tabs that were shown since the login. */
  static visited = new Set<number>();

  static readonly clear = freshAtLogout(this);

  // ── The hub ──

  /** Its tabs. */
  static openActList(): FestivalTab[] {
    const hasTab = (type: number): boolean =>
      !NO_TAB.includes(type) &&
      (!SHARED.includes(type) || this.checkActivityIsOpen(type)) &&
      this.checkFestivalDataActivityOpen(type);
    return [
      ...(Object.keys(this.openList).length ? [Type.AdditionPanel] : []),
      ...(Object.keys(this.DiscountList).length ? [Type.DiscountPanel] : []),
      ...Object.keys(this.festivalData).map(Number).filter(hasTab),
    ]
      .map((type) => ({ type, index: this.IconSortList[type] ?? UNLISTED }))
      .filter(hasPage)
      .sort((a, b) => a.index - b.index);
  }

  static updataNotice(tab: ActivityTab): void {
    const waits = tabDots[tab.type];
    tab.needNotice = waits ? Boolean(waits()) : this.festivalData[tab.type]?.reward_type === 1;
  }

  /** Something may be due, or taken. The hub of a young server shows some of it. */
  static refreshButtons(): void {
    for (const name of ['LanternAndLoverBtn', 'NoticeBtn']) lumo.MenuBtnData.RefreshBtn(name);
  }

  /** Something waits there. What was left unclaimed at an activity's end is kept, but nobody can get at it. */
  static isDue(type: Type): boolean {
    const hasEnded = type in this.festivalData && !this.checkFestivalDataActivityOpen(type);
    return !hasEnded && Boolean(tabDots[type]?.());
  }

  static checkF3Pop(): boolean {
    return ON_THE_BUTTON.some((type) => this.isDue(type));
  }

  static checkOpen(): boolean {
    return this.openActList().length > 0;
  }

  static checkFestivalDataActivityOpen(type: number): boolean {
    return runs(this.festivalData[type]);
  }

  /** False for one that the hub of a young server shows. */
  static checkActivityIsOpen(type: number): boolean {
    return (this.festivalData[type]?.is_config ?? 0) <= 0;
  }

  static getFestivalDataByType(type: number): FestivalRecord | undefined {
    return this.festivalData[type];
  }

  static getOtherDataByType<T extends number>(type: T): FestivalDetails[T] {
    return this.othersData[type];
  }

  static updateTotalConsumeData(message: Message.GResConsumeInfo): void {
    this.othersData[Type.TotalConsume] = message;
    this.refreshButtons();
    notify(lumo.ActivityCommand.TotalConsume_Refresh);
  }

  /** How many times as much such an income brings just now. */
  static incomeTimes(type: Type): number {
    const { start_date = 0, end_date = 0 } = this.openList[type] ?? {};
    const now = lumo.Utils.getServerTime();
    const isOn = start_date <= now && now < end_date;
    return isOn ? Number(Config.System.Trade_Stock_ClanBattle_Income_Times?.Value) / 1000 : 1;
  }

  // ── What other features count, so that dots come before the next push ──

  static updateBriefcaseNum(count: number): void {
    const gift = this.othersData[Type.CompanyGift];
    if (gift && runs(gift)) gift.spend_sum += count;
  }

  static updateActComDataOfNum(type: Counted, count = 1): void {
    const activity = this.othersData[type];
    if (!activity || !runs(activity)) return;
    activity.total += count;
    for (const tier of activity.infos) tier.spend_sum = activity.total;
  }
}
