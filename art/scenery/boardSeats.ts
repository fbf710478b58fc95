/*
 * Draws two pictures of 288 by 326 as SVG text: a lit room with an empty armchair, and a lowered
 * curtain. Parts are joined from back to front, so the order of the + chain decides what hides
 * what. A gradient comes as a pair, and its define has to be in the same output as the shapes that
 * use its fill. That is why armchair returns its own defines and vacantChair can set it down as
 * one piece.
 */
import { palette, shade } from '../paint/colour.ts';
import { contour } from '../paint/form.ts';
import { outskirts } from '../city/outskirts.ts';
import { at, circle, clipped, ellipse, gradient, path, polygon, rect, type Svg, times } from '../paint/svg.ts';

const [WIDTH, HEIGHT] = [288, 326];
const framed = (drawing: Svg): Svg => clipped(rect(0, 0, WIDTH, HEIGHT, '#000000', 18), drawing);

/** A large leather chair, around x = 0 and standing on y = 0. */
export function armchair(): Svg {
  const leather = gradient([
    [0, '#ff8a6b'],
    [0.5, '#d9483f'],
    [1, '#a92c35'],
  ]);
  const seat = gradient([
    [0, '#ff9d7c'],
    [1, '#c83b3c'],
  ]);
  const back = path('M-74 -70 Q-92 -232 0 -236 Q92 -232 74 -70 Z', leather.fill);
  const arm = (x: number): Svg => rect(x - 21, -108, 42, 82, leather.fill, 18);
  // Pedestal and back come first, then the seat, then the arms. Each arm reaches from 61 to 103
  // beside the middle, so it overlaps the seat, which ends at 72, by 11.
  const body =
    rect(-7, -32, 14, 26, '#5a6b7c') +
    path('M-62 0 Q-60 -12 0 -16 Q60 -12 62 0 Z', '#6f8294') +
    back +
    rect(-72, -84, 144, 58, seat.fill, 24) +
    arm(-82) +
    arm(82);
  return (
    leather.define +
    seat.define +
    ellipse(8, 0, 96, 14, '#1f2f4c', { 'fill-opacity': 0.26 }) +
    contour(body, 7, 7) +
    body +
    path('M-52 -110 Q-66 -210 -8 -218', 'none', {
      stroke: '#ffffff',
      'stroke-width': 7,
      'stroke-linecap': 'round',
      'stroke-opacity': 0.45,
    }) +
    [
      [-26, -176],
      [26, -176],
      [0, -142],
    ]
      .map(([x, y]) => circle(x, y, 6, '#8e2230') + circle(x - 1.5, y - 1.5, 2.4, '#ffc0a8'))
      .join('')
  );
}

/** The chair of a director who is yet to be appointed. */
export function vacantChair(): Svg {
  const wall = gradient([
    [0, '#ffe9bd'],
    [1, '#f4bd74'],
  ]);
  const beam = gradient(
    [
      [0, '#ffffff', 0.75],
      [1, '#ffffff', 0],
    ],
    'down',
  );
  // At 0.52 the 400 by 250 view comes to 208 by 130, so it fills the 200 by 130 window and the
  // clip takes off the other 8. The chair follows the beam, so the light lies behind it.
  return framed(
    wall.define +
      beam.define +
      rect(0, 0, WIDTH, HEIGHT, wall.fill) +
      rect(34, 18, 220, 150, '#ffffff', 14) +
      clipped(rect(44, 28, 200, 130, '#000000', 8), at(44, 28, outskirts(400, 250), 0.52)) +
      rect(139, 28, 10, 130, '#ffffff') +
      rect(0, 262, WIDTH, 64, '#b8683b') +
      rect(0, 262, WIDTH, 6, '#e59a60') +
      polygon(
        [
          [100, 0],
          [188, 0],
          [270, 326],
          [18, 326],
        ],
        beam.fill,
      ) +
      at(144, 302, armchair(), 1) +
      circle(238, 280, 35, '#1f6b45') +
      circle(238, 276, 35, '#ffffff') +
      circle(238, 276, 30, palette.green) +
      rect(221, 270, 34, 12, '#ffffff', 4) +
      rect(232, 259, 12, 34, '#ffffff', 4),
  );
}

/** Before a post that is not open yet the curtain is down. */
export function closedCurtain(colour: string): Svg {
  const fold = gradient(
    [
      [0, shade(colour, 0.66)],
      [0.35, shade(colour, 1.18)],
      [0.6, colour],
      [1, shade(colour, 0.6)],
    ],
    'right',
  );
  const swag = gradient([
    [0, shade(colour, 0.8)],
    [1, shade(colour, 1.14)],
  ]);
  const glow = gradient(
    [
      [0, '#fff3c4', 0.6],
      [1, '#fff3c4', 0],
    ],
    'radial',
  );
  // The six strips are 49 wide at steps of 48, so that no seam shows, and they end at 308, behind
  // the boards that begin at 302. Each gold swag hangs lower than the coloured one over it, which
  // leaves a gold trim.
  return framed(
    fold.define +
      swag.define +
      glow.define +
      times(6, (n) => rect(n * 48, 0, 49, HEIGHT - 18, fold.fill)) +
      rect(0, HEIGHT - 34, WIDTH, 10, '#ffd35c') +
      rect(0, HEIGHT - 24, WIDTH, 24, '#7a4a28') +
      ellipse(WIDTH / 2, 168, 132, 120, glow.fill) +
      times(
        3,
        (n) =>
          path(`M${n * 96 - 4} -8 h104 q-8 74 -52 78 q-44 -4 -52 -78 Z`, '#ffd35c') +
          path(`M${n * 96 - 4} -14 h104 q-8 72 -52 76 q-44 -4 -52 -76 Z`, swag.fill),
      ),
  );
}
