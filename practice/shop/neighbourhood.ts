// Other companies' shops. Those that follow from their place get their record, and their people, by seeded chance.
import type { LandBuilding, Shop, Staff } from '../../data/schema/messages.d.ts';
import { stockCapacity } from '../../src/shop/model/formulas.ts';
import { plainScoreOf } from '../../src/staff/model/formulas.ts';
import { company } from '../company.ts';
import { corner, diceFor, type Player, refuse, table, when } from '../kit/index.ts';
import { type Block, type Holdings, houseOn, isShop } from '../land/ground.ts';
import { kept } from '../land/holdings.ts';
import { employAt, StaffPost } from '../staff/roster.ts';
import { NO_SUCH_SHOP, premisesOf, type Site } from './premises.ts';

/** A shop with all that its figures need. */
export interface Run {
  /**
   * The company whose level and staff the shop's figures are worked out from.
   */
  owner: Player;
  shop: Shop;
  /**
   * For an invented shop these hold just its own block, itself and its people; for a recorded shop
   * they are the holdings in which the record was found.
   */
  holdings: Holdings;
}

type Built = Pick<Shop, 'building_id' | 'building_type' | 'scale_size' | 'level'>;

/** Until when somebody holds a shop's customers, by the shop's id. */
export const robbedUntil = corner('robbed-until', () => ({ shops: {} as Record<number, number | undefined> }));

/** A shop as it opens: its figures are still to be derived. */
export function blankShop({ map_type, server_id, x, y }: Site, building: Built): Shop {
  const { building_id, building_type, scale_size, level } = building;
  const premises = premisesOf(building);
  return {
    building_id,
    building_type,
    scale_size,
    level,
    map_type,
    server_id,
    x,
    y,
    name: '',
    create_time: 0,
    mortgage_time: 0,
    income: 0,
    inventory: stockCapacity(premises, level, 0),
    popularity: premises.type.PopularityInitial,
    satisfaction: premises.type.SatisfactionInitial,
    staff_num: 0,
    population: 0,
    total_population: 0,
    have_population: 0,
    addition: 0,
    competive_state: 0,
    expected_income: 0,
    expected_sell_amount: 0,
  };
}

/**
 * Works a shop out from its place without storing it. The dice are seeded by the building's id, so
 * repeated calls give the same shop while the owner's level and the building stay as they are.
 * Adding, dropping or reordering a draw changes the results of those after it.
 */
function invent(owner: Player, site: Site, building: Built, buildings: readonly LandBuilding[]): Run {
  const dice = diceFor('rival-shop', building.building_id);
  const shop = blankShop(site, building);
  // The blank shop starts with full shelves, of which a drawn percentage stays: 250 pieces at 33
  // percent make 82.5, rounded up to 83.
  shop.inventory = Math.ceil((shop.inventory * dice.between(30, 100)) / 100);
  shop.popularity += dice.between(0, 350 * shop.level);
  shop.satisfaction = dice.between(650, 1000);
  const clerks = Array<number>(dice.between(1, premisesOf(shop).size.MaxStaff - 1)).fill(StaffPost.CLERK);
  // A shop of level 3 gets two supervisors, in the posts right after the keeper's; one of level 1
  // gets none.
  const supervisors = Array.from({ length: shop.level - 1 }, (_, n) => StaffPost.KEEPER + 1 + n);
  const staff = [StaffPost.KEEPER, ...supervisors, ...clerks].map((position): Partial<Staff> => {
    // The highest level that can be drawn grows by one with every four company levels: at company
    // level 10 it is 3 + 2 = 5.
    const [level, stars] = [dice.between(1, 3 + Math.floor(owner.role.company_level / 4)), dice.between(1, 4)];
    const score = plainScoreOf(level, [], table('StaffStar')[stars].ScoreRate);
    return { position, building_id: shop.building_id, level, stars, score, interest: dice.between(1, 8), skills: [] };
  });
  const land = { map_type: site.map_type, server_id: site.server_id, x: site.x, y: site.y, buildings: [...buildings] };
  // Despite the cast, these people carry just the fields set above.
  return { owner, shop, holdings: { lands: [land], shops: [shop], publics: [], staff: staff as Staff[] } };
}

/** The shop on a block, to be looked at. */
export function shopOn(block: Block | null, holdings?: Holdings): Run | undefined {
  const house = block && houseOn(block);
  if (!block?.owner || !house || !isShop(house.building_type)) return undefined;
  const { owner } = block;
  // Without a land record the shop is invented anew at each call, so changes made to the result
  // are lost.
  if (!block.land) return invent(owner, block, house, block.buildings);
  // Holdings that the caller brings come before the company's own, and are returned with the shop
  // so that its figures rest on the same set.
  for (const its of [holdings ?? company(owner), company(owner)]) {
    const shop = its.shops.find(({ building_id }) => building_id === house.building_id);
    if (shop) return { owner, shop, holdings: its };
  }
  return undefined;
}

/** The shop on a block, to be changed: one that followed from its place is stored from now on. */
export function keptShopOn(block: Block): Run {
  // The land has to be kept before the lookup: the handler below then puts the shop among the
  // company's own, where it is found by its id.
  return shopOn({ ...block, land: kept(block) }) ?? refuse(NO_SUCH_SHOP);
}

// Draws from the same seed as a mere look does, so the shop that is stored matches the one seen
// before.
when('landKept', (owner, { land }) => {
  const house = houseOn(land);
  if (!house || !isShop(house.building_type)) return;
  const { shop, holdings } = invent(owner, land, house, land.buildings);
  company(owner).shops.push(shop);
  for (const { position, level, stars, interest } of holdings.staff) {
    employAt(owner, position, { level, stars, interest }, { at: shop });
  }
});
