/*
 * Lists the staff of the chosen shop, weakest first, and sends the selected ones back to being
 * idle.
 */
import { lumo } from '../../../../lumo.ts';
import type { StaffModel } from '../../../../staff/model/StaffModel.ts';
import { StaffAdjustOut } from '../../../../staff/moving/StaffAdjustOut.ts';
import type { StripShop } from '../../../../staff/moving/StaffShopStrip.ts';

/** Takes entrants out of a shop. Its managers stay. */
export class BcStaffAdjustOut extends StaffAdjustOut {
  override onCreate(): void {
    super.onCreate();
    this.m_pRightView.visible = false;
  }

  /** By their ids where they are equally good. */
  protected override records(): StaffModel[] {
    const staff = this.shop ? lumo.ActivityBcData.GetBuildStaffList(this.shop.building_id) : [];
    // Sorts a copy, so the list from ActivityBcData keeps its order. Scores 3, 5, 3 with ids 9, 1,
    // 4 come out as ids 4, 9, 1.
    return staff.toSorted((a, b) => a.score - b.score || a.staff_id - b.staff_id);
  }

  protected override send(staff: StaffModel[], { building_id }: StripShop): void {
    const { ActivityBcModule, StaffSeating } = lumo;
    const ids = staff.map(({ staff_id }) => staff_id);
    ActivityBcModule.GReqBcStaffAdjustOut(building_id, ids, () => StaffSeating.move(staff, lumo.StaffPost.IDLE)).for(
      this,
      {
        // A failed request ticks the same people again.
        failed: () => (this.ticks = new Set(ids)),
      },
    );
  }
}
