import { expect, test } from 'vitest';
import { fund } from '../../../../practice/activity/cards.ts';
import { play } from '../../../../tests/support/play.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

test('what is collected while the line goes counts once: the fund is not used up', async () => {
  const game = await play({
    manners: '',
    given: (player) => void Object.assign(fund(player), { paid: 8000, held: 120_000, since: player.seconds }),
  });
  await game.until(() => lumo.VentureFundData.VentureFundCashMax > 0);
  await game.open(lumo.ActivityCommand.ActivityFund, undefined);
  const view = game.view(lumo.ActivityFund);
  await game.lookAway(() => game.tap(view.Btn_Sure));
  await game.wait(5000);
  const { paid } = fund(game.player);
  expect([paid, lumo.VentureFundData.VentureFundNowReceiveCash, view.Btn_Sure.text]).toEqual([
    128_000,
    128_000,
    text('cards.collect'),
  ]);
});
