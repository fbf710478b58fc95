import type { OccupiedLand } from '../../data/schema/messages.d.ts';
import { company, type Land, TOWN } from '../company.ts';
import { on } from '../rule.ts';
import type { Account } from '../world.ts';

const SERVER = 1;
const DISTRICTS = [2, 3, 4, 5];
const SIZES = new Map([
  [TOWN, { width: 11, height: 10 }],
  ...DISTRICTS.map((type) => [type, { width: 40, height: 40 }] as const),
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

/** The town is each player's own; a district belongs to all, and whatever nobody owns there is for sale. */
on('GReqLandList', ({ x, y, width, height, map_type, other_rid }, world, player) => {
  const size = SIZES.get(map_type) ?? NO_SIZE;
  const host = other_rid ? world.playerOf(other_rid) : player;
  const isSeen = (col: number, row: number): boolean => col >= x && row >= y && col < x + width && row < y + height;
  const owners = map_type !== TOWN ? world.accounts : host ? [host.account] : [];
  const occupied = owners.flatMap((account) =>
    company(account)
      .lands.filter((land) => land.map_type === map_type && isSeen(land.x, land.y))
      .map((land) => describe(account, land)),
  );
  const taken = new Set(occupied.map((land) => `${land.x},${land.y}`));
  const open =
    map_type === TOWN
      ? host
        ? company(host).openBlocks
        : []
      : blocks(Math.min(size.width, x + width), Math.min(size.height, y + height), x, y);
  const free = open.filter(([col, row]) => isSeen(col, row) && !taken.has(`${col},${row}`));
  return { occupied_datas: occupied, unlocked_datas: free.map(([col, row]) => ({ x: col, y: row, buildings: [] })) };
});

function blocks(right: number, bottom: number, left: number, top: number): number[][] {
  const all: number[][] = [];
  for (let row = Math.max(0, top); row < bottom; row++) {
    for (let col = Math.max(0, left); col < right; col++) all.push([col, row]);
  }
  return all;
}

function describe({ role }: Account, { x, y, buildings }: Land): Partial<OccupiedLand> {
  const { rid, nick, head, company_level } = role;
  const role_info = { rid, nick, head, company_level, clan_id: 0, clan_name: '', clan_head: 0 };
  return { x, y, status: 1, role_info, buildings, is_compete: false };
}
