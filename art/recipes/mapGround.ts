import { cityGround } from '../city/cityGround.ts';
import { townGround } from '../city/townGround.ts';
import { pictures } from '../recipe.ts';
import { groundTiles, once } from '../tiles.ts';

export const cityGroundPictures = pictures(
  'CityGround',
  groundTiles(once(cityGround), (row, column) => `City_${row}_${column}_png`, 4, 12, {
    step: [409, 818],
    size: [410, 820],
  }),
  { scale: 0.84, scenery: true },
);

export const townGroundPictures = pictures(
  'TownGround',
  groundTiles(once(townGround), (row, column) => `Town_${row}_${column}_png`, 6, 16, {
    step: [355, 711],
    size: [360, 715],
  }),
  { scale: 0.8, scenery: true },
);
