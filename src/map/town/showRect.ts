import { Rect } from '../../engine/geometry.ts';
import { lumo } from '../../lumo.ts';

/** The part of a map on the screen and some way around it, in unscaled map pixels: only there is anything set up. */
export function showRect({ x, y, scale }: { x: number; y: number; scale: number }): Rect {
  const { stageWidth, stageHeight } = lumo.ApplicationMediator.app();
  return new Rect(
    -x / scale - stageWidth / 2,
    -y / scale - stageHeight / 2,
    (2 * stageWidth) / scale,
    (2 * stageHeight) / scale,
  );
}
