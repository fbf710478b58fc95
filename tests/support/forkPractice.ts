import { fork } from 'node:child_process';
import { once } from 'node:events';
import { fileURLToPath } from 'node:url';
import type { PracticeOptions } from '../../practice/server.ts';

interface Options extends Omit<PracticeOptions, 'log'> {
  /** Milliseconds that went by while no server ran. */
  ahead?: number;
}

interface Forked {
  url: string;
  /** Ends it as a power cut would: without a word, at once. */
  kill(): Promise<void>;
  /** As Ctrl-Z does in a terminal. */
  suspend(): void;
  resume(): void;
}

/** The practice server as a process of its own. */
export async function forkPractice(options: Options): Promise<Forked> {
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
    suspend: () => void child.kill('SIGSTOP'),
    resume: () => void child.kill('SIGCONT'),
  };
}
