/*
 * Shows one range of places with its rewards: dataChanged words the range, parses the rewards and
 * hands both to showReward of the base class.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GPokerGroupRankReward } from '../../../net/messages.ts';
import { ActivityReItem } from '../../awards/ActivityReItem.ts';
import { RankRewardRow } from '../../awards/RankRewardRow.ts';

const PLACE = 732881;

export class PokerGameRankRewardItem extends RankRewardRow<GPokerGroupRankReward> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity/PokerGame', 'PokerGameRankRewardItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    ActivityReItem.explainIn(this, this.rewardGroup);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { start_rank: first, end_rank: last, rewards } = this.data;
    // The text gets three values either way: places 4 to 10 pass 4, "-" and 10, while 3 to 3
    // passes 3 and two empty strings.
    const places = first === last ? text(PLACE, first, '', '') : text(PLACE, first, '-', last);
    this.showReward(places, first, lumo.ActivityData.parseReward(rewards));
  }
}
