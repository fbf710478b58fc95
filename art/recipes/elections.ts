/*
 * Draws the election and town hall pictures as SVG text. Small functions return either fragments,
 * joined with + so that later ones cover earlier ones, or recipes that tie a drawing to a fixed
 * size. Two exported tables gather the recipes. Many coordinates are written out for the one size
 * in the table, so a picture's size and the numbers in its drawing have to change together. A grid
 * of x, y, width and height marks the part that may stretch.
 */
import { rivals } from '../people/cast.ts';
import { palette, shade } from '../paint/colour.ts';
import { mirrored } from '../paint/form.ts';
import { icon, lit } from '../paint/icon.ts';
import { hosts } from '../people/presenters.ts';
import { type Person, person } from '../people/person.ts';
import { beams, faced, framed, shine, standing } from '../paint/sceneParts.ts';
import { cloud } from '../paint/skyline.ts';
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
import { throne } from '../scenery/throne.ts';
import { field, iconPicture, inner } from '../paint/widgets.ts';
import { picture, pictures, type Recipe } from '../recipe.ts';

const { blue, green, orange, red, yellow } = palette;
/**
 * SHADOW paints both the strip at the foot of the palace and the square in the sky picture, so the
 * one runs into the other without a change of colour.
 */
const [MARBLE, SHADOW, GOLD] = ['#fbf7ee', '#d9cfba', '#f2b632'];
/** So far above the palace its light fades: a tall screen shows it. */
const GLOW = 200;

/** A seat: a light head for the title, a lit wall for the face, a band for the name and a light foot. Only its width stretches. */
const card = (colour: string, band = colour): Recipe =>
  picture(
    142,
    260,
    () =>
      rect(0, 4, 142, 256, '#12304f', 19, { 'fill-opacity': 0.45 }) +
      rect(0, 0, 142, 256, shade(colour, 0.5), 18) +
      faced(colour, 'down', (fill) => rect(2, 2, 138, 250, fill, 16), 0.8) +
      clipped(
        rect(5, 5, 132, 243, '#000', 12),
        rect(5, 5, 132, 33, '#fffdf4') +
          faced(shade(colour, 1.12), 'down', (fill) => rect(5, 38, 132, 92, fill), 0.9) +
          shine(71, 80, 74, '#ffffff', 0.75) +
          rect(5, 38, 132, 4, shade(colour, 0.5), 0, { 'fill-opacity': 0.3 }) +
          faced(band, 'down', (fill) => rect(5, 130, 132, 56, fill), 0.85) +
          rect(5, 130, 132, 3, '#ffffff', 0, { 'fill-opacity': 0.45 }) +
          rect(5, 186, 132, 64, '#f6fbff') +
          rect(5, 186, 132, 5, shade(colour, 0.4), 0, { 'fill-opacity': 0.2 }),
      ),
    { grid: [30, 46, 82, 80] },
  );

/**
 * The dark shape reaches down to 92 and the coloured one ends at 89, which leaves a lip of 3 at
 * the foot.
 */
const headFrame = (colour: string): Recipe =>
  picture(
    92,
    92,
    () =>
      rect(0, 2, 92, 90, shade(colour, 0.7), 20) + rect(0, 0, 92, 89, colour, 20) + rect(5, 5, 82, 79, '#ffffff', 16),
    { grid: inner(92, 92, 26) },
  );

/**
 * The darker disc lies 2 lower and shows as a rim. Only the discs go through lit; the white face
 * and the icon are laid on afterwards and share the middle 22, 21.
 */
const roundSign = (colour: string, thing: string): Recipe =>
  picture(
    44,
    44,
    () =>
      lit(circle(22, 23, 21, shade(colour, 0.7)) + circle(22, 21, 21, colour), 0, 0, 44) +
      circle(22, 21, 16, '#ffffff') +
      icon(thing, 9, 8, 26),
  );

/**
 * No tooth reaches farther than 31 from the middle about which the stamp turns, so it fits its
 * square of 64 at whatever angle.
 */
const stamp = (colour: string, thing: string): Recipe =>
  picture(64, 64, () =>
    group(
      polygon(starPoints(32, 32, 31, 26, 16), colour) + circle(32, 32, 22, '#ffffff') + icon(thing, 15, 15, 34),
      'rotate(-14 32 32)',
    ),
  );

