import { fork } from 'node:child_process';
import { once } from 'node:events';
import { fileURLToPath } from 'node:url';
import type { PracticeOptions } from '../../practice/server.ts';

interface Options extends Omit<PracticeOptions, 'log'> {
  /** Milliseconds that went by while no server ran. */
  ahead?: number;
}

/** The practice server as a process of its own. `kill` ends it as a power cut would: without a word, at once. */
export async function forkPractice(options: Options): Promise<{ url: string; kill(): Promise<void> }> {
  const script = fileURLToPath(new URL('practiceProcess.ts', import.meta.url));
  const child = fork(script, [JSON.stringify(options)], { execArgv: ['--import', 'tsx'] });
  const ended = once(child, 'exit');
  const url = await Promise.race([once(child, 'message'), ended.then(() => ['it ended at once'])]);
  return {
    url: url[0] as string,
    async kill() {
      child.kill('SIGKILL');
      await ended;
    },
  };
}
