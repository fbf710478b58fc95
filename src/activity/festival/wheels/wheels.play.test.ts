/*
 * Plays the wheels through the real windows against a practice server and checks where they stop,
 * what is paid and when the prize arrives. A test opens a tab with a prepared player, loads the
 * dice so that the server names a known prize, taps, and waits for the prize window. Client and
 * server keep separate books, so many checks compare lumo's data with game.player. Several tests
 * hold, refuse or lose an answer to see that a draw is still counted once and the buttons come
 * back.
 */
import { expect, test } from 'vitest';
import { type Prize, rollFor } from '../../../../practice/activity/wheels.ts';
import { chooseSeason, give, itemCount, MoneyEvent, type Player } from '../../../../practice/kit/index.ts';
import { coinPrizes } from '../../../../practice/rules/37-coin-wheel.ts';
import { goldPrices, goldPrizes } from '../../../../practice/rules/37-gold-wheel.ts';
import { luckyPrizes, luckyProgress } from '../../../../practice/rules/37-lucky-rollers.ts';
import { festivalPrizes, festivalTicket, itemPrizes, wheelToken } from '../../../../practice/rules/37-ticket-wheels.ts';
import { play } from '../../../../tests/support/play.ts';
import { MoneyTypeConfig } from '../../../core/MoneyTypeConfig.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { text } from '../../../core/words.ts';
import type { DisplayObject } from '../../../engine/display/DisplayObject.ts';
import { lumo } from '../../../lumo.ts';
import type { BaseRoller } from './BaseRoller.ts';
import type { GoldWheelItem } from './GoldWheelItem.ts';
import { getScorePre } from './ScoreBar.ts';
import type { ScoreGift } from './ScoreGift.ts';
import { wheelDates, type WheelPanel } from './WheelPanel.ts';

/**
 * Starts a game with a player rich enough for the wheels and opens the tab of the given type.
 * manners is handed on to play as it is.
 */
async function open(type: ActivityTyps, given: (player: Player) => unknown = () => {}, manners?: string) {
  const game = await play({
    manners,
    given(player, world) {
      chooseSeason(world, 'sales');
      player.role.gold = 9000;
      give(player, { item: [{ id: wheelToken, num: 50 }] }, MoneyEvent.CoinLuckyRoller);
      // Runs last, so a test can add to the gold and tokens given above or replace them.
      given(player);
    },
  });
  await game.open(lumo.ActivityCommand.LanternAndLover, type);
  return game;
}

type Game = Awaited<ReturnType<typeof open>>;

/** The slot under the pointer, told from where the slots are on the screen. */
function shownSlot({ RewardsGroup }: WheelPanel): number {
  // Takes the centres, because a slot's own corner moves around it as the wheel turns. The
  // smallest y is the highest on the screen, where the pointer is: heights of 300, 120 and 310
  // give slot 1.
  const heights = RewardsGroup.children.map((slot) => slot.localToGlobal(slot.width / 2, slot.height / 2).y);
  return heights.indexOf(Math.min(...heights));
}

/**
 * The window with the prizes marks the end of a draw, so waiting for it also waits out the
 * turning.
 */
const prizesShown = (game: Game) => game.until(() => game.shows(lumo.ShowRandomItemList));

/** Names each prize of a wheel in turn, and looks at where the wheel stops. */
async function tryEverySlot(
  game: Game,
  view: WheelPanel,
  prizes: readonly Prize[],
  start: DisplayObject,
  earn: () => unknown = () => {},
) {
  for (const [slot, [id, count]] of prizes.entries()) {
    const had = itemCount(game.player, id);
    // Must be loaded before the tap, since the server rolls when the request reaches it.
    game.world.dice.load(rollFor(prizes, slot));
    await game.tap(start);
    await prizesShown(game);
    // The slot stands on both sides only so that a failure tells which prize it was.
    expect([slot, shownSlot(view), itemCount(game.player, id) - had]).toEqual([slot, slot, count]);
    // The client's bag must agree with the server's, not just grow by the right amount.
    expect(lumo.BagData.GetNum(id)).toBe(itemCount(game.player, id));
    // Nothing is earned after the last prize, so a wheel with earned draws ends with none left, as
    // its test expects.
    if (slot < prizes.length - 1) earn();
    await game.close();
  }
}

