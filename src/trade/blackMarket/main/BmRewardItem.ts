/*
 * Fills one tile of the finds list with a picture and its description.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';

export interface RewardLine {
  source: string;
  desc: string;
  scale?: number;
}

/** One thing that a voyage has found. */
export class BmRewardItem extends ListItemRenderer<RewardLine> {
  declare img_icon: Image;
  declare label_desc: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('BlackMarket', 'BmRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.img_icon.source = this.data.source;
    // A missing or zero scale counts as 1, and writing it each time keeps an earlier entry's scale
    // from staying on the icon.
    this.img_icon.scaleX = this.img_icon.scaleY = this.data.scale || 1;
    this.label_desc.text = this.data.desc;
  }
}
