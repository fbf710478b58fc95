/*
 * Draws toys, sports gear and ornaments as SVG strings. Flat parts are plain shapes, while parts
 * meant to look solid go through thick, which receives a function from fill to shape instead of
 * finished markup; the function has to use the fill it is handed. Joining order is stacking order
 * throughout, and many joints are hidden simply by painting the covering part later. The exported
 * table maps names to the drawings.
 */
import { circle, ellipse, group, path, polygon, rect, starPoints, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * Drawn upright, then shrunk, turned 36 degrees about (16, 16) and nudged down. Edit the parts in
 * the upright position. The strings have to follow the sound hole to cross over it, and the bridge
 * follows the strings.
 */
const guitar: Toy = ({ across }) =>
  group(
    rect(14, 0, 4, 15, '#6b2c1a', 1.2) +
      rect(12.2, -1.4, 7.6, 5.4, '#ffc62e', 1.8) +
      thick(
        (fill) =>
          path(
            'M16 11.6C20.6 11.6 22.4 13.8 22 16.4C21.8 18.4 25.4 20 25.4 24.4C25.4 29.6 21 32 16 32S6.6 29.6 6.6 24.4C6.6 20 10.2 18.4 10 16.4C9.6 13.8 11.4 11.6 16 11.6Z',
            fill,
          ),
        across('#ff9a8c', '#f2304a', '#b81438'),
        '#6b1030',
        0.8,
        0.5,
      ) +
      circle(16, 21.4, 3.4, '#fff3d6') +
      circle(16, 21.4, 2.1, '#4a1c24') +
      rect(14.9, 3, 2.2, 24, '#ffe3a0', 0.6) +
      rect(12, 26.2, 8, 2.4, '#6b2c1a', 1.1),
    'translate(0 0.4) rotate(36 16 16) scale(0.95)',
  );

/**
 * Four panels meet at (17.6, 13), and the four outer corners are shared by two panels apiece.
 * Moving a corner means changing it in every panel that uses it, or a gap opens. Tail and bow come
 * first so that the sail covers the place where they join.
 */
const kite: Toy = ({ down }) =>
  path('M10.6 20.6C8 24 14 25 12 28.4S18 31.4 21 28.6', 'none', soft('#33499c', 1.9)) +
  path('M8.6 23.4L14.6 26.4M14.6 23.4L9.4 27', 'none', soft('#ff8a2e', 2.8)) +
  polygon(
    [
      [28.6, 2],
      [14, 3.6],
      [17.6, 13],
    ],
    '#ffd23a',
    soft('#ffd23a', 1.6),
  ) +
  polygon(
    [
      [28.6, 2],
      [27, 17],
      [17.6, 13],
    ],
    '#f2405a',
    soft('#f2405a', 1.6),
  ) +
  polygon(
    [
      [14, 3.6],
      [17.6, 13],
      [9.4, 21.2],
    ],
    '#3fa8f8',
    soft('#3fa8f8', 1.6),
  ) +
  polygon(
    [
      [27, 17],
      [17.6, 13],
      [9.4, 21.2],
    ],
    down('#4fd07a', '#1f9a4c'),
    soft('#2fb05c', 1.6),
  );

/**
 * Only the frame is turned by 42 degrees; the strings are written in final coordinates and do not
 * follow if that angle changes. The frame's outline is spread into the object that also holds its
 * transform.
 */
const tennis: Toy = ({ across }) =>
  path('M13.6 18.4L5.4 26.6', 'none', soft('#27406e', 4.8)) +
  path('M14.6 17.6L11.4 20.6', 'none', soft('#ffc62e', 4)) +
  ellipse(20, 11.4, 8.4, 10, '#fff6e0', { ...soft('#f2304a', 3.2), transform: 'rotate(42 20 11.4)' }) +
  path('M14 9L22 17M17 5.6L25.6 14M14.4 13.4L23 5M18.4 17L27 8.6', 'none', soft('#e8b86a', 1.1)) +
  circle(24.6, 25.4, 5.4, across('#f4ff9a', '#c4e82e', '#84b41a')) +
  path('M20.4 24Q24.6 26 27 21.4', 'none', soft('#ffffff', 1.4));

/**
 * The sole is painted last and starts at y = 22.4, covering the lower edge of the upper at 23.4.
 */
const shoe: Toy = ({ across, down }) =>
  path(
    'M2.6 9.4C5.4 11.4 8.4 11 11 8.4L18.6 16.4C21.6 18.6 29.4 17.4 29.6 23.4H2.6Z',
    across('#8fc8ff', '#2f7fe0', '#1a4fb0'),
    soft('#2f7fe0', 1.8),
  ) +
  path('M2.8 16.4C7 16 9.4 18 10.4 22.4H2.6Z', '#ffb41e', soft('#ffb41e', 1)) +
  path('M12.4 13.8L15.6 10.8M15.4 16.6L18.6 13.6', 'none', soft('#ffffff', 2.3)) +
  path('M13 21.6Q18 22 21.4 18.8', 'none', soft('#ffffff', 2)) +
  thick((fill) => rect(1.2, 22.4, 29.6, 4.4, fill, 2.2), down('#ffffff', '#e2edfb'), '#f2405a', 0, 2);

/**
 * Finished markup rather than a function, since it needs no gradients. The bones cross at (18.7,
 * 16.4), where the jaw painted after them hides the crossing.
 */
const skull: Svg =
  path('M12.4 13.4L25 19.4M25 13.4L12.4 19.4', 'none', soft('#ffffff', 2.3)) +
  circle(18.7, 11.4, 5, '#ffffff') +
  rect(16, 13.6, 5.4, 4, '#ffffff', 1.2) +
  circle(16.8, 11.6, 1.4, '#27304f') +
  circle(20.6, 11.6, 1.4, '#27304f');
/**
 * The pole follows the cloth so that it lies over the outline of the cloth's left edge.
 */
const pirates: Toy = ({ across, down }) =>
  path(
    'M8 3.6C12 1.4 16 1.8 19 3.4S26 5.4 30 3.2V21C26 23.2 22 22.6 19 21S12 19.4 8 21.6Z',
    across('#5a6aa8', '#33406e', '#1c2444'),
    soft('#33406e', 1.4),
  ) +
  skull +
  thick((fill) => rect(4.2, 2.8, 3.6, 27.6, fill, 1.6), down('#ffe9a8', '#d98a2c'), '#8a4a14', 0.5, 0) +
  circle(6, 2.9, 2.5, '#ffd23a');

/**
 * The handle is drawn twice, dark and broad first, then bright, thinner and 0.6 higher, which
 * leaves a dark rim below. Its ends are 13.2 apart, twice the arc radius of 6.6, so the arc is an
 * exact half circle.
 */
const handbag: Toy = ({ across, down }) =>
  path('M9.4 14V9.4A6.6 6.6 0 0 1 22.6 9.4V14', 'none', soft('#b35a00', 3.4)) +
  path('M9.4 13V8.8A6.6 6.6 0 0 1 22.6 8.8V13', 'none', soft('#ffc62e', 2.2)) +
  thick(
    (fill) => path('M5.6 12H26.4L29 26Q29.2 28.4 26.8 28.4H5.2Q2.8 28.4 3 26Z', fill, soft(fill, 1.4)),
    across('#ff9acb', '#ee3a8c', '#b81c6c'),
    '#7a0f4c',
    0,
    1.2,
  ) +
  path('M5.4 12H26.6L27.6 17Q16 24 4.4 17Z', down('#ffb4d8', '#f55aa0'), soft('#f778b4', 1)) +
  thick((fill) => rect(12.6, 17, 6.8, 5.8, fill, 1.8), down('#fff09a', '#ffb41e'), '#b35a00', 0, 0.9);

const reception: Toy = ({ across, down }) =>
  rect(13.8, 3.6, 4.4, 6, '#d98a0c', 1.4) +
  rect(11.4, 2, 9.2, 3.8, down('#ff8f80', '#e22c48'), 1.9) +
  path(
    'M3.4 22.4C3.4 13.4 8.6 8.2 16 8.2S28.6 13.4 28.6 22.4Z',
    across('#fff6b0', '#ffcb34', '#ee8c0c'),
    soft('#ffbe2a', 1),
  ) +
  path('M7.4 18.4C8 14.8 10 12.4 13 11.6', 'none', soft('#ffffff', 2)) +
  thick((fill) => rect(1.6, 22, 28.8, 5.4, fill, 2.4), down('#6c8cf0', '#3a4fc8'), '#222f8a', 0, 1.6);

/**
 * The ball reaches down to 13.8 + 12.6 = 26.4, past the stand's top at 24. Painted after the
 * stand, it appears to rest in front of it.
 */
const crystalBall: Toy = ({ across, down }) =>
  thick(
    (fill) => path('M7.6 24H24.4L27 29.4H5Z', fill, soft(fill, 1.6)),
    down('#fff09a', '#ffb41e'),
    '#b35a00',
    0,
    0.8,
  ) +
  circle(16, 13.8, 12.6, across('#e8b8ff', '#9a54f0', '#4a1ca8')) +
  polygon(starPoints(17, 14.4, 5.6, 2.6), '#ffe27a', soft('#ffe27a', 1.2)) +
  circle(9.6, 18.4, 1.2, '#ffffff') +
  circle(22.6, 7.6, 1.1, '#ffffff') +
  path('M7.6 10.4A9.6 9.6 0 0 1 12.4 5.6', 'none', soft('#ffffff', 2));

/**
 * The body covers the inner ends of the handles. The dots sit at x = 10.2, 16 and 21.8, with the
 * middle one 0.6 lower to follow the sag of the white band.
 */
const vase: Toy = ({ across, down }) =>
  path('M10.6 6.4C3 6.4 2.6 14 7.4 15.4M21.4 6.4C29 6.4 29.4 14 24.6 15.4', 'none', soft('#d98a0c', 2.8)) +
  path(
    'M11 3.4H21C20 8.4 26.4 10.4 26.4 17.4C26.4 23.4 21.4 26 20.4 29H11.6C10.6 26 5.6 23.4 5.6 17.4C5.6 10.4 12 8.4 11 3.4Z',
    across('#8fd0ff', '#2f86ec', '#143f9c'),
    soft('#2f7fe0', 1),
  ) +
  path('M6.4 14.4Q16 18 25.6 14.4L26 19.4Q16 23 6 19.4Z', '#ffffff') +
  times(3, (n) => circle(10.2 + n * 5.8, n === 1 ? 18.8 : 18.2, 1.6, '#f2405a')) +
  rect(9, 1.4, 14, 3.6, down('#fff09a', '#ffb41e'), 1.8) +
  rect(9.6, 27.8, 12.8, 3.2, '#ffb41e', 1.5);

/**
 * Shorthand entries take their key from the constant, so renaming kite would rename the toy as
 * well; a quoted key such as 'running-shoe' stays put when its constant is renamed.
 */
export const hobbies: Record<string, Toy> = {
  guitar,
  kite,
  tennis,
  'running-shoe': shoe,
  'pirate-flag': pirates,
  handbag,
  'bellhop-bell': reception,
  'crystal-ball': crystalBall,
  amphora: vase,
};