test.each([
  ['CoinLuckyRoller', ActivityTyps.CoinLuckyRoller, coinPrizes],
  ['FestivalRoller', ActivityTyps.FestivalRoller, festivalPrizes],
  ['ItemWheelView', ActivityTyps.ItemWheel, itemPrizes],
] as const)('%s stops on each prize that the server can name', async (name, type, prizes) => {
  const game = await open(type);
  const view = game.view<BaseRoller>(lumo[name]);
  await tryEverySlot(game, view, prizes, view.OneRadioBtn);
  // One count for each single draw: ten prizes tried, ten turns.
  expect(view.actDetailData?.wheel_times).toBe(10);
});

test('whatever else is refused while the wheel turns, the prize waits until it stands', async () => {
  const game = await open(ActivityTyps.ItemWheel);
  const [id, count] = itemPrizes[0];
  const had = lumo.BagData.GetNum(id);
  game.world.dice.load(rollFor(itemPrizes, 0));
  await game.tap(game.view(lumo.ItemWheelView).OneRadioBtn);
  await game.push('GResError', { error: 15001 });
  // The refusal belongs to something else. It must neither end the turn nor let the prize into the
  // bag early.
  expect(lumo.BagData.GetNum(id)).toBe(had);
  await prizesShown(game);
  expect(lumo.BagData.GetNum(id)).toBe(had + count);
});

test.each([
  ['LuckyRoller_Recharge', ActivityTyps.Activity_Rolling_Recharge, 0, 100],
  ['LuckyRoller_Pay', ActivityTyps.Activity_Rolling_Pay, 1, 200],
] as const)('%s stops on each prize that the server can name', async (name, type, kind, cost) => {
  // kind picks both the gold counter and the prize list of a wheel. Exactly the price of one draw
  // is paid in, hence 1/1 below.
  const game = await open(type, (player) => (luckyProgress(player).gold[kind] = cost));
  const view = game.view(lumo[name]);
  expect(view.RestTime.text).toBe('1/1');
  const earn = () => (luckyProgress(game.player).gold[kind] += cost);
  await tryEverySlot(game, view, luckyPrizes[kind], view.Pointer, earn);
  // With the last draw used up the button turns grey, but it can still be tapped, as the next step
  // shows.
  expect([view.RestTime.text, view.Pointer.source]).toEqual(['0/10', 'FActivity_Roller_StartBtn_Gray_png']);

  // confirm gives back the text of the dialog, which has to name what a further draw costs.
  const asked = await game.tap(view.Pointer).then(() => game.confirm());
  expect(asked).toContain(String(cost));
});

/** Waits until the slot is marked as won, and names the one that was lit last: -1 for none. */
async function lastLit(game: Game, slots: GoldWheelItem[], won: number): Promise<number> {
  // The light may be out again by the time the slot is marked as won, so the last one seen is kept
  // from look to look.
  let last = -1;
  await game.until(() => {
    const lit = slots.findIndex(({ img_light }) => img_light.visible);
    if (lit >= 0) last = lit;
    return slots[won].img_text.visible;
  });
  return last;
}

test('the gold wheel lights each prize that the server names, and the last spin needs no light', async () => {
  // While slow news are waited for, the light would have run.
  const game = await open(ActivityTyps.GoldWheel, undefined, '');
  const view = game.view(lumo.GoldWheelView);
  const slots = view.group_items.children as GoldWheelItem[];
  const left = goldPrizes.map((_, slot) => slot);
  while (left.length > 0) {
    // Takes prizes from both ends, so that gaps arise in the ring. With twelve left it picks slot
    // 0, then 11, then 10, then 1.
    const at = left.length % 3 === 0 ? 0 : left.length - 1;
    const [slot] = left.splice(at, 1);
    const gold = game.player.role.gold + game.player.role.binding_gold;
    // The dice must be loaded for the prizes still to be won, not for the full list. The splice
    // has already taken the slot out, so it is put back at its old place, and the roll aims at
    // that place.
    game.world.dice.load(
      rollFor(
        [...left.slice(0, at), slot, ...left.slice(at)].map((one) => goldPrizes[one]),
        at,
      ),
    );
    await game.tap(view.btn_start);
    // Not every spin has to be confirmed, so the dialog is answered only if it is there.
    if (gold && game.shows(lumo.UIDialog)) await game.confirm();
    // When nothing is left there was just one slot to stop at, and no light is seen at all.
    expect(await lastLit(game, slots, slot)).toBe(left.length > 0 ? slot : -1);
    // Prices are read from the end: with no prize left the spin cost the last price, with two left
    // the third from last. Both kinds of gold are added up, so it does not matter which one paid.
    expect(gold - game.player.role.gold - game.player.role.binding_gold).toBe(goldPrices.at(-1 - left.length));
  }
  expect(view.lbl_coin.text).toBe(text(745604));
});

