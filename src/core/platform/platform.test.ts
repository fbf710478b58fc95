import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Outage, stillLoader } from '../../engine/resource/Loader.ts';
import { Resources, resources } from '../../engine/resource/Resources.ts';
import { lumo } from '../../lumo.ts';
import { AppConfig } from './AppConfig.ts';
import { isWebLink, updateLink } from './links.ts';
import { NativeHelper } from './NativeHelper.ts';
import { addressOf, fetchArchivesAhead } from './published.ts';
import { queryValue } from './query.ts';
import type { Shell } from './shell.ts';
import { SourceUtils } from './SourceUtils.ts';

const page = globalThis as { lumoShell?: Shell };
const settings = { ...AppConfig };
const state = { ...NativeHelper };
const calls: string[][] = [];
const requests: { url: string; query: string; reply: (answer: unknown) => void }[] = [];
const root = Object.fromEntries(
  ['onLoginSuccess', 'reloadGame', 'onGetConfig', 'showLoginView', 'setLoadTip', 'showProgress', 'hideProgress'].map(
    (name) => [name, vi.fn()],
  ),
);
const dialogs: { text: string; press: () => void }[] = [];
let openId = '';
let report: Record<string, (text: string) => void> = {};

function startShell(os = 'Android'): void {
  page.lumoShell = {
    os,
    call: (name, text) => void calls.push([name, text]),
    on: (name, listener) => void (report[name] = listener),
  };
  NativeHelper.initListener();
}

beforeEach(() => {
  vi.useFakeTimers();
  calls.length = requests.length = dialogs.length = 0;
  report = {};
  openId = '';
  Object.assign(lumo, {
    NativeHelper,
    SourceUtils,
    ApplicationMediator: { app: () => ({ root }) },
    AppFacade: { sendNotification: vi.fn() },
    Client: { Is_First: true },
    HttpClient: {
      getByUrl: (url: string, callback: (answer: unknown) => void, target: unknown, query: string) =>
        void requests.push({ url, query, reply: (answer) => callback.call(target, answer) }),
    },
    Language: { getLanguage: String },
    LoadControl: { IS_LOADING: true },
    LocalData: {
      getOpenId: () => openId,
      setOpenId: (id: string) => (openId = id),
      getFOpenId: () => '',
      setFOpenId: vi.fn(),
    },
    MessageTip: { AddMessageInfo2Tag: vi.fn(), AddMessageError2Tag: vi.fn() },
    PushNotify: { showDisconnect: vi.fn() },
    RoleData: { RoleID: 5, Nick: '晨光', CompanyLevel: 3, isCacheLogin: false },
    Sound: { stop: vi.fn() },
    UpManager: {
      closeAll: vi.fn(),
      hideTagTips: vi.fn(),
      tell: (text: string, press: () => void) => void dialogs.push({ text, press }),
    },
    Utils: { getServerTime: () => 1000, callLater: (later: () => void) => later() },
  });
});

afterEach(() => {
  vi.useRealTimers();
  delete page.lumoShell;
  Object.assign(AppConfig, settings, { Server: { ...settings.Server, id: 0, is_update: false } });
  Object.assign(NativeHelper, state);
  for (const fake of Object.values(root)) fake.mockReset();
});

test.each([
  ['a&b=c#d', 'a%26b%3Dc%23d'],
  ['already%20escaped, 100%', 'already%20escaped%2C%20100%25'],
  ['晨光\ud800', '%E6%99%A8%E5%85%89%EF%BF%BD'],
  [undefined, ''],
])('the query value %j cannot add or cut a parameter', (value, escaped) => {
  expect(queryValue(value)).toBe(escaped);
});

test('only harmless addresses are opened', () => {
  const addresses = [
    'https://a.example/x',
    'http://127.0.0.1:1/',
    'http://a.example/',
    'itms-apps://x',
    'javascript:1',
    'data:,x',
    '',
    null,
  ];
  expect(addresses.map((address) => isWebLink(address))).toEqual([true, true, true, false, false, false, false, false]);
  // What is installed may not be exchanged on the way.
  const updates = ['https://a.example/x', 'http://127.0.0.1:1/', 'https://a.example/', 'itms-apps://x'];
  expect(addresses.map((address) => updateLink(address))).toEqual([...updates, null, null, null, null]);
});

