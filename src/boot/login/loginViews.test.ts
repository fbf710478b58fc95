/*
 * Tests the loading screen, the server list and the real-name reminder as whole views on a
 * simulated stage. Each test starts from empty storage and a new stage, opens a view, then moves
 * the simulated time or taps, and reads the result from the view's parts or from the shared
 * settings. Server requests are not sent but kept as questions, which a test answers or fails when
 * it likes. AppConfig and SettingData are shared by all tests, so whatever a test changes there
 * must be put back.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { emptyStorage } from '../../../tests/support/localStorage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { sounds } from '../../engine/sound/Sounds.ts';
import { lumo } from '../../lumo.ts';
import '../../register.ts';
import { OnlineMessageCommand } from '../../social/messages/OnlineMessageCommand.ts';
import { LoadingUI } from './LoadingUI.ts';
import { RealNameVerTipsView } from './RealNameVerTipsView.ts';
import type { ServerLeftItem } from './ServerLeftItem.ts';
import { ServerListPanel } from './ServerListPanel.ts';
import type { ServerRecord } from './ServerRanges.ts';
import type { ServerRightItem } from './ServerRightItem.ts';

/**
 * These are the live shared objects, not copies: what a test writes to them is what the views
 * read.
 */
const { AppConfig, SettingData } = lumo;

let ui: UiStage;
let stored: Map<string, string>;

// The open id and the effects switch outlive a test, so they are reset here together with storage
// and stage. Otherwise a ticked agreement or silenced effects could carry over into the next test.
beforeEach(() => {
  stored = emptyStorage();
  ui = new UiStage();
  loadTexts();
  AppConfig.OPEN_ID = '';
  SettingData.IsCloseEffect = false;
});

// Takes away a stubbed lumoShell, so that the next test does not seem to run inside the app.
afterEach(() => vi.unstubAllGlobals());

// ── Loading screen ───────────────────────────────────────────────────────────────────────────────────────────────

function openLoading(): LoadingUI {
  standIn({ Sound: { play() {}, resume() {}, fetch() {} } });
  return ui.stage.addChild(new LoadingUI({} as never));
}

// With 1 of 4 done the bar stands at 0.25 and the next step would be 0.5. After one second it has
// crept half of the way, to 0.375, and after a further minute it is close to 0.5 but still below
// it. Real progress overrides the creeping: 3.5 of 4 gives 0.875 at once. Only showDone(4, 4)
// fills the bar, and the star is visible then.
test('the bar shows what is done, and creeps towards the next thing without ever claiming it', () => {
  const view = openLoading();
  const share = (): number => view.m_pProgressMask.width / view.m_pProgressGroup.width;
  view.simulationLoad(200);
  view.showDone(1, 4);
  expect(share()).toBe(0.25);
  ui.time.advance(1000);
  expect(share()).toBeCloseTo(0.375, 2);
  ui.time.advance(60_000);
  expect(share()).toBeGreaterThan(0.45);
  expect(share()).toBeLessThan(0.5);
  view.showDone(3.5, 4);
  expect(share()).toBe(0.875);
  ui.time.advance(60_000);
  expect(share()).toBeLessThan(1);
  view.stopLoader();
  view.showDone(4, 4);
  expect([share(), view.m_pProgressStar.visible]).toEqual([1, true]);
});

test('the login keeps clear of a notch that the app tells of late', () => {
  const { m_topGroup } = openLoading();
  AppConfig.isPHX = true;
  // The flag is not among the things reset before each test, so it is put back here, even when the
  // expectation fails.
  onTestFinished(() => void (AppConfig.isPHX = false));
  // The flag is set after the view was opened, so the new top of 60 must come from the resize and
  // not from the opening.
  ui.stage.resizeTo(750, 1624);
  expect(m_topGroup.top).toBe(60);
});

// The key carries the account, as in IsAgreeCb_one. An accepted agreement must not count for
// account 'two', nor for an empty id, where nobody is known yet.
test('the agreement is ticked for whoever has accepted it on this device, account by account', () => {
  stored.set('IsAgreeCb_one', '1');
  for (const [openId, isTicked] of Object.entries({ one: true, '': false, two: false })) {
    AppConfig.OPEN_ID = openId;
    expect(openLoading().m_agreeCb.selected).toBe(isTicked);
  }
});

