import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { city } from '../../src/core/platform/mapLayout.ts';
import type { Land } from '../company.ts';
import { type Holder, table } from '../kit/index.ts';
import { glanceAt, type World } from '../world.ts';

export const SERVER = 1;
export const DISTRICTS = [2, 3, 4, 5];
/** Blocks along each side of a district. */
export const DISTRICT_SIDE = 60;
/** Blocks further from the middle are not open yet. */
const OPEN_RANGE = 26;
/** Around the middle land is kept for those who play here: no building there takes a whole plot. */
const START_RANGE = 3;
const MIDDLE = DISTRICT_SIDE / 2;
export const CELLS = 12;
/** Later types come from events and privileges. */
const LAST_PLAIN_PUBLIC = 2050;
/** The share of the rivals' public buildings that are special ones. */
const SIGHTS = 0.15;
/** The richer a district, the more of the shop types are found there. */
const TYPES_SOLD: Record<number, number> = { 2: 12, 3: 20, 4: 30, 5: 40 };
const HEAD_OFFICE = 2072;
/**
 * What stands around the plot at which the map opens, so that it has a skyline, as type, size and level. Some of the far
 * bank of the canal is for sale.
 */
const OUTLOOK = new Map<string, [type: number, size: number, level: number] | null>([
  ['33,27', [HEAD_OFFICE, 1, 1]],
  ['33,28', [1002, 3, 12]],
  ['34,28', [1010, 3, 12]],
  ['33,29', [1008, 3, 12]],
  ['34,29', null],
  ['32,28', [1012, 3, 12]],
  ['31,28', [1001, 3, 12]],
  ['35,26', [1001, 2, 8]],
  ['35,27', [1003, 3, 12]],
  ['34,25', null],
  ['35,25', null],
]);
export const isInOutlook = (x: number, y: number): boolean => OUTLOOK.has(`${x},${y}`);
/** Landmarks that fit on one block. */
const LANDMARKS = [2053, 2054, 2057, 2058, 2059, 2066, 2068, 2069];

/** For measuring: every block is built up to the top, every fifth with a landmark, and boards hang everywhere. */
export const district = { isFull: false };

/** A number from 0 to 1 that a place always has. */
export function chance(x: number, y: number, what: number): number {
  let h = Math.imul(x + 7919, 374761393) ^ Math.imul(y + 104729, 668265263) ^ Math.imul(what, 2246822519);
  h = Math.imul(h ^ (h >>> 13), 1274126177);
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32;
}

export const pick = <T>(list: readonly T[], share: number): T => list[Math.floor(share * list.length)];

const plotSizes = new Map<number, number>();
for (const [, , group] of city.vertices) plotSizes.set(group, (plotSizes.get(group) ?? 0) + 1);

/** The first block of a block's plot, and how many blocks the plot has. The streets repeat as the ground does. */
export function plotOf(x: number, y: number): { x: number; y: number; size: number } {
  for (const [column, row, group, corner] of city.vertices) {
    const down = (y - x - (row - column)) / 17;
    const across = (x - column + 8 * down) / 7;
    if (!Number.isInteger(down) || !Number.isInteger(across)) continue;
    return { x: x - (corner >> 1), y: y - (corner & 1), size: plotSizes.get(group)! };
  }
  return { x, y, size: 1 };
}

interface FirstState {
  /** Which of the rivals, from 0 to 1. */
  owner: number | null;
  buildings: readonly Readonly<LandBuilding>[];
}

const worked = new Map<string, FirstState | null>();

/** A block of a district as it is until something happens to it; null while it is not open. */
export function districtLand(mapType: number, x: number, y: number): FirstState | null {
  const key = `${mapType} ${x} ${y} ${district.isFull}`;
  if (!worked.has(key)) worked.set(key, workOut(mapType, x, y));
  return worked.get(key)!;
}

/** 1 in the middle of a district, 0 where its open land ends. */
export const centrality = (x: number, y: number): number =>
  Math.max(0, 1 - Math.hypot(x - MIDDLE, y - MIDDLE) / OPEN_RANGE);

