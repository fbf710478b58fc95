import { beforeEach, describe, expect, it, vi } from 'vitest';
import { Language } from '../core/Language.ts';
import { AppConfig } from '../core/platform/AppConfig.ts';
import { Utils } from '../core/Utils.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import { ConfigProto } from './ConfigProto.ts';
import { PushNotify } from './PushNotify.ts';
import { activityPushes } from './pushes/activityPushes.ts';
import { contestPushes } from './pushes/contestPushes.ts';
import { playerPushes } from './pushes/playerPushes.ts';

let log: string[];
let time: ManualTime;
/**
 * The auction test plays on `RoleID` 7. Money pushes write into this one object and `beforeEach`
 * does not reset it, so amounts carry over from test to test.
 */
const role = { RoleID: 7, Gold: 0, Cash: 0 };
/**
 * Error 18034 with a message joins two of these: 'harbour' goes into 'no %s' and gives "no
 * harbour". A key that is not listed reads as the key in angle brackets, such as `<11019>`.
 */
const texts: Record<string, string> = { 10001: '%s', 312214: 'no %s', 312112: 'harbour' };

/** A class of which every operation is noted and every other member is its own name. */
function spy(name: string, members: object = {}): object {
  return new Proxy(members, {
    get: (known, key) => {
      // Given members win over noted ones. Symbols get their real value, or language features that
      // look one up would receive a logging function.
      if (key in known || typeof key !== 'string') return Reflect.get(known, key);
      // Arguments that are undefined are dropped, so `AddListProp([item], callback)` without a
      // callback leaves the same line as a call with the list alone.
      return (...args: unknown[]) =>
        void log.push([`${name}.${key}`, ...args.filter((arg) => arg !== undefined).map(show)].join(' '));
    },
  });
}

const show = (value: unknown): string =>
  typeof value === 'function' ? 'fn' : typeof value === 'object' ? JSON.stringify(value) : String(value);

/** The notification names of a command. */
const names = new Proxy({}, { get: (_, key) => key });

const press: ((yes: boolean) => void)[] = [];

beforeEach(() => {
  log = [];
  press.length = 0;
  time = ManualTime.install();
  AppConfig.PLATFORM = 'carrow';
  // The holds are static and outlive a test: the one about a second feature ends with the hold on
  // and item 2 still waiting.
  PushNotify.clear();
  // Serves `dialog` and `lastWord` alike, so the farewell of `showDisconnect` is also logged as
  // "dialog".
  const ask = (text: string, done: (yes: boolean) => void): void => {
    log.push(`dialog ${text}`);
    press.push(done);
  };
  vi.spyOn(Language, 'getLanguage').mockImplementation((key) => texts[key] ?? `<${key}>`);
  const toast = (kind: string) => (text: unknown) => void log.push(`${kind} ${String(text)}`);
  // Assigning afresh undoes what a test replaced among these keys; a key that only a test adds,
  // such as `AuctionData`, is not taken away here. `Utils` is a new object on top of the real one,
  // so overrides stay off the original.
  Object.assign(lumo, {
    Utils: Object.assign(Object.create(Utils), { jumpArea: (map: number) => void log.push(`jump ${map}`) }),
    AppConfig,
    SceneData: { IsChanging: false },
    PushNotify,
    Language,
    MessageTip: {
      AddMessageInfo: toast('info'),
      AddMessageInfo2Tag: toast('info'),
      AddMessageError: toast('error'),
      AddMessageError2Tag: toast('error'),
    },
    ApplicationFacade: { sendNotification: (name: string) => void log.push(`notify ${name}`) },
    ApplicationMediator: { app: () => ({ root: spy('Client', { isLogout: () => log.push('Client.isLogout') }) }) },
    UpManager: spy('UpManager', {
      dialog: ask,
      lastWord: ask,
    }),
    GameMain: { onRefusal() {} },
    CSocket: { getInstance: () => spy('CSocket') },
    RoleData: role,
    BagData: spy('BagData'),
    SecretaryModule: { secretary_receive_item: false },
    TradeData: { map_state: 1 },
    EffectManager: spy('EffectManager'),
    EffectsNotify: { getInstance: () => spy('EffectsNotify') },
    TimerQueue: spy('TimerQueue'),
    TaskGuide: spy('TaskGuide'),
    H5SDKConfig: {},
    HeadhuntingModule: spy('HeadhuntingModule', { poach_staff_info: null, panel_type: 2 }),
    IEffectType: names,
    MenuCommand: names,
    FinanceCenterCommand: names,
    AuctionCommand: names,
    ActivityCommand: names,
  });
});

