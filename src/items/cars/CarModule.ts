import { freshAtLogout } from '../../core/atLogout.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import type { GResCarOpen } from '../../net/messages.ts';
import { request } from '../../net/request.ts';

const TEXT = { luckyCarGone: 710134, bidPlaced: 722091 };

/** The car auction's requests. */
export class CarModule {
  /** The next answer opens the screen. */
  static first_open = false;
  /** The screen is wanted only if this car is on auction. */
  static luckCarId: number | null = null;

  private static readonly forgetWish = freshAtLogout(this);

  static GReqCarOpenData() {
    const answered = (sale: GResCarOpen): void => {
      if (this.first_open) {
        const isWanted = !this.luckCarId || this.luckCarId === sale.car_id;
        this.forgetWish();
        if (isWanted) notify(lumo.CarCommand.CAR_MAIN);
        else lumo.MessageTip.AddMessageError2Tag(TEXT.luckyCarGone);
      }
      notify(lumo.CarCommand.CAR_REFRESH, sale);
    };
    // Should the answer come after all, the player has turned to something else.
    const failed = (): void => this.forgetWish();
    return request(ConfigProto.GReqCarOpen, {}, { answered, failed });
  }

  static GReqCarBidData(add_money: number) {
    const answered = (): void => {
      this.GReqCarOpenData();
      lumo.MessageTip.AddMessageInfo2Tag(TEXT.bidPlaced);
      notify(lumo.CarCommand.CAR_REFRESH, false);
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.carAuctionTimes);
    };
    return request(ConfigProto.GReqCarBid, { add_money }, { answered, reads: () => this.GReqCarOpenData() });
  }

  /** The carport's free places. */
  static getRemainPackingNum(): number {
    const { RoleData, Config } = lumo;
    return (
      (Config.CarportLevel[RoleData.RoleDetail?.carport_level ?? 0]?.MaxPackingNum ?? 0) - RoleData.GetRoleCarNum()
    );
  }
}
