/*
 * Runs the stock market for a player: lists and price lines, buying and selling, the purchase
 * quota and the stock his assistant follows. Trades name the moment of the quote they rely on, and
 * tradingPrice turns that moment into a price. While the guide's task is open, scripted prices and
 * a raised quota apply instead; buying and then selling the guided stock moves the player through
 * that state, which is kept in his portfolio.
 */
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import {
  guidedUnits,
  placeInRange,
  quotaStep,
  scriptedPrices,
  stockGuide,
  wireScale,
} from '../../src/market/stocks/prices.ts';
import { boostOf } from '../activity/sales.ts';
import { give, happened, MoneyEvent, on, pay, type Player, refuse, table, tally } from '../kit/index.ts';
import { buyStock, holdingOf, portfolio, quota, quotaOf } from '../market/portfolio.ts';
import { newsAt, pointSeconds, quote, type Stock } from '../market/quotes.ts';
import { secretarySkills } from '../secretary/skills.ts';
import { progress } from '../task/progress.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** Counts the cash that a sale has gained. */
    stockIncome: { count: number };
  }
}

/** Enough to fill the chart. */
const LINE_POINTS = 64;
/** For so many points a quote can still be traded at. */
const QUOTE_LIFE = 3;

const stockOf = (id: number): Stock =>
  table('Stock').find(({ StockId }) => StockId === id) ?? refuse('refused.noStock');

/**
 * Used where a player trades or follows a stock. The price line uses stockOf instead, so it also
 * answers for stocks above his company's level.
 */
function openStock(player: Player, id: number): Stock {
  const stock = stockOf(id);
  return stock.OpenLevel <= player.role.company_level ? stock : refuse('refused.noStock');
}

/** Whether the guide's task is open and unfinished. */
function isGuided(player: Player): boolean {
  // The guide counts as open once its preceding task is claimed, and ends with the guided sale or
  // with the first stock income ever tallied.
  const task = table('TaskNew').find(({ TaskId }) => Number(TaskId) === stockGuide);
  if (!task || portfolio(player).first_buy_stock || tally(player, 'stockIncome').ever) return false;
  return progress(player).claimed.includes(Number(task.PreId));
}

/** The client shows the guide's prices then. */
const isScripted = (player: Player, { StockId }: Stock): boolean =>
  isGuided(player) && [0, StockId].includes(portfolio(player).first_buy_stockid);

/** The guide's purchase can be made whatever has been bought today. */
function quotaNow(player: Player) {
  const own = quotaOf(player);
  // The raised quota lasts only until the guided purchase has recorded its stock. After that the
  // day's own left_times applies again.
  const isAwaited = isGuided(player) && !portfolio(player).first_buy_stockid;
  return isAwaited ? { ...own, left_times: Math.max(own.left_times, guidedUnits) } : own;
}

function tradingPrice(player: Player, stock: Stock, quotedAt: number): number {
  // Before a guided purchase is recorded each stock takes this branch, and afterwards only the
  // recorded one. The quote's age is not checked here.
  if (isScripted(player, stock)) {
    return scriptedPrices(table('GuideStockFalse'), stock, portfolio(player).first_buy_stockid > 0).at(-1)!;
  }
  const age = player.seconds - quotedAt;
  // A quote from the future is refused as well as an old one. If a point lasted 20 seconds, an age
  // of 60 would pass and 61 would not.
  if (age < 0 || age > QUOTE_LIFE * pointSeconds()) refuse('refused.staleQuote');
  return quote(stock, quotedAt).price;
}

on('GReqStockList', (_, player) => ({
  ...quotaNow(player),
  list: table('Stock').map((stock) => {
    // The second quote is one point older, and the sign of the difference becomes -1, 0 or 1.
    const [now, before] = [0, pointSeconds()].map((ago) => quote(stock, player.seconds - ago));
    return {
      stock_id: stock.StockId,
      ...holdingOf(player, stock),
      ...now,
      price_change: Math.sign(now.price - before.price),
      follow: Number(portfolio(player).followed === stock.StockId),
    };
  }),
}));

