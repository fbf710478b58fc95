/** Before the server has told of a boat, it looks like the smallest. */
const known = (level: number): number => Math.min(Math.max(level, 1), 5);

/** Facing right. */
export const shipPicture = (level: number): string => `FBlackMarket_Boat${known(level)}_png`;
/** For charts and buttons, facing left. */
export const smallShipPicture = (level: number): string => `FBlackMarket_BigBoat${known(level)}_png`;

export const BLACK_COIN = 'FBlackMarket_Gold_png';
