import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { chromium, type CDPSession, type Page } from 'playwright-core';

type Profile = Awaited<ReturnType<typeof stop>>;
type CallFrame = Profile['nodes'][number]['callFrame'];

/** How many functions are told. */
const MOST = 10;
/** Microseconds between two looks at what runs. */
const EVERY = 200;
/** Who spends more of his time than this in a single function has only called it. */
const HANDED_ON = 0.9;
const NOBODY = 'in none of our functions';

/** In milliseconds of the page's own clock. */
export interface Span {
  from: number;
  to: number;
}

/**
 * Does what takes long, and tells which of our functions took most of the span that it answers: a line each, with the
 * milliseconds in the function and in all that it called. Browsers other than Chromium tell nothing.
 */
export async function profile(page: Page, clientDir: string, work: () => Promise<Span>): Promise<string[]> {
  if (page.context().browser?.()?.browserType() !== chromium) return [];
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  await session.send('Profiler.enable');
  await session.send('Profiler.setSamplingInterval', { interval: EVERY });
  await session.send('Profiler.start');
  const { from, to } = await work();
  const found = await stop(session);
  const { metrics } = await session.send('Performance.getMetrics');
  await session.detach();
  const pageBegan = metrics.find(({ name }) => name === 'NavigationStart')!.value * 1000;
  return slowest(found, { from: from + pageBegan, to: to + pageBegan }, originsIn(clientDir));
}

const stop = async (session: CDPSession) => (await session.send('Profiler.stop')).profile;

/** What the browser and the libraries did counts for whoever of ours had called them. */
export function slowest(
  { nodes, samples = [], timeDeltas = [], startTime }: Profile,
  { from, to }: Span,
  originOf: (frame: CallFrame) => string | undefined,
): string[] {
  const names = new Map(nodes.map(({ id, callFrame }) => [id, originOf(callFrame)]));
  const callers = new Map(nodes.flatMap(({ id, children = [] }) => children.map((child) => [child, id])));
  /** By function: milliseconds in all, and in each that it called. */
  const times = new Map<string, { all: number; called: Map<string, number> }>();
  let now = startTime / 1000;
  for (const [n, sample] of samples.entries()) {
    now += timeDeltas[n] / 1000;
    // What was found running ran until the next look.
    const next = now + (timeDeltas[n + 1] ?? 0) / 1000;
    const took = Math.min(next, to) - Math.max(now, from);
    if (took <= 0) continue;
    const stack: string[] = [];
    for (let id: number | undefined = sample; id !== undefined; id = callers.get(id)) {
      const name = names.get(id);
      if (name && name !== stack.at(-1)) stack.push(name);
    }
    if (stack.length === 0) stack.push(NOBODY);
    for (const [depth, name] of stack.entries()) {
      // Of one that is in it several times, the outermost counts.
      if (stack.lastIndexOf(name) !== depth) continue;
      const time = times.get(name) ?? { all: 0, called: new Map<string, number>() };
      times.set(name, time);
      time.all += took;
      const callee = stack[depth - 1];
      if (callee) time.called.set(callee, (time.called.get(callee) ?? 0) + took);
    }
  }
  return [...times]
    .filter(([, { all, called }]) => Math.max(0, ...called.values()) < HANDED_ON * all)
    .sort(([, a], [, b]) => b.all - a.all)
    .slice(0, MOST)
    .map(([name, { all }]) => `${all.toFixed(1).padStart(9)} ms  ${name}`);
}

/** Finds a function of the built client in our sources: its name and place, or nothing for those of others. */
function originsIn(clientDir: string): (frame: CallFrame) => string | undefined {
  const maps = new Map<string, SourceMap>();
  return ({ functionName, url, lineNumber, columnNumber }) => {
    const file = /\/assets\/[^/]+\.js$/.exec(url)?.[0];
    if (!file) return undefined;
    if (!maps.has(file))
      maps.set(file, new SourceMap(JSON.parse(readFileSync(join(clientDir, `${file}.map`), 'utf8'))));
    const entry = maps.get(file)!.findEntry(lineNumber, columnNumber);
    if (!('originalSource' in entry) || entry.originalSource.includes('node_modules')) return undefined;
    const source = /\bsrc\/.*/.exec(entry.originalSource)?.[0];
    const name = (entry as { name?: string }).name ?? functionName;
    return source && `${name}${name && '  '}${source}:${entry.originalLine + 1}`;
  };
}
