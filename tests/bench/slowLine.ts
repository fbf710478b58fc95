import type { Measure } from '../support/bench.ts';
import { comeBack, onMainScreen } from '../support/company.ts';
import { Game } from '../support/game.ts';

const PATIENCE = { timeout: 120_000 };

/** A first visit at 1.6 Mbit/s and 150 ms, by somebody who reads the login screen and by somebody who does not. */
export default async function slowLine(): Promise<Measure[]> {
  const [calm, hasty] = [await visitOnce(true), await visitOnce(false)];
  return [
    { name: 'slow line: first visit to the login button', value: calm.toButton, unit: 's' },
    { name: 'slow line: login pressed to main screen', value: calm.toGame, unit: 's', budget: 4 },
    { name: 'slow line: the same, pressed at once', value: hasty.toGame, unit: 's', budget: 4 },
    // A wait that is only moved before the button shows here.
    { name: 'slow line: first visit to main screen, at once', value: hasty.toButton + hasty.toGame, unit: 's' },
    { name: "slow line: the features' code (0.1 MB take 0.5 s)", value: hasty.code / 1e6, unit: 'MB' },
  ];
}

async function visitOnce(waits: boolean): Promise<{ toButton: number; toGame: number; code: number }> {
  const game = await Game.open({ slowLine: true });
  try {
    const visit = await comeBack(game);
    const { page, player } = visit;
    await page.waitForFunction(() => globalThis.lumoTest?.rect('LoadingUI', 'm_pLoginBtn'), null, PATIENCE);
    const toButton = (await page.evaluate(() => performance.now())) / 1000;
    if (waits) await page.waitForLoadState('networkidle', PATIENCE);
    const start = performance.now();
    await player.tap('LoadingUI.m_pLoginBtn');
    await page.waitForFunction(() => globalThis.lumoTest?.rect('ToolBarPanel'), null, PATIENCE);
    await onMainScreen(visit);
    const toGame = (performance.now() - start) / 1000;
    const code = await page.evaluate(() => {
      const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      return loads.find(({ name }) => name.includes('/features-'))!.transferSize;
    });
    return { toButton, toGame, code };
  } finally {
    await game.close();
  }
}
