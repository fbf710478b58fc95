/*
 * Sends the stock market's requests, writes their answers into StockData and then notifies, so
 * that the lists read shared state and need no message. A list answer replaces the stocks, the
 * quota level and the units left; between two of them, a purchase or sale changes one stock's
 * holding through takeHolding. The fields are written before the notifications go out, because the
 * listeners read StockData. Loading the module also arranges for a fresh list at midnight.
 */
import type {
  GResStockBoardList,
  GResStockBuyQuota,
  GResStockList,
  GResStockPriceList,
  StockHolding,
} from '../../../data/schema/messages.d.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import { hasRow } from '../../core/tables/hasRow.ts';
import { notify } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query, request } from '../../net/request.ts';
import { wireScale } from './prices.ts';
import { StockCommand } from './StockCommand.ts';
import { StockData } from './StockData.ts';

type Holding = Pick<StockHolding, 'hold_number' | 'total_cost'>;

const QUOTA_RAISED = 100067;
const [FOLLOWED, UNFOLLOWED] = [99182, 99183];

export const holdingOf = ({ hold_number, total_cost }: Holding): Holding => ({
  hold_number,
  total_cost,
});

/** The stock market's requests, and what their answers change. */
export class StockModule {
  static {
    atMidnight(() => {
      // The bar tells whether stocks can be bought.
      this.ReqStockList().for({}, () => notify(lumo.ToolBarCommand.UPDATE_RED_POINT_UI));
    });
  }

  static ReqStockList() {
    return query(ConfigProto.GReqStockList, {}, (answer) => this.ResStockList(answer));
  }

  static ResStockList({ config_level, left_times, list }: GResStockList): void {
    StockData.ConfigLevel = config_level;
    StockData.LeftTimes = left_times;
    // Prices come in hundredths, so 240 is kept as 2.4, while total_cost stays in hundredths. The
    // spread makes new records, so the answer keeps its wire prices. Ascending stock_id matters to
    // StockListAll, which scrolls by the index of the first stock that is not open.
    StockData.StockList = list
      .filter(hasRow('Stock', 'stock_id'))
      .map((stock) => ({ ...stock, price: stock.price / wireScale }))
      .sort((a, b) => a.stock_id - b.stock_id);
    notify(StockCommand.refresh_StockListAll);
    notify(StockCommand.refresh_StockListMy);
    notify(StockCommand.refresh_StockListBottom);
    notify(StockCommand.refresh_StockListBottomInfo);
  }

  /** The answer does not name its stock: one that comes after its screen has gone must not reach another's. */
  static GReqStockPriceList(stock_id: number) {
    // Set before the request goes out, because GResStockPriceList asks for the guide's prices by
    // this id.
    StockData.cur_stock_id = stock_id;
    return query(
      ConfigProto.GReqStockPriceList,
      { stock_id },
      (line) => stock_id === StockData.stock_id && this.GResStockPriceList(line),
    );
  }

  static GResStockPriceList(line: GResStockPriceList): void {
    const scripted = StockData.guidePrices(StockData.cur_stock_id);
    // Walks from the newest point back and gives each the last scripted price still left; once
    // those run out, pop yields undefined and the older points keep the server's price. With two
    // scripted prices and five points, the last two change. toReversed copies only the array, so
    // these are the points of the line sent on below.
    for (const point of line.stocks.toReversed()) point.price = scripted.pop() ?? point.price;
    notify(StockCommand.refresh_StockView, line);
  }

  static GReqStockNewPrice(stock_id: number) {
    return request(ConfigProto.GReqStockNewPrice, { stock_id }, () => {});
  }

  static ReqBoardList() {
    return query(ConfigProto.GReqStockBoardList, {}, (answer) => this.ResBoardList(answer));
  }

  static ResBoardList({ list }: GResStockBoardList): void {
    StockData.BoardList = [];
    // Indexed by board_id: a gap in the ids leaves a hole, and of two entries with one id the
    // later stays.
    for (const news of list) StockData.BoardList[news.board_id] = news;
    notify(StockCommand.refresh_StockView, 'bm');
    notify(StockCommand.refresh_StockBoardView);
  }

