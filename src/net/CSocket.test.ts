import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { joinSchema } from '../../data/schema/join.ts';
import { schema, ScriptedSocket, SERVER_TIME } from '../../tests/support/ScriptedSocket.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { Utils } from '../core/Utils.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { setReporter } from '../engine/report.ts';
import { lumo } from '../lumo.ts';
import { Absence } from './Absence.ts';
import { ConfigProto } from './ConfigProto.ts';
import { CSocket } from './CSocket.ts';
import { encodeFrame } from './frame.ts';
import { ProtoBuilder } from './ProtoBuilder.ts';

let time: ManualTime;
let log: string[];
let ios: boolean;
let role: object;
let loading: { IS_LOADING: boolean };

const note =
  (name: string) =>
  (...args: unknown[]): void =>
    void log.push([name, ...args.filter((arg) => typeof arg !== 'function')].join(' ').trim());

beforeEach(() => {
  time = ManualTime.install();
  time.advance(1);
  log = [];
  ios = false;
  role = { RoleID: 0, Head_img: 'http://head' };
  loading = { IS_LOADING: false };
  ScriptedSocket.all = [];
  vi.stubGlobal('WebSocket', ScriptedSocket);
  Object.assign(lumo, {
    Utils,
    SourceUtils: {
      isIOS: () => ios,
      isApk: () => true,
      isUseHttps: () => false,
      getReloadTime: () => 45000,
    },
    Language: { getLanguage: (key: number) => `text${key}` },
    Config: { SystemStr: { carrow: { Value: 3 } } },
    RoleData: role,
    LoadControl: loading,
    TimerQueue: { timer: note('tick') },
    GameInfo: {
      startErrorCheck: note('check'),
      clearTimeout: note('checked'),
      catchUp: note('state'),
      get isLoading() {
        return loading.IS_LOADING;
      },
    },
    PushNotify: { nofify: note('push'), showDisconnect: note('disconnect'), clear() {}, openGates: note('gates') },
    UpManager: { lastWord: note('dialog'), allPanels: [] },
    ProtoBuilder,
    CSocket,
    MessageTip: {
      AddMessageError2Tag: note('said'),
      AddMessageInfo2Tag: note('said'),
      stay: () => ({ removeFromParent() {} }),
    },
    ApplicationMediator: {
      app: () => ({ effectLevel: { removeChildren() {} }, root: { reloadGame: note('reload') } }),
    },
  });
  ConfigProto.getInstance().registerProto();
  ProtoBuilder.load(joinSchema());
});

afterEach(() => {
  CSocket.wxOnHideTime = 0;
  CSocket['absence'] = new Absence();
  CSocket.getInstance().close();
  CSocket.tryErrNum = 0;
  AppConfig.IsProto = true;
  vi.unstubAllGlobals();
});

function connect(callback: (() => void) | null = () => {}): ScriptedSocket {
  CSocket.getInstance().setConnectInfo('game.host', 8001);
  CSocket.getInstance().connect(callback, {});
  log.length = 0;
  return ScriptedSocket.last;
}

function loggedIn(): ScriptedSocket {
  const socket = connect();
  socket.logIn();
  log.length = 0;
  return socket;
}

describe('login', () => {
  it('goes out as the first frame, and its answer sets the clock and starts the ticks', () => {
    Object.assign(AppConfig, { PLATFORM: 'carrow', OPEN_ID: 'me', sign: 's3cret', time: 1234 });
    const entered = vi.fn();
    const socket = connect(entered);
    expect(socket.url).toBe('ws://game.host:8001');
    socket.open();
    expect(socket.sent.map(({ id }) => id)).toEqual([1101001]);
    expect(schema.decode('GReqLogin', socket.sent[0].body)).toMatchObject({
      platform: 'carrow',
      open_id: 'me',
      sign: 's3cret',
      time: 1234,
      head_url: 1,
    });
    expect(entered).not.toHaveBeenCalled();
    socket.answer(1201001, { rid: 7, server_time: SERVER_TIME });
    expect(entered).toHaveBeenCalledOnce();
    expect(CSocket.getInstance().getRspLogin()).toMatchObject({ rid: 7, secretary_id: 0 });
    expect(role).toMatchObject({ RoleID: 7, isHead: false, Head_img: '' });
    time.advance(60_000);
    expect(log).toEqual(['checked', 'tick 30', 'tick 30', 'tick 30']);
    // The device sleeps.
    time.setDate(time.date() + 600_000);
    time.advance(30_000);
    expect(log.at(-1)).toBe('tick 630');
    expect(Utils.getServerTimeMill()).toBe(SERVER_TIME + 690_000);
  });

  it.each([
    ['carrow', SERVER_TIME / 1000 + 1, ['checked', 'disconnect text756113']],
    ['nobody', SERVER_TIME / 1000 + 1, ['checked', 'disconnect text756119']],
    ['carrow', SERVER_TIME / 1000, ['checked', 'tick 30']],
  ])('tells a banned player of %s', (platform, forbid_time, expected) => {
    AppConfig.PLATFORM = platform;
    connect().logIn({ forbid_time });
    expect(log).toEqual(expected);
  });
});

