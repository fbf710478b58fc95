import type { BagItem } from '../../data/schema/messages.d.ts';
import { corner, type Player, refuse, type Row, stacksOf, table, takeStacks } from '../kit/index.ts';

type Use = (player: Player, item: Row<'Item'>, count: number) => void;

const uses = new Map<number, Use>();

/** Plots that permits have added to a company's limit, by the permit's id. */
export const landPermits = corner('land-permits', () => ({ used: {} as Record<number, number> }));

/** Says what using items of a `Type` from the bag does. They have left the bag by then. */
export function usable(type: number, use: Use): void {
  if (uses.has(type)) throw new Error(`There are two uses for items of type ${type}`);
  uses.set(type, use);
}

export const itemRow = (id: number): Row<'Item'> =>
  table('Item').find(({ Key }) => Key === id) ?? refuse('refused.items');

/** The stacks that a request means: those with its expiry, or all of the item when it names none. */
export function stacksNamed(player: Player, id: number, expiry?: number | null): BagItem[] {
  return stacksOf(player)
    .filter((stack) => stack.item_id === id && (!expiry || stack.expire_time === expiry))
    .map((stack) => ({ ...stack }))
    .sort((a, b) => a.expire_time - b.expire_time || b.is_clan - a.is_clan);
}

/** Takes so many from the stacks that a request means, or refuses. */
export function takeNamed(player: Player, id: number, expiry: number | null | undefined, count: number): void {
  if (!(count >= 1)) refuse('refused.items');
  let left = count;
  const taken = stacksNamed(player, id, expiry).map((stack) => {
    const number = Math.min(left, stack.number);
    left -= number;
    return { ...stack, number };
  });
  if (left > 0) refuse('refused.items');
  takeStacks(player, taken);
}

export function useFromBag(player: Player, id: number, expiry: number | null, count: number): void {
  const item = itemRow(id);
  const use = (item.IsBagUse ? uses.get(item.Type) : undefined) ?? refuse('refused.itemNoUse');
  if (count > 1 && !item.IsBatch) refuse('refused.itemOneByOne');
  takeNamed(player, id, expiry, count);
  use(player, item, count);
}
