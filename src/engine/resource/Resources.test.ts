import { afterEach, beforeEach, expect, test } from 'vitest';
import { setReporter } from '../report.ts';
import { clock } from '../time/Clock.ts';
import { ManualTime } from '../time/ManualTime.ts';
import type { ResourceList, SheetFile } from './format.ts';
import { Outage, pictureSize, stillLoader, type LoadedPicture } from './Loader.ts';
import { Resources, type ResourceEvent } from './Resources.ts';
import type { Texture } from './Texture.ts';

const sheet: SheetFile = {
  scale: 0.5,
  frames: {
    Shop_a_png: { x: 0, y: 0, w: 20, h: 10 },
    Shop_b_png: { x: 20, y: 0, w: 10, h: 10, offX: 4, offY: 2, sourceW: 30, sourceH: 20, grid: [8, 8, 4, 4] },
  },
};

const list: ResourceList = {
  groups: { shop: ['Shop_json', 'back_png'], town: ['Town_json', 'back_png'], one: ['a_txt', 'b_txt'] },
  resources: {
    Shop_json: { type: 'sheet', url: 'shop.json', keys: Object.keys(sheet.frames) },
    Town_json: { type: 'sheet', url: 'town.json', keys: ['Town_a_png'] },
    Missing_png: { type: 'image', url: 'missing.png' },
    back_png: { type: 'image', url: 'back.png' },
    ...Object.fromEntries(['a', 'b', 'c', 'd', 'e', 'f', 'g'].map((n) => [`${n}_txt`, { type: 'text', url: n }])),
  } as ResourceList['resources'],
};

/** Files that arrive when the test says so. */
class Line {
  asked: string[] = [];
  destroyed: string[] = [];
  private waiting = new Map<string, { give: (content: string) => void; fail: (error: Error) => void }>();

  readonly loader = {
    bytes: async (url: string) => new TextEncoder().encode(await this.ask(url)).buffer as ArrayBuffer,
    text: (url: string) => this.ask(url),
    picture: async (url: string): Promise<LoadedPicture> => {
      await this.ask(url);
      return { handle: { destroy: () => this.destroyed.push(url) }, width: 40, height: 40 };
    },
  };

  private ask(url: string): Promise<string> {
    this.asked.push(url);
    return new Promise((give, fail) => this.waiting.set(url, { give, fail }));
  }

  async arrive(url: string, content = ''): Promise<void> {
    this.waiting.get(url)!.give(content);
    await settled();
  }

  async fail(url: string, fault: Error = new Outage()): Promise<void> {
    this.waiting.get(url)!.fail(fault);
    await settled();
  }
}

const settled = () => new Promise<void>((done) => setImmediate(done));

/** Longer than a failed file waits before it is tried again. */
const pause = () => {
  time.advance(1000);
  return settled();
};

let time: ManualTime;
let line: Line;
let resources: Resources;
let reports: string[];
let restore: Parameters<typeof setReporter>[0];

beforeEach(() => {
  time = ManualTime.install();
  line = new Line();
  resources = new Resources(line.loader);
  resources.addList(list, 'res/');
  reports = [];
  restore = setReporter((message) => reports.push(message));
});

afterEach(() => {
  setReporter(restore);
  clock.use();
});

async function loadShop(): Promise<void> {
  const done = resources.loadGroup('shop');
  await line.arrive('res/shop.json', JSON.stringify(sheet));
  await line.arrive('res/shop.webp');
  await line.arrive('res/back.png');
  await done;
}

test('at most five files are on their way, and what matters more goes first', async () => {
  for (const key of ['a', 'b', 'c', 'd', 'e', 'f']) resources.loadItem(`${key}_txt`, undefined, { priority: 1 });
  resources.loadItem('g_txt', undefined, { priority: 2 });
  expect(line.asked).toEqual(['res/a', 'res/b', 'res/c', 'res/d', 'res/e']);
  await line.arrive('res/c');
  await line.arrive('res/a');
  expect(line.asked.slice(5)).toEqual(['res/g', 'res/f']);
});

test('a picture key finds its sheet, which is loaded once for everybody', async () => {
  const got: (Texture | null)[] = [];
  resources.load('Shop_b_png', (texture) => got.push(texture));
  resources.load('Shop_a_png', (texture) => got.push(texture));
  expect(resources.get('Shop_a_png')).toBeNull();
  await line.arrive('res/shop.json', JSON.stringify(sheet));
  await line.arrive('res/shop.webp');
  expect(line.asked).toEqual(['res/shop.json', 'res/shop.webp']);
  // Stored at half size: everything but the place in the file counts double.
  expect(got[0]).toMatchObject({ width: 60, height: 40, grid: [8, 8, 4, 4] });
  expect(got[0]!.trim).toMatchObject({ x: 8, y: 4, width: 20, height: 20 });
  expect(got[1]).toBe(resources.get('Shop_a_png'));
  // Once loaded, the answer comes at once.
  resources.load('Shop_a_png', (texture) => got.push(texture));
  expect(got).toHaveLength(3);
});

