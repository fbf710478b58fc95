import { readFile } from 'node:fs/promises';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { loadRecipes } from './build.ts';
import { filesBelow } from './files.ts';

/** Picture keys that the client's code names in full but nobody draws, each with the files that name it. */
async function picturesWithoutRecipe(source = resolve(import.meta.dirname, '../src')): Promise<Map<string, string[]>> {
  const drawn = new Set((await loadRecipes()).flatMap(({ pictures }) => Object.keys(pictures)));
  const missing = new Map<string, string[]>();
  for (const file of filesBelow(source)) {
    if (!/\.tsx?$/.test(file) || /\.test\.tsx?$/.test(file)) continue;
    const text = await readFile(join(source, file), 'utf8');
    for (const [, key] of text.matchAll(/['"`]([A-Za-z][\w-]*_(?:png|jpg))['"`]/g)) {
      if (drawn.has(key.replace(/^gray_/i, '')) || drawn.has(key)) continue;
      const files = missing.get(key) ?? [];
      if (!files.includes(file)) missing.set(key, [...files, file]);
    }
  }
  return missing;
}

if (process.argv[1] && resolve(process.argv[1]) === fileURLToPath(import.meta.url)) {
  const missing = await picturesWithoutRecipe();
  for (const [key, files] of [...missing].sort()) console.log(`${key}  ${files.join(', ')}`);
  console.log(
    missing.size
      ? `${missing.size} pictures have no recipe; the game shows a neutral tile for them.`
      : 'Every named picture has a recipe.',
  );
}
