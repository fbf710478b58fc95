/*
 * Opens the boat card in both its forms, a ship at level 4 and part 1.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import type { Given } from '../../anim/celebration/effectViews.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

/**
 * Five gains fill two columns in three rows, and take texts 690433 to 690437 in this order.
 */
const addAttr = { Speed: 400, Capacity: 5000, Voyage: 120, StaffAddition: 6, Lucky: 5 };
/**
 * Returns a function, so that nothing starts before `open` is called.
 */
const celebrate =
  (...upgrade: Given<IEffectType.BlackMarketUpgrade>) =>
  () =>
    lumo.EffectManager.startupEffect(IEffectType.BlackMarketUpgrade, ...upgrade);

export const samples: Samples = {
  BlackMarketUpgrade: { open: celebrate({ type: 'ship', level: 4, addAttr }), moment: 2000 },
  'BlackMarketUpgrade.part': { open: celebrate({ type: 'parts', partId: 1, addValue: '100' }), moment: 2000 },
};
