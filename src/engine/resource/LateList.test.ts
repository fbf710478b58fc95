import { afterEach, beforeEach, expect, test } from 'vitest';
import { settle } from '../../../tests/support/serveSheets.ts';
import { EngineObject } from '../events.ts';
import { setReporter } from '../report.ts';
import { ManualTime } from '../time/ManualTime.ts';
import type { ResourceEntry, ResourceList } from './format.ts';
import { Outage } from './Loader.ts';
import { Resources } from './Resources.ts';

/** A server that is still drawing two sheets and a scene. */
const coming: Record<string, ResourceEntry> = {
  Shop_json: { type: 'sheet', url: '', keys: ['Shop_a_png', 'Shop_b_png'], placeholders: '60x20 0 0000,30x30 0 0000' },
  Bank_json: { type: 'sheet', url: '', keys: ['Bank_png'] },
  Hall_jpg: { type: 'image', url: '', placeholders: '750x1334 0 0000' },
};
const sheet = (url: string, ...keys: string[]): ResourceEntry => ({ type: 'sheet', url, keys });

let time: ManualTime;
let resources: Resources;
let questions: string[];
/** What the server's list says by now; null while the line is gone. */
let known: Record<string, ResourceEntry> | null;
let reports: string[];
let restore: Parameters<typeof setReporter>[0];

beforeEach(() => {
  time = ManualTime.install();
  [questions, known, reports] = [[], { ...coming }, []];
  restore = setReporter((message) => reports.push(message));
  resources = new Resources({
    bytes: async () => new ArrayBuffer(0),
    async text(url) {
      if (!url.includes('?want=')) {
        const frame = { x: 0, y: 0, w: 9, h: 9 };
        return JSON.stringify({ scale: 1, frames: { [url.replace(/.*\/|\.json/g, '')]: frame } });
      }
      questions.push(url);
      await settle();
      if (!known) throw new Outage();
      return JSON.stringify({ groups: { shop: Object.keys(known) }, resources: known } satisfies ResourceList);
    },
    picture: async () => ({ handle: { destroy() {} }, width: 9, height: 9 }),
  });
  resources.addList(
    {
      groups: { shop: ['Shop_json'] },
      resources: { Missing_png: { type: 'image', url: 'no.png' }, ...coming },
      later: 'list.json?want=',
    },
    'res/',
  );
});
afterEach(() => void setReporter(restore));

async function pass(ms: number): Promise<void> {
  for (let rest = ms; rest > 0; rest -= 100) {
    time.advance(100);
    await settle();
    await settle();
  }
}

test('a picture comes when it is drawn, in whichever file; who has to go on does so without it', async () => {
  const told: string[] = [];
  const load = (key: string) => resources.load(key, (texture) => told.push(`${key} ${texture?.width}`));
  load('Shop_a_png');
  load('Shop_b_png');
  load('Hall_jpg');
  resources.loadItem('Shop_json', (loaded) => told.push(`impatient ${loaded}`));
  expect(resources.placeholder('Shop_b_png')).toMatchObject({ width: 30, height: 30, alpha: 0 });
  await pass(100);
  expect(questions).toEqual(['res/list.json?want=Hall_jpg,Shop_json']);
  await pass(1000);
  expect(told).toEqual(['impatient null']);

  Object.assign(known!, {
    Shop_json: sheet('Shop_a_png.json', 'Shop_a_png'),
    Shop_page2_json: sheet('Shop_b_png.json', 'Shop_b_png'),
  });
  await pass(1000);
  expect(told.slice(1)).toEqual(['Shop_a_png 9', 'Shop_b_png 9']);
  known!.Hall_jpg = { type: 'image', url: 'hall.webp' };
  await pass(2000);
  expect(told.slice(3)).toEqual(['Hall_jpg 9']);
  const asked = questions.length;
  await pass(20_000);
  expect([questions.length, reports]).toEqual([asked, []]);
});

test('pictures are drawn in the order in which the player needs them, and what only loads for later comes last', async () => {
  void resources.loadGroup('shop');
  await pass(5000);
  expect(questions).toEqual([]);
  resources.loadItem('Hall_jpg', undefined, { priority: 1 });
  resources.load('Bank_png', () => {});
  const view = new EngineObject();
  resources.inFront = () => view;
  resources.load('Shop_a_png', () => {});
  void resources.loadGroup('shop', 0.5);
  await pass(100);
  expect(questions).toEqual(['res/list.json?want=Shop_json,Bank_json,Hall_jpg']);
});

test('what is asked for while the answer is on its way, which tells of it too, comes as well', async () => {
  const told: string[] = [];
  const load = (key: string) => resources.load(key, (texture) => told.push(`${key} ${texture?.width}`));
  load('Shop_a_png');
  time.advance(100);
  expect(questions).toHaveLength(1);
  load('Hall_jpg');
  known!.Shop_json = sheet('Shop_a_png.json', 'Shop_a_png');
  known!.Hall_jpg = { type: 'image', url: 'hall.webp' };
  await pass(20_000);
  expect(told.toSorted()).toEqual(['Hall_jpg 9', 'Shop_a_png 9']);
});

test('only a finished list says that there is no such picture; then the neutral one stands for it', async () => {
  const told: unknown[] = [];
  resources.load('Bank_png', (texture) => told.push(texture));
  known = null;
  await pass(60_000);
  expect([told, reports]).toEqual([[], []]);
  expect(questions.length).toBeLessThan(15);
  // As another start answers, which has everything and calls the bank no more.
  known = { Shop_json: sheet('Shop_a_png.json', 'Shop_a_png') };
  resources.lineIsBack();
  await pass(1000);
  expect(told).toEqual([resources.get('Missing_png')]);
  expect(reports).toEqual(['there is no picture Bank_png']);
});

test('letters have a ground of their own for as long as somebody waits for a drawing', async () => {
  let laidOut = 0;
  const label = { invalidateBox: () => void laidOut++ };
  expect(resources.lack(label)).toBe(false);
  resources.load('Hall_jpg', () => {});
  expect(resources.lack(label)).toBe(true);
  await pass(3000);
  expect(laidOut).toBe(0);
  known!.Hall_jpg = { type: 'image', url: 'hall.webp' };
  await pass(3000);
  expect([laidOut, resources.lack(label)]).toEqual([1, false]);
});

test('a group that is drawn while it is waited for comes whole', async () => {
  known!.Shop_json = sheet('Shop_a_png.json', 'Shop_a_png');
  known!.Shop_page2_json = sheet('Shop_b_png.json', 'Shop_b_png');
  delete known!.Bank_json;
  delete known!.Hall_jpg;
  const whole = resources.loadGroup('shop', 1);
  await pass(300);
  expect(await whole).toBe(true);
  expect(resources.get('Shop_b_png')).not.toBeNull();
});
