import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarMember } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';

const TEXT = { company: 714401, strength: 714501, up: 714502, down: 714503 };

export class CrossWarTeamEditItem extends ListItemRenderer<WarMember & { index: number }> {
  declare btn_up: ComButton;
  declare btn_down: ComButton;
  declare roleHead: RoleHead;
  declare label_name: Label;
  declare label_score: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarTeamEditItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.btn_up.text = text(TEXT.up);
    this.btn_down.text = text(TEXT.down);
    this.tap(this.btn_up, this.clickUp);
    this.tap(this.btn_down, this.clickDown);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, head, rid, head_url, nick, role_score } = this.data;
    this.btn_up.visible = index > 0;
    this.btn_down.visible = index < lumo.CrossWarData.teamEditList.length - 1;
    this.roleHead.setHeadId(head, rid, head_url);
    this.label_name.text = `${text(TEXT.company)}  ${nick}`;
    this.label_score.text = `${text(TEXT.strength)}  ${lumo.Utils.ConvertNumberCommon(role_score)}`;
  }

  private clickUp(): void {
    this.moveBy(-1);
  }

  private clickDown(): void {
    this.moveBy(1);
  }

  private moveBy(step: number): void {
    const [list, from] = [lumo.CrossWarData.teamEditList, this.data!.index];
    if (!list[from + step]) return;
    [list[from], list[from + step]] = [list[from + step], list[from]];
    notify(lumo.CrossWarCommand.TEAM_EDIT_REFRESH);
  }
}
