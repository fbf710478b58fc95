/*
 * Shows one small card of an example hand, with its rank, its suit and a shade, using the same
 * pictures from PokerData as the big cards.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import { lumo } from '../../../lumo.ts';
import { CComponent } from '../../../ui/panel/CComponent.ts';
import { PokerData } from './PokerData.ts';

/** A small card of an example. */
export class PokerItemSmall extends CComponent {
  declare imageNum: Image;
  declare imageType: Image;
  declare shade: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/PokerGame', 'PokerItemSmallSkin');
  }

  updatePokerData(suit: number, num: number): void {
    this.imageNum.source = PokerData.getPokerNumImage(suit, num);
    this.imageType.source = PokerData.getPokerTypeImage(suit);
  }

  /** Over a card that does not count. */
  showShade(isShaded?: boolean): void {
    // Left out, the argument hides the shade, so a card that was shaded before comes clear when it
    // is given new data.
    this.shade.visible = isShaded === true;
  }
}
