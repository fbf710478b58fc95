/*
 * Draws a building site from the outside in: the plot with its fence, the walls that already
 * stand, and an upper part with workers and a crane. The first two depend on the site alone, while
 * the upper part also takes a time and is drawn afresh for it. Both wall parts come from one
 * helper and share one margin, so they line up, and their storeys count from the ground whatever
 * height a part begins at.
 */
import { shade } from '../paint/colour.ts';
import * as house from './house.ts';
import { icon } from '../paint/icon.ts';
import { onGround, onLeftWall, onRightWall, project, shadow } from '../paint/iso.ts';
import { stacked, type Solid } from '../paint/stack.ts';
import { at, circle, polygon, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

/** A building site whose ground is `side` long, in pixels of the map, drawn from the ground plan's left corner. */
export interface Site {
  /**
   * The building keeps `margin` free all around: a side of 174 leaves 174 - 2 * 22.62 = 128.76 for
   * the walls.
   */
  side: number;
  /** How high the walls stand that do not move. */
  walls: number;
  /** How high the upper part reaches in the end, and how far down its walls go. */
  top: number;
  /**
   * The upper walls span from `top - upper` to `top`, so they meet the standing ones only while
   * `top - upper` is no more than `walls`.
   */
  upper: number;
}

/** Storeys repeat in that step: the upper part may rise over the lower walls by whole storeys unnoticed. */
const STOREY = 30;
/**
 * The distance aimed at between poles; it is stretched or squeezed until a whole number of bays
 * fits the wall.
 */
const POLE = 29;
const steel = '#f2b632';
const planks = '#d99a5b';

/**
 * Grows with the site up to a side of 200, where 200 * 0.13 reaches the limit of 26.
 */
const margin = ({ side }: Site): number => Math.min(26, side * 0.13);
/** People and machines look a little larger on a large site, or they would be lost there. */
const unit = ({ side }: Site): number => Math.sqrt(side / 174);

/** Bare walls behind poles and planks. */
function facade(base: number): house.Wall {
  // Heights `z` count from the ground, while `y` runs down from the wall's upper edge, hence `top
  // - z` throughout.
  return (side, length, height) => {
    const top = base + height;
    const columns = Math.max(2, Math.round(length / POLE));
    const pitch = length / columns;
    let svg = '';
    // Starts at the storey line at or below `base`, so parts with different bases share one
    // rhythm. With base 100 and height 60 the first storey is 90, and its opening from 97 to 115
    // is cut to 100 to 115.
    for (let z = Math.floor(base / STOREY) * STOREY; z < top; z += STOREY) {
      for (let n = 0; n < columns; n++) {
        const [from, to] = [Math.max(base, z + 7), Math.min(top, z + 25)];
        // An opening that lies wholly outside the wall would get a negative height.
        if (to <= from) continue;
        const x = n * pitch + pitch * 0.24;
        svg += rect(x, top - to, pitch * 0.52, to - from, side.tint('#8fa0ab'), 1);
        svg += rect(x, top - to, pitch * 0.52, Math.min(4, to - from), side.tint('#6f818d'));
      }
    }
    // One pole more than there are bays, to close the far end.
    for (let n = 0; n <= columns; n++) svg += rect(n * pitch - 1.2, 0, 2.4, height, side.tint(steel));
    for (let z = Math.ceil(base / STOREY) * STOREY; z <= top; z += STOREY) {
      const y = top - z;
      for (let n = 0; n < columns; n += 2) {
        // A brace reaches a whole storey down from its planks and is left out where it would stick
        // out below the wall; the half pixel forgives fractions.
        if (y + STOREY > height + 0.5) continue;
        const [left, right] = [n * pitch, (n + 1) * pitch];
        svg += stroke([[left, y + STOREY] as Point, [right, y] as Point], side.tint(shade(steel, 0.9)), 1.2);
      }
      svg +=
        rect(-3, y - 2, length + 6, 4.5, side.tint(planks)) + rect(-3, y - 2, length + 6, 1.3, side.tint('#f0c48f'));
    }
    return svg;
  };
}

/** Ground and fence, with what is waiting to be built in. */
export function siteGround(site: Site): Svg {
  const { side } = site;
  const edge = margin(site);
  // Runs must go along one axis, since their length is the sum of both differences. A run of 162
  // gets 12 panels of 13.5 each; one under 7 would round to none, and `point` divides by that
  // count.
  const fence = (from: Point, to: Point): Svg => {
    const count = Math.round((Math.abs(to[0] - from[0]) + Math.abs(to[1] - from[1])) / 14);
    const point = (n: number, z: number): Point =>
      project(from[0] + ((to[0] - from[0]) * n) / count, from[1] + ((to[1] - from[1]) * n) / count, z);
    let svg = '';
    for (let n = 0; n < count; n++) {
      svg += polygon([point(n, 3), point(n + 1, 3), point(n + 1, 13), point(n, 13)], n % 2 ? '#ffffff' : '#f59a45');
    }
    return svg + stroke([point(0, 13), point(count, 13)], '#ffffff', 1);
  };
  const [far, near] = [6, side - 6];
  const pile = (column: number, row: number, colour: string): Solid =>
    house.block({ column, row, width: 16, depth: 13, base: 0, height: 9, colour });
  const waiting = [
    pile(side * 0.2, far + 5, '#d9694f'),
    pile(side * 0.34, far + 4, '#c9d3d9'),
    pile(near - 20, side * 0.5, '#d9694f'),
    pile(near - 19, side * 0.68, '#c58f63'),
  ];
  // The fence follows the two sides that meet at the back corner, so it is painted before the
  // piles, which lie along the front sides. The dark patch has the building's size but is shifted,
  // so that it shows beside the walls.
  return (
    onGround(0, side, 0, rect(0, 0, side, side, '#cfa873', 5) + rect(4, 4, side - 8, side - 8, '#e6c592', 4)) +
    onGround(
      0,
      side,
      0,
      rect(edge + 6, edge + 8, side - 2 * edge, side - 2 * edge, '#163a5c', 2, { 'fill-opacity': 0.14 }),
    ) +
    fence([far, near], [near, near]) +
    fence([far, far], [far, near]) +
    stacked(waiting)
  );
}

/**
 * `base` goes to the block and to the facade, because a wall painter is told only its length and
 * height.
 */
const walls = (site: Site, base: number, height: number): Solid => {
  const inner = site.side - 2 * margin(site);
  return house.block({
    column: margin(site),
    row: margin(site),
    width: inner,
    depth: inner,
    base,
    height,
    colour: '#d3dbe0',
    roof: '#e9c08d',
    wall: facade(base),
  });
};

/** The storeys that stand already. */
export const siteWalls = (site: Site): Svg => walls(site, 0, site.walls).draw;

/** The upper storeys with the people who work there and their crane; `time` goes from 0 to 1 and starts over. */
export function siteTop(site: Site, time: number): Svg {
  const { side, top, upper } = site;
  const edge = margin(site);
  const inner = side - 2 * edge;
  // A full circle, so that whatever swings by whole multiples of it joins up when `time` starts
  // over.
  const turn = 2 * Math.PI * time;
  const size = unit(site);
  const boards = Array.from({ length: Math.floor(inner / 9) }, (_, n) =>
    rect(0, n * 9, inner, 1, '#c98f52', 0, { 'fill-opacity': 0.7 }),
  ).join('');
  // Hangs from 13 above the deck, so posts 13 long end on it. They use the spacing of the facade's
  // poles and continue them upwards.
  const rail = (draw: typeof onLeftWall, column: number, row: number): Svg =>
    draw(
      column,
      row,
      top + 13,
      rect(0, 0, inner, 2.2, '#f7cf5e') +
        rect(0, 6, inner, 1.6, '#e0a72c') +
        Array.from({ length: Math.round(inner / POLE) + 1 }, (_, n) =>
          rect((n * inner) / Math.round(inner / POLE) - 1, 0, 2, 13, steel),
        ).join(''),
    );
  const worker = (column: number, row: number, phase: number, thing = 'construction-worker'): Solid => {
    // Two hops a round, each up to 4 high; the negative half of the sine is cut off, so the worker
    // rests in between. Only the icon rises, while the shadow stays on the deck.
    const hop = Math.max(0, Math.sin(2 * turn + phase)) * 4;
    const draw = shadow(0, 0, 8, 3.6, 0.25) + icon(thing, -11 * size, -21 * size - hop, 22 * size);
    return house.standing(edge + column * inner, edge + row * inner, top, 7, 24, draw);
  };
  const bricks = house.block({
    column: edge + inner * 0.18,
    row: edge + inner * 0.2,
    width: 17 * size,
    depth: 13 * size,
    base: top,
    height: 9 * size,
    colour: '#d9694f',
  });
  // The rails stand on the two front edges and come last, to pass in front of the people.
  return (
    walls(site, top - upper, upper).draw +
    onGround(edge, edge + inner, top, boards) +
    stacked([
      crane(site, turn),
      worker(0.3, 0.62, 0),
      worker(0.72, 0.3, 2.1),
      ...(side > 200 ? [worker(0.5, 0.16, 4), worker(0.84, 0.7, 1)] : []),
      bricks,
    ]) +
    rail(onLeftWall, edge, edge) +
    rail(onRightWall, edge + inner, edge)
  );
}

/** Lifts its load and puts it down again, over the middle of the deck. */
function crane(site: Site, turn: number): Solid {
  const { side, top } = site;
  const [column, row] = [side * 0.36, side * 0.7];
  const [high, reach] = [56, 62];
  // Runs between 0.42 and 0.82 of the reach, about 26 to 51 from the mast.
  const hook = reach * (0.62 + 0.2 * Math.sin(turn));
  // Up is negative here: the hook moves between -23 at the start and -41 halfway. The load ends 13
  // lower, so it stays at least 10 above the foot.
  const drop = 15 + 9 * (1 + Math.cos(turn)) - high;
  const line = (colour: string, width: number, ...points: Point[]): Svg => stroke(points, colour, width);
  const lattice = Array.from({ length: Math.floor(high / 9) }, (_, n) =>
    line('#d08f1c', 1, [-3, -n * 9], [3, -n * 9 - 9]),
  ).join('');
  const draw =
    rect(-8, -4, 16, 6, '#8fa3b0', 1) +
    rect(-3.6, -high, 1.8, high, steel) +
    rect(1.8, -high, 1.8, high, '#dc9d22') +
    lattice +
    rect(-24, -high, reach + 24, 3.4, steel) +
    line('#dc9d22', 1.3, [-22, -high], [0, -high - 13], [reach - 4, -high]) +
    rect(-1.2, -high - 13, 2.4, 14, steel) +
    rect(-26, -high, 11, 9, '#7d909c', 1.5) +
    rect(-6, 3 - high, 12, 10, '#f59a45', 2) +
    rect(-1, 5 - high, 6, 5, '#cdeafa', 1) +
    line('#5d6f7b', 1, [hook, 3 - high], [hook, drop]) +
    line('#5d6f7b', 1, [hook - 8, drop + 7], [hook, drop], [hook + 8, drop + 7]) +
    rect(hook - 9, drop + 6, 18, 7, '#d9694f', 1) +
    rect(hook - 9, drop + 6, 18, 2, '#ee8d74', 1) +
    circle(0, -high - 14, 2.6, Math.sin(2 * turn) > 0 ? '#ff5a6e' : '#a9445a');
  // The same as (side / 174) ** 0.8, so the crane grows faster than the people: at twice the side
  // about 1.74 against 1.41.
  const size = unit(site) ** 1.6;
  const [x, y] = project(column, row, top);
  // Only the foot of the mast counts as occupied ground; the jib reaches over its neighbours
  // without claiming their place.
  return {
    column: [column - 4, column + 4],
    row: [row - 4, row + 4],
    height: [top, top + high * size],
    draw: at(x, y, draw, size),
  };
}
