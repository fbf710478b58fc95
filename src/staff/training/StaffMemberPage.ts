import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { StaffModel } from '../model/StaffModel.ts';

/** A page about one member. It follows the roster's record, and closes when he is gone. */
export abstract class StaffMemberPage<Data> extends BasePanel<Data> {
  protected abstract get staffId(): number;
  protected abstract show(staff: StaffModel): void;

  protected get staff(): StaffModel | undefined {
    return this.m_bIsClose ? undefined : lumo.StaffData.m_pStaffList[this.staffId];
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.StaffCommand.RefreshStaffInfo, () => this.onrefresh());
    this.onrefresh();
    lumo.ActivityData.GReqStaffDiscount(() => this.staff && this.show(this.staff));
  }

  override onrefresh(): void {
    if (this.staff) this.show(this.staff);
    // Not at once: the popup may be in the middle of opening, or of coming back into view.
    else this.later(() => lumo.UpManager.CurrentPanel?.contains(this) && lumo.UpManager.history(false));
  }
}
