// The groups and rows of a shop's details, and how each figure comes about.
import { Config } from '../../core/tables/Config.ts';
import { figure, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GResBuildingInfoDetails } from '../../net/messages.ts';
import { DetialInfoType as Kind } from '../model/enums.ts';
import { centrePrice, marketingShare, roundToTenth, shopSkills, sumOf, willingness } from '../model/formulas.ts';
import type { ShopRecord } from '../model/records.ts';

/**
 * The numbering starts at 0, so `SellPrice` is falsy. Test a topic with === and not for truth, as
 * null stands for no topic.
 */
export enum DetailsTopic {
  SellPrice,
  BuyPrice,
  Population,
  Reception,
  Willingness,
  Capacity,
  PurchaseRate,
  Satisfaction,
  Popularity,
}

/** One row's figure. */
export interface Term {
  amount: number;
  /** It is taken off the total. */
  isLoss?: boolean;
  /** The percentage behind it. */
  rate?: string;
  /** Puts words around the written amount. */
  wording?: (amount: string) => string;
  /** In place of the row's own. */
  title?: number;
}

/**
 * Read by position: the row takes its title from the first place, and the group takes the tip from
 * the third.
 */
export type RowPlan = readonly [title: number, kind: Kind, tip: number];

/**
 * A `total` of its own takes the amounts apart by position, so the order of `rows` matters in such
 * a group. Rows left out for the competition are missing from the amounts too, and later ones move
 * up.
 */
export interface GroupPlan {
  topic: DetailsTopic;
  title: number;
  tip: number;
  icon: string;
  rows: readonly RowPlan[];
  /** From the rows' signed amounts; their sum unless said. */
  total?: (amounts: number[]) => string;
}

const TEXT = { level: 504004, purchaseRate: 504005, popularityGain: 504060 };

/**
 * Rounds to two decimals: 1.236 becomes 1.24.
 */
const hundredths = (value: number): number => Math.round(value * 100) / 100;

/**
 * The order here is the order on the page, for groups and rows alike. A row finds its figure by
 * its kind in the terms, so a new row needs an entry there as well.
 */
