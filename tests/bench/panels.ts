import type { lumo as Lumo } from '../../src/lumo.ts';
import { median, type Measure } from '../support/bench.ts';
import { chooseSamples } from '../support/chooseSamples.ts';
import { Game } from '../support/game.ts';
import { profile, type Span } from '../support/profile.ts';
import type { FiledSample } from '../tour/onDisk.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

interface Opening {
  name: string;
  /** Milliseconds from frame to frame, from the first tap to the view at rest. */
  frames: number[];
  /** Of a celebration: the frames in which it played. */
  playing: number[];
  /** When the slowest frame was. */
  slowest: Span;
  /** Pictures in memory while it stands. */
  megabytes: number;
}

/** Milliseconds that no frame may take. */
const BUDGET = 50;
/** Milliseconds of a celebration's median frame. */
const PLAYING_BUDGET = 33;
/** A screen is slow if it is slow every time: now and then the machine has other things to do. */
const TRIES = 3;
/** Of the time that it has, for the first try. */
const FIRST = 0.7;

export const screens = chooseSamples;

/**
 * Opens views in real time, as a player would. With words (a feature, a topic, a view) it takes all samples of those,
 * and gives each a line. Without, it takes as many views as there is time for, and only the worst and those over their
 * budget have a line; "all" opens every view in that way. It says what took the slowest frame of all.
 */
export default async function panels(words: string[], patience: number): Promise<Measure[]> {
  const { samples, areNamed } = await chooseSamples(words);
  const time = words.length ? Infinity : patience;
  const begin = performance.now();
  const round = await openAll(samples, begin + time * FIRST);
  const openings = new Map(round.map((opening) => [opening.name, opening]));
  for (let tried = 1; tried < TRIES; tried++) {
    const slow = samples.filter(({ name }) => strain(openings.get(name)) > 1);
    if (slow.length === 0 || performance.now() > begin + time) break;
    console.error(`  ${slow.length} once more`);
    for (const again of await openAll(slow, begin + time)) {
      if (strain(again) < strain(openings.get(again.name))) openings.set(again.name, again);
    }
  }
  const lines = (what: string, budget: number, figures: (readonly [string, number])[]): Measure[] =>
    figures
      .toSorted(([, a], [, b]) => b - a)
      .filter(([, value], n) => n === 0 || value > budget || areNamed)
      .map(([name, value]) => ({ name: `${what}: ${name}`, value, unit: 'ms', budget }));
  const frames = [...openings.values()].map((opening) => [opening.name, slowest(opening)] as const);
  const [worst, longest] = frames.toSorted(([, a], [, b]) => b - a)[0];
  if (areNamed || longest > BUDGET) await explain(samples.find(({ name }) => name === worst)!);
  const played = [...openings.values()].flatMap(({ name, playing }) =>
    playing.length ? [[name, median(playing)] as const] : [],
  );
  return [
    { name: `screens opened, of ${samples.length}`, value: openings.size, unit: '' },
    {
      name: `of them with a frame over ${BUDGET} ms`,
      value: frames.filter(([, ms]) => ms > BUDGET).length,
      unit: '',
    },
    {
      name: 'slowest frame while opening, of the median screen',
      value: median(frames.map(([, ms]) => ms)),
      unit: 'ms',
    },
    ...lines('slowest frame while opening', BUDGET, frames),
    ...lines('median frame of a celebration', PLAYING_BUDGET, played),
    {
      name: 'pictures in memory after these screens',
      value: round.at(-1)?.megabytes ?? 0,
      unit: 'MB',
      budget: 256,
    },
    {
      name: 'pictures in memory, the most on the way',
      value: Math.max(...round.map(({ megabytes }) => megabytes)),
      unit: 'MB',
      budget: 256,
    },
  ];
}

async function openAll(samples: readonly FiledSample[], end: number): Promise<Opening[]> {
  const openings: Opening[] = [];
  const game = await Game.open();
  try {
    const { page } = await game.visit({ samples: true });
    for (const { name, view } of samples) {
      if (openings.length && performance.now() > end) break;
      try {
        await page.evaluate((name) => lumoSamples!.enter(name), name);
        const opening = await page.evaluate(open, { name, view });
        openings.push(opening);
        if (strain(opening) > 1) console.error(`  ${name}: ${slowest(opening)} ms`);
        if (openings.length % 25 === 0) console.error(`  ${openings.length} screens`);
      } catch (error) {
        if (page.isClosed()) throw error;
        console.error(`${name} does not open: ${(error as Error).message.split('\n')[0]}`);
        process.exitCode = 1;
      }
    }
    return openings;
  } finally {
    await game.close();
  }
}

/** Opens it once more, and says what ran for most of its slowest frame. */
async function explain({ name, view }: FiledSample): Promise<void> {
  const game = await Game.open();
  try {
    const { page } = await game.visit({ samples: true });
    await page.evaluate((name) => lumoSamples!.enter(name), name);
    const functions = await profile(
      page,
      process.env.LUMO_CLIENT!,
      async () => (await page.evaluate(open, { name, view })).slowest,
    );
    if (functions.length) console.error(`  What took the slowest frame of ${name}:\n${functions.join('\n')}`);
  } finally {
    await game.close();
  }
}

const slowest = ({ frames }: Opening): number => Math.round(Math.max(...frames));

/** How much of its budgets a screen takes; a good one stays below 1. */
const strain = (opening: Opening | undefined): number =>
  opening ? Math.max(slowest(opening) / BUDGET, (median(opening.playing) || 0) / PLAYING_BUDGET) : 0;

/** Runs in the page. */
async function open({ name, view }: Pick<FiledSample, 'name' | 'view'>): Promise<Opening> {
  lumoSamples!.isPainted = true;
  const next = () => new Promise(requestAnimationFrame);
  // The city's own arrival is not the screen's doing.
  let last = await next();
  for (let [calm, tries] = [0, 0]; calm < 10 && tries < 60; tries++) {
    const now = await next();
    calm = now - last < 40 ? calm + 1 : 0;
    last = now;
  }
  const isCelebration = lumo[view].prototype instanceof lumo.EffectBase;
  const [frames, playing]: number[][] = [[], []];
  let slowest = { from: last, to: last };
  const state = { isOpen: false };
  const opening = lumoSamples!.open(name).finally(() => (state.isOpen = true));
  opening.catch(() => {});
  while (!state.isOpen) {
    const now = await next();
    frames.push(now - last);
    if (now - last > slowest.to - slowest.from) slowest = { from: last, to: now };
    if (isCelebration && lumoTest!.rect(view)) playing.push(now - last);
    last = now;
  }
  // The next login needs no picture.
  lumoSamples!.isPainted = false;
  await opening;
  return { name, frames, playing, slowest, megabytes: lumoTest!.pictureBytes / 2 ** 20 };
}
