/*
 * Sets up the expedition's screens in chosen states so that a tour can visit them. onBoard builds
 * a sample whose arrange step writes the player's trail and whose open step enters the activity,
 * then runs an optional tap to reach a further window.
 */
import { dealBoard, trail } from '../../../../practice/activity/expedition.ts';
import { chooseSeason, type Player, type World } from '../../../../practice/kit/index.ts';
import { type Sample, type Samples, triedElsewhere, type Visitor } from '../../../../tests/tour/sample.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';

/** The board with these chests, and perhaps one more that has found no place. */
const onBoard = (kinds: readonly number[], found = 0, then?: (game: Visitor) => unknown): Sample => ({
  arrange(player: Player, world: World) {
    chooseSeason(world, 'sales');
    const now = player.seconds;
    // Chest n is ready at now + 240 * n seconds: the first at once, the second four minutes later.
    // This is why box1 leads to the ready window and box2 to the waiting one.
    Object.assign(trail(player), {
      board: dealBoard(world.dice),
      location: 9,
      dice: 6,
      found,
      chests: kinds.map((type, n) => ({ type, create_time: now - 200 + n, left_time: now + 240 * n })),
    });
  },
  async open(game) {
    await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.Expedition);
    // The pause lets the board appear before a follow-up step looks for its parts.
    await game.wait(400);
    await then?.(game);
  },
});

const places = triedElsewhere('grp_cells', 'box1', 'box2', 'img_help');

export const samples: Samples = {
  ExpeditionView: onBoard([3, 2]),
  'ExpeditionView.help': {
    ...onBoard([], 0, (game) => game.tap(game.view('ExpeditionView').img_help)),
    allow: triedElsewhere('grp_cells', 'img_dice', 'btn_throw'),
  },
  'ExpeditionView.choosing': { ...onBoard([3, 2], 1), allow: places },
  ExpeditionBoxView: onBoard([3, 2], 0, (game) => game.tap(game.view('ExpeditionView').box2.img_box)),
  'ExpeditionBoxView.ready': onBoard([3, 2], 0, (game) => game.tap(game.view('ExpeditionView').box1.img_box)),
};
