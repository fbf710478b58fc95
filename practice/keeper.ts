import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

// Two servers that kept one world file would each write over what the other's players did. So whoever keeps it leaves an
// address beside it that no other server answers: neither does one that was killed, or whose port is taken by another.

const noteOf = (worldFile: string): string => `${worldFile}.keeper`;

/** Where the server is that keeps this world now, if there is one. */
export async function keeperOf(worldFile: string): Promise<string | undefined> {
  try {
    const sign = readFileSync(noteOf(worldFile), 'utf8');
    const { status } = await fetch(sign, { signal: AbortSignal.timeout(2000) });
    return status === 204 ? new URL('/', sign).href : undefined;
  } catch {
    return undefined;
  }
}

/** Signs as the keeper; gives the path that the server at this address answers from now on. */
export function keep(worldFile: string, url: string): string {
  const path = `/keeper/${randomBytes(8).toString('hex')}`;
  mkdirSync(dirname(worldFile), { recursive: true });
  writeFileSync(noteOf(worldFile), new URL(path, url).href);
  return path;
}
