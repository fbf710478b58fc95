/*
 * Plays the bourse as a user would, with taps and typed figures, and compares what the views show
 * with what the practice player and lumo.BourseData hold. Most tests start from atBourse, change
 * the world through `given` or world.act, and let time go by with pass so that orders, reviews and
 * polls can run. Answers are held, refused, lost or pushed by name to bring about orders of
 * arrival that normal play seldom gives. Prices sent in orders are hundredths and quantities are
 * shares, while the player types cash and lots.
 */
import { expect, test } from 'vitest';
import { company, TOWN } from '../../../practice/company.ts';
import type { Player } from '../../../practice/kit/index.ts';
import { goPublic, listing } from '../../../practice/market/listing.ts';
import { loans } from '../../../practice/market/loans.ts';
import { boughtToday, holdingOf, trader } from '../../../practice/market/orders.ts';
import { figuresOf } from '../../../practice/shop/figures.ts';
import { progress } from '../../../practice/task/progress.ts';
import { followGuide } from '../../../tests/support/followGuide.ts';
import { objectsIn } from '../../../tests/support/objectsIn.ts';
import { play, shown } from '../../../tests/support/play.ts';
import { storeTable } from '../../../tests/support/storeTable.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { BourseStockType, BourseTradeType, ListingStatus } from './bourseTypes.ts';
import { plotDay, priceLabels } from './trading/dayLine.ts';

type Game = Awaited<ReturnType<typeof play>>;

/**
 * HELD must be among the practice player's holdings, since the sale tests read its shares without
 * a null check. NEWCOMER must open for trading only on the day after the one atBourse sets.
 */
const [HELD, OTHER, NEWCOMER] = [10_000_005, 10_000_003, 10_000_040];
/**
 * Text ids, not tab indices: the tabs are found by their words. BourseCenter itself takes an
 * index, where 0 opens the listing, 1 the holdings and 2 the titles.
 */
const TAB = { market: 420100, holdings: 420200, titles: 420300, listing: 420400 };

/**
 * The clock is fixed at five past the hour, because quota, opening hours and the day's line depend
 * on it. Months count from 0, so 5 is June. The bourse opens on its listing tab, so a test of
 * another tab has to switch first.
 */
async function atBourse(given?: (player: Player) => unknown, hour = 12): Promise<Game> {
  const game = await play({ like: 'tycoon', at: new Date(2026, 5, 10, hour, 5).getTime(), given });
  await game.open(lumo.BourseCommand.BourseCenter, 0);
  return game;
}

/**
 * Goes straight to a stock's board without passing through a list, so the stock need not be on a
 * page that has been loaded.
 */
async function openBoard(game: Game, stockId: number) {
  await game.open(lumo.BourseCommand.EquityMarketTradeView, stockId);
  return game.view(lumo.EquityMarketTrade);
}

/**
 * Needs the order form to be open already, by way of btnBuy or btnSell. The form is handed back
 * because the same btnAction cancels the order once it has been placed.
 */
async function order(game: Game, price: string | number, lots: string) {
  const entry = game.view(lumo.EquityMarketBuy);
  await game.type(entry.inputPrice, String(price));
  await game.type(entry.inputLots, lots);
  await game.tap(entry.btnAction);
  return entry;
}

/**
 * Goes in steps of five seconds, shorter than the ten seconds between two polls of a BoursePage,
 * so that no step spans two of them. A span that is no multiple of five is rounded up: 12 becomes
 * 15.
 */
async function pass(game: Game, seconds: number): Promise<void> {
  for (let gone = 0; gone < seconds; gone += 5) await game.skip({ seconds: 5 });
  await game.wait(100);
}

/**
 * Steps back through the history of views, which uncovers the one below, as the tests need when a
 * board lies over the bourse.
 */
async function goBack(game: Game): Promise<void> {
  lumo.UpManager.history();
  await game.wait(100);
}

/**
 * Counts from the start of the game, so a test either knows the whole total or compares it with an
 * earlier count.
 */
const asked = (game: Game, name: string): number => game.requests.filter((one) => one === name).length;

