import { expect, test } from 'vitest';
import { packetOf, partsOf } from './welfare.ts';

const broadcast = (value: string, remark = '') => ({ type: 55001, value, remark, create_time: 0 });

test.each([
  ['Anna_2_40', ['Anna', '2', '40']],
  ['A_n_na_2_40', ['A_n_na', '2', '40']],
  ['Anna_2', ['Anna', '2', '']],
  ['', ['', '', '']],
])('a broadcast of "%s" names its parts', (value, parts) => {
  expect(partsOf(broadcast(value))).toEqual(parts);
});

test('the words of a red packet may hold anything', () => {
  expect(packetOf(broadcast('', '17_all_the_best'))).toEqual([17, 'all_the_best']);
});
