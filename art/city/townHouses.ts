/*
 * Draws the town's own buildings: a table gives for each type number a function that lists the
 * solids on a plot and lets `site` turn them into one picture. A body comes from `fronted`, `hall`
 * or `civic.drum`; roofs, decks, signs and people are added around it. The parts do not measure
 * each other, so heights are added up by hand from the ground: the slab's 4, then the body, then
 * what lies on it. As a rule, things on a deck stand 3 above the deck's base. Whoever changes the
 * height of a body must move all that rests on it.
 */
import { fountain, parasol } from './parkThings.ts';
import { shadow } from '../paint/iso.ts';
import { parked } from './car.ts';
import * as civic from './civic.ts';
import { grown, middle, plan, walls } from './civic.ts';
import { mix, shade } from '../paint/colour.ts';
import * as house from './house.ts';
import { block, curtain, planter, standing, storeys, type Wall } from './house.ts';
import { icon } from '../paint/icon.ts';
import { both, deck, doorway, green, hall, shrub, sign, site, SLAB, statue } from './site.ts';
import { atCorners } from './shops.ts';
import type { Solid } from '../paint/stack.ts';
import { fronted, mixedStoreys, visitors } from './townFronts.ts';
import { circle, ellipse, rect, stroke, type Point, type Svg } from '../paint/svg.ts';

const white = '#ffffff';
const stone = '#f2e9d8';

/**
 * Both parts of the talent market spread this in; the wing sets its colour after the spread, so
 * its own wins.
 */
const talents = {
  ...{ colour: '#f5a95c', trim: '#fff3e2', accent: '#e2703a' },
  goods: ['briefcase', 'memo', 'laptop', 'graduation-cap'],
};
const hotel = {
  ...{ colour: '#fdf1dc', trim: '#63c3cf', accent: '#2fa5b8' },
  goods: ['tropical-drink', 'luggage', 'coconut', 'sunglasses'],
};

