/*
 * Tools, household things and other objects, each a function from the gradient makers to a string
 * of SVG. Many pieces are written as a function of their fill alone, because thick calls such a
 * function several times: first in the side colour, shifted, then once in the face colour on top.
 * A gradient passed as the face is made before that, so it is defined once however often the shape
 * is repeated. Things that lean are drawn upright and turned as a group.
 */
import { at, circle, ellipse, group, path, rect, times, type Svg } from '../svg.ts';
import { soft, thick, type Toy } from './toys.ts';

/**
 * Light, middle and shade, in the order across expects, shared by both pictures that hold a
 * spanner.
 */
const STEEL = ['#ffffff', '#bcd3ee', '#7d9fce'] as const;

const microscope: Toy = ({ across, down }) =>
  path('M17 7.6C25.6 8.4 28 18.4 21 25.4', 'none', soft('#154a9c', 5.4)) +
  path('M16.6 6.8C25 7.6 27.2 17.8 20.4 24.6', 'none', soft('#3f9cf5', 4.4)) +
  thick((fill) => rect(3.6, 25, 23.4, 4, fill, 2), down('#6cbcff', '#2372e0'), '#154a9c', 0.4, 1.2) +
  rect(4.6, 20, 12.8, 2.8, '#ffc62e', 1.4) +
  group(
    thick((fill) => rect(9.6, 3.6, 7.4, 11, fill, 2), across('#ff9a90', '#f0425c', '#c92348'), '#8f1436', 0.4, 0.6) +
      rect(10.8, 0.4, 5, 4.2, '#3a4a70', 1.4) +
      rect(11.2, 14.4, 4.2, 4, '#ffc62e', 1.2),
    'rotate(16 13 10)',
  );

/**
 * The jaws are a notch between x = 11.8 and 20.2, left open at the top, and the handle is centred
 * on 16, the point about which its users turn it.
 */
const spanner = (fill: string): Svg =>
  path(
    'M11.8 2.6V8.6H20.2V2.6A7.4 7.4 0 0 1 19.2 15.4V27.2A3.2 3.2 0 0 1 12.8 27.2V15.4A7.4 7.4 0 0 1 11.8 2.6Z',
    fill,
    soft(fill, 1.2),
  );

/**
 * The group turns the side along with the face. An offset of (1, 1) turned by 40 degrees becomes
 * about (0.12, 1.41), so the thickness ends up almost straight below.
 */
const wrench: Toy = ({ across }) => group(thick(spanner, across(...STEEL), '#46638f', 1, 1), 'rotate(40 16 16)');

/**
 * The two angles cross the tools at (16, 16), with the hammer on top. Its offset of (0, 1.2) turns
 * into about (0.8, 0.89), to the lower right.
 */
const hammerAndWrench: Toy = ({ across, down }) =>
  group(thick(spanner, across(...STEEL), '#46638f', 1, 0.6), 'rotate(42 16 16)') +
  group(
    rect(13.4, 9, 5.2, 21, down('#ff7a6c', '#cf2c46'), 2.2) +
      thick((fill) => rect(6, 2.4, 19.4, 7.8, fill, 2.4), down('#ffe27a', '#f5a012'), '#a85404', 0, 1.2),
    'rotate(-42 16 16)',
  );

const chain: Toy = () => {
  // A corner radius of 5 is half the height of 10, which rounds the ends fully. Only strokes are
  // drawn, so whatever lies behind shows through the link.
  const link = (x: number, y: number): Svg =>
    rect(x + 0.8, y + 1, 15, 10, 'none', 5, { stroke: '#b35f04', 'stroke-width': 4 }) +
    rect(x, y, 15, 10, 'none', 5, { stroke: '#ffc62e', 'stroke-width': 3.8 }) +
    path(`M${x + 4.6} ${y - 0.4}h5`, 'none', soft('#fff3b4', 1.5));
  // The left link covers the right one, and the last path then repeats the upper left quarter of
  // the right link on top. That makes them interlock: one is in front at the upper crossing, the
  // other at the lower. Moving the right link means moving this arc too.
  return group(
    link(14.6, 11) + link(2.4, 11) + path('M14.6 15.2V16A5 5 0 0 1 19.6 11', 'none', soft('#ffc62e', 3.8)),
    'rotate(-40 16 16)',
  );
};

