import { picture, type Recipe } from '../recipe.ts';
import { shade } from './colour.ts';
import { gradient, rect } from './svg.ts';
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
