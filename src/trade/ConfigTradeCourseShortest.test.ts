/*
 * Checks that a stored route is found whichever port is given first, with its legs in stored
 * order, and that a row listing the larger id first is not found.
 */
import { expect, test } from 'vitest';
import { storeTable } from '../../tests/support/storeTable.ts';
import { ConfigTradeCourseShortest } from './ConfigTradeCourseShortest.ts';

test('a sea route is found from both ends', () => {
  storeTable('TradeCourseShortest', [
    [3, 7, '3_5|5_7'],
    [9, 4, '9_4'],
  ]);
  const course = [
    ['3', '5'],
    ['5', '7'],
  ];
  expect(ConfigTradeCourseShortest.getCourselist(7, 3)).toEqual(course);
  expect(ConfigTradeCourseShortest.getCourselist(3, 7)).toEqual(course);
  expect(ConfigTradeCourseShortest.getCourselist(4, 9)).toBeUndefined();
});
