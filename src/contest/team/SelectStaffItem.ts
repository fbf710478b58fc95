/*
 * Draws one card and turns a tap on it into the next step of filling a seat. The same row serves
 * two lists, and a `pos_id` in its data tells a seat from a candidate. Tapping a seat remembers
 * its member and opens the picker; tapping a candidate sends him to the slot that the picker
 * stored in ClanData.
 */
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StaffModel } from '../../staff/model/StaffModel.ts';
import { contestPost } from './contestPost.ts';
import { TeamSeatRow } from './TeamSeatRow.ts';

/** A seat of the contest team. A member's `score` is the server's. */
export type TeamSeat = { pos_id: number } & ((StaffModel & { edit_view: true }) | { edit_view?: false });

const TEXT = { moveCards: 741791, move: 741792, putAway: 741793 };

/** A seat of the contest team, or a candidate for one. */
export class SelectStaffItem extends TeamSeatRow<TeamSeat | StaffModel> {
  protected override dataChanged(): void {
    const entry = this.data;
    if (!entry) return;
    if (!('pos_id' in entry)) this.showStaff(entry, lumo.StaffData.GetStaffScore(entry.staff_id));
    else if (entry.edit_view) this.showStaff(entry, entry.score, entry.pos_id);
    else this.showVacancy(entry.pos_id);
  }

  protected override onAdd(): void {
    this.onClick();
  }

  protected override onClick(): void {
    const entry = this.data;
    if (!entry) return;
    if (!('pos_id' in entry)) return choose(entry);
    // An empty seat stores null, so a replacement that was left midway does not raise the question
    // about cards here.
    lumo.ClanUtil.EditTeamTempData = entry.edit_view ? entry : null;
    notify(lumo.ClanCommand.refresh_EditTeamSubView, entry.pos_id);
  }
}

/**
 * Nothing is sent without a slot. The dialog comes up when the member being replaced holds cards;
 * otherwise the candidate is seated at once, with 0 for the cards.
 */
function choose(candidate: StaffModel): void {
  const slot = lumo.ClanData.team_position_id;
  if (!slot) return;
  const seat = (movesCards: boolean): void => {
    lumo.ClanMudule.GReqStaffSetPosition(candidate.staff_id, contestPost(slot), 0, Number(movesCards));
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.negotiation);
    notify(lumo.ClanCommand.refresh_EditTeamSubView, 'se');
    lumo.ClanUtil.EditTeamTempData = null;
  };
  if (!lumo.ClanUtil.EditTeamTempData?.card_list.length) return seat(false);
  lumo.UpManager.dialog2(text(TEXT.moveCards), seat, '', text(TEXT.move), text(TEXT.putAway));
}
