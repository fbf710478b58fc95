import type { CompetingShop } from '../../net/messages.ts';

/** A shop that competes with one of the player's; `is_robbed` while the player holds its customers. */
export type Competitor = CompetingShop & { is_robbed: boolean };

/** How many percent of a shop's area another covers too; `side` is that of the area, in blocks. */
export const sharedPercent = (blocks: number, side: number | undefined): number =>
  side ? Math.ceil((blocks * 100) / (side * side)) : 0;

/** Those that the player has robbed first, the own ones last, and otherwise the nearest first. */
export function inFightingOrder<T extends Pick<Competitor, 'rid' | 'is_robbed' | 'compete_land_num'>>(
  shops: readonly T[],
  ownRid: number,
): T[] {
  const nearest = shops.toSorted((a, b) => b.compete_land_num - a.compete_land_num);
  const others = nearest.filter(({ rid }) => rid !== ownRid);
  return [
    ...others.filter(({ is_robbed }) => is_robbed).reverse(),
    ...others.filter(({ is_robbed }) => !is_robbed),
    ...nearest.filter(({ rid }) => rid === ownRid),
  ];
}