// The credit makes the first application fail. Nothing is reloaded between the two attempts, so
// the page has to follow each change of status by itself.
test('a company in debt is refused by letter, repays, asks again, is listed and raises its stock', async () => {
  const game = await atBourse((player) => void (loans(player).credit = { cash: 10_000, status: 0 }));
  const page = game.view(lumo.ManagementListed);
  await game.tap(page.btn_Up);
  const form = game.view(lumo.ApplyListingView);
  // Index 2 of `plates` is Service, whose value is 3. Hence the record below has plate 3, and its
  // privilege building is 2900 + 3 = 2903.
  await game.tap(form.plateChoice.getRadioByIndex(2)!);
  await game.tap(form.btnApply);
  // Within this test the name holds the prompt's words and hides the counter above. The prompt
  // must name both the fee, 500, and the chosen plate.
  const asked = await game.confirm();
  expect([asked, asked]).toEqual([expect.stringContaining('500'), expect.stringContaining(form.lblPlate.text)]);
  expect(game.shows(lumo.ApplyListingView)).toBe(false);
  expect(page.btn_Up.visible).toBe(false);

  // Opens the ListingReviewView, which stays up while the verdict comes in; its button then serves
  // for the second application.
  await game.tap(page.lbl_applyTip);
  await pass(game, 75);
  // The letter is found by its type. If none has come, the next line fails on reading its type.
  const letter = Object.values(lumo.SecretaryData.MessageList).find(
    ({ type }) => type === lumo.SecretaryType.MSystemGMNotice,
  )!;
  expect(lumo.SecretaryData.GetBriefString(letter, letter.type)).toBe(text(420471));
  // The debt is cleared in the world, pledges included, before the second application goes out.
  game.world.act(() => Object.assign(loans(game.player), { credit: null, pledges: [] }));
  await game.tap(game.view(lumo.ListingReviewView).btn_Up);
  expect(game.shows(lumo.ListingReviewView)).toBe(false);
  // Applying again must not grant the building yet; only the review that ends within the next 75
  // seconds does.
  expect(lumo.BourseData.canBuliding(2903)).toBe(false);
  await pass(game, 75);
  expect(lumo.BourseData.ListingInfo).toMatchObject({ plate: 3, stock_level: 1 });
  // Of the two buildings only that of the chosen plate is granted: 2901 belongs to plate 1.
  expect([2903, 2901].map((type) => lumo.BourseData.canBuliding(type))).toEqual([true, false]);

  await game.tap(page.btn_upgrade);
  expect(game.read(page)).toContain(`${text(420501)}2`);
  await game.tap(page.groupStockDetail);
  const { btnBuy, btnSell, lblOwnStock } = game.view(lumo.EquityMarketTrade);
  // A player cannot trade in the company's own stock, so both buttons give way to the label that
  // says so.
  expect([btnBuy.visible, btnSell.visible, lblOwnStock.visible]).toEqual([false, false, true]);
});

test('a founder with too small a stake may not apply', async () => {
  const game = await atBourse();
  // Every shareholder gets the same small stake, so it does not matter which of them is the
  // founder.
  lumo.RoleData.Shareholder.forEach((holder) => (holder.share = 39.9));
  await pass(game, 10);
  await game.tap(game.view(lumo.ManagementListed).btn_Up);
  expect([game.toasts.at(-1), game.shows(lumo.ApplyListingView)]).toEqual([text(420484), false]);
});

test('a company that has grown since the login may apply', async () => {
  const game = await play({ like: 'tycoon' });
  // Puts an outdated figure into the client after the login. The form opens only if the bourse
  // does not rely on that figure.
  lumo.CompanyModule.market_wealth = 0;
  await game.open(lumo.BourseCommand.BourseCenter, 0);
  await game.tap(game.view(lumo.ManagementListed).btn_Up);
  expect(game.shows(lumo.ApplyListingView)).toBe(true);
});

