/*
 * Runs the trade in goods: harbour offers, loading and delivery, the warehouse, and a shop that
 * takes friendliness as payment. Cargo enters a boat through stow, from a harbour or from the
 * warehouse, and leaves it through takeOff, for delivery or storage. Unit prices are carried along
 * as weighted averages. Delivery turns cargo into cash and, for legal goods, into friendliness
 * with that harbour, which its shop then spends.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { SecretarySkill } from '../../src/core/shared/secretaryTypes.ts';
import { TradeDialogButtomType, TradeGoodsState, TradeGoodsType } from '../../src/trade/tradeTypes.ts';
import { boostOf } from '../activity/sales.ts';
import {
  corner,
  DAY,
  diceFor,
  every,
  exchangeRate,
  give,
  happened,
  MoneyEvent,
  moneyOf,
  on,
  pay,
  type Player,
  refuse,
  table,
} from '../kit/index.ts';
import { clearRedPoint } from '../redPoints.ts';
import { hasSkill, skillValueOf } from '../secretary/skills.ts';
import { openTasks, stateOf } from '../task/progress.ts';
import { type Boat, boatType, dockedBoat, fleet, warehouse, warehouseHarbour, warehouseRow } from '../trade/fleet.ts';
import { goodsRow, harbourAt, harbourList, priceAt, standing } from '../trade/harbours.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** Counts the cash that a delivery brought. */
    shipIncome: { count: number };
  }
}

const { TGT_SELLSMUGGLED, TGT_PURCHASE } = TradeGoodsType;
const WINDFALL_CHANCE = 0.12;
const KEPT_EXCHANGES = 50;

// ── Offers ─────────────────────────────────────────────────────────────────────────────────────────────────────────

/** Until when the offers hold that the player knows; 0 while he has never asked. */
const knownOffers = corner('harbour-offers', () => ({ until: 0 }));

/**
 * Both the request and the timed push go through here, so the stored time belongs to the offers
 * the player was last told.
 */
function offersToTell(player: Player) {
  const offers = harbourList(player);
  knownOffers(player).until = offers.end_time;
  return offers;
}

on('GReqTradeHarbourList', (_, player) => {
  clearRedPoint(player, RedPointType.Travel);
  return offersToTell(player);
});

every('harbour-offers', 5, (player) => {
  const { until } = knownOffers(player);
  // An until of 0 keeps the push from players who have not asked for offers yet.
  if (until && until <= player.seconds) player.push('GResTradeHarbourList', offersToTell(player));
});

// ── The hold ───────────────────────────────────────────────────────────────────────────────────────────────────────

/** A beginner trades at a tenth of the listed prices. */
function priceShare(player: Player): number {
  // Having an unfinished shipIncome task is what makes a beginner. Buying and delivering both use
  // this share, so costs and takings shrink alike: 10 units listed at 200 cost 200 instead of
  // 2000.
  return openTasks(player).some((task) => task.Key === 'shipIncome' && !stateOf(player, task).state) ? 0.1 : 1;
}

/**
 * Ten units at 50 joined by thirty at 70 give (500 + 2100) / 40 = 65. With a count of 0 the old
 * price has no weight. The two counts must not both be 0.
 */
const average = (price: number, count: number, addedPrice: number, added: number): number =>
  Math.round((price * count + addedPrice * added) / (count + added));

/**
 * Loads goods from either source and returns the part of the reply that both handlers share. The
 * checks come before the first write to the boat.
 */
function stow(player: Player, boat: Boat, goods_id: number, goods_type: number, count: number, price: number) {
  const { Capacity, HoldTime } = boatType(boat.boat_id);
  if (HoldTime && boat.hold_time_end <= player.seconds) refuse('refused.leaseOver');
  // The type has to match as well as the goods, so smuggled and legal units of the same goods do
  // not mix.
  if (boat.goods_num && (boat.goods_id !== goods_id || boat.goods_type !== goods_type)) refuse('refused.oneCargo');
  if (!(count > 0)) refuse('refused.noCargo');
  if (boat.goods_num + count > Capacity) refuse('refused.holdFull');
  // Must run before goods_num grows, since the old count is the weight of the old price. The
  // original price is set too, because a departure adds its freight to that one.
  boat.goods_price = boat.goodsOriginalPrice = average(boat.goods_price, boat.goods_num, price, count);
  // Loading more sets the time anew, counted from the latest load.
  boat.loading_time_end = player.seconds + goodsRow(goods_id).LoadingTime;
  Object.assign(boat, { goods_id, goods_type, goods_num: boat.goods_num + count });
  return { boat_id: boat.boat_id, loading_time_end: boat.loading_time_end, change_goods_price: boat.goods_price };
}

