/*
 * Draws city landmarks as SVG for one moment of a looping animation. Most scenes build a list of
 * solids, each with a place on the ground and a height, and hand it to site or park with a ground
 * kind and sometimes extra ground art. Others return a bare piece of SVG for a caller to place.
 * Movement comes from moment alone: it feeds sines, turns and stepped seeds, and nothing is kept
 * between calls, so positions follow from indexes and fixed numbers. Inside one hand-drawn solid
 * the order of the joined strings is the depth, later pieces covering earlier ones.
 */
import { fountain, kiosk } from './parkThings.ts';
import { grown, plan } from './civic.ts';
import { shade } from '../paint/colour.ts';
import { tent } from './fair.ts';
import { tree } from './plants.ts';
import { block, curtain, planter, standing, storeys, type Wall } from './house.ts';
import { contour } from '../paint/form.ts';
import { icon } from '../paint/icon.ts';
import { project, shadow, SLOPE } from '../paint/iso.ts';
import { facingLeft, passerby, type Passerby } from './passersby.ts';
import { blinking, park, ring, type Scene, skyscraper, upright } from './landmarkScenes.ts';
import { both, hall, sign, site, SLAB, trees, FOUR, ONE } from './site.ts';
import { at, circle, curve, ellipse, path, type Point, polygon, rect, stroke, type Svg } from '../paint/svg.ts';
import * as civic from './civic.ts';
import type { Solid } from '../paint/stack.ts';
import { mixedStoreys, visitors } from './townFronts.ts';

const white = '#ffffff';
const gold = '#f2c14e';

const sandstone = { colour: '#f0d08e', trim: white, accent: '#f0647a' };

export const clockTower: Scene = (moment) => {
  // The tower's parts share this footprint, a square of 50 whose centre is column 87, row 91. The
  // clock storey and roof are the same plan grown by 3 and 7, and the spire stands on that centre,
  // so moving the tower means moving the spire and the ground path too.
  const body = plan(62, 66, 50);
  const face: Wall = (side, length) => rect(0, 0, length, 3, side.tint(gold)) + civic.clock(length / 2, 26, 17);
  // Heights are chained by hand above SLAB: the shaft ends at 150, the clock storey at 200 and the
  // roof at 244, with the spire starting at 240 so it sinks into the tip. The shaft's last wall
  // part covers the foot of the left side in plain wall colour before drawing the arch, which
  // keeps windows from showing around the door, so it has to come after the storeys.
  return site(
    ONE,
    'lawn',
    [
      hall(plan(26, 100, 122, 52), 46, '#e6c98f', mixedStoreys(sandstone, ['single', 'ribbon'])),
      civic.hipRoof(plan(22, 96, 130, 60), SLAB + 46, 20, '#3f93cf', 0.8),
      hall(
        body,
        150,
        sandstone.colour,
        both(
          storeys(4, { pitch: 17, tall: 0.64, share: 0.46, ledge: gold, seed: Math.floor(moment * 4) }),
          (side, length, height) => [0, length - 5].map((x) => rect(x, 0, 5, height, side.tint('#fff3d8'))).join(''),
          (side, length, height) =>
            side.isLeft
              ? rect(5, height - 37, length - 10, 37, side.tint(sandstone.colour)) +
                civic.arch(length / 2, height, 21, 32, '#8a4f3a', white)
              : '',
        ),
      ),
      hall(grown(body, 3), 50, '#efd9a8', face, SLAB + 150),
      civic.hipRoof(grown(body, 7), SLAB + 200, 44, '#3f93cf'),
      civic.spire(87, 91, SLAB + 240, 5, 24, gold),
      ...[planter(24, 50, SLAB, 40, 8, '#f0647a'), planter(110, 50, SLAB, 40, 8, '#ffc53d')],
      ...visitors(68, [76, 36], [98, 28], [110, 34], [140, 70]),
      ...trees([18, 24, 'linden', 46], [156, 30, 'linden', 46], [134, 26, 'cherry', 42]),
    ],
    rect(80, 120, 15, 54, '#f1e6cb'),
  );
};

