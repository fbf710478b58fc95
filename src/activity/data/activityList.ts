import { ActivityDot } from '../../core/ActivityDot.ts';
import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResActivity, GResActivityCoinSort, GResActivityConfig } from '../../net/messages.ts';
import { type Failure, request } from '../../net/request.ts';
import type { ActivityTab } from '../notice/ActivityItem.ts';
import { distribute, removeEnded } from './distribute.ts';
import { hasPage } from './panelTable.ts';

const DAY = 86400;
/** These have no switch. */
const ALWAYS_ON = [Type.ActivityFund, Type.GrowthFund, Type.Activity_Rolling_Recharge, Type.Activity_Rolling_Pay];

export const freshList = () => ({
  /** What the server lists for the activity centre. */
  m_pActList: [] as (Partial<GResActivity> & { type: number })[],
  ServerStartTime: 0,
  FirstChargeData: null as GResActivity | null,
  OneRechargeData: null as GResActivity | null,
  /** The red packets on visited maps; the class of this name has those of the chat. */
  RedPacketData: null as GResActivity | null,
  /** The royal list has not been looked at. */
  RoyalRankRedPoint: true,
});

/** A single name is no order. */
function namesIn(order: string | null): string[] {
  const names = order?.split(',') ?? [];
  return names.length > 1 ? names : [];
}

/** The share of `ActivityData` that knows which activities run. */
export const activityList = {
  ...freshList(),
  /** The activity's record, until the push with its rewards takes the place. */
  RichRankingsAwardItemInfo: null as unknown,

  /** Tells every activity's model that it runs. Returns the types whose details are to be asked for. */
  takeActList(list: readonly GResActivity[]): number[] {
    this.m_pActList = [];
    const wanted = distribute(list);
    this.awaitNext('NextActivity', list);
    if (!lumo.SourceUtils.isWechatLimit()) this.m_pActList.push({ type: Type.ActivityFund });
    return wanted;
  },

  /** Events are told of before they begin, which may be in the middle of a day. Midnight sees to those that begin with it. */
  awaitNext(timer: string, list: readonly { start_date: number }[]): void {
    const { TimerQueue, Utils } = lumo;
    const [now, midnight] = [Utils.getServerTime(), Utils.getCurDayTime(24, 0, 0)];
    const begins = list.map(({ start_date }) => start_date).filter((at) => now <= at && at < midnight);
    if (begins.length) TimerQueue.callAt(timer, Math.min(...begins) + 1, () => this.renewActList());
  },

  /** Once a login. */
  loadActList({ list, server_start_time }: GResActivityConfig): void {
    const { ActivityData, MenuBtnData } = lumo;
    const wanted = this.takeActList(list);
    MenuBtnData.initBtn('ActBtn');
    MenuBtnData.initBtn('QuickRechargeBtn');
    ActivityData.autoShowFirstRechargeView();
    ActivityData.showRenewGift();
    ActivityData.autoShowRenewGiftView();
    ActivityData.showWechatTip();
    this.ServerStartTime = server_start_time;
    this.getActivityDetailedInfo(wanted);
  },

  /** Some events end and others begin. Nothing opens by itself, for the player is at work. */
  renewActList(): void {
    // Whatever has begun its day by now is drawn, also when the list does not come.
    const told = (): void => {
      notify(lumo.MenuCommand.RefreshActivity);
      // The buttons are new, and the platform may dress one of them.
      lumo.ActivityData.getActIconAndTitle();
      notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
    };
    request(ConfigProto.GReqActivityCoinSort, {}, (order) => this.ActivityIconSort(order));
    const answered = ({ list }: GResActivityConfig): void => {
      Object.assign(lumo.LanternAndLoverData, { openList: {}, DiscountList: {} });
      // If it still runs, it is told again right after the list.
      lumo.ActivityData.presellData = null;
      // Whoever is choosing staff to train goes on seeing what it costs.
      lumo.ActivityData.loadStaffDiscount();
      removeEnded(list);
      // The poker table asks for its details itself, but it may be open.
      const types = [...this.takeActList(list), Type.PokerGame];
      request(ConfigProto.GReqActivityConfigDetailed, { types }, { answered: told, failed: told });
    };
    request(ConfigProto.GReqActivityConfig).for({}, { answered, failed: told });
  },

  ActivityIconSort({ wonder_sort, flex_sort }: GResActivityCoinSort): void {
    for (const [place, name] of namesIn(wonder_sort).entries()) {
      const type: unknown = Type[name as keyof typeof Type];
      if (typeof type === 'number') lumo.LanternAndLoverData.IconSortList[type] = place + 1;
    }
    for (const [place, name] of namesIn(flex_sort).entries()) lumo.MenuBtnData.btnIndexList[name] = place;
  },

  /**
   * The details come as pushes. What costs something may be locked until then, so silence is asked again; but once only,
   * for some servers say nothing else.
   */
  getActivityDetailedInfo(types: number[], callback?: () => unknown) {
    const ask = (failed?: (why: Failure) => unknown) =>
      request(ConfigProto.GReqActivityConfigDetailed, { types }, { answered() {}, failed });
    const asked = ask((why) => why === 'silence' && ask());
    if (callback) asked.for({}, () => void callback());
    return asked;
  },

  /** For the pushes that come with the list; the list itself is not distributed again. */
  GReqActivityConfig(callback?: () => unknown): void {
    request(ConfigProto.GReqActivityConfig).for({}, () => void callback?.());
  },

  /** The tabs of the activity centre. It is handed about without its object. */
  openActList: (): ActivityTab[] => {
    const { ActivityData, AppConfig, GrowthFundData, SingleRechargeData } = lumo;
    const sells = !lumo.SourceUtils.isWechatLimit();
    const listed = ActivityData.m_pActList
      .filter((one) => one.switch_state === 1 || ALWAYS_ON.includes(one.type))
      // Its own times say whether it runs.
      .filter((one) => one.type !== Type.SingleRecharge);
    const further: [Type, unknown][] = [
      [Type.SingleRecharge, SingleRechargeData.end_time > lumo.Utils.getServerTime()],
      [Type.GrowthFund, sells && GrowthFundData.canOpen],
      [Type.CumulativeCharge, sells],
      [Type.ActivityAddWechat, AppConfig.wechat_account?.switch],
      [Type.ActivityAddQQGroup, AppConfig.qqgroup?.switch],
    ];
    return [
      ...listed.map((one) => ({ ...one })),
      ...further.flatMap(([type, isOn]) => (isOn ? [{ type }] : [])),
    ].filter(hasPage);
  },

  removeActData(type: number): void {
    this.m_pActList = this.m_pActList.filter((one) => one.type !== type);
  },

  /** The opening day is day 1. */
  getServerOpenDay(): number {
    return Math.ceil((lumo.Utils.getServerTime() - this.ServerStartTime) / DAY);
  },

  /** The client keeps no state of its own for the lucky rollers: a link always asks for the list first. */
  checkLuckyRollerIsOpen: (_type: number): boolean => false,

  hasItemWheelopen(): boolean {
    const record = lumo.LanternAndLoverData.getOtherDataByType(Type.ItemWheel);
    const now = lumo.Utils.getServerTime();
    return record !== undefined && record.start_date < now && now < record.end_date;
  },

  /** The number under which visits to this activity are reported, if they are. */
  getIndexByType: (type: number): ActivityDot | undefined => ActivityDot[Type[type] as keyof typeof ActivityDot],
};
