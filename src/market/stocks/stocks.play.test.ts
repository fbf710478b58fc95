/*
 * Plays the stock market against the practice server, from a purchase in the list to the
 * secretary's own buying, and checks the client's figures beside the server's. A quote follows
 * from the stock and the second, so secondsUntil can search ahead for a suitable price before the
 * game skips to it. Where the order of answers matters, hold keeps one back and release lets it
 * through.
 */
import { expect, test, vi } from 'vitest';
import { table } from '../../../practice/kit/index.ts';
import { portfolio, quotaOf } from '../../../practice/market/portfolio.ts';
import { quote } from '../../../practice/market/quotes.ts';
import { objectsIn } from '../../../tests/support/objectsIn.ts';
import { play } from '../../../tests/support/play.ts';
import { backToCity } from '../../../tests/support/wayOut.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { StockAutoBottomItem, StockListItem } from './lists/stockRows.ts';
import { plot } from './trading/plot.ts';

const STOCK = 1;

/** Seconds until the stock's price is such, and stays so for a quarter of a minute. */
function secondsUntil(now: number, fits: (wirePrice: number) => boolean): number {
  const [stock] = table('Stock');
  for (let wait = 0; wait < 86_400; wait += 5) {
    // Looks at four moments over 15 seconds, so that the price still fits while screens open and
    // taps are made. The search takes steps of five seconds through one day.
    if ([0, 5, 10, 15].every((more) => fits(quote(stock, now + wait + more).price))) return wait;
  }
  throw new Error('The price never gets there');
}

test('a stock is bought low from the list, and sold high for a windfall', async () => {
  const game = await play();
  await game.skip({ seconds: secondsUntil(game.player.seconds, (price) => price <= 240) });
  await game.open(lumo.StockCommand.StockListAll);
  await game.tap(game.row<StockListItem>(game.view(lumo.StockListAll).stocks.list, 0));
  const view = game.view(lumo.StockView);
  const cash = lumo.RoleData.Cash;
  await game.tap(view.BuyBtn);
  expect(game.toasts.at(-1)).toBe(text(100034));
  await game.wait(800);
  view.SliderBuy.setValue(200, true);
  // Reckoned before the tap, since a newer quote would change the last point. The wire price is
  // already the cash for one unit, so nothing is scaled.
  const paid = 200 * view.stockData!.stocks.at(-1)!.price;
  await game.tap(view.BuyBtn);
  expect([cash - lumo.RoleData.Cash, view.HoldText.text, lumo.StockData.LeftTimes]).toEqual([paid, '200', 300]);
  expect(view.chart.CostLine.visible).toBe(true);
  await game.wait(1500);

  await game.skip({ seconds: secondsUntil(game.player.seconds, (price) => price >= 520) });
  await game.wait(2000);
  view.SliderSell.setValue(200, true);
  // The proceeds too are reckoned before the tap; the gain shown is these less what was paid.
  const [before, got] = [game.player.role.cash, 200 * view.stockData!.stocks.at(-1)!.price];
  expect(view.GainText.text).toBe(`+${lumo.Utils.ConvertNumberCommon(got - paid)}`);
  await game.tap(view.SellBtn);
  expect(String(await game.celebrate())).toContain(text(719016));
  expect([lumo.RoleData.Cash - before, view.GainText.text, view.chart.CostLine.visible]).toEqual([got, '0', false]);
});

test('a purchase brings no word of another guide that has been left', async () => {
  const game = await play();
  lumo.TaskGuidanceUtil.runGuide(5004);
  await game.open(lumo.StockCommand.StockView, STOCK);
  const view = game.view(lumo.StockView);
  view.SliderBuy.setValue(1, true);
  await game.tap(view.BuyBtn);
  expect([view.HoldText.text, lumo.TaskData.IsTalk]).toEqual(['1', false]);
});

test('one purchase is sent for each quote, even if it is refused', async () => {
  const game = await play();
  await game.open(lumo.StockCommand.StockView, STOCK);
  const view = game.view(lumo.StockView);
  const quoted = () => view.stockData!.stocks.at(-1)!.date_time;
  const first = quoted();
  // Waits for a quote newer than the one the screen opened with, so that the purchases below start
  // on a fresh one.
  await game.until(() => quoted() > first);
  view.SliderBuy.setValue(10, true);
  const buyTwice = async (told = text(100033)): Promise<void> => {
    for (let n = 0; n < 2; n++) {
      await game.tap(view.BuyBtn);
      await game.wait(800);
    }
    // Only the last message is checked, the one that the second tap brings after the first has
    // used up the quote.
    expect(game.toasts.at(-1)).toBe(told);
  };
  game.refuse('GReqStockBuy');
  await buyTwice();
  expect(view.HoldText.text).toBe('0');
  const refused = quoted();
  await game.until(() => quoted() > refused);
  // With the answer held back, the second tap meets a purchase still on its way and gets other
  // words. The holding ends at 10 and not 20, so only one purchase was carried out.
  game.hold('GReqStockBuy');
  await buyTwice(text('stock.buying'));
  await game.release('GReqStockBuy');
  expect(view.HoldText.text).toBe('10');
});

