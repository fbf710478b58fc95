import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import { fitAlike, type Label } from '../../engine/kit/Label.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { lumo } from '../../lumo.ts';
import type { Shareholder } from '../../net/messages.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { colours } from '../../ui/skins/look.ts';
import type { Slice } from './slices.ts';
import { showHolder } from './terms.ts';

export const PIE = { radius: 136, labelWidth: 168, labelHeight: 70 };
/** So far the picture of the rim reaches beyond the pie. */
const RIM = 8;
/** From the pie's edge to where a pointer begins and bends, and to its label. */
const REACH = { start: 4, bend: 14, label: 24 };
/** The picture of a line has soft edges, so that it is smooth at any angle; so much of its height and ends is margin. */
const LINE = { height: 12, end: 4 };
/** A holder's head in a slice that has room for it: how far out, and how large for the smallest slice and for a half. */
const HEAD = { least: 8, distance: 0.58, small: 0.44, large: 0.68 };

/** What a slice stands for, at the end of its pointer. */
export class SliceLabel extends CComponent {
  declare plate: Image;
  declare caption: Label;
  declare figure: Label;

  constructor({ name, label, colour }: Slice, isLeft: boolean) {
    super();
    this.skinName = lumo.Utils.getAppSkin(
      'company',
      isLeft ? 'CompanyStockPercentLeftSkin' : 'CompanyStockPercentSkin',
    );
    this.caption.text = name;
    this.caption.visible = name !== '';
    // What stands alone has both lines.
    if (!name) Object.assign(this.figure, { fit: 'wrap', size: 25, lineSpacing: -3 });
    this.figure.text = label;
    this.plate.tint = colour;
  }
}

interface Sector extends Slice {
  /** In radians, clockwise from the right. */
  from: number;
  to: number;
  middle: number;
}

/** Who owns the company. The pie fills the group, and its labels stand to both sides of it. */
export class SharePie extends Group {
  set slices(slices: readonly Slice[]) {
    let to = 0;
    const sectors = slices.map((slice) => {
      const from = to;
      to += (2 * Math.PI * slice.share) / 100;
      return { ...slice, from, to, middle: (from + to) / 2 };
    });
    this.removeChildren();
    const shape = this.addChild(new Shape());
    for (const sector of sectors) trace(shape, sector).fill(sector.colour);
    if (sectors.length > 1)
      for (const { from } of sectors) this.line(pointAt(0, 0), pointAt(from, PIE.radius), colours.white);
    for (const { holder, share, middle } of sectors)
      if (holder && share >= HEAD.least) this.seat(holder, share, middle);
    const rim = this.addChild(new Image('FCompanyFinance_Rim_png'));
    [rim.x, rim.y] = [-RIM, -RIM];
    for (const isLeft of [true, false]) {
      const side = sectors.filter(({ middle }) => (middle > Math.PI / 2 && middle < (3 * Math.PI) / 2) === isLeft);
      this.label(side, isLeft);
    }
    const labels = this.children.filter((child) => child instanceof SliceLabel);
    fitAlike(labels.map(({ caption }) => caption));
  }

  private line(from: Point, to: Point, colour: number): void {
    const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
    const line = this.addChild(new Image('FCompanyFinance_Line_png'));
    Object.assign(line, { width: Math.hypot(dx, dy) + 2 * LINE.end, height: LINE.height, tint: colour });
    Object.assign(line, { anchorX: LINE.end, anchorY: LINE.height / 2 });
    Object.assign(line, { x: from[0], y: from[1], rotation: (Math.atan2(dy, dx) * 180) / Math.PI });
  }

  private seat(holder: Shareholder, share: number, angle: number): void {
    const head = this.addChild(new lumo.RoleHead());
    showHolder(head, holder);
    const scale = Math.min(HEAD.large, HEAD.small + (HEAD.large - HEAD.small) * (share / 50) ** 2);
    const [x, y] = pointAt(share < 100 ? angle : Math.PI / 2, PIE.radius * HEAD.distance);
    Object.assign(head, { scaleX: scale, scaleY: scale, touchEnabled: false, touchChildren: false });
    head.x = x - (head.width * scale) / 2;
    head.y = y - (head.height * scale) / 2;
  }

  private label(side: readonly Sector[], isLeft: boolean): void {
    const { radius, labelWidth, labelHeight } = PIE;
    const sectors = side.toSorted((a, b) => Math.sin(a.middle) - Math.sin(b.middle));
    const bends = sectors.map(({ middle }) => pointAt(middle, radius + REACH.bend));
    const heights = spread(bends.map(([, y]) => y));
    const x = isLeft ? -REACH.label : 2 * radius + REACH.label;
    sectors.forEach((sector, n) => {
      this.line(pointAt(sector.middle, radius + REACH.start), bends[n], sector.colour);
      this.line(bends[n], [x, heights[n]], sector.colour);
      const label = this.addChild(new SliceLabel(sector, isLeft));
      label.x = isLeft ? x - labelWidth : x;
      label.y = heights[n] - labelHeight / 2;
    });
  }
}

type Point = readonly [x: number, y: number];

function pointAt(angle: number, distance: number): Point {
  return [PIE.radius + distance * Math.cos(angle), PIE.radius + distance * Math.sin(angle)];
}

function trace(shape: Shape, { from, to }: Sector): Shape {
  const { radius } = PIE;
  return shape.moveTo(radius, radius).arc(radius, radius, radius, from, to).closePath();
}

/** Moves labels, given from the top down, apart until none covers another, and keeps them beside the pie. */
function spread(wanted: readonly number[]): number[] {
  const pitch = PIE.labelHeight + 4;
  const placed: number[] = [];
  for (const [n, y] of wanted.entries()) {
    const lowest = 2 * PIE.radius - (wanted.length - 1 - n) * pitch;
    placed.push(Math.min(lowest, Math.max(y, n ? placed[n - 1] + pitch : 0)));
  }
  return placed;
}
