import { debug } from '../../core/debug.ts';
import { ActivityTyps as Type } from '../../core/shared/activityTypes.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { newServerTabs } from '../newServer/tabs.ts';
import type { ActivityTab } from '../notice/ActivityItem.ts';
import { hasScreen, panelTable } from './panelTable.ts';
import { sellsLess } from './sellsLess.ts';

const DAILY_LEVELS = ['Answer_Open_Level', 'Daily_Gve_Open_Level', 'World_Boss_Open_Level', 'DailyFeast_Open_Level'];
/** These are always there, and so no reason for the button to glow. */
const EVERYDAY = [Type.Activty_Signature, Type.Activty_Seven, Type.CumulativeCharge];
/** Servers that opened before have no ranking of new servers. */
const FIRST_NEW_SERVER = 1505232000;
const WEEK = 604800;
const NEW_SERVER_RANK_DOT = 2000;
const STAGE_CLAIMABLE = 2;
const SLOT_CLAIMABLE = 1;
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

export interface StageTab extends ActivityTab {
  stage: number;
  state: number;
}

/** By the page of a tab in the activity centre: whether something waits there. */
const WAITS: Record<string, (() => boolean) | undefined> = {
  SignatureView: () => lumo.LoginRewardData.isShowSignatureRedNotice(),
  SevenDays: () => lumo.LoginRewardData.canGetSevenDaysReward(),
  LuckyRoller_Pay: () => lumo.WheelData.canGetRollingPay(),
  LuckyRoller_Recharge: () => lumo.WheelData.canGetRollingRecharge(),
  AccRecharge: () => lumo.ActivityData.canGetAccRechargeAward(),
  SpendGold: () => lumo.ActivityData.canGetSpendGoldAward(),
  SingleRecharge: () => lumo.SingleRechargeData.haveReward(),
  CumulativeCharge: () => lumo.ActivityData.CumulativeReward,
  GrowthFund: () => lumo.GrowthFundData.haveReward(),
};

const setting = (key: string): number => Number(lumo.Config.System[key]?.Value);
const sinceOpening = (): number => lumo.Utils.getServerTimeMill() / 1000 - lumo.ActivityData.ServerStartTime;

/** Marks every entry of a hub's list; with `anyOnly` it only tells whether one got a red dot. */
function GetActivityListNotice<Tab extends ActivityTab>(list: () => Tab[], mark: (tab: Tab) => unknown): Tab[];
function GetActivityListNotice<Tab extends ActivityTab>(
  list: () => Tab[],
  mark: (tab: Tab) => unknown,
  anyOnly: true,
): boolean;
function GetActivityListNotice(
  list: () => ActivityTab[],
  mark: (tab: ActivityTab) => unknown,
  anyOnly = false,
): ActivityTab[] | boolean {
  const tabs = list();
  for (const tab of tabs) mark(tab);
  return anyOnly ? tabs.some((tab) => tab.needNotice) : tabs;
}

export const freshHubs = () => ({ ActivityNoticeData: null as PlatformNotice | null });

/** The share of `ActivityData` for the hubs and their buttons. Its tests are handed about, so none says `this`. */
export const hubs = {
  ...freshHubs(),
  GetActivityListNotice,

  views: () => panelTable,

  UpdataActivityBtnNotice(tab: ActivityTab): void {
    tab.needNotice = Boolean(WAITS[panelTable[tab.type]?.panel ?? '']?.());
  },

  hasActivityEffect: (): boolean => lumo.ActivityData.openActList().some(({ type }) => !EVERYDAY.includes(type)),

  IsShowDailyActivity: (): boolean =>
    hasScreen('DailyActivityList') && DAILY_LEVELS.some((key) => lumo.RoleData.CompanyLevel >= setting(key)),

  IsShowSevenDayGoalRedPoint: (): boolean =>
    !lumo.SevenDayGoalData.IsOpenSevenDayGoal || lumo.RedPoint.isLit(lumo.RedPointType.ActivitySevenDayGoal),

  /** Once a login, when the first map stands: a fund that is well filled shows itself. */
  isAutoOpenFund(): void {
    const { ActivityCommand, RedWarsData, VentureFundData } = lumo;
    const opens = VentureFundData.VentureFundCash >= setting('Startup_Fund_Auto_Open') && RedWarsData.canAutoFund;
    if (opens) notify(ActivityCommand.ActivityFund, undefined);
    if (VentureFundData.VentureFundCash >= setting('Startup_Fund_Red_Dot'))
      notify(ActivityCommand.ActivityFundPoint, true);
  },

  isNSActivityShowRedPoint: (): boolean =>
    lumo.ActivityData.NSSingleRecharge.includes(SLOT_CLAIMABLE) ||
    lumo.ActivityData.IsShowRushBuyRedPoint ||
    lumo.ConfigBuyGift.isShowSuperValuRedPot() ||
    lumo.LanternAndLoverData.isDue(Type.NewSerialRecharge) ||
    lumo.ActivityComData.checkActComDataPop(Type.TotalRecharge),

  hasNewServerNotice(): boolean {
    if (!hasScreen('NSActivityCenter') || lumo.SourceUtils.isWechatLimit()) return false;
    // The table allows for the oldest servers; on others the hub may be empty by then.
    const isYoung = Object.values(lumo.Config.NewServerGoalTaskNotice).some(({ Time }) => Time > sinceOpening());
    return isYoung && newServerTabs().length > 0;
  },

  hesNewServerRankNotice(): boolean {
    if (!hasScreen('ActivityRankCenter')) return false;
    lumo.DotUtils.sendActivityDot(NEW_SERVER_RANK_DOT, 1);
    return (
      lumo.ActivityData.ServerStartTime >= FIRST_NEW_SERVER && sinceOpening() < setting('New_Server_Show_Time') + WEEK
    );
  },

  /** Stage 0 is the novice pack, which has a button of its own. */
  GetSuperValueCenterActList(): StageTab[] {
    return lumo.ConfigBuyGift.m_giftStates.slice(1, sellsLess() ? 3 : undefined).map((state, place) => {
      return { type: Type.ActivitySuperValuePack, stage: place + 1, state, needNotice: state === STAGE_CLAIMABLE };
    });
  },

  /** The platform may dress the festival's button for a while. */
  getActIconAndTitle(): void {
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
  },

  getActivityNotice(sid: number | string): void {
    const answered = (reply: { code?: number; data?: PlatformNotice } | null): void => {
      if (reply?.code === -1) debug('getActivityNotice data error');
      else if (reply?.data) lumo.ActivityData.ActivityNoticeData = { ...reply.data, type: Type.ActivityNotice };
    };
    const ver = lumo.AppConfig.VERSION.slice(0, 8);
    lumo.HttpClient.get(answered, null, { action: 'game.getNotice', sid, type: NOTICE.activity, ver });
  },
};