test('the gold wheel stops at its prize, also when the record tells of it before the answer', async () => {
  const game = await open(ActivityTyps.GoldWheel);
  const view = game.view(lumo.GoldWheelView);
  const slots = view.group_items.children as GoldWheelItem[];
  game.world.dice.load(rollFor(goldPrizes, 4));
  // Keeps the answer back while the record asked for below comes in and already tells of the win.
  game.hold('GReqGoldWheelReward');
  await game.tap(view.btn_start);
  lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.GoldWheel]);
  await game.wait(300);
  await game.release('GReqGoldWheelReward');
  expect(await lastLit(game, slots, 4)).toBe(4);
});

test('the gold wheel has a slot for each prize, also for more than it usually has', async () => {
  const game = await open(ActivityTyps.GoldWheel);
  const record = lumo.LanternAndLoverData.getOtherDataByType(ActivityTyps.GoldWheel)!;
  // Repeats the first two prizes at the end of the record, so the wheel needs two slots more.
  await game.push('GResGoldWheelMessage', { ...record, item: [...record.item, ...record.item.slice(0, 2)] });
  const slots = game.view(lumo.GoldWheelView).group_items.children;
  const places = slots.filter(({ visible }) => visible).map(({ x, y }) => `${Math.round(x)} ${Math.round(y)}`);
  // Slots on the same spot would fall together in the set, so the full number proves that none
  // hides another.
  expect(new Set(places).size).toBe(record.item.length + 2);
  // Hidden slots are measured too. The scaled width counts, since more slots may have to be drawn
  // smaller to stay within 690.
  expect(slots.every(({ x, width, scaleX }) => x >= 0 && x + width * scaleX <= 690)).toBe(true);
});

test.each(['CoinLuckyRoller', 'FestivalRoller'] as const)(
  '%s fills itself when its record comes late',
  async (name) => {
    const game = await open(ActivityTyps.ExchangeMarket);
    // Without its record the page has to open empty and fill itself later, not fail.
    delete lumo.LanternAndLoverData.othersData[ActivityTyps[name]];
    game.view(lumo.LanternAndLoverPanel).setViewIndex(ActivityTyps[name]);
    await game.wait(300);
    const view = game.view<BaseRoller>(lumo[name]);
    expect(view.iconList).toEqual([]);
    lumo.ActivityData.getActivityDetailedInfo([ActivityTyps[name]]);
    await game.until(() => view.iconList.length === 10);
  },
);

test('a refused draw gives the buttons back, and a large price is asked about', async () => {
  const game = await open(ActivityTyps.CoinLuckyRoller);
  const view = game.view(lumo.CoinLuckyRoller);
  await game.tap(view.MulRadioBtn);
  // The price is declined first, and the same button must ask again afterwards.
  await game.cancel();
  game.refuse('GReqSpendWheel');
  await game.tap(view.MulRadioBtn);
  expect(await game.confirm()).toContain('180');
  // The request is looked for as well: without it, free buttons would prove nothing, as the draw
  // might never have been sent.
  expect([view.canTouch, view.isPlayingAnimation, game.requests.includes('GReqSpendWheel')]).toEqual([
    true,
    false,
    true,
  ]);
  await game.tap(view.MulRadioBtn);
  await game.confirm();
  await prizesShown(game);
  // Ten and not twenty: neither the declined nor the refused batch was counted.
  expect(view.actDetailData?.wheel_times).toBe(10);
});

test('a draw whose answer is lost counts all the same', async () => {
  // Pays in for the second wheel, which is tried further down in the same game.
  const game = await open(ActivityTyps.CoinLuckyRoller, (player) => (luckyProgress(player).gold[1] = 2000));
  const coins = game.view(lumo.CoinLuckyRoller);
  game.loseAnswer('GReqSpendWheel');
  await game.tap(coins.OneRadioBtn);
  await game.wait(11_000);
  // After eleven seconds without an answer the buttons work again and the draw is in the count, as
  // the server did carry it out.
  expect([coins.canTouch, coins.actDetailData?.wheel_times]).toEqual([true, 1]);

  game.view(lumo.LanternAndLoverPanel).setSelectTab(ActivityTyps.Activity_Rolling_Pay);
  await game.wait();
  const earned = game.view(lumo.LuckyRoller_Pay);
  // Copied before the draw, because the view's own field changes with it.
  const { restTime } = earned;
  game.loseAnswer('GReqGetWheelActivity');
  await game.tap(earned.Pointer);
  await game.wait(11_000);
  expect(earned.restTime).toBeLessThan(restTime);
});

