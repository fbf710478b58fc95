/*
 * Composes small landscapes, each a pair of functions that turn the measures and colours of a
 * picture into one string: scene for large pictures, strip for low ones. The usual order is sky,
 * then hills, peaks or a town, then the land, water or table that hides their feet, and then the
 * things upon it, placed by their distance from the middle. How thick and deep the land is depends
 * on the picture's height, with a step at 150, and not on which of the two functions is called.
 */
import { at, type Svg } from '../../paint/svg.ts';
import { cloud, hills, isle, paving, peaks, sky, sprinkled, table, town, upon, water, type Air } from './ground.ts';
import * as draw from './objects.ts';

/** One thing, or a few, that tell at a glance whose page it is. No crowds: what is tiny only looks busy. */
export interface Land {
  /** Where there is room for large things. */
  scene: (air: Air) => Svg;
  /** A calm strip. */
  strip: (air: Air) => Svg;
}

/**
 * The drawing needs its foot on its own origin, since that point is set on the ground. near is a
 * share of the land's half depth: 0.5 moves a thing 10.5 units down in a high picture, where that
 * is 21, and 6.5 in one below 150, where it is 13. Negative values move it back.
 */
type Thing = readonly [x: number, thing: Svg, size?: number, near?: number];

/** In a wide picture that is no higher than its things, they stand a little smaller. */
const sizeIn = ({ wide, high }: Air): number => (wide > 500 && high > 150 ? 0.87 : 1);

/** Things on the ground, the furthest first. Those for which the picture is too narrow are left out. */
const things = (air: Air, ...all: Thing[]): Svg =>
  all
    .map(([x, thing, size = 1, near = 0]) =>
      Math.abs(x) < air.wide / 2 - 46 ? at(x, upon(air, near)(x), thing, size * sizeIn(air)) : '',
    )
    .join('');

/** In the middle of a high picture, and further to the sides of a wide one. */
const clouds = (air: Air): Svg =>
  air.wide < 500 ? cloud(-130, -168, 84) + cloud(136, -186, 66) : cloud(-246, -136, 84) + cloud(240, -150, 70);

const [GREEN, LEAF, SOIL] = ['#7ccb45', '#3fae4f', '#b5713f'];
/**
 * For streets: the surface ends flush with the edge, without the fringe that grass gets.
 */
const PAVED = { hangs: false, side: '#7d8fa8' };
const FLOWERS = ['#ffffff', '#ffd23a', '#ff7a9c'];

/**
 * The flowers go straight onto the land, so things placed afterwards cover them. Lands that call
 * isle themselves have no flowers.
 */
const meadow = (air: Air, colour = GREEN): Svg => isle(air, colour, { side: SOIL }) + sprinkled(air, FLOWERS);

/** Two houses in the hills, for windows that belong to everything. */
const Common: Land = {
  // Hills and things are left out by different rules, each item by itself. A hill must end 18
  // units before the side, so the one at -250 with half width 60 needs a picture wider than 656. A
  // thing needs only its middle 46 units inside, so the tree at -256 appears above 604. List order
  // is painting order: the sheep, nearest at 0.8, has to come last.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#4fae6a', [-250, 60, 50], [-70, 110, 78], [90, 100, 60], [236, 66, 56]) +
    meadow(air) +
    things(
      air,
      [112, draw.house('#ffe3b0', '#2f86e0'), 1.16, -0.4],
      [-150, draw.tree(LEAF), 1.14, -0.3],
      [-60, draw.house('#fff1d8', '#f0562f'), 1.5],
      [-256, draw.tree('#5cc04f'), 1.04],
      [236, draw.tree(LEAF), 1.1],
      [38, draw.sheep(), 0.7, 0.8],
    ),
  // In a picture below 150 the sheep's 0.3 is a share of 13 and puts it only 4 units before the
  // houses.
  strip: (air) =>
    sky(air) +
    hills(air, '#4fae6a', [-200, 84, 42], [0, 130, 54], [200, 84, 40]) +
    meadow(air) +
    things(
      air,
      [-216, draw.tree(LEAF), 0.86],
      [-112, draw.house('#fff1d8', '#f0562f'), 0.76],
      [120, draw.house('#ffe3b0', '#2f86e0'), 0.76],
      [222, draw.tree('#5cc04f'), 0.84],
      [8, draw.sheep(), 0.76, 0.3],
    ),
};

