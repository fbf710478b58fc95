/*
 * Opens the stock market's screens and names the notifications that refresh them. The market
 * itself is one panel with three tabs, a single stock gets a panel of its own, and the news and
 * the automatic purchase's details appear as small windows. Openings pass through execute, which
 * lets them on only once the trading screen's function is open.
 */
import type { GResStockPriceList } from '../../../data/schema/messages.d.ts';
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import type { Notification } from '../../engine/notify.ts';
import { lumo } from '../../lumo.ts';

const TITLE = 100000;
const TABS = [100001, 100002, 99101];
/**
 * A position in TABS counted from 0. The titles and the view names in openMarket must keep the
 * same order, or this opens another tab.
 */
const AUTO_BUY_TAB = 2;
const [NEWS_TITLE, BOTTOM_TITLE] = [100080, 290550];

function openMarket(tab = 0): void {
  const { UpManager } = lumo;
  UpManager.tabView(text(TITLE), UpManager.tabTitles(TABS), ['StockListAll', 'StockListMy', 'StockAutoBottom'], tab);
}

/** Opens the stock market's screens. */
export class StockCommand extends FeatureCommand {
  static readonly StockView = this.answers('StockView', (stockId: number) => {
    lumo.UpManager.tabOneView(text(TITLE), lumo.StockData.nameOf(stockId), 'StockView', stockId);
  });
  static readonly StockBoardView = this.answers('StockBoardView', () => {
    const view = lumo.UpManager.newView('StockBoardView');
    // Without a view there is nothing to show, so no window is opened.
    if (view) lumo.UpManager.popSmallView(view, text(NEWS_TITLE));
  });
  /**
   * Sent without a tab, this passes undefined, and openMarket falls back to 0, the first tab.
   */
  static readonly StockListAll = this.answers('StockListAll', (tab: number | undefined) => openMarket(tab));
  static readonly StockAutoBottom = this.answers('StockAutoBottom', () => openMarket(AUTO_BUY_TAB));
  static readonly StockAutoBottomInfo = this.answers('StockAutoBottomInfo', (stockId: number) => {
    const view = lumo.UpManager.newView('StockAutoBottomInfo', stockId);
    if (view) lumo.UpManager.popSmallView(view, text(BOTTOM_TITLE));
  });

  /** "dt": the quota has changed; "bm": the news have; else a new price line. */
  static readonly refresh_StockView = note<'dt' | 'bm' | GResStockPriceList>('refresh_StockView');
  static readonly refresh_StockListAll = note('refresh_StockListAll');
  static readonly refresh_StockListMy = note('refresh_StockListMy');
  static readonly refresh_StockListBottom = note('refresh_StockListBottom');
  static readonly refresh_StockListBottomInfo = note('refresh_StockListBottomInfo');
  static readonly refresh_StockBoardView = note('refresh_StockBoardView');

  /** All of the market opens at the level of its trading screen. */
  override execute(notification: Notification): void {
    // While the function is closed, the notification ends here and no handler above runs.
    if (lumo.ConfigFunctionLimit.FunctionIsOpen('StockView')) super.execute(notification);
  }
}
