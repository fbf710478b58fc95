import { parasol } from './parkThings.ts';
import { paints, parked } from './car.ts';
import { shade } from './colour.ts';
import { bush, tree, type Leaves } from './plants.ts';
import * as house from './house.ts';
import { icon } from './icon.ts';
import { dice, onGround, project } from './iso.ts';
import { SLAB } from './site.ts';
import { stacked, type Solid } from './stack.ts';
import { circle, type Point, polygon, rect, stroke, type Svg } from './svg.ts';
import { trades, type Trade } from './trades.ts';

const white = '#ffffff';
const PARAPET = 7;

export interface Shop {
  type: number;
  size: number;
  /** Length of the plot's sides. */
  side: number;
  /** Heights of the ground floor and of each storey above it. */
  ground: number;
  storey: number;
}

/** From and to along the columns, then along the rows, in shares of the plot's side. */
type Ground = readonly [c0: number, c1: number, r0: number, r1: number];

/** Wings grow storey by storey; low ones stay as they are and carry a terrace. What is left open is the yard. */
interface Plan {
  wings: readonly Ground[];
  low?: Ground;
  yard?: Ground;
}

/** The larger the size, the more wings. */
const plans: Record<number, readonly Plan[]> = {
  1: [{ wings: [[0.09, 0.91, 0.09, 0.91]] }],
  2: [
    { wings: [[0.08, 0.92, 0.32, 0.92]], low: [0.08, 0.92, 0.08, 0.32] },
    { wings: [[0.08, 0.68, 0.08, 0.92]], low: [0.68, 0.92, 0.08, 0.92] },
  ],
  3: [
    {
      wings: [
        [0.07, 0.93, 0.46, 0.93],
        [0.07, 0.54, 0.07, 0.46],
      ],
      yard: [0.58, 0.98, 0.02, 0.42],
    },
    { wings: [[0.07, 0.93, 0.34, 0.93]], low: [0.07, 0.56, 0.07, 0.34], yard: [0.58, 0.98, 0.02, 0.3] },
    { wings: [[0.07, 0.66, 0.07, 0.93]], low: [0.66, 0.93, 0.44, 0.93], yard: [0.7, 0.98, 0.02, 0.42] },
  ],
};

const planOf = ({ type, size }: Shop): Plan => plans[size][type % plans[size].length];

const boxOf = (side: number, [c0, c1, r0, r1]: Ground) => ({
  column: c0 * side,
  row: r0 * side,
  width: (c1 - c0) * side,
  depth: (r1 - r0) * side,
});

type Frame = ReturnType<typeof boxOf>;

/** The wall of an upper storey. */
function windows({ windows: kind, trim, colour }: Trade, roll: () => number): house.Wall {
  return (side, length, height) => {
    const isLit = (): boolean => roll() < 0.17;
    const [top, high] = [height * 0.24, height * 0.5];
    const inRow = (pitch: number, share: number, draw: (x: number, width: number) => Svg): Svg =>
      house.row(length, Math.max(1, Math.round(length / pitch)), share, draw);
    const ledge = rect(0, 0, length, 2.2, side.tint(trim));
    switch (kind) {
      case 'single':
        return ledge + inRow(31, 0.6, (x, w) => house.pane(side, x, top, w, high, isLit()));
      case 'twin':
        return (
          ledge +
          inRow(38, 0.72, (x, w) =>
            [x, x + w / 2 + 1].map((left) => house.pane(side, left, top, w / 2 - 1, high, isLit())).join(''),
          )
        );
      case 'tall':
        return (
          ledge +
          inRow(24, 0.52, (x, w) => house.pane(side, x, height * 0.16, w, height * 0.66, isLit())) +
          rect(0, height * 0.92, length, 1.6, side.tint(shade(colour, 0.86)))
        );
      case 'ribbon': {
        const framed = { ...side, frame: side.tint(trim) };
        return (
          ledge +
          rect(3, top - 2, length - 6, high + 4, framed.frame, 1.5) +
          inRow(22, 0.84, (x, w) => house.pane(framed, x, top, w, high, isLit()))
        );
      }
      case 'glass':
        return (
          rect(0, 0, length, height, side.tint(shade(colour, 1.25))) +
          ledge +
          inRow(20, 0.86, (x, w) => house.pane({ ...side, frame: 'none' }, x, height * 0.13, w, height * 0.68, isLit()))
        );
      case 'arched':
        return ledge + inRow(30, 0.5, (x, w) => archedPane(side, x, top, w, high, isLit()));
    }
  };
}

