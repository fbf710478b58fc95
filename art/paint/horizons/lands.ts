/*
 * Composes the scenery for every land, each in two layouts: a full scene and a low strip. A layout
 * is a plain function of the picture's size and page colour that joins SVG strings from the
 * furthest to the nearest, so the order of the terms decides what covers what. Land and sky
 * stretch with the width, while most objects keep fixed distances from the middle and pass through
 * one helper that finds their footing and drops those too near the edge. Nothing is kept between
 * calls, and callers reach the layouts through the one exported table.
 */
import { at, group, type Svg } from '../svg.ts';
import { BOARD, board, cloudBank, hill, peaks, sea, town, upon, type Air } from './ground.ts';
import * as draw from './objects.ts';

/** One thing, or a few, that tell at a glance whose page it is. No crowds: what is tiny only looks busy. */
export interface Land {
  /** Where there is room for large things. */
  scene: (air: Air) => Svg;
  /** A calm strip. */
  strip: (air: Air) => Svg;
}

/**
 * `x` counts from the middle of the picture, negative to the left. `size` is a scale that becomes
 * 1 when left out.
 */
type Thing = readonly [x: number, thing: Svg, size?: number];

/** Things on the ground, the furthest first. Those for which the picture is too narrow are left out. */
const things = ({ wide }: Air, foot: (x: number) => number, ...all: Thing[]): Svg =>
  all.map(([x, thing, size = 1]) => (Math.abs(x) < wide / 2 - 46 ? at(x, foot(x), thing, size) : '')).join('');

/**
 * The same footing for each x, for boards, water and lamps half hidden by a hill. It has the shape
 * that `upon` returns, so `things` takes either.
 */
const flat = (y: number) => () => y;

/** What only the highest picture has room for. */
const ifHigh = ({ high }: Air, thing: Svg): Svg => (high > 220 ? thing : '');

/**
 * Placed by fixed numbers, so only the height decides whether they appear, not the width. Scenes
 * call it first, which lets everything else pass in front. The left bank is 92 long around -118
 * and so runs from -164 to -72.
 */
const clouds = (air: Air): Svg => ifHigh(air, cloudBank(-118, -176, 92) + cloudBank(132, -192, 70, 0.6));

/**
 * The nearest hill of Common, TownHall and Lookout; a change here recolours all three, in scene
 * and strip alike.
 */
const GREEN = '#86cc66';
/**
 * The board of Campus alone; the other lands with a board give their own colour.
 */
const WOOD = '#d9985a';

/** Two houses in the hills, for windows that belong to everything. */
const Common: Land = {
  // Three hills from pale to full colour, each followed by what stands on it, so that a nearer
  // hill can cover the feet of the further trees. `upon` has to get the same lean as its hill, or
  // the things drift off the curve. Its height is a little less than the hill's: 40 against 42,
  // and with the 3 that `upon` adds, a thing in the middle would stand at -37, 5 below the edge.
  // The sheep at -20 stands lower still and so looks nearer.
  scene: (air) =>
    clouds(air) +
    hill(air, 96, '#5fae9a', 0.35, 0.3) +
    hill(air, 66, '#6fbf7a', 0.62, -0.4) +
    things(
      air,
      upon(air, 62, -0.4),
      [-292, draw.tree('#7cc77a'), 0.62],
      [202, draw.fir('#5fae84'), 0.66],
      [246, draw.fir('#6fb98a'), 0.54],
    ) +
    hill(air, 42, GREEN, 1, 0.16) +
    things(
      air,
      upon(air, 40, 0.16),
      [113, draw.house('#ffe3b0', '#3f8fd0'), 0.86],
      [-89, draw.house('#fff1d8', '#e8663f'), 1.08],
      [-205, draw.tree('#4cb56a'), 0.86],
      [19, draw.bush('#4cab5c'), 0.8],
      [227, draw.tree('#62c060'), 0.8],
    ) +
    ifHigh(air, at(24, -20, draw.sheep(), 0.66)),
  // The same hills made lower, with things on the front one only. The house at -118 needs a
  // picture wider than 328, the tree at 232 one wider than 556, so a narrow strip loses its outer
  // trees first.
  strip: (air) =>
    hill(air, 92, '#5fae9a', 0.3, 0.3) +
    hill(air, 62, '#6fbf7a', 0.6, -0.4) +
    hill(air, 34, GREEN, 1, 0.16) +
    things(
      air,
      upon(air, 32, 0.16),
      [-216, draw.tree('#4cb56a'), 0.82],
      [-118, draw.house('#fff1d8', '#e8663f')],
      [148, draw.house('#ffe3b0', '#3f8fd0'), 0.86],
      [232, draw.tree('#62c060'), 0.76],
      [30, draw.bush('#4cab5c')],
    ),
};

