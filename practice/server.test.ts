/*
 * Runs a real practice server in the test's own process and talks to it as a browser would, over
 * HTTP and game connections. Servers begun through the start helper are noted for closing, and
 * their log lines are gathered for the tests to read. After each test the noted things are closed,
 * the newest first, and the lines are emptied. A test that closes a server itself takes it off
 * that list, and one that restarts a world closes the first server before it starts the second on
 * the same file.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { request as httpRequest } from 'node:http';
import { connect as connectRaw } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { ConfigProto } from '../src/net/ConfigProto.ts';
import { encodeFrame } from '../src/net/frame.ts';
import type { MessageRecord } from '../src/net/Schema.ts';
import { connect, enter, platformLogin } from '../tests/support/wire.ts';
import { give, MoneyEvent } from './kit/index.ts';
import { on } from './rule.ts';
import { type Practice, type PracticeOptions, startPractice } from './server.ts';
import { World } from './world.ts';

/**
 * Whatever must be undone after a test, not just servers: one test puts the removal of a process
 * listener here.
 */
const running: { close(): unknown }[] = [];
let lines: string[] = [];

// On a fresh machine the first start compiles every rule, beside all other checks.
beforeAll(async () => (await startPractice({ ci: true, log() {} })).close(), 120_000);

// The list is emptied as it is read, so nothing is closed twice, even if a close fails. The lines
// go last, so that what a server logs while closing does not reach the next test.
afterEach(async () => {
  for (const one of running.splice(0).reverse()) await one.close();
  lines = [];
});

/**
 * The options are spread last, so a test can bring its own log and then gathers nothing in the
 * shared lines. A start that fails throws before the push and leaves nothing to close.
 */
async function start(options: PracticeOptions = {}): Promise<Practice> {
  const practice = await startPractice({ ci: true, log: (line) => lines.push(line), ...options });
  running.push(practice);
  return practice;
}

const folder = (): string => mkdtempSync(join(tmpdir(), 'lumo-'));

test('a new player creates a company, and finds it again after a restart', async () => {
  // The folder named deep does not exist yet; the server has to make it.
  const worldFile = join(folder(), 'deep', 'world.json');
  const first = await start({ worldFile });
  const { sign, time, user, cookie, server } = await platformLogin(first);
  expect(server).toMatchObject({ id: 1, host: '127.0.0.1', http_port: first.port, role: false, is_update: 0 });
  // The game is told the whole open id, the platform the same without its prefix.
  const login = { open_id: `temp.${user.open_id}`, platform: 'temp', server_id: 1, sign, time };
  const client = await connect(first);
  expect(await client.ask('GReqLogin', login)).toMatchObject({ rid: 0, secretary_id: 0 });
  const { name } = await client.ask('GReqRoleName', { actor: 3, language: 1 });
  expect(name).toMatch(/^[一-龥0-9]{4,7}$/);
  const { rid, error } = await client.ask('GReqInit', { nick: name, actor: 3 });
  expect(error).toBe(0);
  expect(await client.ask('GReqInitSecretary', { secretary_id: 2 })).toEqual({ error: 0 });
  client.send('GReqTaskUpdateGuidance', { index: 999, step: 51 });
  // A reload logs in again with the very same signature.
  expect(await (await connect(first)).ask('GReqLogin', login)).toMatchObject({ rid, secretary_id: 2 });
  // This test closes the server itself, so it leaves the list first. The close is awaited because
  // the second start needs the same world file, which one server holds at a time.
  running.splice(0);
  await first.close();

  const second = await start({ worldFile });
  expect((await platformLogin(second, user.open_id, cookie)).user.open_id).toBe(user.open_id);
  // The page may have stood open all the while.
  const old = await connect(second);
  // The signature was given out by the first server, so whatever it is checked against must
  // outlive a restart.
  expect(await old.ask('GReqLogin', login)).toMatchObject({ rid });
  expect(await old.ask('GReqRoleInfo')).toMatchObject({ nick: name, head: 3, company_level: 1 });
  expect(await old.ask('GReqTaskGuidance')).toEqual({ index: 999, step: 51 });
});

