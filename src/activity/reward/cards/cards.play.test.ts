import { afterEach, expect, test, vi } from 'vitest';
import { addCard, nearlyEmptyFund, privileges } from '../../../../practice/activity/cards.ts';
import { bookOrder } from '../../../../practice/cashier/orders.ts';
import { chooseSeason } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { CARDTYPE } from '../../../core/shared/paidGoods.ts';
import { notify, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { GrowthFundItem } from './GrowthFundItem.ts';

const { Pay } = AppConfig;
afterEach(() => void Object.assign(AppConfig, { Pay }));

const DAY = 86400;

test('whoever has emptied the fund buys a month card by its link, and the fund has room again', async () => {
  const game = await play({ given: (player) => nearlyEmptyFund(player, 5000) });
  const orders: PayOrder[] = [];
  AppConfig.Pay = (order) => orders.push(order);
  const cash = Number(lumo.RoleData.Cash);
  await game.open(lumo.ActivityCommand.ActivityFund, undefined);
  const fund = game.view(lumo.ActivityFund);
  game.refuse('GReqRoleVentureFund');
  await game.tap(fund.Btn_Sure);
  expect([fund.m_bIsOver, fund.Lbl_NowRe.text]).toEqual([false, '5,000']);
  await game.tap(fund.Btn_Sure);
  expect([fund.m_bIsOver, fund.Lbl_Left.text, Number(lumo.RoleData.Cash) - cash]).toEqual([true, text(731225), 5000]);

  await game.tap(fund.Btn_Sure);
  const card = game.view(lumo.MonthCardPanel);
  await game.tap(card.cb_getBtn);
  await game.until(() => orders.length > 0);
  game.world.act(() => bookOrder(game.player, String(orders[0].order)));
  await game.wait(500);
  await game.celebrate();
  expect([card.lbl_surplusCount.text, card.cb_getBtn.text]).toEqual(['30', text(710252)]);
  await game.close();
  expect([fund.m_bIsOver, fund.Lbl_Max.visible, fund.Btn_Sure.text]).toEqual([false, true, text('cards.collect')]);
});

test.each([
  ['three days', 3, '3', 710252, '2', 710210],
  ['its last day', 1, '1', 710252, '', 710251],
])('a month card with %s left gives its daily reward', async (_, days, before, take, after, then) => {
  const game = await play({
    given(player) {
      addCard(player, CARDTYPE.MONTHCARD);
      privileges(player).cards[0].until = player.seconds + days * DAY - 60;
    },
  });
  await game.open(lumo.ActivityCommand.Privilege_Card, undefined);
  const card = game.view(lumo.MonthCardPanel);
  const shown = () => [card.lbl_surplusCount.visible ? card.lbl_surplusCount.text : '', card.cb_getBtn.text];
  const dot = lumo.UpManager.currentTagPanal!.Group_Tips.getChildAt(0)!;
  expect([...shown(), dot.visible]).toEqual([before, text(take), true]);
  await game.tap(card.cb_getBtn);
  if (days === 1) expect(await game.cancel()).toContain(text(710300));
  await game.until(() => !dot.visible);
  expect(shown()).toEqual([after, text(then)]);
});

test('a day card that is bought directly counts, though its news come ahead of the answer', async () => {
  const game = await play();
  AppConfig.Pay = undefined;
  const before = lumo.RoleData.VipProgress;
  await game.open(lumo.ActivityCommand.DayCard);
  game.lose('GReqRecharge');
  await game.tap(game.view(lumo.DayCard).cb_getBtn);
  await game.push('GResRecharge', { index: 153, add_vip: 30, first_recharge_gifted: 2, total_recharge: 3 });
  await game.push('GResRecharge', { index: 153 });
  const { VipProgress, RoleDetail, FirstRechargeGifted } = lumo.RoleData;
  expect([VipProgress - before, RoleDetail!.accumulate_recharge_cash, FirstRechargeGifted]).toEqual([30, 3, 2]);
});

test('the fund grows by whole minutes, at the speed of the best card, up to what it may still pay', () => {
  const { PrivilegeCardData: cards, VentureFundData: fund } = lumo;
  const card = (card_type: number) => ({ card_type, card_time: DAY, can_reward: 1, card_reward_time: 0 });
  cards.getPrivilegeCardInfo({ list: [card(CARDTYPE.MONTHCARD), card(CARDTYPE.DAYCARD)] });
  expect([fund.getVentureFundOnlineSpeed(), fund.getVentureFundOfflineSpeed()]).toEqual([3000, 600]);
  Object.assign(fund, { VentureTime: 1000, VentureFundCash: 900, VentureFundCashMax: 9000 });
  const after = (seconds: number) => {
    fund.VentureLastTime = 1000 + seconds;
    return [fund.getVentureFundProduceCost(), fund.getVentureFundNowRecive()];
  };
  expect([after(0), after(110), after(115), after(999)]).toEqual([
    [0, 900],
    [3000, 3900],
    [6000, 6900],
    [48000, 9000],
  ]);
  for (const model of [cards, fund]) model.clear();
});

test('a growth fund is bought once, and pays what the company has grown for', async () => {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      Object.assign(player.role, { gold: 1000, binding_gold: 0 });
    },
  });
  await game.open(lumo.ActivityCommand.Act_Activities, lumo.ActivityTyps.GrowthFund);
  const view = game.view(lumo.GrowthFund);
  const row = (place: number) => game.row<GrowthFundItem>(view.list_level.list, place);
  expect(row(0).cb_get.whyNot).toBe(text('cards.fundFirst'));
  await game.tap(view.cb_buy);
  expect(await game.confirm()).toContain('300');
  expect([Number(lumo.RoleData.Gold), row(0).cb_get.whyNot, row(7).cb_get.whyNot]).toEqual([
    700,
    null,
    text('cards.fundLevel', 25),
  ]);
  game.refuse('GReqGetFundReward');
  await game.tap(row(0).cb_get);
  expect(row(0).data!.hasGet).toBe(false);
  await game.tap(row(0).cb_get);
  expect([row(0).data!.hasGet, lumo.GrowthFundData.getRewardTypeAndIndex()]).toEqual([true, { type: 0, index: 1 }]);
  await game.changeAccount(game.player);
  expect(lumo.GrowthFundData.FundList![1]!.index.map(({ hasGet }) => hasGet).slice(0, 2)).toEqual([true, false]);
});

