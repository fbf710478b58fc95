/*
 * Drives the settings windows, the server list and the notices on a simulated stage. Sound,
 * messages and the network are replaced, and storage is a map the tests can read. Requests are
 * collected in asked and get an answer only when a test gives one, so the time between a tap and
 * its answer can be examined. Windows are opened by notification, as in the game, and frames are
 * advanced by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { joinSchema } from '../../../data/schema/join.ts';
import { emptyStorage } from '../../../tests/support/localStorage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { Rect } from '../../engine/geometry.ts';
import { Texture, TextureSource } from '../../engine/resource/Texture.ts';
import { lumo } from '../../lumo.ts';
import { answerRequest } from '../../net/endings.ts';
import '../../register.ts';
import type { GPanel } from '../../ui/panel/GPanel.ts';
import type { PopTabView } from '../../ui/panel/PopTabView.ts';
import type { LanguageSelectView } from './LanguageSelectView.ts';
import type { ServerPanel } from './ServerPanel.ts';
import type { SettingView } from './SettingView.ts';
import { type Notice, SystemAnnouncement } from '../login/SystemAnnouncement.ts';
import type { VersionUpdateView } from '../login/VersionUpdateView.ts';

const { AppConfig, GameConfig, RoleData, SettingData, UpManager } = lumo;

let ui: UiStage;
let stored: Map<string, string>;
let toasts: unknown[];
/**
 * Requests in the order they were made, each with a function that plays the server's answer.
 */
let asked: { id: number; fields: object; answer: (fields: object) => void }[];

beforeEach(() => {
  stored = emptyStorage();
  ui = new UiStage();
  loadTexts();
  [toasts, asked] = [[], []];
  AppConfig.PLATFORM = 'temp';
  RoleData.CompanyLevel = 1;
  SettingData.CurLanguageType = 1;
  lumo.ConfigProto.getInstance().registerProto();
  lumo.ProtoBuilder.load(joinSchema());
  // The ids 1 and 3 are not consecutive, so mistaking a row's index for its id would show.
  GameConfig.getInstance().parseConfig('LanguageType', [
    { Id: 1, Text: '中文' },
    { Id: 3, Text: 'English' },
  ]);
  standIn({
    Sound: {
      play() {},
      pause() {},
      loadSound() {},
      stopAllEffect() {},
      resume() {},
      isLoad: () => false,
      curMusic: '',
    },
    MessageTip: { AddMessageInfo2Tag: (key: unknown) => void toasts.push(key) },
  });
  Object.assign(lumo.CSocket, {
    // The callback of the caller is not kept; an answer goes through answerRequest under the
    // number of the request plus 100000.
    requestWithCallback: (fields: { protocol: number }) =>
      asked.push({ id: fields.protocol, fields, answer: (reply) => answerRequest(fields.protocol + 100_000, reply) }),
  });
  new lumo.SettingCommand().register();
});

afterEach(() => {
  // Tests set the platform on a shared object, so it is put back for whichever test comes next.
  AppConfig.PLATFORM = 'temp';
  vi.unstubAllGlobals();
});

/** Sends the name under which a view opens, and gives back the view or the chosen page. */
function open<V extends GPanel>(name: string, body?: unknown): V {
  lumo.ApplicationFacade.sendNotification(name, body);
  ui.time.frames(3);
  const panel = UpManager.CurrentPanel!;
  // A tabbed window is itself the current panel, and the view under test is the page selected
  // within it.
  return (panel instanceof lumo.PopTabView ? panel.SelectView : panel) as V;
}

test.each([
  { where: 'the publisher in a browser', platform: 'orvant', os: undefined, head: true, push: true },
  { where: 'another platform', platform: 'temp', os: undefined, head: true, push: false },
  { where: 'the publisher in an app', platform: 'orvant', os: 'android', head: false, push: true },
])('$where shows what it can do, without gaps', ({ platform, os, head, push }) => {
  AppConfig.PLATFORM = platform;
  AppConfig.os = os;
  const view = open<SettingView>('setting');
  // The system is reset before the first expectation, so a failing one cannot leave it set for
  // later tests.
  AppConfig.os = undefined;
  expect([view.weixin_Group.visible, view.push_Group.visible]).toEqual([head, push]);
  const rows = view.option_Group.parent!.children.filter((row) => row.visible);
  // As slice(1) shifts the index by one, rows[i] is the row just above. The difference is the free
  // space between the two, and a hidden row that still took up room would make it larger than 12.
  const gaps = rows.slice(1).map((row, i) => row.y - rows[i].y - rows[i].height);
  expect(new Set(gaps)).toEqual(new Set([12]));
});

test('switches turn at once and are kept', () => {
  const view = open<SettingView>('setting');
  expect([view.cb_music_btn.text, view.cb_sound_btn.text]).toEqual(['ON', 'ON']);
  ui.tap(view.cb_music_btn);
  expect([view.cb_music_btn.text, view.cb_music_btn.currentState, stored.get('MusicIsPlay')]).toEqual([
    'OFF',
    'SRed',
    'false',
  ]);
  ui.tap(view.cb_music_btn);
  expect([stored.get('MusicIsPlay'), lumo.Sound.curMusic]).toEqual(['true', 'Music1']);
  // With the flag off, the tap has to ask for switch 1. It is the first entry in asked, so the
  // music taps before it sent no request.
  RoleData.isHead = false;
  ui.tap(view.cb_weixin_tip_btn);
  expect(asked[0].fields).toMatchObject({ switch: 1 });
  asked[0].answer({ switch: 1 });
  // The button had already turned at the tap; ON at this point means the answer did not turn it
  // back.
  expect(view.cb_weixin_tip_btn.text).toBe('ON');
});

