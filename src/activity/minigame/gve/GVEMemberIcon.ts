/*
 * Fills one place of the team window with a member, or leaves it open for an invitation. What a
 * tap does depends on whether the place is taken and on who leads, both read from GVEData at that
 * moment.
 */
import { notify } from '../../../core/words.ts';
import { CrossWarIconItem } from '../../../crosswar/team/home/CrossWarIconItem.ts';
import { lumo } from '../../../lumo.ts';
import type { GveMember } from '../../../net/messages.ts';
import type { MenuEntry } from '../../../ui/menu/UIMenu.ts';
import { UIMenuType } from '../../../ui/menu/UIMenuType.ts';
import { GVEData } from './GVEData.ts';

const ONLY_LEADER_INVITES = 723777;

/** One of the five places of the player's team. */
export class GVEMemberIcon extends CrossWarIconItem<GveMember> {
  override updateInfo(): void {
    const { rid, nick, score, head_img } = this.data!;
    this.label_name.text = nick;
    this.label_score.text = lumo.Utils.ConvertNumberCommon(score);
    this.img_head.visible = rid === GVEData.TeamLeaderId;
    lumo.IconHelper.loadRoleHeadImage(this.img_role, head_img, rid);
  }

  override updateView(): void {
    this.img_add.visible = GVEData.isLeader();
  }

  override clickRole(): void {
    // An empty list means that there is no team to act on, so even the invitation is skipped.
    if (!GVEData.TeamMebmerList.length) return;
    if (!this.data) {
      if (GVEData.isLeader()) notify(lumo.GVECommand.GVESearch);
      else lumo.MessageTip.AddMessageInfo2Tag(ONLY_LEADER_INVITES);
      return;
    }
    const { rid } = this.data;
    // One's own icon has no menu. This also keeps the leader from being offered his own dismissal
    // below.
    if (rid === lumo.RoleData.RoleID) return;
    // The bracketed rid is the entry's list of arguments.
    const entries: MenuEntry[] = [[UIMenuType.OtherRoleInfo, [rid]]];
    if (GVEData.isLeader()) entries.push([UIMenuType.GVEFire, [rid]]);
    this.showMenu(entries);
  }
}
