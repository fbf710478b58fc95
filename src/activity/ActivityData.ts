import { ActivityDot } from '../core/ActivityDot.ts';
import { freshAtLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { debug } from '../core/debug.ts';
import { ActivityTyps as Type } from '../core/shared/activityTypes.ts';
import { Config } from '../core/tables/Config.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import type {
  GResActivity,
  GResActivityCoinSort,
  GResActivityConfig,
  GResPresellActivity,
  StaffDiscount,
} from '../net/messages.ts';
import { type Failure, query, request } from '../net/request.ts';
import { rewardEntries } from './awards/rewardEntries.ts';
import { dailyWindows } from './data/dailyWindows.ts';
import { distribute, removeEnded } from './data/distribute.ts';
import { hasPage, hasScreen, panelTable } from './data/panelTable.ts';
import { tabDots } from './data/tabDots.ts';
import { newServerTabs } from './newServer/tabs.ts';
import type { ActivityTab } from './notice/ActivityItem.ts';
import { FirstGift } from './reward/offers/first/FirstGift.ts';
import type { ShareOffer } from './reward/free/sharing/WanBaShare.ts';

const DAY = 86400;
const WEEK = 7 * DAY;
/** These have no switch. */
const ALWAYS_ON = [Type.ActivityFund, Type.GrowthFund, Type.Activity_Rolling_Recharge, Type.Activity_Rolling_Pay];
/** These are always there, and so no reason for the button to glow. */
const EVERYDAY = [Type.Activty_Signature, Type.Activty_Seven, Type.CumulativeCharge];
const DAILY_LEVELS = ['Answer_Open_Level', 'Daily_Gve_Open_Level', 'World_Boss_Open_Level', 'DailyFeast_Open_Level'];
/** Servers that opened before have no ranking of new servers. */
const FIRST_NEW_SERVER = 1505232000;
const NEW_SERVER_RANK_DOT = 2000;
/** A company this young has enough to look at. */
const SETTLED_AFTER = 120;
/** Per mille of the price. */
const FULL_PRICE = 1000;
const SHARE = { unshared: 0, claimable: 1, claimed: 2 };
const NOTICE = { activity: 3, festivalButton: 4 };

interface PlatformNotice {
  type: number;
  title: string;
  image_url?: string;
  /** A list, or its JSON. */
  data?: string | { content?: string }[];
}

interface TimedLook {
  start_date: number;
  end_date: number;
  url: string;
  word: string;
}

const setting = (key: string): number => Number(Config.System[key]?.Value);
const sinceOpening = (): number => lumo.Utils.getServerTimeMill() / 1000 - lumo.ActivityData.ServerStartTime;

/** A single name is no order. */
function namesIn(order: string | null): string[] {
  const names = order?.split(',') ?? [];
  return names.length > 1 ? names : [];
}

/** The calendar of all timed activities, and what other features want of them. Each theme has a model of its own. */
export class ActivityData {
  /** What the server lists for the activity centre. */
  static m_pActList: (Partial<GResActivity> & { type: number })[] = [];
  static ServerStartTime = 0;
  static FirstChargeData: GResActivity | null = null;
  /** The red packets on visited maps; the class of this name has those of the chat. */
  static RedPacketData: GResActivity | null = null;
  static presellData: GResPresellActivity | null = null;
  static LoginRedPackNotice = false;
  static StaffDiscount: Record<number, StaffDiscount | undefined> = {};
  static WanBaShareCanRewardData: ShareOffer[] = [];
  static ActivityNoticeData: PlatformNotice | null = null;

  static readonly clear = freshAtLogout(this);

  static {
    atMidnight(() => this.renewActList());
  }

  static readonly ParseServerGResRewards = rewardEntries.ParseServerGResRewards;
  static readonly ParseConfigReward = rewardEntries.ParseConfigReward;
  static readonly parseReward = rewardEntries.parseReward;
  static readonly getItemData = rewardEntries.getItemData;
  static readonly IsDailyOpen = dailyWindows.IsDailyOpen;
  static readonly getNextOpenDay = dailyWindows.getNextOpenDay;

