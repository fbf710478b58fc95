// Every figure of a shop, derived from what the company holds. Other features bring in their own with `addsSales` and
// `addsCustomers`.
import type { GResBuildingInfoDetails, SalesAddition, Shop } from '../../data/schema/messages.d.ts';
import { additionSources, SalesAdditionType as Source } from '../../src/shop/model/enums.ts';
import * as formulas from '../../src/shop/model/formulas.ts';
import { isKeeper, isSupervisor, raised, shopSkills, sumOf } from '../../src/shop/model/formulas.ts';
import { company } from '../company.ts';
import { DepartmentType, yieldOf } from '../company/departments.ts';
import { corner, type Player, type Row, rowBy, table } from '../kit/index.ts';
import { COMPETITION, type Ground, groundOf, groundOfHoldings, type Holdings } from '../land/ground.ts';
import { competitorsOf, populationOf, wealthOf } from '../land/surroundings.ts';
import { honorAddition, medalAddition, skillValue } from '../role/standing.ts';
import { titleAddition } from '../role/titles.ts';
import { buildingSetting, decorationRow, isWithin, levelRow, premisesOf, staffOf, typesAround } from './premises.ts';
import { shopOn } from './neighbourhood.ts';

/**
 * The customer counts of a shop's details. `customerTerms` asks the registered features only for
 * the terms it passes to `brought`; a contribution to another term would not be counted.
 */
type Term = Exclude<keyof GResBuildingInfoDetails, 'building_id' | 'wealth_index'>;
type Contribution = (player: Player, shop: Shop, holdings: Holdings) => number;
/**
 * Takes what a Contribution takes, and the ground after it, so a function that ignores the ground
 * can be registered too.
 */
type Sales = (...on: [...Parameters<Contribution>, ground: Ground]) => number;

/** Shops of one industry help each other within a square of this side. */
export const SCALE_RANGE = 7;
/** The share of its customers that a shop would lose to rivals who had all the strength, or with no satisfaction. */
const MOST_LOST = { toCompetitors: 0.5, toDiscontent: 0.6 };
/** In thousandths, below the first level of popularity. */
const UNKNOWN_SHOP = -200;

/**
 * Both maps are filled while modules load and read whenever figures are asked for. Several
 * functions may stand under one key, and their results are summed.
 */
const salesSources = new Map<Source, Sales[]>();
const customerSources = new Map<Term, Contribution[]>();

/** A feature's sales addition, in thousandths; it is cut to the source's cap here. */
export function addsSales(source: Source, value: Sales): void {
  salesSources.set(source, [...(salesSources.get(source) ?? []), value]);
}

/** Customers that a feature brings or, under a `…_reduced_…` term, takes: a positive number either way. */
export function addsCustomers(term: Term, customers: Contribution): void {
  customerSources.set(term, [...(customerSources.get(term) ?? []), customers]);
}

/** The shops that an official has closed, by their ids. */
export const closures = corner('shop-closures', () => ({
  shops: {} as Record<
    number,
    { close_time: number; official_id: number; official_rid: number; official_nick: string } | undefined
  >,
}));

/**
 * A shop without a closure counts as open, and so does one whose time has just come: at exactly
 * `close_time` it trades again. Old closures need no clearing.
 */
export const isClosed = (player: Player, shop: Shop): boolean =>
  (closures(player).shops[shop.building_id]?.close_time ?? 0) > player.seconds;

/**
 * Needs only three fields of the shop, so it can also be asked about a size or level that the shop
 * does not have yet.
 */
export const capacityOf = (player: Player, shop: Pick<Shop, 'building_type' | 'scale_size' | 'level'>): number =>
  formulas.stockCapacity(premisesOf(shop), shop.level, skillValue(player, shopSkills.stock));

export const sellPriceOf = (player: Player, shop: Shop): number =>
  raised(premisesOf(shop).type.SellPrice, skillValue(player, shopSkills.price));

/**
 * Levels count from 1, while the table's rows count from 0; `customerTerms` subtracts 1 before it
 * looks up the row.
 */
export const popularityLevelOf = ({ popularity }: Shop): number =>
  formulas.popularityLevel(popularity, table('BuildingShopPopularity'));

