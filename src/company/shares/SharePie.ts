import { Group } from '../../engine/display/Group.ts';
import { Image } from '../../engine/kit/Image.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { Shape } from '../../engine/kit/Shape.ts';
import { lumo } from '../../lumo.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';
import { colours } from '../../ui/skins/look.ts';
import type { Slice } from './slices.ts';

export const PIE = { radius: 124, labelWidth: 168, labelHeight: 58 };
/** How far the rim shows below the pie. */
const DEPTH = 12;
/** So far the picture of the rim reaches beyond the pie. */
const RIM = 6;
/** From the pie's edge to where a pointer bends, and to its label. */
const REACH = { bend: 10, label: 28 };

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
    for (const sector of sectors) {
      trace(shape, sector, DEPTH).fill(sector.colour);
      trace(shape, sector, DEPTH).fill(colours.edge, 0.4);
    }
    for (const sector of sectors) trace(shape, sector).fill(sector.colour);
    if (sectors.length > 1) {
      for (const { from } of sectors) shape.moveTo(...pointAt(0, 0)).lineTo(...pointAt(from, PIE.radius));
      shape.stroke(3, colours.white);
    }
    const rim = this.addChild(new Image('FCompanyFinance_Rim_png'));
    [rim.x, rim.y] = [-RIM, -RIM];
    const pointers = this.addChild(new Shape());
    for (const isLeft of [true, false]) {
      const side = sectors.filter(({ middle }) => (middle > Math.PI / 2 && middle < (3 * Math.PI) / 2) === isLeft);
      this.label(pointers, side, isLeft);
    }
  }

  private label(shape: Shape, side: readonly Sector[], isLeft: boolean): void {
    const { radius, labelWidth, labelHeight } = PIE;
    const sectors = side.toSorted((a, b) => Math.sin(a.middle) - Math.sin(b.middle));
    const bends = sectors.map(({ middle }) => pointAt(middle, radius + REACH.bend));
    const heights = spread(bends.map(([, y]) => y));
    const x = isLeft ? -REACH.label : 2 * radius + REACH.label;
    sectors.forEach((sector, n) => {
      const start = pointAt(sector.middle, radius / 3);
      shape
        .moveTo(...start)
        .lineTo(...bends[n])
        .lineTo(x, heights[n])
        .stroke(2, colours.edge, 0.7);
      shape.circle(...start, 5).fill(colours.white);
      const label = this.addChild(new SliceLabel(sector, isLeft));
      label.x = isLeft ? x - labelWidth : x;
      label.y = heights[n] - labelHeight / 2;
    });
  }
}

function pointAt(angle: number, distance: number): [x: number, y: number] {
  return [PIE.radius + distance * Math.cos(angle), PIE.radius + distance * Math.sin(angle)];
}

function trace(shape: Shape, { from, to }: Sector, lower = 0): Shape {
  const { radius } = PIE;
  return shape
    .moveTo(radius, radius + lower)
    .arc(radius, radius + lower, radius, from, to)
    .closePath();
}

/** Moves labels, given from the top down, apart until none covers another, and keeps them beside the pie. */
function spread(wanted: readonly number[]): number[] {
  const pitch = PIE.labelHeight + 4;
  const placed: number[] = [];
  for (const [n, y] of wanted.entries()) {
    const lowest = 2 * PIE.radius - (wanted.length - 1 - n) * pitch;
    placed.push(Math.min(lowest, Math.max(y, n ? placed[n - 1] + pitch : DEPTH)));
  }
  return placed;
}
