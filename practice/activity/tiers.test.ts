import { expect, test } from 'vitest';
import { openPracticeAccount } from '../accounts.ts';
import { chooseSeason, happened, table } from '../kit/index.ts';
import { World } from '../world.ts';
import { accumulated, accumulatedLadder } from './tiers.ts';

test('a top-up counts for the events that a young company is shown', () => {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, 'fairs');
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  player.role.company_level = 10;
  expect(accumulated.isOn(player)).toBe(true);
  const [goods] = table('BuyGold');
  happened(player, 'recharge', { goods, count: goods.Money });
  expect(accumulatedLadder.progress(player).sum).toBe(goods.RechargeGold);
});
