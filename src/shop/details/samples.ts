import type { Samples } from '../../../tests/tour/sample.ts';
import { openShop } from '../status/samples.ts';

export const samples: Samples = {
  ShopDetailsPanel: {
    async open(game) {
      await openShop(game);
      await game.tap(game.view('SituationPanel').Population);
    },
    allow: { aged: { m_pGroup: 'It repeats the figures that the page below it has asked for.' } },
  },
  'ShopDetailsPanel.empty': (game) => openShop(game, 0, 1),
  async ShopProfitRatePanel(game) {
    await openShop(game);
    await game.tap(game.view('SituationPanel').m_gpNetMargin);
  },
};
