import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { GPokerGroupRankReward } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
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
    this.refreshPanel();
    // Opened before the table has been seen, it has to ask itself.
    if (!PokerData.reward.length) lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.PokerGame]);
  }

  override mediator(): Mediator<unknown> {
    return new BaseMediator(this, 'PokerGameRankReward');
  }

  override regNotification(): string[] {
    return [lumo.ActivityCommand.PokerGame_Refresh];
  }

  override refreshPanel(): void {
    if (PokerData.record) this.setData(PokerData.reward.map((one) => ({ ...one })));
  }
}
