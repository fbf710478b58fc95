/*
 * Logs in three times from the same beginning and expects equal snapshots of the world, some
 * client figures and the gold after a push.
 */
import { expect, test } from 'vitest';
import { lumo } from '../../../src/lumo.ts';
import { play } from '../play.ts';

test('a login that goes as one before leaves the same world and client', async () => {
  const look = async () => {
    const game = await play({ like: 'complete' });
    const { player, world } = game;
    const before = JSON.stringify(world.copy());
    const heard = [lumo.RoleData.Gold, lumo.ShopData.shops.length, player.requests.length, player.habits.size];
    // The player who has come in is one whom the rules know.
    await game.push('GResMoneyInfo', { gold: 5 });
    return { before, heard, told: lumo.RoleData.Gold };
  };
  const first = await look();
  expect(await look()).toEqual(first);
  // A third look shows whether replaying the kept login has altered it.
  expect(await look()).toEqual(first);
});
