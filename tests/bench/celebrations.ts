import type { lumo as Lumo } from '../../src/lumo.ts';
import { median, type Measure } from '../support/bench.ts';
import { chooseSamples } from '../support/chooseSamples.ts';
import { Game } from '../support/game.ts';
import type { FiledSample } from '../tour/onDisk.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

/** Of the 16.7 ms that a frame has: the rest is for what the page does beside it. */
const BUDGET = 12;

export const screens = chooseSamples;

/**
 * What a whole frame takes while a celebration is in mid-play, with all that lies below it. Time is stepped and every
 * frame is waited for, so the figures are finer than the screen's refresh. Words choose samples, as for `panels`.
 */
export default async function celebrations(words: string[], patience: number): Promise<Measure[]> {
  const { samples, areNamed } = await chooseSamples(words);
  const end = performance.now() + (words.length ? Infinity : patience);
  const game = await Game.open();
  try {
    const { page } = await game.visit({ stepped: true });
    await page.evaluate((name) => lumoSamples!.enter(name), samples[0].name);
    const views = await page.evaluate(
      celebrationsAmong,
      samples.map(({ view }) => view),
    );
    const all = samples.filter(({ view }) => views.includes(view));
    const costs: Measure[] = [];
    for (const { name } of all) {
      if (costs.length && performance.now() > end) break;
      await page.evaluate((name) => lumoSamples!.show(name), name);
      const value = median(await page.evaluate(timeFrames));
      costs.push({ name: `a frame with ${name}`, value, unit: 'ms', budget: BUDGET });
    }
    costs.sort((a, b) => b.value - a.value);
    return [
      { name: `celebrations played, of ${all.length}`, value: costs.length, unit: '' },
      { name: 'a frame with the median celebration', value: median(costs.map(({ value }) => value)), unit: 'ms' },
      ...costs.filter(({ value }, n) => n === 0 || value > BUDGET || areNamed),
    ];
  } finally {
    await game.close();
  }
}

/** Runs in the page. */
function celebrationsAmong(views: FiledSample['view'][]): string[] {
  return views.filter((view) => lumo[view].prototype instanceof lumo.EffectBase);
}

/** Runs in the page. */
function timeFrames(): number[] {
  const frames: number[] = [];
  // A short one ends meanwhile, and the city goes on.
  do frames.push(lumoSamples!.timeFrame());
  while (frames.length < 36 && lumo.ApplicationMediator.app().effectLevel.children.length);
  // The first ones bring the pictures to the painter, and tell it what is at rest.
  return frames.slice(Math.min(12, frames.length >> 1));
}