  // ── The calendar ──

  /** Tells every activity's model that it runs. Returns the types whose details are to be asked for. */
  static takeActList(list: readonly GResActivity[]): number[] {
    this.m_pActList = [];
    const wanted = distribute(list);
    this.awaitNext('NextActivity', list);
    if (!lumo.SourceUtils.isWechatLimit()) this.m_pActList.push({ type: Type.ActivityFund });
    return wanted;
  }

  /** Events are told of before they begin, which may be in the middle of a day. Midnight sees to those that begin with it. */
  static awaitNext(timer: string, list: readonly { start_date: number }[]): void {
    const { TimerQueue, Utils } = lumo;
    const [now, midnight] = [Utils.getServerTime(), Utils.getCurDayTime(24, 0, 0)];
    const begins = list.map(({ start_date }) => start_date).filter((at) => now <= at && at < midnight);
    if (begins.length) TimerQueue.callAt(timer, Math.min(...begins) + 1, () => this.renewActList());
  }

  /** Once a login. */
  static loadActList({ list, server_start_time }: GResActivityConfig): void {
    const { MenuBtnData, RechargeGiftData } = lumo;
    const wanted = this.takeActList(list);
    MenuBtnData.initBtn('ActBtn');
    MenuBtnData.initBtn('QuickRechargeBtn');
    RechargeGiftData.autoShowFirstRechargeView();
    RechargeGiftData.showRenewGift();
    RechargeGiftData.autoShowRenewGiftView();
    this.showWechatTip();
    this.ServerStartTime = server_start_time;
    this.getActivityDetailedInfo(wanted);
  }

  /** Some events end and others begin. Nothing opens by itself, for the player is at work. */
  static renewActList(): void {
    // Whatever has begun its day by now is drawn, also when the list does not come.
    const told = (): void => {
      notify(lumo.MenuCommand.RefreshActivity);
      // The buttons are new, and the platform may dress one of them.
      this.getActIconAndTitle();
      notify(lumo.ActivityCommand.LanternAndLoverPanel_Refresh);
    };
    request(ConfigProto.GReqActivityCoinSort, {}, (order) => this.ActivityIconSort(order));
    const answered = ({ list }: GResActivityConfig): void => {
      Object.assign(lumo.LanternAndLoverData, { openList: {}, DiscountList: {} });
      // If it still runs, it is told again right after the list.
      this.presellData = null;
      // Whoever is choosing staff to train goes on seeing what it costs.
      this.loadStaffDiscount();
      removeEnded(list);
      // The poker table asks for its details itself, but it may be open.
      const types = [...this.takeActList(list), Type.PokerGame];
      request(ConfigProto.GReqActivityConfigDetailed, { types }, { answered: told, failed: told });
    };
    request(ConfigProto.GReqActivityConfig).for({}, { answered, failed: told });
  }

  static ActivityIconSort({ wonder_sort, flex_sort }: GResActivityCoinSort): void {
    for (const [place, name] of namesIn(wonder_sort).entries()) {
      const type: unknown = Type[name as keyof typeof Type];
      if (typeof type === 'number') lumo.LanternAndLoverData.IconSortList[type] = place + 1;
    }
    for (const [place, name] of namesIn(flex_sort).entries()) lumo.MenuBtnData.btnIndexList[name] = place;
  }

  /**
   * The details come as pushes. What costs something may be locked until then, so silence is asked again; but once only,
   * for some servers say nothing else.
   */
  static getActivityDetailedInfo(types: number[], callback?: () => unknown) {
    const ask = (failed?: (why: Failure) => unknown) =>
      request(ConfigProto.GReqActivityConfigDetailed, { types }, { shows() {}, failed });
    const asked = ask((why) => why === 'silence' && ask());
    if (callback) asked.for({}, () => void callback());
    return asked;
  }

