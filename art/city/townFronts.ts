import type { Plan } from './civic.ts';
import { block, standing, type Wall } from './house.ts';
import { dice } from '../paint/iso.ts';
import { anybody, passerby } from './passersby.ts';
import { DOOR, overWindows, shopFront, windows, type Entry } from './shops.ts';
import { SLAB } from './site.ts';
import type { Solid } from '../paint/stack.ts';
import { at, times } from '../paint/svg.ts';
import type { Trade } from './trades.ts';

/** How high the street floor of the town's buildings is, and each storey above it. */
const [STREET, STOREY] = [45, 22];

type Paint = Pick<Trade, 'colour' | 'trim' | 'accent'>;
/** From the top storey down. */
type Storeys = readonly Trade['windows'][];

export interface Front extends Paint, Pick<Trade, 'goods'> {
  windows: Storeys;
  /** What hangs over the windows of the street floor. */
  front?: Trade['front'];
  /** The wall whose end at the front corner has the door; none leads into a wing. */
  door?: 'left' | 'right';
}

/** Storeys of equal height, each with windows of its own kind. */
export const mixedStoreys =
  (paint: Paint, kinds: Storeys): Wall =>
  (side, length, height) =>
    times(kinds.length, (n) =>
      at(0, (n * height) / kinds.length, windows({ ...paint, windows: kinds[n] })(side, length, height / kinds.length)),
    );

/** A building with what it is for in large windows along the street. A wing may stand before the first part of its left
 *  wall, `behind` long. */
export function fronted(frame: Plan, front: Front, behind = 0): Solid[] {
  const { colour, accent, door } = front;
  const entry: Entry = { left: door === 'left' ? DOOR : 0, right: door === 'right' ? DOOR : 0, hasDoor: true };
  const above = front.windows.length * STOREY;
  const wall: Wall = (side, length) =>
    mixedStoreys(front, front.windows)(side, length, above) +
    at(0, above, shopFront(front, entry, 0)(side, length, STREET));
  const open = { ...frame, column: frame.column + behind, width: frame.width - behind };
  return [
    block({ ...frame, base: SLAB, height: STREET + above, colour, wall }),
    ...overWindows({ front: front.front ?? 'awning', accent }, open, SLAB + STREET - 3, entry, {
      out: 9,
      drop: 5,
      stripe: 9,
    }),
  ];
}

/** The height on which the roof of such a building lies. */
export const roofOf = ({ windows: { length } }: Pick<Front, 'windows'>): number => SLAB + STREET + length * STOREY;

/** People on their way in, or meeting before the door. */
export function visitors(seed: number, ...places: readonly (readonly [column: number, row: number])[]): Solid[] {
  const roll = dice(seed);
  return places.map(([c, r], n) =>
    standing(c, r, SLAB, 4, 31, at(0, 0, passerby(anybody(roll), n % 3 === 1 ? 'holds' : 'stands', n % 2 === 1), 0.8)),
  );
}
