/*
 * Fills one row of the list of hands: name, points, prizes and five example cards. Each new `type`
 * redraws the whole row, with points and prizes looked up by handRewards as on the table itself.
 */
import { ListItemRenderer } from '../../../core/ListItemRenderer.ts';
import { text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { lumo } from '../../../lumo.ts';
import { ActivityReItem } from '../../awards/ActivityReItem.ts';
import { rowOfHand, showHandReward } from './handRewards.ts';
import { PokerData } from './PokerData.ts';
import type { PokerItemSmall } from './PokerItemSmall.ts';

/**
 * The type is added to this, so type 3 takes its name from text 732853.
 */
const FIRST_HAND = 732850;

export class PokerTypeRewardItem extends ListItemRenderer<{ type: number }> {
  declare lbl_name: Label;
  declare lbl_score: Label;
  declare pokerGroup: Group;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/PokerGame', 'PokerTypeRewardItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    ActivityReItem.explainIn(this, this.rewardGroup);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { type } = this.data;
    this.lbl_name.text = text(FIRST_HAND + type);
    this.lbl_score.text = lumo.Utils.ConvertNumberCommon(rowOfHand(type)?.GetPoint);
    showHandReward(this.rewardGroup, type);
    const cards = PokerData.getShowPoker(type) ?? [];
    // Cards are matched with the children of pokerGroup by place, so that group may hold nothing
    // but PokerItemSmall, in the order of the example.
    for (const [place, card] of (this.pokerGroup.children as PokerItemSmall[]).entries()) {
      const { type: suit, num, isShade } = cards[place];
      card.updatePokerData(suit, num);
      card.showShade(isShade);
    }
  }
}
