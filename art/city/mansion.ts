/*
 * Draws a house with a columned porch on a small lawn, and derives its height, storeys, roof
 * colour and crown from the type alone, so the same type asks for the same house. The heights of
 * roofs, columns and crown all hang on one wall height.
 */
import { grown, middle, plan, walls } from './civic.ts';
import { block, planter, storeys } from './house.ts';
import { both, doorway, green, hall, shrub, site, SLAB, ONE } from './site.ts';
import { rect, type Svg } from '../paint/svg.ts';
import * as civic from './civic.ts';

const white = '#ffffff';

const ranks = ['#4a90c4', '#58a089', '#e08a5a', '#9a7be0', '#c96c7c', '#3fa9b8', '#d9a93f', '#5a6ab8'];

/** The residence that comes with a public office; the higher the office, the grander. */
export function mansion(type: number): Svg {
  // Types 1 to 10 become ranks 0 to 9, and 11 starts again at 0. The type must be at least 1: for
  // 0 the remainder is -1, which finds no roof colour.
  const rank = (type - 1) % 10;
  // Eight colours serve ten ranks, so ranks 8 and 9 reuse the first two.
  const roof = ranks[rank % ranks.length];
  const [main, porch] = [plan(22, 70, 130, 80), plan(60, 52, 54, 18)];
  // Grows by 14 at every third rank: 48, 62, 76, then 90 for rank 9. From 62 on the front has
  // three storeys.
  const high = 48 + Math.floor(rank / 3) * 14;
  const [c, r] = middle(main);
  return site(
    ONE,
    'lawn',
    [
      hall(
        main,
        high,
        '#fbf4e6',
        both(
          storeys(high > 60 ? 3 : 2, { pitch: 21, ledge: white, seed: type }),
          walls(doorway(), () => ''),
        ),
      ),
      block({ ...grown(main, 4), base: SLAB + high, height: 5, colour: white }),
      civic.hipRoof(grown(main, 4), SLAB + high + 5, 26, roof, 0.62),
      civic.steps(plan(62, 32, 50, 18), 7),
      block({ ...porch, base: SLAB, height: 6, colour: '#efe4cd' }),
      ...civic.colonnade([64, 56], 46, 4, 10, 2.8, high - 14),
      civic.gableRoof(plan(56, 48, 62, 24), SLAB + high - 6, 20, roof, true, '#fbf4e6', 'star'),
      ...(rank % 2
        ? [
            civic.drum(c, r, SLAB + high + 30, 15, 12, '#fbf4e6', { windows: 7 }),
            civic.dome(c, r, SLAB + high + 42, 15, roof),
          ]
        : [civic.flag(c, r, SLAB + high + 28, 34, '#f0425c')]),
      ...[
        green(16, 24, 'fir', 40),
        green(158, 24, 'fir', 40),
        green(16, 158, 'plane', 52),
        green(162, 100, 'linden', 48),
      ],
      ...[
        planter(22, 12, SLAB, 44, 8, '#f0647a'),
        planter(108, 12, SLAB, 44, 8, '#ffc53d'),
        shrub(36, 52, 14, '#ffffff'),
        shrub(138, 52, 14, '#ffffff'),
      ],
    ],
    rect(78, 110, 18, 64, '#f1e6cb'),
  );
}
