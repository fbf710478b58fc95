import { privilege } from '../../../practice/role/privilege.ts';
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const open = (index: number, cardId?: number) => (game: Visitor) =>
  game.open(lumo.RoleCommand.ROLE_PRIVILEGE, { index, cardId });

export const samples: Samples = {
  RolePrivilegePanel: {
    like: 'tycoon',
    arrange: (player) => void Object.assign(privilege(player), { card: 9043, until: player.seconds + 3000 }),
    open: open(0),
  },
  RolePrivilegeChange: { like: 'tycoon', open: open(1) },
  'RolePrivilegeChange.drawing': open(1, 7100),
  RolePrivilegeCompose: { like: 'tycoon', open: open(2, 9046) },
};
