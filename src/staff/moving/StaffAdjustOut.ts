import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { StaffFilterUtil, type StaffPreset } from '../model/StaffFilterUtil.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import { StaffSeating } from '../model/StaffSeating.ts';
import type { AdjustWish } from '../StaffCommand.ts';
import { StaffMoveView } from './StaffMoveView.ts';
import type { StripShop } from './StaffShopStrip.ts';

/** Takes keeper and clerks out of a shop. The keeper stands last. */
export class StaffAdjustOut extends StaffMoveView {
  constructor(wish?: AdjustWish) {
    super(wish);
    this.initApp('staff/staffAdjust/StaffAdjustOutSkin');
  }

  protected get preset(): StaffPreset {
    return StaffFilterUtil.filterData3;
  }

  protected override get ownShopId(): number | undefined {
    return super.ownShopId ?? lumo.StaffData.currShopData?.building_id;
  }

  /** A shop that has just been emptied stays, rather than give way to another under the finger. */
  protected offers({ building_id }: StripShop): boolean {
    const isKept = building_id === this.ownShopId || building_id === this.shop?.building_id;
    return isKept || lumo.StaffData.GetBuildStaffList(building_id, false).length > 0;
  }

  protected get whyEmpty(): string {
    return text(this.shop ? 'staff.move.shopEmpty' : 'staff.move.allEmpty');
  }

  protected records(): StaffModel[] {
    const staff = this.shop ? lumo.StaffData.GetBuildStaffList(this.shop.building_id, false) : [];
    return staff.toSorted((a, b) => b.position - a.position || a.score - b.score);
  }

  protected act(ticked: StaffModel[]): void {
    if (!this.shop) return;
    this.send(ticked, this.shop);
    // The player may be back at the shop before the answer.
    lumo.ShopData.needRefreshDetail = true;
    this.onrefresh();
  }

  /** Should it be refused, they are back and still ticked. */
  protected send(staff: StaffModel[], shop: StripShop): void {
    StaffSeating.moveOut(staff, shop).for(this, {
      failed: () => (this.ticks = new Set(staff.map(({ staff_id }) => staff_id))),
    });
  }
}
