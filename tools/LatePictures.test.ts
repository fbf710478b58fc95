/*
 * Checks that pictures drawn by child processes behind a running game arrive, or are told of as
 * missing, when painters die, cannot be started, run out of disk or are stopped by a restart. A
 * test starts `LatePictures` on a store of its own and watches two things: the addresses in its
 * list, and the lines it writes to `console.error`, gathered in `said`. `begin` stops at the
 * moment when some pictures are there and others are not, so that what a test does next falls into
 * the middle of the drawing.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { buildArt, loadRecipes } from '../art/build.ts';
import { place, writeWhole } from '../art/files.ts';
import { startPractice } from '../practice/server.ts';
import { isOutage, Outage, stillLoader } from '../src/engine/resource/Loader.ts';
import { Resources } from '../src/engine/resource/Resources.ts';
import { LIST } from './build.ts';
import { FIRST, LatePictures, NEXT } from './LatePictures.ts';

/** Painters leave the processor to others, of which there are many while all tests run. */
const PATIENCE = 150_000;
// Twice the patience of one poll, so that a poll that runs out after 150 seconds can still report
// what it waited for.
vi.setConfig({ testTimeout: 2 * PATIENCE, hookTimeout: PATIENCE });

/** A store that has the sounds, which take long. */
const sounds = mkdtempSync(join(tmpdir(), 'lumo-'));
beforeAll(async () => {
  vi.stubEnv('ART_STORE', sounds);
  // Where there are no recipes.
  vi.stubEnv('ART_RECIPES', sounds);
  await buildArt();
});
afterAll(() => rmSync(sounds, { recursive: true }));

let home: string;
let late: LatePictures | undefined;
let said: string[];
beforeEach(() => {
  home = mkdtempSync(join(tmpdir(), 'lumo-'));
  vi.stubEnv('ART_STORE', join(home, 'store'));
  vi.stubEnv('ART_RECIPES', resolve('tests/support/recipes'));
  // Each test gets a copy: the sounds need not be made again, and no test finds pictures that
  // another has drawn.
  cpSync(sounds, join(home, 'store'), { recursive: true });
  said = [];
  vi.spyOn(console, 'error').mockImplementation((line: string) => void said.push(line));
});
afterEach(() => {
  late?.close();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
  rmSync(home, { recursive: true, force: true });
});

function painters(): number[] {
  const all = execFileSync('ps', ['-A', '-o', 'pid=,ppid=,args='], { encoding: 'utf8' });
  // Only children of this very process count, so other test runs on the machine keep their
  // painters. If this process is 640, the line " 812 640 node drawPictures" gives 812.
  const ours = new RegExp(`^ *(\\d+) +${process.pid} .*drawPictures`, 'gm');
  return [...all.matchAll(ours)].map(([, pid]) => Number(pid));
}

/**
 * Undefined means that the list does not know the name, which differs from a known picture that is
 * still to come.
 */
const addressOf = (name: string): string | undefined => late!.listOf([name]).resources[name]?.url;
const last = 'Scene59_json';

/** The first picture is there, and the last is not. */
async function begin(): Promise<void> {
  late = new LatePictures();
  late.goOnBehind();
  // Asks every 20 ms, since a slower poll could miss the time between the first picture and the
  // last.
  await expect.poll(() => addressOf('LoginScreen_json'), { timeout: PATIENCE, interval: 20 }).toMatch(/^sheet/);
  expect(addressOf(last)).toBe('');
}

test.each([1, 2])('all is drawn although %i of the painters died', async (deaths) => {
  await begin();
  for (const pid of painters().slice(0, deaths)) process.kill(pid, 'SIGKILL');
  await expect.poll(() => said.at(-1), { timeout: PATIENCE }).toBe('All pictures are drawn.');
  expect(addressOf(last)).toMatch(/^sheet/);
});

test('painters that get on are replaced however often they die', async () => {
  await begin();
  const scenes = Array.from({ length: 60 }, (_, n) => `Scene${n}_json`);
  const drawn = (): number => Object.values(late!.listOf(scenes).resources).filter(({ url }) => url).length;
  for (let deaths = 0; deaths < 3; deaths++) {
    // Counted before the kill, so each of the three rounds must bring at least one more of the 60
    // scenes.
    const before = drawn();
    for (const pid of painters()) process.kill(pid, 'SIGKILL');
    await expect.poll(drawn, { timeout: PATIENCE, interval: 20 }).toBeGreaterThan(before);
  }
  await expect.poll(() => said.at(-1), { timeout: PATIENCE }).toBe('All pictures are drawn.');
});

test('painters that die again and again are told of; what they have not drawn is still to come', async () => {
  await begin();
  const isOver = () => said.at(-1)?.startsWith('Drawing broke off (SIGKILL)');
  while (!isOver()) {
    for (const pid of painters()) process.kill(pid, 'SIGKILL');
    // The pause lets this process hear of the deaths; without it the loop would block and `said`
    // would never change. It is also too short for new painters to get far.
    await new Promise((done) => setTimeout(done, 50));
  }
  expect(addressOf(last)).toBe('');
});

