import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readdir, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

/** Keeps a finished file under its address and hands the address back. */
export type Save = (address: string, content: Buffer | string) => Promise<string>;

export const hashOf = (content: string | Buffer) => createHash('sha256').update(content).digest('hex').slice(0, 10);

export const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** Writes a file so that nobody ever reads half of it. */
export async function writeWhole(path: string, content: Buffer | string): Promise<void> {
  await mkdir(dirname(path), { recursive: true });
  const unfinished = `${path}.${randomUUID()}`;
  await writeFile(unfinished, content);
  await rename(unfinished, path);
}

/** Every file below a folder, as addresses with "/"; none when the folder is missing. */
export async function filesBelow(folder: string): Promise<string[]> {
  const found = await readdir(folder, { recursive: true, withFileTypes: true }).catch(() => []);
  return found
    .filter((entry) => entry.isFile())
    .map((entry) =>
      join(entry.parentPath, entry.name)
        .slice(folder.length + 1)
        .replaceAll('\\', '/'),
    )
    .sort();
}
