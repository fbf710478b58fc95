import { afterEach, expect, test, vi } from 'vitest';
import { bookOrder, till } from '../../../../practice/cashier/orders.ts';
import { chooseSeason, give, itemCount, MoneyEvent, type Player } from '../../../../practice/kit/index.ts';
import { boughtThisWeek } from '../../../../practice/mall/counter.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { MallTools } from './MallTools.ts';
import type { RechargeItem } from './RechargeItem.ts';
import { rechargeOffers } from './rechargeOffers.ts';
import type { SelectCardBox } from './SelectCardBox.ts';

const [VOUCHER, GOLD_CARD, DISCOUNT, BIG_DISCOUNT] = [9024, 9043, 9121, 9122];
const SUNDAY_NIGHT = new Date(2026, 0, 4, 23, 55).getTime();
const { Pay, PLATFORM, channel } = AppConfig;
afterEach(() => void Object.assign(AppConfig, { Pay, PLATFORM, channel }));

const withGold = (gold: number, more?: (player: Player) => unknown) =>
  play({
    at: SUNDAY_NIGHT,
    given(player) {
      Object.assign(player.role, { gold, binding_gold: 0 });
      more?.(player);
    },
  });

const inSales = () =>
  withGold(1000, (player) => {
    chooseSeason(player.world, 'sales');
    give(player, { item: [DISCOUNT, BIG_DISCOUNT].map((id) => ({ id, num: 3 })) }, MoneyEvent.BuyItem);
  });

test('the week’s share is bought up, outlasts a login, and is back the next week', async () => {
  const game = await withGold(2000, (player) => (boughtThisWeek(player)[GOLD_CARD] = 2));
  const held = itemCount(game.player, GOLD_CARD);
  await game.open(lumo.MallCommand.MALL_TOOLS);
  const { goods } = game.view(lumo.ItemList);
  await game.tap(game.row<MallTools>(goods.list, 0).btnBuy);
  const counter = game.view(lumo.MallBuyTool);

  game.refuse('GReqShopBuyItem');
  for (const left of [3, 2]) {
    await game.tap(counter.cb_gold_buy);
    expect(await game.confirm()).toContain('320');
    expect(counter.sp_select_num.getMaximum()).toBe(left);
  }
  await game.tap(counter.sp_select_num.img_addBtn);
  await game.tap(counter.cb_gold_buy);
  await game.confirm();
  expect(game.shows(lumo.MallBuyTool)).toBe(false);
  expect([Number(lumo.RoleData.Gold), lumo.BagData.GetNum(GOLD_CARD)]).toEqual([2000 - 3 * 320, held + 3]);

  expect(goods.items.at(-1)!.tool_id).toBe(GOLD_CARD);
  await game.tap(game.row<MallTools>(goods.list, goods.items.length - 1).btnBuy);
  expect([game.toasts.at(-1), game.shows(lumo.MallBuyTool)]).toEqual([text(26005), false]);

  await game.changeAccount(game.player);
  const bought = () => lumo.MallData.getItemInfo({ id: GOLD_CARD })!.tool_boughtTimes;
  expect(bought()).toBe(5);
  await game.skip({ minutes: 6 });
  await game.until(() => bought() === 0);
});

test('what is bought after midnight at a counter that was open before it counts for the new week', async () => {
  const game = await withGold(1000, (player) => (boughtThisWeek(player)[GOLD_CARD] = 3));
  await game.open(lumo.MallCommand.MALL_BUYTOOL, { id: GOLD_CARD });
  const bought = () => lumo.MallData.getItemInfo({ id: GOLD_CARD })!.tool_boughtTimes;
  await game.skip({ minutes: 6 });
  await game.until(() => bought() === 0);
  await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
  await game.confirm();
  expect(bought()).toBe(1);
});

test.each([
  ['ballots', 9008],
  ['a relocation contract', 9004],
  ['an extension card', 9104],
  ['a land permit', 9032],
  ['a training card', 9054],
  ['a drawing', 100],
])('whoever lacks %s buys on the spot and hears of it', async (_, id) => {
  const game = await withGold(1000);
  const [held, callback] = [itemCount(game.player, id), vi.fn()];
  await game.open(lumo.MallCommand.MALL_BUYTOOL, { id, callback });
  await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
  if (game.shows(lumo.UIDialog)) await game.confirm();
  expect([lumo.BagData.GetNum(id), callback.mock.calls.length]).toEqual([held + 1, 1]);
});

test('a missing item leads to the counter, and missing gold from there to the recharge list', async () => {
  const game = await withGold(0);
  notify(lumo.MallCommand.MALL_BUYTOOL, { id: 9868 });
  await game.wait();
  expect([game.toasts, lumo.MallData.canBuy(9868)]).toEqual([[text('mall.notSold')], false]);

  notify(lumo.MallCommand.USED_MALL, 9072);
  await game.wait();
  await game.confirm();
  await game.tap(game.view(lumo.MallBuyTool).cb_gold_buy);
  expect(game.requests).not.toContain('GReqShopBuyItem');
  await game.tap(text(720255));
  expect(game.shows(lumo.Recharge)).toBe(true);
});

