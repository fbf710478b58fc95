import { city, cityDecorations, cityStreets } from '../../src/core/platform/mapLayout.ts';
import { Landscape } from './landscape.ts';
import { planStreets, unproject } from './streetPlan.ts';
import { asphalt, Streets } from './streets.ts';
import { rect } from './svg.ts';

/** Size of the pattern in which the city repeats. */
export const CITY: readonly [width: number, height: number] = [4908, 3272];

/** Everything under the blocks of the city: streets, canal, pavements and gardens. It repeats without a seam. */
export function cityGround(): Landscape {
  const land = new Landscape(CITY);
  land.lay(0, [0, 0, ...CITY], rect(-1, -1, CITY[0] + 2, CITY[1] + 2, asphalt));
  const lotus = cityDecorations
    .filter(([, , name]) => name.startsWith('Lotus'))
    .flatMap(([x, y]) =>
      [-1, 0, 1].flatMap((right) => [-1, 0, 1].map((down) => unproject(x + right * CITY[0], y + down * CITY[1]))),
    );
  new Streets(land, planStreets(city, cityStreets, CITY), true, lotus).draw();
  return land;
}
