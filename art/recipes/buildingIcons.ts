import { palette } from '../paint/colour.ts';
import { greenery } from '../paint/greenery.ts';
import { block } from '../paint/house.ts';
import { icon } from '../paint/icon.ts';
import { SLOPE } from '../paint/iso.ts';
import { mansion } from '../paint/mansion.ts';
import { publicHouses } from '../paint/publicHouses.ts';
import { shopBottom, shopRoof, shopStorey } from '../paint/shops.ts';
import { ONE } from '../paint/site.ts';
import { at, circle, type Svg } from '../paint/svg.ts';
import { trades } from '../paint/trades.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
import { table } from '../tables.ts';

const [WIDTH, HEIGHT] = [161, 184];

/** A drawing whose ground is `side` long and begins at the origin, standing on the picture's lower edge. */
const standing = (side: number, drawing: Svg): Svg => {
  const scale = (WIDTH - 4) / (2 * side);
  return at(2, HEIGHT - 6 - side * SLOPE * scale, drawing, scale);
};

const icons = (types: readonly number[], draw: (type: number) => Svg): Record<string, Recipe> =>
  Object.fromEntries(types.map((type) => [`Building_${type}_png`, picture(WIDTH, HEIGHT, () => draw(type))]));

const typesOf = (name: string, column: string): number[] => table(name).map((row) => Number(row[column]));

/** In a list the sign on the roof is too small to tell shops apart, so it stands large before the house. */
function shop(type: number): Svg {
  const house = { type, size: 1, side: 102, ground: 48, storey: 28 };
  const { sign, awning } = trades[type];
  const plate = circle(122, 142, 38, awning[1]) + circle(122, 142, 34, '#ffffff') + icon(sign, 96, 116, 52);
  const floors = [0, 1].map((n) => at(0, -house.ground - n * house.storey, shopStorey(house)));
  const roof = at(0, -house.ground - floors.length * house.storey, shopRoof(house));
  return standing(house.side, shopBottom(house) + floors.join('') + roof) + plate;
}

const lawn = (side: number): Svg =>
  block({ column: 0, row: 0, width: side, depth: side, base: -5, height: 5, colour: '#b08a5a', roof: palette.grass })
    .draw;

/** Shops, and all else that the lists of buildings show beside the public ones. */
export const shopIcons = pictures('ShopIcons', icons(typesOf('BuildingShop', 'ShopType'), shop), {
  soft: true,
  scale: 1.5,
});

export const otherIcons = pictures(
  'BuildingIcons',
  {
    ...icons(
      typesOf('BuildingEnvironment', 'TypeId'),
      (type) => at(0, -8, standing(100, lawn(100))) + at(WIDTH / 2, 126, greenery[type](), 1.9),
    ),
    ...icons(
      typesOf('BuildingSize', 'Type').filter((type) => type > 5000 && type <= 6000),
      (type) => standing(ONE, mansion(type)),
    ),
    ...icons(typesOf('BoursePrivilegeBuilding', 'BuildingId'), (type) => {
      const { side, draw } = publicHouses[type];
      return standing(side, draw());
    }),
  },
  { soft: true, scale: 1.5 },
);
