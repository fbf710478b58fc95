import { randomBytes } from 'node:crypto';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

// Two servers that kept one world file would each write over what the other's players did. So whoever keeps it leaves an
// address beside it that no other server answers: neither does one that was killed, or whose port is taken by another.
// Nor does one that is suspended, and whoever comes then signs in its place: it has to look before it writes again.

const noteOf = (worldFile: string): string => `${worldFile}.keeper`;
const homeOf = (sign: string): string => new URL('/', sign).href;

/** What a server writes before it takes the world's place. Each has its own, or one would finish another's. */
export const unfinished = (worldFile: string): string => `${worldFile}.${process.pid}.new`;

function signAt(worldFile: string): string | undefined {
  try {
    return readFileSync(noteOf(worldFile), 'utf8') || undefined;
  } catch {
    return undefined;
  }
}

/** Where the server is that keeps this world now, if there is one. */
export async function keeperOf(worldFile: string): Promise<string | undefined> {
  try {
    const sign = signAt(worldFile)!;
    const { status } = await fetch(sign, { signal: AbortSignal.timeout(2000) });
    return status === 204 ? homeOf(sign) : undefined;
  } catch {
    return undefined;
  }
}

export class WorldIsKept extends Error {
  constructor(readonly url: string) {
    super(`Lumo is already running at ${url} in the same world. Stop it there first.`);
  }
}

/** The server at this address, as the one that keeps the world. It has to answer `path` from now on. */
export class Keeper {
  readonly path = `/keeper/${randomBytes(8).toString('hex')}`;
  private readonly sign: string;

  constructor(
    private readonly worldFile: string,
    url: string,
  ) {
    this.sign = new URL(this.path, url).href;
    const folder = dirname(worldFile);
    mkdirSync(folder, { recursive: true });
    writeFileSync(noteOf(worldFile), this.sign);
    // Whoever was stopped in the middle of writing must not finish it any more.
    for (const file of readdirSync(folder)) {
      if (file.startsWith(basename(worldFile)) && file.endsWith('.new')) rmSync(join(folder, file), { force: true });
    }
  }

  /** Where the world is kept by now, if another server has signed since. */
  get successor(): string | undefined {
    const sign = signAt(this.worldFile);
    return sign && sign !== this.sign ? homeOf(sign) : undefined;
  }
}
