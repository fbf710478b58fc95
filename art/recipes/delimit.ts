/*
 * Composes the pictures of a land-cutting game as SVG strings and gathers them in one exported
 * set. The land is laid out from a table of fields, each naming a crop whose painter fills a
 * rectangle of the size it is given; the board around it, the poster and the evening backdrop are
 * each one long concatenation. Later terms cover earlier ones, so their order is the depth of the
 * scene. A gradient comes in two halves: its define must be in the output for its fill to show.
 */
import { founders, rivals } from '../people/cast.ts';
import { mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import { person, type Person } from '../people/person.ts';
import { beams, framed, hours, shine, softShadow, townAt } from '../paint/sceneParts.ts';
import { type Leaves, tree } from '../city/plants.ts';
import { cityShop } from '../city/smallShop.ts';
import { halo, sunburst } from '../paint/sunburst.ts';
import {
  at,
  circle,
  clipped,
  ellipse,
  gradient,
  path,
  type Point,
  polygon,
  rect,
  stroke,
  type Svg,
} from '../paint/svg.ts';
import { inner } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const LAND = { width: 480, height: 320 };
const BOARD = { width: 650, height: 454 };
const FLOWERS = ['#ffffff', '#ffe27a', '#ffb3c7', '#c9a6f5'];

/** Lawn as fresh as on the day of the sale, mown in stripes. */
function lawn(width: number, height: number, seed: number): Svg {
  // Tufts and flowers draw from this same roll, two numbers apiece, tufts first. Another count of
  // tufts therefore moves the flowers too, even if the seed stays as it is.
  const roll = dice(seed);
  const stripe = 40;
  // Rounding up lets the last stripe run past the edge: a width of 142 gives 4 stripes, 160 in
  // all. Both callers clip the result, which hides the overhang.
  const stripes = Array.from({ length: Math.ceil(width / stripe) }, (_, n) =>
    rect(n * stripe, 0, stripe, height, n % 2 ? '#9bdc66' : '#8bd158'),
  );
  const light = gradient(
    [
      [0, '#f6ffb8', 0.55],
      [1, '#f6ffb8', 0],
    ],
    'radial',
  );
  const tufts = Array.from({ length: 90 }, () => {
    const [x, y] = [roll() * width, roll() * height];
    return path(`M${x.toFixed(1)} ${y.toFixed(1)}q-3 -7 -5 -8q5 1 6 7q2 -7 5 -9q-1 5 -3 10z`, '#6dbb45', {
      'fill-opacity': 0.55,
    });
  });
  const flowers = Array.from({ length: 70 }, (_, n) => {
    const [x, y] = [roll() * width, roll() * height];
    return circle(x, y, 2.6, FLOWERS[n % FLOWERS.length]) + circle(x, y, 1, '#f2a93b');
  });
  return (
    stripes.join('') +
    light.define +
    ellipse(width * 0.3, height * 0.25, width * 0.5, height * 0.6, light.fill) +
    tufts.join('') +
    flowers.join('')
  );
}

/** From left to right, then down: where a field begins, how large it is, and what grows on it. */
const FIELDS: readonly [x: number, y: number, width: number, height: number, crop: Crop][] = [
  [0, 0, 118, 104, 'lavender'],
  [118, 0, 134, 104, 'lawn'],
  [252, 0, 96, 104, 'soil'],
  [348, 0, 132, 104, 'tulips'],
  [0, 104, 88, 118, 'lawn'],
  [88, 104, 126, 118, 'cabbage'],
  [214, 104, 150, 118, 'meadow'],
  [364, 104, 116, 118, 'lawn'],
  [0, 222, 140, 98, 'tulips'],
  [140, 222, 106, 98, 'soil'],
  [246, 222, 118, 98, 'lavender'],
  [364, 222, 116, 98, 'cabbage'],
];

/**
 * Derived from the keys of crops, so the table can only name a crop that has a painter, and a new
 * painter is at once allowed there.
 */
type Crop = keyof typeof crops;

/** Tufts of these colours in rows upon the ground. */
const planting =
  (ground: string, furrow: string, colours: readonly string[], r: number) =>
  (width: number, height: number): Svg => {
    // Rows lie 3.4 radii apart, the first half a pitch down. With r = 4.2 the pitch is 14.28, so a
    // field 96 high gets 7 rows, the last centred at 92.8; its tufts pass the lower edge slightly
    // and rely on the caller's clipping.
    const pitch = r * 3.4;
    let svg = rect(0, 0, width, height, ground);
    for (let n = 0; (n + 0.5) * pitch < height; n++) {
      const y = (n + 0.5) * pitch;
      svg += rect(0, y + r * 0.4, width, r, furrow);
      for (let x = r * 1.3; x < width - r / 2; x += r * 2.3) {
        // The colour changes by row, not by tuft: three tulip colours repeat every third row,
        // while cabbage has one throughout. The darker full circle goes first and the smaller one
        // up and to the left of it, which leaves a shaded rim at the lower right.
        const colour = colours[n % colours.length];
        svg += circle(x, y, r, shade(colour, 0.82)) + circle(x - r * 0.2, y - r * 0.25, r * 0.7, colour);
      }
    }
    return svg;
  };

/**
 * Each painter takes a width and height and draws from its own origin, since land moves the result
 * into place. They may overrun that size but must at least fill it, or the white base would show
 * through.
 */
const crops = {
  lavender: planting('#7fbf6a', '#5f9f55', ['#b394ec', '#9f7fe0'], 4.2),
  tulips: planting('#83c65e', '#62a64a', ['#ff7f9a', '#ffffff', '#ff9f6a'], 4.2),
  cabbage: planting('#b98a5f', '#9f7249', ['#7fd060'], 6),
  soil: (width: number, height: number): Svg =>
    rect(0, 0, width, height, '#c0946a') +
    Array.from({ length: Math.ceil(width / 11) }, (_, n) => rect(n * 11, 0, 5, height, '#a97c53')).join(''),
  // The same two greens as in the function lawn, but in stripes 20 wide instead of 40, and without
  // tufts or flowers.
  lawn: (width: number, height: number): Svg =>
    rect(0, 0, width, height, '#9bdc66') +
    Array.from({ length: Math.ceil(width / 40) }, (_, n) => rect(n * 40, 0, 20, height, '#8bd158')).join(''),
  // The seed is fixed, so two meadows of equal size would come out identical.
  meadow: (width: number, height: number): Svg => lawn(width, height, 7),
};

/** Fields between sandy paths, behind a white fence: what is cut lies within. */
function land(): Svg {
  const { width, height } = LAND;
  const frame = rect(0, 0, width, height, '#ffffff', 10);
  const lane = 4;
  // The table tiles the land exactly: each row of fields adds up to 480 across, and the rows to
  // 104 + 118 + 98 = 320 down. The lane comes off all four sides, so 118 by 104 shrinks to 110 by
  // 96, leaving paths 8 wide between neighbours and 4 along the border. A changed size has to be
  // made up by its neighbours.
  const fields = FIELDS.map(([x, y, wide, high, crop]) => {
    const [w, h] = [wide - 2 * lane, high - 2 * lane];
    return at(
      x + lane,
      y + lane,
      rect(0, 2, w, h, '#c9a86c', 7) + clipped(rect(0, 0, w, h, '#ffffff', 7), crops[crop](w, h)),
    );
  });
  const post = (x: number, y: number): Svg =>
    rect(x - 3, y - 9, 6, 15, '#ffffff', 2, { stroke: '#b9c9b0', 'stroke-width': 1 });
  // 25 posts span 24 gaps from x = 4 to x = 476, corners included. The 15 down each side skip the
  // corners, running from 23.5 to 296.5, so no corner gets a second post.
  const along = Array.from({ length: 25 }, (_, n) => (n * (width - 8)) / 24 + 4);
  const down = Array.from({ length: 15 }, (_, n) => ((n + 1) * (height - 8)) / 16 + 4);
  const rail = rect(3, 3, width - 6, height - 6, 'none', 9, { stroke: '#ffffff', 'stroke-width': 4 });
  // Rail and posts stay outside the clipping, so the rounded frame cuts the fields but not the
  // fence.
  return (
    clipped(frame, rect(0, 0, width, height, '#efd9a4') + fields.join('')) +
    rail +
    along.map((x) => post(x, 6) + post(x, height - 2)).join('') +
    down.map((y) => post(4, y) + post(width - 4, y)).join('')
  );
}

const planted = (kind: Leaves, x: number, y: number, size: number): Svg => at(x, y, tree(kind, size));

/** What lies around: both teams' people behind the land, their flags at its sides, and a road before it. */
function surroundings(): Svg {
  const { width, height } = BOARD;
  const frame = rect(0, 0, width, height, '#ffffff', 22);
  const dashes = Array.from({ length: 14 }, (_, n) => rect(n * 50 + 8, height - 22, 28, 4, '#f7f3e2', 2)).join('');
  // A person is centred at 180 in its own drawing, hence the 180 * size taken off: the eleven
  // stand centred from 52 to 598. The remainder by 3 shifts them by -2, 0 or 2 so that the heads
  // form no straight line.
  const crowd = [...founders, ...rivals].slice(0, 11).map((who, n) => {
    const size = 0.18;
    return at(52 + n * 54.6 - 180 * size, (n % 3) * 2 - 2, person(who), size);
  });
  // Fourteen boards of 43 reach from 24 to 626. Odd ones are white; the even ones are blue in the
  // left half and red in the right, matching the flags below them.
  const barrier = Array.from({ length: 14 }, (_, n) => {
    const colour = n < 7 ? '#3aa0e8' : '#f0506a';
    return rect(24 + n * 43, 54, 43, 13, n % 2 ? '#ffffff' : colour);
  });
  // The point given is the foot of the pole. The second path lightens the half of the cloth next
  // to the pole, so that it seems to fold.
  const flag = (x: number, y: number, colour: string): Svg =>
    ellipse(x + 6, y + 1, 15, 5, '#2d5b22', { 'fill-opacity': 0.35 }) +
    rect(x - 2.5, y - 74, 5, 75, '#f4f7f9', 2) +
    path(`M${x + 2} ${y - 72}q14 -7 25 0t22 -2v32q-12 7 -23 1t-24 1z`, colour) +
    path(`M${x + 2} ${y - 72}q14 -7 25 0v32q-12 -5 -25 0z`, '#ffffff', { 'fill-opacity': 0.22 }) +
    circle(x, y - 76, 4.5, '#ffd35c');
  const side = (x: number, colour: string, kinds: readonly Leaves[]): Svg =>
    flag(x, 160, colour) +
    planted(kinds[0], x + 14, 236, 62) +
    flag(x, 318, colour) +
    planted(kinds[1], x + 14, 392, 62);
  // Reckons with the land lying centred at (650 - 480) / 2 = 85 and 67 from the top, just under
  // the barrier. Its lower edge is then at 387; the earth runs from 375 to 401, so 12 are tucked
  // beneath and 14 show as its thickness. Change this if the land is to lie elsewhere.
  const earth = { x: 85, y: 67 + LAND.height - 12 };
  // The lawn is darkened by replacing its two stripe colours in the finished text. They must match
  // those written in lawn letter for letter, otherwise the replacement silently does nothing.
  const all =
    lawn(width, height, 19).replaceAll('#9bdc66', '#7cc757').replaceAll('#8bd158', '#74c04f') +
    rect(0, 0, width, 64, '#a9dcf6') +
    clipped(rect(0, 0, width, 64, '#ffffff'), crowd.join('')) +
    barrier.join('') +
    rect(0, 66, width, 4, '#4f8f35', 0, { 'fill-opacity': 0.5 }) +
    rect(0, height - 42, width, 42, '#d8d3c4') +
    rect(0, height - 36, width, 36, '#7d8b96') +
    dashes +
    side(18, '#3a8fe0', ['cherry', 'fir']) +
    side(584, '#e8506a', ['maple', 'linden']) +
    rect(earth.x + 4, earth.y + 8, LAND.width + 6, 26, '#1f4a18', 12, { 'fill-opacity': 0.3 }) +
    rect(earth.x, earth.y, LAND.width, 26, '#8f6238', 11) +
    rect(earth.x, earth.y, LAND.width, 19, '#b9834f', 11);
  return clipped(frame, all);
}

/** The game in one picture: a golden line makes two plots of the land, one for each team. */
function poster(): Svg {
  const [width, height] = [652, 480];
  const [top, reach, deep] = [70, 262, 150];
  /** From the upper corner, so far along the right and the left edge. */
  const on = (right: number, left: number, high = 0): Point => [
    width / 2 + (right - left) * reach,
    top + (right + left) * deep - high,
  ];
  // Each pair is a share along the right and the left edge. The cut runs from (0.3, 0), at about
  // 405, 115, to (0.78, 1), at about 268, 337. Plots, golden line and pencil all read these pairs
  // and so move together.
  const cut = [
    [0.3, 0],
    [0.78, 1],
  ] as const;
  const plots = [
    { colour: '#46b4f0', corners: [on(0, 0), on(...cut[0]), on(...cut[1]), on(0, 1)] },
    { colour: '#ff7f92', corners: [on(...cut[0]), on(1, 0), on(1, 1), on(...cut[1])] },
  ];
  // Drops the edge by 30 to give the ground its thickness; only the two front edges need it.
  const side = (from: Point, to: Point, colour: string): Svg =>
    polygon([from, to, [to[0], to[1] + 30], [from[0], from[1] + 30]], colour);
  const fields = plots.map(({ colour, corners }) => {
    const grass = gradient(
      [
        [0, mix(colour, '#ffffff', 0.42)],
        [1, colour],
      ],
      'across',
    );
    // The bands cross the whole land and are clipped to each plot, so they continue unbroken over
    // the cut. Even ones have no opacity, which leaves six to be seen.
    const rows = Array.from({ length: 13 }, (_, n) =>
      stroke([on(0, (n + 0.5) / 13), on(1, (n + 0.5) / 13)], '#ffffff', 9, { 'stroke-opacity': n % 2 ? 0.2 : 0 }),
    );
    return grass.define + clipped(polygon(corners, '#000000'), polygon(corners, grass.fill) + rows.join(''));
  });
  const post = (x: number, y: number): Svg =>
    rect(x - 3.5, y - 19, 7, 22, '#ffffff', 3, { stroke: '#8fa3b8', 'stroke-width': 1.2 });
  // Thirteen posts make twelve gaps, with one on either end. The rails go first so that the posts
  // stand in front of them.
  const fence = (from: Point, to: Point): Svg => {
    const posts = Array.from({ length: 13 }, (_, n): Point => [
      from[0] + ((to[0] - from[0]) * n) / 12,
      from[1] + ((to[1] - from[1]) * n) / 12,
    ]);
    const rail = (high: number): Svg =>
      stroke(
        [
          [from[0], from[1] - high],
          [to[0], to[1] - high],
        ],
        '#ffffff',
        3.5,
      );
    return rail(13) + rail(6) + posts.map(([x, y]) => post(x, y)).join('');
  };
  const shop = (type: number, storeys: number, right: number, left: number, size: number): Svg => {
    const [x, y] = on(right, left);
    return softShadow(x + 10, y + 14, 74 * size * 1.6, 0.45) + at(x, y + 8, cityShop(type, storeys), size);
  };
  // What is in more wins over the person's own traits, because it is spread last.
  const player = (who: Person, x: number, more: Person): Svg => at(x, 236, person({ ...who, ...more }), 0.6);
  const sky = gradient([
    [0, '#3f9be0'],
    [1, '#d6f2ff'],
  ]);
  // The shops go from back to front, by the sum of their two shares: 0.44, 0.76, 0.96, 1.34. A new
  // one belongs where its sum fits, or it would cover a nearer house. Two stand on either side of
  // the cut. The fences precede them as they run along the rear edges.
  const all =
    sky.define +
    rect(0, 0, width, height, sky.fill) +
    sunburst(width / 2, 200, 480, '#ffffff', 0.34) +
    halo(width / 2, 200, 300, '#fff6cf', 0.9) +
    ellipse(width / 2, height + 20, 520, 170, '#7cc757') +
    side(on(0, 1), on(1, 1), '#b9834f') +
    side(on(1, 1), on(1, 0), '#8f6238') +
    fields.join('') +
    fence(on(0, 1), on(0, 0)) +
    fence(on(0, 0), on(1, 0)) +
    shop(1006, 2, 0.14, 0.3, 0.56) +
    shop(1006, 2, 0.62, 0.14, 0.64) +
    shop(1002, 0, 0.24, 0.72, 0.6) +
    shop(1002, 0, 0.88, 0.46, 0.6) +
    stroke([on(...cut[0]), on(...cut[1])], '#7a4306', 17) +
    stroke([on(...cut[0]), on(...cut[1])], '#ffd83a', 11) +
    stroke([on(...cut[0]), on(...cut[1])], '#fff6b0', 3.5) +
    raised(icon('pencil', on(...cut[1])[0] - 14, on(...cut[1])[1] - 116, 124), 7, '#1c4a1c') +
    player(founders[5], -46, { suit: '#2f6fc0', turn: 1, look: 0.8, holds: 'straight-ruler' }) +
    player(founders[0], 482, { suit: '#c2385a', turn: -1, look: 0.8, gesture: 'fights' });
  return clipped(rect(0, 0, width, height, '#ffffff', 20), all);
}

/** With a shadow on the fields. */
const standing = (house: Svg, y: number, size: number): Svg =>
  ellipse(62, y + 5, 104 * size, 54 * size, '#2d4b22', { 'fill-opacity': 0.3 }) + at(58, y, house, size);

/** In the middle of 116 by 114, with a shadow on the grass. */
const onLand = (thing: Svg): Svg => ellipse(60, 80, 28, 8, '#2d5b22', { 'fill-opacity': 0.35 }) + thing;

/**
 * The path is the hook of a question mark and the last circle its dot. Nearly all lengths are
 * shares of r, so the same drawing serves at 28 and at 24; the drop of the shadow and the ring's
 * width stay fixed.
 */
const surprise = (x: number, y: number, r: number): Svg =>
  circle(x, y + 2, r, shade(palette.violet, 0.6)) +
  circle(x, y, r, palette.violet) +
  circle(x, y, r * 0.8, 'none', { stroke: '#ffffff', 'stroke-width': 2.5, 'stroke-opacity': 0.7 }) +
  path(
    `M${x - r * 0.3} ${y - r * 0.2}a${r * 0.32} ${r * 0.32} 0 1 1 ${r * 0.44} ${r * 0.3}q${-r * 0.14} ${r * 0.08} ${-r * 0.14} ${r * 0.24}`,
    'none',
    { stroke: '#ffffff', 'stroke-width': r * 0.2, 'stroke-linecap': 'round' },
  ) +
  circle(x, y + r * 0.56, r * 0.12, '#ffffff');

/** Over the land when all is cut: the scores lie on its dark foot. */
function evening(): Svg {
  const [width, height] = [652, 916];
  const ground = gradient([
    [0, '#3c2f7a'],
    [0.3, '#2c2560'],
    [1, '#1c1a48'],
  ]);
  // The ground is laid after the town, beams and shine, so it hides whatever of them reaches below
  // 206; the thin golden line then marks the horizon.
  return framed(
    width,
    height,
    townAt(hours.sunset, width, 300, 214, 9) +
      beams([width / 2, 110], 420, 14, '#fff1b8', 0.22) +
      shine(width / 2, 110, 230, '#fff1b8', 0.8) +
      ground.define +
      rect(0, 206, width, height - 206, ground.fill) +
      rect(0, 206, width, 4, '#ffd27a'),
    22,
  );
}

/**
 * Each recipe holds its size and a function that draws to it. Sizes written out twice, such as
 * those of the poster and the evening, must agree with the ones inside their functions.
 */
export const delimit = pictures('FDelimit', {
  FDelimit_Land_png: picture(LAND.width, LAND.height, land),
  FDelimit_Surroundings_png: picture(BOARD.width, BOARD.height, surroundings),
  FDelimit_Poster_png: picture(652, 480, poster, { alone: true }),
  FDelimit_Evening_png: picture(652, 916, evening, { alone: true }),
  FDelimit_Strip_png: picture(60, 48, () => rect(0, 0, 60, 48, '#c9c9c9', 14) + rect(0, 0, 60, 45, '#ffffff', 14), {
    grid: inner(60, 48, 18, 18),
  }),
  FDelimit_House1_png: picture(66, 66, () => at(33, 44, cityShop(1002, 0), 0.31)),
  FDelimit_House2_png: picture(66, 66, () => at(33, 51, cityShop(1006, 1), 0.25)),
  FDelimit_Surprise_png: picture(66, 66, () => surprise(33, 32, 28)),
  FDelimit_Area_png: picture(66, 66, () => icon('triangular-ruler', 3, 3, 60)),
  DelimitLand_Building_1_png: picture(116, 114, () => standing(cityShop(1002, 0), 67, 0.32)),
  DelimitLand_Building_2_png: picture(116, 114, () => standing(cityShop(1006, 2), 80, 0.32)),
  DelimitLand_RandomMark_png: picture(116, 114, () => onLand(surprise(58, 57, 24))),
});
