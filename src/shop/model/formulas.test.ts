/*
 * Pins the shop arithmetic at the values where a result changes: rounding halves, thresholds, caps
 * and absent figures. Each table row is one case, and the rows and shops the formulas need are
 * built in place.
 */
import { expect, test } from 'vitest';
import type { Row } from '../../core/tables/Config.ts';
import { ConfigBuildingShop } from './ConfigBuildingShop.ts';
import * as formulas from './formulas.ts';

// 2.25 is exactly half way and goes down.
test.each([
  [2.25, 2.2],
  [2.26, 2.3],
  [75, 75],
])('%d is %d to a tenth', (value, rounded) => {
  expect(formulas.roundToTenth(value)).toBe(rounded);
});

// 100 / 30 rounds down to 3, so up to 3 staff share the cap and larger shops get the plain 30.
test.each([
  [3, 33],
  [4, 30],
])('in a shop for %d, the right hobby adds %d', (limit, share) => {
  expect(formulas.hobbyShare({ Max: 100, Value: 30 }, limit)).toBe(share);
});

test.each([
  [99, 0],
  [100, 1],
  [199, 1],
  [9999, 2],
])('a popularity of %d is level %d', (points, level) => {
  const levels = [100, 200].map((Popularity, n): Row<'BuildingShopPopularity'> => ({
    Level: n + 1,
    Popularity,
    Add: 0,
  }));
  expect(formulas.popularityLevel(points, levels)).toBe(level);
});

test.each([
  ['no supervisor', {}, 0, 300],
  ['more supervisors than posts', {}, 5, 450],
  ['figures that have not come yet', { consume_willing: undefined, sales_addition: undefined }, 2, 0],
])('a day of sales with %s', (_, changes, supervisors, sold) => {
  // Level 3 has two posts, so five supervisors count as two: 750 buyers * 6 / 10 = 450.
  const shop = { level: 3, population: 1000, consume_willing: 500, sales_addition: 500, staff_num: 4, ...changes };
  expect(formulas.daySale(shop, supervisors, 8)).toBeCloseTo(sold);
});

// Wealth above the index leaves no gap to make up, hence 0.
test.each([
  [100, 60, 500, 0],
  [70, 100, 1000, 30],
  [90, 100, 1000, 10],
  [100, 300, 500, 33],
])('wealth %d against %d, at a degree of %d, leaves marketing %d percent', (wealth, cpi, degree, share) => {
  expect(formulas.marketingShare(wealth, cpi, degree)).toBe(share);
});

test.each([
  [2000, 1, undefined],
  [2001, 2, 500301],
  [2101, 2, 500501],
  [2950, 2, 500800],
  [6001, -1, undefined],
])('type %d is of kind %d', (type, kind, name) => {
  expect(ConfigBuildingShop.GetShopClassify(type)).toBe(kind);
  if (name) expect(ConfigBuildingShop.GetPublicTypeLanguageID(type)).toBe(name);
});
