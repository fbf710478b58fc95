import { expect, test } from 'vitest';
import { clearingGold, isWon, strikeGold } from './terms.ts';

test.each([
  [-3, 2, true],
  [2, -2, false],
  [0, 0, false],
])('%i points against %i: won is %s', (atk_point, def_point, won) => {
  expect(isWon({ atk_point, def_point })).toBe(won);
});

test('a cooldown is paid for by each step that has begun', () => {
  expect([1, 60, 61].map((seconds) => clearingGold(seconds, { Value1: 60, Value2: 5 }))).toEqual([5, 5, 10]);
});

test.each([
  [1000, 50, 10000, 1],
  [1000, 70, 60, 7],
  [1001, 70, 60, 8],
])('a strike at %i a square, %i thousandths and %i cash a gold costs %i', (ShopCostPerSquare, share, Value1, gold) => {
  const size = { SizeWidth: 2, SizeHeight: 2 };
  expect(strikeGold({ ShopCostPerSquare }, size, { ShopCostCoefficient: 1500 }, share, { Value1, Value2: 1 })).toBe(
    gold,
  );
});
