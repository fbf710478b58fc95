/*
 * Answers questions about the cups from the EntrepreneurSquare table: whether a value meets a cup,
 * which threshold is needed next, and whether a cup has come to its end. The clan's cup also
 * depends on SquareModule.last_clan_income, so its answers change once that is moved on.
 */
import type { Row } from '../../core/tables/Config.ts';
import { lumo } from '../../lumo.ts';
import { CommonSquareCupType, solidarityTarget, SquareCupType, stepsAround } from './cups.ts';

type Cup = Row<'EntrepreneurSquare'>;

/**
 * Callers take the first and last threshold by position, so the order of the rows matters.
 */
const rowsOf = (type: SquareCupType): Cup[] =>
  Object.values(lumo.Config.EntrepreneurSquare).filter((row): row is Cup => row?.AwardType === type);
const thresholdsOf = (type: SquareCupType): number[] => rowsOf(type).map((row) => Number(row.ConditionValue));
const clanTarget = (): number | undefined =>
  solidarityTarget(thresholdsOf(SquareCupType.SolidarityReward), lumo.SquareModule.last_clan_income);

/** The table of the square's cups. A cup without rows is never met. */
export class ConfigEntrepreneurSquare {
  static setting(name: 'Gift_Time' | 'Progress_Ranking' | 'First_Reward_Rate'): number {
    return Number(lumo.Config.System[`Npc_Entrepreneur_${name}`]?.Value ?? 0);
  }

  /** Without a condition, the cup's first row. */
  static GetConfigByKey(type: SquareCupType, condition?: number): Cup | undefined {
    // A condition of 0 counts as none and gives the first row too.
    return rowsOf(type).find((row) => !condition || Number(row.ConditionValue) === condition);
  }

  /** Only the clan's cup has an end. */
  static CheckCupMaxLevel(type: SquareCupType): boolean {
    if (type !== SquareCupType.SolidarityReward) return false;
    // Without rows the limit is 0, so the cup counts as ended.
    return lumo.SquareModule.last_clan_income >= (thresholdsOf(type).at(-1) ?? 0);
  }

  static GetCupEnable(type: SquareCupType, value: number): boolean {
    if (type === SquareCupType.ProgressiveReward) return this.setting('Progress_Ranking') >= value;
    // With no target left the limit is Infinity, which no income reaches.
    if (type === SquareCupType.SolidarityReward) return value >= (clanTarget() ?? Infinity);
    // With a first threshold of 500, place 320 meets a ranking cup, while 501 and 0 do not. If
    // there are no rows, first is undefined and either comparison is false.
    const [first] = thresholdsOf(type);
    // A company without a place in the ranking has 0.
    return type === SquareCupType.ConstructionReward ? value >= first : value > 0 && value <= first;
  }

  static GetNeedCondition(type: SquareCupType, value: number): [need?: number, next?: number] {
    const thresholds = thresholdsOf(type);
    if (CommonSquareCupType.includes(type)) return [thresholds.at(-1), undefined];
    if (type === SquareCupType.SolidarityReward) return [clanTarget(), undefined];
    if (type === SquareCupType.ProgressiveReward && value < thresholds[0]) return [thresholds[0], thresholds[1]];
    return stepsAround(thresholds, value);
  }
}
