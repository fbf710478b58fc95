/*
 * Checks that goodsOf lists money in its own order before items, drops zero amounts, and returns
 * nothing for broken JSON.
 */
import { expect, test } from 'vitest';
import { goodsOf } from './SettingModule.ts';

test.each([
  ['{"gold": 100, "cash": 0, "item": [{"id": 2001, "num": 2}]}', ['100 of 3', '2 of 2001']],
  ['{"personalCash": 5, "cash": 7}', ['7 of 1', '5 of 5']],
  ['{broken', []],
])('a gift code that holds %s', (resource, goods) => {
  expect(goodsOf(resource).map(({ item_id, amount }) => `${amount} of ${item_id}`)).toEqual(goods);
});
