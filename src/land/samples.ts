import type { Samples } from '../../tests/tour/sample.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';

export const samples: Samples = {
  BlockSearchView: async (game) => {
    lumo.MapModel.jumpArea(2, 1);
    await game.wait(3000);
    lumo.UpManager.popSmallView(
      new lumo.BlockSearchView({ searchType: 'Population', callback: () => {} }),
      text('tip'),
    );
  },
};
