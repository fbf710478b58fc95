// The orders that the player gives the auction assistant, while they are being edited.
import { lumo } from '../../../lumo.ts';
import { AuctionType } from '../auctionTypes.ts';
import { lotsOf } from '../terms.ts';

/** The traditional auction uses the first two values, the luxury auction the other two. */
export interface Order {
  auction_type: AuctionType;
  item_id: number;
  original_price: number;
  add_price: number;
  target_value: number;
  add_value: number;
  min_value: number;
  max_value: number;
  current_total_value: number;
  today_num: number;
}

export const BUDGET_ROW = -1;
export type OrderSummary = Order | { item_id: typeof BUDGET_ROW; auction_type: AuctionType; total_value: number };

export const isTraditional = (type: AuctionType): boolean => type === AuctionType.TraditionAuction;

/** One for each item of the auction: as it was saved, or at the lowest prices. */
export function savedOrders(auction_type: AuctionType): Order[] {
  const list = isTraditional(auction_type) ? 'old_auction' : 'new_auction';
  const saved: Partial<Order>[] = lumo.AuctionData.assistant_data?.[list] ?? [];
  // A save replaces the amounts; what was spent is known only from the last load.
  const loaded = lumo.AuctionData.temp_assistant_data?.[list] ?? [];
  return lotsOf(auction_type).map(({ ItemID, OriginalPrice, AddPrice }) => {
    const entry = saved.find(({ item_id }) => item_id === ItemID);
    const today = loaded.find(({ item_id }) => item_id === ItemID);
    return {
      auction_type,
      item_id: ItemID,
      original_price: OriginalPrice,
      add_price: AddPrice || 0,
      target_value: entry?.target_value ?? OriginalPrice,
      add_value: entry?.add_value ?? AddPrice,
      min_value: entry?.min_value ?? OriginalPrice,
      max_value: entry?.max_value ?? OriginalPrice,
      current_total_value: today?.total_value ?? 0,
      today_num: today?.today_num ?? 0,
    };
  });
}

export function savedBudget(type: AuctionType): number {
  const data = lumo.AuctionData.assistant_data;
  return (isTraditional(type) ? data?.old_target_value : data?.new_target_value) ?? 0;
}

export const leastBudget = (type: AuctionType): number =>
  lotsOf(type).reduce((sum, { OriginalPrice }) => sum + OriginalPrice, 0);

/** What one of each item may cost. */
export const needOf = (orders: readonly Order[]): number =>
  orders.reduce((sum, order) => sum + (isTraditional(order.auction_type) ? order.target_value : order.max_value), 0);

/** The amounts that a slider stands for: `first`, and whole steps from there, as far as `most`. */
export class Grid {
  constructor(
    readonly first: number,
    readonly step: number,
    readonly most: number,
  ) {}

  /** Below 0 where not even the first amount is within reach. */
  get last(): number {
    return this.stepsTo(this.most);
  }

  positionOf(amount: number): number {
    return Math.min(this.last, Math.max(0, this.stepsTo(amount)));
  }

  amountAt(position: number): number {
    return Math.max(0, this.first + position * this.step);
  }

  private stepsTo(amount: number): number {
    return this.step > 0 ? Math.floor((amount - this.first) / this.step) : 0;
  }
}
