/*
 * Brings the shop's detail popups onto the screen for the sample tour: each sample opens a shop
 * first, and two then tap the figure in `SituationPanel` that leads to their popup.
 */
import type { Samples } from '../../../tests/tour/sample.ts';
import { openShop } from '../status/samples.ts';

const keepsFigures = { aged: { m_pGroup: 'It repeats the figures that the page below it has asked for.' } };

export const samples: Samples = {
  ShopDetailsPanel: {
    async open(game) {
      await openShop(game);
      await game.tap(game.view('SituationPanel').Population);
    },
    allow: keepsFigures,
  },
  'ShopDetailsPanel.first': { open: (game) => openShop(game, 0, 1), allow: keepsFigures },
  async ShopProfitRatePanel(game) {
    await openShop(game);
    await game.tap(game.view('SituationPanel').m_gpNetMargin);
  },
};
