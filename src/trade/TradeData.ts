import type {
  GResTradeBoatList,
  GResTradeHarbourList,
  GResTradeStorehouse,
  Harbour,
  StoredGoods,
  TradeOrder,
} from '../../data/schema/messages.d.ts';
import { atLogout } from '../core/atLogout.ts';
import { atMidnight } from '../core/atMidnight.ts';
import { MoneyEvent } from '../core/MoneyEvent.ts';
import { MoneyManager } from '../core/MoneyManager.ts';
import { Config } from '../core/tables/Config.ts';
import { Utils } from '../core/Utils.ts';
import { markup, notify, rich } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import { amend } from '../net/amend.ts';
import { ConfigProto } from '../net/ConfigProto.ts';
import { isWaiting, query, request } from '../net/request.ts';
import {
  type BoatRecord,
  type OrderRecord,
  TradeBoatState,
  type TradeDialogButtomType,
  TradeGoodsState,
  TradeGoodsType,
} from './tradeTypes.ts';
import { TradeUtil } from './TradeUtil.ts';

const [ASK_BUY, ASK_RENT, ASK_RELET] = [106168, 106169, 106170];
const FOR_GOOD = -1;

function unownedBoat(boat_id: number): BoatRecord {
  const { HoldTime, NeedVIP } = Config.TradeBoat[boat_id];
  return {
    rid: 0,
    boat_id,
    is_have: false,
    is_forever: !HoldTime,
    vip: NeedVIP,
    hold_time_end: 0,
    start_harbour: 0,
    end_harbour: 0,
    travel_time_start: 0,
    travel_time_end: 0,
    goods_id: 0,
    goods_type: 0,
    goods_num: 0,
    goods_price: 0,
    goodsOriginalPrice: 0,
    goods_cost: 0,
    supply_time_end: 0,
    loading_time_end: 0,
    travel_count: 0,
  };
}

/** The player's boats, the harbours with their offers, and the warehouse. A sea map fills it, and empties it on closing. */
export class TradeData {
  static store_level = 0;
  /** When the harbours' offers change next. */
  static port_update_time = -1;
  /** 1 while a departure waits for its answer. A sea map that opens meanwhile does not wait for it. */
  static map_state = 0;
  /** The harbour that was opened last. */
  static cur_port_id = 0;
  /** By boat: the state that its row showed last. */
  static boatStateMap: Record<number, TradeBoatState> = {};

  static #boats: Record<number, BoatRecord> = {};
  static #orders: Record<number, OrderRecord> = {};
  static #ports: Record<number, Harbour> = {};
  static #store: StoredGoods[] = [];

  static {
    atLogout(() => {
      this.clear();
      Object.assign(this, { store_level: 0, port_update_time: -1, map_state: 0 });
    });
    atMidnight(() => this.TradeAcrossDay());
  }

  /** A purchase of goods is on its way. */
  static get is_buy(): boolean {
    return isWaiting(ConfigProto.GReqTradeBoatBuyGoods);
  }

  /** By id: every boat of the game, owned or not. */
  static get boat_list(): Record<number, BoatRecord> {
    return TradeData.#boats;
  }

  /** By boat: the delivery that its last voyage was for. */
  static get order_list(): Record<number, OrderRecord> {
    return TradeData.#orders;
  }

  static get port_list(): Record<number, Harbour> {
    return TradeData.#ports;
  }

  static get store_list(): StoredGoods[] {
    return TradeData.#store;
  }

  // ── Loading ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** Everything as the server has it. The boats come last: their answer refreshes what is on show. */
  static load(this: void): void {
    query(ConfigProto.GReqTradeHarbourList, {}, (answer) => TradeData.loadPortList(answer));
    TradeData.askStore();
    lumo.GameData.reload(ConfigProto.GReqTradeBoatList);
  }

  static askStore() {
    return query(ConfigProto.GReqTradeStorehouse, {}, (answer) => TradeData.loadStoreList(answer));
  }

  static loadBoatList({ boat_list, order_list }: GResTradeBoatList): void {
    const boats: Record<number, BoatRecord> = {};
    for (let id = 1; id <= TradeUtil.GetBoatMaxNumber(); id++) boats[id] = unownedBoat(id);
    for (const boat of boat_list) {
      if (!boats[boat.boat_id]) continue;
      const { is_forever } = boats[boat.boat_id];
      const hold_time_end = is_forever ? FOR_GOOD : boat.hold_time_end;
      boats[boat.boat_id] = { ...boat, is_have: true, is_forever, hold_time_end };
    }
    TradeData.#boats = boats;
    TradeData.#orders = {};
    for (const order of order_list) TradeData.keepOrder(order);
  }

  static keepOrder(order: TradeOrder): void {
    TradeData.#orders[order.boat_id] = order;
  }

