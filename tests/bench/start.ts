import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Measure } from '../support/bench.ts';

const run = promisify(execFile);

/** In seconds; with fewer cores the first start may take a little longer. */
const FIRST = availableParallelism() < 8 ? 25 : 20;

/** In a bare clone of the last commit: the first start until everything is drawn, and another one. */
export default async function start(): Promise<Measure[]> {
  const clone = await mkdtemp(join(tmpdir(), 'lumo-'));
  try {
    await run('git', ['clone', '--quiet', '--depth=1', '--no-local', '.', clone]);
    const [first, second] = [await startOnce(clone, 'All pictures are drawn'), await startOnce(clone)];
    return [
      { name: 'first npm start from a bare clone', value: first.seconds, unit: 's', budget: FIRST },
      { name: 'until all pictures are drawn', value: first.whole, unit: 's' },
      { name: 'most memory until then', value: first.megabytes, unit: 'MB', budget: 2000 },
      { name: 'first npm start, longest silence', value: first.silence, unit: 's', budget: 5 },
      { name: 'second npm start', value: second.seconds, unit: 's', budget: 5 },
    ];
  } finally {
    await rm(clone, { recursive: true, force: true });
  }
}

const READY = 'is ready at';

/** The seconds until the address stands there, and until the last word, up to which memory is weighed. */
async function startOnce(cwd: string, lastWord = READY) {
  const begin = performance.now();
  const words = [begin];
  const env = { ...process.env, PORT: '0', OPEN: '0', ART_STORE: '' };
  // Where drawing breaks off, the last word never comes.
  const server = spawn(process.execPath, ['tools/run.mjs', 'start'], { cwd, env, timeout: 600_000 });
  const ended = once(server, 'close');
  let [megabytes, said] = [0, ''];
  const weigh = async () => (megabytes = Math.max(await megabytesOf(server.pid!), megabytes));
  const scales = setInterval(() => void weigh(), 1000);
  try {
    await new Promise<void>((done, failed) => {
      const hear = (text: Buffer) => {
        if (!said.includes(READY)) words.push(performance.now());
        said += text.toString();
        if (said.includes(READY) && said.includes(lastWord)) done();
      };
      server.stdout.on('data', hear);
      server.stderr.on('data', hear);
      void ended.then(() => failed(new Error(`The server stopped before it said "${lastWord}":\n${said}`)));
    });
  } finally {
    clearInterval(scales);
  }
  const silence = Math.max(...words.slice(1).map((at, n) => at - words[n])) / 1000;
  const [seconds, whole] = [words.at(-1)!, performance.now()].map((at) => (at - begin) / 1000);
  server.kill('SIGINT');
  await ended;
  return { seconds, whole, megabytes, silence };
}

/** What a process holds together with all that it has started. */
async function megabytesOf(root: number): Promise<number> {
  const { stdout } = await run('ps', ['-A', '-o', 'pid=,ppid=,rss=']);
  const all = stdout.split('\n').map((line) => line.trim().split(/\s+/).map(Number));
  const family = new Set([root]);
  for (const member of family) for (const [pid, parent] of all) if (parent === member) family.add(pid);
  return all.reduce((sum, [pid, , kilobytes]) => sum + (family.has(pid) ? kilobytes / 1024 : 0), 0);
}