test('another language is kept for the next start', () => {
  const settings = open<SettingView>('setting');
  ui.tap(settings.cb_select_language_btn);
  ui.time.frames(3);
  const view = (UpManager.CurrentPanel as PopTabView).SelectView as LanguageSelectView;
  const marks = (): string[] =>
    view.list_language.visibleRows.map(
      (row) => (row as InstanceType<typeof lumo.LanguageItem>).rb_select_btn.currentState,
    );
  // Language 1 was set before the test, so the first row carries the mark.
  expect(marks()).toEqual(['down', 'up']);
  ui.tap(view.list_language.rowAt(1)!);
  ui.time.frames(2);
  // The row at index 1 is the language with id 3, and it is the id that gets stored.
  expect([marks(), stored.get('LanguageType')]).toEqual([['up', 'down'], '3']);
  ui.tap(view.cb_select_language_btn);
  ui.time.advance(500);
  // The button already names the new language, while the text for 290 is still the Chinese one:
  // loaded texts do not change during the session.
  expect([settings.cb_select_language_btn.text, lumo.Language.getLanguage(290)]).toEqual(['English', '设置']);
});

test('another server is entered by starting over, also when its list came at the second try', () => {
  const steps: string[] = [];
  // Noting the server's id at the moment of the reload proves that the choice was set before it.
  Object.assign(lumo.AppMediator.app().root, { reloadGame: () => steps.push(`reload into ${AppConfig.Server.id}`) });
  vi.spyOn(lumo.NativeHelper, 'switchServer').mockImplementation(() => void steps.push('tell the shell'));
  // The replaced method never answers by itself, so the test plays first the failure and then the
  // success.
  const questions = vi.spyOn(RoleData, 'getServerList').mockImplementation(() => {});
  open('setting');
  const tabs = UpManager.CurrentPanel as PopTabView;
  tabs.selectTab(1);
  ui.time.frames(3);
  const view = tabs.SelectView as ServerPanel;
  const server = { host: 'h', port: 1, http_port: 1, role: false, area_name: '', is_update: 0, login_status: false };
  // The third argument is the callback for a failed request; calling it makes the list offer
  // another try.
  questions.mock.lastCall![2]!();
  ui.time.frames(3);
  ui.tap(view.servers.offer!);
  // This is the second request, which exists only if tapping the offer really asked again.
  const [answer, receiver] = questions.mock.calls[1];
  answer.call(receiver, { error: 0, data: [{ ...server, id: 7, name: 'a', status: 1, nick: null }] });
  ui.time.frames(3);
  ui.tap(view.m_pServerList.rowAt(0)!);
  expect(steps).toEqual(['reload into 7', 'tell the shell']);
});

// ── Notices ──────────────────────────────────────────────────────────────────────────────────────────────────────

test('the store notice names the successor', () => {
  AppConfig.PLATFORM = 'orvantios';
  expect(open<VersionUpdateView>('VersionUpdateView').lbl_tip.text).toMatch(/Lumora3/);
});

// The second case has a raw line break inside a JSON string, which JSON.parse alone rejects, so
// the reader has to deal with it. The third is valid JSON but not an array and gives no rows.
test.each<[string, Notice['data'], number]>([
  ['a list', [{ title: 'a', content: 'b' }], 1],
  ['the text of a list with line breaks', '[{"title": "a",\r\n "content": "b\n"}]', 1],
  ['a text that is no list', '{"title": 1}', 0],
  ['an unreadable text', '[{', 0],
  ['nothing', undefined, 0],
])('the notice board reads %s', (_, data, rows) => {
  const board = (image_url?: string): SystemAnnouncement => {
    const view = new SystemAnnouncement({ data, image_url });
    UpManager.popSmallView(view, '公告');
    ui.time.frames(3);
    return view;
  };
  const [plain, pictured, scripted] = [board(), board('https://example.com/a.png'), board('javascript:alert(1)')];
  expect(plain.m_pContent.dataSource?.length).toBe(rows);
  // The difference is the height of m_pImage in the skin: without a picture the window is shorter
  // by that much.
  expect(pictured.height - plain.height).toBe(268);
  // An address with the javascript scheme is treated as if there were no picture.
  expect(scripted.height).toBe(plain.height);
});

// The first picture is limited by its width: 592 / 296 doubles it to 592 by 200. The second is
// limited by its height: 696 / 1624 is about 0.4286, which makes its width 321.4. Of the 908
// units, 200 then remain for the texts after the gap of 12.
test.each([
  { width: 296, height: 100, shown: [592, 200] },
  { width: 750, height: 1624, shown: [321.4, 696] },
])('a picture of $width x $height leaves room for the texts', ({ width, height, shown }) => {
  const view = new SystemAnnouncement({ image_url: 'https://example.com/a.png', data: [] });
  UpManager.popSmallView(view, '公告');
  ui.time.frames(3);
  const picture = new TextureSource({ destroy() {} }, width, height);
  view.m_pImage.source = new Texture(picture, new Rect(0, 0, width, height), width, height);
  // The event is sent by hand, as the picture was built in the test and not fetched.
  view.m_pImage.emit('loaded');
  expect([view.m_pImage.width, view.m_pImage.height].map((side) => Math.round(side * 10) / 10)).toEqual(shown);
  // Picture and list together fill the group except for the one gap of 12.
  expect(view.m_pImage.height + view.m_pScroller.height).toBe(view.m_pImageGroup.height - 12);
});
