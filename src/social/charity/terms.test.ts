/*
 * Checks the limits of a gift and the countdown to the settlement at the values where their
 * results change.
 */
import { expect, test } from 'vitest';
import { donationBounds, untilSettlement } from './terms.ts';

// At 499 the share is 99, below the least gift, so the minimum drops to 0; at 1234 it is 246.8,
// rounded down.
test.each([
  [-5, [0, 0]],
  [100, [0, 100]],
  [499, [0, 100]],
  [500, [100, 100]],
  [1234, [100, 246]],
])('out of %i one can give %j', (cash, bounds) => expect(donationBounds(cash, 100, 200)).toEqual(bounds));

// The settlement at 72000 seconds is 20:00. That very second still gives 0, and one later gives
// 86400 - 1.
test.each([
  [19, 59, 59, 1],
  [20, 0, 0, 0],
  [20, 0, 1, 86399],
])('at %i:%i:%i the settlement is %i seconds away', (hours, minutes, seconds, left) => {
  expect(untilSettlement(new Date(2026, 0, 5, hours, minutes, seconds), 72000)).toBe(left);
});