// With this title_bag_st the dot on the titles tab starts dark, so when it lights up later the
// trade is the cause.
test('an order below the ask is filled by a rival, and holdings and records show it', async () => {
  const game = await atBourse((player) => (trader(player).title_bag_st = 3));
  await game.tap(text(TAB.market));
  await game.tap(game.row(game.view(lumo.EquityMarketPrice).stocks.list, 7));
  const board = game.view(lumo.EquityMarketTrade);
  // Both are read before the order, because the cash is taken when the order is placed and not
  // when it is filled.
  const [cash, price] = [game.player.role.cash, lumo.BourseData.curStock!.now_price];
  await game.tap(board.btnBuy);
  const entry = await order(game, price, '3');
  expect([entry.groupCancel.visible, board.btnSell.visible, board.btnBuy.text]).toEqual([true, false, text(420752)]);
  // Three lots are 300 shares, and now_price is in cash, so the amount blocked is the price times
  // 300, rounded to whole cash.
  expect(cash - game.player.role.cash).toBe(Math.round(price * 300));
  await game.close();
  await goBack(game);

  const titlesDot = game.view(lumo.PopTabView).Group_Tips.children[2];
  expect(titlesDot.visible).toBe(false);
  // Gives a rival time to fill the order. Afterwards the 300 shares count as position and nothing
  // is left on order.
  await pass(game, 45);
  expect(titlesDot.visible).toBe(true);
  expect(lumo.BourseData.StockList[7]).toMatchObject({ position: 300, order: 0 });
  await game.tap(text(TAB.titles));
  const titles = game.view(lumo.EquityMarketTitle);
  expect([titles.redSpotRecord.visible, titles.lbl_limit.text]).toEqual([true, `${text(420202)}4/5`]);
  // Looking at the records is what puts out both dots, the one on the page and the one on its tab.
  await game.tap(titles.groupTradeRecord);
  expect(game.view(lumo.EquityMarketTradeRecord).records.items[0]).toMatchObject({
    num: 300,
    type: BourseTradeType.Buy,
  });
  expect([titles.redSpotRecord.visible, titlesDot.visible]).toEqual([false, false]);
});

test('typed orders go out in whole hundredths and shares, and a cancellation returns all', async () => {
  const game = await atBourse();
  const cash = game.player.role.cash;
  const board = await openBoard(game, HELD);
  // In floating point 0.58 * 100 falls just short of 58, so plain truncation would send 57. A
  // buying price of 1.349 still goes down to 134, and 0.299 lots are 29.9 shares, sent as 29.
  // Stray letters are ignored, a purchase is held to the quota of 400,000 shares, and a sale to
  // the shares owned.
  for (const [button, price, lots, sent] of [
    [board.btnBuy, '0.58', '3', { price: 58, num: 300 }],
    [board.btnBuy, '1.349', '0.299', { price: 134, num: 29 }],
    [board.btnBuy, '1.1', '99999', { price: 110, num: 400_000 }],
    [board.btnSell, '812.346', '1x', { price: 81_235, num: 100 }],
    [board.btnSell, '5000', '99999', { price: 99_900, num: holdingOf(game.player, HELD)!.shares }],
  ] as const) {
    await game.tap(button);
    const entry = await order(game, price, lots);
    // The list must match in length too, so this also proves that the order of the round before is
    // gone.
    expect(trader(game.player).orders).toMatchObject([sent]);
    // The second press of the same button cancels, which lets the next round start without an open
    // order.
    await game.tap(entry.btnAction);
    await game.close();
  }
  // After five orders and five cancellations neither cash nor quota may have lost anything.
  expect([game.player.role.cash, lumo.BourseData.quotaLeft]).toEqual([cash, 400_000]);

  await game.tap(board.btnBuy);
  // 0.004 is less than a hundredth and a lone point is no number, so both lack a price; 0.001 lots
  // are a tenth of a share, so the quantity is missing.
  for (const [price, lots, toast] of [
    ['0.004', '1', 420753],
    ['.', '1', 420753],
    ['5', '0.001', 56014],
  ] as const) {
    await order(game, price, lots);
    expect(game.toasts.at(-1)).toBe(text(toast));
  }
  // Only the five valid orders went out under this name; the three refused ones never left the
  // client.
  expect(asked(game, 'GReqBuySellStockForClient')).toBe(5);
});

test('midnight brings a new quota, although the record of yesterday is still known', async () => {
  const game = await atBourse((player) => void (boughtToday(player).shares = 1000));
  await game.open(lumo.BourseCommand.BourseCenter, 2);
  const page = game.view(lumo.EquityMarketTitle);
  const left = lumo.BourseData.quotaLeft;
  // Thirteen hours after 12:05 it is 01:05 of the next day. The page stays open meanwhile, so its
  // label has to change without being opened again.
  await game.skip({ hours: 13 });
  expect([lumo.BourseData.quotaLeft, page.lbl_buy.text]).toEqual([
    left + 1000,
    text(420201) + lumo.BourseUtil.ConvertStockNum(left + 1000),
  ]);
});

