/*
 * Draws one row in the list of applicants to a team: the caption of the score is written once when
 * the children exist, and head, level with name, score and selection mark are written from the
 * row's data whenever it changes.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { GveApplicant } from '../../../net/messages.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';

const TEXT = { level: 303003, strength: 714501 };

export type Applicant = GveApplicant & { is_select: boolean };

export class GVETeamVerifyItem extends ListItemRenderer<Applicant> {
  declare Head: RoleHead;
  declare NameLabel: Label;
  declare Score: Label;
  declare ScoreVal: Label;
  declare m_pCheckGroup: DisplayObject;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/GVE', 'GVETeamVerifyItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.Score.text = text(TEXT.strength);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rid, head_img, level, nick, score, is_select } = this.data;
    this.Head.setHeadId(head_img, rid);
    this.NameLabel.text = known`${text(TEXT.level, level)} ${nick}`;
    this.ScoreVal.text = lumo.Utils.ConvertNumberCommon(score);
    // The choice lives in the applicant's data and not in the row, so this line has to take the
    // mark away as well as set it.
    this.m_pCheckGroup.visible = is_select;
  }
}
