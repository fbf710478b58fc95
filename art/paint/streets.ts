/*
 * Turns a street plan into pieces laid flat or stood upright on a landscape. Each street is cut at
 * its crossings, and every stretch between two of them gets its marks, wear and perhaps parked
 * cars; canals get water, quays, trees and bridges. Quarters follow, each a raised pavement with
 * lawn, garden and sunlight. Flat pieces are ordered by their level, not by the order of the
 * calls. Yet streets must come before quarters, because the gardens are handed the list of parked
 * cars that the streets fill.
 */
import { car, quietPaints, type Car, type Heading } from './car.ts';
import {
  area,
  blockEdge,
  blockLawn,
  boxAround,
  flat,
  Garden,
  grass,
  mownLawn,
  Variety,
  type Ground,
  type Place,
} from './gardens.ts';
import { courier, facingLeft } from './passersby.ts';
import { copse, tree } from './plants.ts';
import * as house from './house.ts';
import { dice, lying, onGround, onLeftWall, project, SLOPE } from './iso.ts';
import type { Landscape } from './landscape.ts';
import { BLOCK, type Line, type Quarter, type StreetPlan } from './streetPlan.ts';
import { at, circle, clipped, curve, ellipse, gradient, path, polygon, rect, type Point, type Svg } from './svg.ts';

export const asphalt = '#a5aeba';
export const mark = '#fffdf4';
export const pavement = '#f2e4c8';
/** The side of a kerb, and the gutter before it. */
export const kerb = { side: '#c4b096', gutter: '#808b9c' };
/** Height of a kerb, and width of the pavement between it and the lawn. */
export const KERB = 3;
const WALK = 15;

/** What lies flat, from the lowest to the highest. */
export const LEVEL = { marks: 2, crossing: 4, quay: 6, quarter: 8, garden: 10, light: 20 };

/** Draws streets, canals and quarters of a plan into a landscape. */
export class Streets {
  /**
   * Cars, road wear and the avenues' flowers each have their own dice, so leaving out the parked
   * cars takes no rolls from the other two.
   */
  private readonly roll = dice(77);
  private readonly wearing = dice(29);
  private readonly planting = dice(61);
  /**
   * One for the gardens of all quarters, not a new one for each.
   */
  private readonly variety: Variety;
  /** Where cars stand at the kerbs. */
  private readonly parked: Point[] = [];

  constructor(
    private readonly land: Landscape,
    private readonly plan: StreetPlan,
    private readonly hasParkedCars: boolean,
    private readonly lotus: readonly Place[] = [],
    private readonly trees: readonly Place[] = [],
  ) {
    this.variety = new Variety((one, other) => land.apart(one, other));
  }

  /**
   * Lanes get nothing here. The quarters wait until the last street is done, so that `parked` is
   * complete when the first garden receives it.
   */
  draw(): void {
    for (const line of this.plan.lines) {
      if (line.kind === 'canal') this.canal(line);
      else if (line.kind !== 'lane') this.street(line);
    }
    for (const quarter of this.plan.quarters) this.quarter(quarter);
  }

  /**
   * Works on the gaps between neighbouring crossings, from the edge of one to the edge of the
   * next. A street with fewer than two crossings therefore gets no marks at all.
   */
  private street(line: Line): void {
    const { half, kind } = line;
    const stops = this.crossings(line);
    for (let n = 1; n < stops.length; n++) {
      const from = stops[n - 1].place + stops[n - 1].half;
      const to = stops[n].place - stops[n].half;
      const zebra = (at: number): void => {
        // Bars are 6 wide and keep at least 6 from either kerb. With a half of 40 there is room
        // for 68 / 11, so 6 bars, the first from -32 to -26 and the last ending near 31.
        const count = Math.floor((2 * half - 12) / 11);
        for (let k = 0; k < count; k++) {
          const left = -half + 6 + (k * (2 * half - 12)) / count + 2;
          flat(this.land, LEVEL.crossing, stretch(line, at, at + 17, left, left + 6), mark);
        }
      };
      zebra(from + 5);
      zebra(to - 22);
      // Stop lines, each across one half of the road only, on the side whose arrow points at that
      // crossing. In an avenue they begin 8 from the middle, where the median ends.
      for (const [at, left] of [
        [from + 27, kind === 'avenue' ? 8 : 2],
        [to - 30, -half + 5],
      ])
        flat(this.land, LEVEL.marks, stretch(line, at, at + 3, left, left + half - (kind === 'avenue' ? 13 : 7)), mark);
      const lane = kind === 'avenue' ? half * 0.58 : half * 0.5;
      if (to - from > 160) {
        this.arrow(line, from + 40, lane, -1);
        this.arrow(line, to - 40, -lane, 1);
      }
      if (kind === 'avenue') this.median(line, from + 44, to - 44);
      else this.dashes(line, from + 40, to - 40);
      this.wear(line, from + 52, to - 52);
      if (this.hasParkedCars) this.park(line, from + 52, to - 52);
    }
  }

