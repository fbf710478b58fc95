/*
 * Checks the geometry of the land, 24 cells wide and 16 high: where a stroke's line meets the
 * borders, which cuts can be sent and how a cut shares the area out.
 */
import { expect, test } from 'vitest';
import { type Cut, cutOf, divides, shareOf } from './land.ts';

type Pair = [x: number, y: number];
const cut = ([ax, ay]: Pair, [bx, by]: Pair): Cut => [
  { x: ax, y: ay },
  { x: bx, y: by },
];

// The third row, worked out: from (-2, 6) to (8, 18) the slope is 1.2. At x = 0 the line is at 6 +
// 2.4 = 8.4, so 8; y = 16 is reached at x = -2 + 8.33 = 6.33, so 6.
test.each<[what: string, from: Pair, to: Pair, a: Pair, b: Pair]>([
  ['nearly level, drawn from the right', [20, 5.3], [4, 5.7], [0, 5], [24, 6]],
  ['nearly plumb, beyond the land', [30, 3], [30.2, 9], [24, 0], [24, 16]],
  ['in through the left, down through the bottom', [-2, 6], [8, 18], [0, 8], [6, 16]],
  ['in through the left, up through the top', [-2, 10], [8, -2], [0, 8], [6, 0]],
  ['up and out through the right', [14, 18], [26, 6], [16, 16], [24, 8]],
  ['down and out through the right', [14, -2], [26, 10], [16, 0], [24, 8]],
  ['out through the right, though the line enters on the left', [4, 6], [28, 12], [-20, 0], [24, 11]],
  ['from top to bottom', [4, -2], [20, 18], [6, 0], [18, 16]],
  ['from bottom to top', [4, 18], [20, -2], [6, 16], [18, 0]],
  ['within the land, to both sides', [8, 6], [16, 10], [0, 2], [24, 14]],
  ['within the land and steep: it ends at the corners’ rows', [11, 2], [13, 14], [0, 0], [24, 16]],
  ['a half row counts up', [-2, 1.5], [26, 3.5], [0, 2], [24, 3]],
])('a stroke %s', (_, from, to, a, b) => {
  const [start, end] = cut(from, to);
  expect(cutOf(start, end)).toEqual(cut(a, b));
});

// The first is too short, 1.41 against 2; the next two run along a border.
test.each<[Pair, Pair, boolean]>([
  [[0, 0], [1, 1], false],
  [[0, 0], [2, 0], false],
  [[24, 0], [24, 16], false],
  [[0, 3], [2, 3], true],
  [[0, 5], [24, 6], true],
])('a cut from %s to %s can be sent: %s', (a, b, isGood) => expect(divides(cut(a, b))).toBe(isGood));

test('a cut shares the land out', () => {
  expect(shareOf(cut([0, 4], [24, 4]))).toBeCloseTo(0.75);
  expect(shareOf(cut([0, 0], [24, 16]))).toBeCloseTo(0.5);
  // Its ends lie beside the land, which it crosses all the same.
  expect(shareOf(cut([-8, 0], [24, 16]))).toBeCloseTo(0.375);
  // This line misses the land, so one side has all of it; which one is left open.
  expect([0, 1]).toContain(shareOf(cut([-9, 0], [0, -9])));
});
