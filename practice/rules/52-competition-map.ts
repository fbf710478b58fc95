/*
 * Serves the competition's own map, where each request picks a game by its type. Views mostly take
 * that game from gameOf, while changes take it from playedGame. Building and decorating are paid
 * in the game's points, and a change to houses, decoration or staff ends in settle. Most of the
 * work is done by the same land and shop helpers, given the game's holdings, ground and entrant.
 */
import { blockOf, type Game, gameOf, isFixed, payPoints, playedGame, raise, settle } from '../competition/games.ts';
import { moveIn, moveOut, seatDirector } from '../competition/staff.ts';
import { type Land, ownerOf } from '../company.ts';
import { on, type Player, refuse, table } from '../kit/index.ts';
import * as building from '../land/building.ts';
import { COMPETITION, houseOn, isShop, type Place } from '../land/ground.ts';
import { takeDown } from '../land/holdings.ts';
import { asOwnLand } from '../land/messages.ts';
import { populationOf, wealthOf } from '../land/surroundings.ts';
import { competingKinds, competingShops, recommendedShops } from '../shop/competitors.ts';
import { figuresOf } from '../shop/figures.ts';
import { premisesOf } from '../shop/premises.ts';
import { shopOf } from '../shop/shops.ts';
import { ownStatus } from '../shop/status.ts';

const CANNOT_BE_REMOVED = 370381;
const TOO_MANY = 599881;
const TAKEN = 2;
/** As the small map names it. */
const SEEN = { closed: 1, bought: 2, shop: 7, building: 8 };

/**
 * BaseSize serves as both width and height, so the map is a square.
 */
const sideOfMap = (): number => Number(table('District').find(({ MapType }) => MapType === COMPETITION)?.BaseSize);
/**
 * Takes only x and y from a request and sets the map type itself, so a client cannot point these
 * calls at another map.
 */
const placeOf = ({ x, y }: Pick<Place, 'x' | 'y'>): Place => ({ map_type: COMPETITION, x, y });

// ── The map ────────────────────────────────────────────────────────────────────────────────────────────────────────

/** The player first sees a shop that he was given: its board asks for staff. */
on('GReqBcEnterMap', ({ type }, player) => {
  // A game without shops answers -1, -1, as there is no block to show first.
  const { x, y } = playedGame(player, type).holdings.shops.at(0) ?? { x: -1, y: -1 };
  return { x, y, width: sideOfMap(), height: sideOfMap() };
});

const asShown = (player: Player, { x, y, buildings }: Land) => ({
  x,
  y,
  buildings,
  status: 1,
  role_info: ownerOf(player),
});

/** Land that is not the player's is closed, and closed land is left out. */
on('GReqBcDragMap', ({ type, x, y, width, height }, player) => {
  const { lands } = gameOf(player, type).holdings;
  // The far edges are left out: x 10 with width 5 covers 10 to 14, so neighbouring views do not
  // share a column.
  const isInView = (land: Land): boolean => land.x >= x && land.x < x + width && land.y >= y && land.y < y + height;
  return { occupied_datas: lands.filter(isInView).map((land) => asShown(player, land)), unlocked_datas: [] };
});

on('GReqBcLandRefresh', ({ type, ...place }, player) => ({
  map_type: COMPETITION,
  status: TAKEN,
  occupied_data: asShown(player, blockOf(gameOf(player, type), place)),
}));

on('GReqBcRoleLandList', ({ type }, player) => {
  const { holdings, ground } = gameOf(player, type);
  return { list: holdings.lands.map((land) => asOwnLand(ground, land)) };
});

/** A byte for each block, column by column. */
on('GReqBCMiniMap', ({ type }, player) => {
  const side = sideOfMap();
  // Filled as closed first, so the loop only has to mark the blocks that the player holds.
  const miniMapDatas = new Uint8Array(side * side).fill(SEEN.closed);
  for (const land of gameOf(player, type).holdings.lands) {
    const house = houseOn(land);
    // An empty block counts as bought; otherwise the house on it decides between shop and public
    // building.
    const code = !house ? SEEN.bought : isShop(house.building_type) ? SEEN.shop : SEEN.building;
    // On a side of 20, the block at x 3, y 5 lands at 3 * 20 + 5 = 65. Swapping x and y would
    // mirror the map.
    miniMapDatas[land.x * side + land.y] = code;
  }
  return { miniMapDatas };
});

on('GReqBcCheckLandInfo', ({ type, ...place }, player) => {
  const { basic, total } = populationOf(gameOf(player, type).ground, place);
  return { basic_population: basic, total_population: total };
});

// ── Building ───────────────────────────────────────────────────────────────────────────────────────────────────────

function priceOfHouse({ holdings }: Game, type: number, size: number): number {
  // A shop is priced by type and size together, and a pair without a row is refused.
  if (isShop(type)) {
    const row = table('CompetitionShop').find(({ ShopType, Size }) => ShopType === type && Size === size);
    return row?.NeedPoint ?? refuse('refused.cannotBuild');
  }
  const row = table('CompetitionPublic').find(({ PublicType }) => PublicType === type) ?? refuse('refused.cannotBuild');
  // Public buildings ignore the size but are limited in number: with a MaxNum of 2 and two of the
  // type standing, a third is refused. The count is taken before the new one is raised.
  if (holdings.publics.filter(({ building_type }) => building_type === type).length >= row.MaxNum) refuse(TOO_MANY);
  return row.NeedPoint;
}

