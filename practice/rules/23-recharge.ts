import { bonusGold, loyaltyRate } from '../../src/activity/reward/mall/prices.ts';
import { IGoldType } from '../../src/core/shared/paidGoods.ts';
import { sells, till } from '../cashier/orders.ts';
import { give, MoneyEvent, on, table } from '../kit/index.ts';

sells(IGoldType.recharge, {
  deliver(player, goods) {
    const { bought, paid } = till(player);
    // The bonus is the one that the list promised, before this payment counted.
    const loyalty = loyaltyRate(table('ActivityRecharge'), paid - goods.Money);
    give(player, { gold: bonusGold(goods, !bought.includes(goods.Idx), loyalty) }, MoneyEvent.RechargeAddGold);
  },
});

on('GReqRechargeList', (_, player) => ({ idxs: till(player).bought }));
