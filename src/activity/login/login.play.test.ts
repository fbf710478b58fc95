/*
 * Plays both login rewards through the interface: `open` starts a game at a fixed time, in the
 * 'sales' season and with a prepared player, and opens the hub on one tab. The tests then tap as a
 * player would and compare what is shown with the client's data and the player's record. One table
 * of cases skips the interface and hands answers straight to `LoginRewardData`.
 */
import { expect, test } from 'vitest';
import { loginWeek, signInsOf } from '../../../practice/activity/loginRewards.ts';
import { parkCar, placesFor, heldCars } from '../../../practice/cars/carport.ts';
import { chooseSeason, itemCount, type Player } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { ActivityTyps } from '../../core/shared/activityTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { SevenDaysItem } from './SevenDaysItem.ts';

/**
 * `Date` counts months from 0, so 4 is May. The `ymd` values given below lie a day before the
 * clock, which makes a sign-in due.
 */
async function open(type: ActivityTyps, given: (player: Player) => unknown = () => {}, at = new Date(2026, 4, 30, 12)) {
  const game = await play({
    at: +at,
    given(player, world) {
      chooseSeason(world, 'sales');
      given(player);
    },
  });
  await game.open(lumo.ActivityCommand.Act_Activities, type);
  return game;
}

/**
 * One dot serves both rewards, so it goes out only when neither is waiting.
 */
const hasDot = (): boolean => lumo.MenuBtnData.btnList!.get('ActBtn')!.point(false);

/**
 * Each round has to add a held car, or the loop would not end.
 */
function fillCarport(player: Player): void {
  while (heldCars(player).length < placesFor(player)) parkCar(player, 1);
}

test("the player takes the day's gift and signs in, the dots go, and midnight brings them back", async () => {
  const game = await open(ActivityTyps.Activty_Seven);
  const [silver, hub] = [game.player.role.silver, game.view(lumo.ActivityCenter)];
  // Looked up anew on each use, because a refresh gives the list new items and an older row might
  // no longer be the one shown.
  const today = () => game.row<SevenDaysItem>(game.view(lumo.SevenDays).days.list, 0);
  // The first tap is refused, and the button must survive it; the second tap succeeds.
  game.refuse(lumo.ConfigProto.GReqSevenDayLoginReward);
  await game.tap(today().getBtn);
  expect(today().getBtn.visible).toBe(true);
  await game.tap(today().getBtn);
  // The dot is still lit here, since the sign-in has yet to be done.
  expect([today().hasGet.visible, game.player.role.silver, hasDot()]).toEqual([true, silver + 100, true]);

  await game.tap(hub.m_pListView.rowAt(1)!);
  expect(hub.m_pListDataSource.getItemAt(0)?.needNotice).toBe(false);
  const { calendar } = game.view(lumo.SignatureView);
  await game.tap(game.row(calendar.list, 0));
  // The second cell is not due, so this tap only names its gift: the count stays at 1 and the
  // silver rises just once more.
  await game.tap(game.row(calendar.list, 1));
  expect([game.player.role.silver, signInsOf(game.player).sign_in, hasDot()]).toEqual([silver + 200, 1, false]);
  expect(game.read()).toContain(lumo.IconHelper.getItemName(9054));

  await game.close();
  // The last second of a day already begins the next, which is then begun once more.
  await game.skip({ hours: 12, minutes: 2 });
  await game.wait(500);
  // Taken, open, closed: the second login day has come, and a sign-in is due again.
  expect([lumo.LoginRewardData.SevenDaysData?.record.slice(0, 3), lumo.LoginRewardData.canGetSignReward()]).toEqual([
    [2, 1, 0],
    true,
  ]);
});

