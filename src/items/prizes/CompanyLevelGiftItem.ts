import type { TableRewardEntry } from '../../activity/awards/rewardEntries.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** One reward of a gift, with its name below. */
export class CompanyLevelGiftItem extends CComponent {
  declare bg: Image;
  declare item_icon: ItemIcon;
  declare item_count: Label;
  declare m_name: Label;
  declare item_time: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bag', 'CompanyLevelGiftItem');
  }

  setData({ id = 0, num, type }: Omit<TableRewardEntry, 'etime'>): void {
    this.item_icon.setItemId(id, type);
    this.item_count.text = lumo.Utils.ConvertNumberCommon(num);
    this.m_name.text = lumo.IconHelper.ActivityRewardName(type, id);
  }
}
