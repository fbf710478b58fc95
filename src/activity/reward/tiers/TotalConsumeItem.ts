/*
 * One row of the festival page for spent gold, built on the general recharge row. The page hands
 * it a finished state, and the row adds the progress, the rewards and the claim. A claim that
 * succeeds adds the condition to the shared record and announces the refresh, on which the page
 * works out all states anew.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { figure, notify, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';
import { asIcons } from '../free/entries.ts';
import { ActRechargeItem } from './ActRechargeItem.ts';
import { progressOf } from './progress.ts';
import type { ConsumeDataInfoWithState } from './TotalConsume.ts';

const TAKEN = 713152;

export class TotalConsumeItem extends ActRechargeItem<ConsumeDataInfoWithState> {
  protected override readonly colour: number = 0xc4489a;
  protected override words = { below: 713151, due: 713151, progress: 713102 };

  constructor() {
    super('TotalConsumeItemSkin');
  }

  /**
   * The page's state serves as an index here, so the order must stay short, due, taken.
   */
  override getCurState(): number {
    return [this.unreach, this.unreceived, this.received][this.data?.state ?? 0];
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.getTip.text = text(TAKEN);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // Rows get new data, so a reason left from an earlier tier has to go first.
    this.btn.whyNot = null;
    super.dataChanged();
    const { condition, spend_sum } = this.data;
    if (spend_sum < condition) this.btn.whyNot = text('tiers.spendMore', figure(condition - spend_sum));
  }

  override updateItems(): void {
    const rewards = lumo.ActivityData.ParseServerGResRewards(this.data?.rewards);
    lumo.ActivityReItem.fill(this.rewardGroup, asIcons(rewards));
  }

  protected override progress({ spend_sum, condition }: ConsumeDataInfoWithState): string {
    // Capped at the goal: 450 spent towards 300 reads 300/300.
    return rich(this.words.progress) + String(progressOf(Math.min(spend_sum, condition), condition));
  }

  protected override claim({ act_type, condition }: ConsumeDataInfoWithState): void {
    const answered = ({ isSuccess }: { isSuccess: boolean }): void => {
      if (!isSuccess) return;
      // Without this entry the page would go on showing the tier as due until the server's record
      // came.
      lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.TotalConsume)?.alreadyGetList.push(condition);
      notify(lumo.ActivityCommand.TotalConsume_Refresh);
    };
    request(ConfigProto.GReqGetConsumeReward, { condition }, noted(act_type, answered));
  }
}
