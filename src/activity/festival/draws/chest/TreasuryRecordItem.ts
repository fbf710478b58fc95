/*
 * Writes one line of the treasury's log: who won, when and what, with the prize's icon.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResTreasureRewardInfo } from '../../../../net/messages.ts';
import { LuckyRollerLogItem } from '../../../rollerLog/LuckyRollerLogItem.ts';
import { entryOf } from './TreasuryPreviewPanel.ts';

export class TreasuryRecordItem extends LuckyRollerLogItem<GResTreasureRewardInfo> {
  protected override dataChanged(): void {
    if (!this.data) return;
    const { name, time, car, item, money } = this.data;
    this.showWin(name, time, undefined);
    // The first one present is shown, a car before an item before money.
    const prize = car ?? item ?? money;
    // A record without a prize keeps just the name and time.
    if (!prize) return;
    const { itemId, itemType, itemCount } = entryOf(prize);
    this.icon.visible = true;
    this.icon.setItemId(itemId, itemType);
    const prizeName = lumo.IconHelper.ActivityRewardName(itemType, itemId);
    this.RewardLabel.text = text('treasury.won', prizeName, lumo.Utils.ConvertNumberCommon(itemCount));
  }
}
