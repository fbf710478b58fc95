import { cityGround } from '../city/cityGround.ts';
import { townGround } from '../city/townGround.ts';
import type { Landscape } from '../paint/landscape.ts';
import { at, blurred } from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';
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

/** So much more of the land is drawn on every side, for the blur to take in. */
const MARGIN = 64;

const fromAfar = (width: number, height: number, ground: () => Landscape): Recipe => {
  const [wide, high] = [width + 2 * MARGIN, height + 2 * MARGIN];
  const draw = () => blurred(at(MARGIN, MARGIN, ground().within(-MARGIN, -MARGIN, wide, high)), 14);
  return picture(wide, high, draw, { alone: true });
};

/** Each ground as a whole, small and soft: it is there before any of the pictures above, and stands in for them. */
export const groundFromAfar = pictures(
  'GroundFromAfar',
  { City_afar_jpg: fromAfar(4908, 3272, cityGround), Town_afar_jpg: fromAfar(5680, 4266, townGround) },
  { scale: 1 / 12, scenery: true },
);
