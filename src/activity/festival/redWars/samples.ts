/*
 * Prepares the red packet view in its two states, shut and already opened, both in the 'opening'
 * season.
 */
import { chooseSeason, type Player } from '../../../../practice/kit/index.ts';
import { luck } from '../../../../practice/rules/03-red-wars.ts';
import type { World } from '../../../../practice/world.ts';
import type { Samples } from '../../../../tests/tour/sample.ts';
import { lumo } from '../../../lumo.ts';

const onYoungServer = (_: Player, world: World): void => chooseSeason(world, 'opening');

export const samples: Samples = {
  ActivityRedWarsView: { arrange: onYoungServer, open: (game) => game.open(lumo.ActivityCommand.RedWars) },
  'ActivityRedWarsView.opened': {
    arrange(player, world) {
      onYoungServer(player, world);
      // With a code on record the first answer draws the opened state at once, without the burst.
      // The sum is shown as 18.
      Object.assign(luck(player), { money: '18.88', code: 'PLAY-0018-LUMO' });
    },
    open: (game) => game.open(lumo.ActivityCommand.RedWars),
  },
};
