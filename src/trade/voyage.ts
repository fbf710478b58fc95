// What a voyage costs and takes. The practice server reckons with the same formulas.
import type { Row } from '../core/tables/Config.ts';

type BoatType = Row<'TradeBoat'>;

/** Distance a second: the fuller the hold, the slower. */
export function speedOf({ NoGoodsSpeed, AllGoodsSpeed, Capacity }: BoatType, goods: number): number {
  return NoGoodsSpeed - ((NoGoodsSpeed - AllGoodsSpeed) * goods) / Capacity;
}

export function voyageSeconds(type: BoatType, goods: number, distance: number): number {
  return Math.ceil(distance / speedOf(type, goods));
}

/** What is charged for each unit on board. */
export function unitFreight({ TransportCost }: BoatType, distance: number): number {
  return Math.ceil(distance * TransportCost);
}

/** Rounded once for the whole cargo, so a little below what is charged. */
export function estimatedFreight({ TransportCost }: BoatType, goods: number, distance: number): number {
  return Math.ceil(distance * goods * TransportCost);
}

/** Of legs that are from, to and distance. */
export function courseLength(legs: readonly (readonly string[])[] = []): number {
  return legs.reduce((sum, [, , distance]) => sum + (parseInt(distance) || 0), 0);
}
