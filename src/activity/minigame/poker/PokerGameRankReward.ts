import { text } from '../../../core/words.ts';
import type { GPokerGroupRankReward } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { PokerData } from './PokerData.ts';
import { PokerGameRankRewardItem } from './PokerGameRankRewardItem.ts';

const TEXT = { noRewards: 732802, paidByMail: 732882 };

/** What each place of the ranking wins in the end. */
export class PokerGameRankReward extends RankBase<GPokerGroupRankReward & { rid?: number; rank?: number }> {
  override onCreate(): void {
    super.onCreate();
    this.initRank(text(TEXT.noRewards), PokerGameRankRewardItem, false);
    this.setRichVisible(false);
    this.refreshTime_label.text = text(TEXT.paidByMail);
    this.setData(PokerData.reward.map((one) => ({ ...one })));
  }
}