/** A shop opens at the top level of its size, a public building at the first. */
on('GReqBcBuildBuilding', ({ type, x, y, building_type, scale_size, pos_x, pos_y }, player) => {
  const game = playedGame(player, type);
  // The price is worked out before payPoints runs, so an unknown kind or a full quota is refused
  // without taking points.
  payPoints(game, priceOfHouse(game, building_type, scale_size));
  const plan = { building_type, scale_size, pos_x, pos_y };
  const level = isShop(building_type) ? premisesOf(plan).size.MaxLevel : 1;
  const record = raise(game, placeOf({ x, y }), { ...plan, level });
  settle(player, game);
  return record;
});

/**
 * Removes one building of a block, or every building on it when only is left out. Both removal
 * requests come through here, so they share the same checks.
 */
function pullDown(player: Player, type: number, place: Pick<Place, 'x' | 'y'>, only?: number): void {
  const game = playedGame(player, type);
  const buildings = blockOf(game, place).buildings.filter(({ building_id }) => !only || building_id === only);
  if (!buildings.length) refuse('refused.noBuilding');
  // The whole selection is checked before anything goes: one fixed building among three refuses
  // the request and leaves all three standing.
  if (buildings.some((one) => isFixed(game, one))) refuse(CANNOT_BE_REMOVED);
  // filter made a separate array, so takeDown may change the block's own list without upsetting
  // this loop.
  for (const { building_id } of buildings) takeDown(game.entrant, game.holdings, building_id);
  settle(player, game);
}

on('GReqBcRemoveBuilding', ({ type, x, y, remove_elem }, player) => {
  // A missing building_id has to be refused here, since pullDown would read undefined as a wish to
  // clear the whole block.
  pullDown(player, type, { x, y }, remove_elem?.building_id ?? refuse('refused.noBuilding'));
  return placeOf({ x, y });
});

on('GReqBcClearLand', ({ type, x, y }, player) => {
  pullDown(player, type, { x, y });
  return placeOf({ x, y });
});

on('GReqBcBuildingMove', ({ type, move_list, ...place }, player) => {
  const game = playedGame(player, type);
  // Only the arrangement within one block changes, so no points are asked.
  building.moveBuildings(blockOf(game, place), move_list);
});

on('GReqBcEnvironmentAdd', ({ type, x, y, envirs: items }, player) => {
  const game = playedGame(player, type);
  // Either price may be absent and then counts as 0. Both are added one to one as points: 300
  // silver and 20 gold cost 320 points.
  const { silver = 0, gold = 0 } = building.priceOfEnvironments(items);
  payPoints(game, silver + gold);
  // The decoration is paid for by now; the result goes back to the client as envirs.
  const envirs = building.addEnvironments(game.entrant, blockOf(game, { x, y }), items);
  settle(player, game);
  return { ...placeOf({ x, y }), server_id: 0, envirs };
});

on('GReqBcLandClearEnvirs', ({ type, ...place }, player) => {
  const game = playedGame(player, type);
  building.clearEnvironments(game.entrant, game.holdings, blockOf(game, place));
  settle(player, game);
});

// ── Competitors ────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBcCheckShopCompeteInfo', ({ type, ...place }, player) => ({
  wealth_index: wealthOf(COMPETITION),
  shop_infos: competingKinds(gameOf(player, type).ground, placeOf(place)),
}));

on('GReqBcLandCompetitionList', ({ type, ...place }, player) => ({
  compete_lands: competingShops(gameOf(player, type).ground, placeOf(place)),
}));

on('GReqBcShopCompetitionList', ({ type, shop_id }, player) => {
  const { ground, holdings } = gameOf(player, type);
  const shop = shopOf(holdings, shop_id);
  // The shop itself serves as the place, and its kind is passed as well, an argument that the list
  // for a block leaves out.
  return { compete_shops: competingShops(ground, shop, shop.building_type) };
});

on('GReqBcLandRecommendList', ({ type, ...place }, player) => {
  const { ground, holdings } = gameOf(player, type);
  return { recommend_shops: recommendedShops(ground, placeOf(place), holdings) };
});

// ── Shops ──────────────────────────────────────────────────────────────────────────────────────────────────────────

function figures(player: Player, { type, building_id }: { type: number; building_id: number }) {
  // Details and sales additions both come from this one calculation, so the two windows work from
  // the same figures.
  const { entrant, holdings, ground } = gameOf(player, type);
  return figuresOf(entrant, shopOf(holdings, building_id), holdings, ground);
}

on('GReqBcShopInfo', ({ type, building_id }, player) => {
  const { entrant, holdings } = gameOf(player, type);
  return ownStatus(entrant, shopOf(holdings, building_id), holdings);
});

on('GReqBcBuildingInfoDetails', (request, player) => figures(player, request).details);

on('GReqBcShopSalesAddition', (request, player) => ({
  building_id: request.building_id,
  list: figures(player, request).additions,
}));

// ── Staff ──────────────────────────────────────────────────────────────────────────────────────────────────────────

on('GReqBcStaffAdjustInList', ({ type, building_id, list }, player) => {
  const game = playedGame(player, type);
  moveIn(game.holdings, building_id, list);
  // Staff moves change the holdings in place; settle then works on the game as it stands after the
  // move.
  settle(player, game);
});

on('GReqBcStaffAdjustOutList', ({ type, building_id, list }, player) => {
  const game = playedGame(player, type);
  moveOut(game.holdings, building_id, list);
  settle(player, game);
});

on('GReqBcStaffSetPosition', ({ type, staff_id, position, building_id }, player) => {
  const game = playedGame(player, type);
  // The position and the building are handed on together, and the reply only repeats the staff_id.
  seatDirector(game.holdings, staff_id, position, building_id);
  settle(player, game);
  return { staff_id };
});
