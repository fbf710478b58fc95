import { mix, palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { dice } from '../paint/iso.ts';
import { cloud } from '../paint/scenes.ts';
import { at, circle, clipped, gradient, path, rect, stroke, type Svg } from '../paint/svg.ts';
import { iconPicture } from '../paint/widgets.ts';
import { picture, pictures } from '../recipe.ts';

const [WIDTH, HEIGHT] = [658, 260];
const QUAY = 168;

interface Climate {
  sky: readonly [above: string, horizon: string];
  land: string;
  water: string;
  tree: string;
  snow?: boolean;
}

const MILD: Climate = { sky: ['#6fc0ee', '#e3f5fd'], land: '#7cc46a', water: '#3aa0e8', tree: 'deciduous-tree' };
const NORTH: Climate = { sky: ['#8fb4d0', '#e8f1f6'], land: '#5f9a86', water: '#3c83b5', tree: 'evergreen-tree' };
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

function sky({ sky: [above, horizon] }: Climate, width: number, roll: () => number): Svg {
  const air = gradient([
    [0, above],
    [1, horizon],
  ]);
  const clouds = [0.15, 0.5, 0.85].map((x) => at(width * x + roll() * 40, 26 + roll() * 30, cloud('#ffffffcc'), 0.6));
  return air.define + rect(0, 0, width, 200, air.fill) + circle(60 + roll() * 300, 56, 24, '#fff3c4') + clouds.join('');
}

function water(colour: string, top: number, width: number, roll: () => number): Svg {
  const deep = gradient([
    [0, shade(colour, 1.3)],
    [1, colour],
  ]);
  const ripples = Array.from({ length: 22 }, () =>
    rect(roll() * width, top + 8 + roll() * 100, 18 + roll() * 34, 3, '#ffffff55', 2),
  );
  return deep.define + rect(0, top, width, 120, deep.fill) + ripples.join('');
}

function hills({ land, snow, sky: [, horizon] }: Climate, roll: () => number): Svg {
  const peaks = Array.from({ length: 6 }, (_, n) => {
    const [x, y] = [n * 130 + roll() * 50 - 20, 44 + roll() * 44];
    const flank = (depth: number, colour: string): Svg =>
      path(`M${x} ${y} l${depth * 1.1} ${depth} h${-depth * 2.2}z`, colour);
    return flank(140, mix(land, horizon, 0.55)) + (snow ? flank(30, '#ffffff') : '');
  });
  const [left, right] = [70 + roll() * 40, 70 + roll() * 40];
  return peaks.join('') + path(`M0 130 Q150 ${left} 320 128 T${WIDTH} ${right} V${QUAY} H0z`, snow ? '#eef6fb' : land);
}

function waterfront(climate: Climate, roll: () => number): Svg {
  let street = '';
  for (let x = 14; x < 420;) {
    const pick = (colours: readonly string[]): string => colours[Math.floor(roll() * colours.length)];
    const [width, top] = [38 + roll() * 16, QUAY - 40 - roll() * 30];
    const wall = pick(WALLS);
    street += rect(x, top, width, QUAY - top, wall) + rect(x + width - 6, top, 6, QUAY - top, shade(wall, 0.88));
    street += path(
      `M${x - 4} ${top} l${width / 2 + 4} -20 l${width / 2 + 4} 20z`,
      climate.snow ? '#c9dcec' : pick(ROOFS),
    );
    for (let y = top + 8; y < QUAY - 14; y += 18) {
      street += rect(x + 7, y, 8, 11, '#6aa9d6', 2) + rect(x + width - 19, y, 8, 11, '#ffd873', 2);
    }
    x += width + 4;
    if (roll() < 0.4) {
      street += icon(climate.tree, x - 8, QUAY - 50, 52);
      x += 36;
    }
  }
  return street;
}

function pier(top: number, width: number): Svg {
  const posts = Array.from({ length: Math.ceil(width / 60) }, (_, n) => rect(n * 60 + 18, top, 10, 30, '#8a5a34', 3));
  return posts.join('') + rect(-8, top, width + 8, 13, '#b9824f', 4) + rect(-8, top - 2, width + 8, 7, '#e0b07a', 3);
}

const framed = (width: number, height: number, scene: Svg): Svg =>
  clipped(rect(0, 0, width, height, '#fff', 18), scene);

function harbour(climate: Climate, sight: string, seed: number): Svg {
  const roll = dice(seed * 37);
  return framed(
    WIDTH,
    HEIGHT,
    sky(climate, WIDTH, roll) +
      hills(climate, roll) +
      waterfront(climate, roll) +
      icon(sight, 490, QUAY - 132, 138) +
      water(climate.water, QUAY, WIDTH, roll) +
      pier(QUAY, WIDTH) +
      icon('sailboat', 200 + roll() * 200, 138, 70),
  );
}

/** Open water off a pier, where a boat is shown. */
function slipway(): Svg {
  const roll = dice(5);
  const isle = path('M400 166 Q470 110 520 146 T600 150 V166z', mix(MILD.land, MILD.sky[1], 0.45));
  return framed(572, 280, sky(MILD, 572, roll) + isle + water(MILD.water, 164, 572, roll) + pier(182, 150));
}

function warehouse(): Svg {
  const slats = [96, 108, 120, 132].map((y) => rect(52, y, 66, 3, shade(palette.head, 0.8))).join('');
  return (
    rect(4, 146, 162, 12, '#b8cad6', 6) +
    path('M18 66 L85 24 L152 66 V148 H18z', '#ffe2ad') +
    rect(138, 66, 14, 82, '#f1cb8a') +
    stroke(
      [
        [12, 68],
        [85, 22],
        [158, 68],
      ],
      palette.red,
      14,
    ) +
    circle(85, 60, 10, '#6aa9d6') +
    rect(52, 84, 66, 64, palette.head, 4) +
    slats +
    icon('package', 4, 110, 46) +
    icon('package', 112, 102, 56)
  );
}

function footShade(): Svg {
  const dusk = gradient([
    [0, palette.edge, 0],
    [0.35, palette.edge, 0.8],
    [1, palette.edge, 0.92],
  ]);
  return dusk.define + clipped(rect(0, -30, WIDTH, 102, '#fff', 18), rect(0, 0, WIDTH, 72, dusk.fill));
}

export const harbours = pictures('FHarbour', {
  FHarbour_Slipway_png: picture(572, 280, slipway),
  FHarbour_Warehouse_png: picture(170, 170, warehouse),
  FHarbour_Shade_png: picture(WIDTH, 72, footShade),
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
