/*
 * Arranges the two Christmas windows for the tour, each in a winter world with one planted tree.
 */
import { plantTrees } from '../../../../practice/activity/christmasTrees.ts';
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const PLACE = { map_type: 2, x: 30, y: 30 };

function inWinter(player: Player, world: World): void {
  chooseSeason(world, 'winter');
  plantTrees(player, [PLACE]);
}

export const samples: Samples = {
  ChristmasPoster: { arrange: inWinter, open: (game) => game.open(lumo.ActivityCommand.ChristmasPoster) },
  ChristmasWater: {
    arrange: inWinter,
    async open(game) {
      // The window is not opened directly: asking for the tree at this place brings it up, and the
      // wait leaves time for the answer.
      lumo.ChristmasData.getSeekNPCData(1, PLACE.map_type, PLACE.x, PLACE.y, 0);
      await game.wait(600);
    },
  },
};
