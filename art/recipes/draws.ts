import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { page, pageGround } from '../paint/pageGround.ts';
import { poster } from '../paint/poster.ts';
import { circle, clipped, gradient, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';
import { field, iconPicture, plaque } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const soft = (opacity: number) => ({ 'fill-opacity': opacity });

const confetti = (seed: number, count: number, height: number, colours: readonly string[]): Svg => {
  const roll = dice(seed);
  return Array.from({ length: count }, (_, n) => {
    const [x, y, turn] = [roll() * page.width, roll() * height, roll() * 180];
    return rect(x, y, 14, 8, colours[n % colours.length], 2, { transform: `rotate(${turn} ${x} ${y})` });
  }).join('');
};

// ── Scratch tickets ──

/** A ticket with a toothed edge at both sides; `inside` is drawn on its paper. */
const ticket = (width: number, height: number, colour: string, inside: Svg): Svg => {
  const teeth = Math.round(height / 22);
  const step = height / teeth;
  const side = (x: number, down: boolean): string =>
    Array.from({ length: teeth }, () => `a${step / 2} ${step / 2} 0 0 0 0 ${down ? step : -step}`).join('') +
    (x ? '' : 'Z');
  const outline = `M0 0H${width}${side(width, true)}H0${side(0, false)}`;
  return path(outline, colour) + inside;
};

const foil = (width: number, height: number, radius: number): Svg => {
  const shine = gradient(
    [
      [0, '#c3ccd6'],
      [0.3, '#eef3f7'],
      [0.5, '#aab6c3'],
      [0.75, '#e4ebf1'],
      [1, '#9fadbb'],
    ],
    'right',
  );
  const marks = Array.from({ length: Math.ceil(width / 70) * Math.ceil(height / 60) }, (_, n) => {
    const columns = Math.ceil(width / 70);
    const [column, row] = [n % columns, Math.floor(n / columns)];
    const [x, y] = [column * 70 + (row % 2 ? 50 : 15), row * 60 + 12];
    return polygon(starPoints(x + 18, y + 18, 15, 6), '#7f8fa0', soft(0.26));
  });
  return (
    shine.define +
    clipped(rect(0, 0, width, height, '#ffffff', radius), rect(0, 0, width, height, shine.fill) + marks.join(''))
  );
};

const kiosk = (): Svg => {
  const awning = Array.from({ length: 12 }, (_, n) => {
    const x = n * 58;
    return path(`M${x} 0H${x + 58}V84a29 24 0 0 1 -58 0Z`, n % 2 ? '#d2452f' : '#bb3426', soft(1));
  });
  const paper =
    rect(22, 22, 396, 214, '#fff6dc', 14) +
    rect(40, 88, 250, 128, '#f5dfa8', 10) +
    `<g transform="translate(40 88)">${clipped(
      path('M96 0 H250 V128 H60 Q110 92 70 66 Q120 44 96 0Z', '#ffffff'),
      foil(250, 128, 10),
    )}</g>` +
    icon('money-bag', 50, 104, 82) +
    icon('four-leaf-clover', 312, 94, 84) +
    polygon(starPoints(60, 54, 18, 8), palette.orange) +
    polygon(starPoints(104, 54, 18, 8), palette.orange) +
    polygon(starPoints(148, 54, 18, 8), palette.orange) +
    rect(176, 44, 214, 20, '#f2b632', 10);
  const behind = ticket(440, 258, '#7b5be0', rect(22, 22, 396, 214, '#e9defc', 14));
  return [
    ...awning,
    confetti(5, 70, 480, ['#ffe27a', '#ffffff', '#ff9ecb', '#8fe3ff']),
    `<g transform="translate(150 160) rotate(7 220 129)">${behind}</g>`,
    `<g transform="translate(112 160) rotate(-4 220 129)">${ticket(440, 258, '#f0475f', paper)}</g>`,
    icon('coin', 492, 330, 104),
    icon('sparkles', 34, 150, 84),
    rect(0, 470, 690, 430, '#8a3d12', 0, soft(0.9)),
    rect(0, 470, 690, 14, '#ffca7a', 0, soft(0.8)),
  ].join('');
};

export const scratchGround = pictures(
  'FScratchGround',
  { FScratch_Ground_png: pageGround('#ffb347', '#e8572b', kiosk) },
  { scale: 1.5, gray: false },
);

export const scratch = pictures('FScratch', {
  FScratch_Foil_png: picture(560, 400, () => foil(560, 400, 16)),
  FScratch_Paper_png: picture(560, 400, () => {
    const rays = Array.from({ length: 18 }, (_, n) => {
      const far = (turn: number): readonly [number, number] => [
        280 + 420 * Math.cos((turn * Math.PI) / 9),
        200 + 420 * Math.sin((turn * Math.PI) / 9),
      ];
      return polygon([[280, 200], far(n), far(n + 0.5)], '#ffe08a', soft(0.6));
    });
    return clipped(rect(0, 0, 560, 400, '#ffffff', 16), rect(0, 0, 560, 400, '#fff6dc') + rays.join(''));
  }),
  FScratch_Ticket_png: picture(572, 500, () =>
    ticket(
      572,
      500,
      '#f0475f',
      rect(0, 0, 572, 6, '#ffffff', 0, soft(0.3)) + rect(6, 80, 560, 400, shade('#f0475f', 0.8), 16),
    ),
  ),
  FScratch_Shop_png: iconPicture('wrapped-gift', 64),
  FScratch_Login_png: iconPicture('calendar', 48),
  FScratch_Clock_png: iconPicture('alarm-clock', 48),
  FScratch_Recharge_png: iconPicture('gem-stone', 48),
  FScratch_Plate_png: field('#4a1c05', 18, { opacity: 0.5 }),
});

// ── The treasure draw ──

const wave = (y: number, colour: string, opacity: number): Svg =>
  path(`M0 ${y}${Array.from({ length: 7 }, () => 'q29 -22 58 0t58 0').join('')}V900H0Z`, colour, soft(opacity));

const island = (): Svg =>
  [
    icon('cloud', 400, 14, 96),
    icon('cloud', 540, 70, 60),
    wave(170, '#2a9db8', 1),
    icon('desert-island', 440, 70, 190),
    icon('sailboat', 380, 150, 64),
    wave(226, '#1c7f9c', 1),
    wave(420, '#166a86', 1),
    wave(660, '#10546e', 1),
  ].join('');

/** A map with a torn edge; its trail leads to the four treasures that lie on it. */
const treasureMap = (width: number, height: number): Svg => {
  const roll = dice(31);
  const edge = (from: readonly [number, number], to: readonly [number, number], count: number) =>
    Array.from({ length: count }, (_, n): readonly [number, number] => {
      const along = n / count;
      const [x, y] = [from[0] + (to[0] - from[0]) * along, from[1] + (to[1] - from[1]) * along];
      return [x + (roll() - 0.5) * 7, y + (roll() - 0.5) * 7];
    });
  const outline = (inset: number) => {
    const [left, top, right, bottom] = [inset, inset, width - inset, height - inset];
    return [
      ...edge([left, top], [right, top], 26),
      ...edge([right, top], [right, bottom], 13),
      ...edge([right, bottom], [left, bottom], 26),
      ...edge([left, bottom], [left, top], 13),
    ];
  };
  const coast = 'M-10 250Q120 210 190 262T420 268T668 214V340H-10z';
  const paper = polygon(outline(8), '#fff');
  const trail = { stroke: '#c4623a', 'stroke-width': 6, 'stroke-linecap': 'round', 'stroke-dasharray': '2 15' };
  return (
    polygon(outline(4), '#b47a35') +
    clipped(
      paper,
      rect(0, 0, width, height, '#f8e3b4') +
        path(coast, '#ecd09a') +
        path(coast, 'none', { stroke: '#dcb873', 'stroke-width': 3 }) +
        path('M-8 96Q40 140 96 127T174 150T251 127T330 104T407 127T486 150T562 127T622 62', 'none', trail) +
        path('M614 28l22 22m0 -22l-22 22', 'none', {
          stroke: '#c4323a',
          'stroke-width': 8,
          'stroke-linecap': 'round',
        }),
    )
  );
};

const chamber = (): Svg => {
  const bricks = Array.from({ length: 9 * 12 }, (_, n) => {
    const [column, row] = [n % 9, Math.floor(n / 9)];
    return rect(column * 84 - (row % 2 ? 42 : 0), row * 44, 80, 40, '#ffffff', 5, soft(0.05 + ((n * 7) % 5) * 0.008));
  });
  const light = gradient(
    [
      [0, '#ffe9a0', 0.85],
      [1, '#ffe9a0', 0],
    ],
    'radial',
  );
  const torch = (x: number): Svg => rect(x + 22, 190, 16, 84, '#6b3a06', 6) + icon('fire', x, 126, 60 + 8);
  const heap = [40, 96, 152, 470, 530, 586].map((x, n) =>
    icon(n % 3 === 1 ? 'gem-stone' : 'coin', x, 306 + (n % 2) * 14, 58),
  );
  return [
    light.define,
    ...bricks,
    `<circle cx="345" cy="214" r="230" fill="${light.fill}"/>`,
    torch(60),
    torch(560),
    ...heap,
    rect(232, 312, 226, 24, '#f2b632', 8),
    rect(252, 336, 186, 44, '#b87413', 4),
    rect(0, 372, 690, 528, '#33203f', 0, soft(0.92)),
    rect(0, 372, 690, 8, '#f2b632', 0, soft(0.8)),
  ].join('');
};

export const treasureGrounds = pictures(
  'FTreasureGrounds',
  {
    FTreasure_Ground_png: pageGround('#8fe0f2', '#3bb4cf', island),
    FTreasure_Chamber_png: pageGround('#5a3a6e', '#2a1836', chamber),
  },
  { scale: 1.5, gray: false },
);

export const treasure = pictures('FTreasure', {
  FTreasure_Map_png: picture(658, 318, () => treasureMap(658, 318)),
  FTreasure_Plate_png: field('#0b2c3d', 18, { opacity: 0.55 }),
  FTreasure_Round_png: field('#0f4f6b', 16, { opacity: 0.6 }),
  FTreasure_RoundChosen_png: field('#f0932b', 16),
  FTreasure_Help_png: plaque('scroll'),
  FTreasure_Winner_png: iconPicture('trophy', 64),
});

// ── The treasury's chest ──

const WOOD = ['#a4571e', '#c9762f', '#7a3c10'] as const;

/** 320 wide and 294 high, standing on its foot. */
const chest = (isOpen: boolean): Svg => {
  const strap = (x: number, top: number, high: number): Svg =>
    rect(x, top, 30, high, '#f2b632', 5) +
    circle(x + 15, top + 18, 5, '#fff3c4') +
    circle(x + 15, top + high - 18, 5, '#fff3c4');
  const body =
    rect(16, 150, 288, 138, WOOD[0], 14) +
    rect(16, 190, 288, 4, WOOD[2]) +
    rect(16, 236, 288, 4, WOOD[2]) +
    strap(44, 150, 138) +
    strap(246, 150, 138) +
    rect(16, 278, 288, 10, '#b87413', 5);
  const lock =
    rect(128, 142, 64, 70, '#ffd86b', 12) + circle(160, 168, 10, '#5b2a08') + rect(155, 168, 10, 26, '#5b2a08', 4);
  if (!isOpen) {
    const lid =
      path('M16 152V110Q16 40 86 40H234Q304 40 304 110V152Z', WOOD[1]) +
      path('M28 110Q28 54 88 54H232Q292 54 292 110Z', '#ffffff', soft(0.12)) +
      strap(44, 46, 106) +
      strap(246, 46, 106) +
      rect(12, 142, 296, 16, '#f2b632', 6);
    return body + lid + lock;
  }
  const gold = [70, 120, 170, 216, 96, 146, 196].map((x, n) =>
    icon(n % 3 === 2 ? 'gem-stone' : 'coin', x - 8, n < 4 ? 104 : 78, 58),
  );
  return [
    path('M24 120V54Q24 6 76 6H244Q296 6 296 54V120Z', WOOD[2]),
    path('M40 120V62Q40 22 82 22H238Q280 22 280 62V120Z', '#4b2109'),
    path('M20 154L36 106H284L300 154Z', '#3a1805'),
    ...gold,
    body,
    rect(12, 146, 296, 14, '#f2b632', 6),
    lock,
  ].join('');
};

/** It points to the right. `isTurned` shows only what still stands out of the lock. */
const goldenKey = (isInLock: boolean): Svg =>
  (isInLock
    ? ''
    : rect(62, 24, 62, 12, '#f2b632', 4) + rect(98, 34, 9, 16, '#f2b632', 2) + rect(112, 34, 9, 12, '#f2b632', 2)) +
  rect(52, 23, 40, 14, '#d9931c', 4) +
  circle(30, 30, 28, '#f2b632') +
  circle(30, 30, 22, '#ffd86b') +
  circle(30, 30, 11, '#8d4b0a');

const vault = (): Svg => {
  const door = [278, 246, 60].map((r, n) => circle(345, 330, r, ['#27406b', '#365b94', '#27406b'][n]));
  const bolts = Array.from({ length: 16 }, (_, n) => {
    const turn = (n * Math.PI) / 8;
    return circle(345 + 262 * Math.cos(turn), 330 + 262 * Math.sin(turn), 9, '#a9c4ea');
  });
  const light = gradient(
    [
      [0, '#ffe9a0', 0.9],
      [1, '#ffe9a0', 0],
    ],
    'radial',
  );
  const bars = [30, 62, 46, 560, 592, 576].map((x, n) =>
    rect(x - 12, n % 3 === 2 ? 516 : 540, 58, 24, n % 2 ? '#ffd86b' : '#f2b632', 5),
  );
  return [
    light.define,
    ...door,
    ...bolts,
    circle(345, 400, 270, light.fill),
    rect(0, 560, 690, 340, '#16294a', 0),
    rect(0, 560, 690, 10, '#a9c4ea', 0, soft(0.6)),
    ...bars,
    rect(160, 546, 370, 34, '#8e1f3f', 10),
    rect(160, 546, 370, 10, '#d04f6e', 5),
  ].join('');
};

export const chestGround = pictures(
  'FChestGround',
  { FChest_Ground_png: pageGround('#4a6fae', '#1d335c', vault) },
  { scale: 1.5, gray: false },
);

export const chestParts = pictures('FChest', {
  Treasury_CloseBox_png: picture(320, 294, () => chest(false)),
  Treasury_OpenBox_png: picture(320, 294, () => chest(true)),
  Treasury_keyAll_png: picture(130, 60, () => goldenKey(false)),
  Treasury_keyHrlf_png: picture(130, 60, () => goldenKey(true)),
  FChest_Plate_png: field('#0d1c36', 18, { opacity: 0.6, border: '#7fa6dd', borderWidth: 2 }),
  FChest_Price_png: field(palette.yellow, 16),
  FChest_PriceGreen_png: field('#9be36a', 16),
  FChest_One_png: iconPicture('old-key', 76),
  FChest_Five_png: iconPicture('key', 76),
  FChest_Ten_png: iconPicture('locked-with-key', 76),
  FChest_Preview_png: plaque('gem-stone'),
  FChest_Record_png: plaque('scroll'),
});

// ── The fruit machine ──

const FRUITS = ['cherries', 'lemon', 'grapes', 'watermelon', 'tangerine', 'strawberry', 'pineapple', 'kiwi-fruit'];

const slotMachine = (): Svg => {
  const metal = gradient([
    [0, '#ff7aa8'],
    [1, '#c4205e'],
  ]);
  const bulbs = Array.from({ length: 17 }, (_, n) => circle(57 + n * 36, 190, 6, n % 2 ? '#fff7d6' : '#ffd86b'));
  const around = FRUITS.map((name, n) => icon(name, n < 4 ? 9 : 635, 222 + (n % 4) * 84, 46));
  return [
    metal.define,
    ...around,
    rect(64, 182, 562, 368, '#7d123c', 28),
    rect(68, 182, 554, 360, metal.fill, 26),
    ...bulbs.slice(1, -1),
    rect(222, 312, 246, 108, '#4b0a26', 14),
  ].join('');
};

const fruitCell = (ground: string, edge: string) =>
  picture(108, 100, () => rect(3, 3, 102, 94, ground, 16, { stroke: edge, 'stroke-width': 5 }));

export const fruitGround = pictures(
  'FFruitGround',
  { FFruit_Ground_png: pageGround('#37c2a5', '#0f6f7d', slotMachine) },
  { scale: 1.5, gray: false },
);

export const fruitParts = pictures('FFruit', {
  FruitRoller_ItemBg1_png: fruitCell('#fff6dc', '#e2a42c'),
  FruitRoller_ItemBg3_png: fruitCell('#ffe27a', '#f0475f'),
  FFruit_Plate_png: field('#083f47', 16, { opacity: 0.6, border: '#ffe27a', borderWidth: 2 }),
  FFruit_Light_png: picture(124, 116, () =>
    [0.3, 0.6, 1]
      .map((opacity, n) =>
        rect(4 + 3 * n, 4 + 3 * n, 116 - 6 * n, 108 - 6 * n, n ? 'none' : '#fff36b', 22 - 2 * n, {
          'fill-opacity': 0.3,
          stroke: n === 2 ? '#ffffff' : '#fff36b',
          'stroke-width': 7 - n,
          'stroke-opacity': opacity,
        }),
      )
      .join(''),
  ),
});

// ── The lucky shop ──

const frame = (ground: string, edge: string) =>
  picture(116, 116, () => rect(3, 3, 110, 110, ground, 18, { stroke: edge, 'stroke-width': 5 }));

export const luckyParts = pictures('FLucky', {
  FLucky_Shop_png: poster('#2f9e6b', () =>
    [
      icon('convenience-store', 470, 24, 150),
      icon('four-leaf-clover', 400, 96, 84),
      icon('shopping-bags', 590, 110, 74),
    ].join(''),
  ),
  FLucky_Exchange_png: poster('#7b5be0', () =>
    [icon('four-leaf-clover', 476, 24, 140), icon('coin', 410, 104, 74), icon('wrapped-gift', 590, 104, 78)].join(''),
  ),
  FActivity_Lucky_Bg1_png: frame('#e4f3fb', '#7fb7d6'),
  FActivity_Lucky_Bg2_png: frame('#e2f7e9', '#4cc38a'),
  FActivity_Lucky_Bg3_png: frame('#efe6fd', '#9a7be0'),
  FActivity_Lucky_Bg4_png: frame('#fff3cf', '#f2b632'),
  FLucky_Help_png: plaque('light-bulb'),
  FLucky_Tip_png: field('#123c2a', 16, { opacity: 0.9 }),
  FLucky_Bought_png: field('#123c2a', 16, { opacity: 0.66 }),
});
