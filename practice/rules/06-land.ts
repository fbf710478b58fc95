import type { LandOwner, UnlockedLand } from '../../data/schema/messages.d.ts';
import { company, type Land, TOWN } from '../company.ts';
import { district, DISTRICT_SIDE, DISTRICTS, districtLand, SERVER } from '../district.ts';
import { on } from '../rule.ts';
import type { Account } from '../world.ts';

const SIZES = new Map([
  [TOWN, { width: 11, height: 10 }],
  ...DISTRICTS.map((type) => [type, { width: DISTRICT_SIDE, height: DISTRICT_SIDE }] as const),
]);
const NO_SIZE = { width: 10, height: 10 };

/** What stands on an own block, as the land list names it. */
const USE = { bought: 2, shop: 3, building: 4 };
const isShop = (type: number): boolean => type > 1000 && type <= 2000;

const serverOf = (mapType: number): number => (DISTRICTS.includes(mapType) ? SERVER : 0);

on('GReqMapSizeInfo', () => ({
  datas: [...SIZES].map(([map_type, size]) => ({ server_id: serverOf(map_type), map_type, ...size })),
}));

/** A negative row leaves it to the client to begin at the player's own shops. */
on('GReqEnterMap', ({ map_type, server_id }) => ({
  map_type,
  server_id,
  clan_id: 0,
  x: -1,
  y: -1,
  ...(SIZES.get(map_type) ?? NO_SIZE),
}));

on('GReqRoleLandList', (_, _world, player) => ({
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
on('GReqLandList', ({ x, y, width, height, map_type, other_rid }, world, player) => {
  const isSeen = (col: number, row: number): boolean => col >= x && row >= y && col < x + width && row < y + height;
  const host = other_rid ? world.playerOf(other_rid) : player;
  const owners = map_type !== TOWN ? world.accounts : host ? [host.account] : [];
  const occupied = owners.flatMap((account) =>
    company(account)
      .lands.filter((land) => land.map_type === map_type && isSeen(land.x, land.y))
      .map((land) => describe(ownerOf(account), land)),
  );
  const taken = new Set(occupied.map((land) => `${land.x},${land.y}`));
  const free: Partial<UnlockedLand>[] = [];
  for (const [col, row] of map_type === TOWN ? (host ? company(host).openBlocks : []) : blocks(x, y, width, height)) {
    if (!isSeen(col, row) || taken.has(`${col},${row}`)) continue;
    const land = DISTRICTS.includes(map_type) ? districtLand(map_type, col, row) : { owner: null, buildings: [] };
    if (land?.owner) occupied.push(describe(land.owner, { x: col, y: row, buildings: land.buildings }));
    else if (land) free.push({ x: col, y: row, buildings: [] });
  }
  return { occupied_datas: occupied, unlocked_datas: free };
});

/** Nobody's map is larger than a few screens: a request for more gets the part that could be one. */
const MOST = 100;

function blocks(left: number, top: number, width: number, height: number): number[][] {
  const all: number[][] = [];
  for (let row = top; row < top + Math.min(height, MOST); row++) {
    for (let col = left; col < left + Math.min(width, MOST); col++) all.push([col, row]);
  }
  return all;
}

function ownerOf({ role }: Account): LandOwner {
  const { rid, nick, head, company_level } = role;
  return { rid, nick, head, company_level, clan_id: 0, clan_name: '', clan_head: 0 };
}

function describe(role_info: LandOwner, { x, y, buildings }: Pick<Land, 'x' | 'y' | 'buildings'>) {
  return { x, y, status: 1, role_info, buildings, is_compete: district.isFull && (x + y) % 3 === 0 };
}
