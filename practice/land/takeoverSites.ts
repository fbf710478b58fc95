// A neighbour to negotiate with, for samples and tests.
import { company } from '../company.ts';
import { sideOf, strengthOfSide } from '../contest/battle.ts';
import type { Player } from '../kit/index.ts';
import { openShop } from '../shop/share.ts';
import { DISTRICTS } from './district.ts';
import { blockAt, type Place } from './ground.ts';
import { addLand } from './holdings.ts';

/** The rival with the weakest team, or the strongest, opens a shop beside one of the player's in the first district. */
export function neighbourShop(player: Player, team: 'weak' | 'strong'): Place & { rival: Player } {
  const [map_type] = DISTRICTS;
  const byStrength = player.world.rivals.toSorted((a, b) => strengthOfSide(sideOf(a)) - strengthOfSide(sideOf(b)));
  const rival = byStrength.at(team === 'weak' ? 0 : -1)!;
  const beside = company(player)
    .shops.filter((shop) => shop.map_type === map_type)
    .map(({ x, y }) => ({ map_type, x: x + 1, y }));
  const place = beside.find((one) => !blockAt(player, one)?.land)!;
  openShop(rival, addLand(rival, company(rival), place), 1, 4);
  return { ...place, rival };
}
