import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import { text } from '../../../../core/words.ts';
import { TouchEvent } from '../../../../engine/events.ts';
import type { Image } from '../../../../engine/kit/Image.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { CollectRank } from '../../../../net/messages.ts';
import type { RoleHead } from '../../../../ui/icons/RoleHead.ts';
import { toggleHomeMenu } from '../shared/homeMenu.ts';

const TEXT = { level: 745420, collected: 734211 };
/** All places from this one on share a cup. */
const LAST_CUP = 4;

/** One player in the ranking of lovers' day. */
export class ChnValentineRankItem extends ListItemRenderer<CollectRank> {
  declare bg_image: Image;
  declare rank_label: Label;
  declare cup_image: Image;
  declare roleHead: RoleHead;
  declare name_label: Label;
  declare level_label: Label;
  declare server_label: Label;
  declare income_label: Label;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/ChnValentine', 'ChnValentineItem');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.listen(this, TouchEvent.TAP, (tap) => {
      tap.stopPropagation();
      if (this.data) toggleHomeMenu(this, this.data);
    });
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { rank, head_id, head_url, hanger_id, rid, nick, company_level, server_name, value } = this.data;
    this.bg_image.source = Number(rid) === lumo.RoleData.RoleID ? 'FCommon_ListItemBg2_png' : 'FCommon_ListItemBg_png';
    this.rank_label.text = String(rank);
    // The first three medals carry their numbers.
    this.rank_label.visible = rank >= LAST_CUP;
    this.cup_image.source = `FCommonEx1_RankCup${Math.min(LAST_CUP, rank)}_png`;
    this.roleHead.role = { head: head_id, head_url, hanger_id, rid };
    this.name_label.text = nick ?? '';
    this.level_label.text = text(TEXT.level, company_level);
    this.server_label.text = server_name ?? '';
    this.income_label.text = text(TEXT.collected) + lumo.Utils.ConvertNumberCommon(value);
  }
}
