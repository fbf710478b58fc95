import { expect, test } from 'vitest';
import { chooseSeason, SEASONS } from '../../../practice/kit/calendar.ts';
import { play, type Playing, shown } from '../../../tests/support/play.ts';
import { backToCity, uppermost } from '../../../tests/support/wayOut.ts';
import { isControl } from '../../../tests/tour/controls.ts';
import { partNames } from '../../../tests/tour/sight.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { behindButtons } from './behindButtons.ts';

/** Where each control of the two bars leads. */
const LEADS_TO: Record<string, string> = {
  img_logo: 'RoleInfo',
  grpVip: 'RoleVip',
  cptCash: 'RoleMoneyInfo',
  'cptCash.img_Icon': 'BankPersonal',
  'cptCash.btn_Add2': 'BankPersonal',
  cptPreIncome: 'RoleMoneyInfo',
  'cptPreIncome.img_Icon': 'ExpectedIncome',
  'cptPreIncome.btn_Add2': 'ExpectedIncome',
  cptSiliver: 'RoleMoneyInfo',
  'cptSiliver.img_Icon': 'BankPersonal',
  'cptSiliver.btn_Add2': 'BankPersonal',
  cptGold: 'RoleMoneyInfo',
  'cptGold.img_Icon': 'Recharge',
  'cptGold.btn_Add2': 'Recharge',
  cptBindingGold: 'RoleMoneyInfo',
  'cptBindingGold.img_Icon': 'TaskDaily',
  'cptBindingGold.btn_Add2': 'TaskDaily',

  ActBtn: 'ActivityCenter',
  ActivityBcBtn: 'BcMain',
  ActivityRankBtn: 'ActivityRankCenter',
  ActivityRecharge: 'ActivityRecharge',
  BuildingAdvertisementView: 'BuildingAdvertisementView',
  BuyGift: 'NovicePackPanel',
  ChnValentine: 'ChnValentineView',
  ChristmasBtn: 'ChristmasPoster',
  CollectItem: 'CollectItemView',
  CollectWord: 'CollectWordView',
  CrossWarBtn: 'CrossWarTeam',
  DailyActivityBtn: 'DailyActivityList',
  DecodeBtn: 'DecodeView',
  DelimitLandBtn: 'DelimitLandView',
  DoubleEleven: 'FancyCarpGiftView',
  FestivalLogin: 'FestivalLoginView',
  FootBallInfo: 'FootBallInfo',
  JonSendGiftBtn: 'JonSendGift',
  LanternAndLoverBtn: 'LanternAndLoverPanel',
  LimitShopBtn: 'MallLimitTimePanel',
  LimitTimeGift: 'LimitTimeGift',
  LuckyShop: 'LuckyShopView',
  NewYearPigBtn: 'NewYearPigView',
  NoticeBtn: 'NSActivityCenter',
  OLAwardBtn: 'OnlineAwardPanel',
  PokerGameBtn: 'PokerGameView',
  PreferentialGift: 'PreferentialGiftView',
  PresellBtn: 'PresellView',
  RedPacketBtn: 'RedPacketMainView',
  RedWarsBtn: 'ActivityRedWarsView',
  RichRankingsBtn: 'RichRankingsView',
  RoyalRankBtn: 'RoyalRankRewardView',
  SevenDayGoalBtn: 'SevenDayGoalCenter',
  SuperFundBtn: 'SuperFund',
  SuperVip: 'SuperVip',
  TimeLimitGroupBuy: 'TimeLimeiGroupBuyPanel',
  TimelimitIndiana: 'TimelimitIndianaPanel',
  YearCardBtn: 'MonthCardPanel',

  MapBtn: 'MapArea',
  SecretaryBtn: 'SSecretary',
  AthleticsBtn: 'AthleticsSubView',
  BusinessBtn: 'BusinessView',
  Daily: 'TaskDaily',
  StockBtn: 'StockListAll',
  CompanyBtn: 'CompanyInfoPanel',
  ShopBtn: 'BuildingListPanel1',
  StaffBtn: 'StaffCenter',
  ClanBtn: 'ClanInfoSubView',
  TradeBtn: 'TradeMapView',
  grpChat: 'ChatMain',
};
test('behind the buttons stands only what is drawn', async () => {
  await play();
  const isDrawn = (picture: string): boolean => resources.fileOf(picture) !== picture;
  expect(Object.keys(behindButtons).filter((button) => !isDrawn(button))).toEqual([]);
  const groups = Object.values(behindButtons).flat();
  expect(groups.filter((group) => !resources.groupItems(group).length)).toEqual([]);
});

/** These do their work on the bars themselves. */
const STAY = ['m_gpArrow', 'groupInfo', 'imgState'];

/** Opens what each control of the bars leads to, and tells what of it is fetched ahead only for whoever has another button. */
async function tapAll(game: Playing) {
  await game.wait(2000);
  await game.celebrate();
  const bars = [game.view(lumo.MenuPanel), game.view(lumo.ToolBarPanel)];
  const controls = bars.flatMap((bar) => shown(bar).filter(isControl));
  const led: Record<string, string | undefined> = {};
  const isThere = (button: string): boolean => !!resources.get(button)?.userCount;
  const missing = Object.keys(behindButtons).filter((button) => !isThere(button));
  const brought = Object.keys(behindButtons)
    .filter(isThere)
    .flatMap((button) => behindButtons[button]);
  const late: Record<string, string[]> = {};
  for (const control of controls) {
    const names = partNames(control);
    const name = names.slice(names[0]?.startsWith('cpt') ? 0 : -1).join('.');
    if (STAY.includes(name)) continue;
    await game.tap(control, { wait: 1000 });
    led[name] = uppermost();
    for (const button of missing) {
      const groups = behindButtons[button].filter((group) => !brought.includes(group) && resources.isShown(group));
      if (groups.length) late[`${name} needs what stands behind ${button}`] = groups;
    }
    await backToCity(game);
  }
  return { led, late };
}

test.each(SEASONS)('every button of the main screen leads where it should, and back: %s', async (season) => {
  const game = await play({ like: 'tycoon', given: (_, world) => chooseSeason(world, season) });
  const { led, late } = await tapAll(game);
  expect(Object.keys(led).length).toBeGreaterThan(30);
  expect(led).toEqual(Object.fromEntries(Object.keys(led).map((name) => [name, LEADS_TO[name]])));
  expect(late).toEqual({});
  expect(game.toasts).toEqual([]);
});

test.each(SEASONS)('what a young company can open waits for no button that it lacks: %s', async (season) => {
  const game = await play({
    given({ role }, world) {
      role.company_level = 3;
      chooseSeason(world, season);
    },
  });
  const { led, late } = await tapAll(game);
  expect(Object.keys(led).length).toBeGreaterThan(25);
  expect(late).toEqual({});
});
