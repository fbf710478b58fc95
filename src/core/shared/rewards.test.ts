import { expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { SecretaryItemResMap } from './rewards.ts';

test("a car's picture follows from the third argument", () => {
  standIn({ NetArgDecoder: { DecodeMutiParam: () => ['', '', 57] } });
  expect(SecretaryItemResMap.GetCarImageName('')).toBe('7');
});
