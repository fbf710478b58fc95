import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../tests/support/uiStage.ts';
import { lumo } from '../lumo.ts';
import { loadScreens } from '../register.ts';

await loadScreens();

let ui: UiStage;

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  lumo.Utils.ServerTime = 1000_000;
  lumo.Utils.ServerTimeStamp = ui.time.date();
});

test('unread messages come first, the newest before the others', () => {
  const messages = [
    { is_new: 1, create_time: 100 },
    { is_new: 0, create_time: 300 },
    { is_new: true, create_time: 200 },
  ];
  standIn({ SecretaryData: { GetDataWithType: () => messages } } as never);
  expect(new lumo.CommonView().GetListData().map((message) => message.create_time)).toEqual([200, 100, 300]);
});

const notice = (data: unknown, image_url = ''): InstanceType<typeof lumo.ActivityNotice> => {
  standIn({ ActivityData: { ActivityNoticeData: { title: '', data, image_url } } } as never);
  const view = ui.stage.addChild(new lumo.ActivityNotice());
  ui.time.frames();
  return view;
};

test.each([
  ['text over several lines', '[\r\n{"content":"a <color=E43571>b</color>"},\n{"content":"c"}]', 'a b'],
  ['a list', [{ content: 'a' }], 'a'],
  ['nothing', undefined, ''],
  ['text that is no list', '{"content":', ''],
])('an activity notice of %s', (_, data, expected) => {
  const view = notice(data);
  expect(view.lbl_content.text).toBe(expected);
  expect([view.activity_bg.parent, view.lbl_content.y]).toEqual([null, 0]);
});

test('goals of a new server are listed until their time is over', () => {
  lumo.GameConfig.getInstance().parseConfig('NewServerGoalTaskNotice', [
    { Index: 3, Time: 500 },
    { Index: 1, Time: 499 },
    { Index: 2, Time: 600 },
  ]);
  standIn({ ActivityData: { ServerStartTime: 500 } } as never);
  const view = new lumo.NSActivityNotice();
  view.initData();
  expect(view.label_list.dataSource!.source).toEqual([{ index: 2 }, { index: 3 }]);
});

test('the help page gets the whole nick, and none is opened for a panel that has closed', () => {
  const opened: string[] = [];
  standIn({
    RoleData: { RoleID: '7', Nick: '晨 A&rid=1#\ud83d', Head: 3 },
    NativeHelper: {
      openSiteHelp: (url: string) => void opened.push(url),
      closeSiteHelp: () => void opened.push('closed'),
    },
  } as never);
  lumo.AppConfig.GAME_HELP_CONFIG = 'https://help.example/入门';
  const open = (): void => lumo.UpManager.popView(new lumo.RaidersPanel());
  open();
  ui.time.advance(100);
  lumo.UpManager.closeAll(false);
  ui.time.advance(400);
  expect(opened).toEqual(['closed']);
  open();
  expect(lumo.UpManager.CurrentPanel!.visible).toBe(false);
  ui.time.advance(250);
  expect(lumo.UpManager.CurrentPanel!.visible).toBe(true);
  const query = new URL(opened[1]).searchParams;
  expect([query.get('rid'), query.get('nick'), query.get('head_id')]).toEqual(['7', '晨 A&rid=1#\ufffd', '3']);
});

test('a reward cell shows money as large as ever after a car', () => {
  const cell = ui.stage.addChild(new lumo.NSActivityReItem());
  const look = (): unknown[] => [
    cell.Img_Coin.width,
    cell.Img_Coin.height,
    cell.lbl_time.visible,
    cell.Img_Item.visible,
  ];
  cell.setReward(3, 53, '×1', '', '30天');
  expect([...look(), cell.Img_Coin.source, cell.time]).toEqual([100, 59, true, false, 'Car3_png', '30天']);
  cell.setReward(1, 3, '5', '', '30天');
  expect([...look(), cell.Img_Coin.source]).toEqual([90, 90, false, false, 'FCommon_Gold_png']);
  cell.setReward(2, 9054, '5');
  expect([cell.Img_Item.visible, cell.Img_Coin.visible]).toEqual([true, false]);
});

test('a prize that leaves the stage while it swells tells nobody', () => {
  standIn({ Sound: { loadSound: () => {} } });
  const ended: string[] = [];
  const [stays, leaves] = ['stays', 'leaves'].map((name) => {
    const prize = ui.stage.addChild(new lumo.LuckyRollerItem());
    prize.playEffect(() => ended.push(name));
    return prize;
  });
  ui.time.advance(200);
  leaves.removeFromParent();
  ui.time.advance(200);
  expect([ended, stays.IconGroup.scaleX]).toEqual([['stays'], 1]);
});

const cost = (itemType: number, itemId: number, itemCount: number) => [{ itemType, itemId, itemCount }];

test.each([
  ['all made', 3, 3, [], false],
  ['enough items', 3, 2, cost(2, 9054, 2), true],
  ['an item short', 3, 2, cost(2, 9054, 3), false],
  ['binding gold and gold together', 3, 0, cost(1, 4, 30), true],
  ['gold alone', 3, 0, cost(1, 3, 21), false],
  ['money that nobody holds', 3, 0, cost(1, 7, 1), false],
])('the exchange market with %s', (_, condition, finish, formula, expected) => {
  standIn({
    ActivityData: { ParseServerGResRewards: (costs: unknown) => costs },
    BagData: { GetNum: () => 2 },
    RoleData: { Gold: '20', BindingGold: 10 },
  } as never);
  const info = [{ type: 1, condition, finish, formula, rewards: null }];
  lumo.ExchangeMarketData.getData({ start_time: 0, end_time: 0, info } as never);
  expect(lumo.ExchangeMarketData.checkCanExchange()).toBe(expected);
});

test('gifts and funds are open between their times, and in some iOS packages only', () => {
  const { LimitTimeGiftData, SuperFundModule, AppConfig, SourceUtils } = lumo;
  const open = (start: number, end: number): boolean[] => {
    Object.assign(LimitTimeGiftData, { startTime: start, endTime: end });
    SuperFundModule.SuperFundData = { start_time: start, end_time: end } as never;
    return [LimitTimeGiftData.isOpenLimitTimeGift(), SuperFundModule.isOpenSuperFundActivity()];
  };
  expect([open(999, 1001), open(1000, 1001), open(999, 1000)]).toEqual([
    [true, true],
    [false, false],
    [false, false],
  ]);
  open(999, 1001);
  const { isIOS } = SourceUtils;
  SourceUtils.isIOS = () => true;
  const inPackage = (platform: string): boolean => {
    AppConfig.PLATFORM = platform;
    return LimitTimeGiftData.isOpenLimitTimeGift();
  };
  expect(['kivoios8', 'kivoios9'].map(inPackage)).toEqual([true, false]);
  SourceUtils.isIOS = isIOS;
  SuperFundModule.clear();
  expect(SuperFundModule.isOpenSuperFundActivity()).toBe(false);
});

test('a map without land rules allows everything', () => {
  lumo.GameConfig.getInstance().parseConfig('District', [{ MapType: 11, IsCompanyBuyLand: '0', IsForcedBuy: 1 }]);
  const { GetMapIsCountBlockNum, GetMapIsCouldFouceBuy } = lumo.ConfigMap;
  expect([11, 12].map((map) => [GetMapIsCountBlockNum(map), GetMapIsCouldFouceBuy(map)])).toEqual([
    [false, true],
    [true, true],
  ]);
});
