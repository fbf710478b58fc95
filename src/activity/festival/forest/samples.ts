/*
 * Arranges a world with a partly grown garden and opens the forest views on it for the tour. In a
 * sample, arrange sets the state before open shows it; the watering view is reached by a tap
 * inside the activity view.
 */
import { garden, waterFor } from '../../../../practice/activity/forest.ts';
import { chooseSeason, HOUR, type Player } from '../../../../practice/kit/index.ts';
import type { World } from '../../../../practice/world.ts';
import type { Samples, Visitor } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

/** One tree is half grown and has been watered, the next has just been planted. */
export function plantGrove(player: Player, world: World): void {
  chooseSeason(world, 'sales');
  const { trees, helps } = garden(player);
  Object.assign(trees[1], { isPlanted: true, growth: 96, taken: [40] });
  Object.assign(trees[2], { isPlanted: true, growth: 4 });
  for (const rival of world.rivals.slice(0, 3)) waterFor(rival, player, 1);
  // The entry helps[0] must exist by now, or this line throws. It moves that help 30 hours back.
  helps[0].time -= 30 * HOUR;
}

export const openForest = (game: Visitor) => game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.RichForest);

export const samples: Samples = {
  RichForestActivityView: { arrange: plantGrove, open: openForest },
  'RichForestActivityView.bare': { arrange: (_, world) => chooseSeason(world, 'sales'), open: openForest },
  RichForestWaterView: {
    arrange: plantGrove,
    // The button belongs to the activity view, so that view has to be open before the tap.
    async open(game) {
      await openForest(game);
      await game.tap(game.view('RichForestActivityView').waterBtn);
    },
  },
};
