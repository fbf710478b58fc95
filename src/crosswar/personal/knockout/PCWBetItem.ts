import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import type { RoleHead } from '../../../ui/icons/RoleHead.ts';
import { type Competitor, keyOf, PCWData } from '../PCWData.ts';
import { PCWST } from '../stages.ts';

export class PCWBetItem extends ListItemRenderer<Competitor> {
  declare img_rank: Image;
  declare head: RoleHead;
  declare lbl_name: Label;
  declare lbl_ticketTip: Label;
  declare lbl_ticket: Label;
  declare lbl_rewardTip: Label;
  declare lbl_reward: Label;
  declare tag_mine: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('PersonalCrossWar', 'PCWBetItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { winCount, nick, votes, reward } = this.data;
    this.img_rank.visible = PCWData.activityStepType === PCWST.SHOW_TIME_CG;
    this.img_rank.source = PCWData.getRankImg(winCount);
    this.head.role = this.data;
    this.lbl_name.text = nick;
    this.lbl_ticket.text = lumo.Utils.ConvertNumberCommon(votes);
    this.lbl_reward.text = lumo.Utils.ConvertNumberCommon(reward);
    this.tag_mine.visible = keyOf(this.data) === PCWData.myBetCompetitor;
  }
}
