/*
 * Keeps a player's boats, orders, warehouse and voyages of the day, and makes new boats with or
 * without cargo. launch builds a boat from its row in the table and lays the given fields over the
 * defaults, so the result of cargoFrom can be passed straight in. The level of the warehouse also
 * feeds the company's costs through addsCost.
 */
import type { StoredGoods } from '../../data/schema/messages.d.ts';
import { type BoatRecord, type OrderRecord, TradeGoodsType } from '../../src/trade/tradeTypes.ts';
import { addsCost } from '../company/profit.ts';
import { corner, daily, DAY, type Player, refuse, type Row, settingIn, share, table } from '../kit/index.ts';
import { harbourAt, standing } from './harbours.ts';

export type Boat = Omit<BoatRecord, 'is_have' | 'is_forever' | 'vip' | 'travel_count'>;

export const fleet = corner('fleet', () => ({ boats: [] as Boat[], orders: [] as Omit<OrderRecord, 'goods_type'>[] }));
export const warehouse = corner('trade-warehouse', () => ({ level: 1, list: [] as StoredGoods[] }));
/** By boat: the voyages begun today. */
export const voyages = daily('trade-voyages', () => ({ of: {} as Record<number, number> }));

export const boatType = (id: number): Row<'TradeBoat'> =>
  table('TradeBoat').find(({ TypeId }) => TypeId === id) ?? refuse('refused.noBoat');

/**
 * Unlike boatType it does not refuse an unknown id, so a caller can ask whether a level exists.
 */
export const warehouseRow = (level: number): Row<'TradeWarehouse'> | undefined =>
  table('TradeWarehouse').find(({ TypeId }) => TypeId === level);

export const warehouseHarbour = (): number => settingIn('System', 'Trade_Warehouse_Harbour');

/**
 * A boat's id is the TypeId of its type, so of two boats of one type only the first would be
 * found.
 */
export const boatOf = (player: Player, id: number): Boat =>
  fleet(player).boats.find(({ boat_id }) => boat_id === id) ?? refuse('refused.noBoat');

export function dockedBoat(player: Player, id: number): Boat {
  const boat = boatOf(player, id);
  // A boat counts as docked from the very second its voyage ends. A new one has 0 here and is
  // docked at once.
  return boat.travel_time_end > player.seconds ? refuse('refused.atSea') : boat;
}

/** Hands a new boat over, empty, in its first harbour. */
export function launch(player: Player, boat_id: number, fields: Partial<Boat> = {}): Boat {
  const { StartHarbour, HoldTime } = boatType(boat_id);
  const boat: Boat = {
    rid: player.role.rid,
    boat_id,
    start_harbour: StartHarbour,
    end_harbour: StartHarbour,
    hold_time_end: HoldTime && player.seconds + HoldTime,
    travel_time_start: 0,
    travel_time_end: 0,
    supply_time_end: 0,
    loading_time_end: 0,
    goods_id: 0,
    goods_type: 0,
    goods_num: 0,
    goods_cost: 0,
    goods_price: 0,
    goodsOriginalPrice: 0,
    ...fields,
  };
  fleet(player).boats.push(boat);
  return boat;
}

/** A full hold of what a harbour sells first. */
export function cargoFrom(player: Player, harbour: number, boat_id: number) {
  // Relies on the harbour selling at least one kind. The price is that of the current offer
  // period: a hold of 200 at 15 each costs 3000.
  const [{ goods_id, price }] = harbourAt(harbour, player.seconds).list;
  const goods_num = boatType(boat_id).Capacity;
  return { goods_id, goods_num, goods_price: price, goodsOriginalPrice: price, goods_cost: price * goods_num };
}

addsCost('all_tradewarehouse_maintain', (player) => warehouseRow(warehouse(player).level)!.UpkeepCost);

/** The tycoon has two boats at home, a laden one where its cargo is wanted, and one that is ready to cross the edge. */
export const fleetShare = share('fleet', [], (player, { kind }) => {
  if (kind !== 'tycoon') return;
  const home = warehouseHarbour();
  launch(player, 1);
  launch(player, 2, { hold_time_end: player.seconds + 30 * DAY });
  // Only start_harbour is replaced, so end_harbour remains the boat's own first harbour: it lies
  // there with goods bought at home.
  launch(player, 3, { start_harbour: home, ...cargoFrom(player, home, 3) });
  launch(player, 5, cargoFrom(player, boatType(5).StartHarbour, 5));
  // Only the kind and price of the goods are used, so the boat type passed here has no effect on
  // the stock.
  const { goods_id, goods_price } = cargoFrom(player, 12, 1);
  const stock = { rid: player.role.rid, goods_id, goods_price, type: TradeGoodsType.TGT_SELLQUALITY, number: 80 };
  Object.assign(warehouse(player), { level: 2, list: [stock] });
  standing(player).friendly[home] = 260;
});
