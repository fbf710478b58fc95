/*
 * Checks when pictures are kept, shared and destroyed, for the counted pictures of the panels
 * (ImageManager with ResRef) and for the map caches built on ImageCache. A spy on
 * `resources.destroy` notes each key in `destroyed` and still destroys it, so the tests can
 * compare the exact order. Loads go through `serveSheets`, whose `loads` lists the files asked
 * for, and `settle` lets them finish. ResRef keeps its state in static fields, which are emptied
 * before each test because the counts below depend on it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { serveSheets, settle } from '../../../tests/support/serveSheets.ts';
import { Stage } from '../../engine/display/Stage.ts';
import { Image } from '../../engine/kit/Image.ts';
import { setReporter } from '../../engine/report.ts';
import { usePictures } from '../../engine/resource/pictures.ts';
import { resources, URGENT } from '../../engine/resource/Resources.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { DynamicCache } from './DynamicCache.ts';
import { ImageCache } from './ImageCache.ts';
import { ImageManager } from './ImageManager.ts';
import { ResRef } from './ResRef.ts';
import { ShopBuildCache } from './ShopBuildCache.ts';

let time: ManualTime;
let destroyed: string[];

beforeEach(() => {
  time = ManualTime.install();
  usePictures(resources);
  destroyed = [];
  // Has to come before `destroy` is bound, or the new spy would call the one of the test before,
  // which also writes to `destroyed`.
  vi.restoreAllMocks();
  const destroy = resources.destroy.bind(resources);
  vi.spyOn(resources, 'destroy').mockImplementation((key) => {
    destroyed.push(key);
    return destroy(key);
  });
  ResRef.$lists.removeAll();
  ResRef.$caches.removeAll();
  ResRef.$removes.length = 0;
});

function addPictures(...keys: string[]): void {
  resources.addList({
    groups: {},
    resources: Object.fromEntries(keys.map((key) => [key, { type: 'image', url: `${key}.png` }])),
  });
}

/** Releases so many keys that nobody ever held. */
function releaseMany(prefix: string, count: number): void {
  // `putUI` releases by default, so each key goes straight to the thirty released last; from the
  // 31st on, the oldest moves to `$removes`.
  for (let i = 0; i < count; i++) ImageManager.putUI(prefix + i);
}

test('a released picture stays among the last thirty, and goes 300 ms after the last clean-up', () => {
  ImageManager.putUI('twice', false);
  ImageManager.putUI('twice', false);
  // One of two uses is given back, so the key is still in use and does not enter the released
  // ones.
  ImageManager.putUI('twice');
  releaseMany('a', 31);
  ImageManager.cleanUI();
  time.advance(200);
  // Calls off the pass due at 300 ms and sets one for 500 ms; that is why nothing is destroyed at
  // 400 ms.
  ImageManager.cleanUI();
  time.advance(200);
  expect(destroyed).toEqual([]);
  time.advance(100);
  expect(destroyed).toEqual(['a0']);
  // Taking a1 again pulls it out of the released keys. That leaves a2 to a30, and with "twice"
  // there are thirty, which the thirty b keys push out completely.
  ImageManager.putUI('a1', false);
  ImageManager.putUI('twice');
  releaseMany('b', 30);
  ResRef.destroyRes();
  expect(destroyed).toContain('twice');
  expect(destroyed).not.toContain('a1');
});

test('one pass destroys 65 keys, each once', () => {
  ResRef.$removes.push('x', 'x');
  // Of 130 keys the last thirty stay and 100 follow the two x, so 102 wait. The first pass ends
  // once it has destroyed 65: x and c0 to c63, with the second x skipped. The remaining 36 go in
  // the next pass, 101 in all.
  releaseMany('c', 130);
  ResRef.destroyRes();
  expect(destroyed).toHaveLength(65);
  expect(new Set(destroyed).size).toBe(65);
  ResRef.destroyRes();
  expect(destroyed).toHaveLength(101);
});

test('the list of pictures in use tells how often it contains one', () => {
  // `removeRef` takes the count as a yes or no: a key counts as released only when it is down to
  // 0.
  for (const key of ['a', 'a']) ResRef.$lists.add(key);
  expect(['a', 'b'].map((key) => ResRef.$lists.contains(key))).toEqual([2, 0]);
});

test('shared pictures are not counted, their group is; pictures on the screen outlive it', async () => {
  const shared = ['FCommon_Cash_png', 'FMainUI_json', 'PlayerHalf_Role_1_png'];
  for (const key of shared) ImageManager.putUI(key, false);
  ImageManager.putUI(null);
  expect(ResRef.$lists.length).toBe(0);

  addPictures('shown');
  resources.addList({ groups: { FCommon: ['shown'] }, resources: {} });
  serveSheets({});
  const image = new Image('shown');
  new Stage().addChild(image);
  await settle();
  // The group's name lacks the underscore of the shared "FCommon_", so it is counted like any
  // other key. The thirty d keys then push it out.
  ImageManager.putUI('FCommon');
  releaseMany('d', 30);
  ResRef.destroyRes();
  expect(image.texture).not.toBeNull();
  image.removeFromParent();
  // One more key pushes out d0. The group is not destroyed a second time, yet its picture is gone
  // now that no image on the stage shows it.
  releaseMany('e', 1);
  ResRef.destroyRes();
  expect(destroyed).toEqual(['FCommon', 'd0']);
  expect(image.texture?.destroyed).toBe(true);
});

