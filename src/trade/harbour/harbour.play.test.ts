/*
 * Plays the harbour, warehouse, shop and lease panels against a practice server and compares what
 * the panels show with what the server's player has. Most tests open the map through atSea, reach
 * a boat's tab through berth, and find their row through firstRow. Answers can be held back,
 * refused or lost, and the dice loaded, so that each test sets up the very order of events it is
 * about.
 */
import { expect, test } from 'vitest';
import { chooseSeason, type Player } from '../../../practice/kit/index.ts';
import { boatOf, cargoFrom, voyages, warehouse } from '../../../practice/trade/fleet.ts';
import { play, type Playing } from '../../../tests/support/play.ts';
import { middleOf } from '../../../tests/support/play/looking.ts';
import { text } from '../../core/words.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { type GoodsRow, TradeGoodsItemType } from './goodsRows.ts';
import type { TradeGoodsItem } from './TradeGoodsItem.ts';
import type { TradePortView } from './TradePortView.ts';

const { buy, sell, store, load } = TradeGoodsItemType;
const boat = (id: number) => lumo.TradeData.boat_list[id];

async function atSea(given?: (player: Player) => unknown, manners?: string): Promise<Playing> {
  const game = await play({ like: 'tycoon', given, manners });
  await game.open(lumo.TradeCommand.TRADE_MAP);
  return game;
}

async function berth(game: Playing, boat_id: number): Promise<TradePortView> {
  // The boat's end_harbour is where it lies, so the port comes from the record and not from the
  // test.
  await game.open(lumo.TradeCommand.TRADE_PORT_DETAIL, { boat_id, port_id: boat(boat_id).end_harbour });
  return game.view(lumo.TradePortView);
}

function firstRow(game: Playing, view: TradePortView, kind: TradeGoodsItemType) {
  // Searched anew at each call, because a purchase or delivery can change the order of the rows.
  const index = view.itemList.items.findIndex(({ itemType }) => itemType === kind);
  return game.row<TradeGoodsItem & { data: GoodsRow }>(view.itemList.list, index);
}

/**
 * Counts the requests that went out, which shows a doubled one even where the totals would hide
 * it.
 */
const sent = (game: Playing, name: string): number => game.requests.filter((one) => one === name).length;

test('goods are bought once, by the slider, and fly into the boat', async () => {
  // Its cargo flies for less than a late server's pause.
  const game = await atSea(undefined, '');
  const view = await berth(game, 1);
  const row = firstRow(game, view, sell);
  const [{ price, goods_id }, cash] = [row.data, game.player.role.cash];
  // A tap on the middle of the slider chooses about half of the 50 that fit, hence the bounds of
  // 20 and 30 below.
  await game.tap(row.getSlider());
  const count = row.getSlider().value;
  const picture = view.m_pPortTopInfo.Img_Icon;
  const { scaleX: size } = picture;
  expect(count).toBeGreaterThan(20);
  expect(count).toBeLessThan(30);
  // The answer is held so that the second tap falls while the first purchase is still open.
  game.hold('GReqTradeBoatBuyGoods');
  await game.tap(row.getButton());
  await game.tap(row.getButton());
  await game.release('GReqTradeBoatBuyGoods');
  expect(view.Eff_Group_Goods.visible).toBe(true);
  // The group is hidden at the end of the flight, so this waits for the landing.
  await game.until(() => !view.Eff_Group_Goods.visible);
  expect(sent(game, 'GReqTradeBoatBuyGoods')).toBe(1);
  expect(boatOf(game.player, 1)).toMatchObject({ goods_id, goods_num: count });
  expect(game.player.role.cash).toBe(cash - count * price!);
  // The hold sets the limit here, not the cash: of 50 places, count are taken.
  expect(firstRow(game, view, sell).data.goods_num).toBe(50 - count);
  // The boat bounces, and is then as large as before.
  await game.wait(2000);
  expect(picture.scaleX).toBeCloseTo(size);
});

test('without a voyage left, the quantity chosen before the question is what is bought', async () => {
  const game = await atSea((player) => (voyages(player).of[1] = 99));
  const view = await berth(game, 1);
  await game.tap(firstRow(game, view, sell).getButton());
  await game.cancel();
  // Chosen after the first question was cancelled, so the second must take 7 and not the quantity
  // of the first.
  firstRow(game, view, sell).getSlider().value = 7;
  await game.tap(firstRow(game, view, sell).getButton());
  expect(await game.confirm()).toContain(text(104292));
  expect(boatOf(game.player, 1).goods_num).toBe(7);
});