/** The desk at an office window, high above the town. */
const Campus: Land = {
  // The table's upper side reaches from 14 above the line of the land to 12 below it, so a
  // nearness of 0 stands on it. The red cup is lifted by 51 inside its own drawing and then scaled
  // like the books, to 66 at 1.3, so it stays on the pile when a wide picture makes both smaller.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    town(air, air.wide < 500 ? 150 : 116, '#5aa6ee') +
    table(air, '#d98b45') +
    things(
      air,
      [-134, draw.plant('#ff6f4a'), 1.12],
      [-6, draw.books('#2f86e8', '#ffb52e', '#2fb08a'), 1.3],
      [-8, at(0, -51, draw.cup('#f0425c'), 0.72), 1.3],
      [130, draw.cup('#ffffff'), 1.3],
      [-246, draw.books('#8a5fe0', '#f0567a'), 1.16],
      [246, draw.plant('#2f9ae8', '#5cc04f'), 1.04],
    ),
  // The 74 is a ceiling for the houses in the middle; at the ends of the row it has fallen to 0.3
  // of that, about 22.
  strip: (air) =>
    sky(air) +
    town(air, 74, '#5aa6ee') +
    table(air, '#d98b45') +
    things(
      air,
      [-190, draw.plant('#ff6f4a'), 0.72],
      [0, draw.books('#2f86e8', '#ffb52e', '#2fb08a'), 1.4],
      [190, draw.cup('#ffffff', false), 1.4],
    ),
};

const HighStreet: Land = {
  // The outer shops come first and are set back, so the middle one is painted over them where they
  // meet. They need a picture wider than 504; up to there it is the only shop. The 5 replaces the
  // town's default seed of 3.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    town(air, 110, '#5aa6ee', 5) +
    isle(air, '#f2d9a8', PAVED) +
    things(
      air,
      [-206, draw.shop('#8fd0ff', '#2f86e8'), 0.9, -0.3],
      [206, draw.shop('#ffd470', '#2fb08a'), 0.9, -0.3],
      [0, draw.shop('#ffab7a', '#f0324c'), 1.14],
      [-142, draw.tree(LEAF), 1.04, 0.1],
      [136, draw.lamp(), 1.16, 0.1],
      [-88, draw.dog(), 0.76, 0.6],
    ),
  strip: (air) =>
    sky(air) +
    isle(air, '#f2d9a8', PAVED) +
    things(
      air,
      [-112, draw.shop('#ffab7a', '#f0324c'), 0.7],
      [56, draw.shop('#8fd0ff', '#2f86e8'), 0.7],
      [-226, draw.tree(LEAF), 0.84],
      [206, draw.tree('#5cc04f'), 0.84],
      [146, draw.dog(), 0.66, 0.4],
    ),
};

const Depot: Land = {
  // The paving must follow the land, which would otherwise cover it, and at 0.84 of the half width
  // it leaves a rim of grass. The crate of 44 that is lifted by 61 comes after the one of 62 on
  // which it rests.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#4fae6a', [-236, 70, 60], [232, 72, 64]) +
    isle(air, GREEN, { side: SOIL }) +
    paving(air, '#dfe6f0') +
    things(
      air,
      [-236, draw.tree(LEAF), 1.1],
      [-34, draw.warehouse('#2f86e8', '#ff7a2e'), 1.12, -0.2],
      [232, draw.tree('#5cc04f'), 1.06],
      [152, draw.crate(62), 1, 0.1],
      [148, at(0, -61, draw.crate(44, '#f5c06a'))],
      [104, draw.crate(44, '#eaa95a'), 1, 0.5],
      [-158, draw.dog(), 0.7, 0.6],
    ),
  strip: (air) =>
    sky(air) +
    isle(air, GREEN, { side: SOIL }) +
    paving(air, '#dfe6f0') +
    things(
      air,
      [-238, draw.tree(LEAF), 0.82],
      [-74, draw.warehouse('#2f86e8', '#ff7a2e'), 0.82],
      [96, draw.crate(66)],
      [166, draw.crate(50, '#f5c06a')],
      [238, draw.tree('#5cc04f'), 0.78],
    ),
};

