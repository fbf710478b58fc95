import { atLogout } from '../../../core/atLogout.ts';
import type { DepartmentSeat } from './DepartmentTeamEditor.ts';

export class RobbedStaffUtils {
  /** The seat that was tapped last, until somebody has taken it. */
  static EditTeamTempData: DepartmentSeat | null = null;

  static {
    atLogout(() => (this.EditTeamTempData = null));
  }
}