test('discount cards lower the limited shop’s price, one card an item and one kind at a time', async () => {
  const game = await inSales();
  await game.open(lumo.MallCommand.MALL_BUYTOOL, { id: VOUCHER });
  const counter = game.view(lumo.MallLimitBuyTool);
  const [small, big] = counter.cards.children as SelectCardBox[];
  await game.tap(big.checkBox);
  await game.tap(small.checkBox);
  for (let taps = 0; taps < 4; taps++) await game.tap(counter.sp_select_num.img_addBtn);
  expect([big.select, counter.lbl_gold_price.text]).toEqual([false, '204']);
  expect(small.lblCard.text).toContain('(3/3)');

  await game.tap(counter.cb_gold_buy);
  await game.confirm();
  expect([game.shows(lumo.MallLimitBuyTool), Number(lumo.RoleData.Gold)]).toEqual([false, 796]);
  expect([DISCOUNT, BIG_DISCOUNT].map((id) => lumo.BagData.GetNum(id))).toEqual([0, 3]);
  expect(lumo.MallData.checkJoinLimitShop(VOUCHER)).toMatchObject({ buy_number: 3 });
});

test('the mall leaves an item to the limited shop only while that is open', async () => {
  const game = await inSales();
  await game.open(lumo.MallCommand.MALL_TOOLS);
  expect(game.view(lumo.MallLimitTimePanel).lblTime.text).toMatch(/\d\d\.\d\d 00:00/);
  await game.tap(text(740002));
  const isListed = () => game.view(lumo.ItemList).goods.items.some(({ tool_id }) => tool_id === VOUCHER);
  expect(isListed()).toBe(false);
  await game.close();

  lumo.MallData.limitTimeData!.end_date = lumo.Utils.getServerTime();
  await game.open(lumo.MallCommand.MALL_TOOLS, VOUCHER);
  expect([isListed(), game.view(lumo.ItemList).goods.scroller.scrollY > 0]).toEqual([true, true]);
});

test('gold is on sale although nobody tells what was bought before, and without a bonus that may be gone', async () => {
  const game = await withGold(0, (player) => (till(player).bought = [201, 202]));
  game.refuse('GReqRechargeList');
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  const { items } = game.view(lumo.Recharge).list_RechargeItem;
  expect(items).toHaveLength(rechargeOffers().length);
  expect(items.map(({ recharge_state }) => recharge_state)).not.toContain(1);
});

test('whose line breaks while he pays outside the game is promised no bonus that he has had', async () => {
  const game = await withGold(0);
  const orders: PayOrder[] = [];
  AppConfig.Pay = (order) => orders.push(order);
  const offer = () => game.row<RechargeItem>(game.view(lumo.Recharge).list_RechargeItem.list, 1);
  // He has looked at the prices before.
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  await game.close();
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  expect(offer().data!.recharge_state).toBe(1);
  await game.tap(offer().btnPrice);
  await game.until(() => orders.length === 1);
  await game.lookAway(() => game.world.act(() => bookOrder(game.player, String(orders[0].order))));
  await game.until(() => offer().data!.recharge_state === 0);
});

test('a recharge brings what its row promised, and raises VIP', async () => {
  const game = await withGold(0);
  const orders: PayOrder[] = [];
  AppConfig.Pay = (order) => orders.push(order);
  const level = lumo.RoleData.VipLevel;
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  const view = game.view(lumo.Recharge);
  const row = () => game.row<RechargeItem>(view.list_RechargeItem.list, 4);

  // The first purchase doubles; the second has the goods' own bonus and 5% for what was paid before.
  for (const bonus of [3280, 590 + 164]) {
    const gold = Number(lumo.RoleData.Gold);
    expect(row().data!.lbl_gift_gold.replace(',', '')).toBe(`+${bonus}`);
    await game.tap(row().btnPrice);
    await game.until(() => orders.length > 0);
    game.world.act(() => bookOrder(game.player, String(orders.pop()!.order)));
    await game.wait(500);
    await game.celebrate();
    expect(Number(lumo.RoleData.Gold)).toBe(gold + 3280 + bonus);
  }
  expect(lumo.RoleData.VipLevel).toBeGreaterThan(level);
  expect(view.group_vip.lblLevel.text).toBe(`VIP${game.player.role.vip_level}`);

  await game.tap(row().imgTip);
  expect(game.read(view.DescInfo)).toMatch(/17%[^]*5%/);
  await game.tap(row().imgTip);
  expect(view.DescInfo.visible).toBe(false);

  await game.changeAccount('tycoon');
  expect(lumo.MallData.rechargeList).toBeNull();
});

test('the doubling event takes a row’s banner while it has turns left; one channel lacks the largest row', async () => {
  const game = await withGold(0, (player) => (till(player).bought = [201, 202]));
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  const { GoldDoubleData } = lumo;
  vi.spyOn(GoldDoubleData, 'isOpen').mockReturnValue(true);
  GoldDoubleData.additionData = [{ vip_level: 0, addition: 100, limit_num: 3 }];
  GoldDoubleData.rewardsData = { 201: 3, 202: 1 };
  expect(rechargeOffers().slice(0, 2)).toMatchObject([
    { lbl_tab_right: '赠送10%', lbl_gift_gold: '+6' },
    { lbl_tab_right: text(745511, '2.0', 2), lbl_gift_gold: '+300' },
  ]);

  Object.assign(AppConfig, { PLATFORM: 'jorvex', channel: 10723 });
  expect(rechargeOffers().map(({ item_index }) => item_index)).toEqual([201, 202, 203, 204, 205]);
});

test('the VIP level above the gold leads to all that it brings', async () => {
  const game = await play();
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  await game.tap(game.view(lumo.Recharge).group_vip);
  expect(game.shows(lumo.RoleVip)).toBe(true);
});