test('a world is kept by one server at a time', async () => {
  const worldFile = join(folder(), 'world.json');
  const { url } = await start({ worldFile });
  await expect(start({ worldFile })).rejects.toThrow(`already running at ${url}`);
  // The refused start added nothing to the list, so its first entry is the server that holds the
  // file. Closing it must free the file for the next start.
  await running.splice(0)[0].close();
  await start({ worldFile });
});

test('an open id alone opens no account', async () => {
  const practice = await start();
  const owner = await platformLogin(practice);
  // The owner's open id comes without the owner's cookie, so the platform has to answer with
  // another account.
  const stranger = await platformLogin(practice, owner.user.open_id);
  expect(stranger.user.open_id).not.toBe(owner.user.open_id);
  const client = await connect(practice);
  // A genuine signature, but given for another open id. The game must compare the two and answer
  // with a text that tells the player to refresh.
  client.send('GReqLogin', { open_id: owner.user.open_id, platform: 'temp', sign: stranger.sign, time: stranger.time });
  expect((await client.take(ConfigProto.GResLoginForbid)).forbidReason).toContain('刷新');
  expect((await platformLogin(practice, owner.user.open_id, owner.cookie)).user).toEqual(owner.user);
  // The log may hold neither signature nor the value of the cookie, which is the part behind the
  // equals sign.
  expect(lines.join()).not.toMatch(new RegExp(`${owner.sign}|${stranger.sign}|${owner.cookie.split('=')[1]}`));
});

test('a page that keeps no cookie finds its account by a token of its own', async () => {
  const practice = await start();
  const token = '0123456789abcdef'.repeat(2);
  // Node's fetch keeps no cookies between calls, so the token is all that can tie a second login
  // to the first.
  const login = async (openId: string, query: string): Promise<string> => {
    const answer = await fetch(`${practice.url}?action=user.login&open_id=${openId}&platform=temp${query}`);
    return ((await answer.json()) as { user: { open_id: string } }).user.open_id;
  };
  const own = await login('', `&token=${token}`);
  expect(await login(own, `&token=${token}`)).toBe(own);
  expect(await login(own, '&token=')).not.toBe(own);
  // Shifted by one character and filled up with a 1, the token keeps its length of 32 but is no
  // longer the same.
  expect(await login(own, `&token=${token.slice(1)}1`)).not.toBe(own);
});

test('the grown company has everything that the first load asks for', async () => {
  const practice = await start();
  const client = await enter(practice, 'complete');
  const role = await client.ask('GReqRoleInfo');
  expect(role).toMatchObject({ nick: '晨光集团', role_detail: { friend_to_follow: 0 } });
  const load = [1106014, 1108001, 1108015, 1111001, 1103010, 1102003, 1149001, 1120001, 1107001, 1116001, 1116002];
  load.push(1102016, 1127002, 1134001, 1103015, 1112022, 1112006, 1126005, 1125001, 1137080, 1137001, 1101010, 1122001);
  load.push(1131004, 1123009, 1109001, 1139001, 1123012, 1123006, 1126008, 1148001, 1106009, 1158001, 1115002, 1104001);
  for (const id of load) client.send(id);
  // An answer's id is the request's plus 100000, so 1103010 is answered by 1203010. Each take
  // waits for its own id, and the order in which the answers arrive does not matter.
  const answers = new Map(await Promise.all(load.map(async (id) => [id, await client.take(id + 100000)] as const)));
  expect(answers.get(1103010)!.list).toHaveLength(8);
  const shops = answers.get(1108001)!.list as MessageRecord[];
  expect(shops.length).toBeGreaterThan(4);

  const town = await client.ask('GReqEnterMap', { map_type: 1 });
  const seen = { x: 0, y: 0, width: town.width, height: town.height, map_type: 1 };
  const lands = await client.ask('GReqLandList', seen);
  const buildings = (lands.occupied_datas as { buildings: MessageRecord[] }[]).map((land) => land.buildings[0]);
  const inTown = shops.filter((shop) => shop.map_type === 1).map((shop) => shop.building_id);
  // Compares the order too: the lands must come in the order of the shop list, cut down to this
  // map.
  expect(buildings.map((building) => building.building_id)).toEqual(inTown);
  expect((lands.unlocked_datas as object[]).length).toBeGreaterThan(0);

  // The small map: a byte for each block, column by column, 7 for an own shop.
  const { miniMapDatas } = await client.ask('GReqMiniMap', { map_type: 1, x: 0, y: 0, width: 10, height: 11 });
  const codes = [...(miniMapDatas as Uint8Array)];
  const shopsAt = (lands.occupied_datas as { x: number; y: number }[]).map(({ x, y }) => x * 10 + y);
  expect(codes.flatMap((code, n) => (code === 7 ? [n] : []))).toEqual(shopsAt.sort((a, b) => a - b));
});