export const carousel: Scene = (moment) => {
  const horses = Array.from({ length: 6 }, (_, n) => {
    // Over one full moment each horse moves a sixth of a turn, exactly to where its neighbour
    // began. As the horses look alike, the loop closes without a jump, and the 6 here must match
    // the array length.
    const angle = ((n + moment) / 6) * 2 * Math.PI;
    // The vertical radius is flattened by SLOPE, so y also tells depth and the sort paints the far
    // horses first. The bob uses three times the angle: at moment 0 it is zero for all six, and at
    // 0.5 neighbours are 4 up and 4 down in turn.
    const [x, y] = [Math.cos(angle) * 44, Math.sin(angle) * 44 * SLOPE];
    return {
      y,
      draw: rect(x - 0.8, y - 58, 1.6, 56, gold) + icon('carousel-horse', x - 14, y - 36 + Math.sin(angle * 3) * 4, 28),
    };
  }).toSorted((a, b) => a.y - b.y);
  const roof = tent(0, 0, 66, ['#ee3d5a', '#fffaf0']).draw;
  // The platform comes first, then the pole and horses, and the roof last so that it covers the
  // upper ends of the rods. The roof is squashed to 0.72 of its height inside its own group,
  // leaving the rest unscaled.
  return site(ONE, 'plaza', [
    standing(
      87,
      87,
      SLAB,
      56,
      140,
      civic.drum(0, 0, 0, 66, 8, '#f7d58a', { bands: '#f0647a' }).draw +
        at(0, -8, rect(-5, -60, 10, 60, gold) + horses.map(({ draw }) => draw).join('')) +
        at(0, -54, `<g transform="scale(1 .72)">${roof}</g>`),
    ),
    ...trees([16, 158, 'linden', 48], [158, 158, 'cherry', 48], [158, 16, 'linden', 44], [16, 16, 'cherry', 44]),
  ]);
};

/**
 * Shirt, hair and skin for each rider, in seat order. The seating sums assume five entries with
 * index 2 in the middle, so a different number needs a new offset and a new centre for the dip.
 */
const RIDERS = [
  ['#ffc53d', '#3d2a20', '#f6c5a1'],
  ['#3aa0e8', '#c8602c', '#ffe3cf'],
  ['#4cc38a', '#22242f', '#8a5636'],
  ['#ffffff', '#e0b45c', '#fbd3b8'],
  ['#a685dc', '#33251f', '#d39a6c'],
] as const;

/** A ship that hangs from (0, 0), its riders' arms in the air. */
function gondola(): Svg {
  const rider = ([shirt, hair, skin]: (typeof RIDERS)[number], n: number): Svg => {
    // Seats are 23 apart, from -46 to 46. The cosine follows the curve of the ship: the middle
    // rider sits at y 75 and the outer ones at about 70.
    const [x, y] = [n * 23 - 46, 70 + 5 * Math.cos((n - 2) * 0.8)];
    const arm = (side: number): Svg =>
      stroke(
        [
          [x + side * 5, y + 10],
          [x + side * 9, y - 15],
        ],
        skin,
        3.4,
      );
    return (
      arm(-1) +
      arm(1) +
      rect(x - 7, y + 4, 14, 20, shirt, 5) +
      circle(x, y - 1, 7.6, hair) +
      circle(x, y + 1.4, 6, skin)
    );
  };
  const rods = [-44, 44]
    .map((x) =>
      stroke(
        [
          [0, 0],
          [x, 92],
        ],
        '#dfe9f0',
        4.5,
      ),
    )
    .join('');
  const riders = RIDERS.map(rider).join('');
  const hull =
    path('M-92 50C-88 96 -50 126 0 126S88 96 92 50L70 78Q0 98 -70 78Z', '#d8344f') +
    path('M-92 50C-88 96 -50 126 0 126C-34 118 -62 100 -70 78Z', '#f4607a');
  const trim =
    path('M-70 78Q0 98 70 78L76 88Q0 110 -76 88Z', '#ffd35c') +
    [-91, 91].map((x) => circle(x, 48, 7, '#ffd35c')).join('') +
    [-42, -14, 14, 42].map((x) => circle(x, 106 - Math.abs(x) * 0.16, 4.4, '#ffe9a8')).join('');
  // Each part gets its own outline painted just beneath it, so the outlines also separate the
  // parts from one another. The hull goes last to hide the lower ends of the rods and the riders'
  // bodies.
  return [rods, riders, hull + trim].map((part) => contour(part, 3, 3) + part).join('');
}

