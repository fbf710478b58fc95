/*
 * Plays the reward pages as a player would, against the practice server. A test prepares the
 * player, opens a page, and compares its rows with the client's records or with the server's
 * player. What happens on the server alone is done through game.world.act or by changing the
 * player directly, and the test then waits for the client to catch up. Requests are refused, lost
 * or held by name, to show that a reward is neither lost nor given twice.
 */
import { afterEach, expect, test } from 'vitest';
import { consumptionLadder, countRecharge, countSpending, streakOf } from '../../../../practice/activity/tiers.ts';
import { bookOrder, placeOrder, till } from '../../../../practice/cashier/orders.ts';
import { chooseSeason, itemCount, type Player, type Row, type Season, table } from '../../../../practice/kit/index.ts';
import { staffOf } from '../../../../practice/staff/roster.ts';
import { play } from '../../../../tests/support/play.ts';
import { AppConfig, type PayOrder } from '../../../core/platform/AppConfig.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { ActivityBaseItem } from '../../tiers/ActivityBaseItem.ts';
import type { ActRechargeItem } from './ActRechargeItem.ts';
import type { ActRechargeItem5 } from './ActRechargeItem5.ts';
import { progressIn } from './progress.ts';
import type { SingleRechargeItem } from './SingleRechargeItem.ts';

/**
 * Kept from the start, since a test puts its own Pay into the shared AppConfig and the next one
 * must find the real one again.
 */
const { Pay } = AppConfig;
afterEach(() => void Object.assign(AppConfig, { Pay }));

const goods = (index: number) => table('BuyGold').find(({ Idx }) => Idx === index) as Row<'BuyGold'>;
const inSales = (given: (player: Player) => unknown = () => {}, season: Season = 'sales') =>
  play({
    given(player, world) {
      chooseSeason(world, season);
      // A known purse, set before the test's own preparations so that these can still change it.
      Object.assign(player.role, { gold: 1000, binding_gold: 0 });
      given(player);
    },
  });

test('gold that is spent in the mall lights a tier, which stays after a refusal and fills the bag once', async () => {
  const game = await inSales();
  await game.open(lumo.MallCommand.MALL_BUYTOOL, { id: 9054 });
  const counter = game.view(lumo.MallBuyTool);
  // Adds pieces until the price is at least 100, so the test does not depend on the price of one.
  while (Number(counter.lbl_gold_price.text) < 100) await game.tap(counter.sp_select_num.img_addBtn);
  await game.tap(counter.cb_gold_buy);
  await game.confirm();
  expect(lumo.GoldTierData.canGetSpendGoldAward()).toBe(true);

  await game.open(lumo.ActivityCommand.Act_Activities, ActivityTyps.SpendGold);
  const { itemList } = game.view(lumo.SpendGold);
  const row = () => game.row<ActivityBaseItem>(itemList.list, 0);
  // Counted after the purchase, so that only the reward can make the difference below.
  const held = itemCount(game.player, 9054);
  game.refuse('GReqAccumulateSpendGoldReward');
  await game.tap(row().getBtn);
  // The refused tier is still the first row and can still be claimed.
  expect([row().data!.type, row().getButtonState()]).toEqual([1, 1]);
  await game.tap(row().getBtn);
  // A celebration may fail to show up, which is not what this test is about.
  await game.celebrate().catch(() => null);
  expect([lumo.BagData.GetNum(9054), itemCount(game.player, 9054)]).toEqual([held + 2, held + 2]);
  // Tier 1 has moved from the first place to the last, and nothing is left to claim.
  expect([itemList.items.at(-1)!.type, lumo.GoldTierData.canGetSpendGoldAward()]).toEqual([1, false]);
});