describe('the table', () => {
  it('holds every push once', () => {
    // `PushNotify` spreads the three tables into one object, where a repeated id would silently
    // replace the earlier handler. The list counts a repeated id twice and the set once, so equal
    // sizes prove that there is none. A new push raises both numbers.
    const tables = [playerPushes, activityPushes, contestPushes].flatMap(Object.keys);
    expect(tables).toHaveLength(167);
    expect(new Set(tables).size).toBe(167);
  });

  it('leaves what it does not know to the effects', () => {
    PushNotify.nofify(1235002, { a: 1 });
    expect(log).toEqual(['EffectsNotify.nofify 1235002 {"a":1}']);
  });
});

describe('held back gains', () => {
  const money = (cash: number, error: number | null = null): void =>
    PushNotify.nofify(ConfigProto.PRO_RES_MONEYINFO, { gold: 1, cash, silver: 3, binding_gold: 4, error });
  const item = (item_id: number): void => PushNotify.nofify(ConfigProto.GResAddItems, { list: [{ item_id }] });
  const added = (id: number): string => `BagData.AddListProp [{"item_id":${id}}]`;

  it('count the money at once and show it later', () => {
    PushNotify.stopPlayCoin();
    money(500);
    expect([role.Cash, log]).toEqual([500, []]);
    // An answer with an error changes no amount, and the final log shows that it leaves no line
    // either.
    money(900, 11005);
    expect(role.Cash).toBe(500);
    PushNotify.startPlayCoin();
    expect(log).toEqual(['notify UPDATEINFO']);
  });

  it('release items one by one or all together', () => {
    PushNotify.stopPlayItem();
    for (const id of [1, 2, 3, 4]) item(id);
    // Takes 1 from the front, and the next call takes 4 from the back. Both also end the hold, but
    // 2 and 3 stay in the list until `startPlayItem` hands them over in one call.
    PushNotify.playOneItem();
    PushNotify.playLastOneItem();
    expect(log).toEqual([added(1), added(4)]);
    log.length = 0;
    PushNotify.startPlayItem();
    // The list is empty by now, so nothing may reach the bag.
    PushNotify.playOneItem();
    expect(log).toEqual(['BagData.AddListProp [{"item_id":2},{"item_id":3}]']);
  });

  it('lose nothing when a second feature holds them back', () => {
    PushNotify.stopPlayItem();
    item(1);
    // The second stop first releases what the first one held, hence item 1 is in the bag before
    // item 2 begins to wait.
    PushNotify.stopPlayItem();
    expect(log).toEqual([added(1)]);
    item(2);
    expect(PushNotify.receiverItemList).toEqual([{ item_id: 2 }]);
  });
});

describe('an error answer', () => {
  const fail = (error: number, msg: string | null = null): void =>
    PushNotify.nofify(ConfigProto.PRO_RES_ERROR, { error, msg });

  it('that the login is too old ends a session that waits for a new line', () => {
    // The default `CSocket` has no `isMending`, which is why the row for 11035 below expects the
    // logout without a close.
    Object.assign(lumo, { CSocket: { isMending: true, getInstance: () => spy('CSocket') } });
    fail(11035);
    expect(log).toEqual(['CSocket.close', 'Client.isLogout']);
  });

  // The last column is the whole log in order, so an empty list demands silence. Error 10001 puts
  // its message into '%s' and falls back to another text without one. The rows are built before
  // `beforeEach` runs, so they can use imports such as `AppConfig` but nothing that is set up
  // there.
  it.each<[number, string | null, string[]]>([
    [12345, null, ['error 12345']],
    [10001, 'bank', ['error bank']],
    [10001, null, ['error <refused.unknown>']],
    [18034, 'a1b2', ['error no harbour']],
    [18034, null, ['error <18034>']],
    [23011, null, ['error 23011']],
    [42002, null, ['error 42002', 'info 732096']],
    [17007, null, ['error 17007', 'UpManager.close false']],
    [35001, null, []],
    [16041, null, ['UpManager.close', 'info 16041']],
    [58008, null, [`jump ${AppConfig.MAP_SCALE_ISLAND}`]],
    [19001, null, ['notify LUXURY_AUCTION_WAITTING']],
    [44002, null, ['notify ChristmasWater_Refresh', 'info 710784']],
    [11035, null, ['Client.isLogout']],
  ])('%i with "%s" leads to %j', (error, msg, expected) => {
    fail(error, msg);
    expect(log).toEqual(expected);
  });

  it('forgets the poached staff member before the toast', () => {
    // The name "Hunt" tells this spy from the default one. The expected line carries `panel_type`
    // 2 and `staff_id` 9, so the id must be read before the staff member is dropped.
    Object.assign(lumo, {
      HeadhuntingModule: spy('Hunt', { poach_staff_info: { staff_id: 9 }, panel_type: 2 }),
    });
    fail(15008);
    expect(log).toEqual(['Hunt.RemoveStaffInWnd 2 9', 'error 15008']);
  });

  it('acts on a dialog only when the player agrees', () => {
    fail(14012);
    press[0](false);
    expect(log).toEqual(['dialog <402294>']);
    press[0](true);
    expect(log.at(-1)).toBe('notify FINANCE_CENTER');
  });

  it('tells of a busy arena after the effect', () => {
    fail(18073);
    // The effect comes at once and the toast after 2000 ms: at 1999 the log must still hold one
    // line.
    time.advance(1999);
    expect(log).toEqual(['EffectManager.startupEffect ClanAreanSearch']);
    time.advance(1);
    expect(log.at(-1)).toBe('info 322581');
  });
});

