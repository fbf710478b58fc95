/*
 * Draws musical gear and a mirror ball as SVG strings. Rows of like parts, such as valves, piano
 * keys and mirror tiles, come from a counter multiplied by a fixed spacing, and the rest is laid
 * out by hand. Parts are joined from back to front, with collars, caps and cushions added late to
 * hide joints.
 */
import { circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * Drawn level, then tilted 24 degrees so that the bell points up, and lowered by 3. The tube is
 * laid twice, dark first and bright 0.6 higher, for a shaded underside. A valve and its red button
 * share one counter, and the button's offset of 1.3 is half the valve's width.
 */
const trumpet: Toy = ({ across, down }) =>
  group(
    path('M4 13H22', 'none', soft('#b35a00', 4.6)) +
      path('M7.4 13V19.4A3 3 0 0 0 10.4 22.4H17.6A3 3 0 0 0 20.6 19.4V13', 'none', soft('#d98a0c', 3)) +
      path('M3.4 12.4H22', 'none', soft('#ffcf3a', 3.6)) +
      path(
        'M18 10.6C23 10.6 25.6 8.6 28.6 3.6V21.8C25.6 16.8 23 14.4 18 14.4Z',
        down('#fff09a', '#ffb41e', '#e07a08'),
        soft('#ffbe2a', 1),
      ) +
      ellipse(29, 12.7, 2.8, 9.6, across('#a85404', '#e8920c')) +
      times(
        3,
        (n) =>
          rect(9.2 + n * 3.6, 6.4, 2.6, 14, n === 1 ? '#ffd23a' : '#ffe27a', 1.1) +
          circle(10.5 + n * 3.6, 6, 1.8, '#ff4f62'),
      ) +
      rect(0.6, 9.8, 3.4, 5.4, '#ffe27a', 1.4),
    'translate(0 3) rotate(-24 16 13)',
  );

/**
 * The collar comes after the handle and head to cover the place where they overlap.
 */
const microphone: Toy = ({ across, down }) =>
  group(
    path('M11.4 15H20.6L18.6 32H13.4Z', across('#ff9acb', '#e83a8c', '#a0185c'), soft('#d92c7c', 1.6)) +
      circle(16, 7.8, 8, across('#ffffff', '#c9dcf6', '#7d9ad0')) +
      path(
        'M9.4 5.4Q16 9 22.6 5.4M9 10.4Q16 14 23 10.4M13 0.8Q11.6 8 13 15M19 0.8Q20.4 8 19 15',
        'none',
        soft('#6f8cc2', 1.1),
      ) +
      thick((fill) => rect(9.6, 13.4, 12.8, 3.8, fill, 1.7), down('#fff09a', '#ffb41e'), '#b35a00', 0, 0.8) +
      rect(14.6, 20, 2.8, 4.4, '#ffffff', 1.4),
    'translate(0.6 0.2) rotate(36 16 16) scale(0.96)',
  );

const headphones: Toy = ({ across, down }) => {
  // Takes the left edge, and the cup is 8 wide: cup(2) spans 2 to 10. The dark cushions painted
  // afterwards overlap the cups' inner edges.
  const cup = (x: number): Svg =>
    thick((fill) => rect(x, 15.6, 8, 13, fill, 3.4), across('#ff9a8c', '#f2405a', '#c2244a'), '#821236', 0.4, 0.8);
  return (
    path('M6 19V15.4A10 10.4 0 0 1 26 15.4V19', 'none', soft('#2c4a9c', 5)) +
    path('M5.8 17V14.8A10 10.2 0 0 1 20 6', 'none', soft(down('#a6ccff', '#5c94f0'), 2)) +
    cup(2) +
    cup(21.6) +
    rect(9, 17.6, 2.6, 9, '#33406e', 1.2) +
    rect(20.2, 17.6, 2.6, 9, '#33406e', 1.2)
  );
};

/**
 * White keys are 5.5 wide on a spacing of 6, leaving gaps of 0.5. Black keys use the same spacing
 * and sit over the gaps, so there is one fewer of them; the first is centred at 9.5, over the gap
 * from 9.3 to 9.8.
 */
const keys: Toy = ({ across, down }) =>
  thick((fill) => rect(1.4, 5, 28.4, 21.6, fill, 3), across('#ff8f86', '#ec3b56', '#c92348'), '#821236', 0.4, 2) +
  times(4, (n) => rect(3.8 + n * 6, 10.6, 5.5, 14, down('#ffffff', '#e6effb'), 1.2)) +
  times(3, (n) => rect(7.7 + n * 6, 10, 3.6, 8.4, '#27304f', 1)) +
  path('M5.4 7.8H13', 'none', soft('#ffd23a', 1.9)) +
  circle(22.4, 7.8, 1.2, '#ffffff') +
  circle(26, 7.8, 1.2, '#ffd23a');

const mirrorBall: Toy = ({ across }) => {
  // The modulus 5 in the tile loop has to match the length of this list. Stepping by 2 along a row
  // keeps neighbouring tiles in different colours; row 1, n = 2 gives 7 % 5 = 2, the violet.
  const shades = ['#ff8ad0', '#8fd8ff', '#c89aff', '#ffffff', '#ffe27a'];
  // Tiles per row from top to bottom, fewer towards the ends to stay within the round ball. A row
  // starts 2 units left of centre per tile, so it stays centred at x = 16 whatever its count:
  // three tiles start at 10.3, 14.3 and 18.3.
  const rows = [3, 5, 6, 5, 3];
  return (
    path('M16 0.8V6', 'none', soft('#ffb41e', 2.4)) +
    circle(16, 17.6, 13, across('#c9a2ff', '#7a4ce0', '#4420a0')) +
    rows
      .map((count, row) =>
        times(count, (n) =>
          rect(16 - count * 2 + n * 4 + 0.3, 7.7 + row * 4, 3.4, 3.4, shades[(n * 2 + row * 3) % 5], 0.7),
        ),
      )
      .join('') +
    rect(12.4, 3.2, 7.2, 3.4, '#ffd23a', 1.5)
  );
};

/**
 * The rim and skin cover the top of the body, and the sticks come after them so that their tips
 * rest on the skin.
 */
const drum: Toy = ({ across, down }) =>
  path(
    'M5 14V24C5 27.6 10 29.8 16 29.8S27 27.6 27 24V14Z',
    across('#ff9a80', '#ee3f4c', '#a8183c'),
    soft('#dc3448', 1),
  ) +
  path('M5 17L10.4 27L16 19.4L21.6 27L27 17', 'none', soft('#ffd23a', 1.8)) +
  ellipse(16, 13.6, 12.4, 5.6, down('#ffe27a', '#f09a10')) +
  ellipse(16, 13, 10.4, 4.2, '#ffffff') +
  path('M13.4 12.4L3.6 4.4M18.6 12.4L28.4 4.4', 'none', soft('#b3662c', 2.6)) +
  circle(13.6, 12.4, 2.2, '#ffcf8a') +
  circle(18.4, 12.4, 2.2, '#ffcf8a');

/**
 * The key 'headphone' is singular while its constant is plural, so the two cannot be merged into a
 * shorthand entry.
 */
export const melodies: Record<string, Toy> = {
  trumpet,
  microphone,
  headphone: headphones,
  'musical-keyboard': keys,
  'mirror-ball': mirrorBall,
  drum,
};