  /** It has every harbour, unless news of some pass for it: then the others stay. */
  static loadPortList({ list, end_time }: GResTradeHarbourList): void {
    for (const port of list) TradeData.#ports[port.harbour_id] = port;
    TradeData.port_update_time = end_time;
  }

  /** New offers say nothing of the player's friendliness; an answer that came after news taken for it does. */
  static refreshPortList({ list, end_time }: GResTradeHarbourList): void {
    for (const port of list) {
      const known = TradeData.#ports[port.harbour_id];
      TradeData.#ports[port.harbour_id] = { ...port, friendly: known?.friendly || port.friendly };
    }
    TradeData.port_update_time = end_time;
  }

  static loadStoreList({ level, list }: GResTradeStorehouse): void {
    TradeData.store_level = level;
    TradeData.#store = list;
  }

  static clear(): void {
    TradeData.#boats = {};
    TradeData.#orders = {};
    TradeData.#ports = {};
    TradeData.#store = [];
    TradeData.cur_port_id = 0;
    TradeData.boatStateMap = {};
  }

  static TradeAcrossDay(): void {
    for (const boat of Object.values(TradeData.#boats)) boat.travel_count = 0;
  }

  // ── One boat ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Bought for good, or leased with time left. */
  static isHeld({ is_have, is_forever, hold_time_end }: BoatRecord): boolean {
    return is_have && (is_forever ? hold_time_end === FOR_GOOD : hold_time_end > Utils.getServerTime());
  }

  static isAtSea(boat: BoatRecord): boolean {
    return boat.travel_time_end > Utils.getServerTime();
  }

  static voyagesLeft({ boat_id, travel_count }: BoatRecord): number {
    return Math.max(0, Config.TradeBoat[boat_id].TradeTimesPerDay - travel_count);
  }

  /** Whether the harbour of its berth, or the one that it sails to, buys its cargo. */
  static GetBoatCouldSell({ goods_id, goods_num, end_harbour }: BoatRecord): boolean {
    const offers = TradeData.#ports[end_harbour]?.list ?? [];
    return goods_num > 0 && offers.some((one) => one.type === TradeGoodsType.TGT_PURCHASE && one.goods_id === goods_id);
  }

  static stateOf(boat: BoatRecord): TradeBoatState {
    if (!boat.is_have) return TradeBoatState.NotOwned;
    if (TradeData.isAtSea(boat)) return TradeBoatState.AtSea;
    if (TradeData.GetBoatCouldSell(boat)) return TradeBoatState.CanSell;
    return boat.supply_time_end > Utils.getServerTime() ? TradeBoatState.Resupplying : TradeBoatState.Ready;
  }

  // ── The fleet ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GetMyBoatList(): BoatRecord[] {
    return Object.values(TradeData.#boats).filter(({ is_have }) => is_have);
  }

  static isHaveBoat(): boolean {
    return TradeData.GetMyBoatList().length > 0;
  }

  static isBoatHaveLeftTimes(): boolean {
    return TradeData.GetMyBoatList().some((boat) => TradeData.voyagesLeft(boat) > 0);
  }

  static haveSellNum(): boolean {
    return TradeData.#docked().some(TradeData.GetBoatCouldSell);
  }

  /** The orders whose boat has arrived, and that wait to be delivered. */
  static deliveryBoatList(): OrderRecord[] {
    return TradeData.#docked().flatMap(({ boat_id, end_harbour, goods_type }) => {
      const order = TradeData.#orders[boat_id];
      const isDue = order?.harbour_id === end_harbour && order.state === TradeGoodsState.TOS_UNTRATED;
      return isDue ? [Object.assign(order, { goods_type })] : [];
    });
  }

