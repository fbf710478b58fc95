/*
 * Sells a fixed list of offers while the activity runs, some for gold and some for silver, with a
 * count of what each player has bought. The page and the purchase both go through `limitedShopOf`,
 * so a player buys at the price and stock that the page shows. Discount cards can lower a gold
 * price.
 */
import { cardFits, discounted, FULL_PRICE, stockOf } from '../../src/activity/reward/mall/prices.ts';
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { runs } from '../activity/timetable.ts';
import { MoneyEvent, moneyOf, on, pay, type Player, refuse, seasonOf, table } from '../kit/index.ts';
import { checkCount, sell } from '../mall/counter.ts';

const { MTC_GOLD, MTC_SILVER } = MoneyTypeConfig;

const OFFERS = [
  // item, money, former price, price, limit
  [9024, MTC_GOLD, 100, 80, 5],
  [9042, MTC_GOLD, 100, 68, 3],
  [9104, MTC_GOLD, 50, 35, 10],
  [9121, MTC_SILVER, 200, 100, 5],
  [9122, MTC_SILVER, 500, 300, 2],
  [9911, MTC_GOLD, 300, 188, 1],
  [9052, MTC_GOLD, 10, 8, 0],
] as const;

const limitedShop = runs(ActivityTyps.LimitBuyShop, {
  button: 'LimitShopBtn',
  details: (player, tell) => tell('GResLimitBuyShop', limitedShopOf(player)),
});

/**
 * Pieces bought so far, by item id; an item not bought yet has no entry and counts as 0.
 */
const limitedSales = limitedShop.progress(() => ({ bought: {} as Record<number, number> }));

function limitedShopOf(player: Player) {
  const { start, end } = seasonOf(player);
  const info = OFFERS.map(([item_id, money_type, original_spend, current_spend, limit_buy_number]) => ({
    item_id,
    money_type,
    original_spend,
    current_spend,
    limit_buy_number,
    buy_number: limitedSales(player).bought[item_id] ?? 0,
  }));
  return { start_time: start, end_time: end, info };
}

on('GReqBuyLimitItem', ({ item_id, num, discount_card_id }, player) => {
  limitedShop.require(player);
  // This line is a copy made for the request. Changing it would not be kept, so the new count is
  // written to `limitedSales` below.
  const line = limitedShopOf(player).info.find((one) => one.item_id === item_id) ?? refuse('mall.notSold');
  checkCount(num);
  if (num > stockOf(line)) refuse('refused.mallLimit');
  const card = table('ItemDiscountCard').find(({ Item }) => Item === discount_card_id);
  if (discount_card_id) {
    // A card is good for gold offers only, and it is held against the price of one piece, not of
    // the whole purchase.
    const fits = card && line.money_type === MTC_GOLD && cardFits(card, line.current_spend);
    if (!fits) refuse('refused.discountCard');
    // Each piece takes a card of its own: three pieces use up three.
    pay(player, { item: [{ id: discount_card_id, num }] }, MoneyEvent.BuyItem);
  }
  sell(player, item_id, num, moneyOf(line.money_type, discounted(line.current_spend, card?.Discount ?? FULL_PRICE)));
  // `buy_number` was read before the sale, so the new pieces are added once: 2 bought earlier and
  // 1 now make 3.
  limitedSales(player).bought[item_id] = line.buy_number + num;
  return {};
});
