import { chromium, type Page } from 'playwright-core';

/** How many functions are told. */
const MOST = 10;
/** Microseconds between two looks at what runs. */
const EVERY = 200;
/** Who spends more of his time than this in a single function has only called it. */
const HANDED_ON = 0.9;

/** In milliseconds of the page's own clock. */
export interface Span {
  from: number;
  to: number;
}

/**
 * Does what takes long, and tells which functions took most of the span that it answers: a line each, with the
 * milliseconds in the function and all that it called. Browsers other than Chromium tell nothing.
 */
export async function profile(page: Page, work: () => Promise<Span>): Promise<string[]> {
  if (page.context().browser?.()?.browserType() !== chromium) return [];
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await session.send('Profiler.enable');
  await session.send('Profiler.setSamplingInterval', { interval: EVERY });
  await session.send('Profiler.start');
  const { from, to } = await work();
  const { profile } = await session.send('Profiler.stop');
  const { metrics } = await session.send('Performance.getMetrics');
  await session.detach();

  const { nodes, samples = [], timeDeltas = [], startTime } = profile;
  const names = new Map(nodes.map(({ id, callFrame }) => [id, callFrame.functionName || '(nameless)']));
  const callers = new Map(nodes.flatMap(({ id, children = [] }) => children.map((child) => [child, id])));
  /** By function: milliseconds in all, and in each that it called. */
  const times = new Map<string, { all: number; called: Map<string, number> }>();
  const pageBegan = metrics.find(({ name }) => name === 'NavigationStart')!.value * 1000;
  let now = startTime / 1000 - pageBegan;
  for (const [n, sample] of samples.entries()) {
    now += timeDeltas[n] / 1000;
    // What was found running ran until the next look.
    const next = now + (timeDeltas[n + 1] ?? 0) / 1000;
    const took = Math.min(next, to) - Math.max(now, from);
    if (took <= 0) continue;
    const met = new Set<string>();
    let callee = '';
    for (let id: number | undefined = sample; id !== undefined; id = callers.get(id)) {
      const name = names.get(id)!;
      if (!met.has(name)) {
        const time = times.get(name) ?? { all: 0, called: new Map<string, number>() };
        times.set(name, time);
        time.all += took;
        if (callee) time.called.set(callee, (time.called.get(callee) ?? 0) + took);
        met.add(name);
      }
      callee = name;
    }
  }
  return [...times]
    .filter(([name, { all, called }]) => name !== '(root)' && Math.max(0, ...called.values()) < HANDED_ON * all)
    .sort(([, a], [, b]) => b.all - a.all)
    .slice(0, MOST)
    .map(([name, { all }]) => `${all.toFixed(1).padStart(9)} ms  ${name}`);
}
