/*
 * Builds a text, puts it on the top layer and lets one tween move it and take it away.
 */
import type { Point } from '../../engine/geometry.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { lumo } from '../../lumo.ts';
import { UITextAnim } from './UITextAnim.ts';

/** Texts that pop up at a point of the screen, rise, and fade away. */
export class UIFlowTextManager {
  static StartAnim({ x, y }: Point, text: string, colour: number): void {
    const flow = new UITextAnim();
    flow.createText(text, colour);
    // Anchored at the middle of its lower edge, the text grows upwards out of the point.
    flow.anchorX = flow.width / 2;
    flow.anchorY = flow.height;
    flow.x = x;
    flow.y = y;
    flow.scaleX = flow.scaleY = 0;
    lumo.ApplicationMediator.app().topLevel.addChild(flow);
    // Takes 1500 ms in all and rises 95, the last 5 of them slowly; removal comes last, so no text
    // stays behind.
    Tween.get(flow)
      .to({ scaleX: 1, scaleY: 1 }, 300)
      .to({ y: y - 90 }, 800)
      .to({ y: y - 95 }, 200)
      .to({ alpha: 0 }, 200)
      .call(flow.removeFromParent, flow);
  }
}
