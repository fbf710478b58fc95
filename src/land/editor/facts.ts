// What the editor tells of a chosen building. Each sheet is null where a table lacks a row of it.
import { MoneyEvent } from '../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../core/MoneyTypeConfig.ts';
import { Config, type Row } from '../../core/tables/Config.ts';
import { figure, type Markup, markup, rich, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { Museum, Shop } from '../../net/messages.ts';
import { cellsOf, EXPANSION_CARD, expansionCards } from './costs.ts';
import { neededBy } from './greenery.ts';
import * as prices from './prices.ts';

/** All but name and note are mark-up. */
export interface Facts {
  name: string;
  /** Beside the name: a shop's industry, or how many of the type there are. */
  note?: { text: string; colour: number };
  cost: string;
  /** The four figures; an empty one is not shown. */
  lines: readonly [string, string, string, string];
  /** What stands behind each of them, when a shop is enlarged. */
  values?: readonly [string, string, string, string];
}

type Size = Row<'BuildingSize'>;

/**
 * The four keys named for shops, industries, maps and environments are bases to which a type is
 * added. The last is written as a difference because its types are offset by 4000: type 4001 gives
 * 496600 + 4001 = 500601.
 */
const TEXT = {
  shopName: 500000,
  industry: 500290,
  mapName: 500100,
  environmentName: 500600 - 4000,
  cost: 599803,
  cpi: 599804,
  maxLevel: 599805,
  margin: 599806,
  idleStaff: 599807,
  competitionLevel: 370384,
  competitionStaff: 370385,
  publicCost: 599853,
  blocks: 599854,
  population: 599855,
  radiation: 599856,
  totalPopulation: 599857,
  quota: 599858,
  staffRoom: 599957,
  highResidence: 741601,
  residence: 741602,
  cells: 599904,
  addition: 599905,
  standing: 599906,
  suits: 599907,
  yes: 599908,
  no: 599909,
  traffic: 599913,
  expansionCost: 508761,
  expansionLines: [508762, 508763, 508764, 508765],
} as const;

export const NOTE_COLOUR = { red: 0xff0000, green: 0x00ff00 };
/**
 * `itemRed` is one step off `red` on purpose of use: `costLine` compares against `red` to choose
 * how the purse is checked, so making the two equal would change that check for environment items.
 */
const INK = { white: '#FFFFFF', red: '#FF0000', itemRed: '#FE0000', cardRed: '#FF1C1C', gain: '#7FF0A6' };

const inked = (colour: string, words: string | number): Markup => markup(`<color=${colour}>${words}</color>`);

/**
 * The shade in `red` does two jobs. It colours a price that the player can't pay, and its default
 * also makes `canPay` receive the shop-building reason; any other shade passes no reason. A price
 * of zero or less counts as payable.
 */
function costLine(key: number, price: prices.BuildPrice, red = INK.red): string {
  const isPayable = prices.canPay(price, red === INK.red ? MoneyEvent.BuildingShopAdd : undefined);
  return rich(
    key,
    markup(lumo.Utils.getCoinIcon(price.money)),
    inked(isPayable ? INK.white : red, figure(price.amount)),
  );
}

/**
 * Red starts when `built` equals `limit`, the same bound at which `permit` refuses. A type without
 * a table row has a limit of 0 and so shows red even with none built.
 */
const quotaNote = ({ built, limit }: prices.Quota): Facts['note'] => ({
  text: text(TEXT.quota, built, limit),
  colour: built >= limit ? NOTE_COLOUR.red : NOTE_COLOUR.green,
});

const shopHeading = ({ ShopType, IndustryId }: Row<'BuildingShop'>): Pick<Facts, 'name' | 'note'> => ({
  name: text(TEXT.shopName + ShopType),
  note: { text: `(${text(TEXT.industry + IndustryId)})`, colour: NOTE_COLOUR.green },
});

/**
 * On a competition map the price comes from another table than elsewhere, so a shop with a
 * `BuildingShop` row still gives null there if that type and size have no competition price.
 */
export function shopFacts(size: Size): Facts | null {
  const [shop, price] = [Config.BuildingShop[size.Type], prices.shopPrice(size.Type, size.SizeId)];
  if (!shop || !price) return null;
  const idle = lumo.StaffData.GetIdleStaffNum();
  // In the competition the staff line shows `MaxLevel - 1`, the number that `mayBuildShop`
  // compares with the idle entrants. Elsewhere it shows idle staff against the number needed, and
  // the idle count turns red only below that need, not when equal to it.
  const [level, staff] = lumo.SceneData.inBcMap
    ? [rich(TEXT.competitionLevel), rich(TEXT.competitionStaff, size.MaxLevel - 1)]
    : [
        rich(TEXT.maxLevel, size.MaxLevel),
        rich(TEXT.idleStaff, inked(idle < size.NeedFreeStaff ? INK.red : INK.white, idle), size.NeedFreeStaff),
      ];
  // The rate is per mille and the line shows what remains as a percentage: a rate of 850 gives
  // (1000 - 850) / 10 = 15.
  const margin = rich(TEXT.margin, lumo.Utils.toFixed((1000 - shop.BuyPriceRate) / 10));
  return {
    ...shopHeading(shop),
    cost: costLine(TEXT.cost, price),
    lines: [rich(TEXT.cpi, shop.Cpi), margin, level, staff],
  };
}

/**
 * The size is divided by that of one land and not rounded: if a land is 12 wide, a width of 24
 * reads as 2.
 */
function inBlocks({ SizeWidth, SizeHeight }: Size): string {
  const { Land_Size_Width, Land_Size_Height } = Config.System;
  return rich(TEXT.blocks, SizeWidth / Number(Land_Size_Width?.Value), SizeHeight / Number(Land_Size_Height?.Value));
}

/**
 * `side` is the whole side of the square reached, not a distance from its middle. With a side of 3
 * and a population of 20 the total is 3 × 3 × 20 = 180.
 */
const reachLines = (size: Size, side: number, population: number): Facts['lines'] => [
  inBlocks(size),
  rich(TEXT.radiation, side, side),
  rich(TEXT.population, population, ''),
  rich(TEXT.totalPopulation, figure(side * side * population)),
];

/**
 * Name, quota and cost are shared by public and company buildings. Null means that no price row
 * was found; a price of zero is still an object and gives a heading.
 */
function publicHeading(type: number): Omit<Facts, 'lines'> | null {
  const price = prices.publicPrice(type);
  const name = text(lumo.ConfigBuildingShop.GetPublicTypeLanguageID(type));
  return price && { name, note: quotaNote(prices.publicQuota(type)), cost: costLine(TEXT.publicCost, price) };
}

export function publicFacts(size: Size): Facts | null {
  const [row, heading] = [Config.BuildingPublic[size.Type], publicHeading(size.Type)];
  if (!row || !heading) return null;
  // A type with no entry in the museum data counts as level 0, so the bonus is still asked for.
  const museumLevel = (lumo.IslandsModel.museum_data.get(size.Type) as Museum | undefined)?.level ?? 0;
  // Rounding down comes before the total is formed, so both figures shown agree: 15 × 1.1 becomes
  // 16, and a side of 3 then totals 144, not 148.
  const population = Math.floor(row.PopulationPerLand * lumo.PublicData.getMuseumBaseBonus(size.Type, museumLevel));
  return { ...heading, lines: reachLines(size, row.RadiationSize, population) };
}

export function companyFacts(size: Size): Facts | null {
  const [row, heading] = [Config.BuildingPublic[size.Type], publicHeading(size.Type)];
  // The empty strings hold their places, because the four figures are told apart by position and
  // an empty one is left out of view.
  return row && heading
    ? { ...heading, lines: [inBlocks(size), '', rich(TEXT.staffRoom, row.AddStaffNum, ''), ''] }
    : null;
}

/**
 * A type divisible by ten takes the high residence's name; any other is named after its map. The
 * quota is left out while the post or the map stands in the way, but the cost is given all the
 * same.
 */
export function officialFacts(size: Size): Facts | null {
  const { Type: type } = size;
  const [row, price] = [Config.OfficialPrivilegeBuilding[type], prices.officialPrice(type)];
  if (!row || !price) return null;
  return {
    name: type % 10 ? text(TEXT.mapName + row.MapType) + text(TEXT.residence) : text(TEXT.highResidence),
    note: prices.officialObstacle(type) ? undefined : quotaNote(prices.officialQuota(type)),
    cost: costLine(TEXT.publicCost, price),
    lines: reachLines(size, row.RadiationSize, row.PopulationPerLand),
  };
}

/** `standing` are the types of all that stands on the block. */
export function environmentFacts(
  { Type: type, SizeWidth, SizeHeight }: Size,
  standing: readonly number[],
): Facts | null {
  const [row, price] = [Config.BuildingEnvironment[type], prices.environmentPrice(type)];
  if (!row || !price) return null;
  // `standing` may mix shops with other things: `neededBy` gives an empty list for what is no
  // shop, so one shop that wants this item is enough.
  const isNeeded = standing.some((shopType) => neededBy(shopType).includes(type));
  const suits = rich(TEXT.suits, isNeeded ? inked(INK.white, text(TEXT.yes)) : inked(INK.itemRed, text(TEXT.no)));
  // The last line depends on the money: silver items tell whether they suit the shop, others show
  // their traffic. `Addition` is per mille, so 25 reads as 2.5, and an addition of zero leaves its
  // line empty.
  return {
    name: text(TEXT.environmentName + type),
    cost: costLine(TEXT.cost, price, INK.itemRed),
    lines: [
      rich(TEXT.cells, SizeWidth, SizeHeight),
      rich(TEXT.standing, standing.filter((one) => one === type).length),
      row.Addition ? rich(TEXT.addition, row.Addition / 10) : '',
      price.money === MoneyTypeConfig.MTC_SILVER ? suits : rich(TEXT.traffic, row.AddTraffic),
    ],
  };
}

/** What the owner's skill makes of a shop's room, as a factor. */
function skillFactor(skill: number): number {
  const level = lumo.RoleSkillManager.GetSkillLevel(skill);
  // The skill's value is per mille: 150 gives a factor of 1.15. Without a row for the level the
  // factor is 1, which leaves the room as it is.
  return 1 + (lumo.ConfigRoleSkillLevel.getSkillInfo(skill, level)?.AdditionValue ?? 0) / 1000;
}

/**
 * Compares the shop's present size with `to` at an unchanged level. `lines` holds the labels and
 * `values` the figures, matched by position, so both must keep the same order. `cards` is handed
 * on as a number beside the cost text.
 */
export function expansionFacts(shop: Shop, to: Size): (Facts & { cards: number }) | null {
  const { building_type: type, level } = shop;
  const [row, from] = [Config.BuildingShop[type], lumo.ConfigBuildingSize.GetConfigByKey(type, shop.scale_size)];
  const [levelRow, rate] = [Config.BuildingShopLevel[level], Config.Exchange.ExpandCard_Cash];
  if (!row || !from || !levelRow || !rate) return null;
  const cards = expansionCards({
    from,
    to,
    rate,
    perCell: row.ShopCostPerSquare,
    coefficient: levelRow.ShopCostCoefficient,
  });
  const hasCards = lumo.BagData.GetNum(EXPANSION_CARD) >= cards;

  const withGain = (now: string, gain: string | number): string => `${now}${inked(INK.gain, ` +${gain}`)}`;
  // Level and skill multiply the part per cell, not the base. With base 100, 2 per cell, level 3
  // and factor 1.1, going from 4 to 9 cells gives 126 and 159, shown as 126 +33. Each is rounded
  // before subtracting, so the shown sum matches the new room.
  const room = (base: number, perCell: number, skill: number): string => {
    const [now, then] = [from, to].map((size) =>
      Math.round(base + cellsOf(size) * perCell * level * skillFactor(skill)),
    );
    return withGain(figure(now), figure(then - now));
  };
  // `map` returns a plain array, whereas `lines` must be a tuple of exactly four; taking the
  // entries out one by one restores that shape.
  const [first, second, third, fourth] = TEXT.expansionLines.map((key) => rich(key));
  return {
    ...shopHeading(row),
    cards,
    cost: `${rich(TEXT.expansionCost)}[img]Item_${EXPANSION_CARD}_png[/img]${inked(hasCards ? INK.white : INK.cardRed, cards)}`,
    lines: [first, second, third, fourth],
    values: [
      room(row.MaxPopulationBase, row.MaxPopulationPerSquare, lumo.RoleSkillType.BussinessManager),
      room(row.CapacityBase, row.CapacityPerSquare, lumo.RoleSkillType.InventoryManagement),
      withGain(`${level}/${from.MaxLevel}`, to.MaxLevel - from.MaxLevel),
      withGain(`${shop.staff_num}/${from.MaxStaff}`, to.MaxStaff - from.MaxStaff),
    ],
  };
}