/** Who waits at the booth. */
const QUEUE: readonly Passerby[] = [
  { top: '#f0647a', legs: '#f0647a', hair: '#6b3f2a', skin: '#f7d3b4', wears: 'dress', isLong: true },
  { top: '#3f6fa8', legs: '#2f4556', hair: '#4a352a', skin: '#f3c9a5' },
  { top: '#ffc53d', legs: '#3a8fd0', hair: '#2f2a2a', skin: '#e0ab83', wears: 'cap' },
  { top: '#4cc38a', legs: '#4cc38a', hair: '#22242f', skin: '#8a5636', wears: 'dress' },
];

export const swingingShip: Scene = (moment) => {
  // The swing is upright at moment 0, reaches 24 degrees at 0.25 and -24 at 0.75, and is upright
  // again at 1, so the loop joins smoothly.
  const angle = Math.sin(moment * 2 * Math.PI) * 24;
  const leg = (x: number): Svg =>
    stroke(
      [
        [x, 0],
        [0, -128],
      ],
      '#f4f8fb',
      7,
    ) +
    stroke(
      [
        [x + 1.6, 0],
        [1.6, -126],
      ],
      '#a9bccb',
      2.2,
    );
  const legs = leg(-58) + leg(58);
  // The same frame is used twice, once behind the ship and once in front, to make the ship hang
  // between two pairs of legs.
  const frame = contour(legs, 3, 3) + legs;
  // Points along both front legs, with part running from foot to top. The 12 repeats the front
  // frame's offset: part 0.2 gives x -46.4 and 46.4 at y -13.6. Change the leg size or that offset
  // and these must follow.
  const bulbs: Point[] = [0.2, 0.45, 0.7].flatMap((part) => [
    [-58 * (1 - part), 12 - 128 * part],
    [58 * (1 - part), 12 - 128 * part],
  ]);
  // The ship is turned about its own origin and then lifted by 130, so it pivots at the hub. That
  // height lies between the back frame's tip at -142 and the front one's at -116, where the hub
  // cap is drawn.
  return site(ONE, 'plaza', [
    standing(
      87,
      96,
      SLAB,
      44,
      140,
      shadow(6, 4, 70, 26) +
        at(0, -14, frame) +
        `<g transform="translate(0 -130) rotate(${angle.toFixed(1)})">${gondola()}</g>` +
        at(0, 12, frame) +
        blinking(bulbs, moment, 2.6) +
        circle(0, -116, 11, '#43263f') +
        circle(0, -116, 9, gold) +
        icon('star', -6, -122, 12),
    ),
    standing(34, 26, SLAB, 14, 40, at(0, 0, kiosk('#f0425c'), 1.15)),
    ...QUEUE.map((who, n) =>
      standing(60 + n * 17, 22 + (n % 2) * 3, SLAB, 3, 30, at(0, 0, facingLeft(passerby(who, 'stands', n > 0)), 0.85)),
    ),
    ...trees([16, 158, 'linden', 48], [158, 158, 'plane', 48], [160, 20, 'cherry', 44]),
  ]);
};

export const wealthGate: Scene = (moment) => {
  // Posts start at SLAB and rise 128, while the beam and roofs use the plain heights 132 and 146.
  // A change to SLAB or to the post height therefore has to be carried into those numbers by hand.
  const post = (c: number): Solid => block({ ...plan(c, 150, 22), base: SLAB, height: 128, colour: '#d24a3c' });
  const glow: Point[] = Array.from({ length: 10 }, (_, n) => project(70 + n * 24, 148, 132));
  // The lamps are a solid of their own, with a small box at rows 142 to 143, just outside the beam
  // that starts at row 144. The box gives their place in the stack and not their extent, since the
  // lamps spread from column 70 to 286.
  return park('plaza', [
    ...[post(62), post(130), post(204), post(272)],
    block({ ...plan(50, 144, 252, 34), base: 132, height: 14, colour: gold }),
    civic.hipRoof(plan(116, 136, 122, 50), 146, 34, '#3f8f6f', 0.8),
    civic.hipRoof(plan(42, 140, 84, 42), 146, 24, '#3f8f6f', 0.8),
    civic.hipRoof(plan(228, 140, 84, 42), 146, 24, '#3f8f6f', 0.8),
    { column: [50, 52], row: [142, 143], height: [131, 132], draw: blinking(glow, moment) },
    sign(174, 84, SLAB, 30, '#d24a3c', 'wrapped-gift'),
  ]);
};

