import { mix, palette, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { edged, faint, GOLD, light, wash } from '../scenery/hotel.ts';
import { icon, inOneColour, tilted } from '../paint/icon.ts';
import { figures } from '../paint/letters.ts';
import * as party from '../scenery/party.ts';
import { CREAM, framed } from '../scenery/party.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  group,
  masked,
  path,
  polygon,
  rect,
  starPoints,
  stroke,
  type Svg,
  times,
} from '../paint/svg.ts';
import { litNiche } from '../windows/niche.ts';
import { person, type Person } from '../people/person.ts';
import { beams, confetti, faced, shine, softShadow } from '../paint/sceneParts.ts';
import { moulded, raised } from '../paint/moulded.ts';
import { packetIcon } from '../scenery/redPacket.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import { goldDrift } from '../scenery/treasure.ts';
import { field, glow, iconPicture, item, itemWith, tab } from '../paint/widgets.ts';
import { numbered, picture, pictures, type Recipe } from '../recipe.ts';

const WIDE = 658;
/** The hall's pages lie in its candlelight. */
const PAGE = '#fff0d8';
const { violet, blue, green, orange, red, yellow } = palette;

/** A dark end for white words, and the room behind. */
const banner = (height: number, colour: string, inside: () => Svg): Recipe =>
  picture(WIDE, height, () => framed(WIDE, height, inside() + wordsGround(height, colour)));

function wordsGround(height: number, colour: string): Svg {
  const { define, fill } = gradient(
    [
      [0, colour, 0.96],
      [0.5, colour, 0.9],
      [1, colour, 0],
    ],
    'right',
  );
  return define + rect(0, 0, 450, height, fill);
}

const plate = (from: string, to: string): Recipe =>
  picture(
    138,
    150,
    () =>
      rect(0, 3, 138, 147, '#7a4a08', 18) +
      faced(GOLD, 'across', (fill) => rect(0, 0, 138, 145, fill, 18)) +
      clipped(
        rect(5, 5, 128, 134, '#000000', 14),
        wash(0, 0, 138, 150, from, to) +
          beams([69, 56], 110, 14, '#ffe7b0', 0.22) +
          shine(69, 56, 78, '#ffe7b0', 0.95) +
          rect(5, 5, 128, 4, '#ffffff', 2, faint(0.5)),
      ),
  );

/** Where the gifts are laid out, at the foot of the hall's pages. */
function giftTable(): Svg {
  const folds = Array.from({ length: 24 }, (_, n) => rect(n * 31 + 6, 232, 13, 68, '#efe3cf', 6));
  const balloon = (x: number, y: number, size: number): Svg => icon('balloon', x - size / 2, y - size / 2, size);
  return clipped(
    path('M0 0H726V282Q726 300 708 300H18Q0 300 0 282z', PAGE),
    shine(363, 150, 260, '#ffe7b0', 0.9) +
      balloon(70, 76, 84) +
      balloon(126, 120, 64) +
      balloon(656, 76, 84) +
      balloon(600, 120, 64) +
      faced('#fff3e4', 'down', (fill) => rect(0, 204, 726, 96, fill), 0.88) +
      folds.join('') +
      rect(0, 196, 726, 40, '#fffdf8', 18) +
      [222, 374, 502, 88, 662].map((x, n) => softShadow(x, 220, [76, 86, 70, 40, 40][n], 0.4)).join('') +
      faced(GOLD, 'down', (fill) => rect(0, 288, 726, 12, fill)) +
      icon('wrapped-gift', 166, 108, 112) +
      icon('wrapped-gift', 252, 152, 66) +
      icon('birthday-cake', 300, 74, 148) +
      icon('wrapped-gift', 452, 120, 100) +
      icon('bouquet', 530, 132, 88) +
      icon('candle', 56, 150, 66) +
      icon('cupcake', 122, 168, 48) +
      icon('candle', 630, 150, 66),
  );
}

/** A card with a window in the light, and paper for the name below it. */
function window(width: number, height: number, sill: number, colour: string): Svg {
  const lit = gradient(
    [
      [0, '#ffffff'],
      [0.6, mix(colour, '#ffffff', 0.35)],
      [1, colour],
    ],
    'radial',
  );
  return (
    lit.define +
    rect(0, 4, width, height - 4, shade(colour, 0.4), 20) +
    rect(0, 0, width, height - 6, '#fffaf0', 20) +
    rect(5, 5, width - 10, sill + 3, shade(colour, 0.7), 16) +
    clipped(
      rect(5, 5, width - 10, sill, '#000000', 16),
      rect(0, -sill * 0.3, width, sill * 1.6, lit.fill) + sunburst(width / 2, sill / 2, width, '#ffffff', 0.5, 16),
    )
  );
}

