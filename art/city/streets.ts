/*
 * Turns a street plan into layers of a landscape: flat things are laid at the heights in LEVEL,
 * upright ones stand at projected points. Positions stay in columns and rows until they are drawn,
 * and stretch lets one piece of code serve streets of both directions. Streets and canals come
 * before quarters, because the cars placed along the streets are collected and handed to the
 * gardens. Where streets meet is read from the plan with its repeats, so stretches at the
 * pattern's edge end properly too.
 */
import { car, paints, type Car, type Heading } from './car.ts';
import { area, blockLawn, boxAround, flat, Garden, grass, Variety, type Ground, type Place } from './gardens.ts';
import { copse, tree } from './plants.ts';
import { walking } from './passersby.ts';
import * as house from './house.ts';
import { dice, lying, onGround, onLeftWall, project, SLOPE } from '../paint/iso.ts';
import type { Landscape } from '../paint/landscape.ts';
import { BLOCK, type Line, type Quarter, type StreetPlan } from './streetPlan.ts';
import { clipped, curve, gradient, path, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

export const asphalt = '#b8b1ad';
export const mark = '#e6dfd4';
export const pavement = '#efe0c2';
/** The side of a kerb, and the gutter before it. */
export const kerb = { side: '#b5a58e', gutter: '#958d92' };
/** Height of a kerb, and width of the pavement between it and the lawn. */
export const KERB = 3;
const WALK = 15;
/** From one car to the next. */
const GAP = 56;

/** What lies flat, from the lowest to the highest. */
export const LEVEL = { marks: 2, crossing: 4, quay: 6, quarter: 8, garden: 10, light: 20 };

/** Draws streets, canals and quarters of a plan into a landscape. */
export class Streets {
  /**
   * Traffic, cars and walkers draw from this in turn, so a call added or moved changes what the
   * later ones get.
   */
  private readonly roll = dice(77);
  private readonly variety: Variety;
  /**
   * Filled by car() while streets are drawn, then passed to each Garden; it must be complete
   * before the first quarter.
   */
  private readonly cars: Point[] = [];

  /**
   * A verge of 0 means more than a narrow strip: it also leaves out traffic and the rows of trees,
   * and gives plain streets a median instead of dashes.
   */
  constructor(
    private readonly land: Landscape,
    private readonly plan: StreetPlan,
    /** How wide the green is between pavement and street. */
    private readonly verge: number,
    private readonly lotus: readonly Place[] = [],
    private readonly trees: readonly Place[] = [],
  ) {
    // One instance serves all quarters, so that a garden can take account of what was chosen for
    // its neighbours.
    this.variety = new Variety((one, other) => land.apart(one, other));
  }

  /**
   * Lanes are not drawn here, yet they still count as crossings of other streets.
   */
  draw(): void {
    for (const line of this.plan.lines) {
      if (line.kind === 'canal') this.canal(line);
      else if (line.kind !== 'lane') this.street(line);
    }
    for (const quarter of this.plan.quarters) this.quarter(quarter);
  }

  private street(line: Line): void {
    // The roadway alone. A street with half 38 and a verge of 10 has asphalt for 28 on either side
    // of its middle.
    const half = line.half - this.verge;
    const stops = this.crossings(line);
    // Works on the stretches between neighbouring crossings, so a line with fewer than two of them
    // gets no markings.
    for (let n = 1; n < stops.length; n++) {
      const from = stops[n - 1].place + stops[n - 1].half - this.verge;
      const to = stops[n].place - stops[n].half + this.verge;
      const zebra = (at: number): void => {
        // Bars are 6 wide and at least 11 from one to the next. With half 28 there are 44 / 11 = 4
        // bars, starting at -20, -9, 2 and 13.
        const count = Math.floor((2 * half - 12) / 11);
        for (let k = 0; k < count; k++) {
          const left = -half + 6 + (k * (2 * half - 12)) / count + 2;
          flat(this.land, LEVEL.crossing, stretch(line, at, at + 17, left, left + 6), mark);
        }
      };
      // Each crossing is 17 deep and lies 5 inside the stretch, from 5 to 22 at either end; dashes
      // and medians begin at 40 or 44 to stay clear of it.
      zebra(from + 5);
      zebra(to - 22);
      if (line.kind === 'avenue' || (line.kind === 'street' && !this.verge)) this.median(line, from + 44, to - 44);
      else this.dashes(line, from + 40, to - 40);
      if (this.verge) this.traffic(line, from, to);
    }
  }

  /** Where other streets meet this one. */
  private crossings(line: Line): Crossing[] {
    // Lets a street that ends on the middle of another count as meeting it, even if rounding
    // leaves it a little short.
    const near = 2;
    const all = this.plan.everywhere.filter(
      (other) =>
        other.alongColumns !== line.alongColumns &&
        other.at > line.from - near &&
        other.at < line.to + near &&
        line.at > other.from - near &&
        line.at < other.to + near,
    );
    // The order matters: street() pairs neighbours, and canal() takes the first and last as its
    // ends.
    return all.map((other) => ({ line: other, place: other.at, half: other.half })).sort((a, b) => a.place - b.place);
  }

  private dashes(line: Line, from: number, to: number): void {
    // The spacing is stretched to fit. A length of 200 gives 5 dashes, one every 40, the first at
    // 10; below 19 there are none.
    const count = Math.round((to - from) / 38);
    for (let n = 0; n < count; n++) {
      const at = from + ((to - from) * (n + 0.25)) / count;
      flat(this.land, LEVEL.marks, stretch(line, at, at + 15, -1.3, 1.3), mark);
    }
  }

  /** A strip of flowers between the lanes, and of trees in an avenue. */
  private median(line: Line, from: number, to: number): void {
    // A short stretch stays bare, without dashes in place of the strip.
    if (to - from < 60) return;
    const wide = line.kind === 'avenue' ? 8 : 11;
    const [c0, c1, r0, r1] = stretch(line, from, to, -wide, wide);
    const box = boxAround([c0, c1, r0, r1], 6);
    // The ground drawing starts at the corner c0, r1 and runs back towards r0. The side lies at
    // street level and the top is drawn again at kerb height, which leaves the kerb's face
    // showing.
    this.land.lay(
      LEVEL.quarter,
      box,
      onGround(c0, r1, 0, rect(0, 0, c1 - c0, r1 - r0, kerb.side, 8)) +
        onGround(
          c0,
          r1,
          KERB,
          rect(0, 0, c1 - c0, r1 - r0, pavement, 8) +
            rect(3, 3, c1 - c0 - 6, r1 - r0 - 6, grass.edge, 5) +
            rect(4, 4, c1 - c0 - 8, r1 - r0 - 8, grass.plain, 4) +
            flowers([c1 - c0, r1 - r0], line.at),
        ),
    );
    if (line.kind !== 'avenue') return;
    // A length of 600 gives 3 groups, at 100, 300 and 500.
    const count = Math.floor((to - from) / 190);
    for (let n = 0; n < count; n++) {
      const along = from + ((n + 0.5) * (to - from)) / count;
      const [x, y] = line.alongColumns ? project(along, line.at, KERB) : project(line.at, along, KERB);
      // In the picture, a line along the columns falls to the right and one along the rows rises.
      // The trees are then sorted by their vertical offset, so that nearer ones cover those
      // behind.
      const step = line.alongColumns ? SLOPE : -SLOPE;
      const trees = [-22, 0, 22].map((by) => [by, by * step, by ? 38 : 44] as const).toSorted((a, b) => a[1] - b[1]);
      this.land.stand(x, y, 50, 62, copse('linden', trees));
    }
  }

  /** On each side of the street some cars stand at the kerb, or wait for whoever crosses. */
  private traffic(line: Line, from: number, to: number): void {
    for (const side of [-1, 1]) {
      // All three are drawn even if the side stays empty. Below 0.45 cars queue at a crossing,
      // below 0.7 they park if there is room, and otherwise there are none.
      const [what, where, count] = [this.roll(), this.roll(), 1 + Math.floor(this.roll() * 3)];
      // Must agree with the headings in car(): forward means towards higher columns or rows, and
      // so towards the crossing at the far end.
      const isForward = line.alongColumns === side < 0;
      if (what < 0.45) {
        // The middle of the zebra ahead, and the direction in which the queue grows. With an end
        // at 400, the cars stand at 347, 291 and 235.
        const [zebra, back] = isForward ? [to - 13, -1] : [from + 13, 1];
        for (let n = 0; n < count; n++) this.car(line, side, zebra + back * (40 + n * GAP));
        this.crossing(line, zebra);
      } else if (what < 0.7 && to - from > 360) {
        // Spreads the start over the room left by 76 at either end and the cars themselves. The
        // limit of 360 keeps that room above 0 even for three cars, which take 168.
        const first = from + 76 + where * (to - from - 152 - count * GAP);
        for (let n = 0; n < count; n++) this.car(line, side, first + n * GAP);
      }
    }
  }

  /** Cars keep to the right. */
  private car({ alongColumns, at, half }: Line, side: number, along: number): void {
    const heading: Heading = alongColumns ? (side < 0 ? 'Right' : 'Left') : side < 0 ? 'Down' : 'Up';
    // Measured inwards from the edge of the roadway: half 38 and a verge of 10 put the car 16 from
    // the middle.
    const across = at + side * (half - this.verge - 12);
    const body = models[Math.floor(this.roll() * models.length)];
    const colour = paints[Math.floor(this.roll() * paints.length)];
    const [x, y] = alongColumns ? project(along, across) : project(across, along);
    this.land.stand(x, y, 50, 50, car({ colour, body }, heading));
    this.cars.push([x, y]);
  }

  private crossing({ alongColumns, at }: Line, along: number): void {
    const [x, y] = alongColumns ? project(along, at) : project(at, along);
    const people = walking[Math.floor(this.roll() * walking.length)];
    // Walkers go across the street, so their slope is the opposite of the street's own.
    this.land.stand(x, y, 50, 76, people(this.roll, alongColumns ? -SLOPE : SLOPE));
  }

  /** Water between two quays, and the bridges of the streets that cross it. */
  private canal(line: Line): void {
    // Takes the canal as running along the rows, with its place as a column, and needs at least
    // one crossing, since the first and last bound the water.
    const { at, half } = line;
    const stops = this.crossings(line);
    const [first, last] = [stops[0], stops.at(-1)!];
    const [r0, r1] = [first.place + first.half, last.place - last.half];
    const wide = half - 15;
    const deep = 9;
    const corridor: Ground = [at - half - 2, at + half + 2, r0, r1];
    flat(this.land, LEVEL.quay, corridor, pavement);
    const [length, ends] = [r1 - r0, 34];
    // Each outline is inset by the same amount on all sides; a negative inset makes the stone rim
    // around the water.
    const basin = (by: number, fill: string, more = {}): Svg =>
      rect(by, by, 2 * (wide - by), length - 2 * (ends + by), fill, 26 - by / 2, more);
    const place = [at - wide, r1 - ends] as const;
    const box = boxAround(corridor, 20);
    // The remainder scatters the ripples without using up chance: they start at 14, 51, 22 and so
    // on.
    const ripples = Array.from({ length: Math.floor(length / 46) }, (_, n) => {
      const [x, y] = [14 + ((n * 37) % 66), 20 + n * 44];
      return rect(x, y, 3, 17, '#a8def7', 1.5) + rect(x + 7, y + 6, 2.4, 11, '#a8def7', 1.2);
    }).join('');
    // The clip lies at ground level while the water is drawn deeper, so the near rim hides part of
    // it and the basin looks sunk.
    const water = (fill: Svg): Svg => clipped(basin(0, '#000000', { transform: lying(...place, 0) }), fill);
    this.land.lay(
      LEVEL.quay + 0.2,
      box,
      onGround(...place, 0, basin(-5, '#fffaf0') + basin(0, '#8d7f86')) +
        water(onGround(...place, -deep, basin(0, '#1f78b4') + basin(4, '#35a4e0') + basin(16, '#55bdf0') + ripples)),
    );
    for (let n = 0; n < Math.floor(length / 74); n++) {
      const row = r0 + 60 + n * 74;
      // Keeps cherry trees off the bridges and the streets at the ends.
      if (stops.some((stop) => Math.abs(stop.place - row) < stop.half + 22)) continue;
      for (const side of [-1, 1]) {
        const [x, y] = project(at + side * (half - 5), row);
        this.land.stand(x, y, 60, 60, tree('cherry', 48));
      }
    }
    for (const { line: over, place: row, half: reach } of stops.slice(1, -1)) {
      // The two end crossings bound the canal and get no bridge, nor does a street that stops at
      // the water.
      if (over.from < at - 2 && over.to > at + 2) this.bridge(line, wide, row, reach, deep);
    }
  }

  /**
   * Here reach is half the canal's width and half is that of the street above.
   */
  private bridge({ at, half: reach }: Line, wide: number, row: number, half: number, deep: number): void {
    const [c0, c1, r0, r1] = [at - wide - 8, at + wide + 8, row - half - 5, row + half + 5];
    const [from, to] = [at - reach - 2, at + reach + 2];
    const [length, arches] = [c1 - c0, 3];
    const side = Array.from({ length: arches }, (_, n) => {
      const [x, w] = [10 + (n * (length - 20)) / arches + 3, (length - 20) / arches - 6];
      return path(curve`M${x} ${deep + 4}v-4a${w / 2} ${deep * 0.8} 0 0 1 ${w} 0v4z`, '#3b7fa6');
    }).join('');
    const parapet = (at: number): Svg =>
      house.block({
        column: c0,
        row: at,
        width: length,
        depth: 4,
        base: 0,
        height: 8,
        colour: '#e7ddc8',
        roof: '#fbf6ea',
      }).draw;
    this.land.lay(
      LEVEL.quay + 0.5,
      boxAround([c0, c1, r0, r1], 20),
      onLeftWall(c0, r0, 0, rect(0, 0, length, deep + 3, '#cfc3a8') + side) +
        area([from, to, row - half, row + half], asphalt) +
        area([from, to, row - 1.2, row + 1.2], mark) +
        parapet(r1 - 4),
    );
    // The parapet at r0 is nearer to the viewer, so it lies above the roadway and the quarters,
    // while the far one shares the roadway's layer.
    this.land.lay(LEVEL.quarter + 0.5, boxAround([c0, c1, r0, r1], 20), parapet(r0));
  }

  /** Grass and trees between the pavement and the streets around it. */
  private green({ columns, rows, group }: Quarter): void {
    if (!this.verge) return;
    // The plan ends a quarter at a canal's edge. A canal at 500 with half 76 has edges at 424 and
    // 576, so a quarter ending at 424 touches water and gets no verge there.
    const isAtWater = (edge: number, alongColumns: boolean): boolean =>
      this.plan.everywhere.some(
        (line) =>
          line.kind === 'canal' &&
          line.alongColumns === alongColumns &&
          Math.abs(Math.abs(line.at - edge) - line.half) < 1,
      );
    const reach = (edge: number, alongColumns: boolean): number => (isAtWater(edge, alongColumns) ? 0 : this.verge);
    const [c0, c1] = [columns[0] - reach(columns[0], false), columns[1] + reach(columns[1], false)];
    const [r0, r1] = [rows[0] - reach(rows[0], true), rows[1] + reach(rows[1], true)];
    const slab = (inset: number, fill: string, radius: number): Svg =>
      rect(inset, inset, c1 - c0 - 2 * inset, r1 - r0 - 2 * inset, fill, radius);
    this.land.lay(
      LEVEL.quarter - 0.5,
      boxAround([c0, c1, r0, r1], 6),
      onGround(c0, r1, 0, slab(-2.5, kerb.gutter, 26) + slab(0, kerb.side, 24)) +
        onGround(c0, r1, KERB, slab(0, '#efe5d2', 24) + slab(2.4, grass.plain, 22)),
    );
    const leaves = (['linden', 'plane', 'cherry'] as const)[group % 3];
    const row = (from: number, to: number, place: (along: number) => Place): void => {
      // Leaves 45 free at both corners. A side of 600 gets 5 trees, 102 apart, the first at 96; a
      // short side gets none.
      const count = Math.floor((to - from - 90) / 96);
      for (let n = 0; n < count; n++) {
        const [c, r] = place(from + 45 + ((n + 0.5) * (to - from - 90)) / count);
        // Gives way to trees already placed by the caller.
        if (this.trees.some(([a, b]) => Math.hypot(a - c, b - r) < 26)) continue;
        const [x, y] = project(c, r, KERB);
        this.land.stand(x, y, 40, 44, copse(leaves, [[0, 0, 40]]));
      }
    };
    const middle = this.verge / 2;
    // Only sides that were widened by the verge get a row.
    if (c0 < columns[0]) row(r0, r1, (along) => [c0 + middle, along]);
    if (c1 > columns[1]) row(r0, r1, (along) => [c1 - middle, along]);
    if (r0 < rows[0]) row(c0, c1, (along) => [along, r0 + middle]);
    if (r1 > rows[1]) row(c0, c1, (along) => [along, r1 - middle]);
  }

  private quarter(quarter: Quarter): void {
    const [c0, c1] = quarter.columns;
    const [r0, r1] = quarter.rows;
    const [width, depth] = [c1 - c0, r1 - r0];
    const box = boxAround([c0, c1, r0, r1], 6);
    const slab = (inset: number, fill: string, radius: number, more = {}): Svg =>
      rect(inset, inset, width - 2 * inset, depth - 2 * inset, fill, radius, more);
    this.green(quarter);
    this.land.lay(
      LEVEL.quarter,
      box,
      onGround(c0, r1, 0, slab(-2.5, kerb.gutter, 18) + slab(0, kerb.side, 16)) +
        onGround(
          c0,
          r1,
          KERB,
          slab(0, '#efe5d2', 16) + slab(2, pavement, 14) + slab(WALK - 2, grass.edge, 9) + slab(WALK, grass.plain, 8),
        ),
    );
    // The streets are finished by now, so the list of cars is complete.
    new Garden(this.land, LEVEL.garden, quarter, WALK, KERB, this.lotus, this.trees, this.variety, this.cars).plant();
    for (const [column, row] of quarter.blocks) {
      const half = BLOCK / 2;
      const box = boxAround([column - half, column + half, row - half, row + half], 14);
      this.land.lay(LEVEL.garden + 0.6, box, blockLawn(column, row, KERB));
    }
    // The yellow has faded out before the green begins, so the change of colour between 0.78 and
    // 0.8 stays invisible.
    const light = gradient(
      [
        [0, '#fff0a0', 0.46],
        [0.45, '#fff0a0', 0.24],
        [0.78, '#fff0a0', 0],
        [0.8, '#1f7a3f', 0],
        [1, '#1f7a3f', 0.3],
      ],
      'radial',
    );
    this.land.lay(LEVEL.garden + 0.8, box, light.define + onGround(c0, r1, KERB, slab(WALK, light.fill, 8)));
  }
}

/** Draws a stretch of a street in its own terms: along it, and across from its middle. */
const stretch = ({ alongColumns, at }: Line, from: number, to: number, left: number, right: number): Ground =>
  alongColumns ? [from, to, at + left, at + right] : [at + left, at + right, from, to];

/** Two rows of them, along the longer side. */
function flowers([width, depth]: readonly [number, number], at: number): Svg {
  // Neighbouring medians can differ in colour, yet each keeps its own: a street at -347 starts
  // with blossom 2. Without the absolute value the index could be negative.
  const first = Math.abs(Math.round(at)) % blossoms.length;
  const [long, wide] = [Math.max(width, depth), Math.min(width, depth)];
  return [-1, 1]
    .map((side, n) => {
      const across = wide / 2 + side * wide * 0.14;
      // The second row starts 2 later, which staggers the flowers.
      const ends: Point[] = [12 + 2 * n, long - 12].map((along) => (width > depth ? [along, across] : [across, along]));
      // Dashes of no length show as dots under round caps. A strip 22 wide has dots of about 5.3,
      // set 6.6 apart.
      const dots = { 'stroke-dasharray': `0 ${wide * 0.3}` };
      return stroke(ends, blossoms[(first + n) % blossoms.length], wide * 0.24, dots);
    })
    .join('');
}

interface Crossing {
  line: Line;
  /** Where along the street its middle lies. */
  place: number;
  half: number;
}

const blossoms = ['#f0647a', '#ffffff', '#ffcb4a', '#b58cec', '#ff9a5c'];
/**
 * The saloon is listed twice to make it twice as likely as the others.
 */
const models: Car['body'][] = ['saloon', 'van', 'taxi', 'sport', 'bus', 'pickup', 'saloon'];
