import { atLogout } from '../../core/atLogout.ts';
import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type * as Message from '../../net/messages.ts';
import { type Failure, request } from '../../net/request.ts';
import { hasPage } from '../data/panelTable.ts';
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
type Counted = Type.TotalRecharge | Type.TotalChipResearch | Type.LearnSkill;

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
const SERIAL_REWARD = { ofDay: 1, added: 2 };

const runs = (record: { end_time: number } | undefined): boolean =>
  (record?.end_time ?? 0) > lumo.Utils.getServerTime();

/** Whether a tier is reached and not taken. */
const anyDue = <Tier extends { condition: number; alreadly_reward: number }>(
  tiers: Tier[] | undefined,
  reached: (tier: Tier) => number,
): boolean => tiers?.some((tier) => !tier.alreadly_reward && tier.condition <= reached(tier)) ?? false;

/** By the type of a tab: whether something waits there. */
const WAITS: Record<number, (() => boolean) | undefined> = {
  [Type.AdditionPanel]: () => false,
  [Type.EveryRecharge]: () => LanternAndLoverData.checkEveryChargePop(),
  [Type.CompanyGift]: () => LanternAndLoverData.checkCompanyGiftPop(),
  [Type.AccumulateRecharge]: () => lumo.ActivityData.canGetAccRechargeAward(),
  [Type.TotalRecharge]: () => lumo.ActivityComData.checkActComDataPop(Type.TotalRecharge),
  [Type.TotalChipResearch]: () => lumo.ActivityComData.checkActComDataPop(Type.TotalChipResearch),
  [Type.LearnSkill]: () => lumo.ActivityComData.checkActComDataPop(Type.LearnSkill),
  [Type.Activity_Rolling_Recharge]: () => lumo.WheelData.canGetRollingRecharge(),
  [Type.Activity_Rolling_Pay]: () => lumo.WheelData.canGetRollingPay(),
  [Type.NewSerialRecharge]: () => LanternAndLoverData.checkNewSerialChargePop(),
  [Type.StaffUpgrade]: () => LanternAndLoverData.checkStaffUpgradePop(),
  [Type.ExchangeMarket]: () => lumo.ExchangeMarketData.checkCanExchange(),
  [Type.CumulativeLogin]: () => lumo.CumulativeLoginData.haveReward(),
  [Type.TotalConsume]: () => LanternAndLoverData.checkTatalConsumePop(),
  [Type.CoinLuckyRoller]: () => lumo.WheelData.haveCoinRollerReward(),
  [Type.Treasury]: () => lumo.TreasuryData.checkTreasuryFreeTimes(),
  [Type.ScratchTicket]: () => lumo.ScratchTicketData.hasScratchTimesOrExchange(),
  [Type.Hollowmas]: () => lumo.ActivityData.isClickedHallowmas(),
  [Type.DiscountPanel]: () => lumo.ActivityData.isClickedDiscount(),
  [Type.Expedition]: () => !LanternAndLoverData.visited.has(Type.Expedition),
  [Type.FestivalRoller]: () => lumo.WheelData.haveFestivalReward(),
  [Type.FruitRoller]: () => lumo.FruitRollerData.hasRedSpotTip(),
  [Type.LoginRedPack]: () => lumo.ActivityData.LoginRedPackNotice,
  [Type.LanternFestival]: () => lumo.ActivityData.LanternNotice(),
  [Type.RichForest]: () => lumo.RichForestData.hasRedSpotTip() || lumo.RichForestData.ShowOnceRedSpot,
  [Type.GoldDouble]: () => lumo.GoldDoubleData.hasReward(),
  [Type.GoldWheel]: () => lumo.WheelData.hasGoldWheelChance(),
  [Type.ItemWheel]: () => lumo.WheelData.haveItemWheelReward(),
};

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
  static readonly visited = new Set<number>();
  static SuperVipData: Message.GResSuperMemberInfo | null = null;
  static totalConsumeInfo: Message.GResConsumeInfo | null = null;

  static get consumeDataInfos(): Message.GResConsumeDataInfo[] {
    return this.totalConsumeInfo?.dataInfos ?? [];
  }

  static get allConsume(): number {
    return this.totalConsumeInfo?.allConsume ?? 0;
  }

  /** The `condition` of each tier that is taken. */
  static get alreadyGetList(): number[] {
    return this.totalConsumeInfo?.alreadyGetList ?? [];
  }

  static readonly clear = atLogout(() => {
    this.festivalData = {};
    this.othersData = {};
    this.openList = {};
    this.DiscountList = {};
    this.IconSortList = {};
    this.visited.clear();
    this.SuperVipData = this.totalConsumeInfo = null;
  });

  // ── The hub ──

  /** It is handed about without its class, as is `updataNotice`. */
  static openActList(): FestivalTab[] {
    const data = LanternAndLoverData;
    const hasTab = (type: number): boolean =>
      !NO_TAB.includes(type) &&
      (!SHARED.includes(type) || data.checkActivityIsOpen(type)) &&
      data.checkFestivalDataActivityOpen(type);
    return [
      ...(Object.keys(data.openList).length ? [Type.AdditionPanel] : []),
      ...(Object.keys(data.DiscountList).length ? [Type.DiscountPanel] : []),
      ...Object.keys(data.festivalData).map(Number).filter(hasTab),
    ]
      .map((type) => ({ type, index: data.IconSortList[type] ?? UNLISTED }))
      .filter(hasPage)
      .sort((a, b) => a.index - b.index);
  }

  static updataNotice(tab: ActivityTab): void {
    const waits = WAITS[tab.type];
    tab.needNotice = waits ? Boolean(waits()) : LanternAndLoverData.festivalData[tab.type]?.reward_type === 1;
  }

  /** Something may be due, or taken. The hub of a young server shows some of it. */
  static refreshButtons(): void {
    for (const name of ['LanternAndLoverBtn', 'NoticeBtn']) lumo.MenuBtnData.RefreshBtn(name);
  }

  /** Something waits there. What was left unclaimed at an activity's end is kept, but nobody can get at it. */
  static isDue(type: Type): boolean {
    const hasEnded = type in this.festivalData && !this.checkFestivalDataActivityOpen(type);
    return !hasEnded && Boolean(WAITS[type]?.());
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

  // ── What the client counts itself, so that dots come and go before the next push ──

  static updateBriefcaseData(type: Type.CompanyGift | Type.StaffUpgrade, tier: number): void {
    for (const one of this.othersData[type]?.info ?? []) if (one.type === tier) one.alreadly_reward = 1;
  }

  static updateEveryChargeData(type: Type.EveryRecharge, tier: number): void {
    for (const one of this.othersData[type]?.info ?? []) if (one.type === tier) one.flag = 1;
  }

  /** `key` is the day of a daily reward, or the days that an added one needs. */
  static updateNewChargeData(kind: number, key: number): void {
    const serial = this.othersData[Type.NewSerialRecharge];
    const taken =
      (kind === SERIAL_REWARD.ofDay && serial?.every_info.find(({ day }) => day === key)) ||
      (kind === SERIAL_REWARD.added && serial?.added_info.find(({ condition }) => condition === key));
    if (taken) taken.alreadly_reward = 1;
  }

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

  // ── Red dots ──

  static checkEveryChargePop(): boolean {
    const today = this.othersData[Type.EveryRecharge];
    return today?.info.some(({ flag, condition }) => !flag && condition <= today.spend_num) ?? false;
  }

  static checkCompanyGiftPop(): boolean {
    const gift = this.othersData[Type.CompanyGift];
    return gift !== undefined && anyDue(gift.info, () => gift.spend_sum);
  }

  static checkNewSerialChargePop(): boolean {
    const serial = this.othersData[Type.NewSerialRecharge];
    if (!serial) return false;
    return anyDue(serial.every_info, ({ spend }) => spend) || anyDue(serial.added_info, () => serial.day);
  }

  static checkStaffUpgradePop(): boolean {
    return anyDue(this.othersData[Type.StaffUpgrade]?.info, ({ finish }) => finish);
  }

  static checkTatalConsumePop(): boolean {
    return this.consumeDataInfos.some(
      ({ condition }) => condition <= this.allConsume && !this.alreadyGetList.includes(condition),
    );
  }

  // ── Pushes ──

  static getSuperVipData(message: Message.GResSuperMemberInfo): void {
    this.SuperVipData = message;
    const button = {
      name: 'SuperVip',
      icon: 'SuperVipIcon_png',
      lan: 723800,
      visible: () => this.SuperVipData?.is_display === 1,
      point: () => false,
      effct: () => false,
      command: () => notify(lumo.ActivityCommand.SuperVip, undefined),
    };
    lumo.MenuBtnData.AddBtn(button, true);
  }

  /** The numbers go straight to the server; nothing keeps them. */
  static GReqSuperMemberReward(qq_number: number, call_number: number) {
    const answered = (): void => lumo.MenuBtnData.RemoveBtn('SuperVip');
    // Whoever has not signed up after all is invited anew. Refused, he may try again at once.
    const failed = (why: Failure): void => void (why === 'silence' && answered());
    const reads = (): void => lumo.ActivityData.GReqActivityConfig();
    return request(ConfigProto.GReqSuperMemberReward, { qq_number, call_number }, { answered, failed, reads });
  }

  static updateTotalConsumeData(message: Message.GResConsumeInfo): void {
    this.totalConsumeInfo = message;
    notify(lumo.ActivityCommand.TotalConsume_Refresh, undefined);
  }
}
