import { lumo } from '../../../../lumo.ts';
import type { RequestId } from '../../../../net/messages.ts';
import type { StaffModel } from '../../../../staff/model/StaffModel.ts';
import { StaffAdjustIn } from '../../../../staff/moving/StaffAdjustIn.ts';
import type { StripShop } from '../../../../staff/moving/StaffShopStrip.ts';
import { workplaceKind } from '../entrants.ts';

/** Moves idle entrants into a shop. All are alike, so there is nothing to sort or to filter. */
export class BcStaffAdjustIn extends StaffAdjustIn {
  override onCreate(): void {
    super.onCreate();
    this.m_pRightView.visible = false;
  }

  /** A game is over before anybody is missing. */
  protected override get keepsSpare(): boolean {
    return false;
  }

  protected override records(): StaffModel[] {
    return this.shop ? lumo.ActivityBcData.GetIdleStaffList() : [];
  }

  protected override get moveRequest(): RequestId {
    return lumo.ConfigProto.GReqBcStaffAdjustInList;
  }

  protected override send(staff: StaffModel[], shop: StripShop): void {
    const { ActivityBcModule, StaffSeating } = lumo;
    const { building_id } = shop;
    const ids = staff.map(({ staff_id }) => staff_id);
    const seat = () =>
      StaffSeating.move(staff, lumo.StaffPost.CLERK, { building_id, building_type: workplaceKind.shop });
    ActivityBcModule.GReqBcStaffAdjustIn(building_id, ids, seat).for(this, () => this.callStaffAdjust(shop));
  }
}
