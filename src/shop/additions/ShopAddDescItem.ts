import type { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** A block of the isometric pictures that show how far something reaches. */
export class ShopAddDescItem extends CComponent {
  declare m_imgBg: Image;
  declare m_lblDesc: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('shop', 'ShopAddDescItemSkin');
  }

  /** Puts it on the ground: the first block is the uppermost, rows run down to the left and columns to the right. */
  placeAt(row: number, column: number): this {
    this.x = ((column - row) * this.width) / 2;
    this.y = ((column + row) * this.height) / 2;
    return this;
  }

  /** Few houses are enough to say where people live, and leave the shops to be seen. */
  static isHome(row: number, column: number): boolean {
    return (row * 2 + column * 3) % 7 === 0;
  }

  /** Puts it before its neighbours, larger than they are. */
  enlarge(scale: number): void {
    const [anchorX, anchorY] = [this.width / 2, this.height / 2];
    Object.assign(this, { anchorX, anchorY, x: this.x + anchorX, y: this.y + anchorY, scaleX: scale, scaleY: scale });
    this.parent!.addChild(this);
  }

  setData(text: string, picture: string, isMirrored = false): void {
    this.m_lblDesc.text = text;
    this.m_imgBg.source = picture;
    this.m_imgBg.scaleX = isMirrored ? -1 : 1;
  }
}