const GROUPS: readonly GroupPlan[] = [
  {
    topic: DetailsTopic.SellPrice,
    title: 504010,
    tip: 509001,
    icon: 'FShopDetails_Price_png',
    rows: [
      [504011, Kind.DIT_BASE_SELL_PRICE, 509002],
      [504012, Kind.DIT_PRICE_SKILL_ADD, 509003],
    ],
  },
  {
    topic: DetailsTopic.BuyPrice,
    title: 504030,
    tip: 509004,
    icon: 'FShopDetails_Delivery_png',
    rows: [
      [504031, Kind.DIT_BASE_PURCHASE_PRICE, 509005],
      [504033, Kind.DIT_PURCHASE_DISCOUNT, 509006],
      [504034, Kind.DIT_PURCHASE_CENTER_DISCOUNT, 509007],
      [504035, Kind.DIT_PURCHASE_CENTER_ADD, 509008],
      [504012, Kind.DIT_PRIVE_SKILL_ADD, 509003],
    ],
  },
  {
    topic: DetailsTopic.Population,
    title: 504050,
    tip: 509009,
    icon: 'FShopDetails_Customers_png',
    rows: [
      [504051, Kind.DIT_BASE_POPULATION, 509010],
      [504052, Kind.DIT_SHOP_ADD_POPULATION, 509011],
      [504053, Kind.DIT_PUBLIC_ADD_POPULATION, 509012],
      [504062, Kind.DIT_OFFICIAL_POPULATION, 509021],
      [504063, Kind.DIT_OFFICIAL_VISIT_POPULATION, 509022],
      [504064, Kind.DIT_ENVIRONMENT_ADD_POPULATION, 509023],
      [504054, Kind.DIT_ROB_ADD_POPULATION, 509013],
      [504055, Kind.DIT_GROUP_ADD_POPULATION, 509014],
      [504057, Kind.DIT_SATISFACTION_REDUCED_POPULATION, 509016],
      [504056, Kind.DIT_POPULARITY_REDUCED_POPULATION, 509015],
      [504058, Kind.DIT_ROBBED_REDUCED_POPULATION, 509017],
      [504059, Kind.DIT_COMPETE_REDUCED_POPULATION, 509018],
    ],
  },
  {
    topic: DetailsTopic.Reception,
    title: 504070,
    tip: 509025,
    icon: 'FShopDetails_Reception_png',
    rows: [
      [504071, Kind.DIT_BASE_RECEPTION_POPULATION, 509026],
      [504072, Kind.DIT_SHOP_SIZE_POPULATION, 509027],
      [504073, Kind.DIT_BUSINESS_SKILL_ADD, 509028],
      [504074, Kind.DIT_SHOP_LEVEL_POP, 509029],
    ],
  },
  {
    topic: DetailsTopic.Willingness,
    title: 504090,
    tip: 509031,
    icon: 'FShopDetails_Willing_png',
    rows: [
      [504091, Kind.DIT_WEALTH_INDEX, 509032],
      [504092, Kind.DIT_CONSUME_INDEX, 509033],
      [504093, Kind.DIT_MARKETING, 509034],
    ],
    // The index is 0 until the terms are known, and the total is then written as 0 without calling
    // `willingness`. In the competition the marketing row is left out, so its amount falls back to
    // 0.
    total: ([wealth, cpi, marketing = 0]) => `${figure(cpi && willingness(wealth, cpi, marketing))}%`,
  },
  {
    topic: DetailsTopic.Capacity,
    title: 504110,
    tip: 509035,
    icon: 'FShopDetails_Stock_png',
    rows: [
      [504111, Kind.DIT_BASE_INVENTORY, 509036],
      [504112, Kind.DIT_INVENTORY_SHOP_SIZE_ADD, 509037],
      [504113, Kind.DIT_INVENTORY_SKILL_ADD, 509038],
    ],
  },
  {
    topic: DetailsTopic.PurchaseRate,
    title: 504130,
    tip: 509039,
    icon: 'FShopDetails_Pace_png',
    rows: [
      [504132, Kind.DIT_BASE_PURCHASE_RATE, 509040],
      [504133, Kind.DIT_PURCHASE_SKILL_ADD, 509041],
    ],
    // The skill's part is a loss and arrives negative, so adding takes it off. A pace of 250 gives
    // a base of 2.5; a skill of 100 takes off 0.25, which leaves 2.25.
    total: ([base, bySkill]) => text(TEXT.purchaseRate, hundredths(base + bySkill)),
  },
  {
    topic: DetailsTopic.Satisfaction,
    title: 504150,
    tip: 509042,
    icon: 'FShopDetails_Satisfaction_png',
    rows: [
      [504151, Kind.DIT_SATISFACTION_VALUE, 509043],
      [504152, Kind.DIT_SATISFACTION_LIMIT, 509044],
    ],
    // A limit of 0, as before the terms are known, gives 0% instead of a division by zero.
    // Rounding goes up: 45 of 200 is 22.5 and shows as 23%.
    total: ([points, limit]) => `${limit && Math.ceil((100 * points) / limit)}%`,
  },
  {
    topic: DetailsTopic.Popularity,
    title: 504170,
    tip: 509045,
    icon: 'FShopDetails_Popularity_png',
    rows: [
      [504171, Kind.DIT_POPULARITY_VALUE, 509046],
      [504172, Kind.DIT_POPULARITY_LIMIT, 509047],
    ],
    // The total is a level worked out from the points alone. The limit is shown in its row but
    // does not count here.
    total: ([points]) => text(TEXT.level, lumo.ShopData.CalculatePopularityLevel(points)),
  },
];