export const arch: Scene = (moment) => {
  // The centre is column 174, row 175, where the flag stands. Above SLAB the body ends at 140, the
  // ledge at 150 and the top block at 166, and each next base repeats that sum.
  const body = plan(84, 140, 180, 70);
  // On the left side a darker arch is laid over the main one, 5 to the right and a little smaller,
  // which leaves a strip of the lighter colour as the depth of the passage. The small arches sit
  // at 16 and 84 per cent of the length to stay symmetrical.
  const front: Wall = (side, length, height) =>
    side.isLeft
      ? civic.arch(length / 2, height, 56, 104, '#c9b48c', white) +
        civic.arch(length / 2 + 5, height, 46, 98, '#a99673') +
        civic.arch(length * 0.16, height, 24, 62, '#c9b48c', white) +
        civic.arch(length * 0.84, height, 24, 62, '#c9b48c', white) +
        rect(0, 26, length, 3, white)
      : civic.arch(length / 2, height, 30, 84, '#c9b48c', white) + rect(0, 26, length, 3, white);
  return park(
    'plaza',
    [
      hall(body, 140, '#efe2c4', front),
      block({ ...grown(body, 6), base: SLAB + 140, height: 10, colour: '#fbf4e4' }),
      hall(grown(body, -6), 16, '#efe2c4', (side, length) => rect(8, 5, length - 16, 2, side.tint(white)), SLAB + 150),
      civic.flag(174, 175, SLAB + 166, 40, moment < 0.5 ? '#3aa0e8' : '#5bb4f0'),
    ],
    ring(140, '#dccba9') + ring(132, '#f8f0e0'),
  );
};

export const cathedral: Scene = (moment) => {
  // The nave is centred on column 174. The towers cover columns 96 to 146 and 202 to 252, and the
  // front with the round window fills the 56 between them exactly, so these plans have to move
  // together.
  const nave = plan(118, 96, 112, 176);
  const bell = (c: number): Solid[] => [
    hall(plan(c, 74, 50), 146, '#ecdfc8', storeys(3, { pitch: 25, tall: 0.7, ledge: white, lamps: 0.2 })),
    block({ ...plan(c - 3, 71, 56), base: SLAB + 146, height: 7, colour: '#fbf4e4' }),
  ];
  // The window takes one of four colours, one per quarter of the loop. The index needs a moment
  // from 0 up to but not including 1, because 1 would give index 4, past the end of the list.
  const rose: Wall = (side, length, height) =>
    side.isLeft
      ? circle(length / 2, height * 0.34, 19, white) +
        circle(length / 2, height * 0.34, 16, ['#a685dc', '#3aa0e8', '#f0647a', '#ffc53d'][Math.floor(moment * 4)]) +
        civic.arch(length / 2, height, 26, 46, '#7a5a44', white)
      : '';
  return park(
    'lawn',
    [
      hall(nave, 84, '#e7d8bd', storeys(1, { pitch: 24, tall: 0.66 })),
      civic.gableRoof(grown(nave, 4), SLAB + 84, 50, '#5d7488', true, '#e7d8bd'),
      ...bell(96),
      ...bell(202),
      hall(plan(146, 76, 56, 22), 96, '#ecdfc8', rose),
      civic.spire(174, 200, SLAB + 128, 9, 70, '#5d7488'),
    ],
    rect(150, 268, 48, 80, '#e6d8bc'),
  );
};

