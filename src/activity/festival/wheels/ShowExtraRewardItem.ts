/*
 * Fills one row of a reward list from its entry: icon, name, amount and, for cars alone, a time.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { ItemIcon } from '../../../ui/icons/ItemIcon.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';

export class ShowExtraRewardItem extends ListItemRenderer<ServerRewardEntry> {
  declare m_itemIcon: ItemIcon;
  declare m_lblName: Label;
  declare m_lblNum: Label;
  declare m_lblTime: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/Treasury', 'ShowExtraRewardItemSkin');
  }

  protected override dataChanged(): void {
    // Without an entry nothing is cleared, so the parts keep what they last showed.
    if (!this.data) return;
    const { itemId, itemType, itemCount, etime } = this.data;
    const isCar = itemType === ActivityRewardType.Car;
    this.m_itemIcon.setItemId(itemId, itemType);
    this.m_lblName.text = lumo.IconHelper.ActivityRewardName(itemType, itemId);
    this.m_lblNum.text = `×${lumo.Utils.ConvertNumberCommon(itemCount)}`;
    // Set both ways, so a row that held a car hides the time again when given another kind. A car
    // without `etime` shows an empty label.
    this.m_lblTime.visible = isCar;
    this.m_lblTime.text = etime ?? '';
  }
}
