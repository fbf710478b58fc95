import type {
  GResBourseTitleLvUp,
  GResCompanyListingInfo,
  GResGetBourseTitleBag,
  GResListingApply,
  GResNewTransactionSuccessInfo,
  ListedStock,
} from '../../../data/schema/messages.d.ts';
import { atMidnight } from '../../core/atMidnight.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { ConfigProto } from '../../net/ConfigProto.ts';
import { query, request } from '../../net/request.ts';
import { MessageTip } from '../../ui/tips/MessageTip.ts';
import { BourseCommand } from './BourseCommand.ts';
import { BourseData } from './BourseData.ts';
import { BoursePlateType, type BourseStockRow, BourseStockType, BourseTradeType } from './bourseTypes.ts';
import { BourseUtil } from './BourseUtil.ts';

const TEXT = { placed: [420739, 420749], cancelled: [420740, 420750] };

const RECORD_PRICES = ['stock_price', 'profit', 'highest_price', 'minimum_price'] as const;
/** Members of the listing record that say so when they are 0; any other was left out. */
const COUNTS = ['title_bag_st', 'profit', 'today_buy_stock'];

/** A copy with these members, as far as they are there, turned from hundredths into cash. */
function inCash<Key extends string, T extends Partial<Record<Key, number>>>(record: T, ...keys: Key[]): T {
  const prices = keys.filter((key) => key in record).map((key) => [key, BourseUtil.ConvertPrice(record[key]!)]);
  return { ...record, ...Object.fromEntries(prices) };
}

function rowOf(stock: ListedStock): BourseStockRow {
  const row = inCash(stock, 'stock_price', 'open_price', 'close_price');
  return { ...row, stock_priceDiff: BourseUtil.changeOf(row.stock_price, row.close_price) };
}

function listChanged(type: BourseStockType): void {
  notify(
    type === BourseStockType.All ? BourseCommand.ListingStockInfosRefresh : BourseCommand.Mine_ListingStockInfosRefresh,
  );
}

function takeState({ status, time }: GResListingApply): void {
  BourseData.ListingState = status;
  BourseData.ListingTime = time;
  notify(BourseCommand.ManagementListedRefresh);
}

function takeRecord(answer: GResCompanyListingInfo): void {
  const record = { ...answer, profit: answer.profit ?? 0 };
  BourseData.ListingInfo = inCash(record, ...RECORD_PRICES);
  takeState(answer);
  BourseData.checkIsShowRedSpot();
}

const readRecord = (): unknown => BourseModel.GReqCompanyListingInfo();

/** The record may have gone with the bourse before an answer comes. */
function amendRecord(changes: Partial<GResCompanyListingInfo>): void {
  if (BourseData.ListingInfo) Object.assign(BourseData.ListingInfo, changes);
}

/** The bourse's requests and pushes. */
export class BourseModel {
  static {
    atMidnight(() => {
      // The record outlives the bourse's window, and says how much was bought today.
      if (BourseData.ListingInfo) this.GReqCompanyListingInfo();
    });
  }

  // ── Listing ──

  static GReqCompanyListingInfo() {
    return query(ConfigProto.GReqCompanyListingInfo, {}, takeRecord);
  }

  static GResCompanyListingInfo(news: GResCompanyListingInfo): void {
    if (!BourseData.ListingInfo) return;
    // They name what has changed. An answer comes here too, when other news were taken for it.
    const told = Object.entries(news).filter(([name, value]) => value || (value === 0 && COUNTS.includes(name)));
    amendRecord(inCash(Object.fromEntries(told), ...RECORD_PRICES));
    BourseData.checkIsShowRedSpot();
    if (news.status) takeState({ status: news.status, time: news.time || BourseData.ListingTime });
    else notify(BourseCommand.ManagementListedRefresh);
  }

  static GReqListingApply(plate: BoursePlateType) {
    return request(ConfigProto.GReqListingApply, { plate }, { answered: takeState, reads: readRecord });
  }

  static GReqListingReviewInfo() {
    return query(ConfigProto.GReqListingReviewInfo, {}, ({ listingReviewInfos }) =>
      notify(BourseCommand.ListingReviewViewRefresh, listingReviewInfos),
    );
  }

  static GReqReOpenListingReview() {
    const addsTo = () => BourseData.ListingState;
    return request(ConfigProto.GReqReOpenListingReview, {}, { answered: takeState, addsTo, reads: readRecord });
  }

  static GReqBourseLevelUp() {
    const answered = ({ stock_level }: { stock_level: number }): void => {
      amendRecord({ stock_level });
      notify(BourseCommand.StockUpgradeSucceed);
    };
    return request(ConfigProto.GReqBourseLevelUp, {}, { answered, reads: readRecord });
  }

  static GReqBoursePrivilegeMessage() {
    return query(ConfigProto.GReqBoursePrivilegeMessage, {}, ({ list }) =>
      notify(BourseCommand.BoursePrivilegeMessageRefresh, list),
    );
  }

  // ── Lists ──

