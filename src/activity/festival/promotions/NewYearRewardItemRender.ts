/*
 * Draws one row of the New Year prizes and adds a coloured mark to the name of a valuable one.
 */
import { Config } from '../../../core/tables/Config.ts';
import { text } from '../../../core/words.ts';
import { PrizeRow } from '../../../items/prizes/PrizeRow.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';

const RARE = 731807;

export class NewYearRewardItemRender extends PrizeRow<ServerRewardEntry> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { itemId, itemType, itemCount } = this.data;
    this.show(itemType, itemId, itemCount);
    // An item without a row in the Briefcase table counts as not valuable.
    const isRare = Config.Briefcase[itemId]?.IsValuable === 1;
    if (isRare) this.lbl_name.text += `<color=#CE6C6C>${text(RARE)}</color>`;
  }
}
