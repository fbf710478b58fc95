import { atLogout } from '../../core/atLogout.ts';
import { DepartmentSign } from '../../core/shared/companyTypes.ts';
import { DepartmentType } from '../../core/shared/departments.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { TeamMember } from '../../shop/robbing/RobbedData.ts';
import { type DepartmentSeat, DepartmentTeamEditor } from '../../shop/robbing/team/DepartmentTeamEditor.ts';
import { RobbedSelectStaffItem } from '../../shop/robbing/team/RobbedSelectStaffItem.ts';
import { RobbedStaffItem } from '../../shop/robbing/team/RobbedStaffItem.ts';
import { RobbedStaffSubView } from '../../shop/robbing/team/RobbedStaffSubView.ts';

const OWNER = { department: DepartmentType.Development, sign: DepartmentSign.DEVELOPMENT_DEPARTMENT, title: 508576 };
const INVITATION = 508577;

/** The development department's team: the other departments' editor, on a model and on names of its own. */
export class DevelopmentStaffList extends DepartmentTeamEditor {
  constructor() {
    super(OWNER, 'development/DevelopmentTeamSkin');
    this.m_pListView.list.rowClass = DevelopmentStaffItem;
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.DevelopmentCommand.Refresh_DepartmentNegoInfo, this.refreshData);
    this.hear(lumo.DevelopmentCommand.DepartmentStaffView, this.showStaffView);
  }

  override get team(): TeamMember[] {
    return lumo.DevelopmentData.GetDevelopmentNegoTeam();
  }

  protected override makePicker(): DevelopmentStaffSubView {
    const picker = new DevelopmentStaffSubView(this);
    picker.m_pListView.list.rowClass = DevelopmentSelectStaffItem;
    return picker;
  }
}

export class DevelopmentStaffUtils {
  /** The seat that was tapped last, until somebody has taken it. */
  static EditTeamTempData: DepartmentSeat | null = null;

  static {
    atLogout(() => (this.EditTeamTempData = null));
  }
}

export class DevelopmentStaffItem extends RobbedStaffItem {
  protected override readonly invitation = INVITATION;

  protected override onStaffClick(seat: DepartmentSeat): void {
    DevelopmentStaffUtils.EditTeamTempData = seat;
    notify(lumo.DevelopmentCommand.DepartmentStaffView, seat.pos_id);
  }
}

export class DevelopmentStaffSubView extends RobbedStaffSubView {
  protected override get model(): { team_position_id: number } {
    return lumo.DevelopmentData;
  }
}

export class DevelopmentSelectStaffItem extends RobbedSelectStaffItem {
  protected override onClick(): void {
    this.takeSeat(lumo.DevelopmentData.team_position_id, DevelopmentStaffUtils);
  }
}
