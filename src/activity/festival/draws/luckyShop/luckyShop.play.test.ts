import { expect, test } from 'vitest';
import { giveLuckyCoins, luckyShop } from '../../../../../practice/activity/drawsLuckyShop.ts';
import { itemCount } from '../../../../../practice/kit/index.ts';
import { play } from '../../../../../tests/support/play.ts';
import { text } from '../../../../core/words.ts';
import { lumo } from '../../../../lumo.ts';

const CASH_GOODS = 4;

test('one of the goods is bought once, for the money that its price names', async () => {
  const game = await play({
    given(player) {
      player.role.cash = 100000;
      Object.assign(luckyShop(player), { goods: [{ id: CASH_GOODS, state: 0 }], until: player.seconds + 60 });
    },
  });
  await game.open(lumo.ActivityCommand.LuckyShopView);
  const view = game.view(lumo.LuckyShopView);
  const had = itemCount(game.player, 9062);
  await game.tap(game.row(view.list.list, 0));
  await game.tap(game.view(lumo.LuckyChangePanel).btn_buy);
  expect([game.player.role.cash, itemCount(game.player, 9062) - had]).toEqual([20000, 2]);
  await game.tap(game.row(view.list.list, 0));
  expect(game.shows(lumo.LuckyChangePanel)).toBe(false);

  // The time is up, and the open page asks for the next offer.
  await game.skip({ seconds: 62 });
  await game.wait(1500);
  expect([view.list.items.length, view.lbl_time.secondsLeft > 200]).toEqual([8, true]);
});

test('a paid change brings lucky coins, which buy in the exchange', async () => {
  const game = await play({ given: (player) => void (player.role.silver = 5000) });
  await game.open(lumo.ActivityCommand.LuckyShopView);
  const { silver } = game.player.role;
  await game.tap(game.view(lumo.LuckyShopView).btn_refresh);
  expect([silver - game.player.role.silver, lumo.LuckyShopData.LuckyShopScore]).toEqual([100, 33]);
  lumo.UpManager.currentTagPanal!.selectTab(1);
  await game.wait();
  const exchange = game.view(lumo.ScoreShopView);
  await game.tap(game.row(exchange.list.list, 8));
  await game.tap(game.view(lumo.LuckyChangePanel).btn_buy);
  expect(game.toasts.at(-1)).toBe(text(724463));
  await game.close();
  await game.tap(game.row(exchange.list.list, 0));
  await game.tap(game.view(lumo.LuckyChangePanel).btn_buy);
  expect([exchange.lbl_coins.text, luckyShop(game.player).coins]).toEqual(['23', 23]);
});

test('the same goods can be had again before the first have come', async () => {
  const game = await play();
  await game.open(lumo.ActivityCommand.LuckyShopView);
  const { coins } = luckyShop(game.player);
  lumo.UpManager.currentTagPanal!.selectTab(1);
  await game.wait();
  game.hold('GReqScoreShopping');
  for (let n = 0; n < 2; n++) {
    await game.tap(game.row(game.view(lumo.ScoreShopView).list.list, 0));
    await game.tap(game.view(lumo.LuckyChangePanel).btn_buy);
  }
  await game.release('GReqScoreShopping');
  await game.until(() => luckyShop(game.player).coins === coins - 20);
});

test('only coins that come unasked are shown as a gain', async () => {
  const game = await play();
  await game.open(lumo.ActivityCommand.LuckyShopView);
  const gains = lumo.GainEffectManager.getInstance().m_pMsgList;
  const before = gains.length;
  giveLuckyCoins(game.player, 5);
  const shown = game.time && lumo.LuckyShopData.LuckyShopScore;
  expect([before, shown]).toEqual([0, 30]);
  await game.until(() => lumo.LuckyShopData.LuckyShopScore === 35);
});