test('a refused purchase or delivery leaves cargo and cash, and a second tap works', async () => {
  // So much that the customs look away afterwards.
  const game = await atSea((player) => (boatOf(player, 3).goods_num = 2500));
  const cash = lumo.RoleData.Cash;
  let view = await berth(game, 1);
  // The refusal is used up by one request, so the same tap goes through the next time.
  game.refuse('GReqTradeBoatBuyGoods');
  await game.tap(firstRow(game, view, sell).getButton());
  // Neither the cargo nor the payment of the refused purchase may remain.
  expect([boat(1).goods_num, lumo.RoleData.Cash]).toEqual([0, cash]);
  await game.tap(firstRow(game, view, sell).getButton());
  expect(boat(1).goods_num).toBe(50);
  await game.close();

  const spent = lumo.RoleData.Cash;
  view = await berth(game, 3);
  game.refuse('GReqTradeBoatDeliverGoods');
  await game.tap(firstRow(game, view, buy).getButton());
  expect([boat(3).goods_num, lumo.RoleData.Cash]).toEqual([2500, spent]);
  const { price } = firstRow(game, view, buy).data;
  const port = lumo.TradeData.port_list[boat(3).end_harbour];
  // Set low, so that the delivery would take it below zero if it did not stop at 0.
  port.investigate = 3;
  game.world.dice.load(0.99);
  await game.tap(firstRow(game, view, buy).getButton());
  expect([boat(3).goods_num, port.investigate]).toEqual([0, 0]);
  // At least the plain price: a running event may pay more.
  expect(lumo.RoleData.Cash).toBeGreaterThanOrEqual(spent + 2500 * price!);
  expect(port.friendly).toBeGreaterThan(0);
});

test('news of the harbour leave the chosen quantity as it is', async () => {
  const game = await atSea();
  const view = await berth(game, 1);
  const slider = firstRow(game, view, sell).getSlider();
  slider.value = 7;
  // The push starts a refresh of harbour data without any change, which must not reset the slider.
  await game.push('GResTradeHarbourList', { list: [] });
  expect(firstRow(game, view, sell).getSlider().value).toBe(7);
});

test('a double tap that sells the cargo does not buy what moves under the finger', async () => {
  const game = await atSea(undefined, '');
  const view = await berth(game, 3);
  // A fixed point rather than a control: after the sale another row lies under it.
  const finger = middleOf(firstRow(game, view, buy).getButton());
  game.world.dice.load(0.99);
  // The second tap follows after 100 ms, when the rows have already changed places.
  for (let n = 0; n < 2; n++) await game.tap(finger, { hold: 40, wait: 100 });
  expect(boat(3).goods_num).toBe(0);
  await game.wait(500);
  await game.tap(finger);
  // After a pause the same point does buy, and fills the boat with 100. So the row was really
  // there, and only the quick tap was ignored.
  expect(boat(3).goods_num).toBe(100);
});

test('what a sale has paid for can be bought at once, and a chosen amount stays', async () => {
  // Without cash no priced goods can be had, so what the slider allows later comes from the sale
  // alone.
  const game = await atSea((player) => (player.role.cash = 0));
  const view = await berth(game, 3);
  game.world.dice.load(0.99);
  await game.tap(firstRow(game, view, buy).getButton());
  await game.until(() => firstRow(game, view, sell).getSlider().value > 9);
  firstRow(game, view, sell).getSlider().value = 7;
  // Cash for exactly nine pieces must bring the maximum down to 9 and leave the chosen 7.
  await game.push('GResMoneyInfo', { cash: firstRow(game, view, sell).data.price! * 9 });
  const { maximum, value } = firstRow(game, view, sell).getSlider();
  expect([maximum, value]).toEqual([9, 7]);
});

test('while an event pays more for deliveries, the total says how many times as much arrives', async () => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, 'winter') });
  await game.open(lumo.TradeCommand.TRADE_MAP);
  const { lblTimes, Lbl_TotalPrice } = firstRow(game, await berth(game, 3), buy);
  // Read before the delivery, since the tap empties the boat and changes the row.
  const [times, total, cash] = [lblTimes.text, Lbl_TotalPrice.text, game.player.role.cash];
  game.world.dice.load(0.99);
  await game.tap(firstRow(game, game.view(lumo.TradePortView), buy).getButton());
  const arrived = game.player.role.cash - cash;
  // The total leaves the factor out: if 300 arrive at ×1.5, it reads 200.
  expect([times, total]).toEqual(['×1.5', lumo.Utils.ConvertNumberCommon(arrived / 1.5, 0)]);
});

