/*
 * A small tile for one winner, made by `FancyCarpDrawItem` and filled by a single call of `show`.
 */
import type { Label } from '../../../../engine/kit/Label.ts';
import type { AnySkin } from '../../../../engine/skin/skin.ts';
import { lumo } from '../../../../lumo.ts';
import type { KoiWinner } from '../../../../net/messages.ts';
import type { RoleHead } from '../../../../ui/icons/RoleHead.ts';
import { CComponent } from '../../../../ui/panel/CComponent.ts';

/** The small head of a winner, with server and name. */
export class FancyCarpDrawRoleItem extends CComponent {
  declare head: RoleHead;
  declare lblServer: Label;
  declare lblNick: Label;

  protected override usualSkin(): AnySkin {
    return lumo.FancyCarpDrawRoleItemSkin;
  }

  show({ head_id, head_url, hanger_id, rid, server_name, nick }: KoiWinner): void {
    // Head and labels are only declared in this class and come with the skin, so it must be taken
    // before they are filled.
    this.takeUsualSkin();
    this.head.role = { head: head_id, head_url, hanger_id, rid };
    this.lblServer.text = server_name ?? '';
    this.lblNick.text = nick ?? '';
  }
}
