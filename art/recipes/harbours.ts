/*
 * Paints harbour views, stores and quay rooms from layers of SVG. A view is put together from sky,
 * hills, waterfront, water and pier, and the layers with chance in them draw from one shared roll.
 * With a fixed seed the picture comes out the same again, but the order and number of rolls
 * matter: one more in an early layer changes the layers after it. Distances hang on QUAY, the
 * waterline, and scenes of another height move whole layers up or down.
 */
import { board, newsprint, quay } from '../windows/boards.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { hosts } from '../people/presenters.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/skyline.ts';
import { merchantmen } from '../city/merchantmen.ts';
import { chunky } from '../paint/moulded.ts';
import { person } from '../people/person.ts';
import { beams, faced, shine, softShadow, standing } from '../paint/sceneParts.ts';
import {
  at,
  blurred,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  type Point,
  rect,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 260];
/**
 * The houses end here, and the water and, in harbour, the pier begin here.
 */
const QUAY = 168;

/**
 * The colours and the tree for a view. The horizon colour is used twice: for the lower sky, and
 * mixed into the far hills to make them look distant. Snow whitens the near land, caps the peaks
 * and replaces the coloured roofs.
 */
interface Climate {
  sky: readonly [above: string, horizon: string];
  land: string;
  water: string;
  tree: string;
  snow?: boolean;
}

const MILD: Climate = { sky: ['#6fc0ee', '#e3f5fd'], land: '#7cc46a', water: '#3aa0e8', tree: 'deciduous-tree' };
const NORTH: Climate = { sky: ['#8fb4d0', '#e8f1f6'], land: '#5f9a86', water: '#3c83b5', tree: 'evergreen-tree' };
/**
 * Built on NORTH, so it keeps that water and the evergreen; a change there shows here too. DESERT
 * leans on TROPIC and DUSK on MILD in the same way.
 */
const POLAR: Climate = { ...NORTH, sky: ['#35508f', '#9fe8d8'], land: '#8fb0cf', snow: true };
const TROPIC: Climate = { sky: ['#4fc3ee', '#e6fbf3'], land: '#4cc38a', water: '#25b9c9', tree: 'palm-tree' };
const DESERT: Climate = { ...TROPIC, sky: ['#86c9ee', '#ffefc9'], land: '#e8bd72', water: '#36a9cf' };
const DUSK: Climate = { ...MILD, sky: ['#9a7be0', '#ffcf94'], land: '#a9799c', water: '#5b7fcb' };

/** By harbour: its weather, and what it is known by. */
// oxfmt-ignore
const SIGHTS: readonly (readonly [Climate, string])[] = [
  [NORTH, 'postal-horn'], [NORTH, 'evergreen-tree'], [DUSK, 'large-orange-diamond'], [MILD, 'castle'], [DUSK, 'ferris-wheel'],
  [MILD, 'japanese-castle'], [TROPIC, 'palm-tree'], [TROPIC, 'parrot'], [TROPIC, 'hut'], [TROPIC, 'coral'],
  [NORTH, 'tokyo-tower'], [DUSK, 'rooster'], [POLAR, 'polar-bear'], [MILD, 'maple-leaf'], [MILD, 'teapot'],
  [MILD, 'cherry-blossom'], [POLAR, 'snowman'], [TROPIC, 'volcano'], [DESERT, 'classical-building'], [DESERT, 'hot-pepper'],
  [DESERT, 'fountain'], [DESERT, 'two-hump-camel'], [TROPIC, 'oyster'], [NORTH, 'spouting-whale'], [MILD, 'office-building'],
];

const WALLS = ['#fff3d6', '#ffd9c2', '#ffffff', '#d6ecfb', '#ffe9a8'];
const ROOFS = [palette.red, palette.orange, palette.blue, palette.head];

/** The sun stands low at the left, over the town, and its light lies on the water. */
const SUN = 0.34;

