import type { LandBuilding, LandOwner, OccupiedLand } from '../../data/schema/messages.d.ts';
import { island as layout, islandPlots } from '../../src/core/platform/mapLayout.ts';
import { company, ownerOf } from '../company.ts';
import { centred, chance, furnish, pick, shopTypes } from '../land/district.ts';
import { addsToRole, corner, table } from '../kit/index.ts';
import type { Account, World } from '../world.ts';

export const ISLAND = 11;
/** There is always that much sea to look at. */
const LEAST_RANGE = 4;
const HOTEL = ['4_4', '4_5', '5_4', '5_5'];

/** What a player's island has become. Its buildings are the company's, on lands of the islands' map. */
export const island = corner('island', () => ({
  /** Numbers of the open blocks; the one around the hotel counts for itself. */
  blocks: [] as number[],
  hotel_level: 0,
  /** Opened with permits, ahead of the company's level. */
  isUnlocked: false,
}));

export interface Place {
  x: number;
  y: number;
}

/** Blocks by cell. Everything around the hotel is one block. */
const blockOf = new Map(
  layout.vertices.map(([x, y, group]) => [`${x}_${y}`, group >= 1 && group <= 38 ? group : 0] as const),
);

/** All blocks in an order in which they could be opened. */
const growth: number[] = [0];
for (const block of growth) {
  for (const next of islandPlots[block].show_lock ?? []) if (!growth.includes(next)) growth.push(next);
}

export const cellsOf = (block: number): number => [...blockOf.values()].filter((one) => one === block).length;

/** Whether a block lies beside one that is open. */
export function isReachable(blocks: readonly number[], block: number): boolean {
  return [0, ...blocks].some((open) => islandPlots[open]?.show_lock?.includes(block));
}

export const openCells = (blocks: readonly number[]): number =>
  [0, ...blocks].reduce((sum, block) => sum + cellsOf(block), 0);

// ── Who lives where: from the middle outwards, rivals and players by turns ───────────────────────────────────────

export function rangeOf(world: World): number {
  return Math.max(LEAST_RANGE, Math.ceil(Math.sqrt(2 * Math.max(world.accounts.length + 1, world.rivals.length)) / 2));
}

function* places(): Generator<Place> {
  for (let ring = 0; ; ring++) {
    for (let x = -ring; x <= ring; x++) {
      for (let y = -ring; y <= ring; y++) if (Math.max(Math.abs(x), Math.abs(y)) === ring) yield { x, y };
    }
  }
}

function turnOf(place: Place): number {
  let turn = 0;
  for (const { x, y } of places()) {
    if (x === place.x && y === place.y) return turn;
    turn++;
  }
  return -1;
}

export function placeOf(world: World, account: Account): Place {
  const asRival = world.rivals.findIndex((rival) => rival.account === account);
  const wanted = asRival >= 0 ? 2 * asRival : 2 * world.accounts.indexOf(account) + 1;
  let turn = 0;
  for (const place of places()) if (turn++ === wanted) return place;
  throw new Error('the sea has an end');
}

/** Who owns the island at a place: a player here, one of the others, or nobody. */
export function ownerAt(world: World, place: Place): { owner: LandOwner | null; account?: Account } {
  // Nobody lives beyond, and a search for it would take its time.
  if (Math.max(Math.abs(place.x), Math.abs(place.y)) > rangeOf(world)) return { owner: null };
  const turn = turnOf(place);
  const account = turn % 2 ? world.accounts[(turn - 1) / 2] : undefined;
  if (account?.role.rid) return { owner: ownerOf(account), account };
  const rival = turn % 2 ? undefined : world.rivals[turn / 2];
  return { owner: rival ? ownerOf(rival) : null };
}

// ── What stands there ────────────────────────────────────────────────────────────────────────────────────────────

export function blocksAt(world: World, place: Place): number[] {
  const { owner, account } = ownerAt(world, place);
  if (account) return island(account).blocks;
  return owner ? growth.slice(1, 5 + Math.floor(30 * chance(place.x, place.y, 21))) : [];
}

/** The land of those cells, as far as it is open. */
export function landsAt(world: World, place: Place, cells: readonly Place[]) {
  const { owner, account } = ownerAt(world, place);
  const open = [0, ...blocksAt(world, place)];
  const occupied_datas: Pick<OccupiedLand, 'x' | 'y' | 'status' | 'role_info' | 'close_time' | 'buildings'>[] = [];
  const unlocked_datas: { x: number; y: number; buildings: LandBuilding[] }[] = [];
  for (const { x, y } of cells) {
    const block = blockOf.get(`${x}_${y}`);
    if (block === undefined || !open.includes(block) || HOTEL.includes(`${x}_${y}`)) continue;
    const buildings = account
      ? company(account).lands.find((land) => land.map_type === ISLAND && land.x === x && land.y === y)?.buildings
      : owner && rivalBuildings(place, x, y);
    if (owner && buildings) occupied_datas.push({ x, y, status: 1, role_info: owner, close_time: 0, buildings });
    else unlocked_datas.push({ x, y, buildings: [] });
  }
  return { occupied_datas, unlocked_datas };
}

function rivalBuildings(place: Place, x: number, y: number): LandBuilding[] | null {
  const seed = 400 + 20 * turnOf(place);
  if (chance(x, y, seed) < 0.3) return null;
  const type = pick(shopTypes(), chance(x, y, seed + 1));
  const scale_size = 1 + Math.floor(3 * chance(x, y, seed + 2));
  const [pos_x, pos_y] = centred(type, scale_size);
  const level = 1 + Math.floor([4, 7, 11][scale_size - 1] * chance(x, y, seed + 3));
  const building_id = 20_000_000 + 1000 * turnOf(place) + 10 * (10 * x + y);
  const shop = { building_id, building_type: type, level, scale_size, pos_x, pos_y, is_associated: false };
  return furnish(shop, chance(x, y, seed + 4));
}

// ── For the company ──────────────────────────────────────────────────────────────────────────────────────────────

export function areaOf({ x, y }: Place): number {
  const ring = Math.max(Math.abs(x), Math.abs(y));
  const area = table('MapDubaiArea').find((row) => Number(row.RangeStart) <= ring && ring <= Number(row.RangeEnd));
  return Number(area?.AreaID ?? 0);
}

addsToRole((player) => {
  const { hotel_level, isUnlocked } = island(player);
  const dubai_area = areaOf(placeOf(player.world, player.account));
  return {
    role_detail: { dubai_hotel_level: hotel_level, dubai_area, dubai_secretarys: [], dubai_unlock: isUnlocked },
  };
});
