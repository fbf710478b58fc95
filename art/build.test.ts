import { mkdtemp, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { pictureOfSheet, type SheetFile } from '../src/engine/resource/format.ts';
import { buildGroups, loadRecipes } from './build.ts';
import { describe as drawAll } from './draw.ts';
import { writeWhole } from './files.ts';
import { rect } from './paint/svg.ts';
import { picture, pictures } from './recipe.ts';
import { Sources } from './Sources.ts';
import { Store } from './Store.ts';

let folder: string;
let store: Store;
beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'art-'));
  store = new Store(folder);
});
afterEach(() => rm(folder, { recursive: true }));

const red = picture(20, 10, () => rect(0, 0, 20, 10, '#ff0000'), { grid: [4, 4, 12, 2] });

test('a broken recipe is told by its key, and all others are still drawn', async () => {
  const broken = picture(10, 10, () => {
    throw new Error('the icon set has no "unicorn-bank"');
  });
  const { list, problems } = await buildGroups([pictures('Test', { Test_Broken_png: broken, Test_Red_png: red })], {
    store,
  });
  expect(problems).toEqual(['Test_Broken_png: the icon set has no "unicorn-bank"']);
  expect(list.groups).toEqual({ Test: ['Test_json'] });
  expect(list.resources.Test_json.keys).toEqual(['Test_Red_png']);
});

test('a picture that would come out at another size than its sheet says is told, not stored', async () => {
  const parts = [pictures('Test', { Test_Red_png: red }), pictures('Test', { Test_Odd_png: red }, { scale: 1 })];
  const { list, problems } = await buildGroups(parts, { store });
  expect(problems).toEqual(['Test_Odd_png: has scale 1 in a sheet of scale 2']);
  expect(list.resources.Test_json.keys).toEqual(['Test_Red_png']);
});

test('a sheet shows the picture with its grid', async () => {
  const { list, files } = await buildGroups([pictures('Test', { Test_Red_png: red })], { store });
  const { url } = list.resources.Test_json;
  const { frames } = JSON.parse(await readFile(files.get(url)!, 'utf8')) as SheetFile;
  const { x: left, y: top, grid } = frames.Test_Red_png;
  const pixel = sharp(files.get(pictureOfSheet(url))).extract({ left, top, width: 1, height: 1 });
  expect([grid, ...(await pixel.ensureAlpha().raw().toBuffer())]).toEqual([[4, 4, 12, 2], 255, 0, 0, 255]);
});

test('an animation lies at the addresses where the client asks for it, its frames spread over them', async () => {
  const frame = (n: number) => picture(8, 8, () => rect(0, 0, 8, 8, `#${n}0${n}000`));
  const frames = { Jump_0: frame(1), Jump_1: frame(2), Jump_2: frame(3) };
  const sheets = ['resource/assets/Jump_1.json', 'resource/assets/Jump_2.json'];
  const { list, files } = await buildGroups([pictures('Jump', frames, { sheets })], { store });
  expect(list).toEqual({ groups: {}, resources: {} });
  expect([...files.keys()].filter((file) => file.endsWith('.json'))).toEqual([
    'assets/Jump_1.json',
    'assets/Jump_2.json',
  ]);
  const read = async (file: string) => JSON.parse(await readFile(files.get(`assets/${file}`)!, 'utf8')) as SheetFile;
  expect(Object.keys((await read('Jump_1.json')).frames)).toEqual(['Jump_0', 'Jump_1']);
  expect(Object.keys((await read('Jump_2.json')).frames)).toEqual(['Jump_2']);
});

test('only a group whose drawing changed is drawn again', async () => {
  const other = picture(8, 8, () => rect(0, 0, 8, 8, '#0000ff'));
  const first = await buildGroups([pictures('Same', { Same_png: red }), pictures('New', { New_png: other })], {
    store,
  });
  // A file that is made again would come back whole.
  const file = first.files.get(first.list.resources.Same_json.url)!;
  await writeFile(file, 'touched');
  const wider = picture(9, 8, () => rect(0, 0, 9, 8, '#0000ff'));
  const second = await buildGroups([pictures('Same', { Same_png: red }), pictures('New', { New_png: wider })], {
    store,
  });
  expect(await readFile(second.files.get(second.list.resources.Same_json.url)!, 'utf8')).toBe('touched');
  expect(second.list.resources.New_json.url).not.toBe(first.list.resources.New_json.url);
});

test('every recipe of the game can be drawn, and its grid lies inside the picture', async () => {
  const groups = await loadRecipes();
  const problems: string[] = [];
  for (const group of groups) {
    drawAll([group], problems);
    for (const [key, { width, height, grid }] of Object.entries(group.pictures)) {
      if (!grid) continue;
      const [left, top, w, h] = grid;
      if (!(left >= 0 && top >= 0 && w > 0 && h > 0 && left + w <= width && top + h <= height))
        problems.push(`${key}: grid ${grid} of ${width} x ${height}`);
    }
  }
  const keys = groups.filter(({ font }) => !font).flatMap(({ pictures: table }) => Object.keys(table));
  const seen = new Set<string>();
  const twice = keys.filter((key) => seen.size === seen.add(key).size);
  expect({ problems, twice }).toEqual({ problems: [], twice: [] });
}, 180_000);

test('two work trees that draw one group at once both get it whole', async () => {
  const build = () => buildGroups([pictures('Test', { Test_Red_png: red })], { store: new Store(folder) });
  const [one, other] = await Promise.all([build(), build()]);
  expect(other).toEqual(one);
  for (const file of one.files.values()) expect((await readFile(file)).length).toBeGreaterThan(0);
  expect(await readdir(folder)).toHaveLength(1);
});

test('the recipes of unchanged code are not run, but a broken one is told every time', async () => {
  let runs = 0;
  const build = (code: string) => {
    const counted = picture(8, 8, () => rect(0, 0, 8, ++runs, '#0000ff'));
    const broken = picture(8, 8, () => '<rect');
    const groups = [pictures('Good', { Good_png: counted }), pictures('Bad', { Bad_png: broken })];
    return buildGroups(groups, { store, codeOf: () => code });
  };
  await build('first');
  expect((await build('first')).problems).toEqual([expect.stringContaining('Bad_png')]);
  expect(runs).toBe(1);
  await build('second');
  expect(runs).toBe(2);
});

test.each([
  ['src/look.ts', true],
  ['src/deep.ts', true],
  ['content/tables/Size.tsv', true],
  ['src/types.ts', false],
  ['art/other.ts', false],
])('a change of %s has a recipe looked at again: %s', (changed, counts) => {
  const code = {
    'art/recipe.ts': `import type { A } from '../src/types.ts';\nimport {\n  look,\n} from '../src/look.ts';\nimport './tables.ts';`,
    'art/tables.ts': `import { readFileSync } from 'node:fs';`,
    'src/look.ts': `export { deep } from './deep.ts';`,
  };
  for (const [file, text] of Object.entries(code)) writeWhole(join(folder, file), text);
  const before = new Sources(folder).hashOf(['art/recipe.ts']);
  writeWhole(join(folder, changed), 'changed');
  expect(new Sources(folder).hashOf(['art/recipe.ts']) !== before).toBe(counts);
});

test('what all pictures are drawn with reads no text or table, so a change of one leaves them as they are', () => {
  expect(new Sources().hashOf(['art/draw.ts'])).toBe(Sources.ofCodeAlone().hashOf(['art/draw.ts']));
});
