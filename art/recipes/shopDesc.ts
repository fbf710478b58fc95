import { palette, shade } from '../paint/colour.ts';
import { path, rect } from '../paint/svg.ts';
import { picture, pictures } from '../recipe.ts';

const SIDE = 64;
const ROUND = 18;
/** Where an addition comes from, how far it reaches, and the ground beyond. */
const AREAS = [palette.yellow, '#bfe3f5', palette.track];

/** Left corners are drawn; the right ones show them mirrored. */
const shapes = [
  `M${SIDE - 1} 1 V${SIDE - 1} H1 V${ROUND} Q1 1 ${ROUND} 1 Z`,
  `M1 1 H${SIDE - 1} V${SIDE - 1} H1 Z`,
  `M1 1 H${SIDE - 1} V${SIDE - 1} H${ROUND} Q1 ${SIDE - 1} 1 ${SIDE - ROUND} Z`,
];

/** Cells of the pictures that explain additions: the area, then the place in the grid. */
export const additionCells = pictures(
  'FShopDesc',
  Object.fromEntries(
    AREAS.flatMap((colour, area) =>
      shapes.map((shape, place) => [
        `FShopDesc_${area}${place}_png`,
        picture(
          SIDE,
          SIDE,
          () =>
            path(shape, colour, { stroke: '#ffffff', 'stroke-width': 2 }) +
            (area === 0 ? rect(8, 8, SIDE - 16, 10, shade(colour, 1.5), 5) : ''),
        ),
      ]),
    ),
  ),
  { gray: false },
);