function sky({ sky: [above, horizon] }: Climate, width: number, roll: () => number): Svg {
  const air = gradient([
    [0, shade(above, 0.86)],
    [0.5, mix(above, horizon, 0.45)],
    [1, horizon],
  ]);
  // Two rolls for a cloud, six in all, taken before the hills take theirs. A darker, slightly
  // larger copy is set 3 right and 6 down under the white one to serve as its shaded side.
  const clouds = [0.12, 0.52, 0.86].map((x) => {
    const [cx, cy] = [width * x + roll() * 40, 26 + roll() * 34];
    return at(cx + 3, cy + 6, cloud(mix(above, '#ffffff', 0.55)), 0.6) + at(cx, cy, cloud(), 0.58);
  });
  const sun: Point = [width * SUN, 84];
  // The air is 200 high, enough to pass behind the waterline at 168.
  return (
    air.define +
    rect(0, 0, width, 200, air.fill) +
    beams(sun, width, 15, '#fffbe0', 0.1, 0.03) +
    shine(...sun, 150, '#fff3c4', 1) +
    circle(...sun, 20, '#fffdf0') +
    clouds.join('')
  );
}

function water(colour: string, top: number, width: number, roll: () => number): Svg {
  const deep = gradient([
    [0, shade(colour, 1.45)],
    [0.35, colour],
    [1, shade(colour, 0.66)],
  ]);
  // A ripple gets longer and thicker the further down it lies, as near water does: at 6 down its
  // length is multiplied by about 0.54, at 106 by about 1.16.
  const ripples = Array.from({ length: 26 }, () => {
    const [x, down, long] = [roll() * width, 6 + roll() * 100, 16 + roll() * 30];
    return ellipse(x, top + down, long * (0.5 + down / 160), 1.6 + down / 60, '#ffffff', { 'fill-opacity': 0.3 });
  });
  // The sun's light in 16 steps straight below it. The scatter widens from 16 to 136 and the
  // opacity falls from 0.75 to 0.3.
  const glitter = Array.from({ length: 16 }, (_, n) =>
    ellipse(width * SUN + (roll() - 0.5) * (16 + n * 8), top + 5 + n * 6, 10 + n * 2, 1.8, '#fff6cf', {
      'fill-opacity': 0.75 - n * 0.03,
    }),
  );
  // Covers 130 below top and no more; a taller scene must fill the rest itself, as slipway does.
  return deep.define + rect(0, top, width, 130, deep.fill) + ripples.join('') + glitter.join('');
}

function hills({ land, snow, sky: [, horizon] }: Climate, roll: () => number): Svg {
  const peaks = Array.from({ length: 6 }, (_, n) => {
    const [x, y] = [n * 130 + roll() * 50 - 20, 44 + roll() * 44];
    // Both flanks have the same slope whatever the depth, so a white one of 30 fits exactly on the
    // peak of one of 140.
    const flank = (depth: number, colour: string): Svg =>
      path(`M${x} ${y} l${depth * 1.1} ${depth} h${-depth * 2.2}z`, colour);
    // Ends in the same lower right corner as the large flank, since 140 × 1.1 is 154, and so
    // darkens its right side.
    const shaded = path(`M${x} ${y} l154 140 h-130z`, mix(shade(land, 0.72), horizon, 0.5));
    return flank(140, mix(land, horizon, 0.6)) + shaded + (snow ? flank(30, '#ffffff') : '');
  });
  const [left, right] = [70 + roll() * 40, 70 + roll() * 40];
  const near = snow ? '#eef6fb' : land;
  const meadow = gradient([
    [0, shade(near, 1.3)],
    [0.5, near],
    [1, shade(near, 0.8)],
  ]);
  // The blur is put on the peaks alone, to set them back behind the sharp meadow. The meadow
  // reaches 8 below the waterline, and the water painted later covers that strip. It is drawn for
  // WIDTH, so narrower scenes cut it off.
  return (
    blurred(peaks.join(''), 1.4) +
    meadow.define +
    chunky(path(`M-9 130 Q150 ${left} 320 128 T${WIDTH + 9} ${right} V${QUAY + 8} H-9z`, meadow.fill), 6, 1)
  );
}

