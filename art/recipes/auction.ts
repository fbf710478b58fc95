import { palette, shade } from '../paint/colour.ts';
import { icon, inkLine, lit, tinted } from '../paint/icon.ts';
import { halfFigure } from '../people/people.ts';
import { type Person, person } from '../people/person.ts';
import { beams, faced, shine } from '../paint/sceneParts.ts';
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
  type Svg,
  topRounded,
} from '../paint/svg.ts';
import { field, iconPicture } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const [WOOD, GOLD] = ['#a5642f', '#f3c95b'];
const WIDTH = 658;

const rooms = [
  { cloth: '#b32d45', wall: '#4a1f2e', floor: '#b9783f' },
  { cloth: '#6444b8', wall: '#221a4a', floor: '#4b3f86' },
];
const auctioneers: Person[] = [
  {
    hair: '#b9bec6',
    cut: 'quiff',
    suit: '#2f4a6e',
    wear: 'vest',
    tie: GOLD,
    glasses: 'round',
    beard: 'full',
    mood: 'laughs',
    holds: 'gavel',
  },
  {
    woman: true,
    hair: '#5a2f1d',
    cut: 'bun',
    suit: '#f4efe6',
    wear: 'bow',
    tie: '#6444b8',
    mood: 'laughs',
    gesture: 'explains',
  },
];

// ── The lots ──

/** Plain, for a heap of them is seen from afar. */
const coin = (x: number, y: number, r: number): Svg =>
  circle(x, y + r * 0.12, r, '#54677b') +
  circle(x, y - r * 0.04, r * 0.96, '#b9c9d6') +
  circle(x - r * 0.06, y - r * 0.1, r * 0.84, '#eef5fa') +
  circle(x, y - r * 0.04, r * 0.58, '#a9bccb') +
  polygon(starPoints(x, y, r * 0.46, r * 0.21), '#ffffff');

/** Rises above the rim in rows, each shorter by one coin. */
const heap = (y: number, rows: number): Svg =>
  Array.from({ length: rows }, (_, row) => rows - 1 - row)
    .flatMap((row) => Array.from({ length: 4 - row }, (_, n) => coin(40 + row * 15 + n * 30, y - row * 20, 19)))
    .join('');

function chest(colour: string, trim: string, rows: number, jewel?: string): Svg {
  return (
    topRounded(26, 26, 118, 66, shade(colour, 0.62), 26) +
    topRounded(34, 34, 102, 58, shade(colour, 0.4), 20) +
    heap(84, rows) +
    rect(20, 88, 130, 66, colour, 10) +
    rect(20, 136, 130, 18, shade(colour, 0.78), 9) +
    rect(16, 86, 138, 13, trim, 5) +
    rect(36, 96, 12, 58, trim) +
    rect(122, 96, 12, 58, trim) +
    rect(70, 94, 30, 34, trim, 9) +
    circle(85, 111, 8, jewel ?? shade(colour, 0.45)) +
    (jewel ? icon('sparkles', 118, 8, 46) : '')
  );
}

const lots: (() => Svg)[] = [
  () =>
    coin(64, 36, 20) +
    coin(104, 34, 20) +
    coin(84, 26, 20) +
    path('M60 70 Q16 110 32 142 Q40 156 85 156 Q130 156 138 142 Q154 110 110 70 L124 44 Q85 58 46 44 Z', palette.red) +
    path('M110 70 Q154 110 138 142 Q130 156 85 156 Q134 132 102 70 Z', shade(palette.red, 0.82)) +
    rect(54, 66, 62, 11, GOLD, 5) +
    coin(83, 116, 23),
  () =>
    heap(82, 2) +
    rect(24, 88, 122, 66, palette.blue, 9) +
    rect(18, 84, 134, 20, shade(palette.blue, 1.3), 7) +
    rect(75, 84, 20, 70, GOLD) +
    icon('ribbon', 60, 82, 50),
  () => chest(WOOD, '#9fb1c0', 2),
  () => chest('#2fa574', GOLD, 2, '#b8f5d6'),
  () => chest('#8560d8', GOLD, 3, '#ecd9ff'),
  () => chest('#c9304b', GOLD, 3, '#7fd6ff') + icon('crown', 54, 0, 62),
];

