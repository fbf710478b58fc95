/*
 * Turns a skill's id into the title, picture and name of a badge, and leaves the staging to the
 * base class.
 */
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { type Badge, BadgeCelebration } from '../badge/BadgeCelebration.ts';

const LEARNED = 118001;
/**
 * Skill 3 has its name under 111003.
 */
const SKILL_NAMES = 111000;

export class EffectRoleSkillLearn extends BadgeCelebration<{ skillId: number }> {
  constructor() {
    super({ sound: 'EffectNpcUnlock', size: 100 });
  }

  protected override badgeOf({ skillId }: { skillId: number }): Badge {
    return { title: text(LEARNED), picture: lumo.IconHelper.getRoleSkill(skillId), name: text(SKILL_NAMES + skillId) };
  }
}
