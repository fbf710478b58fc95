/*
 * Lists past draws that had winners, one TicketRewardListItem for each. Opening or refreshing the
 * page puts out the lottery's red dot and asks CharityData for the records, which fill the box
 * when they come.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { LotteryDraw } from '../../net/messages.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../ui/pieces/ListBox.tsx';
import { CharityData } from './CharityData.ts';
import { TicketRewardListItem } from './TicketRewardListItem.ts';

/** The last draws, the newest and dearest first. */
export class TicketRewardView extends BasePanel {
  declare box: ListBox<LotteryDraw>;
  declare NoticeLabel: Label;

  constructor() {
    super();
    this.initApp('Charity/TicketRewardViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // Set before the refresh, so that the row class is known when the items arrive.
    this.box.rowClass = TicketRewardListItem;
    this.onrefresh();
  }

  /** There may have been a draw while the player stood at the counter. */
  override onrefresh(): void {
    lumo.RedPoint.putOut(lumo.RedPointType.Lottery);
    CharityData.getLotteryRecord().for(this, {
      shows: ({ records }) => {
        const won = records.filter(({ infos }) => infos.length);
        // Draws of the same time are ordered by kind, Super before Big before Little. The filter
        // above made a new array, so sorting leaves the received records in their order.
        this.box.items = won.sort((a, b) => b.time - a.time || b.lottery_type - a.lottery_type);
      },
    });
  }
}
