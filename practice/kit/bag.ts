import type { BagItem } from '../../data/schema/messages.d.ts';
import type { Player } from '../Player.ts';
import { refuse } from '../rule.ts';
import { settingIn } from '../tables.ts';
import { corner } from './corner.ts';
import { happened } from './happenings.ts';

/** The expiry of what never expires. */
export const FOREVER = 2 ** 31 - 1;
const BAG_IS_FULL = 27005;

declare module './happenings.ts' {
  interface Happenings {
    /** `change` is below 0 for items that left the bag. */
    item: { id: number; change: number };
  }
}

const bag = corner('bag', () => ({ stacks: [] as BagItem[] }));

/** What is in the bag and has not expired. */
export const stacksOf = (player: Player): readonly Readonly<BagItem>[] =>
  bag(player).stacks.filter((stack) => stack.expire_time > player.seconds);

export const itemCount = (player: Player, id: number): number =>
  stacksOf(player).reduce((sum, stack) => sum + (stack.item_id === id ? stack.number : 0), 0);

const isSameStack = (a: BagItem, b: BagItem): boolean => isSamePlace(a, b) && a.is_clan === b.is_clan;
/** Stacks that differ only in whether the clan may have them share a place in the bag. */
const isSamePlace = (a: BagItem, b: BagItem): boolean => a.item_id === b.item_id && a.expire_time === b.expire_time;

/** Puts exactly these stacks in, or refuses because the bag is full. */
export function addStacks(player: Player, list: readonly BagItem[]): void {
  const room = settingIn('System', 'Bag_Item_Max_Num');
  const stacks = (bag(player).stacks = [...stacksOf(player)] as BagItem[]);
  const places = (): number => new Set(stacks.map((stack) => `${stack.item_id} ${stack.expire_time}`)).size;
  move(player, 'GResAddItems', list, (added) => {
    if (!stacks.some((stack) => isSamePlace(stack, added)) && places() >= room) refuse(BAG_IS_FULL);
    const stack = stacks.find((one) => isSameStack(one, added));
    if (stack) stack.number += added.number;
    else stacks.push({ ...added });
  });
}

/** Takes from exactly these stacks, as a request that names its stack asks, or refuses. */
export function takeStacks(player: Player, list: readonly BagItem[]): void {
  const { stacks } = bag(player);
  move(player, 'GResSubItems', list, (taken) => {
    const stack = stacks.find((one) => isSameStack(one, taken));
    if (!stack || stack.number < taken.number || stack.expire_time <= player.seconds) refuse('refused.items');
    stack.number -= taken.number;
    if (!stack.number) stacks.splice(stacks.indexOf(stack), 1);
  });
}

/** Takes so many of an item, those that expire first. */
export function takeItem(player: Player, id: number, count: number): void {
  if (itemCount(player, id) < count) refuse('refused.items');
  const stacks = stacksOf(player).filter((stack) => stack.item_id === id);
  let left = count;
  const taken = stacks
    .sort((a, b) => a.expire_time - b.expire_time)
    .map((stack) => {
      const number = Math.min(left, stack.number);
      left -= number;
      return { ...stack, number };
    });
  takeStacks(player, taken);
}

/** The pushes go before the answer: whoever reads the bag at the answer finds it as it is. */
function move(
  player: Player,
  push: 'GResAddItems' | 'GResSubItems',
  stacks: readonly BagItem[],
  change: (stack: BagItem) => void,
): void {
  // Copies, as a caller may hand over the very stack that is about to change.
  const list = stacks.filter((stack) => checkAmount(stack.number)).map((stack) => ({ ...stack }));
  if (!list.length) return;
  list.forEach(change);
  player.pushFirst(push, { list });
  for (const { item_id, number } of list) {
    happened(player, 'item', { id: item_id, change: push === 'GResAddItems' ? number : -number });
  }
}

/** A negative price would be a gift, and a fraction cannot be sent. */
export function checkAmount(amount: number): number {
  if (!Number.isSafeInteger(amount) || amount < 0) throw new Error(`${amount} is no amount`);
  return amount;
}
