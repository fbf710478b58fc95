import { picture, type Recipe } from '../recipe.ts';
import { shade } from './colour.ts';
import { beams, shine } from './places.ts';
import { blurred, circle, clipped, gradient, rect, type Svg } from './svg.ts';
import { inner } from './widgets.ts';

// A jeweller's case for what the player has earned: velvet in a gilded frame.

const VELVET = '#b02a63';
const GILT = '#f2b338';

/** The case itself, as large as its window likes. */
export const medalCase = (): Recipe => {
  const size = 120;
  return picture(
    size,
    size,
    () => {
      const gilt = gradient([
        [0, '#ffe9a0'],
        [0.4, GILT],
        [1, '#a8620f'],
      ]);
      return (
        gilt.define +
        rect(0, 0, size, size, '#7a3f0c', 18) +
        rect(1, 0, size - 2, size - 2, gilt.fill, 18) +
        rect(8, 8, size - 16, size - 16, '#4a0c2c', 12) +
        rect(9, 13, size - 18, size - 23, shade(VELVET, 0.74), 11)
      );
    },
    { grid: inner(size, size, 30) },
  );
};

interface Compartment {
  width: number;
  height: number;
  /** The middle of the medal. */
  medal: readonly [x: number, y: number];
}

/** One medal's place, sunk into the velvet: in the light once the medal lies there, and dim before. */
export const compartment = ({ width, height, medal: [x, y] }: Compartment, isLit: boolean): Recipe =>
  picture(width, height, () => {
    const colour = isLit ? '#c22a63' : '#b02460';
    const velvet = gradient(
      [
        [0, shade(colour, 1.2)],
        [1, shade(colour, 0.62)],
      ],
      'across',
    );
    const hollow: Svg = rect(4, 4, width - 8, height - 8, 'none', 16, { stroke: '#2c0519', 'stroke-width': 10 });
    return (
      velvet.define +
      rect(0, 0, width, height, isLit ? '#ffd873' : '#e58fb3', 18) +
      rect(0, 0, width, height - 3, '#430a28', 18) +
      clipped(
        rect(3, 3, width - 6, height - 7, '#000', 15),
        rect(0, 0, width, height, velvet.fill) +
          (isLit ? beams([x, y], width, 18, '#ffd9a0', 0.2) + shine(x, y, 124, '#ffdf8a', 0.85) : '') +
          circle(x, y + 4, 74, '#2c0519', { 'fill-opacity': isLit ? 0.12 : 0.2 }) +
          blurred(hollow, 6),
      )
    );
  });

/** A small plate of brass with a screw at either end, for a name. */
export const nameplate = (): Recipe =>
  picture(
    96,
    44,
    () => {
      const face = gradient([
        [0, '#fff3c0'],
        [0.5, '#f7c95a'],
        [1, '#d9962c'],
      ]);
      const screw = (x: number): Svg =>
        circle(x, 21, 4, '#9a5e14') + circle(x - 0.5, 20.5, 3.2, '#fbe4a4') + rect(x - 3, 20, 5, 1.4, '#9a5e14');
      return (
        face.define +
        rect(0, 3, 96, 41, '#2c0519', 11, { 'fill-opacity': 0.4 }) +
        rect(0, 0, 96, 41, '#8a4d0e', 11) +
        rect(2, 2, 92, 36, face.fill, 9) +
        rect(8, 4, 80, 2, '#ffffff', 1, { 'fill-opacity': 0.7 }) +
        screw(11) +
        screw(85)
      );
    },
    { grid: [20, 14, 56, 16] },
  );
