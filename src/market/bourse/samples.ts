import { DAY, HOUR, midnight, type Player } from '../../../practice/kit/index.ts';
import { goPublic, listing } from '../../../practice/market/listing.ts';
import { raiseCapital, trader } from '../../../practice/market/orders.ts';
import type { Sample, Samples } from '../../../tests/tour/sample.ts';
import { lumo } from '../../lumo.ts';
import { BourseTradeType, ListingStatus } from './bourseTypes.ts';

type Open = Sample['open'];

const STOCK = { held: 10_000_005, other: 10_000_003, newcomer: 10_000_040 };

/** The clock goes back to that hour, never forth: nothing else of the company runs out. */
const atHour = (hour: number) => (player: Player) => {
  player.clockOffset -= 1000 * ((player.seconds - midnight(player.seconds, -1) - hour * HOUR) % DAY);
};

function listed(player: Player): void {
  atHour(15)(player);
  goPublic(player, 2, 11_000, player.seconds - 3 * DAY);
  raiseCapital(player);
}

const reviewed = (status: ListingStatus, steps: number[]) => (player: Player) => {
  const reviews = steps.map((id, n) => ({ id, time: player.seconds - 60 + n }));
  Object.assign(listing(player), { status, time: player.seconds + HOUR, reviews });
};

const AS_LONG = 'The bar behind an offer is as long as the offer is large.';
const MOVES = 'The market moves on.';
const prices = {
  EquityMarketPrice: MOVES,
  EquityMarketPriceMine: MOVES,
  EquityMarketTrade: MOVES,
  EquityMarketPriceOrder: MOVES,
  EquityMarketBuy: MOVES,
  PrivilegeListed: MOVES,
};

const tycoon = (open: Open, arrange: (player: Player) => unknown = atHour(15)): Sample => ({
  like: 'tycoon',
  arrange: (player) => void arrange(player),
  open,
  allow: { aged: prices },
});

const centre: (tab: number, then?: Open) => Open = (tab, then) => async (game) => {
  await game.open(lumo.BourseCommand.BourseCenter, tab);
  await then?.(game);
};

const market: Open = centre(3, async (game) => game.tap(game.view('PopTabView').y_TabBar.children[0]));

const board: (stockId: number, then?: Open) => Open = (stockId, then) =>
  centre(1, async (game) => {
    await game.open(lumo.BourseCommand.EquityMarketTradeView, stockId);
    await then?.(game);
  });

const entry = (side: BourseTradeType, price?: string): Open =>
  board(STOCK.held, async (game) => {
    await game.open(lumo.BourseCommand.EquityMarketOperateView, side);
    const view = game.view('EquityMarketBuy');
    await game.type(view.inputLots, '120');
    if (!price) return;
    await game.type(view.inputPrice, price);
    await game.tap(view.btnAction);
    await game.wait(2500);
  });

const review = centre(3, (game) => game.tap(game.view('ManagementListed').lbl_applyTip));
const records = centre(2, (game) => game.tap(game.view('EquityMarketTitle').groupTradeRecord));
const noTrades = (player: Player) =>
  Object.assign(trader(player), { holdings: [], records: [], titleLv: 1, profit: 0 });

export const samples: Samples = {
  EquityMarketPrice: tycoon(market),
  EquityMarketPriceMine: tycoon(centre(1)),
  'EquityMarketPriceMine.empty': tycoon(centre(1), noTrades),
  EquityMarketFilter: () =>
    lumo.UpManager.popSmallView(new lumo.EquityMarketFilter(), lumo.Language.getLanguage('bourse.filter')),
  EquityMarketTradeRecord: tycoon(records, listed),
  'EquityMarketTradeRecord.empty': tycoon(records, noTrades),

  EquityMarketTrade: tycoon(board(STOCK.held), atHour(18)),
  'EquityMarketTrade.closed': tycoon(board(STOCK.other), atHour(23.25)),
  'EquityMarketTrade.new': tycoon(board(STOCK.newcomer)),
  'EquityMarketTrade.own': tycoon(
    centre(3, (game) => game.tap(game.view('ManagementListed').groupStockDetail)),
    listed,
  ),
  EquityMarketPriceOrder: {
    ...tycoon(board(STOCK.held, (game) => game.tap(game.view('EquityMarketTrade').btnBook))),
    allow: { aged: prices, cut: { asks: AS_LONG, bids: AS_LONG } },
  },
  EquityMarketBuy: tycoon(entry(BourseTradeType.Buy)),
  'EquityMarketBuy.ordered': tycoon(entry(BourseTradeType.Sell, '888')),

  ManagementListed: {
    ...tycoon(centre(3)),
    allow: { aged: { lblFacts: 'A company is worth something else every minute.' } },
  },
  'ManagementListed.listed': tycoon(centre(3), listed),
  'ManagementListed.top': tycoon(centre(3), (player) => {
    listed(player);
    Object.assign(listing(player), { level: 6, highest: 16_850 });
  }),
  ApplyListingView: tycoon(centre(3, (game) => game.tap(game.view('ManagementListed').btn_Up))),
  ListingReviewView: tycoon(review, reviewed(ListingStatus.Rejected, [1, 2, 3])),
  'ListingReviewView.waiting': tycoon(review, reviewed(ListingStatus.InReview, [1])),
  PrivilegeListed: tycoon((game) => game.open(lumo.BourseCommand.PrivilegeListedCenter), listed),

  EquityMarketTitle: tycoon(centre(2)),
  'EquityMarketTitle.top': tycoon(centre(2), (player) =>
    Object.assign(trader(player), { titleLv: 6, title_bag_st: 6, profit: 9e9 }),
  ),
  EquityMarketTitleGiftPanel: tycoon(centre(2, (game) => game.tap(game.view('EquityMarketTitle').groupGift))),
};