  /** Where other streets meet this one. */
  private crossings(line: Line): Crossing[] {
    // Slack for streets that end at the middle of this one, so that a T-junction counts even if
    // the ends are off by less than 2.
    const near = 2;
    const all = this.plan.everywhere.filter(
      (other) =>
        other.alongColumns !== line.alongColumns &&
        other.at > line.from - near &&
        other.at < line.to + near &&
        line.at > other.from - near &&
        line.at < other.to + near,
    );
    // The order matters: streets pair each crossing with the one before it, and canals take the
    // first and the last as their ends.
    return all.map((other) => ({ line: other, place: other.at, half: other.half })).sort((a, b) => a.place - b.place);
  }

  /**
   * Fits a whole number of dashes into the stretch. Over 300 there are 10, one in each 30, from
   * 7.5 to 22.5 of its share, so the gaps at both ends match. A stretch too short rounds to none.
   */
  private dashes(line: Line, from: number, to: number): void {
    const count = Math.round((to - from) / 30);
    for (let n = 0; n < count; n++) {
      const at = from + ((to - from) * (n + 0.25)) / count;
      flat(this.land, LEVEL.marks, stretch(line, at, at + 15, -1.3, 1.3), mark);
    }
  }

  /** Painted on a lane: straight on. */
  private arrow(line: Line, along: number, across: number, ahead: 1 | -1): void {
    const shape = [
      [0, -1.2],
      [-16, -1.2],
      [-16, -4.4],
      [-26, 0],
      [-16, 4.4],
      [-16, 1.2],
      [0, 1.2],
    ].map(([far, aside]): Point => {
      // The tip, at -26, lands on `along` itself and the tail lies 26 behind it, against the
      // direction of travel.
      const [run, still] = [along + (far + 26) * -ahead, line.at + across + aside];
      return line.alongColumns ? project(run, still) : project(still, run);
    });
    const [x, y] = shape[3];
    this.land.lay(LEVEL.marks, [x - 40, y - 30, x + 40, y + 30], polygon(shape, mark));
  }

  /** Where the road was mended, and what leads below it. */
  private wear(line: Line, from: number, to: number): void {
    // Too short a stretch gets neither gutters nor mending, and takes no rolls.
    if (to - from < 80) return;
    const { alongColumns, half } = line;
    for (const side of [-1, 1]) {
      const gutter = side * (half - 2);
      // The caller has cut 52 from each end; 50 of it is given back here, so the gutter runs
      // nearly to the crossings.
      flat(this.land, LEVEL.marks - 0.5, stretch(line, from - 50, to + 50, gutter - 2, gutter + 2), '#919baa');
      const along = from + this.wearing() * (to - from);
      const lane = side * (half * 0.5 + 2);
      if (this.wearing() < 0.5) {
        const long = 22 + this.wearing() * 40;
        // Above the gutter but below the painted marks, which stay whole where a patch runs under
        // them.
        flat(this.land, LEVEL.marks - 0.4, stretch(line, along, along + long, lane - 9, lane + 7), '#9aa4b1');
      } else {
        const [x, y] = alongColumns ? project(along, line.at + lane) : project(line.at + lane, along);
        this.land.lay(
          LEVEL.marks,
          [x - 8, y - 6, x + 8, y + 6],
          ellipse(x, y, 6, 6 * SLOPE, '#75808f') + ellipse(x, y - 0.5, 4.6, 4.6 * SLOPE, '#8c97a5'),
        );
      }
    }
  }

