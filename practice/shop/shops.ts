// The life of a company's shops: opening, selling by the clock, and telling the player what has changed. A rule that
// changes staff, land, skills or a shop's record need not tell anything: that is done after each deed.
import type { LandBuilding, Shop } from '../../data/schema/messages.d.ts';
import { raised, shopSkills, sumOf, upkeep } from '../../src/shop/model/formulas.ts';
import { SecretaryType } from '../../src/core/shared/SecretaryType.ts';
import { company } from '../company.ts';
import { costsOf } from '../company/profit.ts';
import {
  addsIncome,
  afterAnswer,
  corner,
  DAY,
  every,
  kindOf,
  looking,
  MINUTE,
  MoneyEvent,
  MsgRule,
  pay,
  type Player,
  refuse,
  sendMail,
  untold,
  when,
} from '../kit/index.ts';
import { groundsOf, type Holdings } from '../land/ground.ts';
import { skillValue } from '../role/standing.ts';
import { leaveWagesUnpaid, wageBillOf } from '../staff/roster.ts';
import { capacityOf, figuresOf, sellPriceOf } from './figures.ts';
import { buildingSetting, levelRow, NO_SUCH_SHOP, premisesOf, type Site } from './premises.ts';
import { blankShop } from './neighbourhood.ts';

interface Till {
  /** Sales are counted up to this time. */
  settled: number;
  /** What was left over of a piece and of a coin. */
  goods: number;
  cash: number;
  /** What the client was last told by each kind of push. */
  listed: string;
  updated: string;
}

/** So many goods sell at once where a shop opens or has grown by a level: its owner soon sees that it pays. */
const CROWD = 60;

/** What a day does to a shop. */
const NIGHTLY = { popularityKept: 0.95, satisfaction: 50, leastSatisfaction: 300 };

/** When each rival's figures were last worked out: friends, clans and rankings ask for them one after the other. */
const derived = new WeakMap<Holdings, number>();

const tills = corner('tills', () => ({ shops: {} as Record<number, Till> }));

const tillOf = (player: Player, { building_id }: Shop): Till =>
  (tills(player).shops[building_id] ??= { settled: player.seconds, goods: 0, cash: 0, listed: '', updated: '' });

export const shopOf = (holdings: Holdings, buildingId: number): Shop =>
  holdings.shops.find((shop) => shop.building_id === buildingId) ?? refuse(NO_SUCH_SHOP);

/** Makes the record of a building that was just put on a block, with a full stock, and adds it to the holdings. */
export function makeShop(player: Player, holdings: Holdings, site: Site, building: LandBuilding): Shop {
  const shop = { ...blankShop(site, building), create_time: player.seconds, inventory: capacityOf(player, building) };
  holdings.shops.push(shop);
  derived.delete(holdings);
  return Object.assign(shop, figuresOf(player, shop, holdings).listed);
}

/** They buy as soon as there is somebody to serve them. */
export function drawCrowd(player: Player, shop: Shop): void {
  tillOf(player, shop).goods += CROWD;
}

/** Counts what was sold since the last time, at the pace that held meanwhile. */
function settle(player: Player, shop: Shop): void {
  const till = tillOf(player, shop);
  const until = Math.min(player.seconds, shop.mortgage_time || Infinity);
  const pace = shop.expected_sell_amount / DAY;
  const due = till.goods + pace * Math.max(0, until - till.settled);
  const emptyFrom = till.settled + Math.max(0, shop.inventory - till.goods) / pace;
  const sold = shop.expected_sell_amount ? Math.min(shop.inventory, Math.floor(due)) : 0;
  const takings = till.cash + sold * sellPriceOf(player, shop);
  shop.inventory -= sold;
  shop.income += Math.floor(takings);
  till.settled = Math.max(till.settled, player.seconds);
  till.goods = shop.inventory ? due - sold : 0;
  till.cash = takings % 1;
  if (sold && !shop.inventory) {
    const time = Math.min(player.seconds, Math.ceil(emptyFrom));
    sendMail(player, SecretaryType.RShopInventoryEmpty, { detail: [[MsgRule.Building, shop.building_type]], time });
  }
}

/** Goods leave the stock and their price enters the till. */
export function settleShops(player: Player, shops: readonly Shop[] = company(player).shops): void {
  const changed = shops.filter((shop) => {
    const before = shop.inventory;
    settle(player, shop);
    return shop.inventory !== before;
  });
  const sales_shops = changed.map(({ building_id, inventory, income }) => ({ building_id, inventory, income }));
  if (sales_shops.length) player.push('GResShopSalesList', { sales_shops });
}

function updateOf(shop: Shop) {
  const { building_id, population, expected_sell_amount, addition, expected_income, total_population } = shop;
  return { building_id, population, expected_sell_amount, addition, expected_income, total_population };
}

/** Whether the client has yet to hear this; it counts as heard from now on. */
function isNews(till: Till, kind: 'listed' | 'updated', facts: unknown): boolean {
  const known = till[kind];
  till[kind] = JSON.stringify(facts);
  return till[kind] !== known;
}

