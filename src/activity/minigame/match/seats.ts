/** So many play on each side. */
export const TEAM = 3;
