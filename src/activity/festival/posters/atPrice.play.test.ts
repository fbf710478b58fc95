/*
 * Checks atPrice against both ways of writing a price, swapping the text under one key in between.
 */
import { expect, test } from 'vitest';
import { play } from '../../../../tests/support/play.ts';
import { lumo } from '../../../lumo.ts';
import { atPrice } from './atPrice.ts';

test('a lower price is told in hundredths or in tenths, as the text writes it', async () => {
  await play({ language: 'En' });
  expect(atPrice(724701, 8.5)).toContain('>85%<');
  // With no percent sign after %s, the tenths stay as given.
  Object.assign(lumo.Language.getInstance().getObject(), { 724701: '%s折' });
  expect(atPrice(724701, 8.5)).toBe('8.5折');
});
