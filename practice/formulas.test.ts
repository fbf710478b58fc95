// Client and server reckon with the same functions, so neither would notice a wrong one. These figures were worked out
// by hand. Formulas with tests of their own stand beside them.
import { describe, expect, test } from 'vitest';
import { bonusGold, cardFits, discounted, loyaltyRate } from '../src/activity/reward/mall/prices.ts';
import { reachedGift } from '../src/activity/reward/offers/renewal/renewal.ts';
import { currentRoundEnd, nextRoundStart } from '../src/activity/minigame/match/rounds.ts';
import { pourProgress } from '../src/company/role/skillProgress.ts';
import { dividendOf, largestDividend, prestigeFor } from '../src/company/shares/holders.ts';
import { powersOf } from '../src/contest/purchase/terms.ts';
import { countPoints } from '../src/contest/replay/battle.ts';
import { MoneyTypeConfig } from '../src/core/MoneyTypeConfig.ts';
import { ClanPosition, ClanRight, hasRight, mayExpel } from '../src/core/shared/clanTypes.ts';
import { huntPrice, huntRebate } from '../src/core/shared/departments.ts';
import { expansionCards } from '../src/land/editor/costs.ts';
import { hurryPrice, shareOfValue } from '../src/land/forced/prices.ts';
import { isClosingBooks, pledgeValue } from '../src/market/bank/terms.ts';
import { bottomPrice, peakPrice, scriptedPrices } from '../src/market/stocks/prices.ts';
import { entryPostsOf, postAbove, rankOfPost } from '../src/official/model/posts.ts';
import { additionOf, banquetChangePrice, protectionPrice, ringOf } from '../src/secretary/islands/formulas.ts';
import * as shops from '../src/shop/model/formulas.ts';
import { prizesOf } from '../src/social/charity/terms.ts';
import { StakeKind, stakeOf } from '../src/social/invest/stakes.ts';
import { levelChanceOf, levelPriceOf, SkillPrices, starOfferOf } from '../src/staff/model/prices.ts';
import { kindsOf } from '../src/trade/chips/chipKinds.ts';
import { estimatedFreight, speedOf, unitFreight, voyageSeconds } from '../src/trade/voyage.ts';

/**
 * The reckoned side is a function so that it runs inside its own test: a formula that throws fails
 * one line of the table and not the loading of the whole file.
 */
type Figures = Record<string, [reckoned: () => unknown, byHand: unknown]>;

/**
 * Which side is the price and which the unit depends on the formula, so look at each use. Prestige
 * takes rate(1, 10_000) as 1 for each full 10,000, and 25,000 gives 2. A promotion takes
 * rate(10_000, 1) the other way round and rounds up, so 25,000 costs 3 gold. A wait at rate(60, 5)
 * costs 5 for every 60 begun: 60 left costs 5, and 61 costs 10.
 */
const rate = (Value1: number, Value2: number) => ({ Value1, Value2 });
/**
 * Speed falls evenly from 10 when empty to 6 at the full 100, so a load of 50 sails at 8, and a
 * voyage of 100 takes 12.5, rounded up to 13. With a cost of 0.153 over 400 a unit comes to 61.2.
 * Rounded up for each unit that is 62, or 3100 for 50 of them, whereas the estimate multiplies
 * first and gets 3060.
 */
const boat = (TransportCost: number) =>
  ({ NoGoodsSpeed: 10, AllGoodsSpeed: 6, Capacity: 100, TransportCost }) as Parameters<typeof speedOf>[0];
/**
 * The first purchase expects a bonus of 60, as much as the gold itself. A later one expects the
 * gift of 6 and, at a rate of 100 thousandths, another 6 from the 60 gold: 12.
 */
const goods = { Gold: 60, Gift: 6, FirstChargeTimes: 2 };
/**
 * A threshold counts from its exact amount: 99 paid earns 0, 100 and 499 earn 50, and 500 earns
 * 100.
 */