/** The rows that count in the business competition. */
const IN_COMPETITION = [
  Kind.DIT_BASE_SELL_PRICE,
  Kind.DIT_BASE_POPULATION,
  Kind.DIT_SHOP_ADD_POPULATION,
  Kind.DIT_PUBLIC_ADD_POPULATION,
  Kind.DIT_SATISFACTION_REDUCED_POPULATION,
  Kind.DIT_COMPETE_REDUCED_POPULATION,
  Kind.DIT_BASE_RECEPTION_POPULATION,
  Kind.DIT_SHOP_SIZE_POPULATION,
  Kind.DIT_SHOP_LEVEL_POP,
  Kind.DIT_WEALTH_INDEX,
  Kind.DIT_CONSUME_INDEX,
  Kind.DIT_SATISFACTION_VALUE,
  Kind.DIT_SATISFACTION_LIMIT,
  Kind.DIT_POPULARITY_VALUE,
];
/**
 * Added at the end of the population rows, and only for shops on the island map.
 */
const HOTEL_ROW: RowPlan = [504065, Kind.DIT_DUBAI_ADD, 509024];
const TOWN_ROWS: RowPlan[] = [
  [504061, Kind.DIT_DREAM_VISIT_POPULATION, 509020],
  [504075, Kind.DIT_BOURSE_ADD_POPULATION, 509030],
];
/** The town's rows stand after the last of the gains. */
const TOWN_ROWS_AT = 8;

/**
 * The plans depend on the scene and on the shop's map at the time of the call. `ShopDetailsPanel`
 * calls this once, so its groups keep the rows they were made with.
 */
export function groupsFor(shop: ShopRecord): GroupPlan[] {
  const { AppConfig, SceneData } = lumo;
  const groups = GROUPS.map((group) => {
    // `filter` makes a new array, so the rows added below do not end up in the shared `GROUPS`.
    const rows = group.rows.filter(([, kind]) => !SceneData.inBcMap || IN_COMPETITION.includes(kind));
    if (group.topic === DetailsTopic.Population) {
      if (shop.map_type === AppConfig.MAP_ISLAND) rows.push(HOTEL_ROW);
      // The place is counted on the full list, whose first eight rows are the gains. Whoever adds
      // a gain to that group or takes one away must move the number too.
      if (shop.map_type === AppConfig.MAP_TOWN) rows.splice(TOWN_ROWS_AT, 0, ...TOWN_ROWS);
    }
    return { ...group, rows };
  });
  // In the competition the groups for buying price, capacity and purchase rate lose all their rows
  // and drop out.
  return groups.filter(({ rows }) => rows.length);
}

export function totalOf({ total }: GroupPlan, terms: readonly (Term | undefined)[]): string {
  // The sign comes from `isLoss` alone, and a missing term counts as 0. Gains of 100 and 20 with a
  // loss of 30 become 100, 20 and -30, which sum to 90.
  const amounts = terms.map((term) => Math.abs(term?.amount ?? 0) * (term?.isLoss ? -1 : 1));
  if (total) return total(amounts);
  const sum = hundredths(sumOf(amounts, Number));
  // A sum of 0 or below is written plainly, without going through `figure`.
  return sum > 0 ? figure(sum) : String(sum);
}

// ── The figures ────────────────────────────────────────────────────────────────────────────────────────────────────

export type Terms = Partial<Record<Kind, Term>>;

/**
 * Without a percentage there is no rate, and the row hides that label. A percentage of 0 still
 * gives one, "+0%".
 */
const gain = (amount: number, percent?: number): Term => ({
  amount,
  rate: percent === undefined ? undefined : `+${percent}%`,
});
/**
 * The amount stays positive: the minus is put on by the row when it is written and by `totalOf`
 * when it is summed.
 */
const loss = (amount: number, percent?: number): Term => ({
  amount,
  rate: percent === undefined ? undefined : `-${percent}%`,
  isLoss: true,
});
/**
 * Skills count in thousandths: 50 stands for 5%. That is why amounts are divided by 1000 and the
 * percentages shown by 10.
 */
const skillOf = (skill: number): number => lumo.ShopData.CalculateSkillAddition(skill);

/** None until the shop's details have come. */
export function termsOf(shop: ShopRecord): Terms {
  // Prices and room do not need the details, yet they wait for them too, so that the page's
  // figures come together.
  const details = lumo.ShopData.GetInfoDetial(shop.building_id);
  return details ? { ...prices(shop), ...customers(details), ...room(shop), ...standing(shop, details) } : {};
}

