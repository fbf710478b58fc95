// Building on a block: what may stand there, where it fits, and what it costs.
import type { LandBuilding, MovedBuilding, NewEnvironment, Requests } from '../../data/schema/messages.d.ts';
import { EXPANSION_CARD, expansionCards, shopCost } from '../../src/land/editor/costs.ts';
import { type Extent, fits, freeCells, mark } from '../../src/land/editor/grid.ts';
import type { Land } from '../company.ts';
import {
  exchangeRate,
  type Goods,
  happened,
  moneyOf,
  type Player,
  refuse,
  type Row,
  table,
  together,
} from '../kit/index.ts';
import { blankPublic } from '../public/buildings.ts';
import { buildingSetting, decorationRow, levelRow, premisesOf } from '../shop/premises.ts';
import { makeShop, shopOf } from '../shop/shops.ts';
import {
  type Holdings,
  houseOn,
  isBig,
  isEnvironment,
  isPublic,
  isSamePlace,
  isShop,
  ownLand,
  type Place,
  plotAt,
} from './ground.ts';
import { placesOf, takeDown } from './holdings.ts';

/**
 * Declaration merging adds the event to the kit's own interface, so the name and payload given to
 * happened in addHouse are checked by type.
 */
declare module '../kit/happenings.ts' {
  interface Happenings {
    /** A house of any kind stands, and has its record. */
    buildingAdded: { building: LandBuilding; place: Place };
  }
}

const NO_ROOM = 16002;
const TEXT = { limit: 599881, otherMap: 599895, tooManyItems: 599949 };
/**
 * Types above this need a privilege, which takes in the public types 2901 to 3000 as well as the
 * residences above them.
 */
const LAST_ORDINARY_PUBLIC = 2900;

/** It opens at the first level unless said. */
type Plan = Pick<LandBuilding, 'building_type' | 'scale_size' | 'pos_x' | 'pos_y'> & { level?: number };
type Privilege = (player: Player, type: number) => boolean;

const privileges: Privilege[] = [];

/** Residences and the buildings of listed companies are refused to all but those whom a feature vouches for. */
export function grantsBuilding(privilege: Privilege): void {
  privileges.push(privilege);
}

/**
 * A type and size without a row end in a refusal, so callers can use the row without checking for
 * undefined.
 */
const sizeOf = ({ building_type, scale_size }: Pick<Plan, 'building_type' | 'scale_size'>): Row<'BuildingSize'> =>
  table('BuildingSize').find(({ Type, SizeId }) => Type === building_type && SizeId === scale_size) ??
  refuse('refused.cannotBuild');

function extentOf(plan: Plan): Extent {
  const { SizeWidth: width, SizeHeight: height } = sizeOf(plan);
  return { isShop: isShop(plan.building_type), width, height };
}

/**
 * The grid is drawn afresh for each check: first the cells of what stands, then the test of the
 * plan against them. A building that is being moved must be left out of the standing ones, or its
 * old cells would block it.
 */
function requireRoom(standing: readonly Plan[], plan: Plan): void {
  const cells = freeCells();
  for (const other of standing) mark(cells, extentOf(other), { col: other.pos_x, row: other.pos_y });
  if (!fits(cells, extentOf(plan), { col: plan.pos_x, row: plan.pos_y })) refuse(NO_ROOM);
}

function requireLevel({ role }: Player, size: Row<'BuildingSize'>): void {
  if (role.company_level < size.NeedCompanyLevel) refuse(599847, size.NeedCompanyLevel);
}

/**
 * The record starts out unassociated and with a new id from the world. Putting it on a block is
 * left to the caller.
 */
function newBuilding({ world }: Player, { building_type, scale_size, pos_x, pos_y, level = 1 }: Plan): LandBuilding {
  return { building_id: world.newId(), building_type, scale_size, pos_x, pos_y, level, is_associated: false };
}

// ── Houses ─────────────────────────────────────────────────────────────────────────────────────────────────────────

