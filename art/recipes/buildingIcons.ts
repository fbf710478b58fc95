import { palette } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { greenery } from '../paint/greenery.ts';
import { block } from '../paint/house.ts';
import { SLOPE } from '../paint/iso.ts';
import { mansion } from '../paint/mansion.ts';
import { publicHouses } from '../paint/publicHouses.ts';
import { shopBottom, shopRoof } from '../paint/shops.ts';
import { ONE } from '../paint/site.ts';
import { at, type Svg } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
import { table } from '../tables.ts';

const [WIDTH, HEIGHT] = [161, 184];

const scaleOf = (side: number): number => (WIDTH - 4) / (2 * side);

/** A drawing whose ground is `side` long and begins at the origin, standing on the picture's lower edge. */
const standing = (side: number, drawing: Svg): Svg => {
  const scale = scaleOf(side);
  return at(2, HEIGHT - 6 - side * SLOPE * scale, drawing, scale);
};

const icons = (types: readonly number[], draw: (type: number) => Svg): Record<string, Recipe> =>
  Object.fromEntries(types.map((type) => [`Building_${type}_png`, picture(WIDTH, HEIGHT, () => draw(type))]));

const typesOf = (name: string, column: string): number[] => table(name).map((row) => Number(row[column]));

/** As it opens in the city, with its sign large enough for a list. */
function shop(type: number): Svg {
  const house = { type, size: 1, side: 102, ground: 44, storey: 0, sign: { size: 1.25, top: 126 } };
  const drawing = shopBottom(house) + at(0, -house.ground, shopRoof(house));
  return standing(house.side, contour(drawing, 4.5, 4) + drawing);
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
