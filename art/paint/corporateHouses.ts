// The buildings in which a company is at home, and those that a listing on the bourse allows it.
import * as civic from './civic.ts';
import { grown, middle, plan, walls } from './civic.ts';
import { shade } from './colour.ts';
import { block, curtain, planter, standing, storeys } from './house.ts';
import { icon } from './icon.ts';
import { shadow } from './iso.ts';
import { fountain, lamp } from './parkThings.ts';
import { both, deck, doorway, green, hall, ONE, sign, site, SLAB, statue } from './site.ts';
import type { Svg } from './svg.ts';

/**
 * Shared by all the buildings below, as trim, roof or flag, so a change here recolours every one
 * of them.
 */
const gold = '#f2c14e';

/**
 * The wing starts at 98, just where the tower ends (18 + 80), so the two halls touch. Heights are
 * sums kept by hand: a hall given no base stands at 4, so the tower's deck lies at 4 + 112 = 116
 * and the wing's at 4 + 52 = 56. Change a hall's height and its deck must move with it, as must
 * the sign at 118.
 */
function companyBuilding(): Svg {
  const [tower, wing] = [plan(18, 76, 80, 80), plan(98, 88, 60, 68)];
  return site(ONE, 'paving', [
    hall(tower, 112, '#4f9bd9', curtain(5, { pitch: 16, line: '#eef6fc', seed: 4 })),
    deck(tower, 116, '#f6fafd', '#bfdcf2'),
    sign(...middle(tower), 118, 17, '#3f86cc', 'briefcase'),
    hall(
      wing,
      52,
      '#f3f6f8',
      both(
        storeys(2, { pitch: 19, ledge: '#4f9bd9' }),
        walls(doorway('#3f86cc'), () => ''),
      ),
    ),
    deck(wing, 56, '#4f9bd9', '#a9dd8c'),
    green(...middle(wing), 'cherry', 34, 58),
    ...[civic.flag(24, 30, SLAB, 50, '#3aa0e8'), civic.flag(44, 30, SLAB, 50, gold)],
    ...[planter(70, 16, SLAB, 50, 8, '#f0647a'), green(156, 24, 'linden', 46), lamp(140, 60)],
  ]);
}

/**
 * Three bodies stacked by absolute heights, each plan lying within the one below. The podium ends
 * at 4 + 32 = 36, the tower stands at 38 and ends at 38 + 92 = 130, and the crown stands at 132
 * and ends at 152, where the hipped roof sits. Raising one body means raising every number above
 * it.
 */
function headquarters(): Svg {
  const [podium, tower, crown] = [plan(16, 62, 142, 98), plan(46, 76, 82, 76), plan(62, 90, 50, 48)];
  return site(ONE, 'plaza', [
    hall(
      podium,
      32,
      '#f5ecd8',
      both(
        storeys(1, { pitch: 20, tall: 0.6 }),
        walls(doorway(gold), () => ''),
      ),
    ),
    deck(podium, 36, gold, '#efe4cd'),
    hall(tower, 92, '#2f5f9e', curtain(5, { pitch: 14, line: gold, seed: 8 }), 38),
    deck(tower, 130, gold, '#dcebf7'),
    hall(crown, 20, '#2f5f9e', curtain(1, { pitch: 12, line: gold, seed: 2 }), 132),
    civic.hipRoof(grown(crown, 3), 152, 24, gold),
    standing(87, 28, SLAB, 18, 44, fountain(20)),
    ...[statue(24, 26, 'crown'), green(156, 22, 'fir', 42), civic.flag(132, 40, SLAB, 52, '#f0425c')],
  ]);
}

/** A hall behind columns; the higher the board, the higher the tower on it, and what the board deals in stands on top. */
const listedHouse = (floors: number, colour: string, emblem: string) => (): Svg => {
  // The slab ends at 46 + 8 = 54, which is both the tower's base and the start of the sum for its
  // top. With 4 floors the tower is 56 high, its deck lies at 110 and the emblem stands at 113.
  // The emblem is 82 wide and drawn from -41, which centres it.
  const [base, tower] = [plan(22, 62, 130, 94), plan(46, 78, 82, 68)];
  const top = 54 + 14 * floors;
  return site(ONE, 'plaza', [
    civic.steps(plan(40, 24, 94, 18), 8),
    hall(
      base,
      42,
      '#fff1d8',
      both(
        storeys(1, { pitch: 21, tall: 0.6 }),
        walls(doorway(shade(colour, 0.8)), () => ''),
      ),
    ),
    ...civic.colonnade([34, 50], 106, 6, SLAB, 4, 42, '#ffffff'),
    block({ ...plan(18, 42, 138, 118), base: 46, height: 8, colour: gold, roof: shade(colour, 1.2) }),
    hall(tower, 14 * floors, colour, curtain(floors, { pitch: 15, line: '#ffffff', seed: floors }), 54),
    deck(tower, top, gold, shade(colour, 1.5)),
    standing(...middle(tower), top + 3, 26, 74, shadow(6, 0, 34, 14, 0.34) + icon(emblem, -41, -72, 82)),
    ...[statue(18, 18, 'ox'), green(160, 16, 'fir', 40)],
  ]);
};

/**
 * Holds functions rather than pictures, so loading the table paints nothing. Any number not listed
 * yields undefined at run time.
 */
export const corporateHouses: Record<number, { side: number; draw: () => Svg }> = {
  2071: { side: ONE, draw: companyBuilding },
  2072: { side: ONE, draw: headquarters },
  2901: { side: ONE, draw: listedHouse(1, '#e8485c', 'shopping-bags') },
  2902: { side: ONE, draw: listedHouse(2, '#ff9a2e', 'hamburger') },
  2903: { side: ONE, draw: listedHouse(3, '#8f72d8', 'gem-stone') },
  2904: { side: ONE, draw: listedHouse(4, '#2fae74', 'ferris-wheel') },
};
