// A shop's arithmetic, for the client and the practice server alike. Additions and skills are in thousandths.
import { idsOf } from '../../core/shared/idsOf.ts';
import type { Row } from '../../core/tables/Config.ts';
import type { GResBuildingInfoDetails } from '../../net/messages.ts';
import { SalesAdditionType as Source } from './enums.ts';

/** What a shop's type and size say about it. */
export interface Premises {
  type: Row<'BuildingShop'>;
  size: Row<'BuildingSize'>;
}

/** As much of a staff member as a shop's sales depend on. */
export interface Worker {
  position: number;
  level: number;
  stars: number;
  interest: number;
  skills: readonly { skill_id: number; level: number }[];
}

type AdditionRow = Pick<Row<'BuildingShopAddition'>, 'Max' | 'Value'>;
type Decorations = (type: number) => Row<'BuildingEnvironment'> | undefined;

/** The role's skills that bear on shops. */
export const shopSkills = {
  reception: 1,
  environment: 3,
  purchasing: 4,
  stock: 5,
  level: 6,
  scale: 7,
  price: 8,
  upkeep: 10,
  salaries: 11,
} as const;

/** The skill that raises a source and its cap. */
export const skillOfSource: Partial<Record<Source, number>> = {
  [Source.SAT_SHOP_ENVIR]: shopSkills.environment,
  [Source.SAT_SHOP_LEVEL]: shopSkills.level,
  [Source.SAT_SCALE_EFFERT]: shopSkills.scale,
};

/** The skill levels that one supervisor can have in all. */
const SUPERVISOR_SKILL_LEVELS = 20;

export const sumOf = <T>(items: readonly T[], valueOf: (item: T) => number): number =>
  items.reduce((sum, item) => sum + valueOf(item), 0);

export const raised = (amount: number, thousandths: number): number => amount * (1 + thousandths / 1000);

export const areaOf = ({ size }: Premises): number => size.SizeWidth * size.SizeHeight;

// ── Posts ──────────────────────────────────────────────────────────────────────────────────────────────────────────

export const jobs = { keeper: 1, firstSupervisor: 2, clerk: 999 } as const;
export const jobOf = (position: number): number => position % 1000;
export const isKeeper = ({ position }: { position: number }): boolean => jobOf(position) === jobs.keeper;
export const isSupervisor = ({ position }: { position: number }): boolean =>
  jobOf(position) > jobs.keeper && jobOf(position) < jobs.clerk;

/** Below its highest level a shop has a supervisor's post for the next one too. */
export const lastOpenJob = (level: number, topLevel: number): number => (level === topLevel ? level : level + 1);

// ── Customers ──────────────────────────────────────────────────────────────────────────────────────────────────────

/** How many customers a shop can serve in a day, term by term. */
export function reception(premises: Premises, level: number, skill: number) {
  const base = premises.type.MaxPopulationBase;
  const bySize = premises.type.MaxPopulationPerSquare * areaOf(premises);
  const byLevel = bySize * (level - 1);
  const bySkill = Math.floor((bySize * level * skill) / 1000);
  return { base, bySize, byLevel, bySkill, total: base + bySize + byLevel + bySkill };
}

/** All who come, served or not. The hotel's and the bourse's guests are not among them: the server adds those. */
export function customersOf(details: GResBuildingInfoDetails, byDecorations: number): number {
  const gains = [
    details.basic_population,
    details.shop_add_population,
    details.official_population,
    details.official_visit_population,
    details.public_add_population,
    details.rob_add_population,
    details.group_buy_add_population,
    details.dream_visit_raise_population,
    -details.popularity_reduced_population || details.popularity_raise_population,
  ];
  const losses = [
    details.satisfaction_reduced_population,
    details.robbed_reduced_population,
    details.compete_reduced_population,
  ];
  return sumOf(gains, Number) - sumOf(losses, Number) + byDecorations;
}

export const decorationCustomers = (buildingTypes: readonly number[], decorations: Decorations): number =>
  sumOf(buildingTypes, (type) => decorations(type)?.AddTraffic ?? 0);

/** `levels` in rising order. */
export function popularityLevel(popularity: number, levels: readonly Row<'BuildingShopPopularity'>[]): number {
  let reached = 0;
  for (const { Level, Popularity } of levels) {
    if (popularity < Popularity) break;
    reached = Level;
  }
  return reached;
}

/** Marketing makes up for a part of what the district cannot afford; in percent. */
export function marketingShare(wealth: number, cpi: number, degree: number): number {
  return Math.floor((Math.max(0, cpi - wealth) * degree) / (10 * cpi));
}

/** In percent. */
export const willingness = (wealth: number, cpi: number, marketing: number): number =>
  Math.min((wealth * 100) / cpi + marketing, 100);

export function competition(level: number, perLevel: number, keeperScore: number, staff: number, staffLimit: number) {
  return Math.floor((level * perLevel + keeperScore) * (staff / staffLimit));
}

// ── Sales additions ────────────────────────────────────────────────────────────────────────────────────────────────

export const levelAddition = (level: number, topLevel: number, max: number, skill: number): number =>
  Math.round(raised((level / topLevel) * max, skill));

/** Only the decorations that suit the shop's type count. */
export function decorationAddition(
  { NeedEnvironment }: Premises['type'],
  buildingTypes: readonly number[],
  decorations: Decorations,
  max: number,
): number {
  const wanted = idsOf(NeedEnvironment);
  const suiting = buildingTypes.filter((type) => wanted.includes(type));
  return Math.min(
    sumOf(suiting, (type) => decorations(type)?.Addition ?? 0),
    max,
  );
}

