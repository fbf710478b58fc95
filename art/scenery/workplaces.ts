// Stages for what happens at work: the office, the shopping street, the laboratory, and the hall of a clan.
import { mix, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { hours, townAt } from '../paint/sceneParts.ts';
import { beam, bothSides, light, HERO, HEIGHT, MIDDLE, rays, vignette, wash, WIDTH } from './celebrationStages.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Point,
  type Svg,
  times,
} from '../paint/svg.ts';

const PARTY = ['#ff5d73', '#ffc53d', '#37b6f0', '#5fd08a', '#a97cf0', '#ff9440'];
/** Little flags on a cord between the walls. */
function bunting(from: Point, to: Point, sag: number, count: number, turn = 0): Svg {
  // A straight line plus a parabola that is 0 at both ends and exactly sag in the middle. From
  // [-20, 300] to [390, 250] with a sag of 70, the middle is at [185, 345].
  const point = (share: number): Point => [
    from[0] + (to[0] - from[0]) * share,
    from[1] + (to[1] - from[1]) * share + sag * 4 * share * (1 - share),
  ];
  // Twenty short pieces stand for the curve. The flags take their corners from the same function,
  // so they hang from the cord.
  return (
    stroke(
      Array.from({ length: 21 }, (_, n) => point(n / 20)),
      '#ffffff',
      4,
      { 'stroke-opacity': 0.85 },
    ) +
    times(count, (n) => {
      // Each flag uses the part from 0.08 to 0.92 of its share, which leaves a gap to the next.
      const [[ax, ay], [bx, by]] = [point((n + 0.08) / count), point((n + 0.92) / count)];
      // The turn carries the colours on from one cord to another: nine flags from 0 end at colour
      // 2, and the next cord in the office begins with 3.
      const colour = PARTY[(n + turn) % PARTY.length];
      // The tip hangs 1.15 flag widths below the upper edge. The cord has to run from left to
      // right, for otherwise this width is negative and the flags point up.
      const [x, y] = [(ax + bx) / 2, (ay + by) / 2 + (bx - ax) * 1.15];
      // The right half is painted again in a darker tone, which makes a fold.
      return (
        polygon(
          [
            [ax, ay],
            [bx, by],
            [x, y],
          ],
          colour,
        ) +
        polygon(
          [
            [(ax + bx) / 2, (ay + by) / 2],
            [bx, by],
            [x, y],
          ],
          shade(colour, 0.82),
        )
      );
    })
  );
}

/** A bunch on strings, by the point at which they are tied. */
function balloons(x: number, y: number, size: number, turn: number): Svg {
  // Middles of the balloons, measured from the knot at 0, 0; negative y is above it. Later ones
  // lie over earlier ones.
  const bunch = [
    [-62, -250],
    [58, -262],
    [0, -330],
    [-34, -176],
    [40, -168],
  ].map(([bx, by], n) => {
    const colour = PARTY[(n + turn) % PARTY.length];
    const skin = gradient(
      [
        [0, mix(colour, '#ffffff', 0.45)],
        [0.4, colour],
        [1, shade(colour, 0.66)],
      ],
      'across',
    );
    // The string comes before the skin, so that its upper end is hidden. It bends at half the
    // sideways offset and runs to the common knot.
    return (
      stroke(
        [
          [bx, by + 60],
          [bx * 0.5, by * 0.45],
          [0, 0],
        ],
        '#ffffff',
        2.5,
        { 'stroke-opacity': 0.7 },
      ) +
      skin.define +
      ellipse(bx, by, 52, 62, skin.fill) +
      polygon(
        [
          [bx - 8, by + 71],
          [bx + 8, by + 71],
          [bx, by + 58],
        ],
        shade(colour, 0.75),
      ) +
      ellipse(bx - 19, by - 24, 11, 17, '#ffffff', {
        'fill-opacity': 0.6,
        transform: `rotate(24 ${bx - 19} ${by - 24})`,
      })
    );
  });
  return at(x, y, bunch.join(''), size);
}

