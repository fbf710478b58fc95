/*
 * Draws the small things of a city block, picked by a type number, as SVG text around (0, 0).
 * Entries are functions, so a drawing is built at each call, and a number without an entry gives
 * undefined. Ready-made solids pass through centred, while the blocks built here have ranges that
 * already straddle zero. Parts are joined as strings and later ones paint over earlier ones, which
 * is why shadows come first.
 */
import { bench, fountain, lamp, parasol, pavilion } from './parkThings.ts';
import { bush, tree } from './plants.ts';
import { block } from './house.ts';
import { icon } from '../paint/icon.ts';
import { project, shadow, SLOPE } from '../paint/iso.ts';
import type { Solid } from '../paint/stack.ts';
import { at, circle, ellipse, stroke, type Svg } from '../paint/svg.ts';

/** Moved so that the middle of its ground lies at (0, 0). */
const centred = (solid: Solid): Svg => {
  // Takes the bottom height, not the middle of the body, so that a tall thing stands on the origin
  // instead of hanging around it.
  const [x, y] = project((solid.column[0] + solid.column[1]) / 2, (solid.row[0] + solid.row[1]) / 2, solid.height[0]);
  return at(-x, -y, solid.draw);
};

const bed = (flowers: (x: number, y: number, n: number) => Svg): Svg => {
  const frame = block({
    column: -12,
    row: -12,
    width: 24,
    depth: 24,
    base: 0,
    height: 4,
    colour: '#cbb994',
    roof: '#6fb554',
  });
  // Nine plants stand 7 apart on the frame's top, so the 4 must match its height. Sorting by
  // screen y lets nearer flowers cover those behind, and n counts in that painted order, not by
  // place in the grid.
  const spots = [-7, 0, 7].flatMap((c) => [7, 0, -7].map((r) => project(c, r, 4)));
  return (
    frame.draw +
    spots
      .sort((a, b) => a[1] - b[1])
      .map(([x, y], n) => flowers(x, y, n))
      .join('')
  );
};

/** Trees, beds and small things for a block, by their type; each stands around (0, 0). */
export const greenery: Record<number, () => Svg> = {
  4001: () => tree('plane', 62),
  4002: () => tree('cherry', 56),
  4003: () =>
    bed(
      (x, y, n) =>
        stroke(
          [
            [x, y],
            [x, y - 7],
          ],
          '#4a9a4c',
          1.4,
        ) +
        circle(x, y - 8, 3.4, n % 2 ? '#f0425c' : '#f0647a') +
        circle(x - 0.8, y - 9, 1.3, '#ffb3c0'),
    ),
  4004: () =>
    bed(
      (x, y) =>
        stroke(
          [
            [x, y],
            [x, y - 8],
          ],
          '#4a9a4c',
          1.4,
        ) + icon('tulip', x - 5, y - 15, 10),
    ),
  4005: () => {
    const hedge = block({
      column: -13,
      row: -5,
      width: 26,
      depth: 10,
      base: 0,
      height: 11,
      colour: '#57a852',
      roof: '#83cf74',
    });
    return shadow(4, 3, 20, 8, 0.15) + hedge.draw + at(-8, -2, bush(8, '#ffffff')) + at(9, 8, bush(8, '#ffffff'));
  },
  4006: () => shadow(3, 3, 16, 7, 0.15) + centred(bench(0, 0, 0)),
  4007: () => centred(lamp(0, 0, 0)),
  4008: () => fountain(17),
  // The icon's lower edge falls at -46 + 34 = -12, to match the plinth's height of 12.
  4009: () =>
    shadow(4, 2, 17, 8) +
    block({ column: -9, row: -9, width: 18, depth: 18, base: 0, height: 12, colour: '#d8cfbd', roof: '#f3ecdd' }).draw +
    icon('horse', -16, -46, 34),
  4010: () => centred(parasol(0, 0, 0, '#3aa0e8')),
  4011: () => centred(pavilion(0, 0, '#58a089', 15)),
  4012: () => {
    // Up is negative: a jet of 28 runs from -6 to -34, with its drop at -35.
    const jet = (x: number, high: number): Svg =>
      stroke(
        [
          [x, -6],
          [x, -6 - high],
        ],
        '#e3f6ff',
        2.2,
      ) + circle(x, -7 - high, 2, '#ffffff');
    return (
      shadow(3, 2, 26, 14) +
      ellipse(0, 0, 24, 24 * SLOPE, '#b9c6cd') +
      ellipse(0, -4, 24, 24 * SLOPE, '#eef3f5') +
      ellipse(0, -4, 20, 20 * SLOPE, '#6cc0ea') +
      ellipse(0, -5, 12, 12 * SLOPE, '#9a7be0', { 'fill-opacity': 0.4 }) +
      [
        [-13, 12],
        [-6.5, 20],
        [0, 28],
        [6.5, 20],
        [13, 12],
      ]
        .map(([x, high]) => jet(x, high))
        .join('') +
      icon('musical-note', 6, -46, 13)
    );
  },
};
