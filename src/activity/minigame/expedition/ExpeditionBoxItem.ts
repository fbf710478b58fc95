import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { ActivityShareItem } from '../../awards/ActivityShareItem.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';

const WHITE = 0xffffff;
/** Without the room for a name. */
const ICON_ALONE = 144;

/** Something that a chest may hold. */
export class ExpeditionBoxItem extends ActivityShareItem {
  override setData(reward: ServerRewardEntry): void {
    super.setData(reward);
    this.item_time.visible = reward.itemType !== ActivityRewardType.Coin && Boolean(reward.etime);
    this.item_count.textColor = this.item_time.textColor = WHITE;
  }

  /** Without it only the icon shows, and tells nothing. */
  showInfo(isShown: boolean): void {
    this.item_time.visible = this.item_count.visible = this.m_name.visible = isShown;
    this.item_icon.touchEnabled = isShown;
    if (!isShown) this.height = ICON_ALONE;
  }
}
