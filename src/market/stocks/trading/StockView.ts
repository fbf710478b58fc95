/*
 * Runs the trading window of one stock: it draws quotes, holding and quota, and sends purchases
 * and sales. Price lines arrive through refresh_StockView and are kept in stockData, from which
 * the chart, the figures and the slider tips read the newest quote and the units held. For
 * unscripted prices a countdown asks for the next line when the newest point has run out. A trade
 * passes the checks on the tap, the quote and the units; its answer is then merged into stockData
 * and everything is redrawn.
 */
import type {
  GResStockBuy,
  GResStockPriceList,
  GResStockSell,
  StockPoint,
} from '../../../../data/schema/messages.d.ts';
import { IEffectType } from '../../../anim/celebration/IEffectType.ts';
import type { Stop } from '../../../core/chores.ts';
import { MoneyEvent } from '../../../core/MoneyEvent.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { Config } from '../../../core/tables/Config.ts';
import { figure, markup, notify, rich, text } from '../../../core/words.ts';
import type { Group } from '../../../engine/display/Group.ts';
import type { TouchEvent } from '../../../engine/events.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { Tween } from '../../../engine/time/Tween.ts';
import { lumo } from '../../../lumo.ts';
import { ConfigProto } from '../../../net/ConfigProto.ts';
import { letGo } from '../../../net/holds.ts';
import { isWaiting } from '../../../net/request.ts';
import type { SelectProgress } from '../../../ui/bars/SelectProgress.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import type { PriceChart } from '../../chart/PriceChart.tsx';
import { ConfigStock } from '../ConfigStock.ts';
import { StockListItem } from '../lists/stockRows.ts';
import { guidedUnits, placeInRange, wireScale } from '../prices.ts';
import { StockCommand } from '../StockCommand.ts';
import { StockData } from '../StockData.ts';
import { holdingOf, StockModule } from '../StockModule.ts';
import { type Pace, plot, priceMarks, timeMarks } from './plot.ts';
import { nextQuota, offerQuota, priceMark } from './quota.ts';
import type { StockNewsStrip } from './StockNewsStrip.ts';

const REFUSAL = {
  closed: 100008,
  sameQuote: 100033,
  buyNone: 100034,
  sellNone: 100035,
  noHolding: 100040,
  noQuota: 100041,
};
const [SECONDS, LOTS] = [100022, 100037];
/** Milliseconds in which a further tap does not count. */
const PAUSE = { buy: 800, sell: 500 };
/** Of their row's width, what the bars of rise and fall take together. */
const RATES_SHARE = 0.55;

/**
 * Read from the tables at each call, so Config.System has to be filled only by the time a view
 * needs it, not when the module loads.
 */
const pace = (): Pace => ({
  interval: Number(Config.System.Stock_Table_X_Region.Value),
  point: Number(Config.System.Stock_Price_Change_Time.Value),
});

/**
 * One lot has a text of its own; other numbers, 0 included, go in front of the plural.
 */
const inLots = (units: number): string => (units === 1 ? text('bourse.oneLot') : units + text(LOTS));

/** One stock: its live chart, the player's holding, and the two sliders to trade with. */
export class StockView extends BasePanel<number> {
  declare Icon: Image;
  declare GainText: Rich;
  declare countdown: Group;
  declare Time: Label;
  declare chart: PriceChart;
  declare rates: Group;
  declare thumb_green: Image;
  declare thumb_red: Image;
  declare UpProgressText: Label;
  declare DownProgressText: Label;
  declare news: StockNewsStrip;
  declare AllText: Label;
  declare HoldText: Label;
  declare LeftText: Label;
  declare LeftAddBtn: Image;
  declare SliderBuy: SelectProgress;
  declare SliderSell: SelectProgress;
  declare BuyBtn: ComButton;
  declare SellBtn: ComButton;