const shaded = (draw: () => Svg): Svg => inkLine(draw(), 5) + lit(draw(), 0, 0, 170);

export const auctionLots = pictures(
  'AuctionLots',
  Object.fromEntries(
    lots.map((draw, n) => [`Item_${9351 + n}_png`, picture(130, 130, () => at(0, 0, shaded(draw), 130 / 170))]),
  ),
  { scale: 3 },
);

// ── The salerooms ──

function curtain(cloth: string, height: number): Svg {
  const fold = gradient(
    [
      [0, shade(cloth, 0.62)],
      [0.3, shade(cloth, 1.12)],
      [0.55, cloth],
      [1, shade(cloth, 0.58)],
    ],
    'right',
  );
  return fold.define + Array.from({ length: 14 }, (_, n) => rect(n * 47, 0, 47.5, height, fold.fill)).join('');
}

const valance = (cloth: string): Svg =>
  Array.from(
    { length: 7 },
    (_, n) => ellipse(47 + n * 94, 2, 54, 30, GOLD) + ellipse(47 + n * 94, -3, 54, 30, shade(cloth, 0.7)),
  ).join('');

function spotlight(x: number, y: number): Svg {
  const glow = gradient(
    [
      [0, '#fff3c4', 0.75],
      [1, '#fff3c4', 0],
    ],
    'radial',
  );
  return (
    glow.define +
    polygon(
      [
        [x - 16, 0],
        [x + 16, 0],
        [x + 116, y + 60],
        [x - 116, y + 60],
      ],
      '#fff3c4',
      { 'fill-opacity': 0.16 },
    ) +
    circle(x, y - 70, 140, glow.fill)
  );
}

function pedestal(x: number, y: number): Svg {
  const marble = gradient(
    [
      [0, '#d9cfbf'],
      [0.28, '#fffdf6'],
      [1, '#a89b88'],
    ],
    'right',
  );
  const gold = gradient(
    [
      [0, '#d99a1f'],
      [0.28, '#fff0a8'],
      [1, '#a3680f'],
    ],
    'right',
  );
  return (
    marble.define +
    gold.define +
    ellipse(x + 6, y + 64, 108, 16, '#000000', { 'fill-opacity': 0.35 }) +
    rect(x - 78, y, 156, 62, marble.fill, 6) +
    rect(x - 86, y + 50, 172, 14, gold.fill, 5) +
    ellipse(x, y + 6, 94, 16, gold.fill) +
    ellipse(x, y - 1, 94, 16, '#fffaf0') +
    ellipse(x + 4, y, 62, 8, '#8a7a60', { 'fill-opacity': 0.28 })
  );
}

const stage = ({ cloth, wall, floor }: (typeof rooms)[number]): Recipe =>
  picture(WIDTH, 480, () =>
    clipped(
      rect(0, 0, WIDTH, 480, '#000000', 18),
      curtain(cloth, 340) +
        rect(0, 0, WIDTH, 340, wall, 0, { 'fill-opacity': 0.35 }) +
        rect(0, 334, WIDTH, 60, floor) +
        rect(0, 388, WIDTH, 10, GOLD) +
        rect(0, 398, WIDTH, 82, wall) +
        spotlight(304, 300) +
        pedestal(304, 304) +
        valance(cloth),
    ),
  );

/** What hides under the cloth comes under the hammer next. */
function covered(): Svg {
  const cloth = gradient(
    [
      [0, '#ff7d8f'],
      [0.35, '#d92b4b'],
      [1, '#7d1230'],
    ],
    'across',
  );
  const fold = (from: number, to: number, colour: string, opacity: number): Svg =>
    path(`M${from} 96 Q${(from + to) / 2} 180 ${to} 268 l22 10 Q${(from + to) / 2 + 16} 180 ${from} 96z`, colour, {
      'fill-opacity': opacity,
    });
  return (
    cloth.define +
    ellipse(124, 276, 150, 20, '#1a0710', { 'fill-opacity': 0.5 }) +
    path(
      'M60 40 Q124 -14 188 40 Q214 150 246 262 Q222 290 200 268 Q176 294 152 272 Q124 298 98 272 Q72 294 48 268 Q26 290 2 262 Q34 150 60 40z',
      cloth.fill,
    ) +
    fold(70, 44, '#5f0c26', 0.5) +
    fold(176, 196, '#5f0c26', 0.5) +
    fold(52, 14, '#ffb3bf', 0.35) +
    fold(150, 152, '#ffffff', 0.12) +
    path('M72 46 Q108 14 150 22 Q112 34 92 74z', '#ffffff', { 'fill-opacity': 0.35 }) +
    tinted(icon('red-question-mark', 60, 72, 136), '#ffd95c')
  );
}