test("a tycoon's staff comes in pages, and nobody twice", async () => {
  const client = await enter(await start(), 'tycoon');
  const staff: unknown[] = [];
  let pages = 0;
  // The count goes up after the last page as well, so it ends as the number of pages asked for,
  // the first being page 0.
  for (let isEnd = false; !isEnd; pages++) {
    const page = await client.ask('GReqScanStaff', { page: pages });
    staff.push(...(page.staff_list as MessageRecord[]).map(({ staff_id }) => staff_id));
    isEnd = page.is_end as boolean;
  }
  expect(pages).toBeGreaterThan(1);
  // A set drops doubles, so a person who came on two pages would make it smaller than the list.
  expect(new Set(staff).size).toBe(staff.length);
});

test('a request without a rule is answered at once, with what the client cannot do without', async () => {
  const practice = await start();
  const client = await enter(practice, 'complete', true);
  // Without a rule there must still be an answer, or this would wait in vain; the missing rule
  // shows in the log instead.
  expect(await client.ask('GReqScoreShoppingList')).toBeTypeOf('object');
  expect(lines.join()).toContain('no rule for GReqScoreShoppingList');
  // In JSON an absent list must still be a list.
  expect((await client.ask('GReqTitleList')).costellation_building).toEqual([]);
});

test('a rule pushes before and after its answer, and a broken rule is an error answer', async () => {
  // The push is called first, yet its message is expected behind the answer; pushFirst is what
  // puts a message before it.
  on('GReqBulletinRoll', (_, player) => {
    player.push('GResMoneyInfo', { gold: 1 });
    player.pushFirst('GResAddItems', {});
  });
  on('GReqNotice', (_, player) => {
    // The gift comes before the throw, so that the test can see whether a failed rule leaves
    // anything behind.
    give(player, { cash: 1 }, MoneyEvent.GMMONEY);
    throw new Error('out of order');
  });
  const client = await enter(await start(), 'complete');
  // Forgets what arrived while entering, so that the list checked below begins with these two
  // requests.
  client.received.length = 0;
  client.send('GReqBulletinRoll');
  client.send('GReqNotice');
  expect((await client.take(ConfigProto.PRO_RES_ERROR)).msg).toContain('out of order');
  // Just the first rule's three messages are left: items, answer, money. The money message appears
  // once, so the broken rule's gift was not announced, and the cash read next does not hold its
  // extra 1 either.
  expect(client.received.map(({ id }) => id)).toEqual([1220004, 1219003, 1202009]);
  expect((await client.ask('GReqRoleInfo')).cash).toBe(86_500_000);
});