describe('answers', () => {
  const ask = (name: string): void => CSocket.requestWithProtocol(1106017, (answer) => note(name)(answer.map_type), {});

  it('go to the newest request of their id, then to the pushes', () => {
    const socket = loggedIn();
    ask('first');
    ask('second');
    for (const map_type of [1, 2, 3]) socket.answer(1206017, { map_type });
    expect(log).toEqual(['second 1', 'first 2', 'push 1206017 [object Object]']);
  });

  it('do not reach a view that has closed, and nobody else either', () => {
    const socket = loggedIn();
    CSocket.requestWithProtocol(1106017, note('view'), { m_bIsClose: true });
    socket.answer(1206017);
    expect(log).toEqual([]);
  });

  it('are awaited until the server has answered what was asked ten seconds later, and without end during the state load', () => {
    const socket = loggedIn();
    ask('early');
    ask('early too');
    time.advance(9000);
    socket.answer(1201002);
    ask('late');
    time.advance(20_000);
    socket.answer(1201002);
    time.advance(1000);
    log.length = 0;
    for (let i = 0; i < 2; i++) socket.answer(1206017);
    expect(log).toEqual(['late 0', 'push 1206017 [object Object]']);
    loading.IS_LOADING = true;
    ask('patient');
    time.advance(60_000);
    log.length = 0;
    socket.answer(1206017, { map_type: 5 });
    expect(log).toEqual(['patient 5']);
  });

  it('need both a callback and a receiver', () => {
    const socket = loggedIn();
    CSocket.requestWithProtocol(1106017, note('alone'), null);
    CSocket.requestWithProtocol(1106017, null, {});
    socket.answer(1206017);
    socket.answer(1206017);
    expect(log).toHaveLength(2);
    expect(log.every((line) => line.startsWith('push'))).toBe(true);
  });
});

describe('what cannot be read', () => {
  const frame = (...bytes: number[]): ArrayBuffer => Uint8Array.from(bytes).buffer;
  const enterMap = [0, 0x12, 0x67, 0x01];

  it.each([
    ['text', '{"error":1}'],
    ['a short frame', frame(0, 0, 0, 4, 0)],
    ['a negative length', frame(255, 255, 255, 255, ...enterMap)],
    ['a length without room for the id', frame(0, 0, 0, 3, ...enterMap)],
    ['a huge length', frame(127, 255, 255, 255, ...enterMap, 1)],
    ['a frame cut short', frame(0, 0, 0, 9, ...enterMap, 8, 1)],
    ['an unknown id', frame(0, 0, 0, 4, 0, 0, 0, 9)],
    ['a body of another kind', frame(0, 0, 0, 7, ...enterMap, 8, 255, 255)],
  ])('is dropped with one line and uses up no callback: %s', (_, data) => {
    const lines: string[] = [];
    const before = setReporter((line) => lines.push(line));
    const console = vi.spyOn(globalThis.console, 'log').mockImplementation((line) => void lines.push(line));
    AppConfig.LOG_DEBUG = true;
    const socket = loggedIn();
    const answered = vi.fn();
    CSocket.requestWithProtocol(1106017, answered, {});
    lines.length = 0;
    socket.receive(data);
    AppConfig.LOG_DEBUG = false;
    console.mockRestore();
    setReporter(before);
    expect(lines).toHaveLength(1);
    expect(answered).not.toHaveBeenCalled();
    expect(log).toEqual([]);
    socket.receive(frame(0, 0, 0, 4, ...enterMap, 99));
    expect(answered).toHaveBeenCalledOnce();
  });
});