const TownHall: Land = {
  // The hall comes first so that the nearer trees can overlap its ends. The outer trees need a
  // picture wider than about 580 and the hills one above 636.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#4fae6a', [-220, 80, 66], [220, 80, 66]) +
    meadow(air) +
    things(
      air,
      [0, draw.hall('#2f86e8'), 0.9],
      [-156, draw.tree(LEAF), 1.06, 0.1],
      [158, draw.tree(LEAF), 1.06, 0.1],
      [-244, draw.tree('#5cc04f'), 1],
      [246, draw.tree('#5cc04f'), 1],
    ),
  strip: (air) =>
    sky(air) +
    hills(air, '#4fae6a', [-190, 90, 44], [190, 90, 44]) +
    meadow(air) +
    things(
      air,
      [0, draw.hall('#2f86e8'), 0.52],
      [-122, draw.tree(LEAF), 0.84],
      [124, draw.tree(LEAF), 0.84],
      [-216, draw.bush('#5cc04f'), 1.2],
      [218, draw.bush('#5cc04f'), 1.2],
    ),
};

/** The towers of the exchange rise like a good year. */
const Exchange: Land = {
  // The last number given to the towers grows from left to right, 54, 84, 112, 144, and makes the
  // rise. The growth is drawn only below a width of 500; otherwise an empty drawing holds its
  // place in the list and paints nothing.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    isle(air, GREEN, { side: SOIL }) +
    paving(air, '#dfe6f0') +
    things(
      air,
      [-132, draw.tower('#22b085', 72, 54)],
      [-54, draw.tower('#2f9af0', 72, 84)],
      [24, draw.tower('#6a6ff0', 72, 112)],
      [104, draw.tower('#ffae1e', 76, 144)],
      [-14, air.wide < 500 ? draw.growth() : ''],
      [168, draw.bush(LEAF), 0.9, 0.4],
      [-230, draw.tree(LEAF), 1.08],
      [232, draw.tree('#5cc04f'), 1.08],
    ),
  // The towers get smaller numbers here, 34 to 88, in place of a scale on the finished drawing.
  strip: (air) =>
    sky(air) +
    isle(air, GREEN, { side: SOIL }) +
    paving(air, '#dfe6f0') +
    things(
      air,
      [-130, draw.tower('#22b085', 76, 34)],
      [-46, draw.tower('#2f9af0', 76, 52)],
      [38, draw.tower('#6a6ff0', 76, 70)],
      [122, draw.tower('#ffae1e', 78, 88)],
      [220, draw.tree(LEAF), 0.84],
      [-222, draw.tree('#5cc04f'), 0.84],
    ),
};

const RocketYard: Land = {
  // Peaks are placed in shares of the width, so they spread with the picture and are not left out:
  // at 600, -0.25 and 0.18 mean a middle at -150 and a half width of 108. Their height stays in
  // units. The land must follow, as its far edge, near -59, hides their feet near -49.
  scene: (air) =>
    sky(air) +
    peaks(air, '#7a9af0', [
      [-0.25, 100, 0.18],
      [0.26, 118, 0.2],
    ]) +
    meadow(air) +
    things(
      air,
      [0, draw.rocket('#f0324c'), 0.92],
      [-146, draw.fir('#2f9f6a'), 1.1],
      [-98, draw.fir('#46b478'), 0.76, 0.4],
      [140, draw.fir('#2f9f6a'), 1],
      [84, draw.bush('#5cc04f'), 1, 0.4],
      [232, draw.fir('#46b478'), 1.06],
      [-240, draw.fir('#46b478'), 1],
    ),
  strip: (air) =>
    sky(air) +
    peaks(air, '#7a9af0', [
      [-0.22, 70, 0.15],
      [0.22, 78, 0.16],
    ]) +
    meadow(air) +
    things(
      air,
      [0, draw.rocket('#f0324c'), 0.56],
      [-160, draw.fir('#2f9f6a'), 0.78],
      [-212, draw.fir('#46b478'), 0.62],
      [104, draw.bush('#5cc04f'), 1.1],
      [206, draw.fir('#2f9f6a'), 0.76],
    ),
};

