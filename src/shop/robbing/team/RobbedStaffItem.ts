import { TeamSeatRow } from '../../../contest/team/TeamSeatRow.ts';
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { RobbedModule } from '../RobbedModule.ts';
import type { DepartmentSeat } from './DepartmentTeamEditor.ts';
import { RobbedStaffUtils } from './RobbedStaffUtils.ts';

const INVITATION = { relations: 508564, marketing: 508565 };

/** A seat of a department's team. */
export class RobbedStaffItem extends TeamSeatRow<DepartmentSeat> {
  protected readonly invitation = RobbedModule.isRobbedView ? INVITATION.relations : INVITATION.marketing;

  protected override dataChanged(): void {
    const seat = this.data;
    if (seat?.staff_id !== undefined) this.showStaff(seat, seat.capability, seat.pos_id);
    else if (seat) this.showVacancy(seat.pos_id, this.invitation);
  }

  protected override onAdd(): void {
    this.onClick();
  }

  protected override onClick(): void {
    if (this.data) this.onStaffClick(this.data);
  }

  protected onStaffClick(seat: DepartmentSeat): void {
    RobbedStaffUtils.EditTeamTempData = seat;
    notify(lumo.RobbedCommand.show_DepartmentStaffView, seat.pos_id);
  }
}