export const stadium: Scene = (moment) => {
  const oval = (r: number, up: number, fill: string): Svg => ellipse(0, -up, r, r * SLOPE, fill);
  // The angle runs from half a turn down to 0, which gives only the lower half of the oval on
  // screen, the side facing the viewer. Struts lean left and right in turn by 12, and their tops
  // rise 52 to match the drum.
  const mesh = Array.from({ length: 26 }, (_, n) => {
    const angle = Math.PI - (n * Math.PI) / 25;
    const [x, y] = [Math.cos(angle) * 150, Math.sin(angle) * 150 * SLOPE];
    return stroke(
      [
        [x, y],
        [x * 0.96 + (n % 2 ? 12 : -12), y * 0.96 - 52],
      ],
      white,
      2,
    );
  });
  const lights: Point[] = Array.from({ length: 16 }, (_, n) => [
    Math.cos(n * 0.393) * 140,
    Math.sin(n * 0.393) * 140 * SLOPE - 52,
  ]);
  // The spread supplies the box used for stacking, and the draw after it replaces the one from
  // upright. The ovals shrink while their lift falls from 52 to 18, so each ring painted over the
  // last looks like a step down to the pitch.
  return park('plaza', [
    {
      ...upright('', FOUR, 110, 80),
      draw: at(
        ...project(174, 174, SLAB),
        civic.drum(0, 0, 0, 150, 52, '#c9d3da').draw +
          mesh.join('') +
          oval(150, 52, '#e6edf1') +
          oval(118, 44, '#f0647a') +
          oval(104, 36, '#f4f7f9') +
          oval(90, 28, '#f0647a') +
          oval(76, 18, '#7fcf6a') +
          oval(70, 18, '#8edb76') +
          blinking(lights, moment),
      ),
    },
  ]);
};

export const loopTower: Scene = (moment) => {
  const seed = Math.floor(moment * 4);
  const glass = (n: number) => curtain(n, { pitch: 13, seed, line: '#8fa7b6' });
  // Two towers stand at opposite corners of a square. The low blocks join them through the corner
  // at column 110, row 110, and the raised ones through the opposite corner, closing the loop. All
  // six boxes meet edge to edge without overlapping, so a changed width must be matched in its
  // neighbours.
  return park('plaza', [
    hall(plan(110, 200, 50), 190, '#5d7488', glass(12)),
    hall(plan(216, 110, 50), 190, '#5d7488', glass(12)),
    hall(plan(110, 110, 50, 90), 46, '#5d7488', glass(3)),
    hall(plan(160, 110, 56, 50), 46, '#5d7488', glass(3)),
    hall(plan(110, 200, 156, 50), 46, '#6f8799', glass(3), SLAB + 190),
    hall(plan(216, 110, 50, 90), 46, '#6f8799', glass(3), SLAB + 190),
  ]);
};

export const twins: Scene = (moment) => {
  const one = (c: number, r: number): Solid[] =>
    skyscraper(
      { colour: '#8fb4cc', high: 228, widths: [36, 33, 22], round: true, top: 'spire', line: '#eef4f7' },
      moment,
      c,
      r,
    );
  const bridge = block({
    ...plan(128, 168, 92, 12),
    base: 118,
    height: 12,
    colour: '#dbe7ee',
    wall: (side, length) => rect(4, 3, length - 8, 6, side.glass),
  });
  return park('plaza', [...one(112, 172), bridge, ...one(238, 172), standing(174, 60, SLAB, 20, 40, fountain(24))]);
};

export const balloons: Scene = (moment) => {
  const sway = Math.sin(moment * 2 * Math.PI) * 5;
  const colours = ['#f0647a', '#ffc53d', '#3aa0e8', '#4cc38a', '#9a7be0', '#f59a45'];
  const bunch = Array.from({ length: 19 }, (_, n) => {
    // A turn of 2.4 radians per balloon with a radius growing as the square root of n spreads them
    // evenly without visible rows. Sway is added to the balloons only; the strings keep their
    // lower end at (0, -112), so the bunch leans from a fixed point.
    const [x, y] = [Math.cos(n * 2.4) * Math.sqrt(n) * 15 + sway, -214 - 46 + Math.sin(n * 2.4) * Math.sqrt(n) * 14];
    return (
      stroke(
        [
          [0, -112],
          [x, y + 14],
        ],
        '#b9c6cd',
        0.8,
      ) +
      ellipse(x, y, 14, 17, colours[n % 6]) +
      ellipse(x - 4, y - 6, 4, 5, white, { 'fill-opacity': 0.6 })
    );
  });
  const house = plan(140, 150, 68, 60);
  // The roof ends 80 above SLAB and the balloons' box starts at 84, over the centre of the house,
  // so the boxes do not overlap and the bunch can stack above the roof.
  return park(
    'lawn',
    [
      hall(house, 48, '#f7dfae', storeys(1, { pitch: 22, ledge: white })),
      civic.gableRoof(grown(house, 6), SLAB + 48, 32, '#9a7be0', true, '#f7dfae', 'red-heart'),
      {
        column: [173, 175],
        row: [179, 181],
        height: [SLAB + 84, 400],
        draw: at(...project(174, 180, SLAB), bunch.join('')),
      },
    ],
    rect(164, 198, 20, 150, '#f1e6cb'),
  );
};

