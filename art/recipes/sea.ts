/*
 * Draws the sea map and what goes with it: goods, ships, port signs, marks of heat, the route
 * between two harbours, and frames. The map is one large drawing shown through four tiles, while
 * many of the small pictures come from lists whose order gives their numbers. Numbers start at 1
 * and lists at 0, hence the `n - 1` at the lookups. `line` supplies round-ended strokes
 * throughout, and `portSign` serves both as a picture and, made smaller, on the islands of the
 * route.
 */
import { SEA_HEIGHT, SEA_WIDTH } from '../../src/trade/sea/chart.ts';
import { palette, shade } from '../paint/colour.ts';
import { sailboat } from '../scenery/horizons/objects.ts';
import { icon } from '../paint/icon.ts';
import { merchantmen } from '../city/merchantmen.ts';
import { seaWorld } from '../scenery/seaWorld.ts';
import { faced, framed, softShadow } from '../paint/sceneParts.ts';
import { at, circle, ellipse, gradient, path, rect, type Svg, topRounded } from '../paint/svg.ts';
import { iconPicture, inner } from '../paint/widgets.ts';
import { numbered, picture, pictures } from '../recipe.ts';

const [TILE_WIDTH, TILE_HEIGHT] = [SEA_WIDTH / 2, SEA_HEIGHT / 2];

/**
 * Every tile draws the entire world and shifts it until its own quarter is in view: 1 is upper
 * left, 2 upper right, 3 lower left and 4 lower right. Tile 4, for example, moves it by a full
 * tile both left and up. `seaWorld` must give the same drawing at each call, or the seams would
 * not meet.
 */
export const seaTiles = pictures(
  'FTradeMap',
  numbered(4, (n) => {
    const quarter = (): Svg => at(n % 2 ? 0 : -TILE_WIDTH, n > 2 ? -TILE_HEIGHT : 0, seaWorld());
    return [[`FTradeMap${n}_png`, picture(TILE_WIDTH, TILE_HEIGHT, quarter, { alone: true })]];
  }),
  { scale: 1.5, soft: true, scenery: true },
);

/**
 * Callers can spread the result and add to it, as the fan does with dashes of 0.1: the round ends
 * turn those into dots about as wide as the stroke.
 */
const line = (colour: string, width: number) => ({
  stroke: colour,
  'stroke-width': width,
  'stroke-linecap': 'round',
  'stroke-linejoin': 'round',
});

/** A bolt of silk, with its end hanging down. */
/** A length of cloth that hangs from a rail in soft folds. */
const silk = (): Svg =>
  path('M14 17H72V63Q67 76 60 65Q53 78 45 66Q38 79 30 66Q21 77 14 62z', '#e9557c') +
  path('M30 18Q36 44 30 66Q21 77 14 62V17zM60 18Q66 42 60 65Q53 78 45 66Q51 42 46 18z', '#c93a63') +
  path('M21 20Q25 42 21 62M38 20Q42 44 38 66M67 20Q71 40 66 60', 'none', line('#f9a9bd', 3)) +
  path('M10 15Q24 38 43 30T76 15z', '#f58aa6') +
  path('M16 19Q28 32 44 24T70 17', 'none', line('#ffd3de', 2.5)) +
  rect(5, 10, 76, 7, '#a8703f', 3.5) +
  circle(6, 13.5, 5, palette.yellow) +
  circle(80, 13.5, 5, palette.yellow);

// prettier-ignore
const GOODS = [
  'sheaf-of-rice', 'wood', 'tangerine', 'yarn', 'teacup-without-handle', 'hot-beverage',
  'hot-pepper', 'wine-glass', 'amphora', silk, 'mantelpiece-clock', 'gem-stone',
];

/**
 * A string names an icon and a function draws the thing itself. Both are given the size 85, so the
 * two kinds can stand side by side in GOODS.
 */
const goods = (thing: string | (() => Svg)) =>
  typeof thing === 'string' ? iconPicture(thing, 85) : picture(85, 85, thing);

/** Ready, resupplying, at sea, and with a buyer. */
const STATES = [
  ['package', palette.green],
  ['fuel-pump', '#f59a3d'],
  ['compass', palette.blue],
  ['money-bag', palette.yellow],
];

/**
 * The point is painted first, so the circle covers its upper edge; its tip at y 52 touches the
 * foot of the 46 by 52 picture. The white disc leaves 3.5 units of rim.
 */
const bubble = (thing: string, rim: string): Svg =>
  path('M15 41L23 52L31 41z', rim) + circle(23, 23, 22.5, rim) + circle(23, 23, 19, '#ffffff') + icon(thing, 9, 9, 28);

/**
 * The ring is not part of the path: `portSign` draws it as a circle around (73.5, 41). The shank
 * starts at y 46, within the ring's stroke, so no gap shows between them.
 */