test('the account login sends the open id without its platform, once', () => {
  openId = 'temp.temp.a&b';
  AppConfig.HTTP_QUERY = '&x=1';
  SourceUtils.loginGame(() => {});
  expect(requests[0].query).toBe('action=user.login&ver=20170113&open_id=temp.a%26b&platform=temp&x=1');
  AppConfig.PLATFORM = 'wx';
  openId = 'wx.wxminiios.u1';
  SourceUtils.loginWxGame(() => {});
  expect(requests[1].query).toBe('action=user.login&ver=20170113&open_id=u1&platform=wx&x=1&os=other');
});

test('a combined platform has a login, a list and an address of its own', () => {
  startShell();
  Object.assign(AppConfig, {
    PLATFORM: 'carrowapk',
    isCompose: true,
    COMPOSE_SERVER_CONFIG: 'https://all/',
    SERVER_CONFIG: 'https://own/',
  });
  SourceUtils.loginGame(() => {});
  expect(requests[0]).toMatchObject({
    url: 'https://all/',
    query: expect.stringMatching(/^action=mplogin.login&mplist=mplatform\|apk-hf&ver=/),
  });
  expect(SourceUtils.getServerConfig()).toBe('https://own/');
  SourceUtils.IsNewPlatform = true;
  expect(SourceUtils.getServerConfig()).toBe('https://all/');
  SourceUtils.IsNewPlatform = false;
});

test('new content is announced only where the app can take it', () => {
  AppConfig.Back_Version = '2.0';
  expect(SourceUtils.checkContentUpdate()).toBe(false);
  startShell();
  AppConfig.PLATFORM = 'orvant';
  AppConfig.Server.is_update = 1001;
  expect(SourceUtils.checkContentUpdate()).toBe(false);
  AppConfig.Server.is_update = 1000;
  expect(SourceUtils.checkContentUpdate()).toBe(true);
  dialogs[0].press();
  expect(calls).toContainEqual(['quitGame', 'aaa']);
  AppConfig.Back_Version = AppConfig.Packaged_Version;
  expect(SourceUtils.checkContentUpdate()).toBe(false);
});

test('the forced update comes back after each press and opens no odd address', () => {
  startShell();
  SourceUtils.verUpdate('javascript:alert(1)');
  dialogs[0].press();
  SourceUtils.verUpdate('https://store.example/app');
  dialogs[2].press();
  expect(dialogs).toHaveLength(4);
  expect(calls.filter(([name]) => name === 'versionUpdate')).toEqual([['versionUpdate', 'https://store.example/app']]);
});

test('pages open in the app as they do in a browser', () => {
  startShell();
  AppConfig.os = 'android';
  for (const url of ['http://a.example/', 'market://x', 'javascript:1']) SourceUtils.openURL(url);
  expect(calls.map(([, address]) => address)).toEqual(['http://a.example/', 'market://x']);
});

test('an archive arrives as its entries, anew each time; what is none counts as a failed load', async () => {
  const zip = zipSync({ 'b.txt': strToU8('二'), '1.txt': strToU8('one') });
  const answers = [zip, zip, 'no archive'];
  resources.useLoader(stillLoader(() => answers.shift()!));
  const failed: string[] = [];
  resources.on(Resources.ITEM_ERROR, ({ url }) => failed.push(url), failed);
  const texts: string[] = [];
  const url = 'http://p/?action=game.h5Download&file=h5-config&sid=1';
  while (answers.length > 0) {
    SourceUtils.getZipResByUrl(url, (archive) => {
      for (const [name, entry] of archive) texts.push(`${name} ${entry.text()}`);
    });
    await vi.advanceTimersByTimeAsync(0);
  }
  expect(texts).toEqual(['b.txt 二', '1.txt one', 'b.txt 二', '1.txt one']);
  expect(failed).toEqual([url]);
});

const archiveSaying = (text: string): Uint8Array => zipSync({ 'a.txt': strToU8(text) });

