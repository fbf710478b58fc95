/*
 * Runs the client's start against a fake loader, a fake platform server and a test clock, in a
 * browser, in the mini-game and in the app shell. Requests are not answered by themselves: they
 * pile up in asked, and a test picks one and calls its answer or fail. Files can be held back in
 * the same way through held. A test first prepares storage, globals and held files, then calls
 * start, and afterwards moves things on with settle, frames or advance. The state in the module
 * variables is renewed before each test.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { emptyStorage } from '../../tests/support/localStorage.ts';
import { loadTexts, UiStage } from '../../tests/support/uiStage.ts';
import type { Shell } from '../core/platform/shell.ts';
import { Screen } from '../engine/platform/Screen.ts';
import { ResourceEvent, Resources, resources } from '../engine/resource/Resources.ts';
import { setReporter } from '../engine/report.ts';
import { defaultStyle } from '../engine/text/layout.ts';
import { lumo } from '../lumo.ts';
import { answerRequest } from '../net/endings.ts';
import '../register.ts';
import type { UIDialog } from '../ui/windows/UIDialog.ts';
import { Client } from './Client.ts';
import type { LoadingUI } from './login/LoadingUI.ts';
import { offerCode } from './missingCode.ts';

/** The way from the first frame to the login button, and into the game, with a platform server played by the test. */

const { AppConfig, LoadControl } = lumo;
/**
 * A snapshot from before the first test, which beforeEach writes back. Server is copied separately
 * because a spread is shallow: without that, a test that sets AppConfig.Server.id would change the
 * snapshot as well.
 */
const settings = { ...AppConfig, Server: { ...AppConfig.Server } };

/**
 * A request the code under test has sent. Nothing happens to it until the test calls answer or
 * fail, which is how late, missing and doubled answers are played.
 */
interface Question {
  query: string;
  answer: (reply: object) => void;
  fail: () => void;
}

let ui: UiStage;
let client: Client;
/**
 * In the order of sending, which the tests rely on when they pick a request by index or with
 * at(-1).
 */
let asked: Question[];
let toasts: unknown[];
let stored: Map<string, string>;
/** Groups whose files the test still holds back. */
let held: Map<string, () => void>;
/**
 * Addresses are noted before the loader waits or throws, so held and broken files appear here too.
 */
let loads: string[];

/**
 * A login answer that succeeds. The argument replaces whole top-level keys and does not merge into
 * them: reply({ server: null }) has no server left, and a given user replaces the default one
 * entirely.
 */
const reply = (more: object = {}): object => ({
  error: 0,
  sign: 'signed',
  time: 5,
  create_time: 0,
  user: { open_id: 'guest-1' },
  server: { id: 1, name: '晨光城', area_name: '一区', host: 'h', http_port: 9, is_update: 0 },
  ...more,
});
/**
 * Filtered afresh on each call, so logins()[0] stays the first attempt and logins()[1] becomes the
 * retry as soon as that is sent.
 */
const logins = (): Question[] => asked.filter(({ query }) => query.includes('user.login'));
/**
 * Looked up anew on each call, so it follows the client when the control or its view is replaced.
 * It throws once the client has no load control.
 */
const view = (): LoadingUI => client.m_pLoadControl!.m_pLoadView!;
/**
 * The cast checks nothing; this is whatever panel is current.
 */
const dialog = (): UIDialog => lumo.UpManager.CurrentPanel as UIDialog;
/**
 * Each round lets pending promise callbacks run through setImmediate and then draws one frame on
 * the test clock. Twelve rounds are the limit: a longer chain of awaits and frames would not be
 * finished when this returns. It needs the real setImmediate, so that must not be faked.
 */
const settle = async (): Promise<void> => {
  for (let i = 0; i < 12; i++) {
    await new Promise((done) => void setImmediate(done));
    ui.time.frames(1);
  }
};

