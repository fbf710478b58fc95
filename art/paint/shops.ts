/*
 * Draws a shop in three pieces, each its own Svg: the ground floor on its paving, one upper
 * storey, and the roof. Storey and roof are drawn from height 0, so whoever joins the pieces has
 * to lift them into place. All three find the same wings through the shop's type and size, scale
 * them to the plot, gather walls and furnishings as solids and let stacked turn these into one
 * drawing. The first wing is the main one: it gets the door, the corner ornament and the trade's
 * own roof.
 */
import { bench, parasol } from './parkThings.ts';
import { paints, parked } from './car.ts';
import { shade } from './colour.ts';
import { anybody, passerby } from './passersby.ts';
import { bush, tree, type Leaves } from './plants.ts';
import * as house from './house.ts';
import { icon } from './icon.ts';
import { dice, project, shadow, SLOPE } from './iso.ts';
import { bulbs, roofs, sideRoof } from './shopRoofs.ts';
import { shopSign } from './shopSigns/shopSign.ts';
import { SLAB } from './site.ts';
import { stacked, type Solid } from './stack.ts';
import { at, circle, curve, path, polygon, rect, stroke, type Svg } from './svg.ts';
import { trades, type Trade } from './trades.ts';

const white = '#ffffff';

export interface Shop {
  /**
   * An index into trades. It also picks the plan, seeds the dice and sets the wall with the door,
   * left for even types and right for odd ones, so another type changes far more than the goods.
   */
  type: number;
  /**
   * Must be 1, 2 or 3, the keys of plans; with any other number planOf finds no list and throws.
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
   * Order matters: a wing's index is also the index of the first of the goods in its display
   * windows, and wings after the first are covered by sideRoof.
   */
  wings: readonly Ground[];
  low?: Ground;
  /**
   * Only the plans of size 3 have one. Without it shopBottom draws neither yard furniture nor
   * waiting customers.
   */
  yard?: Ground;
}

/** The larger the size, the more wings. */
const plans: Record<number, readonly Plan[]> = {
  1: [{ wings: [[0.06, 0.82, 0.18, 0.94]] }],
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

/**
 * The remainder spreads the types over the plans of a size: type 4 at size 3 gives 4 % 3 = 1, the
 * second plan. It hands out the stored plan itself, not a copy, and shopStorey relies on that when
 * it compares wings.
 */
const planOf = ({ type, size }: Shop): Plan => plans[size][type % plans[size].length];

/**
 * Turns shares into lengths. With a side of 100, [0.08, 0.92, 0.32, 0.92] becomes column 8, row
 * 32, width 84 and depth 60.
 */
const boxOf = (side: number, [c0, c1, r0, r1]: Ground) => ({
  column: c0 * side,
  row: r0 * side,
  width: (c1 - c0) * side,
  depth: (r1 - r0) * side,
});

type Frame = ReturnType<typeof boxOf>;

/** The wall of an upper storey. */
function windows({ windows: kind, trim, colour }: Trade, roll: () => number): house.Wall {
  // The wall is drawn in its own flat coordinates, with y running from 0 at the top down to
  // height. The roll belongs to the whole storey, so adding or removing a window also changes
  // which later ones are lit.
  return (side, length, height) => {
    const isLit = (): boolean => roll() < 0.16;
    const [top, high] = [height * 0.24, height * 0.5];
    // Fits a whole number of windows to the wall, at least one however short it is. A length of 84
    // at a pitch of 34 gives 2.47, so two windows.
    const inRow = (pitch: number, share: number, draw: (x: number, width: number) => Svg): Svg =>
      house.row(length, Math.max(1, Math.round(length / pitch)), share, draw);
    const ledge = rect(0, 0, length, 2.2, side.tint(trim));
    switch (kind) {
      case 'single':
        return ledge + inRow(34, 0.64, (x, w) => house.pane(side, x, top, w, high, isLit()));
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
          inRow(31, 0.58, (x, w) => house.pane(side, x, height * 0.16, w, height * 0.66, isLit())) +
          rect(0, height * 0.92, length, 1.6, side.tint(shade(colour, 0.86)))
        );
      // The band reaches 2 above and 2 below the panes and has the same tint as their frames, so
      // that the windows read as one strip.
      case 'ribbon': {
        const framed = { ...side, frame: side.tint(trim) };
        return (
          ledge +
          rect(3, top - 2, length - 6, high + 4, framed.frame, 1.5) +
          inRow(31, 0.86, (x, w) => house.pane(framed, x, top, w, high, isLit()))
        );
      }
      // The tinted sheet covers the whole wall and therefore has to come before the ledge and the
      // panes.
      case 'glass':
        return (
          rect(0, 0, length, height, side.tint(shade(colour, 1.25))) +
          ledge +
          inRow(29, 0.88, (x, w) => house.pane({ ...side, frame: 'none' }, x, height * 0.13, w, height * 0.68, isLit()))
        );
      // Nothing is needed here, because shopStorey swaps the whole drawing for that of bookStorey.
      case 'books':
        return '';
      case 'brick':
        return (
          bricks(side, length, height, colour) +
          ledge +
          inRow(29, 0.55, (x, w) => house.pane(side, x, top, w, high, isLit()))
        );
      case 'arched':
        return ledge + inRow(36, 0.54, (x, w) => archedPane(side, x, top, w, high, isLit()));
    }
  };
}

