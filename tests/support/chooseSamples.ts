import { type FiledSample, findSamples } from '../tour/onDisk.ts';

/** Fractions of its multiples lie evenly, however many there are. */
const GOLDEN = (Math.sqrt(5) - 1) / 2;

/**
 * The samples for a bench. Words choose a feature, a topic, a view or one sample. Without words, and for "all", it is
 * the first sample of each view, in an order of which every beginning comes from all over the game.
 */
export async function chooseSamples(words: string[]): Promise<{ samples: FiledSample[]; areNamed: boolean }> {
  const named = words.filter((word) => word !== 'all');
  for (const word of named) {
    if ((await findSamples(word)).length === 0) throw new Error(`No sample answers to ${word}.`);
  }
  const samples = await findSamples(...named);
  if (named.length) return { samples, areNamed: true };
  const views = samples.filter(({ view }, n) => samples.findIndex((one) => one.view === view) === n);
  return { samples: scattered(views), areNamed: false };
}

function scattered<T>(all: readonly T[]): T[] {
  const place = (n: number): number => (n * GOLDEN) % 1;
  return [...all.keys()].sort((a, b) => place(a) - place(b)).map((n) => all[n]);
}