export const hall = pictures('FBanquetHall', {
  FB_Hall_jpg: picture(750, 478, () => party.ballroom(750, 478, 250)),
  FB_Glow_png: glow(260, '#fff0bd'),
  FB_TableHost_png: picture(200, 86, () => party.laidTable(200, 86, ['bouquet', 'birthday-cake', 'bouquet'])),
  FB_TableFar_png: picture(226, 92, () =>
    party.laidTable(226, 92, ['grapes', 'bottle-with-popping-cork', 'cupcake', 'wine-glass']),
  ),
  FB_TableNear_png: picture(356, 124, () =>
    party.laidTable(356, 124, ['lobster', 'candle', 'steaming-bowl', 'pineapple', 'shortcake']),
  ),
  FB_Confetti_png: picture(12, 8, () => rect(0, 0, 12, 8, '#ffffff', 2)),
  ...numbered(14, (n) => [[`FB_Guest_${n}_png`, picture(130, 159, () => at(0, 0, party.guest(n), 130 / 360))]]),
  FB_Roof_png: picture(
    40,
    104,
    () => times(26, (n) => rect(0, n * 4, 40, 4.2, '#2a0a1c', 0, faint(0.78 * (1 - n / 26)))),
    { grid: [10, 102, 20, 1] },
  ),
  FB_Pill_png: field('#3d1230', 22, { opacity: 0.72 }),
  FB_Main_BtnState_Normal_jpg: plate('#b5344f', '#6b1a3c'),
  FB_Main_BtnState_Select_jpg: plate('#e0647a', '#9a2f55'),
  FB_Main_Btn_Feast_png: picture(
    110,
    110,
    () => icon('bottle-with-popping-cork', 2, 2, 84) + icon('game-die', 58, 56, 50),
  ),
  FB_Main_Btn_Dance_png: picture(110, 110, () => icon('mirror-ball', 58, 0, 50) + icon('woman-dancing', 4, 10, 98)),
  FB_Main_Btn_Fireworks_png: picture(
    110,
    110,
    () => party.blossom(42, 42, 40, '#ff8f6b', yellow, 12) + party.blossom(82, 78, 25, '#7fd7ff', '#ffffff', 10),
  ),
  FB_Main_Btn_RedPacket_png: picture(110, 110, () => packetIcon(2, 4, 102) + icon('coin', 62, 62, 44)),
  FB_Main_Btn_Bless_png: picture(110, 110, () => party.pouch(110)),
  FB_Fortune_png: itemWith('crystal-ball', 'sparkles'),
  FB_Sign_Join_png: item('waving-hand'),
  FB_Clock_png: iconPicture('alarm-clock', 40),
  FB_People_png: picture(40, 40, () => inOneColour(icon('busts-in-silhouette', 0, 0, 40), '#ffe2c2')),
  FB_Bell_png: iconPicture('bellhop-bell', 48),
  FB_Rank_png: picture(80, 80, () => circle(40, 40, 38, '#8d2f49', edged(GOLD, 4)) + icon('trophy', 16, 14, 48)),
  FB_Call_png: field(yellow, 20, { border: '#c98b13', borderWidth: 3 }),
  FB_TabOn_png: tab(PAGE),
  FB_TabOff_png: tab('#8d2f49'),
  FB_ThemeOn_png: field('#8d2f49', 18),
  FB_Theme_png: field('#f3dcd6', 18),
  FB_Field_png: field(PAGE, 18),
  FB_Packet_png: field(red, 18, { border: '#ffd36b', borderWidth: 4 }),
  FB_PacketOpened_png: field('#c98a8f', 18, { border: '#e6c79a', borderWidth: 4 }),
  FB_PacketOpen_png: picture(100, 100, () => openedPacket(100)),
  FB_Taken_png: picture(
    60,
    60,
    () => circle(30, 30, 27, green, edged('#ffffff', 4)) + path('M17 31l9 9l18 -19', 'none', edged('#ffffff', 7)),
  ),
  FB_GiftTable_png: picture(726, 300, giftTable),
  FB_GiftTile_png: picture(160, 188, () => window(160, 188, 112, '#ffb83a')),
  FB_Gifts_png: picture(160, 160, () => icon('wrapped-gift', 12, 34, 110) + icon('balloon', 92, 0, 66)),
  ...Object.fromEntries(
    [
      ['waving-hand', blue],
      ['clinking-glasses', orange],
      ['mirror-ball', violet],
      ['sparkler', '#40508f'],
      ['red-envelope', red],
      ['four-leaf-clover', green],
      ['crystal-ball', '#7a5ad0'],
    ].map(([thing, colour], n): [string, Recipe] => [
      `FB_News_${n + 1}_png`,
      picture(60, 60, () => circle(30, 30, 29, mix(colour, '#ffffff', 0.72)) + icon(thing, 11, 11, 38)),
    ]),
  ),
});

const openedPacket = (size: number): Svg =>
  at(
    0,
    0,
    path('M18 40L50 10L82 40Z', '#d9455b') +
      rect(24, 26, 52, 44, '#fff6da', 5) +
      icon('coin', 33, 28, 34) +
      path('M14 40L50 66L86 40V88q0 6 -6 6H20q-6 0 -6 -6Z', '#e2364f') +
      path('M14 90L42 60M86 90L58 60', 'none', edged('#b92540', 3)),
    size / 100,
  );

// ── Getting in ─────────────────────────────────────────────────────────────────────────────────────────────────────