/** Boards or tiles that run away from the eye. */
function ground(top: number, near: string, far: string, seam: string): Svg {
  const fill = gradient([
    [0, far],
    [0.5, near],
    [1, shade(near, 0.75)],
  ]);
  // The thirteen seams are 72 apart at the top and 190 at the lower edge, so they spread towards
  // the viewer. The cross lines draw apart in the same sense.
  return (
    fill.define +
    rect(0, top, WIDTH, HEIGHT - top, fill.fill) +
    times(13, (n) =>
      stroke(
        [
          [MIDDLE + (n - 6) * 72, top],
          [MIDDLE + (n - 6) * 190, HEIGHT],
        ],
        seam,
        3,
        { 'stroke-opacity': 0.35 },
      ),
    ) +
    [0.07, 0.2, 0.42]
      .map((share) => rect(0, top + share * (HEIGHT - top), WIDTH, 3, seam, 0, { 'fill-opacity': 0.3 }))
      .join('')
  );
}

/** The company's own house on a feast day: wide windows on the town, balloons, and little flags. */
export function office(): Svg {
  const [top, sill] = [250, 1196];
  const wall = gradient([
    [0, '#1477b8'],
    [0.5, '#2ea3d6'],
    [1, '#1d86bd'],
  ]);
  // The town is always placed at x 0 and drawn at full width, so the three windows show parts of
  // one view instead of three copies. The new sky goes into a copy of the morning hours.
  const pane = (x: number, width: number): Svg =>
    rect(x - 12, top - 12, width + 24, sill - top + 24, '#0f5f98', 24) +
    rect(x - 8, top - 10, width + 14, sill - top + 18, '#d9f3ff', 20) +
    clipped(
      rect(x, top, width, sill - top, '#000000', 14),
      at(0, top, townAt({ ...hours.morning, sky: ['#2f8fe0', '#7fd0f7', '#fff0bd'] }, WIDTH, sill - top, sill - top)) +
        polygon(
          [
            [x + width * 0.2, top],
            [x + width * 0.55, top],
            [x + width * 0.1, sill],
            [x - width * 0.25, sill],
          ],
          '#ffffff',
          {
            'fill-opacity': 0.16,
          },
        ),
    );
  // The outer windows run past the edges of the picture. The floor and the skirting follow the
  // wall, and the flags and balloons hang in front of the light.
  return (
    wall.define +
    rect(0, 0, WIDTH, HEIGHT, wall.fill) +
    pane(-60, 220) +
    pane(186, 378) +
    pane(590, 220) +
    rect(-10, sill + 14, WIDTH + 20, 26, '#e9f8ff', 8) +
    rect(-10, sill + 32, WIDTH + 20, 10, '#0f5f98', 0, { 'fill-opacity': 0.4 }) +
    ground(1290, '#f0a860', '#ffd49a', '#a5622e') +
    rect(0, 1278, WIDTH, 14, '#0f5f98') +
    rays(HERO, '#fff7c9', 0.34) +
    light(MIDDLE, HERO + 20, 420, 470, '#fff3b8', 0.7) +
    light(MIDDLE, 1440, 440, 120, '#fff4c8', 0.9) +
    bunting([-20, 300], [390, 250], 70, 9) +
    bunting([360, 250], [770, 300], 70, 9, 3) +
    bunting([-20, 470], [770, 470], 120, 15, 1) +
    balloons(62, 1240, 1.05, 0) +
    balloons(692, 1200, 1.05, 2) +
    vignette('#0a3f78', 0.16)
  );
}

/**
 * Shares of the way to the vanishing point. Each shop begins where the one before ends, so both
 * numbers must change together or a gap opens.
 */
const SHOPS = [
  { from: 0, to: 0.25, wall: '#f58a6a', cloth: '#e5384f', sign: 'shopping-bags' },
  { from: 0.25, to: 0.44, wall: '#ffc765', cloth: '#1fa58f', sign: 'croissant' },
  { from: 0.44, to: 0.58, wall: '#8fd0c4', cloth: '#f08a24', sign: 'teacup-without-handle' },
  { from: 0.58, to: 0.68, wall: '#e58fb0', cloth: '#6a55c9', sign: 'wrapped-gift' },
];

