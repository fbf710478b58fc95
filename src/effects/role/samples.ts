/*
 * Tells the tour how to open the celebrations of a role: some through the game's own windows and
 * buttons, others by starting the effect directly.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  EffectMainRoleHonor: {
    moment: 1500,
    async open(game) {
      await game.open(lumo.RoleCommand.ROLE_INFO);
      await game.tap(game.view('RoleInfo').btnUpgrade);
      await game.confirm();
    },
  },
  EffectRoleSkillLearn: {
    moment: 1500,
    async open(game) {
      await game.open(lumo.RoleCommand.ROLE_SKILL, { skillId: lumo.RoleSkillType.PriceStrategy });
      await game.tap(game.view('RoleSkill').btnMain);
    },
  },
  EffectRoleSkillPreIncome: {
    moment: 2300,
    async open(game) {
      await game.open(lumo.RoleCommand.ROLE_SKILL);
      await game.tap(game.view('RoleSkill').btnMain);
    },
  },
  'EffectRoleSkillPreIncome.pushed': {
    moment: 3000,
    // This record brings no progress bar, so the level turns from 9 to 10 without balcony, frame
    // or bar.
    open: () =>
      lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleSkillLevelUp, {
        skill_id: 3,
        old_skill_level: 9,
        new_skill_level: 10,
      }),
  },
  'EffectRoleMedal.condition': () => winMedal(),
  EffectRoleMedal: { moment: 3400, open: () => winMedal() },
};

/**
 * Serves both medal samples, of which one names a moment and the other does not.
 */
function winMedal(): void {
  lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleMedalActive, { medal_id: lumo.MedalType.MTLove });
}