test('whatever is wrong with a message costs only that message', async () => {
  const practice = await start();
  const client = await connect(practice);
  client.send('GReqHeartbeat');
  // The frame loses its end, so it is shorter than the body that was encoded into it.
  const cut = encodeFrame(1101001, new Uint8Array(9)).subarray(0, 12);
  const negative = encodeFrame(1101001, new Uint8Array());
  new DataView(negative.buffer).setInt32(0, -5);
  const unreadable = encodeFrame(1101001, Uint8Array.of(0x12, 0x7f, 1));
  for (const bad of [new Uint8Array(3), cut, negative, unreadable, encodeFrame(1999999, new Uint8Array()), 'text']) {
    client.socket.send(bad);
  }
  const { sign, time } = await platformLogin(practice, 'new');
  // The same connection must still serve a proper login after all the bad messages.
  expect(await client.ask('GReqLogin', { open_id: 'new', platform: 'temp', sign, time })).toMatchObject({ rid: 0 });
  // Seven are the heartbeat sent before any login and the six bad messages of the loop.
  expect(lines.filter((line) => line.startsWith('dropped a message'))).toHaveLength(7);
});

test('tests can disturb one player and leave the others alone', async () => {
  const practice = await start();
  const { control } = practice;
  // The disturbed player gets an account of his own, made like the grown company, while the other
  // one plays the grown company itself.
  const { account } = control.open({ like: 'complete' });
  const [client, other] = [await enter(practice, account), await enter(practice, 'complete')];

  control.fail({ account, request: 'GReqShopList', code: 16002, msg: 'x' });
  client.send('GReqShopList');
  expect(await client.take(ConfigProto.PRO_RES_ERROR)).toEqual({ error: 16002, msg: 'x' });
  // The failure was ordered for one request, so the same question asked again gets its real
  // answer.
  expect((await client.ask('GReqShopList')).list).not.toEqual([]);

  control.hold({ account, request: 'GReqHeartbeat' });
  client.send('GReqHeartbeat');
  // This answer comes after the held one would have come, so its arrival shows that the heartbeat
  // is really kept back and not merely slow. The other player's heartbeat must pass meanwhile.
  await client.ask('GReqRoleInfo');
  await other.ask('GReqHeartbeat');
  expect(client.received.filter(({ id }) => id === 1201002)).toEqual([]);
  expect(control.release({ account, request: 'GReqHeartbeat' })).toEqual({ sent: 1 });
  await client.take(1201002);

  control.clock({ account, at: '23:59:40' });
  const hour = new Date((await client.ask('GReqHeartbeat')).server_time as number);
  // The pattern takes 23:59:40 to 23:59:49, which leaves the test ten seconds between setting the
  // clock and reading it.
  expect(hour.toTimeString()).toMatch(/^23:59:4/);

  control.shuffle({ account });
  // With 40 answers a shuffle that happens to keep the order is as good as impossible; with two or
  // three this test would fail by chance.
  const asked = Array.from({ length: 40 }, (_, n) => n);
  for (const n of asked) client.send('GReqUseHeadSwitch', { switch: n });
  const order: unknown[] = [];
  while (order.length < asked.length) order.push((await client.take(1202026)).switch);
  // Has to stand before the next line, because sort changes the array in place. The sorted list
  // then shows that no answer was lost or doubled.
  expect(order).not.toEqual(asked);
  expect(order.sort((a, b) => Number(a) - Number(b))).toEqual(asked);

  control.set({ account, role: { cash: 7 } });
  expect((await client.ask('GReqRoleInfo')).cash).toBe(7);
  control.push({ account, message: 'GResMoneyInfo', fields: { gold: 5 } });
  expect(await client.take(1202009)).toMatchObject({ gold: 5, error: 0 });
  control.kick({ account, why: 'forbid', text: 'closed' });
  expect(await client.take(ConfigProto.GResLoginForbid)).toEqual({ forbidReason: 'closed' });

  // Entering the same account again must be told to the connection that was there before.
  await enter(practice, account);
  await client.take(ConfigProto.GResDuplicateLogin);
  control.drop({ account: 'complete' });
  // No message with the id 1 is awaited in earnest: the take is pending until the dropped
  // connection rejects it.
  await expect(other.take(1)).rejects.toThrow('closed');
  expect(() => control.drop({ account: 'new' })).toThrow('not connected');
});

