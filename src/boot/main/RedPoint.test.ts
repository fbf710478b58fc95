/*
 * Checks what RedPoint stores and whom it tells, with its neighbours on lumo replaced by
 * recorders. Each recorded call becomes one line of text in a shared log, which the tests compare
 * with the lines they expect. The store is static and outlives a test, so the log, the reward
 * flag, the company level and the store are set anew before each one.
 */
import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { lumo } from '../../lumo.ts';
import { TradeCommand } from '../../trade/TradeCommand.ts';
import '../../register.ts';

const { RedPoint, RedPointType: Type, GameConfig, RoleData } = lumo;

const market = { haveReward: false };
let done: string[];

beforeEach(() => {
  done = [];
  market.haveReward = false;
  // Falsy arguments are left out and undefined fields vanish in the JSON, so a notice of type 10
  // without an id reads: say "ShowRedPoint" {"red_point_type":10}.
  const note =
    (what: string) =>
    (...args: unknown[]): void =>
      void done.push([what, ...args.filter(Boolean).map((arg) => JSON.stringify(arg))].join(' '));
  standIn({ ApplicationFacade: { sendNotification: note('say') }, MenuBtnData: { RefreshBtn: note('refresh') } });
  Object.assign(lumo, {
    TaskModule: { ReqTaskDailyList: note('daily'), ReqTaskAchievementList: note('achievements') },
    BlackMarketData: market,
    TradeCommand,
    ClanInfo: { ClanId: 5 },
  });
  GameConfig.getInstance().parseConfig('FunctionLimit', [
    { Index: 1, Type: 2, FuncName: 'Official', CompanyLevel: 15 },
  ]);
  RoleData.CompanyLevel = 15;
  RedPoint.setDataList([]);
});

const record = (red_point_type: number, red_point_id?: number) => ({ red_point_type, red_point_id });

// The last column is the store afterwards. A missing id becomes 0, kept in a list for the wheel
// and bare for the goal; the other types here store nothing when pushed.
test.each([
  [Type.Car, ['say "ShowRedPoint" {"red_point_type":10}'], {}],
  [Type.Wheel, ['refresh "ActBtn"', 'refresh "LanternAndLoverBtn"'], { 12: [0] }],
  [Type.TaskDaily, ['daily'], {}],
  [Type.TaskAchievement, ['achievements'], {}],
  [Type.ActivitySevenDayGoal, ['refresh "SevenDayGoalBtn"'], { 21: 0 }],
  [Type.BlackModelHaveReward, ['say "TRADE_MAP_BLACK_POINT"'], {}],
])('a pushed notice of type %i', (type, reactions, stored) => {
  RedPoint.GResRedPointInfo(record(type));
  expect([done, RedPoint.data]).toEqual([reactions, stored]);
});

test('the full list replaces the store, and drops what is not open yet', () => {
  // One level below the 15 that Official needs, so its record is dropped. The other two name no
  // function and pass at any level.
  RoleData.CompanyLevel = 14;
  RedPoint.setDataList([record(Type.Official, 3), record(Type.TaskDaily), record(Type.BlackModelHaveReward, 9)]);
  RoleData.CompanyLevel = 15;
  expect(RedPoint.data).toEqual({ [Type.TaskDaily]: 0, [Type.BlackModelHaveReward]: 9 });
  expect(market).toEqual({ haveReward: true });
  RedPoint.setDataList([record(Type.Official, 3), record(Type.Official, 3), record(Type.Official, 4)]);
  expect(RedPoint.data).toEqual({ [Type.Official]: [3, 4] });
});

test('a dot is lit without an id too; only that of the seven-day goal goes out by 0', () => {
  for (const type of [Type.ClanOfficialWelfare, Type.ActivitySevenDayGoal]) RedPoint.setData(record(type));
  expect([Type.ClanOfficialWelfare, Type.ActivitySevenDayGoal, Type.Car].map((type) => RedPoint.isLit(type))).toEqual([
    true,
    false,
    false,
  ]);
});

test('a dot with several ids goes out with the last', () => {
  for (const wheel of [0, 1]) RedPoint.setData(record(Type.Wheel, wheel));
  RedPoint.putOutOne(Type.Wheel, 0);
  expect([RedPoint.idsOf(Type.Wheel), done]).toEqual([[1], []]);
  // No id is left now, so the hide notification goes out; putOutOne does not delete the key
  // itself.
  RedPoint.putOutOne(Type.Wheel, 1);
  expect(done).toEqual(['say "HideRedPoint" 12']);
});

test('the clan calls who has none, or who has something to take there', () => {
  const calls = (): boolean => RedPoint.checkClanRedPoint();
  // Welfare with id 0 does not count, and ClanJoin is not asked about at all.
  RedPoint.setDataList([record(Type.ClanOfficialWelfare, 0), record(Type.ClanJoin, 1)]);
  expect(calls()).toBe(false);
  RedPoint.setData(record(Type.ClanSilverExchange, 7));
  expect(calls()).toBe(true);
  RedPoint.removePoint(Type.ClanSilverExchange);
  Object.assign(lumo, { ClanInfo: { ClanId: 0 } });
  expect(calls()).toBe(true);
});
