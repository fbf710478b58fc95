/*
 * Maps the type number of a public building to the side of its plot and a `draw` that composes the
 * picture when called. Apart from the big wheel, each `draw` written out here hands `site` a list
 * of solids placed by column, row and height, in several cases with a flat drawing for the ground.
 * The helpers after the table supply solids, a wall face and a running track. The entries of
 * `corporateHouses` are spread in first, so a number found in both places takes the entry written
 * here.
 */
import { parked } from './car.ts';
import { grown, middle, plan, walls } from './civic.ts';
import { shade } from '../paint/colour.ts';
import { corporateHouses } from './corporateHouses.ts';
import { wheelPark } from './fair.ts';
import { block, curtain, lined, planter, standing, storeys, waterTank, type Wall } from './house.ts';
import { icon } from '../paint/icon.ts';
import { project, SLOPE } from '../paint/iso.ts';
import { bench, fountain, lamp, parasol, pavilion, slide, swing } from './parkThings.ts';
import { fronted, mixedStoreys, roofOf, visitors, type Front } from './townFronts.ts';
import { both, deck, doorway, green, hall, shrub, sign, site, SLAB, statue, trees, FOUR, ONE } from './site.ts';
import { at, circle, curve, ellipse, path, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import * as civic from './civic.ts';
import type { Solid } from '../paint/stack.ts';

const white = '#ffffff';
/** Public buildings by their type, each with the length of its plot's sides. */
export const publicHouses: Record<number, { side: number; draw: () => Svg }> = {
  ...corporateHouses,
  // Pocket park
  2001: {
    side: ONE,
    draw: () => {
      // Insets the water's edge by `by` on every side and tightens the corners equally, so the
      // bands keep an even width. A negative value grows it: -4 gives the bank, 84 by 70 with
      // corners of 34, and 5 gives the lighter water, 66 by 52 with corners of 25.
      const pond = (by: number, fill: string): Svg => rect(22 + by, 84 + by, 76 - 2 * by, 62 - 2 * by, fill, 30 - by);
      // Rows and the y of the ground drawing run against each other. The pavilion at row 108
      // stands on the circle at y 66, which together make 174, so moving one toward higher rows
      // means lowering the other by as much.
      return site(
        ONE,
        'lawn',
        [
          ...trees([22, 150, 'plane', 58], [54, 158, 'linden', 50], [96, 156, 'cherry', 50], [150, 152, 'plane', 54]),
          ...trees([156, 104, 'linden', 48], [158, 62, 'cherry', 48], [16, 108, 'birch', 52], [14, 24, 'linden', 46]),
          pavilion(118, 108, '#e0566c'),
          ...[shrub(108, 34, 14, '#ff9fb8'), shrub(92, 18, 13, '#ffffff'), bench(126, 40), bench(126, 64)],
          statue(146, 22, 'duck'),
          ...visitors(21, [112, 24], [92, 74], [74, 72], [112, 150], [120, 90]),
        ],
        rect(100, 0, 17, ONE, '#f1e6cb') +
          rect(0, 66, ONE, 15, '#f1e6cb') +
          circle(118, 66, 26, '#f1e6cb') +
          pond(-4, '#e9dcb8') +
          pond(0, '#5db4e0') +
          pond(5, '#7fcdf1') +
          circle(50, 112, 5, '#6fc06a') +
          circle(68, 124, 4, '#6fc06a') +
          circle(69, 123, 1.8, '#ffc2d6'),
      );
    },
  },
  // Fountain square
  2002: {
    side: ONE,
    // Everything is laid out around (87, 87). The planters alternate by index so that each lies
    // along its side of the square: the first spans columns 68 to 106 and rows 16 to 24, the
    // second columns 150 to 158 and rows 68 to 106. The rings on the ground are pairs of discs, 74
    // under 70 and 55 under 51, and each leaves a band of 4.
    draw: () =>
      site(
        ONE,
        'plaza',
        [
          standing(87, 87, SLAB, 34, 80, fountain(38)),
          ...(
            [
              [26, 26],
              [148, 26],
              [26, 148],
              [148, 148],
            ] as const
          ).map(([c, r]) => green(c, r, 'linden', 50)),
          ...(
            [
              [87, 20],
              [154, 87],
              [87, 154],
              [20, 87],
            ] as const
          ).flatMap(([c, r], n) => [
            n % 2 ? planter(c - 4, r - 19, SLAB, 8, 38, '#ffc53d') : planter(c - 19, r - 4, SLAB, 38, 8, '#f0647a'),
          ]),
          ...visitors(22, [62, 58], [50, 74], [112, 56], [124, 96], [66, 122], [108, 128], [104, 24]),
          ...[lamp(50, 50), lamp(124, 50), lamp(50, 124), lamp(124, 124)],
        ],
        circle(87, 87, 74, '#e0d0b0') +
          circle(87, 87, 70, '#f8f0e0') +
          circle(87, 87, 55, '#e6d8bc') +
          circle(87, 87, 51, '#f8f0e0'),
      ),
  },
  // Community centre
  2003: {
    side: ONE,
    draw: () => {
      // The wing covers rows 26 to 76 and so ends exactly where the main house begins; a change to
      // one plan has to keep that seam closed.
      const [main, wing] = [plan(16, 76, 142, 82), plan(16, 26, 60, 50)];
      // What rests on a hall starts 4 above the hall's own height, here 34 and 38 for the wing,
      // and the same holds for other halls in this table that stand on the ground. On the ground,
      // the narrow path at y 148 to 174 covers rows 0 to 26 and leads up to the wing.
      return site(
        ONE,
        'lawn',
        [
          ...fronted(
            main,
            {
              ...{ colour: '#f7dfae', trim: white, accent: '#e2703a', windows: [], front: 'canopy', door: 'left' },
              goods: ['yarn', 'teapot', 'soccer-ball', 'guitar'],
            },
            62,
          ),
          civic.gableRoof(grown(main, 5), 49, 28, '#e08a5a', false, '#f7dfae'),
          hall(
            wing,
            34,
            '#fbeccd',
            walls(doorway('#a0683a'), mixedStoreys({ colour: '#fbeccd', trim: white, accent: '#f0647a' }, ['single'])),
          ),
          ...visitors(2, [46, 14], [58, 16], [130, 60], [142, 62]),
          civic.gableRoof(grown(wing, 4), 38, 24, '#e08a5a', true, '#fbeccd', 'red-heart'),
          standing(112, 40, SLAB, 14, 34, slide()),
          standing(146, 34, SLAB, 12, 30, swing()),
          ...[green(90, 14, 'cherry', 44), green(160, 60, 'linden', 46), shrub(88, 60, 13, '#ffc53d')],
        ],
        rect(84, 108, 78, 54, '#f6e5bb', 14) + rect(38, 148, 15, 26, '#f1e6cb'),
      );
    },
  },
  // Primary school
  2004: {
    side: ONE,
    draw: () => {
      // The tower starts at row 90, ten in front of the main house, so that it stands out from the
      // long front.
      const [main, tower] = [plan(12, 100, 150, 56), plan(68, 90, 34, 34)];
      // Takes only the length of the wall, to centre the clock; side and height do not matter to
      // it.
      const face: Wall = (_side, length) => civic.clock(length / 2, 17, 11);
      // Trees, tank and planter on the roof stand at 74, which is 3 above the 71 given to the
      // deck. The hospital keeps the same distance, so a deck that moves has to take its things
      // along.
      return site(
        ONE,
        'lawn',
        [
          ...fronted(main, {
            ...{ colour: '#e07a62', trim: '#fbeee2', accent: '#4a90c4' },
            goods: ['open-book', 'crayon', 'globe-showing-asia-australia', 'artist-palette'],
            ...{ windows: ['single'], front: 'canopy' },
          }),
          deck(main, 71, '#fbeee2', '#a9dd8c'),
          ...[green(148, 112, 'cherry', 28, 74), green(26, 140, 'linden', 28, 74), waterTank(142, 142, 74)],
          planter(112, 106, 74, 28, 7, '#ffc53d'),
          hall(
            tower,
            88,
            '#e38a72',
            both(
              face,
              walls(doorway('#fbeee2'), () => ''),
            ),
          ),
          civic.hipRoof(grown(tower, 4), 92, 26, '#4a90c4'),
          civic.flag(152, 78, SLAB, 66, '#f0425c'),
          ...visitors(3, [80, 78], [92, 76], [118, 84], [130, 82], [24, 30], [36, 28]),
          ...[green(14, 82, 'linden', 46), green(14, 14, 'maple', 46), green(160, 14, 'linden', 44)],
          standing(150, 48, SLAB, 12, 30, slide()),
        ],
        track(),
      );
    },
  },
  // Hospital
  2005: {
    side: ONE,
    draw: () => {
      const [main, wing] = [plan(14, 72, 146, 86), plan(14, 22, 58, 50)];
      // A plate of 22 with two bars of 16 by 6, all centred on the wall. The upright bar starts 3
      // below the plate's top and the level one 8 below, so both have their middle at 11. Only the
      // plate is tinted by the side of the wall; the red stays the same on both.
      const cross: Wall = (side, length, height) =>
        rect(length / 2 - 11, height * 0.24, 22, 22, side.tint(white), 4) +
        rect(length / 2 - 3, height * 0.24 + 3, 6, 16, '#f0425c', 1) +
        rect(length / 2 - 8, height * 0.24 + 8, 16, 6, '#f0425c', 1);
      const [x, y] = middle(main);
      // Shared by the main house, the wing's storeys and the roof height, so that one change to
      // the look reaches all three.
      const front: Front = {
        ...{ colour: '#f4f8fa', trim: '#8fd4ea', accent: '#f0647a', door: 'left' },
        goods: ['stethoscope', 'pill', 'adhesive-bandage', 'teddy-bear'],
        windows: ['single', 'ribbon', 'single'],
      };
      // The height comes from the front itself instead of a fixed number. Deck, trees, planter,
      // tank and landing place are all placed relative to it and move along when the storeys
      // change.
      const top = roofOf(front);
      // The landing place is three discs, 30, 26 and 22, which leave a red ring 4 wide. Its letter
      // is made of three strokes whose ends are projected one by one, so that it lies in the plane
      // of the roof, while the discs are flattened by SLOPE.
      return site(ONE, 'paving', [
        ...fronted(main, front, 58),
        deck(main, top, '#e4eff4', '#c7dbe5'),
        ...[green(28, 144, 'linden', 28, top + 3), green(28, 88, 'cherry', 28, top + 3)],
        ...[planter(46, 80, top + 3, 90, 7, '#f0647a'), waterTank(144, 144, top + 3)],
        flatOn(
          x,
          y,
          top + 2,
          (p) =>
            ellipse(p[0], p[1], 30, 30 * SLOPE, '#f7fafb') +
            ellipse(p[0], p[1], 26, 26 * SLOPE, '#f0647a') +
            ellipse(p[0], p[1], 22, 22 * SLOPE, '#f7fafb') +
            stroke([project(x - 8, y + 8, top + 2), project(x - 8, y - 8, top + 2)], '#f0647a', 4) +
            stroke([project(x + 8, y + 8, top + 2), project(x + 8, y - 8, top + 2)], '#f0647a', 4) +
            stroke([project(x - 8, y, top + 2), project(x + 8, y, top + 2)], '#f0647a', 4),
        ),
        hall(wing, 44, '#ffffff', walls(cross, mixedStoreys(front, ['ribbon', 'single']))),
        deck(wing, 48, '#7fc8e0', '#a9dd8c'),
        ...[parasol(34, 54, 51, '#f0647a'), shrub(58, 36, 13, '#ff9fb8', 51), shrub(26, 32, 12, '#ffffff', 51)],
        parked(100, 44, SLAB, { colour: '#ffffff', body: 'van' }, 'Right'),
        ...visitors(5, [150, 54], [138, 56], [76, 30]),
        ...[green(158, 40, 'linden', 46), green(158, 14, 'linden', 42), planter(84, 12, SLAB, 54, 7, '#f0647a')],
      ]);
    },
  },
  // Library
  2006: {
    side: ONE,
    draw: () => {
      const body = plan(20, 56, 134, 98);
      // The parts are stacked by hand: the hall of 62 carries a slab at 66, the slab is 8 high, so
      // the upper hall stands at 74, and with its 24 the roof begins at 98. Slab and roof reach 4
      // beyond the walls below them, and the slab also runs forward to row 36 to cover the porch.
      return site(ONE, 'plaza', [
        civic.steps(plan(34, 18, 106, 20), 10),
        block({ ...plan(20, 38, 134, 18), base: SLAB, height: 7, colour: '#efe4cd' }),
        hall(
          body,
          62,
          '#e7d3ae',
          both(
            mixedStoreys({ colour: '#e7d3ae', trim: white, accent: '#f0647a' }, ['arched', 'single']),
            walls(doorway(), () => ''),
          ),
        ),
        ...visitors(6, [60, 14], [72, 12], [120, 12]),
        ...civic.colonnade([30, 45], 114, 7, 11, 4, 50, '#fbf6ea'),
        block({ ...plan(16, 36, 142, 122), base: 66, height: 8, colour: '#fbf6ea' }),
        hall(plan(40, 66, 94, 66), 24, '#e7d3ae', storeys(1, { pitch: 16, tall: 0.5 }), 74),
        civic.hipRoof(plan(36, 62, 102, 74), 98, 22, '#5f9c8c', 0.8),
        sign(87, 46, 74, 17, '#8a6a4a', 'books'),
        ...[statue(20, 20, 'owl'), statue(156, 20, 'open-book'), green(12, 44, 'fir', 36), green(164, 44, 'fir', 36)],
      ]);
    },
  },
  // Stadium
  2007: {
    side: ONE,
    draw: () => {
      // The whole stadium is one picture drawn around (0, 0) and moved here at the end, so the
      // numbers below are distances on the screen and not columns and rows.
      const [x, y] = project(87, 87, SLAB);
      const ring = (r: number, up: number, fill: string, more = {}): Svg => ellipse(0, -up, r, r * SLOPE, fill, more);
      const seats = ['#f0647a', '#f4f7f9', '#3aa0e8', '#f4f7f9', '#ffc53d'];
      // Full discs from the outside in, each covering the middle of the one before. They shrink by
      // 6.4 and sink by 5.5 a step, from 84 at height 38 to 58.4 at height 16, which makes the
      // bowl look hollow. The field follows at 53 and height 10.
      const bowl = seats.map((colour, n) => ring(84 - n * 6.4, 38 - n * 5.5, shade(colour, 1 - n * 0.02))).join('');
      // The order counts: the first two masts stand at the back and the last two at the front, and
      // the list is cut in half further down by position.
      const lights = (
        [
          [-76, -30],
          [76, -30],
          [-52, 42],
          [52, 42],
        ] as const
      ).map(([dx, dy]) =>
        at(
          dx,
          dy - 24,
          rect(-1.4, -44, 2.8, 44, '#9fb0bb') +
            rect(-11, -54, 22, 12, '#e7f1f6', 2) +
            [-7, -2.3, 2.3, 7].map((lx) => circle(lx, -48, 1.8, '#fff3c0')).join(''),
        ),
      );
      const drawing =
        civic.drum(0, 0, 0, 88, 38, '#e6edf1', { windows: 19, roof: '#f7fafb', bands: '#3aa0e8' }).draw +
        bowl +
        ring(53, 10, '#7fcf6a') +
        ring(49, 10, '#8edb76') +
        at(
          0,
          -10,
          stroke(
            [
              [-30, 17],
              [30, -17],
            ],
            white,
            1.3,
          ) +
            ellipse(0, 0, 12, 12 * SLOPE, 'none', { stroke: white, 'stroke-width': 1.3 }) +
            ellipse(0, 0, 43, 43 * SLOPE, 'none', { stroke: white, 'stroke-width': 1.4 }),
        );
      // `standing` is used just for the space the stadium takes up, and its empty drawing is
      // replaced. The two back masts are painted before the bowl, which hides their feet, and the
      // two front ones after it.
      return site(ONE, 'paving', [
        {
          ...standing(87, 87, SLAB, 62, 60, ''),
          draw: at(x, y, lights.slice(0, 2).join('') + drawing + lights.slice(2).join('')),
        },
        ...[
          green(10, 10, 'linden', 40),
          green(164, 164, 'linden', 44),
          ...visitors(27, [52, 8], [40, 14], [66, 10], [120, 8], [10, 52], [12, 66]),
          civic.flag(164, 10, SLAB, 44, '#f0647a'),
          civic.flag(150, 10, SLAB, 44, '#ffc53d'),
        ],
      ]);
    },
  },
  // Concert hall
  2008: {
    side: FOUR,
    draw: () => {
      const base = plan(60, 96, 228, 176);
      // Steps, porch and hall follow each other without a gap at rows 50, 84 and 96. The hall is
      // 30 high, the slab on it lies at 34 and is 6 thick, so the sails stand at 40. The four
      // behind fall from 118 to 64 and the three in front from 92 to 64, which keeps the taller
      // ones visible above.
      return site(FOUR, 'plaza', [
        civic.steps(plan(96, 50, 156, 34), 14, 6),
        block({ ...plan(60, 84, 228, 12), base: SLAB, height: 12, colour: '#efe4d2' }),
        hall(base, 30, '#e9ddc8', curtain(1, { pitch: 16, line: '#c9a878', seed: 3 })),
        block({ ...grown(base, 6), base: 34, height: 6, colour: '#f8f1e4' }),
        ...[0, 1, 2, 3].map((n) => sail(84 + n * 46, 214 - n * 4, 40, 118 - n * 18)),
        ...[0, 1, 2].map((n) => sail(100 + n * 46, 140, 40, 92 - n * 14)),
        ...(
          [
            [30, 300],
            [90, 316],
            [160, 320],
            [236, 318],
            [310, 300],
            [318, 220],
            [322, 140],
          ] as const
        ).map(([c, r], n) => green(c, r, n % 2 ? 'linden' : 'plane', 62)),
        ...(
          [
            [28, 30],
            [318, 30],
          ] as const
        ).map(([c, r]) => green(c, r, 'cherry', 58)),
        ...visitors(28, [120, 40], [136, 44], [180, 30], [194, 34], [230, 42], [306, 90], [320, 100], [40, 70]),
        ...[statue(60, 56, 'violin'), statue(288, 56, 'trumpet')],
        ...[lamp(84, 24), lamp(174, 24), lamp(264, 24), lamp(34, 110), lamp(34, 190)],
        ...[planter(104, 14, SLAB, 56, 9, '#f0647a'), planter(188, 14, SLAB, 56, 9, '#ffc53d')],
      ]);
    },
  },
  // Art gallery
  2009: {
    side: FOUR,
    draw: () => {
      // The long hall and the cube are apart, with rows 152 to 200 free between them.
      const [long, cube] = [plan(40, 200, 264, 104), plan(232, 60, 76, 92)];
      // The three skylights are centred at shares of the hall's length: at 0.5 the middle is 40 +
      // 132 = 172, and taking off half of the width of 36 gives column 154. The pyramid of 96
      // stands on a paved square of 112, which leaves 8 on each side, and the water lies around
      // that. Moving the pyramid means moving the three squares on the ground too.
      return site(
        FOUR,
        'plaza',
        [
          hall(long, 62, '#f4f1ec', storeys(1, { pitch: 44, share: 0.72, tall: 0.62, seed: 9, ledge: '#e0566c' })),
          deck(long, 66, white, '#a9dd8c', 8),
          ...[0.18, 0.5, 0.82].map((part) =>
            block({
              ...plan(40 + 264 * part - 18, 232, 36, 40),
              base: 68,
              height: 12,
              colour: '#bfe0f2',
              roof: '#d9effa',
            }),
          ),
          hall(
            cube,
            96,
            '#e0566c',
            both(poster('framed-picture', '#fff6da'), () => ''),
          ),
          deck(cube, 100, '#f8dfe2', '#f0a3ae'),
          glassPyramid(plan(92, 74, 96, 96), 78),
          ...visitors(29, [60, 60], [120, 36], [134, 40], [222, 46], [54, 120], [216, 170], [318, 170]),
          ...[statue(44, 44, 'artist-palette'), statue(212, 32, 'moai'), statue(60, 150, 'amphora')],
          ...(
            [
              [20, 330],
              [110, 332],
              [220, 330],
              [326, 326],
              [330, 180],
              [24, 200],
            ] as const
          ).map(([c, r], n) => green(c, r, n % 2 ? 'birch' : 'linden', 60)),
          ...[lamp(76, 56), lamp(204, 56), lamp(76, 186), green(326, 26, 'cherry', 56), green(24, 24, 'cherry', 52)],
        ],
        rect(68, 154, 144, 144, '#cbb994', 8) +
          rect(74, 160, 132, 132, '#6cc0ea', 5) +
          rect(84, 170, 112, 112, '#f0e6d2', 3),
      );
    },
  },
  // Big wheel
  2010: {
    side: FOUR,
    draw: () => wheelPark(0),
  },
};

/** Running lanes around a field. */
function track(): Svg {
  // The corner radius is half the height, so the ends are true half circles: 68 and 34 on the
  // outside, 44 and 22 at an inset of 12.
  const ring = (by: number, fill: string): Svg =>
    rect(30 + by, 92 + by, 100 - 2 * by, 68 - 2 * by, fill, Math.max(2, 34 - by));
  // The lane lines are unfilled rectangles that get their stroke by replacing the closing `/>` in
  // the finished text. This depends on `rect` writing a self-closing tag; with any other ending
  // the text would stay as it is and the lines would not appear.
  return (
    ring(0, '#d9745e') +
    ring(4, 'none').replace('/>', ' stroke="#ffffff" stroke-width="1"/>') +
    ring(8, 'none').replace('/>', ' stroke="#ffffff" stroke-width="1"/>') +
    ring(12, '#8edb76') +
    rect(79.5, 104, 1.2, 44, white)
  );
}

/** Something flat that lies on a roof. */
function flatOn(column: number, row: number, z: number, draw: (point: Point) => Svg): Solid {
  // The box is a mere 2 by 2 and half a unit high, whatever the size of the drawing, so it marks a
  // place on the roof and not the extent of the picture. `draw` is called at once with the
  // projected point.
  return {
    column: [column - 1, column + 1],
    row: [row - 1, row + 1],
    height: [z, z + 0.5],
    draw: draw(project(column, row, z)),
  };
}

/**
 * All measures are shares of the wall, so the poster fits any size. The picture is centred, as
 * 0.27 plus half of 0.46 is 0.5, and the strip of glass ends at 0.8 + 0.2 = 1, the foot of the
 * wall.
 */
const poster =
  (thing: string, fill: string): Wall =>
  (side, length, height) =>
    rect(length * 0.16, height * 0.12, length * 0.68, height * 0.6, side.tint(white), 3) +
    rect(length * 0.2, height * 0.16, length * 0.6, height * 0.52, side.tint(fill), 2) +
    icon(thing, length * 0.27, height * 0.2, length * 0.46) +
    rect(length * 0.3, height * 0.8, length * 0.4, height * 0.2, side.glass, 1);

/** A glass roof like a pyramid. */
function glassPyramid(at: civic.Plan, high: number): Solid {
  const { column, row, width, depth } = at;
  // Takes places relative to the pyramid's own corner and base, so that the shapes below need not
  // know where on the plot it stands.
  const p = (c: number, r: number, z: number): Point => project(column + c, row + r, SLAB + z);
  const top = p(width / 2, depth / 2, high);
  // Bars run from the base to the tip, and level lines go around the two visible faces. At a share
  // of the height the outline has moved in by half that share on each side: with 96 by 96 and 78
  // high, 0.5 gives corners at 24 and 72 and a height of 39.
  const lines = [0.25, 0.5, 0.75].flatMap((part) => [
    stroke([p(width * part, 0, 0), top], white, 1),
    stroke([p(width, depth * part, 0), top], white, 1),
    stroke(
      [
        p((width * part) / 2, (depth * part) / 2, high * part),
        p(width - (width * part) / 2, (depth * part) / 2, high * part),
        p(width - (width * part) / 2, depth - (depth * part) / 2, high * part),
      ],
      white,
      1,
    ),
  ]);
  // Just the faces along row 0 and along the far column are painted, since the other two are
  // turned away. The narrow strip on the first face is a gleam and has to come after it, and the
  // edges come last.
  const draw =
    polygon([p(0, 0, 0), p(width, 0, 0), top], '#7fbbe2') +
    polygon([p(width, 0, 0), p(width, depth, 0), top], '#b5def5') +
    polygon([p(width * 0.5, 0, 0), p(width * 0.8, 0, 0), top], '#a5d3f1') +
    lines.join('') +
    stroke([p(0, 0, 0), top, p(width, depth, 0)], white, 2) +
    stroke([p(width, 0, 0), top], white, 2);
  return { column: [column, column + width], row: [row, row + depth], height: [SLAB, SLAB + high], draw };
}

/** One of the shells of a concert hall's roof. */
function sail(column: number, row: number, z: number, high: number): Solid {
  // Width and lean follow from the height, so a sail keeps its proportions: 100 high gives 62 and
  // 50. The tip is at (lean, -high), to the right of the foot.
  const [w, lean] = [high * 0.62, high * 0.5];
  // The light and the dark half share the curve between foot and tip. The second path runs it
  // backwards with the same control points in reverse order, so the halves meet without a gap;
  // whoever changes one has to change the other.
  const shell =
    path(
      curve`M${-w * 0.5} ${w * 0.3}C${-w * 0.6} ${-high * 0.4} ${-w * 0.1} ${-high * 0.85} ${lean} ${-high}C${w * 0.1} ${-high * 0.62} ${w * 0.2} ${-high * 0.2} ${w * 0.34} ${w * 0.56}z`,
      '#fff6e2',
    ) +
    path(
      curve`M${w * 0.34} ${w * 0.56}C${w * 0.2} ${-high * 0.2} ${w * 0.1} ${-high * 0.62} ${lean} ${-high}C${w * 0.72} ${-high * 0.6} ${w * 0.86} ${-high * 0.2} ${w * 0.84} ${w * 0.24}z`,
      '#bfc3e2',
    );
  // The blue glass goes on after the outline and ends at 0.86 of the height, which leaves a rim of
  // the dark half around it.
  const draw =
    lined(shell) +
    path(
      curve`M${w * 0.44} ${w * 0.46}C${w * 0.34} ${-high * 0.1} ${w * 0.3} ${-high * 0.5} ${lean} ${-high * 0.86}C${w * 0.62} ${-high * 0.5} ${w * 0.74} ${-high * 0.16} ${w * 0.73} ${w * 0.28}z`,
      '#4f9bdc',
    ) +
    stroke(
      [
        [w * 0.58, w * 0.36],
        [lean * 1.02, -high * 0.82],
      ],
      white,
      1.4,
    );
  // The space it claims is given as 0.3 of `w`, much less than the drawing's spread, so
  // neighbouring sails overlap in the picture.
  return standing(column, row, z, w * 0.3, high, draw);
}