function waterfront(climate: Climate, roll: () => number): Svg {
  // Kept apart because the houses are thickened as one block, while the trees go unthickened in
  // front of them.
  let [houses, trees] = ['', ''];
  // Houses start left of 420, which keeps the right side for the sight at 560. The loop ends
  // because x grows by at least 42 a round.
  for (let x = 14; x < 420;) {
    // Needs a roll from 0 to below 1; a roll of 1 would point past the end of the list.
    const pick = (colours: readonly string[]): string => colours[Math.floor(roll() * colours.length)];
    const [width, top] = [38 + roll() * 16, QUAY - 40 - roll() * 30];
    const wall = pick(WALLS);
    // With snow no roll is spent on the roof, so the same seed gives a different street.
    const roof = climate.snow ? '#dbe8f3' : pick(ROOFS);
    const face = gradient(
      [
        [0, shade(wall, 1.4)],
        [0.55, wall],
        [1, shade(wall, 0.74)],
      ],
      'right',
    );
    // The roof overhangs by 5 on either side. For a house 40 wide, half is 25: it runs from x - 5
    // to x + 45 with the ridge in the middle, its left side lighter than its right.
    const [half, rise] = [width / 2 + 5, 24];
    houses +=
      face.define +
      rect(x, top, width, QUAY - top, face.fill) +
      rect(x, top, width, 6, '#4a3550', 0, { 'fill-opacity': 0.25 }) +
      path(`M${x - 5} ${top + 2} l${half} ${-rise} v${rise}z`, shade(roof, 1.18)) +
      path(`M${x + width / 2} ${top + 2 - rise} l${half} ${rise} h${-half}z`, shade(roof, 0.82));
    // Rows of two windows, 18 apart, that stop 14 above the ground. A house 40 high has its top at
    // 128 and gets one row, at 136; one 70 high gets three, at 106, 124 and 142.
    for (let y = top + 8; y < QUAY - 14; y += 18) {
      houses += rect(x + 7, y, 8, 11, '#6aa9d6', 2) + rect(x + width - 19, y, 8, 11, '#ffd873', 2);
    }
    x += width + 4;
    // About four houses in ten are followed by a tree, and the extra 36 leaves room for it.
    if (roll() < 0.4) {
      trees += icon(climate.tree, x - 8, QUAY - 50, 52);
      x += 36;
    }
  }
  return chunky(houses, 4, 1) + trees;
}

function pier(top: number, width: number): Svg {
  const post = gradient(
    [
      [0, '#b57f4c'],
      [1, '#5f3c22'],
    ],
    'right',
  );
  // A post for every 60 begun: 11 for a width of 658, 10 for 572. They are painted before the
  // deck, which covers their heads.
  const posts = Array.from({ length: Math.ceil(width / 60) }, (_, n) => rect(n * 60 + 18, top, 11, 32, post.fill, 3));
  return (
    rect(-8, top + 14, width + 8, 12, '#0b2f52', 5, { 'fill-opacity': 0.28 }) +
    post.define +
    posts.join('') +
    rect(-8, top, width + 8, 14, '#9a683a', 4) +
    rect(-8, top - 2, width + 8, 8, '#f0c68f', 3)
  );
}

/**
 * Cuts a scene to rounded corners, so the layers may run past the edges, as the pier and the
 * meadow do.
 */
