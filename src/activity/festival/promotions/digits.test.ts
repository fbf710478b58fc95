/*
 * Tries both checks on the same typed texts, among them the edges: 10 digits, one too few for a
 * mobile, and 16, one too many for isNumber.
 */
import { expect, test } from 'vitest';
import { isMobile, isNumber } from './digits.ts';

test.each([
  ['13800000000', true, true],
  ['23800000000', true, false],
  ['1380000000', true, false],
  ['1e3', false, false],
  ['-5', false, false],
  ['', false, false],
  ['1234567890123456', false, false],
])('"%s": a number %s, a mobile %s', (typed, number, mobile) => {
  expect([isNumber(typed), isMobile(typed)]).toEqual([number, mobile]);
});