/** Gives the cargo as it was. */
function takeOff(boat: Boat, count: number): Boat {
  // Written as a negation so that a missing count or NaN is refused too.
  if (!(count > 0) || count > boat.goods_num) refuse('refused.noCargo');
  // Callers still need the goods and their type, which an emptied boat loses two lines on.
  const before = { ...boat };
  boat.goods_num -= count;
  // The old price may stay behind, because with no units left it carries no weight in the next
  // average.
  if (!boat.goods_num) Object.assign(boat, { goods_id: 0, goods_type: 0, goods_cost: 0 });
  return before;
}

on('GReqTradeBoatBuyGoods', ({ boat_id, goods_id, goods_type, goods_num }, player) => {
  const boat = dockedBoat(player, boat_id);
  // This type stands for the price a harbour pays on delivery, so it cannot be loaded as cargo.
  if (goods_type === TGT_PURCHASE) refuse('refused.notTraded');
  const price = priceAt(player, boat.end_harbour, goods_id, goods_type);
  const loaded = stow(player, boat, goods_id, goods_type, goods_num, price);
  // Adds up the full listed price, while the payment below applies the beginner's share.
  boat.goods_cost += price * goods_num;
  pay(player, { cash: Math.round(price * goods_num * priceShare(player)) }, MoneyEvent.BuyTradeGoods);
  return { ...loaded, goods_type };
});

/**
 * The skill value is in thousandths: 50 adds 5 percent.
 */
const secretaryBonus = (player: Player): number =>
  hasSkill(player, SecretarySkill.Trade) ? skillValueOf(SecretarySkill.Trade) / 1000 : 0;

on('GReqTradeBoatDeliverGoods', ({ boat_id, goods_num }, player, { dice }) => {
  const boat = dockedBoat(player, boat_id);
  const { goods_id, goods_type, end_harbour: harbour_id } = takeOff(boat, goods_num);
  const price = priceAt(player, harbour_id, goods_id, TGT_PURCHASE);
  const { friendly } = standing(player);
  // The harbour's figure is a percentage, so 30 means a chance of 0.3. Legal goods skip the roll.
  const isSeized =
    goods_type === TGT_SELLSMUGGLED && dice.chance(harbourAt(harbour_id, player.seconds).investigate / 100);
  const { TOS_UNTRATED, TOS_DILIVEROED, TOS_SMUGGLING } = TradeGoodsState;
  const good_state = isSeized ? TOS_UNTRATED : goods_type === TGT_SELLSMUGGLED ? TOS_SMUGGLING : TOS_DILIVEROED;
  // In thousandths: 1000 pays the plain worth, 2000 doubles it, and a seized cargo brings nothing.
  const earnings_rate = isSeized ? 0 : dice.chance(WINDFALL_CHANCE) ? 2000 : 1000;
  const order = fleet(player).orders.find((one) => one.boat_id === boat_id);
  // A boat that has not sailed yet may have no order.
  if (order) order.state = good_state;
  boat.goods_cost = 0;
  if (!isSeized) {
    // Ten units at 300 with a bonus of 0.05 are worth 3150, and a windfall makes that 6300. The
    // sales boost is worked out from this rounded sum and added on top.
    const worth = price * goods_num * priceShare(player) * (1 + secretaryBonus(player));
    const earned = Math.round((worth * earnings_rate) / 1000);
    const cash = earned + boostOf(player, 'TradeAddition', earned);
    // Friendliness comes for full lots: with 100 units to a lot and 2 points for each, 250 units
    // bring 4 points and the last 50 count for nothing.
    const { Value1: units, Value2: points } = exchangeRate('TradeFirendlyDegree_Goods');
    // Contraband makes no friends.
    if (good_state === TOS_DILIVEROED)
      friendly[harbour_id] = (friendly[harbour_id] ?? 0) + Math.floor(goods_num / units) * points;
    give(player, { cash }, MoneyEvent.DeliverTradeGoods);
    // Reported once the cash is settled, so a task that this completes does not change the price
    // share of the same delivery.
    happened(player, 'shipIncome', { count: cash });
  }
  return { boat_id, harbour_id, good_state, earnings_rate, change_friendly: friendly[harbour_id] ?? 0 };
});

// ── The warehouse ──────────────────────────────────────────────────────────────────────────────────────────────────

function boatAtWarehouse(player: Player, id: number): Boat {
  const boat = dockedBoat(player, id);
  return boat.end_harbour === warehouseHarbour() ? boat : refuse('refused.noWarehouse');
}