function archedPane(side: house.Side, x: number, y: number, width: number, height: number, isLit: boolean): Svg {
  const glass = isLit ? side.lamp : side.glass;
  const [middle, r] = [x + width / 2, width / 2];
  const bottom = y + height;
  return (
    circle(middle, y + r, r + 1.6, side.frame) +
    rect(x - 1.6, y + r, width + 3.2, height - r + 1.4, side.frame) +
    circle(middle, y + r, r, glass) +
    rect(x, y + r, width, height - r, glass) +
    (isLit
      ? ''
      : polygon(
          [
            [x, bottom],
            [x, y + r * 1.5],
            [middle, y + r * 0.3],
            [middle, y + r],
          ],
          side.shine,
        )) +
    rect(middle - 0.6, y, 1.2, height, side.frame) +
    rect(x - 3, bottom, width + 6, 2.2, side.tint(white))
  );
}

/** Display windows with what is sold here, and the door next to the front corner of one wall. */
function shopFront(trade: Trade, doorOnLeft: boolean | null, first: number): house.Wall {
  return (side, length, height) => {
    const [top, high] = [height * 0.3, height * 0.54];
    const door = doorOnLeft === side.isLeft ? 21 : 0;
    const start = side.isLeft ? 0 : door;
    const count = Math.max(1, Math.round((length - door) / 36));
    const shows = house.row(length - door, count, 0.82, (from, w, n) => {
      const x = start + from;
      const size = Math.min(w * 0.62, high * 0.72);
      const shine = [x + w * 0.08, x + w * 0.26];
      return (
        rect(x - 1.2, top - 1.2, w + 2.4, high + 2.4, side.tint(white), 1.5) +
        rect(x, top, w, high, side.isLeft ? '#f6dfae' : '#fff0cd', 1) +
        rect(x, top + high * 0.82, w, high * 0.18, side.tint('#d9a877')) +
        icon(trade.goods[(first + n) % trade.goods.length], x + (w - size) / 2, top + high * 0.9 - size, size) +
        polygon(
          [
            [shine[0], top + high],
            [shine[0] + high * 0.5, top],
            [shine[1] + high * 0.5, top],
            [shine[1], top + high],
          ],
          white,
          { 'fill-opacity': 0.28 },
        )
      );
    });
    const x = side.isLeft ? length - door + 2 : 2;
    const leaf = (left: number, glass: string): Svg => rect(left, height * 0.34, 5.6, height * 0.58, glass);
    return (
      rect(0, height - 4, length, 4, side.tint(shade(trade.colour, 0.72))) +
      rect(0, height * 0.06, length, height * 0.17, side.tint(trade.trim)) +
      rect(0, 0, length, 2, side.tint(white)) +
      shows +
      (door
        ? rect(x, height * 0.28, 16, height * 0.72, side.tint(white), 1) +
          leaf(x + 1.8, side.glass) +
          leaf(x + 8.6, side.shine) +
          rect(x + 6.4, height * 0.6, 0.9, 5, '#8a6a3a') +
          rect(x + 8.9, height * 0.6, 0.9, 5, '#8a6a3a')
        : '')
    );
  };
}

/** What stands before the door of a large house. */
function yard({ yard: kind, awning }: Trade, { column, row, width, depth }: Frame, z: number, seed: number): Solid[] {
  const at = (c: number, r: number) => [column + width * c, row + depth * r, z] as const;
  const tree1 = (c: number, r: number, size: number, leaves: Leaves = 'linden'): Solid =>
    house.standing(...at(c, r), 5, size, tree(leaves, size));
  switch (kind) {
    case 'cafe':
      return [
        ...[parasol(...at(0.3, 0.6), awning[1]), parasol(...at(0.72, 0.66), awning[1])],
        ...[parasol(...at(0.5, 0.2), awning[1]), tree1(0.9, 0.25, 38)],
      ];
    case 'flowers':
      return [0.15, 0.45, 0.75].flatMap((c, n) => [
        house.planter(...at(c, 0.1), 7, depth * 0.3, ['#f0647a', '#ffc53d', '#a685dc'][n]),
        house.planter(...at(c, 0.55), 7, depth * 0.3, ['#ffc53d', '#ff9fb8', '#f0647a'][n]),
      ]);
    case 'cars':
      return [0.2, 0.75].map((r, n) =>
        parked(
          ...at(0.5, r),
          { colour: paints[(seed + n * 3) % paints.length], body: n ? 'sport' : 'saloon' },
          'Right',
        ),
      );
    case 'carpet':
      return [
        { ...house.standing(...at(0, 0), 0, 0, ''), draw: carpet(column, row, width, depth, z) },
        ...[tree1(0.2, 0.1, 30, 'fir'), tree1(0.92, 0.82, 30, 'fir')],
      ];
    case 'trees':
      return [
        ...[tree1(0.25, 0.3, 40), tree1(0.85, 0.75, 42, 'plane'), tree1(0.8, 0.15, 36)],
        house.standing(...at(0.5, 0.72), 5, 12, bush(15, '#ffc2d1')),
      ];
  }
}

