import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { notify } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import type { ServerRewardEntry } from './rewardEntries.ts';

/** A reward with its name below; a tap on an item or a car tells more. */
export class ActivityShareItem extends CComponent {
  declare bg: Image;
  declare item_icon: ItemIcon;
  declare item_count: Label;
  declare m_name: Label;
  declare item_time: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bag', 'CompanyLevelGiftItem');
  }

  setData({ itemId, itemType, itemCount, etime }: ServerRewardEntry): void {
    this.bg.touchEnabled = false;
    this.item_icon.setItemId(itemId, itemType);
    this.item_count.text = lumo.Utils.ConvertNumberCommon(itemCount);
    this.m_name.text = lumo.IconHelper.ActivityRewardName(itemType, itemId);
    this.item_time.text = etime ?? '';
    this.item_time.visible = itemType === ActivityRewardType.Car;
    this.tap(this.item_icon, () => {
      if (itemType !== ActivityRewardType.Coin) notify(lumo.ActivityCommand.AwardItemInfo, { itemType, itemId });
    });
  }
}
