/*
 * Checks the texts and random names of `Language`, what `LocalData` keeps on the device, and the
 * switches of `SettingData`. A map stands in for `localStorage`, and downloads wait in a list
 * until a test lets them arrive. Both are emptied before a test, but the words held by the
 * `Language` instance are not, so tests use keys of their own or count on words laid down earlier.
 * The settings tests add a fake sound object that records the calls made to it.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { stillLoader } from '../engine/resource/Loader.ts';
import { resources } from '../engine/resource/Resources.ts';
import { lumo } from '../lumo.ts';
import { answerRequest } from '../net/endings.ts';
import { Language } from './Language.ts';
import { LocalData } from './LocalData.ts';
import { AppConfig } from './platform/AppConfig.ts';
import type { Archive } from './platform/archive.ts';
import { SettingData } from './SettingData.ts';

/**
 * Tests also write here directly, to play a device that already holds a value.
 */
const stored = new Map<string, string>();
/** Downloads that have been asked for, by their file. */
let downloads: { file: string; arrive: (...tables: unknown[]) => void }[];

beforeEach(() => {
  stored.clear();
  vi.stubGlobal('localStorage', {
    // Null for a missing key, as the browser's storage answers.
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, value),
    removeItem: (key: string) => void stored.delete(key),
  });
  downloads = [];
  AppConfig.OPEN_ID = '';
  // Server 15, and role 7 below, turn up again in the storage keys that the tests expect.
  AppConfig.Server.id = 15;
  Object.assign(lumo, {
    RoleData: { RoleID: 7 },
    SourceUtils: {
      // Counts while no `LanguageType` is stored; tests store '3' to get English.
      defaultLanguageType: () => 1,
      getServerConfig: () => 'https://platform.test/',
      getZipResByUrl: (url: string, callback: (archive: Archive) => void) => {
        const file = `${new URL(url).searchParams.get('file')}`;
        // Entries are called `0.txt`, `1.txt` and so on, so nothing can be told from a file's
        // name. A string is passed on raw, for damaged archives.
        const arrive = (...tables: unknown[]): void => {
          const entry = (table: unknown) => ({
            text: () => (typeof table === 'string' ? table : JSON.stringify(table)),
          });
          callback(new Map(tables.map((table, n) => [`${n}.txt`, entry(table)])));
        };
        downloads.push({ file, arrive });
      },
    },
  });
});

/**
 * The name does not decide whether texts are taken: a later test delivers this same `LanguageCn`
 * as the English download, and its word is read.
 */
const texts = (...data: unknown[]) => ({ name: 'LanguageCn', data });

