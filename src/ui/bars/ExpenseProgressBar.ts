/*
 * Draws a spent share as a fill and keeps the text's right edge on the fill's end; a zero value or
 * maximum clears both.
 */
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../panel/CComponent.ts';

/** A bar whose figure rides at the end of its fill. */
export class ExpenseProgressBar extends CComponent {
  declare thumb: DisplayObject;
  declare labelDisplay: Label;

  protected override usualSkin(): AnySkin {
    return lumo.ExpenseProgressBarSkin;
  }

  setProgress(value: number, maximum: number, text: string): void {
    const share = maximum ? value / maximum : 0;
    this.labelDisplay.text = share ? text : '';
    // The text is set first because its width is the least the fill may have: 5 of 100 on 200
    // gives 10, but a 36 wide label makes it 36.
    this.thumb.width = share ? Math.max(Math.ceil(this.width * share), this.labelDisplay.width) : 0;
    if (share) this.labelDisplay.right = this.width - this.thumb.width;
  }
}
