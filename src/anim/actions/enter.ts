import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { Tween } from '../../engine/time/Tween.ts';

/** A moment of a part's entry: how far it is from its place, and how it looks there. What is left out is as at rest. */
interface Moment {
  x?: number;
  y?: number;
  alpha?: number;
  scaleX?: number;
  scaleY?: number;
}

/** Shows a part at the first moment, and after the wait takes it through the others, each with the time to it. */
export function enter(part: DisplayObject, from: Moment, wait: number, ...way: [time: number, to: Moment][]): Tween {
  const { x, y } = part;
  const values = (moment: Moment) => ({
    alpha: 1,
    scaleX: 1,
    scaleY: 1,
    ...moment,
    x: x + (moment.x ?? 0),
    y: y + (moment.y ?? 0),
  });
  Object.assign(part, values(from), { visible: true });
  const tween: Tween = Tween.get(part);
  tween.wait(wait);
  for (const [time, to] of way) tween.to(values(to), time);
  return tween;
}

/** Both scales at once. */
export const sized = (scale: number) => ({ scaleX: scale, scaleY: scale });