const setSquare: Toy = ({ across }) => {
  // The even-odd rule leaves the inner triangle open, whichever way round its points run.
  const shape = (fill: string): Svg =>
    path('M4 3L28 28H4ZM9.4 15.6V22.6H16.2Z', fill, { 'fill-rule': 'evenodd', ...soft(fill, 2) });
  return (
    thick(shape, across('#ffe680', '#ffbf28', '#f59310'), '#a85404', 0.6, 1.4) +
    path('M4.4 11H7M4.4 15.4H7M4.4 19.8H7M4.4 24.2H7', 'none', soft('#b35f04', 1.5))
  );
};

/**
 * The lid comes last, as it covers both the foot of the handle and the upper edge of the body.
 */
const bin: Toy = ({ across, down }) =>
  thick(
    (fill) => path('M5.6 10H25.8L23.8 28H7.6Z', fill, soft(fill, 2)),
    across('#7cc4ff', '#3a90f0', '#1f62c8'),
    '#154a9c',
    0.6,
    0.8,
  ) +
  path('M10.8 14.2L11.4 24.4M15.7 14.2V24.4M20.6 14.2L20 24.4', 'none', soft('#d6efff', 2)) +
  path('M12 5V3.6Q12 2.2 13.4 2.2H18Q19.4 2.2 19.4 3.6V5', 'none', soft('#1f62c8', 2.4)) +
  thick((fill) => rect(3, 5.4, 25.4, 4.2, fill, 2.1), down('#ff8f86', '#e8405a'), '#931437', 0, 1);

const exchange: Toy = ({ across }) => {
  const arrow = (colour: string, side: string): Svg => {
    // One arrow in a single colour, the shaft as a stroke and the head as a fill, so that the same
    // outline can serve as side and face.
    const whole = (fill: string): Svg =>
      path('M3.8 17.4A12.2 12.2 0 0 1 22 5.4', 'none', soft(fill, 3.6)) +
      path('M20.4 0.8L27.6 8.2L18.2 10.6Z', fill, soft(fill, 1));
    // A single shifted copy makes the side here, where thick would lay down five.
    return at(0.4, 1, whole(side)) + whole(colour);
  };
  // The half turn sends (x, y) to (32 - x, 32 - y), so the tail at (3.8, 17.4) lands at (28.2,
  // 14.6) and the arrows chase each other round the coin.
  return (
    arrow('#35c46e', '#0c6a36') +
    group(arrow('#3f9cf5', '#154a9c'), 'rotate(180 16 16)') +
    circle(16.5, 16.8, 6.8, '#a85404') +
    circle(16, 16, 6.8, across('#fff6b4', '#ffc62e', '#f08c08')) +
    circle(16, 16, 4.6, '#f5a012') +
    circle(16, 16, 2, '#fffbd8')
  );
};

/**
 * Each lighter panel starts 0.8 further right and 1 lower than the dark one but ends at the same
 * right and lower edges, so the dark shows only above and on the left, as in a recess.
 */
const door: Toy = ({ across }) =>
  thick((fill) => rect(5, 1.8, 21.6, 27.4, fill, 2.4), '#fff0cc', '#a8743c', 0.8, 1) +
  rect(8, 4.8, 15.6, 24.4, across('#ff9a5c', '#e2622c', '#b8431c'), 1.2) +
  times(
    2,
    (n) => rect(10.6, 7.6 + n * 10.8, 10.4, 8, '#a33a18', 1.2) + rect(11.4, 8.6 + n * 10.8, 9.6, 7, '#ee7c40', 1),
  ) +
  circle(21.4, 17.4, 1.7, '#ffd23a');

/**
 * The bars grow upwards from one line: y falls by 2.4 as the height gains 2.4, so each ends at 17.
 */
const computer: Toy = ({ across, down }) =>
  rect(12.6, 20, 6.8, 7, '#7d97c0') +
  thick((fill) => rect(8, 25.6, 16, 3.2, fill, 1.6), down('#e3effc', '#a9c1e0'), '#4d658f', 0, 1) +
  thick((fill) => rect(1.8, 2.8, 27.6, 18.6, fill, 3), '#40558a', '#22315a', 0.4, 1.2) +
  rect(4.4, 5.4, 22.4, 13.4, across('#b6efff', '#4fb6fa', '#2a7ee4'), 1.2) +
  times(3, (n) => rect(8.4 + n * 5.4, 13.6 - n * 2.4, 3.8, 3.4 + n * 2.4, '#ffffff', 0.8));

/**
 * The mouth of the cone runs from (9.4, 9.4) to (22.6, 22.6). Its middle is (16, 16) and its slope
 * 45 degrees, which fixes the centre and the turn of the dark ellipse.
 */