const ANCHOR = 'M73.5 46V94M60 57H87M50 76Q52 94 73.5 95Q95 94 97 76M45 82L50 74L58 79M102 82L97 74L89 79';

const portSign = (): Svg =>
  ellipse(73.5, 108, 50, 15, '#ffffff', { 'fill-opacity': 0.4 }) +
  circle(73.5, 71, 48, '#b9d3e4') +
  circle(73.5, 66, 48, '#ffffff') +
  circle(73.5, 66, 41, palette.frame) +
  path('M35 60A39 39 0 0 1 112 60Q73 44 35 60z', '#ffffff', { 'fill-opacity': 0.14 }) +
  path(ANCHOR, 'none', line('#ffffff', 6.5)) +
  circle(73.5, 41, 6, 'none', line('#ffffff', 4.5));

/** One flame, a larger one, and a blaze. */
function heat(level: number): Svg {
  // `level` has to be 1, 2 or 3, as it picks the rim by its place in this list.
  const rim = [palette.yellow, '#f58b3d', '#e8405a'][level - 1];
  // Level 2 has a small flame at the left, level 3 one at either side.
  const sparks = level === 1 ? '' : icon('fire', 9, 20, 22) + (level === 3 ? icon('fire', 33, 20, 22) : '');
  const size = 26 + level * 4;
  // At level 2 the large flame moves four units to the right to balance the single spark: it is 34
  // wide and starts at 36 - 17 = 19. At levels 1 and 3 it stays centred on x 32. The sparks come
  // before it, so it overlaps them.
  return (
    path('M23 53L32 64L41 53z', rim) +
    circle(32, 29, 28, rim) +
    circle(32, 29, 24, '#fff8e6') +
    sparks +
    icon('fire', (level === 2 ? 36 : 32) - size / 2, 27 - size / 2, size)
  );
}

/** The way from one harbour to the next, each with room for its name at the foot. */
function route(): Svg {
  // `far` is the distance of each island's middle from its own side, which gives x 104 and 468.
  // The 286 used below is half the width written out, so it has to change along with the width.
  const [width, height, far] = [572, 190, 104];
  const water = gradient([
    [0, '#7fe0f4'],
    [0.5, '#2fa9e4'],
    [1, '#1568b8'],
  ]);
  // The sign's middle is at 73.5, or 51.45 once drawn at 0.7, so the shift of 52 brings it over
  // the island's middle. The pale water round the island ends at y 142, which leaves 48 units
  // below for a name.
  const islet = (x: number): Svg =>
    ellipse(x, 108, 104, 34, '#bff2fb', { 'fill-opacity': 0.7 }) +
    ellipse(x, 108, 88, 27, '#c99a55') +
    ellipse(x, 102, 88, 26, '#ffe3a0') +
    ellipse(x, 97, 72, 19, '#6ecb62') +
    at(x - 52, 6, portSign(), 0.7);
  // Scatters the waves by remainders instead of chance, so they fall in the same places each time:
  // n 1 starts at (193, 81) and n 3 at (539, 53). No x can exceed 539, and a wave is 32 long, so
  // it ends by 571, just within the width.
  const wave = (n: number): Svg =>
    path(`M${20 + ((n * 173) % 520)} ${20 + ((n * 61) % 150)}q8 -7 16 0q8 7 16 0`, 'none', {
      stroke: '#ffffff',
      'stroke-width': 4,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.4,
    });
  // The dotted way is painted before the islands and the boat last, so both lie on top of it.
  return framed(
    width,
    height,
    water.define +
      rect(0, 0, width, height, water.fill) +
      Array.from({ length: 12 }, (_, n) => wave(n)).join('') +
      path(`M${far + 70} 96Q286 40 ${width - far - 70} 96`, 'none', {
        stroke: '#ffffff',
        'stroke-width': 7,
        'stroke-linecap': 'round',
        'stroke-dasharray': '2 17',
      }) +
      islet(far) +
      islet(width - far) +
      ellipse(286, 101, 52, 8, '#ffffff', { 'fill-opacity': 0.6 }) +
      at(286, 98, sailboat('#f0647a'), 0.95),
  );
}

/**
 * The inner radius is less by the 4 units of the border, which keeps the two curves side by side.
 * `radius` therefore has to be more than 4 for the inner corners to be round.
 */
const plate = (width: number, height: number, radius: number): Svg =>
  rect(0, 4, width, height - 4, palette.edge, radius) +
  rect(0, 0, width, height - 4, palette.frame, radius) +
  rect(4, 4, width - 8, height - 12, '#3279ab', radius - 4);

/**
 * `merchantmen` and STATES are read by number, so each needs at least as many entries as its count
 * asks for. On the lifebuoy, a circle of radius 43 is about 270.2 round, and four dashes of 33.8
 * with four gaps of 33.74 make 270.16, so the red stripes close without a visible seam. The offset
 * of -17 moves them on by half a stripe, which centres them on the diagonals. With another radius
 * these three numbers have to be worked out anew.
 */
