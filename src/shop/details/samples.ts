import type { Samples } from '../../../tests/tour/sample.ts';
import { openShop } from '../status/samples.ts';

export const samples: Samples = {
  async ShopDetailsPanel(game) {
    await openShop(game);
    await game.tap(game.view('SituationPanel').Population);
  },
  'ShopDetailsPanel.empty': (game) => openShop(game, 0, 1),
  async ShopProfitRatePanel(game) {
    await openShop(game);
    await game.tap(game.view('SituationPanel').m_gpNetMargin);
  },
};
