import type { Samples } from '../../../../../tests/tour/sample.ts';
import { lumo } from '../../../../lumo.ts';

export const samples: Samples = {
  LuckyShopView: { like: 'tycoon', open: (game) => game.open(lumo.ActivityCommand.LuckyShopView) },
  ScoreShopView: {
    like: 'tycoon',
    async open(game) {
      await game.open(lumo.ActivityCommand.LuckyShopView);
      lumo.UpManager.currentTagPanal!.selectTab(1);
      await game.wait(300);
    },
  },
  LuckyChangePanel: {
    like: 'tycoon',
    open: (game) => game.open(lumo.ActivityCommand.LuckyChangePanel, { id: 4, type: 0 }),
  },
};
