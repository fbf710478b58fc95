import { GiftTile } from '../hall/GiftTile.ts';

export interface BlessReward {
  type: number;
  id?: number;
  num: number;
}

export class FamousBanquetBlessRewardItem extends GiftTile<BlessReward> {
  protected override dataChanged(): void {
    if (this.data) this.showReward(this.data);
  }
}
