import type { LandOwner, Requests, UnlockedLand } from '../../data/schema/messages.d.ts';
import { company, type Land, ownerOf, TOWN } from '../company.ts';
import { district, DISTRICT_SIDE, DISTRICTS, districtLand, SERVER } from '../land/district.ts';
import { ISLAND } from '../islands/islands.ts';
import { on, type Player, type World } from '../kit/index.ts';

const SIZES = new Map([
  [TOWN, { width: 11, height: 10 }],
  ...DISTRICTS.map((type) => [type, { width: DISTRICT_SIDE, height: DISTRICT_SIDE }] as const),
]);
const NO_SIZE = { width: 10, height: 10 };

/** What stands on an own block, as the land list names it. */
const USE = { bought: 2, shop: 3, building: 4 };
/** What stands on any block, as the small map names it. */
const SEEN = { closed: 0, free: 1, bought: 2, shop: 3, building: 4, ownShop: 7, ownBuilding: 8 };
const isShop = (type: number): boolean => type > 1000 && type <= 2000;

const serverOf = (mapType: number): number => (DISTRICTS.includes(mapType) ? SERVER : 0);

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
}));

on('GReqRoleLandList', (_, player) => ({
  list: company(player).lands.map(({ buildings, ...place }) => ({
    ...place,
    buildings,
    type: !buildings.length ? USE.bought : isShop(buildings[0].building_type) ? USE.shop : USE.building,
  })),
}));

/**
 * The town is each player's own. In a district stand the shops of everybody who plays here, and on the rest of the land
 * those of the other companies. Land that is not open yet is left out.
 */
on('GReqLandList', (request, player, world) => landsIn(request, world, player));

/** The districts grow richer with their distance from the town. */
on('GReqDistrictInfo', () => ({
  list: [...SIZES.keys(), ISLAND].map((map_type) => ({
    server_id: serverOf(map_type),
    map_type,
    wealth_index: 1200 + 900 * map_type,
  })),
}));

/** A byte for each block, column by column; `width` is the length of a column. */
on('GReqMiniMap', ({ map_type, server_id, x, y, width, height, other_rid }, player, world) => {
  const columns = Math.min(height, MOST);
  const rows = Math.min(width, MOST);
  const lands = landsIn({ x, y, width: columns, height: rows, map_type, other_rid }, world, player);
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

type Part = Pick<Requests[1106001], 'x' | 'y' | 'width' | 'height' | 'map_type' | 'other_rid'>;

function landsIn({ x, y, width, height, map_type, other_rid }: Part, world: World, player: Player) {
  const isSeen = (col: number, row: number): boolean => col >= x && row >= y && col < x + width && row < y + height;
  const host = other_rid ? world.playerOf(other_rid) : player;
  const owners = map_type !== TOWN ? world.companies : host ? [host] : [];
  const occupied = owners.flatMap((owner) =>
    company(owner)
      .lands.filter((land) => land.map_type === map_type && isSeen(land.x, land.y))
      .map((land) => describe(ownerOf(owner), land)),
  );
  const { rivals } = world;
  const taken = new Set(occupied.map((land) => `${land.x},${land.y}`));
  const free: Pick<UnlockedLand, 'x' | 'y' | 'buildings'>[] = [];
  for (const [col, row] of map_type === TOWN ? (host ? company(host).openBlocks : []) : blocks(x, y, width, height)) {
    if (!isSeen(col, row) || taken.has(`${col},${row}`)) continue;
    const land = DISTRICTS.includes(map_type)
      ? districtLand(rivals, map_type, col, row)
      : { owner: null, buildings: [] };
    if (land?.owner) occupied.push(describe(land.owner, { x: col, y: row, buildings: land.buildings }));
    else if (land) free.push({ x: col, y: row, buildings: [] });
  }
  return { occupied_datas: occupied, unlocked_datas: free };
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

function describe(role_info: LandOwner, { x, y, buildings }: Pick<Land, 'x' | 'y' | 'buildings'>) {
  return { x, y, status: 1, role_info, buildings, is_compete: district.isFull && (x + y) % 3 === 0 };
}