/** What a house costs outside the business competition. Refuses one that the company may not build there. */
export function priceOfHouse(
  player: Player,
  holdings: Holdings,
  { map_type }: Place,
  plan: Plan,
  research: number,
): Goods {
  const { building_type: type } = plan;
  const size = sizeOf(plan);
  // Shops leave here, so no maximum number, research or map is asked of them in this method.
  if (isShop(type)) {
    requireLevel(player, size);
    // Staff without a position count as idle. They are only counted here, not given any work.
    if (holdings.staff.filter(({ position }) => !position).length < size.NeedFreeStaff) refuse('refused.tooFewIdle');
    return { cash: shopCost(premisesOf(plan).type.ShopCostPerSquare, size) };
  }
  // A big house has a copy in the list of each block it covers, all with one id. Counting distinct
  // ids makes a house on four blocks count once, not four times.
  const built = new Set(
    holdings.lands.flatMap(({ buildings }) =>
      buildings.filter((one) => one.building_type === type).map((one) => one.building_id),
    ),
  ).size;
  // One privilege that agrees is enough. While none is registered, every type above the bound is
  // refused.
  if (type > LAST_ORDINARY_PUBLIC && !privileges.some((grants) => grants(player, type))) refuse('refused.noPrivilege');
  if (!isPublic(type)) {
    const residence =
      table('OfficialPrivilegeBuilding').find(({ BuildingId }) => BuildingId === type) ?? refuse('refused.cannotBuild');
    if (built >= residence.Number) refuse(TEXT.limit);
    // An empty or zero map type in the row means that the residence may stand on whichever map.
    if (residence.MapType && residence.MapType !== map_type) refuse(TEXT.otherMap);
    return moneyOf(residence.BuildNeedType, residence.BuildNeedNum);
  }
  const row = table('BuildingPublic').find(({ PublicType }) => PublicType === type) ?? refuse('refused.cannotBuild');
  if (built >= row.MaxNum) refuse(TEXT.limit);
  if (research < row.BuildNeedResearchLevel) refuse(599897, row.BuildNeedResearchLevel);
  // A listed company's building has its own price and needs neither a drawing nor a certain map,
  // but the limits on number and research above still hold for it.
  const listed = table('BoursePrivilegeBuilding').find(({ BuildingId }) => BuildingId === type);
  if (listed) return moneyOf(listed.BuildNeedType, listed.BuildNeedCash);
  // The maps are joined by underscores, and 0 among them admits every map. From 2_5 comes [2, 5],
  // so a plan for map 3 is refused.
  const maps = String(row.BuildNeedMapTpye).split('_').map(Number);
  if (!maps.includes(0) && !maps.includes(map_type)) refuse(TEXT.otherMap);
  return { cash: row.BuildNeedCash, item: [{ id: row.NeedDrawing, num: 1 }] };
}

/** The blocks that a new house is to cover: own, without a house, and with room for it. */
function siteFor(holdings: Holdings, place: Place, building: LandBuilding): Land[] {
  const places = placesOf(place, building);
  const lands = places.map((one) => ownLand(holdings, one));
  if (lands.some((land) => houseOn(land))) refuse(NO_ROOM);
  // A small house only has to fit between the things planted on its block. A big one needs a plot
  // of four blocks, must begin at the plot's first block, and finds room only if all its blocks
  // are bare.
  if (!isBig(building)) requireRoom(lands[0].buildings, building);
  else if (plotAt(place).size !== 4 || !isSamePlace(places[0], place) || lands.some((land) => land.buildings.length))
    refuse(NO_ROOM);
  return lands;
}

/** Puts a house up, and answers its whole record. It has been paid for. */
export function addHouse(player: Player, holdings: Holdings, place: Place, plan: Plan) {
  const building = newBuilding(player, plan);
  const { building_type } = building;
  if (isEnvironment(building_type)) refuse('refused.cannotBuild');
  // The site is checked before the house goes in, since it would otherwise be in its own way. Each
  // block then gets a separate copy under the same id, so a later change to one copy does not
  // reach the others.
  const lands = siteFor(holdings, place, building);
  // Whoever looks at a block takes its first building for the house.
  for (const land of lands) land.buildings.unshift({ ...building });
  // The place that was asked for has no server, so the site is read from the first block's record,
  // without its list of buildings.
  const { map_type, server_id, x, y } = lands[0];
  const site = { map_type, server_id, x, y };
  const create_time = player.seconds;
  const shop = isShop(building_type) ? makeShop(player, holdings, site, building) : null;
  if (isPublic(building_type)) holdings.publics.push(blankPublic(site, building, create_time));
  // By now the blocks, and the shop or public record if there is one, are in place for whoever
  // handles the event.
  happened(player, 'buildingAdded', { building, place: site });
  // For a house that is no shop, spreading null adds nothing. A shop's own fields come last and
  // win over those of the same name.
  return { ...building, ...site, create_time, ...shop };
}

