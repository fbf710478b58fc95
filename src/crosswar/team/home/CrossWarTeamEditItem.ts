/*
 * Fills a line-up row with a war member's head, name and strength, and reports each move so that
 * the edit panel redraws.
 */
import { notify } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { WarMember } from '../../../net/messages.ts';
import { LineUpRow } from './LineUpRow.ts';

export class CrossWarTeamEditItem extends LineUpRow<WarMember & { index: number }> {
  protected get captions(): { up: number; down: number } {
    return { up: 714502, down: 714503 };
  }

  protected get team(): unknown[] {
    // Must be the list itself and not a copy, because the base class swaps its entries in place.
    return lumo.CrossWarData.teamEditList;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { head, rid, head_url, nick, role_score } = this.data;
    this.roleHead.setHeadId(head, rid, head_url);
    this.showMember(nick, role_score);
  }

  protected moved(): void {
    notify(lumo.CrossWarCommand.TEAM_EDIT_REFRESH);
  }
}
