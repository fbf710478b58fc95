/*
 * One row of the page for spent gold: it tells how far the sum is towards the tier's limit and
 * claims the reward. A claim sends the tier's type, and its answer marks the tier in the shared
 * SpendGoldData and then announces Spend_Refresh, to which the page listens.
 */
import { figure, notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import { notedInList } from '../../data/noted.ts';
import { ActivityBaseItem } from '../../tiers/ActivityBaseItem.ts';
import { progressIn } from './progress.ts';

const TEXT = { progress: 710902, take: 710851 };

export class SpendGoldItem extends ActivityBaseItem {
  protected override readonly colour = 0xe0484e;
  override getCurrentValue(): number {
    return lumo.GoldTierData.SpendGoldData.spendSum ?? 0;
  }

  override getTipMsg(): string {
    return progressIn(TEXT.progress, this.getCurrentValue(), this.data?.limit ?? 0);
  }

  override getButtonTextForState0(): string {
    return text(TEXT.take);
  }

  override getButtonTextForState1(): string {
    return text(TEXT.take);
  }

  /** Gold is spent in many places, so the button leads nowhere before the tier is reached. */
  override setButtonState(state: number): void {
    // Cleared first, or the reason from an earlier state would stay on the button.
    this.getBtn.whyNot = null;
    super.setButtonState(state);
    if (state === 0)
      this.getBtn.whyNot = text('tiers.spendMore', figure((this.data?.limit ?? 0) - this.getCurrentValue()));
  }

  override sendMsgToServer(): void {
    const reward_type = this.data!.type;
    const answered = (): void => {
      // Looked up when the answer comes, so that the mark lands in the record that is current by
      // then.
      const { awardList } = lumo.GoldTierData.SpendGoldData;
      if (awardList) awardList[reward_type] = 1;
      notify(lumo.ActivityCommand.Spend_Refresh);
    };
    request(ConfigProto.GReqAccumulateSpendGoldReward, { reward_type }, notedInList(answered));
  }
}
