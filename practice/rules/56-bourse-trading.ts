/*
 * Shows the bourse to players and handles their orders. During trading hours a new order is first
 * matched against other players' standing orders, then against the rivals' best offer, which is
 * worked out from the market price and its spread; an order that finds neither stays in the
 * trader's list. A recurring job later fills standing orders that are old enough and close enough
 * to the market. A buyer's cash and daily quota are taken when the order is placed, so cancelling
 * has to return them.
 */
import { BourseStockType, BourseTradeType } from '../../src/market/bourse/bourseTypes.ts';
import {
  dayOf,
  every,
  give,
  kindOf,
  MoneyEvent,
  on,
  pageOf,
  pay,
  type Player,
  refuse,
  type World,
} from '../kit/index.ts';
import {
  bourseSetting,
  issuerOf,
  isTradingAt,
  listedCompanies,
  listing,
  newsOf,
  rangeOf,
  rivalGrades,
  spreadAt,
  tradingDay,
} from '../market/listing.ts';
import {
  boughtToday,
  costOf,
  dropOrder,
  fill,
  holdingOf,
  ordersOn,
  positionIn,
  REASON,
  tellRecord,
  titleOf,
  trader,
} from '../market/orders.ts';
import { wornFrame } from '../role/frames.ts';

const { Buy, Sell } = BourseTradeType;
const TEXT = { ownStock: 420716, quota: 420719, limit: 420720, buyPrice: 420753, sellPrice: 420754, quantity: 56014 };
/** Rivals take an order that has stood so many seconds, unless it is further than this from the market. */
const PATIENCE = { seconds: 25, reach: 0.03 };

function faceOf(issuer: Player) {
  const { rid, nick, head } = issuer.role;
  const { code: stock_code, plate } = listing(issuer);
  return { rid, head, hanger_id: wornFrame(issuer), stock_name: nick, stock_code, plate };
}

function variationOf(player: Player, issuer: Player) {
  const stock_id = issuer.role.rid;
  const stock_price = tradingDay(issuer, player.seconds).price;
  return {
    stock_id,
    stock_price,
    position: positionIn(player, issuer),
    order: Number(ordersOn(player, stock_id).length > 0),
  };
}

/**
 * Rivals are left out because their side of the book comes from rivalGrades and bestOffer. Each
 * order keeps its owner with it, since a deal between players must fill both sides.
 */
const playersOrders = (world: World, stockId: number) =>
  world.companies
    .filter((company) => kindOf(company) !== 'rival')
    .flatMap((owner) => ordersOn(owner, stockId).map((order) => ({ owner, order })));

/** The player's own standing in a stock, and its book with all players' orders in it. */
function standingIn(player: Player, issuer: Player, marketPrice: number) {
  const holding = holdingOf(player, issuer.role.rid);
  const stock_orders = ordersOn(player, issuer.role.rid).map(({ order_id, type, price, num }) => ({
    order_id,
    type,
    price,
    num,
  }));
  const buySellGrades = rivalGrades(marketPrice, player.seconds);
  for (const { type, price, num } of playersOrders(player.world, issuer.role.rid).map(({ order }) => order)) {
    // Orders at the same side and price are merged into one grade: 50 shares offered by rivals and
    // 30 by a player show as 80. The grade is changed in place, so rivalGrades has to return fresh
    // objects on each call. Unmatched prices go to the end, which leaves the list unsorted.
    const grade = buySellGrades.find((one) => one.type === type && one.price === price);
    if (grade) grade.num += num;
    else buySellGrades.push({ type, price, num });
  }
  // The cost price is the average paid per share, rounded: a cost of 10000 for 300 shares gives
  // 33. Without a holding it is 0.
  return {
    stock_orders,
    buySellGrades,
    position: positionIn(player, issuer),
    financing_shares: listing(issuer).financed,
    cost_price: holding ? Math.round(holding.cost / holding.shares) : 0,
  };
}

on('GReqListingStockInfos', ({ plate, self, page, page_size }, player, world) => {
  // A plate of 0 or none at all lets every plate through.
  const issuers = listedCompanies(world).filter(
    (issuer) =>
      (!plate || listing(issuer).plate === plate) && (self !== BourseStockType.Mine || positionIn(player, issuer) > 0),
  );
  // The client counts pages from 1 and pageOf from 0. The total in the reply covers the whole
  // filtered list, not just this page.
  const listingReviewInfoses = pageOf(issuers, page - 1, page_size).list.map((issuer) => {
    const { open, close } = tradingDay(issuer, player.seconds);
    return { ...faceOf(issuer), ...variationOf(player, issuer), open_price: open, close_price: close };
  });
  return { listingReviewInfoses, total: issuers.length };
});

on('GReqAllBourseStockVaryInfo', (_, player, world) => ({
  infos: listedCompanies(world).map((issuer) => variationOf(player, issuer)),
}));

on('GReqListingStockDetail', ({ stock_id }, player, world) => {
  const issuer = issuerOf(world, stock_id);
  const day = tradingDay(issuer, player.seconds);
  // Built once and passed on, so the highest and lowest price come from the same line that the
  // client draws.
  const stockLinePrices = day.line();
  const { high, low } = rangeOf(day, stockLinePrices);
  return {
    ...faceOf(issuer),
    ...standingIn(player, issuer, day.price),
    now_price: day.price,
    open_price: day.open,
    close_price: day.close,
    max_price: high,
    min_price: low,
    stockLinePrices,
    bourse_news_config_id: newsOf(day),
  };
});

