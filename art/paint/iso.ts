import { ellipse, group, type Point, type Svg } from './svg.ts';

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

/** The sun stands to the left, a little before the houses: for each step along the columns shade runs so far along the rows. */
export const ASIDE = 0.36;
export const SHADED = '#0a3350';
const DOWN = (Math.atan(((1 - ASIDE) * SLOPE) / (1 + ASIDE)) * 180) / Math.PI;

/** What something upright keeps from the sun, from its foot: how far it reaches on the screen, and how broad it is. */
export const cast = (x: number, y: number, long: number, broad: number, depth = 0.3): Svg =>
  ellipse(x + long / 2, y, long / 2, broad / 2, SHADED, {
    'fill-opacity': depth,
    transform: `rotate(${Math.round(DOWN * 10) / 10} ${Math.round(x * 10) / 10} ${Math.round(y * 10) / 10})`,
  });

/** What something that stands keeps from the sun. */
export const shadow = (x: number, y: number, rx: number, ry: number, depth = 0.16): Svg =>
  ellipse(x, y, rx, ry, '#163a5c', { 'fill-opacity': depth });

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
