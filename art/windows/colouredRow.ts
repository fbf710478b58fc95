import { picture, type Recipe } from '../recipe.ts';
import { shade } from '../paint/colour.ts';
import { faced } from '../paint/sceneParts.ts';
import { rect } from '../paint/svg.ts';

/** A row's ground in strong colour, lit from above, of any height. In greys it takes a tint. */
export const colouredRow = (colour: string): Recipe =>
  picture(
    150,
    120,
    () =>
      rect(0, 0, 150, 120, shade(colour, 0.42), 24) +
      rect(3, 3, 144, 108, shade(colour, 1.7), 21) +
      faced(colour, 'down', (fill) => rect(3, 6, 144, 105, fill, 20), 0.74),
    { grid: [30, 30, 90, 56] },
  );
