/*
 * Shows one stock's lowest and highest price, the price at which it would be bought, and the bar
 * with its present price. The id given to the constructor is read back as viewData, and the
 * figures come from the config and StockData, which the panel has refreshed by asking for the
 * stock list on opening and at each listPoll.
 */
import { Utils } from '../../../core/Utils.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ConfigStock } from '../ConfigStock.ts';
import { bottomPrice, peakPrice } from '../prices.ts';
import { StockCommand } from '../StockCommand.ts';
import { StockData } from '../StockData.ts';
import { StockModule } from '../StockModule.ts';
import { listPoll } from './StockListAll.ts';
import { riseColour, type StockPriceBar } from './StockPriceBar.ts';

const TEXT = { gain: 100003, high: 100004, low: 100005, buysAt: 99108 };

/** How far one stock stands from its bottom price. */
export class StockAutoBottomInfo extends BasePanel<number> {
  declare Icon: Image;
  declare NameText: Label;
  declare txt_price: Rich;
  declare bar: StockPriceBar;
  declare lblBuys: Label;
  declare lblLow: Label;
  declare lblHigh: Label;

  constructor(stockId: number) {
    super(stockId);
    this.initApp('stock/StockAutoBottomInfoSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.hear(StockCommand.refresh_StockListBottomInfo, this.onrefresh);
    this.every(listPoll, () => StockModule.ReqStockList());
    StockModule.ReqStockList();
    this.onrefresh();
  }

  override onrefresh(): void {
    const stock = StockData.getStockInfo(this.viewData);
    // Until a list answer has brought this stock there is nothing to show; the next notification
    // fills the panel.
    if (!stock) return;
    this.Icon.source = StockData.iconOf(stock.stock_id);
    this.NameText.text = StockData.nameOf(stock.stock_id);
    const range = ConfigStock.GetConfig(stock.stock_id);
    const shown = (price: number): string => Utils.currencyForamt(price);
    // With a range of 2 to 6, peakPrice gives (9 × 600 + 200) / 1000 = 5.6, and bottomPrice below
    // gives 2.4.
    this.txt_price.text = text(TEXT.gain) + Utils.getColorStr(`+${shown(peakPrice(range))}`, riseColour);
    this.lblBuys.text = text(TEXT.buysAt) + shown(bottomPrice(range));
    this.lblLow.text = text(TEXT.low) + shown(range.PriceMin);
    this.lblHigh.text = text(TEXT.high) + shown(range.PriceMax);
    this.bar.show(stock);
  }
}
