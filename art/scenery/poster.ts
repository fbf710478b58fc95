/*
 * Builds a wide banner as one SVG string and hands picture the callback that draws it. Layers are
 * joined from back to front: sky, town, a dark veil, the burst of light, floor, paper snow, sparks
 * and last the caller's things. All fixed tints are worked out from the one colour passed in, and
 * the four gradient definitions go ahead of the clipped drawing that uses their fills.
 */
import { picture, type Recipe } from '../recipe.ts';
import { mix, shade } from '../paint/colour.ts';
import { dice } from '../paint/iso.ts';
import { raised } from '../paint/moulded.ts';
import { sunburst } from '../paint/sunburst.ts';
import { circle, clipped, ellipse, gradient, type Point, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';

const [WIDTH, HEIGHT] = [658, 200];
const SUN: Point = [550, 100];
const ROOFS = [34, 58, 42, 74, 30, 52, 66, 38, 80, 46, 60, 36, 70, 44];
/**
 * Given as x, y and reach. The inner corners lie at reach / 3.4, so a spark of 10 narrows to about
 * 2.9 between its points.
 */
const SPARKS = [
  [452, 20, 10],
  [632, 34, 14],
  [452, 168, 9],
  [640, 146, 9],
];

/** Two rows of houses in the haze, their windows lit. */
function town(ink: string): Svg {
  const roll = dice(23);
  const row = (from: number, by: number, more: number, opacity: number): Svg =>
    ROOFS.map((high, n) => {
      const [x, top] = [from + n * 48, HEIGHT - high * by - more];
      // Two columns of three, 17 apart. The back row rolls for its windows too, though they are
      // dropped below; skipping those rolls would change which front windows are lit.
      const windows = Array.from({ length: 6 }, (_, w) =>
        roll() < 0.5
          ? rect(x + 9 + (w % 2) * 17, top + 10 + Math.floor(w / 2) * 17, 8, 10, '#ffe9a8', 1.5, {
              'fill-opacity': 0.3,
            })
          : '',
      );
      return rect(x, top, 44, HEIGHT, ink, 4, { 'fill-opacity': opacity }) + (more ? '' : windows.join(''));
    }).join('');
  return row(-26, 0.8, 34, 0.16) + row(0, 0.9, 0, 0.34);
}

/** Paper snow in the light, so that it never lies under the words. */
function confetti(): Svg {
  const roll = dice(41);
  const colours = ['#ffe27a', '#ffffff', '#ff9ecb', '#8fe3ff', '#b6f09a'];
  return Array.from({ length: 26 }, (_, n) => {
    const [x, y, turn, size] = [446 + roll() * 206, roll() * 176, roll() * 180, 6 + roll() * 5];
    return rect(x, y, size, size * 0.6, colours[n % colours.length], 1.5, {
      transform: `rotate(${Math.round(turn)} ${Math.round(x)} ${Math.round(y)})`,
      'fill-opacity': 0.85,
    });
  }).join('');
}

/** The head of an activity's page: things in a burst of light at the right, and a calm ground for words at the left. */
export function poster(colour: string, things: () => Svg): Recipe {
  return picture(WIDTH, HEIGHT, () => {
    const sky = gradient(
      [
        [0, shade(colour, 0.66)],
        [0.5, shade(colour, 0.92)],
        [1, mix(colour, '#ffffff', 0.22)],
      ],
      'across',
    );
    const light = gradient(
      [
        [0, '#fffbe0', 0.95],
        [0.35, '#fff0b0', 0.6],
        [1, mix(colour, '#ffffff', 0.5), 0],
      ],
      'radial',
    );
    // Words stand there.
    const calm = gradient(
      [
        [0, shade(colour, 0.6), 0.95],
        [0.54, shade(colour, 0.7), 0.88],
        [0.74, shade(colour, 0.9), 0],
      ],
      'right',
    );
    const floor = gradient([
      [0, mix(colour, '#ffffff', 0.75)],
      [1, mix(colour, '#ffffff', 0.3)],
    ]);
    // The veil comes after the town, to dim the houses behind the words, but before the sunburst,
    // which would otherwise lose its brightness at the left.
    const all = [
      rect(0, 0, WIDTH, HEIGHT, sky.fill),
      town(shade(colour, 0.5)),
      rect(0, 0, WIDTH, HEIGHT, calm.fill),
      sunburst(...SUN, 230),
      circle(...SUN, 170, light.fill),
      ellipse(546, 190, 158, 20, shade(colour, 0.6), { 'fill-opacity': 0.5 }),
      ellipse(546, 185, 152, 17, floor.fill),
      confetti(),
      ...SPARKS.map(([x, y, size]) => polygon(starPoints(x, y, size, size / 3.4, 4), '#fffbe6')),
      raised(things(), 7, shade(colour, 0.3), 0.5),
    ];
    return (
      sky.define +
      calm.define +
      light.define +
      floor.define +
      clipped(rect(0, 0, WIDTH, HEIGHT, '#ffffff', 18), all.join(''))
    );
  });
}
