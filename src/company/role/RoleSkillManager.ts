import { GameData } from '../../core/GameData.ts';
import { dictionary } from '../../core/tables/KeyedTable.ts';
import type { RoleSkill as SkillRecord } from '../../net/messages.ts';
import { ConfigRoleSkillLevel } from './ConfigRoleSkillLevel.ts';
import { pourProgress } from './skillProgress.ts';

const learned = (): SkillRecord[] => GameData.RoleSkillInfo?.list ?? [];
const recordOf = (skill: number) => learned().find(({ skill_id }) => skill_id === skill);

/** The skills that the player has learned. */
export class RoleSkillManager {
  static getSkillMap() {
    const skills = dictionary<SkillRecord>();
    for (const record of learned()) skills[record.skill_id] = record;
    return skills;
  }

  /** 0 while it is not learned. */
  static GetSkillLevel(skill: number): number {
    return recordOf(skill)?.level ?? 0;
  }

  /** What a skill gives at the player's level of it. */
  static getSkillValue(skill: number): number {
    return ConfigRoleSkillLevel.getSkillInfo(skill, this.GetSkillLevel(skill))?.AdditionValue ?? 0;
  }

  /** Without an amount, the skill has just been learned. */
  static addSkillProgress(skill: number, amount: number): void {
    const record = recordOf(skill);
    if (amount <= 0) {
      if (!record) learned().push({ skill_id: skill, level: 1, progress: 0 });
    } else if (record) {
      pourProgress(record, amount, (level) => ConfigRoleSkillLevel.getSkillInfo(skill, level)?.NeedSilver);
    }
  }
}
