/*
 * Lays out the green ground of a city quarter, both the lawns on which houses will stand and the
 * gardens between them and the pavement. Garden.plant is the way in: it cuts the ground around the
 * blocks into strips and corners and fills each with a pond, trees, parked cars or a scene. On the
 * way it notes which strips are taken, which are driven to and where trees stand, and the hedges
 * and strollers at the end depend on those notes. Flat things reach the Landscape through lay and
 * upright ones through stand. The dice are seeded by place or group, so an added or dropped roll
 * changes everything rolled after it.
 */
import { fountain } from './parkThings.ts';
import { parked, quietPaints } from './car.ts';
import { gardenScenes, onLawn, type Strip } from './gardenScenes.ts';
import { anybody, companies, facingLeft, passerby } from './passersby.ts';
import { BLOCK, type Quarter } from './streetPlan.ts';
import { bush, copse, type RoundLeaves } from './plants.ts';
import { mix, shade } from './colour.ts';
import { dice, onGround, project, shadow, SLOPE } from './iso.ts';
import type { Landscape } from './landscape.ts';
import type { Solid } from './stack.ts';
import { bikes, hedge, mirrored, seat, shelter, trough } from './streetLife.ts';
import { at, circle, ellipse, group, path, polygon, rect, stroke, times, type Point, type Svg } from './svg.ts';

/** From and to along the columns, then along the rows. */
export type Ground = readonly [c0: number, c1: number, r0: number, r1: number];

/**
 * The corners go round the ground in turn, beginning with the one highest on the screen.
 */
export const area = ([c0, c1, r0, r1]: Ground, fill: string, z = 0): Svg =>
  polygon([project(c0, r1, z), project(c1, r1, z), project(c1, r0, z), project(c0, r0, z)], fill);

/**
 * Gives left, top, right and bottom on the screen. Further along the columns is right and down,
 * further along the rows is right and up, so each side of the box comes from a different corner.
 * This also tells which sides of a garden are near the viewer: the low rows and the high columns.
 */
export function boxAround([c0, c1, r0, r1]: Ground, spare = 1): [number, number, number, number] {
  return [
    project(c0, r0)[0] - spare,
    project(c0, r1)[1] - spare,
    project(c1, r1)[0] + spare,
    project(c1, r0)[1] + spare,
  ];
}

/**
 * The box is reckoned without the height z, so the spare room around it grows by z to hold the
 * raised area.
 */
export const flat = (land: Landscape, level: number, ground: Ground, fill: string, z = 0): void =>
  land.lay(level, boxAround(ground, 2 + z), area(ground, fill, z));

/** The city's grass, in the sun and in the shade. */
export const grass = { lit: '#a5dc5e', soft: '#9bd555', plain: '#92ce4d', deep: '#78b63f', edge: '#64a238' } as const;
/** Lawns to build on are lighter than the gardens around them. */
const lot = { lit: '#aee45c', plain: '#9bd84d', edge: '#cdee86' } as const;
export const sand = { plain: '#f3dfae', edge: '#c9a46a' } as const;
/** The water around the land, and the crests on it. */
export const sea = { plain: '#2f9ddc', crest: '#7fcdf4' } as const;

/** A lawn in broad mown stripes. */
export function mownLawn(width: number, depth: number): Svg {
  // One stripe is painted and the next left bare. A depth of 150 gives two, at 0 and 116, and the
  // second is cut to 34 so that it ends with the lawn.
  const pitch = 58;
  return Array.from({ length: Math.ceil(depth / pitch / 2) }, (_, n) => {
    const y = n * 2 * pitch;
    return rect(0, y, width, Math.min(pitch, depth - y), grass.soft);
  }).join('');
}

/** The line around a block's path. It lies below all paths, so that they run into each other. */
export const blockEdge = (column: number, row: number, z: number): Svg =>
  onGround(column - BLOCK / 2, row + BLOCK / 2, z, rect(-6.5, -6.5, BLOCK + 13, BLOCK + 13, sand.edge, 8));

/** A bed with rows of something round, small enough that any house covers it. */
const patch = (rows: number, soil: string, row: (n: number) => readonly [leaf: string, fruit: string]): Svg => {
  // The bed stays 92 broad whatever the number of rows; five rows are 18.4 apart.
  const [wide, pitch] = [46, 92 / rows];
  return (
    rect(-wide - 2, -wide - 2, 2 * wide + 4, 2 * wide + 4, shade(soil, 0.76), 9) +
    rect(-wide, -wide, 2 * wide, 2 * wide, soil, 8) +
    times(rows, (n) => {
      const [leaf, fruit] = row(n);
      const [y, r] = [-wide + (n + 0.5) * pitch, pitch * 0.36];
      // Six to a row, from -37 to 37, so that the margins on both sides are equal.
      const each = (draw: (x: number) => Svg): Svg => times(6, (k) => draw(-wide + 9 + k * 14.8));
      // Three passes over the row, because the leaves of neighbours overlap and would otherwise
      // cover the fruit drawn before them.
      return (
        each((x) => circle(x, y, r + 3, leaf)) +
        each((x) => circle(x, y, r, fruit)) +
        each((x) => circle(x - r * 0.3, y - r * 0.3, r * 0.42, mix(fruit, '#ffffff', 0.6)))
      );
    })
  );
};

