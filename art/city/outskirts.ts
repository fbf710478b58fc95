/*
 * Paints a rounded backdrop from back to front: sky, sun and clouds, a pale row of towers, a few
 * bright outlined ones, then the meadow and trees that cover their feet. Horizon and meadow follow
 * the given size, while towers, trees, clouds and sun have fixed x positions, so the scene suits a
 * width near the 674 that the far row reaches.
 */
import { shade } from '../paint/colour.ts';
import { tree } from './plants.ts';
import { cloud } from '../paint/skyline.ts';
import { sunburst } from '../paint/sunburst.ts';
import { at, circle, clipped, ellipse, gradient, group, rect, type Svg } from '../paint/svg.ts';

/** A tower of the city, its right side in the shade. Those that stand near have a line around them. */
function tower(x: number, foot: number, wide: number, high: number, colour: string, isNear = false): Svg {
  const front = gradient([
    [0, shade(colour, 1.3)],
    [1, colour],
  ]);
  const pane = isNear ? '#fffbe0' : '#ffffff';
  // Rows of two panes, 17 apart from 11 below the roof. One row is dropped so that the lowest
  // stays above the foot: a height of 62 gives 2 rows.
  const floors = Array.from({ length: Math.floor(high / 17) - 1 }, (_, floor) =>
    [0.14, 0.43].map((at) =>
      rect(x + wide * at, foot - high + 11 + 17 * floor, wide * 0.19, 8, pane, 1.5, { 'fill-opacity': 0.75 }),
    ),
  );
  // The walls run 40 past the foot because the meadow's edge curves down towards the sides, and a
  // shorter wall would show a gap there.
  return (
    front.define +
    rect(x, foot - high, wide, high + 40, shade(colour, isNear ? 0.74 : 0.86), 5, isNear ? LINE : {}) +
    rect(x, foot - high, wide * 0.76, high + 40, front.fill, 5) +
    rect(x + 3, foot - high + 2, wide * 0.76 - 6, 3.5, '#ffffff', 2, { 'fill-opacity': 0.75 }) +
    floors.flat().join('')
  );
}

const FRONTS = ['#ff9f7a', '#5fb4f4', '#ffd27a', '#a48cf0'];
const LINE = { stroke: '#2b4a86', 'stroke-width': 4 } as const;

const sunlitCloud = (): Svg => at(3, 7, cloud('#bfe0f4')) + cloud();

/** The sunny edge of the city, pale enough for a block to stand out before it. */
export function outskirts(width: number, height: number): Svg {
  const horizon = height * 0.52;
  const sky = gradient([
    [0, '#1f8fec'],
    [0.32, '#6cc6fa'],
    [0.56, '#e0f8ff'],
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
    [0, '#c4f08a'],
    [0.4, '#8fdc5c'],
    [1, '#4fae3c'],
  ]);
  const glade = gradient(
    [
      [0, '#f3ffd8', 0.55],
      [1, '#f3ffd8', 0],
    ],
    'radial',
  );
  const far = [120, 84, 150, 104, 70, 96, 62, 88, 112, 160, 92, 134, 76].map((high, n) =>
    tower(n * 54 - 20, horizon, 46, high, n % 2 ? '#94ccf4' : '#aadaf8'),
  );
  // Each is x, width and height. The space between 176 and 482 stays free of near towers, for the
  // block in front.
  const near = [
    [6, 62, 92],
    [76, 50, 128],
    [132, 44, 66],
    [482, 46, 72],
    [534, 54, 138],
    [596, 62, 98],
  ].map(([x, wide, high], n) => tower(x, horizon + 10, wide, high, FRONTS[n % 4], true));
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
  // The definitions stand outside the clipped group, whose first argument is the clipping shape
  // and not a visible one.
  return (
    sky.define +
    sun.define +
    meadow.define +
    glade.define +
    clipped(
      rect(0, 0, width, height, '#fff', 18),
      rect(0, 0, width, height, sky.fill) +
        group(sunburst(170, 40, 440, '#ffffff', 0.5, 24), 'rotate(3.75 170 40)') +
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
