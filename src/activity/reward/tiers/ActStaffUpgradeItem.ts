/*
 * Fits the tier row to staff who were trained to a level: `spend_sum` is how many have reached it,
 * and `condition` how many are wanted. The base class still derives the state from these two.
 */
import { notify, rich } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { request } from '../../../net/request.ts';
import { noted } from '../../data/noted.ts';
import { ActRechargeItem, type FestivalTier } from './ActRechargeItem.ts';
import { progressOf, tinted } from './progress.ts';

export interface StaffTier extends FestivalTier {
  /** The level that so many of the staff are to reach. */
  level: number;
}

/** A tier of staff who were trained to a level. */
export class ActStaffUpgradeItem extends ActRechargeItem<StaffTier> {
  protected override readonly colour: number = 0x3a7fe0;
  protected override words = { below: 722604, due: 722605, progress: 722603 };

  protected override progress({ spend_sum, condition, level }: StaffTier): string {
    // The count stops at what is wanted, so 7 of 5 reads as 5 of 5. The level is tinted by the
    // same comparison, and so changes together with the count.
    const counted = progressOf(Math.min(spend_sum, condition), condition);
    return rich(this.words.progress, counted, tinted(spend_sum >= condition, level));
  }

  protected override goAhead(): void {
    notify(lumo.StaffCommand.STAFF_TRAIN_UP, { list: lumo.StaffData.everybody });
  }

  protected override claim({ type }: StaffTier): void {
    const answered = (): void => {
      // The briefcases share this updater, and the type picks the record. The mark must be set
      // before the refresh.
      lumo.ActivityComData.updateBriefcaseData(lumo.ActivityTyps.StaffUpgrade, type);
      notify(lumo.ActivityCommand.Recharge7_Refresh);
    };
    request(ConfigProto.GReqStaffUpgradeReward, { type }, noted(lumo.ActivityTyps.StaffUpgrade, answered));
  }
}
