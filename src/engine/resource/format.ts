/** The resource list ("default.res.json"): what can be loaded, and which groups load together. */
export interface ResourceList {
  /** Group name → resource names, in loading order. */
  groups: Record<string, string[]>;
  /** Resource name → where it lies and what it is. Addresses are relative to the list's folder. */
  resources: Record<string, ResourceEntry>;
  /** Only where some resources have no address yet: what to ask for them, their names behind it. */
  later?: string;
}

export type ResourceType = 'image' | 'sheet' | 'json' | 'text' | 'binary' | 'sound' | 'font';

export interface ResourceEntry {
  type: ResourceType;
  /** "" while the server is still drawing it. */
  url: string;
  /** Only for sheets: the picture keys inside, so that a key finds its sheet before the sheet is loaded. */
  keys?: string[];
  /** Only for single pictures with a stretchable middle: [left, top, width, height] of the middle. */
  grid?: NineGrid;
  /** Only for single pictures: their size in units of the game, where that is not the stored size. */
  width?: number;
  height?: number;
  /** Only for single pictures with clear sides: see `Outline`. */
  outline?: Outline;
  /** What to paint until the pictures are here, for each of `keys` in turn, with commas between: see `Placeholder`. */
  placeholders?: string;
  /** Only for sheets and fonts: the interface needs it sooner or later, so it is fetched while the line is idle. */
  ahead?: boolean;
}

/**
 * Where a picture ends at its left and right, for painting no more than that: two digits to the base of 36 for each of
 * several strips, from the top down.
 */
export type Outline = string;
/** An outline's digits name places from one side (0) to the other. */
export const OUTLINE_PLACES = 35;

export type NineGrid = [left: number, top: number, width: number, height: number];

/** A sprite sheet. Its picture lies beside this JSON, so that both can be asked for at once. */
export interface SheetFile {
  /** Sheet pixels per unit of the game: 0.5 means the pictures are shown at twice their stored size. */
  scale: number;
  frames: Record<string, SheetFrame>;
}

export interface SheetFrame {
  /** Rectangle in the picture, in its pixels. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** Where the cut-out rectangle lies in the whole picture, and the whole picture's size; absent when nothing was cut. */
  offX?: number;
  offY?: number;
  sourceW?: number;
  sourceH?: number;
  /** Stretchable middle in game units. */
  grid?: NineGrid;
  /** Of the cut-out rectangle. */
  outline?: Outline;
}

/** The address of a sheet's picture. */
export function pictureOfSheet(url: string): string {
  return url.replace(/\.json(\?.*)?$/s, '.webp');
}
