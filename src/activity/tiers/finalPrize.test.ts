/*
 * Checks how far the bar fills and which stops are shown.
 */
import { expect, test } from 'vitest';
import { partDone, stopsOf } from './FinalPrize.ts';

const way = [100, 500, 1500].map((goal) => ({ goal }));

// For 1000, two stops are passed and half of 500 to 1500: (2 + 0.5) / 3 = 5/6.
test.each([
  [0, 0],
  [50, 1 / 6],
  [100, 1 / 3],
  [1000, 5 / 6],
  [1500, 1],
  [9999, 1],
])('with %i the bar ends between the stops on either side', (sum, part) => {
  expect(partDone(way, sum)).toBeCloseTo(part);
});

test('a long way is shown by some of its stops, to the last', () => {
  const stops = stopsOf([1, 2, 3, 4, 5, 6, 7, 8, 9]);
  expect(stops).toHaveLength(6);
  expect(new Set(stops).size).toBe(6);
  expect(stops.at(-1)).toBe(9);
});
