/*
 * Supplies the festival page with the tiers of the daily recharge: which record to read, which row
 * to draw and which notification to hear. The base panel does the drawing.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { RechargePanel, tiersOf } from './RechargePanel.ts';

/** Rewards for what is recharged in one day. */
export class RechargePanel2 extends RechargePanel {
  override showType = ActivityTyps.EveryRecharge;
  /**
   * Being false, it hides the road's `land` image if the skin has one.
   */
  protected override readonly countsDeeds = false;
  protected override content = 744302;

  override getItemRenderer() {
    return lumo.ActRechargeItem2;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge2_Refresh;
  }

  override getListData(): FestivalTier[] {
    const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.EveryRecharge);
    // This record names its running total `spend_num`; without a record the list is empty.
    return record ? tiersOf(record.info, record.spend_num, this.showType) : [];
  }
}
