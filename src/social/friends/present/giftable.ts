// Only pieces of drawings, and packs of a single piece, can be given away.
const LAST_GIFT = 4000;
/** Within a family: the whole drawing, and the whole set of its pieces. */
const KEPT = [0, 98];
const PIECES = 7;

export const isGiftable = (itemId: number): boolean => itemId <= LAST_GIFT && !KEPT.includes(itemId % 100);

export const familyOf = (itemId: number): number => itemId - (itemId % 100);

/** The families of which there is a piece among these gifts, in their order. */
export const familiesOf = (itemIds: readonly number[]): number[] => [
  ...new Set(itemIds.filter((id) => id > 100 && id % 100 <= PIECES).map(familyOf)),
];
