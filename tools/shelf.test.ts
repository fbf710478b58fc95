import { spawnSync } from 'node:child_process';
import { existsSync, mkdtempSync, readdirSync, renameSync, rmSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { shelved } from './shelf.ts';

test('a build stays while its server runs, however many follow; those of ended commands go', async () => {
  const shelf = mkdtempSync(join(tmpdir(), 'shelf-'));
  onTestFinished(() => rmSync(shelf, { recursive: true }));
  const fill = (folder: string) => writeFile(join(folder, 'index.html'), '');
  const ended = spawnSync(process.execPath, ['-e', '']).pid;

  const served = await shelved('served', fill, shelf);
  for (let n = 0; n < 12; n++) {
    const folder = await shelved(`later-${n}`, fill, shelf);
    renameSync(`${folder}.used-by-${process.pid}`, `${folder}.used-by-${ended}`);
  }
  expect(existsSync(join(served, 'index.html'))).toBe(true);
  expect(readdirSync(shelf).filter((name) => /^later-\d+$/.test(name))).toHaveLength(7);
});
