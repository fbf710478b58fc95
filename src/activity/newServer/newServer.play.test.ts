/*
 * Plays the offers, goals and contests of a new server from the player's side, against a practice
 * world whose season is chosen for each test. Payment goes through AppConfig.Pay, which a test
 * replaces either to book the order at once or only to note it. Answers can be held back or lost,
 * to try what happens when taps and news cross.
 */
import { afterEach, expect, test } from 'vitest';
import { bookOrder } from '../../../practice/cashier/orders.ts';
import { chooseSeason, DAY, itemCount, type Season } from '../../../practice/kit/index.ts';
import { inbox } from '../../../practice/kit/mail.ts';
import { play } from '../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../core/platform/AppConfig.ts';
import { NSActivityType as Tab } from '../../core/shared/activityTypes.ts';
import { IGoldType } from '../../core/shared/paidGoods.ts';
import { lumo } from '../../lumo.ts';
import { ContestState } from './contests/contests.ts';
import type { NSActivityBigItem } from './NSActivityBigItem.ts';
import { hasBit } from './NSActivityPlan.ts';

type Game = Awaited<ReturnType<typeof play>>;

const { Pay } = AppConfig;
// Pay is shared by all tests in here, so the real one is put back after each.
afterEach(() => void (AppConfig.Pay = Pay));

const inSeason = (season: Season) => play({ given: (_, world) => chooseSeason(world, season) });
const tabsOf = (game: Game): number[] =>
  game.view(lumo.NSActivityCenter).m_pListDataSource.source.map(({ type }) => type);

/** Plays the hosting page: pays each order at once. */
function payAll(game: Game): void {
  // Booking inside the world's act stands for the payment made elsewhere; the game has to learn of
  // it from the server.
  AppConfig.Pay = ({ order }: PayOrder) => void game.world.act(() => bookOrder(game.player, String(order)));
}

test('an offer of the new server is paid at the cashier and claimed, and so is a pack for a single recharge', async () => {
  const game = await inSeason('opening');
  payAll(game);
  await game.open(lumo.ActivityCommand.NSActivityNotice);
  // The order counts too: it is the order of the tabs in the hub.
  expect(tabsOf(game)).toEqual([Tab.recharge, Tab.totalRecharge, Tab.NewSerialRecharge, Tab.superGift, Tab.rushBuy]);
  const hub = game.view(lumo.NSActivityCenter);

  const keys = itemCount(game.player, 9052);
  // Looks the button up at each call, since a refresh may give the row another one.
  const first = () => game.row<NSActivityBigItem>(game.view(lumo.NSActivityRecharge).itemList.list, 0).button;
  await game.tap(first());
  await game.until(() => first().currentState === 'SYellow');
  await game.tap(first());
  await game.until(() => first().currentState === 'SBlue');
  // The button turns blue again after the claim, so the pack can be bought once more, and its two
  // keys have arrived.
  expect(itemCount(game.player, 9052)).toBe(keys + 2);

  hub.setSelectTab(Tab.rushBuy);
  await game.wait(500);
  const rush = game.view(lumo.NSActivityRushBuy);
  expect(game.read(rush)).toContain(lumo.IconHelper.getItemDesc(9024));
  await game.tap(rush.BuyButton);
  await game.until(() => rush.GetButton.visible);
  await game.tap(rush.GetButton);
  await game.until(() => rush.BuyButton.visible);
  // Three keys more than after the first pack, 2 + 3 = 5, and two purchases are left.
  expect([itemCount(game.player, 9052), rush.restTime]).toEqual([keys + 5, 2]);
});

test('a pack that is paid for is not ordered again, though nobody has told so', async () => {
  const game = await inSeason('opening');
  const orders: PayOrder[] = [];
  // Only notes the order, so the test itself decides when it is paid.
  AppConfig.Pay = (order) => orders.push(order);
  await game.open(lumo.ActivityCommand.NSActivityNotice);
  const first = () => game.row<NSActivityBigItem>(game.view(lumo.NSActivityRecharge).itemList.list, 0).button;
  await game.tap(first());
  await game.until(() => orders.length === 1);
  game.world.act(() => bookOrder(game.player, String(orders[0].order)));
  await game.until(() => first().currentState === 'SYellow');
  // Makes the game forget the payment while the world still knows it: with no positions each slot
  // counts as 0, and the button offers the pack again.
  lumo.NewServerModule.updateNSSingleRecharge({ position: [] });
  expect(first().currentState).toBe('SBlue');
  // This tap asks for the positions first, finds the pack paid for and turns to claiming instead
  // of ordering.
  await game.tap(first());
  await game.until(() => first().currentState === 'SYellow');
  // Leaves time for a second order to show up, if one were made.
  await game.wait(500);
  expect(orders).toHaveLength(1);
});

test('who has chosen another tab before the server has answered is not led to the cashier', async () => {
  const game = await inSeason('opening');
  const orders: PayOrder[] = [];
  AppConfig.Pay = (order) => orders.push(order);
  await game.open(lumo.ActivityCommand.NSActivityNotice);
  // The tap below waits for this answer before it orders, so holding it leaves room to change the
  // tab.
  game.hold('GReqNewServerRechargePosition');
  await game.tap(game.row<NSActivityBigItem>(game.view(lumo.NSActivityRecharge).itemList.list, 0).button);
  game.view(lumo.NSActivityCenter).setSelectTab(Tab.rushBuy);
  await game.release('GReqNewServerRechargePosition');
  await game.wait(1000);
  // The item is no longer on view when the answer comes, so no order is made, though the pack is
  // still open.
  expect(orders).toEqual([]);
});