test.each([
  { cargo: 'lawful', goods_type: 0, earnings_rate: 0 },
  { cargo: 'smuggled', goods_type: 1, earnings_rate: 1000 },
])('$cargo cargo that is said to be not yet delivered was not seized', async ({ goods_type, earnings_rate }) => {
  const game = await atSea((player) => (boatOf(player, 3).goods_type = goods_type));
  game.hold('GReqTradeBoatDeliverGoods');
  // Sent without the panel, for 10 of the 100 on board.
  lumo.TradeModule.ReqTradeBoatDeliverGoods(3, 10);
  await game.push('GResTradeBoatDeliverGoods', { boat_id: 3, good_state: 0, earnings_rate });
  // The 10 stay taken off, and no message speaks of a seizure, whatever the earnings rate says.
  expect([boat(3).goods_num, game.toasts]).toEqual([90, []]);
});

test.each([
  { roll: 0.99, isPaid: true },
  { roll: 0, isPaid: false },
])('smuggled cargo gets through, or is seized: $isPaid', async ({ roll, isPaid }) => {
  const game = await atSea((player) => (boatOf(player, 3).goods_type = 1));
  const view = await berth(game, 3);
  const [row, cash] = [firstRow(game, view, buy), game.player.role.cash];
  expect(row.Group_Smuggling.visible).toBe(true);
  // A roll of 0.99 gets the cargo through and a roll of 0 has it seized.
  game.world.dice.load(roll);
  await game.tap(row.getButton());
  // Money and stamp go together: seized cargo brings neither.
  expect([game.player.role.cash > cash, view.Lbl_SmugglingNode.visible]).toEqual([isPaid, isPaid]);
  expect(game.toasts.includes(text('harbour.seized'))).toBe(!isPaid);
  // The cargo is gone in both cases.
  expect(boat(3).goods_num).toBe(0);
});

test('news of one harbour that come before the list of all cost no friendliness', async () => {
  const game = await play({ like: 'tycoon' });
  game.hold('GReqTradeHarbourList');
  await game.open(lumo.TradeCommand.TRADE_MAP);
  // Names one harbour and leaves out its friendliness, before the full list has arrived.
  await game.push('GResTradeHarbourList', { list: [{ harbour_id: 25 }] });
  await game.release('GReqTradeHarbourList');
  // The full list must still bring the 260 of harbour 25; the short message may not leave it at 0.
  expect([25, 24].map((port) => lumo.TradeData.port_list[port]?.friendly)).toEqual([260, 0]);
});

test('friendliness buys the harbour its item until it runs out', async () => {
  const game = await atSea();
  await berth(game, 1);
  await game.tap(text(106001));
  const shop = game.view(lumo.PortShopView);
  const { ItemId } = lumo.Config.TradeHarbourShop[25];
  const [held, records] = [lumo.BagData.GetNum(ItemId), shop.m_pListView.items.length];
  // Each item costs 100: 260 falls to 160 and then to 60, which is too little for the third.
  for (let n = 0; n < 3; n++) await game.tap(shop.ConfirmBtn);
  expect(game.toasts).toContain(text(104482));
  expect([lumo.BagData.GetNum(ItemId), shop.Lbl_FirendVal.text]).toEqual([held + 2, '60/100']);
  // The new records go on counting from the old ones, without a gap or a repeat.
  expect(shop.m_pListView.items.slice(records).map(({ index }) => index)).toEqual([records, records + 1]);

  await game.tap(shop.InfoBtn);
  expect(lumo.PurchaseTipsView.instance.visible).toBe(true);
  await game.tap(shop.m_pItemIcon);
  expect(lumo.PurchaseTipsView.instance.visible).toBe(false);
});

