import { expect, test } from 'vitest';
import type { BrowserName } from '../../tools/browsers.ts';
import { Game, type Visit } from './game.ts';

interface Journey {
  /** The one in which the game is played; the usual one unless a journey says so. */
  browser: BrowserName | undefined;
  game: Game;
  visit: Visit;
  player: Visit['player'];
  page: Visit['page'];
}

/**
 * A test that plays: `journey('buys a shop', async ({ player }) => { await player.tap('MenuPanel.uShopBtn'); })`.
 * It fails on any error in the page as well, and leaves a picture in `.cache/shots/` when it fails.
 */
export const journey = test.extend<Journey>({
  browser: undefined,
  game: async ({ browser, task }, use) => {
    const game = await Game.open({ amongOthers: true, browser });
    await use(game);
    if (task.result?.state === 'fail') await game.player?.photograph(`failed ${task.name}`).catch(() => {});
    await game.close();
  },
  visit: async ({ game }, use) => {
    const visit = await game.visit();
    await use(visit);
    expect(visit.faults).toEqual([]);
  },
  player: async ({ visit }, use) => use(visit.player),
  page: async ({ visit }, use) => use(visit.page),
});
