import { expect, test } from 'vitest';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';

test('whoever hears nothing of his order is told so, though the server leaves out the prices as well', async () => {
  const game = await play({ like: 'tycoon', manners: '', at: new Date(2026, 5, 10, 12, 5).getTime() });
  await game.open(lumo.BourseCommand.BourseCenter, 0);
  await game.tap(lumo.UpManager.getTabViewWithIndex(0));
  const { stock_id, stock_price } = game.view(lumo.EquityMarketPrice).stocks.items[3];
  await game.open(lumo.BourseCommand.EquityMarketTradeView, stock_id);
  await game.tap(game.view(lumo.EquityMarketTrade).btnBuy);
  const { inputPrice, inputLots, btnAction } = game.view(lumo.EquityMarketBuy);
  await game.type(inputPrice, String(stock_price));
  await game.type(inputLots, '1');
  // The list below asks for them every ten seconds.
  game.hold('GReqAllBourseStockVaryInfo');
  await game.wait(9000);
  game.loseAnswer('GReqBuySellStockForClient');
  await game.tap(btnAction);
  await game.wait(60_000);
  expect(game.toasts).toContain(text('request.unheard'));
});
