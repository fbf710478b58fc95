// A company's stocks, its daily quota, and the secretary who buys at the bottom.
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { bottomPrice, quotaStep, wireScale } from '../../src/market/stocks/prices.ts';
import {
  addsToRole,
  corner,
  daily,
  every,
  MoneyEvent,
  MsgRule,
  pay,
  type Player,
  sendMail,
  share,
  table,
} from '../kit/index.ts';
import { quote, type Stock } from './quotes.ts';

export const portfolio = corner('portfolio', () => ({
  holdings: {} as Record<number, { hold_number: number; total_cost: number }>,
  /** The stock that the secretary watches. */
  followed: 0,
  first_buy_stock: 0,
  first_buy_stockid: 0,
}));

export const quota = daily('stock-quota', () => ({ level: quotaStep, used: 0 }));

export function quotaOf(player: Player) {
  const { level, used } = quota(player);
  // Buying does not check the quota, so used can pass level; the floor of 0 keeps the remainder
  // from going negative: 100 less 130 gives 0.
  return { config_level: level, left_times: Math.max(0, level - used) };
}

/**
 * The fallback for a stock not held is a fresh object that is not stored, so changing it has no
 * lasting effect.
 */
export const holdingOf = (player: Player, { StockId }: Stock) =>
  portfolio(player).holdings[StockId] ?? { hold_number: 0, total_cost: 0 };

function addToHolding(player: Player, stock: Stock, units: number, price: number): void {
  const { hold_number, total_cost } = holdingOf(player, stock);
  // Cost adds up over purchases: 100 units at 50, then 100 at 70, leave 200 units with a
  // total_cost of 12000.
  portfolio(player).holdings[stock.StockId] = {
    hold_number: hold_number + units,
    total_cost: total_cost + units * price,
  };
}

/**
 * Checks neither quota nor price, so the caller must limit units first. Payment leads: if it
 * throws, quota and holding stay as they were.
 */
export function buyStock(player: Player, stock: Stock, units: number, price: number): void {
  pay(player, { cash: units * price }, MoneyEvent.BuyStock);
  quota(player).used += units;
  addToHolding(player, stock, units, price);
}

addsToRole((player) => {
  const { first_buy_stock, first_buy_stockid } = portfolio(player);
  return { role_detail: { first_buy_stock, first_buy_stockid } };
});

const WATCH_SECONDS = 5;

every('stock-watcher', WATCH_SECONDS, (player) => {
  const stock = table('Stock').find(({ StockId }) => StockId === portfolio(player).followed);
  if (!stock) return;
  // Scaled to the wire price, the unit that quote returns and buyStock charges.
  const bottom = Math.round(bottomPrice(stock) * wireScale);
  if (quote(stock, player.seconds).price > bottom) return;
  // With 300 left in the quota, 10000 cash and a bottom of 70, this gives 142 units.
  const units = Math.min(quotaOf(player).left_times, Math.floor(player.role.cash / bottom));
  if (units <= 0) return;
  // The price paid is the bottom, even when the quote has fallen below it.
  buyStock(player, stock, units, bottom);
  const { StockId } = stock;
  sendMail(player, SecretaryType.RSecretaryStock, {
    detail: [[MsgRule.SecretaryName, SecretarySkill.Stock], [MsgRule.StockName, StockId], units, String(StockId)],
  });
});

/** Every grown company has been through its first trade; the tycoon holds every third stock. */
export const portfolioShare = share('portfolio', [], (player, { kind, dice }) => {
  Object.assign(portfolio(player), { first_buy_stock: 1, first_buy_stockid: 1 });
  if (kind !== 'tycoon') return;
  for (const stock of table('Stock').filter(({ StockId }) => StockId % 3 === 0)) {
    const price = dice.between(Math.ceil(bottomPrice(stock)), (stock.PriceMin + stock.PriceMax) >> 1) * wireScale;
    // Goes past buyStock, so these holdings cost no cash and use up no quota.
    addToHolding(player, stock, dice.between(3, 15) * 100, price);
  }
});