/** What lies in the middle of a block until somebody builds there. */
const untilBuilt: readonly ((roll: () => number) => Svg)[] = [
  (roll) => {
    const colours = ['#f0425c', '#ffc93a', '#b06ef0', '#ff8fb8', '#ff8a3c'];
    // The first colour is rolled and the rest follow in turn, so five rows show all five colours.
    const first = Math.floor(roll() * colours.length);
    return patch(5, '#6fb53c', (n) => ['#3f9438', colours[(first + n) % colours.length]]);
  },
  () => patch(4, '#b07a4c', (n) => (n % 2 ? ['#5aa83c', '#b6e66a'] : ['#4c9638', '#ff9a2e'])),
  // A house in chalk, where one may stand.
  () => {
    const chalk = (points: readonly Point[]): Svg => stroke(points, '#ffffff', 5);
    const frame = { stroke: '#ffffff', 'stroke-width': 3.4, 'stroke-dasharray': '13 9', 'stroke-linecap': 'round' };
    // On the ground, x runs right and down on the screen and y left and down. An eighth of a turn
    // back makes the roof point straight up for the viewer.
    return group(
      rect(-46, -46, 92, 92, '#86cc3e', 10, frame) +
        group(
          chalk([
            [-28, -2],
            [0, -27],
            [28, -2],
          ]) +
            chalk([
              [-20, -6],
              [-20, 26],
              [20, 26],
              [20, -6],
            ]) +
            chalk([
              [-6, 25],
              [-6, 8],
              [6, 8],
              [6, 25],
            ]),
          'rotate(-45)',
        ),
    );
  },
];

/** The lawn on which a block's house will stand, by the block's middle. */
export function blockLawn(column: number, row: number, z: number): Svg {
  // Seeded by the block's place, so the same block gets the same lawn each time it is drawn. The
  // rolls below are used up in order: mowing, blossom, corners, tufts, and last what lies in the
  // middle.
  const roll = dice(Math.round(column * 7 + row * 3));
  // Neighbours are not mown the same way.
  const mowing = Math.floor(roll() * 3);
  const across = [0, 2].map((n) => rect(0, (n * BLOCK) / 4, BLOCK, BLOCK / 4, lot.lit, 0, { 'fill-opacity': 0.75 }));
  const along = [0, 2].map((n) => rect((n * BLOCK) / 4, 0, BLOCK / 4, BLOCK, lot.lit, 0, { 'fill-opacity': 0.75 }));
  // The third way of mowing lays both sets over each other, and where they cross the lighter green
  // is denser, about 0.94 instead of 0.75.
  const stripes = mowing === 0 ? across : mowing === 1 ? along : [...across, ...along];
  const blossom = ['#f7708f', '#ffc93a', '#b184f0', '#ff945a'][Math.floor(roll() * 4)];
  // A bed in two opposite corners, low enough for a house to stand there.
  const bed = [
    [5, 0],
    [13, 0],
    [21, 0],
    [0, 7],
    [9, 8],
    [17, 8],
    [5, 15],
    [13, 16],
    [1, 22],
  ].map(([x, y], n) => circle(x + 4, y + 4, 3.1, n % 4 === 1 ? '#fff3d0' : blossom));
  const corner =
    path('M0 0H34Q32 14 21 20T0 34z', lot.edge) + path('M0 0H32Q30 13 20 18.500T0 32z', grass.edge) + bed.join('');
  // The two turns differ by 180 degrees, which is what keeps the beds in opposite corners.
  const beds = roll() < 0.5 ? [0, 180] : [90, 270];
  const flowers = beds.map((turn) =>
    group(group(corner, 'translate(2 2)'), `rotate(${turn} ${BLOCK / 2} ${BLOCK / 2})`),
  );
  const tufts = Array.from({ length: 8 }, () => {
    const [x, y] = [16 + roll() * (BLOCK - 32), 16 + roll() * (BLOCK - 32)];
    const blades = [
      [x - 4, y],
      [x, y],
      [x, y - 4],
    ] as const;
    return stroke(blades, '#6cb53a', 1.7);
  });
  // Painted from the bottom up: the sand path reaches 5 beyond the block, then come a thin dark
  // edge, the lawn, its stripes, the tufts, the middle piece and the flowers.
  return onGround(
    column - BLOCK / 2,
    row + BLOCK / 2,
    z,
    rect(-5, -5, BLOCK + 10, BLOCK + 10, sand.plain, 7) +
      rect(-1, -1, BLOCK + 2, BLOCK + 2, grass.edge, 5) +
      rect(1, 1, BLOCK - 1, BLOCK - 1, lot.plain, 4) +
      stripes.join('') +
      tufts.join('') +
      at(BLOCK / 2, BLOCK / 2, untilBuilt[Math.floor(roll() * untilBuilt.length)](roll)) +
      flowers.join(''),
  );
}