test('the platform can be made to fail', async () => {
  const { control, url } = await start({ clientDir: folder() });
  // The reply is bound to the action and to the open id in the query, so the login of another
  // account is answered as usual.
  control.platform({ action: 'user.login', query: { open_id: 'new' }, reply: { error: 10005, msg: 'full' } });
  control.platform({ action: 'game.h5Download', query: { file: 'h5-config' }, status: 500 });
  const login = (id: string) => fetch(`${url}?action=user.login&open_id=${id}&platform=temp`).then((r) => r.json());
  expect(await login('new')).toMatchObject({ error: 10005, msg: 'full' });
  expect(await login('complete')).toMatchObject({ error: 0 });
  expect((await fetch(`${url}?action=game.h5Download&file=h5-config&sid=1`)).status).toBe(500);
  control.calm();
  expect(await login('new')).toMatchObject({ error: 0 });
  // The platform must read its parameters from a posted form just as from the query.
  const form = new URLSearchParams({ action: 'server.lists', open_id: 'complete', platform: 'temp' });
  const lists = (await (await fetch(url, { method: 'POST', body: form })).json()) as { data: object[] };
  // Arrays must match in length, so there are exactly three servers, and the company's name stands
  // at the first alone.
  expect(lists.data).toMatchObject([{ id: 1, nick: '晨光集团' }, { status: 4, nick: null }, { nick: null }]);
});

test('pages from elsewhere reach neither the game nor the control, and cannot fill the log', async () => {
  const practice = await start({ controlled: true });
  const foreign = 'http://elsewhere.example';
  await expect(connect(practice, { origin: foreign })).rejects.toThrow('403');
  await connect(practice, { origin: 'http://localhost:5173' });
  const post = (headers: object, path = 'control/accounts') =>
    new Promise<number>((done) => {
      httpRequest(practice.url + path, { method: 'POST', headers: { ...headers } }, (answer) => {
        // The body is not needed, but an answer that nobody reads would keep its socket busy.
        answer.resume();
        done(answer.statusCode!);
      }).end();
    });
  expect(await post({})).toBe(200);
  expect(await post({ origin: foreign })).toBe(403);
  // Browsers send the word null as the origin of sandboxed frames and the like, so it must not
  // pass for an absent origin.
  expect(await post({ origin: 'null' })).toBe(403);
  // The port is right and there is no origin, so the foreign host name alone has to be enough for
  // a refusal.
  expect(await post({ host: `elsewhere.example:${practice.port}` })).toBe(403);
  // The control answers to POST; a plain GET finds nothing there, even on a controlled server.
  expect((await fetch(`${practice.url}control/accounts`)).status).toBe(404);
  // Pictures and frames on a foreign page, and the windows that it opens, have no origin.
  const openings = practice.world.accounts.length;
  for (const dest of ['image', 'iframe', 'document']) {
    const within = { 'sec-fetch-site': 'cross-site', 'sec-fetch-dest': dest };
    expect(await post(within, '?action=user.login'), dest).toBe(403);
    // The desk may be opened from a foreign page as a window of its own, but not be drawn inside
    // one as a picture or a frame.
    expect((await fetch(`${practice.url}desk`, { headers: within })).status, dest).toBe(
      dest === 'document' ? 200 : 403,
    );
  }
  // A refused login must be stopped before it opens an account, not after.
  expect(practice.world.accounts).toHaveLength(openings);
  // Another port of this machine counts as another site to the browser's header, yet its local
  // origin lets it in.
  const neighbour = { 'sec-fetch-site': 'cross-site', origin: 'http://localhost:5173' };
  expect(await post(neighbour, '?action=user.login')).toBe(200);
  await post({ origin: foreign }, '/');
  // All the refusals above, of connections and of posts, leave a single line together.
  expect(lines.filter((line) => /refused|failed/.test(line))).toHaveLength(1);
});

