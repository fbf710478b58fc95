/*
 * Fills the board from the scene's visitData; the building that other boards are given plays no
 * part, so the visit has to be known before setInfo runs.
 */
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { IBoardItem } from './IBoardItem.ts';

/** The greeting of the player whose town is being visited, over the company's building. */
export class VipDialogBordItem extends IBoardItem {
  declare roleHead: RoleHead;
  declare greetings: Label;
  declare nick: Label;

  constructor() {
    super();
    this.className = 'lumo.VipDialogBordItem';
    this.skinName = lumo.Utils.getAppSkin('role/VipVisitor', 'VipDialogSkin');
  }

  override setInfo(): void {
    const host = lumo.SceneData.visitData;
    // Without a host the parts keep what they showed.
    if (!host) return;
    // A gm gets the fixed admin head without a hanger.
    if (host.gm) this.roleHead.setHeadwithHanger('FRoleHead_Admin_png', 0);
    else this.roleHead.setHeadId(host.head, host.other_rid, host.head_url, host.hanger_id);
    this.greetings.text = host.greetings;
    this.nick.text = host.nick;
  }
}