/** Fluted and lit from the left, between golden rings. */
const pillar = (x: number, y: number, tall: number, thick = 24): Svg =>
  rect(x + 5, y + 8, thick, tall - 8, '#7a5f3c', 0, { 'fill-opacity': 0.4 }) +
  faced('#fff9ec', 'right', (fill) => rect(x, y, thick, tall, fill), 0.76) +
  [0.3, 0.56]
    .map((part) => rect(x + thick * part, y + 14, 2.5, tall - 28, '#c9b68e', 1, { 'fill-opacity': 0.7 }))
    .join('') +
  [y, y + tall - 12]
    .map((top) => faced('#ffd86b', 'down', (fill) => rect(x - 5, top, thick + 10, 12, fill, 4)))
    .join('');

/**
 * Each t mirrors the curve before it, so the upper edge swells up and then down. The lower edge,
 * drawn back from the right, runs parallel to it, 20 below.
 */
const flag = (x: number, y: number, colour: string): Svg =>
  rect(x, y, 3, 46, '#8a7b62') + path(`M${x + 3} ${y + 2}q10 -5 18 0t18 0v20q-10 5 -18 0t-18 0Z`, colour);

/** The town hall from the front. Its two doors are pictures of their own, for they are buttons. */
function hall(width: number, height: number): Svg {
  const middle = width / 2;
  const edge = { stroke: '#8a6a3a', 'stroke-width': 2.5, 'stroke-linejoin': 'round' };
  // The base moves in by the inset on either side while the top sinks by half of it. At a width of
  // 658, roof(0) spans 34 to 624 with its top at 38, and roof(74) spans 108 to 550 with its top at
  // 75, a darker field inside the first.
  const roof = (inset: number): string =>
    `M${34 + inset} ${108 - inset * 0.12}L${middle} ${38 + inset * 0.5}L${width - 34 - inset} ${108 - inset * 0.12}Z`;
  // Painted from back to front: the gable hides the foot of the dome, the cornice the foot of the
  // gable, and the steps the feet of the pillars. The carpets lie at fixed places, 187 and 471,
  // the middles of the wide gaps between pillars when the width is 658; another width needs other
  // numbers.
  const front =
    faced('#ffc93f', 'across', (fill) =>
      path(`M${middle - 62} 62a62 54 0 0 1 124 0Z`, fill, { stroke: '#7a4a0c', 'stroke-width': 4 }),
    ) +
    rect(middle - 3, -4, 6, 18, '#d9920f', 3) +
    faced('#eadab4', 'down', (fill) => rect(48, 112, width - 96, height - 130, fill), 0.78) +
    faced('#fffaf0', 'down', (fill) => path(roof(0), fill, edge), 0.84) +
    faced('#d9c08c', 'down', (fill) => path(roof(74), fill), 0.84) +
    icon('balance-scale', middle - 19, 60, 38) +
    rect(48, 118, width - 96, 18, '#5f4828', 0, { 'fill-opacity': 0.3 }) +
    faced('#fffaf0', 'down', (fill) => rect(28, 102, width - 56, 18, fill, 5, edge)) +
    faced('#ffcf4a', 'down', (fill) => rect(34, 119, width - 68, 7, fill, 3)) +
    [54, middle - 34, middle + 8, width - 80].map((x) => pillar(x, 126, height - 152, 26)).join('') +
    faced('#fffaf0', 'down', (fill) => rect(24, height - 28, width - 48, 14, fill, 3, edge)) +
    faced('#e3d2a8', 'down', (fill) => rect(0, height - 15, width, 15, fill)) +
    [187, 471].map((x) => path(`M${x - 60} ${height - 28}h120l22 28h-164Z`, '#d23a55')).join('');
  // Goes into the drawing before the front, so the building covers what reaches behind it.
  const around =
    flag(60, 52, blue) +
    flag(width - 100, 56, green) +
    [
      [18, 96],
      [width - 18, 96],
    ]
      .map(([x, size]) => standing('deciduous-tree', x, height - 12, size))
      .join('');
  return clipped(
    rect(0, 0, width, height, '#000000', 18),
    faced('#6cc0f4', 'down', (fill) => rect(0, 0, width, height, fill), 1.6) +
      beams([middle, 90], 420, 20, '#ffffff', 0.35) +
      at(96, 26, cloud(), 0.9) +
      at(width - 150, 12, cloud(), 0.8) +
      around +
      front,
  );
}