test('who taps another pack before the first is ordered pays for that one alone, and once', async () => {
  const game = await inSeason('opening');
  const paid: number[] = [];
  // Notes which goods are ordered, not merely how many orders there are.
  AppConfig.Pay = () => paid.push(lumo.BuyGoldData.good_id);
  await game.open(lumo.ActivityCommand.NSActivityNotice);
  const { list } = game.view(lumo.NSActivityRecharge).itemList;
  game.hold('GReqNewServerRechargePosition');
  // The second tap replaces the first wish. Of the callbacks that follow, the first finds another
  // pack wanted, the next one orders and clears the wish, and the last finds none.
  for (const place of [0, 1, 1]) await game.tap(game.row<NSActivityBigItem>(list, place).button);
  const { subType } = game.row<NSActivityBigItem>(list, 1).data!;
  await game.release('GReqNewServerRechargePosition');
  await game.wait(1000);
  expect(paid).toEqual([lumo.ConfigBuyGift.getGiftIndex(IGoldType.nsSingle, subType)]);
});

test('a payment marks only the super-value pack that was ordered', async () => {
  const game = await inSeason('opening');
  payAll(game);
  await game.open(lumo.ActivityCommand.NSActivityCenter_JumpToView, Tab.superGift);
  const view = game.view(lumo.NSActivitySuperGift);
  // Other goods than the packs on view: paying for them must leave all four states at 0.
  lumo.BuyGoldData.recharge(231);
  await game.wait(1500);
  // Stages count from 1, so the entry at index 0 is left out.
  expect(lumo.ConfigBuyGift.m_giftStates.slice(1)).toEqual([0, 0, 0, 0]);
  await game.tap(view.m_comBtn);
  await game.until(() => lumo.ConfigBuyGift.getStateByStage(1) === 2);
  await game.tap(view.m_comBtn);
  // The state goes from 0 through 2, when the pack is paid for, to 3, when it is claimed and the
  // button is grey.
  expect([lumo.ConfigBuyGift.m_giftStates.slice(1), view.m_comBtn.gray]).toEqual([[3, 0, 0, 0], true]);

  await game.tap(view.m_pListView.rowAt(1));
  await game.tap(view.m_comBtn);
  await game.until(() => lumo.ConfigBuyGift.getStateByStage(2) === 2);
  // The claim reaches the server but its answer does not come back; after the wait the pack must
  // still stand as claimed.
  game.loseAnswer('GReqReceiveGift');
  await game.tap(view.m_comBtn);
  await game.wait(11_000);
  expect([lumo.ConfigBuyGift.m_giftStates.slice(1), view.m_comBtn.gray]).toEqual([[3, 3, 0, 0], true]);
});

test('only one of the first servers has rankings and goals, and reached goals are paid and listed last', async () => {
  const game = await inSeason('pioneers');
  expect(lumo.MenuBtnData.btnList!.has('NoticeBtn')).toBe(true);
  await game.open(lumo.ActivityCommand.NSActivityCenter_JumpToView, Tab.plan);
  expect(tabsOf(game)).toEqual([Tab.companyRank, Tab.clanRank, Tab.plan]);
  const goals = () => game.view(lumo.NSActivityPlan).itemList.items;
  // At least one goal must be done before going on: slice(-0) would give the whole list, and the
  // comparison below would mean something else.
  await game.until(() => goals().some(({ state }) => state));
  const done = goals().filter(({ state }) => state);
  expect(goals().slice(-done.length)).toEqual(done);
  // At least as many mails as reached goals; others may lie in the inbox too.
  expect(inbox(game.player).mails.length).toBeGreaterThanOrEqual(done.length);
});

test('the goals are kept in more bits than a shift can reach', () => {
  // The mask has bits 1 and 40 set. A shift takes its count modulo 32, so 40 would act as 8;
  // dividing by a power of two keeps them apart.
  expect([1, 40, 41].map((bit) => hasBit(2 ** 40 + 2, bit))).toEqual([true, true, false]);
});

// The opening season starts with contest 2 running. Five days later the running number is 7, past
// the last contest, so the choice stays at 6 and the first three are over.
test.each([
  [0, 2, [ContestState.ended, ContestState.running, ContestState.soon]],
  [5, 6, [ContestState.ended, ContestState.ended, ContestState.ended]],
])('%i days later contest %i is chosen', async (days, chosen, states) => {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'opening');
      // The clock is moved in milliseconds, while DAY counts seconds.
      player.clockOffset += days * DAY * 1000;
    },
  });
  await game.open(lumo.ActivityCommand.ActivityRank);
  const hub = game.view(lumo.ActivityRankCenter);
  expect([hub.viewData, hub.m_pListDataSource.source.slice(0, 3)]).toMatchObject([
    chosen,
    states.map((state) => ({ state })),
  ]);
});

test('what is bought on one tab marks the other on which it counts', async () => {
  const game = await inSeason('opening');
  await game.open(lumo.ActivityCommand.NSActivityNotice);
  const hub = game.view(lumo.NSActivityCenter);
  const marked = () => hub.m_pListDataSource.source.find(({ type }) => type === Tab.rushBuy)!.needNotice;
  // Setting the number alone marks nothing; the dots are worked out again when another tab is
  // chosen.
  lumo.RushBuyData.RushBuyCanGetNum = 1;
  expect(marked()).toBeFalsy();
  hub.setViewIndex(Tab.superGift);
  expect(marked()).toBe(true);
});
