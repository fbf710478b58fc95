/*
 * Draws the player's own company in three pieces, ground floor, storey and roof, that are piled up
 * to make a tower of any height. All three use the same body on the plan, so their walls line up;
 * changing it moves them together. The ground floor brings the plot with its trees and flags, and
 * its door is painted on the left wall alone.
 */
import { lamp } from './parkThings.ts';
import * as civic from './civic.ts';
import { grown, middle, plan } from './civic.ts';
import { shade } from './colour.ts';
import * as house from './house.ts';
import { block, planter, type Wall } from './house.ts';
import { both, deck, green, hall, sign, site, SLAB, statue } from './site.ts';
import { stacked } from './stack.ts';
import { rect, type Svg } from './svg.ts';

const SIDE = 145;
const body = plan(24, 34, 97, 97);
const blue = '#3f86cc';
const gold = '#f2c14e';

/** A wall of glass with a golden corner; storeys piled on each other join without a gap. */
const glass: Wall = (side, length, height) =>
  rect(0, 0, length, height, side.tint(shade(blue, 1.12))) +
  house.row(length - 12, 5, 0.9, (x, width, n) => {
    // The golden strip of 9 stands at the end of a left wall and at the start of the other, so
    // both halves meet at one corner. The windows keep to the remaining length, 12 shorter, and
    // move right by 12 where the strip comes first.
    const left = side.isLeft ? x : x + 12;
    return rect(left, height * 0.16, width, height * 0.72, n % 2 ? side.shine : side.glass, 1);
  }) +
  rect(0, 0, length, 2.4, side.tint('#eef6fc')) +
  rect(side.isLeft ? length - 9 : 0, 0, 9, height, side.tint(gold));

/** The player's own company: its entrance, a storey and the roof. */
export const towerBottom = (ground: number): Svg =>
  site(SIDE, 'paving', [
    hall(
      body,
      ground - SLAB,
      blue,
      both(glass, (side, length, height) =>
        side.isLeft
          ? rect(length / 2 - 14, height * 0.3, 28, height * 0.7, '#f6e3b0', 2) +
            rect(length / 2 - 11, height * 0.36, 10, height * 0.64, side.shine) +
            rect(length / 2 + 1, height * 0.36, 10, height * 0.64, side.glass)
          : '',
      ),
    ),
    house.awning(true, { ...body, z: ground - 2 }, 28, 69, ['#ffffff', gold], { out: 14 }),
    civic.steps(plan(50, 8, 45, 12), 5, 3),
    ...[
      civic.flag(14, 16, SLAB, 50, '#3aa0e8'),
      civic.flag(32, 10, SLAB, 50, gold),
      civic.flag(118, 10, SLAB, 50, '#3aa0e8'),
    ],
    ...[green(12, 132, 'linden', 44), green(134, 30, 'fir', 38), green(134, 126, 'linden', 44), lamp(134, 78)],
    ...[planter(10, 50, SLAB, 7, 50, '#ffffff'), statue(18, 36, 'rocket')],
  ]);

/**
 * Starts 0.6 below its own floor and is taller by as much, so the top stays at storey while the
 * overlap hides the seam.
 */
export const towerStorey = (storey: number): Svg =>
  stacked([block({ ...body, base: -0.6, height: storey + 0.6, colour: blue, wall: glass, roof: shade(blue, 1.3) })]);

export const towerRoof = (): Svg => {
  const [c, r] = middle(body);
  // A square of 64 about the middle of the body, which leaves 16.5 of the roof free on each side.
  const crown = plan(c - 32, r - 32, 64);
  return stacked([
    deck(body, 0, '#f6fafd', '#bfdcf2', 7),
    hall(crown, 18, '#f6fafd', (side, length, height) => rect(4, 4, length - 8, height - 8, side.glass, 1), 2),
    deck(grown(crown, 1), 20, gold, '#dcebf7'),
    sign(c, r, 22, 27, gold, 'office-building'),
    civic.flag(body.column + 10, body.row + body.depth - 10, 2, 40, '#f0425c'),
    house.airUnit(body.column + body.width - 22, body.row + 8, 2, 13),
  ]);
};