/** A point of the row of shops at the left: how far away, and how high it would be in front. */
const VANISH = 1090;
/**
 * At 0 a point keeps its height; at 1 every point falls on MIDDLE and VANISH. Halfway, a height of
 * 330 becomes 1090 - 760 * 0.5 = 710. A positive out moves it into the street, less so the further
 * away it is.
 */
const along = (far: number, y: number, out = 0): Point => [
  MIDDLE * far + out * (1 - far) - 20 * (1 - far),
  VANISH + (y - VANISH) * (1 - far),
];

function shopFront({ from, to, wall, cloth }: (typeof SHOPS)[number]): Svg {
  // Here a and b are shares of this one shop, turned into shares of the whole row. As all four
  // corners pass through along, signs of depth need no work of their own.
  const face = (a: number, b: number, high: number, low: number, fill: string, out = 0): Svg => {
    const [left, right] = [from + (to - from) * a, from + (to - from) * b];
    return polygon(
      [along(left, high, out), along(right, high, out), along(right, low, out), along(left, low, out)],
      fill,
    );
  };
  // Each stripe slopes from the wall at 1000 to 92 in front of it at 1110, and then hangs straight
  // down to 1142 in a darker tone.
  const stripes = times(6, (n) => {
    const [left, right] = [from + ((to - from) * n) / 6, from + ((to - from) * (n + 1)) / 6];
    const colour = n % 2 ? '#fff6e4' : cloth;
    return (
      polygon([along(left, 1000), along(right, 1000), along(right, 1110, 92), along(left, 1110, 92)], colour) +
      polygon(
        [along(left, 1110, 92), along(right, 1110, 92), along(right, 1142, 92), along(left, 1142, 92)],
        shade(colour, 0.84),
      )
    );
  });
  // Each frame is painted just before its pane and is larger on every side. The awning comes last
  // because it hangs over the upper edge of door and display.
  return (
    face(0, 1, 330, 1640, wall) +
    face(0, 0.05, 330, 1640, shade(wall, 0.75)) +
    face(0, 1, 318, 352, shade(wall, 1.25), 14) +
    [420, 690]
      .map((y) =>
        [0.14, 0.58]
          .map((a) => face(a - 0.03, a + 0.31, y - 14, y + 194, '#fff6e4') + face(a, a + 0.28, y, y + 180, '#ffe08a'))
          .join(''),
      )
      .join('') +
    face(0.08, 0.66, 1130, 1470, '#fff0b0') +
    face(0.12, 0.62, 1150, 1450, '#ffd45e') +
    face(0.74, 0.94, 1130, 1640, shade(cloth, 0.8)) +
    stripes
  );
}

/** A street of shops at sunset, with little flags from house to house. */
export function street(): Svg {
  // The farthest shop is painted first, so that the awnings of nearer ones can cover it.
  // toReversed gives a new array and leaves SHOPS in order, on which the signs rely.
  const side = SHOPS.toReversed().map(shopFront).join('');
  // Called once for each side instead of being mirrored, so the right side has its own things and
  // its icons are not reversed. The fourth shop gets no sign.
  const signs = (turned: boolean): Svg =>
    SHOPS.slice(0, 3)
      .map(({ from, to, sign, cloth }, n) => {
        const [px, y] = along(from + (to - from) * 0.8, 930, 84);
        // The sign shrinks with the far end of its shop: 62 * 0.75 = 46.5 for the first and about
        // 26 for the third.
        const [x, r] = [turned ? WIDTH - px : px, 62 * (1 - to)];
        const thing = turned ? ['bouquet', 'soft-ice-cream', 'books'][n] : sign;
        return (
          circle(x, y, r + 6, '#fff6e4') +
          circle(x, y, r, shade(cloth, 1.1)) +
          icon(thing, x - r * 0.78, y - r * 0.78, r * 1.56)
        );
      })
      .join('');
  return (
    wash([0, '#3b3fa8'], [0.25, '#8a55c4'], [0.42, '#f0718a'], [0.55, '#ffa765'], [0.64, '#ffe29a'], [1, '#ffe29a']) +
    rays(HERO + 60, '#fff2b0', 0.34) +
    light(MIDDLE, VANISH - 60, 380, 330, '#fff3b0', 1) +
    ground(VANISH + 20, '#e8996a', '#ffdf9f', '#a3543f') +
    bothSides(side) +
    signs(false) +
    signs(true) +
    light(MIDDLE, 1430, 380, 130, '#fff0b0', 0.75) +
    bunting([40, 470], [710, 470], 110, 13) +
    bunting([120, 640], [630, 640], 80, 11, 2) +
    vignette('#4a1c66', 0.2)
  );
}