/** Writes the figures into the records, without a word to the player. */
export function deriveShops(player: Player): Shop[] {
  const holdings = company(player);
  if (kindOf(player) === 'rival') {
    if (derived.get(holdings) === player.seconds) return holdings.shops;
    derived.set(holdings, player.seconds);
  }
  const grounds = groundsOf(player);
  for (const shop of holdings.shops) {
    let { listed } = looking(() => figuresOf(player, shop, holdings, grounds(shop.map_type)));
    // Rivals keep their shelves full by themselves.
    if (listed.expected_sell_amount !== shop.expected_sell_amount && kindOf(player) !== 'rival') {
      afterAnswer(() => settleShops(player, [shop]));
      if (!shop.inventory) ({ listed } = looking(() => figuresOf(player, shop, holdings)));
    }
    Object.assign(shop, listed);
  }
  return holdings.shops;
}

function tellChanges(player: Player): void {
  const shops = deriveShops(player);
  const list = shops.filter((shop) =>
    isNews(tillOf(player, shop), 'listed', [
      shop.staff_num,
      shop.have_population,
      shop.satisfaction,
      shop.competive_state,
    ]),
  );
  const updates = shops.filter((shop) => isNews(tillOf(player, shop), 'updated', updateOf(shop))).map(updateOf);
  if (list.length) player.push('GResShopListRefresh', { list });
  if (updates.length) player.push('GResShopUpdate', { shop: updates });
}

/** The whole list, for an answer: none of it is pushed again. */
export function shopsToTell(player: Player): Shop[] {
  untold(() => tellChanges(player));
  return company(player).shops;
}

// The kit asks after each deed. The company's figure follows the shops' own, so these are told first.
addsIncome((player) => {
  afterAnswer(() => (player.line ? tellChanges(player) : deriveShops(player)));
  return sumOf(company(player).shops, (shop) => shop.expected_income);
});

every('shop-sales', MINUTE, (player) => settleShops(player));

when('login', (player) => {
  untold(() => settleShops(player));
  shopsToTell(player);
});

when('newDay', (player) => {
  if (kindOf(player) === 'rival') return;
  settleShops(player);
  const { shops } = company(player);
  payDay(player);
  for (const shop of shops) passNight(shop, figuresOf(player, shop).isRunning);
  for (const id of Object.keys(tills(player).shops).map(Number)) {
    if (!shops.some(({ building_id }) => building_id === id)) delete tills(player).shops[id];
  }
});

/** A day's upkeep of all shops and wages of all staff, after the boss's skills. */
export function dailyCosts(player: Player): { upkeep: number; wages: number } {
  const [rate, skill] = [buildingSetting('Shop_Daily_Expenses_Rate'), skillValue(player, shopSkills.upkeep)];
  const costOf = (shop: Shop): number => upkeep(premisesOf(shop), levelRow(1).UpgradeCoefficient, rate, skill);
  const wages = raised(wageBillOf(player), -skillValue(player, shopSkills.salaries));
  return { upkeep: Math.floor(sumOf(company(player).shops, costOf)), wages: Math.floor(wages) };
}

/** What midnight takes. The profit's other costs are paid with the goods and to the bank. */
export function nightlyBills(player: Player): [cash: number, why: MoneyEvent][] {
  const costs = costsOf(player);
  return [
    [dailyCosts(player).wages, MoneyEvent.StaffSalary],
    [costs.all_shop_maintain, MoneyEvent.ShopMaintainCost],
    [costs.all_building_maintain, MoneyEvent.BuildingCosts],
    [costs.all_tradewarehouse_maintain, MoneyEvent.WarehouseCosts],
  ];
}

/** Nobody runs into debt: what cannot be paid costs the staff's loyalty. */
function payDay(player: Player): void {
  const bills = nightlyBills(player);
  const total = sumOf(bills, ([cash]) => cash);
  const isShort = player.role.cash < total;
  for (const [cash, why] of bills) pay(player, { cash: Math.min(cash, player.role.cash) }, why);
  if (isShort) leaveWagesUnpaid(player);
  else if (total)
    sendMail(player, SecretaryType.RCompanyMaintainCost, {
      detail: [[MsgRule.ScienceNumber, total]],
      replacesUnread: true,
    });
}

/** Fame fades, though never below that of a new shop; customers forgive an open door and resent a shut one. */
function passNight(shop: Shop, isRunning: boolean): void {
  const { PopularityInitial, SatisfactionMax } = premisesOf(shop).type;
  const { popularityKept, satisfaction: step, leastSatisfaction } = NIGHTLY;
  shop.popularity = Math.max(PopularityInitial, Math.floor(shop.popularity * popularityKept));
  if (isRunning) shop.satisfaction = Math.min(SatisfactionMax, shop.satisfaction + step);
  else if (shop.satisfaction > leastSatisfaction)
    shop.satisfaction = Math.max(leastSatisfaction, shop.satisfaction - step);
}
