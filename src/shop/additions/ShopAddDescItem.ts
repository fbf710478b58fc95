import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A cell of the pictures that show how far an addition reaches. */
export class ShopAddDescItem extends CComponent {
  declare m_imgBg: Image;
  declare m_lblDesc: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopAddDescItemSkin');
  }

  setData(text: string, picture: string, isMirrored = false): void {
    this.m_lblDesc.text = text;
    this.m_imgBg.source = picture;
    this.m_imgBg.scaleX = isMirrored ? -1 : 1;
  }
}
