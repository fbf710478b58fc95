/*
 * Tests the building of content archives from tables, texts and names written to temporary
 * folders. Most tests lay out files with home, build and unzip an archive with unpack, and compare
 * both the JSON inside and the faults that were reported. Faults do not stop a build, so a test
 * has to look at the two together.
 */
import { mkdirSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import { buildArchive } from './build.ts';

/**
 * Makes a new folder for each call, so tests share no files. The three subfolders are made even
 * when they stay empty, and writing a file into any other would fail.
 */
function home(files: Record<string, string>): string {
  const folder = mkdtempSync(join(tmpdir(), 'lumo-content-'));
  for (const part of ['tables', 'texts', 'names']) mkdirSync(join(folder, part));
  for (const [name, text] of Object.entries(files)) writeFileSync(join(folder, name), text);
  return folder;
}

/**
 * Adds the faults to the caller's array, so a test that leaves it out does not notice them.
 */
function unpack(name: string, folder: string, faults: string[] = [], publisher?: 'platform'): unknown[] {
  const files = unzipSync(buildArchive(name, (fault) => faults.push(fault), folder, publisher)!);
  return Object.values(files).map((bytes) => JSON.parse(strFromU8(bytes)) as unknown);
}

test('rows follow the order in which the client knows the columns, and cells keep their kind', () => {
  const folder = home({
    'tables/TaskNew.tsv':
      'PreId\tTaskId\tReward\tKey\tIconName\n0\t1001\t{"cash":8}\t"12"\t[a|b]\r\n-1.5\t007\t\ttrue\t[1,2]\n',
  });
  // A quoted 12 and 007 stay text, and so does [a|b], which is not JSON. An empty cell becomes an
  // empty text, while a column the file lacks becomes null. The first row ends with a carriage
  // return that must not stick to its last cell.
  expect(unpack('h5-config', folder)).toEqual([
    {
      name: 'TaskNew',
      data: [
        [1001, 0, null, '[a|b]', '12', null, { cash: 8 }, null, null, null, null, null, null],
        ['007', -1.5, null, [1, 2], true, null, '', null, null, null, null, null, null],
      ],
    },
  ]);
});

test('a faulty file is named and left out; the others are published', () => {
  // Three ways to fail: a column nobody knows, a table nobody knows, and a row with more cells
  // than headings.
  const folder = home({
    'tables/Vip.tsv': 'Level\tTotl\n1\t2\n',
    'tables/Vipp.tsv': 'Level\n1\n',
    'tables/System.tsv': 'Key\tValue\nA\t1\t2\n',
    'tables/SystemStr.tsv': 'Key\tValue\nA\tx\n',
  });
  const faults: string[] = [];
  expect(unpack('h5-config', folder, faults)).toEqual([{ name: 'SystemStr', data: [['A', 'x']] }]);
  expect(faults).toHaveLength(3);
  expect(faults.join()).toMatch(/table System: row 1.*table Vip: no column Totl.*table Vipp/);
});

test.each([
  ['h5-config', 'tables/Vip.tsv', '1\t2\n'],
  ['h5-config', 'tables/Vip.tsv', ''],
  ['h5-LanguageCn', 'texts/a.tsv', '11\t一\tone\n'],
  ['h5-RandomName', 'names/a.tsv', '1\t1\tAnn\n'],
])('%s: %s without its heading is a fault', (archive, file, lines) => {
  const faults: string[] = [];
  unpack(archive, home({ [file]: lines }), faults);
  expect(faults).toHaveLength(1);
});

test('numbered texts come in one entry a language and are made anew when a file changes', () => {
  const folder = home({
    'texts/a.tsv': 'key\tcn\ten\n11\t一\tone\n12\t二\n13\t三\tthree\npractice.13\t您\tyours\nours\t词\tword\n',
    'texts/b.tsv': 'key\tcn\n11\t又\n',
  });
  const faults: string[] = [];
  // Text 12 has no English and falls back to Chinese. The practice text replaces 13, the key that
  // is no number is dropped, and for 11 the first file wins.
  expect(unpack('h5-LanguageEn', folder, faults)).toEqual([
    {
      name: 'LanguageEn',
      data: [
        ['11', 'one'],
        ['12', '二'],
        ['13', 'yours'],
      ],
    },
  ]);
  expect(faults).toEqual(['texts: 11 is written twice, in a.tsv and in b.tsv']);
  // For this publisher the practice text does not replace the plain one.
  expect(unpack('h5-LanguageEn', folder, [], 'platform')).toEqual([
    { name: 'LanguageEn', data: expect.arrayContaining([['13', 'three']]) },
  ]);
  // Compares identity, not content: unchanged files must give the very same archive again. The
  // rewrite below then proves that a change is noticed.
  expect(buildArchive('h5-LanguageEn', () => {}, folder)).toBe(buildArchive('h5-LanguageEn', () => {}, folder));
  writeFileSync(join(folder, 'texts/a.tsv'), 'key\tcn\ten\n11\t一\tnew text\n');
  expect(unpack('h5-LanguageEn', folder)).toEqual([{ name: 'LanguageEn', data: [['11', 'new text']] }]);
});

test('names keep their table, type and number', () => {
  const folder = home({ 'names/RandomNameCn.tsv': 'type\tid\ttext\n1\t3\t李\n1\tx\t王\n' });
  const faults: string[] = [];
  // The row whose id is no number is left out and reported, while its neighbour stays.
  expect(unpack('h5-RandomName', folder, faults)).toEqual([{ name: 'RandomNameCn', data: [[1, 3, '李']] }]);
  expect(faults).toEqual(['names RandomNameCn: row 2 is not type, id and text']);
});