/** The sill of an office window, high above the town. */
const Campus: Land = {
  // The taller, paler town goes behind the lower, stronger one; seed 8 instead of the default 3
  // keeps their houses from lining up. Both have their foot at BOARD, which the board painted next
  // covers. The cup at -4 is lifted by 51 inside its own drawing and must follow the books, as it
  // stands on top of them.
  scene: (air) =>
    clouds(air) +
    town(air, BOARD, 150, '#4f94dc', 0.34) +
    town(air, BOARD, 84, '#3f86d4', 0.55, 8) +
    board(air, WOOD) +
    things(
      air,
      flat(BOARD),
      [-128, draw.plant('#f0795a')],
      [0, draw.books('#3a8fe0', '#ffb93c', '#35b092')],
      [-4, at(0, -51, draw.cup('#f0564f'), 0.62)],
      [124, draw.cup('#ffffff'), 0.96],
      [-232, draw.books('#8a6ae0', '#f0647a')],
      [236, draw.plant('#3aa0e8', '#62c060'), 0.8],
    ),
  // One town and three large things are enough here. They stand at -17, within the light band of
  // the board that runs from -25 to -15.
  strip: (air) =>
    town(air, BOARD, 96, '#4f94dc', 0.34) +
    board(air, WOOD) +
    things(
      air,
      flat(BOARD),
      [-176, draw.plant('#f0795a'), 0.8],
      [10, draw.books('#3a8fe0', '#ffb93c', '#35b092'), 1.3],
      [186, draw.cup('#ffffff', false), 1.3],
    ),
};

const HighStreet: Land = {
  // The town fades to nothing at its foot, so no hard line shows where the hill sinks below -20
  // towards the sides. The middle shop comes after the two smaller ones and overlaps them if they
  // meet.
  scene: (air) =>
    clouds(air) +
    town(air, -20, 150, '#5c9fe0', 0.34, 5) +
    hill(air, 34, '#e6cfae') +
    things(
      air,
      upon(air, 28),
      [-186, draw.shop('#9fd0f2', '#3a8fe0'), 0.78],
      [190, draw.shop('#ffd98a', '#35b092'), 0.78],
      [0, draw.shop('#ffb08a', '#f0425c'), 1.04],
      [-112, draw.tree('#5fbf6a'), 0.8],
      [112, draw.lamp()],
    ) +
    ifHigh(air, at(-104, -8, draw.dog(), 0.62)),
  // Two shops instead of three, set off from the middle to both sides. The hill has neither
  // nearness nor lean given, so it is solid and even, and `upon` leaves out the lean as well.
  strip: (air) =>
    town(air, -16, 90, '#5c9fe0', 0.34, 5) +
    hill(air, 24, '#e6cfae') +
    things(
      air,
      upon(air, 21),
      [-96, draw.shop('#ffb08a', '#f0425c'), 0.72],
      [58, draw.shop('#9fd0f2', '#3a8fe0'), 0.66],
      [-206, draw.tree('#5fbf6a'), 0.84],
      [170, draw.tree('#5fbf6a'), 0.8],
      [240, draw.bush('#4cab5c')],
    ),
};

const Depot: Land = {
  // The crate at 146 is lifted by 52, the number the crate at 132 is made with, so it rests on
  // that one. Each is tested against the width by itself: the lower needs more than 356, the upper
  // more than 384. The upper one can therefore never be left hanging alone; keep its x the larger
  // of the two.
  scene: (air) =>
    clouds(air) +
    hill(air, 92, '#5f9fd0', 0.32, 0.3) +
    hill(air, 34, '#c9d3dc') +
    things(
      air,
      upon(air, 28),
      [-10, draw.warehouse('#4f9be0', '#f0794a')],
      [132, draw.crate(52)],
      [178, draw.crate(40, '#e8b26a')],
      [146, at(0, -52, draw.crate(36, '#f0bf7a'))],
      [-158, draw.tree('#5fbf6a')],
      [-216, draw.tree('#7cc96a'), 0.74],
    ),
  // The crates stand side by side here and none is stacked, which keeps the strip low.
  strip: (air) =>
    hill(air, 84, '#5f9fd0', 0.32, 0.3) +
    hill(air, 24, '#c9d3dc') +
    things(
      air,
      upon(air, 21),
      [-70, draw.warehouse('#4f9be0', '#f0794a'), 0.84],
      [100, draw.crate(66)],
      [172, draw.crate(50, '#e8b26a')],
      [-226, draw.tree('#5fbf6a'), 0.82],
    ),
};