describe('texts', () => {
  test('the built-in ones stand first, and archives are laid over them', () => {
    vi.spyOn(resources, 'text').mockReturnValue(
      JSON.stringify(texts(['tip', '提示'], [741402, 'level %d'], ['no', ''])),
    );
    Language.getInstance().loadLocalLan();
    const done = vi.fn();
    Language.getInstance().loadConfig(done);
    expect(downloads.map(({ file }) => file)).toEqual(['h5-LanguageCn', 'h5-RandomName']);
    // Names arrive before texts here. The login must wait for both, in whichever order they come,
    // so `done` is still untouched after this one.
    downloads[1].arrive({
      name: 'RandomNameCn',
      data: [
        [12, 3, 'Li'],
        [12, 3, 'second'],
        [1, 3, 'Wang'],
      ],
    });
    expect(done).not.toHaveBeenCalled();
    downloads[0].arrive(texts(['tip', 'Hint']), texts(['tip', 'only the first entry is read']));
    expect(done).toHaveBeenCalledTimes(1);
    // 'level %d' was built in and is missing from the archive; it survives because the archive is
    // laid over the old texts instead of replacing them.
    expect([Language.getLanguage('tip'), Language.getLanguageNum(741402)]).toEqual(['Hint', 'level %d']);
    // Of two names with the same type and id the first stands, where a config table would keep the
    // last.
    expect(Language.getInstance().getRandomNameWithTypeNameId(12, 3)).toBe('Li');
    expect(Language.getInstance().getRandomNameWithTypeNameId(12, 4)).toBe('');
  });

  test.each(['before', 'after'])(
    "our screens' words lie below the platform's texts when they come %s them",
    async (when) => {
      vi.spyOn(resources, 'loadGroup').mockResolvedValue(true);
      // The key carries the case's name because texts outlive a test: with one shared key the
      // second case would find 'theirs' left over from the first.
      vi.spyOn(resources, 'text').mockReturnValue(JSON.stringify(texts(['ours', '词'], [`named ${when}`, 'ours'])));
      if (when === 'before') await Language.getInstance().loadWords();
      Language.getInstance().loadConfig(() => {});
      downloads[0].arrive(texts([`named ${when}`, 'theirs']));
      if (when === 'after') await Language.getInstance().loadWords();
      // A word that the platform lacks is still read from ours; where both have one, the
      // platform's wins regardless of which came last.
      expect([Language.getLanguage('ours'), Language.getLanguage(`named ${when}`)]).toEqual(['词', 'theirs']);
    },
  );

  test("our screens' words that arrive cut are not there, and come anew past kept copies", async () => {
    // The spies on `loadGroup` and `text` from the tests above would otherwise answer in place of
    // the loader set up below.
    vi.restoreAllMocks();
    const whole = JSON.stringify(texts(['cut', '词']));
    const asked: unknown[] = [];
    const text = async (_: string, anew = false): Promise<string> => {
      asked.push(anew);
      // Cutting three characters leaves JSON that cannot be parsed, like a broken transfer; a
      // request made anew gets the whole text.
      return anew ? whole : whole.slice(0, -3);
    };
    resources.addList({ groups: { WordsCn: ['WordsCn_txt'] }, resources: { WordsCn_txt: { type: 'text', url: 'w' } } });
    resources.useLoader({ ...stillLoader(() => ''), text });
    const language = Language.getInstance();
    expect([await language.loadWords(), Language.getLanguage('cut')]).toEqual([false, '']);
    // `asked` shows one request per attempt: the first may use a kept copy, the second must go
    // past it, or the same cut text would come back.
    expect([await language.loadWords(), Language.getLanguage('cut'), asked]).toEqual([true, '词', [false, true]]);
  });

  test('names follow the texts on show, and a name that English lacks is Chinese', () => {
    const language = Language.getInstance();
    const name = (id: number): string => language.getRandomNameWithTypeNameId(1, id);
    const names = [
      { name: 'RandomNameCn', data: [...[1, 2].map((id) => [1, id, `名${id}`])] },
      { name: 'RandomNameEn', data: [[1, 1, 'Cleo']] },
    ];
    language.loadConfig(() => {});
    downloads[1].arrive(...names);
    // Storing the choice changes nothing yet: the next line still expects Chinese, and the
    // language turns with the `loadConfig` after it.
    stored.set('LanguageType', '3');
    expect([name(1), Language.isEnglish()]).toEqual(['名1', false]);
    language.loadConfig(() => {});
    // The second load's downloads have not arrived, so both names come from the first archive: its
    // Chinese and English tables are kept side by side. Id 2 has no English row and falls back.
    expect([name(1), name(2), Language.isEnglish()]).toEqual(['Cleo', '名2', true]);
  });

  // 'no' was delivered with an empty text in the first test and counts as missing; 'constructor'
  // must not be found on a prototype.
  test.each(['missing', 'constructor', 'no'])('"%s" has no text', (key) => {
    expect([Language.getLanguage(key), Language.IsExist(key)]).toEqual(['', undefined]);
    // `getLanguage` gives an empty string for such a key, the formatting call this visible marker.
    expect(Language.getInstance().getLanguageFormat(key, 1)).toBe('##Not Exist##');
  });

  test('a download of an earlier login neither counts nor overwrites', () => {
    const [earlier, later] = [vi.fn(), vi.fn()];
    Language.getInstance().loadConfig(earlier);
    stored.set('LanguageType', '3');
    Language.getInstance().loadConfig(later);
    // A login asks for texts first and names second, so two logins leave four downloads in this
    // order.
    const [oldTexts, oldNames, newTexts, newNames] = downloads;
    expect(newTexts.file).toBe('h5-LanguageEn');
    newTexts.arrive(texts(['word', 'new']));
    oldTexts.arrive(texts(['word', 'old']));
    oldNames.arrive();
    // Three downloads have arrived, but two belong to the earlier login. Counting any two arrivals
    // would have ended the later login too soon.
    expect(later).not.toHaveBeenCalled();
    newNames.arrive();
    expect([Language.getLanguage('word'), earlier.mock.calls.length, later.mock.calls.length]).toEqual(['new', 0, 1]);
  });

  // The third case begins with a sound row, 'half'. It must not get through either, so the rows
  // have to be checked before the first is written.
  test.each(['no json', '{"name":"x"}', { name: 'x', data: [['word', 'half'], 'of a table'] }, 'null'])(
    'a damaged archive changes nothing, and the login goes on: %j',
    (damaged) => {
      // Writes into the live texts, so there is something that damage could overwrite.
      Language.getInstance().getObject().word = 'whole';
      const done = vi.fn();
      Language.getInstance().loadConfig(done);
      downloads[0].arrive(damaged);
      downloads[1].arrive(damaged);
      expect([Language.getLanguage('word'), done.mock.calls.length]).toEqual(['whole', 1]);
    },
  );
});

