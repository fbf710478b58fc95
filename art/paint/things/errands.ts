/*
 * Draws everyday objects, from a cargo ship to a laptop, as layered SVG strings. Many of them hand
 * thick a shape written as a function of its fill, along with a face colour and a side colour,
 * which keeps outline and colouring apart. Repeated work is shared: one dial serves both
 * timepieces, and one sheet of paper serves the page and the memo. As elsewhere, later shapes
 * cover earlier ones, and the table at the end names the results.
 */
import { circle, ellipse, group, path, polygon, rect, starPoints, stroke, times, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

const ship: Toy = ({ down }) => {
  // The order of the colours sets the places: the first three boxes form the lower row, the rest
  // stand on top.
  const boxes = ['#ffbf2a', '#36b86c', '#3f9cf5', '#ff8a2e', '#ffbf2a'];
  return (
    boxes
      .map((colour, n) => {
        // Boxes are 5 wide and 5.8 apart, so the lower row starts at 3.4, 9.2 and 15, and boxes 3
        // and 4 sit above the first two. The lower row ends at y = 18.6, just where the hull
        // begins. The upper row has room for one more; a seventh box would start at 20.8 and run
        // under the cabin.
        const [x, y] = n < 3 ? [3.4 + n * 5.8, 13.6] : [3.4 + (n - 3) * 5.8, 8];
        return thick((fill) => rect(x, y, 5, 5, fill, 0.9), colour, '#7a4a1c', 0.4, 0.6);
      })
      .join('') +
    rect(23.4, 3, 3.8, 6, down('#ff7d70', '#d92f48'), 1) +
    rect(21, 7.4, 8, 12, down('#ffffff', '#d8e8f8'), 1.6) +
    rect(22.4, 9.6, 5.2, 3, '#2f7fe0', 0.8) +
    path(
      'M1.6 18.6H30.6L27 28Q26.4 29.8 24.6 29.8H7.6Q5.8 29.8 5.2 28Z',
      down('#ff6a60', '#c9243f'),
      soft('#d93a4a', 1),
    ) +
    path('M1.6 18.6H30.6L29.8 21.2H2.6Z', '#ffffff', soft('#ffffff', 0.8))
  );
};

const balloon: Toy = ({ down }) => {
  // The outline takes the same fill as the body, so the shape stays one colour whichever fill it
  // is given.
  const shape = (fill: string): Svg =>
    path(
      'M10 3.4H22A8 8 0 0 1 30 11.4V13.6A8 8 0 0 1 22 21.6H16.4L9 28V21.6A8 8 0 0 1 2 13.6V11.4A8 8 0 0 1 10 3.4Z',
      fill,
      soft(fill, 0.8),
    );
  // The dots fall at 9.4, 16 and 22.6, centred in the balloon. The count and the list of colours
  // must agree, as n picks the colour.
  return (
    thick(shape, down('#ffffff', '#e2f1ff'), '#5d8ac4', 0.4, 1.8) +
    times(3, (n) => circle(9.4 + n * 6.6, 12.6, 2.3, ['#ff5a6c', '#ffb41e', '#2f9cf5'][n]))
  );
};

/**
 * The handle is a wide dark stroke with a narrower red one moved up and left, which leaves the
 * shadow at the lower right. The rim is painted after it and covers its upper end. The two inner
 * discs differ by 0.4 in radius, and that is the thin dark line around the glass.
 */
const lens: Toy = ({ across, down }) =>
  stroke(
    [
      [21.4, 21.4],
      [27.6, 27.6],
    ],
    '#8c1236',
    7,
  ) +
  stroke(
    [
      [21, 20.8],
      [27, 26.8],
    ],
    '#ff4f62',
    5.4,
  ) +
  thick((fill) => circle(12.8, 12.8, 11, fill), across('#fff2a0', '#ffc62e', '#f08c08'), '#a85404', 0.8, 1) +
  circle(12.8, 12.8, 7.9, '#b35f04') +
  circle(12.8, 12.8, 7.5, down('#d9f6ff', '#5cbcf8')) +
  path('M8 12A5 5 0 0 1 12 8', 'none', soft('#ffffff', 1.9));

/**
 * Everything but the horizontal centre follows from y and r. The rim is 3 wide at any size, so r
 * must stay well above 3, while the hands scale: for y = 15.4 and r = 13.6 they run from the
 * centre up to about 9.1 and out to about (20.2, 18.1).
 */
const dial = ({ across }: Paints, y: number, r: number, rim: readonly string[], side: string): Svg =>
  thick((fill) => circle(15.6, y, r, fill), across(...rim), side, 0.8, 1.4) +
  circle(15.6, y, r - 3, '#ffffff') +
  path(`M15.6 ${y - r * 0.46}V${y}L${15.6 + r * 0.34} ${y + r * 0.2}`, 'none', soft('#2c3e66', 2.5)) +
  circle(15.6, y, 1.7, '#ff4f62');

const clock: Toy = (paints) => dial(paints, 15.4, 13.6, ['#9ad4ff', '#3b93f0', '#1f62c8'], '#143f86');

/**
 * The button and its stem come first. The stem ends at y = 7.4 and the dial starts at 17.6 - 11.8
 * = 5.8, so the dial hides the stem's foot.
 */
const stopwatch: Toy = (paints) =>
  rect(13, 1.4, 5.4, 6, '#40558a', 1.6) +
  rect(10.8, 0.8, 9.8, 3.4, paints.down('#ffe27a', '#f5a012'), 1.6) +
  dial(paints, 17.6, 11.8, ['#ffb49a', '#ff6a4a', '#e23a3a'], '#8f1a2c');

const gear: Toy = ({ across }) => {
  // Four bars through the centre make eight teeth, since each bar sticks out at both ends; further
  // turns of 45 degrees would only repeat them. The bar's middle is (15.7, 15.6), the same point
  // the turn and the disc use, and half its length, 13.8, less the radius 10.6 leaves teeth 3.2
  // high.
  const wheel = (fill: string): Svg =>
    times(4, (n) => rect(12.4, 1.8, 6.6, 27.6, fill, 1.9, { transform: `rotate(${n * 45} 15.7 15.6)` })) +
    circle(15.7, 15.6, 10.6, fill);
  // The orange disc is smaller than the dark one and slightly off its centre, so the dark ring is
  // thicker at the upper left and the hub looks sunken.
  return (
    thick(wheel, across('#eaf4ff', '#a3bfe2', '#6c8fc0'), '#3a5684', 0.6, 1.2) +
    circle(15.7, 15.6, 6.2, '#3f5f92') +
    circle(15.9, 16, 5.2, '#ffb824')
  );
};

/**
 * The frame goes under the basket and the bars go over it. The wheels stand at x = 12.6 and 24.2.
 */
const cart: Toy = ({ down }) =>
  path('M2.4 4.4H6L10.4 22.6H26.6', 'none', soft('#41557f', 2.8)) +
  path('M7.6 8.6H29L26 19.4H10.2Z', down('#ff8a80', '#e2364f'), soft('#e8475a', 1.8)) +
  path('M13.4 9.6L14.4 18.4M18.4 9.6V18.4M23.6 9.6L22.4 18.4', 'none', soft('#ffd9d2', 1.8)) +
  times(2, (n) => circle(12.6 + n * 11.6, 27, 3, '#2c3b5e') + circle(12.6 + n * 11.6, 26.8, 1.3, '#ffc62e'));

const openBook: Toy = ({ down }) => {
  // Takes 1 for the left page or -1 for the right one, and no other values, because the number is
  // used as the scale itself. With -1, x becomes 32 - x: the outer edge moves from 3.4 to 28.6 and
  // the fold at 16 stays put. Inside this drawing the name hides the single-page toy defined
  // further down.
  const page = (turn: number): Svg =>
    group(
      path('M16 8.4C12.6 5.2 7 4.6 3.4 5.8V23.4C7 22.4 12.6 22.8 16 25.8Z', down('#ffffff', '#ffedcc')) +
        path(
          'M6.6 10.4Q10 10 12.8 11.8M6.6 14.6Q10 14.2 12.8 16M6.6 18.8Q10 18.4 12.8 20.2',
          'none',
          soft('#9db3d4', 1.8),
        ),
      `translate(${turn < 0 ? 32 : 0} 0) scale(${turn} 1)`,
    );
  // Cover, pages, fold and bookmark, from back to front; the fold line has to follow both pages to
  // cover the seam.
  return (
    path('M16 29.2L1.6 27.2V8.4L16 11L30.4 8.4V27.2Z', down('#3f9cf5', '#1c58b4'), soft('#2468c6', 1.8)) +
    page(1) +
    page(-1) +
    path('M16 9V25.4', 'none', soft('#d3a968', 1.2)) +
    path('M20.4 5.4V14.6L22.4 12.6L24.4 14V5Z', '#ff4f62')
  );
};

/**
 * The extra content is laid on top without clipping, so callers have to keep to the paper, 4.4 to
 * 26 across and 2.4 to 28.4 down.
 */
const sheet = ({ down }: Paints, more: Svg): Svg =>
  thick((fill) => rect(4.4, 2.4, 21.6, 26, fill, 2.8), down('#ffffff', '#eaf3fd'), '#6c8bb8', 1, 1.6) + more;
/**
 * Lines are 4.4 apart and the last is cut to 0.6 of the length, like the end of a paragraph. Three
 * lines from 15 lie at 15, 19.4 and 23.8, the last 7.8 long instead of 13. With a count of 1 the
 * only line is the short one.
 */
const lines = (from: number, count: number, length = 13): Svg =>
  times(count, (n) =>
    path(`M8.8 ${from + n * 4.4}h${n === count - 1 ? length * 0.6 : length}`, 'none', soft('#93add2', 2)),
  );

const page: Toy = (paints) => sheet(paints, rect(7.6, 5.6, 15.2, 5, '#3f9cf5', 1.4) + lines(15, 3));

/**
 * The pencil is drawn upright at the origin, then turned 36 degrees clockwise and moved, in that
 * order. Its point at (2.7, 20.6) ends near (16.1, 29.3), so it seems to write at the foot of the
 * sheet.
 */
const memo: Toy = (paints) =>
  sheet(paints, lines(8, 4)) +
  group(
    rect(0, 0, 5.4, 15, paints.across('#ffd23a', '#ff9a12'), 0.6) +
      rect(0, -3.4, 5.4, 4.4, '#ff5a6c', 1.6) +
      path('M0 15H5.4L2.7 20.4Z', '#ffe3b8') +
      path('M1.8 18.4H3.6L2.7 20.6Z', '#3a2a3c'),
    'translate(26 11) rotate(36)',
  );

const receipt: Toy = ({ down }) => {
  // The zigzag foot is part of the outline, so the side colour follows the torn edge too.
  const paper = (fill: string): Svg =>
    path('M5 2.4H26V27.4L22.5 24.8L19 27.6L15.5 24.8L12 27.6L8.5 24.8L5 27.4Z', fill, soft(fill, 1.6));
  return (
    thick(paper, down('#ffffff', '#e8f2fc'), '#6c8bb8', 0.9, 1.6) +
    rect(8.4, 5.4, 14.2, 4.4, '#27b266', 1.3) +
    path('M9 13.8H17M9 18.2H15', 'none', soft('#93add2', 2)) +
    path('M21 13.8H22M20 18.2H22', 'none', soft('#f2902a', 2))
  );
};

/**
 * The handle's ends at x = 21.6 lie inside the body's edge at 22.8 and are covered by it. Rim and
 * coffee are ellipses centred on 13.1, the middle of the body.
 */
const mug: Toy = ({ across, down }) =>
  path('M21.6 14.4H24.4A4.2 4.2 0 0 1 24.4 22.8H21.6', 'none', soft('#b3213f', 3.4)) +
  thick(
    (fill) => path('M3.4 11H22.8V22.6A6.4 6.4 0 0 1 16.4 29H9.8A6.4 6.4 0 0 1 3.4 22.6Z', fill, soft(fill, 1)),
    across('#ff9a90', '#f5475c', '#d22a48'),
    '#8f1436',
    0.6,
    0.8,
  ) +
  ellipse(13.1, 11, 10.2, 3.4, '#ffffff') +
  ellipse(13.1, 11.3, 8, 2.3, down('#7a3f1c', '#b56a34')) +
  path('M9.4 6.8Q7.8 4.8 9.4 2.4M15.4 6.8Q13.8 4.8 15.4 2.4', 'none', soft('#ffffff', 2.2));

/**
 * The ballot reaches down to y = 17 but the lid starts at 12.6, so painting the lid later makes
 * the paper look half pushed in. The box then covers the lid's lower edge.
 */
const ballotBox: Toy = ({ across, down }) =>
  group(
    rect(9.6, 2, 12, 15, '#ffffff', 1.4) + path('M12.4 8.4L14.8 11L19 5.6', 'none', soft('#1fae5c', 2.6)),
    'rotate(-6 16 10)',
  ) +
  thick((fill) => rect(2.4, 12.6, 26, 4.6, fill, 1.8), down('#8fc8ff', '#4f9cf0'), '#1d55a8', 0.8, 0.8) +
  thick((fill) => rect(4, 16.6, 22.8, 12, fill, 2), across('#5aaefc', '#2a7ce4'), '#174a98', 0.9, 1.4) +
  polygon(starPoints(15.4, 22.8, 3.6, 1.9), '#ffffff', soft('#ffffff', 0.9));

/**
 * The lever comes first so that the cabinet hides where it is fixed. The windows start at 5.8,
 * 11.3 and 16.8, and each mark begins 1.2 inside its own window; both use the same step of 5.5 and
 * must change together. The middle mark, n = 1, is the blue one.
 */
const slotMachine: Toy = ({ across, down }) =>
  stroke(
    [
      [25, 21],
      [28.4, 21],
      [28.4, 10],
    ],
    '#8ea6c8',
    2.6,
  ) +
  circle(28.2, 8.6, 2.9, '#ff4f62') +
  thick((fill) => rect(2.4, 5.4, 22.6, 23.4, fill, 4), across('#ff8f86', '#ec3b56', '#c92348'), '#821236', 0.9, 1.4) +
  thick((fill) => rect(5.4, 1.8, 16.6, 5.8, fill, 2.6), down('#fff0a0', '#ffb41e'), '#b35f04', 0, 1) +
  rect(4.4, 10.6, 18.6, 9.4, '#ffc62e', 2) +
  times(
    3,
    (n) =>
      rect(5.8 + n * 5.5, 12, 4.8, 6.6, '#ffffff', 0.9) +
      path(`M${7 + n * 5.5} 13.6h2.4l-1.4 3.8`, 'none', soft(n === 1 ? '#2b7fe4' : '#e02a48', 1.3)),
  ) +
  rect(6.8, 22.8, 13.8, 3.4, '#7d1230', 1.6);

/**
 * The keyboard part starts at y = 21, just above the screen's lower edge at 21.2, and widens
 * towards the viewer, from 23.2 at the back to 28.8 in front.
 */
const laptop: Toy = ({ across, down }) =>
  rect(4, 3.6, 24, 17.6, '#33456e', 2.8) +
  rect(6.2, 5.8, 19.6, 13, across('#b6efff', '#4fb6fa', '#2a7ee4'), 1.2) +
  path('M9.4 15.4L13.6 11.4L16.6 13.6L22 8.8', 'none', soft('#ffffff', 2)) +
  thick(
    (fill) => path('M4.4 21H27.6L30.4 26.4H1.6Z', fill, soft(fill, 1.4)),
    down('#eaf3fd', '#b3c8e4'),
    '#4d658f',
    0,
    1.6,
  ) +
  path('M12.6 24.6H19.4', 'none', soft('#6c86b0', 1.6));

/**
 * The page listed here is the single sheet, not the helper of that name inside the open book.
 */
export const errands: Record<string, Toy> = {
  ship,
  'speech-balloon': balloon,
  'magnifying-glass-tilted-left': lens,
  'timer-clock': clock,
  stopwatch,
  gear,
  'shopping-cart': cart,
  'open-book': openBook,
  'page-facing-up': page,
  memo,
  receipt,
  'hot-beverage': mug,
  'ballot-box-with-ballot': ballotBox,
  'slot-machine': slotMachine,
  laptop,
};