const Lookout: Land = {
  // The balloons are placed with at and not by things, so no width leaves them out and the common
  // reduction for wide pictures does not reach them; the first has its own 0.86 for that. They
  // rise with the picture: at a height of 200 they float at -46 and -78. The firs come later and
  // cover them where they meet.
  scene: (air) =>
    sky(air) +
    peaks(air, '#7aa6f0', [
      [0.28, 96, 0.18],
      [-0.28, 84, 0.17],
    ]) +
    hills(air, '#4fae6a', [0, 130, 62]) +
    meadow(air) +
    at(-52, -34 - air.high * 0.06, draw.balloon('#f0324c', '#ffd23a'), air.wide < 500 ? 1 : 0.86) +
    at(92, -52 - air.high * 0.13, draw.balloon('#2f86e8', '#ffffff'), 0.56) +
    things(
      air,
      [-158, draw.fir('#2f9f6a'), 1.06],
      [150, draw.fir('#2f9f6a'), 1.02],
      [100, draw.bush('#5cc04f'), 1, 0.4],
      [-240, draw.fir('#46b478'), 0.96],
      [238, draw.fir('#46b478'), 0.9],
      [10, draw.sheep(), 0.74, 0.5],
    ),
  strip: (air) =>
    sky(air) +
    peaks(air, '#7aa6f0', [
      [-0.26, 68, 0.14],
      [0.27, 74, 0.15],
    ]) +
    meadow(air) +
    at(0, -20, draw.balloon('#f0324c', '#ffd23a'), 0.68) +
    things(
      air,
      [-180, draw.fir('#2f9f6a'), 0.78],
      [-126, draw.fir('#46b478'), 0.6],
      [112, draw.sheep(), 0.8],
      [206, draw.fir('#2f9f6a'), 0.76],
    ),
};

/** A new quarter goes up. */
const Site: Land = {
  // The crane is set back and listed first, so the shell and the house are painted over it. The
  // ground comes from isle directly and keeps the default fringe, but gets no flowers.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#3fa368', [-226, 78, 62], [230, 76, 62]) +
    isle(air, '#f0c46a', { side: SOIL }) +
    things(
      air,
      [118, draw.crane('#ffb01e'), 0.9, -0.1],
      [-24, draw.shell(), 1.24],
      [-146, draw.house('#fff1d8', '#f0562f'), 1.12, 0.1],
      [82, draw.crate(38), 1, 0.5],
      [-252, draw.tree(LEAF), 1.06],
      [244, draw.tree('#5cc04f'), 1.1],
    ),
  strip: (air) =>
    sky(air) +
    isle(air, '#f0c46a', { side: SOIL }) +
    things(
      air,
      [130, draw.crane('#ffb01e'), 0.52],
      [-110, draw.house('#fff1d8', '#f0562f'), 0.7],
      [24, draw.crate(52)],
      [-220, draw.tree(LEAF), 0.84],
      [220, draw.tree('#5cc04f'), 0.84],
    ),
};

const LunchGarden: Land = {
  // Parasol, table and what lies on it are three entries with one place and one scale, so a narrow
  // picture leaves out all or none of them. Cup and cake come after the table and are lifted by 43
  // in its own units, 47 at a scale of 1.1.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#3fa368', [-90, 100, 74], [100, 96, 60], [-244, 66, 46], [244, 66, 50]) +
    meadow(air) +
    things(
      air,
      [-126, draw.tree(LEAF, '#f0324c'), 1.42, -0.2],
      [116, draw.parasol('#f0324c'), 1.1],
      [116, draw.picnicTable(), 1.1],
      [116, at(-24, -43, draw.cup('#ffffff', false), 0.5) + at(20, -43, draw.cake('#ff7aa0', 1), 0.5), 1.1],
      [-14, draw.bench(), 1.2, 0.1],
      [-250, draw.bush('#5cc04f'), 1.3],
      [250, draw.tree('#5cc04f'), 1.04],
      [-12, draw.dog(), 0.72, 0.7],
    ),
  strip: (air) =>
    sky(air) +
    hills(air, '#3fa368', [-150, 100, 46], [150, 100, 46]) +
    meadow(air) +
    things(
      air,
      [-140, draw.tree(LEAF, '#f0324c'), 0.86],
      [-20, draw.bench(), 1.3],
      [140, draw.parasol('#f0324c'), 0.68],
      [140, draw.picnicTable(), 0.68],
      [70, draw.dog(), 0.7, 0.3],
      [-224, draw.bush('#5cc04f'), 1.2],
      [226, draw.tree('#5cc04f'), 0.8],
    ),
};