/** Where cars are parked. */
const tarmac = '#98a2af';

/**
 * Repeated names are weights: plane and linden have three chances in seven each, cherry has one.
 */
const woods: RoundLeaves[] = ['plane', 'linden', 'plane', 'linden', 'cherry', 'plane', 'linden'];

/** Trees of one kind that stand close together, by the place of each foot, and its size. */
export function grow(
  land: Landscape,
  leaves: RoundLeaves,
  trees: readonly (readonly [x: number, y: number, size: number])[],
): void {
  // Sorted from the back to the front. The foremost foot becomes the place at which the whole
  // group stands, and the other feet are given relative to it.
  const sorted = trees.toSorted((a, b) => a[1] - b[1]);
  const [x, y] = sorted.at(-1) ?? [0, 0];
  // The furthest any foot lies from that place, sideways and upwards. Feet at (100, 50) and (130,
  // 60) give 30 and 10, and so a reach of 70 and a height of 72 with the room for the crowns.
  const [wide, high] = [0, 1].map((axis) => Math.max(0, ...trees.map((one) => Math.abs(one[axis] - [x, y][axis]))));
  const drawing = copse(
    leaves,
    sorted.map(([tx, ty, size]) => [tx - x, ty - y, size]),
  );
  // Without trees there is no foot to stand on; the [0, 0] above merely keeps the sums defined.
  if (trees.length) land.stand(x, y, wide + 40, high + 62, drawing);
}

export type Place = readonly [column: number, row: number];
/**
 * A place exactly on the edge counts as outside.
 */
const isWithin = ([c0, c1, r0, r1]: Ground, [c, r]: Place): boolean => c > c0 && c < c1 && r > r0 && r < r1;

type Scene = keyof typeof gardenScenes | 'parking';
/**
 * The order matters, for Variety.next settles ties in favour of the earlier scene.
 */
const scenes: readonly Scene[] = [...(Object.keys(gardenScenes) as Scene[]), 'parking'];

/** Deals out what the gardens hold, so that no view of the map shows the same twice. */
export class Variety {
  /**
   * Every place at which a scene was dealt so far. Gardens given the same Variety share this,
   * which is how they avoid repeating each other.
   */
  private readonly dealt = new Map<Scene, Point[]>();

  constructor(private readonly apart: (one: Point, other: Point) => number) {}

  /** The one whose like is the furthest away. */
  next(x: number, y: number): Scene {
    // A scene not dealt yet gives Infinity, the minimum of nothing, and so beats those already on
    // the map. Among several such scenes the first in the list wins, because only a greater
    // distance replaces the best.
    const nearest = (scene: Scene): number =>
      Math.min(...(this.dealt.get(scene) ?? []).map((place) => this.apart([x, y], place)));
    const scene = scenes.reduce((best, one) => (nearest(one) > nearest(best) ? one : best));
    this.dealt.set(scene, [...(this.dealt.get(scene) ?? []), [x, y]]);
    return scene;
  }
}

/** The lines on which blocks stand; those of one plot are not written to the pixel. */
function inLine(places: readonly number[]): number[] {
  const sorted = places.toSorted((a, b) => a - b);
  // Each place is compared with the one before it in order. Lines at 100, 100.4 and 300 become 100
  // and 300 when half a block is less than 200.
  return sorted.filter((place, n) => !n || place - sorted[n - 1] > BLOCK / 2);
}

/** Where paths run between the blocks of a plot, or from a single one to the pavement. */
const between = (list: readonly number[]): [at: number, half: number][] =>
  list.length > 1 ? list.slice(1).map((at, n) => [(at + list[n]) / 2, 16]) : [[list[0], 7]];

/** The gardens between a quarter's pavement and its blocks. */
export class Garden {
  /**
   * Decides what the strips and corners hold. Hedges and strollers draw from the other dice, so
   * changes there leave these choices alone.
   */
  private readonly roll: () => number;
  /** Strips where no bench would find room, and those that cars drive to. */
  private readonly taken: Ground[] = [];
  /**
   * Filled by the strips and read by the verges, which leave a gap in the hedge and pave the way
   * in across a near pavement.
   */
  private readonly drives: Ground[] = [];
  /** The foot of each tree in a group, and its height. */
  private readonly planted: (readonly [x: number, y: number, high: number])[] = [];
  /** By itself, so that the gardens stay as they are. */
  private readonly verge: () => number;
  /** So many companies are out on the pavements already: the next one is another. */
  private met: number;

  constructor(
    private readonly land: Landscape,
    private readonly level: number,
    private readonly quarter: Quarter,
    private readonly walk: number,
    private readonly z: number,
    /** Where the map puts lotus, and trees and lamps. */
    private readonly lotus: readonly Place[],
    private readonly trees: readonly Place[],
    private readonly variety: Variety,
    /** Where cars stand at the kerbs. */
    private readonly cars: readonly Point[],
  ) {
    this.roll = dice(quarter.group * 31 + 5);
    this.verge = dice(quarter.group * 57 + 11);
    this.met = quarter.group * 3;
  }

