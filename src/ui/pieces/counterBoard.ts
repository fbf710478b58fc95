/** The board for letters that hangs over a counter, up to the edges of the scene: at the right, unless it is one of those below. */
export const COUNTER_BOARD = { left: 364, right: 18, top: 18, bottom: 40 } as const;

/** Over these counters it hangs at the left, and whoever stands there is at the right. */
export const BOARDS_AT_LEFT: readonly string[] = [
  'FCounter_Council_png',
  'FCounter_Dividends_png',
  'FCounter_Gifts_png',
  'FCounter_Leaders_png',
  'FCounter_Post_png',
  'FCounter_Treaty_png',
];
