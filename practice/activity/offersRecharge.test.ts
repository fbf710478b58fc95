import { expect, test } from 'vitest';
import { FirstGift } from '../../src/activity/reward/offers/first/FirstGift.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { openPracticeAccount } from '../accounts.ts';
import { rechargeGifts } from '../cashier/firstRecharge.ts';
import { bookOrder, placeOrder } from '../cashier/orders.ts';
import { activitiesOf } from '../kit/calendar.ts';
import { chooseSeason, DAY, happened } from '../kit/index.ts';
import { World } from '../world.ts';
import './offersRecharge.ts';
import '../rules/23-recharge.ts';

test('the gift for the first recharge can still be collected at the next login', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  world.opensItself = true;
  chooseSeason(world, 'sales');
  const player = world.player(openPracticeAccount(world, 'complete', 'complete'));
  player.role.vip_level = 0;
  const isOffered = (): boolean => activitiesOf(player).some(({ type }) => type === ActivityTyps.Activity_First);
  for (let day = 0; day < 20 && !isOffered(); day++) {
    world.moveClock(DAY);
    happened(player, 'login', {});
  }
  expect(isOffered()).toBe(true);
  bookOrder(player, placeOrder(player, 201).order);
  expect(rechargeGifts(player).first).toBe(FirstGift.waiting);
  happened(player, 'login', {});
  expect([player.role.vip_level > 0, isOffered()]).toEqual([true, true]);
});
