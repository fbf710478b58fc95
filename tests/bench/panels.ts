import type { lumo as Lumo } from '../../src/lumo.ts';
import { median, type Measure } from '../support/bench.ts';
import { Game } from '../support/game.ts';
import { findSamples, type FiledSample } from '../tour/onDisk.ts';

/** The register in the page. */
declare const lumo: typeof Lumo;

interface Opening {
  name: string;
  /** Milliseconds from frame to frame, from the first tap to the view at rest. */
  frames: number[];
  /** Of a celebration: the frames in which it played. */
  playing: number[];
  /** Pictures in memory while it stands. */
  megabytes: number;
}

/** Milliseconds that no frame may take. */
const BUDGET = 50;
/** "3/14" */
const PART = /\b(\d+)\/(\d+)\b/;

/**
 * Opens every sample once, in one page and in real time, as a player would. With words (a feature, a topic, a view) it
 * takes only those, and gives each a line; without, only the worst and those over their budget have one. All of them
 * take an hour: "3/14" is the third of fourteen parts, each with something of every feature.
 */
export default async function panels(given: string[]): Promise<Measure[]> {
  const words = given.filter((word) => !PART.test(word));
  const [, part, parts] = (PART.exec(given.join(' ')) ?? [0, 1, 1]).map(Number);
  const samples = (await findSamples(...words)).filter((_, n) => n % parts === part - 1);
  if (samples.length === 0) throw new Error(`No sample answers to ${words.join(', ')}.`);
  const game = await Game.open();
  try {
    const { page } = await game.visit({ samples: true });
    const openings: Opening[] = [];
    for (const [n, { name, view }] of samples.entries()) {
      if (n % 10 === 9) console.error(`  ${n + 1} of ${samples.length} screens`);
      try {
        await page.evaluate((name) => lumoSamples!.enter(name), name);
        const opening = await page.evaluate(open, { name, view });
        openings.push(opening);
        if (slowest(opening) > BUDGET) console.error(`  ${name}: ${slowest(opening)} ms`);
      } catch (error) {
        if (page.isClosed()) throw error;
        console.error(`${name} does not open: ${(error as Error).message.split('\n')[0]}`);
        process.exitCode = 1;
      }
    }
    const lines = (what: string, budget: number, figures: (readonly [string, number])[]): Measure[] =>
      figures
        .toSorted(([, a], [, b]) => b - a)
        .filter(([, value], n) => n === 0 || value > budget || words.length > 0)
        .map(([name, value]) => ({ name: `${what}: ${name}`, value, unit: 'ms', budget }));
    const frames = openings.map((opening) => [opening.name, slowest(opening)] as const);
    const played = openings.flatMap(({ name, playing }) => (playing.length ? [[name, median(playing)] as const] : []));
    const memory = openings.map(({ megabytes }) => megabytes);
    return [
      { name: 'screens opened', value: openings.length, unit: '' },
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
      ...lines('median frame of a celebration', 33, played),
      { name: 'pictures in memory after every screen', value: memory.at(-1)!, unit: 'MB', budget: 256 },
      { name: 'pictures in memory, the most on the way', value: Math.max(...memory), unit: 'MB', budget: 256 },
    ];
  } finally {
    await game.close();
  }
}

const slowest = ({ frames }: Opening): number => Math.round(Math.max(...frames));

/** Runs in the page. */
async function open({ name, view }: Pick<FiledSample, 'name' | 'view'>): Promise<Opening> {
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
  const state = { isOpen: false };
  const opening = lumoSamples!.open(name).finally(() => (state.isOpen = true));
  opening.catch(() => {});
  while (!state.isOpen) {
    const now = await next();
    frames.push(now - last);
    if (isCelebration && lumoTest!.rect(view)) playing.push(now - last);
    last = now;
  }
  await opening;
  return { name, frames, playing, megabytes: lumoTest!.pictureBytes / 2 ** 20 };
}