/**
 * Compares by identity: only the company's very own object leads to the player's ground. Any other
 * holdings, even an equal copy, get a ground made from themselves.
 */
const groundUnder = (player: Player, { map_type }: Shop, holdings: Holdings): Ground =>
  holdings === company(player) ? groundOf(player, map_type) : groundOfHoldings(player, holdings, map_type);

/** The one place where a shop's figures come from. It changes nothing. */
export function figuresOf(
  player: Player,
  shop: Shop,
  holdings: Holdings = company(player),
  ground = groundUnder(player, shop, holdings),
) {
  const premises = premisesOf(shop);
  const staff = staffOf(holdings, shop);
  const supervisors = staff.filter(isSupervisor).length;
  const staff_num = staff.length - supervisors;
  // A `mortgage_time` of 0 means no mortgage. Otherwise the shop is seized from that second on:
  // with 500, it is still held at 499 and seized at 500.
  const isSeized = shop.mortgage_time > 0 && shop.mortgage_time <= player.seconds;
  // Says nothing of closures. A shop closed by an official can be running here and still sell
  // nothing, since the sale below asks `isClosed` itself.
  const isRunning = shop.inventory > 0 && staff_num > 0 && !isSeized;

  const competiveness = strengthOf(player, shop, holdings);
  // Competitors whose block runs no shop drop out here, so they add neither strength nor to the
  // count in `competive_state`.
  const competitors = competitorsOf(ground, shop, shop.building_type).flatMap(
    ({ block }) => shopOn(block, holdings) ?? [],
  );
  const against = sumOf(competitors, (other) => strengthOf(other.owner, other.shop, other.holdings));
  // The leading `against &&` keeps 0 / 0 from making NaN when neither side has strength. With 300
  // of its own against 100, the shop is outdone by 100 / 400 = 0.25.
  const details = customerTerms(player, shop, holdings, ground, against && against / (competiveness + against));
  const byDecorations = formulas.decorationCustomers(typesAround(holdings, shop), decorationRow);
  const guests = details.dubai_hotel_add_population + details.bourse_add_population;
  // Guests of the hotel and the bourse are added after the decorations have been counted. Losses
  // can outweigh everything else, so the sum stops at 0.
  const total_population = Math.max(0, formulas.customersOf(details, byDecorations) + guests);
  const limit = formulas.reception(premises, shop.level, skillValue(player, shopSkills.reception)).total;
  // Whoever exceeds the reception is turned away, guests included. Sales are worked out from this
  // number, while `total_population` keeps telling how many would come.
  const population = Math.min(total_population, limit);

  const additions = additionsOf(player, shop, holdings, ground);
  const sales_addition = sumOf(additions, ({ addtion_value }) => addtion_value);
  const degree = yieldOf(player, DepartmentType.Marketing).ConsumeWillingCompatibilityDegree;
  const marketing = formulas.marketingShare(details.wealth_index, premises.type.Cpi, degree);
  // Kept as a whole number of tenths: a willingness of 63.47 becomes 634.
  const consume_willing = Math.floor(10 * formulas.willingness(details.wealth_index, premises.type.Cpi, marketing));
  const trading = { level: shop.level, population, consume_willing, sales_addition, staff_num };
  const sale =
    isRunning && !isClosed(player, shop) ? formulas.daySale(trading, supervisors, premises.size.MaxStaff) : 0;
  // Income comes from the unrounded sale; only the amount listed below is rounded down.
  const expected_income = formulas.dayIncome(sale, sellPriceOf(player, shop));

  return {
    isRunning,
    details,
    additions,
    /** As the shop's record holds them. */
    listed: {
      staff_num,
      population,
      total_population,
      have_population: total_population,
      addition: sales_addition,
      expected_sell_amount: Math.floor(sale),
      expected_income,
      competive_state: competitors.length,
    },
    /** As a status screen is told them. */
    status: {
      population,
      total_population,
      expected_income,
      consume_willing,
      sales_addition,
      competiveness,
      total_competiveness: competiveness + against,
    },
  };
}

const functionSetting = rowBy('FunctionConfig', 'Key');

