/*
 * Ties a score gift's panel to the coin roller: its record supplies the scores, and claiming sends
 * the gift's needed draws, not its index.
 */
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import { ScoreGiftPanel } from './ScoreGiftPanel.ts';

export class RollerRewardPanel extends ScoreGiftPanel {
  protected scores() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.CoinLuckyRoller);
  }

  protected claim(times: number): void {
    lumo.WheelData.GReqSpendWheelPointReward(times);
  }
}