  // ── Trading ────────────────────────────────────────────────────────────────────────────────────────────────────

  /** `buy_time` names the price point that was quoted. */
  static buy(stock_id: number, buy_time: number, buy_number: number) {
    return request(
      ConfigProto.GReqStockBuy,
      { stock_id, buy_time, buy_number },
      {
        answered: (answer) => {
          // By now: when this was asked for, a sale may still have been on its way.
          const before = StockData.getStockInfo(stock_id)?.hold_number ?? answer.hold_number - buy_number;
          // Charges the quota by what the holding grew: with 50 held and 10 bought, the answer
          // says 60 and 10 units go. A stock absent from the list is charged buy_number. This has
          // to come before takeHolding, which overwrites the old hold_number.
          StockData.LeftTimes -= answer.hold_number - before;
          const detail = lumo.RoleData.RoleDetail;
          if (detail && StockData.isSpecial()) detail.first_buy_stockid ||= stock_id;
          this.takeHolding(stock_id, answer);
        },
        reads: () => this.ReqStockList(),
      },
    );
  }

  /** The money display stays held after a good answer, for whoever tells of the gain. */
  static sell(stock_id: number, sell_time: number, sell_number: number) {
    return request(
      ConfigProto.GReqStockSell,
      { stock_id, sell_time, sell_number },
      {
        hold: ['coins'],
        answered: (answer) => {
          const detail = lumo.RoleData.RoleDetail;
          if (detail && StockData.isSpecial() && StockData.firstBought === stock_id) detail.first_buy_stock = 1;
          this.takeHolding(stock_id, answer);
          // Comes after takeHolding, so the check finds the holding as the sale left it.
          lumo.MainTaskModule.CheckFinishTask(lumo.TaskKey.stockIncome);
        },
        reads: () => this.ReqStockList(),
      },
    );
  }

  /** The lists need not wait for their next poll. */
  private static takeHolding(stockId: number, holding: Holding): void {
    const stock = StockData.getStockInfo(stockId);
    // Changes the list's own record in place and copies just the two holding fields, so nothing
    // else in the answer reaches it. A stock that is not listed is passed over.
    if (stock) Object.assign(stock, holdingOf(holding));
  }

  /** `buy_type` is the money that pays: silver or gold. */
  static ReqStockBuyQuota(config_level: number, buy_type: number) {
    return request(
      ConfigProto.GReqStockBuyQuota,
      { config_level, buy_type },
      { answered: (answer) => this.ResStockBuyQuota(answer), reads: () => this.ReqStockList() },
    );
  }

  static ResStockBuyQuota({ config_level, left_times }: GResStockBuyQuota): void {
    StockData.ConfigLevel = config_level;
    StockData.LeftTimes = left_times;
    notify(StockCommand.refresh_StockView, 'dt');
    lumo.MessageTip.AddMessageInfo2Tag(QUOTA_RAISED);
  }

  // ── The secretary's stock ──────────────────────────────────────────────────────────────────────────────────────

  static ReqSetStockBottom(stock_id: number) {
    return request(ConfigProto.GReqAssistantStockSet, { stock_id }, () => this.ResSetStockBottom(stock_id));
  }

  static ResSetStockBottom(stockId: number): void {
    // Following one stock ends the following of another. The flag has to be the number 0 or 1,
    // because the rows add it to a text id. An id that is not listed clears them all and shows no
    // message.
    for (const stock of StockData.StockList) stock.follow = Number(stock.stock_id === stockId);
    if (StockData.getStockInfo(stockId)) lumo.MessageTip.AddMessageInfo2Tag(FOLLOWED);
    notify(StockCommand.refresh_StockListBottom);
  }

  static GReqAssistantStockCancel(stock_id: number) {
    return request(ConfigProto.GReqAssistantStockCancel, { stock_id }, () => this.GResAssistantStockCancel(stock_id));
  }

  static GResAssistantStockCancel(stockId: number): void {
    const stock = StockData.getStockInfo(stockId);
    if (stock) {
      stock.follow = 0;
      lumo.MessageTip.AddMessageInfo2Tag(UNFOLLOWED);
    }
    notify(StockCommand.refresh_StockListBottom);
  }
}
