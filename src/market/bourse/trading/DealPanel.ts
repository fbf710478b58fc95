import { notify, text } from '../../../core/words.ts';
import type { Label } from '../../../engine/kit/Label.ts';
import type { ComButton } from '../../../ui/controls/ComButton.ts';
import { BasePanel } from '../../../ui/panel/BasePanel.ts';
import { MessageTip } from '../../../ui/tips/MessageTip.ts';
import { BourseCommand } from '../BourseCommand.ts';
import { BourseData } from '../BourseData.ts';
import { BourseModel } from '../BourseModel.ts';
import { type BourseStockDetail, BourseTradeType } from '../bourseTypes.ts';
import type { BourseStockHeader } from './BourseStockHeader.ts';

const { Buy, Sell } = BourseTradeType;
const TEXT = { noShares: 420204, noQuota: 420719, atLimit: 420720, cancel: 420752, buy: 420781, sell: 420782 };

/** A screen about the stock on the board, from which it can be bought and sold. */
export abstract class DealPanel<Data = unknown> extends BasePanel<Data> {
  declare header: BourseStockHeader;
  declare btnBuy: ComButton;
  declare btnSell: ComButton;
  declare lblOwnStock: Label;

  override onCreate(): void {
    super.onCreate();
    this.tap(this.btnBuy, this.buy);
    this.tap(this.btnSell, this.sell);
    this.hear(BourseCommand.StockDetailRefresh, this.show);
  }

  /** A new day has its own opening price, and orders end. */
  override beginDay(): void {
    if (BourseData.boardStockId) BourseModel.GReqListingStockDetail(BourseData.boardStockId);
  }

  protected show(stock: BourseStockDetail): void {
    const isOwn = BourseData.isOwn(stock);
    // An open order leaves one button, which leads to its cancellation.
    const open = [Buy, Sell].find((side) => BourseData.getStockOrder(side));
    this.header.show(stock);
    this.lblOwnStock.visible = isOwn;
    this.btnBuy.visible = !isOwn && open !== Sell;
    this.btnSell.visible = !isOwn && open !== Buy;
    this.btnBuy.text = text(open === Buy ? TEXT.cancel : TEXT.buy);
    this.btnSell.text = text(open === Sell ? TEXT.cancel : TEXT.sell);
  }

  private buy(): void {
    if (!BourseData.curStock || !BourseData.ListingInfo) return;
    const hasRoom = BourseData.CheckHoldStockState(BourseData.holdingLimit) || BourseData.CheckMineStockHasPostion();
    const obstacle = BourseData.quotaLeft <= 0 ? TEXT.noQuota : hasRoom ? null : TEXT.atLimit;
    if (obstacle && !BourseData.getStockOrder(Buy)) MessageTip.AddMessageInfo(text(obstacle));
    else notify(BourseCommand.EquityMarketOperateView, Buy);
  }

  private sell(): void {
    const stock = BourseData.curStock;
    if (!stock) return;
    // Shares that are on offer may not count as held; their order must still be reached.
    if (stock.position > 0 || BourseData.getStockOrder(Sell)) notify(BourseCommand.EquityMarketOperateView, Sell);
    else MessageTip.AddMessageInfo(text(TEXT.noShares));
  }
}
