/*
 * Hands the New Year rewards that PromotionData holds at the moment of opening to a prize list,
 * with NewYearRewardItemRender as its row.
 */
import { lumo } from '../../../lumo.ts';
import { PrizeList } from '../../../items/prizes/PrizeList.ts';
import type { ServerRewardEntry } from '../../awards/rewardEntries.ts';
import { NewYearRewardItemRender } from './NewYearRewardItemRender.ts';

/** What the gift of the New Year held. */
export class NewYearCountDownRewardView extends PrizeList<ServerRewardEntry> {
  constructor() {
    super(lumo.PromotionData.NewYearCountDownRewards, NewYearRewardItemRender);
  }
}
