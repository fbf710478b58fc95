/*
 * Redraws a pie with a visible thickness each time the share is set, painting every layer over the
 * one before: rim, whole, the player's sector, highlight. Each round layer has a copy 12 lower,
 * which shows beneath it as the edge.
 */
import { Group } from '../../engine/display/Group.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { colours } from '../../ui/skins/look.ts';

const RADIUS = 78;
const DEPTH = 12;
const TOP = -Math.PI / 2;
const PAINT = { rim: colours.edge, whole: 0xc9dcec, wholeEdge: 0x8fb0cb, own: 0x35c07a, ownEdge: 0x1c8a52 };

/** How much of the whole is the player's. */
export class ShareDisc extends Group {
  private readonly shape = this.addChild(new Shape());

  /** Between 0 and 1. */
  set share(share: number) {
    const middle = RADIUS + 5;
    const shape = this.shape.clear();
    shape
      .circle(middle, middle + DEPTH, RADIUS + 5)
      .circle(middle, middle, RADIUS + 5)
      .fill(PAINT.rim);
    shape.circle(middle, middle + DEPTH, RADIUS).fill(PAINT.wholeEdge);
    shape.circle(middle, middle, RADIUS).fill(PAINT.whole);
    if (share > 0) {
      // Angles start at twelve o'clock, so 0.25 ends at three o'clock. A full share is drawn as a
      // circle, without the sector's lines to the middle.
      const sector = (lower: number): Shape =>
        share < 1
          ? shape
              .moveTo(middle, middle + lower)
              .arc(middle, middle + lower, RADIUS, TOP, TOP + share * 2 * Math.PI)
              .closePath()
          : shape.circle(middle, middle + lower, RADIUS);
      sector(DEPTH).fill(PAINT.ownEdge);
      sector(0).fill(PAINT.own);
    }
    shape.ellipse(middle - 26, middle - 46, 30, 14).fill(colours.white, 0.35);
  }
}
