/*
 * Plays the collecting events in a running game: tasks that bring pieces, words or blessings, the
 * trades that use them up, and the koi draws. Tests choose a season, give the player what they
 * need and then tap through the real views, comparing labels, toasts and item counts. Several make
 * the server refuse, delay or repeat an answer, to see that nothing is counted twice or taken for
 * a success. The last one changes the account and expects the data of these events to be empty.
 */
import { expect, test } from 'vitest';
import { chooseSeason, give, itemCount, MoneyEvent, type Player, type Season } from '../../../../practice/kit/index.ts';
import { play } from '../../../../tests/support/play.ts';
import { ActivityTyps } from '../../../core/shared/activityTypes.ts';
import { ItemId } from '../../../core/shared/itemTypes.ts';
import { text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';
import type { ExchangeMarketItem } from '../posters/ExchangeMarketItem.ts';
import type { FancyCarpGiftItem } from './koi/FancyCarpGiftItem.ts';
import type { ChnValentine_ItemRender } from './lovers/ChnValentine_ItemRender.ts';
import type { CollectItemExchangeItemRenderer } from './pieces/CollectItemExchangeItemRenderer.ts';
import type { CollectItem_ItemRender } from './pieces/CollectItem_ItemRender.ts';
import type { NewYearPig_ItemRender } from './pig/NewYearPig_ItemRender.ts';
import { busyDay } from './samples.ts';
import type { CollectWordExchangeItem } from './words/CollectWordExchangeItem.ts';

/**
 * The pieces are traded one kind at a time, the words as a set of both, and the blessings are won
 * on lovers' day and spent on koi gifts.
 */
const [PIECE, WORDS, BLESSING] = [9875, [9876, 9877], 9868];

/**
 * The season is chosen first, so given() works on a player whose events already run.
 */
const inSeason = (season: Season, given: (player: Player) => unknown = () => {}) =>
  play({
    given(player, world) {
      chooseSeason(world, season);
      given(player);
    },
  });

/**
 * Returns a function of the player, so that it can be handed to inSeason() as it is.
 */
const gets = (id: number, num: number) => (player: Player) =>
  give(player, { item: [{ id, num }] }, MoneyEvent.TaskAward);

test('a task leads to the bank, is done with the loan and claimed, and its pieces are traded', async () => {
  const game = await inSeason('fairs', gets(PIECE, 1));
  await game.open(lumo.ActivityCommand.CollectItemView);
  const view = game.view(lumo.CollectItemView);
  // Searched anew at each use, because a claimed task moves to the end of the list and its old
  // place then shows another.
  const place = () => view.m_pListView.items.findIndex(({ taskKey }) => taskKey === 'bankCredit');
  const loan = () => game.row<CollectItem_ItemRender>(view.m_pListView.list, place());
  await game.tap(loan().getBtn);
  await game.tap(game.view(lumo.BankCreditLoan).cb_loanBtn);
  await game.tap(lumo.UpManager.getBackBtn()!);
  expect([loan().getBtn.text, loan().bar.value]).toEqual([text(734106), 1]);

  // The first claim is refused, so the player must still have the one piece; the second brings two
  // more, which makes 3.
  game.refuse('GReqSingleCollectReward');
  await game.tap(loan().getBtn);
  expect(itemCount(game.player, PIECE)).toBe(1);
  await game.tap(loan().getBtn);
  expect([itemCount(game.player, PIECE), view.m_pListView.items.at(-1)?.taskKey]).toEqual([3, 'bankCredit']);

  await game.tap(view.img_exchange);
  const row = () =>
    game.row<CollectItemExchangeItemRenderer>(game.view(lumo.CollectItemExchangeView).m_pListView.list, 0);
  const silver = game.player.role.silver;
  // A refused trade must leave 5 of 5. The next one succeeds, pays 100 silver and uses all three
  // pieces, so the third tap only says what is lacking.
  game.refuse('GReqSingleCollectExchage');
  await game.tap(row().cb_exchange);
  expect(row().lbl_exchangeTimes.text).toBe(`${text(710723)}5/5`);
  await game.tap(row().cb_exchange);
  expect([row().lbl_exchangeTimes.text, game.player.role.silver - silver]).toEqual([`${text(710723)}4/5`, 100]);
  await game.tap(row().cb_exchange);
  expect([game.toasts.at(-1), itemCount(game.player, PIECE)]).toEqual([
    text(710786, lumo.IconHelper.getItemName(PIECE)),
    0,
  ]);
});

test('words are traded in sets', async () => {
  const game = await inSeason('winter', (player) => {
    for (const id of WORDS) gets(id, 5)(player);
  });
  await game.open(lumo.ActivityCommand.CollectWordExchangeView_Open);
  const { m_pListView } = game.view(lumo.CollectWordExchangeView);
  const row = () => game.row<CollectWordExchangeItem>(m_pListView.list, 0);
  // Five of each word are enough for five sets, which is also the limit. The sixth tap must be
  // turned down.
  for (let n = 0; n < 5; n++) await game.tap(row().cb_exchange);
  expect([row().lbl_exchangeTimes.text, itemCount(game.player, WORDS[0])]).toEqual([`${text(710723)}0/5`, 0]);
  await game.tap(row().cb_exchange);
  expect(game.toasts.at(-1)).toBe(text(710783));
});

test('a double tap at the market is one exchange, and its cost may be told after its answer', async () => {
  const game = await inSeason('fairs', gets(ItemId.Key, 9));
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.ExchangeMarket);
  const row = game.row<ExchangeMarketItem>(game.view(lumo.ExchangeMarket).list.list, 0);
  const key = lumo.BagData.prop_list.find(({ item_id }) => item_id === ItemId.Key)!;
  // The row shows what the player has against the price: 12 keys, of which an exchange takes 3.
  expect(game.read(row)).toContain('12/3');
  // The number in this message is the amount taken away, not what remains, so 12 becomes 11.
  await game.push('GResSubItems', { list: [{ ...key, number: 1 }] });
  expect(game.read(row)).toContain('11/3');
  const made = () => lumo.ExchangeMarketData.exchangeList[1]?.finish;
  // Two taps within a fraction of a second: the second one must not start an exchange of its own.
  for (let n = 0; n < 2; n++) await game.tap(row.cb_exchange, { hold: 40, wait: 40 });
  await game.wait();
  expect(made()).toBe(1);
  await game.tap(row.cb_exchange);
  expect(made()).toBe(2);
  // The answer is held back while a fresh reading of the event already counts the third exchange.
  // When the answer comes at last, the count must stay at 3 and not rise to 4.
  game.hold('GReqActivityExchangeItem');
  await game.tap(row.cb_exchange);
  lumo.ActivityData.getActivityDetailedInfo([ActivityTyps.ExchangeMarket]);
  await game.until(() => made() === 3);
  await game.release('GReqActivityExchangeItem');
  expect(made()).toBe(3);
});

