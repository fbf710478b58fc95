import { palette } from '../paint/colour.ts';
import { greenery } from '../paint/greenery.ts';
import { block } from '../paint/house.ts';
import { badge } from '../paint/icon.ts';
import { SLOPE } from '../paint/iso.ts';
import { mansion } from '../paint/mansion.ts';
import { publicHouses } from '../paint/publicHouses.ts';
import { shopBottom, shopRoof, shopStorey, signFoot } from '../paint/shops.ts';
import { ONE } from '../paint/site.ts';
import { at, ellipse, type Svg } from '../paint/svg.ts';
import { trades } from '../paint/trades.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
import { table } from '../tables.ts';

const [WIDTH, HEIGHT] = [161, 184];

const scaleOf = (side: number): number => (WIDTH - 4) / (2 * side);

/** A drawing whose ground is `side` long and begins at the origin, standing on the picture's lower edge. */
const standing = (side: number, drawing: Svg): Svg => {
  const scale = scaleOf(side);
  return at(2, HEIGHT - 6 - side * SLOPE * scale, drawing, scale);
};

const icons = (
  types: readonly number[],
  draw: (type: number, place: number, all: readonly number[]) => Svg,
): Record<string, Recipe> =>
  Object.fromEntries(
    types.map((type, n) => [`Building_${type}_png`, picture(WIDTH, HEIGHT, () => draw(type, n, types))]),
  );

const typesOf = (name: string, column: string): number[] => table(name).map((row) => Number(row[column]));

/** The later a trade is opened, the larger its houses; two neighbours never have the same. */
const HOUSES = [
  { size: 1, side: 102, ground: 48, storey: 28, storeys: 0, sign: 84 },
  { size: 2, side: 124, ground: 52, storey: 31, storeys: 1, sign: 76 },
  { size: 1, side: 102, ground: 46, storey: 26, storeys: 1, sign: 70 },
  { size: 3, side: 150, ground: 54, storey: 29, storeys: 2, sign: 60 },
];

/** In a list the sign on the roof is too small to tell shops apart, so what is sold there stands on it, large. */
function shop(type: number, place: number, all: readonly number[]): Svg {
  const { storeys, sign, ...form } = HOUSES[Math.floor((place / all.length) * (HOUSES.length - 1)) + (place % 2)];
  const house = { type, ...form };
  const top = house.ground + storeys * house.storey;
  const floors = Array.from({ length: storeys }, (_, n) => at(0, -house.ground - n * house.storey, shopStorey(house)));
  const [x, y] = signFoot(house);
  const scale = scaleOf(house.side);
  const size = sign / scale;
  return standing(
    house.side,
    shopBottom(house) +
      floors.join('') +
      at(0, -top, shopRoof(house) + ellipse(x, y, size * 0.42, size * 0.16, '#1c2a36', { 'fill-opacity': 0.28 })) +
      at(x - size / 2, y - top - size * 0.94, badge(trades[type].sign, 0, 0, 32), size / 32),
  );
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