/**
 * Three arches inside one another all end at 172, so the rims run along the sides and the top but
 * not along the floor. The disc hides the tops of the leaves, and the icon stays outside lit to
 * keep its own colours.
 */
const door = (colour: string, thing: string): Recipe =>
  picture(190, 172, () => {
    const leaf = (x: number): Svg => rect(x, 64, 62, 96, shade(colour, 1.18), 8);
    return (
      lit(
        topRounded(0, 0, 190, 172, GOLD, 70) +
          topRounded(8, 8, 174, 164, shade(colour, 0.8), 63) +
          topRounded(14, 14, 162, 158, colour, 58) +
          leaf(26) +
          leaf(102) +
          circle(95, 62, 46, shade(colour, 0.62)) +
          circle(95, 60, 44, shade(colour, 1.75)),
        0,
        0,
        190,
      ) + icon(thing, 59, 24, 72)
    );
  });

/** Four terraces under a golden dome, each wider than the one above: the seats stand on them. */
function terraces(width: number, height: number): Svg {
  const middle = width / 2;
  const arch = (x: number, top: number): Svg =>
    path(`M${x} ${top + 210}V${top + 62}a26 28 0 0 1 52 0V${top + 210}Z`, '#a98a58') +
    faced('#2f6db4', 'down', (fill) =>
      path(`M${x + 6} ${top + 210}V${top + 63}a20 22 0 0 1 40 0V${top + 210}Z`, fill),
    ) +
    path(`M${x + 10} ${top + 150}L${x + 42} ${top + 92}V${top + 112}L${x + 10} ${top + 170}Z`, '#ffffff', {
      'fill-opacity': 0.22,
    }) +
    rect(x + 24, top + 40, 4, 170, '#e9d9b2');
  const storey = (top: number, span: number, tall: number): Svg => {
    const left = middle - span / 2;
    // About one window for each 92 of width: a span of 520 gives 6, 680 gives 7 and 720 gives 8.
    const count = Math.round(span / 92);
    // The 44 are the 22 from either end to the middle of the outer pillar, so the row is even and
    // each window sits midway between two pillars. At a span of 520 the step is 476 / 6, about 79,
    // which leaves 55 between shafts of 24 for a window of 52. A much smaller step would put
    // pillars over the windows.
    const step = (span - 44) / count;
    return (
      faced('#eadab4', 'down', (fill) => rect(left + 6, top + 10, span - 12, tall, fill), 0.78) +
      Array.from({ length: count }, (_, n) => arch(left + 22 + n * step + step / 2 - 26, top + 34)).join('') +
      Array.from({ length: count + 1 }, (_, n) => pillar(left + 10 + n * step, top + 22, tall - 14)).join('') +
      rect(left + 2, top + 24, span - 4, 14, '#5f4828', 0, { 'fill-opacity': 0.28 }) +
      faced('#fffaf0', 'down', (fill) =>
        rect(left - 10, top - 4, span + 20, 20, fill, 5, { stroke: '#8a6a3a', 'stroke-width': 2.5 }),
      ) +
      faced('#ffcf4a', 'down', (fill) => rect(left - 6, top + 15, span + 12, 9, fill, 3))
    );
  };
  // All ribs start at 6, the top of the dome: its base at 172 less its height of 166. A reach of 0
  // gives the straight one in the middle.
  const rib = (reach: number): Svg =>
    path(`M${middle} 6Q${middle + reach} 40 ${middle + reach} 170`, 'none', {
      stroke: '#b8740f',
      'stroke-width': 4,
      'stroke-opacity': 0.55,
    });
  const dome =
    faced('#ffc93f', 'across', (fill) =>
      path(`M${middle - 190} 172a190 166 0 0 1 380 0Z`, fill, { stroke: '#7a4a0c', 'stroke-width': 5 }),
    ) +
    [-150, -84, 0, 84, 150].map(rib).join('') +
    path(`M${middle - 150} 132Q${middle - 128} 54 ${middle - 62} 30`, 'none', {
      stroke: '#fff8d8',
      'stroke-width': 16,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.85,
    });
  // Each storey has to come after the one above it. The windows of the first reach down to 274 +
  // 34 + 210 = 518 although its wall ends at 484, and the wider storey painted next hides the
  // rest.
  const palace =
    dome +
    faced('#eadab4', 'down', (fill) => rect(middle - 196, 170, 392, 110, fill), 0.78) +
    [-190, -150, 126, 166].map((x) => pillar(middle + x, 180, 96)).join('') +
    faced('#fffaf0', 'down', (fill) =>
      rect(middle - 206, 162, 412, 18, fill, 5, { stroke: '#8a6a3a', 'stroke-width': 2.5 }),
    ) +
    flag(middle - 257, 222, red) +
    flag(middle + 230, 222, blue) +
    [34, 78, width - 78, width - 34].map((x, n) => standing('deciduous-tree', x, 482, n % 3 ? 70 : 92)).join('') +
    storey(274, 520, 200) +
    storey(482, width - 40, 308) +
    storey(798, width, 308);
  // The light spreads above 0 and is not clipped here; the picture makes room for it by moving the
  // whole drawing down by GLOW.
  return (
    shine(middle, 190, 350, '#fff6cf', 0.9) +
    beams([middle, 170], 420, 20, '#ffffff', 0.3) +
    at(96, 96, cloud(), 0.9) +
    at(width - 90, 190, cloud(), 0.7) +
    palace +
    rect(0, height - 22, width, 22, SHADOW)
  );
}

