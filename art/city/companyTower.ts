/*
 * Draws the player's own company in three pieces, which share one ground plan so that their walls
 * line up. The bottom ends at the height it is given. Storey and roof count from a zero of their
 * own, so whoever stacks them must lift each by what stands below.
 */
import { middle, plan } from './civic.ts';
import * as civic from './civic.ts';
import { block, standing } from './house.ts';
import { bays, gold, goldenDome, ivory, porch, portal, red, tier, turret } from './headquarters.ts';
import { fountain } from './parkThings.ts';
import { both, deck, green, hall, site, SLAB } from './site.ts';
import { stacked } from '../paint/stack.ts';
import { rect, type Svg } from '../paint/svg.ts';

const SIDE = 145;
/**
 * Covers columns 24 to 125 and rows 42 to 137. The porch at row 42 and the turrets, 8 inside three
 * of its corners, repeat these numbers by hand.
 */
const body = plan(24, 42, 101, 95);

/** The player's own company: its entrance and forecourt, a storey, and the roof with its dome. */
export const towerBottom = (ground: number): Svg =>
  site(
    SIDE,
    'plaza',
    [
      hall(body, ground - SLAB, ivory, both(bays(1, 18), portal)),
      ...porch(74, 42),
      ...[standing(24, 22, SLAB, 16, 34, fountain(17)), standing(124, 22, SLAB, 16, 34, fountain(17))],
      ...[civic.flag(8, 8, SLAB, 54, red), civic.flag(112, 6, SLAB, 54, red)],
      ...[
        green(10, 52, 'linden', 40),
        green(12, 134, 'linden', 46),
        green(136, 44, 'fir', 38),
        green(136, 130, 'linden', 44),
      ],
    ],
    rect(58, SIDE - 34, 32, 34, gold.plain) + rect(62, SIDE - 34, 24, 34, red),
  );

/**
 * Begins 0.6 below its own zero and is as much taller, so the top stays at the given height while
 * the foot overlaps the piece beneath.
 */
export const towerStorey = (storey: number): Svg =>
  stacked([block({ ...body, base: -0.6, height: storey + 0.6, colour: ivory, wall: bays(1), roof: ivory })]);

export const towerRoof = (): Svg => {
  const upper = plan(44, 60, 61, 56);
  return stacked([
    deck(body, 2, gold.plain, '#8ed25c', 5),
    ...[turret(32, 50, 4), turret(117, 50, 4), turret(117, 129, 4)].flat(),
    ...tier(upper, 4, 34, 1),
    ...goldenDome(...middle(upper), 42, 24),
  ]);
};
