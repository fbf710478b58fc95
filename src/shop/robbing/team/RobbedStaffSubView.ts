import { TeamPicker } from '../../../contest/team/TeamPicker.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { RobbedData } from '../RobbedData.ts';
import type { DepartmentTeamEditor } from './DepartmentTeamEditor.ts';
import { RobbedSelectStaffItem } from './RobbedSelectStaffItem.ts';

const TEXT = { noStaff: 308207, nobodyPasses: 307985 };

type Editor = Pick<DepartmentTeamEditor, 'm_iDepartmentID' | 'team' | 'ShowEditTeamSubView'>;

/** A department's staff who have no seat yet. */
export class RobbedStaffSubView extends TeamPicker {
  constructor(private readonly editor: Editor) {
    super();
    this.m_pListView.list.rowClass = RobbedSelectStaffItem;
  }

  /** Where the rows look the seat up. */
  protected get model(): { team_position_id: number } {
    return RobbedData;
  }

  private get staff(): StaffModel[] {
    return lumo.StaffData.getDepartmentStaff(this.editor.m_iDepartmentID).filter(Boolean);
  }

  override setPosition(seat: number): void {
    this.model.team_position_id = seat;
    super.setPosition(seat);
  }

  override onSortStaffList(): void {
    super.onSortStaffList();
    this.NoStaffLab.text = text(this.staff.length ? TEXT.nobodyPasses : TEXT.noStaff);
  }

  protected override candidates(): StaffModel[] {
    const seated = new Set(this.editor.team.map(({ staff_id }) => staff_id));
    return this.staff.filter(({ staff_id }) => !seated.has(staff_id)).map((staff) => staff.copyData());
  }

  override BackCallback(): void {
    this.editor.ShowEditTeamSubView();
  }
}
