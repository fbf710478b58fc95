// Client and server reckon with the same functions, so neither would notice a wrong one. These figures were worked out
// by hand. Formulas with tests of their own stand beside them.
import { describe, expect, test } from 'vitest';
import { bonusGold, cardFits, discounted, loyaltyRate } from '../src/activity/reward/mall/prices.ts';
import { reachedGift } from '../src/activity/reward/offers/renewal/renewal.ts';
import { dividendOf, largestDividend, prestigeFor } from '../src/company/shares/holders.ts';
import { huntPrice, huntRebate } from '../src/core/shared/departments.ts';
import { expansionCards } from '../src/land/editor/costs.ts';
import { hurryPrice, shareOfValue } from '../src/land/forced/prices.ts';
import { isClosingBooks, pledgeValue } from '../src/market/bank/terms.ts';
import { bottomPrice, peakPrice } from '../src/market/stocks/prices.ts';
import { additionOf, banquetChangePrice, protectionPrice, ringOf } from '../src/secretary/islands/formulas.ts';
import { estimatedFreight, speedOf, unitFreight, voyageSeconds } from '../src/trade/voyage.ts';

type Figures = Record<string, [reckoned: () => unknown, byHand: unknown]>;

const rate = (Value1: number, Value2: number) => ({ Value1, Value2 });
const boat = (TransportCost: number) =>
  ({ NoGoodsSpeed: 10, AllGoodsSpeed: 6, Capacity: 100, TransportCost }) as Parameters<typeof speedOf>[0];
const goods = { Gold: 60, Gift: 6, FirstChargeTimes: 2 };
const tiers = [
  { Recharge: 100, RechargeGiftPercent: 50 },
  { Recharge: 500, RechargeGiftPercent: 100 },
];
const steps = [10, 20, 30].map((NeedRechargeMoney, n) => ({ GiftId: n + 1, NeedRechargeMoney }));
const banquet = (key: string) => (key === 'Social_Banquet_Change_Gold' ? 20 : 10);
const protection = [50, 80, 100].map((BasicCostGold, n) => ({ Times: n + 1, BasicCostGold }));
const at = (hours: number, minutes: number) => new Date(2026, 0, 5, hours, minutes).getTime() / 1000;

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
          ...{ perCell: 1000, coefficient: 1500, rate: rate(1, 100_000) },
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
    'half of what a shop has cost is lent': [
      () => pledgeValue({ ShopCostPerSquare: 1000 }, { ShopCostCoefficient: 1500 }, { SizeWidth: 2, SizeHeight: 3 }),
      4500,
    ],
    'the bank closes its books around midnight': [
      () => [at(23, 54), at(23, 55), at(0, 4), at(0, 5)].map(isClosingBooks),
      [false, true, true, false],
    ],
  },
  trade: {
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

describe.each(Object.entries(figures))('%s', (_, table) => {
  test.each(Object.entries(table))('%s', (_name, [reckoned, byHand]) => expect(reckoned()).toEqual(byHand));
});