const TownHall: Land = {
  // The hall belongs to `things` and stands on the hill, in front of it, with its foot at -31 in
  // the middle.
  scene: (air) =>
    clouds(air) +
    town(air, -24, 110, '#5c8fd0', 0.3, 4) +
    hill(air, 38, GREEN) +
    things(
      air,
      upon(air, 34),
      [0, draw.hall('#3a8fd0'), 0.87],
      [-152, draw.tree('#4cb56a'), 0.96],
      [154, draw.tree('#5fc06a'), 0.9],
      [-212, draw.tree('#6fc77a'), 0.7],
      [220, draw.bush('#4cab5c')],
    ),
  // Here the hall is painted before the hill, with its foot at -20. The hill reaches 32 in the
  // middle and so hides the lowest 12, which saves height. Moving the hall after the hill would
  // bare its foot.
  strip: (air) =>
    town(air, -16, 84, '#5c8fd0', 0.3, 4) +
    at(0, -20, draw.hall('#3a8fd0'), 0.57) +
    hill(air, 32, GREEN) +
    things(
      air,
      upon(air, 28),
      [-150, draw.tree('#4cb56a'), 0.84],
      [152, draw.tree('#5fc06a'), 0.84],
      [-224, draw.bush('#5fc06a')],
      [226, draw.bush('#4cab5c')],
    ),
};

/** The towers of the exchange rise like a good year. */
const Exchange: Land = {
  // The last number of each tower grows from left to right, 52, 82, 108, 142, and that rise is the
  // whole picture. The towers are 60 apart. In a narrow picture the one at -118 goes first, at a
  // width of 328 or less.
  scene: (air) =>
    clouds(air) +
    town(air, -20, 90, '#5c9fe0', 0.3, 6) +
    hill(air, 34, '#bcd3e6') +
    things(
      air,
      upon(air, 28),
      [-118, draw.tower('#35b092', 52, 52)],
      [-58, draw.tower('#3aa0e8', 52, 82)],
      [2, draw.tower('#6f7fe6', 52, 108)],
      [62, draw.tower('#ffb52e', 56, 142)],
      [146, draw.tree('#5fbf6a')],
      [-196, draw.tree('#5fbf6a'), 0.8],
      [218, draw.bush('#4cab5c')],
    ),
  // The same rise in smaller steps, 36 to 88, with broader towers 80 apart. A hill stands in for
  // the town behind them.
  strip: (air) =>
    hill(air, 84, '#5c9fe0', 0.3, 0.3) +
    hill(air, 26, '#bcd3e6') +
    things(
      air,
      upon(air, 22),
      [-130, draw.tower('#35b092', 68, 36)],
      [-50, draw.tower('#3aa0e8', 68, 53)],
      [30, draw.tower('#6f7fe6', 68, 70)],
      [110, draw.tower('#ffb52e', 68, 88)],
      [206, draw.tree('#5fbf6a'), 0.8],
      [-214, draw.bush('#4cab5c')],
    ),
};

const RocketYard: Land = {
  // Peaks take their place and half width as shares of the picture, unlike the things. At a width
  // of 600 the first one has its middle at -162, runs from -270 to -54 and has its tip at -116,
  // which is 96 above the foot at -20.
  scene: (air) =>
    clouds(air) +
    peaks(air, -20, '#7f8fe0', 0.34, [
      [-0.27, 96, 0.18],
      [0.27, 116, 0.22],
    ]) +
    hill(air, 40, '#a9d08c') +
    things(
      air,
      upon(air, 36),
      [0, draw.rocket('#f0425c'), 0.95],
      [-130, draw.fir('#4fa382'), 0.8],
      [-166, draw.fir('#62b08a'), 0.6],
      [128, draw.bush('#5fbf6a')],
      [206, draw.fir('#4fa382'), 0.7],
    ),
  // The rocket shrinks from 0.95 to 0.56 to fit the strip, while the firs keep nearly their size.
  strip: (air) =>
    peaks(air, -12, '#7f8fe0', 0.34, [
      [-0.2, 84, 0.18],
      [0.22, 92, 0.2],
    ]) +
    hill(air, 28, '#a9d08c') +
    things(
      air,
      upon(air, 24),
      [0, draw.rocket('#f0425c'), 0.56],
      [-150, draw.fir('#4fa382'), 0.78],
      [-196, draw.fir('#62b08a'), 0.6],
      [110, draw.bush('#5fbf6a'), 1.1],
      [212, draw.fir('#4fa382'), 0.7],
    ),
};

const Lookout: Land = {
  // The balloons are placed with `at`, so they are not tested against the width and stay in a
  // narrow picture. They come after both hills and hang in front of them.
  scene: (air) =>
    peaks(air, -30, '#6a9fd8', 0.42, [
      [-0.23, 100, 0.2],
      [0.05, 76, 0.17],
      [0.3, 110, 0.22],
    ]) +
    hill(air, 62, '#6fc79a', 0.6, 0.4) +
    hill(air, 38, GREEN, 1, -0.3) +
    at(-70, -42, draw.balloon('#f0425c', '#ffd97a'), 0.92) +
    at(86, -66, draw.balloon('#3aa0e8', '#ffffff'), 0.6) +
    things(
      air,
      upon(air, 34, -0.3),
      [-176, draw.fir('#3f9d66'), 0.8],
      [150, draw.fir('#4fae62'), 0.86],
      [186, draw.fir('#5fb872'), 0.6],
      [20, draw.bush('#58bd5c')],
    ),
  // The one balloon comes before the hill, so its lower part sinks behind it: in a picture 600
  // wide the hill's edge at x 76 is at about -27, while the balloon is set at -10.
  strip: (air) =>
    peaks(air, -16, '#6a9fd8', 0.42, [
      [-0.24, 86, 0.16],
      [0.02, 64, 0.13],
      [0.25, 92, 0.17],
    ]) +
    at(76, -10, draw.balloon('#f0425c', '#ffd97a'), 0.7) +
    hill(air, 34, GREEN, 1, -0.3) +
    things(
      air,
      upon(air, 30, -0.3),
      [-190, draw.fir('#3f9d66'), 0.76],
      [-146, draw.fir('#5fb872'), 0.58],
      [-40, draw.bush('#58bd5c'), 1.1],
      [222, draw.bush('#58bd5c')],
    ),
};

