import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { colours } from '../../ui/skins/look.ts';
import { StaffUtil } from '../model/StaffUtil.ts';
import type { StaffRow } from '../widgets/StaffTicks.ts';
import { StaffTickCard } from '../widgets/StaffTickCard.ts';
import { severanceOf } from './dismissal.ts';

/** With his severance pay, and a mark if a department's team counts on him. */
export class StaffFireItem extends StaffTickCard {
  protected override showEnd(staff: StaffRow): void {
    this.showFigure('FCommon_Silver_png', severanceOf([staff]).amount);
    const isInTeam = lumo.RobbedModule.isDepartmentNegoStaff(staff.staff_id);
    if (isInTeam) this.showRemark(text('staff.inTeam'), colours.unmet);
    else this.showRemark(StaffUtil.workplaceOf(staff) || lumo.StaffData.GetStaffTitle(staff.position), colours.soft);
  }
}
