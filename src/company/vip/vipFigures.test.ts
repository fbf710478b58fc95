/*
 * Checks both ends of the silver range, and whether the player is short, case by case.
 */
import { expect, test } from 'vitest';
import { silverRange } from './vipFigures.ts';

test.each([
  { why: 'the level is the limit', missing: 60, held: 10_000, range: [100, 600, false] },
  { why: 'the share of the silver is, in whole coins', missing: 60, held: 701, range: [100, 350, false] },
  { why: 'the level lacks less than the least exchange', missing: 3, held: 10_000, range: [100, 100, false] },
  { why: 'the share is less than the least exchange', missing: 60, held: 150, range: [100, 100, false] },
  { why: 'the player is short', missing: 60, held: 99, range: [49, 49, true] },
])('the silver to choose from when $why', ({ missing, held, range }) => {
  // Ten silver make one point and half the silver may go: 60 points cost 600, while 701 held allow
  // 350.5, cut to 350. With 99 held, both ends are 49.
  const { least, most, isShort } = silverRange({ missing, held, rate: [10, 1], least: 100, mostShare: 500 });
  expect([least, most, isShort]).toEqual(range);
});
