import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { known, text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { WarTeamInfoMember } from '../../../net/messages.ts';
import type { CCImage } from '../../../ui/controls/CCImage.ts';
import { colours } from '../../../ui/skins/look.ts';

const TEXT = { strength: 714754, leader: 714755, member: 714756 };

export class CrossWarTeamInfoItem extends ListItemRenderer<WarTeamInfoMember & { captain_rid: number }> {
  declare head_img: CCImage;
  declare label_name: Label;
  declare label_score: Label;
  declare label_pos: Label;
  /** The plate under the word for the leader. */
  declare img_leader: Image;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('CrossWar', 'CrossWarTeamInfoItem');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rid, nic, level, head, head_url, score, captain_rid } = this.data;
    const isLeader = rid === captain_rid;
    lumo.IconHelper.loadRoleHeadImage(this.head_img, head, rid, head_url);
    this.label_name.text = known`${nic}  Lv.${level}`;
    this.label_score.text = text(TEXT.strength) + lumo.Utils.ConvertNumberCommon(score);
    this.label_pos.text = text(isLeader ? TEXT.leader : TEXT.member);
    this.label_pos.textColor = isLeader ? colours.white : colours.soft;
    this.img_leader.visible = isLeader;
  }
}
