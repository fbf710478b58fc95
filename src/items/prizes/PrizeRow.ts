import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import type { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from '../../ui/icons/ItemIcon.ts';
import type { Rich } from '../../ui/pieces/Rich.ts';

export interface Award {
  item_id: number;
  number: number;
}

/** One line of a list of what was won. */
export class PrizeRow<Prize> extends ListItemRenderer<Prize> {
  declare plate: Image;
  declare item: ItemIcon;
  declare lbl_name: Rich;
  declare lbl_count: Label;
  declare lbl_desc: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('bag', 'BriefcaseItem');
  }

  protected show(kind: ActivityRewardType, id: number, count: number): void {
    this.item.showItemInfo(true);
    this.item.setItemId(id, kind);
    this.lbl_name.text = lumo.IconHelper.ActivityRewardName(kind, id);
    this.lbl_desc.text = lumo.IconHelper.ActivityRewardDesc(kind, id);
    this.lbl_count.text = `×${lumo.Utils.ConvertNumberCommon(count)}`;
  }
}
