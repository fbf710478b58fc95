/*
 * Draws one tier of the ranking's rewards, from the places it covers to the parsed prizes, through
 * the showReward method it inherits.
 */
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';
import type { RankReward } from '../../../../net/messages.ts';
import { RankRewardRow } from '../../../awards/RankRewardRow.ts';

const OVERALL = 290052;

/** A range of places with what it brings. */
export class ChnValentineRewardRankItem extends RankRewardRow<RankReward> {
  constructor() {
    super();
    this.skinName = lumo.Utils.getAppSkin('activity', 'ActivityRankItemSkin');
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    lumo.ActivityReItem.explainIn(this, this.rewardGroup);
  }

  protected override dataChanged(): void {
    // Without data there is nothing to take apart, so the row is left as it was.
    if (!this.data) return;
    const { start_rank: first, end_rank: last, rewards } = this.data;
    // A tier from 4 to 10 reads 4~10, and one from 1 to 1 reads just 1.
    const places = first === last ? first : `${first}~${last}`;
    this.showReward(text('collect.place', places, text(OVERALL)), first, lumo.ActivityData.parseReward(rewards));
  }
}
