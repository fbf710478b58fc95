/*
 * Draws one row for two lists, the crew's slots and the picker's candidates, and acts on a tap. A
 * tapped slot notes its sailor in BmUtils and asks for the picker. A tapped candidate is posted to
 * the slot kept in BlackMarketData, after a question about the cards if the sailor being replaced
 * has some.
 */
import { TeamSeatRow } from '../../../contest/team/TeamSeatRow.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { StaffModel } from '../../../staff/model/StaffModel.ts';
import { BlackMarketCommand } from '../BlackMarketCommand.ts';
import { BlackMarketData } from '../BlackMarketData.ts';
import { BlackMarketModel } from '../BlackMarketModel.ts';
import { BmUtils, crewPost } from './BmUtils.ts';

/** A slot of the crew. A sailor's `score` is the server's. */
export type CrewSlot = { pos_id: number } & ((StaffModel & { edit_view: true }) | { edit_view?: false });

const TEXT = { strength: 690703, moveCards: 741791, move: 741792, putAway: 741793 };

/** A slot of the crew, or a candidate for one. */
export class BmSelectSailorItem extends TeamSeatRow<CrewSlot | StaffModel> {
  protected override dataChanged(): void {
    const entry = this.data;
    if (!entry) return;
    // A candidate comes as a bare StaffModel, so the presence of pos_id is what marks a slot.
    if (!('pos_id' in entry)) this.showStaff(entry, lumo.StaffData.GetStaffScore(entry.staff_id));
    else if (entry.edit_view) this.showStaff(entry, entry.score, entry.pos_id, TEXT.strength);
    else this.showVacancy(entry.pos_id);
  }

  protected override onAdd(): void {
    this.onClick();
  }

  protected override onClick(): void {
    const entry = this.data;
    if (!entry) return;
    if (!('pos_id' in entry)) return signOn(entry);
    // An empty slot clears the note, so no question about cards follows.
    BmUtils.EditTeamTempData = entry.edit_view ? entry : null;
    notify(BlackMarketCommand.REFRESH_EDITSAILORTEAM, entry.pos_id);
  }
}

function signOn({ staff_id }: StaffModel): void {
  const post = crewPost(BlackMarketData.team_position_id);
  const comeAboard = (takesCards: boolean): void => {
    // The choice about the cards goes to the server as 1 or 0.
    BlackMarketModel.GReqStaffSetPosition(staff_id, post, Number(takesCards));
    lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.negotiation);
    notify(BlackMarketCommand.REFRESH_EDITSAILORTEAM, 'se');
  };
  if (!BmUtils.EditTeamTempData?.card_list.length) return comeAboard(false);
  lumo.UpManager.dialog2(text(TEXT.moveCards), comeAboard, '', text(TEXT.move), text(TEXT.putAway));
}