/** Bulbs on a wire between two poles. */
const bulbs = (from: number, to: number, y: number, sag: number): Svg => {
  const middle = (from + to) / 2;
  const along = [0, 0.14, 0.28, 0.42, 0.56, 0.7, 0.84, 1];
  return (
    path(`M${from} ${y}Q${middle} ${y + sag * 2} ${to} ${y}`, 'none', edged('#3a3350', 2)) +
    along
      .map((t) => {
        const [x, low] = [from + (to - from) * t, y + 4 * sag * t * (1 - t) + 6];
        return light(x, low, 17, '#ffe39a') + circle(x, low, 5, '#fff3c4');
      })
      .join('')
  );
};

/** Two who are there already; the corner above them is free for a button. */
const attending = ([left, right]: readonly [number, number], y = 18): Svg =>
  raised(at(384, y, party.guest(left), 0.42) + at(494, y + 10, party.guest(right), 0.42), 6, '#1c1030');

/** On a roof over the evening town. */
function roofTerrace(): Svg {
  const tower = (x: number, high: number, colour: string): Svg =>
    rect(x, 150 - high, 46, high, colour, 3) +
    times(Math.floor(high / 17), (floor) =>
      [8, 19, 30]
        .filter((_, n) => (n + floor + x) % 3)
        .map((dx) => rect(x + dx, 158 - high + floor * 17, 7, 9, '#ffdf8e', 1))
        .join(''),
    );
  return (
    wash(0, 0, WIDE, 190, '#4d6fb0', '#ffc59a') +
    circle(560, 92, 30, '#ffe3b0') +
    [300, 352, 404, 462, 512, 570, 618]
      .map((x, n) => tower(x, [84, 116, 66, 98, 54, 108, 78][n], ['#3c5688', '#4a659a', '#35507f'][n % 3]))
      .join('') +
    rect(0, 142, WIDE, 48, '#c79a72') +
    rect(0, 142, WIDE, 5, '#e7c19a') +
    bulbs(330, 650, 16, 17) +
    attending([1, 6])
  );
}

/** A long table under the trees, laid for the evening. */
const gardenDinner = (): Svg =>
  wash(0, 0, WIDE, 190, '#1f5a48', '#8fc98a') +
  [350, 428, 506, 584, 652].map((x, n) => circle(x, 44 + (n % 2) * 12, 54, n % 2 ? '#2f7d53' : '#3a8f5c')).join('') +
  bulbs(310, 658, 22, 20) +
  attending([7, 2], -8) +
  at(404, 108, party.laidTable(262, 96, ['candle', 'pot-of-food', 'candle']));

/** The curtain is up: an orchestra for those who dance. */
const gala = (): Svg =>
  at(0, -128, party.ballroom(1000, 478, 250)) +
  light(520, 110, 110, '#ffe2a0') +
  raised(at(372, 8, couple(1), 0.44), 6, '#3d0a24');

const fireworks = (): Svg =>
  party.nightTown(WIDE, 190) + dynasty(424, 82, 72) + star(546, 96, 56) + willow(606, 42, 42);

/** What kind of evening each is, seen from its door. */
const typeBanners: [colour: string, scene: () => Svg][] = [
  ['#24486f', roofTerrace],
  ['#1d5238', gardenDinner],
  ['#5b2763', gala],
  ['#2a1f55', fireworks],
];

/** The finest goods on round stands before a curtain, each in a light of its own. */
function showroom(): Svg {
  const [width, height, floor] = [690, 256, 196];
  const goods = [
    ['wrapped-gift', 366, 116],
    ['clinking-glasses', 494, 136],
    ['gem-stone', 618, 104],
  ] as const;
  const show = ([thing, x, size]: (typeof goods)[number], n: number): Svg => {
    const top = floor - (n === 1 ? 34 : 8);
    return (
      polygon(
        [
          [x - 16, -10],
          [x + 16, -10],
          [x + 66, top],
          [x - 66, top],
        ],
        '#fff3c4',
        faint(0.2),
      ) +
      shine(x, top - size / 2, size, '#fff0bd', 0.85) +
      ellipse(x + 6, height - 18, 72, 12, '#2a0a1c', faint(0.45)) +
      faced(GOLD, 'right', (fill) => rect(x - 58, top, 116, height - top - 18, fill, 10)) +
      rect(x - 58, top + 16, 116, 5, '#9a5a10', 0, faint(0.5)) +
      ellipse(x, top, 58, 13, '#fff0bd') +
      ellipse(x, top, 50, 10, '#f0b53a') +
      icon(thing, x - size / 2, top - size + 8, size)
    );
  };
  return framed(
    width,
    height,
    wash(0, 0, width, floor, '#7a1638', '#c23a5c') +
      times(18, (n) => faced('#a62a4c', 'right', (fill) => rect(n * 40, 0, 26, floor, fill, 0, faint(0.75)))) +
      wash(0, floor, width, height - floor, '#8a4a2a', '#4f2418') +
      rect(0, floor, width, 4, '#f0b878') +
      goods.map(show).join(''),
  );
}

