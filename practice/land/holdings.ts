// Land changes hands, and buildings come and go. Those who keep records of buildings hear of it with `when`.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { company, type Land } from '../company.ts';
import { happened, type Player, refuse } from '../kit/index.ts';
import { DISTRICTS } from './district.ts';
import {
  type Block,
  type Holdings,
  houseOn,
  isBig,
  isSamePlace,
  keyOf,
  openedLand,
  ownLand,
  type Place,
  plotAt,
  serverOf,
  squareFrom,
} from './ground.ts';
import { recycleTime } from './messages.ts';
import { copyOf } from '../merge.ts';

declare module '../kit/happenings.ts' {
  interface Happenings {
    /** A block was bought. */
    land: { place: Place };
    /** A rival's block is stored from now on: its house wants a record in `shops` or `publics`. */
    landKept: { land: Land };
    /** Its record is gone, and its staff are idle. */
    buildingRemoved: { building: LandBuilding; place: Place };
    buildingRelocated: { building: LandBuilding; from: Place; to: Place };
  }
}

/** Makes an empty block the company's. */
export function addLand(player: Player, holdings: Holdings, { map_type, x, y }: Place): Land {
  const empty_time = recycleTime(player.seconds);
  holdings.lands.push({ map_type, server_id: serverOf(map_type), x, y, buildings: [], empty_time });
  return holdings.lands.at(-1)!;
}

/** The record of an owned block, to be changed. A rival's that followed from its place is stored first. */
export function kept(block: Block): Land {
  const owner = block.owner ?? refuse('refused.noLand');
  if (block.land) return block.land;
  const house = houseOn(block);
  const lands = placesOf(block, house).map((place) => addLand(owner, company(owner), place));
  for (const land of lands) land.buildings = copyOf([...block.buildings]);
  happened(owner, 'landKept', { land: lands[0] });
  return ownLand(company(owner), block);
}

/** The blocks that a building on this one covers. */
export function placesOf(place: Place, building?: Readonly<LandBuilding>): Place[] {
  return building && isBig(building) ? squareFrom({ map_type: place.map_type, ...plotAt(place) }) : [place];
}

/** Takes one building off the company's land. Whoever worked there is idle. */
export function takeDown(player: Player, holdings: Holdings, building_id: number): void {
  const stands = (one: LandBuilding): boolean => one.building_id === building_id;
  const lands = holdings.lands.filter(({ buildings }) => buildings.some(stands));
  const building = lands[0]?.buildings.find(stands) ?? refuse('refused.noBuilding');
  for (const land of lands) {
    land.buildings = land.buildings.filter((one) => !stands(one));
    if (!houseOn(land)) land.empty_time = recycleTime(player.seconds);
  }
  holdings.shops = holdings.shops.filter((shop) => shop.building_id !== building_id);
  holdings.publics = holdings.publics.filter(({ public_id }) => public_id !== building_id);
  for (const worker of holdings.staff) {
    if (worker.building_id !== building_id) continue;
    Object.assign(worker, { building_id: 0, building_type: 0, position: 0, is_manager: false });
  }
  happened(player, 'buildingRemoved', { building, place: lands[0] });
}

export function clearLand(player: Player, holdings: Holdings, land: Land): void {
  for (const { building_id } of land.buildings) takeDown(player, holdings, building_id);
}

/** The block is for sale again, and empty. */
export function releaseLand(player: Player, holdings: Holdings, land: Land): void {
  clearLand(player, holdings, land);
  holdings.lands = holdings.lands.filter((other) => !isSamePlace(other, land));
  if (DISTRICTS.includes(land.map_type)) openLand(player, land);
}

/** Takes land from a company unasked, and tells it so. */
export function takeBack(owner: Player, places: Place[]): void {
  const holdings = company(owner);
  clearLand(owner, holdings, ownLand(holdings, places[0]));
  for (const place of places) releaseLand(owner, holdings, ownLand(holdings, place));
  owner.push('GResLandReset', { lands: places.map(({ map_type, x, y }) => ({ map_type, x, y })) });
}

/** From now on this block of a district is for sale whenever nobody holds it. */
export function openLand({ world }: Player, place: Place): void {
  const { keys } = openedLand(world);
  if (!keys.includes(keyOf(place))) keys.push(keyOf(place));
}

/** Takes all that stands on a block to an empty one of the same map; a big building, to an empty plot. */
export function relocate(player: Player, holdings: Holdings, from: Place, to: Place): void {
  const { buildings } = ownLand(holdings, from);
  const building = houseOn({ buildings }) ?? refuse('refused.noBuilding');
  const sites = placesOf(to, building);
  if (isBig(building) && (plotAt(to).size !== 4 || !isSamePlace(sites[0], to))) refuse('refused.landNotEmpty');
  const targets = sites.map((site) => ownLand(holdings, site));
  if (targets.some((land) => land.buildings.length)) refuse('refused.landNotEmpty');
  for (const place of placesOf(from, building)) {
    Object.assign(ownLand(holdings, place), { buildings: [], empty_time: recycleTime(player.seconds) });
  }
  for (const land of targets) land.buildings = copyOf(buildings);
  const record =
    holdings.shops.find(({ building_id }) => building_id === building.building_id) ??
    holdings.publics.find(({ public_id }) => public_id === building.building_id);
  if (record) Object.assign(record, { x: to.x, y: to.y });
  happened(player, 'buildingRelocated', { building, from, to });
}
