/*
 * Puts the shore into a landscape: flat pieces are laid at a level, upright ones stand at a
 * projected point with a reach and a height. The pier comes first with its ship and boats, then
 * the sand walk with trees and parasols, all placed from two fixed rectangles.
 */
import { rowingBoat, tallShip, turned } from './boats.ts';
import { area, boxAround, flat, grow, sand, type Ground } from './gardens.ts';
import { onLeftWall, project } from '../paint/iso.ts';
import type { Landscape } from '../paint/landscape.ts';
import { parasol } from './parkThings.ts';
import { group, rect, times, type Svg } from '../paint/svg.ts';

/** The shore behind the company's own tower, from the sand to the street: what a newcomer sees first. */
export const promenade: Ground = [1952, 2050, 130, 980];
/**
 * First and last column, then first and last row, as in `promenade`.
 */
const pier: Ground = [1786, 1934, 706, 734];

/** A great ship at a pier, and a walk under cherry trees along the beach. */
export function seaside(land: Landscape, level: { shore: number; lawn: number }): void {
  const [c0, c1, r0, r1] = pier;
  const deck = 12;
  const planks = times(Math.floor((c1 - c0) / 9), (n) => area([c0 + n * 9, c0 + n * 9 + 1.2, r0, r1], '#b98452', deck));
  // Starting at deck height and 9 longer than it, the piles reach below ground level.
  const piles = times(5, (n) => onLeftWall(c0 + 6 + n * 32, r0, deck, rect(0, 0, 6, deck + 9, '#7a5236')));
  const front: Svg = onLeftWall(c0, r0, deck, rect(0, 0, c1 - c0, 6, '#9a6a42'));
  land.lay(
    level.shore,
    boxAround(pier, 24),
    group(area([c0 + 8, c1, r0 - 16, r1 - 12], '#1f6fa8'), undefined, { opacity: 0.3 }) +
      piles +
      front +
      area(pier, '#e0b27c', deck) +
      planks,
  );
  const put = (column: number, row: number, reach: number, high: number, draw: Svg): void => {
    const [x, y] = project(column, row);
    land.stand(x, y, reach, high, draw);
  };
  put(
    c0 - 30,
    (r0 + r1) / 2,
    150,
    190,
    turned(() => tallShip(220)),
  );
  put(1862, r0 - 22, 40, 40, rowingBoat('#ffc53d'));
  put(1846, r1 + 26, 40, 40, rowingBoat('#3fb878'));

  const [, edge, from, to] = promenade;
  flat(land, level.lawn, [edge - 62, edge - 42, from, to], sand.edge);
  // Narrower by 1.5 on either side and slightly higher, so the strip beneath shows as a rim.
  flat(land, level.lawn + 0.1, [edge - 60.5, edge - 43.5, from, to], sand.plain);
  for (let row = from + 20; row < to; row += 58) grow(land, 'cherry', [[...project(edge - 16, row), 58]]);
  const colours = ['#f0425c', '#ffc53d', '#2f8fec', '#ffffff'];
  // The gap between 590 and 800 leaves the pier's rows free.
  for (const [n, row] of [330, 420, 500, 590, 800, 880].entries()) {
    put(1926 - (n % 3) * 5, row, 24, 40, parasol(0, 0, 0, colours[n % colours.length]).draw);
  }
}
