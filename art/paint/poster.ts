import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from './colour.ts';
import { circle, clipped, gradient, type Point, polygon, rect, starPoints, type Svg } from './svg.ts';

const [WIDTH, HEIGHT] = [658, 200];
const SUN: Point = [550, 104];
const ROOFS = [34, 58, 42, 74, 30, 52, 66, 38, 80, 46, 60, 36, 70, 44];
const SPARKS = [
  [418, 18, 7],
  [626, 36, 11],
  [446, 176, 7],
  [636, 150, 7],
];

const town = (ink: string): Svg =>
  ROOFS.map((high, n) => rect(n * 48, HEIGHT - high, 44, high + 4, ink, 3, { 'fill-opacity': 0.28 })).join('');

/**
 * The head of an activity's page: things in a burst of light at the right, and a calm ground for words at the left.
 * Something else than the town may stand at its foot, drawn in the dark colour that it is given.
 */
export function poster(colour: string, things: () => Svg, foot: (ink: string) => Svg = town): Recipe {
  return picture(WIDTH, HEIGHT, () => {
    const sky = gradient(
      [
        [0, shade(colour, 0.72)],
        [0.55, colour],
        [1, mix(colour, '#ffffff', 0.35)],
      ],
      'right',
    );
    const far = (turn: number): Point => [
      SUN[0] + 700 * Math.cos(turn * 2 * Math.PI),
      SUN[1] + 700 * Math.sin(turn * 2 * Math.PI),
    ];
    const rays = Array.from({ length: 14 }, (_, n) =>
      polygon([SUN, far(n / 14), far((n + 0.45) / 14)], '#ffffff', { 'fill-opacity': 0.06 }),
    );
    const sparks = SPARKS.map(([x, y, size]) => polygon(starPoints(x, y, size, size / 3, 4), '#fff3c4'));
    const light = circle(...SUN, 88, '#ffffff', { 'fill-opacity': 0.22 });
    const all = [rect(0, 0, WIDTH, HEIGHT, sky.fill), ...rays, foot(shade(colour, 0.55)), light, ...sparks, things()];
    return sky.define + clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), all.join(''));
  });
}
