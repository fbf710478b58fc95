import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../../lumo.ts';
import { PlacePrizes } from '../PlacePrizes.ts';

const { Car, Item, Coin } = ActivityRewardType;

/** What the places of a contest win; of clans, each role has its own. */
export class ActivityRankItem extends PlacePrizes {
  protected readonly kinds = [Car, Item, Coin];

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ContestPrizeSkin');
  }
}