  /**
   * The order counts: strips and corners fill the notes on taken ground, drives and planted trees,
   * and the verges read them, so these come last. The quarter needs at least one block, for the
   * outer lines are taken from the first and last of the sorted places.
   */
  plant(): void {
    const { blocks, columns, rows } = this.quarter;
    const half = BLOCK / 2;
    const [c0, c1] = [columns[0] + this.walk, columns[1] - this.walk];
    const [r0, r1] = [rows[0] + this.walk, rows[1] - this.walk];
    const cs = inLine(blocks.map(([column]) => column));
    const rs = inLine(blocks.map(([, row]) => row));
    this.paths(cs, rs, [c0, c1, r0, r1]);
    // The outer faces of the outermost blocks. What lies between them and the pavement is strips,
    // and where these would meet, corners.
    const [left, right, low, high] = [cs[0] - half, cs.at(-1)! + half, rs[0] - half, rs.at(-1)! + half];
    for (const column of cs) {
      this.strip([column - half, column + half, r0, low]);
      this.strip([column - half, column + half, high, r1]);
    }
    for (const row of rs) {
      this.strip([right, c1, row - half, row + half]);
      this.strip([c0, left, row - half, row + half]);
    }
    for (const [from, to] of [
      [c0, left],
      [right, c1],
    ]) {
      this.corner([from, to, r0, low]);
      this.corner([from, to, high, r1]);
    }
    // Plots are not always full.
    for (const column of cs) {
      for (const row of rs) {
        // Half a block of tolerance, because a block slightly off its line was merged into that
        // line and does not match it exactly.
        const isBuilt = blocks.some(([c, r]) => Math.abs(c - column) < half && Math.abs(r - row) < half);
        if (!isBuilt) this.strip([column - half, column + half, row - half, row + half]);
      }
    }
    this.verges(cs, rs, [c0, c1, r0, r1]);
  }

  /** Hedges along the pavement, open where a path or something to sit down on is. */
  private verges(cs: readonly number[], rs: readonly number[], [c0, c1, r0, r1]: Ground): void {
    const dice = this.verge;
    // Near are the two sides lower on the screen, where the garden lies behind the pavement as one
    // looks at it. They get the seats, the ways in for cars and more people.
    const sides = [
      { alongColumns: true, at: r0, from: c0, to: c1, open: between(cs), isNear: true },
      { alongColumns: false, at: c1, from: r0, to: r1, open: between(rs), isNear: true },
      { alongColumns: true, at: r1, from: c0, to: c1, open: between(cs), isNear: false },
      { alongColumns: false, at: c0, from: r0, to: r1, open: between(rs), isNear: false },
    ];
    for (const { alongColumns, at, from, to, open, isNear } of sides) {
      // Inwards from the pavement.
      const inwards = (alongColumns ? at === r0 : at === c0) ? 1 : -1;
      // Turns a distance along the side and a depth into a column and a row. Positive depth goes
      // into the garden, negative out onto the pavement: on the side at column 500, place(120, 7)
      // is column 493, row 120.
      const place = (along: number, deep: number): [number, number] =>
        alongColumns ? [along, at + inwards * deep] : [at + inwards * deep, along];
      // The strips that touch this side, by exact comparison. It works because plant hands the
      // very same edge numbers to strips and sides, so they must not be rounded on the way.
      const along = (grounds: readonly Ground[]): [from: number, to: number][] =>
        grounds.filter((ground) => ground.includes(at)).map(([ca, cb, ra, rb]) => (alongColumns ? [ca, cb] : [ra, rb]));
      const drives = along(this.drives).map(([a, b]) => [a + 3, b - 3]);
      const paths = open.map(([middle, half]) => [middle - half - 5, middle + half + 5]);
      // Read in pairs, these are the stretches left for hedges. From 0 to 400 with a path at 200
      // of half width 16, the opening is 179 to 221, which leaves 4 to 179 and 221 to 396.
      const bounds = [from + 4, ...[...drives, ...paths].toSorted((a, b) => a[0] - b[0]).flat(), to - 4];
      for (const [a] of isNear ? drives : []) {
        const [one, other] = [place(a + 8, -this.walk), place(a + 38, 8)];
        // On sides where inwards is negative the two corners come the wrong way round, and a
        // Ground wants the smaller number first on both axes.
        const sorted = [0, 1].flatMap((n) => [one[n], other[n]].toSorted((x, y) => x - y));
        this.lay(sorted as unknown as Ground, tarmac, 1.2);
      }
      // Where nobody else would find room on the pavement.
      const full = [...drives];
      for (let n = 0; n < bounds.length; n += 2) {
        const [start, end] = [bounds[n], bounds[n + 1]];
        // This also passes over stretches of negative length, which arise where two openings
        // overlap.
        if (end - start < 30) continue;
        const middle = start + (end - start) * (0.3 + dice() * 0.4);
        const pick = dice();
        const isFree = along(this.taken).every(([a, b]) => middle < a - 20 || middle > b + 20);
        // The pick serves twice: here it decides whether there is a seat, and pocket uses the same
        // number to choose which kind.
        const isSeat = isNear && isFree && end - start > 80 && pick < 0.85;
        if (isSeat) {
          this.pocket(place(middle, 7), alongColumns, pick);
          full.push([middle - 16, middle + 16]);
        }
        // Rolled before the far side may be skipped, so every stretch of 30 or more uses three
        // rolls whether a hedge grows or not.
        const blossom = [undefined, undefined, '#ffffff', '#ffb3cd'][Math.floor(dice() * 4)];
        if (!isNear && pick < 0.4) continue;
        // The gap of 30 on either side clears the bay, which reaches 28.4 from its middle with its
        // border.
        const pieces = isSeat
          ? [
              [start, middle - 30],
              [middle + 30, end],
            ]
          : [[start, end]];
        for (const [a, b] of pieces) this.hedge(place, a, b, alongColumns, isNear, blossom);
      }
      this.strollers(place, [from, to], full, alongColumns, isNear);
    }
  }

