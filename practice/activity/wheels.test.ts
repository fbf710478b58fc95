/*
 * Draws 21 times at the coin wheel, takes one gift, ends the day or the season, and checks that
 * the gifts left over arrive in a single letter.
 */
import { expect, test } from 'vitest';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { openPracticeAccount } from '../accounts.ts';
import { passTime } from '../kit/due.ts';
import { chooseSeason, DAY, inbox, items, MoneyEvent } from '../kit/index.ts';
import { coinPrizes, coinWins } from '../rules/37-coin-wheel.ts';
import { World } from '../world.ts';
import { drawPrizes, takeGift } from './wheels.ts';

test.each([
  ['the day ends', (world: World) => world.moveClock(DAY)],
  ['another season is chosen', (world: World) => chooseSeason(world, 'winter')],
])('a gift that was reached at a wheel and not taken comes by mail when %s', (_, end) => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, 'sales');
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'complete', 'complete'));
  drawPrizes(player, coinWins, coinPrizes, 21, MoneyEvent.CoinLuckyRoller);
  // Marks the gift of 5 draws as taken and hands over nothing, so the letter must leave that one
  // out.
  takeGift(player, coinWins, [[5, {}]], 5, MoneyEvent.CoinLuckyRoller);
  end(world);
  // Several passes would show a second letter; sendGifts notes what it sends as taken, so there is
  // one.
  for (let day = 0; day < 3; day++) {
    passTime(world);
    world.moveClock(DAY);
  }
  const letters = inbox(player).mails.filter(({ type }) => type === SecretaryType.MAct_GiftExpire);
  expect(letters).toMatchObject([{ goods: items([9053, 2], [9052, 2]) }]);
});
