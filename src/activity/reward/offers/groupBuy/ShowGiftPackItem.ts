/*
 * Fills one tile of the gift preview from a reward entry: icon, name, count and, where the entry
 * has one, a time. All of it is written anew in `dataChanged`, so a tile may be given another
 * entry.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../../../core/shared/ActivityRewardType.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';
import type { ServerRewardEntry } from '../../../awards/rewardEntries.ts';

export class ShowGiftPackItem extends ListItemRenderer<ServerRewardEntry> {
  declare icon: ItemIcon;
  declare lblName: Label;
  declare lblCount: Label;
  declare lblTime: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('mall/TimeLimit', 'ShowGiftPackItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    // An entry without a time counts as one with an empty text, which hides the label below.
    const { itemId, itemType, itemCount, etime = '' } = this.data;
    this.icon.setItemId(itemId, itemType);
    // The row has a ground of its own.
    this.icon.setBgVisible(false);
    // Whatever is not an item, such as money or a car, is drawn at 0.6 of the size.
    this.icon.setIconScale(itemType === ActivityRewardType.Item ? 1 : 0.6);
    this.lblName.text = lumo.IconHelper.ActivityRewardName(itemType, itemId);
    this.lblCount.text = `×${lumo.Utils.ConvertNumberCommon(itemCount)}`;
    this.lblTime.text = etime;
    this.lblTime.visible = etime !== '';
  }
}
