import type { LandBuilding, LandOwner, OccupiedLand } from '../../data/schema/messages.d.ts';
import { island as layout, islandPlots } from '../../src/core/platform/mapLayout.ts';
import { ringOf } from '../../src/secretary/islands/formulas.ts';
import { company, ownerOf } from '../company.ts';
import { centred, chance, furnish, pick, shopTypes } from '../land/district.ts';
import { addsToRole, corner, type Player, type Row, table } from '../kit/index.ts';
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
  /** Beyond what the last level took. */
  hotel_exp: 0,
  protect_time: 0,
  /** Since the island last changed its place. */
  protect_buy_times: 0,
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

// ── Who lives where: the largest rivals in the middle, newcomers far out ─────────────────────────────────────────

/** Where a company's island lies, and where it lay first: a rival's buildings follow from that. */
interface Berth {
  place: Place;
  home: Place;
}

const sea = corner('sea', () => ({ berths: {} as Record<number, Berth> }));
/** Counted from the middle: a place in the fourth ring, with neighbours all round. */
const FIRST_PLAYERS_TURN = 53;

const isSame = (a: Place, b: Place): boolean => a.x === b.x && a.y === b.y;

/** There is always a free ring around the outermost island. */
export function rangeOf(world: World): number {
  return Math.max(LEAST_RANGE, ...Object.values(berthsOf(world)).map(({ home }) => ringOf(home.x, home.y) + 1));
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

/** Takes the first free one of every second place, from that turn on. */
function moor(berths: Record<number, Berth>, rid: number, firstTurn: number): Berth {
  const taken = Object.values(berths).map(({ place }) => place);
  let turn = 0;
  for (const place of places()) {
    const isOffered = turn >= firstTurn && (turn - firstTurn) % 2 === 0;
    if (isOffered && !taken.some((other) => isSame(other, place))) return (berths[rid] = { place, home: { ...place } });
    turn++;
  }
  throw new Error('the sea has an end');
}

function berthsOf(world: World): Record<number, Berth> {
  const { berths } = sea(world);
  const homeless = world.rivals.filter(({ role }) => !berths[role.rid]);
  for (const { role } of homeless.sort((a, b) => b.role.company_level - a.role.company_level))
    moor(berths, role.rid, 0);
  return berths;
}

function berthOf(world: World, rid: number): Berth {
  const berths = berthsOf(world);
  return berths[rid] ?? moor(berths, rid, FIRST_PLAYERS_TURN);
}

export const placeOf = (world: World, account: Account): Place => ({ ...berthOf(world, account.role.rid).place });

/** The company whose island lies at a place. */
export function holderAt(world: World, place: Place): Player | undefined {
  const found = Object.entries(berthsOf(world)).find(([, berth]) => isSame(berth.place, place));
  return (found && world.playerOf(Number(found[0]))) || undefined;
}

/** Who owns the island at a place: a player here, one of the others, or nobody. */
export function ownerAt(world: World, place: Place): { owner: LandOwner | null; account?: Account } {
  const holder = holderAt(world, place);
  if (!holder) return { owner: null };
  return { owner: ownerOf(holder), account: world.rivals.includes(holder) ? undefined : holder.account };
}

/** Moves a company's island with all that stands on it. Whoever lay there gets the place that it leaves. */
export function moveIsland(player: Player, to: Place): void {
  const { world } = player;
  const [from, holder] = [placeOf(world, player.account), holderAt(world, to)];
  const move = (one: Player, place: Place): void => {
    berthOf(world, one.role.rid).place = { ...place };
    island(one).protect_buy_times = 0;
  };
  move(player, to);
  if (holder) move(holder, from);
}

// ── What stands there ────────────────────────────────────────────────────────────────────────────────────────────

export function blocksAt(world: World, place: Place): number[] {
  const { owner, account } = ownerAt(world, place);
  if (account) return island(account).blocks;
  if (!owner) return [];
  const { home } = berthOf(world, owner.rid);
  return growth.slice(1, 5 + Math.floor(30 * chance(home.x, home.y, 21)));
}

/** Whether a cell is land to build on, with those blocks open. */
function isOpenCell(blocks: readonly number[], { x, y }: Place): boolean {
  const block = blockOf.get(`${x}_${y}`);
  return block !== undefined && (block === 0 || blocks.includes(block)) && !HOTEL.includes(`${x}_${y}`);
}

/** The island at a place: what is open there, and what stands on each of its cells. */
function survey(world: World, place: Place) {
  const { owner, account } = ownerAt(world, place);
  const open = blocksAt(world, place);
  return {
    owner,
    isOpen: (cell: Place): boolean => isOpenCell(open, cell),
    /** Nothing where the land is free. */
    buildingsOn: ({ x, y }: Place): LandBuilding[] | null | undefined =>
      account
        ? company(account).lands.find((land) => land.map_type === ISLAND && land.x === x && land.y === y)?.buildings
        : owner && rivalBuildings(berthOf(world, owner.rid).home, x, y),
  };
}

/** Tells of the cells of a company's own island whether they are open and free. */
export function freeCellsOf({ world, account }: Player): (cell: Place) => boolean {
  const { isOpen, buildingsOn } = survey(world, placeOf(world, account));
  // Most places that are asked about are sea.
  return (cell) => isOpen(cell) && !buildingsOn(cell);
}

/** The land of those cells, as far as it is open. */
export function landsAt(world: World, place: Place, cells: readonly Place[]) {
  const { owner, isOpen, buildingsOn } = survey(world, place);
  const occupied_datas: Pick<OccupiedLand, 'x' | 'y' | 'status' | 'role_info' | 'close_time' | 'buildings'>[] = [];
  const unlocked_datas: { x: number; y: number; buildings: LandBuilding[] }[] = [];
  for (const { x, y } of cells) {
    if (!isOpen({ x, y })) continue;
    const buildings = buildingsOn({ x, y });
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

export function areaOf({ x, y }: Place): Row<'MapDubaiArea'> {
  const ring = ringOf(x, y);
  const areas = table('MapDubaiArea');
  return areas.find(({ RangeStart, RangeEnd }) => RangeStart <= ring && ring <= RangeEnd) ?? areas.at(-1)!;
}

export const ownArea = (player: Player): Row<'MapDubaiArea'> => areaOf(placeOf(player.world, player.account));

addsToRole((player) => {
  const { hotel_level, isUnlocked } = island(player);
  return {
    role_detail: { dubai_hotel_level: hotel_level, dubai_area: ownArea(player).AreaID, dubai_unlock: isUnlocked },
  };
});
