/*
 * Builds a carp as one string of SVG, drawn about the origin with its nose to the right and only
 * then placed by the group around it. Fins and whiskers are made by one function each with a side
 * of 1 or -1, which flips them across the spine. Later strings paint over earlier ones, so tail,
 * fins and whiskers have their roots beneath the body, and the eyes lie on top.
 */
import { contour } from '../paint/form.ts';
import { moulded } from '../paint/moulded.ts';
import { circle, clipped, ellipse, group, path, stroke, type Svg } from '../paint/svg.ts';

const SHADE = '#8a2f3a';
const BODY = 'M52 0Q42 -19 12 -19Q-18 -17 -38 -3V3Q-18 17 12 19Q42 19 52 0z';

/** A lucky carp seen from above, some 120 long about (x, y) at size 1; it swims to the right unless it is turned. */
export function koi(x: number, y: number, size: number, turn = 0): Svg {
  const fin = (side: 1 | -1): Svg =>
    path(`M24 ${side * 15}Q20 ${side * 40} -4 ${side * 38}Q0 ${side * 24} 6 ${side * 15}z`, '#ffc9a8') +
    path(`M-14 ${side * 13}Q-20 ${side * 26} -32 ${side * 24}Q-28 ${side * 14} -26 ${side * 9}z`, '#ffc9a8');
  // The one at (12, -14) reaches up to -22 while the body ends at -19, so they are clipped to
  // BODY.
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
  const tail = path('M-34 0Q-52 -30 -72 -26Q-60 -8 -62 0Q-60 8 -72 26Q-52 30 -34 0z', '#ffc9a8');
  // SVG applies this list from the right, scale, turn, move, so a turn pivots about the fish's own
  // middle.
  return group(
    contour(tail + fin(1) + fin(-1) + path(BODY, '#ffffff'), 6, 5) +
      moulded(
        tail + path('M-36 0Q-50 -14 -62 -16Q-54 -4 -54 0Q-54 4 -62 16Q-50 14 -36 0z', '#f4683c') + fin(1) + fin(-1),
        4,
        SHADE,
      ) +
      whisker(1) +
      whisker(-1) +
      moulded(clipped(path(BODY, '#ffffff'), path(BODY, '#fffaf2') + spots.join('')), 7, SHADE) +
      moulded(path('M22 0Q-8 -7 -34 0Q-8 7 22 0z', '#ffb08a'), 2, SHADE) +
      [-9, 9].map((y) => circle(40, y, 4.4, '#2b2140') + circle(38.8, y - 1.4, 1.5, '#ffffff')).join(''),
    `translate(${x} ${y}) rotate(${turn}) scale(${size})`,
  );
}
