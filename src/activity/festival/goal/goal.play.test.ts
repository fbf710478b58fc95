import { expect, test } from 'vitest';
import { goalsOf } from '../../../../practice/activity/goals.ts';
import { chooseSeason, inbox, itemCount, named, type Player, type World } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { SevenDayGoalGiftItem } from './SevenDayGoalGiftItem.ts';
import { priceOf } from './SevenDayGoalGiftItem.ts';
import type { SevenDayGoalTaskItem } from './SevenDayGoalTaskItem.ts';

const thirdDay = (_: Player, world: World): void => chooseSeason(world, 'opening');

async function open(given = thirdDay) {
  const game = await play({ given });
  await game.open(lumo.ActivityCommand.SevenDayGoalCenter);
  return { game, view: game.view(lumo.SevenDayGoalCenter) };
}

test('the login, a task and a bargain of the day are taken, and what is to come waits', async () => {
  const { game, view } = await open();
  expect([view.lastSelectDay, goalsOf(game.player).day]).toEqual([3, 3]);
  const login = game.view(lumo.SevenDayGoalLogin);
  const briefcases = itemCount(game.player, 9053);
  await game.tap(login.btnGet);
  expect([login.hasGet.visible, itemCount(game.player, 9053)]).toEqual([true, briefcases + 1]);

  view.tabs.selectedIndex = 1;
  view.selectDay(1);
  await game.wait(200);
  const first = () => game.row<SevenDayGoalTaskItem>(game.view(lumo.SevenDayGoalTask).tasks.list, 0);
  const done = first().data!.Order;
  await game.tap(first().getBtn);
  expect([goalsOf(game.player).already_reward_ids.at(-1)?.order, first().data!.Order === done]).toEqual([done, false]);

  view.tabs.selectedIndex = 3;
  view.selectDay(3);
  await game.wait(200);
  const gift = game.row<SevenDayGoalGiftItem>(game.view(lumo.SevenDayGoalGift).gifts.list, 0);
  const goldOf = ({ role }: Player): number => role.gold + role.binding_gold;
  const gold = goldOf(game.player);
  await game.tap(gift.btnBuy);
  expect([gold - goldOf(game.player), gift.hasGet.visible]).toEqual([priceOf(gift.data!), true]);

  view.tabs.selectedIndex = 0;
  await game.tap(view.groupLastDay);
  expect([view.isSelectLastDay, login.viewData.day]).toEqual([true, 7]);
  await game.tap(login.btnGet);
  expect(game.toasts.at(-1)).toBe(text(718225));
});

test('a bargain takes gold alone, however much binding gold there is', async () => {
  const { game, view } = await open((player, world) => {
    thirdDay(player, world);
    Object.assign(player.role, { gold: 1, binding_gold: 9000 });
  });
  view.tabs.selectedIndex = 3;
  view.selectDay(3);
  await game.wait(200);
  await game.tap(game.row<SevenDayGoalGiftItem>(game.view(lumo.SevenDayGoalGift).gifts.list, 0).btnBuy);
  expect([game.shows(lumo.FailGuideViewNew), goalsOf(game.player).already_reward_ids]).toEqual([true, []]);
});

test('a task that is short leads to where it can be done, and one without a way says so', async () => {
  const { game, view } = await open();
  view.tabs.selectedIndex = 1;
  view.selectDay(7);
  await game.wait(200);
  const rows = game.view(lumo.SevenDayGoalTask).tasks;
  const rowOf = (key: string) =>
    game.row<SevenDayGoalTaskItem>(
      rows.list,
      rows.items.findIndex((one) => one.TaskKey === key),
    );
  const row = rowOf('takingsCollected');
  row.data = { ...row.data!, OpenInterface: '#' };
  await game.tap(row.getBtn);
  expect(game.toasts.at(-1)).toBe(text(718213));
  await game.tap(rowOf('publicBuilding').getBtn);
  expect(lumo.UpManager.CurrentPanel).not.toBe(view);
});

test('a tab that is chosen before the day is known shows that day’s page', async () => {
  const game = await play({ given: thirdDay });
  game.hold('GReqActivitySeven');
  await game.open(lumo.ActivityCommand.SevenDayGoalCenter);
  await game.tap(text(718221));
  expect(game.shows(lumo.SevenDayGoalGift)).toBe(false);
  await game.release('GReqActivitySeven');
  expect(game.view(lumo.SevenDayGoalGift).viewData.day).toBe(3);
});

test.each([
  [999, 500, 500],
  [1000, 333, 333],
  [1000, 335, 335],
])('%i gold at %i per mille cost %i', (OriginalPrice, Discount, price) =>
  expect(priceOf({ OriginalPrice, Discount })).toBe(price),
);

test('on a high screen the bargains reach as far down as the tasks, and the window with them', async () => {
  const { game, view } = await open();
  const { height } = game.stage;
  const seen: number[][] = [];
  const see = (): unknown => seen.push([view.globalBounds.bottom, view.pages.globalBounds.bottom].map(Math.round));
  try {
    await game.resize(1624);
    for (const tab of [1, 3]) {
      view.tabs.selectedIndex = tab;
      view.selectDay(2);
      await game.wait();
      see();
    }
  } finally {
    await game.resize(height);
  }
  expect(seen.map(([frame, page]) => frame - page)).toEqual([44, 44]);
  expect(seen[0][0]).toBe(seen[1][0]);
  expect(seen[0][0]).toBeGreaterThan(height);
});

test('the button shows in the first week only', async () => {
  const isShown = () => lumo.MenuBtnData.btnList!.has('SevenDayGoalBtn');
  const game = await play({ given: thirdDay });
  await game.skip({ hours: 4 * 24 });
  expect(isShown()).toBe(true);
  await game.skip({ hours: 24 });
  await game.until(() => !isShown());
  await play();
  expect(isShown()).toBe(false);
});

test('what was earned in the week and not taken comes by mail, once', async () => {
  const { game } = await open();
  const due = goalsOf(game.player).reward_ids.length;
  await game.skip({ days: 6 });
  const letters = () =>
    inbox(game.player).mails.filter(({ content }) => content.brief.includes(named('goal.weekBrief')));
  expect([due > 0, letters().length, goalsOf(game.player).reward_ids]).toEqual([true, 1, []]);
  // The drawing of the seventh login.
  expect(letters()[0].goods.item).toContainEqual(expect.objectContaining({ id: 5800 }));
});

test('midnight opens the next day under the eyes of the player', async () => {
  const { game, view } = await open();
  expect(lumo.SevenDayGoalData.SevenDayGoalDay).toBe(3);
  await game.skip({ hours: 24 });
  await game.until(() => lumo.SevenDayGoalData.SevenDayGoalDay === 4);
  expect(view.m_bIsClose).toBe(false);
});

test('midnight lights the button for the next day’s goals', async () => {
  const { game } = await open();
  await game.close();
  lumo.RedPoint.setData({ red_point_type: lumo.RedPointType.ActivitySevenDayGoal, red_point_id: 0 });
  expect(lumo.ActivityData.IsShowSevenDayGoalRedPoint()).toBe(false);
  await game.skip({ hours: 24 });
  expect(lumo.ActivityData.IsShowSevenDayGoalRedPoint()).toBe(true);
});