export const entrance = pictures('FBanquet', {
  /** The party is on; whoever stands in front speaks to the player. */
  FB_Poster_png: picture(WIDE, 300, () =>
    framed(
      WIDE,
      300,
      at(-46, -40, party.ballroom(750, 478, 300), 1) +
        shine(500, 150, 250, '#ffe7a0', 0.6) +
        confetti(WIDE, 150, 40, 23, ['#ff5f7a', '#ffd23f', '#5fd0ff', '#ffffff']) +
        raised(
          (
            [
              [5, 504, 26, 0.54],
              [9, 330, 66, 0.52],
              [2, 392, 56, 0.62],
            ] as const
          )
            .map(([number, x, y, size]) => at(x, y, party.guest(number), size))
            .join(''),
          7,
          '#3d0a24',
        ),
    ),
  ),
  FB_ShopPoster_png: picture(690, 256, showroom, { alone: true }),
  /** Who is there already looks to the door. */
  FB_Welcome_png: picture(572, 216, () =>
    framed(
      572,
      216,
      at(-14, -70, party.ballroom(750, 478, 250), 0.8) +
        shine(286, 110, 230, '#ffe7a0', 0.55) +
        confetti(572, 150, 34, 17, ['#ff5f7a', '#ffd23f', '#5fd0ff', '#ffffff']) +
        raised(
          [3, 8, 1, 6].map((number, n) => at(2 + n * 140, n % 3 ? 20 : 40, party.guest(number), 0.46)).join(''),
          6,
          '#3d0a24',
        ),
    ),
  ),
  FB_CreateBtn_png: picture(322, 104, () =>
    framed(
      322,
      104,
      wash(0, 0, 322, 104, '#f7b23a', '#e2703a') +
        light(161, 52, 140, '#fff0bd') +
        icon('party-popper', 12, 12, 80) +
        rect(3, 3, 316, 98, 'none', 16, edged('#fff0bd', 5)),
    ),
  ),
  ...Object.fromEntries(
    typeBanners.map(([colour, scene], n): [string, Recipe] => [
      `FB_CreateType_${n + 1}_jpg`,
      banner(190, colour, scene),
    ]),
  ),
  FB_Veil_png: field('#1a0d18', 18, { opacity: 0.66 }),
  FB_Chosen_png: field('#ffe27a', 18, { opacity: 0.12, border: '#ffd13d', borderWidth: 6 }),
  FB_JoinType_1_png: picture(110, 110, () => icon('red-envelope', 8, 8, 94)),
  FB_JoinType_2_png: picture(110, 110, () => icon('bottle-with-popping-cork', 6, 6, 96)),
  FB_JoinType_3_png: picture(110, 110, () => icon('wrapped-gift', 8, 8, 92) + icon('gem-stone', 64, 60, 46)),
  FB_SocialPoint_Icon_png: picture(48, 48, () => party.socialCoin(0, 0, 48)),
  FB_Goods_png: picture(154, 232, () => window(154, 232, 112, '#58b4f4')),
  FB_Price_png: field('#ffe39a', 14, { border: '#f3c257', borderWidth: 2 }),
});

// ── Feast ──────────────────────────────────────────────────────────────────────────────────────────────────────────

export const dice = pictures('Dice', {
  ...numbered(6, (n) => [[`Expedition_Dice${n}_png`, picture(112, 112, () => party.dieFace(n, 112))]]),
});

const thrown = (light: string, colour: string, thing: Svg): Recipe => {
  const niche = litNiche({ width: 184, height: 282, wall: 136, focus: [92, 66] }, light, colour);
  return { ...niche, draw: () => niche.draw() + thing };
};

export const feast = pictures('FBanquetFeast', {
  FB_Feast_png: picture(646, 316, () =>
    framed(
      646,
      316,
      at(0, -112, party.ballroom(750, 478, 250), 0.862) +
        wash(0, 196, 646, 120, '#c4693a', '#5a2214') +
        shine(323, 250, 260, '#ffd08a', 0.5) +
        rect(0, 190, 646, 10, '#d98a4f') +
        rect(0, 0, 646, 316, '#2a0a1c', 0, faint(0.16)) +
        ellipse(216, 234, 64, 9, '#3d160d', faint(0.35)) +
        ellipse(430, 234, 64, 9, '#3d160d', faint(0.35)) +
        shine(323, 100, 140, '#ffe7a0', 0.7) +
        clipped(rect(0, 0, 646, 191, '#000000'), raised(at(254, 30, party.guest(4), 0.38), 5, '#3d0a24')) +
        raised(icon('lobster', 2, 168, 78) + icon('shortcake', 566, 168, 78), 5, '#3d0a24'),
    ),
  ),
  FB_Bottle_png: picture(48, 150, () => party.bottle('#2f7a4c', CREAM)),
  FB_Bottle2_png: picture(48, 150, () => party.bottle('#3f6fb5', '#ffe9c2')),
  FB_Wine_png: picture(100, 80, party.wine),
  FB_Glass_png: picture(100, 128, party.glass),
  FB_Dice_png: picture(
    110,
    110,
    () =>
      group(party.dieFace(5, 66), 'translate(4 34) rotate(-12 33 33)') +
      group(party.dieFace(1, 58), 'translate(50 6) rotate(14 29 29)'),
  ),
  FB_Throw1_png: thrown('#ff9fb0', '#cf3458', tilted('wine-glass', 92, 66, 112, -34)),
  FB_Throw2_png: thrown('#ffd97a', '#e08a1e', tilted('bottle-with-popping-cork', 92, 64, 118, 8)),
  FB_Throw3_png: thrown('#8fe0a0', '#279a5c', icon('clinking-glasses', 34, 8, 116)),
  Item_9881_png: item('teacup-without-handle', 'herb'),
  Item_9882_png: item('ticket', 'musical-note'),
});