const tiers = [
  { Recharge: 100, RechargeGiftPercent: 50 },
  { Recharge: 500, RechargeGiftPercent: 100 },
];
/**
 * Gifts 1, 2 and 3 stand at 10, 20 and 30. With 2 as the second argument the answer stays gift 2,
 * whether 5, 25 or 40 was paid.
 */
const steps = [10, 20, 30].map((NeedRechargeMoney, n) => ({ GiftId: n + 1, NeedRechargeMoney }));
/**
 * Stands in for the settings table: 20 for the one key, 10 for whichever other key is asked. The
 * two differ so that swapping them would show: after the free change, the expected 30 and 40 are
 * 20 plus 10 for each earlier change.
 */
const banquet = (key: string) => (key === 'Social_Banquet_Change_Gold' ? 20 : 10);
/**
 * Costs for the first, second and third time. The ratio of 2 in the test doubles them to 100, 160
 * and 200, and a count of 9 runs past the rows and stays at the last one.
 */
const protection = [50, 80, 100].map((BasicCostGold, n) => ({ Times: n + 1, BasicCostGold }));
const { MTC_GOLD: GOLD, MTC_SILVER: SILVER } = MoneyTypeConfig;
/** A part of a table's row. */
const row = (cells: object): never => cells as never;
/** 2 × 3 cells. */
const house = row({
  type: {
    ShopCostPerSquare: 1000,
    MaxPopulationBase: 100,
    MaxPopulationPerSquare: 10,
    CapacityBase: 50,
    CapacityPerSquare: 10,
    SellPrice: 2.26,
    BuyPriceRate: 600,
  },
  size: { SizeWidth: 2, SizeHeight: 3 },
});
/**
 * Scores meet by position. With 5, 7, 9 against 5, 6 the first pair is a tie and the third has no
 * defender, so both go to the defenders for 5 points together; the attackers win only the second,
 * for 2.
 */
const team = (...scores: number[]) => scores.map((score) => ({ score }));
/**
 * A row holds from its SkillNum up to the next row's. Two skills still pay the first row, three
 * pay the second, and so do four, which is why a swap then costs 8 gold.
 */
const skillCosts = [
  { TypeId: 1, SkillNum: 1, UpgradeSilver: 100, UpgradeGold: 10, TransformGold: 5 },
  { TypeId: 1, SkillNum: 3, UpgradeSilver: 200, UpgradeGold: 20, TransformGold: 8 },
];
/**
 * Ratios and chances are in thousandths. Silver at 1500 turns 100 into 150 and 200 into 300; gold
 * at 1250 turns 10 into 12.5, rounded up to 13. Level 2 is the last row, so an upgrade from there
 * is expected to be null.
 */
const skillLevels = [1, 2].map((Level) => ({
  TypeId: 1,
  Level,
  SilverRatio: 1500,
  SilverChance: 400,
  GoldRatio: 1250,
  GoldChance: 900,
}));
const pricesWith = (skills: number) =>
  new SkillPrices(row({ costs: skillCosts, levels: skillLevels, studies: [] }), skills);
/**
 * pourProgress changes the skill it is given, so each call starts with a new one at level 1 with 5
 * in progress. Levels 2, 3 and 4 need 20, 30 and 100. Pouring 14 leaves 19, still level 1. Pouring
 * 46 makes 51, which pays 20 and 30 and leaves 1 at level 3. Pouring 160 reaches level 4, the top,
 * where the remaining 15 is dropped.
 */
const poured = (amount: number) => {
  const skill = { level: 1, progress: 5 };
  pourProgress(skill, amount, (level) => [0, 10, 20, 30, 100][level]);
  return [skill.level, skill.progress];
};
/**
 * Two rounds a day, parted by a bar, each with its start and end around an asterisk. The end
 * counts as inside: at 12:30:00 the round is still on, and one second later the answer is -1.
 */
const matchHours = '12:00:00*12:30:00|20:00:00*20:30:00';
/**
 * Seconds for a local time on 5 January 2026, since months count from 0. Hours past 23 run on into
 * the next day, so at(36, 0) is noon on the 6th.
 */
const at = (hours: number, minutes: number) => new Date(2026, 0, 5, hours, minutes).getTime() / 1000;

