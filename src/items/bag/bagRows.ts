import type { BagItem } from '../../../data/schema/messages.d.ts';
import { expires } from '../../core/lasting.ts';
import { ItemType } from '../../core/shared/itemTypes.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

const EXPIRES_IN = 730134;
const [MINUTE, HOUR, DAY] = [60, 3600, 86400];

/** All stacks of one item and one expiry. */
export interface BagRow extends BagItem {
  /** Not 0 for what can be used from the bag. */
  useType: number;
}

export const isChip = ({ item_id }: { item_id: number }): boolean => lumo.Config.Item[item_id]?.Type === ItemType.Chip;

/** The rows of the stacks that have not expired and have `word` in their name, in the order of the bag. */
export function bagRows(word: string): BagRow[] {
  const rows = new Map<string, BagRow>();
  for (const stack of lumo.BagData.liveStacks()) {
    if (!lumo.IconHelper.getItemName(stack.item_id).toLowerCase().includes(word.toLowerCase())) continue;
    const place = `${stack.item_id} ${stack.expire_time}`;
    const row = rows.get(place);
    if (row) row.number += stack.number;
    else rows.set(place, { ...stack, useType: Number(lumo.Config.Item[stack.item_id]?.IsBagUse ?? 0) });
  }
  return [...rows.values()];
}

/** How long a stack still lasts, in words; nothing for one that lasts for ever or is gone. */
export function timeLeftText(expiry: number | undefined): string {
  const left = expires(expiry) ? expiry - lumo.Utils.getServerTime() : 0;
  return left > 0 ? text(EXPIRES_IN) + lumo.TimeUtil.FormatTime5Up(left) : '';
}

/** Rows show only the largest unit of the time left, a begun one as whole: the seconds until that reads otherwise. */
export function secondsUntilChange(left: number): number {
  const unit = left <= MINUTE ? 1 : left <= HOUR ? MINUTE : left <= DAY ? HOUR : DAY;
  return (left % unit) + 1;
}