/** A new quarter goes up. */
const Site: Land = {
  // The crane follows the shell in the list and so passes in front where the two meet.
  scene: (air) =>
    clouds(air) +
    hill(air, 92, '#5fb894', 0.36, 0.3) +
    hill(air, 38, '#e6c890', 1, 0.1) +
    things(
      air,
      upon(air, 34, 0.1),
      [-16, draw.shell(), 0.96],
      [102, draw.crane('#ffbb2a'), 0.9],
      [-150, draw.house('#fff1d8', '#e8663f'), 0.86],
      [-232, draw.tree('#5fbf6a'), 0.8],
      [204, draw.tree('#4cb56a'), 0.86],
    ),
  // The crane is painted ahead of the front hill with its foot at 2, just below the picture's
  // edge, so that the hill hides its base. Without that order it would stand in front of the
  // ground.
  strip: (air) =>
    hill(air, 84, '#5fb894', 0.36, 0.3) +
    at(112, 2, draw.crane('#ffbb2a'), 0.7) +
    hill(air, 28, '#e6c890', 1, 0.1) +
    things(
      air,
      upon(air, 25, 0.1),
      [-106, draw.house('#fff1d8', '#e8663f')],
      [-206, draw.tree('#4cb56a'), 0.84],
      [204, draw.tree('#5fbf6a'), 0.78],
      [10, draw.bush('#5fbf6a')],
    ),
};

const LunchGarden: Land = {
  // Parasol, table and the cup with the cake share x 110, so they get the same footing and are
  // kept or dropped together, at any width up to 312. Their order matters: the table covers the
  // parasol's lower part, and what is served comes last to lie on top. A change of x has to be
  // made in all three.
  scene: (air) =>
    clouds(air) +
    hill(air, 92, '#5fb894', 0.34, 0.3) +
    hill(air, 64, '#7ac98a', 0.62, -0.3) +
    things(air, upon(air, 60, -0.3), [-190, draw.tree('#8ad08c'), 0.66], [206, draw.tree('#8ad08c'), 0.6]) +
    hill(air, 40, '#93d66e') +
    things(
      air,
      upon(air, 36),
      [-110, draw.tree('#4cb56a'), 1.3],
      [110, draw.parasol('#f0564f')],
      [110, draw.picnicTable()],
      [110, at(-22, -43, draw.cup('#ffffff', false), 0.4) + at(20, -43, draw.cake('#f78fae', 1), 0.4)],
      [-20, draw.bench(), 1.1],
      [-214, draw.bush('#4cab5c')],
      [228, draw.bush('#4cab5c')],
    ) +
    ifHigh(air, at(38, -20, draw.dog(), 0.62)),
  // The table is left out and the bench takes the middle. All things stand on the front hill,
  // which alone is solid; the two behind fade out at their foot.
  strip: (air) =>
    hill(air, 88, '#5fb894', 0.34, 0.3) +
    hill(air, 58, '#7ac98a', 0.62, -0.3) +
    hill(air, 30, '#93d66e') +
    things(
      air,
      upon(air, 26),
      [-126, draw.tree('#4cb56a'), 0.88],
      [0, draw.bench(), 1.3],
      [138, draw.bush('#4cab5c'), 1.3],
      [214, draw.tree('#5fc06a'), 0.76],
      [-214, draw.bush('#5fc06a')],
    ),
};

const Harbour: Land = {
  // Water is level, so the boats use `flat` and not `upon`. Their footing at -30 lies between the
  // lower edge and the sea's top at -48, which puts them in the water. The freighter is set by
  // `at` and remains when the lighthouse, which needs a width above 532, is dropped.
  scene: (air) =>
    clouds(air) +
    hill(air, 92, '#4fa8b8', 0.36, 0.4) +
    sea(air, 48, '#38b4d0') +
    at(10, -20, draw.freighter(), 0.98) +
    things(air, flat(-30), [220, draw.lighthouse(), 0.94], [-204, draw.sailboat('#f0794a'), 0.9]) +
    ifHigh(air, at(-172, -24, draw.gull(), 0.8)),
  // The sea is only 38 high here, so the footing moves down to -14 to keep the boats well inside
  // it.
  strip: (air) =>
    hill(air, 84, '#4fa8b8', 0.36, 0.4) +
    sea(air, 38, '#38b4d0') +
    things(
      air,
      flat(-14),
      [-150, draw.sailboat('#f0794a'), 1.24],
      [34, draw.sailboat('#3a8fe0'), 0.8],
      [196, draw.lighthouse(), 0.72],
    ),
};

