// Pulling down and giving up cost nothing and bring nothing. Paid with contracts, they bring back what was spent.
import type { LandBuilding } from '../../data/schema/messages.d.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { membership } from '../clan/membership.ts';
import { company, type Land, TOWN } from '../company.ts';
import { ISLAND } from '../islands/islands.ts';
import {
  give,
  kindOf,
  MoneyEvent,
  MsgRule,
  on,
  pay,
  type Player,
  refuse,
  sendMail,
  settingIn,
  table,
  when,
} from '../kit/index.ts';
import { DISTRICTS } from '../land/district.ts';
import { blockAt, CLAN_DISTRICT, districtRow, houseOn, ownLand, packed, type Place } from '../land/ground.ts';
import { placesOf, releaseLand, relocate, takeBack, takeDown } from '../land/holdings.ts';
import { redraw } from '../land/messages.ts';
import { buildingCost, priceOf } from '../land/surroundings.ts';

const CONTRACT = 9004;
const PLEDGED = 740481;

const contracts = (num: number) => ({ item: [{ id: CONTRACT, num }] });
const placeOf = ({ map_type, x, y }: Place): Place => ({ map_type, x, y });

/**
 * Looks up the contracts by building type and size together; a pair without a row needs 0, which
 * settle treats as nothing to exchange.
 */
const contractsFor = ({ building_type, scale_size }: LandBuilding): number =>
  table('BuildingSize').find(({ Type, SizeId }) => Type === building_type && SizeId === scale_size)?.MoveContract ?? 0;

/**
 * Exchanges contracts for the cash once spent. With any other item, or when no contracts are
 * needed, it does nothing, and the removal goes on without a refund. Needing 3 contracts for a
 * cost of 5000 takes 3 items and gives 5000 cash.
 */
function settle(player: Player, item: number, needed: number, cash: number, why: MoneyEvent): void {
  if (item !== CONTRACT || !needed) return;
  pay(player, contracts(needed), why);
  give(player, { cash }, why);
}

function pullDown(
  player: Player,
  land: Land,
  buildings: readonly LandBuilding[],
  item: number,
  why: MoneyEvent,
): Place {
  const holdings = company(player);
  // Worked out while the house still stands: its footprint can span several blocks, and after the
  // removal it could no longer be read from the land. These blocks are redrawn at the end.
  const places = placesOf(land, houseOn(land));
  for (const building of buildings) {
    const { building_id } = building;
    // A shop with a mortgage time set is refused before its own contracts are exchanged or it is
    // taken down.
    if (holdings.shops.some((shop) => shop.building_id === building_id && shop.mortgage_time)) refuse(PLEDGED);
    settle(player, item, contractsFor(building), buildingCost(building), why);
    takeDown(player, holdings, building_id);
  }
  for (const place of places) redraw(player, place);
  return placeOf(land);
}

on('GReqBuildingRemove', ({ remove_list, item_id, ...place }, player) => {
  const land = ownLand(company(player), place);
  // Resolves the whole list before anything is pulled down, so one unknown id stops the request
  // with the land untouched.
  const buildings = remove_list.map(
    ({ building_id }) => land.buildings.find((one) => one.building_id === building_id) ?? refuse('refused.noBuilding'),
  );
  return pullDown(player, land, buildings, item_id, MoneyEvent.BuildingShopRemove);
});

on('GReqLandClear', ({ item_id, ...place }, player) => {
  const land = ownLand(company(player), place);
  return pullDown(player, land, land.buildings, item_id, MoneyEvent.LandClear);
});

on('GReqLandRemove', ({ item_id, ...place }, player) => {
  const land = ownLand(company(player), place);
  // Land in the town or on an island cannot be given up. Other land must be cleared of buildings
  // first, so the refund below concerns the land's price alone.
  if (land.map_type === TOWN || land.map_type === ISLAND) refuse('refused.landForGood');
  if (land.buildings.length) refuse('refused.landNotEmpty');
  settle(player, item_id, districtRow(land.map_type).MoveContract, priceOf(land), MoneyEvent.LandRemove);
  releaseLand(player, company(player), land);
  redraw(player, land);
  return placeOf(land);
});

on('GReqBuildingRelocate', (move, player) => {
  const { map_type } = move;
  const from = { map_type, x: move.origin_x, y: move.origin_y };
  const to = { map_type, x: move.target_x, y: move.target_y };
  const house = houseOn(ownLand(company(player), from)) ?? refuse('refused.noBuilding');
  // Unlike the removals, moving charges contracts without a choice of item and gives no cash back.
  pay(player, contracts(contractsFor(house)), MoneyEvent.LandClear);
  relocate(player, company(player), from, to);
  // The same house is measured from both corners, so the blocks it left and the blocks it now
  // covers are both redrawn.
  for (const place of [...placesOf(from, house), ...placesOf(to, house)]) redraw(player, place);
  return move;
});

on('GReqClanLandReset', ({ x, y }, player) => {
  const block = blockAt(player, { map_type: CLAN_DISTRICT, x, y });
  if (!block?.owner) return refuse('refused.noLand');
  const { position } = membership(player);
  const lowest = settingIn('ClanSystem', 'Clean_ClanDistrict_Land_Power');
  // Lower positions rank higher, and 0 holds no rank. With a limit of 3, position 2 may reset the
  // land of position 4, but not that of another 2. An owner at position 0 cannot be reset this
  // way, since no rank is below 0.
  if (!(position > 0 && position <= lowest && position < membership(block.owner).position)) refuse('refused.landReset');
  // Plain coordinates are copied out before the land is taken back, covering the house's whole
  // footprint, and also serve as the answer.
  const lands = placesOf(block, houseOn(block)).map(placeOf);
  takeBack(block.owner, lands);
  return { lands };
});

when('newDay', (player) => {
  if (kindOf(player) === 'rival') return;
  for (const land of company(player).lands) {
    // Takes back district land that has no house and whose empty_time has come. Land without an
    // empty_time counts as Infinity and stays.
    if (!DISTRICTS.includes(land.map_type) || houseOn(land) || (land.empty_time ?? Infinity) > player.seconds) continue;
    takeBack(player, [land]);
    redraw(player, land);
    const detail = [[MsgRule.MapType, land.map_type] as const, String(packed(land))];
    sendMail(player, SecretaryType.RBlockRecovery, { detail });
  }
});