test('the larger cards lead to the day card, where it is sold', async () => {
  const game = await play();
  await game.open(lumo.ActivityCommand.Privilege_Card, undefined);
  await game.tap(game.view(lumo.MonthCardPanel).grpDayCard);
  expect(game.shows(lumo.DayCard)).toBe(true);
  await game.close();
  vi.spyOn(lumo.DayCard, 'goods', 'get').mockReturnValue(null);
  await game.open(lumo.ActivityCommand.Privilege_Card, undefined);
  expect(game.view(lumo.MonthCardPanel).grpDayCard.visible).toBe(false);
});

test('a well filled fund lights its dots, until it is looked at or emptied', async () => {
  const game = await play({ given: (player) => nearlyEmptyFund(player, 20_000) });
  lumo.ActivityFund.isOpen = false;
  const isLit = (): boolean => lumo.MenuBtnData.btnList!.get('ActBtn')!.point(false);
  const { VentureFundData: fund, ActivityCommand } = lumo;
  const look = async (): Promise<void> => {
    await game.open(ActivityCommand.ActivityFund, undefined);
    await game.close();
  };
  fund.hasPoint = false;
  const before = isLit();
  fund.getVentureFundNowRecive();
  const tab = { type: ActivityTyps.ActivityFund, needNotice: false };
  lumo.ActivityData.UpdataActivityBtnNotice(tab);
  expect([tab.needNotice, isLit()]).toEqual([true, true]);
  await look();
  fund.getVentureFundNowRecive();
  expect([lumo.ActivityFund.isOpen, fund.hasPoint, isLit()]).toEqual([true, false, before]);

  // After the next login it calls once more, and what is collected calls nobody.
  notify(ActivityCommand.ActivityFundPoint, true);
  expect(fund.hasPoint).toBe(true);
  fund.collectVentureFund();
  await game.until(() => !fund.hasPoint);
});