test('a sale that meets the bid is paid at once and counts as profit', async () => {
  // Without a cost the whole proceeds are profit, so cash and profit must grow by the same amount.
  const game = await atBourse((player) => (holdingOf(player, HELD)!.cost = 0));
  const [cash, profit] = [game.player.role.cash, lumo.BourseData.ListingInfo!.profit];
  await game.tap((await openBoard(game, HELD)).btnSell);
  await order(game, '0.01', '10');
  // Ten lots are 1000 shares and the recorded price is in hundredths, so 1000 * price / 100 is 10
  // * price. At the 0.01 asked the sale would bring just 10; more than that shows that the bid's
  // price was paid.
  const gain = 10 * trader(game.player).records[0].stock_price;
  expect(gain).toBeGreaterThan(10);
  expect([game.player.role.cash, lumo.BourseData.ListingInfo!.profit]).toEqual([cash + gain, profit + gain]);
});

// Both refusals must come on pressing btnBuy, before the order form opens, and each with its own
// toast.
test.each([
  {
    why: 'the quota is used up',
    given: (player: Player) => (boughtToday(player).shares = 400_000),
    stock: HELD,
    toast: 420719,
  },
  { why: 'the limit is reached', given: (player: Player) => (trader(player).titleLv = 1), stock: OTHER, toast: 420720 },
])('nothing is bought when $why', async ({ given, stock, toast }) => {
  const game = await atBourse(given);
  await game.tap((await openBoard(game, stock)).btnBuy);
  expect([game.toasts.at(-1), game.shows(lumo.EquityMarketBuy)]).toEqual([text(toast), false]);
});

test('the own stock is neither listed among the holdings nor counted', async () => {
  const game = await atBourse((player) => goPublic(player, 1, 5000, player.seconds));
  await game.tap(text(TAB.holdings));
  const { stocks, lblLimit } = game.view(lumo.EquityMarketPriceMine);
  // The data keep four stocks, the own one among them. The list and the count against the limit
  // both leave it out and come to 3.
  expect([lumo.BourseData.Mine_StockList.length, stocks.items.length, lblLimit.text]).toEqual([4, 3, '3/5']);
});

test.each([
  ['a listed company', ListingStatus.Listed, (player: Player) => goPublic(player, 1, 5000, player.seconds)],
  ['a mere trader', ListingStatus.None, (player: Player) => (trader(player).titleLv = 3)],
])("news that come before %s's record do not take its place", async (_, status, given) => {
  const game = await atBourse(given);
  // A deep copy, since the record may be changed in place, and comparing it with itself would
  // prove nothing.
  const record = structuredClone(lumo.BourseData.ListingInfo);
  game.hold('GReqCompanyListingInfo');
  lumo.BourseModel.GReqCompanyListingInfo();
  // The news carry a single field and arrive while the full answer is held back. Once that answer
  // is released the record must be whole again, as it was before.
  await game.push('GResCompanyListingInfo', { today_buy_stock: 5 });
  await game.release('GReqCompanyListingInfo');
  expect([record?.status, lumo.BourseData.ListingInfo]).toEqual([status, record]);
});

test('news of a new title leave the listing as it is', async () => {
  const game = await atBourse((player) => goPublic(player, 1, 5000, player.seconds));
  const record = structuredClone(lumo.BourseData.ListingInfo);
  const news = { titleLv: 4, title_bag_st: 0 };
  // A marker value: if the news restarted the listing's time, 99 would be gone.
  lumo.BourseData.ListingTime = 99;
  // The news come once with status 0 and once with Listed. Neither may touch the listing, while
  // the two title fields are taken over.
  for (const status of [0, ListingStatus.Listed]) await game.push('GResCompanyListingInfo', { ...news, status });
  const { ListingInfo, ListingState, ListingTime } = lumo.BourseData;
  expect([ListingInfo, ListingState, ListingTime]).toEqual([{ ...record, ...news }, ListingStatus.Listed, 99]);
});

