/*
 * Plays draws from the treasury's chest in a practice world where the sales season runs. The tests
 * follow the show from the closed chest to the list of prizes, leave it midway and have a draw
 * refused. The last one needs no game: it checks the order of the prizes and the times of the key
 * frames.
 */
import { expect, test } from 'vitest';
import { chooseSeason } from '../../../../../practice/kit/index.ts';
import { luckyShop } from '../../../../../practice/activity/drawsLuckyShop.ts';
import { play } from '../../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../../core/shared/activityTypes.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import { timeOf } from './keyFrames.ts';
import { prizesIn } from './TreasuryPanel.ts';

async function open() {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 900;
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.Treasury);
  return { game, page: game.view(lumo.TreasuryPanel) };
}

test('the chest jumps, the key turns and the lid opens, and only then the prizes are told', async () => {
  const { game, page } = await open();
  // One free draw is left on opening, so the label tells of it in place of a price.
  expect(page.m_lblOne.text).toBe(text(716507, 1));
  // Read before the draw, to prove below that the free one took no gold of either kind.
  const { gold, binding_gold } = game.player.role;
  // The last item of the list.
  game.world.dice.load(0.7);
  await game.tap(page.m_gpOneTimes, { wait: 20 });
  await game.until(() => page.m_imgKey.alpha === 1);
  // While the show runs, the gains are held back so that they do not give away the prize.
  expect([page.m_imgBox.source, lumo.PushNotify.IsStopPlayItem]).toEqual(['Treasury_CloseBox_png', true]);
  await game.until(() => page.m_imgKey.source === 'Treasury_keyHrlf_png');
  await game.until(() => page.m_imgBox.source === 'Treasury_OpenBox_png');
  // The lid is open and the key put away, but the list still waits for the bounce and the pause
  // after it.
  expect([page.m_imgKey.alpha, game.shows(lumo.ShowRandomItemList)]).toEqual([0, false]);
  await game.until(() => game.shows(lumo.ShowRandomItemList));
  expect([game.player.role.gold, game.player.role.binding_gold]).toEqual([gold, binding_gold]);
  expect(page.m_imgBox.source).toBe('Treasury_CloseBox_png');
  // With the free draw used up, the label returns to the price in gold.
  await game.until(() => page.m_lblOne.text === '20');
  expect([lumo.PushNotify.IsStopPlayItem, lumo.LuckyShopData.LuckyShopScore]).toEqual([
    false,
    luckyShop(game.player).coins,
  ]);
});

test('who takes the free draw and leaves before the chest opens finds no dot for it', async () => {
  const { game, page } = await open();
  await game.tap(page.m_gpOneTimes);
  await game.close();
  // The page is gone, so the test asks the data and not a label.
  await game.until(() => !lumo.TreasuryData.checkTreasuryFreeTimes());
});

test('a refused draw leaves the chest closed and the next tap free; closing the page lets the gains go', async () => {
  const { game, page } = await open();
  game.refuse('GReqTreasure');
  await game.tap(page.m_gpOneTimes);
  // A refusal starts no show and holds nothing back.
  expect([page.m_imgBox.source, lumo.PushNotify.IsStopPlayItem]).toEqual(['Treasury_CloseBox_png', false]);
  await game.tap(page.m_gpOneTimes);
  // The second tap is taken as a new draw, which shows that the refused one no longer blocks the
  // page.
  expect(lumo.PushNotify.IsStopPlayItem).toBe(true);
  await game.close();
  // Closing in the middle of the show must lift the hold, as the chest will not get to its end.
  expect(lumo.PushNotify.IsStopPlayItem).toBe(false);
});

test('a jackpot leads the list, and money is not on it', () => {
  const item = (item_id: number) => ({ item_id, number: 1, time: 0 });
  const cars = [{ car_id: 5, number: 1, time: 0 }];
  const money = { cash: 5, silver: 0, gold: 0, binding_gold: 0, personal_cash: 0 };
  // Names each prize by its item or, for a car, by its car, so that one list of numbers shows the
  // order.
  const told = (items: ReturnType<typeof item>[]) =>
    prizesIn({ cars, items, money }).map(({ item_id, car_id }) => item_id ?? car_id);
  // The car comes first unless there is a jackpot, which passes both the car and the item before
  // it.
  expect([told([item(1), item(9087), item(2)]), told([item(1), item(2)])]).toEqual([
    [9087, 5, 1, 2],
    [5, 1, 2],
  ]);
  // There are 30 frames to a second, rounded down to whole milliseconds: frame 2 falls at 66.7 and
  // gives 66.
  expect([1, 2, 3, 4].map(timeOf)).toEqual([33, 66, 100, 133]);
});