const never = new Promise<never>(() => {});

test.each<[string, answers: (Uint8Array | string | Promise<never>)[], text: string, before?: number, after?: number]>([
  ['is not asked for again', [archiveSaying('early')], 'early'],
  ['is not asked for again when the others took a minute', [archiveSaying('early')], 'early', 0, 60_000],
  ['is asked for again when it may have changed', ['early', 'new'].map(archiveSaying), 'new', 60_000],
  ['is asked for again when something else came', ['log in to this network', archiveSaying('new')], 'new'],
  ['is asked for again when the server failed', ['', archiveSaying('new')], 'new'],
  ['is asked for again when it hangs', [never, archiveSaying('new')], 'new'],
])('an archive that was fetched ahead %s', async (_, answers, text, beforeLogin = 0, untilItsTurn = 0) => {
  resources.useLoader(stillLoader(() => answers.shift() || Promise.reject(new Outage('the server answered 500'))));
  const failed = vi.fn();
  resources.on(Resources.ITEM_ERROR, failed);
  for (const pause of [beforeLogin, untilItsTurn]) {
    fetchArchivesAhead(['h5-config']);
    await vi.advanceTimersByTimeAsync(pause);
  }
  const taken: string[] = [];
  SourceUtils.getZipResByUrl(addressOf('h5-config'), (archive) => taken.push(archive.get('a.txt')!.text()));
  await vi.advanceTimersByTimeAsync(10_000);
  expect([taken, answers, failed.mock.calls]).toEqual([[text], [], []]);
});

test('an archive whose server takes its time is there no later because it was asked for again', async () => {
  const late = async (): Promise<Uint8Array> => {
    await new Promise((done) => setTimeout(done, 12_000));
    return archiveSaying('');
  };
  resources.useLoader(stillLoader(late));
  fetchArchivesAhead(['h5-config']);
  const done = vi.fn();
  SourceUtils.getZipResByUrl(addressOf('h5-config'), done);
  await vi.advanceTimersByTimeAsync(12_000);
  expect(done).toHaveBeenCalledOnce();
});

test.each<[string, pressed: number, pieces: number[]]>([
  ['the server takes its time', 1000, [9000]],
  ['the line pauses', 1000, [500, 1500, 2500, 12_000]],
  ['the line is slow', 70_000, Array.from({ length: 16 }, (_, n) => n * 9000)],
])('archives that are on their way are not asked for again because %s', async (_, pressed, pieces) => {
  const asked: string[] = [];
  const bytes = async (url: string, arriving = (): void => {}): Promise<ArrayBuffer> => {
    asked.push(url);
    for (const at of pieces) setTimeout(arriving, at);
    await new Promise((done) => setTimeout(done, pieces.at(-1)));
    return new Uint8Array(archiveSaying('')).buffer;
  };
  resources.useLoader({ ...stillLoader(() => ''), bytes });
  const archives = ['h5-config', 'h5-LanguageCn'];
  fetchArchivesAhead(archives);
  await vi.advanceTimersByTimeAsync(pressed);
  fetchArchivesAhead(archives);
  const [tables, texts] = archives.map(addressOf);
  const done = vi.fn();
  SourceUtils.getZipResByUrl(tables, () => SourceUtils.getZipResByUrl(texts, done));
  await vi.advanceTimersByTimeAsync(150_000);
  expect(done).toHaveBeenCalledOnce();
  expect(asked).toEqual([tables, texts]);
});

test('a login report fills the settings and forwards the rest', () => {
  startShell();
  report.onLoginSuccess(
    '{"uid":"u&1","channel":445,"os":"android","IS_SWITCH":true,"token":"t#2","platform":"orvant","VERSION":"209901010000"}',
  );
  expect(openId).toBe('u&1');
  expect({ ...AppConfig }).toMatchObject({
    channel: '353',
    IS_SWITCH: false,
    PLATFORM: 'orvant',
    os: 'android',
    IsProto: true,
  });
  expect(AppConfig.HTTP_QUERY).toBe('&uid=u%261&channel=353&os=android&token=t%232');
  expect(root.onLoginSuccess).toHaveBeenCalledOnce();
});

