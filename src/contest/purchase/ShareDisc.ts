import { Group } from '../../engine/display/Group.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { colours } from '../../ui/skins/look.ts';

const RADIUS = 44;
const DEPTH = 7;
const TOP = -Math.PI / 2;
const PAINT = { rim: colours.edge, whole: 0xc9dcec, wholeEdge: 0x8fb0cb, own: 0x35c07a, ownEdge: 0x1c8a52 };

/** How much of the whole is the player's. */
export class ShareDisc extends Group {
  private readonly shape = this.addChild(new Shape());

  /** Between 0 and 1. */
  set share(share: number) {
    const middle = RADIUS + 4;
    const shape = this.shape.clear();
    shape
      .circle(middle, middle + DEPTH, RADIUS + 4)
      .circle(middle, middle, RADIUS + 4)
      .fill(PAINT.rim);
    shape.circle(middle, middle + DEPTH, RADIUS).fill(PAINT.wholeEdge);
    shape.circle(middle, middle, RADIUS).fill(PAINT.whole);
    if (share > 0) {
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
    shape.ellipse(middle - 14, middle - 24, 18, 9).fill(colours.white, 0.35);
  }
}
