import type { lumo as Lumo } from '../../src/lumo.ts';
import { median, type Measure } from '../support/bench.ts';
import { chooseSamples } from '../support/chooseSamples.ts';
import { Game } from '../support/game.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

const BUDGET = 4;

export const screens = chooseSamples;

/**
 * What each celebration adds, in mid-play, to a frame of the screen below it. Time is stepped and every frame is
 * waited for, so the figures are finer than the screen's refresh. Words choose samples, as for `panels`.
 */
export default async function celebrations(words: string[], patience: number): Promise<Measure[]> {
  const { samples, areNamed } = await chooseSamples(words);
  const end = performance.now() + (words.length ? Infinity : patience);
  const game = await Game.open();
  try {
    const { page } = await game.visit({ stepped: true });
    await page.evaluate((name) => lumoSamples!.enter(name), samples[0].name);
    const costs: Measure[] = [];
    const below: number[] = [];
    for (const { name, view } of samples) {
      if (costs.length && performance.now() > end) break;
      if (!(await page.evaluate((view) => lumo[view].prototype instanceof lumo.EffectBase, view))) continue;
      await page.evaluate((name) => lumoSamples!.show(name), name);
      const [playing, hidden] = (await page.evaluate(timeFrames)).map(median);
      below.push(hidden);
      costs.push({ name: `added to a frame: ${name}`, value: playing - hidden, unit: 'ms', budget: BUDGET });
    }
    costs.sort((a, b) => b.value - a.value);
    return [
      { name: 'celebrations played', value: costs.length, unit: '' },
      { name: 'a frame of the screen below, median', value: median(below), unit: 'ms' },
      { name: 'added by the median celebration', value: median(costs.map(({ value }) => value)), unit: 'ms' },
      ...costs.filter(({ value }, n) => n === 0 || value > BUDGET || areNamed),
    ];
  } finally {
    await game.close();
  }
}

/** Runs in the page: frames with the celebration, and without. */
function timeFrames(): number[][] {
  const { effectLevel } = lumo.AppMediator.app();
  // The first ones bring the pictures to the painter, and tell it what is at rest.
  const run = (): number[] => Array.from({ length: 24 }, () => lumoSamples!.timeFrame()).slice(12);
  const playing = run();
  effectLevel.visible = false;
  // Below, life goes on where nothing celebrates.
  lumo.EffectManager.m_bIsPlaying = false;
  const hidden = run();
  lumo.EffectManager.m_bIsPlaying = effectLevel.visible = true;
  return [playing, hidden];
}
