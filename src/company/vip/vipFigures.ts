/** So much money gives so many points. */
export type Rate = readonly [money: number, points: number];

interface SilverTerms {
  /** Points that the next level lacks. */
  missing: number;
  held: number;
  rate: Rate;
  least: number;
  /** Thousandths of the silver held that one exchange may take. */
  mostShare: number;
}

export const pointsFor = (amount: number, [money, points]: Rate): number => (amount * points) / money;

/** The whole sums to choose from. The least exchange goes before both limits: points beyond the level are carried. */
export function silverRange({ missing, held, rate: [money, points], least, mostShare }: SilverTerms) {
  const most = Math.min(Math.ceil((missing * money) / points), Math.floor((held * mostShare) / 1000));
  const isShort = held < least;
  return isShort ? { least: most, most, isShort } : { least, most: Math.max(least, most), isShort };
}

/** All the points that lead to a standing from level 0; `totalOf` is what the step up to a level takes. */
export function pointsUpTo(level: number, progress: number, totalOf: (level: number) => number): number {
  return level > 0 ? totalOf(level) + pointsUpTo(level - 1, progress, totalOf) : progress;
}
