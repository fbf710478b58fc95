import { text } from '../../../core/words.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { BourseStockType } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';
import { EquityList } from './EquityList.ts';

/** The stocks that the player holds, under the limits of the title. */
export class EquityMarketPriceMine extends EquityList {
  constructor() {
    super(BourseStockType.Mine);
  }

  override onCreate(): void {
    super.onCreate();
    this.groupMine.visible = true;
    this.lblHint.visible = false;
    this.stocks.empty = text('bourse.noHoldings');
    this.stocks.emptyPicture = 'FCat_Paper_png';
    this.hear(BourseCommand.Mine_ListingStockInfosRefresh, this.showHoldings);
    this.hear(BourseCommand.ManagementListedRefresh, this.showHoldings);
  }

  private showHoldings(): void {
    const { ListingInfo, holdings, othersHeld, quotaLeft, holdingLimit } = BourseData;
    if (!ListingInfo) return void BourseModel.GReqCompanyListingInfo();
    if (!holdings.page) return;
    this.lblQuota.text = BourseUtil.ConvertStockNum(quotaLeft);
    this.lblLimit.text = `${othersHeld.length}/${holdingLimit}`;
    this.show(othersHeld);
  }
}
