/*
 * Checks which recharge events a company meets at a given level when events open one by one. The
 * first test follows a recharge into its ladder, the second ties the building promotion to the
 * event that its page leads to.
 */
import { expect, test } from 'vitest';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { openPracticeAccount } from '../accounts.ts';
import { chooseSeason, DAY, happened, type Player, runningFor, type Season, table } from '../kit/index.ts';
import { World } from '../world.ts';
import './promotions.ts';
import { accumulated, accumulatedLadder, everyRecharge } from './tiers.ts';

/** Where a company meets its events one by one, as in the game itself. */
function companyIn(season: Season, company_level: number): Player {
  const world = new World(
    undefined,
    () => {},
    () => new Date(2030, 0, 10, 12).getTime(),
  );
  chooseSeason(world, season);
  world.opensItself = true;
  const player = world.player(openPracticeAccount(world, 'tycoon', 'tycoon'));
  player.role.company_level = company_level;
  return player;
}

test('a top-up counts for the events that a young company is shown', () => {
  const player = companyIn('fairs', 10);
  expect(accumulated.isOn(player)).toBe(true);
  const [goods] = table('BuyGold');
  happened(player, 'recharge', { goods, count: goods.Money });
  expect(accumulatedLadder.progress(player).sum).toBe(goods.RechargeGold);
});

test('buildings are promoted only to those who can win their drawings', () => {
  const player = companyIn('fairs', 30);
  const isPromoted = (): boolean => runningFor(player).some(({ type }) => type === ActivityTyps.BuildingAdvertisement);
  // The promotion need not run on the first day, so the clock moves on for up to 20 days until it
  // does.
  for (let day = 0; day < 20 && !isPromoted(); day++) player.world.moveClock(DAY);
  expect(isPromoted()).toBe(true);
  // Stepping down until the promotion vanishes and then up by one finds the lowest level that
  // still sees it. The recharge event must already be on there.
  while (isPromoted()) player.role.company_level--;
  player.role.company_level++;
  expect(everyRecharge.isOn(player)).toBe(true);
});
