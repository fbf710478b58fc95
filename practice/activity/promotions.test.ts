/*
 * Buys the smallest super fund, claims its first day only, lets the clock run past the end of the
 * event, and checks that the other two days come together in one letter.
 */
import { expect, test } from 'vitest';
import { openPracticeAccount } from '../accounts.ts';
import { passTime } from '../kit/due.ts';
import { chooseSeason, DAY, happened, inbox, table } from '../kit/index.ts';
import { World } from '../world.ts';
import { buyFund, claimFund, superFund } from './promotions.ts';

test('a fund that outlasts its event pays the rest by mail', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, 'sales');
  // As in the game itself, an event lasts a day.
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  // The fund's event need not be on at the start, so up to 20 days are tried.
  for (let day = 0; day < 20 && !superFund.isOn(player); day++) world.moveClock(DAY);
  happened(player, 'recharge', { goods: table('BuyGold').find(({ Gold }) => Gold >= 60)!, count: 6 });
  buyFund(player, 1);
  claimFund(player, 1, 1);
  for (let day = 0; day < 3; day++) {
    world.moveClock(DAY);
    passTime(world);
  }
  const letters = inbox(player).mails.filter(({ goods }) => goods.silver === 400);
  // Days two and three are left: 60 + 80 = 140 bindingGold, and twice 200 silver, by which the
  // letter is found.
  expect(letters).toMatchObject([{ goods: { bindingGold: 140 } }]);
});
