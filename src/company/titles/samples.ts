/*
 * Opens the title list for the tour, once as it stands and once with its help button tapped.
 */
import type { Samples, Visitor } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

const open = (game: Visitor) => game.open(lumo.RoleCommand.RoleTitleList);

export const samples: Samples = {
  RoleTitleList: { like: 'tycoon', open },
  'RoleTitleList.help': async (game) => {
    await open(game);
    await game.tap(game.view('RoleTitleList').btnTip);
  },
};