/** Where things are invented: a great lamp on a wall of plans, between shelves of flasks and instruments. */
export function laboratory(): Svg {
  // Needs one thing for each of the four heights. The board is painted after the icon and covers
  // the lowest 4 of it.
  const shelves = (things: readonly string[], left: number): Svg =>
    [660, 850, 1040, 1230]
      .map(
        (y, n) =>
          light(left + 62, y - 66, 100, 80, '#d9fff0', 0.55) +
          icon(things[n], left, y - 124, 124) +
          rect(left - 34, y - 4, 192, 16, '#ffe0a3', 5) +
          rect(left - 34, y + 7, 192, 6, '#b0703a', 3),
      )
      .join('');
  // The lines of the plan are 50 apart both ways and go on before floor and light, which therefore
  // lie over them.
  return (
    wash([0, '#0d5d78'], [0.4, '#17a09a'], [0.75, '#37c9a5'], [1, '#0f6d72']) +
    times(16, (n) => rect(n * 50 - 1, 0, 2, 1300, '#ffffff', 0, { 'fill-opacity': 0.13 })) +
    times(27, (n) => rect(0, n * 50, WIDTH, 2, '#ffffff', 0, { 'fill-opacity': 0.13 })) +
    ground(1290, '#35609a', '#6fb6d8', '#173a68') +
    rect(0, 1276, WIDTH, 16, '#0c4a62') +
    rays(HERO + 120, '#fffbd0', 0.6) +
    light(MIDDLE, HERO + 120, 470, 470, '#fffbd0', 1) +
    shelves(['alembic', 'microscope', 'gear', 'globe-showing-asia-australia'], -22) +
    shelves(['test-tube', 'telescope', 'robot', 'light-bulb'], 648) +
    light(MIDDLE, 1440, 430, 120, '#d8fff0', 0.75) +
    vignette('#05384f', 0.3)
  );
}

/** A long banner with the clans' star, and gold at its hem. */
function standard(x: number, y: number, wide: number, high: number, colour: string): Svg {
  // The darkest stop is at 0.62 and the plain colour returns at the edge, so the cloth looks
  // folded.
  const cloth = gradient(
    [
      [0, shade(colour, 1.3)],
      [0.35, colour],
      [0.62, shade(colour, 0.68)],
      [1, colour],
    ],
    'right',
  );
  const half = wide / 2;
  // The lower edge ends in a point 0.8 of half the width below the sides: 40 for a banner 100
  // wide. The shadow uses the same outline.
  const shape = `M${x - half} ${y}H${x + half}V${y + high}L${x} ${y + high + half * 0.8}L${x - half} ${y + high}Z`;
  return (
    cloth.define +
    group(path(shape, '#180a3c', { 'fill-opacity': 0.35 }), 'translate(10 12)') +
    path(shape, cloth.fill, { stroke: '#ffd35c', 'stroke-width': 7, 'stroke-linejoin': 'round' }) +
    rect(x - half - 14, y - 14, wide + 28, 18, '#ffd35c', 9) +
    circle(x, y + high * 0.48, half * 0.62, '#ffd35c') +
    circle(x, y + high * 0.48, half * 0.52, shade(colour, 0.75)) +
    polygon(starPoints(x, y + high * 0.48, half * 0.4, half * 0.17), '#fff3c4')
  );
}

