import { renewed } from '../kit/corner.ts';
import { give, type Goods, midnight, MoneyEvent, pay, type Player, refuse, settingIn, times } from '../kit/index.ts';

/** The money log's rule for a value that is an item's id. */
const ITEM_NAME = 3;

const mondayOf = ({ seconds }: Player): number => midnight(seconds, -((new Date(seconds * 1000).getDay() + 6) % 7));

const week = renewed('mall-week', mondayOf, () => ({ bought: {} as Record<number, number> }));

/** By item, for the goods with a weekly limit. */
export const boughtThisWeek = (player: Player): Record<number, number> => week(player).bought;

export function checkCount(count: number): void {
  const most = settingIn('System', 'Mall_Purchase_Max_Number');
  if (!(count >= 1 && count <= most)) refuse('refused.mallCount', most);
}

export function sell(player: Player, id: number, count: number, unitPrice: Goods): void {
  pay(player, times(count, unitPrice), [MoneyEvent.BuyItem, ITEM_NAME, id]);
  give(player, { item: [{ id, num: count }] }, MoneyEvent.BuyItem);
}