// ── Dance ──────────────────────────────────────────────────────────────────────────────────────────────────────────

const heart = (colour: string): Recipe =>
  picture(48, 48, () =>
    path('M24 42C4 28 2 8 14 7C20 6 23 11 24 14C25 11 28 6 34 7C46 8 44 28 24 42Z', colour, edged('#ffffff', 3)),
  );

export const dance = pictures('FBanquetDance', {
  FB_DanceFloor_png: picture(646, 360, () =>
    framed(
      646,
      360,
      wash(0, 0, 646, 210, '#241046', '#6b2a86') +
        [
          [120, '#ff7fb0'],
          [323, '#7fd7ff'],
          [526, '#ffd867'],
        ]
          .map(([x, colour]) =>
            polygon(
              [
                [323, -20],
                [Number(x) - 70, 230],
                [Number(x) + 70, 230],
              ],
              String(colour),
              faint(0.2),
            ),
          )
          .join('') +
        icon('mirror-ball', 278, -6, 90) +
        wash(0, 210, 646, 150, '#35185f', '#7d3f9a') +
        times(26, (n) =>
          rect((n % 13) * 50 - 4, 330 + Math.floor(n / 13) * 16, 48, 14, n % 3 ? '#a65fc0' : '#ff9fd0', 4, faint(0.4)),
        ) +
        group(crowdOfDancers(), undefined, { opacity: 0.95 }),
    ),
  ),
  FB_DanceTrack_png: picture(
    640,
    96,
    () =>
      rect(2, 8, 636, 80, '#1b0b36', 40, edged('#c98cf0', 5)) + times(20, (n) => circle(34 + n * 30, 48, 4, '#8f62c0')),
  ),
  FB_DanceLight_png: picture(
    120,
    96,
    () => rect(3, 11, 114, 74, '#ffe27a', 34, { 'fill-opacity': 0.55, ...edged('#fff4c4', 6) }),
    { grid: [44, 40, 32, 10] },
  ),
  FB_DanceMarker_png: picture(
    72,
    130,
    () =>
      rect(31, 44, 10, 82, '#ffffff', 5) +
      circle(36, 34, 33, '#f0425c', edged('#ffffff', 5)) +
      icon('musical-note', 15, 12, 42),
  ),
  FB_DanceFlash_png: picture(60, 60, () => polygon(starPoints(30, 30, 29, 11, 6), '#fff4c4')),
  FB_Dance_Heart_png: heart(palette.dot),
  FB_Dance_HeartGray_png: heart('#7a7390'),
  ...figures((n) => `FB_Dance_Number_${n}_png`, [40, 64], 50, '#ffe27a', '#8a2a5c'),
  FB_Dance_Combo_png: picture(76, 64, () => icon('fire', 8, 2, 60)),
  FB_Dance_Miss_png: picture(96, 76, () => icon('dizzy', 0, 4, 66) + icon('broken-heart', 50, 30, 44)),
  FB_DanceType_1_png: dancer(0, 'violin', '#8fb8ff'),
  FB_DanceType_2_png: dancer(1, 'rose', '#ff9f9f'),
  FB_DanceType_3_png: dancer(2, 'saxophone', '#ffd07a'),
});

/** Who dances: the gentlemen first. */
const COUPLES: readonly (readonly [Person, Person])[] = [
  [
    {
      skin: '#f6c5a1',
      hair: '#3d2a20',
      cut: 'sideParting',
      suit: '#31456f',
      tie: '#ffc53d',
      wear: 'bow',
      mood: 'smiles',
    },
    { woman: true, skin: '#ffdfc8', hair: '#c98a3f', cut: 'updo', suit: '#5f8fe0', wear: 'open', mood: 'winks' },
  ],
  [
    { skin: '#b07648', hair: '#1f1a18', cut: 'swept', suit: '#2b2330', tie: '#f0425c', wear: 'tie', mood: 'smirks' },
    { woman: true, skin: '#dba27a', hair: '#22242f', cut: 'bun', suit: '#d93a52', wear: 'open', mood: 'proud' },
  ],
  [
    { skin: '#fbd3b8', hair: '#b5622f', cut: 'quiff', suit: '#2f8f8a', tie: '#ffe27a', wear: 'vest', mood: 'laughs' },
    { woman: true, skin: '#8f5a38', hair: '#1f1a18', cut: 'curls', suit: '#f0a52a', wear: 'scarf', mood: 'laughs' },
  ],
];

/** A couple that turns, each leaning away; so large that a single figure is 440 high. */
const couple = (n: number): Svg =>
  group(at(0, 10, person(COUPLES[n][0])), 'rotate(-7 180 440)') +
  group(at(190, 30, person({ ...COUPLES[n][1], gesture: 'cheers' })), 'rotate(8 370 440)');

