/*
 * Draws a candidate and, on a tap, asks the server to give him the seat whose number is in
 * ClanData.team_position_id. If the member who holds that seat has cards, a dialog first asks what
 * becomes of them. The notice 'se' then closes the picker.
 */
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { TeamSeatRow } from '../../../contest/team/TeamSeatRow.ts';

const TEXT = { score: 508505, moveCards: 741791, move: 741792, putAway: 741793 };
const BEFORE_FIRST_SEAT = 600000;

/** The position code of a seat of the hotel team. */
export const hotelPost = (slot: number): number => BEFORE_FIRST_SEAT + slot;

/** A candidate for a seat of the hotel team. */
export class DubaiHotelSelectStaffItem2 extends TeamSeatRow<StaffModel> {
  protected override dataChanged(): void {
    if (this.data) this.showStaff(this.data, lumo.StaffData.GetStaffScore(this.data.staff_id), 0, TEXT.score);
  }

  protected override onClick(): void {
    const [candidate, slot] = [this.data, lumo.ClanData.team_position_id];
    // Slots count from 1, so 0 can stand for no seat chosen.
    if (!candidate || !slot) return;
    const appoint = (movesCards: boolean): void => {
      // Slot 3 is sent as 600003, and the choice about the cards as 1 or 0.
      lumo.IslandsModel.GReqStaffSetPosition(candidate.staff_id, hotelPost(slot), 0, Number(movesCards));
      lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.negotiation);
      // The picker closes as soon as the request is sent, without waiting for the answer.
      notify(lumo.IslandsCommand.DubaiHotelTeamEditView_Refresh, 'se');
    };
    // A vacant seat or an empty card list leaves nothing to move, so the question is skipped.
    if (!lumo.ClanUtil.EditTeamTempData?.card_list.length) return appoint(false);
    lumo.UpManager.dialog2(text(TEXT.moveCards), appoint, '', text(TEXT.move), text(TEXT.putAway));
  }
}
