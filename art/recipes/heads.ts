import { mix } from '../paint/colour.ts';
import { dice } from '../paint/iso.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  path,
  type Point,
  polygon,
  rect,
  type Svg,
} from '../paint/svg.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

// Evenings behind the heads of windows, dark enough for light letters. A head's picture stands at the left, before the
// brightest sky; at the right, under the words, all is low and quiet.

const [WIDTH, HEIGHT] = [600, 150];
/** Above all land, the sky stretches with what the head holds. */
const SKY = [26, 38] as const;
/** Nothing stands here: it stretches with the window. */
const GAP = [184, 12] as const;
/** Behind a small picture, words begin soon after this: there, too, it is low and quiet. */
const WORDS = 140;
const isInGap = (x: number): boolean => x > GAP[0] - 3 && x < GAP[0] + GAP[1] + 3;

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

interface Evening {
  sky: readonly [top: string, bottom: string];
  /** The last light, behind the picture. */
  light: string;
  /** A ceiling hides the stars. */
  indoors?: boolean;
  land: () => Svg;
}

/** Light along the upper edge, and a thick dark one below: the scene is a plate like those under it. */
const rim = (width: number, height: number): Svg =>
  path(`M0 ${height - 22}a18 18 0 0 0 18 18H${width - 18}a18 18 0 0 0 18 -18V${height}H0Z`, '#0d1c3d', soft(0.45)) +
  rect(1, 1, width - 2, height - 2, 'none', 17, { stroke: '#ffffff', 'stroke-width': 2, 'stroke-opacity': 0.22 });

const evening = ({ sky: [top, bottom], light, indoors, land }: Evening): Recipe =>
  picture(
    WIDTH,
    HEIGHT,
    () => {
      const roll = dice(7);
      const sky = gradient([
        [0, top],
        [0.7, bottom],
        [1, mix(bottom, light, indoors ? 0.1 : 0.2)],
      ]);
      const glow = gradient(
        [
          [0, light, 0.95],
          [0.35, light, 0.6],
          [1, light, 0],
        ],
        'radial',
      );
      const stars = Array.from({ length: 26 }, () => [roll() * WIDTH, 5 + roll() * 18, roll()])
        .filter(([x]) => !isInGap(x))
        .map(([x, y, size]) => circle(x, y, 0.8 + size * 0.9, '#ffffff', soft(0.25 + size * 0.4)));
      return clipped(
        rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18),
        sky.define +
          glow.define +
          rect(0, 0, WIDTH, HEIGHT, sky.fill) +
          (indoors ? '' : stars.join('')) +
          ellipse(GAP[0] / 2, HEIGHT - 20, GAP[0] / 2, 104, glow.fill) +
          land() +
          rim(WIDTH, HEIGHT),
      );
    },
    { grid: [GAP[0], SKY[0], GAP[1], SKY[1]] },
  );

/** Houses with lit windows, the far ones first. They stand lower under the words. */
function town(colours: readonly string[], lamp: string, seed = 5): Svg {
  const roll = dice(seed);
  let houses = '';
  for (const [layer, colour] of colours.entries()) {
    for (let x = -12; x < WIDTH;) {
      const isNear = x < WORDS - 32;
      const [wide, high] = [24 + roll() * 22, isNear ? 34 + roll() * 44 - layer * 12 : 16 + roll() * 16 - layer * 5];
      const [top, end] = [HEIGHT - 8 - high, x + wide];
      if (end < GAP[0] || x > GAP[0] + GAP[1]) {
        houses += rect(x, top, wide, high + 10, colour, 3);
        // The last light lies on their left sides and roofs.
        houses += rect(x, top, 3, high + 10, '#ffd9b0', 1.5, soft(isNear ? 0.4 : 0.12));
        houses += rect(x, top, wide, 2.5, '#ffd9b0', 1.2, soft(isNear ? 0.45 : 0.16));
        houses += rect(x + wide * 0.7, top + 2.5, wide * 0.3, high + 8, '#0d1c3d', 1.5, soft(0.2));
        for (let y = top + 7; y < HEIGHT - 14; y += 11)
          for (let at = x + 5; at < end - 7; at += 9)
            if (roll() < 0.46) houses += rect(at, y, 4.5, 6, lamp, 1, soft(isNear ? 0.95 : 0.26));
      }
      x = end + 1 + roll() * 7;
    }
  }
  return houses;
}

