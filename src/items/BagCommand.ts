import { FeatureCommand } from '../core/FeatureCommand.ts';
import { sayMissing } from '../core/unbuilt.ts';
import { note } from '../core/words.ts';
import type { UseRecord } from './BagData.ts';

/** Opens the bag, the use of an item, the briefcases and the lists of what was won. */
export class BagCommand extends FeatureCommand {
  static readonly BAG = this.answers('bag', () => sayMissing());
  static readonly ITEM_USE = this.answers<UseRecord>('itemUse', sayMissing);
  static readonly OpenBriefcase = this.answers('OpenBriefcase', () => sayMissing());
  static readonly ShowRandomItemList = this.answers<unknown>('ShowRandomItemList', sayMissing);
  static readonly ShowRandomItemList_SmallView = this.answers<unknown>('ShowRandomItemList_SmallView', sayMissing);
  static readonly REFRESH_LIST = note('REFRESH_LIST');
}
