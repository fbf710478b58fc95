/*
 * Drives ImageQLoader with a loader whose downloads end only when a test says so, which lets the
 * test choose the order in which pictures arrive or fail. Asking for an uploaded head puts an
 * entry into `downloads` under its role id, and calling that entry ends the download. The checks
 * then look at what the view shows and what ImageLRUCache holds. Both the store and the waiting
 * list are static, so they are emptied before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { settle } from '../../../tests/support/serveSheets.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import { Image } from '../../engine/kit/Image.ts';
import { setReporter } from '../../engine/report.ts';
import type { LoadedPicture } from '../../engine/resource/Loader.ts';
import { resources } from '../../engine/resource/Resources.ts';
import { Texture } from '../../engine/resource/Texture.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { ImageLRUCache } from './ImageLRUCache.ts';
import { ImageQLoader } from './ImageQLoader.ts';

/** Role id → lets its picture arrive, or fail. */
let downloads: Map<number, (ok?: boolean) => Promise<void>>;
let time: ManualTime;
let view: Image;

beforeEach(() => {
  time = ManualTime.install();
  standIn({ SourceUtils: { getServerConfig: () => 'http://platform/' }, AppConfig: { IsChecking: false } });
  // Builds the URL of each head left in the store, so the server config has to be in place before
  // it.
  ImageQLoader.clean();
  downloads = new Map();
  view = new Image();
  resources.useLoader({
    bytes: async () => new ArrayBuffer(0),
    text: async () => '',
    picture: (url) =>
      new Promise<LoadedPicture>((arrive, fail) => {
        // A later load of the same URL replaces the entry, so a test steers the newest attempt.
        downloads.set(Number(url.split('rid=')[1]), (ok = true) => {
          if (ok) arrive({ handle: { destroy() {} }, width: 9, height: 9 });
          else fail(new Error('no picture'));
          return settle();
        });
      }),
  });
});

function shows(rid: number): boolean {
  return view.source instanceof Texture && view.source === ImageLRUCache.get(rid);
}

test('a head is built in, downloaded, or comes from the store', async () => {
  ImageQLoader.source(view, 7, 1);
  expect(view.source).toBe('FRoleHead_RoleHead7_png');
  standIn({ AppConfig: { IsChecking: true } });
  ImageQLoader.source(view, 7, 1);
  expect(view.source).toBe('FRoleHead1_RoleHead7_png');
  ImageQLoader.source(view, 8, 1, 1);
  expect(view.source).toBe('FRoleHead1_RoleHead8_png');
  await downloads.get(1)!();
  expect(shows(1)).toBe(true);
  // Emptied so that its size counts new downloads only: a stored head is set at once and starts
  // none.
  downloads.clear();
  const other = new Image();
  ImageQLoader.source(other, 7, 1, 1);
  expect([other.source, downloads.size]).toEqual([view.source, 0]);
});

test.each([
  [2, 3],
  [3, 2],
])('a reused view ends with the face asked for last, whatever arrives first (%i, then %i)', async (first, second) => {
  ImageQLoader.source(view, 1, 2, 1);
  ImageQLoader.source(view, 1, 3, 1);
  // The image waits for the number of its last request alone, so the picture of role 2 never
  // reaches the view, yet it is stored for later use.
  await downloads.get(first)!();
  await downloads.get(second)!();
  expect(shows(3)).toBe(true);
  expect(ImageLRUCache.get(2)).toBeDefined();
});

test('a built-in head cancels the download before it, and not the one after', async () => {
  ImageQLoader.source(view, 1, 4, 1);
  ImageQLoader.source(view, 5, 0);
  ImageQLoader.source(view, 1, 6, 1);
  await downloads.get(4)!();
  expect(view.source).toBe('FRoleHead_RoleHead1_png');
  await downloads.get(6)!();
  expect(shows(6)).toBe(true);
});

test('after a failure the built-in head stays, and later downloads arrive', async () => {
  const before = setReporter(() => {});
  ImageQLoader.source(view, 8, 7, 1);
  await downloads.get(7)!(false);
  time.advance(500);
  await settle();
  await downloads.get(7)!(false);
  expect(view.source).toBe('FRoleHead_RoleHead8_png');
  ImageQLoader.source(view, 8, 9, 1);
  await downloads.get(9)!();
  expect(shows(9)).toBe(true);
  setReporter(before);
});

test('the store keeps the 200 that arrived last; a new login drops them and whatever is on its way', async () => {
  for (let rid = 1000; rid <= 1200; rid++) {
    ImageQLoader.source(view, 1, rid, 1);
    await downloads.get(rid)!();
    // Reading does not make a head younger: the store goes by arrival, so 1200, the 201st, still
    // pushes out 1000.
    ImageLRUCache.get(1000);
  }
  expect([ImageLRUCache.get(1000), shows(1200)]).toEqual([undefined, true]);
  expect(resources.item(ImageQLoader.imageUrl(1000))).toBeNull();
  ImageQLoader.source(view, 1, 2000, 1);
  const { source } = view;
  // Moves `lastCleaned` up to the request for 2000, so that its picture counts as old on arrival
  // and is released, neither stored nor shown.
  ImageQLoader.clean();
  await downloads.get(2000)!();
  expect([view.source, ImageLRUCache.get(2000), ImageLRUCache.get(1200)]).toEqual([source, undefined, undefined]);
});
