import { inOneColour } from '../icon.ts';
import { faced } from '../places.ts';
import { ellipse, group, path, polygon, stroke, type Point, type Svg } from '../svg.ts';

export interface Air {
  wide: number;
  /** How much of it is seen above the ground. */
  high: number;
  roll: () => number;
  /** A colour as it looks from here: 1 is near, 0 is lost in the haze. */
  seen: (colour: string, near: number) => string;
}

export interface Land {
  /** From where the page ends down to the ground. */
  sky: readonly [high: string, low: string];
  /** Between the page and a sky that would turn grey beside it. */
  edge?: string;
  /** Stands where there is much sky, in a share of the width; none by night. */
  sun?: readonly [at: number, colour: string];
  draw: (air: Air) => Svg;
}

/** From the middle to both sides, so that what matters stands in the middle of every width. */
export function across(wide: number, step: number, draw: (x: number, number: number) => Svg): Svg {
  const most = Math.ceil(wide / 2 / step);
  let row = '';
  for (let n = -most; n <= most; n++) row += draw(wide / 2 + n * step, n);
  return row;
}

/** One of a few by a number that may be negative. */
export const turn = <T>(things: readonly T[], number: number): T =>
  things[((number % things.length) + things.length) % things.length];

export const shadowed = (x: number, foot: number, rx: number): Svg =>
  ellipse(x + rx * 0.16, foot, rx, rx * 0.14, '#12304b', { 'fill-opacity': 0.18 });

/** So many corners, x and y by turns. */
export const facet = (fill: string, ...corners: number[]): Svg => polygon(pairs(corners), fill);

/** A line with round ends through these points, x and y by turns. */
export const rod = (colour: string, width: number, ...points: number[]): Svg => stroke(pairs(points), colour, width);

const pairs = (numbers: number[]): Point[] =>
  Array.from({ length: numbers.length / 2 }, (_, n) => [numbers[2 * n], numbers[2 * n + 1]]);

/** An outline filled in the light from the left, or from above. */
export const shape = (colour: string, from: 'right' | 'down', outline: string, depth?: number): Svg =>
  faced(colour, from, (fill) => path(outline, fill), depth);

const INK = '#40263f';

/** With a line around it, as things of the icon set have: who and what is near stands out from what lies behind. */
export function outlined(drawing: Svg, width = 1.3): Svg {
  // Shadows, light and what is drawn elsewhere have none.
  const shapes = drawing.replace(/<defs>.*?<\/defs>|<image[^>]*>|<[^<]*-opacity[^<]*>/g, '');
  const wider = (_: string, own: string): string => `stroke-width="${Number(own) + 2 * width}"`;
  const line = { stroke: INK, 'stroke-width': 2 * width, 'stroke-linejoin': 'round' };
  return group(inOneColour(shapes, INK).replace(/stroke-width="([\d.]+)"/g, wider), undefined, line) + drawing;
}
