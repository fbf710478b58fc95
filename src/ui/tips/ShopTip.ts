import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';
import type { Rich } from '../pieces/Rich.ts';

/** Room that stays free between the tip and the screen's edges. */
const MARGIN = 8;

/** A small tip that explains a sign. Its text is mark-up. */
export class ShopTip extends CComponent {
  declare lblTip: Rich;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('common', 'ShopTipSkin');
    this.touchEnabled = this.touchChildren = false;
  }

  set text(words: string) {
    this.lblTip.text = words;
  }

  /** Centred over the sign, as far as the screen lets it. The tip lies on a layer as large as the stage. */
  standAbove(sign: DisplayObject): void {
    this.validateNow();
    const { x, y } = sign.localToGlobal(sign.width / 2, 0);
    const farthest = lumo.ApplicationMediator.app().stageWidth - MARGIN - this.width;
    this.x = Math.max(MARGIN, Math.min(farthest, x - this.width / 2));
    this.y = y - this.height - MARGIN;
  }
}
