import { city, cityDecorations, cityStreets } from '../../src/core/platform/mapLayout.ts';
import type { Place } from './gardens.ts';
import { Landscape } from '../paint/landscape.ts';
import { planStreets, unproject } from './streetPlan.ts';
import { asphalt, Streets } from './streets.ts';
import { type Patch, sunlight } from './sunlight.ts';
import { rect } from '../paint/svg.ts';

/** Size of the pattern in which the city repeats. */
export const CITY: readonly [width: number, height: number] = [4908, 3272];

/** Where the sun lies on the city, and where the shade of clouds. */
const patches: readonly Patch[] = [
  [520, 420, 620, true],
  [1500, 1040, 560, false],
  [2380, 360, 640, true],
  [3300, 980, 600, false],
  [4240, 420, 600, true],
  [480, 1900, 600, false],
  [1700, 2260, 640, true],
  [2760, 1880, 560, false],
  [3500, 2420, 620, true],
  [4500, 1700, 560, false],
  [900, 2900, 560, true],
  [2500, 2960, 560, false],
];

/** Everything under the blocks of the city: streets, canal, pavements and gardens. It repeats without a seam. */
export function cityGround(): Landscape {
  const land = new Landscape(CITY);
  land.lay(0, [0, 0, ...CITY], rect(-1, -1, CITY[0] + 2, CITY[1] + 2, asphalt));
  new Streets(
    land,
    planStreets(city, cityStreets, CITY),
    12,
    placesOf(/^Lotus/),
    placesOf(/^(Tree|StreetLight|Semaphore)/),
  ).draw();
  sunlight(land, patches);
  return land;
}

/** Where the map puts such things, on the ground plan and in the pattern's repeats. */
const placesOf = (names: RegExp): Place[] =>
  cityDecorations
    .filter(([, , name]) => names.test(name))
    .flatMap(([x, y]) =>
      [-1, 0, 1].flatMap((right) => [-1, 0, 1].map((down) => unproject(x + right * CITY[0], y + down * CITY[1]))),
    );
