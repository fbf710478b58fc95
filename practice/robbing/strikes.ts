import { corner, DAY, type Player, type World } from '../kit/index.ts';
import { groundOf } from '../land/ground.ts';
import { competitorsOf } from '../land/surroundings.ts';
import type { ShopTarget } from './robbings.ts';

/** By shop: the strikes that have hurt it since the first, which is forgotten after a day. */
const wounds = corner('strikes', () => ({ shops: {} as Record<number, { count: number; until: number } | undefined> }));

export function strikesOn(world: World, buildingId: number): number {
  const wound = wounds(world).shops[buildingId];
  return wound && wound.until > world.seconds ? wound.count : 0;
}

export function countStrikes(world: World, buildingId: number, count = 1): void {
  const { shops } = wounds(world);
  if (!strikesOn(world, buildingId)) shops[buildingId] = { count: 0, until: world.seconds + DAY };
  shops[buildingId]!.count += count;
}

/** Only a shop that shares its customers with one of the player's may be struck. */
export const competesWith = (player: Player, { owner, shop }: ShopTarget): boolean =>
  owner !== player &&
  competitorsOf(groundOf(owner, shop.map_type), shop, shop.building_type).some((other) => other.owner === player);
