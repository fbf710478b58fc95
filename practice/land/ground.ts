// What lies on a block and whose it is. The rivals' land in the districts follows from its place; whatever has been
// bought, changed or given up since is stored, and lies over it.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { island as islandPlan, town } from '../../src/core/platform/mapLayout.ts';
import { districtSide, findClan } from '../clan/clans.ts';
import { membership } from '../clan/membership.ts';
import { company, type Land, TOWN } from '../company.ts';
import { freeCellsOf, ISLAND } from '../islands/islands.ts';
import { corner, type Player, refuse, type Row, table } from '../kit/index.ts';
import { CELLS, DISTRICTS, districtLand, pick, plotOf, SERVER, sideOf, storedLands } from './district.ts';

export const CLAN_DISTRICT = 50;
/** The block around which the rivals have built in it. */
export const CLAN_HEART = { x: 5, y: 5 };
/** Each saved game of the business competition has one, with nothing on it but its own holdings. */
export const COMPETITION = 81;

export type Place = Pick<Land, 'map_type' | 'x' | 'y'>;

/** What the rules of land work on: `company(player)`, or a saved game of the business competition. */
export type Holdings = Pick<ReturnType<typeof company>, 'lands' | 'shops' | 'publics' | 'staff'>;

export interface Block extends Place {
  server_id: number;
  /** Null while it is for sale. */
  owner: Player | null;
  buildings: readonly Readonly<LandBuilding>[];
  /** Its owner's record, to be changed; a rival's block has none until it is `kept`. */
  land: Land | null;
}

/** One map as it is now. Take a new one after land has changed hands. */
export interface Ground {
  map_type: number;
  /** Null where there is no land, or none that is open yet. */
  blockAt(x: number, y: number): Block | null;
}

/** Blocks of the districts that no longer follow from their place: unlocked, or left by their first owner. */
export const openedLand = corner('openedLand', () => ({ keys: [] as string[] }));

export const keyOf = ({ map_type, x, y }: Place): string => `${map_type} ${x} ${y}`;
const cellOf = (x: number, y: number): number => x * 10_000 + y;
export const serverOf = (mapType: number): number => (DISTRICTS.includes(mapType) ? SERVER : 0);
export const isSamePlace = (a: Place, b: Place): boolean => a.map_type === b.map_type && a.x === b.x && a.y === b.y;

/** A place as the links in letters carry it. */
export const packed = ({ map_type, server_id, x, y }: Omit<Land, 'buildings'>): number =>
  map_type * 1e12 + server_id * 1e8 + x * 1e4 + y;

export const isShop = (type: number): boolean => type > 1000 && type <= 2000;
export const isPublic = (type: number): boolean => type > 2000 && type <= 3000;
export const isEnvironment = (type: number): boolean => type > 4000 && type <= 5000;

/** Whether it takes a whole plot of four blocks. */
export const isBig = ({ building_type, scale_size }: Pick<LandBuilding, 'building_type' | 'scale_size'>): boolean =>
  sideOf(building_type, scale_size) > CELLS;

/** The shop or other house of a block, without what is planted around it. */
export const houseOn = <T extends Readonly<LandBuilding>>({ buildings }: { buildings: readonly T[] }): T | undefined =>
  buildings.find(({ building_type }) => !isEnvironment(building_type));

export const districtRow = (mapType: number): Row<'District'> =>
  table('District').find(({ MapType }) => MapType === mapType) ?? refuse('refused.noLand');

/** The first block of the plot that a block belongs to, and how many blocks that has. */
export function plotAt({ map_type, x, y }: Place): { x: number; y: number; size: number } {
  const plan = map_type === TOWN ? town : map_type === ISLAND ? islandPlan : null;
  if (!plan) return plotOf(x, y);
  const [, , group, corner = 0] = plan.vertices.find(([column, row]) => column === x && row === y) ?? [];
  const size = plan.vertices.filter((vertex) => vertex[2] === group).length;
  return { x: x - (corner >> 1), y: y - (corner & 1), size: size || 1 };
}

/** The four blocks of a big building that begins at this one. */
export const squareFrom = ({ map_type, x, y }: Place): Place[] =>
  [0, 1, 2, 3].map((corner) => ({ map_type, x: x + (corner >> 1), y: y + (corner & 1) }));

