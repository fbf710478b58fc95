import { ownClan } from '../../../practice/clan/clans.ts';
import { seatAs } from '../../../practice/clan/posts.ts';
import { MINUTE, midnight } from '../../../practice/kit/index.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { ClanPosition } from '../../core/shared/clanTypes.ts';
import { lumo } from '../../lumo.ts';

const ACTIVITIES_TAB = 3;

const open: Sample['open'] = async (game) => {
  lumo.ClanMudule.INFO_TAG = ACTIVITIES_TAB;
  await game.open(lumo.ClanCommand.ClanInfoSubView);
};

export const samples: Samples = {
  ClanActivitySubView: { like: 'tycoon', open },
  'ClanActivitySubView.night': {
    arrange(player, world) {
      seatAs(player, ClanPosition.Member);
      world.moveClock(midnight(world.seconds, 2) - 4 * MINUTE - world.seconds);
    },
    open,
  },
  'ClanActivitySubView.young': {
    like: 'tycoon',
    arrange: (player) => void Object.assign(ownClan(player), { level: 1, cash: 0 }),
    async open(game) {
      await open(game);
      game.view('ClanActivitySubView').activities.scrollToItem(7);
      await game.wait(200);
    },
  },
};