  /**
   * Field initialisers run once super has returned, so viewData already holds the id that the
   * constructor passed up.
   */
  readonly stock_id = this.viewData;
  /**
   * Null until the first line comes. Until then held reads 0 and quote is undefined, and the
   * methods below count on that.
   */
  stockData: GResStockPriceList | null = null;
  /** Where the newest interval of the time axis begins. */
  private location_time = 0;
  /** The time of the quote at which a purchase was last sent, whatever became of it. */
  private boughtAt: number | null = null;
  /**
   * With -Infinity the first tap counts whatever its time. A failed trade puts the value back, so
   * that the next tap need not wait out the pause.
   */
  private readonly lastTap = { buy: -Infinity, sell: -Infinity };
  /**
   * Null leaves both tips free to show.
   */
  private lastMoved: SelectProgress | null = null;
  /**
   * Also tells live prices from scripted ones: it stays null as long as the guide's prices are
   * shown, and ResStockSell relies on that.
   */
  private stopCountdown: Stop | null = null;

  constructor(stockId: number) {
    super(stockId);
    this.initApp('stock/StockViewSkin');
  }

  override onCreate(): void {
    super.onCreate();
    // One command carries three things: 'dt' redraws the deal, 'bm' the news, and anything else is
    // taken as a whole price line.
    this.hear(StockCommand.refresh_StockView, (body) => {
      if (body === 'dt') this.refreshDeal();
      else if (body === 'bm') this.refreshNews();
      else this.takeLine(body);
    });
    // The cost in the buy tip is coloured by the player's cash, so a change of money has to redraw
    // it.
    this.hear(lumo.MenuCommand.UPDATEINFO, this.refreshTips);
    this.tap(this.BuyBtn, this.buy);
    this.tap(this.SellBtn, this.sell);
    this.tap(this.LeftAddBtn, offerQuota, { spring: true });
    this.tap(this.news, this.onMsgClick);
    for (const slider of [this.SliderBuy, this.SliderSell]) {
      // refreshTips writes the tips itself, in lots and with the cost, so the slider must not put
      // its own text there.
      slider.canAutoChangeTipText(false);
      slider.addChangeCallBack(() => {
        this.lastMoved = slider;
        this.refreshTips();
      });
    }
    // StockBoardView reads this id to choose the news for its upper list. It is set back to 0 at
    // the end, so that the choice does not outlive the window.
    StockData.stock_id = this.stock_id;
    this.atEnd(() => (StockData.stock_id = 0));
    this.Icon.source = StockData.iconOf(this.stock_id);
    this.chart.draw([], '');
    this.refreshDeal();
    this.askForNews();
  }

  override onrefresh(): void {
    // getGuideNode has no button to point at before a line has come.
    if (this.stockData) this.showGuideWithType(lumo.GuideUI.StockView);
  }

  private askForNews(): void {
    StockModule.GReqStockPriceList(this.stock_id);
    StockModule.ReqBoardList();
  }

  onMsgClick(): void {
    notify(StockCommand.StockBoardView);
  }

  private get config() {
    return ConfigStock.GetConfig(this.stock_id);
  }

  /** The newest point; there is none before the first line has come. */
  private get quote(): StockPoint | undefined {
    return this.stockData?.stocks.at(-1);
  }

  private get held(): number {
    return this.stockData?.hold_number ?? 0;
  }

  // ── The board ──────────────────────────────────────────────────────────────────────────────────────────────────

  private takeLine(line: GResStockPriceList): void {
    // Stored before anything is drawn, because the methods that follow read quote and held from
    // it.
    this.stockData = line;
    this.RefreshView();
    this.refreshNews();
    this.showGuideWithType(lumo.GuideUI.StockView);
  }

