/*
 * Plays whole sessions across a turn of the clock, such as midnight or the hour at which an event
 * begins, and checks what the client then holds without a new login. A test starts the game at a
 * chosen moment, sets up a state that the new day or hour must change, moves the clock with `skip`
 * and reads the modules of `lumo` or an open page. `wait` leaves time for answers before the
 * reading. The last two tests use the same means for a price that must last and for a message that
 * comes late.
 */
import { expect, test, vi } from 'vitest';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { lumo } from '../../lumo.ts';

/**
 * Milliseconds by the local clock, where month 4 is May. Event times are in seconds, hence the
 * divisions by 1000 below.
 */
const at = (hour: number, minute: number) => +new Date(2026, 4, 20, hour, minute);

test('a tab that was hidden past midnight has the new day: chest, quiz, paid fights, visits and voyages', async () => {
  const game = await play({ like: 'tycoon', at: at(20, 0), given: (_, world) => chooseSeason(world, 'sales') });
  const { ActivityData, GVEData, KnowledgeData, RoleData, TradeData, TreasuryData } = lumo;
  const refreshed = vi.spyOn(lumo.MenuPanel.prototype, 'refreshActivity');
  const [boat] = Object.values(TradeData.boat_list);
  // Both counts start from something other than 0, or the reset at midnight could not be seen.
  boat.travel_count = RoleData.RoleDetail!.dream_prestige_count = 6;
  TreasuryData.GetTreasureReward(1);
  await game.wait(300);
  ActivityData.getActivityDetailedInfo([ActivityTyps.Treasury]);
  await game.wait(300);
  GVEData.RewardReaminTime = 0;
  KnowledgeData.open_pop = false;
  const dots = () => [TreasuryData.checkTreasuryFreeTimes(), KnowledgeData.checkKnowPop(), GVEData.IsShowGVERedpoint()];
  // All three marks must be out first, or finding them lit after midnight would prove nothing.
  expect(dots()).toEqual([false, false, false]);
  // From 20:00 this leads to 00:10 on the next day.
  await game.skip({ hours: 4, minutes: 10 });
  expect(dots()).toEqual([true, true, true]);
  expect([boat.travel_count, RoleData.RoleDetail!.dream_prestige_count]).toEqual([0, 0]);
  expect(refreshed).toHaveBeenCalledTimes(1);
});

test.each([
  [2, true],
  [0, false],
])('Christmas that ends %i days later is open past midnight: %s, whatever the server repeats', async (days, isOpen) => {
  const game = await play({ at: at(23, 50) });
  // Both cases start open, so only the clock can close them. With 0 days the end is at 23:59,
  // which the skip from 23:50 to 00:10 passes; with 2 days it is still ahead.
  Object.assign(lumo.ChristmasData, { isOpen: true, endTime: at(23, 59) / 1000 + days * 86_400 });
  await game.skip({ minutes: 20 });
  expect(lumo.ChristmasData.isOpen).toBe(isOpen);
});

test.each([20, 21, 22, 23])('on May %i he meets the same events as after a new login', async (day) => {
  const game = await play({
    at: +new Date(2026, 4, day, 23, 50),
    given: (_, world) => chooseSeason(world, 'turning'),
  });
  // Reads `lumo` anew at each call, so the second reading holds nothing from before the reload.
  // The tabs must agree in their order too; the buttons are sorted because the order in which they
  // were added does not matter.
  const running = () => {
    const { ActivityData, LanternAndLoverData: festival, MenuBtnData } = lumo;
    const tabs = [...festival.openActList(), ...ActivityData.openActList()].map(({ type }) => type);
    return { tabs, buttons: [...MenuBtnData.btnList!.keys()].sort() };
  };
  await game.skip({ minutes: 20 });
  await game.wait(1000);
  const stayed = running();
  // The reloaded game is the measure: what it shows is what the session that stayed should have
  // had already.
  await game.reload();
  await game.wait(1000);
  expect(stayed).toEqual(running());
});