test('a device that died twice of its first sound plays no effects any more', () => {
  // The mocked load never calls back, so each opening below looks like a start that ended before
  // its first sound was ready.
  const load = vi.spyOn(sounds, 'load').mockImplementation(() => {});
  vi.stubGlobal('lumoShell', { os: 'Android', call() {}, on() {} });
  // Each row holds the start, the stored count and whether effects are off. Starts 1 and 2 raise
  // the count to 1 and 2. Start 3 finds 2, turns the effects off and leaves the count alone.
  for (const [start, crashes, isClosed] of [
    [1, '1', false],
    [2, '2', false],
    [3, '2', true],
  ] as const) {
    openLoading();
    expect([start, stored.get('IsEffectCrash'), SettingData.IsCloseEffect]).toEqual([start, crashes, isClosed]);
  }
  // Both the count and the switch must go, so that the next opening tries the sound again.
  stored.delete('IsEffectCrash');
  SettingData.IsCloseEffect = false;
  openLoading();
  expect(stored.get('IsEffectCrash')).toBe('1');
  // Also when the sound could not be had.
  load.mock.lastCall![1]!(false);
  // The callback reports failure with false, yet the count returns to 0: an answer of either kind
  // shows that the device survived.
  expect(stored.get('IsEffectCrash')).toBe('0');
});

// ── Server list ──────────────────────────────────────────────────────────────────────────────────────────────────

interface Question {
  address: string;
  query: string;
  answer: (reply: object) => void;
  fail: () => void;
}

/**
 * Opens the panel with its requests held back in `questions`, in the order they were asked.
 * `isCombined` makes the platform a combined one, for which the panel asks for two lists. `chosen`
 * reads the server id afresh at each call, and 0 means that none has been chosen.
 */
function openServers(isCombined = false): { panel: ServerListPanel; questions: Question[]; chosen: () => number } {
  const questions: Question[] = [];
  standIn({
    HttpClient: {
      getByUrl: (address, answer, target, query, _type, fail) =>
        void questions.push({
          address,
          query: String(new URLSearchParams(query as Record<string, string>)),
          // Calls back on the target that came with the request, so the panel's method gets its
          // own `this`.
          answer: (reply) => answer?.call(target, reply),
          fail: () => fail?.call(target),
        }),
    },
  });
  vi.spyOn(lumo.SourceUtils, 'isComposePlatform').mockReturnValue(isCombined);
  Object.assign(lumo.AppMediator.app().root, { showServer() {} });
  // Cleared before the panel opens, so that a choice from an earlier test cannot pass for one made
  // here.
  AppConfig.Server.id = 0;
  const panel = lumo.AppMediator.app().popUpLevel.addChild(new ServerListPanel());
  // Gives the panel two frames to settle before a test taps or reads it.
  ui.time.frames(2);
  return { panel, questions, chosen: () => AppConfig.Server.id };
}

/**
 * `more` is keyed by server id, not by index, and is spread last so that it wins over the
 * defaults. For example, { 2: { nick: '晨星' } } gives only S2 a company.
 */
const servers = (count: number, more: Record<number, Partial<ServerRecord>> = {}): ServerRecord[] =>
  Array.from({ length: count }, (_, i) => ({
    id: i + 1,
    name: `S${i + 1}`,
    area_name: 'A',
    nick: null,
    ...more[i + 1],
  }));
/**
 * Reads the rows that are on display, so frames must pass after an answer before this is called.
 */
const ranges = ({ m_pAreaList }: ServerListPanel): string[] =>
  m_pAreaList.visibleRows.map((row) => (row as ServerLeftItem).m_pLabel.text);
/**
 * Reads the data behind the list and not its rows, so it also counts servers that are scrolled out
 * of view. Without a data source it gives an empty list.
 */
const shown = ({ m_pServerList }: ServerListPanel): unknown[] =>
  (m_pServerList.dataSource?.source ?? []).map((server) => (server as ServerRecord).id);

// With 120 servers the newest range is named 101–150 but holds only 101 to 120, which makes 20
// entries from 120 down. Row 2 is the oldest range, and its list starts at 50.
test('servers stand in ranges of fifty, the newest first', () => {
  const { panel, questions } = openServers();
  questions[0].answer({ data: servers(120) });
  ui.time.frames(2);
  expect(ranges(panel)).toEqual(['101–150服', '51–100服', '1–50服']);
  expect(shown(panel)).toEqual(Array.from({ length: 20 }, (_, i) => 120 - i));
  ui.tap(panel.m_pAreaList.rowAt(2)!);
  expect(shown(panel).slice(0, 2)).toEqual([50, 49]);
});