/** The night's couple in the middle of the floor, with all lights on them. */
function applauded(n: number): Svg {
  const [width, height] = [572, 316];
  const beam = (x: number, colour: string): Svg =>
    polygon(
      [
        [x, -10],
        [x + (286 - x) * 1.1 - 90, height],
        [x + (286 - x) * 1.1 + 90, height],
      ],
      colour,
      faint(0.3),
    );
  return framed(
    width,
    height,
    wash(0, 0, width, 230, '#2b1260', '#b0388e') +
      wash(0, 226, width, 90, '#ff9ad0', '#8a3fd0') +
      times(14, (place) => rect(place * 42 - 4, 226, 3, 90, '#ffffff', 0, faint(0.35))) +
      rect(0, 256, width, 3, '#ffffff', 0, faint(0.35)) +
      beam(30, '#7fd7ff') +
      beam(542, '#ffd867') +
      sunburst(286, 150, 380, '#ffe9ff', 0.35, 20) +
      shine(286, 150, 200, '#fff0c0', 0.9) +
      confetti(width, 260, 46, 31 + n, ['#ff5f7a', '#ffd23f', '#5fd0ff', '#7ad66a', '#ffffff']) +
      raised(icon('mirror-ball', 40, 6, 92) + icon('trophy', 468, 196, 104) + icon('bouquet', 12, 202, 102), 6) +
      raised(at(84, 6, couple(n), 0.74), 8),
  );
}

/** How a dance has ended. */
export const danceEnd = pictures(
  'FB_Dance',
  numbered(4, (n) => [
    [`FB_DanceSettle_DanceType_${n}_png`, picture(572, 316, () => applauded((n - 1) % 3), { alone: true })],
  ]),
);

function dancer(n: number, thing: string, colour: string): Recipe {
  return picture(190, 170, () =>
    framed(
      190,
      170,
      wash(0, 0, 190, 170, colour, shade(colour, 0.6)) +
        polygon(
          [
            [95, -40],
            [10, 170],
            [180, 170],
          ],
          '#ffffff',
          faint(0.22),
        ) +
        at(-2, 8, couple(n), 0.35) +
        icon(thing, 136, 84, 50) +
        rect(0, 136, 190, 34, '#2a1450') +
        rect(0, 136, 190, 3, '#ffd36b'),
    ),
  );
}

/** Behind the track, which hides their feet. */
function crowdOfDancers(): Svg {
  return [0, 2, 1]
    .map((n, place) => at(4 + place * 216, place === 1 ? 66 : 84, couple(n), place === 1 ? 0.4 : 0.36))
    .join('');
}

// ── Fireworks, blessings and fortunes ──────────────────────────────────────────────────────────────────────────────

/** She has seen it all coming. */
const TELLER: Person = {
  woman: true,
  skin: '#c98a5c',
  hair: '#2a1a20',
  cut: 'curls',
  hat: 'kerchief',
  hatColour: '#e0364f',
  suit: '#3f9c8c',
  wear: 'scarf',
  tie: '#ffc53d',
  mood: 'smirks',
  gesture: undefined,
  turn: 1,
  tilt: 5,
};

type Sparks = (x: number, y: number, reach: number) => Svg;

/** Drops of light that fly out of one point in rings, the larger the farther. */
const burst =
  (colours: readonly string[], rays = 14, fall = 0): Sparks =>
  (x, y, reach) =>
    halo(x, y, reach * 1.1, colours[0], 0.75) +
    colours
      .map((colour, ring) =>
        times(rays, (n) => {
          const angle = ((n + (ring % 2) / 2) / rays) * 2 * Math.PI;
          const far = reach * (1 - ring * 0.3);
          const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
          const [tip, drop] = [reach * 0.085 * (1 - ring * 0.18), fall * reach];
          const [endX, endY] = [x + cos * far, y + sin * far + drop];
          return (
            path(
              `M${x + cos * far * 0.3} ${y + sin * far * 0.3}Q${x + cos * far * 0.8} ${y + sin * far * 0.8} ${endX} ${endY}`,
              'none',
              { stroke: colour, 'stroke-width': tip * 0.9, 'stroke-linecap': 'round' },
            ) +
            circle(endX, endY, tip, colour) +
            circle(endX - tip * 0.25, endY - tip * 0.25, tip * 0.45, '#ffffff')
          );
        }),
      )
      .join('') +
    circle(x, y, reach * 0.1, '#ffffff');

const star: Sparks = (x, y, reach) =>
  burst(['#7fe0ff', '#ffffff'], 10)(x, y, reach) + polygon(starPoints(x, y, reach * 0.42, reach * 0.18), '#fff6b0');
const willow = burst(['#d48bff', '#ff9fe0', '#ffffff'], 12, 0.28);
const dynasty = burst(['#ffb52e', '#ff5f4a', '#fff0a0'], 18);

