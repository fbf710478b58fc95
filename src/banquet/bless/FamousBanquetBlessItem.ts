import { ListItemRenderer } from '../../core/ListItemRenderer.ts';
import { text } from '../../core/words.ts';
import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';

const NAME = 725410;

/** A blessing; in the player's bag with how many of it there are. */
export class FamousBanquetBlessItem extends ListItemRenderer<{ id: number; number?: number }> {
  declare img_icon: Image;
  declare lbl_name: Label;
  declare lbl_num: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('FamousBanquet', 'FamousBanquetBlessItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, number } = this.data;
    this.img_icon.source = `FB_Bless_Icon_${id}_png`;
    this.img_icon.alpha = number === 0 ? 0.35 : 1;
    this.lbl_name.text = text(NAME + id);
    this.lbl_num.text = number ?? '';
  }
}
