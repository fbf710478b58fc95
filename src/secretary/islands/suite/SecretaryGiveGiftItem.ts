/*
 * Draws one gift with its icon, the number held and the favour it brings. All of it comes from the
 * entry, including whether the gift is chosen; the row keeps no choice of its own. The gift's type
 * and level travel in the entry but are not drawn here.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';

export interface GiftEntry {
  id: number;
  /** In the bag when the list was made. */
  num: number;
  /** The impression that it makes. */
  add: number;
  /** 1 for an ordinary gift; any other delights her. */
  giftType: number;
  giftLevel: number;
  isSelect: boolean;
}

export class SecretaryGiveGiftItem extends ListItemRenderer<GiftEntry> {
  declare imgIcon: Image;
  declare imgChosen: Image;
  declare lblCount: Label;
  declare lblFavour: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('sceneOper/island', 'SecretaryGiveGiftItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, num, add, isSelect } = this.data;
    this.imgIcon.source = lumo.IconHelper.getItemIcon(id);
    // A gift of which none is held stays in the list, only faded, with a count of 0.
    this.imgIcon.alpha = num ? 1 : 0.45;
    this.imgChosen.visible = isSelect;
    this.lblCount.text = String(num);
    this.lblFavour.text = text('islands.favour', add);
  }
}
