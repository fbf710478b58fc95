import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { bush, type Leaves, tree } from '../paint/plants.ts';
import { at, circle, clipped, ellipse, gradient, path, rect, stroke, type Svg } from '../paint/svg.ts';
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

/** The land on the day it is offered: sun, a sign with a ribbon, and a house to dream of. */
function poster(): Svg {
  const [width, height] = [652, 296];
  const sky = gradient([
    [0, '#58b6ee'],
    [0.7, '#c9edfb'],
    [1, '#eefaf0'],
  ]);
  const glow = gradient(
    [
      [0, '#fff6c4', 1],
      [1, '#fff6c4', 0],
    ],
    'radial',
  );
  const cloud = (x: number, y: number, size: number): Svg =>
    ellipse(x, y, size, size * 0.34, '#ffffff', { 'fill-opacity': 0.85 }) +
    circle(x - size * 0.3, y - size * 0.2, size * 0.34, '#ffffff', { 'fill-opacity': 0.85 }) +
    circle(x + size * 0.2, y - size * 0.28, size * 0.42, '#ffffff', { 'fill-opacity': 0.85 });
  const hill = (d: string, colour: string): Svg => path(d, colour);
  const sign =
    rect(282, 118, 10, 82, '#8f6242', 3) +
    rect(360, 118, 10, 82, '#8f6242', 3) +
    rect(258, 70, 136, 78, '#c98d4e', 12) +
    rect(264, 75, 124, 66, '#fff3d6', 9) +
    icon('key', 274, 82, 50) +
    icon('house-with-garden', 326, 80, 54);
  const fence = Array.from({ length: 33 }, (_, n) =>
    rect(n * 20 + 4, 214 + 3 * Math.sin(n / 5), 9, 34, '#ffffff', 4, { stroke: '#b5c8bb', 'stroke-width': 1.5 }),
  ).join('');
  const all =
    sky.define +
    rect(0, 0, width, height, sky.fill) +
    glow.define +
    circle(560, 54, 110, glow.fill) +
    circle(560, 54, 30, '#ffe36e') +
    cloud(110, 52, 50) +
    cloud(400, 38, 38) +
    hill('M0 150 Q120 96 260 146 T520 132 T652 150 V296 H0 Z', '#8fd08a') +
    hill('M0 178 Q170 138 340 176 T652 170 V296 H0 Z', '#7ccb5f') +
    planted('linden', 60, 190, 92) +
    planted('cherry', 146, 186, 80) +
    icon('house-with-garden', 446, 78, 130) +
    planted('poplar', 604, 190, 104) +
    hill('M0 200 Q200 184 400 204 T652 196 V296 H0 Z', '#97dc62') +
    sign +
    stroke(
      [
        [0, 226],
        [652, 226],
      ],
      '#ffffff',
      6,
    ) +
    fence +
    shrub(40, 262, 44, '#ff9db8') +
    shrub(226, 268, 38, '#fff0a0') +
    shrub(430, 266, 40, '#ffffff') +
    shrub(612, 262, 46, '#c9a6f5');
  return clipped(rect(0, 0, width, height, '#ffffff', 20), all);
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
  FDelimit_Poster_png: picture(652, 296, poster),
  FDelimit_Strip_png: picture(60, 48, () => rect(0, 0, 60, 48, '#c9c9c9', 14) + rect(0, 0, 60, 45, '#ffffff', 14), {
    grid: inner(60, 48, 18, 18),
  }),
  FDelimit_Clock_png: picture(80, 60, () => rect(0, 0, 80, 60, '#b9c6cf', 16) + rect(4, 4, 72, 52, '#123848', 13), {
    grid: inner(80, 60, 22, 22),
  }),
  FDelimit_House1_png: picture(66, 66, () => icon('house', 3, 3, 60)),
  FDelimit_House2_png: picture(66, 66, () => icon('department-store', 3, 3, 60)),
  FDelimit_Surprise_png: picture(66, 66, () => surprise(33, 32, 28)),
  FDelimit_Area_png: picture(66, 66, () => icon('triangular-ruler', 3, 3, 60)),
  DelimitLand_Building_1_png: picture(116, 114, () => onLand(icon('house', 34, 33, 48))),
  DelimitLand_Building_2_png: picture(116, 114, () => onLand(icon('department-store', 30, 26, 56))),
  DelimitLand_RandomMark_png: picture(116, 114, () => onLand(surprise(58, 57, 24))),
});
