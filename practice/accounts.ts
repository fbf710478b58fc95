import type { Shop, Staff } from '../data/schema/messages.d.ts';
import { company, type Land, TOWN } from './company.ts';
import { centred, freeSites, furnish, SERVER } from './district.ts';
import { settle } from './islands.ts';
import { progress } from './rules/26-task.ts';
import { table } from './tables.ts';
import type { Account, World } from './world.ts';

const DAY = 86400;
const CITY_A = 2;
/** Post codes: the keeper of a shop, a clerk, and a post of a department. */
const KEEPER = 200001;
const CLERK = 200999;
const departmentPost = (department: number, slot: number): number => 100000 + 1000 * department + slot;

/** How a practice account begins: without a role, without a secretary, or as a grown company. */
const BEGINNINGS = {
  new: () => {},
  unattended: (world: World, account: Account) => found(world, account, '启程商行', 3),
  complete: (world: World, account: Account) => {
    found(world, account, '晨光集团', 2);
    account.role.secretary_id = 2;
    grow(world, account);
  },
};
export type Beginning = keyof typeof BEGINNINGS;

/** Opens an account that everybody on this machine may use. */
export function openPracticeAccount(world: World, beginning: Beginning, name: string): Account {
  if (!Object.hasOwn(BEGINNINGS, beginning)) throw new Error(`No account begins as ${beginning}`);
  const account = world.open('', name);
  BEGINNINGS[beginning](world, account);
  return account;
}

/** The three that are always there bear the names of their beginnings. */
export function openPracticeAccounts(world: World): void {
  for (const name of Object.keys(BEGINNINGS) as Beginning[]) {
    if (!world.find(name)) openPracticeAccount(world, name, name);
  }
}

function found(world: World, { role }: Account, nick: string, head: number): void {
  const rid = world.newId();
  const isTaken = world.accounts.some((other) => other.role.nick === nick);
  const create_time = Math.floor(world.now() / 1000);
  Object.assign(role, { rid, nick: isTaken ? `${nick}${rid % 1000}` : nick, head, create_time });
}

/** Half a year of good business: shops in the town and in the first district, people in them, money in the bank. */
function grow(world: World, account: Account): void {
  const { role } = account;
  Object.assign(role, {
    create_time: role.create_time - 180 * DAY,
    company_level: 12,
    vip_level: 3,
    cash: 86_500_000,
    silver: 24_800,
    gold: 3_650,
    binding_gold: 420,
    personal_cash: 1_250_000,
  });
  // All tasks but the last are done.
  progress(account).claimed = table('TaskNew')
    .map((task) => Number(task.TaskId))
    .slice(0, -1);
  const own = company(account);
  own.departments.forEach((department, n) => (department.level = 3 + (n % 3)));
  const [emptyLand, ...inCity] = freeSites(world, CITY_A, 6);
  const sites = [[TOWN, 3, 4], [TOWN, 4, 4], [TOWN, 3, 5], [TOWN, 4, 5], ...inCity.map(([x, y]) => [CITY_A, x, y])];
  const levels = [11, 8, 5, 3, 12, 7, 9, 4, 6];
  const types = table('BuildingShop').map((row) => Number(row.ShopType));
  const heads = table('Staff').map((row) => Number(row.IconId));
  sites.forEach(([mapType, x, y], n) => {
    const shop = openShop(world, types[n % types.length] || 1001 + n, levels[n], { map_type: mapType, x, y });
    shop.create_time = role.create_time + n * 7 * DAY;
    own.shops.push(shop);
    own.lands.push(landOf(shop));
    for (let seat = 0; seat < 3; seat++) {
      own.staff.push(hire(world, heads, seat ? CLERK : KEEPER, shop));
    }
    shop.staff_num = 3;
  });
  settle(account).forEach((site, n) => {
    const shop = openShop(world, types[(n + 3) % types.length] || 1001 + n, 3 + 2 * n, site);
    own.shops.push(shop);
    own.lands.push(landOf(shop));
  });
  const [x, y] = emptyLand;
  own.lands.push({ map_type: CITY_A, server_id: SERVER, x, y, buildings: [] });
  for (const { department_id } of own.departments) {
    own.staff.push(hire(world, heads, departmentPost(department_id, 1)));
  }
  for (let idle = 0; idle < 4; idle++) own.staff.push(hire(world, heads, 0));
}

function openShop(world: World, type: number, level: number, site: { map_type: number; x: number; y: number }): Shop {
  const population = 400 + 120 * level;
  return {
    ...site,
    building_id: world.newId(),
    server_id: site.map_type === CITY_A ? SERVER : 0,
    name: '',
    building_type: type,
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
}

function landOf(shop: Shop): Land {
  const { map_type, server_id, x, y, building_id, building_type, level, scale_size } = shop;
  const [pos_x, pos_y] = centred(building_type, scale_size);
  const building = { building_id, building_type, level, scale_size, pos_x, pos_y, is_associated: false };
  return { map_type, server_id, x, y, buildings: furnish(building, 0.5) };
}

function hire(world: World, heads: number[], position: number, shop?: Shop): Staff {
  const id = world.newId();
  const level = 5 + (id % 12);
  return {
    staff_id: id,
    head: heads.length ? heads[id % heads.length] : 1 + (id % 12),
    family_name: 1 + (id % 20),
    building_id: shop?.building_id ?? 0,
    building_type: shop?.building_type ?? 0,
    is_manager: position === KEEPER,
    position,
    stars: 1 + (id % 5),
    level,
    savvy: 1 + (id % 4),
    interest: 1 + (id % 6),
    salary: 800 + 150 * level,
    loyalty: 8000,
    ability: 60 * level,
    exp: 100 * level,
    status: 1,
    point: 0,
    skill_score: 0,
    score: 120 * level,
    skills: [],
    upgraded: 0,
    loyalty_ratio: 0,
    card_list: [],
  };
}
