/*
 * Draws one member in the line-up editor and tells LineUpRow which texts and which list to work
 * with.
 */
import { notify } from '../../../core/words.ts';
import { LineUpRow } from '../../../crosswar/team/home/LineUpRow.ts';
import { lumo } from '../../../lumo.ts';
import type { GveMember } from '../../../net/messages.ts';
import { GVEData } from './GVEData.ts';

export class GVETeamEditItem extends LineUpRow<GveMember & { index: number }> {
  protected get captions(): { up: number; down: number } {
    return { up: 723631, down: 723632 };
  }

  protected get team(): unknown[] {
    // Has to be the array that GVETeamEdit shows; with a copy, a move would be missing from the
    // saved order.
    return GVEData.TeamMebmerList;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { head_img, rid, nick, score } = this.data;
    this.roleHead.setHeadId(head_img, rid);
    this.showMember(nick, score);
  }

  protected moved(): void {
    // Redraws the window after a move. Nothing is sent to the server here.
    notify(lumo.GVECommand.refresh_GVETeamEdit);
  }
}
