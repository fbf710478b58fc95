import { sleepingCity } from '../paint/sleepingCity.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [750, 1750];

/** What celebrations stand above. */
export const night = pictures(
  'FNight',
  { FNight_City_jpg: picture(WIDTH, HEIGHT, () => sleepingCity(WIDTH, HEIGHT), { alone: true }) },
  { scale: 1, gray: false },
);