export const seaPictures = pictures('FTrade', {
  ...numbered(6, (n) => [[`FTrade_Boat${n}_png`, picture(147, 131, merchantmen[n - 1])]]),
  ...numbered(GOODS.length, (n) => [[`FTrade_Goods${n}_png`, goods(GOODS[n - 1])]]),
  ...numbered(4, (n) => [
    [`FTrade_ShipState${n}_png`, picture(46, 52, () => bubble(STATES[n - 1][0], STATES[n - 1][1]))],
  ]),
  ...numbered(3, (n) => [[`FTrade_Hot${n}_png`, picture(64, 64, () => heat(n))]]),
  FTrade_PortIcon_png: picture(147, 131, portSign),
  FTrade_Clock_png: iconPicture('hourglass-not-done', 48),
  FTrade_Wheel_png: iconPicture('compass', 32),
  FTrade_Arrow_png: picture(28, 28, () => path('M4 14H23M16 6L24 14L16 22', 'none', line(palette.blue, 4.5))),
  FTrade_Route_png: picture(572, 190, route, { alone: true }),
  FTrade_BlackMarket_png: picture(
    104,
    106,
    () =>
      circle(52, 55, 50, '#b9d3e4') +
      circle(52, 51, 50, '#ffffff') +
      circle(52, 51, 44, '#b9a3ee') +
      icon('pirate-flag', 20, 19, 64),
  ),
  FTrade_Plate_png: picture(120, 72, () => plate(120, 72, 34), { grid: inner(120, 72, 40, 35) }),
  FTrade_NamePlate_png: picture(48, 30, () => rect(0, 0, 48, 30, palette.edge, 14, { 'fill-opacity': 0.86 }), {
    grid: inner(48, 30, 16, 14),
  }),
  FTrade_Dock_png: picture(
    80,
    80,
    () => topRounded(0, 0, 80, 80, '#3279ab', 24) + topRounded(0, 7, 80, 73, palette.frame, 22),
    { grid: inner(80, 80, 30) },
  ),
  FTrade_Berth_png: picture(
    119,
    162,
    () =>
      rect(0, 4, 119, 158, '#a9c8dc', 14) +
      rect(0, 0, 119, 158, '#ffffff', 14) +
      topRounded(4, 4, 111, 88, '#cdebfa', 11) +
      rect(4, 74, 111, 19, '#6cc4ee'),
  ),
  FTrade_TipBox_png: picture(
    80,
    110,
    () =>
      rect(0, 0, 80, 110, '#12304f', 20) +
      faced('#2f86cf', 'down', (fill) => rect(3, 3, 74, 101, fill, 17), 0.7) +
      rect(14, 6, 52, 4, '#ffffff', 2, { 'fill-opacity': 0.5 }) +
      rect(6, 53, 68, 49, '#12304f', 14, { 'fill-opacity': 0.4 }) +
      rect(6, 56, 68, 45, '#fffaf0', 13),
    { grid: [24, 76, 32, 10] },
  ),
  FTrade_TipTail_png: picture(28, 14, () => path('M0 0H28L14 14z', '#12304f')),
  FTrade_Shade_png: picture(12, 12, () => rect(0, 0, 12, 12, '#0b2540', 0, { 'fill-opacity': 0.5 }), {
    grid: inner(12, 12, 4),
  }),
  FTrade_Fan_png: picture(270, 150, () =>
    path('M20.5 135A114.5 114.5 0 0 1 249.5 135', 'none', { ...line('#ffffff', 5), 'stroke-dasharray': '0.1 12' }),
  ),
  FTrade_Lifebuoy_png: picture(
    112,
    112,
    () =>
      softShadow(56, 100, 50, 0.5) +
      circle(56, 54, 53, '#3a1420') +
      faced('#8fdcff', 'down', (fill) => circle(56, 54, 38, fill)) +
      circle(56, 54, 43, 'none', line('#ffffff', 15)) +
      circle(56, 54, 43, 'none', {
        stroke: palette.red,
        'stroke-width': 15,
        'stroke-dasharray': '33.8 33.74',
        'stroke-dashoffset': -17,
      }) +
      path('M13 66A45 45 0 0 0 99 66', 'none', { ...line('#3a1420', 6), 'stroke-opacity': 0.22 }) +
      path('M20 32A43 43 0 0 1 74 14', 'none', { ...line('#ffffff', 4), 'stroke-opacity': 0.75 }),
  ),
  FTrade_Ribbon_png: picture(
    480,
    104,
    () =>
      path('M0 26H80V102H0L24 64zM480 26H400V102H480L456 64z', shade(palette.red, 0.8)) +
      rect(48, 2, 384, 82, palette.red, 8) +
      path('M56 11H424M56 75H424', 'none', line(palette.yellow, 3)),
  ),
});
