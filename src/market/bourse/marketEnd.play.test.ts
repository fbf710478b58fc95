import { expect, test } from 'vitest';
import { goPublic, isListed } from '../../../practice/market/listing.ts';
import { play } from '../../../tests/support/play.ts';
import { lumo } from '../../lumo.ts';

test('after a new line the market can still be read to its end', async () => {
  const game = await play({
    like: 'tycoon',
    manners: '',
    at: new Date(2026, 5, 10, 12, 5).getTime(),
    given(_, { rivals }) {
      for (const rival of rivals.filter((one) => !isListed(one))) goPublic(rival, 1, 5000, rival.seconds);
    },
  });
  // All 40 rivals make as many pages as some 130 do on a larger server.
  Object.assign(lumo.BourseData.market, { pageSize: 8 });
  await game.open(lumo.BourseCommand.BourseCenter, 0);
  await game.tap(lumo.UpManager.getTabViewWithIndex(0));
  const { stocks } = game.view(lumo.EquityMarketPrice);
  const readOn = async (): Promise<void> => {
    stocks.scrollToItem(stocks.items.length - 1);
    await game.drag(stocks, { by: { y: -100 } });
    await game.wait(1200);
  };
  for (let page = 2; page <= 3; page++) await readOn();
  await game.lookAway(() => {});
  await game.wait(4000);
  for (let page = 4; page <= 8; page++) await readOn();
  expect(stocks.items).toHaveLength(40);
});
