/*
 * Draws buildings and a crane as SVG strings. The offices are slanted blocks whose two walls and
 * roof are worked out from one front corner, while the two shops share a flat front with an
 * awning. The bank and the town hall come from one factory that takes roof colours and an emblem.
 * Parts are joined from back to front, so roofs, beams and awnings hide the edges beneath them.
 */
import { circle, group, path, polygon, rect, starPoints, times, type Svg } from '../svg.ts';
import { soft, thick, type Paints, type Toy } from './toys.ts';

/**
 * Rise per unit of width. Walls and roof both use it, which keeps their edges parallel and joined.
 */
const SLOPE = 0.36;

interface Block {
  /** Where its front corner stands, and how far it reaches to both sides and up. */
  x: number;
  y: number;
  wide: number;
  high: number;
  colours: readonly [roof: string, left: string, right: string];
  /**
   * Counted per wall; both walls get the same grid.
   */
  windows: readonly [columns: number, rows: number];
}

function block({ x, y, wide, high, colours: [roof, left, right], windows: [columns, rows] }: Block): Svg {
  // Here across and down are the size of one window cell, not paints. The extra quarter row leaves
  // a blank strip at the foot of the wall: a height of 19 with 4 rows gives cells about 4.47 high.
  const [across, down] = [wide / columns, high / (rows + 0.25)];
  // Counts row by row. With 2 columns, n = 3 is column 1 of row 1, and the pane fills 0.6 of its
  // cell both ways.
  const panes = (fill: string): Svg =>
    times(columns * rows, (n) =>
      rect(
        ((n % columns) + 0.2) * across,
        (Math.floor(n / columns) + 0.32) * down,
        across * 0.6,
        down * 0.6,
        fill,
        0.7,
      ),
    );
  // The matrix shears a flat wall: x only moves by from, while y gains slope times x. Panes are
  // inside the group and slant along with it.
  const wall = (from: number, top: number, slope: number, fill: string, pane: string): Svg =>
    group(rect(0, 0, wide, high, fill, 0, soft(fill, 0.8)) + panes(pane), `matrix(1 ${slope} 0 1 ${from} ${top})`);
  const top = y - high;
  // How far the outer corners lie above the front one. For the tall office, top is 10.6 and drop
  // is 3.744, so the left wall starts at y = 6.856 and comes down to exactly 10.6 at the front
  // corner. The roof's back corner is two drops up.
  const drop = wide * SLOPE;
  return (
    wall(x - wide, top - drop, SLOPE, left, '#fff7c8') +
    wall(x, top, -SLOPE, right, '#a9dcff') +
    polygon(
      [
        [x - wide, top - drop],
        [x, top - 2 * drop],
        [x + wide, top - drop],
        [x, top],
      ],
      roof,
      soft(roof, 1),
    )
  );
}

const offices: Toy = () =>
  block({ x: 12.6, y: 29.6, wide: 10.4, high: 19, colours: ['#c9ecff', '#3fa2f5', '#1b5cc0'], windows: [2, 4] }) +
  block({ x: 22.6, y: 30.2, wide: 7.2, high: 9.6, colours: ['#ffe39a', '#ffab2e', '#d56a10'], windows: [1, 2] });

/** Its stripes end in round flaps. */
function awning(y: number, colour: string): Svg {
  const stripes = 5;
  return times(stripes, (n) => {
    // Stripes are 4.56 wide at the top and 5.76 at the foot, so five of them flare from 22.8 to
    // 28.8 overall. A different stripe count needs new widths and starts. The arc's radius of 2.88
    // is half a foot width, giving a round flap.
    const [top, foot] = [4.6 + n * 4.56, 1.6 + n * 5.76];
    // Odd stripes are white, so with five stripes both outer ones are coloured.
    const fill = n % 2 ? '#ffffff' : colour;
    return path(
      `M${top} ${y}H${top + 4.56}L${foot + 5.76} ${y + 6.4}A2.88 3 0 0 1 ${foot} ${y + 6.4}Z`,
      fill,
      soft(fill, 0.3),
    );
  });
}

/**
 * The wall runs from top down to y = 29.4 whatever top is, so only its height varies; top must
 * stay above that line. The awning is fixed at 10.4 and comes last, with flaps that just overlap
 * the door and window.
 */