// The first answer has 3 servers and the second 51, whose ranges get an N and stand above the
// plain ones. Companies from both answers share the top range, here 7 from the second and then 2
// from the first. As 7 came with the second answer, choosing it must also set IsNewPlatform, since
// the id alone would fit either list.
test('the own companies come first, with name and level', () => {
  const { panel, questions } = openServers(true);
  expect(questions.map(({ address }) => address)).toEqual([
    AppConfig.SERVER_CONFIG,
    lumo.SourceUtils.getComposeServerConfig(),
  ]);
  questions[0].answer({ data: servers(3, { 2: { nick: '晨星', level: 12 } }) });
  questions[1].answer({ error: 0, data: servers(51, { 7: { nick: '山海', level: 3 } }) });
  ui.time.frames(2);
  expect(ranges(panel)).toEqual(['已有角色', 'N51-N100服', 'N1-N50服', '1–50服']);
  expect(shown(panel)).toEqual([7, 2]);
  const [first] = panel.m_pServerList.visibleRows as ServerRightItem[];
  expect([first.m_pServerName.text, first.m_pRoleName.text]).toEqual(['A S7', '（山海 Lv 3）']);
  ui.tap(first);
  expect([AppConfig.Server.id, lumo.SourceUtils.IsNewPlatform, panel.parent]).toEqual([7, true, null]);
});

// Both servers have status 4, but only server 1 holds a company. Row 0 of the areas is the range
// of own companies, so row 1 opens 1–50, where the newest comes first: row 0 is server 2, which is
// refused with a toast and leaves the id at 0, and row 1 is server 1, which is taken.
test('a full server takes only those who are there already', () => {
  const toasts: unknown[] = [];
  standIn({ MessageTip: { AddMessageInfo2Tag: (key) => void toasts.push(key) } });
  const { panel, questions, chosen } = openServers();
  questions[0].answer({ data: servers(2, { 1: { status: 4, nick: '晨星', level: 1 }, 2: { status: 4 } }) });
  ui.time.frames(2);
  ui.tap(panel.m_pAreaList.rowAt(1)!);
  ui.time.frames(2);
  ui.tap(panel.m_pServerList.rowAt(0)!);
  expect([toasts, chosen()]).toEqual([['fullServer'], 0]);
  ui.tap(panel.m_pServerList.rowAt(1)!);
  expect(chosen()).toBe(1);
});

// Three kinds of failure lead to the same message: a failed request, a reply with an error and a
// reply with an empty list. Each tap on the message must send one new question.
test('a list that does not come says so, and a tap asks again', () => {
  const { panel, questions } = openServers();
  questions[0].fail();
  expect(panel.m_pStateLbl.text).toContain('没有载入');
  ui.time.frames(1);
  ui.tap(panel.m_pStateLbl);
  expect(questions).toHaveLength(2);
  questions[1].answer({ error: 500 });
  expect(panel.m_pStateLbl.visible).toBe(true);
  ui.tap(panel.m_pStateLbl);
  questions[2].answer({ data: [] });
  expect(panel.m_pStateLbl.text).toContain('没有载入');
  // An id with & and = in it has to arrive as one value. Unescaped, it would split into two
  // parameters.
  AppConfig.OPEN_ID = 'a&b=c';
  ui.tap(panel.m_pStateLbl);
  expect(questions[3].query).toContain('&open_id=a%26b%3Dc&platform=temp&');
  questions[3].answer({ data: servers(1) });
  expect([shown(panel), panel.m_pStateLbl.visible]).toEqual([[1], false]);
});

// ── Real-name reminder ───────────────────────────────────────────────────────────────────────────────────────────

test.each([
  [7, 59, '00:00:59'],
  [8, 0, '23:59:59'],
])('at %i:%i the reminder counts down to eight: %s', (hour, minute, left) => {
  // Each call to the shell is kept as its name followed by its text, so 'realNameVerification0' is
  // one call with the text '0'.
  const calls: string[] = [];
  vi.stubGlobal('lumoShell', { os: 'Android', call: (name: string, text: string) => calls.push(name + text), on() {} });
  // The countdown runs to the next eight o'clock. At 7:59 it has 60 seconds left, and 59 after the
  // first tick. At 8:00 the next one is a day away, so the tick shows 23:59:59.
  ui.time.setDate(new Date(2026, 0, 5, hour, minute).getTime());
  Object.assign(lumo.Utils, { ServerTime: ui.time.date(), ServerTimeStamp: ui.time.date() });
  Object.assign(lumo, { OnlineMessageCommand });
  const view = new RealNameVerTipsView();
  lumo.UpManager.popView(view, '', lumo.UpManager.STYLE_UP);
  ui.time.advance(1001);
  expect(view.lblContent.text).toContain(left);
  // Neither a tap beside the window nor its button may close the reminder. The button only calls
  // the shell, once.
  ui.tapAt(20, 20);
  ui.tap(view.btnOk);
  expect([calls, lumo.UpManager.CurrentPanel]).toEqual([['realNameVerification0'], view]);
  // A second reminder is asked for while the first is still up, and the one message of success
  // must leave no panel open.
  lumo.UpManager.popView(new RealNameVerTipsView());
  lumo.AppFacade.sendNotification('name_ver_success');
  expect(lumo.UpManager.havePanel).toBe(false);
});
