/*
 * Lists the kinds of hands from numbers alone, with no request.
 */
import { RankBase, type Ranked } from '../../../social/rank/RankBase.ts';
import { HandType } from './hands.ts';
import { PokerTypeRewardItem } from './PokerTypeRewardItem.ts';

/** The hands, the best first, and what each wins. */
export class PokerGameTypeReward extends RankBase<Ranked & { type: number }> {
  override onCreate(): void {
    super.onCreate();
    this.initRank('', PokerTypeRewardItem, false);
    this.setRichVisible(false);
    this.refreshTime_label.visible = false;
    // Place 0 becomes type 1 and the last place HighCard itself, which relies on hands numbered
    // from 1 without gaps.
    this.setData(Array.from({ length: HandType.HighCard }, (_, place) => ({ type: place + 1 })));
  }
}