test('a draw is counted once, also when the record tells of it before the answer', async () => {
  const game = await open(ActivityTyps.CoinLuckyRoller);
  const view = game.view(lumo.CoinLuckyRoller);
  game.hold('GReqSpendWheel');
  await game.tap(view.OneRadioBtn);
  lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.CoinLuckyRoller]);
  // The record alone has already raised the count to 1, while the answer is still held.
  await game.until(() => view.actDetailData?.wheel_times === 1);
  // Nor does the log give it away meanwhile.
  await game.tap(view.LogButton);
  expect(game.view(lumo.LuckyRollerLog).list.items).toEqual([]);
  await game.close();
  await game.release('GReqSpendWheel');
  await prizesShown(game);
  // Still 1: the late answer shows the prize but must not add the same draw again.
  expect(view.actDetailData?.wheel_times).toBe(1);
});

test('after a look at the log a second tap only hurries the wheel', async () => {
  const game = await open(ActivityTyps.CoinLuckyRoller);
  const view = game.view(lumo.CoinLuckyRoller);
  game.world.dice.load(rollFor(coinPrizes, 4));
  await game.tap(view.OneRadioBtn);
  await game.until(() => view.isPlayingAnimation);
  await game.tap(view.LogButton);
  // It does not give the draw away.
  expect(game.view(lumo.LuckyRollerLog).list.items).toEqual([]);
  await game.close();
  // Opening and closing the log must leave the wheel turning at its own pace.
  expect(view.isStopAnimation).toBe(false);
  await game.tap(view.OneRadioBtn);
  expect(view.isStopAnimation).toBe(true);
  await prizesShown(game);
  // Hurrying changes neither the prize nor the number of draws: slot 4, and a single request.
  expect([shownSlot(view), game.requests.filter((name) => name === 'GReqSpendWheel').length]).toEqual([4, 1]);
});

test('closing the hub while the wheel turns lets the prizes into the bag', async () => {
  const game = await open(ActivityTyps.FestivalRoller);
  game.world.dice.load(rollFor(festivalPrizes, 2));
  await game.tap(game.view(lumo.FestivalRoller).OneRadioBtn);
  await game.until(() => game.view(lumo.FestivalRoller).isPlayingAnimation);
  // Closes the hub in mid-turn, before any prize window could let the prize in.
  await game.close();
  const [id] = festivalPrizes[2];
  // Items held back for the turning must be let go, and the stop lifted, or later items would stay
  // held back too.
  expect([lumo.BagData.GetNum(id), lumo.PushNotify.IsStopPlayItem]).toEqual([itemCount(game.player, id), false]);
});

test('a batch for gold lights a gift, which is claimed once; the next wheel takes tickets', async () => {
  const game = await open(ActivityTyps.CoinLuckyRoller, (player) =>
    give(player, { item: [{ id: festivalTicket, num: 10 }] }, MoneyEvent.CoinLuckyRoller),
  );
  // Each part is made a number first, so the plus adds and cannot join strings.
  const gold = () => Number(lumo.RoleData.Gold) + Number(lumo.RoleData.BindingGold);
  const before = gold();
  const coins = game.view(lumo.CoinLuckyRoller);
  await game.tap(coins.MulRadioBtn);
  await game.confirm();
  await prizesShown(game);
  await game.close();
  // A batch stops at the last of its prizes, so the slot on top must match the end of rewardItems.
  expect([before - gold(), coins.iconList[shownSlot(coins)].itemId]).toEqual([180, coins.rewardItems.at(-1)?.item_id]);

  const [gift] = coins.scoreBar.gifts.children as ScoreGift[];
  const silver = game.player.role.silver;
  expect(gift.img_red.visible).toBe(true);
  await game.tap(gift);
  await game.tap(game.view(lumo.RollerRewardPanel).btn_get);
  expect([gift.img_red.visible, lumo.WheelData.haveCoinRollerReward()]).toEqual([false, false]);
  // Checked on the server's side, so the claim has really been booked and not only drawn.
  expect(game.player.role.silver).toBe(silver + 500);
  await game.tap(gift);
  // A claimed gift can still be opened, but its button is grey and has another text.
  expect(game.view(lumo.RollerRewardPanel).btn_get).toMatchObject({ gray: true, text: text(744162) });
  await game.close();

  game.view(lumo.LanternAndLoverPanel).setSelectTab(ActivityTyps.FestivalRoller);
  const paid = gold();
  await game.tap(game.view(lumo.FestivalRoller).MulRadioBtn);
  await prizesShown(game);
  // The ten tickets given at the start pay for the whole batch, so no gold leaves and no price has
  // to be confirmed.
  expect([gold(), lumo.BagData.GetNum(festivalTicket)]).toEqual([paid, 0]);
});

