// What growing costs and how likely it is. Client and practice server work it out alike, each from its own tables.
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import type { Row } from '../../core/tables/Config.ts';
import { skillTypeOf } from './formulas.ts';

/** A try that may fail. The chance is per mille. */
export interface Offer {
  amount: number;
  chance: number;
}

/** The `TypeId` of `StaffTrain`. */
export enum TrainType {
  Experience = 1,
  Ability,
  Loyalty,
}

/** What each kind of course raises, and its columns. */
export const courseValues = {
  [TrainType.Experience]: { field: 'exp', least: 'ExperienceMin', most: 'ExperienceMax' },
  [TrainType.Ability]: { field: 'ability', least: 'AbilityMin', most: 'AbilityMax' },
  [TrainType.Loyalty]: { field: 'loyalty', least: 'LoyaltyMin', most: 'LoyaltyMax' },
} as const;

const PER_MILLE = 1000;

export const isGold = (moneyType: number): boolean => moneyType === MoneyTypeConfig.MTC_GOLD;

/** `rate` is per mille of the full price. */
export const discounted = (amount: number, rate = PER_MILLE): number => Math.ceil((amount * rate) / PER_MILLE);

/** `exchange` is the row `Cash_Gold`. */
export const levelPriceOf = (next: Row<'StaffLevel'>, moneyType: number, exchange: Row<'Exchange'>): number =>
  isGold(moneyType) ? Math.ceil((next.NeedMoney * exchange.Value2) / exchange.Value1) : next.NeedMoney;

/** Up to `sureLevel` a promotion never fails. */
export function levelChanceOf(level: number, talent: Row<'StaffSavvy'>, moneyType: number, sureLevel: number): number {
  if (level <= sureLevel) return PER_MILLE;
  return isGold(moneyType) ? talent.GoldUpgradeChance : talent.CashUpgradeChance;
}

/** From the row of the stars that he has. */
export const starOfferOf = (row: Row<'StaffStar'>, moneyType: number): Offer =>
  isGold(moneyType)
    ? { amount: row.UpgradeGold, chance: row.GoldChance }
    : { amount: row.UpgradeSilver, chance: row.SilverChance };

/** The tables of skills as lists. */
interface SkillTables {
  costs: readonly Row<'StaffSkillBaseCost'>[];
  levels: readonly Row<'StaffSkillLevel'>[];
  studies: readonly Row<'StaffSkillStudy'>[];
}

/** The prices of one member's skills: the more he has, the dearer each is. */
export class SkillPrices {
  constructor(
    private readonly tables: SkillTables,
    private readonly skillCount: number,
  ) {}

  /** Null at the highest level. */
  upgrade({ skill_id, level }: { skill_id: number; level: number }, moneyType: number): Offer | null {
    const rowAt = (wanted: number) =>
      this.tables.levels.find(({ TypeId, Level }) => TypeId === skillTypeOf(skill_id) && Level === wanted);
    const [base, row] = [this.baseOf(skill_id), rowAt(level)];
    if (!base || !row || !rowAt(level + 1)) return null;
    return isGold(moneyType)
      ? { amount: discounted(base.UpgradeGold, row.GoldRatio), chance: row.GoldChance }
      : { amount: discounted(base.UpgradeSilver, row.SilverRatio), chance: row.SilverChance };
  }

  /** For giving this skill up for any other of its kind. */
  swap(skillId: number, moneyType: number): number {
    return this.baseOf(skillId)?.[isGold(moneyType) ? 'TransformGold' : 'TransformSilver'] ?? 0;
  }

  /** In gold, for aiming at this skill. */
  aim(targetId: number): number {
    return this.baseOf(targetId)?.SelecteTransformGold ?? 0;
  }

  /** For learning it as one more; there is no row once he has all that one can have. */
  study(skillId: number): Row<'StaffSkillStudy'> | undefined {
    const next = this.skillCount + 1;
    return this.tables.studies.find(({ TypeId, SkillNum }) => TypeId === skillTypeOf(skillId) && SkillNum === next);
  }

  private baseOf(skillId: number): Row<'StaffSkillBaseCost'> | undefined {
    return this.tables.costs.findLast(
      ({ TypeId, SkillNum }) => TypeId === skillTypeOf(skillId) && SkillNum <= this.skillCount,
    );
  }
}
