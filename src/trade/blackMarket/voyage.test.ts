/*
 * Pins the units and the rounding of the voyage sums: without a bonus, 1 × 2 × 500 × 1.5 makes
 * 1500, while 1 × 1 × 3 × 1.5 = 4.5 is rounded up to 5.
 */
import { expect, test } from 'vitest';
import { coinsFor, goldToSkip, secondsFor } from './voyage.ts';

test.each([
  [2, 500, 0, 1500],
  [2, 500, 250, 1875],
  [1, 3, 0, 5],
])(
  'a hold of 10,000 at %d a unit over %d miles, with a secretary of %d, fetches %d',
  (unit, Distance, bonus, coins) => {
    expect(coinsFor(10_000, unit, { Distance, CoinAddition: 500 }, bonus)).toBe(coins);
  },
);

test('speed is by the hour, and a begun minute of rest costs its gold', () => {
  expect([secondsFor(1000, 3600), goldToSkip(60, 60), goldToSkip(61, 60)]).toEqual([1000, 1, 2]);
});
