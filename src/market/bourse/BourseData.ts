import type { BourseOrder, GResCompanyListingInfo, PlateHolder } from '../../../data/schema/messages.d.ts';
import { atLogout } from '../../core/atLogout.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { PopTabView } from '../../ui/panel/PopTabView.ts';
import {
  BoursePlateType,
  type BourseStockDetail,
  type BourseStockRow,
  BourseStockType,
  BourseTradeType,
  ListingStatus,
  PRIVILEGE_BUILDINGS,
} from './bourseTypes.ts';
import { StockPages } from './StockPages.ts';
import { titleRow } from './tables.ts';

const PLATE_NAMES = 420160;
const CENTRE = 'EquityMarketPrice_EquityMarketPriceMine_EquityMarketTitle_ManagementListed';
const TITLES = { tab: 2, key: 'EquityMarketTitle' };

/** What the client knows of the bourse. */
export class BourseData {
  /** The player's own record, with its prices and profit in cash. It goes with the listing tab. */
  static ListingInfo: (GResCompanyListingInfo & { profit: number }) | null = null;
  static ListingState = ListingStatus.None;
  /** When the review ends. */
  static ListingTime = 0;

  static readonly market = new StockPages(30, 'updates');
  static readonly holdings = new StockPages(100, 'replaces');
  /** What a list screen asked for last: it is asked for again after every trade. */
  static operPlate = BoursePlateType.All;
  static operStockType = BourseStockType.All;
  static operPage = 0;

  /** The stock whose board is open, and its detail once that has come. */
  static boardStockId: number | null = null;
  static curStock: BourseStockDetail | null = null;

  /** 1 while a filled order has not been looked at. */
  static TradeNewRecordState = 0;
  /** By plate. */
  static PrivilegeList: Record<number, PlateHolder | undefined> = {};

  static readonly clear = atLogout(() => {
    this.ListingInfo = this.curStock = this.boardStockId = null;
    this.ListingTime = this.operPage = this.TradeNewRecordState = 0;
    this.ListingState = ListingStatus.None;
    this.operPlate = BoursePlateType.All;
    this.operStockType = BourseStockType.All;
    this.PrivilegeList = {};
    this.market.reset();
    this.holdings.reset();
  });

  static get StockList(): readonly BourseStockRow[] {
    return this.market.rows;
  }

  static get Mine_StockList(): readonly BourseStockRow[] {
    return this.holdings.rows;
  }

  static pagesOf(type: BourseStockType): StockPages {
    return type === BourseStockType.All ? this.market : this.holdings;
  }

  static getPlateName(plate: number): string {
    return text(PLATE_NAMES + plate);
  }

  // ── The title and its limits ──

  static get titleLevel(): number {
    return this.ListingInfo?.titleLv || 1;
  }

  /** Shares that may still be bought today. */
  static get quotaLeft(): number {
    return Math.max(0, (titleRow(this.titleLevel)?.BuyStockPerDay ?? 0) - (this.ListingInfo?.today_buy_stock ?? 0));
  }

  static get holdingLimit(): number {
    return titleRow(this.titleLevel)?.StockHoldingNum ?? 0;
  }

  /** The own company's stock is no holding, and does not count against the limit. */
  static get othersHeld(): BourseStockRow[] {
    return this.Mine_StockList.filter((row) => !this.isOwn(row));
  }

  static isOwn({ stock_id }: { stock_id: number }): boolean {
    return stock_id === this.ListingInfo?.stock_id;
  }

  // ── The stock on the board ──

  static getStockOrder(type: BourseTradeType): BourseOrder | null {
    return this.curStock?.stock_orders.find((order) => order.type === type) ?? null;
  }

  static CheckMineStockHasPostion(): boolean {
    return this.Mine_StockList.some(({ stock_id, position }) => stock_id === this.curStock?.stock_id && position > 0);
  }

  /** Whether there is room for one more stock. */
  static CheckHoldStockState(limit: number): boolean {
    return this.curStock !== null && this.othersHeld.length < limit;
  }

  // ── Privileges and dots ──

  static canBuliding(buildingType: number): boolean {
    const holder = this.PrivilegeList[buildingType - PRIVILEGE_BUILDINGS];
    return holder?.server_id === Number(lumo.AppConfig.Server.id) && holder.rid === lumo.RoleData.RoleID;
  }

  /** The titles tab is marked while its gift or a new trade waits. */
  static checkIsShowRedSpot(): void {
    const { UpManager } = lumo;
    const isMarked = (this.ListingInfo !== null && !this.ListingInfo.title_bag_st) || this.TradeNewRecordState !== 0;
    if (!isMarked) UpManager.hideTagTips(TITLES.key, TITLES.tab);
    const top = UpManager.CurrentPanel;
    if (top?.name === CENTRE) UpManager.showTagTips(top as PopTabView, TITLES.key, isMarked ? [TITLES.tab] : []);
  }
}