  /**
   * Only the first unscripted line starts the timer. Later lines find the handle set and leave it
   * running, and countDown picks up their quote by itself. The direct call at the end fills the
   * countdown without waiting for the first second to pass.
   */
  private RefreshView(): void {
    this.RefreshBoard();
    this.refreshDeal();
    // The guide's prices stand still.
    if (this.stopCountdown || StockData.isScripted(this.stock_id)) return;
    this.stopCountdown = this.every(1000, this.countDown);
    this.countDown();
  }

  private countDown(): void {
    if (!this.quote) return;
    // With a point of 60 seconds, a quote 10.4 seconds old gives 60 - 11 = 49 and shows 50. At
    // 60.5 seconds left is -1, the display shows 0 and the next line is asked for.
    const left = pace().point - Math.ceil(lumo.Utils.getServerTimeMill() / 1000 - this.quote.date_time);
    this.countdown.visible = true;
    this.Time.text = Math.max(0, left + 1) + text(SECONDS);
    // This runs each second while the quote is overdue; the check on the waiting request keeps the
    // questions from piling up.
    if (left < 0 && !isWaiting(ConfigProto.GReqStockPriceList, { stock_id: this.stock_id })) this.askForNews();
  }

  private refreshNews(): void {
    this.news.show(StockData.GetBoardMsgList(this.stock_id));
  }

  private RefreshBoard(): void {
    const { stockData: line, quote } = this;
    if (!line || !quote) return;
    this.RefreshBoardLine(line, quote);
    this.RefreshBoardGain(line, quote);
    this.showRate(line.up_rate, this.thumb_green, this.UpProgressText);
    this.showRate(line.down_rate, this.thumb_red, this.DownProgressText);
  }

  private RefreshBoardLine({ stocks }: GResStockPriceList, { price, date_time }: StockPoint): void {
    const { NumberUtil, Utils } = lumo;
    const { interval } = pace();
    // The axis moves only when the quote has passed the end of the running interval, and then
    // snaps to a whole multiple. With an interval of 600, a quote at 12345 sets 12000, and the
    // axis stays there up to and including 12600. The initial 0 makes the first real quote set it.
    if (date_time > this.location_time + interval) this.location_time = date_time - (date_time % interval);
    this.chart.setAxes(
      timeMarks(this.location_time, pace()).map((time) => Utils.dateFormat('hh:mm', time)),
      priceMarks(this.config).map((mark) => NumberUtil.ConvertNumberDegree(mark, mark > 100 ? 0 : 1)),
    );
    this.chart.draw(plot(stocks, this.config, this.location_time, pace()), Utils.toFixed(price / wireScale, 1));
  }

  private RefreshBoardGain({ hold_number, total_cost }: GResStockPriceList, { price }: StockPoint): void {
    const isHeld = total_cost > 0 && hold_number > 0;
    // Price and total cost are both in wire units, so no scale is needed here: 10 units at 1250
    // against a cost of 12000 give a gain of 500.
    const gain = isHeld ? Math.floor(hold_number * price - total_cost) : 0;
    // The average cost of one unit, divided by wireScale as the plotted prices are, so that it
    // lies on the same axis. A cost below the range stays on the lower edge, and null stands for
    // no holding.
    this.chart.cost = isHeld ? Math.max(0, placeInRange(this.config, total_cost / (wireScale * hold_number))) : null;
    // A gain of exactly 0 gets neither the plus sign nor the green.
    const [shown, colour] = gain > 0 ? [`+${figure(gain)}`, StockListItem.GREEN] : [figure(gain), StockListItem.PINK];
    this.GainText.text = lumo.Utils.getColorStr(shown, colour);
  }

  private showRate(perMille: number, bar: Image, label: Label): void {
    // The rate counts thousandths: 125 reads 12.5%.
    label.text = `${perMille / 10}%`;
    // A bar still growing towards the previous rate would pull against the new tween.
    Tween.removeTweens(bar);
    this.tween(bar).to({ width: (this.rates.width * RATES_SHARE * perMille) / 1000 }, 200);
  }

  // ── The deal ───────────────────────────────────────────────────────────────────────────────────────────────────

