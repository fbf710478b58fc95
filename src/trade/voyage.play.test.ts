/*
 * Plays the sea trade through its real windows, from buying a boat to being paid for its cargo,
 * and compares the client's data in `lumo` with the player's record in the practice world. Each
 * test starts a game of its own with `play`, taps what a player would tap, and moves the clock
 * with `skip` instead of waiting for a voyage. Chance is fixed by loading the dice before a
 * delivery. Two tests cover the smooth course and the bonus; the others cover the guide's first
 * voyage and a purchase that gets no answer.
 */
import { expect, test, vi } from 'vitest';
import { inbox, itemCount, table } from '../../practice/kit/index.ts';
import { secretarySkills } from '../../practice/secretary/skills.ts';
import { progress } from '../../practice/task/progress.ts';
import { boatOf } from '../../practice/trade/fleet.ts';
import { harbourAt } from '../../practice/trade/harbours.ts';
import { followGuide } from '../../tests/support/followGuide.ts';
import { play, type Playing } from '../../tests/support/play.ts';
import { SecretarySkill } from '../core/shared/secretaryTypes.ts';
import { text } from '../core/words.ts';
import { lumo } from '../lumo.ts';
import type { GoodsRow } from './harbour/goodsRows.ts';
import type { TradeGoodsItem } from './harbour/TradeGoodsItem.ts';
import { chartedPorts, SEA_WIDTH } from './sea/chart.ts';
import { TradeBoatState, TradeGoodsType } from './tradeTypes.ts';

/**
 * A roll this high pays a delivery once; a roll of 0 pays it twice. Loaded wherever a test reckons
 * with the plain price.
 */
const NO_WINDFALL = 0.99;

/**
 * Needs an open `TradePortView`, since it reads that window's list. The added `data` type lets
 * tests read the row's price and goods without a cast.
 */
const goodsRow = (game: Playing, index: number) =>
  game.row<TradeGoodsItem & { data: GoodsRow }>(game.view(lumo.TradePortView).itemList.list, index);

async function openMap(game: Playing) {
  await game.tap(text(222));
  await game.wait(200);
  return game.view(lumo.TradeMapView);
}

// Harbour 1 sells the cargo, harbour 16 buys it, and the way between them leads over the edge of
// the map. The steps build on one another, so a failure early on shows up in what follows.
test('a boat is bought, filled and sailed over the edge to a marked harbour, which pays and remembers', async () => {
  const game = await play({ like: 'tycoon' });
  const { TradeData } = lumo;
  const view = await openMap(game);
  const row = view.getListBoatItem(6)!;
  await game.tap(row.ContentGroup);
  await game.tap(game.view(lumo.TradeBuyBoat).Btn_Left);
  // While the purchase is being celebrated the row still shows the boat as not owned, which is why
  // the test then waits for it to become ready.
  expect([row.boat_state, view.Group_BuyBoat.visible]).toEqual([TradeBoatState.NotOwned, true]);
  await game.until(() => row.boat_state === TradeBoatState.Ready);

  await game.tap(view.portInView(1)!.ImgGroup);
  // The cargo is picked from what harbour 16 buys. Goods that it did not want would leave the
  // harbour unmarked and unable to pay for them.
  const bids = TradeData.port_list[16].list.filter(({ type }) => type === TradeGoodsType.TGT_PURCHASE);
  const isWanted = (one: object): boolean => bids.some(({ goods_id }) => goods_id === (one as GoodsRow).goods_id);
  // Taken after the boat is paid for and before the cargo is, so the later comparison shows that
  // the sale covers goods and freight, not the boat.
  const before = game.player.role.cash;
  await game.tap(goodsRow(game, game.view(lumo.TradePortView).itemList.items.findIndex(isWanted)).getButton());
  await game.close();
  expect(row.m_pBar.value).toBe(200);
  await game.tap(row.ContentGroup);
  await game.tap(game.view(lumo.TradePortView).m_pButton);
  // Only the harbour that buys the cargo is marked; the one where the boat lies is not, and
  // tapping it next brings a message instead of a voyage.
  expect([16, 1].map((port) => view.portInView(port)!.Img_Hot.visible)).toEqual([true, false]);
  await game.tap(view.portInView(1)!.ImgGroup);
  expect(game.toasts).toContain(text(104582));
  view.location2Port(16);
  await game.tap(view.portInView(16)!.ImgGroup);
  const { boat_cost, voyage_time, m_pButton } = game.view(lumo.PortTravelView);
  const { cash } = game.player.role;
  await game.tap(m_pButton);
  // The boat leaves before the player's eyes, wherever he found its destination.
  expect(view.portInView(1)!.centerPoint.x).toBeCloseTo(view.width / 2);
  const kept = boatOf(game.player, 6);
  expect(cash - game.player.role.cash).toBe(boat_cost);
  expect(kept.travel_time_end - kept.travel_time_start).toBe(voyage_time);
  expect(TradeData.boat_list[6]).toMatchObject({ goods_price: kept.goods_price, end_harbour: 16, travel_count: 1 });

  const sprite = view.m_pMap0.getBoatView(6);
  await game.until(() => sprite.visible);
  // Seven tenths of the way along, the boat has crossed the edge and is between its destination
  // and the far side of the sea.
  await game.skip({ seconds: Math.floor(voyage_time * 0.7) });
  await game.wait(50);
  expect(sprite.x > chartedPorts[15].x && sprite.x < SEA_WIDTH, `at ${sprite.x}`).toBe(true);
  expect(sprite.getChildAt(0)!.scaleX).toBe(1);
  // Both parts together pass the arrival whatever the rounding: a voyage of 101 seconds gives 70 +
  // 31 + 2 = 103.
  await game.skip({ seconds: Math.ceil(voyage_time * 0.3) + 2 });
  await game.wait(1100);
  expect([sprite.visible, row.boat_state]).toEqual([false, TradeBoatState.CanSell]);
  expect(TradeData.boat_list[6].supply_time_end).toBeGreaterThan(kept.travel_time_end);
  expect(inbox(game.player).mails[0].type).toBe(10601);

  view.location2Port(16);
  await game.tap(view.portInView(16)!.ImgGroup);
  game.world.dice.load(NO_WINDFALL);
  await game.tap(goodsRow(game, 1).getButton());
  expect(lumo.RoleData.Cash).toBeGreaterThan(before);
  expect([TradeData.port_list[16].friendly, TradeData.boat_list[6].goods_id]).toEqual([200, 0]);
  const { ItemId } = lumo.Config.TradeHarbourShop[16];
  const items = itemCount(game.player, ItemId);
  await game.tap(text(106001));
  await game.tap(game.view(lumo.PortShopView).ConfirmBtn);
  expect(lumo.BagData.GetNum(ItemId)).toBe(items + 1);
  await game.close();
  // The hold is empty, but supplying ends later than the arrival did, so the boat cannot be used
  // yet.
  expect([row.boat_state, row.m_pBar.value]).toEqual([TradeBoatState.Resupplying, 0]);
});

