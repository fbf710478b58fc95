/*
 * Differs from its base class in nothing but the skin.
 */
import { CoinLuckyRollerItem } from './CoinLuckyRollerItem.ts';

export class LuckyRollerItem extends CoinLuckyRollerItem {
  constructor() {
    super('LuckyRollerItemSkin');
  }
}
