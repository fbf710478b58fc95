import { known, notify, text } from '../../core/words.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import type { ComButton } from '../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../ui/icons/RoleHead.ts';
import { BasePanel } from '../../ui/panel/BasePanel.ts';

const LEVEL = 312204;

/** What both screens of an impeachment show: the president, and the way to his card. Their data is his VIP level. */
export class AccusedView extends BasePanel<unknown> {
  declare head: RoleHead;
  declare lblName: Label;
  declare btnCompany: ComButton;

  override onCreate(): void {
    super.onCreate();
    const { Hanger_ID, Head, Head_Url, PresidentLevel, PresidentNick, PresidentRoleId: rid } = lumo.ClanInfo;
    this.head.role = { rid, head: Head, head_url: Number(Head_Url), hanger_id: Hanger_ID };
    this.lblName.text = known`${PresidentNick} ${text(LEVEL, PresidentLevel ?? 0)}`;
    this.tap(this.btnCompany, () => notify(lumo.RoleCommand.ROLE_CARDINFO, rid));
  }
}