const Harbour: Land = {
  // The water is an island without a fringe, so ships are placed on it by the same rule as trees
  // on grass. They come after it and cover its waves.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    water(air, '#2fb4e8') +
    things(
      air,
      [158, draw.lighthouse(), 1.04, -0.3],
      [-30, draw.freighter(), 1.02, 0.3],
      [-240, draw.sailboat('#ff7a2e'), 1.4],
      [246, draw.sailboat('#f0324c'), 1.2, 0.2],
      [-166, draw.gull(), 0.7, 0.6],
    ),
  // Without a nearness all three stand along the middle line of the water, which rises by up to 6
  // units towards its ends.
  strip: (air) =>
    sky(air) +
    water(air, '#2fb4e8') +
    things(air, [-160, draw.sailboat('#ff7a2e'), 1.03], [30, draw.freighter(), 0.76], [206, draw.lighthouse(), 0.68]),
};

const Castle: Land = {
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#6f7ae0', [-232, 74, 66], [232, 74, 66]) +
    meadow(air, '#7fcf5a') +
    things(
      air,
      [0, draw.castle('#e6dcff', '#7a45e0', '#f0425c'), 0.92],
      [-164, draw.fir('#2f9f7a'), 1],
      [166, draw.fir('#2f9f7a'), 1],
      [-240, draw.fir('#46b48a'), 0.92],
      [242, draw.fir('#46b48a'), 0.92],
    ),
  strip: (air) =>
    sky(air) +
    hills(air, '#6f7ae0', [-200, 84, 46], [200, 84, 46]) +
    meadow(air, '#7fcf5a') +
    things(
      air,
      [0, draw.castle('#e6dcff', '#7a45e0', '#f0425c'), 0.53],
      [-140, draw.fir('#2f9f7a'), 0.78],
      [142, draw.fir('#2f9f7a'), 0.78],
      [-204, draw.fir('#46b48a'), 0.62],
      [206, draw.fir('#46b48a'), 0.62],
    ),
};

const Pass: Land = {
  // The middle peak is the highest and comes last, so it lies over the inner slopes of the others:
  // at a width of 600 it begins near -120, while the left one reaches to about -30.
  scene: (air) =>
    sky(air) +
    peaks(air, '#8a82ec', [
      [-0.25, 112, 0.2],
      [0.27, 104, 0.19],
      [0.02, 130, 0.22],
    ]) +
    meadow(air, '#7fcf5a') +
    things(
      air,
      [72, draw.tent('#7a45e0'), 1, -0.2],
      [-62, draw.tent('#ff7a2e'), 1.24],
      [-164, draw.fir('#2f9f7a'), 1.04],
      [158, draw.fir('#2f9f7a'), 1.08],
      [236, draw.fir('#46b48a'), 0.96],
      [-240, draw.fir('#46b48a'), 0.94],
    ),
  strip: (air) =>
    sky(air) +
    peaks(air, '#8a82ec', [
      [-0.24, 66, 0.14],
      [0.24, 70, 0.15],
      [0.01, 86, 0.17],
    ]) +
    meadow(air, '#7fcf5a') +
    things(
      air,
      [-70, draw.tent('#ff7a2e'), 0.84],
      [78, draw.tent('#7a45e0'), 0.78],
      [180, draw.fir('#2f9f7a'), 0.78],
      [-182, draw.fir('#2f9f7a'), 0.78],
    ),
};

