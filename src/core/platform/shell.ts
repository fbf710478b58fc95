/**
 * The app shell around a packaged build. It must stand on the page before the client loads,
 * as `lumoShell`; without it the client runs as an ordinary web page.
 */
export interface Shell {
  /** The operating system as the shell names it: "iOS" or "Android". */
  readonly os: string;
  /** Calls a shell operation; answers, if any, come as reports. */
  call(operation: string, text: string): void;
  /** Receives the shell's reports under a name. */
  on(report: string, listener: (text: string) => void): void;
}

export function shell(): Shell | undefined {
  return (globalThis as { lumoShell?: Shell }).lumoShell;
}