test('requests for one picture share a load; with "replace" only the newest is answered', async () => {
  addPictures('tile', 'car');
  const { loads } = serveSheets({});
  const cache = new ImageCache();
  const got: string[] = [];
  const take = (_: unknown, data: string): unknown => got.push(data);
  cache.getResAsync('tile', take, null, 'tile 1');
  cache.getResAsync('tile', take, null, 'tile 2');
  cache.getResAsync('car', take, null, 'car 1', true);
  // Replaces the list of those waiting but starts no second load, so "car 1" is dropped and the
  // one load answers "car 2".
  cache.getResAsync('car', take, null, 'car 2', true);
  await settle();
  expect(got).toEqual(['tile 1', 'tile 2', 'car 2']);
  expect(loads).toEqual(['tile.png', 'car.png']);
  // Needs no `settle`: a loaded picture is handed over within the call.
  cache.getResAsync('tile', take, null, 'at once');
  expect(got.at(-1)).toBe('at once');
});

test('the player has his own building first, also where a neighbour has asked for the same picture', async () => {
  addPictures('cinema', 'school', 'bakery');
  const { loads } = serveSheets({});
  const { maxLoads } = resources;
  // With one load at a time the order of `loads` shows the priorities. The cinema has already
  // begun, so the urgent bakery can only overtake the school.
  resources.maxLoads = 1;
  const cache = new ImageCache();
  const got: string[] = [];
  for (const key of ['cinema', 'school', 'bakery']) cache.getResAsync(key, () => got.push(key));
  cache.getResAsync('bakery', () => got.push('own'), null, undefined, false, URGENT);
  await settle();
  resources.maxLoads = maxLoads;
  expect(loads).toEqual(['cinema.png', 'bakery.png', 'school.png']);
  // `arrived` deletes the waiting list before it answers, so the extra load call made for the
  // urgent request cannot answer anyone twice.
  expect(got.filter((one) => one === 'own')).toHaveLength(1);
});

test('what a map has not got by its end does not hold up the next one', async () => {
  addPictures('old 1', 'old 2', 'next');
  const { loads } = serveSheets({});
  const maxLoads = resources.maxLoads;
  resources.maxLoads = 1;
  const cache = new ImageCache();
  const got: string[] = [];
  for (const key of ['old 1', 'old 2']) cache.getResAsync(key, () => got.push(key));
  // The first old picture already has the only place and shows up in `loads`; the second is still
  // queued and never starts. Neither is handed over.
  cache.removeAll();
  cache.getResAsync('next', () => got.push('next'));
  await settle();
  resources.maxLoads = maxLoads;
  expect([loads, got]).toEqual([['old 1.png', 'next.png'], ['next']]);
});

test('whoever fails with a picture keeps it from nobody else', async () => {
  const reports = vi.fn();
  const before = setReporter(reports);
  addPictures('shared');
  serveSheets({});
  const cache = new ImageCache();
  const take = vi.fn();
  // This one is first in line, so its error would keep the picture from the next if the steps were
  // not run separately.
  cache.getResAsync('shared', () => {
    throw new Error('planted');
  });
  cache.getResAsync('shared', take);
  await settle();
  expect([take.mock.calls.length, reports.mock.calls.length]).toEqual([1, 1]);
  setReporter(before);
});

test('a picture that failed is loaded again by the next request', async () => {
  const before = setReporter(() => {});
  addPictures('broken');
  const { loads } = serveSheets({});
  for (let i = 0; i < 2; i++) {
    // The failed load must clear its waiting list. Otherwise the second request would merely join
    // that list, and no load would start for it.
    ImageManager.tradeMapCache.getResAsync('broken', () => {});
    await settle();
  }
  expect(loads).toHaveLength(2);
  setReporter(before);
});

test('a full cache destroys what was used longest ago, but nothing that is on the screen', async () => {
  addPictures('t1', 't2', 't3', 't4');
  serveSheets({});
  const cache = new ImageCache(2);
  const image = new Image();
  new Stage().addChild(image);
  cache.getResAsync('t1', (texture) => (image.source = texture));
  await settle();
  // With room for two, t3 pushes t1 out of the cache. Its texture lives on while the image shows
  // it, and goes before t2 once the image has let go.
  for (const key of ['t2', 't3']) cache.getResAsync(key, () => {});
  await settle();
  expect([cache.exist('t1'), image.texture?.destroyed, destroyed]).toEqual([false, false, []]);
  image.source = null;
  cache.getResAsync('t4', () => {});
  await settle();
  expect(destroyed).toEqual(['t1', 't2']);
  cache.removeAll();
  expect([cache.existRes('t3'), cache.existRes('t4')]).toEqual([false, false]);
});

test('buildings, cars and passers-by are kept by sheet', () => {
  const sheet = (keys: string[]) => ({ type: 'sheet', url: 's.json', keys }) as const;
  resources.addList({
    groups: {},
    resources: { shop_101_2_json: sheet(['Bottom_101_2', 'Top_101_2']), npc_3050_1_json: sheet(['npc_3050_Bottom']) },
  });
  const shops = new ShopBuildCache(3);
  // Bottom and top share one sheet and so one entry. The five keys make four entries for three
  // places, and the sheet used longest ago goes.
  for (const key of ['Bottom_101_2', 'Top_101_2', 'npc_3050_Bottom', '2001_png', 'env_101_2']) shops.pack(key);
  const cars = new DynamicCache(1, 2);
  // Both directions of 01 count as one sheet; 02 takes the only place from it.
  for (const key of ['01ne', '01sw', '02ne']) cars.pack(key);
  expect(destroyed).toEqual(['shop_101_2_json', 'mapCar_01_json']);
});
