import { palette } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { greenery } from '../city/greenery.ts';
import { SLOPE } from '../paint/iso.ts';
import { mansion } from '../city/mansion.ts';
import { publicHouses } from '../city/publicHouses.ts';
import { shopBottom, shopRoof } from '../city/shops.ts';
import { ONE } from '../city/site.ts';
import { at, ellipse, type Svg } from '../paint/svg.ts';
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

const lined = (drawing: Svg): Svg => contour(drawing, 3, 3) + drawing;

/** As it opens in the city, with its sign large enough for a list. */
function shop(type: number): Svg {
  const house = { type, size: 1, side: 102, ground: 55, storey: 0, sign: { size: 1.2, top: 115 } };
  const drawing = shopBottom(house) + at(0, -house.ground, shopRoof(house));
  return standing(house.side, contour(drawing, 4.5, 4) + drawing);
}

/** How much larger than in the city each thing of a garden is, so that all fill their picture. */
const GROWN: Record<number, number> = {
  4001: 2.05,
  4002: 2.25,
  4003: 3.1,
  4004: 3.1,
  4005: 3.2,
  4006: 3.8,
  4007: 2.3,
  4008: 3.2,
  4009: 2.8,
  4010: 3.2,
  4011: 2.1,
  4012: 2.8,
};

/** On a small round lawn of its own. */
function plant(type: number): Svg {
  const [x, y] = [WIDTH / 2, 134];
  const thing = at(x, y, greenery[type](), GROWN[type] ?? 2.4);
  return (
    ellipse(x, y + 9, 76, 38, '#8a6a42') +
    ellipse(x, y + 3, 76, 38, '#5fae45') +
    ellipse(x, y, 74, 36, palette.grass) +
    ellipse(x - 10, y - 6, 56, 24, '#ffffff', { 'fill-opacity': 0.16 }) +
    contour(thing, 3.5, 3) +
    thing
  );
}

/** Shops, and all else that the lists of buildings show beside the public ones. */
export const shopIcons = pictures('ShopIcons', icons(typesOf('BuildingShop', 'ShopType'), shop), {
  soft: true,
  scale: 1.5,
});

export const otherIcons = pictures(
  'BuildingIcons',
  {
    ...icons(typesOf('BuildingEnvironment', 'TypeId'), plant),
    ...icons(
      typesOf('BuildingSize', 'Type').filter((type) => type > 5000 && type <= 6000),
      (type) => lined(standing(ONE, mansion(type))),
    ),
    ...icons(typesOf('BoursePrivilegeBuilding', 'BuildingId'), (type) => {
      const { side, draw } = publicHouses[type];
      return lined(standing(side, draw()));
    }),
  },
  { soft: true, scale: 1.5 },
);
