/*
 * Shows the list for all stocks: the base class asks for the pages, and each refresh event redraws
 * from BourseData.StockList, after which the bourse guide can continue.
 */
import { lumo } from '../../../lumo.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseStockType } from '../bourseTypes.ts';
import { EquityList } from './EquityList.ts';

/** Every listed stock. */
export class EquityMarketPrice extends EquityList {
  constructor() {
    super(BourseStockType.All);
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(BourseCommand.ListingStockInfosRefresh, () => this.show(BourseData.StockList));
    lumo.TaskGuidanceUtil.continueBourseGuide(this);
  }
}
