import type { StockHolding, StockNews } from '../../../data/schema/messages.d.ts';
import { freshAtLogout } from '../../core/atLogout.ts';
import { Config } from '../../core/tables/Config.ts';
import { idsOf } from '../../core/shared/idsOf.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigStock } from './ConfigStock.ts';
import { scriptedPrices, stockGuide, wireScale } from './prices.ts';

/** As it was sent, but with the price that is shown. */
export type StockRecord = StockHolding;

const NAMES = 103000;
const NO_NEWS = 100038;

/** The stocks with the player's holdings, the news, and today's quota. */
export class StockData {
  static StockList: StockRecord[] = [];
  /** By `board_id`, with gaps. */
  static BoardList: (StockNews | undefined)[] = [];
  /** Units that may still be bought today. */
  static LeftTimes = 0;
  /** Today's whole quota; at 0 nothing can be bought. */
  static ConfigLevel = 0;
  /** Whose trading screen is open, or 0. */
  static stock_id = 0;
  /** Whose price line was last asked for. */
  static cur_stock_id = 0;

  static readonly clear = freshAtLogout(this);

  static nameOf(stockId: number): string {
    return text(NAMES + stockId);
  }

  static iconOf(stockId: number): string {
    return `StockIcon_${stockId}_png`;
  }

  static getStockInfo(stockId: number): StockRecord | null {
    return this.StockList.find(({ stock_id }) => stock_id === stockId) ?? null;
  }

  /** The record, at the guide's price where that holds. */
  static GetStock(stockId: number): StockRecord | null {
    const stock = this.getStockInfo(stockId);
    const scripted = stock && this.guidePrices(stockId).at(-1);
    if (stock && scripted) stock.price = scripted / wireScale;
    return stock;
  }

  static IsOpen(stockId: number): boolean {
    return Number(ConfigStock.GetConfig(stockId)?.OpenLevel) <= lumo.RoleData.CompanyLevel;
  }

  /** Whether the stock guide runs. */
  static isSpecial(): boolean {
    return !lumo.RoleData.RoleDetail?.first_buy_stock && lumo.TaskGuidanceUtil.isInGuideId(stockGuide);
  }

  /** The stock of the guided purchase; 0 before it. */
  static get firstBought(): number {
    return lumo.RoleData.RoleDetail?.first_buy_stockid ?? 0;
  }

  /** The guide sets the price of every stock until one is bought, and then of that one alone. */
  static isScripted(stockId: number): boolean {
    return this.isSpecial() && (!this.firstBought || this.firstBought === stockId);
  }

  /** The wire prices that take the place of the newest ones; none outside the guide. */
  static guidePrices(stockId: number): number[] {
    if (!this.isScripted(stockId)) return [];
    return scriptedPrices(Config.GuideStockFalse, ConfigStock.GetConfig(stockId), this.firstBought > 0);
  }

  static newsOf(stockId: number): StockNews[] {
    return idsOf(ConfigStock.GetConfig(stockId).BoardId).flatMap((board) => this.BoardList[board] ?? []);
  }

  static GetBoardMsgList(stockId: number): string[] {
    const lines = this.newsOf(stockId).map(({ news_content_id }) => text(news_content_id));
    return lines.length ? lines : [text(NO_NEWS)];
  }
}