test('tickets that come in light the tab of their wheel, and take the place of gold on its buttons', async () => {
  const game = await open(ActivityTyps.FestivalRoller);
  const { OneRadioBtn } = game.view(lumo.FestivalRoller);
  const tabs = game.view(lumo.LanternAndLoverPanel).m_pListDataSource.source;
  const isLit = () => tabs.find(({ type }) => type === ActivityTyps.FestivalRoller)?.needNotice;
  expect([OneRadioBtn.price, isLit()]).toMatchObject([{ money: MoneyTypeConfig.MTC_GOLD }, false]);
  // The expiry is the largest signed 32-bit number, 2147483647, so the ticket does not run out
  // during the test.
  await game.push('GResAddItems', { list: [{ item_id: festivalTicket, number: 1, expire_time: 2 ** 31 - 1 }] });
  await game.until(() => isLit()!);
  // The price changes its form too: an item icon with an amount in place of a kind of money.
  expect(OneRadioBtn.price).toEqual({ icon: lumo.IconHelper.getItemIcon(festivalTicket), amount: 1 });
});

test('earned draws light their tab, and the last one puts it out', async () => {
  const game = await open(ActivityTyps.Activity_Rolling_Pay, (player) => (luckyProgress(player).gold[1] = 200));
  const view = game.view(lumo.LuckyRoller_Pay);
  // Only the counter at place 1 was paid into, so one wheel has a draw and the other stays dark.
  expect([lumo.WheelData.canGetRollingRecharge(), lumo.WheelData.canGetRollingPay()]).toEqual([false, true]);
  await game.tap(view.RewardsGroup.children[3]);
  // Tapping a slot tells its prize without drawing; the name comes from the first entry of prize
  // 3.
  expect([view.RewardInfo.visible, game.read()]).toEqual([
    true,
    expect.stringContaining(lumo.IconHelper.getItemName(luckyPrizes[1][3][0])),
  ]);
  await game.tap(view.Pointer);
  await prizesShown(game);
  // The draw closes the information on the prize, and with no draw left the notice goes out.
  expect([view.RewardInfo.visible, lumo.WheelData.canGetRollingPay()]).toEqual([false, false]);
});

test('who leaves while his last earned draw spins finds no dot for it', async () => {
  const game = await open(ActivityTyps.Activity_Rolling_Pay, (player) => (luckyProgress(player).gold[1] = 200));
  await game.tap(game.view(lumo.LuckyRoller_Pay).Pointer);
  await game.until(() => game.view(lumo.LuckyRoller_Pay).isPlayingAnimation);
  await game.close();
  // The draw was used when it began, so leaving before it ends must not bring the notice back.
  expect(lumo.WheelData.canGetRollingPay()).toBe(false);
});

test('an English date has one blank between the day and the hour', async () => {
  await play({ language: 'En' });
  // A single \s stands between month and day and one plain blank before the hour, so a doubled
  // blank at either place fails.
  expect(wheelDates({ start_date: 0, end_date: 86400 })).toMatch(/^[A-Z][a-z]+\s\d+ \d\d:\d\d~/);
});

test.each([
  [0, -0.05],
  [5, 0.2],
  [19, 0.2 + 14 / 15 / 4],
  [20, 0.5],
  [50, 0.75],
  [100, 1],
  [300, 1],
])('after %i draws the bar is filled to %d', (wheel_times, filled) => {
  const point_reward = [5, 20, 50, 100].map((need_times) => ({ need_times, have_reward: 0, reward: null }));
  expect(getScorePre({ wheel_times, point_reward })).toBeCloseTo(filled, 5);
});
