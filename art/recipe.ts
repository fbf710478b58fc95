import type { NineGrid } from '../src/engine/resource/format.ts';
import type { Svg } from './paint/svg.ts';

/** One picture: its size in game units, how it is drawn, and where it may be stretched. */
export interface Recipe {
  width: number;
  height: number;
  draw: () => Svg;
  /** Stretchable middle: left, top, width, height. */
  grid?: NineGrid;
  /**
   * A file of its own instead of a place in the sheet: for backgrounds, and for large scenes that one window shows. In the
   * sheet, every window of the feature would hold them.
   */
  alone?: boolean;
}

export interface PictureGroup {
  group: string;
  /** Stored pixels per game unit: two, so that dense screens show clean edges. Large scenes, effects and the ground of the maps have fewer. */
  scale: number;
  pictures: Record<string, Recipe>;
  /** Further load groups that need this sheet from the start. */
  alsoIn: string[];
  /**
   * Only for pictures that the client fetches by address: where their sheets lie, from the page's folder.
   * The pictures are spread over them in order, and the resource list does not name them.
   */
  sheets?: string[];
  /** Drawings so rich that nobody misses a shade: stored in three quarters of the room. */
  soft?: boolean;
  /** The pictures are the letters of a bitmap font, each under the letter itself; the group's name is the font's. */
  font?: boolean;
  /** Part of a map, fetched when it comes into view. All other sheets are fetched ahead, while the line is idle. */
  scenery?: boolean;
}

/**
 * The pictures that load together under one group name. Several files may add to the same group; their sheet is stored as
 * the first of them says.
 */
export function pictures(
  group: string,
  table: Record<string, Recipe>,
  options: Partial<Omit<PictureGroup, 'group' | 'pictures'>> = {},
): PictureGroup {
  return { scale: 2, alsoIn: [], ...options, group, pictures: table };
}

/** Recipes for pictures that are counted from 1. */
export const numbered = (count: number, entry: (number: number) => [key: string, recipe: Recipe][]) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => entry(i + 1)).flat());

export function picture(width: number, height: number, draw: () => Svg, more: Partial<Recipe> = {}): Recipe {
  return { width, height, draw, ...more };
}