  private refreshDeal(): void {
    const { held } = this;
    const hasQuota = StockData.ConfigLevel > 0;
    // Before the first quote the price counts as 0, and so does the value of the holding.
    this.AllText.text = figure(held * (this.quote?.price ?? 0));
    this.HoldText.text = figure(held);
    this.LeftText.text = inLots(StockData.LeftTimes);
    this.LeftAddBtn.visible = nextQuota() !== null;
    // Both ranges are set before refreshTips, which reads the slider values that setRange may have
    // lowered.
    setRange(this.SliderSell, held, held > 0);
    setRange(this.SliderBuy, hasQuota ? StockData.LeftTimes : 0, hasQuota);
    this.SliderBuy.setNotEnoughTip(!hasQuota, hasQuota ? 0 : REFUSAL.noQuota);
    this.refreshTips();
  }

  /** The slider that was moved last keeps the other's tip away. */
  private refreshTips(): void {
    const { SliderBuy, SliderSell, held } = this;
    const units = SliderBuy.getValue();
    const cost = priceMark(units * (this.quote?.price ?? 0), lumo.RoleData.Cash);
    SliderBuy.setTipText(rich('stock.buyTip', inLots(units), markup(lumo.Utils.getRichCash()), cost));
    SliderSell.setTipText(inLots(SliderSell.getValue()));
    // With nothing left to sell, the sell slider must not remain the last one moved: the buy tip
    // would stay hidden although no sell tip is shown.
    if (!held && this.lastMoved === SliderSell) this.lastMoved = null;
    SliderBuy.setTipVisible(StockData.ConfigLevel > 0 && this.lastMoved !== SliderSell);
    SliderSell.setTipVisible(held > 0 && this.lastMoved !== SliderBuy);
  }

  /** The quote at which a tap trades. There is none for a hasty tap, a closed stock, or a line that never came. */
  private quoteFor(trade: 'buy' | 'sell', { at }: TouchEvent): StockPoint | undefined {
    // A tap that is dropped does not move lastTap, so the pause runs from the last one that
    // counted. Of buy taps at 0, 500 and 900 milliseconds, the second is dropped and the third
    // counts.
    if (at - this.lastTap[trade] < PAUSE[trade]) return undefined;
    // Set ahead of the other checks, so a tap that is refused starts a pause too, and quick
    // tapping does not repeat the message.
    this.lastTap[trade] = at;
    if (!StockData.IsOpen(this.stock_id)) return void refuse(REFUSAL.closed, this.config.OpenLevel);
    // The request serves a later tap; this one still returns the missing quote, and buy and sell
    // then stop.
    if (!this.quote) this.askForNews();
    return this.quote;
  }

  private buy(event: TouchEvent): void {
    const { stock_id } = this;
    const quote = this.quoteFor('buy', event);
    const units = this.SliderBuy.getValue();
    if (!quote) return;
    if (StockData.ConfigLevel <= 0) return refuse(REFUSAL.noQuota);
    if (units <= 0) return refuse(REFUSAL.buyNone);
    // Each quote is good for one purchase. While that purchase is waiting the player is told so,
    // and afterwards the same quote is refused until a newer one comes. Sales have no such limit.
    if (this.boughtAt === quote.date_time) {
      if (isWaiting(ConfigProto.GReqStockBuy, { stock_id })) return lumo.MessageTip.AddMessageInfo2Tag('stock.buying');
      return refuse(REFUSAL.sameQuote);
    }
    // This comes before boughtAt is set, so a purchase that stops at the money check does not use
    // up the quote.
    if (!lumo.MoneyManager.MoneyCheck(MoneyTypeConfig.MTC_CASH, units * quote.price, MoneyEvent.BuyStock)) return;
    this.boughtAt = quote.date_time;
    // The effect reports the units that were sent, even if the slider has been moved before the
    // answer comes.
    StockModule.buy(stock_id, quote.date_time, units).for(this, {
      answered: (answer) => {
        lumo.EffectManager.startupEffect(IEffectType.StockBuy, { stock_id, buy_number: units });
        this.ResStockBuy(answer);
      },
      failed: () => (this.lastTap.buy = -Infinity),
    });
  }

