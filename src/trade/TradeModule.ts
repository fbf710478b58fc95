/*
 * Sends the requests that move cargo, sail boats and spend friendliness, and writes their answers
 * into the records that TradeData holds. Buying goods and setting sail also hand over a change of
 * the boat's record, while loading, unloading and selling touch the records only in their answers.
 * Quantities mostly come from the call's own arguments, and prices, times and states from the
 * answer. The answers look the boat up again by its id, because TradeData swaps its records for
 * new ones on a reload and drops them on clearing. An optional callback lets the caller redraw
 * once the records are up to date.
 */
import type { GResTradeExchangeItemList } from '../../data/schema/messages.d.ts';
import { IEffectType } from '../anim/celebration/IEffectType.ts';
import { atLogout } from '../core/atLogout.ts';
import { MoneyEvent } from '../core/MoneyEvent.ts';
import { MoneyManager } from '../core/MoneyManager.ts';
import { MoneyTypeConfig } from '../core/MoneyTypeConfig.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { amend } from '../net/amend.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { letGo } from '../net/holds.ts';
import { query, request } from '../net/request.ts';
import { TradeData } from './TradeData.ts';
import { type BoatRecord, TradeGoodsState, TradeGoodsType } from './tradeTypes.ts';

const [GOODS_BOUGHT, SET_SAIL, GOODS_STORED, EXCHANGED] = [106581, 106714, 106808, 106904];
/** Earnings come in thousandths of the price. */
const PLAIN_RATE = 1000;

type Done = () => unknown;

/** A map that has closed has taken the records with it; its answers still come. */
const boatOf = (id: number): BoatRecord | undefined => TradeData.boat_list[id];

/**
 * Taking more than is aboard leaves 0, not a negative number: 5 less 8 gives 0. An empty boat also
 * forgets what it carried and what that cost, but keeps its last price. Callers that still need
 * the kind of cargo must read it first.
 */
function takeOff(boat: BoatRecord, num: number): void {
  boat.goods_num = Math.max(0, boat.goods_num - num);
  if (!boat.goods_num) Object.assign(boat, { goods_id: 0, goods_type: 0, goods_cost: 0 });
}

/** Cargo and voyages. Answers do not say what was asked, so requests of one kind go one at a time. */
export class TradeModule {
  /** False while a finger is on the list of boats: the map beneath it stays put. */
  static m_bCanMoveMap = true;

  static {
    atLogout(() => (this.m_bCanMoveMap = true));
  }

  // ── Goods ──────────────────────────────────────────────────────────────────────────────────────────────────────

