/*
 * Ties the shared score gift panel to the item wheel. The carport warning follows right after the
 * claim is sent, without waiting for an answer.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import { warnOfFullCarport } from '../../awards/room.ts';
import { ScoreGiftPanel } from './ScoreGiftPanel.ts';

export class ItemWheelRewardPanel extends ScoreGiftPanel {
  protected override readonly place = 'claw';

  protected scores() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.ItemWheel);
  }

  protected claim(times: number): void {
    lumo.WheelData.GReqItemWheelPointReward(times);
    warnOfFullCarport(this.viewData?.cars);
  }
}
