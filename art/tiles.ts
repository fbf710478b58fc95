import type { Landscape } from './paint/landscape.ts';
import { at } from './paint/svg.ts';
import { picture, type Recipe } from './recipe.ts';

/** A ground picture: how far it lies from the next, and its size. */
interface Tile {
  step: readonly [x: number, y: number];
  size: readonly [width: number, height: number];
}

/** A little larger than its step, each picture goes on under the next: no seam opens between them. */
export function groundTiles(
  land: () => Landscape,
  name: (row: number, column: number) => string,
  rows: number,
  columns: number,
  { step, size }: Tile,
): Record<string, Recipe> {
  const tiles: Record<string, Recipe> = {};
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const [x, y] = [column * step[0], row * step[1]];
      tiles[name(row, column)] = picture(...size, () => at(-x, -y, land().within(x, y, ...size)), { alone: true });
    }
  }
  return tiles;
}

/** Painted once, when the first tile is cut from it. */
export function once<T>(make: () => T): () => T {
  let made: { it: T } | undefined;
  return () => (made ??= { it: make() }).it;
}
