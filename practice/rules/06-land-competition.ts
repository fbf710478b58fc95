import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { company, ownerOf } from '../company.ts';
import { on, table } from '../kit/index.ts';
import { type Ground, groundOf, type Place, serverOf } from '../land/ground.ts';
import { competitorsOf, wealthOf } from '../land/surroundings.ts';
import { additionRow, SCALE_RANGE, strengthOf } from '../shop/figures.ts';
import { shopOn } from '../shop/neighbourhood.ts';
import { isWithin, premisesOf } from '../shop/premises.ts';
import { shopOf } from '../shop/shops.ts';

function competingShops(ground: Ground, place: Place, type?: number) {
  return competitorsOf(ground, place, type).map(({ block, owner, building, shared }) => {
    const { map_type, server_id, x, y } = block;
    const { building_id, building_type, level } = building;
    const { rid, nick, clan_id, clan_name } = ownerOf(owner);
    const run = shopOn(block);
    return {
      ...{ map_type, server_id, x, y, building_id, building_type, level, rid, nick, clan_id, clan_name },
      competive: run ? strengthOf(owner, run.shop, run.holdings) : 0,
      compete_land_num: shared,
    };
  });
}

const typesNear = (ground: Ground, place: Place): number[] =>
  competitorsOf(ground, place).map(({ building }) => building.building_type);

on('GReqLandCompetitionList', (place, player) => ({
  compete_shops: competingShops(groundOf(player, place.map_type), place),
  server_id: serverOf(place.map_type),
}));

on('GReqShopCompetitionList', ({ shop_id }, player) => {
  const shop = shopOf(company(player), shop_id);
  return { compete_shops: competingShops(groundOf(player, shop.map_type), shop, shop.building_type) };
});

on('GReqShopCompeteInfo', (place, player) => ({
  wealth_index: wealthOf(place.map_type),
  shop_infos: [...new Set(typesNear(groundOf(player, place.map_type), place))].map((building_type) => ({
    building_type,
  })),
}));

/** Every type that has no competitor there, with what it would gain from the player's shops of its industry. */
on('GReqLandRecommendList', (place, player) => {
  const { map_type, x, y } = place;
  const contested = typesNear(groundOf(player, map_type), place);
  const { Value, Max } = additionRow(SalesAdditionType.SAT_SCALE_EFFERT);
  const near = company(player).shops.filter((shop) => isWithin(SCALE_RANGE, place, shop));
  const types = table('BuildingShop').filter(({ ShopType }) => !contested.includes(ShopType));
  return {
    recommend_shops: types.map(({ ShopType, IndustryId }) => {
      const industry_shops_num = near.filter((shop) => premisesOf(shop).type.IndustryId === IndustryId).length;
      const industry_addition = Math.min(industry_shops_num * Value, Max || Infinity);
      return { map_type, x, y, building_type: ShopType, industry_shops_num, industry_addition };
    }),
  };
});
