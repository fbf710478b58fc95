import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GveMember } from '../../../net/messages.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { GVEData } from './GVEData.ts';

const TEXT = { company: 714401, strength: 714501, up: 723631, down: 723632 };

export class GVETeamEditItem extends ListItemRenderer<GveMember & { index: number }> {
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
    this.tap(this.btn_up, () => this.moveBy(-1));
    this.tap(this.btn_down, () => this.moveBy(1));
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, head_img, rid, nick, score } = this.data;
    this.btn_up.visible = index > 0;
    this.btn_down.visible = index < GVEData.TeamMebmerList.length - 1;
    this.roleHead.setHeadId(head_img, rid);
    this.label_name.text = `${text(TEXT.company)}  ${nick}`;
    this.label_score.text = `${text(TEXT.strength)}  ${lumo.Utils.ConvertNumberCommon(score)}`;
  }

  private moveBy(step: number): void {
    const [team, from] = [GVEData.TeamMebmerList, this.data!.index];
    if (!team[from + step]) return;
    [team[from], team[from + step]] = [team[from + step], team[from]];
    notify(lumo.GVECommand.refresh_GVETeamEdit);
  }
}
