import { expect, test } from 'vitest';
import { settle } from '../../../tests/support/serveSheets.ts';
import { EngineObject } from '../events.ts';
import { ManualTime } from '../time/ManualTime.ts';
import { Outage } from './Loader.ts';
import { Resources, URGENT } from './Resources.ts';

/** Sheets a to d, of which b and c are the interface's, on a line where a file arrives when the test says so. */
function slowLine() {
  const asked: string[] = [];
  const waiting: (() => void)[] = [];
  const ask = (url: string) => new Promise<void>((arrive) => (asked.push(url), waiting.push(arrive)));
  const resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    text: (url) => ask(url).then(() => JSON.stringify({ scale: 1, frames: {} })),
    picture: async () => ({ handle: { destroy() {} }, width: 1, height: 1 }),
    store: ask,
  });
  const sheets = [...'abcd'].map((key) => [key, { type: 'sheet', url: `${key}.json`, ahead: 'bc'.includes(key) }]);
  resources.addList({ groups: { back: ['a', 'b'] }, resources: Object.fromEntries(sheets) });
  const arrive = async () => {
    for (const one of waiting.splice(0)) one();
    await settle();
  };
  return { resources, asked, arrive };
}

test('background pictures give way to the program, also to one that fails; a wanted picture does not', async () => {
  const { resources, asked } = slowLine();
  let fail = (): void => {};
  resources.giveWayTo(new Promise((_, no) => (fail = no)));
  void resources.loadGroup('back');
  resources.loadItem('b');
  expect(asked).toEqual(['b.json']);
  fail();
  await settle();
  expect(asked).toEqual(['b.json', 'a.json']);
});

test('background pictures wait for the last of several downloads', async () => {
  const { resources, asked } = slowLine();
  let finish = (): void => {};
  resources.giveWayTo(Promise.resolve());
  void resources.loadGroup('back');
  resources.giveWayTo(new Promise<void>((done) => (finish = done)));
  await settle();
  expect(asked).toEqual([]);
  finish();
  await settle();
  expect(asked).toContain('a.json');
});

test('what lies in front has its pictures first; once it has gone, all come in the order asked', async () => {
  const { resources, asked, arrive } = slowLine();
  resources.maxLoads = 1;
  for (const key of 'ab') resources.loadItem(key);
  const view = new EngineObject();
  resources.inFront = () => view;
  for (const key of 'cd') resources.loadItem(key);
  await arrive();
  resources.inFront = () => null;
  for (let file = 0; file < 2; file++) await arrive();
  expect(asked).toEqual(['a.json', 'c.json', 'b.json', 'd.json']);
});

test('where pictures come one at a time, an urgent one goes beside them', () => {
  const { resources, asked } = slowLine();
  resources.maxLoads = 1;
  for (const key of 'ab') resources.loadItem(key);
  resources.loadItem('c', undefined, { priority: URGENT });
  expect(asked).toEqual(['a.json', 'c.json']);
});

test('pictures that hang, in front and behind, hold the others up for a while only', async () => {
  const { resources, asked } = slowLine();
  const time = ManualTime.install();
  const view = new EngineObject();
  resources.inFront = () => view;
  resources.loadItem('a');
  for (const key of 'bcd') resources.loadItem(key, undefined, { priority: 1 });
  expect(asked).toEqual(['a.json', 'b.json']);
  time.advance(12_000);
  await settle();
  // The line may only be slow, and what lies in front would have the less of it.
  expect(asked).toEqual(['a.json', 'b.json', 'c.json']);
  time.advance(12_000);
  await settle();
  expect(asked).toEqual(['a.json', 'b.json', 'c.json', 'd.json']);
});

test('pictures behind come one at a time while one in front is on its way, and together once that has gone', async () => {
  const { resources, asked, arrive } = slowLine();
  const view = new EngineObject();
  resources.inFront = () => view;
  resources.loadItem('a');
  for (const key of 'bcd') resources.loadItem(key, undefined, { priority: 1 });
  expect(asked).toEqual(['a.json', 'b.json']);
  await arrive();
  expect(asked).toEqual(['a.json', 'b.json', 'c.json', 'd.json']);
});