on('GReqTradeStorehouse', (_, player) => warehouse(player));

on('GReqTradeUpgradeStorehouse', ({ money_type }, player) => {
  // The row of the new level holds the price: going from 2 to 3 costs what row 3 asks. Past the
  // top level there is no row.
  const { NeedSilver, NeedGold } = warehouseRow(++warehouse(player).level) ?? refuse('refused.warehouseTop');
  const price = { [TradeDialogButtomType.TDBT_SILVER]: NeedSilver, [TradeDialogButtomType.TDBT_GOLD]: NeedGold }[
    money_type
  ];
  pay(player, moneyOf(money_type, price ?? refuse('refused.boatMoney')), MoneyEvent.UpgradeWarehouse);
  return {};
});

on('GReqTradeBoatLoadGoods', ({ boat_id, goods_id, goods_type, goods_num }, player) => {
  const boat = boatAtWarehouse(player, boat_id);
  const store = warehouse(player);
  const stock = store.list.find((one) => one.goods_id === goods_id && one.type === goods_type);
  if (!stock || stock.number < goods_num) return refuse('refused.noCargo');
  stock.number -= goods_num;
  // Drops used-up entries from the list; the entry found above still supplies its price to stow.
  store.list = store.list.filter(({ number }) => number);
  return stow(player, boat, goods_id, goods_type, goods_num, stock.goods_price);
});

on('GReqTradeBoatUnloadGoods', ({ boat_id, goods_num }, player) => {
  const { rid, goods_id, goods_type: type, goods_price } = takeOff(boatAtWarehouse(player, boat_id), goods_num);
  const { list, level } = warehouse(player);
  // Capacity is shared by all goods: with 250 units stored and room for 300, unloading 60 is
  // refused.
  const stored = list.reduce((sum, { number }) => sum + number, 0);
  if (stored + goods_num > warehouseRow(level)!.Capacity) refuse('refused.warehouseFull');
  let stock = list.find((one) => one.goods_id === goods_id && one.type === type);
  // Starts at 0 units, so the averaging below yields the cargo's own price and serves new and
  // known goods alike.
  if (!stock) list.push((stock = { rid, goods_id, type, goods_price, number: 0 }));
  stock.goods_price = average(stock.goods_price, stock.number, goods_price, goods_num);
  stock.number += goods_num;
  return { boat_id, change_goods_price: stock.goods_price };
});

// ── The harbour's shop ─────────────────────────────────────────────────────────────────────────────────────────────

const shopOf = (harbour: number) =>
  table('TradeHarbourShop').find(({ TypeId }) => TypeId === harbour) ?? refuse('refused.notTraded');

on('GReqExchangeItem', ({ harbour_id }, player) => {
  const { ItemId: item_id, NeedFriendlyDegree } = shopOf(harbour_id);
  const known = standing(player);
  // Friendliness is spent, not just required: 120 points less a price of 100 leave 20, and an
  // exact match leaves 0.
  const change_friendly = (known.friendly[harbour_id] ?? 0) - NeedFriendlyDegree;
  if (change_friendly < 0) refuse('refused.friendliness');
  known.friendly[harbour_id] = change_friendly;
  // The limit spans all harbours, so exchanges in one can push out older ones made in another.
  known.exchanges = [...known.exchanges, { harbour_id, time: player.seconds }].slice(-KEPT_EXCHANGES);
  give(player, { item: [{ id: item_id, num: 1 }] }, MoneyEvent.DeliverTradeGoods);
  return { harbour_id, change_friendly, item_id, number: 1 };
});

on('GReqTradeExchangeItemList', ({ harbour_id }, player, { rivals }) => {
  const item_id = shopOf(harbour_id).ItemId;
  // Dice made from the harbour alone give it the same customers on every request while the rivals
  // stay the same. Their number follows from the id too: harbour 3 shows up to 2, harbour 7 none.
  const dice = diceFor('harbour-shop', harbour_id);
  // Some harbours have had no customer yet.
  const others = dice.shuffled(rivals).slice(0, (harbour_id * 3) % 7);
  const list = [
    ...others.map(({ role }) => ({ nick: role.nick, time: player.seconds - dice.between(DAY, 9 * DAY) })),
    ...standing(player)
      .exchanges.filter((one) => one.harbour_id === harbour_id)
      .map(({ time }) => ({ nick: player.role.nick, time })),
  ];
  return { list: list.map((one) => ({ ...one, item_id })).sort((a, b) => a.time - b.time) };
});
