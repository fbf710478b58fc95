import { text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GPokerGroupRankReward } from '../../../net/messages.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import type { Rich } from '../../../ui/pieces/Rich.ts';

const TEXT = { period: 745413, mine: 745404, unranked: 340206 };

/** When the islands are ranked, what the places win, and the player's own. */
export class RoyalRankRewardView extends BasePanel {
  declare label_period: Label;
  declare label_myRank: Rich;
  declare itemList: ListBox<GPokerGroupRankReward>;

  constructor(viewData?: unknown) {
    super(viewData);
    this.initApp('activity/RoyalRank/RoyalRankRewardSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.RoyalRankRewardView_Refresh, () => {
      // The prizes may come after the page has opened.
      if (!this.itemList.items.length) this.initView();
      this.onrefresh();
    });
    lumo.ActivityReItem.explainIn(this, this.itemList);
    this.initView();
    lumo.RoyalRankData.getRankList();
    this.onrefresh();
  }

  initView(): void {
    const { startTime, endTime, rewardData } = lumo.RoyalRankData;
    this.label_period.text = text(TEXT.period, ...lumo.Utils.dateSpan(text('rankings.moment'), startTime, endTime));
    this.itemList.items = [...rewardData];
  }

  override onrefresh(): void {
    const { myRank, isKnown } = lumo.RoyalRankData;
    // Until the ranking has come, nobody knows whether the player is in it.
    const unranked = isKnown ? text(TEXT.unranked) : '';
    this.label_myRank.text = `<color=#3ed5e3>${text(TEXT.mine)}</color>${myRank < 0 ? unranked : myRank}`;
  }
}
