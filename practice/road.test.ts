/*
 * Drives the client's real login, loading and socket code against a practice server that is
 * started anew for each test. Stubs stand in for the views and note what they are told in shared
 * lists, which the tests then watch. A test first fetches login, tables and texts, then starts the
 * game, and waits for a visible sign before each next step. Through the server's controls it holds
 * back, shuffles, fails or cuts off the traffic in between.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { WebSocket } from 'ws';
import { joinSchema } from '../data/schema/join.ts';
import { builtInTexts } from '../data/texts/builtInTexts.ts';
import { Container } from '../src/engine/display/Container.ts';
import { clock } from '../src/engine/time/Clock.ts';
import { lumo } from '../src/lumo.ts';
import { loadScreens } from '../src/register.ts';
import { type Practice, startPractice } from './server.ts';

/** The client's own road from the platform login to the main screen, without any of its views. */

const { AppConfig, AppFacade, CSocket, Config, GameConfig, GameData, GameInfo, GameMain, Language, Utils } = lumo;

let practice: Practice;
let account: string;
const staff: object[] = [];
const dialogs: { text: string; close: () => void }[] = [];
const toasts: unknown[] = [];
const tips: string[] = [];

/**
 * The root that the client asks to reload. It counts the calls and clears the client's data, so a
 * test can log in again within the same process.
 */
class Entry extends Container {
  reloads = 0;

  reloadGame(): void {
    this.reloads++;
    GameMain.clearClientData();
  }
}

// Screens and root are set up once for all the tests, whereas server, account and stubs are
// renewed before each.
await loadScreens();
const root = new Entry();
AppFacade.getInstance().startUp(root);

beforeEach(async () => {
  clock.use();
  practice = await startPractice({ log: () => {} });
  account = practice.control.open({ like: 'complete' }).account;
  // Emptied in place, because the stubs and the tests hold on to these same arrays.
  for (const list of [staff, dialogs, toasts, tips]) list.length = 0;
  root.reloads = 0;
  Object.assign(globalThis, { WebSocket });
  lumo.ProtoBuilder.load(joinSchema());
  Object.assign(Language.getInstance().getObject(), Object.fromEntries(builtInTexts().data));
  AppConfig.SERVER_CONFIG = practice.url;
  // These replace whole entries of lumo. StaffModel hands each entry on unchanged, so the staff
  // list collects what the client read from the server's answer.
  Object.assign(lumo, {
    StaffModel: { loadData: (entry: object) => entry },
    StaffData: {
      everybody: [],
      addStaffToList: (entry: object) => staff.push(entry),
      SetAllShopKeeperData() {},
      clear() {},
    },
    MessageTip: {
      AddMessageInfo: (text: unknown) => toasts.push(text),
      AddMessageError: (text: unknown) => toasts.push(text),
      AddMessageError2Tag: (key: unknown) => toasts.push(key),
    },
    MapModel: { initMapWithGame() {} },
    MenuPanel: { show() {} },
    ToolBarPanel: { show() {} },
    UpManager: {
      // The callback is kept with the text, so that a test can close the dialog as a player would.
      lastWord: (text: string, close: () => void) => dialogs.push({ text, close }),
      clear() {},
      closeAll() {},
      close() {},
    },
  });
});

// The client's socket is shared by all the tests and would outlive this one, so it is closed
// before its server goes.
afterEach(async () => {
  CSocket.getInstance().close();
  await practice.close();
});

/**
 * Looks every 5 milliseconds and gives up after 10 seconds with the name of what was missing. What
 * is already so returns at once.
 */
async function until(what: string, isSo: () => boolean): Promise<void> {
  const end = Date.now() + 10_000;
  while (!isSo()) {
    if (Date.now() > end) throw new Error(`Waited in vain for ${what}`);
    await new Promise((wake) => setTimeout(wake, 5));
  }
}

/** Platform login, tables and texts. */
async function prepare(): Promise<void> {
  const address = `${practice.url}?action=user.login&platform=temp&open_id=${account}`;
  const { user, sign, time, server } = await (await fetch(address)).json();
  Object.assign(AppConfig, { OPEN_ID: user.open_id, sign, time });
  AppConfig.CurServer = server;
  await new Promise<void>((done) => GameConfig.getInstance().loadConfig(done));
  await new Promise<void>((done) => Language.getInstance().loadConfig(done));
}

/**
 * Returns only when loading is over. Tests that must step in during the load call startup
 * themselves.
 */
async function enter(): Promise<void> {
  let isIn = false;
  GameMain.startup({ setTip: (tip) => tips.push(tip), enterGame: () => (isIn = true) });
  await until('the main screen', () => isIn);
}

test('leads into the game, with answers in any order and one held back', async () => {
  await prepare();
  expect(Object.keys(Config.System).length).toBeGreaterThan(10);
  // Both orders are given before startup, so that they are in force when its requests arrive.
  practice.control.shuffle({ account });
  practice.control.hold({ account, request: 'GReqFriendList' });
  let isIn = false;
  GameMain.startup({ setTip: (tip) => tips.push(tip), enterGame: () => (isIn = true) });
  // While the friend list is held back, loading stands still with this tip as the last one. Only
  // then does it mean something that the game has not been entered.
  await until('the held request', () => tips.at(-1) === Language.getLanguage('proto_1109001'));
  expect(isIn).toBe(false);
  practice.control.release({ account, request: 'GReqFriendList' });
  await until('the main screen', () => isIn);
  expect(staff.length).toBeGreaterThan(10);
  expect(GameData.rid).toBeGreaterThan(0);
  expect(Math.abs(Utils.getServerTimeMill() - Date.now())).toBeLessThan(2000);
});

test('shows error answers, loses the player to a kick, and lets him in again', async () => {
  await prepare();
  await enter();
  // The failure has to be arranged before the heartbeat below is sent, since it is the answer to
  // it that must end up as a toast.
  practice.control.fail({ account, request: 'GReqHeartbeat', code: 10003 });
  CSocket.requestWithProtocol(1101002);
  await until('the toast', () => toasts.length > 0);

  practice.control.kick({ account });
  await until('the dialog', () => dialogs.length > 0);
  dialogs.at(-1)!.close();
  // One reload, a closed line and no role data: the client is back where a fresh login can begin.
  expect([root.reloads, CSocket.getInstance().isConnected(), GameData.RoleInfo]).toEqual([1, false, undefined]);

  await prepare();
  await enter();
  expect(GameData.RoleInfo).toBeDefined();
});

test('goes on with a load that a lost line interrupted', async () => {
  await prepare();
  practice.control.hold({ account, request: 'GReqItemsList' });
  let isIn = false;
  GameMain.startup({ setTip: (tip) => tips.push(tip), enterGame: () => (isIn = true) });
  await until('the held request', () => tips.at(-1) === Language.getLanguage('proto_1120001'));
  practice.control.drop({ account });
  await until('the dialog', () => dialogs.length > 0);
  // Let go before the line is restored, or the resumed load would wait at the same request again.
  practice.control.release({ account, request: 'GReqItemsList' });

  // Marks where the requests of the second connection begin. Fewer than 30 after it show that the
  // load went on and did not start over.
  const before = practice.control.requests({ account }).length;
  CSocket.getInstance().setConnectInfo(AppConfig.Server.host, AppConfig.Server.http_port);
  // The game is not started a second time, so it is the enterGame given to the first startup that
  // must set isIn.
  CSocket.getInstance().connect(() => GameInfo.getInstance().startRequest(), GameInfo);
  await until('the main screen', () => isIn);
  const asked = practice.control.requests({ account }).slice(before);
  expect(asked.length).toBeLessThan(30);
});
