const BEFORE_FIRST_SEAT = 400000;

/** The position code of a seat of the contest team. */
export const contestPost = (slot: number): number => BEFORE_FIRST_SEAT + slot;
