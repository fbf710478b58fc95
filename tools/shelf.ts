import { existsSync, readdirSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { makeWhole, removeWhole, writeWhole } from '../art/files.ts';

/** So many builds that nobody uses stay, for whoever goes back and forth between two states. */
const SPARE = 6;
const CLAIM = /^(.+)\.used-by-(\d+)$/;
/** A draft of this age in milliseconds was left by a command that was killed. */
const ABANDONED = 3600 * 1000;

/**
 * The folder of a build, filled only when there is none of that name. It stays for as long as this process runs,
 * however many builds follow it.
 */
export async function shelved(
  name: string,
  fill: (folder: string) => Promise<unknown>,
  shelf = resolve('.cache/builds'),
): Promise<string> {
  const folder = join(shelf, name);
  writeWhole(`${folder}.used-by-${process.pid}`, '');
  if (existsSync(folder)) utimesSync(folder, new Date(), new Date());
  else await makeWhole(folder, fill);
  tidy(shelf);
  return folder;
}

function tidy(shelf: string): void {
  const used = new Set<string>();
  const builds: { name: string; age: number }[] = [];
  for (const name of readdirSync(shelf)) {
    const [, build, pid] = CLAIM.exec(name) ?? [];
    const age = Date.now() - (statSync(join(shelf, name), { throwIfNoEntry: false })?.mtimeMs ?? Date.now());
    if (build && isRunning(Number(pid))) used.add(build);
    else if (build) rmSync(join(shelf, name), { force: true });
    else if (!name.endsWith('.unfinished') || age > ABANDONED) builds.push({ name, age });
  }
  const unused = builds.filter(({ name }) => !used.has(name)).sort((a, b) => a.age - b.age);
  for (const { name } of unused.slice(SPARE)) removeWhole(join(shelf, name));
}

function isRunning(pid: number): boolean {
  try {
    process.kill(pid, 0);
    return true;
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
