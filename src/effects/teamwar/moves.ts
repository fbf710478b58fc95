import { NTweenAction } from '../../anim/actions/NTweenAction.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';

/** Side by side, the two teams come from this far out, and overshoot by so much. */
const SLIDE = { from: 208.33, beyond: 34.72 };

interface SlideFrames {
  starts: number;
  overshoots: number;
  settles: number;
}

/** `side` is -1 for what comes from the left. The script is not played yet. */
export function slideIn(node: DisplayObject, side: -1 | 1, { starts, overshoots, settles }: SlideFrames): NTweenAction {
  const { x } = node;
  return NTweenAction.create(node)
    .wait(starts)
    .set()
    .orderToX(x + side * SLIDE.from)
    .next(overshoots)
    .orderToX(x - side * SLIDE.beyond)
    .next(settles)
    .orderToX(x);
}
