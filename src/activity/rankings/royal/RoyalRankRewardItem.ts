import type { GPokerGroupRankReward } from '../../../net/messages.ts';
import { PlaceBand } from '../PlaceBand.ts';

export class RoyalRankRewardItem extends PlaceBand<GPokerGroupRankReward> {
  constructor() {
    super('RoyalRank/RoyalRankRewardItemSkin');
  }

  protected override dataChanged(): void {
    if (this.data) this.showBand(this.data.start_rank, this.data.end_rank, this.data.rewards);
  }
}
