/** A prize's tile, and the room between two. */
export const PRIZE = { height: 246, gap: 10 } as const;

/** What a window of prizes gives to its list: one line of three, or two for more of them. */
export const heightFor = (prizes: number): number => (prizes > 3 ? 2 * PRIZE.height + PRIZE.gap : PRIZE.height);

/** Four stand two by two. */
export const columnsFor = (prizes: number): number => (prizes === 4 ? 2 : Math.max(1, Math.min(3, prizes)));