  static GReqListingStockInfos(plate: BoursePlateType, self: BourseStockType, page: number) {
    const pages = BourseData.pagesOf(self);
    const { edition } = pages;
    return request(
      ConfigProto.GReqListingStockInfos,
      { plate, self, page, page_size: pages.pageSize },
      {
        again: true,
        answered: ({ listingReviewInfoses, total }) => {
          if (edition !== pages.edition) return;
          pages.take(page, listingReviewInfoses.map(rowOf), total);
          listChanged(self);
        },
      },
    );
  }

  static loadHoldings() {
    return this.GReqListingStockInfos(BoursePlateType.All, BourseStockType.Mine, 1);
  }

  static GReqAllBourseStockVaryInfo(self: BourseStockType) {
    return request(
      ConfigProto.GReqAllBourseStockVaryInfo,
      {},
      {
        again: true,
        answered: ({ infos }) => {
          const pages = BourseData.pagesOf(self);
          // The list may have been begun anew, and its first page still be on its way.
          if (!pages.page) return;
          pages.vary(infos);
          listChanged(self);
        },
      },
    );
  }

  /** After a trade. The holding limit is judged by the holdings, whichever list the player came from. */
  private static reloadLists(): void {
    const { operPlate, operStockType, operPage, ListingInfo } = BourseData;
    this.GReqListingStockInfos(operPlate, operStockType, operPage);
    if (ListingInfo && operStockType !== BourseStockType.Mine) this.loadHoldings();
  }

  // ── Trading ──

  static GReqListingStockDetail(stock_id: number) {
    return query(ConfigProto.GReqListingStockDetail, { stock_id }, (answer) => {
      if (stock_id !== BourseData.boardStockId) return;
      const detail = inCash(answer, 'now_price', 'open_price', 'max_price', 'min_price', 'close_price', 'cost_price');
      BourseData.curStock = { ...detail, stock_id };
      notify(BourseCommand.StockDetailRefresh, BourseData.curStock);
    });
  }

  static GReqLatestPriceVary(stock_id: number) {
    return query(
      ConfigProto.GReqLatestPriceVary,
      { stock_id },
      ({
        stock_price,
        cost_price,
        financing_shares,
        position,
        stock_orders,
        buySellGrades,
        stock_line_price: point,
      }) => {
        const stock = BourseData.curStock;
        if (stock?.stock_id !== stock_id) return;
        stock.now_price = BourseUtil.ConvertPrice(stock_price);
        stock.cost_price = BourseUtil.ConvertPrice(cost_price);
        Object.assign(stock, { financing_shares, position, stock_orders, buySellGrades });
        if (point && point.time !== stock.stockLinePrices.at(-1)?.time) stock.stockLinePrices.push(point);
        notify(BourseCommand.StockDetailRefresh, stock);
      },
    );
  }

  /** The price is in cash, `num` in shares. */
  static GReqBuySellStockForClient(stock_id: number, price: number, num: number, type: BourseTradeType) {
    return request(
      ConfigProto.GReqBuySellStockForClient,
      { stock_id, price: Math.round(price * 100), num, type },
      this.changesOrders(stock_id, TEXT.placed[type]),
    );
  }

  static GReqCancelOrderForClient(order_id: number, stock_id: number, type: BourseTradeType) {
    return request(
      ConfigProto.GReqCancelOrderForClient,
      { id: order_id },
      this.changesOrders(stock_id, TEXT.cancelled[type]),
    );
  }

  private static changesOrders(stockId: number, toast: number) {
    const reads = (): void => {
      this.GReqListingStockDetail(stockId);
      this.reloadLists();
    };
    const answered = (): void => {
      MessageTip.AddMessageInfo(text(toast));
      reads();
    };
    return { answered, reads };
  }

  static GResNewTransactionSuccessInfo({ status }: GResNewTransactionSuccessInfo): void {
    BourseData.TradeNewRecordState = status;
    BourseData.checkIsShowRedSpot();
    this.reloadLists();
    notify(BourseCommand.EquityMarketTradeRecordStateUpdate);
  }

  static GReqBourseExchangeRecord() {
    return query(ConfigProto.GReqBourseExchangeRecord, {}, ({ records }) =>
      notify(BourseCommand.EquityMarketTradeRecordRefresh, records),
    );
  }

  // ── Titles ──

  static GReqBourseTitleLvUp() {
    const answered = ({ titleLv }: GResBourseTitleLvUp): void => {
      // The new title's gift has not been claimed.
      amendRecord({ titleLv, title_bag_st: 0 });
      lumo.EffectsNotify.getInstance().EIBourseTitleUpgradeResp({ titleLv });
      notify(BourseCommand.EquityMarketTitleRefresh);
    };
    return request(ConfigProto.GReqBourseTitleLvUp, {}, { answered, reads: () => this.GReqCompanyListingInfo() });
  }

  static GReqGetBourseTitleBag() {
    const answered = ({ title_bag_st }: GResGetBourseTitleBag): void => {
      amendRecord({ title_bag_st });
      notify(BourseCommand.EquityMarketTitleRefresh);
    };
    return request(ConfigProto.GReqGetBourseTitleBag, {}, { answered, reads: () => this.GReqCompanyListingInfo() });
  }
}
