/*
 * Lists a candidate with his score and, when he is chosen, asks for the seat that was tapped in
 * the editor. If the person who leaves that seat holds cards, the player first decides whether
 * they move along.
 */
import { TeamSeatRow } from '../../../contest/team/TeamSeatRow.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { RobbedData } from '../RobbedData.ts';
import { RobbedModule } from '../RobbedModule.ts';
import type { DepartmentSeat } from './DepartmentTeamEditor.ts';
import { RobbedStaffUtils } from './RobbedStaffUtils.ts';

const TEXT = { moveCards: 741791, move: 741792, putAway: 741793 };

/** A candidate for a seat of his department's team. */
export class RobbedSelectStaffItem extends TeamSeatRow<StaffModel> {
  protected override dataChanged(): void {
    if (this.data) this.showStaff(this.data, lumo.StaffData.GetStaffScore(this.data.staff_id, null, true));
  }

  protected override onClick(): void {
    this.takeSeat(RobbedData.team_position_id, RobbedStaffUtils);
  }

  /** The tapped seat is remembered until it is taken: after a refusal the next candidate is asked about its cards too. */
  protected takeSeat(seat: number, tapped: { EditTeamTempData: DepartmentSeat | null }): void {
    const { StaffData, UpManager } = lumo;
    if (!this.data) return;
    const { staff_id, position } = this.data;
    const department = StaffData.getType(position)[1];
    // Is 0 when the seat was empty, and then no cards can be in question.
    const replaced = tapped.EditTeamTempData?.staff_id ?? 0;
    const send = (movesCards: boolean): void => {
      const asked = RobbedModule.GReqDepartmentNegoSet(staff_id, department, seat, Number(movesCards), replaced);
      asked.for({}, () => {
        // By the time of the answer the player may have tapped another seat, whose memory must not
        // be wiped.
        if (tapped.EditTeamTempData?.pos_id === seat) tapped.EditTeamTempData = null;
      });
    };
    if (!StaffData.m_pStaffList[replaced]?.card_list.length) return send(false);
    // The player's choice goes straight into send, where moving becomes 1 and putting away 0.
    UpManager.dialog2(text(TEXT.moveCards), send, '', text(TEXT.move), text(TEXT.putAway));
  }
}