test.each([
  { roll: NO_WINDFALL, times: 1 },
  { roll: 0, times: 2 },
])("a delivery brings $times times the total shown, with the secretary's bonus", async ({ roll, times }) => {
  const game = await play({
    like: 'tycoon',
    given: (player) => secretarySkills(player).owned.push(SecretarySkill.Trade),
  });
  await game.tap((await openMap(game)).getListBoatItem(3)!.ContentGroup);
  const row = goodsRow(game, 1);
  row.getSlider().value = 100;
  // The secretary adds a twentieth: 100 units at a price of 40 show as 40 × 105 = 4,200, and a
  // windfall pays 8,400. The label shows the single total in both cases.
  const [total, { cash }] = [row.data.price! * 105, game.player.role];
  expect(row.Lbl_TotalPrice.text).toBe(total.toLocaleString('en'));
  const moneyShown = vi.spyOn(lumo.PushNotify, 'startPlayCoin');
  game.world.dice.load(roll);
  await game.tap(row.getButton());
  expect(game.player.role.cash - cash).toBe(total * times);
  // A windfall's celebration holds the money display until it ends.
  expect(moneyShown.mock.calls.length > 0).toBe(times === 1);
  await game.celebrate();
  expect(moneyShown).toHaveBeenCalled();
});

test('the guide leads from the first boat to its first delivery, at a tenth of the prices', async () => {
  const game = await play({
    given(player) {
      // Without 11001 among the claimed tasks, and with the guide set to its first step, the guide
      // runs from the beginning.
      progress(player).claimed = progress(player).claimed.filter((id) => id !== 11001);
      progress(player).guide = { index: 11001, step: 0 };
    },
  });
  const { cash } = game.player.role;
  await followGuide(game, () => game.requests.includes('GReqTradeBoatTravelStart'));
  await game.wait();
  expect([lumo.TaskData.IsTalk, lumo.TaskGuide.m_pTaskArrow!.visible]).toEqual([true, false]);
  const boat = boatOf(game.player, 1);
  const { goods_id, goods_cost, goods_num, goods_price, goodsOriginalPrice, travel_time_end, end_harbour } = boat;
  // Freight is part of the price kept for each unit, so the difference from the original price
  // times the units gives the freight. What remains of the money spent is the cargo, a tenth of
  // its usual cost.
  const boatAndFreight = table('TradeBoat')[0].NeedCash + (goods_price - goodsOriginalPrice) * goods_num;
  expect([goods_num, cash - game.player.role.cash - boatAndFreight]).toEqual([50, goods_cost / 10]);

  await followGuide(game, () => !lumo.TaskData.IsTalk);
  await game.wait(2500);
  await game.skip({ seconds: travel_time_end - game.player.seconds + 2 });
  await game.wait(1100);
  await game.tap(game.view(lumo.TradeMapView).Img_Back);
  const [before, bids] = [game.player.role.cash, harbourAt(end_harbour, game.player.seconds).list];
  const { price } = bids.find((bid) => bid.goods_id === goods_id && bid.type === TradeGoodsType.TGT_PURCHASE)!;
  game.world.dice.load(NO_WINDFALL);
  await followGuide(game, () => game.requests.includes('GReqTradeBoatDeliverGoods'));
  // Fifty units at a tenth of the price come to five times the price.
  expect(game.player.role.cash - before).toBe(price * 5);
  await game.tap(game.view(lumo.TradeMapView).Img_Back);
  await followGuide(game, () => progress(game.player).claimed.includes(11001));
});

test('a boat whose purchase fails after its popup has closed leaves the list again', async () => {
  const game = await play();
  const row = (await openMap(game)).getListBoatItem(1)!;
  await game.tap(row.ContentGroup);
  game.lose('GReqTradeBuyBoat');
  await game.tap(game.view(lumo.TradeBuyBoat).Btn_Left);
  await game.close();
  // The request gets no answer, so time has to pass until the client gives up and takes back the
  // boat it had put in the list.
  await game.skip({ seconds: 11 });
  await game.wait(50);
  expect(row.boat_state).toBe(TradeBoatState.NotOwned);
});
