/*
 * Shows one reward of a party as an icon with its name and a shortened count. It wears a skin from
 * the `bag` group instead of one of the banquet's own.
 */
import type { TableRewardEntry } from '../../activity/awards/rewardEntries.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';

export class FamousBanquetPartyTipsItem extends ListItemRenderer<TableRewardEntry> {
  declare bg: Image;
  declare item_icon: ItemIcon;
  declare item_count: Label;
  declare m_name: Label;
  declare item_time: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bag', 'CompanyLevelGiftItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A reward may come without an id. It is then passed on as 0, and the type has to tell icon
    // and name what is meant.
    const { id = 0, num, type } = this.data;
    this.item_icon.setItemId(id, type);
    this.item_count.text = lumo.Utils.ConvertNumberCommon(num);
    this.m_name.text = lumo.IconHelper.ActivityRewardName(type, id);
  }
}
