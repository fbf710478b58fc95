/*
 * Draws festive things as SVG strings, built up from the back layer to the front. Glowing parts
 * are nested shapes that get smaller and paler towards the middle, so the largest has to be
 * painted first. Pieces that hold others, such as caps, a dish or a hat, come late to cover the
 * edges beneath them. The table at the end gives each drawing its public name.
 */
import { circle, ellipse, group, path, rect, times } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

const lantern: Toy = ({ across, down }) => {
  // One fill serves both caps, so they stay the same gold.
  const gold = down('#fff09a', '#ffb41e');
  // The red body spans y = 4.4 to 26 and the caps overlap its top and bottom, so they come last.
  // The unfilled ellipse is only an outline and lets the red show through as ribs.
  return (
    path('M16 0.8V4', 'none', soft('#d98a0c', 2.4)) +
    rect(13.2, 25.4, 5.6, 6, down('#ffcf3a', '#f08c08'), 1.2) +
    ellipse(16, 15.2, 14.4, 10.8, across('#ff8a70', '#f2304a', '#b81438')) +
    ellipse(16, 15.2, 9.4, 10.4, 'none', soft('#a80f34', 1.5)) +
    ellipse(16, 15.2, 4.6, 10.2, '#ffc23a') +
    ellipse(16, 15.2, 2.4, 7, '#fff3a8') +
    thick((fill) => rect(8.8, 2.6, 14.4, 4.4, fill, 1.8), gold, '#b35a00', 0, 1) +
    thick((fill) => rect(8.8, 22.6, 14.4, 4, fill, 1.8), gold, '#b35a00', 0, 1)
  );
};

/**
 * Each flame has a half ellipse for its base, with a radius of half its width: the outer one runs
 * from 3.6 to 28.4, and 24.8 / 2 = 12.4. Change a base's width and its radius together, or the arc
 * is no longer a clean half. The bases end at about 30.6, 29.4 and 29.2, so the smaller flames
 * stay inside.
 */
const fire: Toy = ({ down }) =>
  path(
    'M17 1.6C18.4 7 28.4 10.6 28.4 19.8A12.4 10.8 0 0 1 3.6 19.8C3.6 14.8 6.2 12 7 8.4C9 9.6 10.2 11 10.8 13C14.2 10.2 16.8 6.4 17 1.6Z',
    down('#ff7a3a', '#f2304a'),
    soft('#f2443f', 1.4),
  ) +
  path(
    'M17.2 11C18 14.4 24 16.6 24 22A8 7.4 0 0 1 8 22C8 19.2 9.6 17.6 10.2 15.4C11.8 16.2 12.4 17.2 12.8 18.4C15.2 16.8 17 14.2 17.2 11Z',
    down('#ffc22e', '#ff9412'),
    soft('#ffab1e', 0.8),
  ) +
  path('M16.6 18.8C17.2 21 20.4 22.2 20.4 25.2A4.4 4 0 0 1 11.6 25.2C11.6 22.6 15.8 21.8 16.6 18.8Z', '#fff3a0');

/**
 * The arms go behind the body. The scarf is a dark stroke, then the hanging end, then a lighter
 * and thinner stroke that covers the top of that end like a knot. The hat follows the head, and
 * its brim hides the lower edge of the crown.
 */
const snowman: Toy = ({ across, down }) =>
  path('M7.4 20.6L2.2 15.4M24.6 20.6L29.8 15.4', 'none', soft('#8a5228', 2.4)) +
  circle(16, 22.2, 9, across('#ffffff', '#eaf6ff', '#b4d6f6')) +
  circle(16, 11.8, 7, across('#ffffff', '#f2faff', '#c4e0f8')) +
  path('M9.6 16.8Q16 20.8 22.4 16.8', 'none', soft('#c4203f', 4)) +
  path('M20.6 18.2L22.6 24.2', 'none', soft('#f2405a', 4)) +
  path('M9.6 16.4Q16 20.2 22.4 16.4', 'none', soft('#ff5a6c', 3)) +
  rect(10.6, 0.4, 10.8, 7, down('#5a72d8', '#33459c'), 1.8) +
  rect(10.6, 4.2, 10.8, 2.4, '#ffc62e') +
  rect(7.4, 6.2, 17.2, 2.8, '#2f3f92', 1.4) +
  circle(13, 11.4, 1.2, '#2a2a48') +
  circle(19, 11.4, 1.2, '#2a2a48') +
  path('M15.4 12.6L21.6 14.6L15.6 15.2Z', '#ff8a1e', soft('#ff8a1e', 0.8)) +
  circle(15, 23, 1.3, '#3a4fb0') +
  circle(15, 27, 1.3, '#3a4fb0');