const Castle: Land = {
  // The castle comes after the front hill and stands on it with its foot at -35, in the open.
  scene: (air) =>
    clouds(air) +
    hill(air, 104, '#8a7ad0', 0.34, 0.3) +
    hill(air, 66, '#8a8ad0', 0.5, -0.3) +
    hill(air, 42, '#9fd48a') +
    things(
      air,
      upon(air, 38),
      [0, draw.castle('#ddd2f4', '#8a5fd0', '#f0647a'), 0.86],
      [-160, draw.fir('#4f9a8a'), 0.9],
      [-196, draw.fir('#62a894'), 0.64],
      [162, draw.fir('#4f9a8a'), 0.8],
      [222, draw.bush('#62b07a')],
    ),
  // The castle is painted before the hill with its foot at -25; the hill's top at -34 hides the
  // lowest 9 in the middle, so the large building fits a low strip.
  strip: (air) =>
    hill(air, 90, '#8a7ad0', 0.34, 0.3) +
    at(0, -25, draw.castle('#ddd2f4', '#8a5fd0', '#f0647a'), 0.54) +
    hill(air, 34, '#9fd48a') +
    things(
      air,
      upon(air, 30),
      [-150, draw.fir('#4f9a8a'), 0.74],
      [-194, draw.fir('#62a894'), 0.56],
      [154, draw.fir('#4f9a8a'), 0.7],
      [224, draw.bush('#62b07a')],
    ),
};

const Pass: Land = {
  // Peaks cover each other in the order of the list, so the tallest, near the middle, comes last.
  // It spans -0.23 to 0.27 of the width and overlaps both neighbours, which would cut into it if
  // they were listed later.
  scene: (air) =>
    peaks(air, -30, '#7f78d0', 0.5, [
      [-0.27, 116, 0.22],
      [0.29, 106, 0.22],
      [0.02, 150, 0.25],
    ]) +
    hill(air, 42, '#a4d88a', 1, 0.2) +
    things(
      air,
      upon(air, 38, 0.2),
      [-74, draw.tent('#f0794a')],
      [70, draw.tent('#8a5fd0'), 0.76],
      [-168, draw.fir('#3f8f7a'), 0.9],
      [148, draw.fir('#3f8f7a')],
      [184, draw.fir('#5aa68c'), 0.7],
    ),
  // The order of the peaks is kept, with the middle one last again. Of the two tents only one is
  // left, at -86.
  strip: (air) =>
    peaks(air, -14, '#7f78d0', 0.5, [
      [-0.24, 80, 0.16],
      [0.24, 76, 0.17],
      [0.02, 104, 0.2],
    ]) +
    hill(air, 32, '#a4d88a', 1, 0.2) +
    things(
      air,
      upon(air, 28, 0.2),
      [-86, draw.tent('#f0794a'), 0.84],
      [130, draw.fir('#3f8f7a'), 0.76],
      [176, draw.fir('#5aa68c'), 0.6],
      [-206, draw.fir('#5aa68c'), 0.66],
    ),
};

const Campfire: Land = {
  // The firs stand far down the back hill, on a curve of 60 under a hill of 110, and the near hill
  // is painted after them. At a width of 600 the fir at 160 has its foot at about -48, just above
  // the near hill's edge at -37.
  scene: (air) =>
    hill(air, 110, '#7a6ac8', 0.4, 0.3) +
    things(
      air,
      upon(air, 60),
      [-190, draw.fir('#8a82d0'), 0.9],
      [-150, draw.fir('#7a74c8')],
      [160, draw.fir('#7a74c8')],
      [200, draw.fir('#8a82d0'), 0.8],
    ) +
    hill(air, 44, '#8f86d8') +
    things(air, upon(air, 38), [-104, draw.tent('#f0794a')], [112, draw.tent('#3fa3c8'), 0.84], [6, draw.bonfire()]),
  // The firs' curve of 34 brings their feet close to the edge of the near hill, so they seem to
  // grow from behind it. All four are gone at a width of 406 or less, while tent and fire remain.
  strip: (air) =>
    hill(air, 96, '#7a6ac8', 0.4, 0.3) +
    things(
      air,
      upon(air, 34),
      [-226, draw.fir('#8a82d0'), 0.62],
      [-186, draw.fir('#7a74c8'), 0.74],
      [180, draw.fir('#7a74c8'), 0.74],
      [222, draw.fir('#8a82d0'), 0.62],
    ) +
    hill(air, 30, '#8f86d8') +
    things(air, upon(air, 26), [-88, draw.tent('#f0794a'), 0.84], [66, draw.bonfire(), 0.86]),
};