// 100 units are held when a sale of 50 and a purchase of 10 are sent, and the sale is answered
// first. The purchase then finds 50 held and 60 in its answer, hence 10. Measured from the 100
// held at the time of asking, it would come to -40 and spoil the quota.
test('a purchase counts by itself, also while a sale is on its way', async () => {
  const game = await play();
  await game.open(lumo.StockCommand.StockView, STOCK);
  const view = game.view(lumo.StockView);
  const quoted = () => view.stockData!.stocks.at(-1)!.date_time;
  await game.wait(800);
  view.SliderBuy.setValue(100, true);
  await game.tap(view.BuyBtn);
  const first = quoted();
  await game.until(() => quoted() > first);
  game.hold('GReqStockSell');
  game.hold('GReqStockBuy');
  view.SliderSell.setValue(50, true);
  await game.tap(view.SellBtn);
  view.SliderBuy.setValue(10, true);
  await game.tap(view.BuyBtn);
  await game.release('GReqStockSell');
  const celebrate = vi.spyOn(lumo.EffectManager, 'startupEffect');
  await game.release('GReqStockBuy');
  expect(celebrate.mock.lastCall?.[1]).toMatchObject({ stock_id: STOCK, buy_number: 10 });
  expect([view.HoldText.text, lumo.StockData.LeftTimes]).toEqual(['60', quotaOf(game.player).left_times]);
});

test('the chart holds no more after an hour than after a minute', async () => {
  const game = await play();
  await game.open(lumo.StockCommand.StockView, 9);
  const view = game.view(lumo.StockView);
  const drawn = () => (view.chart.m_pDrawRect as unknown as { commands: unknown[] }).commands.length;
  await game.wait(60_000);
  const [objects, strokes] = [objectsIn(view), drawn()];
  // 708 skips of 5 seconds are 3540, which with the first minute make an hour.
  for (let step = 0; step < 708; step++) await game.skip({ seconds: 5 });
  await game.wait(1000);
  // Shows that quotes kept coming; a chart that had stopped would pass the size checks as well.
  expect(game.player.seconds - view.stockData!.stocks.at(-1)!.date_time).toBeLessThan(8);
  expect(objectsIn(view)).toBeLessThanOrEqual(objects);
  // The line grows by a quarter within each interval, and then moves left.
  expect(drawn()).toBeLessThan(strokes * 1.3);
});

test("a line that comes after its screen has closed does not reach another stock's", async () => {
  const game = await play();
  game.hold('GReqStockPriceList');
  await game.open(lumo.StockCommand.StockView, 6);
  await game.close();
  await game.open(lumo.StockCommand.StockView, STOCK);
  const draw = vi.spyOn(game.view(lumo.StockView).chart, 'draw');
  await game.release('GReqStockPriceList');
  // Without this the loop below would pass on no calls at all.
  expect(draw).toHaveBeenCalled();
  for (const [, tag] of draw.mock.calls) expect(Number(tag)).toBeLessThanOrEqual(6);
});

test('the quota is raised with silver or gold, up to its last step', async () => {
  const game = await play();
  await game.open(lumo.StockCommand.StockView, STOCK);
  const view = game.view(lumo.StockView);
  const [silver, bound] = [lumo.RoleData.Silver, lumo.RoleData.BindingGold];
  await game.tap(view.LeftAddBtn);
  await game.tap(text(106355));
  // The first step costs 10 bound gold and lifts the limit by 500 to 1000. Silver then pays for
  // six more steps of 500 up to 4000, where the button goes.
  expect([bound - lumo.RoleData.BindingGold, view.SliderBuy.getMaximum()]).toEqual([10, 1000]);
  while (view.LeftAddBtn.visible) {
    await game.tap(view.LeftAddBtn);
    await game.tap(text(106356));
  }
  expect([silver - lumo.RoleData.Silver, quotaOf(game.player).left_times]).toEqual([10_800, 4000]);
});

test('the secretary watches one stock, and buys it at its bottom price', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.StockCommand.StockAutoBottom);
  const view = game.view(lumo.StockAutoBottom);
  // The second choice has to replace the first. Row 0 is still STOCK after the first tap, because
  // the row taken out stood further down.
  for (const index of [4, 0]) await game.tap(game.row<StockAutoBottomItem>(view.stocks.list, index).txt_btn);
  expect([view.followItem.data!.stock_id, view.stocks.items.filter(({ follow }) => follow)]).toEqual([STOCK, []]);
  await backToCity(game);
  await game.skip({ seconds: secondsUntil(game.player.seconds, (price) => price <= 240) });
  await game.wait(11_000);
  expect(portfolio(game.player).holdings[STOCK]).toEqual({ hold_number: 500, total_cost: 500 * 240 });
  expect([lumo.StockData.LeftTimes, quotaOf(game.player).left_times]).toEqual([0, 0]);

  // Cleared so that the secretary cannot spend the new day's units before they are seen.
  portfolio(game.player).followed = 0;
  await game.skip({ hours: 24 });
  await game.until(() => lumo.StockData.LeftTimes > 0);
});

// In a range of 10 to 30, the wire price 1500 is 15 and stands at 0.25, 3000 stands at 1, and 500
// lies below the range and rests at 0. The point at -1 is missing, so x goes from 3 to 1, and the
// oldest price is repeated at 0.
test('the line repeats its oldest price, rests on the floor and leaves out what is negative', () => {
  const line = [1500, -1, 500, 3000].map((price, n) => ({ price, date_time: 570 + 10 * n }));
  const points = plot(line, { PriceMin: 10, PriceMax: 30 }, 600, { interval: 10, point: 10 });
  expect(points.map(({ x, y }) => [Math.round(x * 6), y])).toEqual([
    [4, 1],
    [3, 0],
    [1, 0.25],
    [0, 0.25],
  ]);
});
