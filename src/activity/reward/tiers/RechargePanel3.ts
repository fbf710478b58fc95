/*
 * Supplies the festival page with the tiers of the `CompanyGift` activity, while the base panel
 * draws them and asks for fresh details.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { RechargePanel, tiersOf } from './RechargePanel.ts';

/** Rewards for the briefcases that are opened. */
export class RechargePanel3 extends RechargePanel {
  override showType = ActivityTyps.CompanyGift;
  protected override content = 744402;

  override getItemRenderer() {
    return lumo.ActRechargeItem;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge3_Refresh;
  }

  override getListData(): FestivalTier[] {
    const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.CompanyGift);
    // `tiersOf` adds to each tier the sum of the conditions before it: 10, 20, 30 get 0, 10, 30.
    return record ? tiersOf(record.info, record.spend_sum, this.showType) : [];
  }
}
