/*
 * Draws a shop in three pieces of SVG: `shopBottom` with the paving and all that stands on it,
 * `shopStorey` for a further floor, and `shopRoof` with the sign. The last two start at height 0,
 * so whoever puts a house together has to lift them to their place. The pieces share no state but
 * work out the same wings and tower from the `Shop` through `planOf` and `towerOf`; they only fit
 * together when given the same type, size, side and sign. Within a piece, things are gathered as
 * solids and `stacked` joins them into one drawing.
 */
import { grown } from './civic.ts';
import { bench, parasol } from './parkThings.ts';
import { paints, parked } from './car.ts';
import { mix, shade } from '../paint/colour.ts';
import { anybody, passerby } from './passersby.ts';
import { bush, tree, type Leaves } from './plants.ts';
import * as house from './house.ts';
import { icon } from '../paint/icon.ts';
import { dice, project, shadow, SLOPE } from '../paint/iso.ts';
import { towerDoor, towerStorey, towerTop, type Tower } from './cornerTower.ts';
import { bulbs, roofs, sideRoof } from './shopRoofs.ts';
import { shopSign } from './shopSigns/shopSign.ts';
import { PAVING, SLAB } from './site.ts';
import { stacked, type Solid } from '../paint/stack.ts';
import { at, circle, curve, path, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import { trades, type Trade } from './trades.ts';

const white = '#ffffff';

export interface Shop {
  /**
   * Key into `trades` and into the table of `shopSign`, so it needs an entry in both. Its
   * remainders also choose the plan, the wall with the door, the trees and the number of
   * customers.
   */
  type: number;
  /**
   * 1, 2 or 3: it is a key of `plans` and an index into the lists of tower radii and sign scales,
   * whose first entry, 0, only fills the place of a size 0.
   */
  size: number;
  /** Length of the plot's sides. */
  side: number;
  /** Heights of the ground floor and of each storey above it. */
  ground: number;
  storey: number;
  /** For a small picture: how large what it sells stands on the roof, and where the picture ends above the plot's middle. */
  sign?: { size: number; top: number };
  /** Customers wait at its door. */
  isBusy?: boolean;
}

/** From and to along the columns, then along the rows, in shares of the plot's side. */
type Ground = readonly [c0: number, c1: number, r0: number, r1: number];

/** Wings grow storey by storey; low ones stay as they are and carry a terrace. What is left open is the yard. */
interface Plan {
  /**
   * The first wing is the main one: it gets the door or tower, the corner ornament, the last
   * storey and the sign. Reordering the wings moves all of these.
   */
  wings: readonly Ground[];
  /**
   * Read by `shopBottom` alone, so neither storeys nor roofs are drawn over it.
   */
  low?: Ground;
  yard?: Ground;
}

/** The larger the size, the more wings. */
const plans: Record<number, readonly Plan[]> = {
  1: [{ wings: [[0.06, 0.82, 0.18, 0.94]] }],
  2: [
    { wings: [[0.08, 0.92, 0.32, 0.92]], low: [0.08, 0.66, 0.08, 0.32] },
    { wings: [[0.08, 0.68, 0.08, 0.92]], low: [0.68, 0.92, 0.34, 0.92] },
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

/**
 * The same type and size lead to the same plan object each time, and `shopStorey` relies on that
 * when it compares wings by identity. With two plans for size 2, type 1009 gets the second, since
 * 1009 % 2 = 1.
 */
const planOf = ({ type, size }: Shop): Plan => plans[size][type % plans[size].length];

/**
 * Turns shares into lengths: on a side of 100, [0.06, 0.82, 0.18, 0.94] becomes column 6, row 18,
 * width 76 and depth 76.
 */
const boxOf = (side: number, [c0, c1, r0, r1]: Ground) => ({
  column: c0 * side,
  row: r0 * side,
  width: (c1 - c0) * side,
  depth: (r1 - r0) * side,
});

type Frame = ReturnType<typeof boxOf>;

/** The wall of an upper storey. */
export function windows(
  { windows: kind, trim, colour, accent }: Pick<Trade, 'windows' | 'trim' | 'colour' | 'accent'>,
  isLit = false,
): house.Wall {
  // Wall drawings count y downwards from the upper edge: most windows begin at 24% of the height
  // and end at 74%, which leaves room for the flower box below.
  return (side, length, height) => {
    // It uses `top` and `high` from the next line, which works because it is not called before
    // they have their values.
    const boxes = (x: number, w: number): Svg => flowerBox(side, x, top + high, w, accent);
    const [top, high] = [height * 0.24, height * 0.5];
    // At least one window, however short the wall. A length of 76 with a pitch of 34 gives 2.2, so
    // two windows.
    const inRow = (pitch: number, share: number, draw: (x: number, width: number, n: number) => Svg): Svg =>
      house.row(length, Math.max(1, Math.round(length / pitch)), share, draw);
    const ledge = rect(0, 0, length, 2.2, side.tint(trim));
    switch (kind) {
      case 'single':
        return ledge + inRow(34, 0.64, (x, w) => house.pane(side, x, top, w, high, isLit) + boxes(x, w));
      case 'twin':
        return (
          ledge +
          inRow(38, 0.72, (x, w) =>
            [x, x + w / 2 + 1].map((left) => house.pane(side, left, top, w / 2 - 1, high, isLit)).join(''),
          )
        );
      case 'tall':
        return (
          ledge +
          inRow(31, 0.58, (x, w) => house.pane(side, x, height * 0.16, w, height * 0.66, isLit)) +
          rect(0, height * 0.92, length, 1.6, side.tint(shade(colour, 0.86)))
        );
      case 'ribbon': {
        // The panes get frames in the colour of the band behind them, so that frames and band run
        // together into one strip. A copy is made because the other drawings still need the side's
        // own frame.
        const framed = { ...side, frame: side.tint(trim) };
        return (
          ledge +
          rect(3, top - 2, length - 6, high + 4, framed.frame, 1.5) +
          inRow(31, 0.86, (x, w, n) => house.pane(framed, x, top, w, high, isLit) + (n % 3 === 1 ? boxes(x, w) : ''))
        );
      }
      // Every third opening, starting with the second, is a loggia. A wall of 76 has three
      // openings, so the loggia is in the middle.
      case 'glass':
        return (
          rect(0, 0, length, height, side.tint(shade(colour, 1.25))) +
          ledge +
          inRow(29, 0.88, (x, w, n) =>
            n % 3 === 1
              ? loggia(side, x, height * 0.13, w, height * 0.72, trim)
              : house.pane({ ...side, frame: 'none' }, x, height * 0.13, w, height * 0.68, isLit),
          )
        );
      // Nothing to draw here: `shopStorey` replaces the whole storey with `bookStorey`, and
      // `setBack` asks for 'tall' instead.
      case 'books':
        return '';
      case 'brick':
        return (
          bricks(side, length, height, colour) +
          ledge +
          inRow(29, 0.55, (x, w) => house.pane(side, x, top, w, high, isLit) + boxes(x, w))
        );
      case 'arched':
        return ledge + inRow(36, 0.54, (x, w) => archedPane(side, x, top, w, high, isLit) + boxes(x, w));
    }
  };
}

/** Flowers before a window whose lower edge is at `y`. */
const flowerBox = (side: house.Side, x: number, y: number, width: number, colour: string): Svg =>
  rect(x - 1, y - 2, width + 2, 4, side.tint('#57b04e'), 2) +
  [0.15, 0.5, 0.85].map((k) => circle(x + width * k, y - 1.4, 1.7, side.tint(colour))).join('') +
  rect(x - 1, y + 1.4, width + 2, 3, side.tint('#b9774a'), 0.8);

/** Open to a lit room, with plants behind its rail. */
function loggia(side: house.Side, x: number, y: number, width: number, height: number, trim: string): Svg {
  // The plants are centred on the rail and drawn before its panel, which begins 1 lower and so
  // hides their lower halves. The panel ends at the same height as the frame around the opening.
  const rail = y + height * 0.6;
  return (
    rect(x - 1.5, y - 2, width + 3, height + 3, side.tint(trim), 1.5) +
    rect(x + 1, y, width - 2, height, side.tint('#ffd98a')) +
    rect(x + 1, y, width - 2, 3, side.tint('#c98a4a')) +
    [0.24, 0.5, 0.78]
      .map((k, n) => circle(x + width * k, rail, 3.6, side.tint(n % 2 ? '#7fcf75' : '#4fae54')))
      .join('') +
    rect(x - 1.5, rail + 1, width + 3, height * 0.4, side.tint(trim), 1) +
    rect(x - 1.5, rail + height * 0.4 - 1, width + 3, 1.6, side.tint(shade(trim, 0.78)))
  );
}

/** A storey of two thick books, one not quite upon the other: their backs to the left, their pages to the right. */
function bookStorey({ column, row, width, depth }: Frame, storey: number): Svg {
  const high = storey / 2;
  return ['#cf4a4a', '#3b7ccc']
    .map((cover, n) => {
      // The lower book is 2.5 larger on each side than the wing, the upper one 1.5 smaller, which
      // leaves a step of 4 between them.
      const by = n ? -1.5 : 2.5;
      // The left wall shows two gold bands of the binding, the other one pale pages with lines.
      // Windows are laid out on 24 less than the length and moved by 12, to keep clear of both
      // ends.
      const wall: house.Wall = (side, length, height) =>
        (side.isLeft
          ? [0.06, 0.88].map((k) => rect(length * k, 0, 4, height, side.tint('#ffd867'))).join('')
          : rect(0, 3, length, height - 6, side.tint('#fff3d6')) +
            [0.36, 0.5, 0.64].map((k) => rect(0, height * k, length, 0.9, side.tint('#d9c89c'))).join('')) +
        house.row(length - 24, Math.max(2, Math.round(length / 32)), 0.5, (x, w) =>
          house.pane(side, x + 12, height * 0.28, w, height * 0.4),
        );
      const at = { column: column - by, row: row - by, width: width + 2 * by, depth: depth + 2 * by };
      // Each book reaches 0.6 below its place to close the joint: in a storey of 30 they span -0.6
      // to 15 and 14.4 to 30. The upper must come after the lower, as the drawings are simply
      // joined.
      return house.block({
        ...at,
        base: n * high - 0.6,
        height: high + 0.6,
        colour: cover,
        roof: shade(cover, 1.15),
        wall,
      }).draw;
    })
    .join('');
}

/**
 * Only a few bricks hint at the wall. Of six courses every other one gets some, 22 apart, and the
 * middle of these starts at 7 instead of 2 so that the bricks do not line up. The windows are
 * drawn later and cover what lies beneath them.
 */
function bricks(side: house.Side, length: number, height: number, colour: string): Svg {
  const tone = side.tint(shade(colour, 0.88));
  const [long, high] = [11, height / 6];
  let svg = '';
  for (let line = 0; line < 6; line += 2)
    for (let x = (line % 4) * 2.5 + 2; x < length - 6; x += 2 * long)
      svg += rect(x, line * high + high * 0.6, 7, high * 0.8, tone, 0.8);
  return svg;
}

/**
 * A circle on a rectangle makes the arch, first as a frame 1.6 larger and then as glass. The
 * height must not be less than half the width, or the rectangles get a negative height and are not
 * drawn. The shine is left out where a lamp burns.
 */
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

/** A sill below the windows of the ground floor, and the room above them for what hangs there. */
const [SILL, HEAD] = [8, 15];

/** What takes up the two walls of a wing next to its front corner. */
export interface Entry {
  /**
   * Length of wall that the display windows leave free. The front corner is where the left wall
   * ends and the right wall begins, so this is cut from the end of the one, and `right` from the
   * start of the other.
   */
  left: number;
  right: number;
  hasDoor?: boolean;
}

/**
 * Wall kept for a door: `entrance` centres its 17 wide door in it, with 2.5 of frame on either
 * side. `entryOf`, `shopFront` and `carpet` all build on this width.
 */
export const DOOR = 27;
const noEntry: Entry = { left: 0, right: 0 };

/**
 * A tower uses up some of both walls, 26 * 0.8 = 20.8 each for a large shop, and holds the door
 * itself, so `hasDoor` stays unset. Otherwise odd types have their door in the right wall and even
 * ones in the left; `customers` and `carpet` repeat that rule and must agree with it.
 */
const entryOf = (type: number, tower: Tower | null): Entry => {
  if (tower) return { left: tower.r * 0.8, right: tower.r * 0.8 };
  return type % 2 ? { left: 0, right: DOOR, hasDoor: true } : { left: DOOR, right: 0, hasDoor: true };
};

/** The round tower at the front corner of a house whose trade has one. In a small picture it would hide what is sold. */
function towerOf({ type, size, sign }: Shop): Tower | null {
  const { corner, colour, trim, accent } = trades[type];
  if (sign || (corner !== 'turret' && corner !== 'rotunda')) return null;
  const isGlass = corner === 'rotunda';
  // The radius goes by size. Glass towers keep the trade's colour, others are mixed with the trim
  // to stand out from the walls.
  return { r: [0, 19, 22, 26][size], colour: isGlass ? colour : mix(colour, trim, 0.6), accent, isGlass };
}

/** Moves what belongs to the tower to its place. */
const atTower = ({ column, row, width }: Frame, { r }: Tower, z: number, drawing: Svg): Svg =>
  at(...project(column + width - r * 0.3, row + r * 0.3, z), drawing);

/** Display windows full of what is sold here, and the door next to the front corner of one wall. */
export function shopFront(trade: Pick<Trade, 'accent' | 'goods'>, entry: Entry, first: number): house.Wall {
  // `first` shifts the choice of goods, so that the wings of one shop do not all start with the
  // same thing.
  return (side, length, height) => {
    const [top, bottom] = [HEAD, height - SILL];
    const high = bottom - top;
    const door = side.isLeft ? entry.left : entry.right;
    const start = side.isLeft ? 0 : door;
    // About one window for each 52 of free wall, but at least one: a wall of 76 with a door has 49
    // left and gets one. At a share of 0.88 it is 43 wide and holds two things.
    const count = Math.max(1, Math.round((length - door) / 52));
    const shows = house.row(length - door, count, 0.88, (from, w, n) => {
      const x = start + from;
      const things = Math.max(1, Math.round(w / 24));
      // Limited by the width for each thing as well as by the height of the window, so goods
      // neither touch each other nor reach the frame.
      const size = Math.min((w / things) * 0.94, high * 0.74);
      const goods = Array.from({ length: things }, (_, k) => {
        // The index runs on from window to window and starts again at the end of the list, which
        // must not be empty.
        const thing = trade.goods[(first + n + k) % trade.goods.length];
        return icon(thing, x + ((k + 0.5) * w) / things - size / 2, bottom - 3 - size, size);
      });
      // From back to front: frame, lit room, shelf, goods and the gleam on the glass, which has to
      // come after the goods to lie over them.
      return (
        rect(x - 2, top - 2, w + 4, high + 4, side.tint(white), 2) +
        rect(x, top, w, high, side.isLeft ? '#ffdf9a' : '#ffd27c', 1) +
        rect(x, bottom - 5, w, 5, side.tint('#c98a5a')) +
        goods.join('') +
        polygon(
          [
            [x + w * 0.06, bottom],
            [x + w * 0.06 + high * 0.5, top],
            [x + w * 0.2 + high * 0.5, top],
            [x + w * 0.2, bottom],
          ],
          white,
          { 'fill-opacity': 0.3 },
        )
      );
    });
    // The door goes to the end of the left wall or the start of the right one, both next to the
    // front corner. Beside a tower `door` is above 0 but `hasDoor` is unset, so that stretch stays
    // bare.
    return (
      rect(0, height - SILL + 3, length, SILL - 3, side.tint(shade(trade.accent, 0.8))) +
      rect(0, 0, length, 3, side.tint(white)) +
      shows +
      (door && entry.hasDoor ? entrance(trade, side, side.isLeft ? length - DOOR : 0, height) : '')
    );
  };
}

/** A door of glass in the trade's colour, and a sign over it. */
function entrance(
  { accent, goods }: Pick<Trade, 'accent' | 'goods'>,
  side: house.Side,
  left: number,
  height: number,
): Svg {
  const middle = left + DOOR / 2;
  // The 21 left above the door are for the round sign, which reaches down to 9 + 10.5 = 19.5 and
  // so overlaps the frame a little.
  const [wide, high] = [17, height - 21];
  // Each leaf is 5.5 wide. One starts 6.5 left of the middle and the other 1 right of it, so both
  // keep the same distance from the middle and from the edges.
  const leaf = (x: number, glass: string): Svg => rect(x, height - high + 4, wide / 2 - 3, high - 11, glass, 1);
  return (
    rect(middle - wide / 2 - 2.5, height - high - 2.5, wide + 5, high + 2.5, side.tint(white), 2) +
    rect(middle - wide / 2, height - high, wide, high, side.tint(accent), 1) +
    leaf(middle - wide / 2 + 2, side.isLeft ? '#fff0bf' : '#ffe094') +
    leaf(middle + 1, side.isLeft ? '#ffe39a' : '#ffd068') +
    rect(middle - 2, height - high * 0.5, 1.4, 6, white) +
    rect(middle + 0.8, height - high * 0.5, 1.4, 6, white) +
    circle(middle, 9, 10.5, house.LINE) +
    circle(middle, 9, 9.4, side.tint(white)) +
    icon(goods[0], middle - 7, 2, 14)
  );
}

/** What hangs over the windows of a wing, beside its door. */
export function overWindows(
  { front, accent }: Pick<Trade, 'front' | 'accent'>,
  { column, row, width, depth }: Frame,
  z: number,
  { left, right }: Entry,
  cloth = { out: 13, drop: 8, stripe: 9 },
): Solid[] {
  // What hangs there stops short of the door, and by at least 2 of the corner. With a width of 76
  // and a door of 27 in the left wall, the left piece is 49 long.
  const [long, from] = [width - Math.max(2, left), Math.max(2, right)];
  if (front === 'awning') {
    return [
      house.awning(true, { column, row, z }, 2, long, [white, accent], cloth),
      house.awning(false, { column: column + width, row, z }, from, depth - 2, [white, accent], cloth),
    ];
  }
  // Any front but an awning is a solid ledge on each wall, and only that with lamps is taller and
  // carries bulbs. Its base is set at z - high, so the upper edge is at z whichever of the two it
  // is.
  const hasLamps = front === 'lamps';
  const [out, high] = hasLamps ? [8, 11] : [10, 6];
  const plate = { base: z - high, height: high, colour: accent, roof: shade(accent, 1.3) };
  const wall: house.Wall = (side, length, height) =>
    rect(0, 0, length, 1.6, side.tint(white)) + (hasLamps ? bulbs(height * 0.56, 2.4)(side, length, height) : '');
  return [
    house.block({ column, row: row - out, width: long, depth: out, ...plate, wall }),
    house.block({ column: column + width, row: row + from, width: out, depth: depth - from, ...plate, wall }),
  ];
}

/** What runs up the front corner of the house. */
function corner({ corner: kind, accent }: Trade, { column, row, width }: Frame, high: number): Solid[] {
  // A thin slab standing out from the right wall, with bulbs on its left face only. It is as high
  // as one storey, so the storeys put together make one long sign.
  if (kind === 'lamps')
    return [
      house.block({
        column: column + width,
        row: row + 5,
        width: 11,
        depth: 5,
        base: 0,
        height: high,
        colour: accent,
        // The row is used upright here: it divides the height, and what it hands over as x and
        // width serves as y and pitch.
        wall: (side, length, height) =>
          side.isLeft
            ? house.row(height, Math.round(height / 8), 1, (y, pitch) =>
                circle(length / 2, y + pitch / 2, 2.4, '#fff0b0'),
              )
            : '',
      }),
    ];
  if (kind === 'pole') {
    const r = 6;
    // Four bands, each a quarter of the height, from the top downwards. The extra 0.4 lets each
    // run under the next, so that no gap shows between them.
    const stripes = ['#f0425c', white, '#3a78d0', white].map((colour, n) => {
      const [y, step] = [-high + (n * high) / 4, high / 4];
      return path(curve`M${-r} ${y}q${r} ${r * 0.8} ${2 * r} 0v${step + 0.4}q${-r} ${r * 0.8} ${-2 * r} 0z`, colour);
    });
    return [house.standing(column + width + 2, row - 2, 0, r, high, stripes.join(''))];
  }
  // Towers are no solids of their own: they are added to the drawing of the main wing through
  // `atTower`.
  return [];
}

/** What stands in the street before a small house: along its left wall, at the front corner, along its right wall. */
function kerb(
  { yard: kind, accent }: Trade,
  { column, row, width, depth }: Frame,
  side: number,
  seed: number,
  hasTower: boolean,
): Solid[] {
  // `left` is a row in the strip before the left wall, `right` a column about midway between the
  // right wall and the plot's edge. On a side of 100 the small plan gives 0.36 * 18 = 6.5 and (82
  // + 100) / 2 + 2 = 93.
  const [left, right] = [row * 0.36, (column + width + side) / 2 + 2];
  const plant = (c: number, r: number, size: number, leaves: Leaves = 'linden'): Solid =>
    house.standing(c, r, SLAB, 4, size, tree(leaves, size));
  // One planter of each colour along either wall. They start 0.3 of the wall apart and are shorter
  // than that, which leaves gaps between them.
  const pots = (colours: readonly string[]): Solid[] =>
    colours.flatMap((colour, n) => [
      house.planter(column + 4 + n * width * 0.3, left - 4, SLAB, width * 0.24, 7, colour),
      house.planter(right - 3, row + 8 + n * depth * 0.3, SLAB, 7, depth * 0.22, colour),
    ]);
  switch (kind) {
    case 'cafe':
      return [
        parasol(column + width * 0.22, left, SLAB, accent),
        parasol(right, row + depth * 0.72, SLAB, accent),
        ...(hasTower ? [] : [plant(right, left, 26)]),
      ];
    case 'flowers':
      return pots(['#f0647a', '#ffc53d', '#a685dc']);
    // The paint follows from the seed, here the shop's type, so the car does not change colour
    // between two drawings.
    case 'cars':
      return [
        parked(right, row + depth * 0.62, SLAB, { colour: paints[seed % paints.length], body: 'sport' }, 'Up'),
        plant(column + 8, left, 28),
      ];
    case 'carpet':
      return [
        plant(column + width * 0.46, left, 24, 'fir'),
        ...(hasTower ? [] : [plant(right, left, 24, 'fir')]),
        plant(right, row + depth * 0.8, 26, 'fir'),
      ];
    case 'trees':
      return [
        plant(column + 8, left, 30),
        bench(right - 5, row + depth * 0.3),
        plant(right, row + depth * 0.86, 30, seed % 3 ? 'linden' : 'cherry'),
      ];
  }
}

/** On the roof of a low wing one sits in the sun, behind flowers. */
function terrace({ accent }: Trade, { column, row, width, depth }: Frame, z: number): Solid[] {
  const isBroad = width > depth;
  const long = isBroad ? width : depth;
  // One parasol for each full 36 of length, so a shorter terrace has none and only keeps its
  // flowers. `Array.from` passes just the value and the index, therefore `all` always takes its
  // default.
  const seats = Array.from({ length: Math.floor(long / 36) }, (_, n, all = Math.floor(long / 36)) => {
    // Keeps the same distance at both ends: two on a length of 80 stand at 23.3 and 56.7, each
    // 23.3 from its end.
    const along = ((n + 0.7) / (all + 0.4)) * long;
    return isBroad
      ? parasol(column + along, row + depth * 0.62, z, accent)
      : parasol(column + width * 0.4, row + along, z, accent);
  });
  // The planter follows the longer edge on the street side, low rows or high columns, and so
  // stands in front of the seats.
  return [
    ...seats,
    isBroad
      ? house.planter(column + 7, row + 5, z, width - 14, 6, '#ff7f9f')
      : house.planter(column + width - 11, row + 7, z, 6, depth - 14, '#ff7f9f'),
  ];
}

/** What stands before the door of a large house. */
function yard({ yard: kind, accent }: Trade, { column, row, width, depth }: Frame, z: number, seed: number): Solid[] {
  // Shares of the yard become a place in the plot, as a tuple to be spread into the calls below.
  // Inside this function it hides the imported `at`.
  const at = (c: number, r: number) => [column + width * c, row + depth * r, z] as const;
  const tree1 = (c: number, r: number, size: number, leaves: Leaves = 'linden'): Solid =>
    house.standing(...at(c, r), 5, size, tree(leaves, size));
  switch (kind) {
    case 'cafe':
      return [
        ...[parasol(...at(0.2, 0.8), accent), parasol(...at(0.24, 0.42), accent)],
        ...[parasol(...at(0.55, 0.16), accent), tree1(0.16, 0.08, 36)],
      ];
    case 'flowers':
      // Three pairs of beds. Each takes 0.3 of the depth, starting at 0.1 and 0.55, so a path of
      // 0.15 stays open between the two rows.
      return [0.15, 0.45, 0.75].flatMap((c, n) => [
        house.planter(...at(c, 0.1), 7, depth * 0.3, ['#f0647a', '#ffc53d', '#a685dc'][n]),
        house.planter(...at(c, 0.55), 7, depth * 0.3, ['#ffc53d', '#ff9fb8', '#f0647a'][n]),
      ]);
    case 'cars':
      return [parked(...at(0.2, 0.5), { colour: paints[seed % paints.length], body: 'sport' }, 'Down')];
    case 'carpet':
      return [...[tree1(0.2, 0.1, 30, 'fir'), tree1(0.92, 0.82, 30, 'fir')]];
    case 'trees':
      return [
        ...[tree1(0.16, 0.34, 40), tree1(0.14, 0.84, 38, 'plane'), tree1(0.66, 0.1, 34)],
        house.standing(...at(0.36, 0.1), 5, 12, bush(15, '#ffc2d1')),
      ];
  }
}

/** In a line from the door to the street: the door is next to the front corner, on one of its two walls. */
function customers(side: number, { column, row, width }: Frame, type: number, hasTower: boolean): Solid[] {
  const roll = dice(type * 13 + 5);
  // A tower has its door on the corner, so the queue goes where there is room: before the left
  // wall if that is more than a quarter of the side away from the street, else beside the right
  // one. Without a tower it follows the door's wall, as in `entryOf`.
  const isLeft = hasTower ? row > side / 4 : type % 2 === 0;
  const corner = column + width;
  // For a door in the left wall, 13 from the corner is the middle of its 27. On the right the line
  // runs about midway between the house and the plot's edge.
  const line = isLeft ? corner - (hasTower ? 22 : 13) : (corner + side) / 2 + 1;
  const first = isLeft ? row - 13 : row + 8;
  // Three to five people, 15 apart, towards row 0, and whoever would stand at 4 or less is
  // dropped. From a left wall at row 46 they would be at 33, 18 and 3, so two remain.
  return Array.from({ length: 3 + (type % 3) }, (_, n) => first - n * 15)
    .filter((at) => at > 4)
    .map((at, n) => {
      const who = passerby(anybody(roll), n % 3 === 1 ? 'holds' : 'stands', false);
      return house.standing(line, at, SLAB, 4, 38, who);
    });
}

/** From the door to the street: straight ahead from a tower. */
function carpet({ column, row, width }: Frame, side: number, type: number, tower: Tower | null): Svg {
  const corner = column + width;
  // As wide as the door's stretch less 6 on each side, which is 15. Odd types have it run to the
  // plot's edge along the columns, even ones along the rows.
  const [c0, c1, r0, r1] = type % 2 ? [corner, side, row + 6, row + DOOR - 6] : [corner - DOOR + 6, corner - 6, 0, row];
  // For the slanting carpet before a tower: the smaller of the two gaps between house and street,
  // less 4, keeps its middle line on the plot.
  const far = Math.min(side - corner, row) - 4;
  const corners = tower
    ? [
        [corner - 5, row - 5],
        [corner + 5, row + 5],
        [corner + far + 5, row - far + 5],
        [corner + far - 5, row - far - 5],
      ]
    : [
        [c0, r0],
        [c1, r0],
        [c1, r1],
        [c0, r1],
      ];
  return polygon(
    corners.map(([c, r]) => project(c, r, SLAB)),
    '#e2445c',
    { stroke: '#ffd867', 'stroke-width': 1.6 },
  );
}

/** The ground floor on its paving. */
export function shopBottom(shop: Shop): Svg {
  const { type, side, ground } = shop;
  const trade = trades[type];
  const { wings, low, yard: open } = planOf(shop);
  const tower = towerOf(shop);
  const solids: Solid[] = [];
  for (const [n, share] of wings.entries()) {
    const frame = boxOf(side, share);
    // Only the first wing has an entrance; the walls of the others are all display windows.
    const entry = n ? noEntry : entryOf(type, tower);
    const body = house.block({
      ...frame,
      base: SLAB,
      height: ground - SLAB,
      colour: trade.colour,
      roof: shade(trade.colour, 1.3),
      wall: shopFront(trade, entry, n),
    });
    // The tower becomes part of the wing's own drawing, after its walls, and so keeps its place in
    // front of them however the solids are ordered.
    if (tower && !n) body.draw += atTower(frame, tower, SLAB, towerDoor(tower, ground - SLAB, trade.goods[0]));
    solids.push(body, ...overWindows(trade, frame, ground - 4, entry));
  }
  if (low) {
    const frame = boxOf(side, low);
    const { column, row, width, depth } = frame;
    // The low wing ends at 86% of the ground floor's height above the paving. Its terrace floor
    // lies 3 deeper, which is why parasols and planters stand at top - 3.
    const top = SLAB + (ground - SLAB) * 0.86;
    const floor = { rim: 3, deep: 3, floor: '#dcb992' };
    solids.push(
      house.block({
        ...frame,
        base: SLAB,
        height: top - SLAB,
        colour: shade(trade.colour, 1.12),
        roof: trade.trim,
        wall: shopFront(trade, noEntry, 1),
        top:
          house.parapetRoof(column, row, width, depth, top, trade.trim, floor) +
          house.edgeLight(column, row, width, depth, top),
      }),
      ...overWindows({ ...trade, front: 'awning' }, frame, top - 3, noEntry),
      ...terrace(trade, frame, top - 3),
    );
  }
  if (open) solids.push(...yard(trade, boxOf(side, open), SLAB, type));
  if (shop.size === 2) {
    // The corner that the plan leaves open beside the low wing. The parity here is the same that
    // picks the plan for this size, so plans and places have to be changed together.
    const [c, r] = type % 2 ? [0.94, 0.27] : [0.73, 0.06];
    solids.push(house.standing(c * side, r * side, SLAB, 4, 32, tree(type % 3 ? 'linden' : 'cherry', 32)));
  }
  // Small shops show no queue even when busy; their strip before the house is filled by `kerb`
  // instead.
  if (shop.size > 1 && shop.isBusy) solids.push(...customers(side, boxOf(side, wings[0]), type, Boolean(tower)));
  if (shop.size === 1) solids.push(...kerb(trade, boxOf(side, wings[0]), side, type, Boolean(tower)));
  // A shop of size 2 has neither a yard nor a furnished kerb, so it gets no carpet even if its
  // trade would have one.
  const isLaid = trade.yard === 'carpet' && (open || shop.size === 1);
  // The second value goes with how tall a wing is: 90 for those that grow, 42 for the low one.
  const shadows = house.castShadows(
    [...wings.map((share) => [share, 90] as const), ...(low ? [[low, 42] as const] : [])].map(
      ([[c0, c1, r0, r1], long]) => [{ column: [c0 * side, c1 * side], row: [r0 * side, r1 * side] }, long],
    ),
    side,
  );
  const paving = { column: 0, row: 0, width: side, depth: side, base: 0, height: SLAB };
  // From the ground up: slab, joints, shadows and then the carpet lie flat and must be painted
  // before any solid that stands on them.
  return (
    house.footShade(side) +
    house.block({ ...paving, colour: PAVING[0], roof: PAVING[1] }).draw +
    joints(side) +
    shadows +
    (isLaid ? carpet(boxOf(side, wings[0]), side, type, tower) : '') +
    stacked(solids)
  );
}

/** The lines between paving stones. */
function joints(side: number): Svg {
  // One line fewer than there are stones, so that none falls on the plot's edge: a side of 100
  // gives seven stones and six lines, the last at 87.
  const lines = Array.from({ length: Math.round(side / 14.5) - 1 }, (_, n) => {
    const at = (n + 1) * 14.5;
    return [
      stroke([project(at, 0, SLAB), project(at, side, SLAB)], '#dccdb6', 0.8),
      stroke([project(0, at, SLAB), project(side, at, SLAB)], '#dccdb6', 0.8),
    ];
  });
  return lines.flat().join('');
}

/** Walls without balconies have something else that stands out. */
const withBay = new Set<Trade['windows']>(['arched', 'ribbon', 'brick', 'glass', 'tall']);

/** A storey of the bay in the middle of the wall towards the sun. */
function bay({ trim, accent }: Trade, { column, row, width }: Frame, storey: number): Solid {
  // At least 30 wide, so that its windows still fit on a narrow house; from a width of about 94
  // on, it grows with the wall.
  const [out, wide] = [8, Math.max(30, width * 0.32)];
  // The front has a row of real panes, while the side, only 8 deep, gets a plain strip of glass at
  // the same height.
  const wall: house.Wall = (side, length, height) =>
    rect(0, 0, length, 3, side.tint(accent)) +
    (side.isLeft
      ? house.row(length, Math.round(length / 17), 0.74, (x, w) => house.pane(side, x, height * 0.22, w, height * 0.56))
      : rect(1.6, height * 0.22, length - 3.2, height * 0.56, side.glass));
  return house.block({
    column: column + (width - wide) / 2,
    row: row - out,
    width: wide,
    depth: out,
    base: -0.6,
    height: storey + 0.6,
    colour: trim,
    roof: shade(accent, 1.2),
    wall,
    joined: true,
  });
}

/** A further storey, standing on height 0. */
export function shopStorey(shop: Shop): Svg {
  const { type, side, storey } = shop;
  const trade = trades[type];
  const solids: Solid[] = [];
  for (const share of planOf(shop).wings) {
    const frame = boxOf(side, share);
    const { column, row, width, depth } = frame;
    // It reaches a little below its floor, so that no light falls through between two storeys.
    const walls = {
      base: -0.6,
      height: storey + 0.6,
      colour: trade.colour,
      roof: shade(trade.colour, 1.3),
      joined: true,
    };
    const body = house.block({ ...frame, ...walls, wall: windows(trade) });
    // Only the drawing is exchanged. The solid keeps the measures of the plain block, so it is
    // stacked as any other wing is.
    if (trade.windows === 'books') body.draw = bookStorey(frame, storey);
    // Compares the arrays themselves, which works since `planOf` returns an entry of the constant
    // table and not a copy.
    if (share === planOf(shop).wings[0]) {
      const tower = towerOf(shop);
      if (tower) body.draw += atTower(frame, tower, 0, towerStorey(tower, storey));
      solids.push(...corner(trade, frame, storey));
      // A bay sits in the middle of the left wall, so it needs a house of one wing with no corner
      // ornament, and windows that come without balconies.
      if (planOf(shop).wings.length === 1 && !trade.corner && withBay.has(trade.windows))
        solids.push(bay(trade, frame, storey));
    }
    solids.push(body);
    if (trade.windows === 'single' || trade.windows === 'twin') {
      // The pitch comes from the width and is used for the balcony on the right wall too. Each
      // covers the middle 80% of one pitch, at the end of the wall away from the front corner,
      // where it is clear of tower and ornaments.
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

/** How far the pictures of a shop reach above the back corner of its plot: large ones have another storey on their roof. */
export const roomAbove = (size: number): number => (size > 1 ? 92 : 62);

/** The roof with what the shop sells on it, standing on height 0. */
export function shopRoof(shop: Shop): Svg {
  const { type, side, size, sign } = shop;
  const trade = trades[type];
  const [main, ...others] = planOf(shop).wings.map((share) => boxOf(side, share));
  const paint = { colour: trade.trim, accent: trade.accent, wall: trade.colour };
  const sides = others.flatMap((wing, n) => sideRoof(wing, paint, type + n));
  // Small shops have no set-back storey, nor do those whose roof is listed in `single`. That set
  // and `CROWN` are declared further down, so this function must not be called while the module is
  // still loading.
  const hasCrown = size > 1 && !single.has(trade.roof);
  // The negative amount makes the frame smaller: a main wing of 80 by 60 passes -12.
  const crown = hasCrown ? grown(main, -0.2 * Math.min(main.width, main.depth)) : main;
  const up = hasCrown ? CROWN : 0;
  // Drawn as if standing on height 0 even when it belongs to the last storey; `up` is added
  // wherever something has to go on top of it.
  const { solids, top } = roofs[trade.roof](crown, paint);
  const { column, row, width, depth } = crown;
  const [x, y] = project(column + width / 2, row + depth / 2, top + up);
  const tower = towerOf(shop);
  const scale = sign?.size ?? [0, 1, 1.16, 1.36][size];
  // The y of the roof is negative above the plot, so adding it takes the height already used from
  // the limit: 150 with y = -60 leaves 90. A sign 92 high is then drawn at no more than 90 / 92 of
  // its size. The result has to stay above 0, because `shopSign` makes a scale of it.
  const room = (sign?.top ?? side * SLOPE + roomAbove(size)) + y;
  // Upwards and forwards: the main roofs with the walls set back on them, the upper roof lifted by
  // `up`, chimney, shadow, sign. The tower comes last, and at the corner of the main wing rather
  // than of the smaller storey, since it rises from the street.
  return (
    [main, ...others].map((wing) => house.underEaves(wing, 0)).join('') +
    (hasCrown ? stacked([...sides, ...setBack(trade, main, crown)]) : stacked([...solids, ...sides])) +
    (hasCrown ? at(0, -up, house.underEaves(crown, 0) + stacked(solids)) : '') +
    (trade.chimney ? at(0, -up, chimney(column + width * 0.16, row + depth * 0.8)) : '') +
    (hasCrown
      ? shadow(x + 4 * scale, y + 2 * scale, 30 * scale, 16 * scale, 0.2)
      : shadow(x + 9 * scale, y + 3 * scale, 40 * scale, 21 * scale, 0.2)) +
    at(x, y + (tower ? 0 : 8) * scale, shopSign(type, scale, room)) +
    (tower ? atTower(main, tower, 0, towerTop(tower, tower.isGlass ? 10 : 12)) : '')
  );
}

/** Roofs that nothing can stand on. */
const single = new Set<Trade['roof']>(['vault', 'greenhouse', 'castle', 'pediment']);

/** How high the last storey of a large house ends above the others. */
const CROWN = 30;

/** The last storey, smaller than those below, with a terrace or a roof around it. */
function setBack(trade: Trade, main: Frame, crown: Frame): Solid[] {
  const { accent, colour, trim, roof } = trade;
  const hasSlopes = roof === 'tiles' || roof === 'pagoda' || roof === 'tent';
  const around = roofs[hasSlopes ? roof : 'garden'](main, { colour: trim, accent, wall: colour });
  // On slopes the walls start 4 below the roof's top, so that no gap opens between them and the
  // tiles. The height is reckoned from `CROWN`, which lets the storey end at 30 either way: a top
  // of 14 gives base 10 and height 20.
  const base = hasSlopes ? around.top - 4 : 2;
  const walls = house.block({
    ...crown,
    base,
    height: CROWN - base,
    colour,
    wall: windows({ ...trade, windows: trade.windows === 'books' ? 'tall' : trade.windows }, true),
  });
  // Guests and trees need level ground, so they are left out where the surrounding roof slopes.
  return [...around.solids, walls, ...(hasSlopes ? [] : atCorners(main, 3, accent))];
}

/** Large roofs have room for guests too. */
export function atCorners({ column, row, width, depth }: Frame, z: number, colour: string): Solid[] {
  // Parasols and trees alternate from corner to corner, close to the edges, because the middle is
  // taken by what rises there.
  return [
    parasol(column + width * 0.13, row + depth * 0.84, z, colour),
    house.standing(column + width * 0.13, row + depth * 0.2, z, 4, 26, tree('linden', 27)),
    house.standing(column + width * 0.87, row + depth * 0.84, z, 4, 26, tree('cherry', 27)),
    parasol(column + width * 0.87, row + depth * 0.2, z, colour),
  ];
}

function chimney(column: number, row: number): Svg {
  // The smoke starts over the middle of the stack, 2 above its cap, which ends at 38 + 4 = 42. The
  // puffs grow as they rise.
  const [x, y] = project(column + 5, row + 5, 44);
  return (
    house.block({ column, row, width: 10, depth: 10, base: 0, height: 38, colour: '#c4694a' }).draw +
    house.block({ column: column - 1.5, row: row - 1.5, width: 13, depth: 13, base: 38, height: 4, colour: '#f4e2c4' })
      .draw +
    [
      [0, 0, 5],
      [5, -9, 7],
      [1, -20, 9],
    ]
      .map(([dx, dy, r]) => circle(x + dx, y + dy, r, white, { 'fill-opacity': 0.75 }))
      .join('')
  );
}
