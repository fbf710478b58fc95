// Who competes with a shop, and which shops would do well on a block. It works on any ground and holdings.
import type { RecommendedShop } from '../../data/schema/messages.d.ts';
import { SalesAdditionType } from '../../src/shop/model/enums.ts';
import { ownerOf } from '../company.ts';
import { table } from '../kit/index.ts';
import type { Ground, Holdings, Place } from '../land/ground.ts';
import { competitorsOf } from '../land/surroundings.ts';
import { additionRow, SCALE_RANGE, strengthOf } from './figures.ts';
import { shopOn } from './neighbourhood.ts';
import { isWithin, premisesOf } from './premises.ts';

/**
 * Lists the competitors that `competitorsOf` finds around a place, in the shape of a message.
 * Without a type, none is passed on to narrow the search.
 */
export function competingShops(ground: Ground, place: Place, type?: number) {
  return competitorsOf(ground, place, type).map(({ block, owner, building, shared }) => {
    const { map_type, server_id, x, y } = block;
    const { building_id, building_type, level } = building;
    const { rid, nick, clan_id, clan_name } = ownerOf(owner);
    // A building may stand on a block where no shop is run; it is still listed, but with a
    // strength of 0.
    const run = shopOn(block);
    return {
      map_type,
      server_id,
      x,
      y,
      building_id,
      building_type,
      level,
      rid,
      nick,
      clan_id,
      clan_name,
      competive: run ? strengthOf(owner, run.shop, run.holdings) : 0,
      compete_land_num: shared,
    };
  });
}

/**
 * Holds one entry for each competitor, so a type comes up as often as it has buildings nearby.
 */
const typesNear = (ground: Ground, place: Place): number[] =>
  competitorsOf(ground, place).map(({ building }) => building.building_type);

/** Each type once. */
export const competingKinds = (ground: Ground, place: Place) =>
  [...new Set(typesNear(ground, place))].map((building_type) => ({ building_type }));

/** Every type that has no competitor there, with what it would gain from the company's shops of its industry. */
export function recommendedShops(ground: Ground, place: Place, { shops }: Holdings): RecommendedShop[] {
  const { map_type, x, y } = place;
  // Asked without a type, because a type counts as contested whoever runs it and whatever its
  // industry.
  const contested = typesNear(ground, place);
  const { Value, Max } = additionRow(SalesAdditionType.SAT_SCALE_EFFERT);
  // Uses the same range as the SAT_SCALE_EFFERT addition in the shop figures, so that the promise
  // and the later gain agree on which shops are near.
  const near = shops.filter((shop) => isWithin(SCALE_RANGE, place, shop));
  const types = table('BuildingShop').filter(({ ShopType }) => !contested.includes(ShopType));
  return types.map(({ ShopType, IndustryId }) => {
    const industry_shops_num = near.filter((shop) => premisesOf(shop).type.IndustryId === IndustryId).length;
    // A Max of 0 means no cap. With a Value of 20 and a Max of 50, three shops give 50 rather than
    // 60; with a Max of 0 they give 60. No skill is counted in.
    const industry_addition = Math.min(industry_shops_num * Value, Max || Infinity);
    return { map_type, x, y, building_type: ShopType, industry_shops_num, industry_addition };
  });
}
