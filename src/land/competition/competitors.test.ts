import { expect, test } from 'vitest';
import { inFightingOrder, sharedPercent } from './competitors.ts';

test.each([
  [7, 5, 28],
  [1, 3, 12],
  [9, 3, 100],
  [4, 0, 0],
  [4, undefined, 0],
])('%s blocks of an area with side %s are %s percent', (blocks, side, percent) => {
  expect(sharedPercent(blocks, side)).toBe(percent);
});

test('robbed shops come first, the furthest of them in front, and own shops last', () => {
  const shop = (rid: number, compete_land_num: number, is_robbed = false) => ({ rid, compete_land_num, is_robbed });
  const shops = [shop(1, 6), shop(2, 1), shop(3, 4, true), shop(4, 3), shop(5, 2, true), shop(1, 5)];
  expect(inFightingOrder(shops, 1).map(({ compete_land_num }) => compete_land_num)).toEqual([2, 4, 3, 1, 6, 5]);
});
