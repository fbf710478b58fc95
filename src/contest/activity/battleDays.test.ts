import { expect, test } from 'vitest';
import { nextBattleDay } from './battleDays.ts';

test.each([
  [[1, 3, 5], 3, false, 3],
  [[1, 3, 5], 3, true, 5],
  [[1, 3, 5], 5, true, 1],
  [[1, 3, 0], 6, true, 0],
  [[1, 3, 0], 0, false, 0],
  [[1, 3, 0], 0, true, 1],
  [[0, 1, 2, 3], 2, false, 2],
])('of the days %j, on day %i (begun: %s), the next is %i', (days, today, hasBegun, next) => {
  expect(nextBattleDay(days, today, hasBegun)).toBe(next);
});
