import { resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { AppConfig } from './AppConfig.ts';
import { openArchive } from './archive.ts';

/** For so many milliseconds they are as good as new. The platform may publish others while the player waits. */
const FRESH = 60_000;
/** After so many without a piece they may hang, as when the device has changed to another network. */
const SILENCE = 10_000;

interface Early {
  /** When it came, as far as it is here. */
  since: number;
  readonly bytes: Promise<ArrayBuffer | null>;
  readonly download: AbortController;
  /** Stops the one that was asked for beside it. */
  second?: AbortController;
}

const early = new Map<string, Early>();
/** When the last piece of any came. On a slow line one waits behind the other. */
let heardAt = 0;

const isFresh = ({ since }: Early): boolean => clock.date() - since < FRESH;

/** Where the platform server publishes an archive for the chosen game server. */
export function addressOf(archive: string): string {
  return `${lumo.SourceUtils.getServerConfig()}?action=game.h5Download&file=${archive}&sid=${AppConfig.Server.id}`;
}

/** Begins to download what the next login will ask for, and forgets what was meant for another one. */
export function fetchArchivesAhead(archives: readonly string[]): void {
  const urls = archives.map(addressOf);
  for (const [url, one] of early) {
    if (urls.includes(url) && isFresh(one)) continue;
    one.download.abort();
    early.delete(url);
  }
  for (const url of urls) if (!early.has(url)) early.set(url, begin(url));
}

function begin(url: string): Early {
  const download = new AbortController();
  const arriving = (): void => {
    one.since = heardAt = clock.date();
    one.second?.abort();
  };
  const one: Early = { since: 0, bytes: resources.peek(url, arriving, { signal: download.signal }), download };
  arriving();
  return one;
}

/**
 * Hands such a download over, once. Null when there is none that is of use: then the archive is asked for in its time. On a
 * slow line its turn may come minutes after the login has begun, and it is still as new as the others.
 */
export async function takeArchive(url: string): Promise<ArrayBuffer | null> {
  const one = early.get(url);
  if (!one) return null;
  early.delete(url);
  let bytes = await Promise.race([one.bytes, untilSilent()]);
  if (bytes === undefined) bytes = await askBeside(one, url);
  return bytes && isArchive(bytes) ? bytes : null;
}

/** It may hang, or the server only takes its time. Whichever of the two brings a piece first goes on alone. */
async function askBeside(one: Early, url: string): Promise<ArrayBuffer | null> {
  one.second = new AbortController();
  // A browser that may keep the file would let the second wait for the first.
  const options: RequestInit = { signal: one.second.signal, cache: 'no-store' };
  const both = [one.bytes, resources.peek(url, () => one.download.abort(), options)];
  const come = both.map(async (bytes) => (await bytes) ?? Promise.reject(new Error('it failed')));
  return Promise.any(come).catch(() => null);
}

async function untilSilent(): Promise<undefined> {
  for (;;) {
    const left = heardAt + SILENCE - clock.date();
    if (left <= 0) return undefined;
    await new Promise<void>((goOn) => clock.after(left, goOn));
  }
}

/** A network that wants a login of its own first sends its page for everything. */
function isArchive(bytes: ArrayBuffer): boolean {
  try {
    return openArchive(bytes).size > 0;
  } catch {
    return false;
  }
}
