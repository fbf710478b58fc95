/*
 * Paints a backdrop in layers from far to near: sky, sun, clouds, two rows of towers, a meadow and
 * trees, cut to a rectangle with round corners. Heights follow the horizon at 0.52 of the picture,
 * while towers, trees, sun and clouds have fixed x positions that do not stretch with the width.
 */
import { shade } from './colour.ts';
import { tree } from './plants.ts';
import { cloud } from './scenes.ts';
import { at, circle, clipped, ellipse, gradient, rect, type Svg } from './svg.ts';

/** A tower of the far city, its right side in the shade. */
function tower(x: number, foot: number, wide: number, high: number, colour: string): Svg {
  const front = gradient([
    [0, shade(colour, 1.35)],
    [1, colour],
  ]);
  // A tower 120 high gets 7 - 1 = 6 rows of windows. The right window ends at 0.62 of the width,
  // inside the lit front of 0.76. Within the callback `at` is a fraction and hides the imported
  // function.
  const floors = Array.from({ length: Math.floor(high / 17) - 1 }, (_, floor) =>
    [0.14, 0.43].map((at) =>
      rect(x + wide * at, foot - high + 11 + 17 * floor, wide * 0.19, 8, '#ffffff', 1.5, { 'fill-opacity': 0.6 }),
    ),
  );
  return (
    front.define +
    rect(x, foot - high, wide, high + 40, shade(colour, 0.88), 5) +
    rect(x, foot - high, wide * 0.76, high + 40, front.fill, 5) +
    floors.flat().join('')
  );
}

const sunlitCloud = (): Svg => at(3, 7, cloud('#bfe0f4')) + cloud();

/** The sunny edge of the city, pale enough for a block to stand out before it. */
export function outskirts(width: number, height: number): Svg {
  const horizon = height * 0.52;
  const sky = gradient([
    [0, '#3fa6ec'],
    [0.35, '#8fd2f8'],
    [0.62, '#eaf9ff'],
  ]);
  const sun = gradient(
    [
      [0, '#ffffff', 0.95],
      [0.22, '#fffdf0', 0.6],
      [1, '#ffffff', 0],
    ],
    'radial',
  );
  const meadow = gradient([
    [0, '#c9ee9d'],
    [0.4, '#9fdb74'],
    [1, '#6fbf4e'],
  ]);
  const glade = gradient(
    [
      [0, '#f3ffd8', 0.55],
      [1, '#f3ffd8', 0],
    ],
    'radial',
  );
  // Steps of 54 with towers 46 wide leave gaps of 8, and the last tower ends at 674.
  const far = [120, 84, 150, 104, 70, 96, 62, 88, 112, 160, 92, 134, 76].map((high, n) =>
    tower(n * 54 - 20, horizon, 46, high, n % 2 ? '#b5d9f2' : '#c3e2f6'),
  );
  const near = [
    [6, 62, 92],
    [76, 50, 128],
    [132, 44, 66],
    [482, 46, 72],
    [534, 54, 138],
    [596, 62, 98],
  ].map(([x, wide, high], n) => tower(x, horizon + 10, wide, high, ['#8cc2ea', '#9bb8ec', '#a4d3e4'][n % 3]));
  const trees = [
    [-2, 84],
    [48, 62],
    [98, 74],
    [150, 54],
    [500, 58],
    [548, 76],
    [604, 64],
    [652, 86],
  ].map(([x, size]) => at(x, horizon + 34, tree('linden', size)));
  // The meadow has to follow the towers: they reach 40 below their foot, and it covers their lower
  // ends. Its edge sinks from 0.51 of the height in the middle to about 0.57 at the sides, hence
  // the extra length.
  return (
    sky.define +
    sun.define +
    meadow.define +
    glade.define +
    clipped(
      rect(0, 0, width, height, '#fff', 18),
      rect(0, 0, width, height, sky.fill) +
        circle(170, 40, 260, sun.fill) +
        at(96, 104, sunlitCloud(), 0.8) +
        at(476, 74, sunlitCloud(), 0.95) +
        at(330, 132, sunlitCloud(), 0.5) +
        far.join('') +
        near.join('') +
        ellipse(width / 2, height * 1.02, width * 1.1, height * 0.51, meadow.fill) +
        trees.join('') +
        ellipse(width * 0.42, height * 0.82, width * 0.5, height * 0.2, glade.fill),
    )
  );
}
