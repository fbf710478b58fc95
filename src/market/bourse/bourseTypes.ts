import type { GResListingStockDetail, ListedStock } from '../../../data/schema/messages.d.ts';

export enum BoursePlateType {
  All = 0,
  Retailing = 1,
  Catering = 2,
  Service = 3,
  Entertainment = 4,
}

export enum BourseStockType {
  All = 0,
  Mine = 1,
}

export enum BourseTradeType {
  Buy = 0,
  Sell = 1,
}

/** Whatever lies above `Listed` is listed too. */
export enum ListingStatus {
  None = 0,
  InReview = 1,
  Rejected = 2,
  Listed = 3,
}

/** Shares in a lot. */
export const LOT = 100;

/** A plate's privilege building has this type, plus the plate. */
export const PRIVILEGE_BUILDINGS = 2900;

/** Its prices are in cash, not in hundredths. */
export interface BourseStockRow extends ListedStock {
  /** The change since the previous close, as a fraction. */
  stock_priceDiff: number;
}

/** Its own prices are in cash; those of orders, grades and line stay in hundredths. */
export interface BourseStockDetail extends GResListingStockDetail {
  stock_id: number;
}