  /** Whoever is out on a pavement. */
  private strollers(
    place: (along: number, deep: number) => [number, number],
    [from, to]: readonly [number, number],
    full: readonly (readonly number[])[],
    alongColumns: boolean,
    isNear: boolean,
  ): void {
    const roll = this.verge;
    // A pavement along the columns falls to the right on the screen, one along the rows rises.
    const slope = alongColumns ? SLOPE : -SLOPE;
    const pitch = isNear ? 105 : 200;
    // Steps vary from 0.75 to 1.35 of the pitch, on a near side about 79 to 142, and 44 stays free
    // at both ends.
    for (let along = from + 44 + roll() * 50; along < to - 44; along += pitch * (0.75 + roll() * 0.6)) {
      const foot = place(along, -this.walk / 2);
      const [x, y] = this.at(...foot);
      // Nobody is put close to a parked car, behind the crown of a planted tree on a far side, or
      // around the foot of a tree from the map. The planted list has to be complete by now.
      const isHidden =
        this.cars.some((car) => this.land.apart([x, y], car) < 50) ||
        (!isNear &&
          this.planted.some(([tx, ty, high]) => Math.abs(x - tx) < high * 0.4 + 14 && y < ty && y > ty - high + 8)) ||
        this.trees.some(([c, r]) => {
          const [tx, ty] = this.at(c, r);
          return Math.abs(x - tx) < 34 && y > ty - 8 && y < ty + 44;
        });
      if (isHidden || this.headroom(...foot) < 30 || full.some(([a, b]) => along > a - 34 && along < b + 34)) continue;
      // The count moves on only when somebody is really placed, so skipped spots do not use up a
      // company.
      const company = companies[this.met++ % companies.length];
      // Half of them go through facingLeft and are drawn for the opposite slope, since turning a
      // picture over turns its slope over too.
      const drawing = roll() < 0.5 ? company(roll, slope) : facingLeft(company(roll, -slope));
      // Before the hedges and trees behind them, however far down these reach, and behind the hedge before them.
      this.stand([x, y], isNear ? 170 : 36, 76, drawing);
    }
  }

  /** In short pieces, so that trees stand before and behind it as they should. */
  private hedge(
    place: (along: number, deep: number) => [number, number],
    from: number,
    to: number,
    alongColumns: boolean,
    isNear: boolean,
    blossom?: string,
  ): void {
    // A stretch of 100 becomes three pieces of 33.3. One shorter than 17 rounds to none, so the
    // loop does not run and the division by zero below does no harm; the short ends beside a seat
    // rely on this.
    const count = Math.round((to - from) / 34);
    const long = (to - from) / count;
    for (let n = 0; n < count; n++) {
      const [a, b] = [place(from + n * long, 3), place(from + (n + 1) * long, 9)];
      // The smaller column and row mark the same corner of the piece on all four sides, whichever
      // way inwards points.
      const [c, r] = [Math.min(a[0], b[0]), Math.min(a[1], b[1])];
      const drawing = alongColumns ? hedge(long, 6, blossom) : hedge(6, long, blossom);
      // What stands behind a hedge on the near side reaches no further down than it does.
      this.stand(this.at(c, r), isNear ? 90 : 40, 40, drawing);
    }
  }

  /** A paved bay with something for those who walk by. */
  private pocket([column, row]: [number, number], alongColumns: boolean, pick: number): void {
    const [across, along] = [8, 27];
    const [dc, dr] = alongColumns ? [along, across] : [across, along];
    this.lay([column - dc - 1.4, column + dc + 1.4, row - dr - 1.4, row + dr + 1.4], sand.edge, 1.2);
    this.lay([column - dc, column + dc, row - dr, row + dr], '#f2e4c8', 1.3);
    const room = this.headroom(column, row);
    const colours = ['#3a8fd0', '#f59a45', '#4fa07f', '#e8677d'];
    // Below 0.14 it is a shelter if there is height enough, otherwise a seat, as up to 0.34. Bikes
    // follow up to 0.56, then a trough. Digits of the same pick choose the details: 0.45 gives
    // three bikes, 0.52 four.
    const isShelter = pick < 0.14 && room > 30;
    const drawing = isShelter
      ? shelter()
      : pick < 0.34
        ? seat()
        : pick < 0.56
          ? bikes(colours.slice(0, 3 + (Math.floor(pick * 10) % 2)))
          : trough(['#f07f9c', '#ffcb4a', '#b58cec'][Math.floor(pick * 100) % 3]);
    // Somebody waits where there is more than 40 of height, and only then are the verge's dice
    // used for it.
    const waiting = isShelter && room > 40 ? at(16, 4, passerby(anybody(this.verge))) : '';
    this.stand(
      this.at(column, row),
      120,
      60,
      shadow(5, 3, 17, 8, 0.18) + (alongColumns ? mirrored(drawing + waiting) : drawing + waiting),
    );
  }

