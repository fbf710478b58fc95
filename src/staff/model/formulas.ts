// What client and practice server must work out alike.

interface Skilled {
  level: number;
}

const PER_MILLE = 1000;
/** Heads from here on are guests of an event: they have a table of their own, and no place in the collection. */
export const firstEventHead = 20000;

export const skillScoreOf = (skills: readonly Skilled[]): number =>
  100 * skills.reduce((sum, { level }) => sum + level, 0);

/** Without any bonus. `starRate` is the `ScoreRate` of the member's stars. */
export const plainScoreOf = (level: number, skills: readonly Skilled[], starRate = PER_MILLE): number =>
  Math.floor(((100 * level + skillScoreOf(skills) / 10) * starRate) / PER_MILLE);

export const withBonus = (score: number, perMille: number): number =>
  Math.floor((score * (PER_MILLE + perMille)) / PER_MILLE);

export const loyaltyRatioOf = (loyalty: number, limit = 0): number => (limit > 0 ? Math.min(1, loyalty / limit) : 1);

/** After a promotion; `rate` is the `SalaryIncreaseRate` of the new level. */
export const raisedSalary = (salary: number, rate: number): number => Math.floor((salary * rate) / PER_MILLE);

/** By how many percent a bill has grown, rounded up. */
export const riseInPercent = (before: number, after: number): number =>
  before > 0 ? Math.ceil(((after - before) * 100) / before) : 0;

/** The item that stands for the price of a way to hire. */
export const hireTicketOf = (hireType: number): number => 9021 + hireType;

/** 1 for the skills of a trade, 2 for those of a manager: the `TypeId` of the skill tables. */
export const skillTypeOf = (skillId: number): number => Math.floor(skillId / 100);

export const staffSkillIds: readonly number[] = [100, 200].flatMap((base) =>
  Array.from({ length: 10 }, (_, n) => base + n + 1),
);
