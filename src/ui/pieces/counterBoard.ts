/** The board for letters that hangs at the right over a counter, up to the edges of the scene. */
export const COUNTER_BOARD = { left: 364, right: 18, top: 18, bottom: 40 } as const;
