import type { Shop } from '../../data/schema/messages.d.ts';
import { company, type Land } from '../company.ts';
import { DAY, type Player, share, table } from '../kit/index.ts';
import { centred, furnish } from '../land/district.ts';
import { isInView, landShare } from '../land/share.ts';
import { makeShop } from './shops.ts';

/** The shops' levels, block by block. */
const LEVELS = {
  complete: [5, 2, 3, 2, 4, 1, 2, 1, 2],
  tycoon: [12, 8, 5, 3, 10, 4, 6, 2, 5, 3, 4, 2],
  rival: [4, 2, 3],
};

/** The types that a company of that level may build, the plainest first. */
const openTypes = (level: number): number[] =>
  table('BuildingSize')
    .filter(({ Type, SizeId, NeedCompanyLevel }) => Type <= 2000 && SizeId === 1 && NeedCompanyLevel <= level)
    .map(({ Type }) => Type);

/** A shop on every block but the last, which is left to build on. */
export const shopShare = share('shops', [landShare], (player, { kind, level, dice }) => {
  const types = openTypes(level).length;
  const lands = company(player).lands.filter(({ buildings }) => !buildings.length);
  lands.slice(0, -1).forEach((land, n) => {
    const kindOfShop = kind === 'complete' ? n : types - 1 - (n % types);
    const grown = kind === 'rival' ? Math.floor(level / 8) : 0;
    const shopLevel = LEVELS[kind][n % LEVELS[kind].length] + grown;
    const shop = openShop(player, land, kindOfShop, shopLevel, isInView(land));
    shop.create_time = Math.min(player.seconds, player.role.create_time + n * 7 * DAY);
    shop.inventory = Math.ceil((shop.inventory * dice.between(60, 95)) / 100);
    shop.income = shop.level * 100 * table('BuildingShop')[kindOfShop % types].SellPrice;
    shop.popularity = 220 * shop.level + dice.between(0, 150);
    shop.satisfaction = dice.between(75, 98) * 10;
  });
});

/**
 * Puts a shop with a full stock on a block; `kind` counts through the types that the company may build. It is as small as
 * its level allows, or as large as the company's does.
 */
export function openShop(player: Player, land: Land, kind: number, level: number, isLarge = false): Shop {
  const { company_level } = player.role;
  const types = openTypes(company_level);
  const building_type = types[kind % types.length];
  const sizes = table('BuildingSize').filter(({ Type, MaxLevel }) => Type === building_type && MaxLevel >= level);
  const [smallest] = sizes;
  const largest = sizes.findLast(({ NeedCompanyLevel }) => NeedCompanyLevel <= company_level);
  const scale_size = ((isLarge && largest) || smallest).SizeId;
  const [pos_x, pos_y] = centred(building_type, scale_size);
  const building = {
    building_id: player.world.newId(),
    building_type,
    level,
    scale_size,
    pos_x,
    pos_y,
    is_associated: false,
  };
  land.buildings = furnish(building, 0.5);
  return makeShop(player, company(player), land, building);
}
