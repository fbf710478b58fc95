import { ActivityTyps, NSActivityType as Tab } from '../../core/shared/activityTypes.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ActivityTab } from '../notice/ActivityItem.ts';

/** From this opening on, a server has rankings and goals elsewhere: each day a contest, and those of a first week. */
const NEWER_SERVERS = 1505232000;
/** The super-value packs are that much younger than the oldest servers. */
const FIRST_SUPER_GIFT = 1506614400;

interface Page {
  page: string;
  title: number;
  waits?: () => boolean;
}

const PAGES: Record<number, Page | undefined> = {
  [Tab.recharge]: {
    page: 'NSActivityRecharge',
    title: 722210,
    waits: () => lumo.NewServerModule.hasSingleReward(),
  },
  [Tab.companyRank]: { page: 'NSActivityCompanyRank', title: 722220 },
  [Tab.clanRank]: { page: 'NSActivityClanRank', title: 722230 },
  [Tab.plan]: { page: 'NSActivityPlan', title: 722240 },
  [Tab.superGift]: {
    page: 'NSActivitySuperGift',
    title: 245,
    waits: () => lumo.ConfigBuyGift.isShowSuperValuRedPot(),
  },
  [Tab.rushBuy]: {
    page: 'NSActivityRushBuy',
    title: 732070,
    waits: () => lumo.RushBuyData.RushBuyCanGetNum > 0,
  },
  [Tab.totalRecharge]: {
    page: 'RechargePanel4',
    title: 710800,
    waits: () => lumo.ActivityComData.checkActComDataPop(ActivityTyps.TotalRecharge),
  },
  [Tab.NewSerialRecharge]: {
    page: 'RechargePanel6',
    title: 744360,
    waits: () => lumo.ActivityComData.checkNewSerialChargePop(),
  },
};

export const pageOf = (type: number): string | undefined => PAGES[type]?.page;
export const titleOf = (type: number): string => text(PAGES[type]?.title ?? 0);
export const tabWaits = (type: number): boolean => Boolean(PAGES[type]?.waits?.());

const setting = (key: string): number => Number(Config.System[key]?.Value ?? 0);

/** What counts so many seconds from the server's opening: those that are left, below 0 when it is over. */
export const leftOf = (time: number): number => lumo.ActivityData.ServerStartTime + time - lumo.Utils.getServerTime();
export const companyRankLeft = (): number => leftOf(setting('NewServer_Company_Rank_Time'));
export const clanRankLeft = (): number => leftOf(setting('NewServer_Clan_Rank_Time'));

export const superGiftEnds = (): number =>
  Math.max(lumo.ActivityData.ServerStartTime, FIRST_SUPER_GIFT) + setting('New_Server_Buy_Gift_Time');

/** The goals, or the packs for a single recharge, that still run. */
export const runningTasks = (type: Tab): Row<'NewServerGoalTask'>[] =>
  Object.values(Config.NewServerGoalTask)
    .filter((row) => row.Type === Number(type) && leftOf(row.Time) >= 0)
    .sort((a, b) => a.SubType - b.SubType);

/** The tabs of a young server's hub, in their order. */
export function newServerTabs(): ActivityTab[] {
  const { ActivityData, LanternAndLoverData, RushBuyData, Utils } = lumo;
  const now = Utils.getServerTime();
  const isOld = ActivityData.ServerStartTime < NEWER_SERVERS;
  const festivals = Object.values(LanternAndLoverData.festivalData).flatMap((record) => {
    const tab = [Tab.totalRecharge, Tab.NewSerialRecharge].find((type) => type === record?.type);
    return tab && record && (record.is_config ?? 0) > 0 && record.end_time > now ? [tab] : [];
  });
  const tabs: [Tab, boolean][] = [
    [Tab.recharge, runningTasks(Tab.recharge).length > 0],
    [Tab.companyRank, isOld && companyRankLeft() >= 0],
    [Tab.clanRank, isOld && clanRankLeft() >= 0],
    [Tab.plan, isOld && runningTasks(Tab.plan).length > 0],
    ...festivals.map((type): [Tab, boolean] => [type, true]),
    [Tab.superGift, superGiftEnds() >= now],
    [Tab.rushBuy, RushBuyData.RushBuyIsOpen === 1],
  ];
  return tabs.flatMap(([type, isOn]) => (isOn ? [{ type }] : []));
}