test('the market comes page by page, and a page of an earlier filter is dropped', async () => {
  const game = await atBourse();
  // Set before the market tab is opened, so that the first page is already asked for in this size.
  // Object.assign gets past a readonly field. The 17 stocks then make one page of 14 and one of 3.
  Object.assign(lumo.BourseData.market, { pageSize: 14 });
  await game.tap(text(TAB.market));
  const { stocks, choices, btnFilter } = game.view(lumo.EquityMarketPrice);
  // Scrolling to the last row is followed by a drag beyond it, which is what asks for the next
  // page.
  const scrollToEnd = async (): Promise<void> => {
    stocks.scrollToItem(stocks.items.length - 1);
    await game.drag(stocks, { by: { y: -100 } });
    await game.wait(1200);
  };
  // Writes the choice straight into the selectors and then searches. Sort value 2 is the last of
  // sortWays, which puts the highest price first.
  const choose = async (plate: number): Promise<void> => {
    await game.tap(btnFilter);
    Object.assign(choices.Filter, { plate });
    Object.assign(choices.Sort, { stock_price: 2 });
    await game.tap(choices.btnSearch);
  };
  // The first request for the second page fails and the list stays at 14; the next scroll must ask
  // again and reach 17.
  game.refuse('GReqListingStockInfos');
  await scrollToEnd();
  expect(stocks.items).toHaveLength(14);
  await scrollToEnd();
  expect(stocks.items).toHaveLength(17);
  // StockPages counts whole pages, so two of them make 28, which is at least 17, and the list is
  // complete. Another scroll may not send a request.
  const requests = asked(game, 'GReqListingStockInfos');
  await scrollToEnd();
  expect(asked(game, 'GReqListingStockInfos')).toBe(requests);

  // The answers for plates 1 and 2 are both held back and come in together. Until then the old 17
  // rows stay, even when price changes arrive; afterwards only the four rows of plate 2 may be
  // left.
  game.hold('GReqListingStockInfos');
  await choose(1);
  lumo.BourseModel.GReqAllBourseStockVaryInfo(BourseStockType.All);
  await game.wait(200);
  expect(stocks.items).toHaveLength(17);
  await choose(2);
  await game.release('GReqListingStockInfos');
  await game.wait(200);
  const prices = stocks.items.map(({ stock_price }) => stock_price);
  expect(stocks.items.map(({ plate }) => plate)).toEqual(Array(4).fill(2));
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
});

test("the holdings are shown although the answer about the player's own record was lost", async () => {
  const game = await play({ like: 'tycoon', at: new Date(2026, 5, 10, 12, 5).getTime() });
  // The bourse opens without the player's record, and the holdings may not wait for it for ever.
  game.lose('GReqCompanyListingInfo');
  await game.open(lumo.BourseCommand.BourseCenter, 1);
  await pass(game, 25);
  expect(game.view(lumo.EquityMarketPriceMine).stocks.items).not.toEqual([]);
});

test('only the chosen tab polls', async () => {
  const game = await atBourse();
  await game.tap(text(TAB.market));
  const polls = () => ['GReqCompanyListingInfo', 'GReqAllBourseStockVaryInfo'].map((name) => asked(game, name));
  await pass(game, 20);
  // The listing was asked for once, on opening. Twenty seconds on the market tab at one poll every
  // ten make 2.
  expect(polls()).toEqual([1, 2]);
  await game.tap(text(TAB.listing));
  await pass(game, 10);
  // Coming back, the listing tab asks at once to catch up and again ten seconds later, which makes
  // 1 + 2 = 3. The market's count has to stand still.
  expect(polls()).toEqual([3, 2]);
});

test('the chart holds no more after an hour than after a minute', async () => {
  const game = await atBourse();
  const board = await openBoard(game, HELD);
  const line = () => lumo.BourseData.curStock!.stockLinePrices;
  await pass(game, 60);
  const [objects, points] = [objectsIn(board), line().length];
  // Starts from 1 because one minute has already passed. With a new point every two minutes, the
  // 59 that follow bring 29 or 30, depending on where they begin.
  for (let minute = 1; minute < 60; minute++) await game.skip({ seconds: 60 });
  expect(objectsIn(board)).toBeLessThanOrEqual(objects);
  expect(line().length - points).toBeOneOf([29, 30]);
});

test("the day's line ends where its hour lies between opening and close", async () => {
  const game = await atBourse();
  // Opening at 05:00 and closing at 19:10 makes a day of 850 minutes. At 12:05, 425 of them are
  // over, so the line must end halfway across the grid.
  storeTable('BourseSystemStr', [['Bourse_Open_Time', '05:00:00*19:10:00']]);
  const { chart } = await openBoard(game, HELD);
  expect(chart.head.x / chart.grid.width).toBeCloseTo(0.5);
});