/** A storey of two thick books, one not quite upon the other: their backs to the left, their pages to the right. */
function bookStorey({ column, row, width, depth }: Frame, storey: number, roll: () => number): Svg {
  const high = storey / 2;
  // The lower book comes first, so that the upper one is painted over its cover.
  return ['#cf4a4a', '#3b7ccc']
    .map((cover, n) => {
      // How far the book reaches beyond the wing on every side: the lower one stands out by 2.5,
      // the upper one is drawn in by 1.5. A wing 84 wide gets books 89 and 81 wide, both still
      // centred on it.
      const by = n ? -1.5 : 2.5;
      const wall: house.Wall = (side, length, height) =>
        (side.isLeft
          ? [0.06, 0.88].map((k) => rect(length * k, 0, 4, height, side.tint('#ffd867'))).join('')
          : rect(0, 3, length, height - 6, side.tint('#fff3d6')) +
            [0.36, 0.5, 0.64].map((k) => rect(0, height * k, length, 0.9, side.tint('#d9c89c'))).join('')) +
        house.row(length - 24, Math.max(2, Math.round(length / 32)), 0.5, (x, w) =>
          house.pane(side, x + 12, height * 0.28, w, height * 0.4, roll() < 0.3),
        );
      const at = { column: column - by, row: row - by, width: width + 2 * by, depth: depth + 2 * by };
      // Each book starts 0.6 below its own floor, which closes the seam to the book or storey
      // beneath.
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
 * The arch is a circle whose lower half disappears behind a rectangle. Frame shapes, 1.6 larger,
 * are painted first and the glass over them, which leaves only a rim. The height has to be at
 * least half the width, or the rectangle's height turns negative. Lit panes get no shine.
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

/** Display windows with what is sold here, and the door next to the front corner of one wall. */
function shopFront(trade: Trade, doorOnLeft: boolean | null, first: number): house.Wall {
  return (side, length, height) => {
    const [top, high] = [height * 0.3, height * 0.54];
    // Serves both as the door's width and as the sign that there is one. A doorOnLeft of null
    // equals neither true nor false, so such a wing gets display windows only.
    const door = doorOnLeft === side.isLeft ? 21 : 0;
    // The front corner is at the far end of a left wall but at the start of a right one. So only
    // on the right do the windows have to move 21 along to make room for the door.
    const start = side.isLeft ? 0 : door;
    // For a wall of 84 with a door, 63 / 36 = 1.75 gives two display windows; without the door, 84
    // / 36 = 2.33 gives two as well.
    const count = Math.max(1, Math.round((length - door) / 36));
    // The goods are taken in turn from index first and start again at the end of the list, so
    // there may be more windows than goods.
    const shows = house.row(length - door, count, 0.82, (from, w, n) => {
      const x = start + from;
      // Limited by width and by height, so that the goods stay inside the window whatever its
      // proportions.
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
    // The plinth and the board above the windows run the full length; the door comes last because
    // it reaches the ground and has to cover the plinth.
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

/** What hangs over the windows of a wing. */
function overWindows({ front, accent }: Trade, { column, row, width, depth }: Frame, z: number): Solid[] {
  if (front === 'awning')
    return [
      house.awning(true, { column, row, z }, 3, width - 3, [white, accent]),
      house.awning(false, { column: column + width, row, z }, 3, depth - 3, [white, accent]),
    ];
  // Every front other than an awning gets a plate along both visible walls; lamps only make it
  // deeper and taller and add bulbs.
  const hasLamps = front === 'lamps';
  const [out, high] = hasLamps ? [10, 10] : [9, 6];
  const plate = { base: z - high, height: high, colour: accent, roof: shade(accent, 1.3) };
  const wall: house.Wall = (side, length, height) =>
    rect(0, 0, length, 1.6, side.tint(white)) + (hasLamps ? bulbs(height * 0.56)(side, length, height) : '');
  // The left plate is longer by out and so fills the front corner, while the right one begins
  // where it ends. With column 8, width 84, row 32 and out 9, the left covers columns 8 to 101 in
  // rows 23 to 32, and the right columns 92 to 101 from row 32 on.
  return [
    house.block({ column, row: row - out, width: width + out, depth: out, ...plate, wall }),
    house.block({ column: column + width, row, width: out, depth, ...plate, wall }),
  ];
}

/** What runs up the front corner of the house. */
function corner({ corner: kind, accent }: Trade, { column, row, width }: Frame, high: number): Solid[] {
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
        // The row helper is used upright here: it divides the height instead of the length, so a
        // storey of 40 gets five lamps, 8 apart.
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
    // Four bands from top to bottom, y being negative above the foot. At a height of 40 they start
    // at -40, -30, -20 and -10, and each is 0.4 longer than its step so that no seam shows.
    const stripes = ['#f0425c', white, '#3a78d0', white].map((colour, n) => {
      const [y, step] = [-high + (n * high) / 4, high / 4];
      return path(curve`M${-r} ${y}q${r} ${r * 0.8} ${2 * r} 0v${step + 0.4}q${-r} ${r * 0.8} ${-2 * r} 0z`, colour);
    });
    return [house.standing(column + width + 2, row - 2, 0, r, high, stripes.join(''))];
  }
  return [];
}

/** What stands in the street before a small house: along its left wall, at the front corner, along its right wall. */
function kerb(
  { yard: kind, accent }: Trade,
  { column, row, width, depth }: Frame,
  side: number,
  seed: number,
): Solid[] {
  // Things stand in the free strips of the plot: left is a row between the street and the left
  // wall, right a column midway between the right wall and the plot's edge, plus 2. On a plot of
  // 100 the size 1 wing gives 6.48 and 93.
  const [left, right] = [row * 0.36, (column + width + side) / 2 + 2];
  const plant = (c: number, r: number, size: number, leaves: Leaves = 'linden'): Solid =>
    house.standing(c, r, SLAB, 4, size, tree(leaves, size));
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
        plant(right, left, 26),
      ];
    case 'flowers':
      return pots(['#f0647a', '#ffc53d', '#a685dc']);
    case 'cars':
      return [
        parked(right, row + depth * 0.62, SLAB, { colour: paints[seed % paints.length], body: 'sport' }, 'Up'),
        plant(column + 8, left, 28),
      ];
    // The carpet lies flat, so an empty standing of no size supplies the fields a solid needs, and
    // only its draw is replaced.
    case 'carpet':
      return [
        { ...house.standing(0, 0, 0, 0, 0, ''), draw: carpet(column + width * 0.5, 0, width * 0.5, row, SLAB) },
        plant(column + width * 0.5, left, 24, 'fir'),
        plant(right, left, 24, 'fir'),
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

/** What stands before the door of a large house. */
function yard({ yard: kind, accent }: Trade, { column, row, width, depth }: Frame, z: number, seed: number): Solid[] {
  // Turns shares of the yard into a place on the plot. The fixed tuple lets it be spread into the
  // leading arguments of parasol, planter and the rest.
  const at = (c: number, r: number) => [column + width * c, row + depth * r, z] as const;
  const tree1 = (c: number, r: number, size: number, leaves: Leaves = 'linden'): Solid =>
    house.standing(...at(c, r), 5, size, tree(leaves, size));
  switch (kind) {
    case 'cafe':
      return [
        ...[parasol(...at(0.3, 0.6), accent), parasol(...at(0.72, 0.66), accent)],
        ...[parasol(...at(0.5, 0.2), accent), tree1(0.9, 0.25, 38)],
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

/** In a line from the door to the street: the door is next to the front corner, on one of its two walls. */
function customers(side: number, { column, row, width }: Frame, type: number): Solid[] {
  const roll = dice(type * 13 + 5);
  // Has to agree with the door rule in shopBottom, otherwise the queue forms at a wall without a
  // door.
  const isLeft = type % 2 === 0;
  const corner = column + width;
  const line = isLeft ? corner - 13 : (corner + side) / 2 + 1;
  const first = isLeft ? row - 13 : row + 8;
  // Three to five people, 15 apart towards the street; whoever would stand at row 4 or less is
  // left out. With a side of 100 and type 0 the places are 33, 18 and 3, so two remain.
  return Array.from({ length: 3 + (type % 3) }, (_, n) => first - n * 15)
    .filter((at) => at > 4)
    .map((at, n) => {
      const who = passerby(anybody(roll), n % 3 === 1 ? 'holds' : 'stands', false);
      return house.standing(line, at, SLAB, 4, 38, who);
    });
}

/**
 * Takes the middle 30 percent of the width and runs a tenth beyond the given depth to meet the
 * wall. In the first plan of size 3, on a plot of 100, the yard spans rows 2 to 42 and the carpet
 * ends at 46, where the main wing begins.
 */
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
  // Only wing 0 may get the door; the others pass null.
  for (const [n, share] of wings.entries()) {
    const frame = boxOf(side, share);
    solids.push(
      house.block({
        ...frame,
        base: SLAB,
        height: ground - SLAB,
        colour: trade.colour,
        roof: shade(trade.colour, 1.3),
        wall: shopFront(trade, n ? null : type % 2 === 0, n),
      }),
      ...overWindows(trade, frame, z),
    );
  }
  if (low) {
    const frame = boxOf(side, low);
    const { column, row, width, depth } = frame;
    // The terrace wing rises to 86 percent of the wall height of the others. Its planters stand at
    // top - 3, the depth by which the terrace floor is sunk, and follow the longer side.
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
  // Since only size 3 has a yard, isBusy changes nothing for smaller shops.
  if (open && shop.isBusy) solids.push(...customers(side, boxOf(side, wings[0]), type));
  if (shop.size === 1) solids.push(...kerb(trade, boxOf(side, wings[0]), side, type));
  // The second numbers, 56 for wings and 42 for the terrace wing, are fixed and do not follow the
  // shop's ground height.
  const shadows = house.castShadows(
    [...wings.map((share) => [share, 56] as const), ...(low ? [[low, 42] as const] : [])].map(
      ([[c0, c1, r0, r1], long]) => [{ column: [c0 * side, c1 * side], row: [r0 * side, r1 * side] }, long],
    ),
    side,
  );
  const paving = { column: 0, row: 0, width: side, depth: side, base: 0, height: SLAB };
  // Everything flat comes before the solids: joints on the paving, then shadows over the joints.
  // Any other order would hide one of them.
  return (
    house.footShade(side) +
    house.block({ ...paving, colour: '#cdbda8', roof: '#f0e6d4' }).draw +
    joints(side) +
    shadows +
    stacked(solids)
  );
}

/** The lines between paving stones. */
function joints(side: number): Svg {
  // One line fewer than there are stones, so that none falls on the plot's edge: a side of 145
  // gives nine each way, from 14.5 to 130.5. On a very small plot the count drops below zero,
  // which Array.from treats as none.
  const lines = Array.from({ length: Math.round(side / 14.5) - 1 }, (_, n) => {
    const at = (n + 1) * 14.5;
    return [
      stroke([project(at, 0, SLAB), project(at, side, SLAB)], '#dccdb6', 0.8),
      stroke([project(0, at, SLAB), project(side, at, SLAB)], '#dccdb6', 0.8),
    ];
  });
  return lines.flat().join('');
}

/** A further storey, standing on height 0. */
export function shopStorey(shop: Shop): Svg {
  const { type, side, storey, size } = shop;
  const trade = trades[type];
  // The seed holds type and size but no storey number, so the storeys of one shop all start from
  // the same seed.
  const roll = dice(type * 7 + size);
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
    const body = house.block({ ...frame, ...walls, wall: windows(trade, roll) });
    // The block keeps its place and size for stacking while the books replace only what is drawn.
    solids.push(trade.windows === 'books' ? { ...body, draw: bookStorey(frame, storey, roll) } : body);
    // Compares the arrays themselves, not their numbers. If planOf ever built new arrays, this
    // would never match and the corner ornament would vanish.
    if (share === planOf(shop).wings[0]) solids.push(...corner(trade, frame, storey));
    if (trade.windows === 'single' || trade.windows === 'twin') {
      // Stretches the pitch until a whole number fits the width: 84 / 31 rounds to 3, so the pitch
      // is 28 and the balcony runs from 2.8 to 25.2. The right wall reuses this pitch, measured
      // from its far end, and needs a depth over 60.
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

/** The roof with what the shop sells on it, standing on height 0. */
export function shopRoof(shop: Shop): Svg {
  const { type, side, size, sign } = shop;
  const trade = trades[type];
  const [main, ...others] = planOf(shop).wings.map((share) => boxOf(side, share));
  const paint = { colour: trade.trim, accent: trade.accent, wall: trade.colour };
  // The roof itself reports the height at which the sign and the guests stand, so a new roof has
  // to return a fitting top.
  const { solids, top } = roofs[trade.roof](main, paint);
  const { column, row, width, depth } = main;
  const [x, y] = project(column + width / 2, row + depth / 2, top);
  // The leading 0 only fills the unused index, as sizes start at 1.
  const scale = sign?.size ?? [0, 1, 1.16, 1.36][size];
  // Height left for the sign. Since y is negative above the plot's middle, adding it subtracts: a
  // top of 100 and a y of -60 leave 40.
  const room = (sign?.top ?? side * SLOPE + 62) + y;
  return (
    [main, ...others].map((wing) => house.underEaves(wing, 0)).join('') +
    stacked([...solids, ...others.flatMap((wing, n) => sideRoof(wing, paint, type + n))]) +
    (size > 1 && flat.has(trade.roof) ? atCorners(main, top, trade.accent) : '') +
    (trade.chimney ? chimney(column + width * 0.16, row + depth * 0.8) : '') +
    shadow(x + 9 * scale, y + 3 * scale, 40 * scale, 21 * scale, 0.2) +
    at(x, y + 8 * scale, shopSign(type, scale, room))
  );
}

/**
 * Roofs that carry parasols and trees at their corners, from size 2 on.
 */
const flat = new Set<Trade['roof']>(['deck', 'garden', 'pool', 'court', 'slab', 'lamps']);

/** Large roofs have room for guests too. */
function atCorners({ column, row, width, depth }: Frame, z: number, colour: string): Svg {
  const things = [
    parasol(column + width * 0.13, row + depth * 0.84, z, colour),
    house.standing(column + width * 0.13, row + depth * 0.2, z, 4, 26, tree('linden', 27)),
    house.standing(column + width * 0.87, row + depth * 0.84, z, 4, 26, tree('cherry', 27)),
    parasol(column + width * 0.87, row + depth * 0.2, z, colour),
  ];
  // These are joined without stacked, so the array order is the painting order: the farthest
  // corner comes first and the one at the front last.
  return things.map(({ draw }) => draw).join('');
}

function chimney(column: number, row: number): Svg {
  // The smoke starts above the middle of the shaft, 2 higher than the cap, which ends at 42. The
  // puffs grow from 5 to 9 as they rise.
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
