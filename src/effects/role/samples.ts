import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

/** Each of them stands on that stage as somebody else. */
const as = (head: number) => ({ arrange: (player: { role: { head: number } }) => void (player.role.head = head) });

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
    ...as(1),
    moment: 1500,
    async open(game) {
      await game.open(lumo.RoleCommand.ROLE_SKILL, { skillId: lumo.RoleSkillType.PriceStrategy });
      await game.tap(game.view('RoleSkill').btnMain);
    },
  },
  EffectRoleSkillPreIncome: {
    ...as(6),
    moment: 2300,
    async open(game) {
      await game.open(lumo.RoleCommand.ROLE_SKILL);
      await game.tap(game.view('RoleSkill').btnMain);
    },
  },
  'EffectRoleSkillPreIncome.pushed': {
    ...as(5),
    moment: 3000,
    open: () =>
      lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleSkillLevelUp, {
        skill_id: 3,
        old_skill_level: 9,
        new_skill_level: 10,
      }),
  },
  'EffectRoleMedal.condition': () => winMedal(),
  EffectRoleMedal: { ...as(4), moment: 3400, open: () => winMedal() },
};

function winMedal(): void {
  lumo.EffectManager.startupEffect(lumo.IEffectType.MainRoleMedalActive, { medal_id: lumo.MedalType.MTLove });
}
