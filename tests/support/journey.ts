import { expect, test } from 'vitest';
import { Game, type Visit } from './game.ts';

/**
 * A test that plays: `journey('buys a shop', async ({ player }) => { await player.tap('MenuPanel.uShopBtn'); })`.
 * It fails on any error in the page as well, and leaves a picture in `.cache/shots/` when it fails.
 */
export const journey = test.extend<{ game: Game; visit: Visit; player: Visit['player']; page: Visit['page'] }>({
  // oxlint-disable-next-line no-empty-pattern
  game: async ({}, use) => {
    const game = await Game.open({ amongOthers: true });
    await use(game);
    await game.close();
  },
  visit: async ({ game, task }, use) => {
    const visit = await game.visit();
    await use(visit);
    if (task.result?.state === 'fail') await visit.player.photograph(`failed ${task.name}`);
    expect(visit.faults).toEqual([]);
  },
  player: async ({ visit }, use) => use(visit.player),
  page: async ({ visit }, use) => use(visit.page),
});
