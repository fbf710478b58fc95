/*
 * Pins the boundaries of the threshold and share rules: a value equal to a step counts as having
 * reached it, and past the last step there is no next one.
 */
import { expect, test } from 'vitest';
import { progressShare, solidarityTarget, stepsAround } from './cups.ts';

const STEPS = [10, 20, 30];

test.each([
  [9, [undefined, 10]],
  [20, [20, 30]],
  [29, [20, 30]],
  [30, [30, undefined]],
])('%i lies at %j', (value, around) => expect(stepsAround(STEPS, value)).toEqual(around));

test.each([
  [0, 10],
  [10, 20],
  [15, 30],
  [30, 30],
  [31, undefined],
])('after %i a clan must reach %s', (reached, target) => expect(solidarityTarget(STEPS, reached)).toBe(target));

// The limit is 30 and the first place's share 500 in each row.
test.each([
  [1, 30, 1000],
  [1, 31, 0],
  [0, 1, 500],
  [0, 2, 0],
  [-1, 2, 0],
])('trend %i at place %i earns %i per mille', (trend, rank, share) => {
  expect(progressShare(trend, rank, 30, 500)).toBe(share);
});
