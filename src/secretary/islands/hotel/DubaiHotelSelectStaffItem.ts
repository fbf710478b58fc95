/*
 * Draws a seat as filled or vacant, and on a tap leaves its member in ClanUtil.EditTeamTempData
 * before it sends the seat's number to DubaiHotelTeamSubView, which opens the picker for it.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { TeamSeat } from '../../../contest/team/SelectStaffItem.ts';
import { TeamSeatRow } from '../../../contest/team/TeamSeatRow.ts';

const SCORE = 726204;

/** A seat of the hotel team. */
export class DubaiHotelSelectStaffItem extends TeamSeatRow<TeamSeat> {
  protected override dataChanged(): void {
    const seat = this.data;
    if (seat?.edit_view) this.showStaff(seat, seat.score, seat.pos_id, SCORE);
    else if (seat) this.showVacancy(seat.pos_id);
  }

  protected override onAdd(): void {
    this.onClick();
  }

  protected override onClick(): void {
    const seat = this.data;
    if (!seat) return;
    // Set before the notice goes out, since the candidates' rows read it later; a vacant seat
    // clears what another seat left there.
    lumo.ClanUtil.EditTeamTempData = seat.edit_view ? seat : null;
    notify(lumo.IslandsCommand.DubaiHotelTeamEditView_Refresh, seat.pos_id);
  }
}