on('GReqStockPriceList', ({ stock_id }, player) => {
  const stock = stockOf(stock_id);
  const step = pointSeconds();
  // The quotes are taken from now backwards and then reversed, so the line runs from oldest to
  // newest and its last entry is the present price.
  const stocks = Array.from({ length: LINE_POINTS }, (_, n) => quote(stock, player.seconds - n * step)).reverse();
  const price = isScripted(player, stock) ? tradingPrice(player, stock, player.seconds) : stocks.at(-1)!.price;
  // The higher it stands, the likelier it falls.
  const down_rate = 100 + 10 * Math.round(80 * placeInRange(stock, price / wireScale));
  // The two rates add up to 1000. A place of 0.5 in the range gives 100 + 10 * 40 = 500 for each,
  // and a place of 1 gives 900 down and 100 up.
  return { stocks, ...holdingOf(player, stock), ...quotaNow(player), up_rate: 1000 - down_rate, down_rate };
});

on('GReqStockNewPrice', () => ({}));

on('GReqStockBoardList', (_, player) => ({ list: newsAt(player.seconds) }));

on('GReqStockBuy', ({ stock_id, buy_time, buy_number }, player) => {
  const stock = openStock(player, stock_id);
  // Written as a negated comparison so that a missing or NaN number is refused too.
  if (!(buy_number > 0) || buy_number > quotaNow(player).left_times) refuse('refused.stockQuota');
  buyStock(player, stock, buy_number, tradingPrice(player, stock, buy_time));
  // This must follow the pricing above, since the scripted price depends on whether a stock has
  // been recorded yet.
  if (isScripted(player, stock)) portfolio(player).first_buy_stockid = stock_id;
  return { stock_id, ...holdingOf(player, stock) };
});

on('GReqStockSell', ({ stock_id, sell_time, sell_number }, player) => {
  const stock = openStock(player, stock_id);
  const { hold_number, total_cost } = holdingOf(player, stock);
  if (!(sell_number > 0) || sell_number > hold_number) refuse('refused.stockHolding');
  const price = sell_number * tradingPrice(player, stock, sell_time);
  // The cost leaves in proportion to the units sold. From 10 units that cost 1000, selling 3 takes
  // 300 with it and leaves 7 units at 700.
  const cost = Math.round(total_cost * (sell_number / hold_number));
  // The boost is worked out from the gain over cost, not from the whole takings.
  const cash = price + boostOf(player, 'StockAddition', price - cost);
  const left = { hold_number: hold_number - sell_number, total_cost: total_cost - cost };
  portfolio(player).holdings[stock_id] = left;
  // Setting this ends the guide, so it has to wait until the scripted price has been used.
  if (isScripted(player, stock)) portfolio(player).first_buy_stock = 1;
  give(player, { cash }, MoneyEvent.SellStock);
  // Only a profit is counted; a sale at or below cost reports nothing.
  if (cash > cost) happened(player, 'stockIncome', { count: cash - cost });
  return { ...left, earnings_rate: Math.round((1000 * (cash - cost)) / cost) };
});

on('GReqStockBuyQuota', ({ config_level, buy_type }, player) => {
  const step = table('StockBuyLimit').find(({ BuyMax }) => BuyMax === config_level);
  // The quota rises one quotaStep at a time, so a player can neither skip a step nor buy one
  // twice.
  if (!step || config_level !== quota(player).level + quotaStep) refuse('refused.quotaStep');
  const price = buy_type === MoneyTypeConfig.MTC_SILVER ? { silver: step.NeedSilver } : { gold: step.NeedGold };
  pay(player, price, MoneyEvent.BuyQuatoTimes);
  quota(player).level = config_level;
  return quotaNow(player);
});

on('GReqAssistantStockSet', ({ stock_id }, player) => {
  if (!secretarySkills(player).owned.includes(SecretarySkill.Stock)) refuse('refused.noWatcher');
  portfolio(player).followed = openStock(player, stock_id).StockId;
  return {};
});

on('GReqAssistantStockCancel', ({ stock_id }, player) => {
  // Naming a stock that is not the followed one changes nothing, and 0 stands for following none.
  if (portfolio(player).followed === stock_id) portfolio(player).followed = 0;
  return {};
});