function prices({ building_type: type }: ShopRecord): Terms {
  const { DepartmentData, PurchaseData, ShopData } = lumo;
  const sell = roundToTenth(Config.BuildingShop[type].SellPrice);
  const base = ShopData.getBasePrice(type);
  const [discount, difference] = [PurchaseData.getAllPowerDecrease(type), PurchaseData.getPowerDiffrence(type)];
  // The price with the discount but without the difference, since the difference is reckoned on
  // what the discount leaves.
  const discounted = centrePrice(base, discount, 0);
  // At most one of the two is above 0: a difference of -8 gives 8 cheaper and 0 dearer. The row of
  // the other then amounts to 0 and is folded.
  const [cheaper, dearer] = [Math.max(-difference, 0), Math.max(difference, 0)];
  const [strategy, purchasing] = [skillOf(shopSkills.price), skillOf(shopSkills.purchasing)];
  const pace = DepartmentData.getCurrentLevel(DepartmentData.DT_PURCHASE)?.PurchaseTimePer ?? 0;
  const wording = (amount: string): string => text(TEXT.purchaseRate, amount);
  // A selling price of 20 with a strategy skill of 50 gains 1, shown as +5%. For the buying price
  // the same skill is taken on the price after both discount and difference. The two purchase rate
  // rows are rounded here already, as they are shown and summed in hundredths.
  return {
    [Kind.DIT_BASE_SELL_PRICE]: gain(sell),
    [Kind.DIT_PRICE_SKILL_ADD]: gain((sell * strategy) / 1000, strategy / 10),
    [Kind.DIT_BASE_PURCHASE_PRICE]: gain(base),
    [Kind.DIT_PURCHASE_DISCOUNT]: loss((base * discount) / 100, discount),
    [Kind.DIT_PURCHASE_CENTER_DISCOUNT]: loss((discounted * cheaper) / 100, cheaper),
    [Kind.DIT_PURCHASE_CENTER_ADD]: gain((discounted * dearer) / 100, dearer),
    [Kind.DIT_PRIVE_SKILL_ADD]: gain((centrePrice(base, discount, difference) * strategy) / 1000, strategy / 10),
    [Kind.DIT_BASE_PURCHASE_RATE]: { amount: hundredths(pace / 100), wording },
    [Kind.DIT_PURCHASE_SKILL_ADD]: { ...loss(hundredths((pace * purchasing) / 100000), purchasing / 10), wording },
  };
}

function customers(details: GResBuildingInfoDetails): Terms {
  const { RoleData, ShopData } = lumo;
  const visitLimit = Config.CompanyLevel[RoleData.CompanyLevel].VisitCustomerLimit;
  // The row can change sides. A reduction of 40 is shown as a loss of 40; when there is none, the
  // raise takes its place as a gain, under a title of its own.
  const byPopularity =
    details.popularity_reduced_population > 0
      ? loss(details.popularity_reduced_population)
      : { ...gain(details.popularity_raise_population), title: TEXT.popularityGain };
  return {
    [Kind.DIT_BASE_POPULATION]: gain(details.basic_population),
    [Kind.DIT_SHOP_ADD_POPULATION]: gain(details.shop_add_population),
    [Kind.DIT_PUBLIC_ADD_POPULATION]: gain(details.public_add_population),
    [Kind.DIT_OFFICIAL_POPULATION]: gain(details.official_population),
    [Kind.DIT_OFFICIAL_VISIT_POPULATION]: gain(details.official_visit_population),
    [Kind.DIT_ENVIRONMENT_ADD_POPULATION]: gain(ShopData.GetEnvironmentAddition()),
    [Kind.DIT_ROB_ADD_POPULATION]: gain(details.rob_add_population),
    [Kind.DIT_GROUP_ADD_POPULATION]: gain(details.group_buy_add_population),
    [Kind.DIT_DREAM_VISIT_POPULATION]: {
      amount: ShopData.GetDreamVisitAdd(details.building_id),
      // The limit is only written beside the amount, as in 12/50; the total counts the 12.
      wording: (amount) => `${amount}/${visitLimit}`,
    },
    [Kind.DIT_BOURSE_ADD_POPULATION]: gain(details.bourse_add_population),
    // These two bear each other's names.
    [Kind.DIT_SATISFACTION_REDUCED_POPULATION]: byPopularity,
    [Kind.DIT_POPULARITY_REDUCED_POPULATION]: loss(details.satisfaction_reduced_population),
    [Kind.DIT_ROBBED_REDUCED_POPULATION]: loss(details.robbed_reduced_population),
    [Kind.DIT_COMPETE_REDUCED_POPULATION]: loss(details.compete_reduced_population),
    [Kind.DIT_DUBAI_ADD]: gain(details.dubai_hotel_add_population),
  };
}

