import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import { bush, type Leaves, tree } from '../paint/plants.ts';
import { shopBottom, shopRoof, shopStorey } from '../paint/shops.ts';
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
  const roll = dice(seed);
  const stripe = 40;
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

/** The plot with its white fence: what is cut lies within. */
function land(): Svg {
  const { width, height } = LAND;
  const frame = rect(0, 0, width, height, '#ffffff', 10);
  const post = (x: number, y: number): Svg =>
    rect(x - 3, y - 9, 6, 15, '#ffffff', 2, { stroke: '#b9c9b0', 'stroke-width': 1 });
  const along = Array.from({ length: 25 }, (_, n) => (n * (width - 8)) / 24 + 4);
  const down = Array.from({ length: 15 }, (_, n) => ((n + 1) * (height - 8)) / 16 + 4);
  const rail = rect(3, 3, width - 6, height - 6, 'none', 9, { stroke: '#ffffff', 'stroke-width': 4 });
  return (
    clipped(frame, lawn(width, height, 7)) +
    rect(4, 7, width - 8, height - 8, 'none', 9, { stroke: '#4f8f35', 'stroke-width': 4, 'stroke-opacity': 0.35 }) +
    rail +
    along.map((x) => post(x, 6) + post(x, height - 2)).join('') +
    down.map((y) => post(4, y) + post(width - 4, y)).join('')
  );
}

const planted = (kind: Leaves, x: number, y: number, size: number): Svg => at(x, y, tree(kind, size));
const shrub = (x: number, y: number, size: number, blossom?: string): Svg => at(x, y, bush(size, blossom));

/** What lies around: a road with a kerb, a pond, and trees that leave the land its sun. */
function surroundings(): Svg {
  const { width, height } = BOARD;
  const frame = rect(0, 0, width, height, '#ffffff', 22);
  const dashes = Array.from({ length: 14 }, (_, n) => rect(n * 50 + 8, height - 25, 28, 4, '#f7f3e2', 2)).join('');
  const back = planted('fir', 40, 62, 62) + planted('linden', 96, 58, 56) + planted('cherry', 168, 56, 54);
  const right = planted('plane', 300, 56, 52) + planted('birch', 392, 58, 56) + planted('maple', 470, 56, 52);
  const pond =
    ellipse(604, 180, 42, 70, '#d9c99a') + ellipse(604, 180, 36, 63, '#57b9e8') + ellipse(596, 160, 18, 26, '#9adcf7');
  const all =
    rect(0, 0, width, height, '#6fbf4d') +
    lawn(width, height, 19).replaceAll('#9bdc66', '#7cc757').replaceAll('#8bd158', '#74c04f') +
    rect(0, height - 50, width, 50, '#d8d3c4') +
    rect(0, height - 43, width, 43, '#7d8b96') +
    dashes +
    pond +
    back +
    right +
    planted('poplar', 560, 62, 64) +
    planted('linden', 618, 66, 60) +
    [130, 210, 290, 368].map((y, n) => planted((['cherry', 'plane', 'fir', 'birch'] as const)[n], 40, y, 60)).join('') +
    planted('maple', 612, 330, 62) +
    shrub(590, 372, 34, '#ff9db8') +
    shrub(76, 392, 30, '#fff0a0');
  return clipped(frame, all);
}

