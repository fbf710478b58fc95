/*
 * Answers which shops compete around a block or an existing shop, and which are recommended there.
 * Each handler picks the player's ground for the map type and passes the search on.
 */
import { company } from '../company.ts';
import { on } from '../kit/index.ts';
import { groundOf, serverOf } from '../land/ground.ts';
import { wealthOf } from '../land/surroundings.ts';
import { competingKinds, competingShops, recommendedShops } from '../shop/competitors.ts';
import { shopOf } from '../shop/shops.ts';

on('GReqLandCompetitionList', (place, player) => ({
  compete_shops: competingShops(groundOf(player, place.map_type), place),
  server_id: serverOf(place.map_type),
}));

on('GReqShopCompetitionList', ({ shop_id }, player) => {
  const shop = shopOf(company(player), shop_id);
  // The shop itself serves as the place, and its building type narrows the competitors to that
  // kind.
  return { compete_shops: competingShops(groundOf(player, shop.map_type), shop, shop.building_type) };
});

on('GReqShopCompeteInfo', (place, player) => ({
  wealth_index: wealthOf(place.map_type),
  shop_infos: competingKinds(groundOf(player, place.map_type), place),
}));

on('GReqLandRecommendList', ({ map_type, x, y }, player) => ({
  recommend_shops: recommendedShops(groundOf(player, map_type), { map_type, x, y }, company(player)),
}));
