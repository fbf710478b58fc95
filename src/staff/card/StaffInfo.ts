import { lumo } from '../../lumo.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';
import type { StaffModel } from '../model/StaffModel.ts';
import type { StaffInfoAttribute } from './StaffInfoAttribute.ts';
import type { StaffInfoSub } from './StaffInfoSub.ts';

/** One member's card. It closes when he is gone. */
export class StaffInfo extends BasePanel<{ staff_id: number }> {
  declare m_pStaffInfoAttribute: StaffInfoAttribute;
  declare m_pStaffInfoSub: StaffInfoSub;

  constructor(staff: { staff_id: number }) {
    super(staff);
    this.initApp('staff/staffInfo/StaffInfoSkin');
  }

  get info(): StaffModel | null {
    return this.m_pStaffInfoSub.info;
  }

  set info(staff: StaffModel | null) {
    this.m_pStaffInfoAttribute.info = this.m_pStaffInfoSub.info = staff;
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.StaffCommand.RefreshStaffInfo, () => this.onrefresh());
    this.onrefresh();
  }

  override onrefresh(): void {
    const staff = this.findRecord(this.viewData.staff_id);
    if (!staff) {
      // Not at once: the popup may be in the middle of opening, or of coming back into view.
      this.later(this.close);
      return;
    }
    this.remember(staff);
    this.info = staff;
    this.m_pStaffInfoAttribute.onrefresh();
    this.m_pStaffInfoSub.onrefresh();
  }

  protected remember({ staff_id }: StaffModel): void {
    lumo.StaffData.curStaffId = staff_id;
  }

  protected findRecord(staffId: number): StaffModel | undefined {
    return lumo.StaffData.m_pStaffList[staffId];
  }

  /** A card that is covered waits: it is refreshed when it comes back into view. */
  private close(): void {
    if (lumo.UpManager.CurrentPanel?.contains(this)) lumo.UpManager.history(false);
  }
}
