/*
 * Keeps one stock's board up to date while it is open. onCreate() marks the stock as the one on
 * the board and asks for its detail, but nothing of the stock is drawn until the
 * StockDetailRefresh that DealPanel listens for calls show(). From that one detail show() redraws
 * the header, the best prices, the player's stake and the chart. Unless the bourse had closed
 * before the board opened, tick() counts the seconds and asks for news of the price at the end of
 * each round.
 */
import { NumberUtil } from '../../../core/NumberUtil.ts';
import { Utils } from '../../../core/Utils.ts';
import { notify, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { PriceChart } from '../../chart/PriceChart.tsx';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { type BourseStockDetail, BourseTradeType } from '../bourseTypes.ts';
import { BourseUtil } from '../BourseUtil.ts';
import { bourseSetting, openingHours, stockLevelRow } from '../tables.ts';
import { type BourseGradeRow, gradesOf } from './BourseGradeRow.ts';
import { plotDay, priceLabels, priceLabelSize, timeLabels } from './dayLine.ts';
import { DealPanel } from './DealPanel.ts';

const TEXT = { seconds: 100022, held: 420101, noNews: 420707, issued: 420708, financed: 420709, cost: 420710 };
const POLL_SECONDS = 11;
const DAY = 86400;

/** The trading board of one stock, with the day's price line. */
export class EquityMarketTrade extends DealPanel<number> {
  declare lblNews: Label;
  declare countdown: Group;
  declare lblCountdown: Label;
  declare closedMark: Group;
  declare chart: PriceChart;
  declare prePurchase: Group;
  declare lblPrePurchase: Rich;
  declare bestAsk: BourseGradeRow;
  declare bestBid: BourseGradeRow;
  declare btnBook: ComButton;
  declare lblHeld: Label;
  declare lblCost: Label;

  private readonly hours = openingHours();
  private secondsLeft = POLL_SECONDS;

  constructor(private readonly stock_id: number) {
    super(stock_id);
    this.initApp('Bourse/EquityMarketTradeSkin');
  }

  override onCreate(): void {
    super.onCreate();
    BourseData.boardStockId = this.stock_id;
    // beginDay() and the deal buttons go by these two, so a closed board must not leave its stock
    // behind.
    this.atEnd(() => (BourseData.boardStockId = BourseData.curStock = null));
    this.tap(this.btnBook, () => BourseData.curStock && notify(BourseCommand.EquityMarketOrderView));

    // A closed bourse gets no timer, but its stock is still loaded below.
    const isClosed = Utils.getServerTime() > this.hours.endTime;
    this.closedMark.visible = isClosed;
    this.countdown.visible = !isClosed;
    this.showCountdown();
    if (!isClosed) this.every(1000, this.tick);
    BourseModel.GReqListingStockDetail(this.stock_id);
  }

  /** A bourse that was opened over the board has taken the player's limits along. */
  override onrefresh(): void {
    if (BourseData.ListingInfo) return;
    BourseModel.GReqCompanyListingInfo();
    BourseModel.loadHoldings();
  }

  private tick(): void {
    this.secondsLeft--;
    this.showCountdown();
    if (this.secondsLeft > 0) return;
    // The reset is not shown at once: the label stays at 0 until the next tick makes it 10, so
    // requests are 11 seconds apart.
    this.secondsLeft = POLL_SECONDS;
    // Until the detail has come, each round asks for it again; after that for the latest price
    // alone.
    if (BourseData.curStock) BourseModel.GReqLatestPriceVary(this.stock_id);
    else BourseModel.GReqListingStockDetail(this.stock_id);
  }

  private showCountdown(): void {
    this.lblCountdown.text = this.secondsLeft + text(TEXT.seconds);
  }

  protected override show(stock: BourseStockDetail): void {
    super.show(stock);
    const first = NumberUtil.ConvertNumberToLocalNumber(1);
    this.lblNews.text = text(stock.bourse_news_config_id || TEXT.noNews);
    // No `most` is passed, so the bar is full wherever there are shares at the best price.
    this.bestAsk.show(BourseTradeType.Sell, first, gradesOf(stock, BourseTradeType.Sell)[0]);
    this.bestBid.show(BourseTradeType.Buy, first, gradesOf(stock, BourseTradeType.Buy)[0]);
    this.showStake(stock);
    this.showLine(stock);
  }

  private showStake(stock: BourseStockDetail): void {
    if (BourseData.isOwn(stock)) {
      // A missing or zero level counts as 1.
      const issued = stockLevelRow(BourseData.ListingInfo?.stock_level || 1)?.StockIssueNum;
      this.lblHeld.text = text(TEXT.issued) + Utils.ConvertNumberCommon(issued);
      this.lblCost.text = text(TEXT.financed) + BourseUtil.ConvertStockNum(stock.financing_shares);
    } else {
      this.lblHeld.text = text(TEXT.held) + BourseUtil.ConvertStockNum(stock.position);
      // With no shares held there is no cost to tell, so dashes take the place of cost_price.
      this.lblCost.text = text(TEXT.cost) + (stock.position > 0 ? stock.cost_price.toFixed(2) : '--');
    }
  }

  private showLine({ stockLinePrices: line, now_price, open_price, close_price }: BourseStockDetail): void {
    const { startTime, endTime } = this.hours;
    const now = Utils.getServerTime();
    // The cover lies over the chart only while the day runs and no price has come yet. The date on
    // it is the day after startTime.
    this.prePurchase.visible = !line.length && now > startTime && now < endTime;
    this.lblPrePurchase.text = text('bourse.prePurchase', Utils.dateFormat('yyyy.MM.dd', startTime + DAY));
    // Labels and line are both placed from close_price, so that a point lies level with its price
    // on the axis.
    this.chart.setAxes(timeLabels(startTime, endTime), priceLabels(close_price), priceLabelSize(close_price));
    // The share of the day between two points: an interval of 300 in a day of 36000 gives 1/120,
    // so the point at index 60 lies at x = 0.5.
    const step = bourseSetting('Price_Line_Chart_Interval') / (endTime - startTime);
    // plotDay() returns the newest point first, the order draw() needs to place the tag.
    this.chart.draw(plotDay(line, open_price, close_price, step), now_price.toFixed(2));
  }
}
