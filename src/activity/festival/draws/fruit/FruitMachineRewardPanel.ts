import { lumo } from '../../../../lumo.ts';
import { ScoreGiftPanel } from '../../wheels/ScoreGiftPanel.ts';

const NO_ROOM = 744755;

export class FruitMachineRewardPanel extends ScoreGiftPanel {
  protected scores() {
    return lumo.FruitRollerData.FruitMachineInfo;
  }

  protected claim(times: number): void {
    const cars = (this.viewData?.cars ?? []).reduce((sum, { number }) => sum + number, 0);
    const hasRoom = cars <= lumo.CarModule.getRemainPackingNum();
    // The popup closes at once, and the player is told all the same.
    lumo.FruitRollerData.GReqFruitMachinePointReward(times).for({}, () => {
      if (!hasRoom) lumo.MessageTip.AddMessageInfo2Tag(NO_ROOM);
    });
  }
}