/** Three rockets on the roof of the hall, each under the sky where its stars will fly. */
function launchSite(): Svg {
  const [width, height, roof] = [610, 760, 452];
  const rocket = (x: number, colour: string): Svg => {
    const body =
      rect(x - 4, roof - 66, 8, 74, '#c98a4b', 3) +
      rect(x - 19, roof - 104, 38, 72, colour, 7) +
      path(`M${x - 25} ${roof - 102}L${x} ${roof - 148}L${x + 25} ${roof - 102}Z`, shade(colour, 0.74));
    return (
      path(`M${x} ${roof - 152}V${roof - 214}`, 'none', {
        stroke: '#fff0bd',
        'stroke-width': 5,
        'stroke-dasharray': '1 13',
        'stroke-linecap': 'round',
      }) +
      contour(body, 7) +
      moulded(body, 6, '#3b1a52') +
      rect(x - 19, roof - 84, 38, 9, '#ffffff', 0, faint(0.75)) +
      rect(x - 19, roof - 60, 38, 9, '#ffffff', 0, faint(0.75)) +
      party.blossom(x, roof - 14, 18, '#ffb52e', '#ffffff', 8)
    );
  };
  const tiles = gradient([
    [0, '#3c2a78'],
    [0.16, '#2b1d5e'],
    [1, '#1b1344'],
  ]);
  return framed(
    width,
    height,
    party.nightTown(width, roof + 30) +
      tiles.define +
      rect(0, roof, width, height - roof, tiles.fill) +
      rect(0, roof, width, 7, '#ffd36b') +
      rect(0, roof + 7, width, 6, '#0f0a2c', 0, faint(0.5)) +
      rocket(112, '#3fa6f0') +
      rocket(305, '#a66af0') +
      rocket(498, '#f0574a'),
  );
}

const BLESSINGS = [
  ...['rocket', 'horse', 'artist-palette', 'glowing-star'],
  ...['fountain', 'money-bag', 'classical-building', 'crown'],
  ...['handshake', 'clinking-glasses', 'umbrella', 'ring'],
];
const SETS = [blue, yellow, red];

export const gifts = pictures('FBanquetGifts', {
  FB_Night_png: picture(610, 760, launchSite, { alone: true }),
  FB_Fireworks_Icon1_png: picture(200, 200, () => star(100, 100, 86)),
  FB_Fireworks_Icon2_png: picture(200, 200, () => willow(100, 88, 78)),
  FB_Fireworks_Icon3_png: picture(200, 200, () => dynasty(100, 100, 88)),
  FB_PacketCard_png: picture(
    180,
    282,
    () =>
      rect(0, 4, 180, 278, '#7a1226', 18) +
      faced('#d92f4c', 'down', (fill) => rect(0, 0, 180, 277, fill, 18)) +
      path('M0 22Q0 4 18 4H162Q180 4 180 22V62Q90 118 0 62Z', '#5d0d1e', faint(0.45)) +
      faced('#cf2943', 'down', (fill) => path('M0 18Q0 0 18 0H162Q180 0 180 18V56Q90 110 0 56Z', fill)) +
      path('M0 56Q90 110 180 56', 'none', edged(GOLD, 4)) +
      shine(90, 64, 52, '#ffe7a0', 0.9) +
      icon('coin', 63, 26, 54) +
      rect(8, 140, 164, 132, '#7d1426', 14, faint(0.6)),
  ),
  ...Object.fromEntries(
    BLESSINGS.map((thing, n): [string, Recipe] => {
      const colour = SETS[Math.floor(n / 4)];
      return [
        `FB_Bless_Icon_${n + 1}_png`,
        picture(
          110,
          110,
          () =>
            polygon(starPoints(55, 57, 53, 46, 14), shade(colour, 0.6)) +
            faced(colour, 'across', (fill) => polygon(starPoints(55, 54, 53, 46, 14), fill)) +
            circle(55, 55, 42, shade(colour, 0.7)) +
            circle(55, 54, 40, mix(colour, '#ffffff', 0.86)) +
            icon(thing, 21, 20, 68),
        ),
      ];
    }),
  ),
  FB_BlessCard_png: picture(136, 222, () => window(136, 222, 130, '#f0566c')),
  FB_BlessScene_png: picture(622, 310, () =>
    framed(
      622,
      310,
      wash(0, 0, 622, 310, '#a52440', '#e2703a') +
        beams([311, 150], 420, 20, '#ffe7a0', 0.2) +
        shine(311, 150, 300, '#ffd98a', 0.9) +
        lanterns(622),
    ),
  ),
  FB_BagScene_png: picture(592, 280, () =>
    framed(
      592,
      280,
      wash(0, 0, 592, 280, '#8f1830', '#e0583f') +
        beams([296, 140], 400, 20, '#ffe7a0', 0.28) +
        shine(296, 150, 200, '#ffe3a0', 1) +
        raised(
          goldDrift(600, 288, 52, (x) => 8 + 44 * Math.exp(-(((x - 296) / 130) ** 2))) +
            icon('four-leaf-clover', 92, 178, 84) +
            icon('glowing-star', 418, 176, 84),
          5,
          '#3d0612',
        ) +
        lanterns(592),
    ),
  ),
  FB_BlessBag_png: picture(200, 200, () => party.pouch(200)),
  FB_FortuneScene_png: picture(572, 290, () =>
    framed(
      572,
      290,
      wash(0, 0, 572, 290, '#2b1a5c', '#a458c8') +
        sunburst(286, 150, 420, '#e8ccff', 0.4, 20) +
        shine(286, 150, 190, '#ffe0ff', 0.95) +
        times(16, (n) =>
          polygon(starPoints(24 + ((n * 97) % 530), 16 + ((n * 53) % 120), 5 + (n % 4) * 2, 2, 4), '#fff0a8'),
        ) +
        raised(at(66, -2, person(TELLER), 0.74), 8) +
        faced('#7a2f9c', 'down', (fill) => ellipse(286, 316, 340, 78, fill)) +
        path('M-10 276Q286 208 582 276', 'none', edged(GOLD, 7)) +
        raised(icon('candle', 480, 172, 92) + icon('joker', 20, 196, 82) + icon('crystal-ball', 308, 92, 186), 6),
    ),
  ),
});