  private ResStockBuy(answer: GResStockBuy): void {
    // Plays for a price less than a tenth above the minimum: with a PriceMin of 10, below 11.
    if (this.shownPrice < 1.1 * this.config.PriceMin) lumo.Sound.loadSound('StockBuyLow', true);
    this.takeHolding(answer);
    if (StockData.isSpecial()) StockModule.GReqStockPriceList(this.stock_id);
    lumo.TaskGuide.talkOf(lumo.GuideId.FirstStock);
  }

  private sell(event: TouchEvent): void {
    const { stock_id } = this;
    const quote = this.quoteFor('sell', event);
    const units = this.SliderSell.getValue();
    if (!quote) return;
    if (this.held <= 0) return refuse(REFUSAL.noHolding);
    if (units <= 0) return refuse(REFUSAL.sellNone);
    StockModule.sell(stock_id, quote.date_time, units).for(this, {
      answered: (answer) => {
        showEarnings(answer.earnings_rate);
        this.ResStockSell(answer);
      },
      failed: () => (this.lastTap.sell = -Infinity),
    });
  }

  private ResStockSell(answer: GResStockSell): void {
    // The counterpart at the upper end: with a PriceMax of 100 it plays above 90.
    if (this.shownPrice > 0.9 * this.config.PriceMax) lumo.Sound.loadSound('StockSellHigh', true);
    this.takeHolding(answer);
    // That was the guided sale: the true prices take over.
    if (!this.stopCountdown) StockModule.GReqStockPriceList(this.stock_id);
  }

  private get shownPrice(): number {
    // Without a quote this is NaN, which fails both sound comparisons, so neither sound plays.
    return (this.quote?.price ?? NaN) / wireScale;
  }

  private takeHolding(answer: GResStockBuy | GResStockSell): void {
    // Only the holding is written over; the prices of the stored line stay, so the chart can be
    // redrawn without a new line.
    if (this.stockData) Object.assign(this.stockData, holdingOf(answer));
    this.RefreshBoard();
    this.refreshDeal();
  }

  override getGuideNode(): ComButton | null {
    if (!this.stockData) return null;
    // The slider is set before its button is handed out, since a tap with 0 units would be
    // refused. A player without a holding is led to buy; one with a holding is led to sell all of
    // it, but only in the stock bought first.
    if (!this.held) {
      this.SliderBuy.setValue(guidedUnits, true);
      return this.BuyBtn;
    }
    if (StockData.firstBought !== this.stock_id) return null;
    this.SliderSell.setValue(this.held, true);
    return this.SellBtn;
  }
}

function refuse(why: number, ...values: number[]): void {
  lumo.MessageTip.AddMessageError(text(why, ...values));
}

/**
 * Keeps the player's choice where it still fits: with a new maximum of 5, a slider at 3 stays and
 * one at 8 goes down to 5.
 */
function setRange(slider: SelectProgress, most: number, isOpen: boolean): void {
  // Lowered beforehand, so that it does not count as the player's move.
  slider.setValue(Math.min(slider.getValue(), most));
  slider.setMaximum(most);
  slider.setGray(!isOpen);
}

/** A windfall's celebration frees the money display itself. */
function showEarnings(perMille: number): void {
  // Written as a negation so that a missing rate also ends here. 1000 goes this way too, while
  // 2300 celebrates with a multiple of 3.
  if (!(perMille > 1000)) return letGo('coins');
  lumo.EffectManager.startupEffect(IEffectType.BankMultiple, {
    multiple: Math.ceil(perMille / 1000),
    size: 2,
    type: 1,
  });
}