/** The town's own buildings by their type, on a plot whose sides are 145 long. */
export const townHouses: Record<number, () => Svg> = {
  // Bank
  3001: () => {
    // The hall's 56 on the slab reach 60, where the white block lies, and the block's 7 put the
    // gable roof at 67. The block starts at row 25, 17 rows before the body, so that it and the
    // roof also cover the colonnade.
    const body = plan(22, 42, 101, 88);
    // The columns stand at 10, the top of the low block under them: slab 4 plus height 6.
    return site(145, 'paving', [
      civic.steps(plan(30, 10, 85, 18), 9),
      block({ ...plan(22, 26, 101, 16), base: SLAB, height: 6, colour: stone }),
      hall(
        body,
        56,
        '#f4ead7',
        both(
          mixedStoreys({ colour: '#f4ead7', trim: white, accent: '#f0647a' }, ['arched', 'single']),
          walls(doorway(), () => ''),
        ),
      ),
      ...civic.colonnade([28, 33], 89, 6, 10, 3.6, 46),
      block({ ...plan(19, 25, 107, 108), base: 60, height: 7, colour: white }),
      civic.gableRoof(plan(19, 25, 107, 108), 67, 34, '#5b8fc2', true, '#fbf4e6', 'money-bag'),
      ...visitors(1, [50, 6], [62, 8], [130, 60]),
      ...[green(10, 12, 'fir', 34), green(134, 12, 'fir', 34)],
    ]);
  },
  // Stock exchange
  3002: () => {
    // The low hall ends at 4 + 38 = 42 and carries a deck, so the tower and the roof garden start
    // at 45. The tower's 96 bring its own deck to 141 and the trees on that to 144. The tower's
    // plan has to stay within the low one.
    const [low, tower] = [plan(12, 34, 121, 99), plan(34, 62, 70, 62)];
    // On a wall, y counts down from the top, so smaller numbers are higher. With a height of 38
    // the line runs through 24, 20.9, 25.8, 12.9 and 9.1: a dip, then a climb. Lengths are shares
    // of the wall, so the line fits other sizes.
    const screen: Wall = (_side, length, height) =>
      rect(8, 6, length - 16, height - 12, '#1d3f66', 3) +
      stroke(
        [
          [16, height - 14],
          [length * 0.3, height * 0.55],
          [length * 0.48, height * 0.68],
          [length * 0.7, height * 0.34],
          [length - 16, height * 0.24],
        ],
        '#6fe0a0',
        3,
      );
    return site(145, 'paving', [
      hall(low, 38, '#e9edf1', walls(both(storeys(1, { pitch: 17, tall: 0.62 }), doorway('#41627e')), screen)),
      deck(low, 42, white, '#a9dd8c'),
      ...[parasol(118, 116, 45, '#2f6fb4'), shrub(120, 84, 13, '#ff9fb8', 45), green(118, 50, 'linden', 28, 45)],
      house.awning(true, { ...low, z: 37 }, 40, 81, ['#2f6fb4', white], { out: 14 }),
      hall(tower, 96, '#4f8fd0', curtain(7, { line: '#dcebf6', seed: 4 }), 45),
      deck(tower, 141, white, '#a9dd8c'),
      ...[green(44, 114, 'linden', 26, 144), green(94, 114, 'cherry', 26, 144)],
      sign(...middle(tower), 144, 21, '#2f6fb4', 'chart-increasing'),
      ...[civic.flag(20, 40, 46, 34, '#f0647a'), civic.flag(32, 40, 46, 34, '#ffc53d')],
      statue(32, 16, 'ox'),
      ...visitors(2, [64, 22], [76, 16]),
      ...[green(128, 14, 'linden', 38), green(108, 14, 'linden', 36)],
    ]);
  },
  // Car centre
  3003: () => {
    // Without upper storeys `fronted` builds the street floor alone, 45 on the slab. That gives 49
    // for the deck and 52 for the car on the roof.
    const body = plan(14, 56, 117, 76);
    return site(145, 'paving', [
      ...fronted(body, {
        ...{ colour: '#f2f6f9', trim: white, accent: '#e8485c', windows: [], front: 'canopy', door: 'right' },
        goods: ['racing-car', 'automobile', 'sport-utility-vehicle', 'motor-scooter'],
      }),
      deck(body, 49, '#f0647a', '#f3d5d9'),
      parked(44, 96, 52, { colour: '#ffc53d', body: 'sport' }, 'Right'),
      sign(98, 92, 52, 19, '#f0647a', 'racing-car'),
      parked(36, 32, SLAB, { colour: '#3aa0e8', body: 'saloon' }, 'Down'),
      parked(66, 32, SLAB, { colour: '#f4f7f9', body: 'van' }, 'Down'),
      parked(96, 32, SLAB, { colour: '#4cc38a', body: 'sport' }, 'Down'),
      ...[civic.flag(12, 12, SLAB, 42, '#3aa0e8'), civic.flag(128, 12, SLAB, 42, '#ffc53d')],
    ]);
  },
  // Harbour
  3004: () => {
    const body = plan(14, 74, 84, 58);
    // Here `z` counts from the slab. A box is 13 high, so the yellow one at 13 rests on the blue
    // one, moved by 2 and 1 to look loosely stacked.
    const box = (c: number, r: number, z: number, colour: string): Solid =>
      block({
        ...plan(c, r, 32, 14),
        base: SLAB + z,
        height: 13,
        colour,
        // The number of ribs follows the length, about one for every 5: 6 on the side of 32 and 3
        // on the side of 14.
        wall: (side, length, height) =>
          house.row(length, Math.round(length / 5), 0.3, (x, w) =>
            rect(x, 1, w, height - 2, side.tint(shade(colour, 0.86))),
          ),
      });
    // The roof starts at 38, the slab's 4 plus 34, and its plan is grown by 4 so that the eaves
    // stand out over the walls.
    return site(145, 'paving', [
      hall(body, 34, '#f7f2e6', mixedStoreys({ colour: '#f7f2e6', trim: '#4a90c4', accent: '#f0647a' }, ['arched'])),
      civic.hipRoof(grown(body, 4), 38, 20, '#4a90c4', 0.8),
      sign(...middle(body), 52, 19, '#24577f', 'anchor'),
      ...[
        box(16, 38, 0, '#f0647a'),
        box(16, 18, 0, '#3aa0e8'),
        box(18, 19, 13, '#ffc53d'),
        box(54, 38, 0, '#4cc38a'),
        box(54, 18, 0, '#f59a45'),
      ],
      crane(112, 60),
      ...visitors(14, [106, 30], [118, 34], [106, 92]),
    ]);
  },
  // Talent market
  3005: () => {
    // The wing ends at row 24 + 38 = 62, where the main house begins. Its width of 52 is also
    // passed to `fronted` as `behind`, which keeps the shop front's awning off the hidden part of
    // the wall; the two numbers must change together.
    const [main, wing] = [plan(14, 62, 117, 70), plan(14, 24, 52, 38)];
    // Two storeys of 22 over the street floor put the main deck at 4 + 45 + 44 = 93, while the
    // wing, with none, ends at 49.
    return site(145, 'plaza', [
      ...fronted(main, { ...talents, windows: ['arched', 'single'], door: 'left' }, 52),
      deck(main, 93, '#fff7ec', '#a9dd8c'),
      ...atCorners(main, 96, '#f0647a'),
      ...fronted(wing, { ...talents, colour: '#fbc98f', windows: [] }),
      deck(wing, 49, '#fff7ec', '#e2bd92'),
      ...[parasol(28, 48, 52, '#3aa0e8'), shrub(54, 34, 12, '#ff9fb8', 52)],
      sign(...middle(main), 96, 22, '#e08a3c', 'busts-in-silhouette'),
      ...[parasol(88, 38, SLAB, '#f59a45'), parasol(112, 26, SLAB, '#f59a45'), green(130, 46, 'linden', 38)],
      planter(74, 12, SLAB, 50, 7, '#ffffff'),
      ...visitors(5, [114, 48], [124, 44], [136, 84]),
    ]);
  },
  // Town hall
  3006: () => {
    // The tower stands before the main house, from row 28 to 58, and does not rest on it. Its
    // heights add up on their own: 4 + 104 = 108 for the white block and 112 for the roof. The
    // flag at 72, 43 marks the middle of its plan.
    const [main, tower] = [plan(12, 62, 121, 68), plan(57, 28, 30, 30)];
    // The clock sits at a fixed 17 below the wall's top, so a taller tower keeps it under the
    // roof. It shows on both walls, while the arch added below goes on one of them.
    const face: Wall = (side, length) => civic.clock(length / 2, 17, 10.5) + rect(0, 32, length, 2, side.tint(white));
    return site(145, 'plaza', [
      civic.steps(plan(50, 8, 44, 18), 8),
      hall(
        main,
        50,
        '#eddfc6',
        mixedStoreys({ colour: '#eddfc6', trim: white, accent: '#f0647a' }, ['arched', 'single']),
      ),
      block({ ...grown(main, 3), base: 54, height: 5, colour: white }),
      civic.hipRoof(grown(main, 3), 59, 24, '#58a089', 0.7),
      hall(
        tower,
        104,
        '#f4ead7',
        both(
          face,
          walls(
            (_s, length, height) => civic.arch(length / 2, height, 15, 26, '#7a5a44', white),
            () => '',
          ),
        ),
      ),
      block({ ...grown(tower, 3), base: 108, height: 4, colour: white }),
      civic.hipRoof(grown(tower, 3), 112, 36, '#58a089'),
      civic.flag(72, 43, 146, 22, '#f0425c'),
      ...[civic.flag(14, 14, SLAB, 46, '#f0425c'), civic.flag(128, 14, SLAB, 46, '#f0425c')],
      ...[planter(16, 46, SLAB, 34, 8, '#f0647a'), planter(94, 46, SLAB, 34, 8, '#ffc53d')],
      ...visitors(4, [36, 26], [46, 24], [104, 28]),
    ]);
  },
  // Entrepreneurs' square
  3007: () =>
    site(
      145,
      'plaza',
      [
        standing(72, 72, SLAB, 26, 60, fountain(27)),
        ...[
          [20, 20],
          [124, 20],
          [20, 124],
          [124, 124],
        ].map(([c, r], n) => civic.flag(c, r, SLAB, 52, ['#f0647a', '#ffc53d', '#3aa0e8', '#4cc38a'][n])),
        ...[
          [72, 16],
          [128, 72],
          [72, 128],
          [16, 72],
        ].map(([c, r]) => green(c, r, 'linden', 40)),
        ...visitors(7, [44, 60], [56, 40], [104, 66], [72, 108], [112, 84], [92, 22]),
        ...[statue(36, 36, 'rocket'), statue(108, 108, 'light-bulb')],
        ...[planter(96, 30, SLAB, 26, 7, '#f0647a'), planter(24, 108, SLAB, 26, 7, '#ffc53d')],
      ],
      circle(72.5, 72.5, 58, '#e3d4b8') +
        circle(72.5, 72.5, 54, '#f8f0e0') +
        circle(72.5, 72.5, 40, '#e9dcc2') +
        circle(72.5, 72.5, 37, '#f8f0e0'),
    ),
  // Auction house
  3008: () => {
    // From the ground up: the hall ends at 4 + 46 = 50, the block at 56, the drum at 72, where the
    // dome begins. The block reaches forward to row 31 to cover the columns at row 37.
    const body = plan(20, 44, 105, 84);
    // Drum and dome share this centre, 72.5 and 86, and so stay in line if the body moves.
    const [c, r] = middle(body);
    return site(145, 'paving', [
      civic.steps(plan(44, 16, 57, 18), 8),
      block({ ...plan(30, 32, 85, 12), base: SLAB, height: 8, colour: stone }),
      ...civic.colonnade([36, 37], 73, 5, 12, 3.2, 30),
      hall(
        body,
        46,
        '#b65a6b',
        both(
          mixedStoreys({ colour: '#b65a6b', trim: '#f7e3c8', accent: '#ffc53d' }, ['arched']),
          walls(doorway('#5d2f3a'), () => ''),
        ),
      ),
      block({ ...plan(18, 31, 109, 99), base: 50, height: 6, colour: '#f7e3c8' }),
      ...atCorners(plan(18, 31, 109, 99), 56, '#e0a93c'),
      ...visitors(8, [36, 12], [112, 30], [126, 50]),
      civic.drum(c, r, 56, 34, 16, '#c96c7c', { windows: 9 }),
      civic.dome(c, r, 72, 34, '#e0a93c', { tall: 0.95 }),
      sign(30, 22, SLAB, 15, '#b65a6b', 'hammer'),
      ...[green(132, 18, 'fir', 34), shrub(120, 20)],
    ]);
  },
  // Purchase centre
  3009: () => {
    const body = plan(12, 50, 121, 82);
    // Three roofs of 40.3 side by side cover 120.9 of the body's 121. They lie at 46, right on the
    // hall's 4 + 42.
    const teeth = [0, 1, 2].map((n) =>
      civic.gableRoof(plan(12 + n * 40.3, 50, 40.3, 82), 46, 15, '#7bbf9f', true, '#eef5f0'),
    );
    // Each gate is a white frame with five slats over it. The slats are 0.1 of the height and
    // start 0.125 apart, so white shows between them, and the last one ends at 0.98, just above
    // the ground.
    const gates: Wall = (side, length, height) =>
      house.row(
        length,
        3,
        0.7,
        (x, w) =>
          rect(x - 1, height * 0.34, w + 2, height * 0.66, side.tint(white)) +
          [0, 1, 2, 3, 4]
            .map((k) => rect(x, height * (0.38 + k * 0.125), w, height * 0.1, side.tint('#a9bdca')))
            .join(''),
      );
    // With one size for both sides the crate is square, and its height follows: a size of 15 gives
    // 12.
    const goods = (c: number, r: number, size: number): Solid =>
      block({
        ...plan(c, r, size),
        base: SLAB,
        height: size * 0.8,
        colour: '#d5a06a',
        // The strip is centred, as 0.42 + 0.16 / 2 is 0.5, and hangs 5 down from the top edge.
        wall: (side, length) => rect(length * 0.42, 0, length * 0.16, 5, side.tint('#f4d9b4')),
      });
    return site(145, 'paving', [
      hall(body, 42, '#5fae8d', walls(gates, storeys(1, { pitch: 28 }))),
      ...teeth,
      sign(73, 90, 55, 20, '#3f8f6f', 'package'),
      parked(38, 30, SLAB, { colour: '#f4f7f9', body: 'van' }, 'Down'),
      ...visitors(9, [94, 46], [122, 44]),
      ...[goods(66, 30, 13), goods(82, 32, 11), goods(74, 18, 12), goods(104, 26, 15)],
    ]);
  },
  // Finance centre
  3010: () => {
    // Both towers must lie within the low plan, since they stand on its roof.
    const [low, left, right] = [plan(14, 26, 117, 104), plan(22, 82, 42, 42), plan(80, 38, 42, 42)];
    // The towers start at 52, on the deck of the street floor. The number of window rows follows
    // the height at about 14 each: 95 gives 7 and 70 gives 5.
    const tower = (at: civic.Plan, high: number, seed: number): Solid[] => [
      hall(at, high, '#e8c36a', curtain(Math.round(high / 14), { pitch: 14, line: '#d9a93f', seed }), 52),
      deck(at, 52 + high, '#fff2cf', '#a9dd8c'),
    ];
    // The sign belongs to the right tower: 101, 59 is its middle, and 125 is 52 + 70 + 3. Neither
    // follows by itself when that tower changes.
    return site(145, 'paving', [
      ...fronted(low, {
        ...{ colour: '#f7efdc', trim: white, accent: '#d9a93f', windows: [], door: 'left' },
        goods: ['coin', 'bar-chart', 'credit-card', 'money-bag'],
      }),
      deck(low, 49, white, '#a9dd8c'),
      ...[...tower(left, 95, 2), ...tower(right, 70, 5)],
      sign(101, 59, 125, 17, '#d9a93f', 'coin'),
      ...[green(42, 46, 'linden', 30, 52), green(104, 104, 'cherry', 30, 52), shrub(62, 40, 12, white, 52)],
      ...visitors(10, [108, 12], [96, 10], [138, 70]),
    ]);
  },
  // Charity
  3011: () => {
    const body = plan(24, 56, 97, 70);
    // The last argument is painted on the ground, where y runs against the rows: y is 145 - row.
    // The path from 92 to 145 thus covers rows 53 to 0, from just before the house to the plot's
    // edge, and its middle, 72.5, is also that of the house.
    return site(
      145,
      'lawn',
      [
        hall(
          body,
          40,
          '#fbf6f2',
          both(
            mixedStoreys({ colour: '#fbf6f2', trim: white, accent: '#f0647a' }, ['arched']),
            walls(doorway('#d0576b'), () => ''),
          ),
        ),
        civic.hipRoof(grown(body, 5), 44, 24, '#ee7d8e', 0.7),
        standing(...middle(body), 64, 10, 50, heart(27)),
        ...[green(16, 24, 'cherry', 44), green(128, 40, 'cherry', 42), green(40, 16, 'linden', 38)],
        ...visitors(11, [66, 42], [78, 40]),
        ...[planter(70, 24, SLAB, 50, 7, '#f0647a'), shrub(112, 14, 13, '#ff9fb8')],
      ],
      rect(66, 92, 13, 53, '#f1e6cb'),
    );
  },
  // Trade centre
  3012: () => {
    // The deck lies at 4 + 46 = 50, the drum stands at 53, and its 12 give the 65 on which the
    // globe rests.
    const body = plan(16, 30, 113, 100);
    const [c, r] = middle(body);
    return site(145, 'paving', [
      hall(body, 46, '#6aa9dc', curtain(3, { pitch: 17, seed: 9 })),
      deck(body, 50, white, '#a9dd8c'),
      ...atCorners(body, 53, '#3aa0e8'),
      house.awning(true, { ...body, z: 26 }, 38, 76, ['#3aa0e8', white], { out: 13 }),
      civic.drum(c, r, 53, 36, 12, '#e9f1f6', { windows: 11 }),
      standing(c, r, 65, 26, 66, globe(29)),
      ...[
        ...visitors(12, [66, 24], [78, 20], [112, 20], [136, 60]),
        civic.flag(24, 16, SLAB, 40, '#3aa0e8'),
        civic.flag(48, 16, SLAB, 40, '#ffc53d'),
        civic.flag(72, 16, SLAB, 40, '#f0647a'),
        civic.flag(96, 16, SLAB, 40, '#4cc38a'),
      ],
    ]);
  },
  // Lottery
  3013: () => {
    const body = plan(34, 48, 78, 66);
    // Three windows show one picture each, picked by the window's number, so the count and the
    // list of icons must match. Nine lights follow along the top, each in the middle of its ninth:
    // on a wall of 78 they start at 4.3 and are 8.7 apart. Both ends are white, as 0 and 8 are
    // even.
    const face: Wall = (side, length, height) =>
      house.row(
        length,
        3,
        0.74,
        (x, w, n) =>
          rect(x, height * 0.3, w, height * 0.46, side.tint(white), 3) +
          icon(['cherries', 'four-leaf-clover', 'bell'][n], x + w * 0.14, height * 0.34, w * 0.72),
      ) + [...Array(9).keys()].map((n) => circle(((n + 0.5) * length) / 9, 5, 2.3, n % 2 ? '#ffe27a' : white)).join('');
    return site(145, 'plaza', [
      hall(body, 44, '#e0566c', face),
      house.awning(true, { ...body, z: 16 }, 2, 76, ['#ffd35c', white]),
      deck(body, 48, '#ffd35c', '#f7a23e'),
      ...atCorners(body, 51, '#e0566c'),
      sign(...middle(body), 54, 25, '#ffb02e', 'ticket'),
      ...[green(18, 30, 'linden', 40), green(126, 30, 'cherry', 40), green(20, 122, 'linden', 42)],
      ...[statue(72, 20, 'party-popper'), parasol(104, 22, SLAB, '#e0566c')],
    ]);
  },
  // Bourse
  3015: () => {
    // The drums are stacked round one centre, each starting where the last ends: 4 + 34 = 38, 38 +
    // 50 = 88, 88 + 8 = 96 for the dome. The top ring, with a radius of 46, juts out 4 over the
    // drum below.
    const [c, r] = [73, 84];
    return site(145, 'paving', [
      civic.steps(plan(50, 8, 46, 18), 7),
      civic.drum(c, r, SLAB, 56, 34, '#efe4cd', { windows: 15, bands: white }),
      civic.drum(c, r, 38, 42, 50, '#4fa0b4', { windows: 13, rows: 3, bands: '#e8f6f8' }),
      civic.drum(c, r, 88, 46, 8, '#1d3f66', { windows: 0, roof: '#e8f6f8' }),
      civic.dome(c, r, 96, 30, '#8fd3df', { tall: 0.7, top: '#ffd867' }),
      sign(122, 20, SLAB, 15, '#4fa0b4', 'balance-scale'),
      ...[statue(22, 42, 'ox'), statue(130, 44, 'bear')],
      ...[planter(104, 8, SLAB, 34, 7, '#f0647a'), planter(8, 58, SLAB, 7, 34, '#ffc53d')],
      ...visitors(15, [42, 16], [64, 4], [134, 62]),
      ...[green(16, 132, 'linden', 44), green(134, 134, 'plane', 44), green(136, 84, 'cherry', 36)],
      ...[green(14, 18, 'fir', 34), green(32, 12, 'fir', 30)],
    ]);
  },
  // Island hotel
  3016: () => {
    // The wing meets the main house at row 28 + 46 = 74, and its width of 42 is the `behind` of
    // the main front. Three storeys bring the main deck to 4 + 45 + 66 = 115.
    const [main, wing] = [plan(14, 74, 117, 56), plan(14, 28, 42, 46)];
    // The pool is painted on the ground, in rows 19 to 55 and from column 76 on, which keeps it
    // clear of both wing and main house.
    return site(
      145,
      'sand',
      [
        ...fronted(main, { ...hotel, windows: ['arched', 'single', 'single'], door: 'left' }, 42),
        deck(main, 115, '#63c3cf', '#f6dda0'),
        ...atCorners(main, 118, '#f59a45'),
        ...fronted(wing, { ...hotel, windows: [] }),
        deck(wing, 49, '#63c3cf', '#e9f7f8'),
        ...[parasol(34, 58, 52, '#f0647a'), parasol(34, 38, 52, '#3aa0e8')],
        sign(...middle(main), 118, 20, '#3fa9b8', 'beach-with-umbrella'),
        ...[green(64, 62, 'palm', 50), green(136, 60, 'palm', 54), green(66, 12, 'palm', 48)],
        ...[parasol(128, 16, SLAB, '#f59a45'), parasol(134, 38, SLAB, '#3aa0e8')],
      ],
      rect(76, 90, 46, 36, '#e9f6fa', 12) + rect(79, 93, 40, 30, '#5dbfe8', 10) + rect(84, 97, 22, 10, '#9adcf5', 5),
    );
  },
};