  /** For the pushes that come with the list; the list itself is not distributed again. */
  static GReqActivityConfig(callback?: () => unknown): void {
    request(ConfigProto.GReqActivityConfig).for({}, () => void callback?.());
  }

  static removeActData(type: number): void {
    this.m_pActList = this.m_pActList.filter((one) => one.type !== type);
  }

  /** The opening day is day 1. */
  static getServerOpenDay(): number {
    return Math.ceil((lumo.Utils.getServerTime() - this.ServerStartTime) / DAY);
  }

  /** The number under which visits to this activity are reported, if they are. */
  static getIndexByType(type: number): ActivityDot | undefined {
    return ActivityDot[Type[type] as keyof typeof ActivityDot];
  }

  // ── The activity centre ──

  static views() {
    return panelTable;
  }

  /** Its tabs. */
  static openActList(): ActivityTab[] {
    const { AppConfig, GrowthFundData, SingleRechargeData } = lumo;
    const sells = !lumo.SourceUtils.isWechatLimit();
    const listed = this.m_pActList
      .filter((one) => one.switch_state === 1 || ALWAYS_ON.includes(one.type))
      // Its own times say whether it runs.
      .filter((one) => one.type !== Type.SingleRecharge);
    const further: [Type, unknown][] = [
      [Type.ActivityNotice, this.ActivityNoticeData?.title],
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
  }

  /** Marks every entry of a hub's list; with `anyOnly` it only tells whether one got a red dot. */
  static GetActivityListNotice<Tab extends ActivityTab>(list: () => Tab[], mark: (tab: Tab) => unknown): Tab[];
  static GetActivityListNotice<Tab extends ActivityTab>(
    list: () => Tab[],
    mark: (tab: Tab) => unknown,
    anyOnly: true,
  ): boolean;
  static GetActivityListNotice(
    list: () => ActivityTab[],
    mark: (tab: ActivityTab) => unknown,
    anyOnly = false,
  ): ActivityTab[] | boolean {
    const tabs = list();
    for (const tab of tabs) mark(tab);
    return anyOnly ? tabs.some((tab) => tab.needNotice) : tabs;
  }

  static UpdataActivityBtnNotice(tab: ActivityTab): void {
    tab.needNotice = Boolean(tabDots[tab.type]?.());
  }

  // ── The buttons of the bar ──

  static hasActivityEffect(): boolean {
    return this.openActList().some(({ type }) => !EVERYDAY.includes(type));
  }

  static IsShowDailyActivity(): boolean {
    return hasScreen('DailyActivityList') && DAILY_LEVELS.some((key) => lumo.RoleData.CompanyLevel >= setting(key));
  }

  static isShowActFirstNotice(): boolean {
    const { FirstRechargeGifted } = lumo.RoleData;
    const isWaiting = [FirstGift.waiting, FirstGift.waitingInTime].includes(Number(FirstRechargeGifted));
    return isWaiting || !lumo.RechargeGiftData.HasOpenFirstCharge;
  }

  /** Gifts that are taken already cost less, and do not count. */
  static hasRenewGiftReward(): boolean {
    const { recharge_gift_id: next, recharge_gift_cash: paid } = lumo.RoleData;
    const gifts = Object.values(Config.RechargeGift);
    return gifts.some(({ GiftId, NeedRechargeMoney }) => GiftId >= next && NeedRechargeMoney <= paid);
  }

  static IsShowSevenDayGoalRedPoint(): boolean {
    const { RedPoint, RedPointType, SevenDayGoalData } = lumo;
    return !SevenDayGoalData.IsOpenSevenDayGoal || RedPoint.isLit(RedPointType.ActivitySevenDayGoal);
  }

  static isNSActivityShowRedPoint(): boolean {
    return (
      lumo.NewServerModule.hasSingleReward() ||
      lumo.RushBuyData.IsShowRushBuyRedPoint ||
      lumo.ConfigBuyGift.isShowSuperValuRedPot() ||
      lumo.LanternAndLoverData.isDue(Type.NewSerialRecharge) ||
      lumo.ActivityComData.checkActComDataPop(Type.TotalRecharge)
    );
  }

  static hasNewServerNotice(): boolean {
    if (!hasScreen('NSActivityCenter') || lumo.SourceUtils.isWechatLimit()) return false;
    // The table allows for the oldest servers; on others the hub may be empty by then.
    const isYoung = Object.values(Config.NewServerGoalTaskNotice).some(({ Time }) => Time > sinceOpening());
    return isYoung && newServerTabs().length > 0;
  }

  static hesNewServerRankNotice(): boolean {
    if (!hasScreen('ActivityRankCenter')) return false;
    lumo.DotUtils.sendActivityDot(NEW_SERVER_RANK_DOT, 1);
    return this.ServerStartTime >= FIRST_NEW_SERVER && sinceOpening() < setting('New_Server_Show_Time') + WEEK;
  }

  // ── What the platform tells ──

  /** It may dress the festival's button for a while. */
  static getActIconAndTitle(): void {
    const answered = (reply: { code?: number; data?: { data?: TimedLook[] } } | null): void => {
      const rows = reply?.data?.data;
      if (reply?.code === -1 || !Array.isArray(rows)) return debug('getActIconAndTitle data error');
      const looks = rows
        .map((row) => ({ start: Number(row.start_date), end: Number(row.end_date), icon: row.url, title: row.word }))
        .filter(({ start, end }) => end > start);
      if (looks.length) lumo.MenuBtnData.AddTimeConfig('LanternAndLoverBtn', looks);
    };
    const address = `${lumo.SourceUtils.getServerConfig()}game/getNotice`;
    lumo.HttpClient.getByUrl(address, answered, null, { type: NOTICE.festivalButton, sid: lumo.AppConfig.Server.id });
  }

  static getActivityNotice(sid: number | string): void {
    const answered = (reply: { code?: number; data?: PlatformNotice } | null): void => {
      if (reply?.code === -1) return debug('getActivityNotice data error');
      if (!reply?.data) return;
      this.ActivityNoticeData = { ...reply.data, type: Type.ActivityNotice };
      // It may be all that the activity centre has to show.
      lumo.MenuBtnData.offerAgain();
    };
    const ver = lumo.AppConfig.VERSION.slice(0, 8);
    lumo.HttpClient.get(answered, null, { action: 'game.getNotice', sid, type: NOTICE.activity, ver });
  }

  /** Once for each version of the client, shows a player the game's official account. */
  static showWechatTip(): void {
    const { AppConfig, LocalData, Utils } = lumo;
    if (AppConfig.CompanyCreateTime + SETTLED_AFTER > Utils.getServerTime()) return;
    if (!AppConfig.wechat_account?.switch || AppConfig.is_follow !== 0) return;
    if (LocalData.getVersion() === AppConfig.Packaged_Version) return;
    LocalData.setVersion(AppConfig.Packaged_Version);
    notify(lumo.ActivityCommand.Act_Activities, Type.ActivityAddWechat);
  }

  // ── Shared moments ──

  /** Asks whether a moment is worth a share, or (`succ` 1) tells that it was shared or is claimed. */
  static WanBaShowShare(type: number, condition = 0, succ: 0 | 1 = 0) {
    const isOffered = lumo.GameConfig.selectOne('ShareReward', { Type: type, Condition: condition });
    if (!lumo.SourceUtils.isWanBaOrWeiXin() || !isOffered) return null;
    return request(ConfigProto.GReqShare, { type, condition, succ }, ({ has }) => {
      const { ActivityCommand, UpManager, WanBaShare } = lumo;
      const isOnTop = UpManager.CurrentPanel instanceof WanBaShare;
      const offer = { Type: type, Condition: condition, Finish: has === SHARE.claimable };
      if (succ === 0) {
        if (has !== SHARE.claimed) notify(ActivityCommand.WanBaShare, offer);
      } else if (has === SHARE.claimable) {
        if (isOnTop) notify(ActivityCommand.WanBaShareRefresh, offer);
        else notify(ActivityCommand.WanBaShare, offer);
      } else if (has === SHARE.claimed && isOnTop) {
        notify(ActivityCommand.WanBaShareClose);
      }
    });
  }

  static getWanBaShareCanRewardData(list: readonly { type: number; condition: number }[]): void {
    const waiting = this.WanBaShareCanRewardData;
    for (const { type, condition } of list) {
      if (waiting.some(({ Type: kind, Condition }) => kind === type && Condition === condition)) continue;
      waiting.push({ Type: type, Condition: condition, Finish: true });
    }
  }

  // ── Discounts on the training of staff ──

  /** Calls back as soon as the discounts are known; those that run are asked for once. */
  static GReqStaffDiscount(callback: () => void): void {
    const running = lumo.LanternAndLoverData.DiscountList;
    const now = lumo.Utils.getServerTime();
    const isKnown = Object.keys(this.StaffDiscount).length > 0;
    for (const [type, record] of Object.entries(running)) {
      if (!record || record.end_date > now || !this.StaffDiscount[Number(type)]) continue;
      delete running[Number(type)];
      delete this.StaffDiscount[Number(type)];
    }
    if (isKnown) callback();
    else this.loadStaffDiscount().for({}, { shows: callback, failed: callback });
  }

  static loadStaffDiscount() {
    return query(ConfigProto.GReqStaffDiscount, {}, ({ body }) => {
      const reduced = body.filter(({ rate }) => rate !== FULL_PRICE);
      this.StaffDiscount = Object.fromEntries(reduced.map((one) => [one.type, one]));
    });
  }

  // ── What the city's visitors and celebrations bring ──

  static GReqExpelGhost(hit_times: number) {
    return request(ConfigProto.GReqExpelGhost, { hit_times });
  }

  static GReqMeetTheWitchReward(meet_time: number) {
    return request(ConfigProto.GReqMeetTheWitchReward, { meet_time }, (answer) =>
      notify(lumo.ActivityCommand.HallowmasGhostReward, answer),
    );
  }

  static GReqMeetGodOfWealthReward(meet_time: number) {
    return request(ConfigProto.GReqMeetGodOfWealthReward, { meet_time }, (answer) =>
      notify(lumo.ActivityCommand.MeetGodOfWealthReward, answer),
    );
  }

  static getCountDownReward() {
    return request(ConfigProto.GReqCountDownReward);
  }

  static getLoginRedpackReward() {
    return request(ConfigProto.GReqLoginGiftReward);
  }

  /** Whether a red packet waits on the map that is visited. */
  static GetRedPacketOpen(): boolean {
    const ends = this.RedPacketData?.end_date ?? 0;
    return ends > lumo.Utils.getServerTime() && lumo.SceneData.visitState;
  }

  // ── Ways in from elsewhere ──

  static hasItemWheelopen(): boolean {
    const record = lumo.LanternAndLoverData.getOtherDataByType(Type.ItemWheel);
    const now = lumo.Utils.getServerTime();
    return record !== undefined && record.start_date < now && now < record.end_date;
  }

  /** Once a login, when the first map stands: a fund that is well filled shows itself. */
  static isAutoOpenFund(): void {
    const { ActivityCommand, RedWarsData, VentureFundData } = lumo;
    const cash = VentureFundData.VentureFundCash;
    if (cash >= setting('Startup_Fund_Auto_Open') && RedWarsData.canAutoFund)
      notify(ActivityCommand.ActivityFund, undefined);
    if (cash >= setting('Startup_Fund_Red_Dot')) notify(ActivityCommand.ActivityFundPoint, true);
  }
}
