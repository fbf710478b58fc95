/*
 * Sells openings of a treasure chest, with one free single opening a day. Each opening draws a
 * weighted prize and writes it to a log shared by the whole world, which clients can request. A
 * player's prizes are then merged, given in one go and followed by lucky coins. Rivals draw as
 * well, but only to appear in the log.
 */
import { ActivityTyps } from '../../src/core/shared/activityTypes.ts';
import type { GResTreasureRewardInfo } from '../../data/schema/messages.d.ts';
import { giveLuckyCoins } from '../activity/drawsLuckyShop.ts';
import { runs } from '../activity/timetable.ts';
import {
  asRewards,
  daily,
  give,
  type Goods,
  MINUTE,
  MoneyEvent,
  moneyOf,
  on,
  pay,
  type Player,
  refuse,
  rivalsAct,
  seasonOf,
  settingIn,
  together,
} from '../kit/index.ts';

/**
 * One of item, car and money is set in each entry of the table. goodsIn relies on that: with
 * neither car nor item it reads money unchecked.
 */
interface ChestPrize {
  item?: { item_id: number; number: number; time: number };
  car?: { car_id: number; number: number; time: number };
  money?: { money_type: number; value: number };
  /** The heavier, the likelier. */
  weight: number;
}

const item = (item_id: number, number: number, weight: number): ChestPrize => {
  return { item: { item_id, number, time: 0 }, weight };
};

/**
 * The weights add up to 114, so the car comes up once in 114 openings on average.
 */
const chestPrizes: readonly ChestPrize[] = [
  { car: { car_id: 8, number: 1, time: 0 }, weight: 1 },
  item(9087, 1, 1),
  item(9072, 1, 2),
  item(9104, 2, 6),
  item(9053, 2, 14),
  item(9052, 2, 14),
  item(9064, 1, 16),
  item(9054, 3, 18),
  item(9055, 3, 18),
  { money: { money_type: 2, value: 500 }, weight: 12 },
  { money: { money_type: 1, value: 50000 }, weight: 12 },
];
/**
 * Larger orders are cheaper: 5 openings cost 95 instead of 100, and 10 cost 180 instead of 200.
 */
const OPTIONS = [
  { num: 1, gold: 20 },
  { num: 5, gold: 95 },
  { num: 10, gold: 180 },
];
/**
 * Matched to OPTIONS by position, so both lists must keep the same order and length.
 */
const COINS = ['Treasure_A_Laffey_Num', 'Treasure_B_Laffey_Num', 'Treasure_C_Laffey_Num'];
const LOG_LENGTH = 30;
const WHY = MoneyEvent.TreasuryChest;

const treasury = runs(ActivityTyps.Treasury, {
  details(player, tell) {
    const { start, end } = seasonOf(player);
    // Collects the prizes of one kind and drops the entries that lack it. The weights are not sent
    // along.
    const all = <Kind extends 'car' | 'item' | 'money'>(kind: Kind) =>
      chestPrizes.flatMap((prize) => (prize[kind] ? [prize[kind]] : []));
    tell('GResTreasureInfo', {
      start_date: start,
      end_date: end,
      free_times: openings(player).free,
      times: OPTIONS,
      car_list: all('car'),
      item_list: all('item'),
      money_list: all('money'),
    });
  },
});
const openings = daily('treasury', () => ({ free: 1 }));
/**
 * Called with the world instead of a player, so everyone shares one list.
 */
const log = treasury.progress(() => ({ wins: [] as GResTreasureRewardInfo[] }));

function goodsIn({ item: won, car, money }: ChestPrize): Goods {
  if (car) return { car: [{ id: car.car_id }] };
  return won ? { item: [{ id: won.item_id, num: won.number }] } : moneyOf(money!.money_type, money!.value);
}

/**
 * Draws and logs a prize but gives nothing; the caller has to hand it over. The request does so,
 * and the rivals' round drops the result.
 */
export function win(winner: Player): ChestPrize {
  const prize = winner.world.dice.pick(chestPrizes, ({ weight }) => weight);
  const { wins } = log(winner.world);
  // Kinds the prize lacks become null in the log entry instead of missing.
  const { car = null, item: won = null, money = null } = prize;
  wins.unshift({ rid: winner.role.rid, time: winner.seconds, name: winner.role.nick, car, item: won, money });
  // The newest win is in front, so cutting the end drops the oldest. Without the minimum, a short
  // list would be stretched to 30 with empty places.
  wins.length = Math.min(wins.length, LOG_LENGTH);
  return prize;
}

on('GReqTreasure', ({ num }, player) => {
  treasury.require(player);
  const place = OPTIONS.findIndex((option) => option.num === num);
  if (place < 0) refuse('refused.chestOption');
  const today = openings(player);
  // The free opening applies to a single one only; an order for 5 or 10 is paid in full and leaves
  // it untouched.
  if (num === 1 && today.free > 0) today.free--;
  else pay(player, { gold: OPTIONS[place].gold }, WHY);
  // All draws are logged one by one first, then merged into a single gift and a single answer.
  const goods = together(...Array.from({ length: num }, () => goodsIn(win(player))));
  give(player, goods, WHY);
  giveLuckyCoins(player, settingIn('System', COINS[place]));
  return { rewards: asRewards(goods) };
});

on('GReqTreasureRewardList', (_, _player, world) => ({ List: log(world).wins }));

rivalsAct('treasury', 2 * MINUTE, (rival) => void win(rival));