/** Behind the stage, when the saleroom is closed. */
const store = (): Svg =>
  clipped(
    rect(0, 0, WIDTH, 390, '#000000', 18),
    curtain('#5a3350', 330) +
      rect(0, 0, WIDTH, 330, '#2a1630', 0, { 'fill-opacity': 0.3 }) +
      rect(0, 312, WIDTH, 80, '#b9783f') +
      rect(0, 308, WIDTH, 8, '#f0c08a') +
      spotlight(329, 250) +
      at(6, 146, shaded(lots[2]), 1.14) +
      at(460, 146, shaded(lots[4]), 1.14) +
      at(205, 54, covered()),
  );

const rostrum = (): Svg =>
  path('M16 16 H152 L144 106 H24 Z', WOOD) +
  path('M122 16 H152 L144 106 H118 Z', shade(WOOD, 0.82)) +
  rect(2, 4, 164, 18, shade(WOOD, 1.25), 6) +
  rect(14, 98, 140, 10, shade(WOOD, 0.65), 4) +
  circle(84, 60, 24, GOLD) +
  polygon(starPoints(84, 61, 16, 7), shade(WOOD, 0.8));

const entrance = (n: number): Recipe =>
  picture(WIDTH, 310, () => {
    const { cloth, wall, floor } = rooms[n];
    const dusk = gradient(
      [
        [0, wall, 0.95],
        [0.5, wall, 0.7],
        [0.75, wall, 0],
      ],
      'right',
    );
    return clipped(
      topRounded(0, 0, WIDTH, 310, '#000000', 16),
      dusk.define +
        curtain(cloth, 310) +
        rect(0, 268, WIDTH, 42, floor) +
        rect(0, 0, WIDTH, 310, dusk.fill) +
        spotlight(440, 236) +
        at(478, 62, person(auctioneers[n]), 0.57) +
        pedestal(440, 244) +
        at(362, 102, shaded(lots[n * 3 + 2]), 0.92) +
        valance(cloth),
    );
  });

/** Heads and shoulders from behind, each in its chair. */
function audience(): Svg {
  const hair = ['#4a3226', '#e0a03c', '#b9c1cb', '#3b2a22', '#b4552c', '#2a3050'];
  const suits = ['#3aa0e8', '#f0647a', '#6b88a5', GOLD, '#4cc38a', '#9a7be0'];
  const cuts: ((colour: string) => Svg)[] = [
    (colour) => circle(0, 20, 23, colour),
    (colour) => circle(0, 20, 23, colour) + rect(-24, 18, 48, 36, colour, 14),
    (colour) =>
      circle(0, 21, 22, colour) + rect(-26, 12, 52, 7, '#3b5f8f', 3) + topRounded(-18, -8, 36, 22, '#3b5f8f', 9),
    (colour) => circle(0, 20, 23, colour) + circle(0, -3, 10, colour),
    (colour) => circle(-19, 30, 12, colour) + circle(19, 30, 12, colour) + circle(0, 19, 23, colour),
    (colour) => circle(0, 20, 23, colour) + path('M-8 -2L0 -10L8 -2Z', colour),
  ];
  const sitter = (n: number): Svg =>
    topRounded(-44, 42, 88, 40, suits[n], 26) +
    rect(-9, 34, 18, 14, '#e8b595', 4) +
    ellipse(-23, 25, 5, 7, '#fbd3b8') +
    ellipse(23, 25, 5, 7, '#fbd3b8') +
    cuts[n](hair[n]);
  const seats = hair.map((_, n) =>
    at(
      58 + n * 108,
      12,
      inkLine(sitter(n), 2.5) +
        lit(sitter(n), -48, -10, 96) +
        path('M-13 9Q-9 2 1 1', 'none', {
          stroke: '#ffffff',
          'stroke-width': 5,
          'stroke-linecap': 'round',
          'stroke-opacity': 0.45,
        }) +
        topRounded(-50, 55, 100, 26, '#3a0f1c', 15) +
        topRounded(-47, 58, 94, 22, '#b8324f', 13) +
        rect(-36, 61, 72, 4, GOLD, 2),
      0.9,
    ),
  );
  return clipped(rect(0, -40, WIDTH, 116, '#000000', 18), seats.join(''));
}

