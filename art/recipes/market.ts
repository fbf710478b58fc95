/*
 * Draws the pictures for the bank, the stock exchange with its news, and the finance page. Small
 * helpers return pieces of SVG as strings, which are joined in painting order, so whatever comes
 * later covers what came before. Larger functions compose whole scenes from them, and the exported
 * groups at the end of each part give every drawing its name and size. Tables of firms and news
 * boards supply numbered pictures, where the place in the table makes the number. A gradient's
 * definition has to be put into the same drawing as the shapes that use its fill.
 */
import { newsprint, newsRule } from '../windows/boards.ts';
import { cat, catPaw } from '../people/cat.ts';
import { palette, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { icon, lit } from '../paint/icon.ts';
import { litNiche } from '../windows/niche.ts';
import { company } from '../people/sideBySide.ts';
import { hosts } from '../people/presenters.ts';
import { halfFigure } from '../people/people.ts';
import { beams, coinStack, faced, framed, shine, softShadow } from '../paint/sceneParts.ts';
import { skyline } from '../paint/skyline.ts';
import {
  at,
  circle,
  clipped,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
  times,
} from '../paint/svg.ts';
import { field, iconPicture, itemWith } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const { blue, green, red, violet, orange, yellow } = palette;
const WIDTH = 658;
/**
 * MINT has to stay a six-digit colour, because the spark picture appends two digits of opacity to
 * it: `30` makes about 0.19 and `70` about 0.44.
 */
const [MARBLE, WOOD, NIGHT, MINT] = ['#f7f1e3', '#a9703f', '#12304d', '#5ff0c0'];

/**
 * Clipping lets a drawing run over the edges. The counter relies on it: its last window spans 646
 * to 730 in a picture 658 wide, and its wooden panels reach down to 352 of 340.
 */
const scene = (height: number, draw: () => Svg) =>
  picture(WIDTH, height, () => clipped(rect(0, 0, WIDTH, height, '#fff', 18), draw()));

/**
 * The right 32 percent is darker, which makes the shaft look round. The slabs at top and bottom
 * stick out 4 pixels on both sides, so a column of 36 takes up 44.
 */
const column = (x: number, y: number, width: number, height: number): Svg =>
  rect(x, y, width, height, MARBLE) +
  rect(x + width * 0.68, y, width * 0.32, height, shade(MARBLE, 0.88)) +
  rect(x - 4, y, width + 8, 7, '#ffffff', 2) +
  rect(x - 4, y + height - 7, width + 8, 7, '#ffffff', 2);

const banker = (): Svg =>
  halfFigure({ hair: '#b9bec4', suit: '#2d3f5c', tie: red, wear: 'vest', glasses: 'round', gesture: 'agrees' }).draw();

/**
 * The banker is placed after the hall and before the woodwork, so the counter top at 272 covers
 * his lower part. The white panel is his speech bubble: its tail overlaps it by 2 pixels, from 306
 * to 308, to leave no seam, and points left towards him.
 */
const counter = (): Svg =>
  lit(
    rect(0, 0, WIDTH, 340, '#f0e2c2') +
      times(5, (n) => rect(46 + n * 150, 26, 84, 190, '#a9dcf6', 42)) +
      times(5, (n) => column(-6 + n * 150, 0, 36, 280)),
    0,
    0,
    WIDTH,
    70,
  ) +
  at(30, 14, banker(), 0.7) +
  lit(
    rect(0, 286, WIDTH, 54, WOOD) +
      rect(0, 272, WIDTH, 18, shade(WOOD, 1.25)) +
      times(6, (n) => rect(14 + n * 107, 302, 94, 50, shade(WOOD, 0.86), 6)),
    0,
    0,
    WIDTH,
    60,
  ) +
  icon('bellhop-bell', 320, 224, 56) +
  icon('balance-scale', 560, 208, 70) +
  rect(306, 44, 330, 166, '#00000018', 24) +
  rect(306, 38, 330, 166, '#ffffff', 24) +
  polygon(
    [
      [308, 120],
      [270, 156],
      [308, 152],
    ],
    '#ffffff',
  );

/** The bank's own paper, with its house in the corner and room for a name and a sum. */
function cheque(): Svg {
  const paper = gradient(
    [
      [0, '#f4fff0'],
      [0.5, '#d5f3d8'],
      [1, '#a9e0c1'],
    ],
    'across',
  );
  // Each wave lies 22 below the one before. `S` mirrors the previous control point, so the two
  // halves join smoothly at x 330. The curve ends at 660, just past the paper's edge, and the last
  // waves run out below it, which the clip in the return cuts off.
  const wave = (n: number): Svg =>
    path(
      `M0 ${40 + n * 22}C110 ${n * 22} 220 ${90 + n * 22} 330 ${40 + n * 22}S550 ${n * 22} 660 ${50 + n * 22}`,
      'none',
      {
        stroke: '#3fa37e',
        'stroke-opacity': 0.17,
        'stroke-width': 3,
      },
    );
  // The third argument is where the line ends, not its length: `rule(44, 146, 448)` is 404 long.
  const rule = (x: number, y: number, to: number): Svg => rect(x, y, to - x, 3, '#3b8f73', 1, { 'fill-opacity': 0.45 });
  const inside =
    rect(0, 0, WIDTH, 330, paper.fill) +
    times(16, wave) +
    beams([544, 160], 190, 18, '#ffffff', 0.6) +
    shine(544, 160, 150, '#fffbe0', 1) +
    softShadow(544, 252, 104, 0.4) +
    icon('bank', 446, 62, 196) +
    coinStack(470, 276, 3, 24) +
    coinStack(624, 274, 5, 22) +
    rule(44, 146, 448) +
    rule(44, 276, 448) +
    rect(14, 14, WIDTH - 28, 302, 'none', 12, { stroke: '#3b8f73', 'stroke-width': 3, 'stroke-opacity': 0.6 });
  // The definition goes first because `inside` paints with its fill. The dark green sheet ends at
  // 340 and the paper at 330, so 10 pixels of it show below as the thickness of the cheque.
  return (
    paper.define +
    rect(0, 12, WIDTH, 328, '#2f6f5a', 22) +
    clipped(rect(0, 0, WIDTH, 330, '#ffffff', 22), inside) +
    icon('money-bag', 36, 22, 72) +
    icon('fountain-pen', 500, 220, 92)
  );
}

/**
 * The rows run from the top down, so each lower piece is painted over those behind it. The
 * positions are upper left corners, before `heap` shifts them all by (44, 6).
 */
const PILE: Point[] = [
  [66, 22],
  [36, 54],
  [96, 54],
  [8, 90],
  [66, 92],
  [122, 90],
];

/** On a lit ground of the money's own colour. */
const heap = (ground: string, piece: (x: number, y: number) => Svg) =>
  picture(287, 196, () =>
    framed(
      287,
      196,
      faced(ground, 'across', (fill) => rect(0, 0, 287, 196, fill), 0.72) +
        beams([143, 104], 230, 18, '#ffffff', 0.3) +
        shine(143, 104, 130, '#ffffff', 0.5) +
        softShadow(146, 178, 110, 0.5) +
        at(44, 6, PILE.map(([x, y]) => piece(x, y)).join('')),
      14,
    ),
  );

const silverCoin = (x: number, y: number): Svg => icon('silver-coin', x, y, 74);

/**
 * The addition comes second and so lies in front: it starts at 90, while the main thing reaches to
 * 150.
 */
const pair = (thing: string, addition: string) =>
  picture(170, 170, () => icon(thing, 6, 2, 144) + icon(addition, 90, 90, 78));

/** Dark marble in a golden frame, between gold and coins: for the one sum that a page is about. */
function sumPlate(): Svg {
  // The height must agree with the 166 given for this picture in `bankScenes`, since everything
  // below is measured from it.
  const [width, height] = [WIDTH, 166];
  // The dark shape lies beneath with a stroke of 5, which is centred on its edge; the golden one
  // then covers the inner half and leaves an outline of 2.5. The pale strip is the light along the
  // top.
  const ingot = (x: number, y: number): Svg =>
    polygon(
      [
        [x + 9, y],
        [x + 61, y],
        [x + 70, y + 26],
        [x, y + 26],
      ],
      '#2b1626',
      { stroke: '#2b1626', 'stroke-width': 5, 'stroke-linejoin': 'round' },
    ) +
    faced(
      '#ffc53d',
      'right',
      (fill) =>
        polygon(
          [
            [x + 9, y],
            [x + 61, y],
            [x + 70, y + 26],
            [x, y + 26],
          ],
          fill,
        ),
      0.74,
    ) +
    polygon(
      [
        [x + 12, y + 2],
        [x + 58, y + 2],
        [x + 60, y + 8],
        [x + 10, y + 8],
      ],
      '#fff3b8',
    );
  // Gold over brown leaves a lower edge of 8 pixels. The ingot at y 84 comes last: it ends at 110,
  // just above the two at 112, and its outline overlaps theirs, so it seems to rest on both.
  return (
    rect(0, 8, width, height - 8, '#5a3410', 26) +
    faced('#ffd25a', 'down', (fill) => rect(0, 0, width, height - 8, fill, 26), 0.72) +
    rect(9, 9, width - 18, height - 28, '#0d2440', 19) +
    clipped(
      rect(9, 13, width - 18, height - 30, '#000', 18),
      faced('#1f5f94', 'down', (fill) => rect(0, 0, width, height, fill), 0.56) +
        beams([329, 78], 380, 22, '#bfe6ff', 0.24) +
        shine(329, 78, 240, '#9fdcff', 0.6),
    ) +
    softShadow(92, 142, 82, 0.5) +
    [
      [24, 112],
      [92, 112],
      [58, 84],
    ]
      .map(([x, y]) => ingot(x, y))
      .join('') +
    coinStack(548, 146, 4, 27) +
    coinStack(606, 146, 6, 27)
  );
}

/** A wall of the bank's boxes: as many as a page has room for. */
const lockers = (): Svg =>
  rect(0, 0, WIDTH, 462, '#122b47', 20) +
  faced('#48709a', 'down', (fill) => rect(4, 4, WIDTH - 8, 452, fill, 17), 0.72) +
  times(6, (n) => {
    // Three boxes to a row: box 4 is in column 1 and row 1, at (225, 232). The steps of 214 and
    // 222 are 6 more than a box's width and height, and the last column ends at 647, which leaves
    // the same 11 pixels as on the left.
    const [x, y] = [11 + (n % 3) * 214, 10 + Math.floor(n / 3) * 222];
    // The dark ground shows 4 pixels at the sides, 3 above and 8 below, which gives the door its
    // depth. The lock is centred at half of 208; its dark disc sits 3 lower than the golden one
    // for the same reason.
    return (
      rect(x, y, 208, 216, '#122b47', 14) +
      faced('#7f9fc0', 'across', (fill) => rect(x + 4, y + 3, 200, 205, fill, 11), 0.7) +
      rect(x + 20, y + 18, 168, 174, 'none', 8, { stroke: '#3d5f84', 'stroke-width': 4, 'stroke-opacity': 0.7 }) +
      circle(x + 104, y + 108, 27, '#122b47') +
      faced('#ffc53d', 'across', (fill) => circle(x + 104, y + 105, 25, fill), 0.7) +
      circle(x + 104, y + 98, 7, '#4a2c08') +
      rect(x + 100, y + 98, 8, 20, '#4a2c08', 3)
    );
  });

/** The bank's large scenes. */
export const bankScenes = pictures(
  'FBankScenes',
  {
    FBank_Lockers_png: picture(WIDTH, 462, lockers, { alone: true }),
    FBank_Plate_png: picture(WIDTH, 166, sumPlate),
    FBank_Cheque_png: picture(WIDTH, 340, cheque),
    FBank_Counter_png: scene(340, counter),
  },
  { scale: 1.5 },
);

/**
 * The locker has the size of one box in `lockers`, 208 by 216, so change both together. Banknotes
 * are 84 wide against the coins' 74 and are moved by (-6, -8), which keeps their middles close to
 * where the coins' would be.
 */
export const bank = pictures('FBankHall', {
  FBank_Locker_png: litNiche({ width: 208, height: 216, wall: 124, focus: [104, 62] }, '#ffe08a', '#d98a1e'),
  FBank_SilverHeap_png: heap('#2a5fb4', silverCoin),
  FBank_CashHeap_png: heap('#3fb58a', (x, y) => icon('dollar-banknote', x - 6, y - 8, 84)),
  FBank_Deed_png: pair('convenience-store', 'scroll'),
  FBank_Ledger_png: pair('ledger', 'fountain-pen'),
  FBank_Loan1_png: itemWith('credit-card', 'dollar-banknote'),
  FBank_Seal_png: iconPicture('locked', 64),
  FBank_Shop_png: iconPicture('convenience-store', 116),
});

/** By id: what each listed firm is known for, and its colour. */
const FIRMS = [
  ['bread', orange],
  ['bubble-tea', green],
  ['dress', red],
  ['sheaf-of-rice', yellow],
  ['television', violet],
  ['ship', blue],
  ['sun', orange],
  ['houses', green],
  ['racing-car', red],
  ['pill', blue],
  ['robot', violet],
  ['rocket', palette.frame],
] as const;

/**
 * The pale panel keeps 9 pixels from the coloured face on all four sides. The icon's middle, (60,
 * 57), is the panel's middle; it is added outside `lit`, so the light does not fall on it.
 */
const emblem = (sign: string, colour: string) =>
  picture(
    120,
    120,
    () =>
      lit(
        rect(4, 8, 112, 110, shade(colour, 0.7), 28) +
          rect(4, 2, 112, 110, colour, 28) +
          rect(13, 11, 94, 92, shade(colour, 1.8), 20),
        0,
        0,
        120,
      ) + icon(sign, 20, 17, 80),
  );

/** How high the floor is, and how far the broker looks out over it. */
const [FLOOR, ABOVE] = [104, 16];

/** One price climbs, and the broker has it on the phone. */
function tradingFloor(): Svg {
  const line: Point[] = [
    [392, 86],
    [420, 68],
    [442, 78],
    [476, 40],
  ];
  // The middle of the arrow's base, (475, 41.5), lies almost on the last point of `line`, so the
  // head covers the line's end. Move them together.
  const arrow: Point[] = [
    [461, 29],
    [494, 20],
    [489, 54],
  ];
  // A spread copy, so the turn and the tilt here leave the shared host as he is elsewhere.
  const broker = { ...hosts.Broker.who, turn: -0.8, tilt: 5, look: -0.4 };
  const wall = rect(0, 0, WIDTH, FLOOR, '#1f6fb4');
  // The price is drawn twice: a dark line of 22 under a mint one of 12 leaves a rim of 5 on either
  // side. The broker has a clip of his own that starts at 0 instead of 16, so his head may rise
  // above the wall, while his figure, set 26 below the picture's end, is cut off at 120.
  return (
    at(
      0,
      ABOVE,
      framed(WIDTH, FLOOR, wall + shine(566, 60, 190, '#a8e6ff', 0.9) + beams([566, 60], 300, 16, '#ffffff', 0.14)),
    ) +
    at(
      0,
      ABOVE,
      stroke(line, '#0c3a5c', 22) +
        polygon(arrow, '#0c3a5c', { stroke: '#0c3a5c', 'stroke-width': 12, 'stroke-linejoin': 'round' }) +
        stroke(line, MINT, 12) +
        polygon(arrow, MINT, { stroke: MINT, 'stroke-width': 3, 'stroke-linejoin': 'round' }),
    ) +
    clipped(rect(0, 0, WIDTH, ABOVE + FLOOR, '#000000', 18), company(ABOVE + FLOOR + 26, [[broker, 570, 0.4]]))
  );
}

/** By id: the trades that news are about. */
const BOARDS = [
  ['shopping-bags', red],
  ['wood', orange],
  ['houses', green],
  ['factory', blue],
  ['robot', violet],
  ['ship', palette.head],
] as const;

/** A thing on a ground of its colour, lit from the top left. */
const coloured = (sign: string, colour: string) =>
  picture(84, 84, () => {
    const ground = gradient(
      [
        [0, shade(colour, 1.45)],
        [1, colour],
      ],
      'across',
    );
    // The face is 79 high over a darker one that ends at 84, which leaves a lower edge of 5.
    return (
      ground.define +
      rect(0, 4, 84, 80, shade(colour, 0.68), 22) +
      rect(0, 0, 84, 79, ground.fill, 22) +
      icon(sign, 13, 10, 58)
    );
  });

/** The studio of the market news: the world behind the desk, papers fresh from the press. */
function newsroom(): Svg {
  const [width, height, desk] = [572, 150, 118];
  const screen = (x: number, light: string, rises: boolean): Svg =>
    rect(x - 5, 9, 166, 94, '#0a1a30', 12) +
    rect(x, 14, 156, 80, light, 8) +
    times(9, (n) => {
      // The bars grow by 5 each, or shrink if `rises` is false, and the remainder adds an
      // unevenness that is the same at every drawing. Rising bars go from 12 to 54; falling ones
      // start at 52 and end at 14. None is higher than 54, so they stay below the light strip at
      // the top.
      const high = 12 + (rises ? n : 8 - n) * 5 + ((n * 7) % 9);
      // SVG counts downwards, so the height is taken from 88 to stand all bars on one line.
      return rect(x + 12 + n * 15, 88 - high, 10, high, '#ffffff', 2, { 'fill-opacity': 0.85 });
    }) +
    rect(x + 8, 18, 140, 8, '#ffffff', 4, { 'fill-opacity': 0.3 });
  const mike = rect(398, 92, 9, 40, '#3b4d66', 3) + rect(390, 66, 25, 36, '#8fa6bd', 12);
  // The cat comes before the desk and its paws after, so it sits behind the desk with its paws on
  // top. The second screen starts at 388 and ends 28 short of the right edge, as the first begins
  // 28 from the left. The microphone stands in front of that screen and so comes last, over its
  // own contour.
  return framed(
    width,
    height,
    faced('#1f5fae', 'down', (fill) => rect(0, 0, width, height, fill)) +
      beams([286, 60], 340, 18, '#bfe9ff', 0.22) +
      shine(286, 62, 130, '#d8f2ff', 0.9) +
      screen(28, '#1fa56a', true) +
      screen(width - 184, '#e0455a', false) +
      at(286, 160, cat({ calls: true, tie: '#f2485f' }), 0.62) +
      faced('#ffb52e', 'down', (fill) => rect(0, desk, width, height, fill)) +
      rect(0, desk - 3, width, 5, '#fff0b8') +
      catPaw([222, desk + 2], 13) +
      catPaw([342, desk + 2], 13) +
      icon('newspaper', 128, 70, 68) +
      contour(mike, 5, 4) +
      mike,
  );
}

/**
 * Numbers count from 1 while the tables count from 0: 'bread' becomes `StockIcon_1_png` and
 * 'rocket' `StockIcon_12_png`. A new firm or board belongs at the end of its table, or those after
 * it change their pictures.
 */
export const stocks = pictures('FStock', {
  ...Object.fromEntries(FIRMS.map(([sign, colour], n) => [`StockIcon_${n + 1}_png`, emblem(sign, colour)])),
  FStock_Floor_png: picture(WIDTH, ABOVE + FLOOR, tradingFloor),
  FStock_Board_png: field(NIGHT, 18, { border: palette.frame, borderWidth: 3 }),
  FStock_Spark_png: picture(
    40,
    40,
    () => circle(20, 20, 15, `${MINT}30`) + circle(20, 20, 9, `${MINT}70`) + circle(20, 20, 5, '#ffffff'),
  ),
  FStock_Marker_png: field('#ffffff', 14, { border: '#b5d2e4', borderWidth: 2, size: 36 }),
  FStock_Bottom_png: picture(26, 20, () =>
    polygon(
      [
        [2, 2],
        [24, 2],
        [13, 19],
      ],
      orange,
    ),
  ),
  FStock_Paper_png: newsprint,
  FStock_Rule_png: newsRule,
  FStock_Newsroom_png: picture(572, 150, newsroom),
  ...Object.fromEntries(BOARDS.map(([sign, colour], n) => [`FStock_Board${n + 1}_png`, coloured(sign, colour)])),
  FStock_Bull_png: iconPicture('ox', 64),
  FStock_Bear_png: iconPicture('bear', 64),
  FStock_World_png: iconPicture('globe-showing-europe-africa', 48),
  FStock_News_png: iconPicture('newspaper', 116),
  FStock_Chart_png: iconPicture('chart-increasing', 116),
  FStock_Watcher_png: iconPicture('chart-increasing', 120),
});

export const finance = pictures('FFinance', {
  FFinance_Banner_png: scene(150, () => {
    // Inside this function the name hides the imported `shade`. The colour fades out by 85 percent
    // of the way to the right.
    const shade = gradient(
      [
        [0, palette.frame, 0.95],
        [0.5, palette.frame, 0.75],
        [0.85, palette.frame, 0],
      ],
      'right',
    );
    // The skyline is 240 high and moved up by 60, so it reaches past the lower edge and the grass
    // covers its foot. The fading colour goes over both, but under the icons, which stay bright.
    return (
      at(0, -60, skyline(WIDTH, 240)) +
      rect(0, 132, WIDTH, 18, '#9fd27c') +
      shade.define +
      rect(0, 0, WIDTH, 150, shade.fill) +
      shine(508, 70, 120, '#fff3c4', 0.85) +
      softShadow(508, 136, 96, 0.4) +
      icon('bank', 434, -2, 148) +
      icon('handshake', 366, 70, 78) +
      icon('chart-increasing', 580, 74, 70)
    );
  }),
  FFinance_Share_png: iconPicture('briefcase', 48),
  FFinance_Dividend_png: iconPicture('money-bag', 48),
  FFinance_Limit_png: iconPicture('office-building', 48),
  FFinance_Time_png: iconPicture('hourglass-not-done', 48),
});
