/** Where these tabs stand in the window of a building of the player's. */
export const OFFICER_TAB = 1;
export const ASSOCIATION_TAB = 2;
