import { palette, shade } from './colour.ts';
import { circle, ellipse, group, polygon, rect, type Point, type Svg } from './svg.ts';

/** 30 degrees, as the land blocks of the map have it: 348 wide and 200 high. */
export const SLOPE = 100 / 174;

/** Screen point of a place on the ground at a height: column + 1 is down-right, row + 1 is up-right. */
export const project = (column: number, row: number, height = 0): Point => [
  column + row,
  (column - row) * SLOPE - height,
];

const matrix = (a: number, b: number, c: number, d: number, [x, y]: Point): string =>
  `matrix(${[a, b, c, d, x, y].map((n) => Math.round(n * 1e4) / 1e4).join(' ')})`;

/** Drawn flat on a wall that faces down-left, from its upper left corner: x runs along the wall, y down. */
export const onLeftWall = (column: number, row: number, top: number, inside: Svg): Svg =>
  inside && group(inside, matrix(1, SLOPE, 0, 1, project(column, row, top)));

/** The same on a wall that faces down-right. */
export const onRightWall = (column: number, row: number, top: number, inside: Svg): Svg =>
  inside && group(inside, matrix(1, -SLOPE, 0, 1, project(column, row, top)));

/** Turns a drawing so that it lies on the ground, its corner at the given place: x runs down-right, y down-left. */
export const lying = (column: number, row: number, height: number): string =>
  matrix(1, SLOPE, -1, SLOPE, project(column, row, height));

/** Drawn flat on the ground or a roof from its back corner. */
export const onGround = (column: number, row: number, height: number, inside: Svg): Svg =>
  inside && group(inside, lying(column, row, height));

export interface Box {
  column: number;
  row: number;
  width: number;
  depth: number;
  height: number;
  base?: number;
  colour: string;
  roof?: string;
}

/** A box on the ground, lit from the top left: left wall darkest, right wall in between, roof lightest. */
export function box({ column, row, width, depth, base = 0, height, colour, roof }: Box): Svg {
  const corner = (c: number, r: number, h: number) => project(column + c, row + r, base + h);
  const wall = (c1: number, r1: number, c2: number, r2: number, factor: number) =>
    polygon(
      [corner(c1, r1, 0), corner(c2, r2, 0), corner(c2, r2, height), corner(c1, r1, height)],
      shade(colour, factor),
    );
  return (
    wall(0, 0, width, 0, 0.8) +
    wall(width, 0, width, depth, 0.95) +
    polygon(
      [corner(0, 0, height), corner(width, 0, height), corner(width, depth, height), corner(0, depth, height)],
      roof ?? shade(colour, 1.38),
    )
  );
}

/** Always the same "random" numbers for the same seed, so that a picture never changes by itself. */
export function dice(seed: number): () => number {
  let state = (seed * 2654435761) >>> 0 || 1;
  return () => {
    state ^= state << 13;
    state >>>= 0;
    state ^= state >>> 17;
    state ^= state << 5;
    state >>>= 0;
    return state / 2 ** 32;
  };
}

export interface Building {
  /** Length of the walls on the ground. */
  size: number;
  floors: number;
  colour: string;
  seed?: number;
  floorHeight?: number;
  /** Windows side by side on each wall. */
  windows?: number;
}

/** A city building on its pavement; its front corner of the pavement is at (size, 0) on the ground plan. */
export function building({ size, floors, colour, seed = 1, floorHeight = size * 0.3, windows = 3 }: Building): Svg {
  const roll = dice(seed + floors * 7);
  const pavement = size * 0.06;
  const [near, wall] = [size * 0.07, size * 0.86];
  const high = floors * floorHeight + floorHeight * 0.35;
  const pane = (a: Point, b: Point, c: Point, d: Point, light: boolean) =>
    polygon([a, b, c, d], roll() < 0.2 ? (light ? '#ffeeb5' : '#ffdf8e') : light ? '#cdeafa' : '#a6d8f4');
  let glass = '';
  for (let floor = 0; floor < floors; floor++) {
    const [low, top] = [
      pavement + floor * floorHeight + floorHeight * 0.3,
      pavement + floor * floorHeight + floorHeight * 0.86,
    ];
    for (let i = 0; i < windows; i++) {
      const [from, to] = [near + (wall * (i + 0.22)) / windows, near + (wall * (i + 0.8)) / windows];
      const left = (along: number, h: number) => project(along, near, h);
      const right = (along: number, h: number) => project(near + wall, along, h);
      glass += pane(left(from, low), left(to, low), left(to, top), left(from, top), false);
      glass += pane(right(from, low), right(to, low), right(to, top), right(from, top), true);
    }
  }
  const eaves = size * 0.035;
  return (
    box({ column: 0, row: 0, width: size, depth: size, height: pavement, colour: palette.kerb, roof: '#e3e9ec' }) +
    box({ column: near, row: near, width: wall, depth: wall, base: pavement, height: high, colour }) +
    glass +
    box({
      column: near - eaves,
      row: near - eaves,
      width: wall + 2 * eaves,
      depth: wall + 2 * eaves,
      base: pavement + high,
      height: size * 0.055,
      colour: shade(colour, 1.12),
      roof: shade(colour, 1.42),
    }) +
    box({
      column: size * 0.3,
      row: size * 0.38,
      width: size * 0.34,
      depth: size * 0.34,
      base: pavement + high + size * 0.055,
      height: size * 0.09,
      colour: '#cfd6da',
      roof: '#e9eef1',
    })
  );
}

/** How high a building stands above the back corner of its ground. */
export const buildingHeight = ({ size, floors, floorHeight = size * 0.3 }: Building) =>
  size * (0.06 + 0.055 + 0.09) + floors * floorHeight + floorHeight * 0.35;

/** A flat diamond of ground with its middle at (0, 0). */
export const tile = (size: number, fill: string): Svg =>
  polygon(
    [
      project(-size / 2, -size / 2),
      project(size / 2, -size / 2),
      project(size / 2, size / 2),
      project(-size / 2, size / 2),
    ],
    fill,
  );

/** A tree whose trunk stands at (0, 0). */
export const tree = (size: number): Svg =>
  ellipse(size * 0.08, size * 0.02, size * 0.34, size * 0.14, '#4f8f3a', { 'fill-opacity': 0.45 }) +
  rect(-size * 0.04, -size * 0.38, size * 0.08, size * 0.38, '#8a5a3a') +
  circle(0, -size * 0.66, size * 0.33, '#3f9c4c') +
  circle(-size * 0.09, -size * 0.74, size * 0.2, '#63bd62');
