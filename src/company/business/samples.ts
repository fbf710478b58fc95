/*
 * Two ways to open the department business window: as the player stands, and with his company set
 * to level 6.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  BusinessView: { like: 'tycoon', open: (game) => game.open(lumo.DepartmentCommand.DEPARTMENT_BUSINESS) },
  'BusinessView.young': {
    arrange: (player) => void (player.role.company_level = 6),
    open: (game) => game.open(lumo.DepartmentCommand.DEPARTMENT_BUSINESS),
  },
};
