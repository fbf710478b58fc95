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
} from '../islands.ts';
import { on, refuse } from '../rule.ts';
import { table } from '../tables.ts';

const PRACTICE = '练习服';

on('GReqIslandReclamationMessage', (_, world, player) => {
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
on('GReqIslandReclamationLands', ({ points }, world, player) => {
  const [first, ...others] = points.map(({ island_x, island_y, point }) => {
    const place = { x: island_x, y: island_y };
    return { island_x, island_y, unlocked_land_ids: blocksAt(world, place), ...landsAt(world, place, point) };
  });
  for (const message of others) player.push('GResIslandReclamationLands', message);
  return first;
});

on('GReqIslandReclamationMap', ({ point }, world) => ({
  islandReclamations: point.map((place) => {
    const { owner } = ownerAt(world, place);
    const whose = { rid: owner?.rid ?? 0, owner_nick: owner?.nick ?? '', head: owner?.head ?? 0 };
    return { island_x: place.x, island_y: place.y, server_name: owner ? PRACTICE : '', ...whose };
  }),
}));

on('GReqIslandReclamation', ({ rid }, world) => {
  const host = world.playerOf(rid);
  if (!host) return { success: 0 };
  const { x, y } = placeOf(world, host.account);
  return { success: 1, islandX: x, islandY: y };
});

/** Every cell costs more than the one before. */
on('GReqIslandReclamationUnlock', ({ block_id }, _world, player) => {
  const { blocks } = island(player);
  if (blocks.includes(block_id) || !isReachable(blocks, block_id)) refuse('这块地现在还不能开垦。');
  const start = openCells(blocks);
  const rows = table('MapDubaiExploitPrice').slice(start, start + cellsOf(block_id));
  const sum = (money: 'cash' | 'silver'): number =>
    rows.reduce((total, { Cost }) => total + Number((Cost as Record<string, number>)[money] ?? 0), 0);
  const { role } = player;
  const [cash, silver] = [sum('cash'), sum('silver')];
  if (role.cash < cash || role.silver < silver) refuse('资金不足。');
  role.cash -= cash;
  role.silver -= silver;
  blocks.push(block_id);
  player.pushMoney();
});

on('GReqIslandUnlock', (_, _world, player) => {
  island(player).isUnlocked = true;
});
