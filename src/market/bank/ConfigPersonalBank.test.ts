/*
 * Checks that the top of a price ladder is counted from step 1.
 */
import { expect, test } from 'vitest';
import { storeTable } from '../../../tests/support/storeTable.ts';
import { ConfigPersonalBank } from './ConfigPersonalBank.ts';

test('a price ladder ends at its first gap', () => {
  const ladders = [
    [1, 5],
    [2, 2],
  ].flatMap(([type, steps]) => Array.from({ length: steps }, (_, n) => [type, n + 1]));
  // Type 2 has steps 1, 2 and 4, so it ends at 2; type 3 has no rows and gives 0.
  storeTable('BankPurchase', [...ladders, [2, 4]]);
  expect([1, 2, 3].map((type) => ConfigPersonalBank.GetTopByType(type))).toEqual([5, 2, 0]);
});
