import { DepartmentSign } from '../../../core/shared/companyTypes.ts';
import { DepartmentType } from '../../../core/shared/departments.ts';
import { lumo } from '../../../lumo.ts';
import type { TeamMember } from '../RobbedData.ts';
import { RobbedModule } from '../RobbedModule.ts';
import { DepartmentTeamEditor } from './DepartmentTeamEditor.ts';
import { RobbedStaffItem } from './RobbedStaffItem.ts';
import { RobbedStaffSubView } from './RobbedStaffSubView.ts';

const RELATIONS = { department: DepartmentType.Relations, sign: DepartmentSign.PUBLICK_DEPARTMENT, title: 508566 };
const MARKETING = { department: DepartmentType.Marketing, sign: DepartmentSign.MARKETING_DEPARTMENT, title: 508567 };

/** The team of the relations department (true) or of marketing (false). */
export class RobbedStaffList extends DepartmentTeamEditor {
  constructor(readonly m_iIsRobbedView: boolean) {
    super(m_iIsRobbedView ? RELATIONS : MARKETING, 'Robbed/RobbedStaffSkin');
    RobbedModule.isRobbedView = m_iIsRobbedView;
    this.m_pListView.list.rowClass = RobbedStaffItem;
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(lumo.RobbedCommand.refresh_DepartmentNegoInfo, this.refreshData);
    this.hear(lumo.RobbedCommand.show_DepartmentStaffView, this.showStaffView);
  }

  override onrefresh(): void {
    RobbedModule.isRobbedView = this.m_iIsRobbedView;
    super.onrefresh();
  }

  override get team(): TeamMember[] {
    return RobbedModule.getNegoStaffByDepartment(this.m_iDepartmentID);
  }

  protected override makePicker(): RobbedStaffSubView {
    return new RobbedStaffSubView(this);
  }
}
