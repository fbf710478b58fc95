/*
 * Starts the veil scenes with fixed data for the tour: a small windfall, a large one from a sale,
 * and a throw of the die.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  BankMultiple: () => lumo.EffectManager.startupEffect(IEffectType.BankMultiple, { multiple: 2, size: 1 }),
  'BankMultiple.sale': () =>
    lumo.EffectManager.startupEffect(IEffectType.BankMultiple, { multiple: 3, size: 2, type: 1 }),
  EffectDice: {
    // The throw agrees with itself: 0 plus a roll of 5 ends at 5.
    open: () => lumo.EffectManager.startupEffect(IEffectType.ExpeditionDice, { start: 0, end: 5, roll: 5, event: 14 }),
    moment: 2200,
  },
};
