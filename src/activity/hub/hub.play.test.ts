/*
 * Plays through the activity hubs and the stores behind them, from sorting the server's list to
 * tabs, dots, arrows and the closing of a hub. A test starts a game, some of them in the sales
 * season, then changes the stores under `lumo` directly or through a push and reads the result
 * from a store or from the view on screen. Times are set relative to the server's clock in
 * seconds, so an end is reached by skipping ahead or by setting it to the present. Where a hub has
 * to notice a change by itself, the test waits for its timer, as the stores do not redraw an open
 * page.
 */
import { expect, test, vi } from 'vitest';
import { expectEntrance, mayOpenItself } from '../../../practice/activity/timetable.ts';
import { chooseSeason } from '../../../practice/kit/index.ts';
import { play } from '../../../tests/support/play.ts';
import { ActivityTyps as Type, SDGRewardState } from '../../core/shared/activityTypes.ts';
import { notify, text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import type { ActivityBaseItem } from '../tiers/ActivityBaseItem.ts';
import { showTiers } from '../tiers/samples.ts';
import { distribute } from '../data/distribute.ts';
import { hasPage } from '../data/panelTable.ts';

const inSeason = () => play({ given: (_, world) => chooseSeason(world, 'sales') });
const now = (): number => lumo.Utils.getServerTime();
/**
 * Began a second ago and runs for 99 more, so by default it counts as running. With `is_config` 0,
 * `checkActivityIsOpen` accepts it too; a value above 0 would leave the shared types out of the
 * festival hub.
 */
const record = (type: number, start_date = now() - 1) => ({
  id: type,
  type,
  start_date,
  end_date: now() + 99,
  switch_state: 1,
  remark: '',
  is_config: 0,
});

test('the list reaches every store, and what has not begun is dropped only where its dates count', async () => {
  const game = await play();
  const { LanternAndLoverData: festival, MenuBtnData } = lumo;
  // These start at this very second rather than a second ago, which puts them right on the border
  // between begun and not begun.
  const early = [Type.CollectionWord, Type.RoyalRank, Type.DecodeNumber, Type.PokerGame].map((type) =>
    record(type, now()),
  );
  const running = [
    Type.Treasury,
    Type.TopNegoScore,
    Type.StockAddition,
    Type.StaffStarDiscount,
    Type.BuildingAdvertisement,
    Type.Christmas,
  ];
  expect(distribute([...early, ...running.map((type) => record(type))])).toEqual([84, 38, 65]);
  const stores = [festival.festivalData, festival.openList, festival.DiscountList, festival.othersData];
  // Integer keys come out of `Object.keys` in ascending order, so the joined strings do not depend
  // on the order in which the list was handed in.
  expect(stores.map((store) => Object.keys(store).join())).toEqual(['38,49', '21', '57', '65']);
  expect(['PokerGameBtn', 'RoyalRankBtn'].map((name) => MenuBtnData.btnList!.has(name))).toEqual([true, false]);
  // The records carry `end_date`, while the festival store judges by `end_time`. That 38 counts as
  // open shows that the end was carried over on the way into the store.
  expect([lumo.PokerData.startTime, festival.checkFestivalDataActivityOpen(38)]).toEqual([now(), true]);
  await game.visit();
  expect(festival.festivalData).toEqual({});
});

test('every listed activity has its page, and none opens by itself unless it is expected', async () => {
  const game = await inSeason();
  expect(lumo.UpManager.havePanel).toBe(false);
  const listed = lumo.ActivityData.m_pActList.filter(({ id }) => id);
  expect([listed.length > 1, listed.every(hasPage)]).toEqual([true, true]);
  expect(mayOpenItself(game.player, Type.RedWars)).toBe(false);
  expectEntrance(game.player, Type.RedWars);
  // An expected entrance is good for one opening: asking about another type does not use it up,
  // the first question about its own type does, and the second is refused. The order of the three
  // questions therefore matters.
  expect([Type.Hollowmas, Type.RedWars, Type.RedWars].map((type) => mayOpenItself(game.player, type))).toEqual([
    false,
    true,
    false,
  ]);
});

test('the centre keeps its pages and its choice, and an unknown type gives the first tab', async () => {
  const game = await inSeason();
  await game.open(lumo.ActivityCommand.Act_Activities, Type.Activty_Signature);
  const [hub, page] = [game.view(lumo.ActivityCenter), game.view(lumo.SignatureView)];
  await game.open(lumo.ActivityCommand.ActivityNoticePanel);
  lumo.UpManager.history();
  await game.wait(500);
  // Equal hash codes mean the very same page object, not a new one of the same class. A page built
  // anew after the way back would fail here.
  expect(hub.m_pViewStack.selectedChild?.hashCode).toBe(page.hashCode);
  // Treasury has no tab in this hub, so the choice falls to the first one. The festival hub
  // overrides `setSelectTab` and stays where it is instead.
  hub.setSelectTab(Type.Treasury);
  expect(hub.m_pViewStack.selectedChild?.name).toBe('SevenDays');
  hub.setViewIndex(Type.Activty_Signature);
  expect(hub.m_pViewStack.selectedChild?.hashCode).toBe(page.hashCode);
});

test('on a high screen a page that a list fills reaches further down, and the tabs keep their places', async () => {
  const game = await inSeason();
  const { height } = game.stage;
  await game.open(lumo.ActivityCommand.Act_Activities, Type.Activty_Signature);
  const hub = game.view(lumo.ActivityCenter);
  const { calendar } = game.view(lumo.SignatureView);
  const seen: number[][] = [];
  // The default is evaluated at each call, so every `see()` measures the hub as it stands at that
  // moment.
  const see = ({ y, bottom } = hub.globalBounds): unknown => seen.push([y, bottom, calendar.height]);
  see();
  try {
    await game.resize(1624);
    see();
    hub.setViewIndex(Type.Activty_Seven);
    await game.wait();
    see();
  } finally {
    // The usual height comes back even if a step above throws, so that what follows does not run
    // on the high stage.
    await game.resize(height);
  }
  const [usual, high, short] = seen;
  // With the list page the hub reaches 202 further down than with the short page on the same high
  // stage, and the calendar takes up the whole 202. The upper edge stays at 121 for both pages,
  // which is why the tabs do not jump.
  expect([high[0], short[0], high[1] - short[1], high[2] - usual[2]]).toEqual([121, 121, 202, 202]);
});

test('with more than five tabs the arrows show where more lie, and the chosen tab comes into view', async () => {
  const game = await inSeason();
  // Six tabs, one more than fit. The last has a type of its own, so choosing that type below leads
  // to the far end and to no other place.
  lumo.ActivityData.m_pActList = [1, 1, 1, 1, 1, 3].map((type) => record(type));
  await game.open(lumo.ActivityCommand.Act_Activities, undefined);
  const hub = game.view(lumo.ActivityCenter);
  expect([hub.Img_Left.visible, hub.Img_Right.visible]).toEqual([false, true]);
  await game.tap(hub.Img_Right);
  expect([hub.Img_Left.visible, hub.Img_Right.visible]).toEqual([true, false]);
  await game.tap(hub.Img_Left);
  expect([hub.Img_Left.visible, hub.Img_Right.visible]).toEqual([false, true]);
  hub.setSelectTab(Type.Activty_Signature);
  await game.wait(200);
  expect(hub.Img_Left.visible).toBe(true);
  // Whatever is claimed on a page, the tabs stay under the finger.
  await game.tap(hub.Img_Left);
  // The chosen tab is still the last one, now out of view at the right. A refresh that scrolled to
  // it again would bring the left arrow back.
  hub.onrefresh();
  await game.wait(200);
  expect(hub.Img_Left.visible).toBe(false);
});

test('the festival hub follows the order of the server, ignores an unknown type and drops what has ended', async () => {
  const game = await inSeason();
  const { LanternAndLoverData: festival, ActivityData, ActivityCommand } = lumo;
  festival.clear();
  // With the store just emptied there is no tab to show, so the request ends in a toast and not in
  // an empty hub.
  notify(ActivityCommand.LanternAndLover, undefined);
  await game.wait(300);
  expect(game.toasts).toContain(text('activity.none'));

  const end_time = now() + 99;
  // All four still run, yet two are expected in the list. 30 shows `is_config` 1, which
  // `checkActivityIsOpen` refuses, and 37 is left out although it has not ended: running alone
  // does not earn a tab.
  festival.festivalData = { 1: { end_time }, 3: { end_time }, 37: { end_time }, 30: { end_time, is_config: 1 } };
  const order = (wonder_sort: string): number[] => {
    ActivityData.ActivityIconSort({ wonder_sort, flex_sort: '' });
    return festival.openActList().map(({ type }) => type);
  };
  // A name in the leading place does not move its tab ahead, one in the second place does. Tabs of
  // equal index keep the ascending order of their types, because the sort is stable.
  expect([order('Activty_Signature'), order('Nonsense,Activty_Signature')]).toEqual([
    [1, 3],
    [3, 1],
  ]);

  await game.open(ActivityCommand.LanternAndLover, Type.Activty_Seven);
  const hub = game.view(lumo.LanternAndLoverPanel);
  // Treasury is not in the store set above, so the jump finds no place for it and the page opened
  // before stays.
  await game.open(ActivityCommand.LanternAndLoverPanel_JumpToView, Type.Treasury);
  expect(hub.m_pViewStack.selectedChild?.name).toBe('SevenDays');
  // An end equal to the present already counts as over, since `runs` wants it strictly later. The
  // panel's one-second timer then finds a tab that the store no longer lists and refreshes, which
  // leaves the other page in view.
  festival.festivalData[1]!.end_time = now();
  await game.until(() => hub.m_pViewStack.selectedChild?.name === 'SignatureView');
  // This was the last tab, so the same refresh has nothing left to show and the hub goes away.
  festival.festivalData[3]!.end_time = now();
  await game.until(() => !lumo.UpManager.havePanel);
});

test('a tab is marked as soon as something waits there, whichever is in view', async () => {
  const game = await inSeason();
  // Another page is opened on purpose: the gift's mark has to appear without its own page being
  // there to set it.
  await game.open(lumo.ActivityCommand.LanternAndLover, Type.ItemWheel);
  const tabs = game.view(lumo.LanternAndLoverPanel).m_pListDataSource;
  const isMarked = () => tabs.source.find(({ type }) => type === Type.CompanyGift)!.needNotice;
  expect(isMarked()).toBe(false);
  // This adds to the sum and sends no signal, so the mark cannot be expected at once. It also
  // needs a gift that still runs, or the count is ignored.
  lumo.LanternAndLoverData.updateBriefcaseNum(99);
  await game.until(() => isMarked()!);
});

test("opened briefcases light the festival's button until their tier is taken, or can no longer be", async () => {
  const game = await play();
  const { ActivityComData, LanternAndLoverData: festival } = lumo;
  await game.push('GResCompanyGiftActivity', {
    end_time: now() + 99,
    spend_sum: 2,
    info: [{ type: 4, condition: 3, alreadly_reward: 0 }],
  });
  const dots = [festival.checkF3Pop()];
  // The tier asks for 3 and the push gave 2, so nothing was due; one more briefcase makes 3 and
  // lights the button.
  festival.updateBriefcaseNum(1);
  dots.push(festival.checkF3Pop());
  // The reward is still unclaimed, but a festival entry that ends now makes `isDue` refuse it.
  festival.festivalData[Type.CompanyGift] = { end_time: now() };
  dots.push(festival.checkF3Pop());
  // Without the entry the activity no longer counts as ended, so the button could light again.
  // Only thus does the last false come from the claimed tier and not from the end.
  delete festival.festivalData[Type.CompanyGift];
  ActivityComData.updateBriefcaseData(Type.CompanyGift, 4);
  expect([...dots, festival.checkF3Pop()]).toEqual([false, true, false, false]);
});

test('tiers sort the claimed ones last, and their end closes the hub but not what lies on it', async () => {
  const game = await inSeason();
  await game.open(lumo.ActivityCommand.Act_Activities, undefined);
  const hub = game.view(lumo.ActivityCenter);
  const { itemList } = showTiers(now() + 60, Type.Activty_Seven);
  await game.wait(500);
  await game.tap(game.row<ActivityBaseItem>(itemList.list, 0).getBtn);
  expect(itemList.items.map(({ type }) => type)).toEqual([3, 1, 2]);
  // Opens the details of a prize, which then lie on top of the hub when the tiers end.
  await game.tap(game.row<ActivityBaseItem>(itemList.list, 0).rewardGroup.children[0]);
  // Two minutes outlast the 60 seconds given to the tiers; the wait after it leaves time for the
  // hub to notice.
  await game.skip({ minutes: 2 });
  await game.wait(2500);
  expect([hub.m_bIsClose, game.shows(lumo.AwardItemInfo)]).toEqual([true, true]);
  expect(lumo.ActivityData.openActList().map(({ type }) => type)).not.toContain(Type.Activty_Seven);
});

test('a weekly window includes both its ends', async () => {
  await play();
  const { ActivityData, Utils } = lumo;
  const at = (day: number, ...time: [number, number, number]) => {
    // `getServerTime` counts seconds and `Date` milliseconds, hence the division. Months count
    // from 0, so 4 is May.
    vi.spyOn(Utils, 'getServerTime').mockReturnValue(+new Date(2026, 4, day, ...time) / 1000);
    return ActivityData.IsDailyOpen('Clan_Allsever_Battle_Date_For_Week', 'Clan_Allsever_Battle_Time');
  };
  // The window runs from 0:10:00 to 23:50:00. One second before it and one second after it are
  // closed, while both border seconds are open.
  expect([at(6, 0, 9, 59), at(6, 0, 10, 0), at(6, 23, 50, 0), at(6, 23, 50, 1)]).toEqual([false, true, true, false]);
  expect(ActivityData.getNextOpenDay('Clan_Allsever_Battle_Date_For_Week')).toBe(3);
});

test('a goal of the seven days goes from open to taken, and the next account knows nothing of it', async () => {
  const game = await play();
  const { SevenDayGoalData } = lumo;
  const SevenDayGoalReward = [{ day: 3, type: 1, order: 102, value: 5 }];
  // The third day is the current one, so its goal can be taken, while the same goal of day 4 still
  // lies ahead.
  Object.assign(SevenDayGoalData, { SevenDayGoalDay: 3, SevenDayGoalReward });
  const states = () => [
    SevenDayGoalData.GetSevenDayGoalState(3, 1, 102),
    SevenDayGoalData.GetSevenDayGoalState(4, 1, 102),
  ];
  expect(states()).toEqual([SDGRewardState.CanGet, SDGRewardState.PreDate]);
  SevenDayGoalData.PushSevenDayGoalReward(3, 1, 102);
  // Taking the reward changes the state alone: the progress of 5 stays readable afterwards.
  expect([states()[0], SevenDayGoalData.GetSevenDayGoalValue(3, 1, 102)]).toEqual([SDGRewardState.HaveGot, 5]);
  await game.changeAccount('tycoon');
  expect(SevenDayGoalData.SevenDayGoalAlready).toEqual([]);
});

test('an event that only the server before had is over for the next company', async () => {
  const game = await play();
  const { ExchangeMarketData, PokerData, RichRankingsData } = lumo;
  const tomorrow = lumo.Utils.getServerTime() + 86_400;
  // Set by hand, as if the first server had announced them. Were one of these ends to outlive the
  // change of account, its event would still look open for a day.
  ExchangeMarketData.endTime = PokerData.endTime = RichRankingsData.end_time = tomorrow;
  const open = () => [ExchangeMarketData.endTime > 0, PokerData.isOpen(), RichRankingsData.RankisOpen()];
  expect(open()).toEqual([true, true, true]);
  await game.changeAccount('tycoon');
  expect(open()).toEqual([false, false, false]);
});

test('the support button of the shell opens its page, under its own title', async () => {
  const game = await play();
  // The spy lets the real call through, so the page does open and its title can be read as well.
  const opened = vi.spyOn(lumo.NativeHelper, 'openSiteHelp');
  await game.open(lumo.ActivityCommand.RaidersPanel, true);
  await game.until(() => opened.mock.calls.length > 0);
  expect([opened.mock.calls[0][0], game.read()]).toEqual([
    expect.stringContaining('/lumo/index?'),
    expect.stringContaining(text(268)),
  ]);
  await game.close();
  expect(lumo.UpManager.havePanel).toBe(false);
});

test("the platform dresses the festival's button for a while; a row without a duration is dropped", async () => {
  const game = await play();
  const { MenuBtnData } = lumo;
  // An activity without an end keeps the festival button in place, so that only its dress changes
  // when time is skipped.
  lumo.LanternAndLoverData.festivalData[Type.Activty_Seven] = { end_time: Infinity };
  notify(lumo.MenuCommand.RefreshActivity);
  const data = [
    { start_date: now() + 5, end_date: now() + 5, url: 'FActivity_Icon1_png', word: 'Never' },
    { start_date: now() - 1, end_date: now() + 30, url: 'FActivity_Icon3_png', word: 'Spring' },
  ];
  // Answers at once, within the call, which is why the button can be examined directly after the
  // request.
  vi.spyOn(lumo.HttpClient, 'getByUrl').mockImplementation((_, answered) => answered?.({ code: 0, data: { data } }));
  lumo.ActivityData.getActIconAndTitle();
  const button = MenuBtnData.btnList!.get('LanternAndLoverBtn')!;
  expect([button.timeConfig?.length, button.icon, MenuBtnData.getNowTitle()]).toEqual([1, data[1].url, 'Spring']);
  // A minute goes past the 30 seconds of the second row, and the button falls back to its default
  // icon and title.
  await game.skip({ minutes: 1 });
  await game.wait(1500);
  expect([button.icon, MenuBtnData.getNowTitle()]).toEqual([button.defIcon, text(713001)]);
});

test("the platform's notice has a tab of its own, for the next account too, while there is one", async () => {
  const game = await inSeason();
  for (const _ of ['first', 'next']) {
    await game.open(lumo.ActivityCommand.Act_Activities, Type.ActivityNotice);
    expect(game.read()).toContain(text('notice.title'));
    expect(game.read(game.view(lumo.ActivityNotice))).toContain(text('notice.home'));
    // Unlike what the stores hold for an account, the notice has to outlast this change: the
    // second round opens it for the new account without setting it again.
    await game.changeAccount('tycoon');
  }
  lumo.ActivityData.ActivityNoticeData = null;
  expect(lumo.ActivityData.openActList().map(({ type }) => type)).not.toContain(Type.ActivityNotice);
});