  /** Between the blocks of a plot, and from a single block to the pavement. */
  private paths(cs: readonly number[], rs: readonly number[], [c0, c1, r0, r1]: Ground): void {
    // All borders go down before any sand, and half a level lower, so that no border line runs
    // across a path where two meet.
    for (const [edge, fill] of [
      [1.6, sand.edge],
      [0, sand.plain],
    ] as const) {
      const level = edge ? 0 : 0.5;
      for (const [at, half] of between(cs)) this.lay([at - half - edge, at + half + edge, r0, r1], fill, level);
      for (const [at, half] of between(rs)) this.lay([c0, c1, at - half - edge, at + half + edge], fill, level);
    }
    // With a single line of blocks either way there is no crossing between four blocks, so no
    // roundel.
    if (cs.length < 2 || rs.length < 2) return;
    for (const [column] of between(cs)) {
      for (const [row] of between(rs)) {
        this.roundel(column, row);
      }
    }
  }

  /** Where the paths of a plot meet. */
  private roundel(column: number, row: number): void {
    const [x, y] = project(column, row, this.z);
    const colour = ['#f0647a', '#ffcb4a', '#b58cec', '#ff9a5c'][this.quarter.group % 4];
    const ring = (radius: number, fill: string): Svg => ellipse(x, y, radius, radius * SLOPE, fill);
    // Twenty flowers, 18 degrees apart, in the strip of grass between the rings of 25 and 16. The
    // height is multiplied by SLOPE so that the circle lies flat on the ground.
    const flowers = Array.from({ length: 20 }, (_, n) => {
      const turn = (n * Math.PI) / 10;
      const [dx, dy] = [Math.cos(turn) * 20.5, Math.sin(turn) * 20.5 * SLOPE];
      return circle(x + dx, y + dy, 2.2, n % 2 ? colour : '#ffffff');
    });
    // The rings go from the largest to the smallest, as each covers the middle of the one before.
    this.land.lay(
      this.level + 6,
      [x - 40, y - 26, x + 40, y + 26],
      ring(35, sand.edge) + ring(33.4, sand.plain) + ring(25, grass.edge) + flowers.join('') + ring(16, '#fbeecb'),
    );
    this.stand([x, y], 12, 24, this.quarter.group % 2 ? fountain(11) : bush(19, colour));
  }

  private lay(ground: Ground, fill: string, level = 0): void {
    flat(this.land, this.level + level, ground, fill, this.z);
  }

  private stand([x, y]: readonly [number, number], reach: number, high: number, draw: Svg): void {
    this.land.stand(x, y, reach, high, draw);
  }

  private at = (column: number, row: number): [number, number] => {
    const [x, y] = project(column, row, this.z);
    return [x, y];
  };

  /** How high something may be here before a house behind it would cut it off. */
  private headroom(column: number, row: number): number {
    // Follows the line straight up the screen, on which the column falls as fast as the row rises,
    // and finds where it enters and leaves each block. With a half of 50, a point at column 130,
    // row 100 meets the block at (100, 200) after 50 and leaves it after 80, so the room is 55.
    // Inside a block it is 0, with no block in the way 70.
    const half = BLOCK / 2;
    let room = 70;
    for (const [c, r] of this.quarter.blocks) {
      const enters = Math.max(column - (c + half), r - half - row);
      const leaves = Math.min(column - (c - half), r + half - row);
      if (leaves > 0 && enters < leaves) room = Math.min(room, Math.max(0, enters) * 1.1);
    }
    return room;
  }

  private tree(column: number, row: number, size: number, leaves: RoundLeaves): void {
    // A tree is cut down to the room there is. From 22 up it stays a tree, from 8 it becomes a
    // bush, and below that nothing grows.
    const high = Math.min(size, this.headroom(column, row));
    if (high >= 22) this.stand(this.at(column, row), high * 0.6, high * 1.1, copse(leaves, [[0, 0, high]]));
    else if (high >= 8)
      this.stand(this.at(column, row), 14, 14, bush(Math.min(15, high + 4), this.roll() < 0.5 ? '#ffffff' : undefined));
  }