test('half a cargo is stored, the warehouse enlarged, and the goods loaded again', async () => {
  const game = await atSea((player) => {
    Object.assign(boatOf(player, 1), cargoFrom(player, 25, 1));
    Object.assign(warehouse(player), { level: 1, list: [] });
  });
  await berth(game, 1);
  await game.tap(text(106301));
  const view = game.view(lumo.TradeStoreDetail);
  // Half of the 50 on board, so that both the store and the load rows have goods afterwards.
  firstRow(game, view, store).getSlider().value = 25;
  await game.tap(firstRow(game, view, store).getButton());
  await game.until(() => game.read(view).includes('25/100'));

  const enlarge = async (): Promise<void> => {
    await game.tap(game.row<TradeGoodsItem>(view.itemList.list, 0).heading!.Img_Expand);
    await game.tap(game.view(lumo.TradeStoreUpgrade).Btn_Silver);
  };
  game.refuse('GReqTradeUpgradeStorehouse');
  await enlarge();
  // The larger room was shown as soon as the request went out, and the refusal has taken it back.
  expect(game.read(view)).toContain('25/100');
  await enlarge();
  expect(game.read(view)).toContain('25/250');
  expect(warehouse(game.player).level).toBe(2);

  await game.tap(firstRow(game, view, load).getButton());
  // The 25 left on board and the 25 loaded make 50 again, and the warehouse is empty.
  expect([boat(1).goods_num, warehouse(game.player).list]).toEqual([50, []]);
  expect(game.read(view)).toContain(text(104383));
});

test('a warehouse that is enlarged before its stock has come stays so, and costs no second time', async () => {
  const game = await atSea((player) => void Object.assign(warehouse(player), { level: 1, list: [] }), '');
  // With both answers held, the test decides which comes first.
  for (const name of ['GReqTradeStorehouse', 'GReqTradeUpgradeStorehouse'] as const) game.hold(name);
  await berth(game, 1);
  await game.tap(text(106301));
  await game.open(lumo.TradeCommand.TRADE_STORE_UPGRADE);
  await game.tap(game.view(lumo.TradeStoreUpgrade).Btn_Silver);
  // The stock is answered while the upgrade is still open, and must not put the old level back.
  await game.release('GReqTradeStorehouse');
  await game.release('GReqTradeUpgradeStorehouse');
  expect(game.read(game.view(lumo.TradeStoreDetail))).toContain('0/250');
});

test("goods that are bought and a boat that is leased while the fleet is read stay the player's", async () => {
  const game = await atSea(undefined, '');
  const { goods_id, goods_type, price } = firstRow(game, await berth(game, 1), sell).data;
  // The purchase and the lease below are both made while this reading of the fleet is open.
  game.hold('GReqTradeBoatList');
  lumo.TradeData.load();
  lumo.TradeModule.ReqTradeBoatBuyGoods(1, goods_id, goods_type, price!, 5);
  await game.open(lumo.TradeCommand.TRADE_BOAT_BUY, boat(4));
  await game.tap(game.view(lumo.TradeBuyBoat).Btn_Left);
  await game.release('GReqTradeBoatList');
  // Five pieces bought meanwhile must outlast the answer that comes after them.
  expect(boat(1)).toMatchObject({ goods_id, goods_num: 5, goods_type: boatOf(game.player, 1).goods_type });
  expect(boat(4)).toMatchObject({ is_have: true, end_harbour: 12 });
});

test('what was done without an answer is neither lost nor paid for twice', async () => {
  const game = await atSea((player) => {
    Object.assign(boatOf(player, 1), cargoFrom(player, 25, 1));
    Object.assign(warehouse(player), { level: 1, list: [] });
  });
  const unanswered = async (name: Parameters<Playing['loseAnswer']>[0], control: DisplayObject): Promise<void> => {
    // The request gets no answer, so the panel has to find out by itself what became of it.
    game.loseAnswer(name);
    await game.tap(control);
    await game.skip({ seconds: 11 });
    await game.wait(200);
  };
  await berth(game, 1);
  await game.tap(text(106301));
  const view = game.view(lumo.TradeStoreDetail);
  await unanswered('GReqTradeBoatUnloadGoods', firstRow(game, view, store).getButton());
  // All 50 are stored, once.
  expect(game.read(view)).toContain('50/100');
  await game.open(lumo.TradeCommand.TRADE_STORE_UPGRADE);
  await unanswered('GReqTradeUpgradeStorehouse', game.view(lumo.TradeStoreUpgrade).Btn_Silver);
  expect(game.read(view)).toContain('50/250');
  await game.tap(text(106001));
  const shop = game.view(lumo.PortShopView);
  await unanswered('GReqExchangeItem', shop.ConfirmBtn);
  // One item was paid for, from 260 to 160; a request counted twice would show 60.
  expect(shop.Lbl_FirendVal.text).toBe('160/100');
  await game.open(lumo.TradeCommand.TRADE_BOAT_BUY, boat(6));
  await unanswered('GReqTradeBuyBoat', game.view(lumo.TradeBuyBoat).Btn_Left);
  // The popup closes and the boat is owned, although the lease itself was not answered.
  expect([game.shows(lumo.TradeBuyBoat), boat(6).is_have]).toEqual([false, true]);
});