test('one payment counts for every recharge activity, and is doubled as the event says', async () => {
  // These goods count as bought before, so the 600 gold expected below is their own 300 and the
  // 300 of the event.
  const game = await inSales((player) => (till(player).bought = [202]));
  const orders: PayOrder[] = [];
  // Catches the order instead of starting a payment; the test books it on the server itself.
  AppConfig.Pay = (order) => orders.push(order);
  const { gold } = game.player.role;
  lumo.BuyGoldData.recharge(202);
  await game.until(() => orders.length > 0);
  game.world.act(() => bookOrder(game.player, String(orders[0].order)));
  await game.wait(500);
  await game.celebrate().catch(() => null);
  // The goods' own gold, and as much again.
  expect(game.player.role.gold).toBe(gold + 600);
  const { GoldDoubleData, LanternAndLoverData: hub, SingleRechargeData } = lumo;
  // One payment of 300 shows up as a sum in two activities and as a count of one in the other
  // three.
  expect([
    hub.getOtherDataByType(ActivityTyps.EveryRecharge)?.spend_num,
    hub.getOtherDataByType(ActivityTyps.TotalRecharge)?.total,
    hub.getOtherDataByType(ActivityTyps.NewSerialRecharge)?.day,
    SingleRechargeData.can_reward[2]?.times,
    GoldDoubleData.rewardsData[202],
  ]).toEqual([300, 300, 1, 1, 1]);
});

test('the recharge list offers no doubling that is used up, though the server tells of it after its answer', async () => {
  const game = await play({
    manners: 'late',
    // The goods are marked as bought before the game starts, so the banner can offer only the
    // event's doubling.
    given(player, world) {
      chooseSeason(world, 'sales');
      till(player).bought = [202];
    },
  });
  await game.open(lumo.MallCommand.MALL_RECHARGE);
  // The row may not be there yet, and until then this gives undefined and the wait goes on.
  const banner = () => game.view(lumo.Recharge).list_RechargeItem.items[1]?.lbl_tab_right;
  // The offer has to be seen first, or its absence later would prove nothing.
  await game.until(() => banner() === text(745511, '2.0', 1));
  // Placed and booked on the server alone, so the open list has to learn of it from what the
  // server tells.
  game.world.act(() => bookOrder(game.player, placeOrder(game.player, 202).order));
  await game.until(() => banner() === text(740204, 10));
});

test('a payment that is told late reaches the open page, and an end ahead takes only the tab of a page that is hidden', async () => {
  const game = await inSales(undefined, 'fairs');
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.AccumulateRecharge);
  const row = () => game.row<ActivityBaseItem>(game.view(lumo.AccRecharge).itemList.list, 0);
  expect(row().getButtonState()).toBe(0);
  // The page stays open and is not touched, so the row can change only through what the server
  // sends.
  game.world.act(() => countRecharge(game.player, goods(202)));
  await game.until(() => row().getButtonState() === 1);

  const hub = game.view(lumo.LanternAndLoverPanel);
  // Another tab comes to the front, which hides the recharge page before its activity ends.
  hub.setViewIndex(ActivityTyps.CoinLuckyRoller);
  // Two seconds ahead, written to both records that hold the end; the wait of five seconds runs
  // past it.
  const end = lumo.Utils.getServerTime() + 2;
  lumo.GoldTierData.AccRechargeData.endTime = end;
  lumo.LanternAndLoverData.festivalData[ActivityTyps.AccumulateRecharge]!.end_time = end;
  await game.wait(5000);
  // The hub is still open and the tab in front has not changed.
  expect([hub.m_bIsClose, game.shows(lumo.CoinLuckyRoller)]).toEqual([false, true]);
});

test('gold that is spent has its page before the tiers have come', async () => {
  const game = await inSales((player) => countSpending(player, 100));
  // Emptied on the client only, as it is before the server has told of the tiers; the server's
  // player keeps the 100 spent.
  lumo.GoldTierData.SpendGoldData = {};
  await game.open(lumo.ActivityCommand.Act_Activities, ActivityTyps.SpendGold);
  const { itemList } = game.view(lumo.SpendGold);
  expect(itemList.items).toEqual([]);
  // Spending again makes the server send its record, which must fill the page that is already
  // open.
  game.world.act(() => countSpending(game.player, 100));
  await game.wait(300);
  expect(itemList.items.length).toBeGreaterThan(0);
});

test('gold that was spent on another tab counts on the way back, though the server tells of it only when asked', async () => {
  const game = await inSales(() => {});
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.TotalConsume);
  const hub = game.view(lumo.LanternAndLoverPanel);
  hub.setViewIndex(ActivityTyps.CoinLuckyRoller);
  await game.wait(300);
  // Set directly and not through world.act, so the client is told nothing. Only the request that
  // TotalConsume sends in onrefresh, on the way back to its tab, can bring the 250.
  consumptionLadder.progress(game.player).sum = 250;
  hub.setViewIndex(ActivityTyps.TotalConsume);
  await game.until(() => game.view(lumo.TotalConsume).itemList.items[0].spend_sum === 250);
});