/**
 * Outer keys name the groups, inner keys the tests. Units differ between formulas: a card's 800 is
 * in thousandths and turns 7 into 5.6, rounded up to 6, but the shop centre's 20 is a percentage.
 * Rounding differs too: an upgrade of 25,001 costs 2501 cash and 26 silver, both rounded up, while
 * half of a 1,005 pool gives 502, rounded down, plus 50 extra. Upkeep for the house is 6 cells ×
 * 1000 × 1.5 × 5%, less a tenth: 405. Customers are 107 plus 5, less 16: 96.
 */
const figures: Record<string, Figures> = {
  recharge: {
    'the first one doubles the gold': [() => bonusGold(goods, true, 0), 60],
    'later ones bring the gift and a tenth': [() => bonusGold(goods, false, 100), 12],
    'loyalty begins at its threshold': [
      () => [99, 100, 499, 500].map((paid) => loyaltyRate(tiers, paid)),
      [0, 50, 50, 100],
    ],
    'the first gift not taken is reached': [() => [5, 25, 40].map((paid) => reachedGift(steps, 2, paid)), [2, 2, 2]],
  },
  mall: {
    'a card takes a fifth off, and rounds up': [() => [discounted(100, 800), discounted(7, 800)], [80, 6]],
    'a card fits from its lowest to its highest price': [
      () => [9, 10, 20, 21].map((price) => cardFits({ GoodsPriceMin: 10, GoodsPriceMax: 20 }, price)),
      [false, true, true, false],
    ],
  },
  company: {
    'spent on a skill: not enough, two levels with a rest, beyond the top': [
      () => [14, 46, 160].map(poured),
      [
        [1, 19],
        [3, 1],
        [4, 0],
      ],
    ],
    'a fifth of the own half is tax': [() => dividendOf(10_000, 50, 200), 4000],
    'without tax': [() => dividendOf(10_000, 33.3), 3330],
    'prestige for 25,000 at 1 for 10,000': [() => prestigeFor(25_000, rate(1, 10_000)), 2],
    'the largest dividend': [() => largestDividend(1999, 500), 999],
    'a hunt with a card': [() => huntPrice(25, 900), 23],
    'a hunt that found nobody': [() => huntRebate(25, rate(1000, 10), 500), 1000],
  },
  land: {
    'five more cells of 1,500 each at 100,000 a card': [
      () =>
        expansionCards({
          from: { SizeWidth: 1, SizeHeight: 1 },
          to: { SizeWidth: 2, SizeHeight: 3 },
          perCell: 1000,
          coefficient: 1500,
          rate: rate(1, 100_000),
        }),
      1,
    ],
    'talks cost a share of the value': [() => shareOfValue(120_000, 50), 6000],
    'each step of a wait that has begun': [
      () => [0, 1, 60, 61].map((left) => hurryPrice(left, rate(60, 5))),
      [0, 5, 5, 10],
    ],
  },
  market: {
    'a stock between 10 and 30': [
      () => [bottomPrice, peakPrice].map((of) => of({ PriceMin: 10, PriceMax: 30 })),
      [12, 28],
    ],
    'and one between fractions': [
      () => [bottomPrice, peakPrice].map((of) => of({ PriceMin: 2.4, PriceMax: 5.2 })),
      [2.68, 4.92],
    ],
    'half of what a shop has cost is lent': [
      () => pledgeValue({ ShopCostPerSquare: 1000 }, { ShopCostCoefficient: 1500 }, { SizeWidth: 2, SizeHeight: 3 }),
      4500,
    ],
    "the guide's prices go down to where one buys, then up": [
      () =>
        [false, true].map((hasBought) =>
          scriptedPrices(
            [
              [1.5, 0],
              [1.1, 1],
              [1.8, 2],
            ].map(([Price, Type]) => ({ Price, Type })),
            { PriceMin: 10, PriceMax: 30 },
            hasBought,
          ),
        ),
      [
        [1500, 1100],
        [1500, 1100, 1800],
      ],
    ],
    'the bank closes its books around midnight': [
      () => [at(23, 54), at(23, 55), at(0, 4), at(0, 5)].map(isClosingBooks),
      [false, true, true, false],
    ],
  },
  staff: {
    'a promotion for cash, and for gold at 1 for 10,000': [
      () => [SILVER, GOLD].map((money) => levelPriceOf(row({ NeedMoney: 25_000 }), money, row(rate(10_000, 1)))),
      [25_000, 3],
    ],
    'it cannot fail up to a level': [
      () => [10, 11].map((level) => levelChanceOf(level, row({ GoldUpgradeChance: 700 }), GOLD, 10)),
      [1000, 700],
    ],
    'a star for silver': [
      () => starOfferOf(row({ UpgradeSilver: 300, SilverChance: 250, UpgradeGold: 9, GoldChance: 600 }), SILVER),
      { amount: 300, chance: 250 },
    ],
    'skills are dearer from the third on': [
      () => [2, 3].map((skills) => pricesWith(skills).upgrade({ skill_id: 101, level: 1 }, SILVER)?.amount),
      [150, 300],
    ],
    'for gold, rounded up': [
      () => pricesWith(1).upgrade({ skill_id: 101, level: 1 }, GOLD),
      { amount: 13, chance: 900 },
    ],
    'the highest level has no price': [() => pricesWith(1).upgrade({ skill_id: 101, level: 2 }, GOLD), null],
    'a swap': [() => pricesWith(4).swap(101, GOLD), 8],
  },
  shops: {
    'room for customers at level 3, with a tenth by skill': [() => shops.reception(house, 3, 100).total, 298],
    'customers who come and stay away': [
      () =>
        shops.customersOf(
          row({
            basic_population: 100,
            shop_add_population: 1,
            official_population: 1,
            official_visit_population: 1,
            public_add_population: 1,
            rob_add_population: 1,
            group_buy_add_population: 1,
            dream_visit_raise_population: 1,
            // Who loses popularity gains none.
            popularity_reduced_population: 7,
            popularity_raise_population: 50,
            satisfaction_reduced_population: 2,
            robbed_reduced_population: 3,
            compete_reduced_population: 4,
          }),
          5,
        ),
      96,
    ],
    'level 2 of 5': [() => shops.levelAddition(2, 5, 300, 100), 132],
    'half the staff is half as strong': [() => shops.competition(3, 100, 250, 4, 8), 275],
    "supervisors' skills, with and without a limit": [
      () => [100, 0].map((Max) => shops.supervisorCap({ Max, Value: 2 }, 5)),
      [100, 160],
    ],
    'goods: bought at 60% of a rounded price': [() => shops.basePrice(row((house as { type: object }).type)), 1.38],
    'a fifth off, then a tenth': [() => shops.centrePrice(100, 20, -10), 72],
    'stock at level 3, with a tenth by skill': [() => shops.stockCapacity(house, 3, 100), 248],
    "a day's upkeep, a tenth less by skill": [() => shops.upkeep(house, 1500, 50, 100), 405],
    'an upgrade of 25,001 at 1 silver for 1,000': [
      () => shops.upgradePrice(25_001, row(rate(1000, 1))),
      { cash: 2501, silver: 26 },
    ],
  },
  officials: {
    'three steps lead to the top': [() => [1101, 1102, 1103, 1000].map(postAbove), [1102, 1103, 1000, 0]],
    'and have their ranks': [() => [0, 2201, 2203, 2000].map(rankOfPost), [0, 1, 3, 4]],
    'a career begins in four branches': [() => entryPostsOf(2), [2101, 2201, 2301, 2401]],
  },
  clans: {
    'a right is a bit: to expel, and to allot': [
      () =>
        [ClanRight.Expel, ClanRight.Allot].map((right) =>
          hasRight(ClanPosition.VicePresident, right, 0b010000, 0b100000),
        ),
      [true, false],
    ],
    'directors have their own': [() => hasRight(ClanPosition.Director, ClanRight.Allot, 0, 0b100000), true],
    'presidents need none, and members have none': [
      () => [ClanPosition.President, ClanPosition.Member].map((post) => hasRight(post, ClanRight.Mail, 0, 0b111111)),
      [true, false],
    ],
    'nobody expels his equals': [() => [2, 3, 4].map((other) => mayExpel(3, other)), [false, false, true]],
    'more than half of the money, and a rank': [
      () => {
        // The 500 is in thousandths, so exactly 0.5 is not yet more than half and lacks power 1,
        // which 0.51 has. Rank 11 in the second case goes without powers 2 and 4, and a share of 0
        // has none even at rank 1.
        const settingOf = (key: string) => (key === 'Absolute_Holder_Ratio' ? 500 : 100);
        return [powersOf(0.5, 1, settingOf), powersOf(0.51, 11, settingOf), powersOf(0, 1, settingOf)];
      },
      [[2, 3, 4], [1, 3], []],
    ],
    'a tie goes to the defender, and so does an empty seat': [
      () => countPoints({ attackers: team(5, 7, 9), defenders: team(5, 6) }),
      { atk_point: 2, def_point: 5 },
    ],
  },
  matches: {
    "a round's last second belongs to it": [
      () => [at(12, 30), at(12, 30) + 1].map((now) => currentRoundEnd(matchHours, now)),
      [at(12, 30), -1],
    ],
    'the next round may be tomorrow': [
      () => [at(12, 31), at(20, 45)].map((now) => nextRoundStart(matchHours, now)),
      [at(20, 0), at(36, 0)],
    ],
  },
  social: {
    'stakes in a friend': [
      () =>
        [StakeKind.Normal, StakeKind.Special, StakeKind.Ignore].map((kind) =>
          stakeOf({ NormalInvestment: 10, NormalRate: 150, SpecialInvestment: 50, SpecialRate: 180 }, kind),
        ),
      [
        { gold: 10, rate: 150 },
        { gold: 50, rate: 180 },
        { gold: 0, rate: 0 },
      ],
    ],
    'prizes out of a pool of 1,005': [
      () =>
        prizesOf(1005, {
          FirstPool: 500,
          SecondPool: 300,
          ThirdPool: 100,
          FirstExtraGold: 50,
          SecondExtraGold: 20,
          ThirdExtraGold: 0,
        }),
      [552, 321, 100],
    ],
  },
  trade: {
    'a chip says its building and its part': [() => kindsOf(1207), { drawType: 12, chipType: 7 }],
    'speed falls with the load': [() => [0, 50, 100].map((load) => speedOf(boat(0), load)), [10, 8, 6]],
    'a voyage of 100 with half a load': [() => voyageSeconds(boat(0), 50, 100), 13],
    'freight is rounded for each unit': [() => 50 * unitFreight(boat(0.153), 400), 3100],
    'and once for the estimate': [() => estimatedFreight(boat(0.153), 50, 400), 3060],
  },
  islands: {
    'rings around the middle': [() => [ringOf(0, 0), ringOf(-3, 2), ringOf(1, -4)], [0, 3, 4]],
    'a level and its stars add up': [() => additionOf(2, { Addition: 30 }, { StarAddition: 5 }), 35],
    'for land, in whole blocks': [() => additionOf(4, { Addition: 200 }, { StarAddition: 100 }), 3],
    'protection gets dearer, up to the last row': [
      () => [0, 1, 2, 9].map((times) => protectionPrice(protection, times, { ProtectTimeCostRatio: 2 })),
      [100, 160, 200, 200],
    ],
    'a banquet is changed once for nothing': [
      () => [0, 1, 2].map((times) => banquetChangePrice(banquet, times)),
      [0, 30, 40],
    ],
  },
};

// Each entry's key fills the %s in the title. toEqual compares arrays and objects by content but
// numbers exactly, with no tolerance for floating-point remainders, so a formula that yields
// 2.6800000000000002 instead of 2.68 fails.
describe.each(Object.entries(figures))('%s', (_, table) => {
  test.each(Object.entries(table))('%s', (_name, [reckoned, byHand]) => expect(reckoned()).toEqual(byHand));
});
