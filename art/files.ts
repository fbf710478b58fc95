import { createHash, randomUUID } from 'node:crypto';
import { copyFileSync, existsSync, linkSync, mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

/** Keeps a finished file under its address and hands the address back. */
export type Save = (address: string, content: Buffer | string) => Promise<string>;

export const hashOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 10);

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** A name beside the path that no other command uses. */
export const unfinished = (path: string) => `${path}.${randomUUID()}.unfinished`;

/** Writes a file so that nobody ever reads half of it. */
export function writeWhole(path: string, content: Buffer | string): void {
  mkdirSync(dirname(path), { recursive: true });
  const draft = unfinished(path);
  writeFileSync(draft, content);
  renameSync(draft, path);
}

/** Gives a file a second place, without a copy where the disk allows it. Neither may be written into afterwards. */
export function place(file: string, path: string): void {
  mkdirSync(dirname(path), { recursive: true });
  const draft = unfinished(path);
  try {
    linkSync(file, draft);
  } catch {
    copyFileSync(file, draft);
  }
  renameSync(draft, path);
  // Renaming one link of a file onto another leaves both.
  rmSync(draft, { force: true });
}

/**
 * Has a folder filled aside and then puts it in its place, whole. Its name must stand for its content: of two commands
 * that make it at once the first wins, and neither waits for the other.
 */
export async function makeWhole(folder: string, fill: (draft: string) => Promise<unknown> | void): Promise<void> {
  const draft = unfinished(folder);
  mkdirSync(draft, { recursive: true });
  try {
    await fill(draft);
    try {
      renameSync(draft, folder);
    } catch (error) {
      if (!existsSync(folder)) throw error;
    }
  } finally {
    rmSync(draft, { recursive: true, force: true });
  }
}

/** Takes a folder away at one stroke, so that nobody finds half of it. */
export function removeWhole(path: string): void {
  const aside = unfinished(path);
  try {
    renameSync(path, aside);
  } catch {
    // Another command was quicker.
    return;
  }
  rmSync(aside, { recursive: true, force: true });
}

/** Every file below a folder, as addresses with "/"; none when the folder is missing. */
export function filesBelow(folder: string): string[] {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/'))
    .sort();
}
