import { ListItemRenderer } from '../../../../core/ListItemRenderer.ts';
import type { Group } from '../../../../engine/display/Group.ts';
import type { Label } from '../../../../engine/kit/Label.ts';
import { lumo } from '../../../../lumo.ts';
import type { RankReward } from '../../../../net/messages.ts';

const SIZE = { place: 50, range: 28 };

/** A range of places with what it brings. */
export class ChnValentineRewardRankItem extends ListItemRenderer<RankReward> {
  declare label_rank: Label;
  declare rewardGroup: Group;

  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ActivityRankItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.ActivityReItem.explainIn(this, this.rewardGroup);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { start_rank, end_rank, rewards } = this.data;
    const isOne = start_rank === end_rank;
    this.label_rank.text = isOne ? String(start_rank) : `${start_rank}~${end_rank}`;
    this.label_rank.size = isOne ? SIZE.place : SIZE.range;
    lumo.ActivityReItem.fill(this.rewardGroup, lumo.ActivityData.parseReward(rewards));
  }
}
