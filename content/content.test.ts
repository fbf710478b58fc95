/*
 * Reads the real content folders and checks that tables, texts and names fit each other and what
 * the client expects. The two language maps are filled once, when the module loads, and shared by
 * the tests; tables are read again by each test that needs them. Text keys are strings there, so
 * numeric ids must be turned into strings before a lookup.
 */
import { expect, test } from 'vitest';
import { builtInTexts } from '../data/texts/builtInTexts.ts';
import { AppConfig } from '../src/core/platform/AppConfig.ts';
import { type Content, readNames, readTables, readTexts } from './build.ts';

type Row = Record<string, unknown>;

const chinese = new Map(readTexts().entries[0].data as [string, string][]);
const english = new Map(readTexts(undefined, 'En').entries[0].data as [string, string][]);

/**
 * Columns go by place, not by name: the list must start at the table's first column and keep its
 * order. An absent table gives no rows.
 */
function tableOf(content: Content, name: string, columns: string[]): Row[] {
  const data = content.entries.find((entry) => entry.name === name)?.data ?? [];
  return data.map((row) => Object.fromEntries(columns.map((column, n) => [column, row[n]])));
}

test('everything in these folders can be published', () => {
  // One language is enough, since the faults of the texts do not depend on it.
  expect([readTables(), readTexts(), readNames()].flatMap(({ faults }) => faults)).toEqual([]);
});

test('both languages leave room for the same values', () => {
  // Order counts as well as number: "%s has %d" gives "%s%d", which differs from "%d%s".
  const places = (text: string): string => (text.match(/%[sd]/g) ?? []).join('');
  const different = [...chinese].filter(([key, text]) => places(text) !== places(english.get(key) ?? ''));
  expect(different.map(([key]) => key)).toEqual([]);
});

test('English has straight quotes: a Chinese font draws the curly ones a whole character wide', () => {
  expect([...english].filter(([, text]) => /[‘’“”]/.test(text))).toEqual([]);
});

test('the client ships every text that is read before the download', () => {
  const { name, data } = builtInTexts();
  expect(name).toBe('LanguageCn');
  // A listed key without a text is dropped silently, so this count notices it; it changes with the
  // keys and the proto_ texts.
  expect(data).toHaveLength(118);
});

test('tasks follow each other and have their texts', () => {
  const tasks = tableOf(readTables(), 'TaskNew', ['TaskId', 'PreId']);
  const ids = tasks.map(({ TaskId }) => Number(TaskId));
  for (const [n, { TaskId, PreId }] of tasks.entries()) {
    // The first task has no predecessor; any other may name whichever earlier row it likes, not
    // just the one before.
    expect(n === 0 ? PreId === 0 : ids.slice(0, n).includes(Number(PreId))).toBe(true);
    for (const family of [41000000, 42000000, 43000000]) expect(chinese.get(`${family + Number(TaskId)}`)).toBeTruthy();
  }
});

test("each of the town's buildings has a name, a size and a block of its own", () => {
  const tables = readTables();
  const npcs = tableOf(tables, 'RoleNpc', ['NpcType', 'X', 'Y']);
  const sized = new Set(tableOf(tables, 'BuildingSize', ['Type']).map(({ Type }) => Type));
  const blocks = AppConfig.TOWN_VERTICES.map(([column, row]) => `${column},${row}`);
  for (const { NpcType, X, Y } of npcs) {
    expect(blocks).toContain(`${X},${Y}`);
    expect(sized).toContain(NpcType);
    // NpcType 3001, for instance, needs text 503001.
    expect(chinese.get(String(500000 + Number(NpcType)))).toBeTruthy();
  }
  expect(new Set(npcs.map(({ X, Y }) => `${X},${Y}`)).size).toBe(npcs.length);
});

/** The building, the buttons that open the same, and the window. */
const PLACES = [
  [503001, 220, 740401],
  [503002, 221, 100000],
  [503005, 224, 292113, 292000],
  [503006, 229, 741017],
  [503007, 225, 721000],
  [503008, 227, 740801],
  [503009, 231, 350000],
  [503010, 226, 721611],
  [503011, 340000, 340500],
  [503012, 228, 721400],
  [503013, 'lottery.title'],
  [503015, 420000],
];

test('in Chinese a place has the same name on its building, its buttons and its window', () => {
  // A missing text counts as a name of its own, so it fails beside one that exists.
  const names = PLACES.map((keys) => [...new Set(keys.map((key) => chinese.get(`${key}`)))]);
  expect(names.filter((different) => different.length > 1)).toEqual([]);
});

test("the arguments of the server's messages have their words", () => {
  const keys = [742024, 742025, 742026, 742027, 742028, 742031, 742032, 742033, 758003, 758004, 758105, 12031412];
  const firstOfRanges = [713051, 725131, 12140125, 10001001];
  // English falls back to Chinese, so only keys without words in either are listed.
  expect([...keys, ...firstOfRanges].filter((key) => !english.get(String(key)))).toEqual([]);
});