function workOut(mapType: number, x: number, y: number): FirstState | null {
  const far = Math.hypot(x - MIDDLE, y - MIDDLE);
  if (x < 0 || y < 0 || x >= DISTRICT_SIDE || y >= DISTRICT_SIDE || far > OPEN_RANGE) return null;
  const seed = mapType * 16;
  if (district.isFull) {
    const isLandmark = chance(x, y, seed) < 0.2;
    const type = pick(isLandmark ? LANDMARKS : shopTypes(), chance(x, y, seed + 1));
    const building = standing(mapType, x, y, type, isLandmark ? 1 : 3, 12);
    return { owner: chance(x, y, seed + 2), buildings: [building] };
  }
  const seen = OUTLOOK.get(`${x},${y}`);
  if (seen === null) return { owner: null, buildings: [] };
  if (seen) return { owner: chance(x, y, seed + 4), buildings: [standing(mapType, x, y, ...seen)] };
  const plot = plotOf(x, y);
  const plotFar = Math.hypot(plot.x - MIDDLE, plot.y - MIDDLE);
  const isOfWhole = plot.size === 4 && plotFar > START_RANGE + 2 && plotFar < OPEN_RANGE - 2;
  if (isOfWhole && chance(plot.x, plot.y, seed) < 0.16) {
    const type = pick(publicTypes(24, chance(plot.x, plot.y, seed + 11)), chance(plot.x, plot.y, seed + 1));
    const building = standing(mapType, plot.x, plot.y, type, 1, 3);
    return { owner: chance(plot.x, plot.y, seed + 2), buildings: [building] };
  }
  const taken = far < START_RANGE ? 0.65 : 0.94 - far / 60;
  if (chance(x, y, seed + 3) > taken) return { owner: null, buildings: [] };
  const owner = chance(x, y, seed + 4);
  const kind = chance(x, y, seed + 5);
  if (kind < 0.05) return { owner, buildings: [] };
  if (kind < 0.12) {
    const type = pick(publicTypes(12, chance(x, y, seed + 11)), chance(x, y, seed + 6));
    return { owner, buildings: [standing(mapType, x, y, type, 1, 2)] };
  }
  const type = pick(shopTypes().slice(0, TYPES_SOLD[mapType]), chance(x, y, seed + 7));
  // The nearer the middle, the higher the town.
  const height = Math.max(0, 1.1 - far / OPEN_RANGE) * (0.4 + 0.8 * chance(x, y, seed + 8));
  const size = 1 + Math.floor(3 * chance(x, y, seed + 9));
  const level = Math.max(1, Math.min([5, 8, 12][size - 1], Math.round(height * 12)));
  return { owner, buildings: furnish(standing(mapType, x, y, type, size, level), chance(x, y, seed + 10)) };
}

function standing(mapType: number, x: number, y: number, type: number, size: number, level: number): LandBuilding {
  const [pos_x, pos_y] = centred(type, size);
  const building_id = 1_000_000 * mapType + 10 * (x * DISTRICT_SIDE + y);
  return { building_id, building_type: type, level, scale_size: size, pos_x, pos_y, is_associated: false };
}

/** Where the house of that id stands, if it is one that follows from its place. */
export function placeOfHouse(building_id: number): { map_type: number; x: number; y: number } {
  const block = Math.floor((building_id % 1_000_000) / 10);
  return {
    map_type: Math.floor(building_id / 1_000_000),
    x: Math.floor(block / DISTRICT_SIDE),
    y: block % DISTRICT_SIDE,
  };
}

let sides: Map<number, number> | undefined;

/** How many cells a building takes along each side. */
export function sideOf(type: number, size: number): number {
  sides ??= new Map(table('BuildingSize').map((row) => [100 * row.Type + row.SizeId, Number(row.SizeWidth)]));
  return sides.get(100 * type + size) ?? 1;
}

/** Its first cell when it stands in the middle of its block. */
export function centred(type: number, size: number): [number, number] {
  const start = Math.max(0, Math.floor((CELLS - sideOf(type, size)) / 2));
  return [start, start];
}

/** Puts a few trees and flower beds where a shop leaves room. */
export function furnish(shop: LandBuilding, roll: number): LandBuilding[] {
  const room = CELLS - sideOf(shop.building_type, shop.scale_size) - shop.pos_x;
  if (room < 2) return [shop];
  const places = [
    [10, 0],
    [10, 10],
    [0, 10],
    [10, 5],
  ].slice(0, Math.floor(roll * 5));
  const greens = places.map(([pos_x, pos_y], n) => ({
    building_id: 100_000_000 + 10 * shop.building_id + n,
    building_type: 4001 + (Math.floor(roll * 97 + n * 3) % 10),
    level: 1,
    scale_size: 1,
    pos_x,
    pos_y,
    is_associated: false,
  }));
  return [shop, ...greens];
}

export const shopTypes = (): number[] => table('BuildingShop').map((row) => Number(row.ShopType));

/** The public buildings of that size; for a low roll, the sights that have a gift for their visitors. */
function publicTypes(side: number, roll: number): number[] {
  const plain = table('BuildingPublic').filter(({ PublicType }) => PublicType <= LAST_PLAIN_PUBLIC);
  const types = roll < SIGHTS ? table('BuildingSpecial').map(({ Type }) => Type) : plain.map((row) => row.PublicType);
  return types.filter((type) => sideOf(type, 1) === side);
}

/** The blocks nearest to a district's middle that no company has a record of yet. */
export function freeSites(world: World, mapType: number, count: number): [number, number][] {
  const taken = new Set(landsOf(world.companies, mapType).map(({ x, y }) => `${x},${y}`));
  const sites: [number, number][] = [];
  for (let range = 0; sites.length < count && range < OPEN_RANGE; range++) {
    for (let x = MIDDLE - range; x <= MIDDLE + range; x++) {
      for (let y = MIDDLE - range; y <= MIDDLE + range; y++) {
        const isOnRing = Math.max(Math.abs(x - MIDDLE), Math.abs(y - MIDDLE)) === range;
        if (isOnRing && sites.length < count && !taken.has(`${x},${y}`)) sites.push([x, y]);
      }
    }
  }
  return sites;
}

/** Only a glance: a rule keeps a copy of every corner that it asks for. */
export const storedLands = ({ corners }: Holder): readonly Land[] =>
  (glanceAt(corners, 'company') as { lands?: Land[] } | undefined)?.lands ?? [];

function landsOf(companies: readonly Holder[], mapType: number): Land[] {
  return companies.flatMap((holder) => storedLands(holder).filter((land) => land.map_type === mapType));
}