/** The game in one picture: a line makes two plots of the land, one for each team. */
function poster(): Svg {
  const [width, height] = [652, 400];
  const [left, top, right, bottom] = [96, 40, 556, 318];
  const [from, to] = [
    [232, 40],
    [392, 312],
  ] as const;
  const plot = (points: readonly Point[], colour: string): Svg => polygon(points, colour);
  const along = (y: number): number => from[0] + ((to[0] - from[0]) * (y - from[1])) / (to[1] - from[1]);
  const built = (type: number, storeys: number, x: number, y: number, size: number): Svg =>
    at(x + size / 2, y + size * 0.7, cityShop(type, storeys), size / 190);
  const posts = Array.from({ length: 24 }, (_, n) => left + (n * (right - left)) / 23)
    .flatMap((x) => [top, bottom].map((y) => rect(x - 3, y - 10, 6, 15, '#ffffff', 2)))
    .join('');
  const all =
    lawn(width, height, 19).replaceAll('#9bdc66', '#7cc757').replaceAll('#8bd158', '#74c04f') +
    plot(
      [
        [left, top],
        [along(top), top],
        [along(bottom), bottom],
        [left, bottom],
      ],
      '#6cc4f0',
    ) +
    plot(
      [
        [along(top), top],
        [right, top],
        [right, bottom],
        [along(bottom), bottom],
      ],
      '#ff9c9c',
    ) +
    rect(left, top, right - left, bottom - top, 'none', 8, { stroke: '#ffffff', 'stroke-width': 4 }) +
    posts +
    built(1002, 0, 116, 54, 92) +
    built(1002, 0, 196, 168, 92) +
    surprise(152, 256, 24) +
    built(1006, 2, 322, 66, 84) +
    built(1006, 2, 446, 60, 92) +
    built(1002, 0, 480, 200, 64) +
    stroke([from, to], '#7a4306', 13, { 'stroke-opacity': 0.35 }) +
    stroke([from, to], '#ffe14d', 8, { 'stroke-dasharray': '16 13' }) +
    raised(icon('pencil', to[0] - 8, to[1] - 104, 108), 7, '#1c4a1c') +
    planted('cherry', 46, 106, 84) +
    planted('linden', 40, 226, 90) +
    planted('fir', 46, 352, 88) +
    planted('poplar', 606, 116, 96) +
    planted('plane', 610, 232, 88) +
    planted('birch', 606, 356, 92);
  return clipped(rect(0, 0, width, height, '#ffffff', 20), all);
}

/** As it stands in the city, about the middle of its plot. */
function cityShop(type: number, storeys: number): Svg {
  const shop = { type, size: 1, side: 102, ground: 46, storey: 28 };
  const floors = Array.from({ length: storeys }, (_, n) => at(0, -shop.ground - n * shop.storey, shopStorey(shop)));
  const roof = at(0, -shop.ground - storeys * shop.storey, shopRoof(shop));
  return at(-shop.side, 0, shopBottom(shop) + floors.join('') + roof);
}

/** In the middle of 116 by 114, with a shadow on the grass. */
const onLand = (thing: Svg): Svg => ellipse(60, 80, 28, 8, '#2d5b22', { 'fill-opacity': 0.35 }) + thing;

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

export const delimit = pictures('FDelimit', {
  FDelimit_Land_png: picture(LAND.width, LAND.height, land),
  FDelimit_Surroundings_png: picture(BOARD.width, BOARD.height, surroundings),
  FDelimit_Poster_png: picture(652, 400, poster),
  FDelimit_Strip_png: picture(60, 48, () => rect(0, 0, 60, 48, '#c9c9c9', 14) + rect(0, 0, 60, 45, '#ffffff', 14), {
    grid: inner(60, 48, 18, 18),
  }),
  FDelimit_House1_png: picture(66, 66, () => at(33, 44, cityShop(1002, 0), 0.31)),
  FDelimit_House2_png: picture(66, 66, () => at(33, 47, cityShop(1006, 2), 0.27)),
  FDelimit_Surprise_png: picture(66, 66, () => surprise(33, 32, 28)),
  FDelimit_Area_png: picture(66, 66, () => icon('triangular-ruler', 3, 3, 60)),
  DelimitLand_Building_1_png: picture(116, 114, () => at(58, 66, cityShop(1002, 0), 0.3)),
  DelimitLand_Building_2_png: picture(116, 114, () => at(58, 70, cityShop(1006, 2), 0.32)),
  DelimitLand_RandomMark_png: picture(116, 114, () => onLand(surprise(58, 57, 24))),
});
