import { expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { GameConfig } from '../tables/GameConfig.ts';
import { ConfigPersonalBank } from './ConfigPersonalBank.ts';
import { ConfigTradeCourseShortest } from './ConfigTradeCourseShortest.ts';
import { SecretaryItemResMap } from './rewards.ts';

function store(table: string, rows: unknown[][]): void {
  const config = GameConfig.getInstance();
  config.parseConfig(table, config.comboData(table, rows)!);
}

test('a price ladder ends at its first gap', () => {
  const ladders = [
    [1, 5],
    [2, 2],
  ].flatMap(([type, steps]) => Array.from({ length: steps }, (_, n) => [type, n + 1]));
  store('BankPurchase', [...ladders, [2, 4]]);
  expect([1, 2, 3].map((type) => ConfigPersonalBank.GetTopByType(type))).toEqual([5, 2, 0]);
});

test('a sea route is found from both ends', () => {
  store('TradeCourseShortest', [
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

test("a car's picture follows from the third argument", () => {
  standIn({ NetArgDecoder: { DecodeMutiParam: () => ['', '', 57] } });
  expect(SecretaryItemResMap.GetCarImageName('')).toBe('7');
});
