/*
 * Carries out a player's requests to put up, move and enlarge buildings and to add or clear the
 * surroundings on his land. The handlers take the land or shop from the player's own company,
 * leave the rules of placing and pricing to the building module, and finish by redrawing the
 * places concerned. New houses and surroundings are priced and paid for before they are placed.
 */
import { company } from '../company.ts';
import { celebrateIncome, MoneyEvent, on, pay } from '../kit/index.ts';
import * as building from '../land/building.ts';
import { isShop, ownLand } from '../land/ground.ts';
import { placesOf } from '../land/holdings.ts';
import { redraw } from '../land/messages.ts';
import { figuresOf } from '../shop/figures.ts';
import { drawCrowd, settleShops, shopOf } from '../shop/shops.ts';

const RESEARCH_DEPARTMENT = 8;
/** How the client's celebration names the bonus of the surroundings. */
const ENVIRONMENT_BONUS = 2;

on('GReqBuildingAdd', (request, player) => {
  const holdings = company(player);
  // The departments are kept in the order of their numbers, so department 8 is at index 7.
  const research = holdings.departments[RESEARCH_DEPARTMENT - 1].level;
  const price = building.priceOfHouse(player, holdings, request, request, research);
  pay(player, price, isShop(request.building_type) ? MoneyEvent.BuildingShopAdd : MoneyEvent.BuildingPublicAdd);
  const record = building.addHouse(player, holdings, request, request);
  // A new shop earns nothing before somebody works there: what its neighbours gain would be taken for its own.
  if (isShop(request.building_type)) drawCrowd(player, shopOf(holdings, record.building_id));
  else celebrateIncome(player);
  // One house can concern several places, and each needs its own redraw.
  for (const place of placesOf(request, record)) redraw(player, place);
  return record;
});

on('GReqBuildingMove', (request, player) => {
  building.moveBuildings(ownLand(company(player), request), request.move_list);
  redraw(player, request);
  return {};
});

on('GReqEnvironmentAdd', (request, player) => {
  const land = ownLand(company(player), request);
  // The surroundings may belong to land without a shop. The addition then counts as 0 both times,
  // and the plain celebration follows.
  const shop = company(player).shops.find(({ building_id }) =>
    land.buildings.some((one) => one.building_id === building_id),
  );
  // A function rather than a value, because it is read once before and once after the change. An
  // addition that goes from 12 to 15 is celebrated as a bonus of 3.
  const addition = (): number => (shop ? figuresOf(player, shop).listed.addition : 0);
  const before = addition();
  pay(player, building.priceOfEnvironments(request.envirs), MoneyEvent.BuildingEnvironmentAdd);
  const envirs = building.addEnvironments(player, land, request.envirs);
  const value = addition() - before;
  if (value > 0) celebrateIncome(player, { type: ENVIRONMENT_BONUS, value });
  else celebrateIncome(player);
  redraw(player, land);
  const { map_type, server_id, x, y } = land;
  return { map_type, server_id, x, y, envirs };
});

on('GReqLandClearEnvirs', (request, player) => {
  building.clearEnvironments(player, company(player), ownLand(company(player), request));
  redraw(player, request);
  return {};
});

on('GReqShopExpand', (request, player) => {
  const shop = shopOf(company(player), request.shop_id);
  // Settling must come before enlarging, so that the time already passed is not reckoned with the
  // larger shop.
  settleShops(player, [shop]);
  pay(player, building.enlargeShop(player, company(player), request), MoneyEvent.BuildingShopAdd);
  celebrateIncome(player);
  redraw(player, shop);
  return { basic_info: shop, pos_x: request.pos_x, pos_y: request.pos_y, staff_num: shop.staff_num };
});
