import type { Landscape } from './paint/landscape.ts';
import { group } from './paint/svg.ts';
import { picture, type Recipe } from './recipe.ts';

/** A ground picture: the part of the map it covers, its own size, and how much larger the map shows it. */
interface Tile {
  step: readonly [x: number, y: number];
  size: readonly [width: number, height: number];
  shown: readonly [x: number, y: number];
}

/** Shown a little larger than its part of the map, each picture goes on under the next: no seam opens between them. */
export function groundTiles(
  land: () => Landscape,
  name: (row: number, column: number) => string,
  rows: number,
  columns: number,
  { step, size, shown }: Tile,
): Record<string, Recipe> {
  const tiles: Record<string, Recipe> = {};
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const [x, y] = [column * step[0], row * step[1]];
      tiles[name(row, column)] = picture(
        ...size,
        () =>
          group(
            land().within(x, y, size[0] * shown[0], size[1] * shown[1]),
            `scale(${1 / shown[0]} ${1 / shown[1]}) translate(${-x} ${-y})`,
          ),
        { alone: true },
      );
    }
  }
  return tiles;
}

/** Painted once, when the first tile is cut from it. */
export function once<T>(make: () => T): () => T {
  let made: { it: T } | undefined;
  return () => (made ??= { it: make() }).it;
}