/**
 * The foot is at 0, 0 and up is negative. The icon is drawn last and ends 0.3 r above the foot, so
 * it hides the upper half of the post. As a constant below the table it can still be used there,
 * because the table's functions run later.
 */
const heart = (r: number): Svg =>
  shadow(2, 1, r * 0.7, r * 0.3, 0.18) +
  rect(-1.5, -r * 0.6, 3, r * 0.6, '#8fa3b0') +
  icon('red-heart', -r, -r * 2.3, r * 2);

/**
 * The ball rests on the foot point and is 2 r high. The ring comes last, to pass in front of it,
 * and reaches a quarter of r beyond each side.
 */
const globe = (r: number): Svg =>
  ellipse(0, -2, r * 0.5, r * 0.26, '#b8c9d4') +
  circle(0, -r, r, '#3a8fd0') +
  icon('globe-showing-asia-australia', -r, -2 * r, 2 * r) +
  ellipse(0, -r, r * 1.25, r * 0.42, 'none', { stroke: '#ffd867', 'stroke-width': 2.6 });

/**
 * Draws the crane round 0, 0 and leaves it to `standing` to bring it to its place on the plot.
 */
function crane(column: number, row: number): Solid {
  const yellow = '#f5b53c';
  const [x, y] = [0, 0];
  // A dashed darker line, 0.3 as wide, over the full one stands for the struts.
  const lattice = (from: Point, to: Point, width: number): Svg =>
    stroke([from, to], yellow, width) +
    stroke([from, to], shade(yellow, 0.7), width * 0.3, { 'stroke-dasharray': '3 4' });
  // Later parts cover earlier ones, so the cab hides part of the mast. The ends have to meet by
  // hand: the jib passes the mast at about -94, near its top at -92, and is at about -107 where
  // the rope starts at 36. The load, 20 wide from 26, hangs centred under it.
  const draw =
    shadow(4, 2, 20, 9) +
    block({ ...plan(-9, -9, 18), base: 0, height: 8, colour: '#8fa3b0' }).draw +
    lattice([x, y - 8], [x, y - 92], 7) +
    lattice([x - 26, y - 84], [x + 50, y - 112], 6) +
    stroke(
      [
        [x, y - 108],
        [x - 24, y - 86],
      ],
      shade(yellow, 0.8),
      1.4,
    ) +
    stroke(
      [
        [x, y - 108],
        [x + 46, y - 111],
      ],
      shade(yellow, 0.8),
      1.4,
    ) +
    rect(x - 32, y - 90, 13, 12, '#6b7f8c', 2) +
    rect(x - 5, y - 86, 12, 12, mix('#a9d8f2', white, 0.2), 2) +
    stroke(
      [
        [x + 36, y - 106],
        [x + 36, y - 66],
      ],
      '#5d7080',
      1.2,
    ) +
    rect(x + 26, y - 66, 20, 11, '#3aa0e8', 1.5);
  // The 118 has to cover the highest point, the jib's tip at -112 with half its line width.
  return standing(column, row, SLAB, 10, 118, draw);
}
