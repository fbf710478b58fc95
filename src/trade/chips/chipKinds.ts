/** A chip's item id is 100 × its building's kind + its own kind. */
export function kindsOf(itemId: number): { drawType: number; chipType: number } {
  const chipType = itemId % 100;
  return { drawType: Math.floor(itemId / 100) + (chipType > 10 ? 1 : 0), chipType };
}

/** 0 lets every kind through. */
export interface ChipFilter {
  drawType: number;
  chipType: number;
}

export function fitsFilter(itemId: number, filter: ChipFilter): boolean {
  const kinds = kindsOf(itemId);
  return (['drawType', 'chipType'] as const).every((key) => !filter[key] || filter[key] === kinds[key]);
}

/** The whole prices that may be asked for a chip; the rates are thousandths of its start price. */
export function priceBand(startGold: number, minRate: number, maxRate: number): [least: number, most: number] {
  const least = Math.ceil((startGold * minRate) / 1000);
  return [least, Math.max(least, Math.floor((startGold * maxRate) / 1000))];
}

/** A listing that has no price yet goes for what it started with. */
export const priceOf = (listing: { price: number; origin_price: number }): number =>
  listing.price || listing.origin_price;

export enum ChipRecordType {
  Sold = 1,
  Returned = 2,
  Bought = 3,
}
