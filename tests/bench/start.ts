import { execFile, spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Measure } from '../support/bench.ts';

const run = promisify(execFile);

/** From the command to the printed address: in a bare clone of the last commit, and there once more. */
export default async function start(): Promise<Measure[]> {
  const clone = await mkdtemp(join(tmpdir(), 'lumo-'));
  try {
    await run('git', ['clone', '--quiet', '--depth=1', '--no-local', '.', clone]);
    const [first, second] = [await startOnce(clone), await startOnce(clone)];
    return [
      { name: 'first npm start from a bare clone', value: first.seconds, unit: 's', budget: 75 },
      { name: 'first npm start, most memory', value: first.megabytes, unit: 'MB', budget: 3000 },
      { name: 'first npm start, longest silence', value: first.silence, unit: 's', budget: 5 },
      { name: 'second npm start', value: second.seconds, unit: 's', budget: 5 },
    ];
  } finally {
    await rm(clone, { recursive: true, force: true });
  }
}

async function startOnce(cwd: string): Promise<{ seconds: number; megabytes: number; silence: number }> {
  const words = [performance.now()];
  const env = { ...process.env, PORT: '0', OPEN: '0', ART_STORE: '' };
  const server = spawn(process.execPath, ['tools/run.mjs', 'start'], { cwd, env });
  const ended = once(server, 'close');
  let [megabytes, said] = [0, ''];
  const weigh = async () => (megabytes = Math.max(await megabytesOf(server.pid!), megabytes));
  const scales = setInterval(() => void weigh(), 250);
  try {
    await new Promise<void>((ready, failed) => {
      const hear = (text: Buffer) => {
        words.push(performance.now());
        said += text.toString();
        if (said.includes('is ready at')) ready();
      };
      server.stdout.on('data', hear);
      server.stderr.on('data', hear);
      void ended.then(() => failed(new Error(`The server stopped before it printed its address:\n${said}`)));
    });
  } finally {
    clearInterval(scales);
  }
  const silence = Math.max(...words.slice(1).map((at, n) => at - words[n])) / 1000;
  const seconds = (words.at(-1)! - words[0]) / 1000;
  server.kill('SIGINT');
  await ended;
  return { seconds, megabytes, silence };
}

/** What a process holds together with all that it has started. */
async function megabytesOf(root: number): Promise<number> {
  const { stdout } = await run('ps', ['-A', '-o', 'pid=,ppid=,rss=']);
  const all = stdout.split('\n').map((line) => line.trim().split(/\s+/).map(Number));
  const family = new Set([root]);
  for (const member of family) for (const [pid, parent] of all) if (parent === member) family.add(pid);
  return all.reduce((sum, [pid, , kilobytes]) => sum + (family.has(pid) ? kilobytes / 1024 : 0), 0);
}
