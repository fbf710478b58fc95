import { ClanSkillType } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import type { ClanSkillRecord } from './records.ts';

/** Without the tail that a division leaves. */
export const percent = (value: number): string => `${Number(value.toFixed(2))}%`;

/** How many members a clan of that level holds, with what its skills add. */
export function placesAt(level: number, skills: readonly Pick<ClanSkillRecord, 'type' | 'skill_level'>[]): number {
  const skill = skills.find(({ type }) => type === ClanSkillType.MemberManage);
  const added = skill && lumo.ConfigClanSkill.GetConfigByKey(skill.type, skill.skill_level)?.MemberNumAdd;
  return lumo.ClanInfo.getMemberNumber(level) + (added ?? 0);
}

/** The digits of a group number; -1 when there are none. */
export function typedNumber(typed: string): number {
  const digits = typed.replace(/\D/g, '').slice(0, 15);
  return digits ? Number(digits) : -1;
}