/** For customers and for goods. */
function room({ building_id: id, building_type, level }: ShopRecord): Terms {
  const { ConfigBuildingShop, ShopData } = lumo;
  const { CapacityBase } = Config.BuildingShop[building_type];
  const stockSkill = skillOf(shopSkills.stock);
  // All that the limit holds beyond the type's base, from size and skill together.
  const added = ConfigBuildingShop.GetShopCapacityUpperLimit(id) - CapacityBase;
  // The skill's factor is divided out again to find the share of size. With a base of 1000, a
  // limit of 1500 and a skill of 250, 500 was added: 500 / 1.25 = 400 comes from size and 100 from
  // the skill.
  const bySize = Math.floor(added / (1 + stockSkill / 1000));
  // The skill's share of the stock is the remainder after rounding, so the three capacity rows add
  // up to the limit exactly.
  return {
    [Kind.DIT_BASE_RECEPTION_POPULATION]: gain(ShopData.GetBaseReceivePopulation(id)),
    [Kind.DIT_SHOP_SIZE_POPULATION]: gain(ShopData.GetShopSizePopulation(id)),
    [Kind.DIT_BUSINESS_SKILL_ADD]: gain(ShopData.GetSkillAddPopulation(id), skillOf(shopSkills.reception) / 10),
    [Kind.DIT_SHOP_LEVEL_POP]: gain(ShopData.GetShopLevelPop(id, level)),
    [Kind.DIT_BASE_INVENTORY]: gain(CapacityBase),
    [Kind.DIT_INVENTORY_SHOP_SIZE_ADD]: gain(bySize),
    [Kind.DIT_INVENTORY_SKILL_ADD]: gain(added - bySize, stockSkill / 10),
  };
}

function standing(shop: ShopRecord, details: GResBuildingInfoDetails): Terms {
  const { ActivityBcData, DepartmentData, SceneData, ShopData } = lumo;
  const { Cpi, SatisfactionMax } = Config.BuildingShop[shop.building_type];
  // In the competition the wealth index comes from the event's own data and not from the shop's
  // details.
  const wealth = SceneData.inBcMap ? ActivityBcData.wealth_index : details.wealth_index;
  const degree = DepartmentData.getCurrentLevel(DepartmentData.DT_MARKETING)?.ConsumeWillingCompatibilityDegree ?? 0;
  // The points are shown against what the next level asks for. At the top there is no next one:
  // with a top of 10, a shop at 10 gives min(11, 10) = 10 and is shown that level's own points.
  const nextLevel = Math.min(ShopData.CalculatePopularityLevel(shop.popularity) + 1, ShopData.topPopularityLevel);
  // The marketing term is worked out in the competition as well, though its row is left out there;
  // terms without a row are never looked up.
  return {
    [Kind.DIT_WEALTH_INDEX]: gain(wealth),
    [Kind.DIT_CONSUME_INDEX]: gain(Cpi),
    [Kind.DIT_MARKETING]: { amount: marketingShare(wealth, Cpi, degree), wording: (amount) => `+${amount}%` },
    [Kind.DIT_SATISFACTION_VALUE]: gain(shop.satisfaction),
    [Kind.DIT_SATISFACTION_LIMIT]: gain(SatisfactionMax),
    [Kind.DIT_POPULARITY_VALUE]: gain(shop.popularity),
    [Kind.DIT_POPULARITY_LIMIT]: gain(Config.BuildingShopPopularity[nextLevel].Popularity),
  };
}
