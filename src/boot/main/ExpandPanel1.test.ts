/*
 * Checks which entries the page of further functions offers, when they are marked or grey, and
 * what a tap on them does. A test sets the global switches that the entries depend on, opens a
 * page with show() and reads the button names in order from its upper group. The settings are
 * shared by all tests, so the setup puts them back from a copy taken at load.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import '../../register.ts';
import { lumo } from '../../lumo.ts';
import { TaskData } from '../../task/TaskData.ts';
import type { ExpandButton } from './ExpandButton.ts';

const { AppConfig, NativeHelper, LocalData, RoleData, GameConfig } = lumo;
type Page = InstanceType<typeof lumo.ExpandPanel1>;

let ui: UiStage;
let toasts: string[];
const settings = { ...AppConfig };

beforeEach(() => {
  // The page of the test before was not closed.
  lumo.ApplicationFacade.getInstance().removeMediator(lumo.ExpandMediator.NAME);
  ui = new UiStage();
  loadTexts();
  toasts = [];
  // Assigning the copy back cannot take away a key that a test added, so logout is unset by name.
  Object.assign(AppConfig, settings, { logout: undefined });
  Object.assign(lumo, { TaskData, MessageTip: { AddMessageInfo: (text: string) => toasts.push(text) } });
  GameConfig.getInstance().parseConfig('FunctionLimit', []);
  RoleData.CompanyLevel = 3;
});

function show(): Page {
  const page = new lumo.ExpandPanel1();
  lumo.UpManager.popView(page);
  ui.time.frames(3);
  return page;
}

const names = (page: Page): string[] => page.topGroup.children.map(({ name }) => name);

test('offers what the platform has, and follows the customer service', () => {
  Object.assign(AppConfig, { Reviewing: 1, IS_Kefu: true });
  NativeHelper.Kefu_Msg_Count = 0;
  const page = show();
  expect(names(page)).toEqual(['FAQ', 'Setting', 'Switch', 'GMChat', 'kefu']);
  expect(page.topGroup.height).toBe(180);
  // Looked up anew at each call, because a rebuild of the menu replaces the button.
  const dot = (): boolean => (page.topGroup.getChildByName('kefu') as ExpandButton).RedDot.visible;
  expect(dot()).toBe(false);
  // Exchange comes once Reviewing is off, and authentication comes with the platform. Seven
  // entries need two rows: 2 * 165 + 15 = 345.
  Object.assign(AppConfig, { Reviewing: 0, PLATFORM: 'orvantandroid' });
  NativeHelper.Kefu_Msg_Count = 3;
  lumo.ApplicationFacade.sendNotification('NotifyUpdateBtn');
  expect(names(page)).toEqual(['FAQ', 'Setting', 'Exchange', 'Switch', 'authentication', 'GMChat', 'kefu']);
  expect([page.topGroup.height, dot()]).toEqual([345, true]);
  // The setup does not reset NativeHelper, so the count is put back here.
  NativeHelper.Kefu_Msg_Count = 0;
});

test('a grey entry says its level', () => {
  // The company has level 3, below 4: the entry is there but grey, and still takes the tap.
  GameConfig.getInstance().parseConfig('FunctionLimit', [{ Type: 3, FuncName: 'Setting', CompanyLevel: 4 }]);
  const page = show();
  ui.tap(page.topGroup.getChildByName('Setting')!);
  expect(toasts).toEqual(['公司达到4级后开放']);
});

test('the hosting page switches accounts itself, where it can', () => {
  const logout = vi.fn();
  const reload = vi.fn();
  LocalData.setOpenId('me');
  // Replaced only to prove that it is not called when the hosting page has a logout of its own.
  Object.assign(lumo.AppMediator.app().root, { reloadGame: reload });
  AppConfig.logout = logout;
  ui.tap(show().topGroup.getChildByName('Switch')!);
  expect([logout.mock.calls.length, reload.mock.calls.length, LocalData.getOpenId()]).toEqual([1, 0, 'me']);
});

test('on an iPhone only the app ties an account to another service, not a browser', () => {
  AppConfig.System = 'iOS';
  expect(names(show())).not.toContain('Binding');
  vi.spyOn(NativeHelper, 'isNative').mockReturnValue(true);
  expect(names(show())).toContain('Binding');
});
