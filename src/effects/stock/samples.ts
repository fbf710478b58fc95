/*
 * Offers one sample that starts the stock purchase effect for stock 9 with 300 bought, at moment
 * 700.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { IEffectType } from '../../anim/celebration/IEffectType.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectStockBuy: {
    open: () => lumo.EffectManager.startupEffect(IEffectType.StockBuy, { stock_id: 9, buy_number: 300 }),
    moment: 700,
  },
};