describe('what is kept on the device', () => {
  test('keys name server, account and role', () => {
    LocalData.setOpenId('me');
    LocalData.setLastMapVisit(2, 15, 300, 120);
    LocalData.setVersion('1.1');
    LocalData.setLoginTime(99);
    // The order of the parts differs: `version` has the account before the server, the others the
    // server first. Changing a key would lose what devices have already stored under it.
    expect(Object.fromEntries(stored)).toEqual({
      'lumo.openid': 'me',
      'lumo.lastMapVisit.15.me.7': '2.15.300.120',
      'lumo.version.me.15.7': '1.1',
      'lumo.login_time.15.me': '99',
    });
    expect(LocalData.getLastMapVist()).toEqual(['2', '15', '300', '120']);
    stored.set('lumo.lastMapVisit.15.me.7', '2.15.300');
    // Three parts instead of four make the whole visit unusable, and the answer is an empty list
    // rather than a partial one.
    expect(LocalData.getLastMapVist()).toEqual([]);
    AppConfig.OPEN_ID = 'other';
    // `AppConfig.OPEN_ID` goes before the stored 'me', and the login time is looked up under the
    // new account, which has none.
    expect([LocalData.getOpenId(), LocalData.getLoginTime()]).toEqual(['other', null]);
  });

  // Serves twice: as the getter, where merely touching `localStorage` throws, and as a `setItem`
  // that refuses to write.
  const denied = (): never => {
    throw new Error('denied');
  };

  test.each([
    ['missing', () => undefined],
    ['forbidden', denied],
    ['full', () => ({ getItem: () => null, removeItem: () => {}, setItem: denied })],
  ])('storage that is %s loses writes and nothing else', (_, get) => {
    // A getter is needed because the forbidden case fails on access, before any method is called.
    // It must be configurable, or the delete at the end of the test would fail.
    Object.defineProperty(globalThis, 'localStorage', { get, configurable: true });
    LocalData.setData('key', 'value');
    LocalData.removeData('key');
    expect(LocalData.getData('key')).toBe('');
    Reflect.deleteProperty(globalThis, 'localStorage');
  });
});

describe('settings', () => {
  const calls: unknown[][] = [];
  const sound = {
    curMusic: 'Music1' as string | null,
    loaded: false,
    // Looks at `sound.loaded` when called, so a test can flip the flag halfway through.
    isLoad: () => sound.loaded,
    isPlay: (): boolean | undefined => undefined,
    loadSound: (...args: unknown[]) => calls.push(['load', ...args]),
    resume: () => calls.push(['resume']),
    pause: () => calls.push(['pause']),
    stopAllEffect: () => calls.push(['stop effects']),
  };

  // Clears the record of calls, but not what a test has changed in `sound` itself.
  beforeEach(() => {
    calls.length = 0;
    Object.assign(lumo, { Sound: sound });
  });

  // Nothing stored means on; otherwise just the text 'true' does, so '1' is off.
  test.each([
    [undefined, true],
    ['true', true],
    ['false', false],
    ['1', false],
  ])('music stored as %j', (value, isOn) => {
    if (value !== undefined) stored.set('MusicIsPlay', value);
    SettingData.setMusicIsPlay();
    expect(SettingData.MusicIsPlay).toBe(isOn);
    // Reading the stored choice must not touch the sound.
    expect(calls).toEqual([]);
  });

  test('music that was off from the start is loaded when it is switched on', () => {
    SettingData.setMusicIsPlay(false);
    SettingData.setMusicIsPlay(true);
    sound.loaded = true;
    sound.isPlay = () => false;
    SettingData.setMusicIsPlay(true);
    // Switching off pauses. Switching on loads `curMusic` while nothing is loaded, and resumes
    // once it is loaded but not playing.
    expect(calls).toEqual([['pause'], ['load', 'Music1', true], ['resume']]);
    expect(stored.get('MusicIsPlay')).toBe('true');
  });

  test('the switches of the server change with its answer only', () => {
    const role = { isHead: 1, RoleID: 7 };
    const sent: object[] = [];
    Object.assign(lumo, {
      RoleData: role,
      ConfigProto: { GReqUseHeadSwitch: 1102026 },
      ProtoBuilder: { newClazz: (protocol: number) => ({ protocol }) },
      Utils: { getServerTime: () => 0, getCurDayTime: () => 0 },
      CSocket: { requestWithCallback: (message: object) => void sent.push(message) },
    });
    SettingData.setHeadSwitch();
    // The request asks for 0 while the role still has 1: the local value waits for the server, so
    // a lost request leaves no wrong state.
    expect([sent, role.isHead]).toEqual([[{ protocol: 1102026, switch: 0 }], 1]);
    // The answer comes under its own number, 1202026 for the request 1102026.
    answerRequest(1202026, { switch: 0 });
    expect(role.isHead).toBe(0);
  });

  test('friends are told of pushes unless the server already knows', () => {
    const told: number[] = [];
    Object.assign(lumo, { SocialFriendsModule: { SetFriendSetting: (value: number) => told.push(value) } });
    SettingData.setFriendPushState(true, true);
    SettingData.setFriendPushState(false);
    // The second argument of the first call keeps it from being sent on. The second call is
    // reported, with off sent as 2, not as 0 or false.
    expect([told, SettingData.FriendPushState]).toEqual([[2], false]);
  });
});