describe('the end of a connection', () => {
  it('shows one dialog when the server closes it, drops who waits, and gives way to a fresh instance', () => {
    const socket = loggedIn();
    const old = CSocket.getInstance();
    const waiting = vi.fn();
    CSocket.requestWithProtocol(1106017, waiting, {});
    socket.close();
    socket.answer(1206017);
    time.advance(60_000);
    expect(log).toEqual(['disconnect text730007']);
    expect(waiting).not.toHaveBeenCalled();
    expect(CSocket.getInstance()).not.toBe(old);
    expect(CSocket.getInstance().getRspLogin()).toBeNull();
  });

  it('is silent when the client closes', () => {
    const socket = loggedIn();
    CSocket.getInstance().close();
    expect(socket.readyState).toBe(3);
    expect(log).toEqual([]);
  });

  it('is given up before it stands when the player leaves', () => {
    const socket = connect();
    CSocket.getInstance().close();
    expect(socket.readyState).toBe(3);
  });

  it('shows only the reload dialog when the first connect fails', () => {
    connect().fail();
    expect(log).toEqual(['dialog text730007 text730008']);
  });

  it.each([
    [true, false, 2],
    [true, true, 1],
    [false, false, 1],
  ])('that no browser calls an error is mended, too: on iOS %s, with a goodbye %s', (isIos, wasClean, lines) => {
    ios = isIos;
    loggedIn().close(wasClean);
    expect(ScriptedSocket.all).toHaveLength(lines);
  });

  it("is mended in an iPhone's browser, too, of which the hosting page says nothing", () => {
    vi.stubGlobal('navigator', { userAgent: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X)' });
    loggedIn().fail();
    expect([log, ScriptedSocket.all.length]).toEqual([['check 2'], 2]);
  });

  it('is mended silently on iOS, three times in a row', () => {
    ios = true;
    vi.spyOn(Utils, 'refreshMap').mockImplementation(note('map'));
    const socket = loggedIn();
    time.advance(7000);
    socket.fail();
    expect(log).toEqual(['check 2']);
    expect(ScriptedSocket.last.url).toBe('ws://game.host:8001');
    ScriptedSocket.last.logIn();
    expect(log).toEqual(['check 2', 'checked', 'gates', 'state', 'map', 'tick 7']);
    CSocket.tryErrNum = 3;
    ScriptedSocket.last.fail();
    expect(log.at(-1)).toContain('dialog');
  });

  it('is not mended for ever where new lines open and say nothing', () => {
    ios = true;
    loggedIn().fail();
    log.length = 0;
    ScriptedSocket.last.open();
    time.advance(60_000);
    expect(log.slice(-1)).toEqual(['dialog text730007 text730008']);
    expect(ScriptedSocket.all).toHaveLength(2);
  });

  it('is not mended for ever where the server lets the player in and hangs up', () => {
    ios = true;
    loggedIn();
    time.advance(7000);
    for (let line = 0; line < 20 && !log.at(-1)?.includes('disconnect'); line++) {
      ScriptedSocket.last.close(false);
      if (ScriptedSocket.last.readyState === 0) ScriptedSocket.last.logIn();
    }
    expect([ScriptedSocket.all.length, log.at(-1)]).toEqual([4, 'disconnect text730007']);
  });

  it('goes on with the state load that it interrupts', () => {
    ios = true;
    loading.IS_LOADING = true;
    const ApplicationFacade = { sendNotification: note('sent') };
    Object.assign(lumo, { ApplicationFacade, GameCommand: { GAME_LOADING: 'game_loading' } });
    loggedIn().fail();
    ScriptedSocket.last.logIn();
    expect(log).toContain('sent game_loading');
  });

  it('lets the player in although it broke during the login', () => {
    ios = true;
    const entered = vi.fn();
    const socket = connect(entered);
    socket.open();
    socket.fail();
    ScriptedSocket.last.logIn();
    expect(entered).toHaveBeenCalledOnce();
  });
});

describe('a line that ends while nobody looks', () => {
  it.each([
    ['closed, out of sight', ['leave'], 'close', true],
    ['broken, out of sight', ['leave'], 'fail', true],
    ['closed, which the page hears only when it is back', ['leave', 'return', 50], 'close', true],
    ['closed long after that', ['leave', 'return', 61], 'close', false],
    ['broken by the way to another network', ['online', 5], 'fail', true],
    ['closed in an app, which begins anew', ['leave', 'app'], 'close', false],
  ] as const)('%s', (_, before, end, isMended) => {
    const socket = loggedIn();
    const happen = {
      leave: () => CSocket.onLeave(),
      return: () => CSocket.onReturn(),
      online: () => CSocket.onOnline(),
      app: () => (CSocket.tryErrNum = CSocket.TRY_ERR_NUM),
    };
    for (const one of before) {
      if (typeof one === 'string') {
        happen[one]();
        continue;
      }
      socket.answer(1201002);
      time.advance(one * 1000);
    }
    log.length = 0;
    socket[end]();
    if (before.at(-1) === 'leave') CSocket.onReturn();
    expect(log).toEqual([isMended ? 'check 2' : 'disconnect text730007']);
    if (!isMended) return;
    ScriptedSocket.last.logIn();
    expect(log).toContain('state');
  });

  it.each([
    [12, 'state'],
    [70, 'dialog text730007 text730008'],
  ])('is followed by a new one when the player is back, though there is no network for %i seconds', (seconds, end) => {
    const socket = loggedIn();
    CSocket.onLeave();
    socket.close();
    time.advance(3_600_000);
    // Whoever plays on another device meanwhile is not thrown out by this one.
    expect(ScriptedSocket.all).toHaveLength(1);
    CSocket.onReturn();
    for (let second = 0; second < seconds; second++) {
      ScriptedSocket.last.fail();
      time.advance(1000);
    }
    ScriptedSocket.last.logIn();
    expect(log.filter((line) => /state|dialog|disconnect/.test(line))).toEqual([end]);
  });
});

it.each([
  ['a moment', 5, 1],
  ['long', 600, 2],
])('a line that says nothing after its player was away for %s: %i seconds', (_, seconds, lines) => {
  loggedIn();
  CSocket.onLeave();
  time.advance(seconds * 1000);
  CSocket.onReturn();
  time.advance(20_000);
  expect(ScriptedSocket.all).toHaveLength(lines);
});

describe('a line on which nobody says anything', () => {
  const beats = ({ sent }: ScriptedSocket): number => sent.filter(({ id }) => id === 1101002).length;

  it('does not fall quiet for as long as a proxy needs to end it', () => {
    const socket = loggedIn();
    for (let times = 1; times <= 4; times++) {
      time.advance(22_000);
      expect(beats(socket)).toBe(times);
      socket.answer(1201002);
    }
  });

  it('is given up only once somebody waits for an answer', () => {
    const socket = loggedIn();
    const said = vi.spyOn(lumo.MessageTip, 'stay');
    time.advance(300_000);
    expect([beats(socket), said.mock.calls, log.some((line) => line.startsWith('dialog'))]).toEqual([1, [], false]);
    CSocket.requestWithProtocol(1106017, note('answer'), {});
    time.advance(60_000);
    expect([said.mock.calls, log.at(-1)]).toEqual([[['lineSlow'], ['lineSilent']], 'dialog text730007 text730008']);
  });
});

it('does not wait for an attempt that was made without a network', () => {
  const socket = loggedIn();
  CSocket.onLeave();
  socket.close();
  CSocket.onReturn();
  time.advance(20_000);
  expect(ScriptedSocket.all).toHaveLength(2);
  CSocket.onOnline();
  ScriptedSocket.last.logIn();
  expect([ScriptedSocket.all.length, log.includes('state')]).toEqual([3, true]);
});

describe('a game hidden by its host on iOS', () => {
  beforeEach(() => {
    ios = true;
  });

  it('reconnects when it comes back soon, also if the line broke meanwhile', () => {
    const socket = loggedIn();
    CSocket.onWxHide();
    time.advance(10_000);
    socket.close();
    CSocket.onWxShow();
    expect([log, ScriptedSocket.all.length]).toEqual([['check 2'], 2]);
  });

  it('starts anew when it comes back late', () => {
    loggedIn();
    CSocket.onWxHide();
    time.advance(45_000);
    log.length = 0;
    CSocket.onWxShow();
    expect(log).toEqual(['reload']);
    expect(CSocket.getInstance().isConnected()).toBe(false);
  });

  it('does not wait on a dead line when that breaks during the state load', () => {
    const socket = loggedIn();
    loading.IS_LOADING = true;
    CSocket.onWxHide();
    time.advance(45_000);
    log.length = 0;
    socket.close();
    CSocket.onWxShow();
    expect(log).toEqual(['check 2']);
  });

  it('hears of a connection that failed meanwhile', () => {
    const socket = connect();
    CSocket.onWxHide();
    socket.fail();
    expect(log).toEqual(['dialog text730007 text730008']);
  });

  it('is not told of a return by who shows it without having hidden it', () => {
    const socket = loggedIn();
    CSocket.onWxShow();
    socket.close();
    expect(log).toEqual(['disconnect text730007']);
  });

  it('leaves a game alone that was not connected', () => {
    CSocket.onWxHide();
    CSocket.onWxShow();
    expect(log).toEqual([]);
  });
});

describe('JSON bodies', () => {
  it('carry the id and only what was set, and arrive as the same records', () => {
    const socket = loggedIn();
    AppConfig.IsProto = false;
    const answered = vi.fn();
    CSocket.requestWithProtocol(1101002, answered, {});
    const { body } = socket.sent.at(-1)!;
    expect(new TextDecoder().decode(body)).toBe('{"protocol":1101002}');
    socket.receive(encodeFrame(1201002, new TextEncoder().encode('{"server_time":"1800000000001"}')));
    expect(answered.mock.calls[0][0]).toEqual({ server_time: 1_800_000_000_001 });
  });
});

it('frames count bytes from behind the length field', () => {
  expect([...encodeFrame(1101002, new Uint8Array())]).toEqual([0, 0, 0, 4, 0, 0x10, 0xcc, 0xca]);
  expect([...encodeFrame(1, new Uint8Array(10))].slice(0, 4)).toEqual([0, 0, 0, 14]);
});