test('the interface is fetched one sheet at a time while nothing else loads, and takes no memory', async () => {
  const { resources, asked, arrive } = slowLine();
  resources.loadItem('a');
  resources.fetchAhead();
  await settle();
  expect(asked).toEqual(['a.json']);
  await arrive();
  expect(asked).toEqual(['a.json', 'b.json', 'b.webp']);
  for (let sheet = 0; sheet < 3; sheet++) await arrive();
  expect(asked).toEqual(['a.json', 'b.json', 'b.webp', 'c.json', 'c.webp']);
  expect([resources.item('b'), resources.item('c')]).toEqual([null, null]);
});

test('nothing is fetched ahead while something else needs the line, and what has begun is broken off', async () => {
  const [begun, broken]: string[][] = [[], []];
  const resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    text: async () => '',
    picture: async () => ({ handle: { destroy() {} }, width: 1, height: 1 }),
    store: (url, signal) =>
      new Promise((_, fail) => {
        begun.push(url);
        signal.addEventListener('abort', () => {
          broken.push(url);
          fail(new Outage());
        });
      }),
  });
  resources.addList({ groups: {}, resources: { a: { type: 'sheet', url: 'a.json', ahead: true } } });
  resources.fetchAhead();
  await settle();
  let free = (): void => {};
  resources.giveWayTo(new Promise<void>((done) => (free = done)));
  await settle();
  expect([begun, broken]).toEqual([
    ['a.json', 'a.webp'],
    ['a.json', 'a.webp'],
  ]);
  free();
  await settle();
  expect(begun).toEqual(['a.json', 'a.webp', 'a.json', 'a.webp']);
});

test('what the line has lost while it was idle is fetched once it is back', async () => {
  const time = ManualTime.install();
  const stored: string[] = [];
  let isGone = true;
  const resources = new Resources({
    bytes: () => Promise.reject(new Outage()),
    text: () => Promise.reject(new Outage()),
    picture: () => Promise.reject(new Outage()),
    store: async (url) => {
      if (isGone) throw new Outage();
      stored.push(url);
    },
  });
  const sheet = (url: string) => ({ type: 'sheet', url, ahead: true }) as const;
  resources.addList({ groups: {}, resources: { a: sheet('a.json'), b: sheet('b.json') } });
  resources.fetchAhead();
  await settle();
  isGone = false;
  time.advance(10_000);
  await settle();
  expect(stored).toEqual(['b.json', 'b.webp', 'a.json', 'a.webp']);
});

test('what lies behind a button comes once that is shown; nothing comes over a dear line', async () => {
  const time = ManualTime.install();
  const stored: string[] = [];
  let isDear = true;
  const resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    text: async () => '',
    picture: async () => ({ handle: { destroy() {} }, width: 1, height: 1 }),
    store: async (url) => void stored.push(url),
    isDear: () => isDear,
  });
  const sheet = (url: string) => ({ type: 'sheet', url, ahead: true }) as const;
  resources.addList({
    groups: { Sea: ['sea'], Clan: ['clan'] },
    resources: {
      sea: sheet('sea.json'),
      clan: sheet('clan.json'),
      staff: sheet('staff.json'),
      SeaBtn_png: { type: 'image', url: 'sea.png' },
      ClanBtn_png: { type: 'image', url: 'clan.png' },
    },
  });
  const show = (button: string): void => resources.load(button, (texture) => texture!.addUser({ blank() {} }));
  const come = async (milliseconds: number): Promise<string[]> => {
    time.advance(milliseconds);
    await settle();
    return stored.splice(0);
  };
  show('SeaBtn_png');
  await settle();
  resources.fetchAhead({ SeaBtn_png: ['Sea'], ClanBtn_png: ['Sea', 'Clan'] });
  expect(await come(30_000)).toEqual([]);
  isDear = false;
  expect(await come(10_000)).toEqual(['staff.json', 'staff.webp', 'sea.json', 'sea.webp']);
  expect(await come(5000)).toEqual([]);
  show('ClanBtn_png');
  await settle();
  // The other button has brought the sea.
  expect(await come(1000)).toEqual(['clan.json', 'clan.webp']);
});
