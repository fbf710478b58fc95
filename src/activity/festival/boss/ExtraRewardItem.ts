/*
 * Draws one row of the boss's rewards by rank. Ranks up to three are places; a higher one, such as
 * the 4 that `ExtraReward` appends, is the row for all helpers and gets its own title and mark.
 */
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import { entriesOfCell, RankRewardRow } from '../../awards/RankRewardRow.ts';

const TEXT = { place: 716302, forAll: 716303 };
const LAST_PLACE = 3;

export interface BossReward {
  Rank: number;
  Reward: unknown;
}

export class ExtraRewardItem extends RankRewardRow<BossReward> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'WorldBoss/ExtraRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { Rank, Reward } = this.data;
    const place = Rank > LAST_PLACE ? text(TEXT.forAll) : text(TEXT.place, Rank);
    this.showReward(place, Rank, entriesOfCell(Reward));
    if (Rank > LAST_PLACE) this.showMark('FBoss_All_png');
  }
}
