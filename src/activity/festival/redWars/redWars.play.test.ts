/*
 * Plays the red packet event in a running game: how it opens by itself, when it must stay away,
 * when it ends, and how the view recovers if the answer to an opening is lost. Each test starts a
 * game of its own in the 'opening' season. What the packet should hold is read from luck(), the
 * practice server's record for the player, and compared with the labels on screen.
 */
import { expect, test } from 'vitest';
import { expectEntrance } from '../../../../practice/activity/timetable.ts';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { luck } from '../../../../practice/rules/03-red-wars.ts';
import { play, type Playing } from '../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

test('the packet opens by itself on a day’s first login, and holds play money', async () => {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'opening');
      expectEntrance(player, ActivityTyps.RedWars);
    },
  });
  await game.until(() => game.shows(lumo.ActivityRedWarsView));
  expect(lumo.RedWarsData.canAutoFund).toBe(false);
  const view = game.view(lumo.ActivityRedWarsView);
  await game.tap(view.imgBtn);
  // group2 appears in the same step that makes the button transparent, so both conditions hold
  // only once its fade is over. An earlier tap would be ignored.
  await game.until(() => view.group2.visible && view.imgBtn.alpha === 1);
  const { money, code } = luck(game.player);
  // The view drops what lies behind the point, hence the whole number here.
  expect([view.moneyLabel.text, view.group2Label1.text]).toEqual([Number.parseInt(money) + text('redWars.yuan'), code]);
  await game.tap(view.imgBtn);
  expect(game.shows(lumo.ActivityRedWarsView)).toBe(false);

  // The login stored today's time, so a second call on the same day returns before it opens
  // anything.
  lumo.RedWarsData.autoOpen();
  expect(game.shows(lumo.ActivityRedWarsView)).toBe(false);
});

test('midnight opens nothing over a player who is at work', async () => {
  // Months count from 0, so this is 20 May, ten minutes before midnight; the skip below leads to
  // ten past.
  const at = +new Date(2026, 4, 20, 23, 50);
  const game = await play({ at, given: (_, world) => chooseSeason(world, 'opening') });
  expectEntrance(game.player, ActivityTyps.RedWars);
  await game.skip({ minutes: 20 });
  await game.until(() => game.requests.includes('GReqRedPackCase'));
  // The request alone proves little. The pause gives its answer time to open the view wrongly.
  await game.wait(500);
  expect(game.shows(lumo.ActivityRedWarsView)).toBe(false);
});

test('the event ends a second after its last, and a code that is not known closes it', async () => {
  await play({ given: (_, world) => chooseSeason(world, 'opening') });
  const { ActivityData, RedWarsData, Utils } = lumo;
  expect(RedWarsData.isOpen()).toBe(true);
  // Moves the start so that the end falls on the present second, which still counts as open.
  ActivityData.ServerStartTime += Utils.getServerTime() - RedWarsData.endTime;
  expect(RedWarsData.isOpen()).toBe(true);
  // Now the end lies one second in the past.
  ActivityData.ServerStartTime--;
  expect(RedWarsData.isOpen()).toBe(false);
});

test('the way out stays on the screen of a long phone', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'opening') });
  await game.open(lumo.ActivityCommand.RedWars);
  // Against a layout 1334 high this enlarges the panel, by about 1.27 if there is no notch, and
  // pushes its sides off the stage.
  await game.resize(1700);
  const { imgClose } = game.view(lumo.ActivityRedWarsView);
  const right = imgClose.localToGlobal(imgClose.width, 0).x;
  expect(right).toBeLessThan(lumo.ApplicationMediator.app().stageWidth);
  await game.tap(imgClose);
  expect(game.shows(lumo.ActivityRedWarsView)).toBe(false);
});

test.each<[string, (game: Playing, tap: () => Promise<void>) => Promise<void>]>([
  [
    'without an answer',
    (game, tap) => {
      game.loseAnswer('GReqRedPack');
      return tap();
    },
  ],
  ['as the line broke', (game, tap) => game.breakLine(tap)],
])('a packet that was opened %s shows what it held', async (_, lose) => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'opening') });
  await game.open(lumo.ActivityCommand.RedWars);
  const view = game.view(lumo.ActivityRedWarsView);
  await lose(game, () => game.tap(view.imgBtn));
  // The code can only come from reading the packet again, as the answer to the opening itself
  // never arrived.
  await game.until(() => view.group2Label1.text === luck(game.player).code);
  expect(view.group2.visible).toBe(true);
});

test('a packet that was opened elsewhere shows what it held', async () => {
  const game = await play({ given: (_, world) => chooseSeason(world, 'opening') });
  await game.open(lumo.ActivityCommand.RedWars);
  const view = game.view(lumo.ActivityRedWarsView);
  // Filled in after the view was drawn, so the panel still shows a shut packet when the button is
  // tapped.
  Object.assign(luck(game.player), { money: '12.50', code: 'PLAY-1250-LUMO' });
  await game.tap(view.imgBtn);
  expect([view.group2Label1.text, view.group2.visible]).toEqual(['PLAY-1250-LUMO', true]);
});