test('a failed file is tried twice, then told, and can be asked for again', async () => {
  const events: ResourceEvent[] = [];
  resources.on(Resources.ITEM_ERROR, (event) => events.push(event));
  const got: unknown[] = [];
  resources.loadItem('a_txt', (value) => got.push(value));
  await line.fail('res/a');
  expect(line.asked).toEqual(['res/a']);
  await pause();
  await line.fail('res/a');
  expect(got).toEqual([null]);
  expect(events).toMatchObject([{ key: 'a_txt', url: 'res/a' }]);
  expect(reports).toEqual(['res/a could not be loaded']);
  resources.loadItem('a_txt', (value) => got.push(value));
  await line.arrive('res/a', 'hello');
  expect(got).toEqual([null, 'hello']);
  expect(resources.text('a_txt')).toBe('hello');
});

test('a picture that the line has lost is asked for ever more seldom, and nothing waits for it meanwhile', async () => {
  const [shown, opened]: unknown[][] = [[], []];
  resources.maxLoads = 1;
  resources.load('back_png', (texture) => shown.push(texture));
  void resources.loadGroup('town').then((isWhole) => opened.push(isWhole));
  await line.fail('res/back.png');
  // Its place on the line is free.
  expect(line.asked).toEqual(['res/back.png', 'res/town.json', 'res/town.webp']);
  await line.arrive('res/town.json', '{"scale":1,"frames":{}}');
  await line.arrive('res/town.webp');
  expect(opened).toEqual([]);
  const tries: number[] = [];
  for (let second = 0; second < 60; second += 0.2) {
    const before = line.asked.length;
    time.advance(200);
    if (line.asked.length === before) continue;
    tries.push(Math.round(second));
    await line.fail('res/back.png');
  }
  expect([tries, opened, shown]).toEqual([[0, 1, 3, 6, 12, 25, 40, 55], [false], []]);

  resources.lineIsBack();
  await line.arrive('res/back.png');
  expect(shown).toEqual([resources.get('back_png')]);
  expect([shown[0] === null, reports]).toEqual([false, []]);
});

test('what the server refuses is not asked for again', async () => {
  const got: unknown[] = [];
  resources.load('back_png', (texture) => got.push(texture));
  await line.fail('res/back.png', new Error('the server answered 404'));
  time.advance(60_000);
  resources.lineIsBack();
  expect([got, line.asked, reports]).toEqual([[null], ['res/back.png'], ['res/back.png could not be loaded']]);
});

test('a group tells its progress, and at its end whether something is missing', async () => {
  const events: string[] = [];
  for (const type of [Resources.GROUP_PROGRESS, Resources.GROUP_COMPLETE, Resources.GROUP_ERROR] as const) {
    resources.on(type, (event) => events.push(`${event.type} ${event.group} ${event.loaded}/${event.total}`));
  }
  const first = resources.loadGroup('one');
  expect(resources.loadGroup('one')).toBe(first);
  await line.arrive('res/a');
  await line.fail('res/b');
  await pause();
  await line.fail('res/b');
  expect(await first).toBe(false);
  const second = resources.loadGroup('one');
  await line.arrive('res/b', 'now');
  expect(await second).toBe(true);
  expect(events).toEqual([
    'groupProgress one 1/2',
    'groupProgress one 1/2',
    'groupLoadError one 1/2',
    'groupProgress one 1/2',
    'groupProgress one 2/2',
    'groupComplete one 2/2',
  ]);
});

test('a group that is let go spares what another loaded group holds', async () => {
  await loadShop();
  void resources.loadGroup('town');
  expect(resources.destroy('shop')).toBe(true);
  expect(line.destroyed).toEqual(['res/shop.webp']);
  expect(resources.get('back_png')).not.toBeNull();
  expect(resources.destroy('back_png')).toBe(false);
  expect(resources.destroy('town')).toBe(true);
  expect(line.destroyed).toEqual(['res/shop.webp', 'res/back.png']);
});

test('whoever shows a picture is blanked before its pixels go', async () => {
  resources.load('back_png', () => {});
  await line.arrive('res/back.png');
  const texture = resources.get('back_png')!;
  const seen: string[] = [];
  texture.addUser({ blank: () => seen.push(`blank, ${line.destroyed.length} destroyed`) });
  resources.destroy('back_png');
  expect(seen).toEqual(['blank, 0 destroyed']);
  expect(texture.destroyed).toBe(true);
  expect(resources.get('back_png')).toBeNull();
});

