import type { Measure } from '../support/bench.ts';
import { comeBack, onMainScreen, seeMainScreen } from '../support/company.ts';
import { Game } from '../support/game.ts';

export const weighs = true;

const PATIENCE = { timeout: 120_000 };

/** Milliseconds in which somebody glances at the login screen: much is under way by then, and little is there. */
const GLANCE = 3000;

/** A first visit at 1.6 Mbit/s and 150 ms, by somebody who reads the login screen, who glances at it, and who does not. */
export default async function slowLine(): Promise<Measure[]> {
  const [calm, glancing, hasty] = [await visitOnce(Infinity), await visitOnce(GLANCE), await visitOnce(0)];
  return [
    { name: 'slow line: first visit to the login button', value: calm.toButton, unit: 's' },
    { name: 'slow line: login pressed to main screen', value: calm.toGame, unit: 's', budget: 4 },
    { name: 'slow line: the same, pressed after 3 s', value: glancing.toGame, unit: 's', budget: 4 },
    { name: 'slow line: the same, pressed at once', value: hasty.toGame, unit: 's', budget: 4 },
    // A wait that is only moved before the button shows here.
    { name: 'slow line: first visit to main screen, at once', value: hasty.toButton + hasty.toGame, unit: 's' },
    { name: 'slow line: from there until every screen can be opened', value: hasty.toScreens, unit: 's' },
    { name: 'slow line: asked for between the two, at once (0.1 MB take 0.5 s)', value: hasty.bytes / 1e6, unit: 'MB' },
  ];
}

interface Visited {
  toButton: number;
  toGame: number;
  toScreens: number;
  bytes: number;
}

/** By somebody who presses after so many milliseconds; `Infinity` waits until all is there. */
async function visitOnce(glance: number): Promise<Visited> {
  const game = await Game.open({ slowLine: true });
  try {
    const visit = await comeBack(game);
    const { page, player } = visit;
    await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI', 'm_pLoginBtn'), null, PATIENCE);
    const toButton = (await page.evaluate(() => performance.now())) / 1000;
    if (Number.isFinite(glance)) await page.waitForTimeout(glance);
    else await page.waitForFunction(() => globalThis.lumoTest?.hasAllScreens, null, PATIENCE);
    const start = performance.now();
    await player.tap('LoadingUI.m_pLoginBtn');
    await page.waitForFunction(() => globalThis.lumoTest?.rect('ToolBarPanel'), null, PATIENCE);
    await seeMainScreen(visit);
    const toGame = (performance.now() - start) / 1000;
    await onMainScreen(visit);
    const toScreens = (performance.now() - start) / 1000 - toGame;
    const bytes = await page.evaluate((from) => {
      const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      const between = loads.filter(({ responseEnd, name }) => responseEnd > from && !name.includes('/screens-'));
      return between.reduce((sum, { transferSize }) => sum + transferSize, 0);
    }, toButton * 1000);
    return { toButton, toGame, toScreens, bytes };
  } finally {
    await game.close();
  }
}
