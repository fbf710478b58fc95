/*
 * Draws a glass drum on its stand about the origin, with fifteen numbered balls heaped in rows
 * from the bottom up and a sixteenth, number 8, painted over them.
 */
import { contour } from '../paint/form.ts';
import { dice } from '../paint/iso.ts';
import { lettering } from '../paint/letters.ts';
import { moulded } from '../paint/moulded.ts';
import { at, circle, clipped, ellipse, path, rect, type Svg, times } from '../paint/svg.ts';

const COLOURS = ['#f2485f', '#ffc53d', '#3aa0e8', '#4cc38a', '#9a5be0', '#ff8a2e'];

/**
 * The remainder by six picks the colour, so a number keeps its own: 8 leaves 2 and is blue.
 */
const ball = (x: number, y: number, r: number, number: number): Svg =>
  circle(x, y, r + 2, '#2b1626') +
  circle(x, y, r, COLOURS[number % COLOURS.length]) +
  circle(x - r * 0.2, y - r * 0.1, r * 0.56, '#ffffff') +
  lettering(String(number), x - r * 0.2, y - r * 0.1, r * 0.72, '#2b1626') +
  ellipse(x + r * 0.2, y - r * 0.62, r * 0.3, r * 0.16, '#ffffff', { 'fill-opacity': 0.8 });

/** The drum from which the numbers are drawn, about its middle. */
export function lotteryDrum(size: number): Svg {
  const roll = dice(12);
  const balls = times(15, (n) => {
    const [column, row] = [n % 5, Math.floor(n / 5)];
    // Ball 7 is in column 2 of row 1: x is -62 + 62 + 14 = 14, y is 39 less the roll, and its
    // number is 7 + 77 % 42 = 42. As 11 and 42 share no factor, the fifteen numbers differ.
    return ball(-62 + column * 31 + (row % 2) * 14, 66 - row * 27 - roll() * 9, 18, 7 + ((n * 11) % 42));
  });
  const stand =
    path('M-70 84H70L92 122H-92Z', '#d9304c') +
    rect(-104, 112, 208, 20, '#ffc53d', 8) +
    rect(-14, -112, 28, 22, '#ffc53d', 6);
  return at(
    0,
    0,
    contour(stand + circle(0, 0, 98, '#ffffff'), 8, 5) +
      moulded(stand, 6, '#5a1226') +
      circle(0, 0, 98, '#ffc53d') +
      circle(0, 0, 88, '#bfeaff') +
      clipped(circle(0, 0, 87, '#000000'), balls + ball(10, -22, 19, 8)) +
      path('M-64 -20C-60 -54 -32 -74 0 -76C-30 -62 -46 -44 -50 -16Z', '#ffffff', { 'fill-opacity': 0.75 }) +
      circle(0, 0, 88, 'none', { stroke: '#ffffff', 'stroke-width': 4, 'stroke-opacity': 0.6 }),
    size / 236,
  );
}