// Config, Client statics and the lumo namespace outlive a test, so they are reset before a new
// stage and client come into being.
beforeEach(() => {
  Object.assign(AppConfig, settings, { IS_WX_CALL: undefined, Server: { ...settings.Server } });
  [asked, toasts, loads, held] = [[], [], [], new Map()];
  stored = emptyStorage();
  setReporter(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(Client, { Is_First: true, IS_CALL_LANUCH: false, IS_CAN_REQ_SER: false, DEACTIVATE_TIME: 0 });
  Object.assign(lumo.NativeHelper, { IsLoginSuccess: false, isShowLogin: false, LogoName: '' });
  ui = new UiStage();
  lumo.AppFacade.getInstance().removeMediator('AppMediator');
  loadTexts();
  // Plain assignments, not spies, so restoreAllMocks does not undo them; the next beforeEach
  // simply lays fresh ones over them.
  Object.assign(lumo, {
    Sound: { play() {}, fetch() {}, loadSound() {}, resume() {}, stop() {}, initSoundList() {} },
    MessageTip: {
      // The three kinds of message end in one list, so a test sees their order but not their kind.
      // AddMessageInfo2Tag adds a key rather than a finished text.
      AddMessageInfo: (text: string) => toasts.push(text),
      AddMessageError: (text: string) => toasts.push(text),
      AddMessageInfo2Tag: (key: string) => toasts.push(key),
    },
    HttpClient: {
      // This call is given no failure callback, so fail does nothing here. For getByUrl both
      // callbacks are bound to the target that came with the request.
      get: (answer: () => void, _: unknown, query: string) => asked.push({ query, answer, fail() {} }),
      getByUrl: (_url: string, answer: () => void, target: unknown, query: string, _type: string, fail: () => void) =>
        asked.push({ query, answer: answer.bind(target), fail: () => fail.call(target) }),
    },
  });
  // The resource store is shared between the tests. The groups are dropped so that their files are
  // asked for again and show up in loads.
  for (const group of ['lanuch', 'LanguageCn', 'FMainUI', 'proto']) resources.destroy(group);
  resources.useLoader({
    async text(url) {
      loads.push(url);
      // The list is put together at the moment it is asked for, so a test can change an entry of
      // files up to its call of start.
      if (url.includes('.res.json')) return JSON.stringify({ groups, resources: files });
      // Keys in held are addresses without the folder: resource/bars_txt is looked up as bars_txt.
      // The test puts in a placeholder, and the loader replaces it with the function that ends the
      // wait. The test must therefore fetch the function again after loading has begun; calling
      // the placeholder releases nothing.
      const wait = held.get(url.replace('resource/', ''));
      if (wait !== undefined) await new Promise<void>((done) => held.set(url.replace('resource/', ''), done));
      if (url.includes('broken')) throw new Error('broken');
      if (url.endsWith('game_proto')) return 'message GReqHeart {}';
      return '{"name":"LanguageCn","data":[]}';
    },
    bytes: async () => new ArrayBuffer(0),
    picture: async () => ({ handle: { destroy() {} }, width: 1, height: 1, readAlpha: () => null }) as never,
  });
});

/**
 * Declared below beforeEach but read only when the loader runs, by which time the constant is set.
 * The empty groups are known to the list but bring no files.
 */
const groups = {
  lanuch: ['first_txt'],
  LanguageCn: ['LanguageCn_txt'],
  FMainUI: ['bars_txt'],
  proto: ['game_proto'],
  WordsCn: ['WordsCn_txt'],
  MinimapColor: [],
  Map_chunk: [],
  FTradeMap: [],
  FCommon: [],
};
/**
 * Address and key are the same, so first_txt is loaded from resource/first_txt. The entries are
 * ordinary objects that a test may alter, and then has to put back.
 */
const files = Object.fromEntries(
  ['first_txt', 'LanguageCn_txt', 'bars_txt', 'game_proto', 'WordsCn_txt'].map((key) => [
    key,
    { type: 'text', url: key },
  ]),
);

afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * Adding the client to the stage sets the start going, so held files, stored values and a stubbed
 * shell have to be in place before this call.
 */
async function start(loadFeatures?: () => Promise<void>): Promise<void> {
  client = ui.stage.addChild(new Client(loadFeatures));
  await settle();
}

/**
 * Plays a shell that notes what it is told and drops the listeners, so it never reports back;
 * tests call client.onLoginSuccess themselves. An operation without text is noted by its bare
 * name, thanks to the trim.
 */
function asShell(os: string): string[] {
  const calls: string[] = [];
  const shell: Shell = { os, call: (operation, text) => calls.push(`${operation} ${text}`.trim()), on() {} };
  vi.stubGlobal('lumoShell', shell);
  return calls;
}

describe('in a browser', () => {
  // The platform is asked while bars_txt is still held, and its answer already fills in the server
  // name, made of area_name and name. The button still waits for the file, so both conditions have
  // to be met, in either order.
  test('the login button waits for theme, pictures and the platform server', async () => {
    held.set('bars_txt', () => {});
    await start();
    expect(loads).toEqual([
      'resource/default.res.json?v=201701130355',
      ...['first_txt', 'LanguageCn_txt', 'bars_txt', 'game_proto'].map((file) => `resource/${file}`),
    ]);
    expect(logins()).toHaveLength(1);
    logins()[0].answer(reply());
    expect([view().m_pLoginBtn.visible, view().m_pServerName.text]).toEqual([false, '一区 晨光城']);
    expect(view().m_pStateLbl.text).toBe('正在搬运办公家具...');
    held.get('bars_txt')!();
    await settle();
    expect([view().m_pLoginBtn.visible, view().m_pSelServerGrp.visible]).toEqual([true, true]);
    expect([AppConfig.OPEN_ID, AppConfig.sign, Client.Is_First]).toEqual(['guest-1', 'signed', false]);
  });

  // The opposite case to a held bars_txt: without first_txt not even the login request goes out.
  test('pictures of the main screen may come before those of the login', async () => {
    held.set('first_txt', () => {});
    await start();
    expect(logins()).toEqual([]);
    held.get('first_txt')!();
    await settle();
    logins()[0].answer(reply());
    expect(view().m_pLoginBtn.visible).toBe(true);
  });

  test('pictures that fail to load do not hold the start up', async () => {
    // Has to happen before start, because the list is written out during loading. The address is
    // put back before the expectation, so that a failing one does not leave a broken file to later
    // tests.
    Object.assign(files.bars_txt, { url: 'broken' });
    await start();
    logins()[0].answer(reply());
    ui.time.advance(500);
    await settle();
    Object.assign(files.bars_txt, { url: 'bars_txt' });
    expect(view().m_pLoginBtn.visible).toBe(true);
  });

  test('whoever wants to enter before the platform has answered enters with the answer', async () => {
    stored.set('lumo.openid', 'guest-1');
    const load = vi.spyOn(lumo.GameConfig.getInstance(), 'loadConfig').mockImplementation(() => {});
    await start();
    // The wish to enter is remembered, not refused: loadConfig stays untouched until the answer
    // arrives and is then called once.
    client.m_pLoadControl!.loginClick();
    expect(load).not.toHaveBeenCalled();
    logins()[0].answer(reply());
    expect(load).toHaveBeenCalledTimes(1);
  });

  // A failed request and 15 seconds of silence blame the connection, an answer without usable
  // content blames the platform, and an unknown error shows the msg that came with it. In each
  // case confirming the dialog sends a second login.
  test.each([
    ['a failed request', (question: Question) => question.fail(), '网络好像断开了'],
    ['silence', () => ui.time.advance(15_000), '网络好像断开了'],
    ['an answer without a server', (question: Question) => question.answer(reply({ server: null })), '平台服务器现在'],
    ['an answer that makes no sense', (question: Question) => question.answer(null as never), '平台服务器现在'],
    ['an unknown error', (question: Question) => question.answer({ error: 7, msg: '账号异常' }), '账号异常'],
  ])('%s is told, and the player can try again', async (_, happen, text) => {
    await start();
    happen(logins()[0]);
    expect(lumo.UpManager.CurrentPanel).toBeInstanceOf(lumo.UIDialog);
    expect(dialog().m_pRichlabel_up!.text).toContain(text);
    ui.time.frames(2);
    ui.tap(dialog().btnOk);
    expect(logins()).toHaveLength(2);
    logins()[1].answer(reply());
    expect(view().m_pLoginBtn.visible).toBe(true);
    // What the first request still brings is too late.
    logins()[0].answer(reply({ sign: 'old' }));
    expect(AppConfig.sign).toBe('signed');
  });

  // These answers open no dialog. A msg is shown as a passing message, 30001 passes without a
  // word, and platform data without a login gives a text of its own. The login button stays and
  // sends a new request instead of entering the game.
  test.each([
    [{ error: 10005, msg: '测试区未开放' }, ['测试区未开放']],
    [{ error: 30001 }, []],
    [{ pfdata: {} }, ['平台数据错误']],
  ])('the refusal %j leaves a button that asks the platform again', async (refusal, said) => {
    await start();
    logins()[0].answer(refusal);
    expect([toasts, lumo.UpManager.havePanel]).toEqual([said, false]);
    ui.tap(view().m_pLoginBtn);
    ui.time.frames(3);
    expect(logins()).toHaveLength(2);
    logins()[1].answer(reply());
    expect([view().m_pLoginBtn.visible, view().m_pSelServerGrp.visible]).toEqual([true, true]);
  });

  // The checks come in a fixed order: an open server, then the agreement, then loginClick. That is
  // why the agreement is asked for only after is_update has gone back to 0.
  test('the login button first wants an open server and the agreement', async () => {
    await start();
    logins()[0].answer(reply());
    const enter = vi.spyOn(client.m_pLoadControl!, 'loginClick').mockImplementation(() => {});
    const press = (): unknown => {
      ui.tap(view().m_pLoginBtn);
      ui.time.frames(2);
      return toasts.at(-1);
    };
    // is_update is a time in seconds, and one in the future means closed. Adding 1e9 seconds puts
    // it about 31 years ahead. The first press shows that is_update_msg goes before msg.
    const closed = { is_update: Date.now() / 1000 + 1e9, msg: '旧服维护', is_update_msg: '' };
    AppConfig.CurServer = { ...AppConfig.Server, ...closed, is_update_msg: '云顶城正在维护' };
    expect(press()).toBe('云顶城正在维护');
    AppConfig.CurServer = { ...AppConfig.Server, ...closed, msg: '' };
    expect(press()).toBe('服务器维护中');
    AppConfig.CurServer = { ...AppConfig.Server, is_update: 0 };
    expect(press()).toBe('readTip');
    expect(enter).not.toHaveBeenCalled();
    ui.tap(view().m_agreeCb);
    press();
    // The agreement is stored with the open id in its key, so it holds for one account and not for
    // the whole device.
    expect([enter.mock.calls.length, stored.get('IsAgreeCb_guest-1')]).toEqual([1, '1']);
  });

  test('what the publisher has to say comes once, over whatever was open', async () => {
    await start();
    logins()[0].answer(reply());
    const notice = asked.find(({ query }) => query.includes('game.getNotice'))!;
    // The sid is the id of the server from the login answer, so the notice can be asked for only
    // after that.
    expect(notice.query).toContain('&sid=1&type=2&');
    ui.tap(view().m_userTxt!);
    notice.answer({ data: { title: '公告', data: [{ title: '开服', content: '欢迎' }] } });
    expect(lumo.UpManager.CurrentPanel).toBeInstanceOf(lumo.SystemAnnouncement);
    ui.time.advance(300);
    ui.tap((lumo.UpManager.CurrentPanel as InstanceType<typeof lumo.SystemAnnouncement>).m_pConfirmBtn);
    ui.time.advance(500);
    expect(lumo.UpManager.havePanel).toBe(false);
    // Asks the platform for a second login, whose answer must not lead to another request for the
    // notice.
    client.m_pLoadControl!.reqServerData();
    logins()[1].answer(reply());
    expect(asked.filter(({ query }) => query.includes('game.getNotice'))).toHaveLength(1);
  });

  test('news that come late do not disturb whoever is on the way into the game', async () => {
    vi.spyOn(lumo.GameConfig.getInstance(), 'loadConfig').mockImplementation(() => {});
    await start();
    logins()[0].answer(reply());
    client.m_pLoadControl!.loginClick();
    lumo.UpManager.popView(new lumo.UserProtoView());
    // The same answer as in the test before, but after loginClick it must leave the open panel
    // alone.
    asked.find(({ query }) => query.includes('game.getNotice'))!.answer({ data: { title: '公告', data: [] } });
    expect(lumo.UpManager.CurrentPanel).toBeInstanceOf(lumo.UserProtoView);
  });

  // The earlier answer is used again: the count of logins stays at one and the button is there
  // after a few frames.
  test('after a lost line the same login counts, without the platform', async () => {
    await start();
    logins()[0].answer(reply());
    client.reloadGame();
    ui.time.frames(3);
    expect([logins().length, view().m_pLoginBtn.visible, AppConfig.sign]).toEqual([1, true, 'signed']);
  });

  // The first round asks without an id and is given guest-2; the second sends guest-1 and so
  // returns to the old account. The first login brings a head picture so that the switch can be
  // seen to clear it.
  test('switching the account asks first, and a second switch leads back', async () => {
    await start();
    logins()[0].answer(reply({ user: { open_id: 'guest-1', head_img: 'http://head' } }));
    for (const [openId, next] of [
      ['', 'guest-2'],
      ['guest-1', 'guest-1'],
    ]) {
      ui.tap(view().m_pSwichBtn);
      ui.time.frames(2);
      // Checked while the dialog is still open: the account may change only after the player has
      // confirmed.
      expect(AppConfig.OPEN_ID).not.toBe(openId);
      ui.tap(dialog().btnOk);
      ui.time.frames(3);
      expect(logins().at(-1)!.query).toContain(`&open_id=${openId}&`);
      const [login] = logins().slice(-1);
      login.answer(reply({ user: { open_id: next } }));
      expect([AppConfig.OPEN_ID, lumo.RoleData.Head_img]).toEqual([next, '']);
      await settle();
    }
  });

  test('without messages or features nobody is sent into the game', async () => {
    const startup = vi.spyOn(lumo.GameMain, 'startup').mockImplementation(() => {});
    // Stands in for both loadConfig methods by calling the callback on its target at once, so
    // nothing but the features can hold up the way into the game.
    const at = (done: () => void, target: object): void => done.call(target);
    vi.spyOn(lumo.GameConfig.getInstance(), 'loadConfig').mockImplementation(at as never);
    vi.spyOn(lumo.Language.getInstance(), 'loadConfig').mockImplementation(at as never);
    let isOnline = false;
    await start(async () => {
      if (!isOnline) throw new Error('offline');
    });
    logins()[0].answer(reply());
    client.m_pLoadControl!.loginClick();
    await settle();
    expect(dialog().m_pRichlabel_up!.text).toContain('网络好像断开了');
    expect(startup).not.toHaveBeenCalled();
    isOnline = true;
    // Confirming runs the feature loader a second time, and now it succeeds. A loader that kept
    // its first failure would leave the player stuck here.
    ui.tap(dialog().btnOk);
    await settle();
    expect(startup).toHaveBeenCalledWith(client.m_pLoadControl);
  });
});

describe('code that the browser does not ask for again', () => {
  const reload = vi.fn();
  const answers = vi.fn<() => Promise<object>>();
  // An answer that counts as code being there needs both a good status and a script as content
  // type; the tests below change one or the other.
  const isThere = { ok: true, status: 200, headers: new Headers({ 'content-type': 'text/javascript' }) };

  // The load fails on every call, as an import does once the browser has remembered its failure.
  // The second callback must not run, and expect.unreachable fails the test if it does.
  const offer = async (): Promise<void> => {
    const load = vi.fn(() => Promise.reject(new Error('remembered')));
    await offerCode(load, () => expect.unreachable());
  };
  // Runs after the outer beforeEach. reload and answers are made once for the whole group, so they
  // are reset here to keep counts and answers from carrying over.
  beforeEach(async () => {
    vi.stubGlobal('location', { href: 'https://host/play?ticket=1', pathname: '/play', reload: reload.mockReset() });
    vi.stubGlobal('fetch', answers.mockReset().mockResolvedValue(isThere));
    await start();
  });
  const tryAgain = async (): Promise<void> => {
    ui.tap(dialog().btnOk);
    await settle();
  };

  test('needs a new page, which is opened once the server answers', async () => {
    answers.mockRejectedValue(new TypeError('offline'));
    await offer();
    // The checks at the top of a round concern the answer of the round before. So offline, 502 and
    // 429 are each shown to keep the dialog open without a reload, and the result of the last
    // answer is checked after the loop.
    for (const answer of [Promise.reject(new TypeError('offline')), { status: 502 }, { status: 429 }, isThere]) {
      expect(dialog().m_pRichlabel_up.text).toContain('网络好像断开了');
      expect(reload).not.toHaveBeenCalled();
      answers.mockReset().mockImplementation(async () => answer);
      await tryAgain();
    }
    expect(reload).toHaveBeenCalledTimes(1);
    // A ticket in the address may be good for one visit.
    expect(answers).toHaveBeenLastCalledWith('/play', expect.anything());
  });

  // A 404 and a page of HTML in place of the script both mean that the old release is gone, the
  // second although its status is 200. A 429 says nothing about the file, so the player reads
  // about the connection instead.
  test.each([
    ['is gone', { ok: false, status: 404 }, '发现新内容'],
    ['is the page', { ...isThere, headers: new Headers({ 'content-type': 'text/html; charset=utf-8' }) }, '发现新内容'],
    ['is there', isThere, '网络好像断开了'],
    ['is not to be had now', { ok: false, status: 429 }, '网络好像断开了'],
  ])('when the old release %s, he reads why', async (_, answer, says) => {
    answers.mockResolvedValue(answer);
    await offer();
    expect(dialog().m_pRichlabel_up.text).toContain(says);
  });

  test.each([
    ['gone', { ok: false, status: 404 }, 1],
    ['there', isThere, 0],
  ])('whoever logs in again once his pictures are %s', async (_, answer, pages) => {
    vi.stubGlobal('document', { querySelector: () => ({ content: 'own.res.json' }) });
    // Started a second time because the client from beforeEach came up before the document with
    // its own list name was in place.
    await start();
    answers.mockRejectedValue(new TypeError('stopped'));
    client.reloadGame();
    await settle();
    expect(reload).not.toHaveBeenCalled();
    answers.mockResolvedValue(answer);
    // The first check failed and decided nothing, so another follows within two seconds. Only its
    // 404 opens a new page; a list that is still there lets the player carry on.
    ui.time.advance(2000);
    await settle();
    expect(answers).toHaveBeenLastCalledWith(expect.stringContaining('own.res.json'), expect.anything());
    expect(reload).toHaveBeenCalledTimes(pages);
  });

  test('whoever plays on without a picture that went with the old release is once offered the new one', async () => {
    vi.stubGlobal('document', { querySelector: () => ({ content: 'own.res.json' }) });
    await start();
    // Without the load control the client is past the login. Two different files then fail, yet
    // one offer has to be enough.
    client.removeControl();
    answers.mockResolvedValue({ ok: false, status: 404 });
    const offered = vi.spyOn(lumo.UpManager, 'offer');
    for (const key of ['Bank_json', 'Shop_json']) {
      resources.dispatch(new ResourceEvent(Resources.ITEM_ERROR, '', key, `resource/sheet/${key}`));
      await settle();
    }
    expect(offered).toHaveBeenCalledTimes(1);
    await tryAgain();
    expect(reload).toHaveBeenCalledTimes(1);
  });

  test('has the hosting page log in again where it can', async () => {
    const relogin = vi.fn();
    // H5SDKConfig is read through a getter, so the getter is replaced and returns a copy with
    // relogin added.
    vi.spyOn(lumo, 'H5SDKConfig', 'get').mockReturnValue({ ...lumo.H5SDKConfig, relogin });
    await offer();
    await tryAgain();
    expect([relogin.mock.calls.length, reload.mock.calls.length]).toEqual([1, 0]);
  });

  test('has an app shell begin anew, or else the player', async () => {
    // The shell appears only after the client has started, so it has to be looked up when it is
    // needed. As this one does not really quit, the request to close the game by hand stays on
    // screen after quitGame.
    const calls = asShell('iOS');
    await offer();
    await tryAgain();
    expect(dialog().m_pRichlabel_up.text).toContain('关闭游戏后重新打开');
    await tryAgain();
    expect(calls).toContain('quitGame');
    expect(dialog().m_pRichlabel_up.text).toContain('关闭游戏后重新打开');
    answers.mockResolvedValue({ ok: false, status: 404 });
    await offer();
    expect(dialog().m_pRichlabel_up.text).toContain('关闭游戏后重新打开');
    expect(reload).not.toHaveBeenCalled();
  });
});

describe('with a hosting page', () => {
  test('the account ends where the page says, and never by a script', () => {
    const top = { location: { href: '' } };
    vi.stubGlobal('top', top);
    const logout = vi.fn();
    // top is a plain object, so leaving the page is just a write to href. That value stays from
    // row to row, which is why the one address that is followed comes last.
    for (const [hook, ends, address] of [
      [logout, true, ''],
      ['javascript:alert(1)', false, ''],
      [undefined, false, ''],
      ['https://page/out', true, 'https://page/out'],
    ] as const) {
      AppConfig.logout = hook;
      expect([Client.isLogout(), top.location.href]).toEqual([ends, address]);
    }
    expect(logout).toHaveBeenCalledTimes(1);
  });

  test('a share counts for whatever asked for it', () => {
    const log: unknown[] = [];
    Object.assign(lumo, {
      WanBaShareType: { Company: 3 },
      ActivityData: { WanBaShowShare: (...args: unknown[]) => log.push(args) },
      InviteData: { getMyInvite: () => log.push('invite') },
      ActivityShareData: { shareSucceed: () => log.push('activity') },
      ProtoBuilder: { newClazz: (protocol: number) => ({ protocol }) },
      CSocket: {
        // Notes the number first and then answers at once, under the number raised by 100000:
        // 1109012 is answered as 1209012. The expected log has the request before the invite that
        // follows it.
        requestWithCallback: ({ protocol }: { protocol: number }) =>
          void (log.push(protocol), answerRequest(protocol + 100_000, {})),
      },
    });
    AppConfig.condition = 5;
    for (const type of ['Company', 'ActivityShare', null]) {
      AppConfig.shareType = type;
      Client.ShareSuccess();
    }
    // The 3 comes from WanBaShareType.Company and the 5 from AppConfig.condition. A share without
    // a type falls through to the invite request.
    expect(log).toEqual([[3, 5, 1], 'activity', 1109012, 'invite']);
  });
});

describe('in the mini-game', () => {
  const options = { uid: 7, platform: 'wx', token: 't', version: '20200101', server: 'http://p/', head_logo: '' };

  // Options that come late must hold the login back, and options that come early must not cause a
  // second one. In both orders the uid 7 becomes the open_id of the single request.
  test.each([true, false])('options that come first (%s) lead to one login', async (comesFirst) => {
    AppConfig.IsWxGame = true;
    if (comesFirst) lumo.Utils.parseLogingOptions(options);
    await start();
    if (!comesFirst) {
      expect(logins()).toEqual([]);
      lumo.Utils.parseLogingOptions(options);
    }
    expect(logins().map(({ query }) => /open_id=([^&]*)/.exec(query)![1])).toEqual(['7']);
  });
});

describe('in the app shell', () => {
  test('the login screen stands before the platform has answered', async () => {
    const calls = asShell('Android');
    AppConfig.IS_BROWSER = false;
    await start();
    expect(calls).toEqual(expect.arrayContaining(['getConfig', 'showlogin']));
    expect([logins().length, view().m_pLoginBtn.visible]).toEqual([0, true]);
    // In the shell the platform is first asked after the shell's own login has succeeded; until
    // then the button stands without any request.
    client.onLoginSuccess();
    expect(logins()).toHaveLength(1);
  });

  test.each<[string, (question: Question) => void]>([
    ['an answer', ({ answer }) => answer({})],
    ['a failure', ({ fail }) => fail()],
    ['silence', () => ui.time.advance(5000)],
  ])('after a long pause on the login screen the buttons are back with %s', async (_, happen) => {
    asShell('Android');
    await start();
    client.onLoginSuccess();
    logins()[0].answer(reply());
    ui.stage.emit(Screen.DEACTIVATE);
    // Moves the wall clock by a minute without running timers, as when the device sleeps. Coming
    // back sends a new request, and the progress bar replaces the button until that is answered,
    // fails or stays silent for five seconds.
    ui.time.setDate(ui.time.date() + 60_000);
    ui.stage.emit(Screen.ACTIVATE);
    expect([view().m_pLoginBtn.visible, view().m_pProgressGroup.visible]).toEqual([false, true]);
    happen(asked.at(-1)!);
    expect([view().m_pLoginBtn.visible, view().m_pProgressGroup.visible]).toEqual([true, false]);
  });

  test('whoever may not log in is not logged in again by itself; whoever has chosen an account is', async () => {
    stored.set('lumo.openid', 'guest-1');
    const load = vi.spyOn(lumo.GameConfig.getInstance(), 'loadConfig').mockImplementation(() => {});
    asShell('Android');
    await start();
    client.onLoginSuccess();
    logins()[0].answer(reply());
    // With no server id the earlier login no longer counts, so reloadGame asks the platform again.
    // The stored account must not enter the game on that answer; only after a further
    // onLoginSuccess does the third answer lead on to loadConfig.
    AppConfig.Server.id = 0;
    client.reloadGame();
    ui.time.frames(3);
    logins()[1].answer(reply());
    expect([load.mock.calls.length, view().m_pLoginBtn.visible]).toEqual([0, true]);
    client.onLoginSuccess();
    logins()[2].answer(reply());
    expect([load.mock.calls.length, view().m_pLoginBtn.visible]).toEqual([1, false]);
  });

  test('a guest whom the platform has refused may try again', async () => {
    stored.set('lumo.openid', 'guest-1');
    const load = vi.spyOn(lumo.GameConfig.getInstance(), 'loadConfig').mockImplementation(() => {});
    asShell('iOS');
    await start();
    client.onLoginSuccess();
    // The code comes as a string here, while the browser test sends it as a number; both have to
    // be understood as the same refusal.
    logins()[0].answer({ error: '30001' });
    ui.tap(view().m_pLoginByOther!);
    ui.time.frames(3);
    expect([logins().length, view().m_pLoginByOther!.visible]).toEqual([2, false]);
    logins()[1].answer(reply());
    expect(load).toHaveBeenCalledOnce();
  });

  test('the shell may answer at once', async () => {
    const reports = new Map<string, (text: string) => void>();
    const answer = { getConfig: ['onGetConfig', '{"platform":"temp","logo_name":"own"}'] } as Record<string, string[]>;
    vi.stubGlobal('lumoShell', {
      os: 'Android',
      // The report arrives while call is still running. A listener registered after getConfig has
      // been sent would miss it, and the logo would keep its old picture.
      call: (operation: string) => reports.get(answer[operation]?.[0])?.(answer[operation][1]),
      on: (report: string, listener: (text: string) => void) => reports.set(report, listener),
    });
    await start();
    expect(view().m_pLogoImg.source).toBe('own_png');
  });

  test('texts are set in the font that the package brings', async () => {
    asShell('Android');
    const add = vi.fn();
    vi.stubGlobal('document', { fonts: { add }, getElementById: () => null });
    vi.stubGlobal(
      'FontFace',
      class {
        load = async () => this;
      },
    );
    resources.addList({ groups: {}, resources: { lumoFont_ttf: { type: 'binary', url: 'lumoFont.ttf' } } });
    const usual = defaultStyle.font;
    await start();
    // The package's font goes in front and the usual one stays behind it, as the fallback for
    // characters that the first one lacks.
    expect([add.mock.calls.length, defaultStyle.font]).toEqual([1, `lumoFont_ttf, ${usual}`]);
  });

  // The limit belongs to the platform and is inclusive: 45 seconds for temp and 150 for apkpelago,
  // each tested one millisecond below and exactly at it.
  test.each([
    ['temp', 44_999, false],
    ['temp', 45_000, true],
    ['apkpelago', 149_999, false],
    ['apkpelago', 150_000, true],
  ])('on %s, %i ms in the background start over: %s', async (platform, pause, reloads) => {
    asShell('Android');
    await start();
    AppConfig.PLATFORM = platform;
    client.removeControl();
    const reload = vi.spyOn(client, 'reloadGame').mockImplementation(() => {});
    ui.stage.emit(Screen.DEACTIVATE);
    // The phone sleeps: only its wall clock goes on.
    ui.time.setDate(ui.time.date() + pause);
    ui.stage.emit(Screen.ACTIVATE);
    expect(reload).toHaveBeenCalledTimes(reloads ? 1 : 0);
    // The time of leaving is cleared after use, so the later ACTIVATE without a new DEACTIVATE
    // does not count the same pause again.
    expect(Client.DEACTIVATE_TIME).toBe(0);
    LoadControl.IS_LOADING = true;
    ui.time.advance(200_000);
    ui.stage.emit(Screen.ACTIVATE);
    expect(reload).toHaveBeenCalledTimes(reloads ? 1 : 0);
  });

  // In these cases the QQ button is there throughout, wx depends on the installed app and guest on
  // iOS. Two buttons stand 320 apart and three 240, spread evenly around the centre.
  test.each([
    [['qq'], [0]],
    [
      ['qq', 'wx'],
      [-160, 160],
    ],
    [
      ['qq', 'wx', 'guest'],
      [-240, 0, 240],
    ],
  ])('the login buttons %j stand in a row', async (kinds, places) => {
    asShell(kinds.includes('guest') ? 'iOS' : 'Android');
    AppConfig.IS_WxQQ = true;
    AppConfig.isWXAppInstalled = kinds.includes('wx');
    await start();
    const { m_pLoginQQBtn, m_pLoginWxBtn, m_pLoginByOther } = view();
    const shown = [m_pLoginQQBtn, m_pLoginWxBtn, m_pLoginByOther].filter((button) => button?.visible);
    expect(shown.map((button) => button!.horizontalCenter)).toEqual(places);
    expect(view().m_pLoginBtn.visible).toBe(false);
  });
});
