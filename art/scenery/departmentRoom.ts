import { mix, shade } from '../paint/colour.ts';
import { hosts } from '../people/presenters.ts';
import { icon } from '../paint/icon.ts';
import { person } from '../people/person.ts';
import { outskirts } from '../city/outskirts.ts';
import { at, clipped, ellipse, gradient, polygon, rect, type Svg, times } from '../paint/svg.ts';

const WIDTH = 658;
/** The whole office, or a low strip of it, with how high its desk stands and how large who sits there. */
const SIZES = {
  whole: { height: 450, desk: 318, size: 0.84 },
  low: { height: 234, desk: 196, size: 0.52 },
};

/** Desk and shelf have a line in a deep shade of the room. */
const lineOf = (colour: string) => ({ stroke: mix(shade(colour, 0.3), '#2b1626', 0.5), 'stroke-width': 4 });

/** Two on the desk, and one on a shelf between them. */
const tools = (colour: string, desk: number, [left, right, above]: readonly string[]): Svg =>
  left
    ? rect(418, 270, 118, 14, '#f0b46a', 4, lineOf(colour)) +
      rect(422, 273, 110, 3.5, '#fff3d6', 2) +
      icon(above, 444, 206, 66) +
      ellipse(382, desk + 9, 50, 8, '#5a2e14', { 'fill-opacity': 0.3 }) +
      ellipse(590, desk + 9, 50, 8, '#5a2e14', { 'fill-opacity': 0.3 }) +
      icon(left, 328, desk - 88, 100) +
      icon(right, 536, desk - 88, 100)
    : '';

/** The office of a department: its head by the window, behind the desk with the tools of his trade. */
export function departmentRoom(
  host: keyof typeof hosts,
  colour: string,
  things: readonly string[],
  part: keyof typeof SIZES = 'whole',
): Svg {
  const { height, desk, size } = SIZES[part];
  const wall = gradient([
    [0, mix(colour, '#ffffff', 0.22)],
    [1, shade(colour, 0.66)],
  ]);
  const wood = gradient([
    [0, '#e9a25c'],
    [1, '#b76a33'],
  ]);
  const light = gradient(
    [
      [0, '#fffbe0', 0.55],
      [1, '#fffbe0', 0],
    ],
    'across',
  );
  const [{ top, who }, line] = [hosts[host], lineOf(colour)];
  return clipped(
    rect(0, 0, WIDTH, height, '#000000', 20),
    wall.define +
      wood.define +
      light.define +
      rect(0, 0, WIDTH, height, wall.fill) +
      times(9, (n) => rect(n * 82 + 4, 0, 36, height, '#ffffff', 0, { 'fill-opacity': 0.07 })) +
      // The window.
      rect(14, -20, 300, 304, shade(colour, 0.62), 20) +
      rect(14, -20, 300, 296, '#ffffff', 18) +
      clipped(rect(28, -8, 272, 272, '#000000', 10), at(28, -8, outskirts(560, 400), 0.69)) +
      rect(158, -8, 12, 272, '#ffffff') +
      polygon(
        [
          [28, -8],
          [120, -8],
          [28, 160],
        ],
        '#ffffff',
        { 'fill-opacity': 0.3 },
      ) +
      polygon(
        [
          [200, 0],
          [400, 0],
          [658, 330],
          [420, 338],
        ],
        light.fill,
      ) +
      at(168 - 180 * size, 12 - (top - 6) * size, person(who), size) +
      rect(-6, desk, WIDTH + 12, height, wood.fill, 0, line) +
      rect(-6, desk, WIDTH + 12, 20, '#ffcb8a', 0, line) +
      rect(0, desk + 3, WIDTH, 4, '#fff3d6') +
      rect(0, desk + 20, WIDTH, 9, '#7d4320', 0, { 'fill-opacity': 0.4 }) +
      (part === 'whole' ? tools(colour, desk, things) : ''),
  );
}