test('whose login takes past midnight has the new day a moment later', async () => {
  const game = await play({ manners: '', login: false, at: +new Date(2026, 4, 20, 23, 59, 50) });
  // Keeps the login unfinished while the clock goes from 23:59:50 past midnight.
  game.hold('GReqDepartmentList');
  await game.tap(game.view(lumo.LoadingUI).m_pLoginBtn);
  await game.wait(1000);
  await game.skip({ seconds: 14 });
  await game.release('GReqDepartmentList');
  await game.until(() => lumo.GameMain.getToolBar());
  // Set once the toolbar stands, so that the 0 below cannot be what the login itself brought.
  lumo.RoleData.RoleDetail!.dream_prestige_count = 6;
  await game.skip({ seconds: 31 });
  expect(lumo.RoleData.RoleDetail!.dream_prestige_count).toBe(0);
});

test('an event that is listed before it begins is there at its hour', async () => {
  const game = await play({ at: at(9, 0), given: (_, world) => chooseSeason(world, 'fairs') });
  const { ActivityData, CollectItemModule, MenuBtnData } = lumo;
  const type = ActivityTyps.CollectItem;
  const [start_date, end_date] = [at(10, 0) / 1000, at(20, 0) / 1000];
  // Button and module are emptied first, so that whatever is there at the end stems from the entry
  // listed below.
  MenuBtnData.RemoveBtn('CollectItem');
  CollectItemModule.clear();
  ActivityData.takeActList([{ type, start_date, end_date, id: 1, switch_state: 1, remark: '', is_config: 0 }]);
  // It is 9:59 now, a minute before the start; the next skip leads to 10:01.
  await game.skip({ minutes: 59 });
  const before = CollectItemModule.isOpen();
  await game.skip({ minutes: 2 });
  await game.wait(1000);
  expect([before, CollectItemModule.isOpen(), MenuBtnData.btnList!.has('CollectItem')]).toEqual([false, true, true]);
});

const begins = at(10, 0) / 1000;
const dates = { start_date: begins, end_date: at(20, 0) / 1000, switch_state: 1 };

test.each<[string, (game: Playing) => Promise<void>]>([
  ['Christmas', (game) => game.push('GResFestivalActivityConfig', { festival_activity: { type: 8, ...dates } })],
  ['a lucky roller', (game) => game.push('GResWheelActivityConfig', { list: [{ type: 5, ...dates }] })],
  ['the competition', (game) => game.push('GResBcActivity', { start_time: begins, end_time: dates.end_date })],
])('at the hour of %s, of which a push has told, the list is asked for again', async (event, tell) => {
  const game = await play({ like: 'tycoon', at: at(9, 0) });
  await tell(game);
  await game.skip({ minutes: 59 });
  expect(game.requests).not.toContain('GReqActivityConfig');
  await game.skip({ minutes: 2 });
  expect(game.requests).toContain('GReqActivityConfig');
  // The first two rows also check that their event does not bring the competition's button.
  expect(lumo.MenuBtnData.btnList!.has('ActivityBcBtn')).toBe(event === 'the competition');
});

test('a sale that goes on past midnight still lowers the price of the training that is being chosen', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'sales') });
  await game.open(lumo.StaffCommand.STAFF_TRAIN_UP_STAR);
  const { Btn_Gold } = game.view(lumo.StaffTrainUpStar);
  const price = game.read(Btn_Gold);
  await game.skip({ hours: 24 });
  await game.wait(12_000);
  // The page must still be open, or the price would be read from one that nobody sees.
  expect([game.shows(lumo.StaffTrainUpStar), game.read(Btn_Gold)]).toEqual([true, price]);
});

test('a group buy whose details come after the list has its button', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'sales') });
  const { GroupBuyMudule, MenuBtnData } = lumo;
  // Copied before the button goes, to be pushed afterwards as the late message.
  const details = { ...GroupBuyMudule.GroupBuyData! };
  MenuBtnData.RemoveBtn('TimeLimitGroupBuy');
  await game.push('GResGrouponActivityInfo', details);
  expect(MenuBtnData.btnList!.has('TimeLimitGroupBuy')).toBe(true);
});
