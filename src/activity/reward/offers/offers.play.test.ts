/*
 * Plays the offers for recharging in a running game and checks that the client and the practice
 * side agree. A test starts a game with `play`, prepares the player or the season in `given`, taps
 * the views, and then compares what the window shows with what the player's account holds. Where
 * money is asked for, `AppConfig.Pay` is replaced, so an order lies in an array until `pay` books
 * it. Answers are refused, held back or lost on purpose, because the order in which taps, answers
 * and pushed messages arrive is what several tests are about.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { bags } from '../../../../practice/activity/offersRecharge.ts';
import { countBuyer, group, rushPack } from '../../../../practice/activity/offersLimited.ts';
import { rechargeGifts } from '../../../../practice/cashier/firstRecharge.ts';
import { bookOrder } from '../../../../practice/cashier/orders.ts';
import { heldCars } from '../../../../practice/cars/carport.ts';
import { vip } from '../../../../practice/role/vip.ts';
import { chooseSeason, itemCount, type Player, type World } from '../../../../practice/kit/index.ts';
import { expectEntrance } from '../../../../practice/activity/timetable.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { meetHostPage } from '../../../core/platform/hostPage.ts';
import { ActivityRewardType } from '../../../core/shared/ActivityRewardType.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { IGoldType } from '../../../core/shared/paidGoods.ts';
import { lumo } from '../../../lumo.ts';
import type { RechargeItem } from '../mall/RechargeItem.ts';
import { FirstGift } from './first/FirstGift.ts';
import type { GroupBuyRewardItem } from './groupBuy/GroupBuyRewardItem.ts';
import { reachedGift } from './renewal/renewal.ts';

type Game = Awaited<ReturnType<typeof play>>;

const { Pay } = AppConfig;
afterEach(() => {
  // `AppConfig` is shared by the tests, so a replaced `Pay` would go on collecting the orders of
  // the next one.
  AppConfig.Pay = Pay;
  vi.unstubAllGlobals();
});

/** Plays the hosting page: keeps the orders until the test pays them. */
function takeOrders(): PayOrder[] {
  const orders: PayOrder[] = [];
  // The order is noted and no money moves, which lets a test leave one order unpaid and pay
  // another.
  AppConfig.Pay = (order) => orders.push(order);
  return orders;
}

/**
 * Books by the order's number, which is why the same order can be told apart and turned down the
 * second time.
 */
const pay = (game: Game, order: PayOrder) => game.world.act(() => bookOrder(game.player, String(order.order)));
/**
 * Needs the menu's button list to exist, so it is called after `play` has started a game.
 */
const hasButton = (name: string): boolean => lumo.MenuBtnData.btnList!.has(name);
/**
 * Makes a `given` that sets the world's season and leaves the player as he is.
 */
const inSeason = (season: 'sales' | 'opening') => (_: Player, world: World) => chooseSeason(world, season);

test('the first recharge earns a car, and the renewal gift takes the place of the button', async () => {
  const game = await play({
    given(player, world) {
      chooseSeason(world, 'sales');
      expectEntrance(player, ActivityTyps.Activity_First);
    },
  });
  const orders = takeOrders();
  // Taken before the first order, so that the later checks measure differences and not the
  // starting figures of the account.
  const before = { gold: game.player.role.gold, points: vip(game.player).progress, cars: heldCars(game.player).length };
  await game.until(() => game.shows(lumo.ActivityFrist));
  expect([hasButton('FirstBtn'), hasButton('RenewGiftBtn')]).toEqual([true, false]);

  await game.tap(game.view(lumo.ActivityFrist).Btn_Com);
  const buy = () => game.tap(game.row<RechargeItem>(game.view(lumo.Recharge).list_RechargeItem.list, 1).btnPrice);
  await buy();
  await game.until(() => orders.length === 1);
  // The first order is left at the cashier, and nothing has changed.
  expect([game.player.role.gold, lumo.RoleData.FirstRechargeGifted]).toEqual([before.gold, FirstGift.open]);
  await buy();
  await game.until(() => orders.length === 2);
  // The second order is paid while the first stays open: an order left at the cashier must not
  // block a later one.
  pay(game, orders[1]);
  // An event may add to it.
  const { gold } = game.player.role;
  expect(gold).toBeGreaterThanOrEqual(before.gold + 600);
  // The same order cannot be booked twice. `gold` was read before this attempt, so the comparison
  // below also shows that the attempt added nothing.
  expect(() => pay(game, orders[1])).toThrow();
  await game.until(() => lumo.RoleData.FirstRechargeGifted === FirstGift.waiting);
  // Leaves time for late messages, so that a sum counted twice on the client would show up in the
  // comparison.
  await game.wait(500);
  expect([lumo.RoleData.Gold, game.player.role.gold, vip(game.player).progress - before.points]).toEqual([
    gold,
    gold,
    300,
  ]);

  await game.close();
  await game.open(lumo.ActivityCommand.Act_First);
  const gift = game.view(lumo.ActivityFrist);
  // The first claim is refused and must leave the window open; the second tap then claims. The car
  // count rises by exactly 1 on both sides, so the refused attempt gave nothing.
  game.refuse('GReqGetGift');
  await game.tap(gift.Btn_Com);
  expect(game.shows(lumo.ActivityFrist)).toBe(true);
  await game.tap(gift.Btn_Com);
  await game.wait(500);
  expect([heldCars(game.player).length, lumo.RoleData.GetRoleCarNum()]).toEqual([before.cars + 1, before.cars + 1]);
  expect([hasButton('FirstBtn'), hasButton('RenewGiftBtn')]).toEqual([false, true]);
});

