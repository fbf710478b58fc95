/*
 * Shows one treasure of a round with its icon, name and amount, taking icon and name from the same
 * itemId so that they match.
 */
import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResItemInfo } from '../../../../net/messages.ts';
import type { ItemIcon } from '../../../../ui/icons/ItemIcon.ts';

export class IndianaItem extends ListItemRenderer<GResItemInfo> {
  declare item: ItemIcon;
  declare lbl_count: Label;
  declare lbl_name: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/TimelimitIndiana', 'IndianaItem');
  }

  protected override dataChanged(): void {
    // An empty row is left as it is; reading itemId would fail there.
    if (!this.data) return;
    this.item.setItemId(this.data.itemId);
    this.lbl_name.text = lumo.IconHelper.getItemName(this.data.itemId);
    this.lbl_count.text = lumo.Utils.ConvertNumberCommon(this.data.num);
  }
}
