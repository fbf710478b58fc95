/*
 * Answers the questions that the shared tier page asks: which tiers there are, their goal, state
 * and reward, and when they end. It all comes from one record in GoldTierData, which may still be
 * empty, so the answers fall back to 0 or an empty object. Spend_Refresh runs onrefresh, so what
 * arrives or is claimed later reaches an open page.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { TierReward } from '../../tiers/ActivityBaseItem.ts';
import { ActivityBaseView } from '../../tiers/ActivityBaseView.ts';

/** Rewards for the gold that was spent while the activity runs. */
export class SpendGold extends ActivityBaseView {
  override activityType = ActivityTyps.SpendGold;

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.ActivityCommand.Spend_Refresh, () => this.onrefresh());
  }

  /**
   * Read anew at each use, because the whole object can be replaced in GoldTierData.
   */
  private get record() {
    return lumo.GoldTierData.SpendGoldData;
  }

  /** As the list has it, until the tiers have come. */
  override getEndTime(): number {
    const listed = lumo.ActivityData.m_pActList.find(({ type }) => type === this.activityType);
    return this.record.endTime ?? listed?.end_date ?? 0;
  }

  override getBgImg(): string {
    return 'FActivity_SpendGold_bg_png';
  }

  override getHeadline(): string {
    return text('tiers.spendTitle');
  }

  override getItemRenderer() {
    return lumo.SpendGoldItem;
  }

  override getReached(): number {
    return this.record.spendSum ?? 0;
  }

  override getRewards(): object {
    return this.record.rewards ?? {};
  }

  override getReward(tier: string): TierReward {
    return this.transReward(this.record.rewards?.[Number(tier)]?.rewards);
  }

  /**
   * A tier without an entry counts as 0; a claim in SpendGoldItem writes 1.
   */
  override getState(tier: string): number {
    return this.record.awardList?.[Number(tier)] ?? 0;
  }

  override getAchieveValue(tier: string): number {
    return this.record.rewards?.[Number(tier)]?.condition ?? 0;
  }
}
