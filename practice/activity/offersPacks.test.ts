import { expect, test } from 'vitest';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { openPracticeAccount } from '../accounts.ts';
import { bookOrder, placeOrder } from '../cashier/orders.ts';
import { passTime } from '../kit/due.ts';
import { chooseSeason, DAY, inbox, runningFor, table } from '../kit/index.ts';
import { World } from '../world.ts';
import { takeLimited } from './offersPacks.ts';

test.each([
  ['its offer ends', (world: World) => world.moveClock(DAY)],
  ['another season is chosen', (world: World) => chooseSeason(world, 'winter')],
])('a limited gift that is paid for and not claimed comes by mail when %s', (_, end) => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, 'sales');
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  const isOnOffer = (): boolean => runningFor(player).some(({ type }) => type === ActivityTyps.LimitTimeGift);
  for (let day = 0; day < 20 && !isOnOffer(); day++) world.moveClock(DAY);
  const { Idx } = table('BuyGold').find(({ Type, Money }) => Type === IGoldType.limitGift && Money === 6)!;
  for (let n = 0; n < 3; n++) bookOrder(player, placeOrder(player, Idx).order);
  takeLimited(player, 6);
  end(world);
  for (let day = 0; day < 3; day++) {
    passTime(world);
    world.moveClock(DAY);
  }
  const letters = inbox(player).mails.filter(({ type }) => type === SecretaryType.MAct_GiftExpire);
  expect(letters).toMatchObject([{ goods: { bindingGold: 120, silver: 600, item: [{ id: 9024, num: 2 }] } }]);
});
