// `npx tsx art/check.ts` lists the pictures that the client's code names in full but nobody draws, those that nobody can
// ask for, and what the rooms export without need.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { colouredOf } from '../src/engine/resource/grey.ts';
import { loadRecipes } from './build.ts';
import { filesBelow } from './files.ts';

const ROOMS = ['paint', 'people', 'city', 'scenery', 'windows'];

const textsIn = (folder: string, kind: RegExp): [file: string, text: string][] =>
  filesBelow(folder)
    .filter((file) => kind.test(file) && !/\.test\.|generated|samples\.ts/.test(file))
    .map((file) => [join(folder, file), readFileSync(join(folder, file), 'utf8')]);

function tell(title: string, lines: readonly string[]): void {
  console.log([`${title}: ${lines.length || 'none'}`, ...lines.map((line) => `  ${line}`)].join('\n'));
}

const groups = (await loadRecipes()).filter(({ font }) => !font);
const drawn = new Set(groups.flatMap(({ pictures }) => Object.keys(pictures)));
const client = textsIn('src', /\.tsx?$/);

const missing = new Map<string, Set<string>>();
for (const [file, text] of client) {
  for (const [, key] of text.matchAll(/['"`]([A-Za-z][\w-]*_(?:png|jpg))['"`]/g)) {
    if (!drawn.has(key) && !drawn.has(colouredOf(key))) missing.set(key, (missing.get(key) ?? new Set()).add(file));
  }
}
tell(
  'Named, but without a recipe; the game shows a neutral tile',
  [...missing].sort().map(([key, files]) => `${key}  ${[...files].join(', ')}`),
);

// Keys are often put together, also of what a platform's tables say. So each of their words has to stand somewhere in a
// text of the code, as the name of a value, or in a table; it may itself consist of two.
const said = client.flatMap(([, text]) => text.match(/'[^'\n]*'|"[^"\n]*"|`[^`]*`|\b\w+(?=:| = )/g) ?? []);
const words = new Set(
  [...said, ...textsIn('content/tables', /tsv$/).map(([, text]) => text)].join(' ').match(/[a-z]+/gi),
);
const isSaid = (word: string): boolean =>
  words.has(word) || Array.from(word).some((_, n) => words.has(word.slice(0, n)) && words.has(word.slice(n)));
tell(
  'Drawn, but never asked for',
  [...drawn].filter((key) => !(key.match(/[a-z]+/gi) ?? []).every(isSaid)),
);

const imported = new Set<string>();
for (const folder of ['art', 'src', 'tests', 'tools']) {
  for (const file of filesBelow(folder).filter((name) => /\.tsx?$/.test(name))) {
    const text = readFileSync(join(folder, file), 'utf8');
    for (const [, names, space, from] of text.matchAll(/(?:\{([^{}]*)\}|\* as (\w+)) from '(\.[^']+)'/g)) {
      const used =
        names?.match(/\w+/g) ?? Array.from(text.matchAll(RegExp(`\\b${space}\\.(\\w+)`, 'g')), ([, name]) => name);
      for (const name of used) imported.add(`${join(folder, file, '..', from)} ${name}`);
    }
  }
}
const needless = ROOMS.flatMap((room) => textsIn(`art/${room}`, /\.ts$/)).flatMap(([file, text]) =>
  Array.from(text.matchAll(/^export (?:const|function|interface|type) (\w+|\[[^\]]*)/gm), ([, names]) =>
    names.match(/\w+/g)!,
  )
    .filter((names) => !names.some((name) => imported.has(`${file} ${name}`)))
    .map((names) => `${file} ${names.join(', ')}`),
);
tell('Exported, but needed by no other file', needless);