describe('a kick', () => {
  it.each([
    [ConfigProto.GResDuplicateLogin, {}, '<11019>'],
    [ConfigProto.GResForcedOffline, {}, '<730010>'],
    [ConfigProto.GResLoginForbid, { forbidReason: 'why' }, 'why'],
  ])('%i ends everything but one dialog', (id, message, text) => {
    PushNotify.nofify(id, message);
    // All three kicks share this exact order. The dialog has to come after `closeAll`, as it is
    // the one window meant to remain.
    expect(log).toEqual([
      'CSocket.close',
      'EffectManager.removeAllEffect',
      'TimerQueue.clear',
      'TaskGuide.endGuide',
      'UpManager.closeAll false',
      `dialog ${text}`,
    ]);
    press[0](true);
    expect(log.at(-1)).toBe('Client.reloadGame');
  });

  it('hands the way back to the hosting page when that has one', () => {
    const relogin = vi.fn();
    Object.assign(lumo, { H5SDKConfig: { relogin } });
    PushNotify.showDisconnect('bye');
    press[0](true);
    expect(relogin).toHaveBeenCalledOnce();
    expect(log).not.toContain('Client.reloadGame');
  });
});

it('a full expedition shows the new box beside the two that are kept', () => {
  const expedition = { ExpeditionData: { chests: [] as object[] }, settleFind: vi.fn() };
  Object.assign(lumo, { ExpeditionModel: expedition, ExpeditionItemType: { SuperBox: 1, LowBox: 3 } });
  lumo.Utils.getServerTime = () => 5000;
  // `Object` as the mapping function makes a separate empty object for each kept box, so a time
  // written into one does not show in another.
  const push = (left_event: number, kept: number): void =>
    PushNotify.nofify(ConfigProto.GResExplorationMessage, { left_event, chests: Array.from({ length: kept }, Object) });
  // Two kept boxes get the server time 5000, and the new one is appended with the event number 2
  // as its type and time 0. The later pushes try one kept box, then the numbers 5 and 0, which lie
  // outside the box types 1 to 3.
  push(2, 2);
  const now = { get_time_sign: 5000 };
  expect(expedition.ExpeditionData.chests).toMatchObject([now, now, { type: 2, get_time_sign: 0 }]);
  push(2, 1);
  push(5, 2);
  push(0, 2);
  expect(expedition.settleFind).toHaveBeenCalledTimes(2);
  expect(expedition.ExpeditionData.chests).toHaveLength(2);
});

it('all new staff of one message join', () => {
  Object.assign(lumo, { StaffData: spy('StaffData') });
  PushNotify.nofify(ConfigProto.GResAddStaff, { staff: [1, 2] });
  expect(log).toEqual(['StaffData.addStaffToList 1', 'StaffData.addStaffToList 2']);
});

it('the fruit machine is asked about the very notice that came', () => {
  Object.assign(lumo, {
    ChatModel: spy('ChatModel'),
    FruitRollerData: spy('FruitRollerData'),
    ActivityData: spy('ActivityData'),
    ActivityTyps: names,
  });
  PushNotify.nofify(ConfigProto.PRO_RES_NOTICE, { notice_id: 58015 });
  expect(log).toContain('FruitRollerData.checkShowNotice {"notice_id":58015}');
});

it('the end of a luxury auction tells the loser once', () => {
  const auction = { show_luxury_fail: true, auction_type: 3, winer: null };
  Object.assign(lumo, { AuctionData: auction });
  // Bidder 8 is not the player, so the failure is told and its flag cleared. The second notice
  // names the player's own id 7 and must add no further info line.
  PushNotify.nofify(ConfigProto.GResNewAuctionNotice, { bidder: { rid: 8 } });
  PushNotify.nofify(ConfigProto.GResNewAuctionNotice, { bidder: { rid: 7 } });
  expect(log.filter((line) => line.startsWith('info'))).toEqual(['info 740877']);
  expect(auction).toEqual({ show_luxury_fail: false, auction_type: 0, winer: { rid: 7 } });
});
