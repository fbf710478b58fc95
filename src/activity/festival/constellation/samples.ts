/*
 * Opens the constellation window with four buildings held, set beforehand because the view reads
 * them on creation.
 */
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

export const samples: Samples = {
  async ConstellationRoleTitleView(game) {
    lumo.RoleModule.costellation_building = [2053, 2058, 2008, 2010];
    await game.open(lumo.ActivityCommand.ConstellationRoleTitleView);
  },
};
