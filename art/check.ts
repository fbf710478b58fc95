// `npx tsx art/check.ts` lists the picture keys that the client's code names in full but nobody draws, with the files.
import { readFileSync } from 'node:fs';
import { colouredOf } from '../src/engine/resource/grey.ts';
import { loadRecipes } from './build.ts';
import { filesBelow } from './files.ts';

const drawn = new Set((await loadRecipes()).flatMap(({ pictures }) => Object.keys(pictures)));
const missing = new Map<string, Set<string>>();
for (const file of filesBelow('src')) {
  if (!/\.tsx?$/.test(file) || /\.test\.tsx?$/.test(file)) continue;
  for (const [, key] of readFileSync(`src/${file}`, 'utf8').matchAll(/['"`]([A-Za-z][\w-]*_(?:png|jpg))['"`]/g)) {
    if (!drawn.has(key) && !drawn.has(colouredOf(key))) missing.set(key, (missing.get(key) ?? new Set()).add(file));
  }
}

for (const [key, files] of [...missing].sort()) console.log(`${key}  ${[...files].join(', ')}`);
console.log(
  missing.size
    ? `${missing.size} pictures have no recipe; the game shows a neutral tile for them.`
    : 'Every named picture has a recipe.',
);