/** The great hall of a clan: a rose window, columns, and its colours on the walls. */
export function greatHall(): Svg {
  const stone = gradient(
    [
      [0, '#d9c2ff'],
      [0.35, '#a583ea'],
      [1, '#5a35a8'],
    ],
    'right',
  );
  // x is the left side of the shaft; base and capital stand out 14 to either side. The gradient
  // must be defined once in the picture, outside this function.
  const column = (x: number): Svg =>
    rect(x, 200, 74, 1130, stone.fill) +
    rect(x - 14, 170, 102, 40, '#ffd35c', 6) +
    rect(x - 14, 200, 102, 10, '#b0702a') +
    rect(x - 14, 1290, 102, 46, '#ffd35c', 6) +
    rect(x - 14, 1322, 102, 14, '#b0702a', 4);
  // Here x is the middle. The torches at 141 sit on the columns that start at 104, since 104 + 37
  // is the middle of a shaft 74 wide.
  const torch = (x: number, y: number): Svg =>
    light(x, y - 50, 150, 170, '#ffb347', 0.9) +
    polygon(
      [
        [x - 20, y],
        [x + 20, y],
        [x + 8, y + 74],
        [x - 8, y + 74],
      ],
      '#8a4b22',
    ) +
    rect(x - 25, y - 8, 50, 16, '#ffd35c', 6) +
    icon('fire', x - 40, y - 88, 80);
  // SVG applies the right-hand transform first: a leaf drawn upright around 0, 0 is turned, then
  // moved to the middle of the window. Twelve steps of 30 degrees close the circle.
  const leaves = times(12, (n) =>
    group(
      path(`M0 -52Q40 -120 0 -176Q-40 -120 0 -52Z`, ['#ff6f91', '#ffd35c', '#5fd6f5'][n % 3]),
      `translate(${MIDDLE} ${HERO}) rotate(${n * 30})`,
    ),
  );
  // The leaves lie between the dark disc and the small hub, and the ring is drawn over them. The
  // gold line keeps 6 inside the carpet at the back and 18 at the front, so it widens with the
  // carpet. The columns come before banners and torches, which hang in front of them.
  return (
    wash([0, '#3a1a86'], [0.3, '#6a3cc4'], [0.62, '#9a5fe0'], [1, '#4a2399']) +
    times(14, (row) =>
      times(6, (n) =>
        rect(n * 150 - (row % 2) * 75, 40 + row * 90, 142, 82, '#ffffff', 6, {
          'fill-opacity': (row + n) % 3 ? 0.045 : 0.09,
        }),
      ),
    ) +
    circle(MIDDLE, HERO, 214, '#ffd35c') +
    circle(MIDDLE, HERO, 194, '#4a2399') +
    leaves +
    circle(MIDDLE, HERO, 54, '#fff3c4') +
    circle(MIDDLE, HERO, 194, 'none', { stroke: '#ffd35c', 'stroke-width': 8 }) +
    rays(HERO, '#fff0b0', 0.42) +
    light(MIDDLE, HERO, 380, 400, '#fff0b8', 0.85) +
    ground(1320, '#8d5fd0', '#c9a2f2', '#47218f') +
    polygon(
      [
        [MIDDLE - 120, 1320],
        [MIDDLE + 120, 1320],
        [MIDDLE + 330, HEIGHT],
        [MIDDLE - 330, HEIGHT],
      ],
      '#e23a5a',
    ) +
    bothSides(
      stroke(
        [
          [MIDDLE - 114, 1320],
          [MIDDLE - 312, HEIGHT],
        ],
        '#ffd35c',
        9,
      ),
    ) +
    stone.define +
    bothSides(column(104)) +
    bothSides(standard(44, 420, 100, 420, '#2f7fe8')) +
    bothSides(torch(141, 1120)) +
    beam(60, 0, MIDDLE + 10, 1420, 200, '#ffe9b0', 0.3) +
    beam(WIDTH - 60, 0, MIDDLE - 10, 1420, 200, '#ffe9b0', 0.3) +
    light(MIDDLE, 1430, 400, 110, '#fff0c0', 0.8) +
    vignette('#220b5c', 0.3)
  );
}
