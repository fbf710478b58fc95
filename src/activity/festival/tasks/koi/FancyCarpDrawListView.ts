/*
 * A popup for one prize: its head is filled at once from the prize it is opened with, while the
 * winners are asked for and come later as news. Until then the list has no items from here.
 */
import { text } from '../../../../core/words.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiPrize, KoiWinnerDetail } from '../../../../net/messages.ts';
import { BasePanel } from '../../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../../ui/pieces/ListBox.tsx';
import { showHomeMenu } from '../shared/homeMenu.ts';

const TEXT = { winners: 734463, joined: 734462 };

/** All who have won one koi prize; who spent most blessings comes first. */
export class FancyCarpDrawListView extends BasePanel<KoiPrize> {
  declare lblKoi: Label;
  declare lblWinners: Label;
  declare lblJoined: Label;
  declare koiRewards: Group;
  declare list: ListBox<KoiWinnerDetail>;

  constructor(prize: KoiPrize) {
    super(prize);
    this.initApp('activity/DoubleEleven/FancyCarpDrawRankSkin');
  }

  override onCreate(): void {
    super.onCreate();
    const { id, koi_name, reward_num, join_num, koi_reward } = this.viewData;
    this.lblKoi.text = koi_name ?? '';
    this.lblWinners.text = text(TEXT.winners, reward_num);
    this.lblJoined.text = text(TEXT.joined, join_num);
    lumo.ActivityReItem.fill(this.koiRewards, lumo.ActivityData.parseReward(koi_reward));
    lumo.ActivityReItem.explainIn(this, this.koiRewards);
    this.hear(lumo.ActivityCommand.FancyCarpDrawListView_Refresh, ({ winners }) => {
      // `toSorted` leaves the message as it came and keeps the order of equals: 120, 300, 120
      // becomes 300, 120, 120. The rows take their rank from this order.
      this.list.items = winners.toSorted((a, b) => b.consume_blessing - a.consume_blessing);
    });
    this.list.onItemTap((winner, _place, row) => showHomeMenu(row, winner));
    // Comes last, so that the listener above is in place when the answer arrives.
    lumo.DoubleElevenData.GReqKoiRewardWinners(id);
  }
}