const Campfire: Land = {
  // The firs are painted before the meadow, so its far edge covers their feet and they rise from
  // behind the land. That is why things is called twice: tents and fire have to come after the
  // grass. The sky gets its own violet at 0.85 in place of the page's strong colour at 0.6.
  scene: (air) =>
    sky(air, '#5a45c0', 0.85) +
    things(
      air,
      [-166, draw.fir('#3f8fa0'), 1.16, -0.5],
      [166, draw.fir('#3f8fa0'), 1.16, -0.5],
      [-240, draw.fir('#4fa0a8'), 1.1],
      [240, draw.fir('#4fa0a8'), 1.1],
    ) +
    meadow(air, '#6fb86a') +
    things(
      air,
      [-104, draw.tent('#ff7a2e'), 1.2, -0.1],
      [112, draw.tent('#2f9ad8'), 1.08, -0.1],
      [8, draw.bonfire(), 1.06, 0.3],
    ),
  strip: (air) =>
    sky(air, '#5a45c0', 0.85) +
    meadow(air, '#6fb86a') +
    things(
      air,
      [-222, draw.fir('#3f8fa0'), 0.76],
      [222, draw.fir('#3f8fa0'), 0.76],
      [-118, draw.tent('#ff7a2e'), 0.84],
      [122, draw.tent('#2f9ad8'), 0.8],
      [4, draw.bonfire(), 0.84],
    ),
};

const Stadium: Land = {
  // Lights, hills and bushes are paired at equal distances from the middle, so a narrow picture
  // loses both of a pair or neither.
  scene: (air) =>
    sky(air, '#5a45c0', 0.8) +
    hills(air, '#6a5ae0', [-104, 94, 70], [104, 94, 70], [-240, 66, 50], [240, 66, 50]) +
    meadow(air, '#5cc84f') +
    things(
      air,
      [-148, draw.floodlight(), 0.88, -0.1],
      [148, draw.floodlight(), 0.88, -0.1],
      [0, draw.cupOfHonour(), 1.34],
      [-240, draw.bush('#46b478'), 1.2],
      [240, draw.bush('#46b478'), 1.2],
    ),
  strip: (air) =>
    sky(air, '#5a45c0', 0.8) +
    hills(air, '#6a5ae0', [-150, 110, 50], [150, 110, 50]) +
    meadow(air, '#5cc84f') +
    things(air, [-180, draw.floodlight(), 0.56], [180, draw.floodlight(), 0.56], [0, draw.cupOfHonour(), 0.82]),
};

const Airships: Land = {
  // Clouds take the place of land. They come after the airships and from the outside inwards, so
  // the middle one lies over its neighbours. A cloud has no width test of its own, so the outer
  // two, which reach more than 300 from the middle, are left out by hand below 500.
  scene: (air) =>
    sky(air) +
    peaks(air, '#8a82ec', [
      [-0.27, 84, 0.16],
      [0.27, 94, 0.17],
    ]) +
    at(-24, -68, draw.airship('#f0324c'), 1.12) +
    at(146, -126, draw.airship('#2f9ad8'), 0.46) +
    (air.wide < 500 ? '' : cloud(-216, -12, 190) + cloud(212, -12, 190)) +
    cloud(-124, -14, 176) +
    cloud(124, -14, 176) +
    cloud(0, -8, 230),
  strip: (air) =>
    sky(air) +
    at(-60, -20, draw.airship('#f0324c'), 0.88) +
    at(150, -44, draw.airship('#2f9ad8'), 0.52) +
    cloud(-216, -10, 150) +
    cloud(60, -8, 170) +
    cloud(236, -8, 130),
};

const Cafe: Land = {
  // The table has to follow the town: in the middle of a high picture the houses stand near -53,
  // and the table's far edge at -56 hides their feet.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    town(air, air.wide < 500 ? 130 : 106, '#f07a8a', 5) +
    table(air, '#c9683f') +
    things(
      air,
      [0, draw.cake('#ff6f9a'), 1.2],
      [-130, draw.cup('#ffffff'), 1.34],
      [134, draw.vase('#2f9af0', '#f0425c'), 1.16],
      [-246, draw.vase('#ffb01e', '#f0425c'), 1.06],
      [246, draw.cup('#ff6f4a'), 1.2],
    ),
  strip: (air) =>
    sky(air) +
    table(air, '#c9683f') +
    things(
      air,
      [-170, draw.cup('#ffffff', false), 1.5],
      [0, draw.cake('#ff6f9a', 2), 1.02],
      [170, draw.vase('#2f9af0', '#f0425c'), 0.73],
    ),
};

