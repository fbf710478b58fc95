/*
 * Cakes, bread and boxed food, stacked from the back to the front. Fillings, candles and chips are
 * put down first and run on beneath the piece that holds them, so their hidden ends need no exact
 * fit; changing the order would bare them. Repeated pieces take their place from an index, and
 * where a list of colours or heights goes with it, its length must match the count.
 */
import { circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * All points are offsets from x and y, so the fruit can be moved whole. It takes no paints and
 * keeps to flat colours.
 */
const berry = (x: number, y: number): Svg =>
  path(
    `M${x - 3.6} ${y - 1.4}Q${x} ${y - 4.4} ${x + 3.6} ${y - 1.4}Q${x + 3} ${y + 3.4} ${x} ${y + 5}Q${x - 3} ${y + 3.4} ${x - 3.6} ${y - 1.4}Z`,
    '#f2304a',
    soft('#f2304a', 1.2),
  ) +
  path(`M${x - 2.6} ${y - 2.6}L${x} ${y - 1}L${x + 2.6} ${y - 2.6}`, 'none', soft('#3fae40', 1.9)) +
  circle(x - 1.2, y + 1, 0.5, '#ffe27a') +
  circle(x + 1.3, y + 1.2, 0.5, '#ffe27a');

/**
 * The lower edge of the icing is a row of half circles: from 30.4 to 26 is 4.4, twice the radius
 * of 2.2. The last one spans 5 with a radius of 2.4, and SVG enlarges a radius that is too small
 * to reach.
 */
const slice: Toy = ({ across, down }) =>
  path('M2.6 14L20 6.4Q29 7.4 29.6 14Z', '#fff6ec', soft('#fff6ec', 2)) +
  rect(1.8, 13.4, 28.6, 15.6, across('#ffe3a0', '#f5b84a', '#dc8c2c'), 2.4) +
  rect(1.8, 19, 28.6, 4, '#ff6a86') +
  path(
    'M1.8 12.6H30.4V16A2.2 2.2 0 0 1 26 16A2.4 2.4 0 0 1 21.2 16A2.4 2.4 0 0 1 16.4 16A2.4 2.4 0 0 1 11.6 16A2.4 2.4 0 0 1 6.8 16A2.4 2.4 0 0 1 1.8 16Z',
    down('#ffffff', '#ffe6ee'),
    soft('#ffffff', 0.6),
  ) +
  berry(18.4, 6.4);

/**
 * Both rings are wide strokes on unfilled circles, which leaves the hole open. The dough covers
 * radii 4.6 to 14.2 and the icing 5.4 to 13.
 */
const doughnut: Toy = ({ across }) =>
  thick((fill) => circle(15.6, 15.4, 9.4, 'none', soft(fill, 9.6)), '#f0a850', '#9c5420', 0.6, 1.2) +
  circle(15.4, 14.8, 9.2, 'none', soft(across('#ffb4d4', '#ff5c9c', '#e0347c'), 7.6)) +
  times(9, (n) => {
    // Radians, unlike the degrees in rotate below. The last sprinkle stands at 5.6, short of a
    // full turn of about 6.28, so none falls on the first.
    const turn = n * 0.7;
    // The two radii alternate, and both lie within the icing.
    const r = n % 2 ? 8 : 10.6;
    // Sine for x and minus cosine for y count clockwise from the top, so n = 0 gives (15.4, 4.2).
    const [x, y] = [15.4 + r * Math.sin(turn), 14.8 - r * Math.cos(turn)];
    // The dash is centred on 0, so it turns about its own middle before it is moved into place.
    return path('M-0.9 0H0.9', 'none', {
      ...soft(['#ffffff', '#ffe05a', '#6ce0ff'][n % 3], 1.6),
      transform: `translate(${x} ${y}) rotate(${n * 67})`,
    });
  });

/**
 * The candles reach down to 11.8 and the icing starts at 10.6, so the cake hides their feet. Each
 * flame is centred 1.3 to the right of its candle's left edge, half the width of 2.6.
 */
const birthday: Toy = ({ across, down }) =>
  times(
    3,
    (n) =>
      rect(8.6 + n * 6.2, 4.4, 2.6, 7.4, ['#3fa8f8', '#ffc62e', '#36b86c'][n], 1) +
      ellipse(9.9 + n * 6.2, 2.8, 1.7, 2.4, '#ff8a1e'),
  ) +
  thick((fill) => rect(1.4, 25.4, 29.2, 3.6, fill, 1.8), down('#fff09a', '#ffb41e'), '#b35a00', 0, 1) +
  rect(3.6, 11, 24.8, 15.4, across('#ff9ac0', '#f2508c', '#c42c6c'), 2.8) +
  path(
    'M3.6 13.4A2.8 2.8 0 0 1 6.4 10.6H25.6A2.8 2.8 0 0 1 28.4 13.4V16.6A2 2 0 0 1 24.2 16.6A2 2 0 0 1 20.2 17.4A2 2 0 0 1 16 16.6A2 2 0 0 1 11.8 17.4A2 2 0 0 1 7.8 16.6A2 2 0 0 1 3.6 16.6Z',
    '#fff6ec',
    soft('#fff6ec', 0.6),
  ) +
  times(4, (n) => circle(7.2 + n * 5.9, 22.6, 1.5, '#ffe05a'));

const loaf: Toy = ({ across }) =>
  thick(
    (fill) =>
      path(
        'M8 5H22C29 5 30 13.4 26.4 14.4V25.4Q26.4 27.4 24.4 27.4H5.6Q3.6 27.4 3.6 25.4V14.4C0 13.4 1 5 8 5Z',
        fill,
        soft(fill, 1),
      ),
    '#d98434',
    '#8a4518',
    1.4,
    1,
  ) +
  path(
    'M8.4 7.4H21.6C26.4 7.4 26.6 12 23.8 13V25H6.2V13C3.4 12 3.6 7.4 8.4 7.4Z',
    across('#fff3cc', '#ffdc94', '#f5be64'),
  ) +
  circle(11.6, 16.4, 1.3, '#5a2c1c') +
  circle(18.4, 16.4, 1.3, '#5a2c1c') +
  path('M13.4 18.6Q15 20.2 16.6 18.6', 'none', soft('#5a2c1c', 1.2));

/**
 * The chips lean from -9 to 9 degrees about a point low in the box. All are 18 long, so the
 * tallest, with its top at 1, ends at 19, still behind the front, whose edge dips to about 16.9 in
 * the middle.
 */
const chips: Toy = ({ across, down }) =>
  times(6, (n) =>
    rect(5 + n * 3.8, [6, 2.4, 4.2, 1, 3.4, 6.4][n], 3.5, 18, n % 2 ? '#ffe27a' : '#ffc22e', 1, {
      transform: `rotate(${(n - 2.5) * 3.6} 16 28)`,
    }),
  ) +
  path(
    'M4.4 13.4Q16 20.4 27.6 13.4L25 28.6Q24.8 30 23.4 30H8.6Q7.2 30 7 28.6Z',
    across('#ff8a80', '#f2304a', '#b81438'),
    soft('#e22c48', 1.4),
  ) +
  circle(16, 23.4, 3.4, down('#fff09a', '#ffb41e'));

/**
 * The gaps of 1.2 between the compartments are the dark tray showing through, so the fillings must
 * keep clear of one another.
 */
const lunch: Toy = ({ across, down }) =>
  thick((fill) => rect(1.6, 6, 28.8, 20, fill, 4), down('#ff7a6a', '#d9304a'), '#8f1436', 0, 3) +
  rect(4, 8.4, 24, 15.2, '#4a1c24', 2.6) +
  rect(5, 9.4, 11, 13.2, across('#ffffff', '#e4eefb'), 2.2) +
  circle(10.5, 16, 2.6, '#f2304a') +
  rect(17.2, 9.4, 9.8, 6, '#5cc042', 2) +
  rect(17.2, 16.6, 9.8, 6, '#ffb41e', 2) +
  group(
    circle(20, 12.2, 1.5, '#c8f06a') +
      circle(24, 12.4, 1.5, '#c8f06a') +
      path('M19.6 19.6H24.4', 'none', soft('#fff09a', 1.8)),
  );

export const sweets: Record<string, Toy> = {
  shortcake: slice,
  doughnut,
  'birthday-cake': birthday,
  bread: loaf,
  'french-fries': chips,
  'bento-box': lunch,
};
