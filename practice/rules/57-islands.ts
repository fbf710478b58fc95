import { company } from '../company.ts';
import {
  blocksAt,
  cellsOf,
  island,
  ISLAND,
  isReachable,
  landsAt,
  openCells,
  ownerAt,
  placeOf,
  rangeOf,
} from '../islands/islands.ts';
import { MoneyEvent, named, on, pay, refuse, table, together } from '../kit/index.ts';

on('GReqIslandReclamationMessage', (_, player, world) => {
  const { x, y } = placeOf(world, player.account);
  const { blocks, hotel_level } = island(player);
  return {
    island_x: x,
    island_y: y,
    max_range: rangeOf(world),
    hotel_level,
    unlocked_land_count: openCells(blocks),
    hotel_exp: 0,
    protect_buy_times: 0,
    protect_time: 0,
    buy_land_count: company(player).lands.filter((land) => land.map_type === ISLAND).length,
  };
});

/** Each island comes in a message of its own. */
on('GReqIslandReclamationLands', ({ points }, player, world) => {
  const [first, ...others] = points.map(({ island_x, island_y, point }) => {
    const place = { x: island_x, y: island_y };
    return { island_x, island_y, unlocked_land_ids: blocksAt(world, place), ...landsAt(world, place, point) };
  });
  for (const message of others) player.push('GResIslandReclamationLands', message);
  return first;
});

on('GReqIslandReclamationMap', ({ point }, _player, world) => ({
  islandReclamations: point.map((place) => {
    const { owner } = ownerAt(world, place);
    const whose = { rid: owner?.rid ?? 0, owner_nick: owner?.nick ?? '', head: owner?.head ?? 0 };
    return { island_x: place.x, island_y: place.y, server_name: owner ? named('server.1') : '', ...whose };
  }),
}));

on('GReqIslandReclamation', ({ rid }, _player, world) => {
  const host = world.playerOf(rid);
  if (!host) return { success: 0 };
  const { x, y } = placeOf(world, host.account);
  return { success: 1, islandX: x, islandY: y };
});

/** Every cell costs more than the one before. */
on('GReqIslandReclamationUnlock', ({ block_id }, player) => {
  const { blocks } = island(player);
  if (blocks.includes(block_id) || !isReachable(blocks, block_id)) refuse('refused.islandBlock');
  const start = openCells(blocks);
  const rows = table('MapDubaiExploitPrice').slice(start, start + cellsOf(block_id));
  pay(player, together(...rows.map(({ Cost }) => Cost)), MoneyEvent.UnlockLand);
  blocks.push(block_id);
});

on('GReqIslandUnlock', (_, player) => {
  island(player).isUnlocked = true;
});
