import type { Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';
import { as, type Open, president } from '../donation/samples.ts';

const skills: Open = (game) => game.open(lumo.ClanCommand.ClanSkillView);

export const samples: Samples = {
  ClanSkillSubView: president(async (game) => {
    lumo.ClanMudule.SKILL_SELECT = 4;
    await skills(game);
  }),
  'ClanSkillSubView.member': as(ClanPosition.Member, skills),
  ClanSkillLog: president((game) => game.open(lumo.ClanCommand.ClanSkillLog, 2)),
  EffectClanSkillUpgrade: {
    open: () => lumo.EffectsNotify.getInstance().EIClanUpgradeSkill({ type: 3, skill_level: 2, original_level: 1 }),
    moment: 1600,
  },
};