test('a board opened after the close does not poll; a new stock tells when it opens', async () => {
  const game = await atBourse(undefined, 22);
  expect(game.read((await openBoard(game, NEWCOMER)).prePurchase)).toContain('2026.06.11');
  await goBack(game);
  await game.skip({ hours: 1 });
  const board = await openBoard(game, HELD);
  // Read after the board has opened, so that requests made on opening do not count as polls.
  const polls = asked(game, 'GReqLatestPriceVary');
  await pass(game, 15);
  expect([board.closedMark.visible, asked(game, 'GReqLatestPriceVary')]).toEqual([true, polls]);
});

test("an order answered after its board has closed does not put its stock on another's", async () => {
  const game = await atBourse();
  await game.tap((await openBoard(game, HELD)).btnBuy);
  // Held so that the answer for HELD comes only when the board of OTHER is already open. The
  // current stock must then remain OTHER.
  game.hold('GReqBuySellStockForClient');
  await order(game, '1', '1');
  await game.close();
  await goBack(game);
  await openBoard(game, OTHER);
  await game.release('GReqBuySellStockForClient');
  await game.wait(200);
  expect(lumo.BourseData.curStock?.stock_id).toBe(OTHER);
});

test('points are placed in the band, and figures written, at their edges', async () => {
  await play();
  const line = [0, -1, 800, 1200].map((price, time) => ({ time, price }));
  // The point with price -1 is left out and the latest comes first. Multiplying x by 9 undoes the
  // step of 1/9 and gives the times 3, 2 and 0 again; rounding removes floating-point remainders.
  const points = plotDay(line, 10, 10, 1 / 9).map(({ x, y }) => [x * 9, y].map((n) => Number(n.toFixed(2))));
  expect(points).toEqual([
    [3, 1.5],
    [2, 0],
    [0, 0.5],
  ]);
  expect(priceLabels(10)).toEqual(['8.98', '9.50', '10', '10.50', '11.02']);
  expect(priceLabels(0.5)[0]).toBe('0.445');
  // A rise from 10 to 11 is 100 * 1 / 10 = 10 percent. Without a previous close there is no
  // division by 0: the change is 0 and is written as a rise.
  expect(
    [
      [11, 10],
      [9, 10],
      [5, 0],
    ].map(([now, close]) => lumo.BourseUtil.getPercentText(now, close)),
  ).toEqual(['<color=#ED5152>+10%</color>', '<color=#229E0C>-10%</color>', '<color=#ED5152>+0%</color>']);
});

test('a title brings its gift once, and the next title a new one', async () => {
  const game = await atBourse();
  await game.tap(text(TAB.titles));
  const titles = game.view(lumo.EquityMarketTitle);
  const silver = game.player.role.silver;
  await game.tap(titles.groupGift);
  const gifts = game.view(lumo.EquityMarketTitleGiftPanel);
  // btn_get is pressed three times, once on the gift reached by img_right and twice after going
  // back, yet silver may grow by 2000 only once.
  for (const control of [gifts.img_right, gifts.btn_get, gifts.img_left, gifts.btn_get, gifts.btn_get])
    await game.tap(control);
  expect(game.toasts).toEqual(expect.arrayContaining([text(420388, text(420344)), text(420389, text(420343))]));
  expect([game.player.role.silver, titles.redSpot.visible]).toEqual([silver + 2000, false]);
  await game.close();

  await game.tap(titles.btn_Up);
  await game.celebrate();
  // The new title lights the dot again, since its own gift is still to be fetched.
  expect([titles.lbl_titleText.text, titles.redSpot.visible]).toEqual([text(420344), true]);
  await game.tap(titles.btn_Up);
  expect(game.toasts.at(-1)).toBe(text(420339));
});

