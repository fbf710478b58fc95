/*
 * Sells from a drawn offer that the player can have redrawn for a fee. Every paid redraw also
 * earns coins, which are the price in a separate exchange.
 */
import { drawOffer, luckyShop, offerFor } from '../activity/drawsLuckyShop.ts';
import { give, type Goods, MoneyEvent, on, pay, refuse, table } from '../kit/index.ts';

const NOT_SOLD = 'mall.notSold';

on('GReqLuckyShoppingList', (_, player) => offerFor(player));

on('GReqRefreshLuckyShoppingList', (_, player) => {
  offerFor(player);
  const own = luckyShop(player);
  const rows = table('LuckyStoreRefresh');
  // The terms follow the number of the coming redraw. Once the table has no row for it, the last
  // row goes on applying.
  const { Cost, GetLuckyCoin } = rows.find(({ Times }) => Times === own.redraws + 1) ?? rows.at(-1)!;
  pay(player, Cost as Goods, MoneyEvent.LuckyShopRefresh);
  own.redraws++;
  own.coins += GetLuckyCoin;
  drawOffer(player);
  return offerFor(player);
});

on('GReqLuckyShopping', ({ item_index }, player) => {
  offerFor(player);
  // State 1 marks an item as bought, so it sells once per offer.
  const offered = luckyShop(player).goods.find(({ id, state }) => id === item_index && !state) ?? refuse(NOT_SOLD);
  const { Goods: goods, Cost } = table('LuckyStore').find(({ Type }) => Type === item_index)!;
  pay(player, Cost as Goods, MoneyEvent.LuckyShopBuy);
  give(player, goods as Goods, MoneyEvent.LuckyShopBuy);
  offered.state = 1;
  return {};
});

on('GReqScoreShopping', ({ item_index }, player) => {
  const row = table('LuckyStoreExchange').find(({ Type }) => Type === item_index) ?? refuse(NOT_SOLD);
  const own = luckyShop(player);
  if (own.coins < row.NeedLuckyCoin) refuse('refused.luckyCoins');
  own.coins -= row.NeedLuckyCoin;
  give(player, row.Goods as Goods, MoneyEvent.LuckyShopBuy);
  return {};
});