test('only a server that is started for tests lets itself be controlled from outside', async () => {
  const { url } = await start();
  // The answer is the one for an unknown path, not a refusal, since this server was started
  // without the controlled option.
  expect((await fetch(`${url}control/accounts`, { method: 'POST' })).status).toBe(404);
});

test('a guest is kept once there is a company', async () => {
  const worldFile = join(folder(), 'world.json');
  const first = await start({ worldFile });
  const [guest, founder] = [await platformLogin(first), await platformLogin(first)];
  // A role id other than 0 is what marks a company here. The guest keeps none and must be gone
  // after the restart, while the founder is found again.
  first.world.find(founder.user.open_id)!.role.rid = first.world.newId();
  running.splice(0);
  await first.close();
  const { world } = await start({ worldFile });
  expect([guest, founder].map(({ user }) => !!world.find(user.open_id))).toEqual([false, true]);
});

test('a world that cannot be written is told aloud, once', async () => {
  const home = folder();
  const told: string[] = [];
  // Replaces the shared log, because just the lines marked urgent are to be counted here.
  const log = (line: string, isUrgent?: boolean) => void (isUrgent && told.push(line));
  const { world } = await start({ worldFile: join(home, 'deep', 'world.json'), log });
  rmSync(join(home, 'deep'), { recursive: true });
  // A file now stands where the folder was, so nothing can be written below it, whatever rights
  // the test runs with.
  writeFileSync(join(home, 'deep'), '');
  world.flush();
  // The second failure must stay silent: one message is expected for both.
  world.flush();
  expect(told).toEqual([expect.stringContaining('could not be written')]);
});

test('a page from elsewhere that is refused and hangs up does the server no harm', async () => {
  const practice = await start();
  const upgrade = [
    'GET / HTTP/1.1',
    'Host: 127.0.0.1',
    'Origin: http://elsewhere.example',
    'Connection: Upgrade',
    'Upgrade: websocket',
  ];
  const crashes: Error[] = [];
  const note = (error: Error): void => void crashes.push(error);
  // The server runs in this very process, so an error that it fails to catch arrives here. The
  // listener also keeps such an error from ending the test run before it is counted.
  process.on('uncaughtException', note);
  // Leaves the removal to the closing after the test, so the listener goes even if an expectation
  // fails.
  running.push({ close: () => process.off('uncaughtException', note) });
  for (let n = 0; n < 5; n++) {
    const socket = connectRaw(practice.port, '127.0.0.1');
    // Resets the connection as soon as the request is written, so that the server's refusal meets
    // a socket that is already gone.
    socket.write(`${upgrade.join('\r\n')}\r\n\r\n`, () => socket.resetAndDestroy());
    await new Promise((done) => socket.on('close', done));
  }
  // A whole login has to succeed afterwards, which shows that the server lives on before the
  // crashes are counted.
  await enter(practice, 'complete');
  expect(lines.join()).toContain('refused a game connection');
  expect(crashes).toEqual([]);
});

test('an English player reads names and refusals in English', async () => {
  const practice = await start();
  const cookie = 'lumo_language=En';
  // The cookie carries the language, and it goes along with the game connection too, since names
  // and errors there must be in English as well.
  const { sign, time, server } = await platformLogin(practice, 'complete', cookie);
  expect(server).toMatchObject({ name: 'Dawn City', area_name: 'Area 1' });
  const client = await connect(practice, { cookie });
  await client.ask('GReqLogin', { open_id: 'complete', platform: 'temp', sign, time });
  expect((await client.ask('GReqRoleInfo')).nick).toBe('Dawn Group');
  const lands = JSON.stringify(await client.ask('GReqLandList', { map_type: 2, x: 20, y: 20, width: 20, height: 20 }));
  expect(lands).toContain('Seablue Trading');
  // The range covers Chinese characters, so a single name left untranslated would fail this.
  expect(lands).not.toMatch(/[一-龥]/);
  client.send('GReqUseRedeemCode', { code_id: 'nothing' });
  expect((await client.take(ConfigProto.PRO_RES_ERROR)).msg).toContain('no such code');

  const newcomer = await enter(practice, 'new');
  // The grown company's name in its English form and in small letters: taken names are compared
  // across languages and without regard to case.
  newcomer.send('GReqInit', { nick: 'dawn group', actor: 1 });
  expect((await newcomer.take(ConfigProto.PRO_RES_ERROR)).error).toBe(11003);
});

