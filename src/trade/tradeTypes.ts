import type { Boat, TradeOrder } from '../../data/schema/messages.d.ts';

/** What a harbour does with a kind of goods; of a cargo, how it was bought. */
export enum TradeGoodsType {
  TGT_SELLQUALITY = 0,
  TGT_SELLSMUGGLED = 1,
  TGT_PURCHASE = 2,
}

export enum TradeGoodsState {
  TOS_UNTRATED = 0,
  TOS_DILIVEROED = 1,
  TOS_SMUGGLING = 2,
}

/** The same numbers as the kinds of money, and sent as such. */
export enum TradeDialogButtomType {
  TDBT_CASH = 1,
  TDBT_SILVER = 2,
  TDBT_GOLD = 3,
}

export enum TradePurchaseLanguageType {
  TPLT_NORMAL = 1,
  TPLT_SAIL = 2,
}

export enum TradeBuyBoatType {
  TBBT_BUY = 1,
  TBBT_RENT = 2,
  TBBT_RELET = 3,
}

export enum TradeBuyBoatMoneyType {
  TBBMT_GOLD = 1,
  TBBMT_SILVER = 16,
  TBBMT_CASH = 256,
  TBBMT_SILVER_GOLD = 17,
}

export enum TradeStoreGoodsType {
  TSGT_QUALITY = 1,
  TSGT_SMUGGLED = 2,
}

export enum TradeMapState {
  COMMON = 0,
  /** The picker is open over a harbour. */
  SELECT_BOAT = 1,
  /** A destination is being chosen. */
  TRAVEL = 2,
}

export enum TradePortViewType {
  TPVT_PORT = 1,
  TPVT_STORE = 2,
}

export enum TradeBoatInfoViewType {
  TBIVT_LIST = 1,
}

export enum TradeDeliveryViewType {
  TDVT_DELIVERY = 1,
}

export enum TradeBoatChooseViewType {
  TBCVT_CHOOSE = 1,
}

export enum TradePurchaseViewType {
  TPVT_PURCHASE = 1,
}

export enum TradeSailViewType {
  TSVT_SAIL = 1,
}

export enum TradeUnloadViewType {
  TUVT_UNLOAD = 1,
}

export enum TradeLoadBoatViewType {
  TLBVT_CHOOSE = 1,
}

export enum TradeGoodsLoadViewType {
  TGLVT_LOAD = 1,
}

/** How a boat is shown in the list and in its harbour; also the number of its badge. */
export enum TradeBoatState {
  Ready = 1,
  Resupplying = 2,
  AtSea = 3,
  CanSell = 4,
  NotOwned = 5,
}

export interface BoatRecord extends Boat {
  is_have: boolean;
  /** Bought for good, not leased. Then `hold_time_end` is -1. */
  is_forever: boolean;
  /** The VIP level that buying it takes. One that is owned asks for none. */
  vip?: number;
}

export type OrderRecord = TradeOrder & { goods_type?: TradeGoodsType };

/** A boat and the harbour where it lies, or where it is to go. */
export interface BoatAtPort {
  port_id: number;
  boat_id: number;
}

/** The name of a harbour, of goods and of a boat is the text of its id above these. */
export const PORT_NAME = 105100;
export const GOODS_NAME = 105200;
export const BOAT_NAME = 105300;