test('what a title lets one buy a day is told in lots on one line, however the platform words it', async () => {
  const game = await play({ like: 'tycoon', given: (player) => void (trader(player).titleLv = 5) });
  // Replaces the wording before the page is built: markup around the figure and a <br>. The line
  // shown must hold the figure without the font tag and with a plain line break.
  Object.assign(lumo.Language.getInstance().getObject(), { 420325: "<font size='32'>%s</font><br>A day" });
  await game.open(lumo.BourseCommand.BourseCenter, 2);
  const gains = shown(game.view(lumo.EquityMarketTitle)).filter((part) => part instanceof lumo.Rich);
  const quota = gains.find((line) => line.text === `${text(420102, '16,000')} + 14,000\nA day`);
  // If no line matched, the value is undefined and the check fails here.
  expect(quota?.label.numLines).toBe(2);
});

test('a board over which the bourse was opened once more still sells', async () => {
  const game = await atBourse();
  const board = await openBoard(game, OTHER);
  // Opens the bourse over the board, without naming a tab; going back uncovers the board, which
  // must still know its stock.
  await game.open(lumo.BourseCommand.BourseCenter);
  await goBack(game);
  await game.tap(board.btnBuy);
  expect(game.shows(lumo.EquityMarketBuy)).toBe(true);
});

test('a gift whose answer is lost counts as claimed all the same', async () => {
  const game = await atBourse();
  await game.tap(text(TAB.titles));
  const titles = game.view(lumo.EquityMarketTitle);
  await game.tap(titles.groupGift);
  // The request itself gets through and only its answer is lost, so the gift is paid although the
  // client does not know. The dot stays lit until the client has asked anew.
  game.loseAnswer('GReqGetBourseTitleBag');
  await game.tap(game.view(lumo.EquityMarketTitleGiftPanel).btn_get);
  expect(titles.redSpot.visible).toBe(true);
  await pass(game, 15);
  expect(titles.redSpot.visible).toBe(false);
});

test('answers that come after the bourse has closed do no harm, and the next account inherits nothing', async () => {
  const game = await atBourse((player) => {
    goPublic(player, 1, 20_000, player.seconds);
  });
  // The answer to the upgrade is held until the bourse is closed, and news of a trade follow with
  // no page open to receive them. The level must still rise to 2.
  game.hold('GReqBourseLevelUp');
  await game.tap(game.view(lumo.ManagementListed).btn_upgrade);
  await game.close();
  await game.release('GReqBourseLevelUp');
  await game.push('GResNewTransactionSuccessInfo', { status: 1 });
  await pass(game, 5);
  expect([listing(game.player).level, lumo.BourseData.canBuliding(2901)]).toEqual([2, true]);
  await game.changeAccount('complete');
  const { ListingState, TradeNewRecordState } = lumo.BourseData;
  // Both states must be back at 0 for the next account, although the one before it was listed and
  // had just been told of a trade.
  expect([ListingState, TradeNewRecordState]).toEqual([0, 0]);
});

test('the guide leads from the city to the bourse and round its tabs, once', async () => {
  const game = await play({
    like: 'tycoon',
    given: (player) => (progress(player).guide = { index: 64001, step: 351 }),
  });
  // A set, because a page may be shown during several steps of the guide; its size of 3 means that
  // each of the three pages was seen.
  const seen = new Set<unknown>();
  await followGuide(game, () => {
    for (const page of [lumo.ManagementListed, lumo.EquityMarketPrice, lumo.EquityMarketTitle])
      if (game.shows(page)) seen.add(page);
    return progress(game.player).guide.index === 67001;
  });
  expect([seen.size, progress(game.player).guide.step]).toEqual([3, 102]);
  await game.close();
  await game.open(lumo.BourseCommand.BourseCenter, 0);
  // Leaves the guide time to start again if it were going to; the tap that follows must then find
  // the tabs free.
  await game.wait(1000);
  expect(lumo.TaskData.IsTalk).toBe(false);
  await game.tap(text(TAB.holdings));
});

test("a listing's visitors count among the customers of a shop in the town", async () => {
  const { player } = await play({ like: 'tycoon' });
  // A copy of the first shop placed in the town, so the company's own shop stays as it is.
  const shop = { ...company(player).shops[0], map_type: TOWN };
  const customers = (): number => figuresOf(player, shop).listed.total_population;
  const before = customers();
  Object.assign(listing(player), { status: ListingStatus.Listed, level: 1 });
  // Only the listing changes between the two counts, so the difference must be exactly the
  // population that the table gives for level 1.
  expect(customers() - before).toBe(lumo.Config.BoursePriceLevel[1]!.DreamPopulation);
});
