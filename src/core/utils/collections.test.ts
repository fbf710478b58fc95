/*
 * Pins the edge cases of the table and list helpers: keys that coincide, absent input, what a copy
 * shares, and the order after sorting.
 */
import { describe, expect, test } from 'vitest';
import * as collections from './collections.ts';

const { arrayToMap, arrayToMap2, arrayValues, copyDict, isEmptyObject, map2Array, sortMap, sortMap2 } = collections;

describe('keyed rows', () => {
  test('a number and its text are one key, whole numbers come first', () => {
    // 2 and '2' fall on one key, and the later row replaces the earlier whole: `old` is gone.
    const rows = [{ id: 'b' }, { id: 7 }, { id: 2, old: true }, { id: '2' }];
    const table = arrayToMap(rows, 'id');
    expect(arrayValues(table)).toEqual([{ id: '2' }, { id: 7 }, { id: 'b' }]);
    // The highest whole-number key is 7, so the length is 8; 'b' does not count.
    expect(table.length).toBe(8);
    expect(table.constructor).toBeUndefined();
  });

  test('absent and empty rows', () => {
    const none: { a: number }[] = [];
    expect(map2Array(arrayToMap<{ a: number }>(null, 'a'))).toEqual([]);
    expect(arrayToMap2(none, 'a', 'a')).toBe(none);
    expect(arrayToMap2<{ a: number }>(undefined, 'a', 'a')).toBeUndefined();
    expect(arrayToMap2([{ a: 1, b: 'x' }], 'a', 'b')['1_x']).toEqual({ a: 1, b: 'x' });
  });
});

test('a deep copy shares nothing and drops functions; a keyed table keeps its length', () => {
  const source = { list: [{ n: 1 }], none: null, act: () => 1 };
  const copy = copyDict(source, true);
  // Changed after copying: the deep copy must still show 1.
  source.list[0].n = 2;
  expect(copy).toEqual({ list: [{ n: 1 }], none: null });
  expect(copyDict(source).list).toBe(source.list);
  expect(copyDict(arrayToMap([{ level: 15 }], 'level')).length).toBe(16);
});

test('sorting is numeric, in place and stable', () => {
  const list = [
    { a: '10', b: 1 },
    { a: '9', b: 1 },
    { a: '9', b: 0 },
  ];
  expect(sortMap(list, 'a')).toBeUndefined();
  // As texts '10' would sort before '9'. The two rows with 9 keep their order, 1 before 0, because
  // `sortMap` ignores `b`.
  expect(list.map(({ a, b }) => `${a}/${b}`)).toEqual(['9/1', '9/0', '10/1']);
  sortMap2(list, 'a', 'b', false);
  expect(list.map(({ a, b }) => `${a}/${b}`)).toEqual(['10/1', '9/1', '9/0']);
  expect(sortMap(undefined as { a: number }[] | undefined, 'a')).toEqual([]);
});

test('a table is empty only when it inherits nothing either', () => {
  expect(isEmptyObject({})).toBe(true);
  // The object has no names of its own; the inherited one is enough.
  expect(isEmptyObject(Object.create({ inherited: 1 }))).toBe(false);
});
