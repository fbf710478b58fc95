import { lumo } from '../../../../lumo.ts';
import { StaffInfo } from '../../../../staff/card/StaffInfo.ts';
import type { StaffModel } from '../../../../staff/model/StaffModel.ts';

/** The card of one of the competition's staff, who are only looked at. */
export class BcStaffInfo extends StaffInfo {
  override onCreate(): void {
    super.onCreate();
    this.m_pStaffInfoAttribute.showBcType();
    this.m_pStaffInfoSub.showBcType();
  }

  protected override findRecord(staffId: number): StaffModel | undefined {
    return lumo.ActivityBcData.staffList[staffId];
  }

  /** Whom the player looked at last among his own staff stays. */
  protected override remember(): void {}
}
