import type { GResRewards } from '../../data/schema/messages.d.ts';
import type { Player } from '../Player.ts';
import { type Fields, Refusal } from '../rule.ts';
import { addStacks, checkAmount, FOREVER, takeItem } from './bag.ts';
import { deed } from './deed.ts';
import { earn, MONEY, type Money, spend, type Why } from './purse.ts';

/** Tables write their lists either way. */
type Several<T> = readonly T[] | Readonly<Record<string, T>>;

/** A price or a reward as the tables write it. A feature may add a kind of its own here, and say how with `gives`. */
export interface Goods extends Partial<Record<Money, number>> {
  /** Some tables spell it so. */
  personal_cash?: number;
  /** `time` is how many seconds it lasts; without, for ever. */
  item?: Several<{ id: number; num: number; time?: number }>;
  /** One, where `num` is missing. */
  car?: Several<{ id: number; num?: number; etime?: number; time?: number }>;
}

/** A table's cell, where "#" or an empty one stands for nothing. */
export type GoodsCell = Goods | string | null | undefined;

/** Items in a price or reward: `{ silver: 60, ...items([9055, 2], [9052, 1]) }`. */
export const items = (...list: [id: number, num: number][]): Goods => ({
  item: list.map(([id, num]) => ({ id, num })),
});

const givers = new Map<string, (player: Player, what: never, why: Why) => void>();

/** Says how a kind of goods that neither purse nor bag holds is handed over: `gives('car', (player, cars) => …)`. */
export function gives<Kind extends Exclude<keyof Goods, Money | 'personal_cash' | 'item'>>(
  kind: Kind,
  giver: (player: Player, what: NonNullable<Goods[Kind]>, why: Why) => void,
): void {
  if (givers.has(kind)) throw new Error(`There are two ways to give ${kind}`);
  givers.set(kind, giver);
}

/** Hands it over, writes the money log and tells the client. Refuses when the bag has no room. */
export function give(player: Player, goods: GoodsCell, why: Why): void {
  const { money, items, others } = sorted(goods);
  const stacks = items.map(({ id, num, time }) => {
    return { item_id: id, number: num, expire_time: time ? player.seconds + time : FOREVER, is_clan: 0 };
  });
  if (stacks.length) addStacks(player, stacks);
  for (const [kind, amount] of money) earn(player, kind, amount, why);
  for (const [kind, what] of others) {
    const giver = givers.get(kind);
    if (!giver) throw new Error(`Nobody has said how to give ${kind}`);
    giver(player, what as never, why);
  }
}

/** Takes it, writes the money log and tells the client. Refuses, naming what is lacking. */
export function pay(player: Player, price: GoodsCell, why: Why): void {
  const { money, items, others } = sorted(price);
  if (others.length) throw new Error(`Nobody can pay with ${others[0][0]}`);
  for (const [kind, amount] of money) spend(player, kind, amount, why);
  for (const { id, num } of items) takeItem(player, id, num);
}

/** Does all of `work` and says true, or, if it refuses, nothing of it: `if (!tried(() => give(…))) sendMail(…)`. */
export function tried(work: () => void): boolean {
  try {
    deed(work);
    return true;
  } catch (error) {
    if (error instanceof Refusal) return false;
    throw error;
  }
}

/** An amount of the money that a table or a request names by its number. */
export function moneyOf(type: number, amount: number): Goods {
  const kind = (Object.keys(MONEY) as Money[]).find((one) => MONEY[one].type === type);
  if (!kind) throw new Error(`There is no money ${type}`);
  return { [kind]: amount };
}

/** So many times that. */
export function times(count: number, goods: GoodsCell): Goods {
  const { money, items, others } = sorted(goods);
  const each = [...money, ...others].map(([kind, what]) => [
    kind,
    typeof what === 'number' ? what * count : Array.from({ length: count }, () => Object.values(what as object)).flat(),
  ]);
  return together({ ...Object.fromEntries(each), item: items.map((one) => ({ ...one, num: one.num * count })) });
}

/** All of them as one. */
export function together(...all: GoodsCell[]): Goods {
  const sum: Record<string, unknown> = {};
  const item: { id: number; num: number; time?: number }[] = [];
  for (const { money, items, others } of all.map(sorted)) {
    for (const [kind, what] of [...money, ...others]) {
      if (typeof what === 'number') sum[kind] = Number(sum[kind] ?? 0) + what;
      else sum[kind] = [...((sum[kind] ?? []) as unknown[]), ...Object.values(what as object)];
    }
    for (const one of items) {
      const same = item.find(({ id, time }) => id === one.id && time === one.time);
      if (same) same.num += one.num;
      else item.push({ ...one });
    }
  }
  return item.length ? { ...sum, item } : sum;
}

/** As the messages tell of a reward. */
export function asRewards(goods: GoodsCell) {
  const { item = [], car = [], ...sum } = together(goods);
  const money: Partial<Record<(typeof MONEY)[Money]['field'], number>> = {};
  for (const [kind, amount] of sorted(sum).money) money[MONEY[kind].field] = amount;
  return {
    cars: Object.values(car).map(({ id, num, etime, time }) => ({
      car_id: id,
      number: num ?? 1,
      time: etime ?? time ?? 0,
    })),
    items: Object.values(item).map(({ id, num, time }) => ({ item_id: id, number: num, time: time ?? 0 })),
    money,
  } satisfies Fields<GResRewards>;
}

function sorted(cell: GoodsCell) {
  if (typeof cell === 'string' && cell !== '#' && cell !== '') throw new Error(`${cell} is neither price nor reward`);
  const { item = [], ...rest }: Goods = typeof cell === 'string' ? {} : (cell ?? {});
  const money: [Money, number][] = [];
  const others: [string, unknown][] = [];
  for (const [key, what] of Object.entries(rest) as [string, unknown][]) {
    const kind = key === 'personal_cash' ? 'personalCash' : key;
    if (Object.hasOwn(MONEY, kind)) money.push([kind as Money, checkAmount(what as number)]);
    else if (what && (typeof what !== 'object' || Object.keys(what).length)) others.push([kind, what]);
  }
  const items = Object.values(item).filter(({ id, num }) => id > 0 && checkAmount(num));
  return { money, items, others };
}