test('a lease that has run out leads to its renewal', async () => {
  // An end equal to the present second already counts as run out.
  const game = await atSea((player) => (boatOf(player, 2).hold_time_end = player.seconds));
  const view = await berth(game, 2);
  await game.tap(firstRow(game, view, sell).getButton());
  await game.tap(text(711002));
  const popup = game.view(lumo.TradeBuyBoat);
  // A renewal offers the left button only.
  expect([popup.Btn_Left.text, popup.Btn_Right.visible]).toEqual([text(106159), false]);
  await game.tap(popup.Btn_Left);
  expect(boatOf(game.player, 2).hold_time_end).toBeGreaterThan(game.player.seconds);
  // The tap that led to the renewal must not have sent a purchase on the way.
  expect(sent(game, 'GReqTradeBoatBuyGoods')).toBe(0);
});

test('a boat is leased for gold after a question, but not below its VIP level', async () => {
  // Level 1 is too low for boat 6 but enough for boat 4.
  const game = await atSea((player) => (player.role.vip_level = 1));
  await game.open(lumo.TradeCommand.TRADE_BOAT_BUY, boat(6));
  await game.tap(game.view(lumo.TradeBuyBoat).Btn_Right);
  expect(game.toasts).toContain(text(104173));
  await game.close();

  await game.open(lumo.TradeCommand.TRADE_BOAT_BUY, boat(4));
  await game.tap(game.view(lumo.TradeBuyBoat).Btn_Right);
  await game.confirm();
  expect(game.shows(lumo.TradeBuyBoat)).toBe(false);
  // One request in all: the attempt for boat 6 was stopped before it was sent.
  expect([boatOf(game.player, 4).end_harbour, sent(game, 'GReqTradeBuyBoat')]).toEqual([12, 1]);
});

test('a lease that is refused is not offered for renewal, whatever has covered its popup meanwhile', async () => {
  const game = await atSea();
  await game.open(lumo.TradeCommand.TRADE_BOAT_BUY, boat(4));
  const popup = game.view(lumo.TradeBuyBoat);
  game.refuse('GReqTradeBuyBoat');
  // Refused and held at once, so that the panel can be refreshed before the refusal arrives.
  game.hold('GReqTradeBuyBoat');
  await game.tap(popup.Btn_Left);
  lumo.UpManager.refreshCurrentPanel();
  await game.release('GReqTradeBuyBoat');
  // The button still offers a first lease; 106159 would be the text of a renewal.
  expect([popup.Btn_Left.text, boat(4).is_have]).toEqual([text(106163), false]);
  await game.tap(popup.Btn_Left);
  // The refusal leaves the popup usable, and the next tap leases the boat.
  expect(boatOf(game.player, 4).end_harbour).toBe(12);
});

test('the countdown closes only itself, at its end or at once', async () => {
  const game = await atSea((player) => (boatOf(player, 1).supply_time_end = player.seconds + 60));
  const view = await berth(game, 1);
  await game.tap(view.m_pButton);
  expect(game.view(lumo.TradeShipCDView).LblTimeVal.text).toMatch(/^00:\d\d$/);
  await game.skip({ minutes: 1 });
  // The panel looks at the time once a second, so 1500 ms are sure to contain a tick.
  await game.wait(1500);
  expect(game.shows(lumo.TradeShipCDView)).toBe(false);
  // The pause is over by now, so the panel opens with nothing left and has to close by itself.
  await game.open(lumo.TradeCommand.TRADE_BOAT_SHIPCD, boat(1));
  await game.wait(1500);
  // Closing twice by mistake would have taken the harbour tab away as well.
  expect([game.shows(lumo.TradeShipCDView), game.shows(lumo.TradePortView)]).toEqual([false, true]);
});
