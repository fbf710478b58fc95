import type { GResMoney, GResRewards } from '../../../data/schema/messages.d.ts';
import { lasting } from '../../core/lasting.ts';
import { ServerMoneyType } from '../../core/MoneyTypeConfig.ts';
import { ActivityRewardType } from '../../core/shared/ActivityRewardType.ts';
import { lumo } from '../../lumo.ts';

const { Coin, Item, Car } = ActivityRewardType;

/** What `ParseServerGResRewards` makes. The id is that of an item, a car or a kind of money. */
export interface ServerRewardEntry {
  itemId: number;
  itemType: ActivityRewardType;
  itemCount: number;
  /** How long a car or an item lasts, in words. */
  etime?: string;
}

/** What `ParseConfigReward` makes. */
export interface TableRewardEntry {
  /** Missing for a key that names no money. */
  id: number | undefined;
  num: number;
  type: ActivityRewardType;
  /** Of a car, in seconds. */
  etime?: number;
}

/** What `parseReward` makes. */
export interface TypedRewardEntry {
  typeId: number;
  value: number;
  type: ActivityRewardType;
  etime?: string;
  /** Paid in the personal war, which has a coin of its own. */
  isWarPay?: boolean;
}

type Rewards = Partial<GResRewards> | null | undefined;
type Listed = Record<string, { id: number; num: number; etime?: number }>;

function amounts(money: Partial<GResMoney> | null | undefined, order: (keyof GResMoney)[]) {
  return order.map((field) => ({ kind: ServerMoneyType[field], amount: Number(money?.[field] ?? 0) }));
}

/** Rewards as lists of icons. The three shapes differ in names and order, and rows rely on both. */
export const rewardEntries = {
  ParseServerGResRewards(rewards: Rewards): ServerRewardEntry[] {
    const cars = (rewards?.cars ?? []).map(({ car_id, number, time }) => {
      return { itemId: car_id, itemType: Car, itemCount: number, etime: lasting(time) };
    });
    const items = (rewards?.items ?? [])
      .filter(({ item_id }) => item_id > 0)
      .map(({ item_id, number, time }) => ({
        itemId: item_id,
        itemType: Item,
        itemCount: number,
        etime: lasting(time),
      }));
    const money = amounts(rewards?.money, ['cash', 'silver', 'gold', 'binding_gold', 'personal_cash'])
      .filter(({ amount }) => amount !== 0)
      .map(({ kind, amount }) => ({ itemId: kind, itemType: Coin, itemCount: amount }));
    return [...cars, ...items, ...money];
  },

  /** `moneyKind` is for tables with money keys of their own. */
  ParseConfigReward(
    cell: unknown,
    moneyKind: (key: string) => number | undefined = lumo.Utils.getRewardMoneyType,
  ): TableRewardEntry[] {
    // A table writes "#" where there is nothing.
    if (!cell || typeof cell !== 'object') return [];
    return Object.entries(cell).flatMap(([key, value]: [string, unknown]): TableRewardEntry[] => {
      if (key !== 'car' && key !== 'item') return [{ id: moneyKind(key), num: Number(value), type: Coin }];
      return Object.values((value ?? {}) as Listed).map(({ id, num, etime }) =>
        key === 'car' ? { id, num, etime, type: Car } : { id, num, type: Item },
      );
    });
  },

  parseReward(rewards: Rewards): TypedRewardEntry[] {
    const items = (rewards?.items ?? []).map(({ item_id, number }) => ({ type: Item, typeId: item_id, value: number }));
    const cars = (rewards?.cars ?? []).map(({ car_id, time }) => {
      return { type: Car, typeId: car_id, etime: lasting(time), value: 1 };
    });
    const money = amounts(rewards?.money, ['silver', 'binding_gold', 'gold', 'personal_cash', 'cash'])
      .filter(({ amount }) => amount > 0)
      .map(({ kind, amount }) => ({ type: Coin, typeId: kind, value: amount }));
    return [...items, ...cars, ...money];
  },

  /** Picture and amount of the first kind of money that is there. */
  getItemData({ cash, silver, gold }: Partial<GResMoney>): { source: string; number: number } | undefined {
    if (cash) return { source: 'FCommon_Cash_png', number: cash };
    if (silver) return { source: 'FCommon_Silver_png', number: silver };
    return gold ? { source: 'FCommon_Gold_png', number: gold } : undefined;
  },
};
