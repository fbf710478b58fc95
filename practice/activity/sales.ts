// Events that change what things cost or bring in.
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import { MoneyTypeConfig } from '../../src/core/MoneyTypeConfig.ts';
import { discounted } from '../../src/staff/model/prices.ts';
import { type Goods, moneyOf, type Player } from '../kit/index.ts';
import { smugglingSetting } from '../smuggling/boat.ts';
import { setting } from './dailyHours.ts';
import { runs } from './timetable.ts';

const { StaffStarDiscount, StaffSkillDiscount, StaffLuckyDiscount } = ActivityTyps;
const { StockAddition, TradeAddition, ClanAreanAddition } = ActivityTyps;

/** Per mille of the price in gold. */
const RATES = { [StaffStarDiscount]: 800, [StaffSkillDiscount]: 700, [StaffLuckyDiscount]: 500 } as const;
/**
 * The order here is the order of the rows that staffDiscounts returns. A sale that is off drops
 * out, and the later ones move up.
 */
const DISCOUNTS = [StaffStarDiscount, StaffSkillDiscount, StaffLuckyDiscount] as const;

const sales = new Map([...DISCOUNTS, ActivityTyps.BlackTradeDiscount].map((type) => [type, runs(type)]));
const boosts = new Map([StockAddition, TradeAddition, ClanAreanAddition].map((type) => [type, runs(type)]));

export const staffDiscounts = (player: Player) =>
  DISCOUNTS.filter((type) => sales.get(type)!.isOn(player)).map((type) => ({ type, rate: RATES[type] }));

/** What training costs today. Only gold goes further. */
export function trainingPrice(player: Player, sale: keyof typeof ActivityTyps, money: number, amount: number): Goods {
  // When the sale is off, rate is undefined and still goes to discounted, which has to accept
  // that.
  const { rate } = staffDiscounts(player).find(({ type }) => type === ActivityTyps[sale]) ?? {};
  return moneyOf(money, money === MoneyTypeConfig.MTC_GOLD ? discounted(amount, rate) : amount);
}

export const smugglersPrice = (player: Player, coins: number): number =>
  sales.get(ActivityTyps.BlackTradeDiscount)!.isOn(player)
    ? discounted(coins, smugglingSetting('Activity_Discount'))
    : coins;

/** What a boost adds to an income. */
export function boostOf(player: Player, boost: keyof typeof ActivityTyps, income: number): number {
  // Returns only the extra, not the raised income. With a setting of 1500, an income of 250 gives
  // floor(250 * 500 / 1000) = 125 on top. A loss or a zero income gets nothing, so a boost can't
  // deepen a loss.
  if (!boosts.get(ActivityTyps[boost])?.isOn(player) || income <= 0) return 0;
  return Math.floor((income * (setting('Trade_Stock_ClanBattle_Income_Times') - 1000)) / 1000);
}