const framed = (width: number, height: number, scene: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#fff', 18), scene);

/**
 * The seed is the harbour's place in SIGHTS, counted from 1, and also chooses the ship. Moving a
 * row there changes its key, its streets and its ship together.
 */
function harbour(climate: Climate, sight: string, seed: number): Svg {
  const roll = dice(seed * 37);
  // The calls run from left to right, so this order also fixes who gets which roll. The sight's
  // foot is 4 below the waterline and the water is painted over it; the ship comes last, before
  // the pier.
  return framed(
    WIDTH,
    HEIGHT,
    sky(climate, WIDTH, roll) +
      hills(climate, roll) +
      waterfront(climate, roll) +
      shine(560, QUAY - 70, 120, '#ffffff', 0.55) +
      standing(sight, 560, QUAY + 4, 158) +
      water(climate.water, QUAY, WIDTH, roll) +
      pier(QUAY, WIDTH) +
      at(260 + roll() * 150, 126, merchantmen[seed % merchantmen.length](), 0.8),
  );
}

/** Where a boat is shown: the town on the far shore, and the pier at her side. */
function slipway(): Svg {
  const roll = dice(11);
  // Land and water are moved down by 50, which puts the waterline at 218. The water then ends at
  // 348, short of 360, so a rect in its last shade fills the foot, overlapping it by 8.
  return framed(
    572,
    360,
    sky(MILD, 572, roll) +
      at(0, 50, hills(MILD, roll) + waterfront(MILD, roll)) +
      at(0, 50, water(MILD.water, QUAY, 572, roll)) +
      rect(0, 340, 572, 30, shade(MILD.water, 0.66)) +
      pier(308, 572),
  );
}

/** Where a boat lies while she is loaded: before the town, with the next crates on the pier. */
function berth(): Svg {
  const roll = dice(5);
  // Here the layers move up by 12 instead, to a waterline of 156, which leaves room for the pier
  // at 218.
  return framed(
    WIDTH,
    246,
    sky(MILD, WIDTH, roll) +
      at(0, -12, hills(MILD, roll) + waterfront(MILD, roll)) +
      at(0, -12, water(MILD.water, QUAY, WIDTH, roll)) +
      pier(218, WIDTH),
  );
}

function warehouse(): Svg {
  const slats = [96, 108, 120, 132].map((y) => rect(52, y, 66, 3, shade(palette.head, 0.7))).join('');
  // The same roof line at a given drop: first dark and 3 lower, then red over it, which leaves a
  // dark under-edge.
  const eaves = (dy: number, colour: string): Svg =>
    stroke(
      [
        [12, 68 + dy],
        [85, 22 + dy],
        [158, 68 + dy],
      ],
      colour,
      14,
    );
  // Slats and packages follow the door, as they lie on it. The light stroke runs along the left
  // slope alone, 4 above the line of the red roof.
  return (
    softShadow(85, 152, 96, 0.5) +
    rect(4, 146, 162, 12, '#a9bccb', 6) +
    faced('#ffd98f', 'right', (fill) => path('M18 66 L85 24 L152 66 V148 H18z', fill)) +
    path('M18 70 L85 28 L152 70 V88 L85 46 L18 88z', '#7a4a2a', { 'fill-opacity': 0.25 }) +
    eaves(3, shade(palette.red, 0.62)) +
    eaves(0, palette.red) +
    stroke(
      [
        [12, 64],
        [85, 18],
      ],
      shade(palette.red, 1.45),
      4,
    ) +
    circle(85, 62, 11, '#ffffff') +
    circle(85, 62, 8, '#4f9fd6') +
    faced(palette.head, 'down', (fill) => rect(52, 84, 66, 64, fill, 4)) +
    slats +
    icon('package', -2, 102, 56) +
    icon('package', 108, 94, 66)
  );
}

/** The same store once it has been built out: its small past stands beside it on the quay. */
function growth(): Svg {
  const roll = dice(3);
  const ink = { stroke: '#2b1626', 'stroke-width': 5, 'stroke-linejoin': 'round' };
  // The store is drawn twice by the same function, at 0.72 and at 1.54, each time over a contour
  // of itself. The contour is scaled too, so its 6 and 5 come out as about 4.3 and 7.7.
  return framed(
    572,
    280,
    sky(MILD, 572, roll) +
      hills(MILD, roll) +
      water(MILD.water, QUAY, 572, roll) +
      at(150, 84, merchantmen[2](), 0.62) +
      shine(400, 150, 190, '#fff3c4', 0.9) +
      faced('#d9b184', 'down', (fill) => rect(-4, 226, 580, 60, fill)) +
      rect(0, 224, 572, 5, '#fff0d2') +
      at(24, 122, contour(warehouse(), 6) + warehouse(), 0.72) +
      faced('#5fc95a', 'down', (fill) => path('M170 176h44v-22l48 40l-48 40v-22h-44z', fill, ink)) +
      at(276, 4, contour(warehouse(), 5) + warehouse(), 1.54),
  );
}

/** The harbour's own stall before the town: somebody shows what stands in the light on his counter. */
function stall(): Svg {
  // The height must match the one given with FHarbour_Stall_png; top is where the counter begins
  // and hides the sailor's lower part.
  const [height, top] = [424, 264];
  const ink = { stroke: '#2b1626', 'stroke-width': 5 };
  const sailor = person({ ...hosts.Sailor.who, mood: 'laughs', gesture: 'directs', turn: 0.85, tilt: 4, look: 0 });
  // The clip starts 40 above the picture, so its upper round corners fall outside and the lower
  // ones alone show.
  return clipped(
    rect(0, -40, WIDTH, height + 40, '#000000', 18),
    faced('#1f8fa6', 'down', (fill) => rect(0, 112, WIDTH, 160, fill), 0.6) +
      rect(0, 108, WIDTH, 8, '#ffe0ac') +
      beams([478, 150], 330, 20, '#fff6cf', 0.5) +
      shine(478, 150, 200, '#fff3c4', 1) +
      at(18, -18, sailor, 0.8) +
      faced('#b9743f', 'down', (fill) => rect(-6, top, WIDTH + 12, height - top + 10, fill), 0.6) +
      Array.from({ length: 5 }, (_, n) => rect(130 * n + 62, top + 26, 4, 150, '#5f3c22', 0, { opacity: 0.35 })).join(
        '',
      ) +
      softShadow(478, top + 8, 140, 0.4) +
      faced('#f0b878', 'right', (fill) => rect(-8, top - 6, WIDTH + 16, 30, fill, 0, ink)) +
      rect(0, top - 3, WIDTH, 5, '#fff0d2'),
  );
}

/** The front of a crate, for what looks out of it. */
const openBox = (): Svg =>
  ellipse(58, 60, 54, 6, '#3a1d0a', { 'fill-opacity': 0.3 }) +
  rect(2, 0, 108, 62, '#7a4a22', 5) +
  [2, 22, 42].map((y) => rect(5, y, 102, 17, '#c98a4b', 3) + rect(7, y + 1.5, 98, 3, '#f0c48a', 1)).join('') +
  [5, 93].map((x) => rect(x, 0, 14, 62, '#a9692f', 3) + rect(x + 2, 2, 3, 58, '#d9a066', 1)).join('') +
  [12, 100].map((x) => circle(x, 10, 2.5, '#5c3517') + circle(x, 52, 2.5, '#5c3517')).join('');

export const harbours = pictures('FHarbour', {
  FHarbour_Slipway_png: picture(572, 360, slipway),
  FHarbour_Berth_png: picture(WIDTH, 246, berth),
  FHarbour_Manifest_png: newsprint,
  FHarbour_Stall_png: picture(WIDTH, 424, stall, { alone: true }),
  FHarbour_Growth_png: picture(572, 280, growth),
  FHarbour_Stamp_png: picture(
    500,
    130,
    () =>
      rect(4, 14, 492, 102, palette.violet, 26, { stroke: '#ffffff', 'stroke-width': 6 }) +
      icon('pirate-flag', 26, 18, 94),
  ),
  FHarbour_Info_png: picture(
    60,
    60,
    () =>
      circle(30, 30, 17, palette.yellow) +
      circle(30, 22, 2.8, palette.yellowText) +
      rect(27.5, 27, 5, 14, palette.yellowText, 2),
  ),
  FHarbour_OpenBox_png: picture(112, 66, openBox),
  FHarbour_Crate_png: iconPicture('package', 64),
  FHarbour_Speed_png: iconPicture('compass', 48),
  FHarbour_Term_png: iconPicture('spiral-calendar', 48),
  FHarbour_Anchor_png: iconPicture('anchor', 48),
  FHarbour_Friendly_png: iconPicture('handshake', 116),
  ...Object.fromEntries(
    SIGHTS.map(([climate, sight], n) => [
      `Port_Port_${n + 1}_png`,
      picture(WIDTH, HEIGHT, () => harbour(climate, sight, n + 1), { alone: true }),
    ]),
  ),
});

/** The store's gate at the foot of its wall: the next ship is in, and the goods wait beside it. */
function gate(width: number, height: number): Svg {
  // The opening is measured from the foot of the wall and stays 192 high; a taller room gains wall
  // above it.
  const [left, top, foot] = [64, height - 316, height - 124];
  const wide = width - 2 * left;
  // Twelve pairs of swells of 56 make 672, starting 20 left of the opening. That reaches past its
  // right side up to a room width of 780; a wider one needs more repeats. The clip cuts the
  // surplus.
  const wave = (y: number, colour: string): Svg =>
    path(`M${left - 20} ${y}${'q14 -9 28 0t28 0'.repeat(12)}V${foot}H${left - 20}Z`, colour);
  // The ship lies between the waves: one is painted before her, and two after her, which hide her
  // keel. The sill goes over the clip's lower edge, and the goods stand in front of it.
  return (
    softShadow(width / 2, foot + 10, wide / 2 + 40, 0.5) +
    faced('#a8642f', 'down', (fill) =>
      rect(left - 18, top - 18, wide + 36, foot - top + 22, fill, 18, { stroke: '#4a2712', 'stroke-width': 5 }),
    ) +
    rect(left - 10, top - 11, wide + 20, 5, '#ffdca8', 2.5) +
    clipped(
      rect(left, top, wide, foot - top, '#000', 8),
      faced('#7fd0f7', 'down', (fill) => rect(left, top, wide, foot - top, fill), 1.3) +
        shine(width / 2 + 120, top + 50, 130, '#fff6cf', 0.95) +
        at(left + 90, top + 56, cloud(), 0.8) +
        at(left + wide - 70, top + 96, cloud(), 0.55) +
        wave(foot - 66, '#4fb3ea') +
        at(width / 2 - 116, foot - 188, merchantmen[3](), 1.54) +
        wave(foot - 30, '#2487c9') +
        wave(foot - 14, '#1a6cab'),
    ) +
    rect(left, top, wide, 12, '#2a1408', 0, { 'fill-opacity': 0.3 }) +
    faced('#c98747', 'down', (fill) =>
      rect(left - 34, foot - 4, wide + 68, 22, fill, 8, { stroke: '#4a2712', 'stroke-width': 4 }),
    ) +
    standing('package', 92, foot + 40, 118) +
    standing('oil-drum', width - 96, foot + 40, 112)
  );
}

/** The racks of the warehouse, two boards high, over the floor that a button lies on. */
function racks(width: number, height: number): Svg {
  // The two boards are 100 apart, and the tallest goods are 98. The shelves follow the width of
  // the room, but the goods in the rows have fixed places.
  const [left, top, middle, foot] = [26, height - 320, height - 224, height - 124];
  const wide = width - 2 * left;
  const line = { stroke: '#2b1626', 'stroke-width': 5 } as const;
  const post = (x: number): Svg =>
    faced('#f08a2c', 'right', (fill) => rect(x, top - 22, 20, foot - top + 34, fill, 5, line)) +
    [0, 1, 2, 3, 4].map((n) => circle(x + 10, top + n * 44, 3.6, '#7a3208')).join('');
  const shelf = (y: number): Svg =>
    rect(left + 8, y + 22, wide - 16, 12, '#1c0f14', 0, { 'fill-opacity': 0.22 }) +
    faced('#3f8fd6', 'down', (fill) => rect(left, y, wide, 22, fill, 5, line)) +
    rect(left + 5, y + 3, wide - 10, 4, '#bfe4ff', 2);
  // Goods are set 6 below the top of their board, so a row must be painted before its shelf, which
  // then covers their feet.
  const row = (y: number, ...goods: [name: string, middle: number, size: number][]): Svg =>
    goods.map(([name, x, size]) => standing(name, x, y + 6, size)).join('');
  // Back panel, then goods and board for either level, and the posts last, so that they pass in
  // front of both.
  return (
    faced('#6d4a33', 'down', (fill) => rect(left + 10, top - 14, wide - 20, foot - top + 14, fill, 6)) +
    row(
      middle,
      ['package', 100, 96],
      ['oil-drum', 194, 90],
      ['sheaf-of-rice', 278, 86],
      ['package', 406, 90],
      ['amphora', 494, 88],
      ['package', 588, 98],
    ) +
    shelf(middle) +
    row(
      foot,
      ['oil-drum', 88, 90],
      ['package', 178, 94],
      ['wood', 276, 88],
      ['oil-drum', 398, 88],
      ['package', 488, 94],
      ['teapot', 588, 86],
    ) +
    shelf(foot) +
    post(left - 6) +
    post(width / 2 - 10) +
    post(width - left - 14)
  );
}

/** Where the goods stand. */
export const harbourQuay = pictures(
  'FHarbourQuay',
  {
    FRoom_Quay_png: board((width, height) => quay(width, height) + gate(width, height)),
    FRoom_QuayWalls_png: board(quay),
    FRoom_Store_png: board((width, height) => quay(width, height) + racks(width, height)),
    FRoom_StoreWalls_png: board(quay),
  },
  { scale: 1 },
);
