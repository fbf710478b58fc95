import type { Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { openShop } from '../status/samples.ts';

export const samples: Samples = {
  async SalesAdditionPanel(game) {
    await openShop(game);
    await game.tap(game.view('SituationPanel').SalesAddition);
  },
  ShopAddDescription: (game) => game.open(lumo.ShopCommand.SHOP_ADD_DESCRIPTION, 3),
  'ShopAddDescription.chain': (game) => game.open(lumo.ShopCommand.SHOP_ADD_DESCRIPTION, 0),
};
