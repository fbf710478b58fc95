import { resources } from '../../engine/resource/Resources.ts';
import { clock } from '../../engine/time/Clock.ts';
import { lumo } from '../../lumo.ts';
import { AppConfig } from './AppConfig.ts';
import { openArchive } from './archive.ts';

/** For so many milliseconds they are as good as new. The platform may publish others while the player waits. */
const FRESH = 60_000;

interface Early {
  since: number;
  bytes: Promise<ArrayBuffer | null>;
}

const early = new Map<string, Early>();

const isFresh = ({ since }: Early): boolean => clock.date() - since < FRESH;

/** Where the platform server publishes an archive for the chosen game server. */
export function addressOf(archive: string): string {
  return `${lumo.SourceUtils.getServerConfig()}?action=game.h5Download&file=${archive}&sid=${AppConfig.Server.id}`;
}

/** Begins to download what the next login will ask for, and forgets what was meant for another one. */
export function fetchArchivesAhead(archives: readonly string[]): void {
  const urls = archives.map(addressOf);
  for (const [url, one] of early) if (!urls.includes(url) || !isFresh(one)) early.delete(url);
  for (const url of urls) if (!early.has(url)) early.set(url, { since: clock.date(), bytes: resources.peek(url) });
}

/** Hands such a download over, once. Null when there is none that is of use: then the archive is asked for in its time. */
export async function takeArchive(url: string): Promise<ArrayBuffer | null> {
  const one = early.get(url);
  early.delete(url);
  const bytes = one && isFresh(one) ? await one.bytes : null;
  return bytes && isArchive(bytes) ? bytes : null;
}

/** A network that wants a login of its own first sends its page for everything. */
function isArchive(bytes: ArrayBuffer): boolean {
  try {
    return openArchive(bytes).size > 0;
  } catch {
    return false;
  }
}
