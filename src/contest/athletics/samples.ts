import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';

export const samples: Samples = {
  AthleticsSubView: { like: 'tycoon', open: (game) => game.open(lumo.ClanCommand.AthleticsSubView, 0) },
};