const Stadium: Land = {
  // The floodlights stand between the back and the middle hill. Their feet at -14 are covered by
  // the front hill, which at x 150 in a picture 600 wide reaches about 33. The cup comes last and
  // has nothing in front of it.
  scene: (air) =>
    hill(air, 88, '#6f62c0', 0.4) +
    things(air, flat(-14), [-150, draw.floodlight(), 0.92], [150, draw.floodlight(), 0.92]) +
    hill(air, 58, '#7a6ad0', 0.66) +
    hill(air, 38, '#7fcf72') +
    things(air, upon(air, 34), [0, draw.cupOfHonour(), 1.12]),
  // The floodlights' footing of 4 lies below the picture's lower edge; it shortens what is seen of
  // them, and the hills painted later hide the rest of the base.
  strip: (air) =>
    hill(air, 76, '#6f62c0', 0.4) +
    things(air, flat(4), [-180, draw.floodlight(), 0.72], [180, draw.floodlight(), 0.72]) +
    hill(air, 50, '#7a6ad0', 0.66) +
    hill(air, 28, '#7fcf72') +
    things(air, upon(air, 24), [0, draw.cupOfHonour(), 0.84]),
};

const Airships: Land = {
  // There is no ground here, so nothing goes through `things` or depends on the width to be shown.
  // The first two cloud banks run from -195 to 15 and from 4 to 204. The third, from -100 to 120
  // and at full strength, covers the place where they meet and must stay last.
  scene: (air) =>
    peaks(air, -16, '#7a68cc', 0.4, [
      [-0.26, 96, 0.2],
      [0.25, 106, 0.22],
    ]) +
    at(-20, -70, draw.airship('#f0425c'), 0.96) +
    at(130, -110, draw.airship('#3aa0e8'), 0.42) +
    cloudBank(-90, 0, 210, 0.8) +
    cloudBank(104, 0, 200, 0.8) +
    cloudBank(10, 2, 220, 1),
  // Two banks only, with a gap from -121 to 1 between them, where the peaks stay open to view
  // below the large airship.
  strip: (air) =>
    peaks(air, -4, '#7a68cc', 0.4, [
      [-0.26, 70, 0.16],
      [0.26, 80, 0.18],
    ]) +
    at(-50, -20, draw.airship('#f0425c'), 0.84) +
    at(186, -46, draw.airship('#3aa0e8'), 0.4) +
    cloudBank(-206, 0, 170, 0.9) +
    cloudBank(96, 0, 190, 0.9),
};

const Cafe: Land = {
  // The town's foot is at BOARD, so the board painted after it closes the lower edge. The outer
  // vase and cup need widths above 564 and 552 and are the first to go.
  scene: (air) =>
    clouds(air) +
    town(air, BOARD, 130, '#e8806f', 0.26, 5) +
    board(air, '#c9785a') +
    things(
      air,
      flat(BOARD),
      [0, draw.cake('#f78fae'), 1.02],
      [-122, draw.cup('#ffffff'), 1.06],
      [122, draw.vase('#3aa0e8', '#f0647a')],
      [-236, draw.vase('#ffb52e', '#f0647a'), 0.8],
      [230, draw.cup('#f0795a'), 0.8],
    ),
  // Three things spread evenly, 160 to each side of the cake. Both outer ones have the same
  // distance, so they vanish together and the strip stays balanced.
  strip: (air) =>
    town(air, BOARD, 92, '#e8806f', 0.26, 5) +
    board(air, '#c9785a') +
    things(
      air,
      flat(BOARD),
      [-160, draw.cup('#ffffff', false), 1.4],
      [0, draw.cake('#f78fae', 2), 1.02],
      [160, draw.vase('#3aa0e8', '#f0647a'), 0.84],
    ),
};

const Promenade: Land = {
  // The beach is a hill painted over the sea, so the boats have to float above its edge and below
  // the sea's top at -62. At -44 they do: in a picture 600 wide the beach at x 70 reaches about
  // 37. A higher beach would swallow their hulls.
  scene: (air) =>
    clouds(air) +
    hill(air, 88, '#e88a9a', 0.3, 0.4) +
    sea(air, 62, '#5fc0d8') +
    things(air, flat(-44), [70, draw.sailboat('#f0564f'), 0.86], [-34, draw.sailboat('#3a8fe0'), 0.5]) +
    hill(air, 34, '#f5d9a4', 1, 0.2) +
    things(
      air,
      upon(air, 30, 0.2),
      [-150, draw.palm(), 1.1],
      [-76, draw.bench(), 1.05],
      [140, draw.palm(), 0.96],
      [228, draw.palm(), 0.74],
    ) +
    ifHigh(air, at(34, -26, draw.gull(), 0.8)),
  // The margin is smaller here: the boat is at -28 and the beach under it, at a width of 600,
  // reaches about 26.
  strip: (air) =>
    hill(air, 84, '#e88a9a', 0.3, 0.4) +
    sea(air, 54, '#5fc0d8') +
    things(air, flat(-28), [70, draw.sailboat('#f0564f')]) +
    hill(air, 24, '#f5d9a4', 1, 0.2) +
    things(air, upon(air, 21, 0.2), [-190, draw.palm(), 0.7], [-92, draw.bench(), 1.2], [204, draw.palm(), 0.66]),
};

