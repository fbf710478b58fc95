import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarApplicant } from '../../../net/messages.ts';
import type { CCImage } from '../../../ui/controls/CCImage.ts';

const TEXT = { level: 303003, strength: 714501 };

export type Application = WarApplicant & { is_select: boolean };

export class CrossWarTeamVerifyItem extends ListItemRenderer<Application> {
  declare headImg: CCImage;
  declare NameLabel: Label;
  declare Score: Label;
  declare ScoreVal: Label;
  declare m_pCheckGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarTeamVerifyItemSkin');
    this.Score.text = text(TEXT.strength);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { head, level, nick, score, is_select } = this.data;
    this.headImg.source = lumo.IconHelper.getRoleHead(head);
    this.NameLabel.text = known`${text(TEXT.level, level)} ${nick}`;
    this.ScoreVal.text = lumo.Utils.ConvertNumberCommon(score);
    this.m_pCheckGroup.visible = is_select;
  }
}
