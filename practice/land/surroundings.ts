// What is in range of a block: its people, its worth, and the shops that share its customers.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { type Player, table } from '../kit/index.ts';
import { centrality, chance, DISTRICTS } from './district.ts';
import {
  type Block,
  districtRow,
  type Ground,
  houseOn,
  isBig,
  isPublic,
  isShop,
  type Place,
  plotAt,
} from './ground.ts';

type Cell = Pick<Place, 'x' | 'y'>;

/** A building, with the block where it begins. */
export interface Neighbour {
  block: Block;
  owner: Player;
  building: Readonly<LandBuilding>;
}

/** On the scale of the shop types' `Cpi`: the districts grow richer with their distance from the town. */
const WEALTH: Record<number, number> = { 1: 100, 2: 130, 3: 170, 4: 220, 5: 280, 11: 200, 50: 160 };

export const wealthOf = (mapType: number): number => WEALTH[mapType] ?? WEALTH[1];

/** Those who live on a block. In a district they crowd towards the middle. */
export function basicPopulation({ map_type, x, y }: Place): number {
  const { MinBasePopulation: least, MaxBasePopulation: most } = districtRow(map_type);
  const middle = DISTRICTS.includes(map_type) ? centrality(x, y) : 0.8;
  return Math.round(least + (most - least) * (0.7 * middle + 0.3 * chance(x, y, 900 + map_type)));
}

/** What a free block costs in cash. */
export const priceOf = (place: Place): number =>
  basicPopulation(place) * districtRow(place.map_type).LandCostPerPopulation;

/** What a building cost to put up. */
export function buildingCost({ building_type, scale_size }: Readonly<LandBuilding>): number {
  if (isPublic(building_type)) return Number(publicRow(building_type)?.BuildNeedCash ?? 0);
  const shop = table('BuildingShop').find(({ ShopType }) => ShopType === building_type);
  const size = shop && table('BuildingSize').find((row) => row.Type === building_type && row.SizeId === scale_size);
  return size ? shop.ShopCostPerSquare * size.SizeWidth * size.SizeHeight : 0;
}

/** Its price, the capital put into it, and the shop on it, of which every level counts. */
export function valueOf(block: Pick<Block, keyof Place | 'buildings' | 'land'>): number {
  const shop = block.buildings.find(({ building_type }) => isShop(building_type));
  return priceOf(block) + (block.land?.capital ?? 0) + (shop ? buildingCost(shop) * shop.level : 0);
}

/** The open blocks that are at most `reach` columns and rows away, the middle one too. */
export function blocksAround(ground: Ground, { x, y }: Cell, reach: number): Block[] {
  const blocks: Block[] = [];
  for (let column = x - reach; column <= x + reach; column++) {
    for (let row = y - reach; row <= y + reach; row++) {
      const block = ground.blockAt(column, row);
      if (block) blocks.push(block);
    }
  }
  return blocks;
}

/** The houses on those blocks; a big one counts where it begins. */
export function housesAround(ground: Ground, middle: Cell, reach: number): Neighbour[] {
  const houses: Neighbour[] = [];
  for (const block of blocksAround(ground, middle, reach)) {
    const building = houseOn(block);
    if (!building || !block.owner) continue;
    const start = isBig(building) ? plotAt(block) : block;
    if (start.x === block.x && start.y === block.y) houses.push({ block, owner: block.owner, building });
  }
  return houses;
}

const publicRow = (type: number) => table('BuildingPublic').find(({ PublicType }) => PublicType === type);

const drawings: ((house: Neighbour) => number)[] = [];

/** Says how many people a public building draws to each block beyond those of its table row: by its directors, say. */
export function drawsPeople(more: (house: Neighbour) => number): void {
  drawings.push(more);
}

/** So many blocks away a house may begin that still draws people to a block. */
let farthest: number | undefined;

/** The public buildings and mansions whose square of blocks covers this one, and how many people each of them brings. */
function publicsInRange(ground: Ground, cell: Cell): (Neighbour & { people: number })[] {
  const mansions = table('OfficialPrivilegeBuilding');
  farthest ??=
    Math.ceil(Math.max(...[...table('BuildingPublic'), ...mansions].map((row) => row.RadiationSize)) / 2) + 1;
  return housesAround(ground, cell, farthest).flatMap((house) => {
    const type = house.building.building_type;
    const row = isPublic(type) ? publicRow(type) : mansions.find(({ BuildingId }) => BuildingId === type);
    if (!row) return [];
    const before = Math.ceil((row.RadiationSize - (isBig(house.building) ? 2 : 1)) / 2);
    const covers = (step: number): boolean => step >= -before && step < row.RadiationSize - before;
    if (!covers(cell.x - house.block.x) || !covers(cell.y - house.block.y)) return [];
    const drawn = isPublic(type) ? drawings.reduce((sum, more) => sum + more(house), 0) : 0;
    return [{ ...house, people: row.PopulationPerLand + drawn }];
  });
}

/** Who lives on a block, whom public buildings bring, and who comes for what is planted on it. */
export function populationOf(ground: Ground, { x, y }: Cell) {
  const basic = basicPopulation({ map_type: ground.map_type, x, y });
  const publics = publicsInRange(ground, { x, y }).reduce((sum, { people }) => sum + people, 0);
  const traffic = (ground.blockAt(x, y)?.buildings ?? []).reduce((sum, { building_type }) => {
    return sum + (table('BuildingEnvironment').find(({ TypeId }) => TypeId === building_type)?.AddTraffic ?? 0);
  }, 0);
  return { basic, publics, traffic, total: basic + publics + traffic };
}

/** The shops of other blocks, or those of one type, whose area overlaps this block's: in `shared` blocks. */
export function competitorsOf(ground: Ground, { x, y }: Cell, type?: number): (Neighbour & { shared: number })[] {
  const side = districtRow(ground.map_type).LandRadiationSize;
  return housesAround(ground, { x, y }, side - 1)
    .filter(({ block }) => block.x !== x || block.y !== y)
    .filter(({ building }) => (type ? building.building_type === type : isShop(building.building_type)))
    .map((shop) => ({ ...shop, shared: (side - Math.abs(shop.block.x - x)) * (side - Math.abs(shop.block.y - y)) }));
}
