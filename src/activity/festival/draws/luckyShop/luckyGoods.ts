import { MoneyTypeConfig } from '../../../../core/MoneyTypeConfig.ts';
import { lumo } from '../../../../lumo.ts';
import type { Price } from '../../../../ui/pieces/Cost.tsx';

export const luckyCoin = 'FActivity_Lucky_Coin_png';

/** How many stand side by side on a shelf. */
export const PLACES = 4;

/** One of the goods, by its number in the table of the lucky store or of the exchange; 0 is a free place. */
export interface LuckyEntry {
  id: number;
  /** 1 once it is bought. */
  state: number;
  isExchange?: boolean;
}

interface TableCost {
  cash?: number;
  silver?: number;
  gold?: number;
}

export interface MoneyPrice {
  money: number;
  amount: number;
}

/** The first kind of money that a table's cell names; what names none is free. */
export function priceIn(cell: TableCost): MoneyPrice {
  const { MTC_CASH, MTC_SILVER, MTC_GOLD } = MoneyTypeConfig;
  if (cell.cash) return { money: MTC_CASH, amount: cell.cash };
  if (cell.silver) return { money: MTC_SILVER, amount: cell.silver };
  return { money: MTC_GOLD, amount: cell.gold ?? 0 };
}

/** What one of the goods is, its grade and its price; nothing for one that the tables do not know. */
export function luckyGoods({ id, isExchange }: LuckyEntry) {
  const { Config, ActivityData } = lumo;
  const [sold, exchanged] = isExchange
    ? [undefined, Config.LuckyStoreExchange[id]]
    : [Config.LuckyStore[id], undefined];
  const row = sold ?? exchanged;
  const [prize] = row ? ActivityData.ParseConfigReward(row.Goods) : [];
  if (!prize) return undefined;
  const price: Price = sold ? priceIn(sold.Cost) : { icon: luckyCoin, amount: exchanged.NeedLuckyCoin };
  return { prize, price, grade: sold?.Degree ?? 2 };
}