test('what arrives after it was let go is dropped, and a new request loads anew', async () => {
  const got: unknown[] = [];
  resources.load('back_png', (texture) => got.push(texture));
  expect(resources.destroy('back_png')).toBe(true);
  expect(got).toEqual([null]);
  await line.arrive('res/back.png');
  expect(resources.get('back_png')).toBeNull();
  expect(line.destroyed).toEqual(['res/back.png']);
  resources.load('back_png', (texture) => got.push(texture));
  await line.arrive('res/back.png');
  expect(got[1]).toBe(resources.get('back_png'));
});

test('a picture that is let go does not take away its sheet from those who wait for another', async () => {
  const got: (Texture | null)[] = [];
  resources.load('Shop_b_png', (texture) => got.push(texture));
  expect([resources.isShown('Shop_a_png'), resources.destroy('Shop_a_png')]).toEqual([true, false]);
  await line.arrive('res/shop.json', JSON.stringify(sheet));
  await line.arrive('res/shop.webp');
  expect(got).toEqual([resources.get('Shop_b_png')]);
  expect(got[0]).not.toBeNull();
});

test('a key that nobody has drawn shows the neutral tile and is told once', async () => {
  const got: unknown[] = [];
  resources.load('Nothing_png', (texture) => got.push(texture));
  resources.load('Nothing_png', (texture) => got.push(texture));
  await line.arrive('res/missing.png');
  expect(got).toEqual([resources.get('Missing_png'), resources.get('Missing_png')]);
  expect(resources.get('Nothing_png')).toBe(resources.get('Missing_png'));
  expect(reports).toEqual(['there is no picture Nothing_png']);
});

test('an address is found under its key wherever the list has put it, and otherwise loaded as it stands', async () => {
  resources.loadItem('resource/effects/Shop.json', undefined, { type: 'sheet' });
  resources.load('https://heads.example/7.png', () => {});
  resources.loadItem('http://x/Shop.json', undefined, { type: 'binary' });
  expect(line.asked).toEqual(['res/shop.json', 'res/shop.webp', 'https://heads.example/7.png', 'http://x/Shop.json']);
});

test('one picture under several names is loaded once', async () => {
  resources.addList({
    groups: { both: ['day_jpg', 'night_jpg'] },
    resources: { day_jpg: { type: 'image', url: 'city.webp' }, night_jpg: { type: 'image', url: 'city.webp' } },
  });
  const loaded = resources.loadGroup('both');
  await line.arrive('city.webp');
  expect(await loaded).toBe(true);
  expect(line.asked).toEqual(['city.webp']);
  expect(resources.get('night_jpg')).toBe(resources.get('day_jpg'));
});

test('an address that was let go without being there can be loaded as anything', async () => {
  resources.destroy('http://platform/?file=a');
  expect(resources.item('http://platform/?file=a')).toBeNull();
  resources.loadItem('http://platform/?file=a', () => {}, { type: 'text' });
  await line.arrive('http://platform/?file=a', 'rows');
  expect(resources.text('http://platform/?file=a')).toBe('rows');
});

test('a broken sheet is told like a missing one', async () => {
  const got: unknown[] = [];
  resources.load('Shop_a_png', (texture) => got.push(texture));
  await line.arrive('res/shop.json', '{}');
  await line.arrive('res/shop.webp');
  expect([got, line.destroyed, reports.length]).toEqual([[null], ['res/shop.webp'], 1]);
});

test('without a browser pictures have the size that their files tell', async () => {
  const png = Buffer.from('89504e470d0a1a0a0000000d49484452000002ee00000536', 'hex');
  const plain = new Resources(stillLoader(() => png));
  const texture = await new Promise<Texture | null>((done) => plain.load('x/back.png', done));
  expect(texture).toMatchObject({ width: 750, height: 1334 });
});

test.each([
  ['lossless WebP', '5249464600000000574542505650384c000000002fed424d010000', 750, 1334],
  ['lossy WebP', '52494646000000005745425056503820000000000000009d012aee023605', 750, 1334],
  ['WebP with extras', '524946460000000057454250565038580000000000000000ed0200350500', 750, 1334],
  ['JPEG', `ffd8ffe00010${'00'.repeat(14)}ffc0001108053602ee03`, 750, 1334],
])('reads the size of %s', (_name, hex, width, height) => {
  expect(pictureSize(new Uint8Array(Buffer.from(`${hex}00000000`, 'hex')))).toEqual({ width, height });
});
