/*
 * Builds the recipe of a square framed certificate, painted from the back to the front: shadow,
 * frame, paper, then the printed border. The print is made for a square, while the paper is 4
 * lower than it is wide, so the print is moved up by 2 to sit in its middle.
 */
import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from './colour.ts';
import { faced } from './places.ts';
import { at, circle, rect, type Svg } from './svg.ts';
import { inner } from './widgets.ts';

/** Printed on thick paper: a line of dots between two fine ones, with a flower in each corner. */
const print = (size: number, inset: number, colour: string): Svg => {
  // A gap is the distance from all four edges, so rings of different gaps share one centre.
  const ring = (gap: number, width: number, more = {}): Svg =>
    rect(gap, gap, size - 2 * gap, size - 2 * gap, 'none', 5, { stroke: colour, 'stroke-width': width, ...more });
  const flower = (x: number, y: number): Svg =>
    circle(x, y, 8, mix(colour, '#ffffff', 0.82)) +
    [0, 1, 2, 3]
      .map((n) => circle(x + 3.4 * Math.cos((n * Math.PI) / 2), y + 3.4 * Math.sin((n * Math.PI) / 2), 3.2, colour))
      .join('') +
    circle(x, y, 2, '#ffffff');
  // Middles of the corner flowers, which are also the corners of the dotted line. With a size of
  // 116 and an inset of 12 they are 21 and 95, and the fine lines run at 17 and 25, 4 to either
  // side.
  const [near, far] = [inset + 9, size - inset - 9];
  // Dashes of 0.1 with round caps of width 3 show as dots. The flowers come last, because their
  // pale discs hide the corners of the lines.
  return (
    ring(inset + 5, 1.5, { 'stroke-opacity': 0.7 }) +
    ring(inset + 13, 1.5, { 'stroke-opacity': 0.7 }) +
    ring(near, 3, { 'stroke-dasharray': '0.1 6', 'stroke-linecap': 'round' }) +
    [near, far].flatMap((x) => [flower(x, near), flower(x, far)]).join('')
  );
};

/** A document as large as its words need, in a frame of wood or metal. */
export const certificate = (paper: string, colour: string, frame: string): Recipe => {
  const [size, wide] = [116, 11];
  return picture(
    size,
    size,
    () =>
      rect(0, 5, size, size - 5, '#1e0d16', 10, { 'fill-opacity': 0.3 }) +
      rect(0, 0, size, size - 4, shade(frame, 0.45), 10) +
      faced(frame, 'across', (fill) => rect(1.5, 1.5, size - 3, size - 7, fill, 9)) +
      rect(wide - 2, wide - 2, size - 2 * wide + 4, size - 2 * wide, shade(frame, 0.5), 5) +
      rect(wide, wide, size - 2 * wide, size - 2 * wide - 4, paper, 4) +
      at(0, -2, print(size, wide + 1, colour)),
    { grid: inner(size, size, 40) },
  );
};
