/*
 * Fills the order book popup: the refresh that DealPanel listens for and onrefresh() both end in
 * show(), which lets DealPanel set header and buttons and then writes the rows of either side.
 */
import type { Group } from '../../../engine/display/Group.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { type BourseStockDetail, BourseTradeType } from '../bourseTypes.ts';
import { type BourseGradeRow, gradesOf } from './BourseGradeRow.ts';
import { DealPanel } from './DealPanel.ts';

/** The order book: asks above, bids below, and the best of both in the middle. */
export class EquityMarketPriceOrder extends DealPanel {
  declare asks: Group;
  declare bids: Group;

  constructor() {
    super();
    this.initApp('Bourse/EquityMarketPriceOrderSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(BourseCommand.EquityMarketOrderView, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    if (BourseData.curStock) this.show(BourseData.curStock);
  }

  protected override show(stock: BourseStockDetail): void {
    super.show(stock);
    // Both sides share one scale, so bars compare across the book. An empty book gives -Infinity,
    // which no row divides by, as none has a grade.
    const most = Math.max(...stock.buySellGrades.map(({ num }) => num));
    const showSide = (side: BourseTradeType, rows: readonly BourseGradeRow[]): void => {
      const grades = gradesOf(stock, side);
      rows.forEach((row, n) => row.show(side, ` ${n + 1}`, grades[n], most));
    };
    // The asks are filled from the last child up, which puts the lowest price next to the middle;
    // toReversed() copies, so the children keep their places.
    showSide(BourseTradeType.Sell, this.asks.children.toReversed() as BourseGradeRow[]);
    showSide(BourseTradeType.Buy, this.bids.children as BourseGradeRow[]);
  }
}
