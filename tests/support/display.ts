import { spawn } from 'node:child_process';
import { once } from 'node:events';
import type { Readable } from 'node:stream';

/** Dies with the process that started it, however that ends. */
export const bound = (program: string, ...args: string[]): [string, string[]] => [
  'setpriv',
  ['--pdeathsig', 'TERM', program, ...args],
];

/**
 * A screen that nobody sees, for a browser that draws only in a window; answers the environment of programs that are to
 * use it. Each browser has its own, since a covered window is hardly drawn, and it ends with its last window.
 */
export async function openDisplay(): Promise<NodeJS.ProcessEnv> {
  const [program, args] = bound('Xvfb', '-displayfd', '3', '-terminate', '-screen', '0', '2048x2048x24');
  const screen = spawn(program, args, { stdio: ['ignore', 'ignore', 'ignore', 'pipe'] });
  const [number] = await once(screen.stdio[3] as Readable, 'data');
  return { ...process.env, DISPLAY: `:${String(number).trim()}`, LIBGL_ALWAYS_SOFTWARE: '1' };
}
