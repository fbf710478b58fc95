import { palette, shade } from '../paint/colour.ts';
import { circle, path, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const SIDE = 64;
const ROUND = 18;
const PAVEMENT = '#dfe7ec';
/** Where an addition comes from, how far it reaches, and the ground beyond. */
const AREAS = [palette.yellow, palette.grass, '#e3cf9b'];

/** Left corners are drawn; the right ones show them mirrored. */
const shapes = [
  `M${SIDE} 0 V${SIDE} H0 V${ROUND} Q0 0 ${ROUND} 0 Z`,
  `M0 0 H${SIDE} V${SIDE} H0 Z`,
  `M0 0 H${SIDE} V${SIDE} H${ROUND} Q0 ${SIDE} 0 ${SIDE - ROUND} Z`,
];

/** A block of the city from above, between its pavements. */
const block = (colour: string): Svg =>
  rect(5, 5, SIDE - 10, SIDE - 10, shade(colour, 0.86), 9) + rect(5, 5, SIDE - 10, SIDE - 14, colour, 9);

const tree = (x: number, y: number): Svg => circle(x, y + 1, 6, '#6fb04c') + circle(x, y - 1, 6, '#7fc25a');

const furniture = [
  rect(9, 9, SIDE - 18, 9, palette.card, 4) + [17, 33].map((x) => rect(x, 9, 8, 9, palette.red)).join(''),
  tree(16, 46) + tree(47, 17),
  '',
];

/** Cells of the pictures that explain additions: the area, then the place in the grid. */
export const additionCells = pictures(
  'FShopDesc',
  Object.fromEntries(
    AREAS.flatMap((colour, area) =>
      shapes.map((shape, place) => [
        `FShopDesc_${area}${place}_png`,
        picture(SIDE, SIDE, () => path(shape, PAVEMENT) + block(colour) + furniture[area]),
      ]),
    ),
  ),
  { gray: false },
);
