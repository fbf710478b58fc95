/*
 * Sells boats, extends leases and sends boats on voyages with their cargo. A departure writes the
 * destination and arrival time into the boat at once and schedules the arrival, which later starts
 * the resupply, raises the red point and mails the player. The cargo stays in the boat's record,
 * and a new order replaces the boat's previous one.
 */
import { RedPointType } from '../../src/boot/main/RedPointType.ts';
import { TradeDialogButtomType, TradeGoodsState } from '../../src/trade/tradeTypes.ts';
import { unitFreight, voyageSeconds } from '../../src/trade/voyage.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { due, happened, MoneyEvent, moneyOf, MsgRule, on, pay, type Player, refuse, sendMail } from '../kit/index.ts';
import { raiseRedPoint } from '../redPoints.ts';
import { boatOf, boatType, dockedBoat, fleet, launch, voyages } from '../trade/fleet.ts';
import { distanceBetween, harbourAt, harbourRow } from '../trade/harbours.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    shipStart: { boat_id: number };
  }
}

const { TDBT_CASH, TDBT_SILVER, TDBT_GOLD } = TradeDialogButtomType;

on('GReqTradeBoatList', (_, player) => ({
  boat_list: fleet(player).boats.map((boat) => ({ ...boat, travel_count: voyages(player).of[boat.boat_id] ?? 0 })),
  order_list: fleet(player).orders,
}));

/**
 * A price of 0 is refused just like an unknown kind of money, so a boat cannot be had for nothing
 * in a currency it has no price in.
 */
function payForBoat(player: Player, id: number, money: number): void {
  const { NeedCash, NeedSilver, NeedGold } = boatType(id);
  const price = { [TDBT_CASH]: NeedCash, [TDBT_SILVER]: NeedSilver, [TDBT_GOLD]: NeedGold }[money];
  pay(player, moneyOf(money, price || refuse('refused.boatMoney')), MoneyEvent.BuyTradeBoat);
}

on('GReqTradeBuyBoat', ({ boat_id, money_type }, player) => {
  const { NeedVIP } = boatType(boat_id);
  if (fleet(player).boats.some((boat) => boat.boat_id === boat_id)) refuse('refused.boatOwned');
  if (player.role.vip_level < NeedVIP) refuse('refused.boatVip', NeedVIP);
  payForBoat(player, boat_id, money_type);
  launch(player, boat_id);
  return {};
});

on('GReqTradeContinBuyBoat', ({ boat_id, money_type }, player) => {
  const boat = boatOf(player, boat_id);
  // A HoldTime of 0 marks a boat without a lease, which leaves nothing to extend.
  const lease = boatType(boat_id).HoldTime || refuse('refused.noLease');
  payForBoat(player, boat_id, money_type);
  // Time left on the lease is kept, and a lapsed one counts from now. With a lease of 100 that
  // ends at 500, paying at 450 gives 600 and paying at 700 gives 800.
  boat.hold_time_end = Math.max(boat.hold_time_end, player.seconds) + lease;
  return {};
});

/** A voyage ends by the clock, whether or not anybody watches the map. */
const arrives = due('boat-arrives', (player, { boat_id }: { boat_id: number }) => {
  const boat = boatOf(player, boat_id);
  const port = boat.end_harbour;
  // Counts from the planned arrival, so the resupply lasts no longer if this runs late.
  boat.supply_time_end = boat.travel_time_end + harbourRow(port).SupplyTime;
  raiseRedPoint(player, RedPointType.Travel);
  sendMail(player, SecretaryType.RTradeBoatTravelEnd, {
    brief: [[MsgRule.Boat, boat_id]],
    detail: [
      [MsgRule.Boat, boat_id],
      [MsgRule.Harbour, port, port],
    ],
  });
});

on('GReqTradeBoatTravelStart', ({ boat_id, target_harbour_id: target }, player) => {
  const [boat, type, now] = [dockedBoat(player, boat_id), boatType(boat_id), player.seconds];
  const begun = voyages(player).of;
  if (boat.supply_time_end > now) refuse('refused.resupplying');
  // Counts and checks in one step: with three voyages allowed, the third makes the count 3 and
  // passes, a fourth makes it 4 and is refused.
  if ((begun[boat_id] = (begun[boat_id] ?? 0) + 1) > type.TradeTimesPerDay) refuse('refused.noVoyages');
  // Has to be measured before the boat's end_harbour is overwritten with the target below.
  const distance = distanceBetween(boat.end_harbour, target);
  const arrival = arrives.after(player, voyageSeconds(type, boat.goods_num, distance), { boat_id });
  // The lease has to last until the arrival; ending in that very second is enough.
  if (type.HoldTime && boat.hold_time_end < arrival) refuse('refused.leaseOver');
  const freight = unitFreight(type, distance);
  pay(player, { cash: freight * boat.goods_num }, MoneyEvent.TransportCost);
  const times = { travel_time_start: now, travel_time_end: arrival };
  Object.assign(boat, times, { start_harbour: boat.end_harbour, end_harbour: target });
  // Starts from the original price, so freight does not pile up over several voyages: goods bought
  // at 50 with a freight of 4 stand at 54, and after a next voyage with a freight of 6 at 56.
  boat.goods_price = boat.goodsOriginalPrice + freight;
  const { rid, goods_id, goods_price, goods_num } = boat;
  const new_order = {
    rid,
    boat_id,
    goods_id,
    goods_price,
    goods_num,
    create_time: now,
    state: TradeGoodsState.TOS_UNTRATED,
    harbour_id: target,
    harbour_investigate: harbourAt(target, now).investigate,
  };
  fleet(player).orders = [...fleet(player).orders.filter((order) => order.boat_id !== boat_id), new_order];
  happened(player, 'shipStart', { boat_id });
  return { boat_id, ...times, new_order };
});

on('GReqTradeBoatTravelEnd', ({ boat_id }, player) => ({
  supply_time_end: dockedBoat(player, boat_id).supply_time_end,
}));