const Terrace: Land = {
  // The pairs at 116 and 220 mirror each other in place, colour and size. As the width test uses
  // the distance alone, a pair is shown whole or not at all: the vases above 324, the cups above
  // 532.
  scene: (air) =>
    clouds(air) +
    hill(air, 90, '#d8708a', 0.28, 0.3) +
    board(air, '#b0566e') +
    things(
      air,
      flat(BOARD),
      [0, draw.cake('#f0647a'), 1.16],
      [-116, draw.vase('#ffc53d', '#f0425c'), 1.08],
      [116, draw.vase('#ffc53d', '#f0425c'), 1.08],
      [-220, draw.cup('#ffffff'), 0.84],
      [220, draw.cup('#ffffff'), 0.84],
    ),
  // Only the vases are left beside the cake, again as an equal pair.
  strip: (air) =>
    hill(air, 90, '#d8708a', 0.28, 0.3) +
    board(air, '#b0566e') +
    things(
      air,
      flat(BOARD),
      [0, draw.cake('#f0647a', 2), 1.02],
      [-150, draw.vase('#ffc53d', '#f0425c'), 0.84],
      [150, draw.vase('#ffc53d', '#f0425c'), 0.84],
    ),
};

const TeaGarden: Land = {
  // The board comes after both hills and covers their feet, so the garden looks as if seen across
  // a table.
  scene: (air) =>
    clouds(air) +
    hill(air, 92, '#e08a9a', 0.28, 0.3) +
    hill(air, 60, '#8ac89a', 0.5, -0.3) +
    board(air, '#c9785a') +
    things(
      air,
      flat(BOARD),
      [-10, draw.teapot('#3fb3a0'), 1.2],
      [96, draw.cup('#ffffff'), 0.7],
      [-124, draw.vase('#ffffff', '#f78fae'), 1.04],
      [172, draw.cup('#ffffff'), 0.7],
      [-232, draw.plant('#f0795a'), 0.8],
    ),
  // The teapot keeps its size of 1.2 while its neighbours change, and one cup takes the place of
  // two.
  strip: (air) =>
    hill(air, 90, '#e08a9a', 0.28, 0.3) +
    hill(air, 60, '#8ac89a', 0.5, -0.3) +
    board(air, '#c9785a') +
    things(
      air,
      flat(BOARD),
      [-10, draw.teapot('#3fb3a0'), 1.2],
      [128, draw.cup('#ffffff', false), 0.96],
      [-168, draw.vase('#ffffff', '#f78fae'), 0.84],
    ),
};

const Funfair: Land = {
  // The wheel is put into a group with an opacity of 0.8 so that it pales as a whole; set on its
  // parts, each would show through the next. It comes before the front hill, which hides its foot:
  // at x 112 and a width of 600 the hill reaches about 38, the wheel's foot is at -30.
  scene: (air) =>
    clouds(air) +
    hill(air, 84, '#f0a04a', 0.3, 0.3) +
    things(air, flat(-30), [
      112,
      group(draw.bigWheel('#f7b266', ['#f7907a', '#8ac8e8', '#ffcf6a']), undefined, { opacity: 0.8 }),
    ]) +
    hill(air, 40, '#a9d070') +
    things(
      air,
      upon(air, 36),
      [-36, draw.marquee('#f0425c')],
      [-160, draw.tree('#62b860'), 0.9],
      [186, draw.bush('#62b860')],
      [-232, draw.bush('#62b860')],
    ),
  // Two marquees replace the wheel. Both are painted before the hill, so their lower edges at -8
  // and -10 sink behind it.
  strip: (air) =>
    hill(air, 84, '#f0a04a', 0.3, 0.3) +
    at(-76, -8, draw.marquee('#f0425c'), 0.7) +
    at(84, -10, draw.marquee('#3aa0e8'), 0.56) +
    hill(air, 26, '#a9d070') +
    things(
      air,
      upon(air, 22),
      [-204, draw.tree('#62b860'), 0.8],
      [196, draw.tree('#62b860'), 0.76],
      [6, draw.bush('#62b860'), 0.8],
    ),
};