const carpet = (column: number, row: number, width: number, depth: number, z: number): Svg =>
  polygon(
    [
      project(column + width * 0.35, row, z),
      project(column + width * 0.65, row, z),
      project(column + width * 0.65, row + depth * 1.1, z),
      project(column + width * 0.35, row + depth * 1.1, z),
    ],
    '#d94a5a',
  );

/** The ground floor on its paving. */
export function shopBottom(shop: Shop): Svg {
  const { type, side, ground } = shop;
  const trade = trades[type];
  const { wings, low, yard: open } = planOf(shop);
  const solids: Solid[] = [];
  const z = ground * 0.8;
  let shadows = '';
  for (const [n, share] of wings.entries()) {
    const frame = boxOf(side, share);
    const { column, row, width, depth } = frame;
    shadows += house.castShadow(column + width, row, depth, Math.min(side - column - width, 26), SLAB);
    solids.push(
      house.block({
        ...frame,
        base: SLAB,
        height: ground - SLAB,
        colour: trade.colour,
        roof: shade(trade.colour, 1.3),
        wall: shopFront(trade, n ? null : type % 2 === 0, n),
      }),
      house.awning(true, { column, row, z }, 3, width - 3, trade.awning),
      house.awning(false, { column: column + width, row, z }, 3, depth - 3, trade.awning),
    );
  }
  if (low) {
    const frame = boxOf(side, low);
    const { column, row, width, depth } = frame;
    const top = SLAB + (ground - SLAB) * 0.86;
    const floor = { rim: 3, deep: 3, floor: '#dcb992' };
    solids.push(
      house.block({
        ...frame,
        base: SLAB,
        height: top - SLAB,
        colour: shade(trade.colour, 1.12),
        roof: trade.trim,
        wall: shopFront(trade, null, 1),
        top:
          house.parapetRoof(column, row, width, depth, top, trade.trim, floor) +
          house.edgeLight(column, row, width, depth, top),
      }),
      width > depth
        ? house.planter(column + 8, row + 5, top - 3, width - 16, 6, '#ff9fb8')
        : house.planter(column + width - 11, row + 8, top - 3, 6, depth - 16, '#ff9fb8'),
    );
  }
  if (open) solids.push(...yard(trade, boxOf(side, open), SLAB, type));
  const paving = { column: 0, row: 0, width: side, depth: side, base: 0, height: SLAB };
  return house.block({ ...paving, colour: '#cfd8dd', roof: '#e4e9ec' }).draw + joints(side) + shadows + stacked(solids);
}

/** The lines between paving stones. */
function joints(side: number): Svg {
  const lines = Array.from({ length: Math.round(side / 14.5) - 1 }, (_, n) => {
    const at = (n + 1) * 14.5;
    return [
      stroke([project(at, 0, SLAB), project(at, side, SLAB)], '#d5dce1', 0.8),
      stroke([project(0, at, SLAB), project(side, at, SLAB)], '#d5dce1', 0.8),
    ];
  });
  return lines.flat().join('');
}

