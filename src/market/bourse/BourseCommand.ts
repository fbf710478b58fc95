import type { BourseTradeRecord, ListingReview, PlateLeader } from '../../../data/schema/messages.d.ts';
import { FeatureCommand } from '../../core/FeatureCommand.ts';
import { note, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import { type BourseStockDetail, BourseTradeType } from './bourseTypes.ts';

const TITLE = 420000;
const TABS = [420100, 420200, 420300, 420400];
const LISTING_TAB = 3;
const TEXT = {
  records: 420203,
  gifts: 420361,
  apply: 420440,
  review: 420460,
  privileges: 420600,
  board: 420700,
  book: 420711,
  entry: [420731, 420741],
};

function popUp(view: GPanel | null, title: number): void {
  if (view) lumo.UpManager.popSmallView(view, text(title));
}

/** Opens the bourse's screens. */
export class BourseCommand extends FeatureCommand {
  /** With the tab; none, or 0, is the listing's. */
  static readonly BourseCenter = this.answers('BourseCenter', (tab: number | undefined) => {
    const pages = ['EquityMarketPrice', 'EquityMarketPriceMine', 'EquityMarketTitle', 'ManagementListed'] as const;
    lumo.UpManager.tabView(text(TITLE), lumo.UpManager.tabTitles(TABS), pages, tab || LISTING_TAB);
  });
  static readonly ApplyListingView = this.answers('ApplyListingView', () =>
    popUp(lumo.UpManager.newView('ApplyListingView'), TEXT.apply),
  );
  static readonly PrivilegeListedCenter = this.answers('PrivilegeListedCenter', () =>
    lumo.UpManager.tabOneView(text(TITLE), text(TEXT.privileges), 'PrivilegeListed'),
  );
  static readonly ListingReviewView = this.answers('ListingReviewView', () =>
    lumo.UpManager.tabOneView(text(TITLE), text(TEXT.review), 'ListingReviewView'),
  );
  static readonly EquityMarketTradeRecord = this.answers('EquityMarketTradeRecord', () =>
    lumo.UpManager.tabOneView(text(TITLE), text(TEXT.records), 'EquityMarketTradeRecord'),
  );
  static readonly EquityMarketTradeView = this.answers('EquityMarketTradeView', (stockId: number) =>
    lumo.UpManager.tabOneView(text(TITLE), text(TEXT.board), 'EquityMarketTrade', stockId),
  );
  static readonly EquityMarketOrderView = this.answers('EquityMarketOrderView', () =>
    popUp(lumo.UpManager.newView('EquityMarketPriceOrder'), TEXT.book),
  );
  static readonly EquityMarketOperateView = this.answers('EquityMarketOperateView', (type: BourseTradeType) =>
    popUp(lumo.UpManager.newView('EquityMarketBuy', type), TEXT.entry[type]),
  );
  static readonly EquityMarketTitleGiftView = this.answers('EquityMarketTitleGiftView', () =>
    popUp(lumo.UpManager.newView('EquityMarketTitleGiftPanel'), TEXT.gifts),
  );

  /** The listing record or the state of the review has changed. */
  static readonly ManagementListedRefresh = note('ManagementListedRefresh');
  static readonly ListingReviewViewRefresh = note<ListingReview[]>('ListingReviewViewRefresh');
  static readonly EquityMarketTradeRecordRefresh = note<BourseTradeRecord[]>('EquityMarketTradeRecordRefresh');
  static readonly EquityMarketTradeRecordStateUpdate = note('EquityMarketTradeRecordStateUpdate');
  static readonly EquityMarketTitleRefresh = note('EquityMarketTitleRefresh');
  static readonly ListingStockInfosRefresh = note('ListingStockInfosRefresh');
  static readonly Mine_ListingStockInfosRefresh = note('Mine_ListingStockInfosRefresh');
  static readonly StockDetailRefresh = note<BourseStockDetail>('StockDetailRefresh');
  static readonly StockUpgradeSucceed = note('StockUpgradeSucceed');
  static readonly BoursePrivilegeMessageRefresh = note<PlateLeader[]>('BoursePrivilegeMessageRefresh');
}
