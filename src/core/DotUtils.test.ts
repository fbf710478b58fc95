/*
 * Checks which tutorial steps and activities DotUtils reports, by catching the request addresses
 * instead of sending them. Before each test the modules are loaded afresh and `lumo` is filled
 * with fixed data. A test then moves `task`, the tutorial position, calls the reporting methods
 * and reads the outcome from `sent`.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { DotUtils as Dots } from './DotUtils.ts';
import { RoleDot } from './RoleDot.ts';

const DAY = 86400;
const NOON = 20000 * DAY + DAY / 2;

let DotUtils: typeof Dots;
let task = -1;
let sent: URL[] = [];

beforeEach(async () => {
  // What was reported is remembered for the whole run.
  vi.resetModules();
  // Everything imported after the reset is one fresh set, so the settings and `lumo` filled below
  // are the very objects this DotUtils reads.
  ({ DotUtils } = await import('./DotUtils.ts'));
  const settings = (await import('./platform/AppConfig.ts')).AppConfig;
  Object.assign(settings, {
    BEACON_SERVER: 'https://report/',
    PLATFORM: 'orvant',
    CompanyCreateTime: NOON,
    channel: 'a&b',
  });
  settings.Server.id = 7;
  const { lumo } = await import('../lumo.ts');
  sent = [];
  task = -1;
  Object.assign(lumo, {
    HttpClient: { getByUrl: (url: string, _: null, __: null, query: string) => sent.push(new URL(`${url}?${query}`)) },
    LocalData: { getOpenId: () => 'orvant.orvant.u#1' },
    RoleData: { RoleID: 31, CompanyLevel: 2 },
    ShopData: {
      building_id: 5,
      // Type 1103 at level 1 gives visit 1103 - 1094 = 9 and upgrade 1103 - 1101 = 2.
      GetShopData: (id: number) => (id === 5 ? { building_type: 1103, level: 1 } : undefined),
    },
    SourceUtils: { getServerConfig: () => 'https://Platform.example/' },
    TaskData: { getDotTaskIndex: () => task, getCurrentTaskIndex: (family: number) => (family === 1000 ? 2 : 0) },
    Utils: { getServerTime: () => NOON },
  });
});

const steps = (): string[] => sent.map((url) => RoleDot[Number(url.searchParams.get('tid'))]);

test('a step is reported once, with values that cannot add parameters', () => {
  // Step 5 comes before D_CREATE (9), so its `sid` and `rid` stay empty.
  DotUtils.sendDot(RoleDot.D_SERVER);
  DotUtils.sendDot(RoleDot.D_CREATE);
  DotUtils.sendDot(RoleDot.D_CREATE);
  expect(sent.map(({ pathname }) => pathname)).toEqual(['/lumo/taskMonitoring', '/lumo/taskMonitoring']);
  const shared = { open_id: 'orvant.u#1', platform: 'orvant', channel: 'a&b', level: '2', sign: '248' };
  expect(sent.map((url) => Object.fromEntries(url.searchParams))).toEqual([
    { sid: '', rid: '', tid: '5', ...shared },
    { sid: '7', rid: '31', tid: '9', ...shared },
  ]);
});

test("steps of yesterday's companies are not reported, their activities are", async () => {
  const { AppConfig: settings } = await import('./platform/AppConfig.ts');
  // One second before midnight in China is already yesterday.
  settings.CompanyCreateTime = DotUtils.getZeroTimestamp() - 1;
  DotUtils.sendDot(RoleDot.D_CREATE);
  // 1343 is refused because the pages of day 3 end at 1342; 1743 is listed singly.
  for (const id of [1, 224, 1343, 1743, 2007, 3001, undefined]) DotUtils.sendActivityDot(id, 1);
  DotUtils.sendActivityDot(1, 0);
  expect(sent.map((url) => url.searchParams.get('tid'))).toEqual(['1', '224', '1743', '2007']);
});

test('the member of a family follows the tutorial', () => {
  DotUtils.sendBckShopDot(5);
  DotUtils.sendTPHireDot(RoleDot.D_BTN_HIRE);
  expect(steps()).toEqual([]);
  // Thresholds 3 and 4 are passed, so the index is 1 and the visit 2.
  task = 5;
  DotUtils.sendBckShopDot(5);
  // All eight thresholds are passed: visit 8 is replaced by the shop's own number.
  task = 23;
  DotUtils.sendBckShopDot(5);
  DotUtils.sendBckBankDot();
  DotUtils.sendTPHireDot(RoleDot.D_ON_HIRE);
  DotUtils.sendTPUpShopDot(RoleDot.D_BTN_UPGRADE_S);
  DotUtils.sendClickTabDot('BlockInfo', 1);
  expect(steps()).toEqual([
    'D_BCK_SHOP2',
    'D_BCK_SHOP9',
    'D_BCK_BANK2',
    'D_ON_HIRE_2',
    'D_BTN_UPGRADE_S_2',
    'D_BTN_BLOCK',
  ]);
});
