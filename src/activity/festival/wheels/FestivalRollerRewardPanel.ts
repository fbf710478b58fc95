/*
 * Ties the shared score gift panel to the festival wheel: scores reads that wheel's record, and
 * claim sends the chosen threshold to its own request.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import { ScoreGiftPanel } from './ScoreGiftPanel.ts';

export class FestivalRollerRewardPanel extends ScoreGiftPanel {
  protected override readonly place = 'parachute';

  protected scores() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.FestivalRoller);
  }

  protected claim(times: number): void {
    lumo.WheelData.GReqFestivalWheelPointReward(times);
  }
}
