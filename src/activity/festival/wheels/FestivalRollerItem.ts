import { CoinLuckyRollerItem } from '../CoinLuckyRollerItem.ts';

/** A prize on the festival's own plate. */
export class FestivalRollerItem extends CoinLuckyRollerItem {
  constructor() {
    super('FestivalRollerItemSkin');
  }
}
