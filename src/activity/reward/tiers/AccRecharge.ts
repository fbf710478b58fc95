/*
 * Feeds the tier view of its base class from the shared record in `GoldTierData.AccRechargeData`.
 * The record is looked up anew at each call, so a refresh shows what a row has noted since. The
 * tiers come from the record if it has any and otherwise from the configuration;
 * `isReadServerConfig` decides this for the list, the prizes and the thresholds alike, which keeps
 * the three in step.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { TierReward } from '../../tiers/ActivityBaseItem.ts';
import { ActivityBaseView } from '../../tiers/ActivityBaseView.ts';

/** Rewards for the gold that was recharged while the activity runs. */
export class AccRecharge extends ActivityBaseView {
  override activityType = ActivityTyps.AccumulateRecharge;

  override onCreate(): void {
    super.onCreate();
    // `AccRechargeItem` sends this after a claim is answered.
    this.hear(lumo.ActivityCommand.AccRecharge_Refresh, () => this.onrefresh());
  }

  private get record() {
    return lumo.GoldTierData.AccRechargeData;
  }

  override getEndTime(): number {
    return this.record.endTime ?? 0;
  }

  override getBgImg(): string {
    return 'FActivity_AccRechargeBg_png';
  }

  override getHeadline(): string {
    return text('tiers.totalTitle');
  }

  override getItemRenderer() {
    return lumo.AccRechargeItem;
  }

  override getReached(): number {
    return this.record.rechargeSum ?? 0;
  }

  override isReadServerConfig(): boolean {
    // An empty object counts as no tiers, just like a missing one.
    return Object.keys(this.record.rewards ?? {}).length > 0;
  }

  override getRewards(): object {
    return this.isReadServerConfig() ? this.record.rewards! : lumo.Config.NewServerAccumulateRecharge;
  }

  override getReward(tier: string): TierReward {
    // Rewards in the record have to be converted by `transReward`; those of the configuration are
    // used as they are.
    if (this.isReadServerConfig()) return this.transReward(this.record.rewards?.[Number(tier)]?.rewards);
    return (lumo.Config.NewServerAccumulateRecharge[Number(tier)]?.Reward ?? {}) as TierReward;
  }

  override getState(tier: string): number {
    // A tier that is missing from the list counts as 0. The row writes 1 there once it is claimed.
    return this.record.awardList?.[Number(tier)] ?? 0;
  }

  override getAchieveValue(tier: string): number {
    if (this.isReadServerConfig()) return this.record.rewards?.[Number(tier)]?.money ?? 0;
    return Number(lumo.Config.NewServerAccumulateRecharge[Number(tier)]?.AccumulateRecharge ?? 0);
  }
}