// In the first case day 3 was missed and day 4 is open. On day 9 the record has no entry for
// today, so nothing is due.
test.each([
  [4, [1, 2], [2, 2, 0, 1, 0, 0, 0], true],
  [4, [1, 2, 4], [2, 2, 0, 2, 0, 0, 0], false],
  [9, [1], [2, 0, 0, 0, 0, 0, 0], false],
])('on day %i with %j taken the week is %j', async (day, award_record, record, isDue) => {
  // A game must be running even here, since taking an answer also updates the bar's button.
  await play();
  lumo.LoginRewardData.GetSevenDaysData({ day, award_record });
  expect([lumo.LoginRewardData.SevenDaysData?.record, lumo.LoginRewardData.canGetSevenDaysReward()]).toEqual([
    record,
    isDue,
  ]);
});

test("the seventh day's car is not asked for while the carport is full", async () => {
  const game = await open(ActivityTyps.Activty_Seven, (player) => {
    loginWeek(player).day = 7;
    fillCarport(player);
  });
  const { days } = game.view(lumo.SevenDays);
  // All seven are in view.
  expect(days.scroller.maxScrollY).toBe(0);
  await game.tap(game.row<SevenDaysItem>(days.list, 6).getBtn);
  // The player is told why, and no day is recorded as taken.
  expect([game.read(), loginWeek(game.player).taken]).toEqual([expect.stringContaining(text(10000013)), []]);
});

test("neither is the calendar's car", async () => {
  const game = await open(ActivityTyps.Activty_Signature, (player) => {
    // With 27 gifts taken this month, the one at index 27 is due, and that is the cell tapped
    // below.
    Object.assign(signInsOf(player), { month_sign_in: 27, ymd: 20260529 });
    fillCarport(player);
  });
  await game.tap(game.row(game.view(lumo.SignatureView).calendar.list, 27));
  // The same text as `carportIsFull` in `SignatureView`.
  expect(game.read()).toContain(text(710106));
});

test('a VIP gets his day twice over, milestones that were passed can still be taken, and a new month starts clean', async () => {
  const game = await open(ActivityTyps.Activty_Signature, (player) => {
    player.role.vip_level = 1;
    Object.assign(signInsOf(player), { month_sign_in: 4, sign_in: 120, reward_level: 6, ymd: 20260529 });
  });
  const [view, before] = [game.view(lumo.SignatureView), lumo.RoleData.BindingGold];
  await game.tap(game.row(view.calendar.list, 4));
  // The dot outlasts the sign-in because the reward for many sign-ins still waits.
  expect([Number(lumo.RoleData.BindingGold) - Number(before), hasDot()]).toEqual([20, true]);
  const contracts = itemCount(game.player, 9073);
  await game.tap(view.totalReward);
  expect([itemCount(game.player, 9073), view.lblSum.text]).toEqual([contracts + 1, text('activity.allTaken')]);
  // This crosses into the next month: the monthly count returns to 0, while the total keeps its
  // 121.
  await game.skip({ hours: 48 });
  expect(signInsOf(game.player)).toMatchObject({ month_sign_in: 0, sign_in: 121 });
});

test('a calendar that is open when the month ends offers the first gift of the new one, in view', async () => {
  // After 30 sign-ins the gift at index 30 is due, far enough down that the calendar must have
  // scrolled.
  const given = (player: Player) => Object.assign(signInsOf(player), { month_sign_in: 30, ymd: 20260530 });
  const game = await open(ActivityTyps.Activty_Signature, given, new Date(2026, 4, 31, 23, 50));
  expect(game.view(lumo.SignatureView).calendar.scroller.scrollY).toBeGreaterThan(0);
  await game.skip({ minutes: 11 });
  // The panel compares dates once a second, so this leaves time for a check and its answer.
  await game.wait(1500);
  const { calendar } = game.view(lumo.SignatureView);
  // The gift due moves from index 30 to 0, which counts as a new one to bring into view, so the
  // calendar scrolls back to the top.
  expect([calendar.items.findIndex(({ canGet }) => canGet), calendar.scroller.scrollY]).toEqual([0, 0]);
});