/** Strings of lamps, from edge to edge of what keeps its size: neither the stretched gap nor the sky pulls at them. */
function lamps(): Svg {
  const colours = ['#ffd95c', '#ff9f8a', '#8fe0c8', '#ffffff'];
  const strings = [
    [0, GAP[0]],
    [GAP[0] + GAP[1], 398],
    [398, WIDTH],
  ];
  return strings
    .map(([from, to]) => {
      const hang = (part: number): number => 36 * part * (1 - part);
      const bulbs = Array.from({ length: 7 }, (_, n) => (n + 1) / 8).map((part, n) => {
        const [x, y, colour] = [from + (to - from) * part, hang(part) + 2, colours[n % 4]];
        return circle(x, y, 5, colour, soft(0.2)) + circle(x, y, 2.8, colour, soft(0.9));
      });
      const line = { fill: 'none', stroke: '#ffffff', 'stroke-width': 1.4, 'stroke-opacity': 0.35 };
      return path(`M${from} 0Q${(from + to) / 2} 18 ${to} 0`, 'none', line) + bulbs.join('');
    })
    .join('');
}

/** Hills that run under everything: where the gap is, they are level. */
const hills = (colour: string, heights: readonly [number, number, number, number]): Svg => {
  const [left, top, level, right] = heights.map((high) => HEIGHT - high);
  const [from, to] = [GAP[0], GAP[0] + GAP[1]];
  return path(
    `M0 ${left}C60 ${top} 120 ${level} ${from} ${level}H${to}C330 ${level} 440 ${right} ${WIDTH} ${right}V${HEIGHT}H0z`,
    colour,
  );
};

const pennant = (x: number, foot: number, mast: string, colour: string): Svg =>
  rect(x - 1, foot - 62, 2, 62, mast) + path(`M${x + 1} ${foot - 62}l18 6l-18 7z`, colour);

/** The clan's hall on its hill, between pennants. */
function hall(): Svg {
  const [stone, shade, mast] = ['#a18be6', '#4a3796', '#2b1d66'];
  const columns = Array.from({ length: 8 }, (_, n) => rect(35 + n * 16, 94, 7, 34, stone));
  const pediment: Point[] = [
    [24, 90],
    [94, 67],
    [164, 90],
  ];
  return (
    hills('#5340a4', [24, 50, 26, 40]) +
    pennant(13, 132, mast, '#ff9a76') +
    pennant(138, 132, mast, '#ff9a76') +
    polygon(pediment, stone) +
    polygon([pediment[0], pediment[1], [94, 90]], '#ffffff', soft(0.22)) +
    circle(94, 81, 5, '#ffd45c') +
    rect(30, 90, 128, 38, shade) +
    rect(40, 98, 108, 30, '#ffd98a', 0, soft(0.9)) +
    columns.join('') +
    rect(24, 90, 140, 4, stone) +
    rect(22, 128, 144, 5, stone) +
    hills(mast, [14, 22, 14, 26])
  );
}

/** A bay with its lighthouse, and ships that come home. */
function bay(): Svg {
  const ship = (x: number, y: number, size: number, opacity: number): Svg =>
    group(
      path('M-1 -30V-4H-18z', '#d9f3f6') + path('M2 -36V-4H22z', '#ffffff') + path('M-20 0H24L18 8H-14z', '#0c3a56'),
      `translate(${x} ${y}) scale(${size})`,
      { opacity },
    );
  const beam = gradient(
    [
      [0, '#ffe7a6', 0.6],
      [1, '#ffe7a6', 0],
    ],
    'right',
  );
  const waves = [
    [14, 141, 44],
    [130, 132, 30],
    [250, 128, 40],
    [330, 138, 60],
    [430, 127, 46],
    [520, 140, 54],
  ];
  return (
    path('M0 116Q30 100 70 116z', '#17607f') +
    path('M400 116Q470 98 520 109T600 104V116z', '#17607f') +
    rect(0, 116, WIDTH, 34, '#124f72') +
    rect(0, 116, WIDTH, 2, '#8fdbe0', 0, soft(0.35)) +
    waves.map(([x, y, long]) => rect(x, y, long, 2, '#8fdbe0', 1, soft(0.3))).join('') +
    beam.define +
    path('M24 79L176 64V100z', beam.fill) +
    path('M9 114L12 84H24L27 114z', '#e9f4f7') +
    path('M10.8 96H25.2L26 104H10z', '#e8665f') +
    rect(11, 75, 14, 9, '#ffe08a', 2) +
    path('M9 76L18 67L27 76z', '#0c3a56') +
    ship(160, 122, 0.8, 1) +
    ship(512, 117, 0.45, 0.45)
  );
}

