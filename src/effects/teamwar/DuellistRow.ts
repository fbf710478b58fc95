import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import type { AnySkin } from '../../engine/skin/skin.ts';
import { lumo } from '../../lumo.ts';
import type { WarDuellist } from '../../net/messages.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { CComponent } from '../../ui/panel/CComponent.ts';

/** One member in the summary of a team battle. Its state is its side: "blue" or "red". */
export class DuellistRow extends CComponent {
  declare roleHead: RoleHead;
  declare label_lv: Label;
  declare label_name: Label;
  declare label_num: Label;
  /** Marks the one who took the pair. */
  declare group_mark: DisplayObject;

  protected override usualSkin(): AnySkin {
    return lumo.DuellistRowSkin;
  }

  show(role: WarDuellist, hasWon: boolean, showsLevel: boolean): void {
    this.roleHead.setHeadId(role.head, role.rid, role.head_url);
    this.label_lv.text = `Lv ${role.company_level}`;
    this.label_lv.visible = showsLevel && role.company_level != null;
    this.label_name.text = role.nick ?? '';
    this.label_num.text = role.score;
    this.group_mark.visible = hasWon;
  }
}
