/*
 * A centred line that, once started, climbs 550 pixels in 765 ms, then swells to 1.3 times its
 * size while it fades for 255 ms. At the end it hands itself to UIMsgAnimManager, which takes it
 * off the stage.
 */
import { Label } from '../../engine/kit/Label.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';

/** A large line of text that shoots up and bursts. */
export class UIMsgAnimLabel extends Label {
  constructor() {
    super();
    this.size = 35;
    this.bold = true;
    this.textColor = 0xffffff;
    this.stroke = 2;
    this.strokeColor = 0x066b80;
    this.width = 750;
    this.height = 35;
    // Anchored in its middle, so that it swells evenly to all sides.
    this.anchorX = this.width / 2;
    this.anchorY = this.height / 2;
    this.textAlign = 'center';
    this.verticalAlign = 'middle';
  }

  setData(text: string): void {
    this.text = text;
  }

  StartTween(): void {
    Tween.get(this)
      .to({ y: this.y - 550 }, 765)
      .to({ alpha: 0, scaleX: 1.3, scaleY: 1.3 }, 255)
      .call(() => lumo.UIMsgAnimManager.finish(this));
  }
}
