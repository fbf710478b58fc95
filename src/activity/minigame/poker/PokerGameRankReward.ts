/*
 * Lists what each range of places wins, read from PokerData and not from the ranking. Opening
 * draws the table if it is there and requests the activity's details if it is empty.
 * PokerGame_Refresh is the notification it registers for, and refreshPanel redraws from PokerData
 * without asking again.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { Component } from '../../../engine/kit/Component.ts';
import type { Mediator } from '../../../engine/notify.ts';
import { lumo } from '../../../lumo.ts';
import type { GPokerGroupRankReward } from '../../../net/messages.ts';
import { RankBase } from '../../../social/rank/RankBase.ts';
import { BaseMediator } from '../../../ui/panel/BaseMediator.ts';
import { PokerData } from './PokerData.ts';
import { PokerGameRankRewardItem } from './PokerGameRankRewardItem.ts';

const NO_REWARDS = 732802;

/** What each place of the ranking wins in the end. */
export class PokerGameRankReward extends RankBase<GPokerGroupRankReward & { rid?: number; rank?: number }> {
  override onCreate(): void {
    super.onCreate();
    this.initRank(text(NO_REWARDS), PokerGameRankRewardItem, false);
    this.setRichVisible(false);
    this.refreshTime_label.visible = false;
    const host = this.headGroup.addChild(new Component());
    host.left = host.right = 0;
    host.skin = lumo.PokerPrizesHostSkin;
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
    // While record is null nothing has been told yet, so no list is set at all. The rows are
    // shallow copies: a rid or rank written to one does not end up in PokerData.reward.
    if (PokerData.record) this.setData(PokerData.reward.map((one) => ({ ...one })));
  }
}
