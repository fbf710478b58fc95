import { cityGround } from '../paint/cityGround.ts';
import { townGround } from '../paint/townGround.ts';
import { pictures, type Recipe } from '../recipe.ts';
import { groundTiles, once } from '../tiles.ts';

export const cityGroundPictures = pictures(
  'CityGround',
  groundTiles(once(cityGround), (row, column) => `City_${row}_${column}_png`, 4, 12, {
    step: [409, 818],
    size: [178, 356],
    shown: [2.306, 2.3],
  }),
  { scale: 2, gray: false, scenery: true },
);

const townTiles = groundTiles(once(townGround), (row, column) => `Town_${row}_${column}_png`, 6, 16, {
  step: [355, 711],
  size: [142, 285],
  shown: [2.508, 2.498],
});

/** The same ground under the names by which other editions ask for it. */
const edition = (prefix: string, told?: [number, number]): Record<string, Recipe> =>
  Object.fromEntries(Object.entries(townTiles).map(([key, tile]) => [key.replace('Town', prefix), { ...tile, told }]));

export const townGroundPictures = pictures(
  'TownGround',
  { ...townTiles, ...edition('Town1'), ...edition('Town2', [270, 540]) },
  { scale: 2, gray: false, scenery: true },
);
