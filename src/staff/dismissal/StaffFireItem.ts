import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { StaffListItem, type StaffRow } from '../widgets/StaffListItem.ts';
import { severanceOf } from './dismissal.ts';

/** With his severance pay, and a mark if a department's team counts on him. */
export class StaffFireItem extends StaffListItem {
  protected override showEnd(staff: StaffRow): void {
    this.showFigure('FCommon_Silver_png', severanceOf([staff]).amount);
    this.showRemark(lumo.RobbedModule.isDepartmentNegoStaff(staff.staff_id) ? 'staff.inTeam' : '', colours.unmet);
  }
}