// Each row holds the current gift, the money paid and the expected gift. From 0 the player moves
// to gift 1 at 30, not at 29. A gift that is already current stays: at gift 1 with 70 paid the
// result is 1, though 70 covers the 68 of gift 2, and at gift 2 with 30 paid it does not fall
// back.
test.each([
  [0, 29, 0],
  [0, 30, 1],
  [1, 70, 1],
  [2, 30, 2],
  [2, 68, 2],
  [3, 68, 3],
])('at renewal gift %i, with %i paid, the player works at gift %i', (current, paid, next) => {
  // The steps are listed as 2, 1, 3, so the result must not depend on their order.
  const steps = [2, 1, 3].map((GiftId) => ({ GiftId, NeedRechargeMoney: { 1: 30, 2: 68, 3: 98 }[GiftId]! }));
  expect(reachedGift(steps, current, paid)).toBe(next);
});

test('a payment that is told after its money reaches the open offer', async () => {
  const game = await play({
    // The player stands at renewal gift 1 with nothing paid towards it, so the tip starts hidden.
    given: (player) => Object.assign(rechargeGifts(player), { first: FirstGift.taken, next: 1, cash: 0 }),
  });
  await game.until(() => game.shows(lumo.RenewGiftView));
  const { imgTip } = game.view(lumo.RenewGiftView);
  expect(imgTip.visible).toBe(false);
  // Arrives while the window is open, and the tip has to appear without the window being opened
  // again.
  await game.push('GResRecharge', { index: 202, first_recharge_gifted: FirstGift.taken, add_vip: 1 });
  expect(imgTip.visible).toBe(true);
});

test('a renewal gift that came without an answer gives way to the next', async () => {
  const game = await play({
    given: (player) => Object.assign(rechargeGifts(player), { first: FirstGift.taken, next: 1, cash: 328 }),
  });
  await game.until(() => game.shows(lumo.RenewGiftView));
  const { btnGet, imgTip } = game.view(lumo.RenewGiftView);
  // The claim is carried out but its answer never arrives, so the client has to find out in
  // another way that the gift was given.
  game.loseAnswer('GReqRechargeGiftReward');
  await game.tap(btnGet);
  // No answer will end the wait, so the clock is moved on before the test looks for the next gift.
  await game.skip({ seconds: 11 });
  await game.until(() => !imgTip.visible);
  // The player is at gift 2 with a cash of 0: the 328 from before the claim is not carried over.
  expect([lumo.RoleData.recharge_gift_id, lumo.RoleData.recharge_gift_cash]).toEqual([2, 0]);
});

test('the last renewal gift takes its button along', async () => {
  const game = await play({
    // Gift 6 is the last, so claiming it moves `next` to 7, where there is no gift left to show a
    // button for.
    given: (player) => Object.assign(rechargeGifts(player), { first: FirstGift.taken, next: 6, cash: 328 }),
  });
  await game.until(() => game.shows(lumo.RenewGiftView));
  await game.tap(game.view(lumo.RenewGiftView).btnGet);
  await game.until(() => !game.shows(lumo.RenewGiftView));
  expect([hasButton('RenewGiftBtn'), rechargeGifts(game.player).next]).toEqual([false, 7]);
});