const paddle = (face: string): Recipe =>
  picture(
    104,
    108,
    () => rect(78, 36, 8, 72, '#c98a4b', 4) + rect(0, 0, 104, 44, shade(face, 0.7), 14) + rect(2, 1, 100, 39, face, 13),
  );

export const saleroom = pictures('FAuction', {
  FAuction_Audience_png: picture(WIDTH, 76, audience),
  FAuction_Paddle_png: paddle('#ffffff'),
  FAuction_PaddleOwn_png: paddle(palette.yellow),
  FAuction_Gavel_png: iconPicture('gavel', 96),
  FAuction_Plate_png: field(palette.edge, 16, { opacity: 0.92 }),
});

/** Velvet behind a lot, and below it a light field for what is bid; a low one is shut. */
const lotCard = (height: number): Svg => {
  const [width, head] = [WIDTH, 108];
  return (
    rect(0, 3, width, height - 3, '#12304f', 20, { 'fill-opacity': 0.45 }) +
    rect(0, 0, width, height - 4, '#3a1d52', 20) +
    clipped(
      rect(4, 4, width - 8, height - 15, '#000', 16),
      faced('#8a4fc0', 'right', (fill) => rect(0, 0, width, head, fill)) +
        Array.from({ length: 15 }, (_, n) => rect(n * 47, 0, 14, head, '#2a1040', 0, { 'fill-opacity': 0.22 })).join(
          '',
        ) +
        beams([76, 20], 420, 18, '#ffe9b0', 0.28) +
        shine(76, 56, 96, '#ffe9a8', 1) +
        rect(0, head - 10, width, 10, '#b9783f') +
        rect(0, head - 10, width, 3, '#ffdca0') +
        faced('#f5faff', 'down', (fill) => rect(0, head, width, height, fill)) +
        rect(0, head, width, 7, '#17324a', 0, { 'fill-opacity': 0.16 }),
    )
  );
};

export const house = pictures('FAuctionHouse', {
  FAuction_Lot_png: picture(WIDTH, 250, () => lotCard(250)),
  FAuction_LotShut_png: picture(WIDTH, 119, () => lotCard(119)),
  Auction_1_jpg: entrance(0),
  Auction_2_jpg: entrance(1),
  FAuction_Shut_png: picture(
    WIDTH,
    310,
    () =>
      group(topRounded(0, 0, WIDTH, 310, '#0d1826', 16), undefined, { opacity: 0.45 }) + icon('locked', 430, 100, 120),
  ),
  FAuction_Clock_png: iconPicture('alarm-clock', 40),
});

export const stages = pictures('FAuctionStage', {
  FAuction_Stage1_png: stage(rooms[0]),
  FAuction_Stage2_png: stage(rooms[1]),
  FAuction_Store_png: picture(WIDTH, 390, store),
  // The gavel on his rostrum is a picture of its own, for it moves.
  FOtherHead_AuctionHead_1_png: halfFigure({ ...auctioneers[0], holds: undefined }),
  FOtherHead_AuctionHead_2_png: halfFigure(auctioneers[1]),
  FAuction_Rostrum_png: picture(168, 110, rostrum),
  FAuction_Speech_png: picture(
    120,
    88,
    () => rect(26, 0, 94, 88, '#ffffff', 18) + path('M30 52 L2 86 L44 78 Z', '#ffffff'),
    {
      grid: [52, 24, 40, 20],
    },
  ),
  FAuction_Stamp_png: picture(
    190,
    84,
    () =>
      rect(4, 4, 182, 76, '#fff7ee', 14, { stroke: '#d92b45', 'stroke-width': 7 }) +
      rect(13, 13, 164, 58, 'none', 8, { stroke: '#d92b45', 'stroke-width': 2 }),
  ),
});
