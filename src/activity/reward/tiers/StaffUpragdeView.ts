/*
 * Fills the shared recharge panel with the tiers for trained staff, under its own row class, text
 * and refresh event.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffTier } from './ActStaffUpgradeItem.ts';
import { RechargePanel } from './RechargePanel.ts';

/** Rewards for staff who are trained to a level. */
export class StaffUpragdeView extends RechargePanel {
  override showType = ActivityTyps.StaffUpgrade;
  protected override content = 722602;

  override getItemRenderer() {
    return lumo.ActStaffUpgradeItem;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge7_Refresh;
  }

  override getListData(): StaffTier[] {
    const tiers = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.StaffUpgrade)?.info ?? [];
    // Each tier is copied, so the stored ones keep their fields and order; finish goes in as
    // spend_sum, the name under which rows read progress.
    return tiers
      .map((tier) => ({ ...tier, spend_sum: tier.finish, act_type: this.showType }))
      .sort((a, b) => a.level - b.level);
  }
}