/** A seat that nobody holds, in the light between two curtains. */
const vacancy = (): Svg => {
  // Folds of 10 set 9 apart overlap by 1, so no gap shows. They start above the picture and end
  // below it, which keeps their rounded ends out of sight.
  const curtain = [0, 1, 2]
    .map((n) => faced('#3f78c8', 'right', (fill) => rect(n * 9 - 3, -4, 10, 122, fill, 5)))
    .join('');
  return (
    faced('#2f5fa8', 'down', (fill) => rect(0, 0, 114, 114, fill)) +
    beams([57, 44], 110, 14, '#ffffff', 0.2) +
    shine(57, 52, 62, '#ffeaa8', 0.95) +
    curtain +
    mirrored(114, curtain) +
    ellipse(57, 108, 62, 13, '#b02c48') +
    at(13, 5, throne(), 0.368)
  );
};

/** The seat between two who want it. */
const race = (): Svg => {
  const [width, height] = [572, 290];
  // The banners mirror one another about the middle at 286: the first starts 6 outside the left
  // edge and the last ends at 522 + 56 = 578, 6 outside the right. The outer two, where n % 3 is
  // 0, are yellow. For the rival on the right, holds comes after the spread so that it overrides
  // what the cast gives him.
  return framed(
    width,
    height,
    faced('#3f78c8', 'down', (fill) => rect(0, 0, width, height, fill)) +
      beams([286, 110], 420, 22, '#ffffff', 0.24) +
      shine(286, 130, 190, '#ffeaa8', 0.95) +
      [-6, 66, 450, 522]
        .map((x, n) =>
          faced(n % 3 ? '#e05068' : '#f5b731', 'right', (fill) => path(`M${x} -6h56v150l-28 -24l-28 24Z`, fill)),
        )
        .join('') +
      faced('#a8683c', 'down', (fill) => rect(0, 236, width, 60, fill)) +
      rect(0, 236, width, 4, '#ffd9a0') +
      faced('#d23a55', 'right', (fill) => ellipse(286, 262, 150, 22, fill, { stroke: '#6e1428', 'stroke-width': 4 })) +
      at(186, 24, throne(), 0.84) +
      at(-4, 62, person({ ...rivals[1], gesture: 'cheers' }), 0.62) +
      at(366, 62, person({ ...rivals[0], holds: undefined, gesture: 'points' }), 0.62),
  );
};

/**
 * Red and blue seats pass no band, so it takes the seat's own colour. The 720 and 1136 of the
 * palace stand both in its picture and in the call of terraces and have to agree; with GLOW the
 * picture is 1336 high.
 */