test('the market checks the carport for every car that it gives', async () => {
  const game = await inSeason('fairs', gets(ItemId.Key, 9));
  await game.open(lumo.ActivityCommand.LanternAndLover, ActivityTyps.ExchangeMarket);
  const { list } = game.view(lumo.ExchangeMarket).list;
  const row = game.row<ExchangeMarketItem>(list, 0);
  const cars = [{ car_id: 3, number: 9, time: 0 }];
  // The row gets a copy of its data that gives nine cars and nothing else. The tap must then bring
  // up a dialog and send no request.
  row.data = { ...row.data!, rewards: { cars, items: [], money: null } };
  await game.tap(row.cb_exchange);
  expect([game.shows(lumo.UIDialog), game.requests.includes('GReqActivityExchangeItem')]).toEqual([true, false]);
});

test('the pigs have tasks of their own, which bring words while no words are hunted', async () => {
  const game = await inSeason('sales', busyDay);
  await game.open(lumo.ActivityCommand.NewYearPigView);
  const { m_pListView: pig } = game.view(lumo.NewYearPigView);
  const place = pig.items.findIndex(({ taskKey }) => taskKey === 'auctionTimes');
  await game.tap(game.row<NewYearPig_ItemRender>(pig.list, place).getBtn);
  // The claimed task has moved to the end with status 1, and its two words are in the bag.
  expect([pig.items.at(-1)?.taskKey, pig.items.at(-1)?.status, itemCount(game.player, WORDS[0])]).toEqual([
    'auctionTimes',
    1,
    2,
  ]);
  // The words come from the pigs, since the word hunt has no button in this season.
  expect(lumo.MenuBtnData.btnList!.has('CollectWord')).toBe(false);
});

test('a task whose place has yet to open says from which level', async () => {
  const game = await inSeason('sales', ({ role }) => void (role.company_level = 10));
  await game.open(lumo.ActivityCommand.NewYearPigView);
  const { list } = game.view(lumo.NewYearPigView).m_pListView;
  // At level 10 the charity task names level 12 on its button and as the reason why it cannot be
  // used, while the auction task has no such reason.
  const [charity, auction] = [1, 2].map((place) => game.row<NewYearPig_ItemRender>(list, place).getBtn);
  expect([charity.text, charity.whyNot, auction.whyNot]).toEqual(['Lv 12', text(741402, 12), null]);
});