/** What one member with the right hobby adds: more in a small shop, so that it too can reach the cap. */
export const hobbyShare = ({ Max, Value }: AdditionRow, staffLimit: number): number =>
  staffLimit <= Math.floor(Max / Value) ? Math.floor(Max / staffLimit) : Value;

/** The levels that a keeper has in the skills which the shop's type asks for. */
export function fittingSkillLevels({ NeedSkill }: Premises['type'], keeper: Worker | null | undefined): number {
  const levelIn = (id: number): number =>
    sumOf(keeper?.skills ?? [], ({ skill_id, level }) => (skill_id === id ? level : 0));
  return sumOf(idsOf(NeedSkill), levelIn);
}

/** What the people of a shop add under one source; nothing for a source that is not theirs. */
export function staffAddition(
  source: Source,
  row: AdditionRow,
  { type, size }: Premises,
  staff: readonly Worker[],
): number | undefined {
  const keeper = staff.find(isKeeper);
  const floor = staff.filter((worker) => !isSupervisor(worker));
  switch (source) {
    case Source.SAT_SHOPKEPPER_LEVEL:
      return (keeper?.level ?? 0) * row.Value;
    case Source.SAT_SHOPKEPPER_STAR:
      return (keeper?.stars ?? 0) * row.Value;
    case Source.SAT_SHOPKEPPER_SKILL:
      return fittingSkillLevels(type, keeper) * row.Value;
    case Source.SAT_CHARGE_SKILL:
      return sumOf(staff.filter(isSupervisor), ({ skills }) => sumOf(skills, ({ level }) => level)) * row.Value;
    case Source.SAT_STAFF_LEVEL:
      return sumOf(floor, ({ level }) => level) * row.Value;
    case Source.SAT_STAFF_HOBBY:
      return floor.filter(({ interest }) => interest === type.NeedInterest).length * hobbyShare(row, size.MaxStaff);
    default:
      return undefined;
  }
}

export function supervisorCap({ Max, Value }: AdditionRow, topLevel: number): number {
  return Math.min(Value * (topLevel - 1) * SUPERVISOR_SKILL_LEVELS, Max || Infinity);
}

/** A cap of 0 is none. */
export const capped = (value: number, cap: number): number => Math.min(value, cap || value);

// ── Sales and costs ────────────────────────────────────────────────────────────────────────────────────────────────

export interface Trading {
  level: number;
  population: number;
  consume_willing?: number;
  sales_addition?: number;
  /** Keeper and clerks. */
  staff_num: number;
}

/** Goods sold in a day, not rounded. */
export function daySale(shop: Trading, supervisors: number, staffLimit: number): number {
  const posts = shop.level - 1;
  const manned = (shop.staff_num + Math.min(supervisors, posts)) / (staffLimit + posts);
  const buyers = shop.population * ((shop.consume_willing ?? 0) / 1000);
  return raised(buyers, shop.sales_addition ?? 0) * manned || 0;
}

export const dayIncome = (sale: number, sellPrice: number): number => Math.floor(Math.floor(sale) * sellPrice);

/** To one decimal; exactly half goes down. */
export function roundToTenth(value: number): number {
  const tenths = Math.floor(10 * value);
  return (10 * value - tenths > 0.5 ? tenths + 1 : tenths) / 10;
}

export const basePrice = (type: Premises['type']): number => (roundToTenth(type.SellPrice) * type.BuyPriceRate) / 1000;

/** What the purchase centre makes of a price; both in percent. */
export const centrePrice = (price: number, discount: number, difference: number): number =>
  price * (1 - discount / 100) * (1 + difference / 100);

export function stockCapacity(premises: Premises, level: number, skill: number): number {
  const { CapacityBase, CapacityPerSquare } = premises.type;
  return CapacityBase + Math.floor(raised(areaOf(premises) * level * CapacityPerSquare, skill));
}

/** The goods that fill a stock to a fraction of its capacity, whatever one delivery can carry. */
export const goodsWanted = (capacity: number, fraction: number, inventory: number): number =>
  Math.max(0, Math.floor(capacity * fraction) - inventory);

/** In seconds. All shops are supplied side by side, so the largest delivery counts. */
export function purchaseCooldown(amounts: readonly number[], secondsPerHundred: number, skill: number): number {
  return Math.floor(raised(Math.ceil((Math.max(0, ...amounts) / 100) * secondsPerHundred), -skill));
}

/** No post asks for more stars than can be had. */
export const starsAsked = ({ SupervisorStar }: Row<'BuildingShopLevel'>): number => Math.min(SupervisorStar, 10);

/** What the house is worth under a coefficient of `BuildingShopLevel`. */
export const houseValue = (premises: Premises, coefficient: number): number =>
  ((coefficient * premises.type.ShopCostPerSquare) / 1000) * areaOf(premises);

/** A day's upkeep goes by the coefficient of level 1, whatever the shop's level. */
export const upkeep = (premises: Premises, firstCoefficient: number, rate: number, skill: number): number =>
  raised((houseValue(premises, firstCoefficient) * rate) / 1000, -skill);

/** What an upgrade of that cost takes, rounded up. */
export function upgradePrice(cost: number, { Value1, Value2 }: Row<'Exchange'>): { cash: number; silver: number } {
  return { cash: Math.ceil(cost / 10), silver: Math.ceil((cost / Value1) * Value2) };
}
