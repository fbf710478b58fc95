/*
 * Draws one reward of the ranking as a gift tile, leaving the drawing to showReward.
 */
import type { TableRewardEntry } from '../../activity/awards/rewardEntries.ts';
import { GiftTile } from '../hall/GiftTile.ts';

export class FamousBanquetRankRewardItem extends GiftTile<TableRewardEntry> {
  protected override dataChanged(): void {
    if (this.data) this.showReward(this.data);
  }
}