const Promenade: Land = {
  // The gull's 0.6 sets it 12.6 units below the middle line of the water in a high picture, nearer
  // to us than the boats.
  scene: (air) =>
    sky(air, '#ff8a8a', 0.7) +
    clouds(air) +
    water(air, '#2fb4e8') +
    things(
      air,
      [-152, draw.palm(), 1, -0.1],
      [30, draw.sailboat('#f0324c'), 1.7, 0.1],
      [-86, draw.sailboat('#2f86e8'), 1.1, -0.3],
      [156, draw.lighthouse(), 0.98, -0.3],
      [238, draw.palm(), 0.92],
      [-240, draw.sailboat('#ffb01e'), 1.2],
      [118, draw.gull(), 0.76, 0.6],
    ),
  strip: (air) =>
    sky(air, '#ff8a8a', 0.7) +
    water(air, '#2fb4e8') +
    things(
      air,
      [-196, draw.sailboat('#2f86e8'), 0.96],
      [0, draw.sailboat('#f0324c'), 1.1],
      [110, draw.gull(), 0.8, 0.3],
      [206, draw.lighthouse(), 0.68],
    ),
};

const Terrace: Land = {
  // The two hills end 198 from the middle, so they appear only in a picture wider than 432; the
  // outer cups need more than 572.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#e8608a', [-104, 94, 74], [104, 94, 74]) +
    table(air, '#b84a68') +
    things(
      air,
      [0, draw.cake('#f0425c'), 1.24],
      [-126, draw.vase('#ffb81e', '#f0324c'), 1.18],
      [126, draw.vase('#ffb81e', '#f0324c'), 1.18],
      [-240, draw.cup('#ffffff'), 1.2],
      [240, draw.cup('#ffffff'), 1.2],
    ),
  strip: (air) =>
    sky(air) +
    table(air, '#b84a68') +
    things(
      air,
      [0, draw.cake('#f0425c', 2), 1.02],
      [-160, draw.vase('#ffb81e', '#f0324c'), 0.73],
      [160, draw.vase('#ffb81e', '#f0324c'), 0.73],
    ),
};

const TeaGarden: Land = {
  // Teapot, cup and vase remain in any picture wider than 368, while the cake and the plant at the
  // ends need more than 584.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    hills(air, '#5cb87a', [-104, 94, 66], [104, 94, 80]) +
    table(air, '#c9683f') +
    things(
      air,
      [4, draw.teapot('#1fb09a'), 1.5],
      [134, draw.cup('#ffffff'), 1.1],
      [-138, draw.vase('#ffffff', '#ff6f9a'), 1.16],
      [-246, draw.cake('#ff6f9a', 2), 1],
      [246, draw.plant('#ff6f4a'), 0.96],
    ),
  strip: (air) =>
    sky(air) +
    table(air, '#c9683f') +
    things(
      air,
      [0, draw.teapot('#1fb09a'), 1.1],
      [150, draw.cup('#ffffff', false), 1.2],
      [-160, draw.vase('#ffffff', '#ff6f9a'), 0.73],
    ),
};

const Funfair: Land = {
  // The wheel is set back and listed first, so the red marquee passes in front of it where they
  // meet.
  scene: (air) =>
    sky(air) +
    clouds(air) +
    meadow(air) +
    things(
      air,
      [118, draw.bigWheel('#ff9a2e', ['#f0425c', '#2f9af0', '#ffd23a']), 0.96, -0.2],
      [-50, draw.marquee('#f0324c'), 1.04],
      [-168, draw.tree(LEAF), 1, 0.1],
      [-250, draw.tree('#5cc04f'), 1],
      [238, draw.marquee('#2f86e8'), 0.76],
    ),
  strip: (air) =>
    sky(air) +
    meadow(air) +
    things(
      air,
      [-82, draw.marquee('#f0324c'), 0.6],
      [82, draw.marquee('#2f86e8'), 0.6],
      [-212, draw.tree(LEAF), 0.84],
      [212, draw.tree('#5cc04f'), 0.84],
    ),
};