  /** A strip of trees between the lanes of an avenue. */
  private median(line: Line, from: number, to: number): void {
    if (to - from < 60) return;
    const [c0, c1, r0, r1] = stretch(line, from, to, -8, 8);
    const box = boxAround([c0, c1, r0, r1], 6);
    const colour = ['#ffd04a', '#ff9dbb', '#ffb35c'][Math.floor(this.planting() * 3)];
    const flowers = Array.from({ length: Math.floor((to - from - 24) / 9) }, (_, n) => {
      // Measured on the strip itself, which is 16 wide, so 8 is its middle and the flowers zigzag
      // by 1.6 about it.
      const [along, across] = [14 + n * 9, 8 + (n % 2 ? 1.6 : -1.6)];
      const [x, y] = line.alongColumns ? [along, across] : [across, along];
      return circle(x, y, 2, n % 4 === 3 ? '#fff6d8' : colour);
    });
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
            flowers.join(''),
        ),
    );
    // A strip of 400 gets two groups, at 100 and 300. One under 190 has flowers but no trees.
    const count = Math.floor((to - from) / 190);
    for (let n = 0; n < count; n++) {
      const along = from + ((n + 0.5) * (to - from)) / count;
      const [x, y] = line.alongColumns ? project(along, line.at, KERB) : project(line.at, along, KERB);
      const step = line.alongColumns ? SLOPE : -SLOPE;
      // Three trees in line with the street, the middle one tallest, sorted by their height on the
      // screen so that the furthest comes first.
      const trees = [-22, 0, 22].map((by) => [by, by * step, by ? 38 : 44] as const).toSorted((a, b) => a[1] - b[1]);
      this.land.stand(x, y, 50, 62, copse('linden', trees));
    }
  }

  /** Cars at the kerbs, here and there. */
  private park(line: Line, from: number, to: number): void {
    for (const side of [-1, 1]) {
      const heading: Heading = line.alongColumns ? (side < 0 ? 'Right' : 'Left') : side < 0 ? 'Down' : 'Up';
      for (let along = from + 24; along < to - 20; along += 47) {
        // Most places stay empty. An empty one uses one roll and a car three, so a change here
        // moves all later cars.
        if (this.roll() > 0.1) continue;
        const across = line.at + side * (line.half - 11);
        const body = models[Math.floor(this.roll() * models.length)];
        const colour = quietPaints[Math.floor(this.roll() * quietPaints.length)];
        const [x, y] = line.alongColumns ? project(along, across) : project(across, along);
        this.land.stand(x, y, 32, 36, car({ colour, body }, heading));
        this.parked.push([x, y]);
        if (body === 'van') this.deliver(line, along, side);
      }
    }
  }

  /** From a van at the kerb to the pavement beside it. */
  private deliver(line: Line, along: number, side: number): void {
    const across = line.at + side * (line.half + 8);
    const [x, y] = line.alongColumns ? project(along, across, KERB) : project(across, along, KERB);
    // Gardens on the far side of a street begin with a hedge, which is behind him.
    const isNear = line.alongColumns === side > 0;
    this.land.stand(x, y, isNear ? 170 : 30, 50, isNear ? courier() : facingLeft(courier()));
  }

  /** Water between two quays, and the bridges of the streets that cross it. */
  private canal(line: Line): void {
    // Takes the canal to run along the rows, with `at` as its column. It needs at least two
    // crossings, as the water lies between the first and the last.
    const { at, half } = line;
    const stops = this.crossings(line);
    const [first, last] = [stops[0], stops.at(-1)!];
    const [r0, r1] = [first.place + first.half, last.place - last.half];
    const wide = half - 24;
    const deep = 9;
    const corridor: Ground = [at - half - 2, at + half + 2, r0, r1];
    flat(this.land, LEVEL.quay, corridor, pavement);
    const [length, ends] = [r1 - r0, 34];
    // Each basin is the same shape drawn in by `by` on all sides; a negative value makes it
    // larger, as for the light rim of the quay.
    const basin = (by: number, fill: string, more = {}): Svg =>
      rect(by, by, 2 * (wide - by), length - 2 * (ends + by), fill, 26 - by / 2, more);
    const place = [at - wide, r1 - ends] as const;
    const box = boxAround(corridor, 20);
    const ripples = Array.from({ length: Math.floor(length / 46) }, (_, n) => {
      const [x, y] = [14 + ((n * 37) % 66), 20 + n * 44];
      return rect(x, y, 3, 17, '#a8def7', 1.5) + rect(x + 7, y + 6, 2.4, 11, '#a8def7', 1.2);
    }).join('');
    // The water lies 9 below the ground but is cut to the opening at ground level, so a strip of
    // the basin's wall stays visible above it.
    const water = (fill: Svg): Svg => clipped(basin(0, '#000000', { transform: lying(...place, 0) }), fill);
    this.land.lay(
      LEVEL.quay + 0.2,
      box,
      onGround(...place, 0, basin(-5, '#fffaf0') + basin(0, '#8d7f86')) +
        water(onGround(...place, -deep, basin(0, '#1f78b4') + basin(4, '#35a4e0') + basin(16, '#55bdf0') + ripples)),
    );
    for (let n = 0; n < Math.floor(length / 74); n++) {
      const row = r0 + 60 + n * 74;
      // Keeps trees off the bridges and 22 clear of every crossing street.
      if (stops.some((stop) => Math.abs(stop.place - row) < stop.half + 22)) continue;
      for (const side of [-1, 1]) {
        const [x, y] = project(at + side * (half - 9), row);
        this.land.stand(x, y, 22, 52, tree('linden', 42));
      }
    }
    // The outer two crossings bound the water and need no bridge. Between them, a street that
    // merely ends at the canal gets none either.
    for (const { line: over, place: row, half: reach } of stops.slice(1, -1)) {
      if (over.from < at - 2 && over.to > at + 2) this.bridge(line, wide, row, reach, deep);
    }
  }

  private bridge({ at, half: reach }: Line, wide: number, row: number, half: number, deep: number): void {
    const [c0, c1, r0, r1] = [at - wide - 8, at + wide + 8, row - half - 5, row + half + 5];
    // The quay's pavement lies above the street's marks and would cut the road in two, so the deck
    // brings asphalt and a middle line across the whole corridor.
    const [from, to] = [at - reach - 2, at + reach + 2];
    const [length, arches] = [c1 - c0, 3];
    // With a length of 76 the three arches are 12.7 wide and start at 13, 31.7 and 50.3.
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
    // Low rows are nearer, so this parapet gets a level of its own above the deck, while the far
    // one is laid along with it.
    this.land.lay(LEVEL.quarter + 0.5, boxAround([c0, c1, r0, r1], 20), parapet(r0));
  }

  private quarter(quarter: Quarter): void {
    const [c0, c1] = quarter.columns;
    const [r0, r1] = quarter.rows;
    const [width, depth] = [c1 - c0, r1 - r0];
    const box = boxAround([c0, c1, r0, r1], 6);
    const slab = (inset: number, fill: string, radius: number, more = {}): Svg =>
      rect(inset, inset, width - 2 * inset, depth - 2 * inset, fill, radius, more);
    // The kerb's side is drawn on the ground and the pavement again KERB higher, so the lower slab
    // shows as the face of the kerb. Drawing starts from the corner at c0 and r1, with y running
    // towards r0.
    this.land.lay(
      LEVEL.quarter,
      box,
      onGround(c0, r1, 0, slab(-2.5, kerb.gutter, 18) + slab(0, kerb.side, 16)) +
        onGround(
          c0,
          r1,
          KERB,
          slab(0, '#fffaf0', 16) +
            slab(2.5, pavement, 14) +
            joints(width, depth) +
            slab(WALK - 2, grass.edge, 9) +
            slab(WALK, grass.plain, 8) +
            at(WALK, WALK, mownLawn(width - 2 * WALK, depth - 2 * WALK)),
        ),
    );
    new Garden(this.land, LEVEL.garden, quarter, WALK, KERB, this.lotus, this.trees, this.variety, this.parked).plant();
    for (const [column, row] of quarter.blocks) {
      const half = BLOCK / 2;
      // Hides the quarter's box inside this loop only; the light below uses the outer one.
      const box = boxAround([column - half, column + half, row - half, row + half], 14);
      this.land.lay(LEVEL.garden + 0.2, box, blockEdge(column, row, KERB));
      this.land.lay(LEVEL.garden + 5, box, blockLawn(column, row, KERB));
    }
    // The sun stands to the left.
    const light = gradient(
      [
        [0, '#fff2a8', 0.34],
        [0.5, '#fff2a8', 0.04],
        [0.55, '#1f5f6a', 0.02],
        [1, '#1f5f6a', 0.17],
      ],
      'right',
    );
    // Laid over the garden and the block lawns, and drawn in by WALK so that the pavement keeps
    // its plain colour.
    this.land.lay(LEVEL.garden + 7, box, light.define + onGround(c0, r1, KERB, slab(WALK, light.fill, 8)));
  }
}