test('a single recharge that is listed and does not run has no tab, and its hub stays open', async () => {
  const game = await play();
  // Put first in the list and switched on, but with nothing behind it that runs.
  lumo.ActivityData.m_pActList.unshift({ type: ActivityTyps.SingleRecharge, switch_state: 1 });
  await game.open(lumo.ActivityCommand.Act_Activities);
  await game.wait(500);
  const tabs = game.view(lumo.ActivityCenter).m_pListDataSource.source.map(({ type }) => type);
  expect(tabs).not.toContain(ActivityTyps.SingleRecharge);
});

test('two recharges of one size earn two rewards, each counted once though its record overtakes the answer', async () => {
  const game = await inSales((player) => {
    countRecharge(player, goods(202));
    countRecharge(player, goods(202));
  });
  await game.open(lumo.ActivityCommand.Act_Activities, ActivityTyps.SingleRecharge);
  const row = () => game.row<SingleRechargeItem>(game.view(lumo.SingleRecharge).itemList.list, 1);
  // Two rewards are waiting, so one is left after the first round and none after the second.
  for (const left of [1, 0]) {
    // The answer is held while a fresh activity record is asked for, so the record arrives first
    // and already has the lower count.
    game.hold('GReqSingleRechargeGetReward');
    await game.tap(row().btn);
    lumo.ActivityData.GReqActivityConfig();
    await game.until(() => row().data!.times === left);
    await game.release('GReqSingleRechargeGetReward');
    // Had the late answer been counted as well, the first round would show 0 here instead of 1.
    expect([row().data!.times, row().btn.currentState]).toEqual([left, left ? 'SYellow' : 'SBlue']);
  }
  // With no reward left, the same button leads to the recharge page.
  await game.tap(row().btn);
  expect(game.shows(lumo.Recharge)).toBe(true);
});

test.each([
  ['AccRecharge', ActivityTyps.AccumulateRecharge, 'GReqAccumulateRechargeReward'],
  ['RechargePanel2', ActivityTyps.EveryRecharge, 'GReqEveryRechargeReward'],
  ['RechargePanel4', ActivityTyps.TotalRecharge, 'GReqTotalActivityReward'],
  ['TotalConsume', ActivityTyps.TotalConsume, 'GReqGetConsumeReward'],
] as const)('%s gives a reached tier once', async (page, type, request) => {
  const game = await inSales(
    (player) => {
      countRecharge(player, goods(202));
      countSpending(player, 300);
    },
    type === ActivityTyps.AccumulateRecharge ? 'fairs' : 'sales',
  );
  const hub = lumo.LanternAndLoverData;
  // Has the hub work out the notice for a tab made up here, so no tab on the screen is touched.
  const isLit = () => {
    const tab = { type, needNotice: false };
    hub.updataNotice(tab);
    return tab.needNotice;
  };
  await game.open(lumo.ActivityCommand.LanternAndLover, type);
  // The four pages differ in type, but only their itemList is used, which they have in common.
  const { list } = game.view(lumo[page] as unknown as typeof lumo.TotalConsume).itemList;
  // Row classes call their button btn or getBtn. The first visible one in the top two rows is
  // taken anew for each tap, since a claimed tier may lose its button or its place.
  const button = () => {
    const rows = [0, 1].map((place) => game.row<ActRechargeItem & ActivityBaseItem>(list, place));
    return rows.map((row) => row.btn ?? row.getBtn).find(({ visible }) => visible)!;
  };
  // The request never arrives, so after the wait the reward must still be on offer.
  game.lose(request);
  await game.tap(button());
  await game.skip({ seconds: 11 });
  expect(isLit()).toBe(true);
  // This time the server gives the reward and only its answer is lost, so the client cannot know
  // yet that the tier is taken.
  game.loseAnswer(request);
  await game.tap(button());
  await game.skip({ seconds: 11 });
  // Other tiers may be due as well. The limit of five ends the loop if the light never goes out,
  // and the check after the change of account then fails.
  for (let taps = 0; isLit() && taps < 5; taps++) await game.tap(button());
  // The lost answer must not lead the player into claiming a tier twice and being told off for it.
  expect(game.toasts).not.toContain(text('refused.tierTaken'));
  // Logging in again drops what the client had noted, so the last check rests on the server's own
  // record.
  await game.changeAccount(game.player);
  await game.open(lumo.ActivityCommand.LanternAndLover, type);
  expect(isLit()).toBe(false);
});

