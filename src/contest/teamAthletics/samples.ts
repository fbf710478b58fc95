import { engage } from '../../../practice/contest/athletics.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  TeamAthleticsSubView: {
    like: 'tycoon',
    arrange: (player) => engage(player, 1, 2, true),
    open: (game) => game.open(lumo.ClanCommand.TeamAthleticsSubView, 0),
  },
  'TeamAthleticsSubView.stage': {
    like: 'tycoon',
    open: (game) => game.open(lumo.ClanCommand.TeamAthleticsSubView, { stage: 1 }),
  },
  'TeamAthleticsSubView.won': {
    like: 'tycoon',
    arrange: (player) => engage(player, 2, 1, true),
    open: (game) => game.open(lumo.ClanCommand.TeamAthleticsSubView, { stage: 2 }),
  },
};
