import { inBox, inCup } from '../scenery/catScenes.ts';
import { palette, shade } from '../paint/colour.ts';
import { eventHosts } from '../scenery/eventHosts.ts';
import { grandHotel, HEIGHT as FRONT_HEIGHT, WIDTH as FRONT_WIDTH } from '../scenery/grandHotel.ts';
import { hosts } from '../people/presenters.ts';
import * as hotel from '../scenery/hotel.ts';
import { haze, mirrored } from '../paint/form.ts';
import { arch, edged, faint, GOLD, light, MARBLE, rounded, seaView, TEAL, wash } from '../scenery/hotel.ts';
import { icon, inOneColour } from '../paint/icon.ts';
import { socialCoin } from '../scenery/party.ts';
import { type Person, person } from '../people/person.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { beams, faced, shine, softShadow, standing } from '../paint/sceneParts.ts';
import { palm } from '../scenery/celebrationStages.ts';
import { at, blurred, circle, clipped, ellipse, gradient, group, path, rect, type Svg, times } from '../paint/svg.ts';
import { arrow, darkPlate, field, iconPicture, item } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const WIDE = 658;

const front = (...look: Parameters<typeof grandHotel>) =>
  picture(FRONT_WIDTH, FRONT_HEIGHT, () => grandHotel(...look), { alone: true });

export const hall = pictures(
  'FHotelHall',
  {
    FHotel_Hall_jpg: picture(1081, 1760, hotel.hall, { alone: true }),
    FHotel_BuildingMuseum_png: picture(236, 300, () => hotel.exhibitionDoor('#1a5fb8', '#6ad0ff', hotel.city())),
    FHotel_CarMuseum_png: picture(236, 300, () => hotel.exhibitionDoor('#b82a5a', '#ff9a6a', hotel.racer())),
    FHotel_Suite_png: picture(236, 340, hotel.suiteDoor),
    FHotel_Desk_png: picture(236, 340, hotel.receptionDesk),
    FHotel_Plaza_png: picture(236, 380, hotel.plazaGate),
    FHotel_Exit_png: picture(236, 150, hotel.exitMat),
    FHotel_Sign_png: field(palette.edge, 20, { border: GOLD, borderWidth: 3 }),
  },
  { scale: 1.5 },
);

export const fronts = pictures(
  'FHotelFront',
  {
    FHotelFront_Day_png: front('day', true),
    FHotelFront_Gala_png: front('gala', true),
    FHotelFront_Afar_png: front('day', false),
  },
  { soft: true },
);

export const island = pictures('FHotel', {
  FIsland_Gallery_png: picture(642, 372, () =>
    rounded(
      642,
      372,
      wash(0, 0, 642, 372, '#7cc4ee', '#e6f6ff') +
        times(
          4,
          (n) =>
            arch(18 + n * 160, 34, 126, 226, GOLD) +
            clipped(arch(25 + n * 160, 41, 112, 220, '#000000'), at(25 + n * 160, 41, seaView(112, 226, 0.8))),
        ) +
        wash(0, 250, 642, 122, '#fff2d8', '#dcb98a') +
        rect(0, 246, 642, 8, GOLD) +
        beams([321, -30], 560, 22, '#ffffff', 0.34) +
        shine(321, 210, 300, '#fff6d6', 0.9) +
        softShadow(321, 326, 330, 0.5, '#6b4424') +
        faced(GOLD, 'right', (fill) => ellipse(321, 296, 272, 72, fill)) +
        faced('#ffffff', 'right', (fill) => ellipse(321, 280, 268, 68, fill), 0.88) +
        shine(321, 278, 200, '#ffffff', 0.8),
    ),
  ),
  FHotel_Plaque_png: darkPlate('#7c2f4c', '#ffbe2e', 18),
  FHotel_Team_png: iconPicture('briefcase', 48),
  FHotel_Guests_png: iconPicture('luggage', 48),
  FHotel_Land_png: iconPicture('desert-island', 48),
  FHotel_Experience_png: iconPicture('bellhop-bell', 48),
  FIsland_Shield_png: iconPicture('shield', 48),
  FIsland_People_png: iconPicture('luggage', 76),
  FIsland_Bell_png: iconPicture('bellhop-bell', 76),
  FIsland_Glasses_png: picture(76, 76, () => socialCoin(0, 0, 76)),
  img_lock_png: picture(44, 44, () => circle(22, 22, 21, palette.edge, edged('#ffffff', 2)) + icon('locked', 8, 7, 28)),
  img_unlock_png: picture(
    44,
    44,
    () =>
      circle(22, 22, 21, palette.green, edged('#ffffff', 2)) + path('M12 23l7 7l13 -15', 'none', edged('#ffffff', 5)),
  ),
});