function lanterns(width: number): Svg {
  return [0.06, 0.2, 0.8, 0.94]
    .map((share, n) => {
      const [x, low] = [width * share, n % 3 ? 6 : 26];
      return (
        stroke(
          [
            [x, 0],
            [x, low + 10],
          ],
          GOLD,
          3,
        ) + icon('red-paper-lantern', x - 28, low, 56)
      );
    })
    .join('');
}

// ── An opened red packet, here and at festivals ────────────────────────────────────────────────────────────────────

/** A packet that has burst into gold. */
function luck(): Svg {
  const crest = (x: number): number => 44 + 96 * Math.exp(-(((x - 375) / 250) ** 2));
  const flying: [x: number, y: number, size: number][] = [
    [96, 210, 62],
    [186, 118, 78],
    [300, 44, 56],
    [420, 70, 70],
    [530, 128, 84],
    [636, 222, 60],
    [40, 330, 50],
    [676, 344, 52],
  ];
  // On a tall phone nothing covers the picture's upper edge.
  const rising = gradient([
    [0, '#000000'],
    [0.35, '#ffffff'],
  ]);
  return (
    masked(
      rising.define + rect(0, 0, 750, 640, rising.fill),
      shine(375, 380, 400, '#ffb05c', 0.75) + beams([375, 400], 560, 26, '#ffd98a', 0.2),
    ) +
    raised(flying.map(([x, y, size]) => icon('coin', x, y, size)).join(''), 7, '#4d0917') +
    raised(goldDrift(770, 634, 140, crest), 5, '#4d0917') +
    raised(
      rect(266, 203, 213, 297, '#3a0a18', 30) +
        packetIcon(232, 208, 290) +
        icon('wrapped-gift', 26, 414, 196) +
        icon('money-bag', 536, 420, 186),
      9,
      '#4d0917',
    ) +
    goldDrift(770, 644, 13, () => 14)
  );
}

/** The foot of a page whose shares fill it: what lies there is as high as the room that they leave. */
const hoard = (): Svg =>
  raised(
    goldDrift(770, 146, 78, (x) => 30 + 44 * Math.exp(-(((x - 375) / 250) ** 2))),
    5,
    '#4d0917',
  ) +
  raised(icon('wrapped-gift', 34, 14, 124) + icon('money-bag', 592, 14, 124), 6, '#4d0917') +
  goldDrift(770, 156, 13, () => 14);

/** Of lacquer in a gold rim: lit from above, with a thick lower edge. */
function share(): Svg {
  const lacquer = gradient([
    [0, '#ab1f3d'],
    [1, '#6f0d22'],
  ]);
  return (
    rect(0, 4, 64, 90, '#4d0917', 22, faint(0.5)) +
    rect(0, 0, 64, 91, '#a8620f', 22) +
    faced('#ffc54a', 'down', (fill) => rect(0, 0, 64, 86, fill, 22)) +
    rect(4, 4, 56, 78, '#e0566a', 18) +
    lacquer.define +
    rect(4, 6.5, 56, 75.5, lacquer.fill, 18)
  );
}

export const redPacket = pictures('FRedPacket', {
  FRedPacket_Page_png: field('#a11f36', 4),
  FRedPacket_Flap_png: picture(
    750,
    470,
    () =>
      path('M0 0H750V342Q375 532 0 342Z', '#4d0917', faint(0.45)) +
      faced('#bf2841', 'down', (fill) => path('M0 -160H750V318Q375 506 0 318Z', fill)) +
      clipped(
        path('M0 0H750V318Q375 506 0 318Z', '#000000'),
        beams([375, 150], 520, 22, '#ffd98a', 0.16, 0.0132) + shine(375, 150, 330, '#ffb05c', 0.55),
      ) +
      path('M0 318Q375 506 750 318', 'none', edged('#a86a12', 12)) +
      path('M0 316Q375 504 750 316', 'none', edged('#ffd467', 7)) +
      shine(375, 408, 62, '#fff0bd', 0.9) +
      icon('coin', 327, 360, 96),
  ),
  FRedPacket_Burst_png: picture(750, 640, luck),
  FRedPacket_Foot_png: picture(750, 152, hoard),
  FRedPacket_Row_png: picture(64, 94, share, { grid: [24, 24, 16, 46] }),
  FRedPacket_Best_png: iconPicture('crown', 56),
});
