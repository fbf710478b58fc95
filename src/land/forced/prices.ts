// What a takeover costs. The practice server charges by the same functions.

/** The progress of the talks, per mille, from which the block can be bought. */
export const AGREED = 1000;
export const TEAM_SIZE = 6;

/** In cash; the rate is per mille of the block's value. */
export const shareOfValue = (valuation: number, rate: number): number => Math.floor((valuation * rate) / 1000);

/** In gold: every step of the wait that has begun is paid for. */
export const hurryPrice = (secondsLeft: number, { Value1, Value2 }: { Value1: number; Value2: number }): number =>
  Math.ceil(secondsLeft / Value1) * Value2;