test('the desk moves the clock, chooses the season and begins a company afresh, for pages of this machine only', async () => {
  const worldFile = join(folder(), 'world.json');
  const first = await start({ worldFile });
  const post = async (body: string, headers = {}) =>
    (await fetch(`${first.url}desk`, { method: 'POST', body, headers, redirect: 'manual' })).status;
  expect(await post('clock=week', { origin: 'http://elsewhere.example' })).toBe(403);
  // Every plain object inherits a constructor, so a bare lookup by name would find something; the
  // desk must know its own choices only.
  expect(await post('clock=constructor')).toBe(400);
  // A GET must change nothing: if it moved the clock by a week, the 24 hours measured at the end
  // would not come out.
  await fetch(`${first.url}desk?clock=week`);
  for (const form of ['clock=day', 'season=opening', 'afresh=tycoon']) expect(await post(form)).toBe(303);
  // A name with markup in it, which the desk has to show escaped.
  first.control.set({ account: 'complete', role: { nick: '<script>' } });
  running.splice(0);
  await first.close();

  const second = await start({ worldFile });
  const desk = await fetch(`${second.url}desk?language=En`);
  expect(desk.headers.get('content-security-policy')).toContain("frame-ancestors 'none'");
  const page = await desk.text();
  expect(page).toContain('&#60;script&#62;');
  // The company begun afresh has a new account name, known just from the page, so it is read from
  // there.
  const client = await enter(second, /data-account="(tycoon-\w+)"/.exec(page)![1]);
  const ahead = Number((await client.ask('GReqHeartbeat')).server_time) - Date.now();
  // Rounding to whole hours swallows the time that the test itself takes. The 24 also show that
  // the moved clock was kept over the restart.
  expect(Math.round(ahead / 3_600_000)).toBe(24);
  expect(await client.ask('GReqRoleInfo')).toMatchObject({ company_level: 60, role_detail: { total_login_day: 3 } });
});

test('serves the client, packed and kept by version, and nothing outside it', async () => {
  const home = folder();
  const clientDir = mkdtempSync(join(home, 'client-'));
  writeFileSync(join(home, 'secret.txt'), 'secret');
  writeFileSync(join(clientDir, 'index.html'), '<title>Lumo</title>');
  writeFileSync(join(clientDir, 'a.json'), JSON.stringify(Array(500).fill('text')));
  writeFileSync(join(clientDir, 'music.mp3'), '0123456789');
  // The link lies inside the served folder but leads to its parent, so the secret can be reached
  // through it unless the server follows the link before it decides.
  symlinkSync(home, join(clientDir, 'link'));
  const { url } = await start({ clientDir });

  const page = await fetch(url);
  expect([page.headers.get('content-type'), await page.text()]).toEqual([
    'text/html; charset=utf-8',
    '<title>Lumo</title>',
  ]);
  expect(page.headers.get('content-security-policy')).toBe("frame-ancestors 'none'");
  // No such file was written above; the server makes it itself.
  expect(await (await fetch(`${url}settings.js`)).text()).toContain('DefaultLanguage');
  const json = await fetch(`${url}a.json?v=201701130355`, { headers: { 'accept-encoding': 'br' } });
  expect(json.headers.get('content-encoding')).toBe('br');
  expect(json.headers.get('cache-control')).toContain('immutable');
  expect(await json.json()).toHaveLength(500);
  const known = { 'accept-encoding': 'br', 'if-none-match': json.headers.get('etag')! };
  // The tag was given for the packed file, and the same wish for packing goes along, so the answer
  // can be that nothing has changed.
  expect((await fetch(`${url}a.json`, { headers: known })).status).toBe(304);
  const part = await fetch(`${url}music.mp3`, { headers: { range: 'bytes=2-4' } });
  // Both ends of a range count: bytes 2 to 4 of the ten digits are 234.
  expect([part.status, await part.text()]).toEqual([206, '234']);
  // Ways out by an encoded slash, a backslash and a link, then a zero byte, a broken escape and a
  // missing file. All must end as 404, none as an error of the server.
  for (const path of ['..%2fsecret.txt', '%2e%2e%5csecret.txt', 'link/secret.txt', 'a%00.json', '%zz', 'missing.png']) {
    expect((await fetch(url + path)).status, path).toBe(404);
  }
});

