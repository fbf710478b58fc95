import { lumo } from '../../../../lumo.ts';
import { ShowExtraRewardItem } from '../../wheels/ShowExtraRewardItem.ts';

/** What a prize is and how much of it, but not how long a car lasts. */
export class TreasuryPreviewItem extends ShowExtraRewardItem {
  protected override dataChanged(): void {
    super.dataChanged();
    if (!this.data) return;
    this.m_lblTime.visible = false;
    this.m_lblNum.text = lumo.Utils.ConvertNumberCommon2(this.data.itemCount);
  }
}
