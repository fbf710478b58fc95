/*
 * Pins the score and bill formulas to worked numbers, with the rounding at their edges.
 */
import { expect, test } from 'vitest';
import { plainScoreOf, riseInPercent } from './formulas.ts';

// Level 3 with skills 2 and 1 gives 300 + 300 / 10 = 330; times 1130 / 1000 that is 372.9, floored
// to 372.
test.each([
  { level: 1, skills: [], rate: 1050, score: 105 },
  { level: 3, skills: [2, 1], rate: 1130, score: 372 },
  { level: 20, skills: Array<number>(10).fill(20), rate: 2550, score: 10200 },
])('level $level with skills $skills scores $score', ({ level, skills, rate, score }) => {
  const skilled = skills.map((one) => ({ level: one }));
  expect(plainScoreOf(level, skilled, rate)).toBe(score);
});

test.each([
  [0, 50, 0],
  [100, 107, 7],
  [1000, 1001, 1],
])('a bill of %i that becomes %i has risen by %i percent', (before, after, percent) => {
  expect(riseInPercent(before, after)).toBe(percent);
});
