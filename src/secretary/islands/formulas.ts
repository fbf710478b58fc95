// What client and practice server both work out about islands.

/** The island's secretaries, by what they add to. */
export enum DubaiSecretaryType {
  /** The hotel team's scores. */
  TypeOne = 1,
  /** The coins of a black-market voyage. */
  TypeTwo,
  TypeThree,
  /** The blocks of land that the company may hold. */
  TypeFour,
  TypeFive,
}

export const MEETING_SEATS = 16;

/** Islands lie on square rings around the middle one. */
export const ringOf = (x: number, y: number): number => Math.max(Math.abs(x), Math.abs(y));

/** Per mille; for the secretary who allows more land, whole blocks. */
export function additionOf(
  type: number,
  level: { Addition: number } | null | undefined,
  star: { StarAddition: number } | null | undefined,
): number {
  const sum = Number(level?.Addition ?? 0) + Number(star?.StarAddition ?? 0);
  return type === DubaiSecretaryType.TypeFour ? Math.round(sum / 100) : sum;
}

/** In gold. Each purchase at one place costs more, up to the last row. */
export function protectionPrice(
  prices: readonly { Times: number; BasicCostGold: number }[],
  boughtBefore: number,
  area: { ProtectTimeCostRatio: number },
): number {
  const turn = Math.min(boughtBefore + 1, prices.length);
  return (prices.find(({ Times }) => Times === turn)?.BasicCostGold ?? 0) * area.ProtectTimeCostRatio;
}

/** In gold. The first change of the day is free. */
export function banquetChangePrice(setting: (key: string) => number, changesBefore: number): number {
  if (changesBefore < 1) return 0;
  return setting('Social_Banquet_Change_Gold') + changesBefore * setting('Social_Banquet_Change_Adding_Gold_Pertimes');
}
