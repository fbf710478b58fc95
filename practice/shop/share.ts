import type { Shop } from '../../data/schema/messages.d.ts';
import { company, type Land } from '../company.ts';
import { addsIncome, DAY, type Player, share, table } from '../kit/index.ts';
import { centred, furnish } from '../land/district.ts';
import { landShare } from '../land/share.ts';

const LEVELS = [11, 8, 5, 3, 12, 7, 9, 4, 6];

addsIncome((player) => company(player).shops.reduce((sum, shop) => sum + shop.expected_income, 0));

/** A shop on every block but the last, which is left to build on. */
export const shopShare = share('shops', [landShare], (player, { kind, level, dice }) => {
  const first = kind === 'rival' ? dice.between(0, 11) : 0;
  company(player)
    .lands.slice(0, -1)
    .forEach((land, n) => {
      const shop = openShop(player, land, first + n, Math.min(level, LEVELS[n % LEVELS.length]));
      shop.create_time = Math.min(player.seconds, player.role.create_time + n * 7 * DAY);
    });
});

/** Puts a running shop on a block; `kind` counts through the shop types. */
export function openShop(player: Player, land: Land, kind: number, level: number): Shop {
  const types = table('BuildingShop');
  const { buildings: _, ...site } = land;
  const population = 400 + 120 * level;
  const shop = {
    ...site,
    building_id: player.world.newId(),
    name: '',
    building_type: Number(types[kind % types.length].ShopType),
    level,
    scale_size: level > 8 ? 3 : level > 5 ? 2 : 1,
    create_time: 0,
    mortgage_time: 0,
    inventory: 5000,
    income: 12_000 * level,
    popularity: 300 * level,
    satisfaction: 80,
    staff_num: 0,
    population,
    total_population: population + 50,
    have_population: population,
    expected_income: 25_000 * level,
    expected_sell_amount: 40 * level,
    addition: 100,
    competive_state: 0,
  };
  const { building_id, building_type, scale_size } = shop;
  const [pos_x, pos_y] = centred(building_type, scale_size);
  land.buildings = furnish({ building_id, building_type, level, scale_size, pos_x, pos_y, is_associated: false }, 0.5);
  company(player).shops.push(shop);
  return shop;
}