/**
 * Moves are applied one after another, and each is checked against the block as the earlier ones
 * left it. A building may overlap the cells it is leaving, because it is taken out of the standing
 * ones.
 */
export function moveBuildings(land: Land, moves: readonly MovedBuilding[]): void {
  for (const { building_id, pos_x, pos_y } of moves) {
    const building = land.buildings.find((one) => one.building_id === building_id) ?? refuse('refused.noBuilding');
    requireRoom(
      land.buildings.filter((other) => other !== building),
      { ...building, pos_x, pos_y },
    );
    Object.assign(building, { pos_x, pos_y });
  }
}

/** The shop takes its new size, and has the block to itself. Answers the cards that this costs. */
export function enlargeShop(
  player: Player,
  holdings: Holdings,
  { shop_id, size, pos_x, pos_y }: Requests[1108031],
): Goods {
  const shop = shopOf(holdings, shop_id);
  const plan = { building_type: shop.building_type, scale_size: size, pos_x, pos_y };
  // The same size is refused too, so the cards are always reckoned for a real step up.
  if (size <= shop.scale_size) refuse('refused.cannotExpand');
  // The old size is read before the shop's record changes below, because the number of cards
  // depends on both sizes.
  const [{ type, size: from }, to] = [premisesOf(shop), sizeOf(plan)];
  requireLevel(player, to);
  // Nothing is passed as standing, because the plants are cleared before the shop grows. Only the
  // bare grid can refuse the new position.
  requireRoom([], plan);
  const land = ownLand(holdings, shop);
  clearEnvironments(player, holdings, land);
  // Size is kept both in the block's building and in the shop's record, so both are changed. The
  // shop also falls back to its initial popularity and satisfaction.
  Object.assign(houseOn(land)!, plan);
  Object.assign(shop, { scale_size: size, popularity: type.PopularityInitial, satisfaction: type.SatisfactionInitial });
  const rate = exchangeRate('ExpandCard_Cash');
  const coefficient = levelRow(shop.level).ShopCostCoefficient;
  return {
    item: [
      { id: EXPANSION_CARD, num: expansionCards({ from, to, rate, coefficient, perCell: type.ShopCostPerSquare }) },
    ],
  };
}

// ── What is planted around them ────────────────────────────────────────────────────────────────────────────────────

const itemRow = ({ building_type }: NewEnvironment): Row<'BuildingEnvironment'> =>
  decorationRow(building_type) ?? refuse('refused.cannotBuild');

/**
 * Each item is paid for in one currency: silver if its row names an amount of it, otherwise gold.
 */
export const priceOfEnvironments = (items: readonly NewEnvironment[]): Goods =>
  together(
    ...items.map(itemRow).map(({ NeedSliver, NeedGold }) => (NeedSliver ? { silver: NeedSliver } : { gold: NeedGold })),
  );

export function addEnvironments(player: Player, land: Land, items: readonly NewEnvironment[]): LandBuilding[] {
  const house = houseOn(land) ?? refuse('refused.noBuilding');
  // A shop does not count towards the limit, but another house does. With three plants on the
  // block, this gives 3 beside a shop and 4 beside a public building.
  const standing = land.buildings.length - (isShop(house.building_type) ? 1 : 0);
  if (standing + items.length > buildingSetting('Land_Environment_Limit')) refuse(TEXT.tooManyItems);
  // Each item is put on the block before the next is checked, so two items of one request cannot
  // take the same cells.
  return items.map((item) => {
    // Called only for its refusal: a type that is no decoration could still have a size and would
    // otherwise get through.
    itemRow(item);
    requireLevel(player, sizeOf(item));
    requireRoom(land.buildings, item);
    const planted = newBuilding(player, item);
    land.buildings.push(planted);
    return planted;
  });
}

/**
 * The house stays on the block, which enlargeShop relies on when it looks it up right afterwards.
 */
export function clearEnvironments(player: Player, holdings: Holdings, { buildings }: Land): void {
  for (const { building_id, building_type } of buildings)
    if (isEnvironment(building_type)) takeDown(player, holdings, building_id);
}