test('a broken world is set aside, and a new one begins', async () => {
  const home = folder();
  const worldFile = join(home, 'world.json');
  // The text breaks off in the middle of a key, as after an unfinished write.
  writeFileSync(worldFile, '{"form":1,"acc');
  const practice = await start({ worldFile });
  expect(lines.join()).toContain('a new one begins');
  expect((await enter(practice, 'complete')).isClosed).toBe(false);
  // Closed before the folder is read, so that the new world is on the disk by then.
  await practice.close();
  running.splice(0);
  const aside = readdirSync(home).find((file) => file.includes('broken'))!;
  // The broken file must be kept to the letter under its new name, so that it can still be
  // rescued.
  expect(readFileSync(join(home, aside), 'utf8')).toBe('{"form":1,"acc');
  expect(Object.keys(JSON.parse(readFileSync(worldFile, 'utf8')).accounts)).toContain('complete');
});

test('a world that may not be read stays where it is', () => {
  // Not even the superuser may read a folder as a file.
  const file = folder();
  // An unreadable file is not a broken one: the error must reach the caller, and nothing may be
  // renamed or written.
  expect(() => new World(file, () => {})).toThrow('EISDIR');
  expect(readdirSync(file)).toEqual([]);
});

test('the cashier serves only the browser whose company it is, while its game is connected', async () => {
  const practice = await start();
  const { user, cookie } = await platformLogin(practice);
  const { role } = practice.world.find(user.open_id)!;
  // The account is new and has no company; a role id is enough for the cashier to find its player.
  role.rid = practice.world.newId();
  const ask = async (query: string, cookie: string, rid = role.rid) => {
    const answer = await fetch(`${practice.url}?rid=${rid}&${query}`, { headers: { cookie } });
    return (await answer.json()) as { error: number; ret: { order: string } };
  };
  const ordering = 'action=pay.order&goods_id=731';
  const booking = `action=pay.book&order=${(await ask(ordering, cookie)).ret.order}`;
  const errors = [];
  errors.push((await ask(ordering, '')).error, (await ask(ordering, cookie, practice.world.rivals[0].role.rid)).error);
  // The order is real and the cookie is right, but no game is connected yet, so the booking must
  // fail.
  errors.push((await ask(booking, cookie)).error);
  // Any object in the line counts as a connected game, so empty methods will do here.
  practice.world.playerOf(role.rid)!.line = { language: 'Cn', push() {}, leave() {}, drop() {} };
  for (const asker of ['', cookie, cookie]) errors.push((await ask(booking, asker)).error);
  errors.push((await ask('action=pay.book&order=guessed', cookie)).error);
  // In order: an order without the cookie, one for another's role, a booking without a game, one
  // without the cookie, then the good booking, its repetition and a guessed order. The repetition
  // is no error.
  expect(errors).toEqual([1, 1, 1, 1, 0, 0, 1]);
});
