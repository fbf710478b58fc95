/*
 * Shows the open stocks, with the followed one lifted out of the list into a row of its own. Each
 * refresh_StockListBottom rebuilds both from StockData; the page itself asks for no list, so what
 * it shows is as fresh as the last answer.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import type { ListBox } from '../../../ui/pieces/ListBox.tsx';
import { StockCommand } from '../StockCommand.ts';
import { StockData, type StockRecord } from '../StockData.ts';
import { stopGuideOnDrag } from './StockListAll.ts';
import { StockAutoBottomItem } from './stockRows.ts';

/** Chooses the one stock that the secretary buys when it is cheap. */
export class StockAutoBottom extends BasePanel {
  declare followItem: StockAutoBottomItem;
  declare stocks: ListBox<StockRecord>;

  private hasScrolled = false;

  constructor() {
    super();
    this.initApp('stock/StockAutoBottomSkin');
  }

  override onCreate(): void {
    super.onCreate();
    this.stocks.rowClass = StockAutoBottomItem;
    this.hear(StockCommand.refresh_StockListBottom, this.onrefresh);
    stopGuideOnDrag(this, this.stocks);
    this.onrefresh();
  }

  override onrefresh(): void {
    if (!StockData.StockList.length) return;
    const open = StockData.StockList.filter(({ stock_id }) => StockData.IsOpen(stock_id));
    const followed = open.find(({ follow }) => follow);
    this.followItem.visible = followed !== undefined;
    if (followed) this.followItem.setDatas(followed);
    // Compares records, not ids; with no stock followed, nothing is left out.
    this.stocks.items = open.filter((stock) => stock !== followed);
    // The jump to the foot happens once at most, the first time that no stock is followed, so
    // later answers leave the reader's place alone.
    if (followed || this.hasScrolled) return;
    this.hasScrolled = true;
    this.later(() => (this.stocks.scroller.scrollY = this.stocks.scroller.maxScrollY));
  }

  override getGuideNode(): DisplayObject | null {
    return this.stocks.list.rowAt(0);
  }
}
