/*
 * Delivers bought recharge goods as gold with a bonus, and lists which goods have been bought.
 */
import { bonusGold, loyaltyRate } from '../../src/activity/reward/mall/prices.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { doublingBonus } from '../activity/tiers.ts';
import { sells, till } from '../cashier/orders.ts';
import { give, MoneyEvent, on, table } from '../kit/index.ts';

sells(IGoldType.recharge, {
  deliver(player, goods) {
    const { bought, paid } = till(player);
    // The bonus is the one that the list promised, before this payment counted.
    const loyalty = loyaltyRate(table('ActivityRecharge'), paid - goods.Money);
    // The goods must not be in bought yet when this runs, or the first purchase would not be seen
    // as one.
    const gold = doublingBonus(player, goods, bonusGold(goods, !bought.includes(goods.Idx), loyalty));
    give(player, { gold }, MoneyEvent.RechargeAddGold);
  },
});

on('GReqRechargeList', (_, player) => ({ idxs: till(player).bought }));