export const village: Scene = (moment) => {
  // The roof plan starts 5 before the walls and is 10 larger each way, giving an even overhang of
  // 5 on all sides.
  const cabin = (c: number, r: number, colour: string): Solid[] => [
    hall(plan(c, r, 58, 48), 34, '#a8703f', storeys(1, { pitch: 18, lamps: 0.8 })),
    civic.gableRoof(plan(c - 5, r - 5, 68, 58), SLAB + 34, 28, '#f4f8fa', true, colour, 'wrapped-gift'),
  ];
  const lights: Point[] = [
    [-30, -30],
    [-16, -62],
    [20, -46],
    [6, -88],
    [34, -20],
    [-8, -18],
    [-4, -112],
  ];
  return park(
    'lawn',
    [
      ...cabin(60, 190, '#d24a3c'),
      ...cabin(210, 90, '#3f8f6f'),
      ...cabin(60, 80, '#3a8fd0'),
      standing(
        210,
        216,
        SLAB,
        24,
        170,
        tree('fir', 150) + blinking(lights, moment) + icon('glowing-star', -14, -172, 28),
      ),
      standing(160, 110, SLAB, 10, 50, icon('snowman', -20, -42, 40)),
    ],
    rect(0, 0, FOUR, FOUR, '#eef6fa', 10),
    ['fir', 'fir'],
  );
};

export const waterPark: Scene = () => {
  const slides = ['#f0647a', '#ffc53d', '#4cc38a'].map((colour, n): Solid => {
    const c = 96 + n * 62;
    const [x, y] = project(c, 268, 110);
    // The t command mirrors the previous control point, so the slide bends right and then left
    // without a kink, ending 26 to the left of its start and 128 below it.
    const way = curve`M${x} ${y}q34 40 0 62t-26 66`;
    const lane = (fill: string, width: number): Svg =>
      path(way, 'none', { stroke: fill, 'stroke-width': width, 'stroke-linecap': 'round' });
    // One path is stroked three times, 19, 15 and 6 wide, leaving a dark rim, the coloured channel
    // and a stream of water. The post is drawn first so that the slide covers its top.
    return {
      column: [c - 10, c + 10],
      row: [190, 280],
      height: [SLAB, 120],
      draw:
        stroke([project(c, 276, SLAB), project(c, 276, 112)], '#9fb0bb', 5) +
        lane(shade(colour, 0.8), 19) +
        lane(colour, 15) +
        lane('#c8ecfb', 6),
    };
  });
  const pool =
    rect(50, 130, 250, 170, white, 50) +
    rect(56, 136, 238, 158, '#5dbfe8', 46) +
    rect(74, 154, 202, 122, '#7fd0f2', 36);
  return park('sand', slides, pool, ['palm', 'palm']);
};

/** A flag on the square's pole. */
export const wavingFlag: Scene = (moment) => {
  const [x, y] = project(174, 174, 140);
  // The pole edge stays fixed while the rest moves by up to 5. The lower edge is traced back with
  // the same offsets, keeping the cloth 58 deep throughout. Half a loop apart means opposite
  // signs: at moment 0.25 wave(0) is 5 and wave(0.5) is -5.
  const wave = (from: number): number => Math.sin((moment + from) * 2 * Math.PI) * 5;
  return (
    path(
      curve`M${x + 4} ${y}C${x + 34} ${y + wave(0)} ${x + 62} ${y - wave(0.2)} ${x + 96} ${y + wave(0.5)}v58C${x + 62} ${y + 58 - wave(0.2)} ${x + 34} ${y + 58 + wave(0)} ${x + 4} ${y + 58}z`,
      '#e8394f',
    ) + icon('star', x + 14, y + 10 + wave(0) * 0.4, 24)
  );
};