/** A shop's competitiveness. */
export function strengthOf(player: Player, shop: Shop, holdings: Holdings): number {
  // Supervisors add no strength. The keeper stays among the floor staff, and so counts both by
  // score and as one of the heads.
  const floor = staffOf(holdings, shop).filter((member) => !isSupervisor(member));
  const perLevel = Number(functionSetting('Building_Shop_Competition_Level')?.Value);
  // Without a keeper the score is 0, and the shop competes with its level and staff alone.
  const score = raised(floor.find(isKeeper)?.score ?? 0, yieldOf(player, DepartmentType.Personnel).StaffScoreAdd);
  return formulas.competition(shop.level, perLevel, score, floor.length, premisesOf(shop).size.MaxStaff);
}

/** `outdone` is the competitors' share of all the strength around. */
function customerTerms(
  player: Player,
  shop: Shop,
  holdings: Holdings,
  ground: Ground,
  outdone: number,
): GResBuildingInfoDetails {
  const premises = premisesOf(shop);
  // Rounds once, after summing: two features that bring 0.6 each give 1 customer, not 0.
  const brought = (term: Term): number =>
    Math.floor(sumOf(customerSources.get(term) ?? [], (customers) => customers(player, shop, holdings)));
  const { basic: basic_population, publics } = populationOf(ground, shop);
  // Regulars grow from what the size alone receives at level 1 without skill. With 200 of these
  // and an Add of 1500 thousandths, there are 300.
  const regulars = Math.floor((formulas.reception(premises, 1, 0).bySize * levelRow(shop.level).Add) / 1000);
  // A part of the basic population and the regulars; publics and what features bring are left out.
  // A negative part gives 0, which lets gains and losses be written as mirrored pairs.
  const share = (part: number): number => Math.max(0, Math.floor((basic_population + regulars) * part));
  // Below the first level there is no row, so the fame is -0.2. Of 1000 customers, the raised term
  // then gets 0 and the reduced one 200.
  const fame = (table('BuildingShopPopularity')[popularityLevelOf(shop) - 1]?.Add ?? UNKNOWN_SHOP) / 1000;
  // Satisfaction in thousandths of its maximum, measured against the low rate. From 1 upwards
  // nothing is lost. At 300 thousandths and a rate of 600 it is 0.5, which costs 0.5 * 0.6 = 0.3
  // of the customers.
  const content = (1000 * shop.satisfaction) / premises.type.SatisfactionMax / buildingSetting('Low_Satisfaction_Rate');
  return {
    building_id: shop.building_id,
    wealth_index: wealthOf(shop.map_type),
    basic_population,
    shop_add_population: regulars,
    popularity_raise_population: share(fame),
    popularity_reduced_population: share(-fame),
    satisfaction_reduced_population: share((1 - content) * MOST_LOST.toDiscontent),
    compete_reduced_population: share(outdone * MOST_LOST.toCompetitors),
    public_add_population: publics + brought('public_add_population'),
    official_population: brought('official_population'),
    official_visit_population: brought('official_visit_population'),
    rob_add_population: brought('rob_add_population'),
    robbed_reduced_population: brought('robbed_reduced_population'),
    group_buy_add_population: brought('group_buy_add_population'),
    dream_visit_raise_population: brought('dream_visit_raise_population'),
    dubai_hotel_add_population: brought('dubai_hotel_add_population'),
    bourse_add_population: brought('bourse_add_population'),
  };
}

/** Every source that adds something, cut to its cap. */
function additionsOf(player: Player, shop: Shop, holdings: Holdings, ground: Ground): SalesAddition[] {
  const premises = premisesOf(shop);
  const staff = staffOf(holdings, shop);
  const inCompetition = shop.map_type === COMPETITION;
  // In a competition, only the sources that the table marks for it count.
  const counted = additionSources.filter((source) => !inCompetition || additionRow(source).IsShowCompetition);
  const additions = counted.map((source) => {
    const row = additionRow(source);
    // The staff's formula goes first. Registered functions are asked only when it returns null or
    // undefined; a plain 0 from it stands.
    const value =
      formulas.staffAddition(source, row, premises, staff) ??
      sumOf(salesSources.get(source) ?? [], (valueOf) => valueOf(player, shop, holdings, ground));
    // The cap falls on the sum of all functions of a source, not on each of them, and rounding
    // follows it.
    return { addition_id: source, addtion_value: Math.floor(formulas.capped(value, capOf(player, shop, source))) };
  });
  // Whatever rounds down to 0 vanishes from the list, so 0.9 thousandths do not show as a source.
  return additions.filter(({ addtion_value }) => addtion_value > 0);
}

