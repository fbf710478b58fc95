// Land as the messages tell of it.
import type { LandBuilding, OccupiedLand, OwnLand } from '../../data/schema/messages.d.ts';
import { IMiniMapType } from '../../src/core/shared/mapTypes.ts';
import { type Land, ownerOf } from '../company.ts';
import { type Player, settingIn } from '../kit/index.ts';
import { district, DISTRICTS } from './district.ts';
import { type Block, blockAt, type Ground, houseOn, isShop, type Place, plotAt } from './ground.ts';
import { populationOf, valueOf } from './surroundings.ts';

const [FREE, TAKEN] = [1, 2];

type Marks = Partial<Omit<OccupiedLand, 'x' | 'y' | 'role_info' | 'buildings'>>;

const markers: ((block: Block, viewer: Player) => Marks | undefined)[] = [];

/** Adds a feature's fields to every owned block that a map shows: a gift, a seal, a shop in competition. */
export function marksBlocks(marker: (block: Block, viewer: Player) => Marks | undefined): void {
  markers.push(marker);
}

type Guest = (place: Place, viewer: Player) => LandBuilding[];
const guests: Guest[] = [];

/** Puts a building of the city's own on land that is for sale. */
export function standsOnFreeLand(guest: Guest): void {
  guests.push(guest);
}

export const guestsOn = (place: Place, viewer: Player): LandBuilding[] =>
  guests.flatMap((guest) => guest(place, viewer));

export function asOccupied(block: Block, owner: Player, viewer: Player) {
  const { x, y, land } = block;
  const marks: Marks = { protect_time: land?.protect_time ?? 0 };
  for (const marker of markers) Object.assign(marks, marker(block, viewer));
  if (district.isFull) marks.is_compete = (x + y) % 3 === 0;
  return { x, y, status: 1, role_info: ownerOf(owner), buildings: [...block.buildings], ...marks };
}

export function asRefresh(block: Block, viewer: Player) {
  const { map_type, x, y, owner } = block;
  return owner
    ? { map_type, status: TAKEN, occupied_data: asOccupied(block, owner, viewer) }
    : { map_type, status: FREE, unlocked_data: { x, y, buildings: [] } };
}

/** When land that is left empty now will be taken back. */
export const recycleTime = (now: number): number => now + settingIn('System', 'Land_Recycle_Time');

export function asOwnLand(ground: Ground, land: Land): OwnLand {
  const { map_type, server_id, x, y, buildings } = land;
  const house = houseOn(land);
  const plot = plotAt(land);
  const { basic, total } = populationOf(ground, land);
  return {
    map_type,
    server_id,
    x,
    y,
    buildings,
    type: !house ? IMiniMapType.Buy : isShop(house.building_type) ? IMiniMapType.Shop : IMiniMapType.Building,
    state: land.state ?? 1,
    land_valuation: valueOf({ ...land, land }),
    group_id: 1000 * (plot.x + 1) + plot.y + 1,
    empty_time: land.empty_time ?? 0,
    basic_population: basic,
    total_population: total,
  };
}

/**
 * Has a district's block drawn anew for everybody in the game but `doer`, whose client goes by the answer to what it
 * asked for.
 */
export function redraw(doer: Player, place: Place): void {
  const block = DISTRICTS.includes(place.map_type) && blockAt(doer, place);
  if (!block) return;
  for (const viewer of doer.world.present) {
    if (viewer !== doer) viewer.push('GResLandRefresh', asRefresh(block, viewer));
  }
}
