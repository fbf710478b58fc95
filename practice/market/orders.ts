// What a company holds, orders and has earned on the bourse. Prices and costs are in hundredths.
import type { BourseOrder, BourseTradeRecord } from '../../data/schema/messages.d.ts';
import { BourseTradeType } from '../../src/market/bourse/bourseTypes.ts';
import { corner, daily, give, HOUR, midnight, type Player, type Row, share, table } from '../kit/index.ts';
import { isListed, issuerOf, levelOf, listedCompanies, listing, listingShare, rangeOf, tradingDay } from './listing.ts';

const { Buy, Sell } = BourseTradeType;
const RECORDS_KEPT = 50;

/** Lines of the money log that only the server names. */
export const REASON: Record<'sold' | 'returned' | 'raised' | 'gift', number> = {
  sold: 56004,
  returned: 56005,
  raised: 56006,
  gift: 56007,
};

export interface Order extends BourseOrder {
  stock_id: number;
  placed: number;
}

export const trader = corner('trader', () => ({
  titleLv: 1,
  title_bag_st: 0,
  profit: 0,
  holdings: [] as { stock_id: number; shares: number; cost: number }[],
  orders: [] as Order[],
  records: [] as BourseTradeRecord[],
}));

/** An order counts from the moment it is placed. */
export const boughtToday = daily('bourse-quota', () => ({ shares: 0 }));

export const titleOf = (player: Player): Row<'BourseTitle'> => table('BourseTitle')[trader(player).titleLv - 1];

export const holdingOf = (player: Player, stockId: number) =>
  trader(player).holdings.find(({ stock_id }) => stock_id === stockId);

export const ordersOn = (player: Player, stockId: number): Order[] =>
  trader(player).orders.filter(({ stock_id }) => stock_id === stockId);

/** The founder keeps a part of the own stock. */
export const positionIn = (player: Player, issuer: Player): number =>
  issuer === player ? levelOf(player).StockPersonalNum : (holdingOf(player, issuer.role.rid)?.shares ?? 0);

/** Cash is whole: a buyer pays the odd hundredths, a seller goes without them. */
export const costOf = (price: number, shares: number): number => Math.ceil((price * shares) / 100);
const proceedsOf = (price: number, shares: number): number => Math.floor((price * shares) / 100);

export function listingRecord(player: Player) {
  const own = listing(player);
  const { titleLv, title_bag_st, profit } = trader(player);
  const record = {
    status: own.status,
    time: own.time,
    titleLv,
    title_bag_st,
    profit,
    today_buy_stock: boughtToday(player).shares,
  };
  if (!isListed(player)) return record;
  const day = tradingDay(player, player.seconds);
  const { high, low } = rangeOf(day, day.line());
  own.highest = Math.max(own.highest, high);
  return {
    ...record,
    stock_id: player.role.rid,
    stock_code: own.code,
    plate: own.plate,
    stock_level: own.level,
    stock_price: day.price,
    highest_price: own.highest,
    minimum_price: Math.min(low, own.issuePrice),
  };
}

/** Always whole: a request that is waiting takes the push for its answer. */
export const tellRecord = (player: Player): void => player.push('GResCompanyListingInfo', listingRecord(player));

function noteTrade(player: Player, issuer: Player, trade: Omit<BourseTradeRecord, 'stock_name' | 'stock_code'>): void {
  const { records } = trader(player);
  records.unshift({ ...trade, stock_name: issuer.role.nick, stock_code: listing(issuer).code });
  records.splice(RECORDS_KEPT);
}

export function dropOrder(player: Player, { order_id }: Order): void {
  trader(player).orders = trader(player).orders.filter((order) => order.order_id !== order_id);
}

function addShares(player: Player, stock_id: number, shares: number, price: number): void {
  if (!holdingOf(player, stock_id)) trader(player).holdings.push({ stock_id, shares: 0, cost: 0 });
  const holding = holdingOf(player, stock_id)!;
  holding.shares += shares;
  holding.cost += shares * price;
}

/** Carries an order out at that price. A buyer has paid his own price already, and gets the difference back. */
export function fill(player: Player, order: Order, price: number): void {
  const { stock_id, type, num } = order;
  const account = trader(player);
  const difference = type === Buy ? costOf(order.price, num) - costOf(price, num) : 0;
  if (type === Buy) {
    addShares(player, stock_id, num, price);
    give(player, { cash: difference }, REASON.returned);
  } else {
    const holding = holdingOf(player, stock_id)!;
    const cost = Math.round((holding.cost * num) / holding.shares);
    holding.shares -= num;
    holding.cost -= cost;
    account.holdings = account.holdings.filter(({ shares }) => shares > 0);
    account.profit += price * num - cost;
    give(player, { cash: proceedsOf(price, num) }, REASON.sold);
  }
  dropOrder(player, order);
  const trade = { time: player.seconds, type, num, stock_price: price, difference_status: Number(difference > 0) };
  noteTrade(player, issuerOf(player.world, stock_id), trade);
  tellRecord(player);
  player.push('GResNewTransactionSuccessInfo', { status: 1 });
}

/** Investors take up whatever has been issued and is not the founder's. */
export function raiseCapital(player: Player): void {
  const { StockIssueNum, StockPersonalNum } = levelOf(player);
  const num = StockIssueNum - StockPersonalNum - listing(player).financed;
  const { price } = tradingDay(player, player.seconds);
  listing(player).financed += num;
  give(player, { cash: proceedsOf(price, num) }, REASON.raised);
  noteTrade(player, player, { time: player.seconds, type: Sell, num, stock_price: price, difference_status: 0 });
}

/** The tycoon has traded for a while, and has earned the next title. */
export const traderShare = share('trader', [listingShare], (player, { kind, dice }) => {
  if (kind !== 'tycoon') return;
  Object.assign(trader(player), { titleLv: 3, profit: 418_650_000 });
  for (const [n, issuer] of listedCompanies(player.world).slice(1, 4).entries()) {
    const time = midnight(player.seconds, n - 4) + (10 + n) * HOUR + dice.between(0, HOUR);
    const [stock_price, num] = [tradingDay(issuer, time).price, 10_000 * dice.between(3, 12)];
    addShares(player, issuer.role.rid, num, stock_price);
    noteTrade(player, issuer, { time, type: Buy, num, stock_price, difference_status: n % 2 });
  }
});