  static ReqTradeBoatBuyGoods(
    boat_id: number,
    goods_id: number,
    goods_type: TradeGoodsType,
    price: number,
    goods_num: number,
    done?: Done,
  ): void {
    // The whole lot is paid in cash at the price the caller passes: 20 at 15 make 300. When the
    // check fails, nothing is deducted or sent, and the callback never runs.
    const total = goods_num * price;
    if (!MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, total, MoneyEvent.BuyTradeGoods)) return;
    MoneyManager.MoneySub(MoneyTypeConfig.MTC_CASH, total, MoneyEvent.BuyTradeGoods);
    // A boat without a record counts as empty, so both sums start from 0.
    const { goods_num: before = 0, goods_cost = 0 } = boatOf(boat_id) ?? {};
    // These are totals, not increments, so the same object can be applied before and again in the
    // answer without counting twice. With 10 aboard that cost 100, buying 5 at 20 gives 15 and 200
    // both times.
    const cargo: Partial<BoatRecord> = { goods_id, goods_num: before + goods_num, goods_cost: goods_cost + total };
    request(
      ConfigProto.GReqTradeBoatBuyGoods,
      { boat_id, goods_id, goods_type, goods_num },
      {
        change: () => amend(boatOf(boat_id), cargo),
        toldBy: [ConfigProto.GReqTradeBoatList],
        // The answer adds the loading time, price and goods type to the same totals. They are
        // applied to the record of this moment, as a reload of the boats may have replaced the
        // earlier one.
        answered(answer) {
          Object.assign(cargo, {
            loading_time_end: answer.loading_time_end,
            goods_price: answer.change_goods_price,
            goodsOriginalPrice: answer.change_goods_price,
            goods_type: answer.goods_type,
          });
          amend(boatOf(boat_id), cargo);
          lumo.MessageTip.AddMessageInfo2Tag(GOODS_BOUGHT);
          done?.();
        },
        reads: TradeData.load,
      },
    );
  }

  /** From the warehouse onto the boat. */
  static ReqTradeBoatLoadGoods(
    boat_id: number,
    goods_id: number,
    goods_type: TradeGoodsType,
    goods_num: number,
    done?: Done,
  ) {
    return request(
      ConfigProto.GReqTradeBoatLoadGoods,
      { boat_id, goods_id, goods_type, goods_num },
      {
        answered: ({ change_goods_price, loading_time_end }) => {
          // Boat and warehouse are handled apart: if the boat's record is gone, the stock still
          // goes down.
          const boat = boatOf(boat_id);
          if (boat) {
            // This adds to what is there, so it must run just once for an answer.
            boat.goods_num += goods_num;
            boat.goods_price = boat.goodsOriginalPrice = change_goods_price;
            Object.assign(boat, { goods_id, goods_type, loading_time_end });
          }
          const store = TradeData.store_list;
          const stock = store.find((one) => one.goods_id === goods_id && one.type === goods_type);
          // The subtraction happens inside the condition. Stock of 8 less 8 reaches 0 and the row
          // is removed from the live list, so no empty row stays; 8 less 3 keeps a row of 5.
          if (stock && (stock.number -= goods_num) <= 0) store.splice(store.indexOf(stock), 1);
          done?.();
        },
        reads: TradeData.load,
      },
    );
  }

  /** From the boat into the warehouse. */
  static ReqTradeBoatUnloadGoods(
    boat_id: number,
    goods_num: number,
    goods_id: number,
    type: TradeGoodsType,
    done?: Done,
  ) {
    return request(
      ConfigProto.GReqTradeBoatUnloadGoods,
      { boat_id, goods_num },
      {
        answered: ({ change_goods_price: goods_price }) => {
          const store = TradeData.store_list;
          const alike = store.filter((one) => one.goods_id === goods_id && one.type === type);
          // Goods of the same id and type join the row they already have, and the whole row takes
          // the new price.
          for (const stock of alike) Object.assign(stock, { number: stock.number + goods_num, goods_price });
          // The first goods of their kind get a row of their own, under the player's id.
          if (!alike.length)
            store.push({ rid: Number(lumo.RoleData.RoleID), goods_id, type, number: goods_num, goods_price });
          const boat = boatOf(boat_id);
          if (boat) takeOff(Object.assign(boat, { goods_price }), goods_num);
          lumo.MessageTip.AddMessageInfo2Tag(GOODS_STORED);
          done?.();
        },
        reads: TradeData.load,
      },
    );
  }

  /** Sells cargo to the harbour where the boat lies. */
  static ReqTradeBoatDeliverGoods(boat_id: number, goods_num: number, done?: Done) {
    return request(
      ConfigProto.GReqTradeBoatDeliverGoods,
      { boat_id, goods_num },
      {
        hold: ['coins'],
        answered(answer) {
          // The kind of cargo must be read before the cargo is taken off, since emptying the boat
          // sets it to 0 and contraband could no longer be told.
          const boat = boatOf(boat_id);
          const isContraband = boat?.goods_type === TradeGoodsType.TGT_SELLSMUGGLED;
          // The cost goes to 0 even when part of the cargo stays aboard.
          if (boat) takeOff(Object.assign(boat, { goods_cost: 0 }), goods_num);
          if (answer.good_state === TradeGoodsState.TOS_SMUGGLING) notify(lumo.TradeCommand.Anim_Smuggling);
          if (answer.good_state === TradeGoodsState.TOS_UNTRATED && isContraband && !answer.earnings_rate)
            lumo.MessageTip.AddMessageError2Tag('harbour.seized');
          // Only a completed delivery changes the friendliness; a harbour that is not loaded is
          // passed over.
          if (answer.good_state === TradeGoodsState.TOS_DILIVEROED) TradeData.setFriendly(answer);
          done?.();
          // Rounded up, so anything above the plain rate counts as a windfall: 1000 gives 1, 1001
          // gives 2, 2500 gives 3. A rate of 0 gives 0 and takes the plain path, where the held
          // coins are let go here.
          const multiple = Math.ceil(answer.earnings_rate / PLAIN_RATE);
          // The celebration of a windfall lets the money go itself.
          if (multiple > 1) lumo.EffectManager.startupEffect(IEffectType.BankMultiple, { multiple, size: 2, type: 1 });
          else letGo('coins');
          lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.shipIncome);
        },
        reads: TradeData.load,
      },
    );
  }

  // ── Voyages ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** The cargo's price with the freight, where given, is shown from now on unless the boat stays in port. */
  static ReqTradeBoatTravelStart(boat_id: number, target_harbour_id: number, goods_price?: number) {
    return request(
      ConfigProto.GReqTradeBoatTravelStart,
      { boat_id, target_harbour_id },
      {
        // Without a price the amendment is empty, and the record keeps the price it has.
        change: () => amend(boatOf(boat_id), goods_price === undefined ? {} : { goods_price }),
        toldBy: [ConfigProto.GReqTradeBoatList],
        // This method only lowers the flag; it does not raise it.
        free: () => (TradeData.map_state = 0),
        answered({ new_order, travel_time_start, travel_time_end }) {
          const boat = boatOf(boat_id);
          if (boat) {
            if (new_order) TradeData.keepOrder(new_order);
            // The new values are worked out before any is written, so the start is still the old
            // berth although the end changes in the same step. The higher count leaves one voyage
            // fewer for today.
            Object.assign(boat, {
              travel_time_start,
              travel_time_end,
              start_harbour: boat.end_harbour,
              end_harbour: target_harbour_id,
              travel_count: boat.travel_count + 1,
            });
          }
          lumo.MessageTip.AddMessageInfo2Tag(SET_SAIL);
          lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.shipStart);
          notify(lumo.ToolBarCommand.UPDATE_RED_POINT_UI);
        },
        reads: TradeData.load,
      },
    );
  }

  static ReqTradeBoatTravelEnd(boat_id: number, done?: Done) {
    return request(
      ConfigProto.GReqTradeBoatTravelEnd,
      { boat_id },
      {
        answered: ({ supply_time_end }) => {
          // Until this moment a docked boat shows as resupplying, unless the harbour buys its
          // cargo.
          amend(boatOf(boat_id), { supply_time_end });
          done?.();
        },
        reads: TradeData.load,
      },
    );
  }

  // ── The harbour's shop ─────────────────────────────────────────────────────────────────────────────────────────

  static ReqTradeBuyItem(harbour_id: number, done?: Done) {
    // The new friendliness is already stored when this callback runs.
    return TradeData.ReqExchangeItem(harbour_id, () => {
      lumo.MessageTip.AddMessageInfo2Tag(EXCHANGED);
      done?.();
    });
  }

  /**
   * Nothing of the answer is kept here; it goes straight to the caller.
   */
  static GReqTradeExchangeItemList(harbour_id: number, done?: (answer: GResTradeExchangeItemList) => unknown) {
    return query(ConfigProto.GReqTradeExchangeItemList, { harbour_id }, (answer) => done?.(answer));
  }
}
