import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A cell of the pictures that show how far an addition reaches. */
export class ShopAddDescItem extends CComponent {
  declare m_imgBg: Image;
  declare m_lblDesc: Label;

  private text = '';
  private picture = '';
  private isMirrored = false;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopAddDescItemSkin');
  }

  setData(text: string, picture: string, isMirrored = false): void {
    this.text = text;
    this.picture = picture;
    this.isMirrored = isMirrored;
    if (this.m_imgBg) this.show();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.show();
  }

  private show(): void {
    this.m_lblDesc.text = this.text;
    this.m_imgBg.source = this.picture;
    this.m_imgBg.scaleX = this.isMirrored ? -1 : 1;
  }
}
