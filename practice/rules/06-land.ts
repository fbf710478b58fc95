import type { Requests } from '../../data/schema/messages.d.ts';
import { districtSide, findClan, presidentOf } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { company, TOWN } from '../company.ts';
import { ISLAND } from '../islands/islands.ts';
import { on, type Player } from '../kit/index.ts';
import { DISTRICT_SIDE, DISTRICTS } from '../land/district.ts';
import { CLAN_DISTRICT, CLAN_HEART, groundOf, groundsOf, isShop, serverOf } from '../land/ground.ts';
import { asOccupied, asOwnLand, guestsOn } from '../land/messages.ts';
import { wealthOf } from '../land/surroundings.ts';

const SIZES = new Map([
  [TOWN, { width: 11, height: 10 }],
  ...DISTRICTS.map((type) => [type, { width: DISTRICT_SIDE, height: DISTRICT_SIDE }] as const),
]);
const NO_SIZE = { width: 10, height: 10 };

/** What stands on any block, as the small map names it. */
const SEEN = { closed: 0, free: 1, bought: 2, shop: 3, building: 4, ownShop: 7, ownBuilding: 8 };

on('GReqMapSizeInfo', () => ({
  datas: [...SIZES].map(([map_type, size]) => ({ server_id: serverOf(map_type), map_type, ...size })),
}));

/** Where a company without a shop begins: before its own tower. */
const OWN_TOWER = { x: 0, y: 7 };
/** Leaves it to the client to begin at the player's own shops. */
const OWN_SHOPS = { x: -1, y: -1 };

on('GReqEnterMap', ({ map_type, server_id }, player) => ({
  map_type,
  server_id,
  clan_id: 0,
  ...(map_type === TOWN && !company(player).lands.some((land) => land.map_type === TOWN) ? OWN_TOWER : OWN_SHOPS),
  ...(SIZES.get(map_type) ?? NO_SIZE),
  ...(map_type === CLAN_DISTRICT && ownDistrict(player)),
}));

/** Also for a visit to another's: only the land list names the clan that is visited. */
function ownDistrict(player: Player) {
  const clan = findClan(player.world, membership(player).clan_id);
  const start = company(player).lands.some(({ map_type }) => map_type === CLAN_DISTRICT) ? OWN_SHOPS : CLAN_HEART;
  return clan && { clan_id: clan.id, width: districtSide(clan), height: districtSide(clan), ...start };
}

on('GReqRoleLandList', (_, player) => {
  const groundAt = groundsOf(player);
  return { list: company(player).lands.map((land) => asOwnLand(groundAt(land.map_type), land)) };
});

/**
 * The town is each player's own. In a district stand the shops of everybody who plays here, and on the rest of the land
 * those of the other companies. Land that is not open yet is left out.
 */
on('GReqLandList', landsIn);

on('GReqDistrictInfo', () => ({
  list: [...SIZES.keys(), CLAN_DISTRICT, ISLAND].map((map_type) => ({
    server_id: serverOf(map_type),
    map_type,
    wealth_index: wealthOf(map_type),
  })),
}));

/** A byte for each block, column by column; `width` is the length of a column. */
on('GReqMiniMap', ({ map_type, server_id, x, y, width, height, other_rid, clan_id }, player) => {
  const columns = Math.min(height, MOST);
  const rows = Math.min(width, MOST);
  const lands = landsIn({ x, y, width: columns, height: rows, map_type, other_rid, clan_id }, player);
  const miniMapDatas = new Uint8Array(columns * rows).fill(SEEN.closed);
  const write = (land: { x: number; y: number }, code: number): void => {
    miniMapDatas[(land.x - x) * rows + land.y - y] = code;
  };
  for (const land of lands.unlocked_datas) write(land, SEEN.free);
  for (const { role_info, buildings, ...place } of lands.occupied_datas) {
    const isOwn = role_info.rid === player.role.rid;
    const [building] = buildings;
    if (!building) write(place, SEEN.bought);
    else if (isShop(building.building_type)) write(place, isOwn ? SEEN.ownShop : SEEN.shop);
    else write(place, isOwn ? SEEN.ownBuilding : SEEN.building);
  }
  return { server_id, map_type, x, y, width: rows, miniMapDatas };
});

type Part = Pick<Requests[1106001], 'x' | 'y' | 'width' | 'height' | 'map_type' | 'other_rid' | 'clan_id'>;

function landsIn({ x, y, width, height, map_type, other_rid, clan_id }: Part, player: Player) {
  const { world } = player;
  const clan = map_type === CLAN_DISTRICT && findClan(world, clan_id);
  const host = clan ? presidentOf(world, clan) : other_rid ? world.playerOf(other_rid) : player;
  const ground = host && groundOf(host, map_type);
  const open = blocks(x, y, width, height).flatMap(([col, row]) => ground?.blockAt(col, row) ?? []);
  return {
    occupied_datas: open.flatMap((block) => (block.owner ? [asOccupied(block, block.owner, player)] : [])),
    unlocked_datas: open
      .filter(({ owner }) => !owner)
      .map(({ x, y }) => ({ x, y, buildings: host === player ? guestsOn({ map_type, x, y }, player) : [] })),
  };
}

/** Nobody's map is larger than a few screens: a request for more gets the part that could be one. */
const MOST = 100;

function blocks(left: number, top: number, width: number, height: number): number[][] {
  const all: number[][] = [];
  for (let row = top; row < top + Math.min(height, MOST); row++) {
    for (let col = left; col < left + Math.min(width, MOST); col++) all.push([col, row]);
  }
  return all;
}