const Fireworks: Land = {
  // The bursts hang at fixed heights, whatever the size of the picture, and no width leaves them
  // out. They come before the meadow and the houses, so roofs cover any sparks that reach them,
  // and the largest comes last of the three, over the other two.
  scene: (air) =>
    sky(air, '#f0506a', 0.7) +
    at(-124, -138, draw.burst('#b06aff'), 1) +
    at(128, -132, draw.burst('#3ac0ff'), 0.96) +
    at(2, -146, draw.burst('#ff4a5c'), 1.24) +
    meadow(air, '#7fb85a') +
    things(
      air,
      [-104, draw.house('#ffe0c0', '#7a45e0'), 1.1],
      [92, draw.house('#ffe0c0', '#f0425c'), 1.02],
      [-176, draw.bush('#46a478'), 1, 0.2],
      [176, draw.bush('#46a478'), 1, 0.2],
      [-250, draw.tree('#46a478'), 0.92],
      [250, draw.tree('#46a478'), 0.92],
    ),
  // The bushes give neither scale nor nearness and so take 1 and 0.
  strip: (air) =>
    sky(air, '#f0506a', 0.7) +
    at(0, -78, draw.burst('#ff4a5c'), 0.86) +
    at(-212, -76, draw.burst('#3ac0ff'), 0.7) +
    at(212, -76, draw.burst('#b06aff'), 0.7) +
    meadow(air, '#7fb85a') +
    things(
      air,
      [-104, draw.house('#ffe0c0', '#7a45e0'), 0.8],
      [106, draw.house('#ffe0c0', '#f0425c'), 0.8],
      [-200, draw.bush('#46a478')],
      [200, draw.bush('#46a478')],
    ),
};

const Lanterns: Land = {
  // Each lantern is lifted by 58 in its own drawing and then scaled like the gate, so at 1.06 it
  // hangs about 61 above the ground. The 40 to the side is not scaled, so a new size for the gate
  // calls for a new place as well. They follow the gate to be painted in front of it.
  scene: (air) =>
    sky(air, '#f0602e', 0.7) +
    hills(air, '#f08a4a', [-104, 94, 66], [104, 94, 74]) +
    isle(air, '#f5c86a', { side: SOIL }) +
    things(
      air,
      [0, draw.gate('#e8283f'), 1.06],
      [-40, at(0, -58, draw.lantern('#f0324c')), 1.06],
      [40, at(0, -58, draw.lantern('#f0324c')), 1.06],
      [-160, draw.tree('#ff7aa6'), 1.1, 0.1],
      [162, draw.tree('#ff7aa6'), 1.06, 0.1],
      [-248, draw.tree('#ff8fb4'), 0.98],
      [248, draw.tree('#ff8fb4'), 0.98],
    ),
  strip: (air) =>
    sky(air, '#f0602e', 0.7) +
    isle(air, '#f5c86a', { side: SOIL }) +
    things(
      air,
      [0, draw.gate('#e8283f'), 0.7],
      [-26, at(0, -44, draw.lantern('#f0324c')), 0.66],
      [26, at(0, -44, draw.lantern('#f0324c')), 0.66],
      [-150, draw.tree('#ff7aa6'), 0.86],
      [152, draw.tree('#ff7aa6'), 0.86],
    ),
};

const WinterFair: Land = {
  // The snow is an island with the default fringe, which hangs 3 to 7.4 units over the blue side.
  // As it does not come from meadow, it has no flowers.
  scene: (air) =>
    sky(air, '#ff9a6a', 0.7) +
    peaks(air, '#8ab0f5', [
      [-0.25, 100, 0.18],
      [0.27, 112, 0.19],
    ]) +
    isle(air, '#eef7ff', { side: '#6f94c8' }) +
    things(
      air,
      [-112, draw.house('#e8935a', '#ffffff', '#b5383f'), 1.32],
      [124, draw.fir('#22a070', true), 1.26],
      [22, draw.snowman(), 0.98, 0.3],
      [-246, draw.fir('#36b482', true), 1],
      [232, draw.fir('#36b482', true), 1],
    ),
  strip: (air) =>
    sky(air, '#ff9a6a', 0.7) +
    peaks(air, '#8ab0f5', [
      [-0.24, 68, 0.14],
      [0.24, 76, 0.15],
    ]) +
    isle(air, '#eef7ff', { side: '#6f94c8' }) +
    things(
      air,
      [-110, draw.house('#e8935a', '#ffffff', '#b5383f'), 0.9],
      [14, draw.snowman(), 0.67],
      [130, draw.fir('#22a070', true), 0.8],
      [190, draw.fir('#36b482', true), 0.64],
    ),
};

/**
 * The lands are reached from outside only through this object, each under the name of its
 * constant, so a new one must be added here too. The inferred type keeps the exact names as keys,
 * so a misspelt one does not compile.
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
