import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { SuperValuePackItem } from '../../reward/offers/packs/SuperValuePackItem.ts';

/** One thing in a super-value pack; a tap tells more of it. */
export class NSActivitySuperGiftItem extends SuperValuePackItem {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.tap(this, () => {
      const { itemId, type } = this.data!;
      if (type !== ActivityRewardType.Coin) notify(lumo.ActivityCommand.AwardItemInfo, { itemId, itemType: type });
    });
  }
}