/** A crane over new houses. */
function site(): Svg {
  const [steel, far, near] = ['#f2a65a', '#2b6a86', '#173f5c'];
  const frame = (x: number, wide: number, floors: number): Svg => {
    const high = floors * 13;
    const beams = Array.from({ length: floors }, (_, n) => rect(x, 142 - high + n * 13, wide, 3, near));
    const posts = [0, 1, 2, 3].map((n) => rect(x + (n * (wide - 3)) / 3, 142 - high, 3, high, near));
    return beams.join('') + posts.join('');
  };
  const farCrane = (x: number, high: number): Svg =>
    rect(x, 140 - high, 2.5, high, '#24587a') +
    rect(x - 12, 143 - high, 44, 2, '#24587a') +
    rect(x + 24, 145 - high, 1, 9, '#24587a');
  return (
    farCrane(430, 58) +
    farCrane(536, 66) +
    hills(far, [26, 40, 22, 38]) +
    rect(18, 70, 4, 72, steel) +
    rect(2, 74, 92, 3, steel) +
    path('M20 65L92 74H84L20 68L6 74H2z', steel) +
    rect(2, 74, 10, 9, near) +
    rect(78, 77, 1.5, 20, steel) +
    frame(-6, 54, 3) +
    frame(90, 46, 5) +
    hills(near, [10, 10, 10, 14])
  );
}

/** The bourse's hall after the bell. What crosses the sky is upright and even, so that it may stretch. */
function exchange(): Svg {
  const [stone, edge, floor] = ['#2a7a70', '#15504f', '#0b3a3f'];
  const roll = dice(12);
  const column = (x: number, opacity: number): Svg =>
    group(
      rect(x, 12, 16, 122, stone) +
        rect(x + 11, 12, 5, 122, edge) +
        rect(x + 3, 12, 2, 122, '#8fe0c0', 0, soft(0.35)) +
        rect(x - 4, 10, 24, 7, stone, 2) +
        rect(x - 4, 129, 24, 8, stone, 2),
      '',
      { opacity },
    );
  /** Prices that end higher than they began. */
  const board = (x: number, wide: number, opacity: number): Svg => {
    const count = Math.floor((wide - 12) / 9);
    const bars = Array.from({ length: count }, (_, n) => {
      const high = 7 + (n / count) * 17 + roll() * 8;
      return rect(x + 8 + n * 9, 113 - high, 5, high, roll() < 0.3 ? '#ff9f8a' : '#ffdf7e', 1);
    });
    return group(
      rect(x, 72, wide, 46, '#0a3238', 4) + rect(x, 72, wide, 2, '#8fe0c0', 1, soft(0.6)) + bars.join(''),
      '',
      { opacity },
    );
  };
  const lamp = (x: number): Svg =>
    rect(x - 0.75, 10, 1.5, 5, floor) +
    circle(x, 18, 9, '#ffe7a6', soft(0.16)) +
    circle(x, 18, 4, '#fff0c2', soft(0.85));
  return (
    board(26, 58, 0.95) +
    board(106, 40, 0.95) +
    [212, 318, 424, 530].map((x) => board(x, 66, 0.13)).join('') +
    [4, 88].map((x) => column(x, 1)).join('') +
    [292, 398, 504].map((x) => column(x, 0.28)).join('') +
    [54, 130].map(lamp).join('') +
    rect(0, 0, WIDTH, 10, edge) +
    rect(0, 10, WIDTH, 2, '#8fe0c0', 0, soft(0.3)) +
    rect(0, 134, WIDTH, 16, floor) +
    rect(0, 134, WIDTH, 2, '#8fe0c0', 0, soft(0.3))
  );
}

const [FRAME, PANES] = ['#1d2a55', ['#5a5aa6', '#383c80']] as const;

/** The desk below an office's windows, with its lamp at the left edge: no picture hides it, and no words stand there. */
function desk(): Svg {
  const brass = '#ffcf7a';
  const cone = gradient([
    [0, '#ffe7a6', 0.75],
    [1, '#ffe7a6', 0.1],
  ]);
  return (
    rect(0, 130, WIDTH, 20, '#5b3350') +
    rect(0, 130, WIDTH, 3, '#a8647a') +
    cone.define +
    path('M22 92H46L64 130H4z', cone.fill) +
    rect(9, 88, 3, 42, brass, 1) +
    rect(9, 85, 22, 3, brass, 1) +
    path('M28 82H40L50 95H18z', '#3fb98a') +
    rect(2, 127, 20, 4, brass, 2)
  );
}

