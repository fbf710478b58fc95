import { PropUseType } from '../core/shared/companyTypes.ts';
import { notify } from '../core/words.ts';
import { lumo } from '../lumo.ts';

/** Opens the bag's window for the first of these items that the player can use, and says whether there was one. */
export function useFromBag(items: readonly number[], getData = false): boolean {
  const stack = items.map((item) => lumo.BagData.usable(item)).find(Boolean);
  if (stack) notify(lumo.BagCommand.ITEM_USE, { ...stack, use_type: PropUseType.PUT_BAG, getData });
  return Boolean(stack);
}
