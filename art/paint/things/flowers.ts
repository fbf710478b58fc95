/*
 * Builds SVG markup for two flowers and a balloon by joining shape strings. Later shapes paint
 * over earlier ones, so the order of the sums is the stacking order. Tulip and rose hand their
 * paints on to a shared stalk and lay the bloom over its upper end, while the balloon stands
 * alone.
 */
import { circle, ellipse, path, type Svg } from '../svg.ts';
import { soft, type Paints, type Toy } from './toys.ts';

/**
 * Must come first in a flower: the stem starts at y = 16, behind blooms that reach down to about
 * 18 or 20.
 */
const stalk = ({ across }: Paints): Svg =>
  path('M16 16V30.4', 'none', soft('#3f9f34', 3.2)) +
  path(
    'M15.6 30C8.6 30.4 5 26 4.4 19.4C11 19.6 15.4 23.4 15.6 30Z',
    across('#b6ec5a', '#4fb83e'),
    soft('#6cc844', 1.2),
  ) +
  path(
    'M16.4 30C23.4 30.4 27 26 27.6 19.4C21 19.6 16.6 23.4 16.4 30Z',
    across('#6cd04a', '#2a9a44'),
    soft('#3fae48', 1.2),
  );

const tulip: Toy = (paints) =>
  stalk(paints) +
  path('M16 0.8C21 4 22.4 9 20 18H12C9.6 9 11 4 16 0.8Z', '#ffa0cc', soft('#ffa0cc', 1)) +
  path(
    'M6.4 3.6C11.4 5.4 15.4 10 16 18.4C9.4 19.4 5.4 13.4 6.4 3.6Z',
    paints.across('#ff8cc0', '#ee3a8c'),
    soft('#f55aa0', 1.6),
  ) +
  path(
    'M25.6 3.6C20.6 5.4 16.6 10 16 18.4C22.6 19.4 26.6 13.4 25.6 3.6Z',
    paints.across('#f55aa0', '#b81c6c'),
    soft('#d9347c', 1.6),
  );

const rose: Toy = (paints) =>
  stalk(paints) +
  circle(16, 10.4, 10, paints.across('#ff8a8c', '#ee2f48', '#a81038')) +
  path('M6.6 9C8 15 12 17.4 16.4 17.4S24 15 25.4 9', 'none', soft('#a81038', 1.6)) +
  path('M9.6 7.4C10.4 12.4 13 13.6 16.4 13.4S22 11.4 22.4 7', 'none', soft('#a81038', 1.6)) +
  path('M13 7.4C13 4.4 19 4 19 7.4C19 10 14.6 10 15.4 7.4', 'none', soft('#a81038', 1.5)) +
  path('M8.4 6.4Q10.4 3.4 13 2.6', 'none', soft('#ffd0cc', 1.7));

/**
 * The body is painted last of the string, knot and body, hiding the knot's tip at y = 21.6. The
 * highlight turns about its own centre, so it tilts without moving.
 */
const balloon: Toy = ({ across }) =>
  path('M16 24C12 27 20 28.4 16 31.4', 'none', soft('#c27a1e', 1.9)) +
  path('M13.4 25.6L16 21.6L18.6 25.6Z', '#b81438', soft('#b81438', 1.4)) +
  path(
    'M16 0.8C23 0.8 27 5.8 27 11.6C27 18 21.4 23.4 16 23.4S5 18 5 11.6C5 5.8 9 0.8 16 0.8Z',
    across('#ff9a9c', '#f2304a', '#b81438'),
  ) +
  ellipse(11, 7.6, 2.2, 3.6, '#ffffff', { transform: 'rotate(32 11 7.6)' });

export const flowers: Record<string, Toy> = {
  tulip,
  rose,
  balloon,
};