/** A further storey, standing on height 0. */
export function shopStorey(shop: Shop): Svg {
  const { type, side, storey, size } = shop;
  const trade = trades[type];
  const roll = dice(type * 7 + size);
  const solids: Solid[] = [];
  for (const share of planOf(shop).wings) {
    const frame = boxOf(side, share);
    const { column, row, width, depth } = frame;
    // It reaches a little below its floor, so that no light falls through between two storeys.
    const walls = { base: -0.6, height: storey + 0.6, colour: trade.colour, roof: shade(trade.colour, 1.3) };
    solids.push(house.block({ ...frame, ...walls, wall: windows(trade, roll) }));
    if (trade.windows === 'single' || trade.windows === 'twin') {
      const pitch = width / Math.max(1, Math.round(width / (trade.windows === 'single' ? 31 : 38)));
      solids.push(house.balcony(true, { column, row, z: storey * 0.24 }, pitch * 0.1, pitch * 0.9, trade.trim));
      if (depth > 60)
        solids.push(
          house.balcony(
            false,
            { column: column + width, row, z: storey * 0.24 },
            depth - pitch * 0.9,
            depth - pitch * 0.1,
            trade.trim,
          ),
        );
    }
  }
  return stacked(solids);
}

/** Where the sign stands on a roof at height 0. */
export function signFoot(shop: Shop): Point {
  const { column, row, width, depth } = boxOf(shop.side, planOf(shop).wings[0]);
  return project(column + width * 0.5, row + depth * 0.5, PARAPET - 4);
}

/** The roof with its sign, standing on height 0. */
export function shopRoof(shop: Shop): Svg {
  const { type, side, size } = shop;
  const trade = trades[type];
  const { wings } = planOf(shop);
  const [high, out] = [PARAPET, 2.5];
  const solids = wings.map((share) => {
    const wall = boxOf(side, share);
    const frame = {
      column: wall.column - out,
      row: wall.row - out,
      width: wall.width + 2 * out,
      depth: wall.depth + 2 * out,
    };
    const { column, row, width, depth } = frame;
    return house.block({
      ...frame,
      base: -0.6,
      height: high + 0.6,
      colour: trade.trim,
      roof: trade.trim,
      top:
        house.parapetRoof(column, row, width, depth, high, trade.trim, { floor: shade(trade.colour, 1.45) }) +
        house.edgeLight(column, row, width, depth, high),
    });
  });
  const main = boxOf(side, wings[0]);
  const r = [0, 18, 22, 26][size];
  const [x, y] = signFoot(shop);
  return (
    stacked([...solids, ...roofThings(trade, main, high - 4, size)]) +
    house.roundSign(x, y + r * 0.5, r, trade.awning[1], trade.sign)
  );
}

/** Around the sign, which needs the middle. */
function roofThings(trade: Trade, { column, row, width, depth }: Frame, z: number, size: number): Solid[] {
  const at = (c: number, r: number) => [column + width * c, row + depth * r, z] as const;
  const flat = (draw: Svg): Solid => ({
    column: [column, column + width],
    row: [row, row + depth],
    height: [z - 1, z],
    draw,
  });
  switch (trade.roof) {
    case 'garden':
      return [
        flat(onGround(column + 9, row + depth - 9, z, rect(0, 0, width - 18, depth - 18, '#a5db7e', 4))),
        house.standing(...at(0.82, 0.2), 4, 24, tree('linden', 17 + size * 4)),
        house.standing(...at(0.16, 0.24), 4, 24, tree('cherry', 15 + size * 4)),
        house.standing(...at(0.5, 0.13), 4, 10, bush(9 + size * 2, '#ffffff')),
      ];
    case 'terrace':
      return [
        flat(onGround(column + 9, row + depth - 9, z, rect(0, 0, width - 18, depth - 18, '#e3c39c', 2))),
        parasol(...at(0.83, 0.22), trade.awning[1]),
        house.planter(...at(0.1, 0.1), width * 0.5, 6, '#ff9fb8'),
      ];
    case 'court':
      return [flat(onGround(column + 10, row + depth - 10, z, court(width - 20, depth - 20)))];
    case 'plain':
      return [
        house.airUnit(...at(0.76, 0.1), 9 + size * 2),
        house.waterTank(...at(0.08, 0.1), 4 + size),
        house.solarPanel(...at(0.68, 0.64), 12 + size * 3, 9 + size * 2),
      ];
  }
}

const court = (width: number, depth: number): Svg =>
  rect(0, 0, width, depth, '#6fc3b2', 2) +
  rect(4, 4, width - 8, depth - 8, 'none', 0, { stroke: white, 'stroke-width': 1.4 }) +
  rect(width / 2 - 0.7, 4, 1.4, depth - 8, white) +
  circle(width / 2, depth / 2, Math.min(width, depth) * 0.16, 'none', { stroke: white, 'stroke-width': 1.4 });
