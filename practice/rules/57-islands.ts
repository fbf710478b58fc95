/*
 * Answers requests about a player's island: where it lies, which blocks are open, who owns the
 * places on the map, and what opening more costs. State lives in the record that island(player)
 * hands out, and blocks, hotel_level and isUnlocked are changed there directly. An island is open
 * once hotel_level is non-zero. Buying with permits and growing to the required company level both
 * end in openHotel, and both check hotel_level first so that an open island is not set back to
 * level 1.
 */
import { company } from '../company.ts';
import {
  blocksAt,
  cellsOf,
  island,
  ISLAND,
  isReachable,
  landsAt,
  openCells,
  ownArea,
  ownerAt,
  placeOf,
  rangeOf,
} from '../islands/islands.ts';
import { collectDailyExperience } from '../islands/hotel.ts';
import { fightsToday, islandSetting, protectionAt } from '../islands/seizing.ts';
import { give, MoneyEvent, named, on, pay, type Player, refuse, table, together, when } from '../kit/index.ts';
import { wornFrame } from '../role/frames.ts';

const [MATERIAL, PERMIT] = [9097, 9100];

on('GReqIslandReclamationMessage', (_, player, world) => {
  const { x, y } = placeOf(world, player.account);
  // This has to run before the fields below are read, because destructuring copies the numbers:
  // experience it adds afterwards would be missing from the reply.
  collectDailyExperience(player);
  const { blocks, hotel_level, hotel_exp, protect_buy_times, protect_time } = island(player);
  return {
    island_x: x,
    island_y: y,
    max_range: rangeOf(world),
    hotel_level,
    unlocked_land_count: openCells(blocks),
    hotel_exp,
    rob_times: fightsToday(player).count,
    protect_buy_times,
    protect_time,
    buy_land_count: company(player).lands.filter((land) => land.map_type === ISLAND).length,
  };
});

/** Each island comes in a message of its own. */
on('GReqIslandReclamationLands', ({ points }, player, world) => {
  const [first, ...others] = points.map(({ island_x, island_y, point }) => {
    const place = { x: island_x, y: island_y };
    return { island_x, island_y, unlocked_land_ids: blocksAt(world, place), ...landsAt(world, place, point) };
  });
  // One request has one reply, so the first island is returned and the rest are pushed ahead of
  // it. With a single point nothing is pushed.
  for (const message of others) player.push('GResIslandReclamationLands', message);
  return first;
});

on('GReqIslandReclamationMap', ({ point }, _player, world) => ({
  islandReclamations: point.map((place) => {
    const { owner } = ownerAt(world, place);
    // Stays empty for a place without an owner, and spreading it below then adds no owner fields
    // at all.
    const whose = owner && {
      rid: owner.rid,
      owner_nick: owner.nick,
      head: owner.head,
      hanger_id: wornFrame(world.playerOf(owner.rid)!),
    };
    const protect_time = protectionAt(world, place);
    return {
      island_x: place.x,
      island_y: place.y,
      server_name: owner ? named('server.1') : '',
      protect_time,
      ...whose,
    };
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
  // Prices go by how many cells are already open, not by which block is chosen. With 12 cells
  // open, a block of 4 cells costs the sum of rows 12 to 15, counted from zero.
  const rows = table('MapDubaiExploitPrice').slice(start, start + cellsOf(block_id));
  pay(player, together(...rows.map(({ Cost }) => Cost)), MoneyEvent.UnlockLand);
  blocks.push(block_id);
});

on('GReqIslandUnlockItemExchange', ({ num }, player) => {
  // Written as a negation so that a missing or non-numeric amount is refused along with zero and
  // negative ones.
  if (!(num > 0)) refuse('refused.islandBlock');
  const rate = table('Item').find(({ Key }) => Key === PERMIT)!.Value;
  // The permit's own Value is the price of one unit of material: at a Value of 3, asking for 5
  // takes 15 permits.
  pay(player, { item: [{ id: PERMIT, num: num * Number(rate) }] }, MoneyEvent.UnlockLand);
  give(player, { item: [{ id: MATERIAL, num }] }, MoneyEvent.UnlockLand);
});

// ── Getting an island: with permits, or by growing ─────────────────────────────────────────────────────────────────

function openHotel(player: Player): void {
  island(player).hotel_level = 1;
  player.push('GResInitIslandCoordinate', { area: ownArea(player).AreaID });
}

on('GReqIslandUnlock', (_, player) => {
  if (island(player).hotel_level) refuse('refused.islandOpen');
  const { NeedNum, NeedGold } =
    table('MapDubaiAptitude').find(({ Level }) => Level === player.role.company_level) ?? refuse('refused.islandEarly');
  pay(player, { gold: NeedGold, item: [{ id: PERMIT, num: NeedNum }] }, MoneyEvent.UnlockLand);
  island(player).isUnlocked = true;
  openHotel(player);
});

when('companyLevel', (player) => {
  const isLarge = player.role.company_level >= islandSetting('Map_Dubai_Open_Level');
  // The level is compared with "at least", so a jump past the threshold still opens the island.
  if (isLarge && !island(player).hotel_level) openHotel(player);
});