function shopFront({ down }: Paints, top: number, colour: string): Svg {
  return (
    rect(4, top, 24, 29.4 - top, down('#fff3d6', '#f2c888'), 2) +
    rect(6.6, 19.4, 9.8, 6.6, '#ffffff', 1.2) +
    rect(7.8, 20.6, 7.4, 4.2, down('#a6e2ff', '#45a6ee'), 0.6) +
    rect(19, 19.4, 6.4, 10, '#8a3f1c', 1.4) +
    circle(23.6, 25, 0.9, '#ffd23a') +
    rect(2.6, 28.2, 26.8, 2.4, '#a56a3a', 1.2) +
    awning(10.4, colour)
  );
}

const shop: Toy = (paints) =>
  rect(7, 2.4, 18, 8, '#1c4f9c', 2.4) +
  rect(7, 1.8, 18, 7.4, paints.down('#69b8ff', '#2b7fe4'), 2.4) +
  polygon(starPoints(16, 5.9, 2.7, 1.4), '#ffffff', soft('#ffffff', 0.7)) +
  shopFront(paints, 10, '#ff4a5c');

const store: Toy = (paints) =>
  shopFront(paints, 2.6, '#ff4a5c') +
  rect(2.8, 1.2, 26.4, 3, paints.down('#ff9a4a', '#e0601c'), 1.5) +
  times(3, (n) => rect(6.6 + n * 7, 5.6, 4.8, 3.8, '#3f9be8', 0.9));

/**
 * Returns a drawing function, so colours and emblem are fixed once and paints arrive later. The
 * brown back wall shows between the columns, whose ends are hidden by the base and the beam
 * painted after them.
 */
const temple =
  (roof: string, deep: string, gable: Svg): Toy =>
  ({ across, down }) =>
    rect(4.4, 13, 23.2, 12, '#8a5a34') +
    times(3, (n) => rect(4.6 + n * 8.9, 12.6, 5, 12.6, across('#ffffff', '#ffeec6', '#d9a860'), 1)) +
    thick((fill) => rect(1.6, 25, 28.4, 3.6, fill, 1.4), down('#fff8e2', '#f2d49a'), '#a06a34', 0, 1.8) +
    rect(2.6, 10.4, 26.8, 3.4, '#fff3d4', 1) +
    path('M16 2.2L29.8 10.6H2.2Z', down(roof, deep), soft(deep, 1.6)) +
    gable;

const bank = temple(
  '#5cb4ff',
  '#1f62c8',
  circle(16, 7.6, 2.9, '#c26a04') + circle(16, 7.3, 2.7, '#ffcf3a') + circle(16, 7.3, 1.2, '#f08c08'),
);
const townHall = temple('#ff8a70', '#cc3340', polygon(starPoints(16, 7.7, 2.6, 1.3), '#ffffff', soft('#ffffff', 0.8)));

/**
 * The cable is painted before its load, which hides the lower end. One yellow paint serves both
 * mast and jib.
 */
const crane: Toy = ({ down }) => {
  const yellow = down('#ffe27a', '#ffab16');
  return (
    thick((fill) => rect(6.2, 6, 5.4, 22, fill, 1), yellow, '#b35f04', 0.9, 0) +
    path('M6.8 12L11 16.4L6.8 20.8L11 25', 'none', soft('#c97608', 1.6)) +
    thick((fill) => rect(1.2, 4, 29, 4.8, fill, 1.8), yellow, '#b35f04', 0, 1.2) +
    rect(1.4, 8, 5, 5.4, '#55698c', 1.4) +
    path('M23.6 9.6V17', 'none', soft('#3d4d6e', 1.7)) +
    thick((fill) => rect(17.6, 16.6, 11.6, 7.4, fill, 1.6), down('#ff8f7e', '#e33c4e'), '#931a36', 0.6, 1.2) +
    thick((fill) => rect(1.6, 26.6, 15, 3, fill, 1.4), down('#7f9ac6', '#4a6494'), '#2a3c64', 0, 1)
  );
};

export const houses: Record<string, Toy> = {
  'office-building': offices,
  'convenience-store': shop,
  'department-store': store,
  bank,
  'classical-building': townHall,
  'building-construction': crane,
};