/** The slabs of a pavement around such a quarter. */
function joints(width: number, depth: number): Svg {
  const [pitch, colour] = [16, '#dccbaa'];
  // One joint fewer than the slabs that fit, so none falls on the far edge: a width of 96 gives 16
  // to 80. Each runs from 3 to 13, where the grass edge begins.
  const across = Array.from({ length: Math.floor(width / pitch) - 1 }, (_, n) => (n + 1) * pitch);
  const down = Array.from({ length: Math.floor(depth / pitch) - 1 }, (_, n) => (n + 1) * pitch);
  return (
    across.map((x) => rect(x, 3, 1, WALK - 5, colour) + rect(x, depth - WALK + 2, 1, WALK - 5, colour)).join('') +
    down.map((y) => rect(3, y, WALK - 5, 1, colour) + rect(width - WALK + 2, y, WALK - 5, 1, colour)).join('')
  );
}

/** Draws a stretch of a street in its own terms: along it, and across from its middle. */
const stretch = ({ alongColumns, at }: Line, from: number, to: number, left: number, right: number): Ground =>
  alongColumns ? [from, to, at + left, at + right] : [at + left, at + right, from, to];

interface Crossing {
  line: Line;
  /** Where along the street its middle lies. */
  place: number;
  /**
   * Half the width of the other street, which is how far the crossing reaches to either side of
   * `place`.
   */
  half: number;
}

/**
 * Repeats are weights: three of the six entries are saloons.
 */
const models: Car['body'][] = ['saloon', 'van', 'saloon', 'sport', 'pickup', 'saloon'];