export const landAt = ({ lands }: Pick<Holdings, 'lands'>, place: Place): Land | undefined =>
  lands.find((land) => isSamePlace(land, place));

/** The same, for a rule that has nothing to do on anybody else's land. */
export const ownLand = (holdings: Pick<Holdings, 'lands'>, place: Place): Land =>
  landAt(holdings, place) ?? refuse('refused.notYourLand');

/** A map as `host` has it before him: his own town and island, his clan's district, or a district of all. */
export function groundOf(host: Player, map_type: number): Ground {
  const holders = new Map<number, Player>();
  for (const holder of holdersOn(host, map_type)) {
    for (const land of storedLands(holder)) if (land.map_type === map_type) holders.set(cellOf(land.x, land.y), holder);
  }
  const unstored = unstoredLand(host, map_type);
  return {
    map_type,
    blockAt(x, y) {
      const place = { map_type, x, y };
      const holder = holders.get(cellOf(x, y));
      const land = holder && landAt(company(holder), place);
      return land ? asBlock(holder, land) : unstored(place);
    },
  };
}

/** For a rule that only looks at land, on several maps and at the same blocks again and again. */
export function groundsOf(host: Player): (mapType: number) => Ground {
  const grounds = new Map<number, Ground>();
  return (mapType) => grounds.get(mapType) ?? grounds.set(mapType, remembered(groundOf(host, mapType))).get(mapType)!;
}

function remembered(ground: Ground): Ground {
  const blocks = new Map<number, Block | null>();
  return {
    map_type: ground.map_type,
    blockAt(x, y) {
      const key = cellOf(x, y);
      let block = blocks.get(key);
      if (block === undefined) blocks.set(key, (block = ground.blockAt(x, y)));
      return block;
    },
  };
}

/** A map on which there is nothing but these holdings. */
export function groundOfHoldings(owner: Player, holdings: Pick<Holdings, 'lands'>, map_type: number): Ground {
  return {
    map_type,
    blockAt(x, y) {
      const land = landAt(holdings, { map_type, x, y });
      return land ? asBlock(owner, land) : null;
    },
  };
}

export const blockAt = (host: Player, { map_type, x, y }: Place): Block | null =>
  groundOf(host, map_type).blockAt(x, y);

export function freeBlock({ map_type, x, y }: Place): Block {
  return { map_type, server_id: serverOf(map_type), x, y, owner: null, buildings: [], land: null };
}

const asBlock = (owner: Player, land: Land): Block =>
  Object.assign(freeBlock(land), { owner, buildings: land.buildings, land });

function holdersOn(host: Player, mapType: number): Player[] {
  const { companies } = host.world;
  if (DISTRICTS.includes(mapType)) return companies;
  const clan = mapType === CLAN_DISTRICT && membership(host).clan_id;
  return clan ? companies.filter((member) => membership(member).clan_id === clan) : [host];
}

/** What lies where no company has a record. */
function unstoredLand(host: Player, mapType: number): (place: Place) => Block | null {
  const { world } = host;
  const freeIf = (isOpen: (place: Place) => boolean) => (place: Place) => (isOpen(place) ? freeBlock(place) : null);
  if (mapType === TOWN) return freeIf(({ x, y }) => company(host).openBlocks.some(([a, b]) => a === x && b === y));
  if (mapType === ISLAND) return freeIf(freeCellsOf(host));
  if (mapType === COMPETITION) return () => null;
  if (!DISTRICTS.includes(mapType)) {
    const side = districtSide(findClan(world, membership(host).clan_id));
    return freeIf(({ x, y }) => Math.min(x, y) >= 0 && Math.max(x, y) < side);
  }
  const { rivals } = world;
  const opened = new Set(openedLand(world).keys);
  return (place) => {
    if (opened.size && opened.has(keyOf(place))) return freeBlock(place);
    const first = districtLand(mapType, place.x, place.y);
    if (!first) return null;
    const owner = first.owner === null ? null : (pick(rivals, first.owner) ?? null);
    return Object.assign(freeBlock(place), { owner, buildings: first.buildings });
  };
}