// ── The suite ──────────────────────────────────────────────────────────────────────────────────────────────────────

const SECRETARIES: (Person & { sky: string })[] = [
  { woman: true, cut: 'bun', hair: '#2a2028', suit: '#27508f', wear: 'scarf', tie: GOLD, sky: '#a9d4f5' },
  { cut: 'quiff', hair: '#7a3f28', skin: '#f0c09a', suit: TEAL, wear: 'tie', tie: GOLD, beard: 'full', sky: '#a5e6dd' },
  {
    woman: true,
    cut: 'ponytail',
    hair: '#6b4026',
    skin: '#e9b48c',
    suit: '#b8562c',
    wear: 'scarf',
    tie: MARBLE,
    sky: '#ffe2a6',
  },
  {
    woman: true,
    cut: 'bob',
    hair: '#e0b866',
    suit: '#6a4fa0',
    wear: 'knit',
    tie: MARBLE,
    glasses: 'round',
    sky: '#d6c8f5',
  },
  { cut: 'curls', hair: '#2c2f52', skin: '#c98d62', suit: '#9c3f5f', wear: 'vest', tie: GOLD, sky: '#ffd0de' },
];

const TILTS = [0, -2.5, 2.5];
const moods = [
  (): Svg => '',
  (): Svg => icon('sparkles', 22, 70, 66),
  (): Svg => icon('glowing-star', 18, 66, 70) + icon('sparkles', 290, 200, 52),
];

/** At rest, cheerful, or proud of the house. All wear its golden name plate. */
function secretary(type: number, pose = 0): Svg {
  const figure =
    person({
      ...SECRETARIES[type - 1],
      mood: pose > 0 ? 'laughs' : 'smiles',
      gesture: ([undefined, 'waves', 'praises'] as const)[pose],
    }) +
    rect(236, 400, 46, 16, shade(GOLD, 0.7), 4) +
    rect(236, 398, 46, 15, GOLD, 4);
  return group(figure, `translate(0 8) rotate(${TILTS[pose]} 180 440)`) + moods[pose]();
}

/** Whoever is not employed yet is a shadow whose outline says who it will be. */
const shadowOf = (drawing: Svg): Svg => moulded(inOneColour(drawing, '#414d88'), 5, '#1f2750');

