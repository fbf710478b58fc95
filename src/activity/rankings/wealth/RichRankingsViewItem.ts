import type { GResWorldRichTopRewardInfo } from '../../../net/messages.ts';
import { PlaceBand } from '../PlaceBand.ts';

/** What some places of the day's ranking win. */
export class RichRankingsViewItem extends PlaceBand<GResWorldRichTopRewardInfo> {
  constructor(skinName = 'RichRankings/RichRankingsDayItemSkin') {
    super(skinName);
  }

  protected override dataChanged(): void {
    if (this.data) this.showBand(this.data.startRank, this.data.endRank, this.data.rewards);
  }
}
