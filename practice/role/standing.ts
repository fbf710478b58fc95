// What a role has made of itself: honour, experience, skills and medals. Other features read and raise it from here.
import type { RoleMedal, RoleSkill } from '../../data/schema/messages.d.ts';
import type { MedalType } from '../../src/company/role/MedalType.ts';
import { addsToRole, corner, happened, type Player, rowsBy, table } from '../kit/index.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    roleMedal: { medal: MedalType };
  }
}

/** The client counts the experience it gains by itself: add to these by the same formula, and tell nothing. */
export const standing = corner('standing', () => ({
  honor: 0,
  leader_exp: 10,
  charm_exp: 5,
  prestige_exp: 0,
  skills: [] as RoleSkill[],
  role_medals: [] as RoleMedal[],
}));

addsToRole((player) => {
  const { skills: _skills, ...told } = standing(player);
  return told;
});

export const skillRow = rowsBy('RoleSkillLevel', 'SkillId', 'SkillLevel');

export const skillOf = (player: Player, skill: number) =>
  standing(player).skills.find(({ skill_id }) => skill_id === skill);

/** What a skill gives at the role's level of it. */
export const skillValue = (player: Player, skill: number): number =>
  skillRow(skill, skillOf(player, skill)?.level ?? 0)?.AdditionValue ?? 0;

export const honorRow = (level: number) => table('RoleHonor').find(({ Level }) => Level === level);

/** What the honour title adds to every shop's sales, in thousandths. */
export const honorAddition = (player: Player): number => honorRow(standing(player).honor)?.ShopSalesAddition ?? 0;

export const medalRow = (medal: MedalType) => table('RoleMedal').find(({ Type }) => Type === medal)!;

const heldMedals = (player: Player): RoleMedal[] =>
  standing(player).role_medals.filter(({ end_time }) => end_time > player.seconds);

/** What the medals add to every shop's sales, in thousandths. */
export const medalAddition = (player: Player): number =>
  heldMedals(player).reduce((sum, { medal_id }) => sum + medalRow(medal_id).AdditionValue, 0);

/** Grants the medal if what was achieved meets its condition, unless it is held already. */
export function tryForMedal(player: Player, medal: MedalType, achieved: number): void {
  const { ConditionalValue, AdditionTime } = medalRow(medal);
  if (achieved < ConditionalValue || heldMedals(player).some(({ medal_id }) => medal_id === medal)) return;
  const role_medal = { medal_id: medal, end_time: player.seconds + AdditionTime };
  const role = standing(player);
  role.role_medals = [...role.role_medals.filter(({ medal_id }) => medal_id !== medal), role_medal];
  player.push('GResRoleMedalActive', { role_medal });
  happened(player, 'roleMedal', { medal });
}
