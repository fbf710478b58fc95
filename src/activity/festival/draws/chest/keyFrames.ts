import type { DisplayObject } from '../../../../engine/display/DisplayObject.ts';
import type { Tween } from '../../../../engine/time/Tween.ts';

const FRAMES_A_SECOND = 30;

/** One moment of an animation: when, how far from where it began, how high (1 is its own height), and how far turned. */
export interface KeyFrame {
  frame: number;
  x: number;
  y: number;
  /** What is left out stays as it was. */
  scaleY?: number;
  rotation?: number;
  reached?: () => void;
}

/** Between two key frames, in whole milliseconds. */
export const timeOf = (frames: number): number => Math.floor((frames * 1000) / FRAMES_A_SECOND);

/** Sets the object into the first key frame, and moves it through the others. */
export function playKeyFrames(
  object: DisplayObject,
  tween: (target: DisplayObject) => Tween,
  [first, ...others]: readonly KeyFrame[],
): void {
  const { x: fromX, y: fromY } = object;
  const valuesOf = ({ x, y, scaleY, rotation }: KeyFrame) => ({
    x: fromX + x,
    y: fromY + y,
    ...(scaleY === undefined ? {} : { scaleX: 1, scaleY }),
    ...(rotation === undefined ? {} : { rotation }),
  });
  object.visible = true;
  Object.assign(object, valuesOf(first));
  first.reached?.();
  let { frame } = first;
  const way = tween(object);
  for (const next of others) {
    way.to(valuesOf(next), timeOf(next.frame - frame));
    if (next.reached) way.call(next.reached);
    ({ frame } = next);
  }
}