const books = (x: number): Svg =>
  [0, 1, 2].map((n) => rect(x + n * 2, 125 - n * 5, 42 - n * 4, 5, ['#a84f6a', '#b9a8c4', '#4f6fb8'][n], 1)).join('');

/** An office high above the city: one lamp still burns. */
function office(): Svg {
  const mullions = [-3, 90, 286, 392, 498, 595].map((x) => rect(x, 0, 8, 134, FRAME, 0, soft(x < GAP[0] ? 1 : 0.45)));
  return (
    town(PANES, '#ffdf9a', 9) +
    rect(0, 0, WIDTH, 8, FRAME) +
    mullions.join('') +
    desk() +
    books(132) +
    path('M562 130L565 114H581L584 130z', '#8a5470', soft(0.5)) +
    path(
      'M573 115C556 108 554 92 558 86C568 92 573 102 573 115C574 98 582 88 590 86C594 98 586 110 573 115z',
      '#3f8a7a',
      soft(0.4),
    )
  );
}

/** The same office behind a picture that stands in its middle, without words. */
function officeRoom(width: number, height: number): Svg {
  const sky = gradient([
    [0, '#2c3472'],
    [1, '#6a5aa8'],
  ]);
  const foot = height - HEIGHT;
  const mullions = [-4, width / 2 - 108, width / 2 + 100, width - 4].map((x) => rect(x, 0, 8, height, FRAME));
  return clipped(
    rect(0, 0, width, height, '#ffffff', 16),
    sky.define +
      rect(0, 0, width, height, sky.fill) +
      at(0, foot, town(PANES, '#ffdf9a', 9)) +
      rect(0, 0, width, 8, FRAME) +
      mullions.join('') +
      at(0, foot, desk() + books(width - 62)),
  );
}

/** Light behind a picture, with broad rays that fade before they end. */
function shine(size: number): Svg {
  const r = size / 2;
  const fading = (middle: number) =>
    gradient(
      [
        [0, '#ffffff', middle],
        [0.45, '#fff3d6', middle * 0.6],
        [1, '#ffe2a8', 0],
      ],
      'radial',
    );
  const [rays, glow] = [fading(0.62), fading(1)];
  const beams = Array.from({ length: 10 }, (_, n) => {
    const [from, to] = [n - 0.25, n + 0.25].map((at) => (at * Math.PI) / 5);
    return `M${r} ${r}L${r + r * Math.sin(from)} ${r - r * Math.cos(from)}L${r + r * Math.sin(to)} ${r - r * Math.cos(to)}Z`;
  });
  return rays.define + glow.define + path(beams.join(''), rays.fill) + circle(r, r, r * 0.88, glow.fill);
}

/** The heads of windows: the piece `Banner`. */
export const heads = pictures(
  'FHead',
  {
    FHead_Town_png: evening({
      sky: ['#2440a0', '#4272c8'],
      light: '#ffb27a',
      land: () => town(['#3560ad', '#1f4187'], '#ffdf9a') + rect(0, HEIGHT - 8, WIDTH, 8, '#17315f'),
    }),
    FHead_Clan_png: evening({ sky: ['#41309c', '#7a55c4'], light: '#ff9f8a', land: hall }),
    FHead_Harbour_png: evening({ sky: ['#0f5688', '#2489ab'], light: '#ffd08a', land: bay }),
    FHead_Feast_png: evening({
      sky: ['#5a1f63', '#b03f6e'],
      light: '#ffd08a',
      land: () => town(['#8d3568', '#5e2359'], '#ffdf9a') + rect(0, HEIGHT - 8, WIDTH, 8, '#47194a') + lamps(),
    }),
    FHead_Site_png: evening({ sky: ['#1b4f90', '#32839f'], light: '#ffc98a', land: site }),
    FHead_Market_png: evening({ sky: ['#0e4450', '#1f7468'], light: '#ffd98a', indoors: true, land: exchange }),
    FHead_Office_png: evening({ sky: ['#2c3472', '#6a5aa8'], light: '#ffab7a', land: office }),
    FHead_OfficeRoom_png: picture(420, 204, () => officeRoom(420, 204)),
    FHead_Shine_png: picture(140, 140, () => shine(140)),
  },
  { gray: false, soft: true, scale: 1.5 },
);
