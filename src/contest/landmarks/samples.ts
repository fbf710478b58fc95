import { landmarkOf, sitDown } from '../../../practice/contest/landmarks.ts';
import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  ClanLandmarkPanel: {
    like: 'tycoon',
    arrange: (player) => sitDown(player, landmarkOf(player, 1), 1),
    open: (game) => game.open(lumo.ClanCommand.ClanLandmarkView, 0),
  },
  ClanLandmarkMainView: { like: 'tycoon', open: (game) => game.open(lumo.ClanCommand.ClanLandmarkMainView, 2) },
  'ClanLandmarkMainView.seated': {
    like: 'tycoon',
    arrange: (player) => sitDown(player, landmarkOf(player, 1), 1),
    open: (game) => game.open(lumo.ClanCommand.ClanLandmarkMainView, 1),
  },
};