test('recharges in a row: what was missed is made up on the last day', async () => {
  const game = await inSales((player) => {
    const streak = streakOf(player);
    // Six days back makes today the seventh and last day. Payments were made on the first and the
    // fourth, which are places 0 and 3.
    streak.start -= 6 * 86400;
    streak.paid = [60, 0, 0, 120, 0, 0, 0];
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.NewSerialRecharge);
  const { list } = game.view(lumo.RechargePanel6).itemList;
  const stateOf = (place: number) => game.row<ActRechargeItem5>(list, place).getCurState();
  // Place 0 was paid for and stands at 2, the unpaid places 1 and 6 at 1, and place 7, which comes
  // after the seven days, at 5.
  expect([0, 1, 6, 7].map(stateOf)).toEqual([2, 1, 1, 5]);
  game.world.act(() => countRecharge(game.player, goods(202)));
  // As after every payment.
  lumo.ActivityComData.reqRechargeEvents();
  await game.wait(300);
  // The payment makes up the earliest missed days: place 1 has gone from 1 to 2, while places 4 to
  // 6 are at 1. Place 7 has gone from 5 to 2.
  expect([1, 2, 4, 5, 6, 7].map(stateOf)).toEqual([2, 2, 1, 1, 1, 2]);
  expect(game.row<ActRechargeItem5>(list, 7).label_condition.text).toContain('3/3');
});

test('whoever comes back from the training room sees the new levels counted', async () => {
  // Changes the server's staff without a word to the client.
  const setLevels = (player: Player, level: number) =>
    staffOf(player).forEach((staff) => Object.assign(staff, { level }));
  const game = await inSales((player) => setLevels(player, 1));
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.StaffUpgrade);
  const { itemList } = game.view(lumo.StaffUpragdeView);
  const first = () => game.row<ActRechargeItem>(itemList.list, 0);
  expect(first().data!.spend_sum).toBe(0);
  // The button leads away from the page, and the levels rise while the player is gone.
  await game.tap(first().btn);
  setLevels(game.player, 5);
  await game.tap(lumo.UpManager.getBackBtn());
  // At level 5 the whole staff counts towards the first tier, where at level 1 nobody did.
  expect(first().data!.spend_sum).toBe(staffOf(game.player).length);
});

test('in its middle, days to come are closed and missed ones say so', async () => {
  // Two days back makes today the third day, place 2.
  const game = await inSales((player) => (streakOf(player).start -= 2 * 86400));
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.NewSerialRecharge);
  const { list } = game.view(lumo.RechargePanel6).itemList;
  const why = (place: number) => game.row<ActRechargeItem5>(list, place).btn.whyNot;
  // Place 0 is past and says it was missed, place 2 is today and gives no reason, and place 4 is
  // still two days off, the number its text is given.
  expect([0, 2, 4].map(why)).toEqual([text(744393), null, text(744391, 2)]);
  // Where gold is doubled, its days are told once more.
  const hub = lumo.LanternAndLoverData;
  const told = lumo.GoldDoubleData.activitysData.find(({ type }) => type === ActivityTyps.NewSerialRecharge);
  expect(told?.end_date).toBe(hub.getOtherDataByType(ActivityTyps.NewSerialRecharge)?.end_time);
});

test.each([
  ['for both figures', 710802],
  ['for each figure', 710902],
])('a text with a place %s tells how far the player is', async (_, key) => {
  await play();
  // The colour tags are taken out, since they split the figures differently in the two kinds of
  // text.
  const told = (value: number) => progressIn(key, value, 300).replaceAll(/<.*?>/g, '');
  // One value falls short of the goal and one goes past it, which covers both colours; progressIn
  // does not cap the 400.
  expect([told(250), told(400)]).toEqual([expect.stringContaining('250/300'), expect.stringContaining('400/300')]);
});