// The second way is told of as a lack of memory is: `fork` throws.
test.each(['nothing', 'package.json/nothing'])('the game outlives a machine without more painters: %s', async (way) => {
  await begin();
  const node = process.execPath;
  // `fork` starts children with `process.execPath`, so the painters already at work are untouched
  // and only those that should replace them fail.
  process.execPath = resolve(way);
  try {
    for (const pid of painters()) process.kill(pid, 'SIGKILL');
    await expect.poll(() => said.at(-1), { timeout: PATIENCE }).toMatch(/^Drawing broke off/);
  } finally {
    process.execPath = node;
  }
});

test('a drawing that is changed before its turn is drawn anew by the next start', async () => {
  // The copy lies in a temporary folder, where the relative imports would lead nowhere, so they
  // are made absolute.
  const scenes = readFileSync('tests/support/recipes/scenes.ts', 'utf8').replaceAll('../../..', resolve('.'));
  const recipe = join(home, 'recipes/scenes.ts');
  vi.stubEnv('ART_RECIPES', join(home, 'recipes'));
  writeWhole(join(home, 'package.json'), '{"type":"module"}');
  writeWhole(recipe, scenes);
  const drawAll = async (): Promise<string | undefined> => {
    await expect.poll(() => said.at(-1), { timeout: PATIENCE }).toBe('All pictures are drawn.');
    // Emptied so that the second call waits for a new message and does not take the first one for
    // it.
    said = [];
    return addressOf(last);
  };
  await begin();
  // `begin` has made sure that the last scene is not drawn yet, so the change comes while the
  // painters are at work.
  writeWhole(recipe, scenes.replace('#ffcc00', '#00ccff'));
  const old = await drawAll();
  late = new LatePictures();
  late.goOnBehind();
  expect(await drawAll()).not.toBe(old);
});

test('on a full disk the game runs on, and says why pictures are missing', async ({ skip }) => {
  const store = join(home, 'small');
  mkdirSync(store);
  // A file system of 1 MB in memory fills up soon. Where mounting fails, the status is not 0 and
  // the test is skipped.
  const { status } = spawnSync('mount', ['-t', 'tmpfs', '-o', 'size=1m', 'tmpfs', store]);
  skip(status !== 0, 'only the owner of a Linux machine may make so small a disk');
  try {
    vi.stubEnv('ART_STORE', store);
    late = new LatePictures();
    late.goOnBehind();
    await expect.poll(() => said.at(-1), { timeout: PATIENCE }).toMatch(/^The disk is full/);
    expect(addressOf(last)).toBe('');
  } finally {
    // `-l` detaches the disk even while a painter has files open there; `home` could not be
    // removed with it still mounted.
    spawnSync('umount', ['-l', store]);
  }
});

test.each([true, false])('a page outlives the next start, which has everything: %s', async (isWhole) => {
  await begin();
  const client = join(home, 'client');
  writeWhole(join(client, 'index.html'), '');
  const first = await startPractice({ clientDir: client, lateFiles: late, log() {} });
  const page = new Resources(stillLoader(fetchBytes));
  // The page keeps this list over the restart: it knows the last scene, but has no address for it
  // yet and must ask through `later`.
  page.addList({ ...late!.listOf([last, 'LoginScreen_json']), later: `${LIST}?want=` }, `${first.url}resource/`);
  await first.close();
  await expect.poll(painters).toEqual([]);

  if (isWhole) {
    // Without `late` the second server has only the files placed in `client`, and `afterEach` has
    // nothing to close.
    late = undefined;
    const { list, files } = await buildArt();
    for (const [address, file] of files) place(file, join(client, 'resource', address));
    writeWhole(join(client, 'resource', LIST), JSON.stringify(list));
  } else {
    late = new LatePictures();
    // Nothing is served before the painters have said what there is.
    await expect.poll(() => addressOf(last), { timeout: PATIENCE, interval: 20 }).toBeDefined();
  }
  // The same port again, because the page goes on asking at the address of the first server.
  const second = await startPractice({ clientDir: client, port: first.port, lateFiles: late, log() {} });
  const sizes = ['Login_png', 'Scene59_png'].map(
    (key) => new Promise((done) => page.load(key, (picture) => done(picture?.width))),
  );
  expect(await Promise.all(sizes)).toEqual([300, 300]);
  await second.close();
});

async function fetchBytes(url: string): Promise<Uint8Array> {
  const answer = await fetch(url);
  // `fetch` does not reject on a bad status, so it is thrown here, with outages kept apart from
  // other errors by their class.
  if (!answer.ok) throw new (isOutage(answer.status) ? Outage : Error)(`${answer.status}`);
  return new Uint8Array(await answer.arrayBuffer());
}

test('what is drawn first has the names of groups', async () => {
  // Drops the recipes that `beforeEach` has set, so that the names are compared with those the
  // environment itself leads to.
  vi.unstubAllEnvs();
  const groups = new Set((await loadRecipes()).map(({ group }) => group));
  // A misspelt group in `FIRST` or `NEXT` would turn up here beside 'Sound', the one name that no
  // recipe bears.
  expect([...FIRST, ...NEXT].filter((group) => !groups.has(group))).toEqual(['Sound']);
});
