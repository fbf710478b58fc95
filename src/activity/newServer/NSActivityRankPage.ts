/*
 * Shapes the rows of a ranking for NSActivityBigItem, which shows no button unless a row is of the
 * recharge type.
 */
import { NSActivityBase, type NSRow } from './NSActivityBase.ts';
import { NSActivityBigItem } from './NSActivityBigItem.ts';
import type { PrizeCell } from './PlacePrizes.ts';

/** What the places in a ranking of the first servers win. */
export abstract class NSActivityRankPage extends NSActivityBase {
  protected get rowClass() {
    return NSActivityBigItem;
  }

  protected rowOf(
    { Type, StartRank, EndRank }: { Type: number; StartRank: number; EndRank: number },
    reward: PrizeCell[],
  ): NSRow {
    // Places 4 to 10 give "4~10", from which PlacePrizes parses the leading 4 for plate and cup.
    const value = StartRank === EndRank ? String(StartRank) : `${StartRank}~${EndRank}`;
    return { reward, value, state: false, itemData: {}, itemType: this.type, subType: Type };
  }
}
