/*
 * Plays the finance centre through its screen against a practice world: buying, the empty notice,
 * the limit on holdings, paging with expiry, and renewal after the player has looked away. Tests
 * reach the state they need by preparing the player, holding back an answer or skipping time, and
 * then compare the list on screen with the data behind it.
 */
import { expect, test } from 'vitest';
import { company } from '../../../practice/company.ts';
import { addStake, investments, shareMarket } from '../../../practice/market/investments.ts';
import { play } from '../../../tests/support/play.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { FinanceCenterInfoItem } from './FinanceCenterInfoItem.ts';

test('shares are bought for gold, and pay a dividend overnight', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.FinanceCenterCommand.FINANCE_CENTER);
  const { offers } = game.view(lumo.FinanceCenterView);
  // A company not yet held, so that the share owned afterwards must equal the share sold, with
  // nothing added from before.
  const index = offers.items.findIndex(({ have_invest }) => !have_invest);
  const { company_rid, sell_share, sell_price, sell_id } = offers.items[index];
  const gold = () => lumo.RoleData.Gold + lumo.RoleData.BindingGold;
  const before = gold();
  await game.tap(game.row<FinanceCenterInfoItem>(offers.list, index).btn_buy);
  // The purchase may ask more than once, so dialogs are confirmed until none is left.
  while (game.shows(lumo.UIDialog)) await game.confirm();
  expect([before - gold(), lumo.InvestData.getInvest(company_rid)?.share]).toEqual([sell_price, sell_share]);
  expect(offers.items.map((offer) => offer.sell_id)).not.toContain(sell_id);
  await game.skip({ hours: 24 });
  expect(investments(game.player).dividends.map((one) => one.company_rid)).toContain(company_rid);
});

test('only an answer makes the list say that nobody sells', async () => {
  const game = await play({ like: 'tycoon' });
  game.hold('GReqCompanyStockSellList');
  await game.open(lumo.FinanceCenterCommand.FINANCE_CENTER);
  const { offers } = game.view(lumo.FinanceCenterView);
  // Emptied by hand while the answer is held back: an empty list alone must not bring up the
  // notice.
  offers.items = [];
  await game.wait(500);
  expect(offers.notice.visible).toBe(false);
  await game.release('GReqCompanyStockSellList');
  // The released answer may have filled the list, so it is emptied again; now the notice is due.
  offers.items = [];
  await game.wait(500);
  expect(offers.notice.visible).toBe(true);
});

test('a full investment department explains itself, and sells nothing', async () => {
  const game = await play({
    like: 'tycoon',
    // A department of level 1 with one stake already taken has no room for another. The stake is
    // with the first rival, so the row picked below, with nothing held, would be a new holding.
    given(player, world) {
      company(player).departments[6].level = 1;
      addStake(player, world.rivals[0].role.rid, 1);
    },
  });
  await game.open(lumo.FinanceCenterCommand.FINANCE_CENTER);
  const { offers } = game.view(lumo.FinanceCenterView);
  const index = offers.items.findIndex(({ have_invest }) => !have_invest);
  await game.tap(game.row<FinanceCenterInfoItem>(offers.list, index).btn_buy);
  expect(game.read()).toContain(text(721616));
});

test('pages follow one another once each, and an offer leaves when its time is up', async () => {
  const game = await play({ like: 'tycoon' });
  await game.open(lumo.FinanceCenterCommand.FINANCE_CENTER);
  const { offers } = game.view(lumo.FinanceCenterView);
  // Counts distinct ids after each drag to the bottom. The third drag adds nothing, as an empty
  // later page is not taken.
  for (const count of [20, 21, 21]) {
    offers.scrollToItem(offers.items.length - 1);
    await game.drag(offers, { by: { y: -200 } });
    await game.wait(1500);
    expect(new Set(offers.items.map(({ sell_id }) => sell_id)).size).toBe(count);
  }
  // Pages count from 0, so 2 means that three have been taken.
  expect(lumo.InvestData.sellPage).toBe(2);
  // One of the 21 offers runs out within this time and has to leave the list, which makes 20.
  await game.skip({ seconds: 61 });
  expect(offers.items).toHaveLength(20);
});

test('over a new line the offers stay where they are, with their prices of now', async () => {
  const game = await play({ like: 'tycoon', manners: '' });
  await game.open(lumo.FinanceCenterCommand.FINANCE_CENTER);
  const { offers } = game.view(lumo.FinanceCenterView);
  const look = () => [offers.items.map(({ sell_price }) => sell_price), offers.scroller.scrollY];
  offers.scrollToItem(offers.items.length - 1);
  await game.drag(offers, { by: { y: -200 } });
  await game.wait(1500);
  const [prices, place] = look() as [number[], number];
  expect(prices).toHaveLength(20);
  // The price changes in the practice world while the player looks away, so the view can learn of
  // it only by asking again.
  await game.lookAway(() => (shareMarket(game.world).offers[15].sell_price = 7));
  await game.wait(3000);
  // with() gives a copy in which index 15 alone is 7. The other prices, their order and the scroll
  // position must be as before.
  expect(look()).toEqual([prices.with(15, 7), place]);
});
