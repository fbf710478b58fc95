/*
 * Shows the limited gifts with their dates and rules above the list. It asks for the activity's
 * details when created, and redraws the list from `LimitTimeGiftData` whenever the refresh command
 * comes. Buying and claiming are left to the rows.
 */
import { text } from '../../../../core/words.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { GResLimitGiftInfo } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';

const TEXT = { time: 745551, content: 745552, rule: 745553 };

/** Gifts that are sold for a limited time, each so many times. */
export class LimitTimeGift extends BasePanel {
  declare m_listView: ListBox<GResLimitGiftInfo>;
  declare ActivityTimeText: Label;
  declare ActivityTime: Label;
  declare ActivityContentText: Label;
  declare ActivityContent: Label;

  constructor() {
    super();
    this.initApp('activity/LimitTimeGift/LimitTimeGiftSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { ActivityCommand, ActivityData, ActivityReItem, ActivityTyps, LimitTimeGiftData, Utils } = lumo;
    // The dates are read once, at creation; `onrefresh` touches the list alone.
    const { startTime, endTime } = LimitTimeGiftData;
    this.ActivityTimeText.text = text(TEXT.time);
    this.ActivityTime.text = Utils.dateSpan('yyyy.MM.dd hh:mm', startTime, endTime).join(' - ');
    this.ActivityContentText.text = text(TEXT.content);
    this.ActivityContent.text = text(TEXT.rule);
    // Has to come before the request below, or a quick answer could pass unheard. The direct call
    // at the end fills the list with what is already stored.
    this.hear(ActivityCommand.LimitTimeGift_Refresh, this.onrefresh);
    ActivityReItem.explainIn(this, this.m_listView);
    ActivityData.getActivityDetailedInfo([ActivityTyps.LimitTimeGift]);
    this.onrefresh();
  }

  override onrefresh(): void {
    this.m_listView.items = lumo.LimitTimeGiftData.data;
  }
}
