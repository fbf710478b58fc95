/*
 * Sports things and flags, painted back to front by joining strings. The flags come from one
 * maker, which takes its colours and its sign when the module loads and its gradients only when
 * the toy is painted. A sign is therefore finished SVG with flat colours, and it must already fit
 * the cloth, since nothing moves or clips it.
 */
import { circle, group, path, polygon, rect, starPoints, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * The middle colour also strokes the edge, so three are needed in the order light, body, shade.
 * The pole comes after the cloth and the sign and covers the cloth's stroked left edge.
 */
const flag =
  (colour: readonly [string, string, string], sign: Svg): Toy =>
  ({ across, down }) =>
    path(
      'M8 4.6C12 2.4 16 2.8 19 4.4S26 6.4 29.6 4.2V18.4C26 20.6 22 20 19 18.4S12 16.8 8 19Z',
      across(...colour),
      soft(colour[1], 1.6),
    ) +
    sign +
    thick((fill) => rect(4.2, 2.8, 3.6, 27.6, fill, 1.6), down('#ffe9a8', '#d98a2c'), '#8a4a14', 0.5, 0) +
    circle(6, 2.9, 2.5, '#ffd23a');

/**
 * The dark half of a board of six columns and four rows, built once at load. Odd rows start one
 * column further right, which makes the squares alternate.
 */
const squares = times(12, (n) => {
  const [row, column] = [Math.floor(n / 3), n % 3];
  const x = 8 + (column * 2 + (row % 2)) * 3.6;
  // The six offsets, one for each column, let the squares follow the wave of the cloth. For n = 4,
  // row and column are both 1, so x = 8 + 3 * 3.6 = 18.8 and y = 4.2 + 3.6 + 0.8 = 8.6.
  const y = 4.2 + row * 3.6 + [0.2, -0.8, -0.4, 0.8, 1.4, 0.8][column * 2 + (row % 2)];
  return rect(x, y, 3.7, 3.7, '#27304f');
});

const bow: Toy = ({ across }) =>
  path('M8 3.4L8 28.6', 'none', soft('#fff3d6', 1.7)) +
  path(
    'M8 2.6C13 3.6 13.6 7 16.6 8.4C21.4 10.6 21.4 21.4 16.6 23.6C13.6 25 13 28.4 8 29.4',
    'none',
    soft('#8a3f14', 4.6),
  ) +
  path(
    'M8 2.2C13 3.2 13.6 6.6 16.4 8C21 10.4 21 21 16.4 23.2C13.6 24.6 13 28 8 29',
    'none',
    soft(across('#ffb45a', '#e87a24'), 2.8),
  ) +
  path('M4 16H25', 'none', soft('#ffcf3a', 2.6)) +
  path('M24 11.4L31 16L24 20.6Z', '#ff4f62', soft('#ff4f62', 1.4)) +
  path('M1.6 11.8L6.4 16L1.6 20.2Z', '#3f9cf5', soft('#3f9cf5', 1.4));

/**
 * The thumb's path is left open: its fill still closes, but no stroke crosses the gap, so the
 * thumb runs into the hand without a line.
 */
const glove: Toy = ({ across, down }) =>
  path(
    'M7.4 4.4C10.6 1 21.4 1 25 4.6C28.4 8.4 27.6 16 24.6 21H9.4C6 17 4.4 8 7.4 4.4Z',
    across('#ff9a8c', '#f2304a', '#b81438'),
    soft('#e22c48', 1.2),
  ) +
  path(
    'M8.4 11.4C4.4 10.2 2 12.6 3 16C4 19.4 8 21.4 12.4 20C15.4 19 15.4 15.4 13 14.4',
    across('#ff8f80', '#e22c48'),
    soft('#a01236', 1.4),
  ) +
  thick((fill) => rect(8, 21.4, 18, 7.4, fill, 2.4), down('#ffffff', '#e2edfb'), '#6c8bb8', 0.4, 1.2) +
  polygon(starPoints(17, 25.2, 2.6, 1.3), '#ffb41e', soft('#ffb41e', 0.9)) +
  path('M12 6.4Q15 4.4 18.6 5', 'none', soft('#ffffff', 1.8));

const bowling: Toy = ({ across }) => {
  // The pin is drawn about its own origin, from -13 to 11.4, and then moved, so pin(19, 18.4)
  // reaches from 5.4 to 29.8. Each call makes a gradient of its own.
  const pin = (x: number, y: number): Svg =>
    group(
      path(
        'M0 -13C3.4 -13 4 -10 3 -7.4C2.2 -5 2.4 -4 3.6 -1.6C5.6 2.4 5 8 3.2 11.4H-3.2C-5 8 -5.6 2.4 -3.6 -1.6C-2.4 -4 -2.2 -5 -3 -7.4C-4 -10 -3.4 -13 0 -13Z',
        across('#ffffff', '#f6faff', '#b4cbe8'),
      ) + path('M-2.2 -6.2H2.2M-2.4 -3.6H2.4', 'none', soft('#f2304a', 1.5)),
      `translate(${x} ${y})`,
    );
  return (
    pin(13, 14.4) +
    pin(25, 14.4) +
    pin(19, 18.4) +
    circle(10, 21.6, 8.8, across('#8fc8ff', '#2f7fe0', '#143f96')) +
    circle(8.4, 18.6, 1.3, '#102c6c') +
    circle(12.4, 18.2, 1.3, '#102c6c') +
    circle(11, 22, 1.3, '#102c6c')
  );
};

export const sport: Record<string, Toy> = {
  'triangular-flag': flag(
    ['#ff9a8c', '#f2304a', '#b81438'],
    polygon(starPoints(18.6, 11.6, 4.4, 2.2), '#ffffff', soft('#ffffff', 1)),
  ),
  'chequered-flag': flag(['#ffffff', '#f6faff', '#c4d6ec'], squares),
  'bow-and-arrow': bow,
  'boxing-glove': glove,
  bowling,
};