/** Lamps around a landmark whose house does not move. */
export const lampsAround =
  (side: number): Scene =>
  (moment) => {
    // Lamps are spaced 22.5 degrees apart on the ground and then projected, so the ring lies in
    // perspective. Only the lamps are returned, which leaves the landmark itself to be drawn
    // elsewhere.
    const edge = Array.from({ length: 16 }, (_, n): Point => {
      const angle = (n / 16) * 2 * Math.PI;
      return project(side / 2 + Math.cos(angle) * side * 0.45, side / 2 + Math.sin(angle) * side * 0.45, SLAB + 4);
    });
    return blinking(edge, moment);
  };

export function lotusHall(moment: number): Svg {
  // A petal is drawn pointing up from the origin, turned, and only then squashed. In the other
  // order the petals would keep their shape and the ring would stay round instead of lying flat.
  const petal = (angle: number, long: number, fill: string): Svg =>
    `<g transform="scale(1 .66) rotate(${angle})">${path(curve`M0 0Q${-long * 0.3} ${-long * 0.55} 0 ${-long}Q${long * 0.3} ${-long * 0.55} 0 0z`, fill)}</g>`;
  const ringOf = (long: number, fill: string, turn: number): Svg =>
    Array.from({ length: 10 }, (_, n) => petal(n * 36 + turn, long, n % 2 ? fill : shade(fill, 1.25))).join('');
  // Larger rings come first, with smaller ones raised on top. The middle ring is turned 18
  // degrees, half of the 36 between petals, so its petals fill the gaps. The drum starts at 26,
  // level with the top ring, and ends at 60, where the dome begins.
  return (
    ringOf(128, '#f48fb1', 0) +
    at(0, -12, ringOf(100, '#f8b0c8', 18)) +
    at(0, -26, ringOf(72, '#fccfe0', 0)) +
    civic.drum(0, 0, 26, 30, 34, '#fff6da', { windows: 9 }).draw +
    at(0, -60, civic.dome(0, 0, 0, 30, gold).draw) +
    blinking(
      [
        [-110, -10],
        [-60, 44],
        [0, 66],
        [60, 44],
        [110, -10],
      ],
      moment,
    )
  );
}

export function magpieBridge(moment: number): Svg {
  // Maps a part from 0 to 1 along the bridge to a point on a parabola: height 8 at both ends, 54.5
  // at a quarter and 70 in the middle. Deck, rails and lanterns all go through it, so they follow
  // the same arch.
  const at2 = (part: number, side: number, up = 0): Point =>
    project((part * 2 - 1) * 140, side, 8 + 62 * (1 - (part * 2 - 1) ** 2) + up);
  const parts = Array.from({ length: 25 }, (_, n) => n / 24);
  // The upper edge runs forwards and the lower one backwards, so the outline closes without
  // crossing itself.
  const band = (side: number, up: number, down: number, fill: string): Svg =>
    polygon(
      [...parts.map((part) => at2(part, side, up)), ...parts.toReversed().map((part) => at2(part, side, down))],
      fill,
    );
  const rail = (side: number): Svg =>
    parts.map((part) => stroke([at2(part, side), at2(part, side, 18)], white, 2.4)).join('') +
    stroke(
      parts.map((part) => at2(part, side, 18)),
      '#d9694f',
      5,
    );
  // Glows alternate by quarter: lanterns 1 and 3 at moment 0, then 0, 2 and 4 at 0.25. Four steps
  // bring the parity back, so the loop repeats cleanly.
  const lanterns = [0.1, 0.3, 0.5, 0.7, 0.9].map((part, n) => {
    const [x, y] = at2(part, -22, 40);
    return (
      ((n + Math.floor(moment * 4)) % 2 ? circle(x, y, 16, '#ffd35c', { 'fill-opacity': 0.35 }) : '') +
      icon('red-paper-lantern', x - 12, y - 12, 24)
    );
  });
  // Painted from the far rail to the near one, so the deck covers the feet of the far posts.
  // Dropping the first part shifts the index, which makes parts[n] the start of the slab that ends
  // at part.
  return (
    rail(22) +
    parts
      .slice(1)
      .map((part, n) =>
        polygon([at2(parts[n], 22), at2(part, 22), at2(part, -22), at2(parts[n], -22)], n % 2 ? '#f3e6cd' : '#e7d6b6'),
      )
      .join('') +
    band(-22, 0, -16, '#d8c6a4') +
    rail(-22) +
    lanterns.join('')
  );
}
