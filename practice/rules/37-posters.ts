/*
 * Passes poster exchanges and staff discount queries on to the activity code and wraps the
 * discounts as body.
 */
import { swap } from '../activity/posters.ts';
import { staffDiscounts } from '../activity/sales.ts';
import { on } from '../kit/index.ts';

on('GReqActivityExchangeItem', ({ type }, player) => {
  swap(player, type);
});

on('GReqStaffDiscount', (_, player) => ({ body: staffDiscounts(player) }));
