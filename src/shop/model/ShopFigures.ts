/*
 * Gathers shop records, table rows, skill additions and staff through `lumo`, hands them to the
 * pure arithmetic in `formulas`, and returns the resulting figures. Lookups by building id go
 * mostly through `figureOf` or `receptionOf`, which turn a missing record into zeros, so callers
 * need no check of their own. Figures build on one another: posts decide how many supervisors
 * count, these shape the day's sales, and sales with prices, wages and upkeep give the margin. The
 * class holds no fields of its own, so results follow whatever the shared data says at the moment
 * of the call.
 */
import { Config } from '../../core/tables/Config.ts';
import { inPhrase, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import * as formulas from './formulas.ts';
import { jobOf, jobs, type Premises, raised, shopSkills, sumOf } from './formulas.ts';
import type { ShopRecord } from './records.ts';
import { ShopAdditions } from './ShopAdditions.ts';

type Sized = Pick<ShopRecord, 'building_type' | 'scale_size'>;
type MaybeShop = ShopRecord | null | undefined;

const DAY = 86400;
const LARGEST_SIZE = 3;
const SIZE_NAMES = 505000;
/**
 * Has the same shape as the result of `formulas.reception`, so the getters can read a term without
 * first asking whether the shop exists. The one object is shared between calls and must not be
 * changed.
 */
const NO_RECEPTION = { base: 0, bySize: 0, byLevel: 0, bySkill: 0, total: 0 };

/**
 * A missing key gives NaN rather than 0, and a comparison such as `<` or `>=` with NaN is false.
 */
export const buildingSetting = (key: string): number => Number(Config.BuildingSystem[key]?.Value);

const topLevelOf = (shop: Sized): number => lumo.ShopData.GetShopLimitLevel(shop.building_type, shop.scale_size);

/** A figure of an own shop; 0 for any other id. */
function figureOf(buildingId: number, figure: (shop: ShopRecord, premises: Premises) => number): number {
  const shop = lumo.ShopData.GetShopData(buildingId);
  return shop ? figure(shop, lumo.ConfigBuildingShop.premisesOf(shop)) : 0;
}

function receptionOf(buildingId: number, level?: number): typeof NO_RECEPTION {
  const shop = lumo.ShopData.GetShopData(buildingId);
  if (!shop) return NO_RECEPTION;
  const skill = ShopAdditions.CalculateSkillAddition(shopSkills.reception);
  // A level of 0 counts as not given and falls back to the shop's own. With 200 customers by size,
  // level 3 and a skill of 50, the level adds 200 * 2 = 400 and the skill 200 * 3 * 50 / 1000 =
  // 30, on top of the base.
  return formulas.reception(lumo.ConfigBuildingShop.premisesOf(shop), level || shop.level, skill);
}

/** The price of one piece after the purchase centre has had its say. */
function centrePriceOf({ building_type: type }: ShopRecord): number {
  const { PurchaseData } = lumo;
  const base = ShopFigures.getBasePrice(type);
  // Discount and difference are percentages applied one after the other: a base of 100 with 10 off
  // and a difference of 5 gives 100 * 0.9 * 1.05 = 94.5.
  return formulas.centrePrice(base, PurchaseData.getAllPowerDecrease(type), PurchaseData.getPowerDiffrence(type));
}

/** What the personnel department adds to every staff score. */
function scoreAddition(): number {
  const { DepartmentData, SceneData } = lumo;
  return SceneData.inBcMap ? 0 : (DepartmentData.getCurrentLevel(DepartmentData.DT_PERSONNEL)?.StaffScoreAdd ?? 0);
}

/** The part of `ShopData` that works out customers, sales, costs and posts. */
export class ShopFigures extends ShopAdditions {
  // ── Customers ──────────────────────────────────────────────────────────────────────────────────────────────────

  static CalculatePopularityLevel(popularity: number): number {
    // The rows must come in rising order, because the search stops at the first one whose
    // popularity is not reached.
    return formulas.popularityLevel(popularity, Object.values(Config.BuildingShopPopularity));
  }

  static get topPopularityLevel(): number {
    return Config.BuildingShopPopularity.length - 1;
  }

  /** The popularity level from which a shop may be upgraded. */
  static get upgradePopularityLevel(): number {
    return buildingSetting('Shop_Upgrade_Need_Popularity_Levle');
  }

  static GetBaseReceivePopulation(buildingId: number): number {
    return receptionOf(buildingId).base;
  }

  static GetShopSizePopulation(buildingId: number): number {
    return receptionOf(buildingId).bySize;
  }

  static GetShopLevelPop(buildingId: number, level: number): number {
    return receptionOf(buildingId, level).byLevel;
  }

  static GetSkillAddPopulation(buildingId: number, level?: number): number {
    return receptionOf(buildingId, level).bySkill;
  }

  static getShopPopulationUpperLimit(buildingId: number, level: number): number {
    return receptionOf(buildingId, level).total;
  }

  static getShopLimitPop(buildingId: number): number {
    return receptionOf(buildingId).total;
  }

  /** How many more the next level serves, the skill left aside. */
  static getShopLimitAdd(buildingId: number): number {
    // The level's term is the size's term times (level - 1), so one more level adds exactly the
    // size's term, whatever the present level.
    return receptionOf(buildingId).bySize;
  }

  static getAllPopulation(buildingId: number): number {
    const details = lumo.ShopData.GetInfoDetial(buildingId);
    return details ? formulas.customersOf(details, this.GetEnvironmentAddition()) : 0;
  }

  /** 1 crowded, -1 deserted, else 0. */
  static getHotState(shop: ShopRecord): -1 | 0 | 1 {
    const customers = Math.max(shop.have_population, shop.population);
    // With a limit of 0 the ratio is Infinity, which counts as crowded, or NaN when there are no
    // customers either, which fails both tests and gives 0.
    const ratio = customers / this.getShopPopulationUpperLimit(shop.building_id, shop.level);
    // The rates are in thousandths: a setting of 900 means nine tenths of the limit.
    if (ratio >= buildingSetting('Shop_High_Population_Rate') / 1000) return 1;
    return ratio <= buildingSetting('Shop_Low_Population_Rate') / 1000 ? -1 : 0;
  }

  static CalculateCompetition(buildingId: number, level?: number): number {
    const { GameConfig, ShopData, StaffData } = lumo;
    const other = ShopData.other_shop_data;
    // Another's shop is not calculated here. Its stored figure is used, and only while the loaded
    // record is the one asked for.
    if (ShopData.IsShopFromOther(buildingId)) return other?.building_id === buildingId ? other.competiveness : 0;
    return figureOf(buildingId, (shop, { size }) => {
      const perLevel = Number(GameConfig.getFunctionConfig('Building_Shop_Competition_Level'));
      const score = raised(StaffData.GetShopkeeperData(buildingId)?.score ?? 0, scoreAddition());
      const staff = StaffData.GetBuildStaffList(buildingId, false).length;
      // At level 3 with 100 per level, a keeper's score of 210 and 4 of 8 staff, this is (300 +
      // 210) * 0.5 = 255. An empty shop therefore has 0, however good its level.
      return formulas.competition(level || shop.level, perLevel, score, staff, size.MaxStaff);
    });
  }

  // ── Sales and costs ────────────────────────────────────────────────────────────────────────────────────────────

  static getDaySale(buildingId: number, withAllSupervisors = false): number {
    // Infinity is harmless because `formulas.daySale` limits supervisors to the shop's level - 1
    // posts.
    const supervisors = withAllSupervisors ? Infinity : this.getChargeCount(buildingId);
    return figureOf(buildingId, (shop, { size }) => formulas.daySale(shop, supervisors, size.MaxStaff));
  }

  static getSellPrice(type: number): number {
    return raised(Config.BuildingShop[type]?.SellPrice ?? 0, this.CalculateSkillAddition(shopSkills.price));
  }

  /** What a day would bring more with every supervisor's post filled. */
  static getChargeSubExpectedIncome(buildingId: number): number {
    return figureOf(buildingId, ({ building_type }) => {
      const income = (withAll: boolean): number =>
        formulas.dayIncome(this.getDaySale(buildingId, withAll), this.getSellPrice(building_type));
      // Both incomes are rounded down before the subtraction, so the difference is whole. Sales of
      // 450 against 300 at a price of 2.5 give 1125 - 750 = 375.
      return income(true) - income(false);
    });
  }

  /** Seconds until the stock is sold. */
  static CalculateExpectedSellTime(buildingId: number): number {
    return figureOf(buildingId, ({ inventory, expected_sell_amount: sold }) =>
      sold > 0 ? inventory / (sold / DAY) : 0,
    );
  }

  static Rounding(value: number): number {
    return formulas.roundToTenth(value);
  }

  static getBasePrice(type: number): number {
    const row = Config.BuildingShop[type];
    // The sell price is rounded to a tenth before the rate applies: 12.34 at a rate of 600 gives
    // 12.3 * 0.6 = 7.38.
    return row ? formulas.basePrice(row) : 0;
  }

  /** Of one piece. */
  static getShopBuyPrice(buildingId: number): number {
    return figureOf(buildingId, (shop) => raised(centrePriceOf(shop), this.CalculateSkillAddition(shopSkills.price)));
  }

  static getShopPriceExceptPower(buildingId: number): number {
    const skill = this.CalculateSkillAddition(shopSkills.price);
    return figureOf(buildingId, (shop) => this.getBasePrice(shop.building_type) + (centrePriceOf(shop) * skill) / 1000);
  }

  static getStaffSalarys(buildingId: number): number {
    const salaries = sumOf(lumo.StaffData.GetBuildStaffList(buildingId), ({ salary }) => salary);
    // The minus sign makes the skill a saving: wages of 1000 with a skill of 50 come to 950.
    return raised(salaries, -this.CalculateSkillAddition(shopSkills.salaries));
  }

  static getUpkeepCost(buildingId: number): number {
    const rate = buildingSetting('Shop_Daily_Expenses_Rate');
    const skill = this.CalculateSkillAddition(shopSkills.upkeep);
    return figureOf(buildingId, (_, premises) =>
      formulas.upkeep(premises, Config.BuildingShopLevel[1].UpgradeCoefficient, rate, skill),
    );
  }

  /** In percent, with two decimals. */
  static getNetMargin(buildingId: number): number {
    return figureOf(buildingId, ({ building_type }) => {
      const [sold, price] = [this.getDaySale(buildingId), this.getSellPrice(building_type)];
      // Either one at 0 would make the turnover 0 and the division below meaningless.
      if (!sold || !price) return 0;
      const costs = this.getStaffSalarys(buildingId) + this.getUpkeepCost(buildingId);
      const profit = (price - this.getShopBuyPrice(buildingId)) * sold - costs;
      // Scaling by 10000 and then dividing by 100 keeps two decimals. For 300 sold at 10, bought
      // at 6, with costs of 500, the profit is 700 of 3000, or 23.33. A loss gives a negative
      // margin.
      return Math.round((profit / (price * sold)) * 10000) / 100;
    });
  }

  // ── Posts ──────────────────────────────────────────────────────────────────────────────────────────────────────

  /** True while staff are lacking. */
  static checkEnoughStaff(buildingId: number): boolean {
    const staff = lumo.StaffData.GetBuildStaffList(buildingId, false);
    return lumo.ConfigBuildingShop.GetShopStaffUpperLimit(buildingId) > staff.length;
  }

  /** The job number of the highest supervisor's post that is open. */
  static getLastChargeId(shop: ShopRecord): number {
    // Supervisors' jobs start at 2, so a shop at level 3 of 5 has posts 2 to 4, while one at level
    // 5 of 5 has posts 2 to 5.
    return formulas.lastOpenJob(shop.level, topLevelOf(shop));
  }

  /** The supervisors by their job number. */
  static GetChargeDataList(buildingId: number): (StaffModel | undefined)[] {
    const { ActivityBcData, SceneData, ShopData, StaffData } = lumo;
    // Filled by job number, not in sequence: a vacant post is a hole, so the length is no count of
    // supervisors.
    const byJob: StaffModel[] = [];
    const shop = ShopData.GetShopData(buildingId);
    if (SceneData.inBcMap) {
      ActivityBcData.getShopManager(buildingId).forEach((staff, job) => (byJob[job] = staff));
    } else if (shop) {
      for (const staff of StaffData.getBuildShopCharge(buildingId)) {
        // The job is the position's remainder by 1000, so 3004 is job 4. Supervisors beyond the
        // last open post are left out.
        if (jobOf(staff.position) <= this.getLastChargeId(shop)) byJob[jobOf(staff.position)] = staff;
      }
    }
    return byJob;
  }

  /** 0 when every post is filled. */
  static findFirstNullChargePositionId(shop: ShopRecord): number {
    const byJob = this.GetChargeDataList(shop.building_id);
    // Below the top level this includes the post for the next level, which is why an upgrade waits
    // until that one is filled too.
    for (let job: number = jobs.firstSupervisor; job <= this.getLastChargeId(shop); job++) if (!byJob[job]) return job;
    return 0;
  }

  static hasChargeEmpty(shop: MaybeShop): boolean {
    return !!shop && this.findFirstNullChargePositionId(shop) > 0;
  }

  static getDefalutCommissionChargeId(shop: ShopRecord): number {
    return this.findFirstNullChargePositionId(shop) || this.getLastChargeId(shop);
  }

  static getChargeCount(buildingId: number): number {
    // On this map the posts of the shop's level count as filled, without looking at the staff.
    if (lumo.SceneData.inBcMap) return figureOf(buildingId, ({ level }) => level - 1);
    return lumo.StaffData.getBuildShopCharge(buildingId).length;
  }

  // ── Growing ────────────────────────────────────────────────────────────────────────────────────────────────────

  static isShopMaxLv(shop: Sized & { level: number }): boolean {
    return shop.level >= topLevelOf(shop);
  }

  static isShopCanUpgrade(shop: MaybeShop): boolean {
    // `IsCanUpgrade` answers true while popularity is too low, so true means refusal here.
    if (!shop || this.isShopMaxLv(shop) || this.IsCanUpgrade(shop)) return false;
    const { cash, silver } = lumo.ConfigBuildingShop.getUpgradePrice(shop.building_id);
    return lumo.RoleData.Silver >= silver && lumo.RoleData.Cash >= cash && !this.hasChargeEmpty(shop);
  }

  /** True while popularity still bars the upgrade. */
  static IsCanUpgrade({ popularity }: { popularity: number }): boolean {
    return this.CalculatePopularityLevel(popularity) < this.upgradePopularityLevel;
  }

  static isLargest(shop: Sized): boolean {
    return shop.scale_size >= LARGEST_SIZE;
  }

  static isShopCanExpand(shop: Sized | null | undefined): boolean {
    // The size is tested first because `expansionLevel` would still answer 50 for a shop that
    // cannot grow.
    return !!shop && !this.isLargest(shop) && lumo.RoleData.CompanyLevel >= this.expansionLevel(shop);
  }

  /** The company level that the next size takes. */
  static expansionLevel(shop: Sized): number {
    return shop.scale_size < 2 ? 30 : 50;
  }

  // ── For lists ──────────────────────────────────────────────────────────────────────────────────────────────────

  static GetShopNameWithSize(buildingId: number, fallback?: (Sized & { name?: string | null }) | null): string {
    const shop = lumo.ShopData.GetShopData(buildingId) ?? fallback;
    if (!shop) return '';
    const typeName = lumo.ConfigBuildingShop.GetShopTypeLanguageID(shop.building_type);
    // A null or empty name gives way to one built from size and type; size 2 takes text 505002.
    return shop.name || text(SIZE_NAMES + shop.scale_size) + inPhrase(typeName);
  }

  /** By how full their stock is. */
  static ClassifyShopList<T extends ShopRecord>(shops: Record<string, T>, isAscending = false): T[] {
    const fill = (shop: T): number =>
      shop.inventory / lumo.ConfigBuildingShop.GetShopCapacityUpperLimit(shop.building_id, 0, shop);
    // `Object.values` makes a new array, so sorting leaves the given record as it was. The fullest
    // come first unless ascending order is asked for.
    return Object.values(shops).sort((a, b) => (isAscending ? fill(a) - fill(b) : fill(b) - fill(a)));
  }
}