on('GReqLatestPriceVary', ({ stock_id }, player, world) => {
  const issuer = issuerOf(world, stock_id);
  const { price, newest } = tradingDay(issuer, player.seconds);
  return { ...standingIn(player, issuer, price), stock_price: price, stock_line_price: newest };
});

/** Where the rivals' side of the book begins. */
function bestOffer(player: Player, stockId: number, type: BourseTradeType): number {
  const { price } = tradingDay(issuerOf(player.world, stockId), player.seconds);
  // A buyer pays the spread on top and a seller loses it: at a price of 1000 with a spread of 5,
  // buying costs 1005 and selling brings 995.
  return price + (type === Buy ? 1 : -1) * spreadAt(price);
}

/** How much of the best offer an order falls short by; nothing or less when it meets it. */
const shortfall = (type: BourseTradeType, price: number, offer: number): number =>
  (type === Buy ? offer - price : price - offer) / offer;

function commitToBuy(player: Player, stockId: number, price: number, shares: number): void {
  const { BuyStockPerDay, StockHoldingNum } = titleOf(player);
  const { holdings, orders } = trader(player);
  // Counts different stocks, whether held or merely on order, with the new one included. With a
  // limit of 3, holding A and B and an order for C, more of A is still allowed while D would be
  // the fourth and is refused.
  const stocks = new Set([...holdings, ...orders].map(({ stock_id }) => stock_id)).add(stockId);
  // The quota is used up on placing an order, not on filling it.
  if ((boughtToday(player).shares += shares) > BuyStockPerDay) refuse(TEXT.quota);
  if (stocks.size > StockHoldingNum) refuse(TEXT.limit);
  pay(player, { cash: costOf(price, shares) }, MoneyEvent.BourseBuy);
}

on('GReqBuySellStockForClient', ({ stock_id, price, num, type: side }, player, world) => {
  const type = side === Sell ? Sell : Buy;
  const issuer = issuerOf(world, stock_id);
  if (issuer === player) refuse(TEXT.ownStock);
  // The limit is set in whole units and prices are in hundredths. The negated form also refuses a
  // NaN price.
  if (!(price > 0 && price <= 100 * bourseSetting('Max_Buy_Price')))
    refuse(type === Buy ? TEXT.buyPrice : TEXT.sellPrice);
  if (!(num > 0)) refuse(TEXT.quantity);
  // One open order per stock, so no earlier sell order of the player can lay claim to the shares
  // checked below.
  if (ordersOn(player, stock_id).length) refuse('refused.orderOpen');
  if (type === Buy) commitToBuy(player, stock_id, price, num);
  else if (num > positionIn(player, issuer)) refuse('refused.tooFewShares');

  const order = { order_id: world.newId(), stock_id, type, price, num, placed: player.seconds };
  const offer = bestOffer(player, stock_id, type);
  if (isTradingAt(player.seconds)) {
    // Takes the first order that fits, not the cheapest. It must belong to someone else, be on the
    // other side, have exactly the same number of shares, as orders are not split, and ask no more
    // than a buyer bids or bid no less than a seller asks.
    const [deal] = playersOrders(world, stock_id).filter(
      ({ owner, order: other }) =>
        owner !== player && other.type !== type && other.num === num && shortfall(type, price, other.price) <= 0,
    );
    // Players deal with each other where neither gets more from a rival.
    if (deal && shortfall(type, deal.order.price, offer) >= 0) {
      // Both sides settle at the standing order's price. Take a buyer bidding 1010 while rivals
      // offer 1005: a standing sale at 1003 is dealt at 1003, but one at 1007 is passed over and
      // the rivals sell at 1005.
      fill(deal.owner, deal.order, deal.order.price);
      return fill(player, order, deal.order.price);
    }
    // A bid above the offer gives a negative shortfall and is filled at the offer, not at the
    // higher bid. A bid of 1000 against 1005 falls short by about 0.005 and has to wait.
    if (shortfall(type, price, offer) <= 0) return fill(player, order, offer);
  }
  trader(player).orders.push(order);
  tellRecord(player);
});

on('GReqCancelOrderForClient', ({ id }, player) => {
  const order = trader(player).orders.find(({ order_id }) => order_id === id) ?? refuse('refused.orderGone');
  dropOrder(player, order);
  // A sell order took no cash and no quota, so there is nothing to return.
  if (order.type === Sell) return;
  give(player, { cash: costOf(order.price, order.num) }, REASON.returned);
  // The quota belongs to one day, so an order from an earlier day must not lower today's count.
  if (dayOf(order.placed) === dayOf(player.seconds)) boughtToday(player).shares -= order.num;
  tellRecord(player);
});

every('bourse-orders', 10, (player) => {
  // The filter makes a separate array, so orders leaving the trader's list during the loop do not
  // cause others to be skipped.
  const ripe = trader(player).orders.filter(({ placed }) => player.seconds >= placed + PATIENCE.seconds);
  if (!ripe.length || !isTradingAt(player.seconds)) return;
  for (const order of ripe) {
    const offer = bestOffer(player, order.stock_id, order.type);
    const short = shortfall(order.type, order.price, offer);
    // With an offer of 1000, a waiting bid of 980 falls short by 0.02 and is filled at its own
    // 980, while 960 falls short by 0.04 and keeps waiting. A bid of 1010 is filled at 1000.
    if (short <= PATIENCE.reach) fill(player, order, short > 0 ? order.price : offer);
  }
});

on('GReqBourseExchangeRecord', (_, player) => ({ records: trader(player).records }));
