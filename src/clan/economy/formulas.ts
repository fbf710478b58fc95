// What the client foretells and the server decides alike.

/** Cash is donated in whole units of this. */
export const CASH_UNIT = 10_000;

export const donationPoints = (cash: number, rate: number): number => Math.ceil((cash / CASH_UNIT) * rate);

/** `raise` is per mille; the limit is cut down to a multiple of `step`. */
export const dailyDonationLimit = (base: number, raise: number, step: number): number =>
  Math.floor((base * (1000 + raise)) / 1000 / step) * step;

interface ExchangeTerms {
  donation: number;
  /** Silver for 1000 of it. */
  proportion: number;
  departmentSilver: number;
  /** How much of the department's silver is its bonus, per mille. */
  coefficient: number;
  capacity: number;
}

/** The capacity is tested against the department's whole silver; what is left of it serves the bonus first. */
export function silverOf({ donation, proportion, departmentSilver, coefficient, capacity }: ExchangeTerms) {
  const forDonation = Math.floor((donation * proportion) / 1000);
  const bonus = Math.floor((departmentSilver * coefficient) / 1000);
  if (forDonation + departmentSilver <= capacity) return { forDonation, bonus, total: forDonation + bonus };
  const served = Math.min(capacity, bonus);
  return { forDonation: capacity - served, bonus: served, total: capacity };
}

/** In gold, to end the wait after an exchange. */
export const speedUpPrice = (lastSilver: number, secondsLeft: number, divisor: number): number =>
  Math.max(1, Math.ceil((lastSilver * secondsLeft) / 60 / divisor));

export const percentOf = (score: number, total: number): number => (total ? Math.round((100 * score) / total) : 0);

/** Whole percentages that add up to 100: the first takes up what rounding has left. Without any score all are 0. */
export function percentages(entries: readonly { score: number; total_score: number }[]): number[] {
  const shares = entries.map(({ score, total_score }) => percentOf(score, total_score));
  if (entries[0]?.total_score) shares[0] += 100 - shares.reduce((sum, share) => sum + share, 0);
  return shares;
}

/** Offices whose id ends in 1 are the lowest, and draw no welfare on their own. */
export const drawsWelfare = ({ unique_id, official_id }: { unique_id: number; official_id: number }): boolean =>
  Boolean(unique_id) && official_id % 10 !== 1;
