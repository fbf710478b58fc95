// What the square's cups ask for. The practice server decides by the same lines.

export enum SquareCupType {
  ConstructionReward = 1,
  Top1000 = 2,
  Top500 = 3,
  ForbesReward = 4,
  ProgressiveReward = 5,
  SolidarityReward = 6,
}

/** The cups for a place in the ranking of companies. */
export const CommonSquareCupType = [SquareCupType.Top1000, SquareCupType.Top500, SquareCupType.ForbesReward];

export enum SuqareCupRewardCashType {
  SCRCT_CASH = 1,
  SCRCT_SILVER = 2,
}

export enum CompanyRankTrend {
  CRT_Down = -1,
  CRT_Balance = 0,
  CRT_UP = 1,
}

/** The field that holds the end of each cup's cooldown, in the model and on the wire. */
export const cooldownFields = {
  [SquareCupType.ConstructionReward]: 'outstand_cd',
  [SquareCupType.Top1000]: 'rank1000_cd',
  [SquareCupType.Top500]: 'rank500_cd',
  [SquareCupType.ForbesReward]: 'forbes_cd',
  [SquareCupType.ProgressiveReward]: 'rise_cd',
  [SquareCupType.SolidarityReward]: 'solidarity_cd',
} as const;

export const cupImage = (type: SquareCupType): string => `FSquare_SquareCup${type}_png`;

/** The last of the rising thresholds that the value has passed, and the one after it. */
export function stepsAround(thresholds: readonly number[], value: number): [need?: number, next?: number] {
  const above = thresholds.findIndex((threshold) => value < threshold);
  return above < 0 ? [thresholds.at(-1), undefined] : [thresholds[above - 1], thresholds[above]];
}

/** The income that a clan must reach after it was rewarded for `reached`. */
export function solidarityTarget(thresholds: readonly number[], reached: number): number | undefined {
  if (!reached) return thresholds[0];
  const step = thresholds.findIndex((threshold) => threshold >= reached);
  return step < 0 ? undefined : (thresholds[step + 1] ?? thresholds[step]);
}

/** How much of its award the progressive cup pays, per mille. The first cannot rise, and is paid for staying. */
export function progressShare(trend: CompanyRankTrend, rank: number, limit: number, shareOfFirst: number): number {
  if (trend === CompanyRankTrend.CRT_UP && rank <= limit) return 1000;
  return trend === CompanyRankTrend.CRT_Balance && rank === 1 ? shareOfFirst : 0;
}
