import { spawn } from 'node:child_process';

/** Shows the address in the player's browser, where there is one. `OPEN=0` keeps it closed. */
export function openBrowser(url: string): void {
  const { OPEN, CI, DISPLAY, WAYLAND_DISPLAY } = process.env;
  if (OPEN === '0' || CI) return;
  const openers: Partial<Record<NodeJS.Platform, string[]>> = {
    darwin: ['open', url],
    win32: ['explorer', url],
    linux: DISPLAY || WAYLAND_DISPLAY ? ['xdg-open', url] : undefined,
  };
  const [command, ...args] = openers[process.platform] ?? [];
  if (!command) return;
  // Without an opener the printed address is enough.
  spawn(command, args, { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