const Fireworks: Land = {
  // The bursts come between the two hills, so that roofs and trees stand in front of them. The
  // middle one is the largest and is painted after the others. They are set by `at` and remain at
  // any width, even when the houses are dropped.
  scene: (air) =>
    hill(air, 84, '#e0785a', 0.3, 0.3) +
    at(-124, -128, draw.burst('#8a5fe0'), 0.9) +
    at(128, -122, draw.burst('#2fa3d8'), 0.84) +
    at(2, -126, draw.burst('#f0425c'), 1.2) +
    hill(air, 36, '#9a6fb4') +
    things(
      air,
      upon(air, 32),
      [-118, draw.house('#b08ad8', '#6a4aa8'), 0.84],
      [106, draw.house('#c890c0', '#8a4a88'), 0.8],
      [-196, draw.tree('#8a78c8'), 0.74],
      [-30, draw.bush('#8a78c8')],
      [186, draw.tree('#8a78c8'), 0.7],
      [30, draw.bush('#9a84d0'), 0.8],
    ),
  // The outer bursts at 210 are not tested against the width either, so in a narrow strip they run
  // past the edge instead of vanishing.
  strip: (air) =>
    hill(air, 76, '#e0785a', 0.3, 0.3) +
    at(-6, -78, draw.burst('#f0425c'), 0.86) +
    at(-210, -72, draw.burst('#2fa3d8'), 0.6) +
    at(210, -74, draw.burst('#8a5fe0'), 0.64) +
    hill(air, 28, '#9a6fb4') +
    things(
      air,
      upon(air, 24),
      [-104, draw.house('#b08ad8', '#6a4aa8'), 0.78],
      [106, draw.house('#c890c0', '#8a4a88'), 0.74],
      [-180, draw.bush('#8a78c8')],
      [184, draw.bush('#8a78c8')],
    ),
};

const Lanterns: Land = {
  // The lanterns are added after the gate so that they hang in front of it. Their -62 counts from
  // the picture's lower edge, not from the ground: the gate's foot is at -31, so they are set 31
  // above it. If the hill's height changes, this number has to follow.
  scene: (air) =>
    hill(air, 92, '#e8905a', 0.3, 0.3) +
    hill(air, 38, '#f0c078') +
    things(
      air,
      upon(air, 34),
      [0, draw.gate('#e2485a')],
      [-152, draw.tree('#f78fae')],
      [154, draw.tree('#f78fae'), 0.9],
    ) +
    [-36, 36].map((x) => at(x, -62, draw.lantern('#f0425c'), 0.8)).join(''),
  // Here the lanterns go through `things` and move with the ground. The inner lift of 44 is scaled
  // along by 0.6, which leaves about 26 above the footing. Their x of 25 is close to the scene's
  // 36 times the gate's size of 0.7.
  strip: (air) =>
    hill(air, 84, '#e8905a', 0.3, 0.3) +
    hill(air, 28, '#f0c078') +
    things(
      air,
      upon(air, 25),
      [0, draw.gate('#e2485a'), 0.7],
      [-25, at(0, -44, draw.lantern('#f0425c')), 0.6],
      [25, at(0, -44, draw.lantern('#f0425c')), 0.6],
      [-146, draw.tree('#f78fae'), 0.84],
      [148, draw.tree('#f78fae'), 0.8],
    ),
};

const WinterFair: Land = {
  // The front hill is nearly white and solid, so the pale foot of the peaks ends behind it. This
  // is the one land that gives `fir` its second argument and `house` a third colour.
  scene: (air) =>
    peaks(air, -24, '#e08a86', 0.34, [
      [-0.25, 96, 0.2],
      [0.27, 112, 0.22],
    ]) +
    hill(air, 42, '#eef6ff', 1, 0.2) +
    things(
      air,
      upon(air, 38, 0.2),
      [-116, draw.house('#e09a5a', '#f4f9ff', '#b5483f'), 1],
      [96, draw.fir('#3f9d78', true), 1.12],
      [142, draw.fir('#4fae88', true), 0.8],
      [-190, draw.fir('#4fae88', true), 0.8],
      [8, draw.snowman(), 0.84],
    ),
  // The snowman moves from 8 to 20, clear of the house at -110, and everything stands on a curve
  // of 26 under a hill of 30 with the same lean of 0.2.
  strip: (air) =>
    peaks(air, -10, '#e08a86', 0.34, [
      [-0.24, 76, 0.16],
      [0.24, 84, 0.18],
    ]) +
    hill(air, 30, '#eef6ff', 1, 0.2) +
    things(
      air,
      upon(air, 26, 0.2),
      [-110, draw.house('#e09a5a', '#f4f9ff', '#b5483f'), 0.96],
      [20, draw.snowman(), 0.64],
      [130, draw.fir('#3f9d78', true), 0.78],
      [178, draw.fir('#4fae88', true), 0.62],
    ),
};

/**
 * The only way to the lands from outside, since none of them is exported by itself; a new one has
 * to be entered here. No type is written on it, so TypeScript keeps the exact names as keys and a
 * misspelt one is an error.
 */
export const lands = {
  Common,
  Campus,
  HighStreet,
  Depot,
  TownHall,
  Exchange,
  RocketYard,
  Lookout,
  Site,
  LunchGarden,
  Harbour,
  Castle,
  Pass,
  Campfire,
  Stadium,
  Airships,
  Cafe,
  Promenade,
  Terrace,
  TeaGarden,
  Funfair,
  Fireworks,
  Lanterns,
  WinterFair,
};
