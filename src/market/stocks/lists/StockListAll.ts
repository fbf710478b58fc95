import { notify, text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import { Scroller } from '../../../engine/kit/Scroller.ts';
import { lumo } from '../../../lumo.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { StockCommand } from '../StockCommand.ts';
import { StockData, type StockRecord } from '../StockData.ts';
import { StockModule } from '../StockModule.ts';
import { StockListItem } from './stockRows.ts';

/** Milliseconds between two looks at the prices. */
export const listPoll = 10_000;
export const rowHeight = 161;
const LIST_HEIGHT = 860;

/** A list of stocks under the market's banner. */
abstract class StockListPage extends BasePanel {
  declare stocks: ListBox<StockRecord>;
  declare ListEmpty: Label;

  constructor() {
    super();
    this.initApp('stock/StockListAllSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.stocks.rowClass = StockListItem;
  }
}

/** Every stock. It goes on polling behind the other tabs, which live on its answers. */
export class StockListAll extends StockListPage {
  private isLoaded = false;

  override onCreate(): void {
    super.onCreate();
    this.hear(StockCommand.refresh_StockListAll, this.showStocks);
    stopGuideOnDrag(this, this.stocks);
    this.atEnd(() => notify(lumo.ToolBarCommand.UPDATE_RED_POINT_UI));
    this.every(listPoll, () => StockData.isSpecial() || StockModule.ReqStockList());
    StockModule.ReqStockList().for(this, { failed: () => this.showStocks() });
  }

  override onrefresh(): void {
    if (!this.isLoaded) return;
    this.showStocks();
    this.showGuideWithType(lumo.GuideUI.StockListAll);
  }

  private showStocks(): void {
    if (!StockData.StockList.length) return;
    this.stocks.items = StockData.StockList;
    if (this.isLoaded) return;
    this.isLoaded = true;
    // The guide points at the first row.
    const isGuided = this.showGuideWithType(lumo.GuideUI.StockListAll);
    if (!isGuided && !StockData.isSpecial()) this.later(this.scrollToNewest);
  }

  /** The stocks that opened last come to the foot of the list. */
  private scrollToNewest(): void {
    const { scroller, items } = this.stocks;
    const firstClosed = items.findIndex(({ stock_id }) => !StockData.IsOpen(stock_id));
    const open = firstClosed < 0 ? items.length : firstClosed;
    scroller.scrollY = Math.max(0, Math.min(scroller.maxScrollY, rowHeight * open - LIST_HEIGHT));
  }

  override getGuideNode(): DisplayObject | null {
    return this.stocks.list.rowAt(0);
  }
}

/** The stocks that the player holds. */
export class StockListMy extends StockListPage {
  override onCreate(): void {
    super.onCreate();
    this.ListEmpty.text = text('stock.noHoldings');
    this.hear(StockCommand.refresh_StockListMy, this.onrefresh);
    this.onrefresh();
  }

  override onrefresh(): void {
    if (StockData.StockList.length) this.stocks.items = StockData.StockList.filter(({ hold_number }) => hold_number);
  }
}

/** Whoever scrolls has left the guided path. */
export function stopGuideOnDrag(page: BasePanel, { scroller }: ListBox<StockRecord>): void {
  page.listen(scroller, Scroller.CHANGE, () => lumo.TaskGuide.stopGuide());
}
