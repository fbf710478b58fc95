/*
 * Fixes by example how loot is rounded, how a search text is cut and which gifts are allowed.
 */
import { expect, test } from 'vitest';
import { lootOf } from './loot.ts';
import { familiesOf, isGiftable } from './present/giftable.ts';
import { cutToLimit } from './search/nameWeight.ts';

// A tenth of 1001 is 100.1 and becomes 101; the exact 100 stays.
test('loot is rounded up', () => {
  expect([lootOf(1001, 10), lootOf(1000, 10)]).toEqual([101, 100]);
});

// The emoji is dropped whole, never split into half a surrogate pair.
test.each([
  ['海蓝贸易行', '海蓝贸易'],
  ['abcdefghij海', 'abcdefghij'],
  ['abcdefghi海', 'abcdefghi海'],
  ['abcdefgh😀', 'abcdefgh'],
])('the search field cuts %s to %s', (typed, kept) => {
  expect(cutToLimit(typed)).toBe(kept);
});

// 307 and 302 share family 300 and 201 gives 200, while 3999, 50, 5 and 150 are giftable but name
// no family.
test('only pieces can be given, and only real ones name a family', () => {
  const gifts = [100, 198, 4000, 4001, 3999, 50, 5, 150, 307, 201, 302].filter(isGiftable);
  expect(gifts).toEqual([3999, 50, 5, 150, 307, 201, 302]);
  expect(familiesOf(gifts)).toEqual([300, 200]);
});
