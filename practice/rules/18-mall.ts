/*
 * Sells mall goods for gold and reports how many of the weekly limited ones the player has bought.
 */
import { isOnSale } from '../../src/activity/reward/mall/prices.ts';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { on, refuse, table } from '../kit/index.ts';
import { boughtThisWeek, checkCount, sell } from '../mall/counter.ts';

on('GReqItemShop', (_, player) => ({
  buy_limit_item_week_list: Object.entries(boughtThisWeek(player)).map(([id, buy_number]) => ({
    item_id: Number(id),
    buy_number,
  })),
}));

on('GReqShopBuyItem', ({ item_type, item_id, buy_number, money_type }, player) => {
  const goods = table('Mall').find(({ Type, Index }) => Type === item_type && Index === item_id);
  if (!goods || !isOnSale(goods, player.seconds) || money_type !== MoneyTypeConfig.MTC_GOLD) refuse('mall.notSold');
  checkCount(buy_number);
  // Goods with a limit of 0 are neither limited nor counted.
  if (goods.BuyMaxAWeek) {
    const bought = boughtThisWeek(player);
    bought[item_id] = (bought[item_id] ?? 0) + buy_number;
    // The count already includes this purchase: with a limit of 5 and 3 bought, 2 more pass and 3
    // are refused.
    if (bought[item_id] > goods.BuyMaxAWeek) refuse('refused.mallLimit');
  }
  sell(player, item_id, buy_number, { gold: goods.Gold });
  return {};
});