export const elections = pictures('FOfficial_2', {
  FOfficial_Race_png: picture(572, 290, race),
  FOfficial_Bg_Gray_png: card('#a9b6bf', '#d5dee4'),
  FOfficial_Bg_Yellow_png: card(yellow, '#f5a623'),
  FOfficial_Bg_Red_png: card(red),
  FOfficial_Bg_Blue_png: card(blue),
  FOfficial_SavvyBg0_png: headFrame('#a9b6bf'),
  FOfficial_SavvyBg1_png: headFrame(blue),
  FOfficial_SavvyBg4_png: headFrame(orange),
  FOfficial_SavvyBg5_png: headFrame(red),
  FOfficial_headBg_vote_png: picture(114, 114, () => clipped(rect(0, 0, 114, 114, '#000000', 20), vacancy())),
  FOfficial_tanhezhong_png: stamp('#d6294a', 'balance-scale'),
  FOfficial_public_vote_png: stamp(palette.violet, 'megaphone'),
  FOfficial_HintCapital_png: roundSign(green, 'money-bag'),
  FOfficial_HintVote_png: roundSign(orange, 'ballot-box-with-ballot'),
  FOfficial_HintStand_png: roundSign(yellow, 'raised-hand'),
  FOfficial_Mine_png: picture(
    40,
    46,
    () => path('M2 0H38V44L20 34L2 44Z', green) + polygon(starPoints(20, 18, 13, 6), '#ffffff'),
  ),
  FOfficial_ClanHead5_png: iconPicture('shield', 24),
  FOfficial_BallotBox_png: iconPicture('ballot-box-with-ballot', 120),
  FOfficial_Medal_png: iconPicture('sports-medal', 56),
  FOfficial_Term_png: iconPicture('hourglass-not-done', 48),
  FOfficial_Privilege_png: iconPicture('crown', 72),
  FOfficial_Place_png: iconPicture('trophy', 48),
  FOfficial_Plaque_png: field(palette.plate, 16),
  /** With the square that the palace stands on: on a tall screen it reaches far in front of that. */
  FOfficial_Sky_png: picture(
    64,
    560,
    () => {
      const sky = gradient([
        [0, '#6fc0ee'],
        [180 / 560, '#d4eefb'],
      ]);
      const joints = [292, 338, 392, 454, 520].map((y, n) => rect(0, y, 64, 3 + n * 0.5, MARBLE));
      // Starts at 230, below the stretching rows of the grid, which run from 20 to 220. A taller
      // picture therefore gains sky only, and the joints keep their distances.
      const square = rect(0, 230, 64, 330, SHADOW) + joints.join('');
      return sky.define + clipped(rect(0, 0, 64, 560, '#000000', 16), rect(0, 0, 64, 560, sky.fill) + square);
    },
    { grid: [20, 20, 24, 200] },
  ),
  FOfficial_Terraces_png: picture(720, GLOW + 1136, () => at(0, GLOW, terraces(720, 1136)), { alone: true }),
});

/** Who tells the news at the town hall, down to where the frame cuts him off. */
const crier = (who: Person): Recipe =>
  picture(176, 168, () => clipped(rect(0, 0, 176, 168, '#000', 14), at(-8, 2, person(who), 0.53)));

/** What concerns the player behind one of the doors hangs on a board of the door's colour. */
const board = (colour: string): Recipe =>
  picture(
    120,
    120,
    () =>
      rect(0, 4, 120, 116, '#0c1f3a', 20, { 'fill-opacity': 0.4 }) +
      rect(0, 0, 120, 115, shade(colour, 0.5), 20) +
      rect(3, 3, 114, 104, GOLD, 17) +
      faced(colour, 'down', (fill) => rect(7, 7, 106, 96, fill, 13), 0.82),
    { grid: [24, 24, 72, 64] },
  );

/**
 * In the speech bubble the tail ends at 62 and the stretching rows run from 66 to 78, so the
 * bubble can grow taller without pulling its tail out of shape.
 */
export const townHall = pictures('FOfficial_1', {
  FOfficial_Hall_png: picture(658, 330, () => hall(658, 330)),
  FOfficial_TradeDoor_png: door(blue, 'briefcase'),
  FOfficial_RegionalDoor_png: door(green, 'cityscape'),
  FOfficial_TradeBoard_png: board('#2f74bd'),
  FOfficial_RegionalBoard_png: board('#2b8f67'),
  FOfficial_industryHost_png: crier(hosts.Herald.who),
  FOfficial_areaHost_png: crier(hosts.Officer.who),
  /** Its corner points to who speaks. */
  FOfficial_Says_png: picture(
    120,
    100,
    () =>
      path(
        'M34 3H104a13 13 0 0 1 13 13V82a13 13 0 0 1 -13 13H34a13 13 0 0 1 -13 -13V62L4 52L21 42V16a13 13 0 0 1 13 -13Z',
        '#ffffff',
        {
          stroke: '#24405c',
          'stroke-width': 4,
          'stroke-linejoin': 'round',
        },
      ),
    { grid: [40, 66, 60, 12] },
  ),
  FOfficial_News_png: iconPicture('loudspeaker', 40),
});