  /**
   * Decides what fills one strip: lotus on the map makes it a pond, a depth of up to 62 a plain
   * row of trees, a map tree or a low pick a grove, and the rest goes to Variety. The pick is
   * rolled before any of these tests, so a pond uses it up too.
   */
  private strip(ground: Ground): void {
    const [c0, c1, r0, r1] = ground;
    const alongColumns = c1 - c0 > r1 - r0;
    const depth = alongColumns ? r1 - r0 : c1 - c0;
    const pick = this.roll();
    if (this.lotus.some((place) => isWithin(ground, place))) {
      this.taken.push(ground);
      this.pond(ground);
    } else if (depth <= 62) this.row(ground, alongColumns);
    else if (pick < 0.24 || this.trees.some((place) => isWithin(ground, place))) this.grove(ground);
    else {
      const scene = this.variety.next(...this.at((c0 + c1) / 2, (r0 + r1) / 2));
      if (scene === 'parking') {
        // Cars need a gap in the hedge, so this strip goes to the drives instead of the taken
        // ones.
        this.drives.push(ground);
        this.parking(ground, alongColumns);
      } else {
        this.taken.push(ground);
        gardenScenes[scene](this.inside(ground, alongColumns));
      }
    }
  }

  /** Open lawn, with a few trees close together somewhere along it. */
  private row(ground: Ground, alongColumns: boolean): void {
    const [c0, c1, r0, r1] = ground;
    const leaves = woods[Math.floor(this.roll() * woods.length)];
    const long = alongColumns ? c1 - c0 : r1 - r0;
    // Where along the strip the group begins. The single thing placed further down goes to the
    // other end, at 0.8 or 0.28 of the length.
    const from = [0.1, 0.32, 0.62][Math.floor(this.roll() * 3)];
    const count = 2 + Math.floor(this.roll() * 3);
    const places = Array.from({ length: count }, (_, n): readonly [number, number, number] => {
      const along = long * from + n * 21;
      // The row stands a little nearer to the viewer than the middle, in either direction of the
      // strip.
      const [c, r] = alongColumns ? [c0 + along, r0 * 0.58 + r1 * 0.42] : [c0 * 0.42 + c1 * 0.58, r0 + along];
      return [c, r, 42 + ((n * 7) % 12)];
    });
    this.copse(leaves, places);
    const { long: whole, wide, put } = this.inside(ground, alongColumns);
    // Takes the next thing in turn, from the same count as the strollers' companies, so strips
    // with room for one shift who walks outside.
    if (wide > 38)
      put(whole * (from < 0.5 ? 0.8 : 0.28), wide * 0.66, onLawn[this.met++ % onLawn.length](this.verge), 32);
  }

  private copse(leaves: RoundLeaves, places: readonly (readonly [column: number, row: number, size: number])[]): void {
    // Each size is limited to the height free at its foot, and trees left with less than 24 are
    // dropped. Those that remain are noted for the strollers before they are drawn.
    const trees = places
      .map(([c, r, size]) => [...this.at(c, r), Math.min(size, this.headroom(c, r))] as const)
      .filter(([, , size]) => size >= 24);
    this.planted.push(...trees);
    grow(this.land, leaves, trees);
  }

  private corner(ground: Ground): void {
    const [c0, c1, r0, r1] = ground;
    const [width, depth] = [c1 - c0, r1 - r0];
    const leaves = woods[Math.floor(this.roll() * woods.length)];
    // The kind of tree is rolled before this, so an empty corner uses as many rolls as a planted
    // one.
    if (this.roll() < 0.35) return;
    if (Math.min(width, depth) < 40) {
      this.copse(leaves, [[(c0 + c1) / 2, (r0 + r1) / 2, 50]]);
      return;
    }
    const [c, r] = [c0 + width * 0.5, r0 + depth * 0.5];
    this.copse(leaves, [
      [c - 16, r + 12, 52],
      [c + 14, r + 15, 46],
      [c + 2, r - 15, 56],
    ]);
  }

  private pond([c0, c1, r0, r1]: Ground): void {
    const [w, d] = [c1 - c0, r1 - r0];
    const inset = 12;
    // Insets the outline by so much on every side; negative values make it larger, as for the
    // border and bank around the water.
    const shape = (by: number, fill: string): Svg =>
      rect(inset + by, inset + by, w - 2 * (inset + by), d - 2 * (inset + by), fill, Math.min(w, d) * 0.34);
    const lilies = Array.from({ length: 7 }, () => {
      const [x, y] = [inset + 16 + this.roll() * (w - 2 * inset - 32), inset + 16 + this.roll() * (d - 2 * inset - 32)];
      return circle(x, y, 4, '#6fc06a') + (this.roll() < 0.5 ? circle(x + 1, y - 1, 1.7, '#ffc2d6') : '');
    });
    // The water is drawn one lower than its bank, which makes it look sunken, and the lilies go on
    // top of it.
    this.land.lay(
      this.level + 1,
      boxAround([c0, c1, r0, r1], 8),
      onGround(c0, r1, this.z, shape(-6, sand.edge) + shape(-5, '#fbe8ba') + shape(-1, '#8fae5c')) +
        onGround(
          c0,
          r1,
          this.z - 1,
          shape(0, '#1f78b4') + shape(3, '#35a4e0') + shape(12, '#5fc4f4') + lilies.join(''),
        ),
    );
    this.tree(c0 + 8, r1 - 8, 46, 'birch');
    this.tree(c1 - 6, r0 + 10, 40, 'birch');
    this.stand(this.at(c0 + 10, r0 + 10), 12, 14, bush(14));
  }