test('the recharge ladder offers no step before it knows which are taken', async () => {
  const game = await play();
  // Set before the window opens, because opening it is what asks for the list.
  game.refuse('GReqAccumulateGiftedList');
  await game.open(lumo.ActivityCommand.CumulativeCharge);
  const { btnGet } = game.view(lumo.CumulativeCharge);
  expect([btnGet.visible, lumo.RechargeGiftData.CumulativeReward]).toEqual([false, false]);
  // Refreshing asks again. The refusal met the first request, so this time the list arrives and
  // the button may show.
  game.view(lumo.CumulativeCharge).onrefresh();
  await game.until(() => btnGet.visible);
});

test("an iPhone's browser offers what the server sells: only the host can say that a store forbids it", async () => {
  // The browser is changed before the game starts, so that its start already sees an iPhone.
  vi.stubGlobal('navigator', { userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X)' });
  meetHostPage();
  const game = await play({ like: 'tycoon', given: inSeason('sales') });
  await game.wait(2000);
  await game.celebrate();
  expect(hasButton('LimitTimeGift')).toBe(true);
  await game.open(lumo.ActivityCommand.PreferentialGiftView);
  // All three prices are on show in rising order, so none of the packs was held back because of
  // the browser.
  expect(game.read().match(/¥\d+/g)).toEqual(['¥6', '¥30', '¥68']);
});

test('a gift tells a sum exactly', async () => {
  const game = await play();
  const list = [{ itemId: 1, itemType: ActivityRewardType.Coin, itemCount: 156_000 }];
  await game.open(lumo.ActivityCommand.ShowGiftPackPanel, { title: 'Pack', list });
  // The expected words come from the game's own number format, so the test holds the panel to the
  // sum and not to one spelling of it.
  expect(game.read()).toContain(lumo.Utils.ConvertNumberCommon(156_000));
});

test("a rival's purchase opens a group pack's reward, which is there once", async () => {
  const game = await play({
    like: 'tycoon',
    given(_, world) {
      chooseSeason(world, 'sales');
      // Three have bought pack 1 already, so the player's own purchase makes it 4.
      group(world).buyers = { 1: 3 };
    },
  });
  const keys = itemCount(game.player, 9054);
  await game.open(lumo.ActivityCommand.TimeLimeiGroupBuy);
  const view = game.view(lumo.TimeLimeiGroupBuyPanel);
  await game.tap(view.btnBuy);
  await game.confirm();
  // Looks the row up anew at each call, since a refresh may give the list other rows.
  const first = () => game.row<GroupBuyRewardItem>(view.extras.list, 0);
  await game.until(() => view.m_pListData[0].alreadyBuyNumber === 4);
  // Four buyers are still too few. The reward's button gives a reason why it cannot be used yet.
  expect(first().btnGet.whyNot).toBeTruthy();

  // One more buyer is counted in the practice world, and the client has to learn of it by itself
  // before the reward opens.
  game.world.act(() => countBuyer(game.player, 1));
  await game.until(() => view.m_pListData[0].isCanGet === 1);
  game.refuse('GReqGetGrouponReward');
  await game.tap(first().btnGet);
  expect(first().btnGet.visible).toBe(true);
  // Holds the second claim back, so that old details can reach the window between the tap and the
  // answer.
  game.hold('GReqGetGrouponReward');
  await game.tap(first().btnGet);
  // Meanwhile the details are told once more, as they were before the claim.
  lumo.GroupBuyMudule.GroupBuyData = structuredClone(lumo.GroupBuyMudule.GroupBuyData);
  view.onrefresh();
  await game.release('GReqGetGrouponReward');
  await game.tap(first().icon);
  await game.close();
  // The reward shows as received although the older details came in between, and its 2 items were
  // added once in spite of two taps on the button.
  expect([first().hasGet.visible, itemCount(game.player, 9054)]).toEqual([true, keys + 2]);
});

test('a pack is claimed once it is paid for, and no other payment counts for it', async () => {
  const game = await play({ given: inSeason('sales') });
  const orders = takeOrders();
  await game.open(lumo.ActivityCommand.NovicePackPanel);
  const { m_comBtn } = game.view(lumo.NovicePackPanel);
  // Buys something other than the pack while the pack's window is open; the state must stay 0
  // after the payment.
  lumo.BuyGoldData.recharge(201);
  await game.until(() => orders.length === 1);
  pay(game, orders[0]);
  await game.wait(1000);
  expect(lumo.NovicePackPanel.m_packState).toBe(0);
  // The recharge page asks for the same list, and nothing is paid.
  lumo.MallData.GReqRechargeList();
  await game.wait(500);
  expect(lumo.NovicePackPanel.m_packState).toBe(0);
  // The pack is still unpaid, so this tap orders it. After the payment the same button claims it.
  await game.tap(m_comBtn);
  await game.until(() => orders.length === 2);
  pay(game, orders[1]);
  await game.wait(1000);
  // Counted after the payment and before the claim, so the one voucher more can only come from the
  // claim.
  const vouchers = itemCount(game.player, 9024);
  // More cars than places do not matter to a pack without a car.
  vi.spyOn(lumo.CarModule, 'getRemainPackingNum').mockReturnValue(-1);
  await game.tap(m_comBtn);
  // Claiming stage 0 moves the ladder on to stage 1 and takes the novice pack's button out of the
  // menu.
  expect([itemCount(game.player, 9024), lumo.NovicePackPanel.m_packStage, hasButton('BuyGift')]).toEqual([
    vouchers + 1,
    1,
    false,
  ]);
});

test('the last pack of a rush buy may go to somebody else', async () => {
  const game = await play({ given: inSeason('opening') });
  const orders = takeOrders();
  await game.open(lumo.ActivityCommand.ActivityRushBuy);
  const view = game.view(lumo.ActivityRushBuy);
  const { WorldBuyLimit } = rushPack(1);
  // One pack seems to be left, and the next line then tells that it is gone. The tap must end in a
  // toast and not in an order.
  lumo.RushBuyData.RushBuyList[0].all_buy_number = WorldBuyLimit - 1;
  view.setRewardTimes(1, { state: 0, all_buy_number: WorldBuyLimit, personal_buy_number: 0 });
  await game.tap(view.BuyButton);
  expect([game.toasts.length, orders]).toEqual([1, []]);
  // Only the client's figures were altered, so asking again brings back the real stock and the
  // pack can be bought.
  view.refreshActInfo();
  await game.wait(500);
  // On a slow line impatience brings no second order.
  game.hold('GReqPanicBuyingGift');
  view.refreshActInfo();
  await game.tap(view.BuyButton);
  await game.wait(2500);
  // The first tap is still waiting for its answer. After the release exactly one order may exist,
  // though the button was tapped twice.
  await game.tap(view.BuyButton);
  await game.release('GReqPanicBuyingGift');
  await game.wait(2500);
  expect(orders).toHaveLength(1);
  pay(game, orders[0]);
  await game.until(() => view.GetButton.visible);
  await game.tap(view.GetButton);
  await game.until(() => view.BuyButton.visible);
  expect(view.BuyNumLabel.text).toBe('2/3');
});

test('who buys a rush pack right after a new line pays for that one, and not for one that he has left at the cashier', async () => {
  const game = await play({ given: inSeason('opening') });
  const paid: number[] = [];
  // Notes which goods were asked for at the moment of payment. The order itself is dropped, so
  // nothing gets paid here.
  AppConfig.Pay = () => paid.push(lumo.BuyGoldData.good_id);
  await game.open(lumo.ActivityCommand.ActivityRushBuy);
  const view = game.view(lumo.ActivityRushBuy);
  await game.tap(view.BuyButton);
  await game.until(() => paid.length === 1);
  await game.wait(2500);
  // Moves to another pack after the first one was ordered and left unpaid.
  await game.tap(game.row(view.m_pListView.list, 1));
  await game.wait(500);
  // What the new line asks is still on its way as he taps.
  game.hold('GReqPanicBuyingGift');
  await game.lookAway(() => {});
  await game.wait(1500);
  await game.tap(view.BuyButton);
  await game.release('GReqPanicBuyingGift');
  await game.wait(3000);
  // Leaves out the first order and expects exactly one more, for the pack that is selected now.
  expect(paid.slice(1)).toEqual([lumo.ConfigBuyGift.getGiftIndex(IGoldType.rushBuy, view.curType)]);
});

/** A rush pack is paid for and waits to be claimed. */
async function withPaidRushPack() {
  const game = await play({ given: inSeason('opening') });
  const orders = takeOrders();
  await game.open(lumo.ActivityCommand.ActivityRushBuy);
  const view = game.view(lumo.ActivityRushBuy);
  await game.tap(view.BuyButton);
  // Read right after the tap without waiting, so the order must exist once the tap has settled.
  pay(game, orders[0]);
  await game.until(() => view.GetButton.visible);
  return { game, view };
}

test('a rush pack that was claimed although nobody said so can be bought again, until the sale has closed', async () => {
  const { game, view } = await withPaidRushPack();
  // The claim counts on the practice side, but the client never hears of it.
  game.loseAnswer('GeqReceivePanicBuyingGift');
  await game.tap(view.GetButton);
  await game.wait(11_000);
  // The window has gone back from claiming to buying, although the answer was lost.
  expect([view.GetButton.visible, view.BuyButton.visible]).toEqual([false, true]);
  // A closed sale may have no packs to list.
  lumo.RushBuyData.SetRushBuyActivityIsOpen({ list: [], is_open: 0, end_time: 0 });
  // Refreshing with an empty list has to get by without a pack to show; an exception here would
  // fail the test.
  view.refreshActInfo();
  expect(lumo.RushBuyData.RushBuyIsOpen).toBe(0);
});

test('who claims a rush pack and leaves at once finds no dot for it', async () => {
  const { game, view } = await withPaidRushPack();
  game.hold('GeqReceivePanicBuyingGift');
  await game.tap(view.GetButton);
  await game.close();
  // The window is closed but the claim is unanswered, so the dot still stands. It goes when the
  // answer comes, which therefore has to be handled without the window.
  expect(lumo.RushBuyData.IsShowRushBuyRedPoint).toBe(true);
  await game.release('GeqReceivePanicBuyingGift');
  expect(lumo.RushBuyData.IsShowRushBuyRedPoint).toBe(false);
});

test('the free box is opened, never ordered, before its record is known too; the next day there is another', async () => {
  const game = await play();
  const orders = takeOrders();
  await game.open(lumo.ActivityCommand.PreferentialGiftView);
  const view = game.view(lumo.PreferentialGiftView);
  // Takes away what is known of the boxes, so the view cannot tell whether the free one was
  // opened.
  lumo.PreferentialGiftData.clear();
  view.onrefresh();
  await game.tap(view.cb_buy1);
  // The free box is marked as taken at once and no order was made for it.
  expect([view.img_hasGet1.visible, view.cb_buy1.visible, orders]).toEqual([true, false, []]);
  await game.tap(view.cb_buy2);
  await game.until(() => orders.length === 1);
  pay(game, orders[0]);
  // A `reward` of 1 means that the payment has arrived and the box can be claimed, which the next
  // tap relies on.
  await game.until(() => lumo.PreferentialGiftData.recordOf(lumo.PreferentialGiftData.boxes()[1]).reward === 1);
  // The record may be quicker than the answer.
  game.hold('GReqPreferentialGiftReward');
  await game.tap(view.cb_buy2);
  await game.push('GResPreferentialGiftInfos', { infos: [{ type: 2, limit_times: 1, reward: 0 }] });
  await game.release('GReqPreferentialGiftReward');
  // The pushed record has counted the claim already. The answer that follows must not count it
  // again, so `limit_times` stays 1 and does not become 2.
  expect(lumo.PreferentialGiftData.infos?.[2]).toMatchObject({ limit_times: 1, reward: 0 });
  await game.skip({ hours: 24 });
  await game.until(() => view.cb_buy1.visible);
});

test.each(['stays', 'leaves', 'looks at something else'] as const)(
  'the last recharge bag closes its window, and no other, when the player %s',
  async (meanwhile) => {
    const game = await play({
      given(player, world) {
        chooseSeason(world, 'sales');
        // Two bags are taken and enough is paid for the last, so a single claim finishes the
        // offer.
        Object.assign(bags(player), { taken: 2, paid: 200 });
      },
    });
    await game.open(lumo.ActivityCommand.ActivityRecharge);
    // Keeps the claim unanswered while the player stays, leaves or opens another window.
    game.hold('GReqGetRenevalBagReward');
    await game.tap(game.view(lumo.ActivityRecharge).getBtn);
    if (meanwhile === 'leaves') await game.close();
    if (meanwhile !== 'stays') await game.open(lumo.MallCommand.MALL_RECHARGE);
    await game.release('GReqGetRenevalBagReward');
    await game.wait(500);
    // The entrance button goes in all three cases. A window is left only where the recharge page
    // was opened, so the answer must close its own window and not whichever is in front.
    expect([lumo.UpManager.havePanel, hasButton('ActivityRecharge')]).toEqual([meanwhile !== 'stays', false]);
    expect(game.shows(lumo.Recharge)).toBe(meanwhile !== 'stays');
    if (meanwhile !== 'stays') await game.close();
    expect(lumo.UpManager.havePanel).toBe(false);
  },
);
