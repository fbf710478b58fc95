import type { Shop } from '../../data/schema/messages.d.ts';
import { findClan } from '../clan/clans.ts';
import { clanOf } from '../clan/membership.ts';
import { company } from '../company.ts';
import type { Player } from '../kit/index.ts';
import type { Ground, Holdings } from '../land/ground.ts';
import { closures, figuresOf } from './figures.ts';
import { robbedUntil, type Run } from './neighbourhood.ts';

/** What the status screen is told of an own shop. */
export function ownStatus(player: Player, shop: Shop, holdings: Holdings = company(player)) {
  const { status, listed, additions } = figuresOf(player, shop, holdings);
  const closure = closures(player).shops[shop.building_id];
  return { basic_info: { ...shop, ...listed }, ...status, additions, close_time: 0, ...closure };
}

/** What it is told of anybody else's. What lies in the till is the owner's affair. */
export function otherStatus({ owner, shop, holdings }: Run, ground: Ground) {
  const { status, listed, isRunning } = figuresOf(owner, shop, holdings, ground);
  const { clan_id } = clanOf(owner);
  return {
    basic_info: { ...shop, ...listed, income: 0 },
    ...status,
    staff_count: listed.staff_num,
    running: isRunning,
    robbed_end_time: robbedUntil(owner.world).shops[shop.building_id] ?? 0,
    clan_id,
    clan_level: findClan(owner.world, clan_id)?.map_level ?? 0,
  };
}
