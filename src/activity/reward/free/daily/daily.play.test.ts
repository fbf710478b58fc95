/*
 * Plays the daily list and its feast through a whole game whose clock each test can set. Most
 * tests open a page by its command, tap what a player would tap, and compare the screen with
 * `lumo` data or with the player behind the practice server. The last one calls `weekLine`
 * directly with a changed setting.
 */
import { expect, test } from 'vitest';
import { standing } from '../../../../../practice/role/standing.ts';
import { play } from '../../../../../tests/support/play.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { dailyRows, weekLine } from './dailyActivities.ts';

/**
 * Months count from 0, so 4 is May; the result is milliseconds in local time.
 */
const at = (hour: number, minute = 0) => +new Date(2026, 4, 20, hour, minute);

test('the feast adds leadership and charm once a meal, and its dots go', async () => {
  // So small a company has nothing else to do that day.
  const game = await play({ at: at(12), given: (player) => (player.role.company_level = 6) });
  // Read before the meal, because the gain is checked as a difference.
  const before = [lumo.RoleData.LeaderExp, lumo.RoleData.CharmExp];
  expect(lumo.DailyFeastData.checkIsHaveRedPoint()).toBe(true);
  await game.open(lumo.ActivityCommand.DailyActivityList);
  // Kept for the end of the test: the same object must go dark after the meal.
  const dot = lumo.UpManager.currentTagPanal!.Group_Tips.getChildAt(0)!;
  expect(dot.visible).toBe(true);
  await game.tap(text(723540));
  const view = game.view(lumo.DailyFeastView);
  await game.tap(view.btnEat);
  // The second tap must add nothing: the gains below stay 10 and 5.
  await game.tap(view.btnEat);
  const { leader_exp, charm_exp } = standing(game.player);
  expect([lumo.RoleData.LeaderExp - before[0], lumo.RoleData.CharmExp - before[1]]).toEqual([10, 5]);
  // The client's figures must agree with the player's own record.
  expect([leader_exp, charm_exp]).toEqual([lumo.RoleData.LeaderExp, lumo.RoleData.CharmExp]);
  expect([game.toasts.at(-1), lumo.DailyFeastData.CanGet]).toEqual([text(723982), false]);
  await game.tap(lumo.UpManager.getBackBtn());
  expect(dot.visible).toBe(false);
});

test('dinner has its dot, also for him who came before it', async () => {
  const game = await play({ at: at(15) });
  const hasDot = () => dailyRows().find(({ activityNameStr }) => activityNameStr === text(723540))!.isShowRedPoint;
  expect(hasDot()).toBe(false);
  // From 15:00 this leads to 18:00, into the second meal.
  await game.skip({ hours: 3 });
  await game.until(hasDot);
});

test('whoever waits at the table sees the meal begin', async () => {
  const game = await play({ at: at(10, 59) });
  await game.open(lumo.ActivityCommand.DailyActivityList);
  await game.tap(text(723540));
  const { btnEat } = game.view(lumo.DailyFeastView);
  expect(btnEat.gray).toBe(true);
  // 10:59 becomes 11:01; the page stays open and must notice by itself.
  await game.skip({ minutes: 2 });
  await game.until(() => !btnEat.gray);
});

// Both edges are shut: at 11:00 sharp it is too early, at 14:00 sharp too late.
test.each([
  [at(11), false],
  [at(11, 1), true],
  [at(14), false],
  [at(20, 59), true],
])('at %i the feast is served: %s', async (moment, isServed) => {
  // To the second: no late server.
  await play({ at: moment, manners: '' });
  expect(lumo.DailyFeastData.checkInTime()).toBe(isServed);
});

test('the days of a week are named, unless there are seven', async () => {
  await play();
  const { SystemStr } = lumo.Config;
  const days = SystemStr.Party_Open_Week;
  SystemStr.Party_Open_Week = { ...days, Value: '1*3*5' };
  const some = weekLine('Party_Open_Week', 'Party_Open_Time');
  // The table is shared, so the full week goes back before anything is expected.
  SystemStr.Party_Open_Week = days;
  expect(some).toContain([1, 3, 5].map((day) => text(720044 + day)).join(','));
  expect(weekLine('Party_Open_Week', 'Party_Open_Time')).toContain(text(723504));
});
