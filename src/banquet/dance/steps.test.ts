/*
 * Pins down the marker's road, the edges of a hit and the counting of runs.
 */
import { expect, test } from 'vitest';
import { Combos, isHit, markerAt } from './steps.ts';

test.each([
  [0, 320],
  [500, 470],
  [1000, 620],
  [1500, 320],
  [2000, 20],
  [2500, 320],
  [3000, 620],
])('%i ms after the start the marker is at %i', (elapsed, x) => {
  expect(markerAt(elapsed, 1000)).toBe(x);
});

// The area runs from 100 to 200; a tolerance of 10 makes 90 and 210 the last hits on either side.
test.each([
  [89, false],
  [90, true],
  [210, true],
  [211, false],
])('a step at %i is a hit: %s', (marker, hits) => {
  expect(isHit(marker, 100, 100)).toBe(hits);
});

test('runs are counted by their length', () => {
  const combos = new Combos();
  for (const run of [3, 3, 5]) {
    for (let n = 0; n < run; n++) combos.hit();
    combos.miss();
  }
  expect(combos.count()).toEqual([
    { combo: 3, num: 2 },
    { combo: 5, num: 1 },
  ]);
  expect(new Combos().count()).toEqual([]);
});