  private parking([c0, c1, r0, r1]: Ground, alongColumns: boolean): void {
    const [w, d] = [c1 - c0, r1 - r0];
    const long = alongColumns ? w : d;
    const wide = alongColumns ? d : w;
    // Bays are 24 broad and at least 8 stays free at both ends. A length of 200 gives seven bays,
    // starting at 16.
    const bays = Math.floor((long - 16) / 24);
    const from = (long - bays * 24) / 2;
    let drawing = rect(5, 5, long - 10, wide - 10, tarmac, 4);
    const deep = Math.min(46, wide - 18);
    // On a broad place cars stand on either side of the way.
    const sides = wide > 3 * deep ? [9, wide - 9 - deep] : [9];
    // One line more than there are bays, so that the last one is closed too.
    for (const down of sides)
      for (let n = 0; n <= bays; n++) drawing += rect(from + n * 24 - 0.8, down, 1.6, deep, '#fff6de');
    this.drawAlong([c0, c1, r0, r1], alongColumns, drawing);
    for (const down of sides) {
      for (let n = 0; n < bays; n++) {
        if (this.roll() < 0.35) continue;
        const along = from + (n + 0.5) * 24;
        const what = {
          colour: quietPaints[Math.floor(this.roll() * quietPaints.length)],
          body: this.roll() < 0.2 ? ('van' as const) : ('saloon' as const),
        };
        // The same bay in map terms: the flat drawing starts at the lowest column and highest row,
        // so what grows in the drawing makes the row smaller.
        const solid = alongColumns
          ? parked(c0 + along, r1 - down - deep / 2, this.z, what, 'Down')
          : parked(c0 + down + deep / 2, r1 - along, this.z, what, 'Right');
        this.solid(solid);
      }
    }
  }

  private solid({ draw, column, row }: Solid): void {
    const [x, y] = project((column[0] + column[1]) / 2, (row[0] + row[1]) / 2);
    // The car is drawn where it stands on the map, while stand takes a drawing around its own
    // foot, so it is first moved back by that place.
    this.land.stand(x, y, 60, 60, `<g transform="translate(${-x} ${-y})">${draw}</g>`);
  }

  private grove([c0, c1, r0, r1]: Ground): void {
    const [w, d] = [c1 - c0, r1 - r0];
    const leaves = woods[Math.floor(this.roll() * woods.length)];
    // Three by three, 26 apart or a quarter of the side in small strips. The rolls shift each tree
    // by up to 8 and vary its size from 42 to 56.
    const places = Array.from({ length: 9 }, (_, n): readonly [number, number, number] => [
      c0 + w * 0.5 + ((n % 3) - 1) * Math.min(26, w / 4) + this.roll() * 8,
      r0 + d * 0.5 + (Math.floor(n / 3) - 1) * Math.min(26, d / 4) + this.roll() * 8,
      42 + this.roll() * 14,
    ]);
    this.copse(leaves, places);
  }

  /** The strip as those see it who fill it. */
  private inside(ground: Ground, alongColumns: boolean): Strip {
    const [c0, c1, r0, r1] = ground;
    // x runs along the strip and y across it, from the corner highest on the screen. For columns
    // 100 to 300 and rows 40 to 110, place(10, 5) is column 110, row 105.
    const place = (x: number, y: number): [number, number] => (alongColumns ? [c0 + x, r1 - y] : [c0 + y, r1 - x]);
    const [w, d] = [c1 - c0, r1 - r0];
    return {
      long: alongColumns ? w : d,
      wide: alongColumns ? d : w,
      roll: this.roll,
      flat: (drawing) => this.drawAlong(ground, alongColumns, drawing),
      // Leaves the thing out without a word where less than 92 percent of its height is free; with
      // the usual 38 that is just under 35. The tree below shrinks instead.
      put: (x, y, drawing, high = 38) => {
        const [c, r] = place(x, y);
        if (this.headroom(c, r) < high * 0.92) return;
        this.stand(this.at(c, r), 48, 64, alongColumns ? drawing : mirrored(drawing));
      },
      tree: (x, y, size, leaves) => this.tree(...place(x, y), size, leaves),
    };
  }

  /** Drawn flat as if the strip ran along the columns. */
  private drawAlong([c0, c1, r0, r1]: Ground, alongColumns: boolean, drawing: Svg): void {
    // The matrix swaps x and y, so (10, 5) is drawn at (5, 10). This has to agree with place in
    // inside, or flat and upright parts of a scene come apart.
    const turned = alongColumns ? drawing : group(drawing, 'matrix(0 1 1 0 0 0)');
    this.land.lay(this.level + 1, boxAround([c0, c1, r0, r1], 8), onGround(c0, r1, this.z, turned));
  }
}
