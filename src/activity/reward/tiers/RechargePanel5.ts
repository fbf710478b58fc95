/*
 * Supplies the festival page with the research tiers; the base panel draws them, and keeps `land`
 * visible where the skin has it.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import type { FestivalTier } from './ActRechargeItem.ts';
import { RechargePanel, tiersOf } from './RechargePanel.ts';

/** Rewards for research. */
export class RechargePanel5 extends RechargePanel {
  override showType = ActivityTyps.TotalChipResearch;
  protected override content = 722402;

  override getItemRenderer() {
    return lumo.ActRechargeItem4;
  }

  protected override refreshName() {
    return lumo.ActivityCommand.Recharge5_Refresh;
  }

  override getListData(): FestivalTier[] {
    const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.TotalChipResearch);
    // The tiers come from `infos` and the progress from `total`. Until a record is there, the page
    // has no rows.
    return record ? tiersOf(record.infos, record.total, this.showType) : [];
  }
}