const popper: Toy = ({ across }) =>
  path('M20 8.4Q18.4 3.4 22.4 1.8M23 13.4Q26.4 8 30 10.4M18 6.8Q13 6.6 13.6 2.4', 'none', soft('#3fa4ff', 3)) +
  path('M24.4 17.6Q28.8 16.6 29.6 20.4', 'none', soft('#ff4f74', 3)) +
  circle(27, 4.4, 2.1, '#ffb41e') +
  circle(8.6, 5.4, 2.1, '#ff4f74') +
  circle(28.4, 26, 2.1, '#35c46e') +
  path(
    'M2.6 29.4L9.4 9.4C14.4 9.6 22.4 17.6 22.6 22.6Z',
    across('#ffe680', '#ffb41e', '#f08408'),
    soft('#ffa818', 1.6),
  ) +
  path('M6.6 18.6L13.4 25.4L9 27L5 22.6Z', '#8a4fe0') +
  ellipse(16, 16, 3.8, 9, '#b04a04', { transform: 'rotate(-45 16 16)' }) +
  ellipse(16.6, 15.4, 2.4, 7, '#ff5a74', { transform: 'rotate(-45 16.6 15.4)' });

const glints: Toy = ({ across }) => {
  const glint = (x: number, y: number, size: number, fill: string): Svg => {
    // The star is centred on 0, so the pale copy at half scale shrinks towards the middle, from
    // points at 10 to points at 5.
    const shape = 'M0 -10Q2 -2 10 0Q2 2 0 10Q-2 2 -10 0Q-2 -2 0 -10Z';
    return at(x, y, path(shape, fill, soft(fill, 1.8)) + path(shape, '#fffbd6', { transform: 'scale(0.5)' }), size);
  };
  // One gradient serves all three stars, and it is fitted to the box of each shape that uses it.
  const gold = across('#fff08a', '#ffc62e', '#ff9a12');
  return glint(19, 17.4, 1.16, gold) + glint(6.6, 7, 0.52, gold) + glint(6.4, 25.6, 0.42, gold);
};

const fountain: Toy = ({ down }) => {
  // Shared by the column, the bowl and the foot; each piece still runs from light to shade over
  // its own height.
  const stone = down('#fffdf2', '#ecd3a0');
  return (
    path('M16 8V20', 'none', soft('#8fdcff', 4)) +
    path('M14.6 6.6Q7 1.6 5.4 12M17.4 6.6Q25 1.6 26.6 12', 'none', soft('#4fb8fa', 3.4)) +
    path('M14.6 5.8Q7.4 1 5.8 10.4M17.4 5.8Q24.6 1 26.2 10.4', 'none', soft('#c6f2ff', 1.8)) +
    rect(13.2, 18, 5.6, 10, stone, 1) +
    path('M3.4 15.4H28.6C28 20 23.4 22.4 16 22.4S4 20 3.4 15.4Z', stone, soft('#f6e4bc', 1)) +
    ellipse(16, 15.2, 12.4, 3, '#2f8fe8') +
    ellipse(16, 14.8, 10.4, 1.9, '#8fdcff') +
    thick((fill) => rect(7, 26.6, 18, 3.2, fill, 1.6), stone, '#a8743c', 0, 0.9)
  );
};

/**
 * The transforms apply from right to left: turn, shrink, then move. Shrinking works from the
 * corner and takes the centre from 16 to 14.4, and the move brings it back to 16.4.
 */
const gavel: Toy = ({ across, down }) =>
  group(
    thick((fill) => rect(13.8, 10, 4.6, 21, fill, 2.2), '#e39a54', '#8a4a1c', 0.8, 0.4) +
      thick((fill) => rect(6, 2.4, 20, 10.6, fill, 2), across('#e08a48', '#b85a26', '#96431a'), '#5c260e', 0.6, 1.2) +
      times(2, (n) =>
        thick((fill) => rect(3.6 + n * 19.6, 1.4, 5, 12.6, fill, 2.2), down('#ffe27a', '#f5a012'), '#a85404', 0.4, 1),
      ),
    'translate(2 2) scale(0.9) rotate(-42 16 16)',
  );

export const tools: Record<string, Toy> = {
  microscope,
  wrench,
  'hammer-and-wrench': hammerAndWrench,
  link: chain,
  'triangular-ruler': setSquare,
  wastebasket: bin,
  'currency-exchange': exchange,
  door,
  'desktop-computer': computer,
  'party-popper': popper,
  sparkles: glints,
  fountain,
  gavel,
};
