import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { lumo } from '../../../lumo.ts';
import { ScoreGiftPanel } from './ScoreGiftPanel.ts';

const CARPORT_IS_FULL = 745342;

export class ItemWheelRewardPanel extends ScoreGiftPanel {
  protected scores() {
    return lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.ItemWheel);
  }

  /** The server decides about cars that find no place; the player is told why it may refuse. */
  protected claim(times: number): void {
    const cars = (this.viewData?.cars ?? []).reduce((sum, { number }) => sum + number, 0);
    lumo.ActivityData.GReqItemWheelPointReward(times);
    if (cars > 0 && lumo.RoleData.CheckCarPortFull(cars)) lumo.MessageTip.AddMessageInfo2Tag(CARPORT_IS_FULL);
  }
}
