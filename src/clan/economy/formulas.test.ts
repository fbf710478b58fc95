/*
 * Feeds fixed numbers to the clan's money formulas, with cases chosen where rounding or a cap
 * decides the result.
 */
import { expect, test } from 'vitest';
import { dailyDonationLimit, donationPoints, percentages, silverOf, speedUpPrice } from './formulas.ts';

test('points round up, and the daily limit down', () => {
  expect([donationPoints(30_000, 25), donationPoints(30_000, 2.5)]).toEqual([75, 8]);
  expect(dailyDonationLimit(1_300_000, 150, 100_000)).toBe(1_400_000);
});

test.each([
  [1000, 100, 50, 150],
  // The whole of the department's silver counts against the cap, not only its bonus.
  [199, 149, 50, 199],
  [30, 0, 30, 30],
  [0, 0, 0, 0],
])('with a capacity of %i an exchange yields %i + %i', (capacity, forDonation, bonus, total) => {
  // At 199 the test 100 + 100 fails, so the bonus takes its 50 first and 149 are left for the
  // donation.
  const terms = { donation: 200, proportion: 500, departmentSilver: 100, coefficient: 500, capacity };
  expect(silverOf(terms)).toEqual({ forDonation, bonus, total });
});

test('speeding up costs at least one gold', () => {
  expect([speedUpPrice(300, 300, 200), speedUpPrice(300, -1, 200)]).toEqual([8, 1]);
});

test.each([
  [[1, 1, 1], 3, [34, 33, 33]],
  [[1, 1, 6], 8, [12, 13, 75]],
  [[0, 0], 0, [0, 0]],
  [[], 0, []],
])('scores %j of %i are shown as %j', (scores, total_score, shown) => {
  // 1 of 8 is 12.5, rounded to 13; twice that and 75 make 101, so the first gives one back and
  // shows 12.
  expect(percentages(scores.map((score) => ({ score, total_score })))).toEqual(shown);
});
