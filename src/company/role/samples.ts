import { standing } from '../../../practice/role/standing.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const openInfo = (game: Visitor) => game.open(lumo.RoleCommand.ROLE_INFO);
const openSkill = (skillId: number) => (game: Visitor) => game.open(lumo.RoleCommand.ROLE_SKILL, { skillId });

export const samples: Samples = {
  RoleInfo: openInfo,
  'RoleInfo.beginner': {
    arrange: (player) =>
      void Object.assign(standing(player), { honor: 0, leader_exp: 4, charm_exp: 0, prestige_exp: 0, role_medals: [] }),
    async open(game) {
      await openInfo(game);
      await game.tap(game.view('RoleInfo').btnCashHelp);
    },
  },
  'RoleInfo.top': { like: 'tycoon', arrange: (player) => void (standing(player).honor = 10), open: openInfo },

  RoleSkill: openSkill(1),
  'RoleSkill.toLearn': openSkill(8),
  'RoleSkill.closed': openSkill(11),
  'RoleSkill.top': { like: 'tycoon', open: openSkill(2) },

  RoleMedal: (game) => game.open(lumo.RoleCommand.ROLE_MEDAl, 4),
  'RoleMedal.empty': {
    arrange: (player) => void (standing(player).role_medals = []),
    open: (game) => game.open(lumo.RoleCommand.ROLE_MEDAl),
  },
};
