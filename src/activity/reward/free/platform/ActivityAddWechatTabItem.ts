import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';

export interface GiftTab {
  type: number;
  name: string;
  isSelected: boolean;
}

/** One of the account's two gifts. */
export class ActivityAddWechatTabItem extends ListItemRenderer<GiftTab> {
  declare imgSelected: Image;
  declare lblName: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ActivityAddWechatTabItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    this.imgSelected.visible = this.data.isSelected;
    this.lblName.text = this.data.name;
  }
}
