import { beforeEach, expect, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { AppConfig } from '../../core/platform/AppConfig.ts';
import { lumo } from '../../lumo.ts';
import { RewardItem } from '../../secretary/RewardItem.ts';
import { SecretaryRewardItemSkin } from '../../secretary/skins/rewardItem.tsx';
import { FailGuideType, FailGuideUtil } from './FailGuideUtil.ts';

let ui: UiStage;
let sent: unknown[][];
let errors: unknown[];
const role = { FirstRechargeGifted: 3, CompanyLevel: 3 };
const clan = { ClanId: 0 };
/**
 * `FunctionIsOpen` reads `isOpen` when it is called, so a test can close a feature after the guide
 * is already up. The map of the sea asks for level 9, above the role's 3, and the other features
 * for 0.
 */
const gate = {
  isOpen: true,
  FunctionIsOpen: () => gate.isOpen,
  GetOpenLevelByViewName: (name: string) => (name === 'trade_map' ? 9 : 0),
};

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  sent = [];
  errors = [];
  standIn({ RewardItem, SecretaryRewardItemSkin, RoleData: role });
  Object.assign(lumo, { ClanInfo: clan, ConfigFunctionLimit: gate });
  gate.isOpen = true;
  vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation((...message) => {
    // The last entry records whether a panel was still open at that moment; false shows that the
    // guide had closed before the message went out.
    sent.push([...message, lumo.UpManager.havePanel]);
  });
  vi.spyOn(lumo.MessageTip, 'AddMessageError2Tag').mockImplementation((key) => errors.push(key));
  AppConfig.IsShowPay = 1;
  // Vitest runs the function returned here after each test, which puts the spied methods back.
  return () => vi.restoreAllMocks();
});

const ways = (kind: FailGuideType) => FailGuideUtil.Instance.Show(kind)!.ItemsGroup.children as RewardItem[];

test('one way has one button; the guide is gone before the feature is asked for', () => {
  const boat = { id: 7 };
  const view = FailGuideUtil.Instance.Show(FailGuideType.ReletBoat, boat)!;
  expect([view.labelTip.text, view.BtnSingle.text]).toEqual(['船只租期已到，是否续租？', '前往']);
  ui.tap(view.BtnSingle);
  expect(sent).toEqual([
    ['block_layout_return', false],
    ['trade_boat_buy', boat, undefined, false],
  ]);
});

test.each([
  [1, '首充礼包', true, 'Act_First', { index: 1 }],
  [3, '银行兑换', false, 'loan_panel', { index: 3 }],
])('with first-recharge state %i the last way out of a lack of cash is %s', (state, title, badge, name, body) => {
  role.FirstRechargeGifted = state;
  const items = ways(FailGuideType.Cash);
  expect([items.length, items[3].TitleName.text, items[3].NeedGroup.visible]).toEqual([4, title, badge]);
  ui.tap(items[3].m_pGroup);
  // The first message lifts the block on the layout, so the request for the feature is the second.
  expect(sent[1]).toEqual([name, body, undefined, false]);
});

test('a way that is not open yet is faint, and keeps the guide and what lies below it', () => {
  // Faintness follows the opening level, while a tap is refused by `FunctionIsOpen`; the two are
  // checked apart.
  const [sea, stocks] = ways(FailGuideType.Cash);
  expect([sea.alpha < 1, stocks.alpha]).toEqual([true, 1]);
  gate.isOpen = false;
  ui.tap(sea.m_pGroup);
  expect([sent, lumo.UpManager.havePanel]).toEqual([[], true]);
});

test('two ways stand in the middle, 50 apart', () => {
  const [left, right] = ways(FailGuideType.MainRoleCharm);
  // The step from one left edge to the next is a width plus the gap of 50, and 375 is half the
  // screen's 750.
  expect(right.localToGlobal().x - left.localToGlobal().x).toBe(left.width + 50);
  expect((left.localToGlobal().x + right.localToGlobal(right.width).x) / 2).toBeCloseTo(375);
});

test('without a clan there is no silver from the clan, and the guide stays', () => {
  ui.tap(ways(FailGuideType.Silver)[0].m_pGroup);
  expect([errors, sent, lumo.UpManager.havePanel]).toEqual([[11022], [], true]);
  clan.ClanId = 5;
  const [way] = ways(FailGuideType.Silver);
  ui.time.advance(300);
  ui.tap(way.m_pGroup);
  expect(sent[1][0]).toBe('ClanSilverExchangeView');
});

test('where nothing can be paid, and for an unknown kind, nothing opens', () => {
  AppConfig.IsShowPay = 0;
  expect(FailGuideUtil.Instance.Show(FailGuideType.Gold)).toBeNull();
  expect(lumo.MessageTip.m_pQueue.at(-1)!.lblMessage.text).toBe('小游戏不支持，请见谅');
  // An unknown kind throws with its number, whereas a lack of payment returns null and shows a
  // message.
  expect(() => FailGuideUtil.Instance.Show(FailGuideType.ConsortiumNeedHonor)).toThrow('FailGuideUtil.Show NoType.32');
  expect(lumo.UpManager.havePanel).toBe(false);
});

test('the older view has a row for each way', () => {
  const view = new lumo.FailGuideView(FailGuideType.MainRoleCharm, 2);
  lumo.UpManager.popSmallView(view);
  expect([view.ItemsGroup.numChildren, view.height, view.ItemsGroup.height]).toEqual([2, 451, 144]);
});
