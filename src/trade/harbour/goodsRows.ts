// What the two goods tabs list for a boat.
import type { HarbourOffer, StoredGoods } from '../../../data/schema/messages.d.ts';
import type { Scroller } from '../../engine/kit/Scroller.ts';
import { type BoatRecord, TradeGoodsType } from '../tradeTypes.ts';

const { TGT_SELLQUALITY, TGT_SELLSMUGGLED, TGT_PURCHASE } = TradeGoodsType;

/** Named from the harbour's side: in a `buy` row the player sells. */
export enum TradeGoodsItemType {
  split = 1,
  buy = 2,
  sell = 3,
  store = 4,
  load = 5,
}

export enum TradeGoodsSplitType {
  sell = 1,
  buy = 2,
  store = 3,
  load = 4,
}

export interface HeadingRow {
  itemType: TradeGoodsItemType.split;
  splitType: TradeGoodsSplitType;
  investigate?: number;
  isEmpty?: boolean;
}

export interface GoodsRow {
  itemType: Exclude<TradeGoodsItemType, TradeGoodsItemType.split>;
  boat_id: number;
  goods_id: number;
  goods_type: TradeGoodsType;
  is_unlock: boolean;
  /** The most that the row allows. */
  goods_num: number;
  price?: number;
  /** How much of it the warehouse holds. */
  max_num?: number;
  scroll_view?: Scroller;
}

export type PortRow = HeadingRow | GoodsRow;

/** A boat, and the size of its hold. */
export type Hold = Pick<BoatRecord, 'boat_id' | 'goods_id' | 'goods_type' | 'goods_num'> & { capacity: number };

const heading = (splitType: TradeGoodsSplitType, more: Partial<HeadingRow> = {}): HeadingRow => ({
  itemType: TradeGoodsItemType.split,
  splitType,
  ...more,
});

const legalFirst = <Goods extends { type: number }>(list: readonly Goods[]): Goods[] =>
  [TGT_SELLQUALITY, TGT_SELLSMUGGLED].flatMap((kind) => list.filter(({ type }) => type === kind));

const mostFirst = (rows: GoodsRow[]): GoodsRow[] => rows.sort((a, b) => b.goods_num - a.goods_num);

/** A boat takes on only more of what it carries. */
function takingOn(hold: Hold, { goods_id, type }: { goods_id: number; type: number }, available: number) {
  const is_unlock = !hold.goods_id || (hold.goods_id === goods_id && hold.goods_type === type);
  const goods_num = is_unlock ? Math.max(0, Math.min(hold.capacity - hold.goods_num, available)) : 0;
  return { boat_id: hold.boat_id, goods_id, goods_type: type, is_unlock, goods_num };
}

/** What the harbour sells and what it buys; the latter first when it wants the cargo. */
export function harbourRows(
  hold: Hold,
  { list, investigate }: { list: readonly Pick<HarbourOffer, 'goods_id' | 'type' | 'price'>[]; investigate: number },
  cash: number,
): PortRow[] {
  const wanted = list
    .filter(({ type }) => type === TGT_PURCHASE)
    .map(({ goods_id, type, price }): GoodsRow => {
      const is_unlock = hold.goods_num > 0 && (!hold.goods_id || hold.goods_id === goods_id);
      const cargo = { goods_id, goods_type: type, goods_num: is_unlock ? hold.goods_num : 0 };
      return { itemType: TradeGoodsItemType.buy, boat_id: hold.boat_id, ...cargo, price, is_unlock };
    });
  const offered = legalFirst(list).map((offer): GoodsRow => {
    const affordable = offer.price > 0 ? Math.floor(cash / offer.price) : Infinity;
    return { itemType: TradeGoodsItemType.sell, ...takingOn(hold, offer, affordable), price: offer.price };
  });
  const deliver = [heading(TradeGoodsSplitType.buy, { investigate }), ...mostFirst(wanted)];
  const buy = [heading(TradeGoodsSplitType.sell), ...mostFirst(offered)];
  return wanted.some((row) => row.is_unlock) ? [...deliver, ...buy] : [...buy, ...deliver];
}

/** The cargo that can go into the warehouse, then the stock that can go on board. */
export function warehouseRows(
  hold: Hold,
  stock: readonly Pick<StoredGoods, 'goods_id' | 'type' | 'number'>[],
  freeRoom: number,
): PortRow[] {
  const { boat_id, goods_id, goods_type } = hold;
  const goods_num = Math.max(0, Math.min(hold.goods_num, freeRoom));
  const cargo: GoodsRow[] =
    goods_id && hold.goods_num
      ? [{ itemType: TradeGoodsItemType.store, boat_id, goods_id, goods_type, goods_num, is_unlock: true }]
      : [];
  const stored = legalFirst(stock).map((goods): GoodsRow => ({
    itemType: TradeGoodsItemType.load,
    ...takingOn(hold, goods, goods.number),
    max_num: goods.number,
  }));
  return [
    heading(TradeGoodsSplitType.store, { isEmpty: !cargo.length }),
    ...cargo,
    heading(TradeGoodsSplitType.load, { isEmpty: !stored.length }),
    ...stored,
  ];
}