  /** By harbour: the player's boats that lie there. */
  static GetPortBerthBoat(): Record<number, { boat_list: number[] }> {
    const berths: Record<number, { boat_list: number[] }> = {};
    for (const boat of TradeData.#docked())
      (berths[boat.end_harbour] ??= { boat_list: [] }).boat_list.push(boat.boat_id);
    return berths;
  }

  /** The same without those whose lease has run out. */
  static getBoatBerthPort(): Record<number, number[]> {
    const berths: Record<number, number[]> = {};
    for (const boat of TradeData.#docked().filter(TradeData.isHeld))
      (berths[boat.end_harbour] ??= []).push(boat.boat_id);
    return berths;
  }

  /** Copies of all boats, those that can be used first. */
  static boatSortList(): (BoatRecord & { isLast: boolean })[] {
    const boats = inFront(Object.values(TradeData.#boats), TradeData.isHeld);
    return boats.map((boat, n) => ({ ...boat, isLast: n === boats.length - 1 }));
  }

  /** Where a boat could go and what is bought there: the warehouse's harbour first, and in each its own cargo. */
  static SailPortList(boat: BoatRecord) {
    const home = TradeUtil.GetStoreHarbour();
    const ports = inFront(Object.values(TradeData.#ports), ({ harbour_id }) => harbour_id === home);
    return ports.map(({ harbour_id, investigate, end_time, list }) => ({
      cur_boat_id: boat.boat_id,
      start_harbour_id: boat.end_harbour,
      cur_goods_num: boat.goods_num,
      cur_goods_id: boat.goods_id,
      cur_goods_type: boat.goods_type,
      cur_goods_price: boat.goods_price,
      goodsOriginalPrice: boat.goodsOriginalPrice,
      harbour_id,
      investigate,
      end_time,
      list: inFront(
        list.filter(({ type }) => type === TradeGoodsType.TGT_PURCHASE).map((offer) => ({ ...offer })),
        ({ goods_id }) => goods_id === boat.goods_id,
      ),
      ...(harbour_id === home && {
        store_number: TradeData.GetTradeStoreCount(),
        store_number_limit: Config.TradeWarehouse[TradeData.store_level]?.Capacity ?? 0,
      }),
    }));
  }

  static #docked(): BoatRecord[] {
    return TradeData.GetMyBoatList().filter((boat) => !TradeData.isAtSea(boat));
  }

  // ── The warehouse ──────────────────────────────────────────────────────────────────────────────────────────────

  static GetTradeStoreData(): StoredGoods[] {
    return TradeData.#store.map((stock) => ({ ...stock }));
  }

  static GetTradeStoreCount(): number {
    return TradeData.#store.reduce((sum, { number }) => sum + number, 0);
  }

  // ── Requests ───────────────────────────────────────────────────────────────────────────────────────────────────

  /** Buys or leases a boat. `done` follows the answer. */
  static ReqTradeBuyBoat(
    { boat_id, is_forever }: BoatRecord,
    money_type: TradeDialogButtomType,
    amount: number,
    done?: (bought: true) => unknown,
  ): void {
    const { HoldTime, StartHarbour } = Config.TradeBoat[boat_id];
    const prompt = rich(
      is_forever ? ASK_BUY : ASK_RENT,
      markup(Utils.getRichGold()),
      Utils.ConvertNumberCommon(amount),
    );
    payForBoat(money_type, amount, prompt, () => {
      const hold_time_end = is_forever ? FOR_GOOD : Utils.getServerTime() + HoldTime;
      const change = (): (() => void) =>
        amend(TradeData.#boats[boat_id], { is_have: true, hold_time_end, end_harbour: StartHarbour });
      const answered = (): unknown => done?.(true);
      // The map may have drawn the boat meanwhile.
      const failed = (): void => notify(lumo.TradeCommand.TRADE_MAP_REFRESH);
      request(
        ConfigProto.GReqTradeBuyBoat,
        { boat_id, money_type },
        { change, toldBy: [ConfigProto.GReqTradeBoatList], answered, failed, reads: TradeData.load },
      );
    });
  }

  /** Renews a lease. `done` does not wait for the answer. */
  static ReqTradeContinBuyBoat(
    { boat_id }: BoatRecord,
    money_type: TradeDialogButtomType,
    amount: number,
    done?: (sent: true) => unknown,
  ): void {
    payForBoat(money_type, amount, rich(ASK_RELET, markup(Utils.getRichGold()), amount), () => {
      if (isWaiting(ConfigProto.GReqTradeContinBuyBoat, { boat_id })) return;
      const from = Math.max(TradeData.#boats[boat_id]?.hold_time_end ?? 0, Utils.getServerTime());
      const hold_time_end = from + Config.TradeBoat[boat_id].HoldTime;
      const change = (): (() => void) => amend(TradeData.#boats[boat_id], { hold_time_end });
      request(
        ConfigProto.GReqTradeContinBuyBoat,
        { boat_id, money_type },
        { change, toldBy: [ConfigProto.GReqTradeBoatList], answered() {}, reads: TradeData.load },
      );
      done?.(true);
    });
  }

  /** Spends a harbour's friendliness on its item. */
  static ReqExchangeItem(harbour_id: number, done?: () => unknown) {
    return request(
      ConfigProto.GReqExchangeItem,
      { harbour_id },
      {
        pays: true,
        answered(answer) {
          TradeData.setFriendly(answer);
          done?.();
        },
        reads: TradeData.load,
      },
    );
  }

  static setFriendly({ harbour_id, change_friendly }: { harbour_id: number; change_friendly: number }): void {
    const port = TradeData.#ports[harbour_id];
    if (port) port.friendly = change_friendly;
  }
}

function payForBoat(money: number, amount: number, prompt: string, send: () => void): void {
  const paid = (): void => {
    MoneyManager.MoneySub(money, amount, MoneyEvent.BuyTradeBoat);
    send();
  };
  MoneyManager.MoneyCheck(money, amount, MoneyEvent.BuyTradeBoat, paid, prompt);
}

function inFront<Item>(items: readonly Item[], isFirst: (item: Item) => boolean): Item[] {
  return [...items.filter(isFirst), ...items.filter((item) => !isFirst(item))];
}