/**
 * The wax is one path whose lower edge rises and falls in drips, laid over the candle's top. The
 * candle goes down to y = 26.8 but the dish starts at 23.6, so the dish must follow it for the
 * candle to stand inside. The dish also covers part of the ring that serves as its handle.
 */
const candle: Toy = ({ across, down }) =>
  path('M16.4 0.6C17 4 20.4 5.2 20.4 8.6A4.4 4.2 0 0 1 11.6 8.6C11.6 5.4 15.4 4.4 16.4 0.6Z', '#ff9a1e') +
  path('M16.2 5C16.6 6.8 18 7.4 18 9.2A2 2 0 0 1 14 9.2C14 7.6 15.6 6.8 16.2 5Z', '#fff3a0') +
  rect(9.6, 12.4, 12.8, 14.4, across('#ff9a8c', '#f0405a', '#bc1c42'), 2.2) +
  path(
    'M9.6 14.4A2.4 2.4 0 0 1 12 12H20A2.4 2.4 0 0 1 22.4 14.4V17.4A1.6 1.6 0 0 1 19.2 17.4A1.4 1.4 0 0 0 16.4 17.4V20.4A1.7 1.7 0 0 1 13 20.4V17.4A1.7 1.7 0 0 1 9.6 17.4Z',
    '#ffd9cc',
  ) +
  circle(26.6, 25, 2.8, 'none', soft('#e08c0c', 2.2)) +
  thick(
    (fill) => path('M3 23.6H25.4Q24.6 28.6 20.4 28.6H8Q3.8 28.6 3 23.6Z', fill, soft(fill, 1.4)),
    down('#fff09a', '#ffb41e'),
    '#b35a00',
    0,
    1.6,
  );

/**
 * The cracker is drawn upright, then scaled, turned 30 degrees and moved, in that order. This
 * carries the end of the fuse from (20, 2.6) to about (22.9, 7.3), within reach of the spark. The
 * spark is outside the group and has its own fixed centre (25.6, 5.6), so a change to the
 * transform means placing it anew. Its four bars cross at that centre and give eight rays, 5.2
 * long.
 */
const firecracker: Toy = ({ across, down }) =>
  group(
    path('M16 6.6Q16 2.8 20 2.6', 'none', soft('#8a5228', 2)) +
      rect(9.6, 6.6, 12.8, 24, across('#ff8f80', '#f2304a', '#b81438'), 2.6) +
      rect(9.6, 10, 12.8, 4, down('#fff09a', '#ffb41e')) +
      rect(9.6, 23.6, 12.8, 4, down('#fff09a', '#ffb41e')) +
      circle(16, 18.8, 2.8, '#ffd23a'),
    'translate(-2.6 1.4) rotate(30 16 16) scale(0.96)',
  ) +
  times(4, (n) => rect(24.2, 0.4, 2.8, 10.4, '#ffb41e', 1.4, { transform: `rotate(${n * 45} 25.6 5.6)` })) +
  circle(25.6, 5.6, 2.5, '#fffbd0');

/**
 * The middle lobe is painted after the side ones and covers their inner edges, which makes the
 * ribs. The side lobes mirror each other in shape, but the right one is darker. The yellow teeth
 * must follow the dark mouth.
 */
const pumpkin: Toy = ({ across, down }) =>
  path(
    'M15 8C14.6 5 15.6 2.8 18.6 1.8L20.6 4C18.8 5 18.6 6.2 18.8 8Z',
    down('#7cc84a', '#2f8a3a'),
    soft('#3f9a40', 1.2),
  ) +
  ellipse(8.6, 18.4, 7.6, 10.2, across('#ffb45a', '#f27a1a')) +
  ellipse(23.4, 18.4, 7.6, 10.2, across('#f58a20', '#c94a10')) +
  ellipse(16, 18.2, 8.4, 11.2, across('#ffbf62', '#ff9224', '#e8661a')) +
  path('M7.4 15.8L10.6 11.4L13.6 15.8ZM18.4 15.8L21.4 11.4L24.6 15.8Z', '#5a1a1c', soft('#5a1a1c', 1.6)) +
  path('M6.8 19.6Q16 22.4 25.2 19.6Q23.6 26.6 16 26.6T6.8 19.6Z', '#5a1a1c', soft('#5a1a1c', 1)) +
  path('M12 21L14.8 21.4V23.8H12.4ZM17.6 26.4V24H20.4L20 25.8Z', '#ffc62e', soft('#ffc62e', 0.6));

/**
 * Names with hyphens need quotes; the others use the constant's own name, so renaming such a
 * constant here would also change the public name.
 */
export const festival: Record<string, Toy> = {
  'red-paper-lantern': lantern,
  fire,
  snowman,
  candle,
  firecracker,
  'jack-o-lantern': pumpkin,
};
