import { Game } from '../support/game.ts';
import { median, type Measure } from '../support/bench.ts';

/** A player's first visit, with nothing in the browser's cache, until nothing more is asked for. */
export default async function firstVisit(): Promise<Measure[]> {
  const visits = [];
  for (let visit = 0; visit < 3; visit++) visits.push(await visitOnce());
  return [
    { name: 'first visit, page at rest', value: median(visits.map((one) => one.seconds)), unit: 's', budget: 1.5 },
    { name: 'first visit, over the wire', value: visits[0].megabytes, unit: 'MB', budget: 1.5 },
  ];
}

async function visitOnce(): Promise<{ seconds: number; megabytes: number }> {
  const game = await Game.open();
  try {
    const { page } = await game.visit();
    await page.waitForLoadState('networkidle');
    return await page.evaluate(() => {
      const loads = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
      const timings = loads as PerformanceResourceTiming[];
      return {
        seconds: Math.max(...timings.map((load) => load.responseEnd)) / 1000,
        megabytes: timings.reduce((sum, load) => sum + load.transferSize, 0) / 1e6,
      };
    });
  } finally {
    await game.close();
  }
}
