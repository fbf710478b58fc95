import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { moneyIcon } from '../rewards.ts';

export interface RewardLine {
  /** An item's id, or the key of a money. */
  item_id: string;
  item_count: number;
}

/** One of the things in an activity box. */
export class ActivityRewardItem extends ListItemRenderer<RewardLine> {
  declare img_icon: Image;
  declare lbl_count: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('TaskCenter', 'RewardItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { item_id, item_count } = this.data;
    this.img_icon.source = moneyIcon(item_id) ?? `Item_${item_id}_png`;
    this.lbl_count.text = `x${item_count}`;
  }
}