test('a login waits for the address of its platform server, but not for ever', () => {
  startShell();
  AppConfig.SERVER_CONFIG = 'https://old/';
  const login = '{"uid":"u","isServerDomain":true}';
  report.onGetConfig('{"platform":"orvant","serverDomain":"https://look.example/"}');
  report.onLoginSuccess(login);
  expect(root.onLoginSuccess).not.toHaveBeenCalled();
  requests[0].reply({ host: 'https://new.example', status: 1 });
  expect(AppConfig.SERVER_CONFIG).toBe('https://new.example/');
  expect(root.onLoginSuccess).toHaveBeenCalledOnce();
  vi.runAllTimers();
  expect(root.onLoginSuccess).toHaveBeenCalledOnce();

  NativeHelper.IsGetserverDomain = false;
  report.onLoginSuccess(login);
  vi.runAllTimers();
  expect(root.onLoginSuccess).toHaveBeenCalledTimes(2);
  requests[0].reply({ host: 'javascript:alert(1)' });
  expect(AppConfig.SERVER_CONFIG).toBe('https://new.example/');
  expect(AppConfig.NO_ComposePlatform).toBe(true);
});

test('reports that cannot be read change nothing, and secrets stay out of the log', () => {
  startShell();
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  AppConfig.LOG_DEBUG = true;
  for (const text of ['{"platform":"x"', '"x"', 'null', '[]']) report.onGetConfig(text);
  expect(AppConfig.PLATFORM).toBe('temp');
  report.onLoginSuccess('{"uid":"uid-7","token":"token-7","os":"ios"}');
  report.onPayResult('{"receipt":"receipt-7"}');
  NativeHelper.authRealName('name-7', '7');
  NativeHelper.pay({ goodsId: 1, sign: 'sign-7' });
  const said = JSON.stringify(log.mock.calls);
  log.mockRestore();
  expect(said).toContain('ios');
  expect(said).not.toMatch(/-7/);
});

test('an order is completed and sent with the goods id of the channel', () => {
  startShell();
  Object.assign(AppConfig, { PLATFORM: 'quickhunfu', channel: 29 });
  Object.assign(AppConfig.Server, { id: 8, name: '金港城' });
  NativeHelper.initEvent();
  for (const channel of [29, '353', 7]) {
    AppConfig.channel = channel;
    AppConfig.Pay?.({ goodsId: 260 });
  }
  const orders = calls.filter(([name]) => name === 'payment').map(([, order]) => JSON.parse(order));
  expect(orders.map((order) => order.goodsId)).toEqual([116032, 21, 260]);
  expect(orders[0]).toMatchObject({ serverId: 8, serverName: '金港城', roleName: '晨光', roleLevel: 3, roleId: 5 });
});

test('the map tables fit together', () => {
  const maps = [
    [AppConfig.TOWN_TILECOORDINATE, AppConfig.TOWN_VERTICES, 50, 16],
    [AppConfig.CITY_TILECOORDINATE, AppConfig.CITY_VERTICES, 119, 45],
    [AppConfig.ISLAND_TILECOORDINATE, AppConfig.ISLAND_VERTICES, 100, 50],
  ] as const;
  for (const [points, vertices, count, groups] of maps) {
    expect([points.length, vertices.length]).toEqual([count, count]);
    expect(new Set(vertices.map(([, , group]) => group)).size).toBe(groups);
    expect(points.flat().every(Number.isFinite)).toBe(true);
  }
  expect([AppConfig.CITY_TILECOORDINATE[65], AppConfig.CITY_VERTICES[65]]).toEqual([
    [4838, 294],
    [2, 7, 1, 0],
  ]);
  expect([AppConfig.TOWN_TILECOORDINATE[49], AppConfig.TOWN_VERTICES[49]]).toEqual([
    [2970, 910],
    [0, 8, 6, 0],
  ]);
  expect([AppConfig.DreamIsland_Decoration.length, AppConfig.City_Decoration.length]).toEqual([45, 195]);
  expect(AppConfig.IslandMapObj['0_0'].hotel).toEqual([964, 428]);
});
