import { gableRoof, plan } from '../city/civic.ts';
import { palette } from '../paint/colour.ts';
import { block, standing } from '../city/house.ts';
import { onGround, project, SLOPE } from '../paint/iso.ts';
import { tree } from '../city/plants.ts';
import { shopBottom, shopRoof, shopStorey } from '../city/shops.ts';
import { stacked, type Solid } from '../paint/stack.ts';
import { at, polygon, rect, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

/** The blocks lie side by side, so wide; what stands on them may be higher. */
const WIDTH = 68;
const SIDE = 100;
const KERB = 12;
const LOWEST = (WIDTH / 2) * SLOPE + (KERB * WIDTH) / (2 * SIDE);

const cell = (height: number, draw: () => Svg, over = ''): Recipe =>
  picture(WIDTH, height, () => at(0, height - LOWEST, draw(), WIDTH / (2 * SIDE)) + over);

const pavement = (): Svg =>
  block({ column: 0, row: 0, width: SIDE, depth: SIDE, base: -KERB, height: KERB, colour: '#c3cfd8', roof: '#e4e9ec' })
    .draw;

/** The café stands for every shop. */
function shop(): Svg {
  const cafe = { type: 1001, size: 1, side: SIDE, ground: 48, storey: 34 };
  const storey = at(0, -cafe.ground, shopStorey(cafe));
  return pavement() + shopBottom(cafe) + storey + at(0, -cafe.ground - cafe.storey, shopRoof(cafe));
}

const lawn = (colour: string): Svg => pavement() + onGround(0, SIDE, 0, rect(7, 7, SIDE - 14, SIDE - 14, colour, 8));

const green = (column: number, row: number, size: number): Solid =>
  standing(column, row, 0, 5, size, tree('linden', size));

/** People who shop nearby live here. */
const home = (ground: string, roof: string): Svg =>
  lawn(ground) +
  stacked([
    block({ ...plan(34, 28, 42, 40), base: 0, height: 24, colour: '#fbf1e0' }),
    gableRoof(plan(30, 24, 50, 48), 24, 22, roof, true, '#fbf1e0'),
    green(16, 66, 40),
  ]);

const park = (ground: string): Svg => lawn(ground) + stacked([green(50, 78, 46), green(22, 50, 46), green(66, 34, 54)]);

/** The corners, the houses between them, and the open ground around those. */
const quarter = (ground: string, roof: string): Recipe[] => {
  const corner = cell(64, () => park(ground));
  return [corner, cell(64, () => home(ground, roof)), corner, cell(64, () => lawn(ground))];
};
/** Before its door lies a plate for the word that says whose it is. */
const marked = cell(92, shop, rect(8, 66, 52, 25, '#ffffff', 12.5) + rect(10, 68, 48, 21, palette.yellow, 10.5));

/** Where an addition comes from, how far it reaches, and the ground beyond. */
const areas = [[marked, marked, marked], quarter(palette.grass, '#3fa86b'), quarter('#ecd9a6', '#e08a55')];

/** Lies on the ground and points to the upper right: the city goes on there. */
const onwards = (): Svg =>
  at(
    2,
    20,
    polygon(
      [
        [8, 0],
        [18, 0],
        [18, 16],
        [26, 16],
        [13, 34],
        [0, 16],
        [8, 16],
      ].map(([column, row]) => project(column, row)),
      '#9cc7de',
    ),
  );

/** Cells of the pictures that explain additions: the area, then the place in the grid. */
export const additionCells = pictures(
  'FShopDesc',
  {
    ...Object.fromEntries(
      areas.flatMap((places, area) => places.map((recipe, place) => [`FShopDesc_${area}${place}_png`, recipe])),
    ),
    FShopDesc_Onwards_png: picture(52, 36, onwards),
  },
  { scale: 4 },
);
