import { setTimeout } from 'node:timers/promises';
import type { Page } from 'playwright-core';
import { slowProcessor } from '../support/browser.ts';
import { enterCompany } from '../support/company.ts';
import { Game } from '../support/game.ts';
import { median, type Measure } from '../support/bench.ts';

export const weighs = true;

interface FirstVisit {
  seconds: number;
  megabytes: number;
  allMegabytes: number;
}

/** A player's first visit, with nothing in the browser's cache, until the login button can be pressed. */
export default async function firstVisit(): Promise<Measure[]> {
  const [visits, slowVisits]: FirstVisit[][] = [[], []];
  for (let visit = 0; visit < 3; visit++) {
    visits.push(await visitOnce());
    slowVisits.push(await visitOnce(true));
  }
  const of = (figure: keyof FirstVisit): number => median(visits.map((one) => one[figure]));
  const slow = median(slowVisits.map(({ seconds }) => seconds));
  return [
    { name: 'first visit to the login button', value: of('seconds'), unit: 's', budget: 1.5 },
    { name: 'first visit to the login button, on a slow phone', value: slow, unit: 's', budget: 4.5 },
    { name: 'first visit, over the wire by then', value: of('megabytes'), unit: 'MB', budget: 1.5 },
    { name: 'first visit, with what loads behind the login', value: of('allMegabytes'), unit: 'MB' },
    { name: 'first visit, and a minute on the main screen', value: await stay(), unit: 'MB', budget: 25 },
    { name: 'the same on a mobile line', value: await stay('cellular'), unit: 'MB', budget: 5 },
  ];
}

async function visitOnce(onSlowPhone = false): Promise<FirstVisit> {
  const game = await Game.open();
  try {
    const page = await wake(game);
    if (onSlowPhone && !(await slowProcessor(page))) return { seconds: NaN, megabytes: NaN, allMegabytes: NaN };
    await game.context.addInitScript(() => {
      const look = (): void => {
        if (globalThis.lumoTest?.rect('LoadingUI', 'm_pLoginBtn')) performance.mark('login');
        else requestAnimationFrame(look);
      };
      requestAnimationFrame(look);
    });
    await game.visit({ page });
    await page.waitForFunction(() => performance.getEntriesByName('login').length > 0);
    await page.waitForLoadState('networkidle');
    return await page.evaluate(() => {
      const { startTime } = performance.getEntriesByName('login')[0];
      const loads = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
      const timings = loads as PerformanceResourceTiming[];
      const sum = (some: PerformanceResourceTiming[]): number =>
        some.reduce((bytes, load) => bytes + load.transferSize, 0) / 1e6;
      // What had been asked for by then was also on the wire by then.
      const before = timings.filter((load) => load.startTime <= startTime);
      return { seconds: startTime / 1000, megabytes: sum(before), allMegabytes: sum(timings) };
    });
  } finally {
    await game.close();
  }
}

/** What has come over the wire for a new player who has looked at the main screen for a minute. */
async function stay(line = 'wifi'): Promise<number> {
  const game = await Game.open();
  try {
    await game.context.addInitScript((type) => {
      performance.setResourceTimingBufferSize(10_000);
      // Only telephones tell.
      Object.defineProperty(navigator, 'connection', { value: { type } });
    }, line);
    const { page } = await enterCompany(game, 'unattended');
    await setTimeout(60_000);
    return await page.evaluate(() => {
      const loads = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
      return (loads as PerformanceResourceTiming[]).reduce((bytes, load) => bytes + load.transferSize, 0) / 1e6;
    });
  } finally {
    await game.close();
  }
}

/** A player comes with a browser that is running and has drawn pages before; starting one is not the game's time. */
async function wake(game: Game): Promise<Page> {
  const page = await game.context.newPage();
  await page.evaluate(async () => {
    const canvas = document.body.appendChild(document.createElement('canvas'));
    const gl = canvas.getContext('webgl2');
    for (let frame = 0; frame < 10; frame++) {
      gl?.clear(gl.COLOR_BUFFER_BIT);
      await new Promise(requestAnimationFrame);
    }
  });
  return page;
}
