import { circle, clipped, ellipse, group, path, stroke, type Svg } from './svg.ts';

const BODY = 'M52 0Q42 -19 12 -19Q-18 -17 -38 -3V3Q-18 17 12 19Q42 19 52 0z';

/** A lucky carp seen from above, some 120 long about (x, y) at size 1; it swims to the right unless it is turned. */
export function koi(x: number, y: number, size: number, turn = 0): Svg {
  const fin = (side: 1 | -1): Svg =>
    path(`M24 ${side * 15}Q20 ${side * 40} -4 ${side * 38}Q0 ${side * 24} 6 ${side * 15}z`, '#ffd9c2') +
    path(`M-14 ${side * 13}Q-20 ${side * 26} -32 ${side * 24}Q-28 ${side * 14} -26 ${side * 9}z`, '#ffd9c2');
  const spots = [
    ellipse(34, -2, 13, 12, '#f0562f'),
    ellipse(4, 6, 15, 16, '#f0562f'),
    ellipse(12, -14, 9, 8, '#f0562f'),
    ellipse(-22, -4, 10, 12, '#f0562f'),
    ellipse(-8, -12, 5, 4, '#3a2f3f'),
    ellipse(20, 14, 4, 3, '#3a2f3f'),
  ];
  const whisker = (side: 1 | -1): Svg =>
    stroke(
      [
        [49, side * 4],
        [58, side * 10],
      ],
      '#f3c9a5',
      2.5,
    );
  return group(
    path('M-34 0Q-52 -30 -72 -26Q-60 -8 -62 0Q-60 8 -72 26Q-52 30 -34 0z', '#ffd9c2') +
      path('M-36 0Q-50 -14 -62 -16Q-54 -4 -54 0Q-54 4 -62 16Q-50 14 -36 0z', '#f47a52') +
      fin(1) +
      fin(-1) +
      whisker(1) +
      whisker(-1) +
      path(BODY, '#ffffff') +
      clipped(path(BODY, '#ffffff'), spots.join('')) +
      path('M20 0Q-8 -4 -32 0Q-8 4 20 0z', '#ffffff', { 'fill-opacity': 0.75 }) +
      circle(40, -9, 3, '#2b2140') +
      circle(40, 9, 3, '#2b2140'),
    `translate(${x} ${y}) rotate(${turn}) scale(${size})`,
  );
}