test('on lovers’ day a repeatable task opens with its page, and unfinished tasks close before the end', async () => {
  const game = await inSeason('fairs', busyDay);
  await game.open(lumo.ActivityCommand.ChnValentineView);
  const { m_pTaskList, m_pListView } = game.view(lumo.ChnValentineView);
  const row = (place: number) => game.row<ChnValentine_ItemRender>(m_pListView.list, place);
  await game.tap(m_pTaskList.rowAt(2)!);
  expect([row(0).data?.task_id, row(0).getBtn.visible, row(0).lbl_textCansee.text]).toEqual([
    5001,
    false,
    text(734212, 1, 3),
  ]);
  // Puts the closing time one second into the past. The unfinished task in row 2 then answers with
  // a toast and leaves the view open, while row 1 can still be claimed for two blessings.
  lumo.ChnValentineData.showtimeData = lumo.Utils.getServerTime() - 1;
  await game.tap(row(2).getBtn);
  expect([game.toasts.at(-1), game.shows(lumo.ChnValentineView)]).toEqual([text(734205), true]);
  await game.tap(row(1).getBtn);
  expect(itemCount(game.player, BLESSING)).toBe(2);

  await game.tap(game.view(lumo.ChnValentineView).to_rank);
  const ranking = lumo.ChnValentineRewardRankData;
  expect(ranking.myRank).toBeGreaterThan(0);
  // News that shares the ranking's number may have taken the place of its answer.
  const rank = ranking.rankList;
  // Emptied first, so that a full list afterwards can only come from the pushed news.
  ranking.rankList = [];
  await game.push('GResNewSingleCollectTaskRank', { rank });
  expect(ranking.rankList).toHaveLength(rank.length);
});

test('an event that ends on screen closes with its button', async () => {
  const game = await inSeason('fairs');
  await game.open(lumo.ActivityCommand.CollectItemView);
  // The event ends while its view is open. The next tap must tell so, close the view and take the
  // button out of the menu.
  lumo.CollectItemModule.endTime = lumo.Utils.getServerTime();
  await game.tap(game.view(lumo.CollectItemView).img_exchange);
  expect([game.toasts.at(-1), game.shows(lumo.CollectItemView), lumo.MenuBtnData.btnList!.has('CollectItem')]).toEqual([
    text(744599),
    false,
    false,
  ]);
});

test('who takes a koi gift is in its draw, and the notice lights the draws until they are looked at', async () => {
  const game = await inSeason('fairs', gets(BLESSING, 30));
  await game.open(lumo.ActivityCommand.DoubleEleven, 0);
  const gift = () => game.row<FancyCarpGiftItem>(game.view(lumo.FancyCarpGiftView).gifts.list, 0);
  await game.tap(gift().btnExchange);
  const { sub_blessing, id } = gift().data!;
  expect([gift().entered.visible, itemCount(game.player, BLESSING)]).toEqual([true, 30 - sub_blessing]);
  const left = lumo.BagData.prop_list.find(({ item_id }) => item_id === BLESSING)!;
  // Takes away all the blessings that are left, after which the gift's button must give a reason
  // why it is shut.
  await game.push('GResSubItems', { list: [{ ...left, number: left.number }] });
  expect(gift().btnExchange.whyNot).not.toBe(null);

  const { currentTagPanal: tabs } = lumo.UpManager;
  // The draws are opened and left again before the time passes, so a light that shows later comes
  // from the notice and is not put out at once.
  tabs!.selectTab(2);
  tabs!.selectTab(0);
  await game.skip({ minutes: 11 });
  await game.wait(1500);
  expect(lumo.DoubleElevenData.koi_red_dot).toBe(true);
  tabs!.selectTab(2);
  expect(lumo.DoubleElevenData.koi_red_dot).toBe(false);
  await game.open(lumo.ActivityCommand.FancyCarpDrawListView, id);
  const spent = game.view(lumo.FancyCarpDrawListView).list.items.map(({ consume_blessing }) => consume_blessing);
  // Sorted on a copy, as sorting in place would compare the list with itself. The length is
  // checked too, because an empty list would pass as sorted.
  expect(spent).toEqual(spent.toSorted((a, b) => b - a));
  expect(spent.length).toBeGreaterThan(0);
});

test('the next account sees nothing of these events', async () => {
  const game = await inSeason('fairs', busyDay);
  // With no event in season the next account has nothing to load, so anything found in these lists
  // would be left over from the first one.
  chooseSeason(game.world, 'quiet');
  await game.changeAccount('tycoon');
  const { ChnValentineData, CollectItemModule, DoubleElevenData } = lumo;
  expect([ChnValentineData.taskData, CollectItemModule.taskData, DoubleElevenData.koi_list]).toEqual([[], [], []]);
});