/** The same before the lamps of the room. */
function waiting(drawing: Svg): Svg {
  // What the drawing defines stands in the picture twice, and needs two names.
  const glow = inOneColour(drawing, '#ffe6b0')
    .replace(/\bid="/g, 'id="glow-')
    .replace(/url\(#/g, 'url(#glow-');
  return group(blurred(glow, 7), undefined, { opacity: 0.85 }) + shadowOf(drawing);
}

const head = (sky: string, figure: () => Svg): Recipe =>
  picture(110, 110, () => rounded(110, 110, rect(0, 0, 110, 110, sky) + at(-11, -4, figure(), 110 / 300)));

export const secretaries = pictures(
  'IslandSecretaries',
  numbered(SECRETARIES.length, (type) => [
    ...TILTS.map((_, pose): [string, Recipe] => [
      `SecretaryType_${type}_${pose}_png`,
      picture(360, 440, () => secretary(type, pose), { alone: true }),
    ]),
    [`SecretaryType_${type}_Black_png`, picture(360, 440, () => waiting(secretary(type)), { alone: true })],
    [`SecretaryHead_${type}_png`, head(SECRETARIES[type - 1].sky, () => secretary(type))],
    [`SecretaryHead_${type}_Black_png`, head('#b7c7d4', () => shadowOf(secretary(type)))],
    [
      `SecretaryEmployType_${type}_png`,
      picture(
        560,
        820,
        () =>
          rect(0, 0, 560, 820, GOLD, 30) +
          rect(8, 8, 544, 804, '#fffaf0', 24) +
          at(
            28,
            28,
            rounded(
              504,
              484,
              seaView(504, 484, 0.62) + palm(44, 500, 330, '#1f7a5c') + at(54, 0, secretary(type, 1), 1.1),
            ),
          ),
        { alone: true },
      ),
    ],
  ]),
  { scale: 1.5 },
);

export const suite = pictures(
  'FSuite',
  {
    FSuite_Room_png: picture(WIDE, 720, () => hotel.suiteRoom(WIDE, 720, 250) + hotel.chandelier(WIDE / 2, 76, 0.5)),
    FSuite_Corner_png: picture(WIDE, 440, () => hotel.suiteRoom(WIDE, 440, 110)),
    FSuite_Bubble_png: picture(316, 120, () =>
      path(
        'M42 3H294q19 0 19 19V98q0 19 -19 19H42q-19 0 -19 -19L3 108L23 76V22q0 -19 19 -19Z',
        '#fffdf6',
        edged(GOLD, 3),
      ),
    ),
    FSuite_Chosen_png: picture(64, 64, () => rect(3, 3, 58, 58, 'none', 22, edged(palette.orange, 6)), {
      grid: [28, 28, 8, 8],
    }),
    FSuite_Trust_png: iconPicture('handshake', 32),
    FSuite_Arrow_png: arrow(40, palette.orange, 'right'),
    FSuite_Stamp_png: picture(
      180,
      180,
      () =>
        circle(90, 90, 84, '#fffaf0', { ...edged('#d6334b', 9), ...faint(0.85) }) +
        circle(90, 90, 70, 'none', edged('#d6334b', 3)) +
        times(6, (n) => circle(66 + (n % 3) * 24, n < 3 ? 48 : 132, 6, '#d6334b')),
    ),
  },
  { scale: 1.5 },
);

export const things = pictures('IslandItems', {
  Item_9571_png: item('scroll', 'woman-office-worker'),
  Item_9572_png: item('blue-book', 'bellhop-bell'),
  Item_9573_png: item('key', 'glowing-star'),
  ...numbered(6, (n) => [
    [
      `Item_${9580 + n}_png`,
      item(['bouquet', 'chocolate-bar', 'shortcake', 'fountain-pen', 'crystal-ball', 'handbag'][n - 1]),
    ],
  ]),
});

// ── The plaza ──────────────────────────────────────────────────────────────────────────────────────────────────────

/** Who invites looks in from the right, towards what there will be; the left is dark, for the words. */
function scene(
  dark: string,
  bright: string,
  host: keyof typeof hosts,
  gesture: Person['gesture'],
  thing: string,
): Recipe {
  const who = { ...hosts[host].who, gesture };
  return picture(WIDE, 208, () => {
    const ground = gradient(
      [
        [0.3, dark],
        [0.75, bright],
        [1, shade(bright, 1.3)],
      ],
      'right',
    );
    return rounded(
      WIDE,
      208,
      ground.define +
        rect(0, 0, WIDE, 208, ground.fill) +
        sunburst(432, 104, 400, '#fff3c4', 0.42, 20) +
        halo(432, 104, 150, '#fff6d0', 0.95) +
        raised(icon(thing, 342, 26, 156), 8, shade(dark, 0.4)) +
        haze(560, 150, 130, 120, shade(dark, 0.4), 0.6) +
        mirrored(WIDE, at(-10, 10 - hosts[host].top * 0.62, person(who), 0.62)),
    );
  });
}

const STUB =
  'M16 8H254q12 0 12 12V62a18 18 0 0 0 0 36V140q0 12 -12 12H16q-12 0 -12 -12V98a18 18 0 0 0 0 -36V20q0 -12 12 -12Z';

const ticket = (colour: string, thing: string): Recipe =>
  picture(
    270,
    160,
    () =>
      group(path(STUB, shade(colour, 0.5)), 'translate(0 5)') +
      faced(colour, 'across', (fill) => path(STUB, fill)) +
      rect(34, 22, 148, 116, shade(colour, 1.72), 12) +
      clipped(
        rect(34, 22, 148, 116, '#000000', 12),
        beams([108, 80], 130, 14, '#ffffff', 0.6) + shine(108, 80, 66, '#ffffff', 1),
      ) +
      icon(thing, 50, 22, 116) +
      times(7, (n) => circle(198, 22 + n * 19.5, 3.5, '#ffffff')) +
      times(6, (n) => rect(212, 34 + n * 16, 26, n % 2 ? 5 : 9, shade(colour, 0.68), 2)),
  );

/** An armchair in plush, as thick as a toy. */
const seat = (colour: string, glow: Svg): Recipe =>
  picture(124, 112, () => {
    const ink = { stroke: '#2b1626', 'stroke-width': 7, 'stroke-linejoin': 'round' };
    const back = 'M24 66V30Q24 6 62 6Q100 6 100 30V66Z';
    const arms = [8, 88].map((x) => rect(x, 44, 28, 56, colour, 13));
    const outline =
      path(back, '#2b1626', ink) + rect(8, 44, 28, 56, '#2b1626', 13, ink) + rect(88, 44, 28, 56, '#2b1626', 13, ink);
    return (
      glow +
      ellipse(64, 102, 56, 9, '#081226', faint(0.5)) +
      outline +
      rect(28, 60, 68, 40, '#2b1626', 8, ink) +
      moulded(path(back, colour), 6, '#3a0a2a') +
      times(3, (n) => circle(42 + n * 20, 34, 3.4, shade(colour, 0.6))) +
      moulded(rect(28, 78, 68, 22, shade(colour, 0.78), 8), 4, '#3a0a2a') +
      moulded(rect(29, 58, 66, 26, shade(colour, 1.22), 11), 5, '#3a0a2a') +
      arms.map((arm) => moulded(arm, 5, '#3a0a2a')).join('')
    );
  });

/** Who speaks stands on the stage between the curtains; below it are the rows for the chairs. */
function meetingHall(): Svg {
  const [width, height, stage] = [572, 690, 196];
  const thing = (name: string, x: number, y: number, size: number): Svg =>
    raised(icon(name, x - size / 2, y - size / 2, size), 7, '#0a1434');
  const cloth = gradient(
    [
      [0, '#7a0f35'],
      [0.4, '#f0486a'],
      [1, '#6a0a2c'],
    ],
    'right',
  );
  return rounded(
    width,
    height,
    wash(0, 0, width, height, '#2f5fb0', '#16305f') +
      sunburst(286, 96, 420, '#ffe9a0', 0.6, 20) +
      halo(286, 96, 190, '#fff6cf', 0.95) +
      thing('chart-increasing', 404, 98, 156) +
      raised(at(78, 2, person({ ...hosts.Manager.who, gesture: 'explains' }), 0.6), 8, '#0a1434') +
      cloth.define +
      raised(
        times(3, (n) => rect(n * 25, 0, 26, stage, cloth.fill) + rect(497 + n * 25, 0, 26, stage, cloth.fill)),
        6,
        '#0a1434',
      ) +
      wash(0, stage - 8, width, 22, '#ffd98a', '#b8702a') +
      wash(0, stage + 14, width, height - stage - 14, '#2f5a9e', '#152c5a') +
      // Light falls from the stage onto the first rows.
      clipped(rect(0, stage + 14, width, height, '#000000'), shine(286, stage + 30, 300, '#8fc0ff', 0.5)) +
      times(4, (n) => rect(0, stage + 122 + n * 116, width, 14, '#0a1838', 0, faint(0.5))),
  );
}

/** An invitation stands in a frame of metal; behind its guest the sun goes down over the bay. */
const invitation = (metal: readonly [string, string, string], paper: string): Recipe =>
  picture(
    281,
    586,
    () => {
      const frame = gradient(
        [
          [0, metal[0]],
          [0.5, metal[1]],
          [1, metal[2]],
        ],
        'across',
      );
      return (
        frame.define +
        rect(5, 10, 271, 572, '#1d0b24', 26, faint(0.35)) +
        rect(6, 4, 269, 574, shade(metal[2], 0.72), 24) +
        rect(6, 4, 269, 568, frame.fill, 24) +
        rect(13, 11, 255, 554, '#ffffff', 18, faint(0.55)) +
        rect(15, 13, 251, 550, paper, 16) +
        clipped(
          rect(15, 70, 251, 350, '#000000'),
          at(15, 70, seaView(251, 350, 0.6, ['#7a6ae0', '#ffd0a0']) + shine(125, 150, 190, '#fff0c0', 1)),
        ) +
        rect(15, 68, 251, 4, frame.fill)
      );
    },
    { grid: [30, 440, 221, 60] },
  );

/** What is served: it stands before the guest, on white linen. */
const laidTable = (...[left, middle, right]: string[]): Recipe =>
  picture(251, 118, () => {
    const linen = gradient([
      [0, '#ffffff'],
      [1, '#d9cfe6'],
    ]);
    const folds = times(7, (n) => rect(20 + n * 35, 74, 7, 44, '#a99bc4', 3, faint(0.25)));
    return (
      linen.define +
      clipped(
        rect(0, -20, 251, 138, '#000000'),
        rect(-6, 68, 263, 60, linen.fill) + folds + ellipse(125, 70, 150, 13, '#ffffff'),
      ) +
      standing(left, 46, 74, 62) +
      standing(right, 206, 74, 62) +
      standing(middle, 126, 80, 84)
    );
  });

/** There is no telling who will come to a masked ball, but they come dressed for it. */
const MASKED: Person[] = [
  {
    woman: true,
    cut: 'updo',
    hair: '#7a3420',
    suit: '#d6264e',
    wear: 'blouse',
    tie: '#ffd45c',
    glasses: 'redMask',
    mood: 'smiles',
  },
  { cut: 'swept', hair: '#2a2028', suit: '#2a2440', wear: 'tie', tie: '#d6264e', glasses: 'blackMask', mood: 'smirks' },
  {
    woman: true,
    cut: 'waves',
    hair: '#3a2436',
    skin: '#a8683f',
    suit: '#118a78',
    wear: 'scarf',
    tie: '#ffd45c',
    glasses: 'greenMask',
    mood: 'laughs',
  },
  {
    cut: 'combedBack',
    hair: '#c9ccd8',
    skin: '#f0c09a',
    suit: '#f7f2ff',
    wear: 'tie',
    tie: '#7a3fd0',
    glasses: 'violetMask',
    mood: 'grins',
  },
];

/** In the window of an invitation, which he fills. */
const stranger = (who: Person): Recipe => picture(251, 360, () => at(-31, -8, person(who), 0.87));

/** The ballroom by the sea, seen over the laid table at its foot. */
const ballroom = picture(690, 911, () => {
  const [floor, table] = [640, 752];
  const window = (x: number, wide: number): Svg =>
    arch(x - 9, 16, wide + 18, floor - 120, GOLD) +
    clipped(
      arch(x, 25, wide, floor - 138, '#000000'),
      at(x, 25, seaView(wide, floor - 130, 0.55, ['#2c2f7c', '#f08a8a']) + shine(wide / 2, 290, 190, '#ffd98a', 0.9)),
    ) +
    rect(x + wide / 2 - 3, 25, 6, floor - 130, GOLD);
  const drape = gradient(
    [
      [0, '#d34468'],
      [0.4, '#a02a50'],
      [1, '#5a1636'],
    ],
    'right',
  );
  const linen = gradient([
    [0, '#fffdf6'],
    [1, '#d8c4cf'],
  ]);
  const food = [
    'candle',
    'lobster',
    'bottle-with-popping-cork',
    'shortcake',
    'candle',
    'grapes',
    'clinking-glasses',
    'bouquet',
  ];
  return (
    wash(0, 0, 690, floor, '#3d1640', '#8c3a5e') +
    window(70, 150) +
    window(270, 150) +
    window(470, 150) +
    drape.define +
    wash(0, floor - 16, 690, 200, '#5c2a3a', '#31132a') +
    rect(0, floor - 18, 690, 5, GOLD) +
    shine(345, 20, 330, '#ffe2a0', 0.75) +
    // So wide that cards go out of sight behind them.
    times(2, (n) => rect(n * 12, 0, 12, 911, drape.fill) + rect(666 + n * 12, 0, 12, 911, drape.fill)) +
    linen.define +
    softShadow(345, table, 420, 0.7) +
    rect(-10, table - 6, 710, 190, linen.fill) +
    times(20, (n) => rect(10 + n * 36, table + 12, 8, 170, '#8d5f7c', 4, faint(0.13))) +
    ellipse(345, table - 2, 380, 15, '#ffffff') +
    times(8, (n) => standing(food[n], 46 + n * 86, table + 2 - (n % 2) * 5, n % 2 ? 88 : 72))
  );
});

/** Where an event leads: from the hotel past the sights to the feast. */
function route(): Svg {
  const [width, height] = [658, 260];
  const road = 'M70 196C150 250 190 80 268 84S350 220 430 190S500 60 596 84';
  const along = (colour: string, wide: number, dashes?: string): Svg =>
    path(road, 'none', {
      stroke: colour,
      'stroke-width': wide,
      'stroke-linecap': 'round',
      'stroke-dasharray': dashes,
    });
  const stop = (thing: string, x: number, y: number, size: number): Svg =>
    softShadow(x, y + size * 0.42, size * 0.55, 0.4, '#1f5a3a') +
    raised(icon(thing, x - size / 2, y - size / 2, size), 6);
  return clipped(
    rect(0, 0, width, height, '#ffffff', 18),
    wash(0, 0, width, height, '#b9ec9a', '#6cc47a') +
      path(`M0 0H250Q190 60 90 66T0 130Z`, '#7fd8f5') +
      path(`M0 0H238Q180 50 84 56T0 118Z`, '#4fb8ee') +
      path(`M${width} ${height}H470Q520 226 580 236T${width} 170Z`, '#4fb8ee') +
      along('#4d9a58', 40) +
      along('#fff3d2', 32) +
      along('#f0a04b', 5, '4 16') +
      stop('hotel', 78, 150, 104) +
      stop('ferris-wheel', 262, 66, 112) +
      stop('deciduous-tree', 180, 214, 62) +
      stop('classical-building', 420, 160, 108) +
      stop('deciduous-tree', 520, 176, 58) +
      stop('fountain', 330, 214, 70) +
      stop('shallow-pan-of-food', 590, 74, 100) +
      raised(icon('bus', 166, 108, 70), 5),
  );
}

const BEACH = { width: 658, height: 528, sand: 330 } as const;

/** The islands' beach, where what is to come is got ready; words stand at its foot. */
const beach = (sky: readonly [string, string], inside: () => Svg) =>
  picture(
    BEACH.width,
    BEACH.height,
    () => {
      const { width, height, sand } = BEACH;
      return rounded(
        width,
        height,
        wash(0, 0, width, 250, ...sky) +
          sunburst(width / 2, 170, 520, '#ffffff', 0.5, 20) +
          shine(width / 2, 170, 240, '#fff6cf', 0.9) +
          wash(0, 226, width, 120, '#2f9fe0', '#8fe6f0') +
          times(9, (n) => rect(20 + n * 74, 244 + (n % 3) * 18, 40, 4, '#ffffff', 2, faint(0.6))) +
          path(`M-4 ${sand}Q160 ${sand - 26} 329 ${sand}T662 ${sand - 6}V${height}H-4Z`, '#ffffff', faint(0.8)) +
          path(`M-4 ${sand + 8}Q160 ${sand - 16} 329 ${sand + 10}T662 ${sand + 4}V${height}H-4Z`, '#ffdf9c') +
          wash(0, sand + 60, width, height - sand - 60, '#ffdf9c', '#f0b868') +
          palm(44, 356, 290, '#3f9a5c') +
          palm(618, 350, 270, '#3f9a5c') +
          inside(),
      );
    },
    { alone: true },
  );

/** The sand before whoever stands on the beach. */
const dune = (): Svg =>
  wash(0, 392, BEACH.width, BEACH.height - 392, '#ffdf9c', '#f0b868') +
  path('M-4 400Q170 372 329 392T662 386V420H-4Z', '#ffe3a8');

const bather = (who: Person, middle: number, foot: number, size: number, turn: 1 | -1): Svg =>
  raised(at(middle - 180 * size, foot - 430 * size, person({ ...who, turn: turn * 0.9, look: 0.7 }), size), 7);

/** Nobody has won yet: the cat keeps the cup warm upon steps of sand. */
function sandSteps(): Svg {
  const step = (middle: number, top: number, medal: string): Svg =>
    moulded(rect(middle - 74, top, 148, 440 - top, '#f2c071', 14), 8, '#9a6420') +
    times(5, (n) => circle(middle - 48 + n * 24, top + 24 + ((n * 7) % 12), 3, '#c98f42')) +
    icon(medal, middle - 38, top + 30, 76);
  return (
    bather({ ...eventHosts.surfer, mood: 'laughs', gesture: 'cheers', holds: undefined }, 108, 404, 0.66, 1) +
    bather({ ...eventHosts.heiress, mood: 'beams', gesture: 'waves', holds: undefined }, 552, 404, 0.66, -1) +
    dune() +
    softShadow(329, 438, 270, 0.4, '#7a4a10') +
    step(182, 322, '2nd-place-medal') +
    step(476, 336, '3rd-place-medal') +
    step(329, 284, '1st-place-medal') +
    at(329 - 210 * 0.86, 284 - 298 * 0.86, inCup(), 0.86)
  );
}

/** The prizes are still being wrapped. */
function wrapping(): Svg {
  return (
    bather({ ...eventHosts.grandmother, mood: 'laughs', gesture: undefined, holds: undefined }, 120, 396, 0.68, 1) +
    bather({ ...eventHosts.sailor, mood: 'beams', gesture: undefined, holds: undefined }, 548, 396, 0.68, -1) +
    dune() +
    softShadow(329, 440, 300, 0.4, '#7a4a10') +
    moulded(rect(28, 352, 602, 84, '#c98644', 12), 8, '#5c3014') +
    moulded(rect(14, 338, 630, 28, '#e8ad68', 10), 7, '#5c3014') +
    [
      ['wrapped-gift', 94, 88],
      ['ribbon', 186, 66],
      ['teddy-bear', 560, 86],
      ['wrapped-gift', 470, 76],
    ]
      .map(([thing, x, size]) => standing(thing as string, x as number, 348, size as number))
      .join('') +
    at(316 - 210 * 0.72, 356 - 300 * 0.72, inBox(), 0.72)
  );
}

export const plaza = pictures(
  'FPlaza',
  {
    FPlaza_Route_png: picture(658, 260, route),
    FPlaza_Winners_png: beach(['#2f9be8', '#d9f4ff'], sandSteps),
    FPlaza_Wrapping_png: beach(['#f0789a', '#ffe6a8'], wrapping),
    SocialEventItem_1_jpg: scene('#17406b', '#4fa6e0', 'Banker', 'explains', 'bar-chart'),
    SocialEventItem_2_jpg: scene('#4a2160', '#e8788a', 'Hostess', 'agrees', 'lobster'),
    SocialEventItem_3_jpg: scene('#14524f', '#57c7a4', 'Friend', 'waves', 'bus'),
    SocialEventItem_4_jpg: scene('#5a2c17', '#f0a04b', 'Champion', 'fights', 'racing-car'),
    FPlaza_Plate_png: field(palette.edge, 14),
    FPlaza_Shade_png: field('#16283c', 18, { opacity: 0.34 }),
    FPlaza_TicketNormal_png: ticket(palette.blue, 'handshake'),
    FPlaza_TicketVip_png: ticket('#eaa42a', 'crown'),
    FPlaza_Hall_png: picture(572, 690, meetingHall),
    SocialEventMeetingSeat_Normal_png: seat('#d9566c', ''),
    SocialEventMeetingSeat_Select_png: seat(
      palette.yellow,
      rect(2, 2, 120, 108, '#fff3c4', 20, { ...faint(0.34), ...edged('#ffe27a', 4) }),
    ),
    SocialEventDinner_Normal_png: invitation(['#ffffff', '#c9d3ea', '#8f9cc4'], '#ffffff'),
    SocialEventDinner_Select_png: invitation(['#fff2b0', '#ffc53d', '#e07f12'], '#fff3d6'),
    FPlaza_Ballroom_jpg: { ...ballroom, alone: true },
    FPlaza_Table1_png: laidTable('clinking-glasses', 'lobster', 'grapes'),
    FPlaza_Table2_png: laidTable('candle', 'birthday-cake', 'wine-glass'),
    FPlaza_Table3_png: laidTable('bouquet', 'sushi', 'sake'),
    FPlaza_Table4_png: laidTable('cocktail-glass', 'shallow-pan-of-food', 'cupcake'),
    ...numbered(MASKED.length, (n) => [[`FPlaza_Masked${n}_png`, stranger(MASKED[n - 1])]]),
    FPlaza_Running_png: picture(
      90,
      90,
      () => circle(45, 45, 42, '#ffffff', edged(palette.orange, 5)) + icon('hourglass-not-done', 16, 16, 58),
    ),
    FPlaza_Finished_png: picture(130, 130, () => light(65, 65, 65) + icon('wrapped-gift', 15, 12, 100)),
    FPlaza_Rank_png: iconPicture('trophy', 120),
  },
  { scale: 1.5 },
);
