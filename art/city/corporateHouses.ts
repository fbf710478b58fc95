// The buildings in which a company is at home, and those that a listing on the bourse allows it.
import * as civic from './civic.ts';
import { middle, plan, walls } from './civic.ts';
import { shade } from '../paint/colour.ts';
import { block, curtain, planter, standing, waterTank } from './house.ts';
import { fronted, mixedStoreys, visitors } from './townFronts.ts';
import { icon } from '../paint/icon.ts';
import { shadow } from '../paint/iso.ts';
import { headquarters } from './headquarters.ts';
import { towerStorey, towerTop, type Tower } from './cornerTower.ts';
import { fountain, lamp, parasol } from './parkThings.ts';
import { both, deck, doorway, green, hall, ONE, shrub, sign, site, SLAB, statue } from './site.ts';
import { at, times, type Svg } from '../paint/svg.ts';

const gold = '#f2c14e';

/** A round tower of glass upon a hall with its door towards the street. */
function companyBuilding(): Svg {
  // Hall and wing meet at column 114 without a gap, so a change to one width must move the other.
  const [hallway, wing] = [plan(14, 64, 100, 96), plan(114, 92, 46, 68)];
  const tower: Tower = { r: 54, colour: '#4f9bd9', accent: '#f6fafd', isGlass: true };
  // Four storeys of 16 make 64, and the glass tower starts at 53, just above the hall's deck.
  const [floors, storey, foot] = [4, 16, 53];
  const front = { colour: '#f3f6f8', trim: '#ffffff', goods: ['briefcase', 'laptop', 'bar-chart', 'potted-plant'] };
  const [c, r] = middle(hallway);
  // Storeys go on from the lowest up, each covering the joint below it, and the top piece follows
  // at 64.
  const round =
    times(floors, (n) => at(0, -n * storey, towerStorey(tower, storey))) + at(0, -floors * storey, towerTop(tower, 6));
  // What stands on a deck is placed 3 above the number the deck is given: 52 on the hall's 49, and
  // 41 on the wing's 38. The sign shares the tower's middle and sits at 53 + 64 + 11 = 128, near
  // its flat roof.
  return site(ONE, 'paving', [
    ...fronted(hallway, { ...front, accent: '#3f86cc', windows: [], door: 'left' }),
    deck(hallway, 49, '#4f9bd9', '#a9dd8c'),
    ...[green(24, 76, 'cherry', 26, 52), shrub(104, 74, 12, '#ff9fb8', 52)],
    standing(c, r, foot, 38, floors * storey + 20, round),
    sign(c, r, foot + floors * storey + 11, 17, '#3f86cc', 'briefcase'),
    hall(wing, 34, '#f3f6f8', mixedStoreys({ ...front, accent: '#f0647a' }, ['single'])),
    deck(wing, 38, gold, '#e9d3b0'),
    ...[parasol(126, 140, 41, '#3f86cc'), parasol(144, 108, 41, '#f0647a'), waterTank(148, 146, 41, 7)],
    ...visitors(71, [92, 44], [104, 30], [78, 16], [132, 78]),
    ...[civic.flag(20, 30, SLAB, 50, '#3aa0e8'), civic.flag(20, 14, SLAB, 50, gold)],
    ...[planter(100, 16, SLAB, 50, 8, '#f0647a'), green(142, 62, 'linden', 46), lamp(104, 44)],
    standing(60, 28, SLAB, 14, 36, fountain(16)),
  ]);
}

/** A hall behind columns; the higher the board, the higher the tower on it, and what the board deals in stands on top. */
const listedHouse = (floors: number, colour: string, emblem: string) => (): Svg => {
  // The base is kept 4 inside the gold slab at both sides and at the back. In front the slab comes
  // 20 further out, to row 42, and so covers the columns at row 50.
  const [base, tower] = [plan(22, 62, 130, 94), plan(46, 78, 82, 68)];
  // The slab fills 46 to 54, and each floor adds 14 to that, so four floors end at 110. The
  // tower's hall is given the same 54 as its base; the two must change together.
  const top = 54 + 14 * floors;
  // The number of floors also feeds the curtain wall's seed and the visitors' number, so houses of
  // different height differ in these as well. The emblem is 82 wide and starts at -41, which
  // centres it over the tower.
  return site(ONE, 'plaza', [
    civic.steps(plan(40, 24, 94, 18), 8),
    hall(
      base,
      42,
      '#fff1d8',
      both(
        mixedStoreys({ colour: '#fff1d8', trim: '#ffffff', accent: colour }, ['arched']),
        walls(doorway(shade(colour, 0.8)), () => ''),
      ),
    ),
    ...civic.colonnade([34, 50], 106, 6, SLAB, 4, 42, '#ffffff'),
    block({ ...plan(18, 42, 138, 118), base: 46, height: 8, colour: gold, roof: shade(colour, 1.2) }),
    ...[planter(30, 50, 54, 44, 8, '#ffffff'), planter(98, 50, 54, 44, 8, '#ffffff')],
    ...[green(144, 74, 'cherry', 30, 54), parasol(144, 104, 54, colour)],
    hall(tower, 14 * floors, colour, curtain(floors, { pitch: 15, line: '#ffffff', seed: floors }), 54),
    deck(tower, top, gold, shade(colour, 1.5)),
    standing(...middle(tower), top + 3, 26, 74, shadow(6, 0, 34, 14, 0.34) + icon(emblem, -41, -72, 82)),
    ...visitors(90 + floors, [70, 14], [84, 16], [146, 26], [160, 60]),
    ...[statue(18, 18, 'ox'), green(160, 16, 'fir', 40)],
  ]);
};

/**
 * Each entry holds a function, so nothing is painted until it is called. The listed houses are
 * called here once with their floors, colour and emblem and give back the function that draws;
 * their towers end at 68, 82, 96 and 110.
 */
export const corporateHouses: Record<number, { side: number; draw: () => Svg }> = {
  2071: { side: ONE, draw: companyBuilding },
  2072: { side: ONE, draw: headquarters },
  2901: { side: ONE, draw: listedHouse(1, '#e8485c', 'shopping-bags') },
  2902: { side: ONE, draw: listedHouse(2, '#ff9a2e', 'hamburger') },
  2903: { side: ONE, draw: listedHouse(3, '#8f72d8', 'gem-stone') },
  2904: { side: ONE, draw: listedHouse(4, '#2fae74', 'ferris-wheel') },
};
