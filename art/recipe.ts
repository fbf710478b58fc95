import type { NineGrid } from '../src/engine/resource/format.ts';
import type { Svg } from './paint/svg.ts';

/** One picture: its size in game units, how it is drawn, and where it may be stretched. */
export interface Recipe {
  width: number;
  height: number;
  draw: () => Svg;
  /** Stretchable middle: left, top, width, height. */
  grid?: NineGrid;
  /** A file of its own instead of a place in the sheet: for backgrounds as large as the screen. */
  alone?: boolean;
}

export interface PictureGroup {
  group: string;
  /** Stored pixels per game unit. Effects are stored at half size. */
  scale: number;
  pictures: Record<string, Recipe>;
  /** Further load groups that need this sheet from the start. */
  alsoIn: string[];
  /** Every picture can also be asked for in grey, with "gray_" or "Gray_" before its key, from a sheet of its own. */
  gray: boolean;
}

/** The pictures that load together under one group name; several files may add to the same group. */
export function pictures(
  group: string,
  table: Record<string, Recipe>,
  options: { scale?: number; alsoIn?: string[]; gray?: boolean } = {},
): PictureGroup {
  return {
    group,
    scale: options.scale ?? 1,
    pictures: table,
    alsoIn: options.alsoIn ?? [],
    gray: options.gray ?? true,
  };
}

export function picture(width: number, height: number, draw: () => Svg, more: Partial<Recipe> = {}): Recipe {
  return { width, height, draw, ...more };
}
