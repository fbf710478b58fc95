import { Utils } from '../../../core/Utils.ts';
import { text } from '../../../core/words.ts';
import type { Image } from '../../../engine/kit/Image.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { Rich } from '../../../ui/pieces/Rich.ts';
import { ConfigStock } from '../ConfigStock.ts';
import { peakPrice } from '../prices.ts';
import { StockCommand } from '../StockCommand.ts';
import { StockData } from '../StockData.ts';
import { StockModule } from '../StockModule.ts';
import { listPoll } from './StockListAll.ts';
import { riseColour, type StockPriceBar } from './StockPriceBar.ts';

const GAIN = 100003;

/** How far one stock stands from its bottom price. */
export class StockAutoBottomInfo extends BasePanel<number> {
  declare Icon: Image;
  declare NameText: Label;
  declare txt_price: Rich;
  declare bar: StockPriceBar;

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
    if (!stock) return;
    this.Icon.source = StockData.iconOf(stock.stock_id);
    this.NameText.text = StockData.nameOf(stock.stock_id);
    const peak = Utils.currencyForamt(peakPrice(ConfigStock.GetConfig(stock.stock_id)));
    this.txt_price.text = text(GAIN) + Utils.getColorStr(`+${peak}`, riseColour);
    this.bar.show(stock);
  }
}