const sourceRow = rowBy('BuildingShopAddition', 'Id');
/**
 * Expects a row for every source it is asked about; the `!` only quiets the type check.
 */
export const additionRow = (source: Source): Row<'BuildingShopAddition'> => sourceRow(source)!;

const companyRow = ({ role }: Player): Row<'CompanyLevel'> => table('CompanyLevel')[role.company_level - 1];

/**
 * A source without a skill gives 0, which leaves its cap unraised.
 */
function skillFor(player: Player, source: Source): number {
  const skill = formulas.skillOfSource[source];
  return skill ? skillValue(player, skill) : 0;
}

/**
 * Two sources have caps of their own: the supervisors' depends on the highest level of the shop's
 * size, and SAT_ANSWER's on the company's level. For the others, a skill may lift the table's Max.
 */
function capOf(player: Player, shop: Shop, source: Source): number {
  const row = additionRow(source);
  if (source === Source.SAT_CHARGE_SKILL) return formulas.supervisorCap(row, premisesOf(shop).size.MaxLevel);
  if (source === Source.SAT_ANSWER) return companyRow(player).RoleTitleAdditionLimit;
  return raised(row.Max, skillFor(player, source));
}

/** What the things round a shop add to its sales. */
export function environmentOf(player: Player, shop: Shop, holdings: Holdings): number {
  const { Max } = additionRow(Source.SAT_SHOP_ENVIR);
  const plain = formulas.decorationAddition(premisesOf(shop).type, typesAround(holdings, shop), decorationRow, Max);
  // The skill is applied after the table's Max has gone into the plain addition, so the result may
  // exceed that Max; `additionsOf` then cuts it to the cap from `capOf`.
  return raised(plain, skillValue(player, shopSkills.environment));
}

// The registrations from here on run once, when the module loads.
addsSales(Source.SAT_SHOP_ENVIR, environmentOf);

addsSales(Source.SAT_SHOP_LEVEL, (player, shop) => {
  const { Max } = additionRow(Source.SAT_SHOP_LEVEL);
  return formulas.levelAddition(shop.level, premisesOf(shop).size.MaxLevel, Max, skillValue(player, shopSkills.level));
});

addsSales(Source.SAT_SCALE_EFFERT, (player, shop, { shops }) => {
  const industryOf = (one: Shop): number => premisesOf(one).type.IndustryId;
  // The shop itself is left out, so a lone shop gains nothing. Three others of its industry in
  // range and a Value of 20 make 60, before the skill.
  const near = shops.filter((other) => other.building_id !== shop.building_id && isWithin(SCALE_RANGE, shop, other));
  const alike = near.filter((other) => industryOf(other) === industryOf(shop));
  return raised(alike.length * additionRow(Source.SAT_SCALE_EFFERT).Value, skillValue(player, shopSkills.scale));
});

// Ten thousandths for each level of each department: levels 3 and 5 give 80.
addsSales(Source.SAT_DEPARTMENT_LEVEL, (player) => 10 * sumOf(company(player).departments, ({ level }) => level));
addsSales(Source.SAT_CPMPANY_LEVEL, (player) => companyRow(player).LevelAddition);
// The VIP level is the row's index as it stands, unlike the company's level, which counts from 1.
// A level without a row adds 0.
addsSales(Source.SAT_VIP_LEVEL, ({ role }) => table('Vip')[role.vip_level]?.ShopSalesAddition ?? 0);
addsSales(Source.SAT_ROLE_HONOR, honorAddition);
addsSales(Source.SAT_ROLE_MADEL, medalAddition);
addsSales(Source.SAT_ANSWER, titleAddition);
