/*
 * Drives the config tables from a zipped archive to the lookups that readers call. The fake
 * download keeps callbacks instead of answering, so a test decides when an archive arrives and in
 * what order. `publish` runs a load to its end, while tests about timing call `loadConfig` and
 * `arrive` themselves. The tables live in module state that is not cleared between tests, so rows
 * published by one test are still there for the next.
 */
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { lumo } from '../../lumo.ts';
import { AppConfig } from '../platform/AppConfig.ts';
import { openArchive } from '../platform/archive.ts';
import { TABLE_COLUMNS } from './columns.ts';
import { Config } from './Config.ts';
import { ConfigExchange } from './ConfigExchange.ts';
import { ConfigField } from './ConfigField.ts';
import { ConfigRadioList } from './ConfigRadioList.ts';
import { GameConfig } from './GameConfig.ts';

/**
 * Callbacks in the order of the loads: within a test, index 0 belongs to its first `loadConfig`,
 * index 1 to its second.
 */
const downloads: ((archive: ReturnType<typeof openArchive>) => void)[] = [];
let ios = false;

beforeEach(() => {
  downloads.length = 0;
  ios = false;
  Object.assign(lumo, {
    SourceUtils: {
      getServerConfig: () => 'http://platform/',
      getZipResByUrl: (_url: string, callback: (typeof downloads)[0]) => void downloads.push(callback),
      // Read at the time of the call, so a test can still switch `ios` after this setup has run.
      isIOS: () => ios,
    },
    Utils: { showIosThreeYuan: (code: string) => code === 'pelago' },
  });
});
// `AppConfig` outlives a test, so a platform or debug flag set in one would leak into the next.
afterEach(() => {
  AppConfig.PLATFORM = 'temp';
  AppConfig.LOG_DEBUG = false;
});

/**
 * Packs a real zip, so `openArchive` is exercised too. A string goes in as it stands, which allows
 * cut JSON; other values are serialised first.
 */
function arrive(download: number, entries: Record<string, unknown>): void {
  const files = Object.entries(entries).map(([name, entry]) => [
    `${name}.txt`,
    strToU8(typeof entry === 'string' ? entry : JSON.stringify(entry)),
  ]);
  downloads[download](openArchive(zipSync(Object.fromEntries(files))));
}

/**
 * `{ Chat: [[1, 10]] }` arrives as `Chat.txt` holding `{"name":"Chat","data":[[1,10]]}`. The last
 * callback is the one that the `loadConfig` above has just queued.
 */
function publish(tables: Record<string, unknown[][]>): void {
  GameConfig.getInstance().loadConfig(() => {});
  const entries = Object.entries(tables).map(([name, data]) => [name, { name, data }]);
  arrive(downloads.length - 1, Object.fromEntries(entries));
}

test('the column lists are complete', () => {
  expect(Object.keys(TABLE_COLUMNS)).toHaveLength(310);
  const fields = ConfigField.getInstance();
  expect(fields.getFieldName('ClanLandmarkNpc')).toHaveLength(22);
  expect(fields.getFieldName('PartyDrink')?.at(-1)).toBe('DrunkSocialPoint');
  // The first two are views built from other tables and have no columns of their own; the last
  // three would be found on the prototype of a plain object.
  for (const other of ['EquipmentSource', 'BuildingDrawMap', 'constructor', 'toString', '__proto__'])
    expect(fields.getFieldName(other)).toBeUndefined();
});

test('rows become records that tables and results share', () => {
  publish({
    Vip: [
      [15, 9],
      [0, 1, 2, 3, 'past the last column'],
      [3, 5],
      ['3', 6],
    ],
    StaffTrain: [
      [2, 1, 7],
      [2, 2, 8],
    ],
  });
  // The rows came as 15, 0, 3; whole-number keys are listed in ascending order, not in order of
  // delivery.
  expect(Object.keys(Config.Vip)).toEqual(['0', '3', '15']);
  // One more than the highest key, 15 + 1, although there are three rows.
  expect(Config.Vip.length).toBe(16);
  // The rows `[3, 5]` and `['3', 6]` have one key, and the later one wins with its Level still a
  // text.
  expect(Config.Vip[3]).toEqual({ Level: '3', Total: 6 });
  expect(Config.Vip[0]).toEqual({ Level: 0, Total: 1, ShopSalesAddition: 2, DirectorHuntingLimit: 3 });
  expect(Config.Vip.constructor).toBeUndefined();
  // The same object, not a copy: a reader that changes a result changes the table for everyone.
  expect(GameConfig.select('Vip')).toBe(Config.Vip);
  expect(GameConfig.selectOne('Vip', { Level: 3 })).toBe(Config.Vip[3]);
  expect(GameConfig.getStaffTrainConfig(2, '1' as never)?.MustGold).toBe(7);
  expect(GameConfig.select('StaffTrain', { TypeId: 2 })).toHaveLength(2);
  // No match gives null rather than an empty list, so callers must test before they loop.
  expect(GameConfig.select('StaffTrain', { TypeId: 9 })).toBeNull();
  expect(GameConfig.selectDictAndLength('StaffTrain', 'Way')).toEqual([
    { 1: expect.anything(), 2: expect.anything() },
    2,
  ]);
});

test('a table that was never delivered is an error, an early one is empty', () => {
  expect(() => GameConfig.select('WorldBoss', { Level: 1 })).toThrow('config not found!--WorldBoss');
  expect(() => GameConfig.select('constructor' as never)).toThrow('config not found!--constructor');
  // The anchors matter: unlike `select`, `selectDict` does not name the table in its message.
  expect(() => GameConfig.selectDict('WorldBoss', 'Level')).toThrow(/^config not found!$/);
  expect(GameConfig.select('Mall', { Index: 1 })).toBeNull();
});

test('a table is replaced whole or left as it was', () => {
  publish({
    Chat: [
      [1, 10],
      [2, 20],
    ],
    CharityRank: [[1, 5]],
  });
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  AppConfig.LOG_DEBUG = true;
  let done = 0;
  GameConfig.getInstance().loadConfig(() => done++);
  // Index 1, because `publish` took index 0. The good entry comes last, which shows that the bad
  // ones before it do not end the load.
  arrive(1, {
    broken: '{"name":"Chat","data":[[9',
    wrongRows: { name: 'Chat', data: [[9, 90], { ChatId: 9 }] },
    nothing: 'null',
    unknown: { name: 'Novelty', data: [[1]] },
    good: { name: 'CharityRank', data: [[2, 6]] },
  });
  expect(log.mock.calls.filter(([line]) => String(line).includes('left out'))).toHaveLength(3);
  log.mockRestore();
  // The broken and the malformed Chat both carry a row 9; neither leaves a trace in the table.
  expect(Object.keys(Config.Chat)).toEqual(['1', '2']);
  // Row 1 is gone, so a delivery replaces the rows and does not merge with them.
  expect(Object.keys(Config.CharityRank)).toEqual(['2']);
  expect('Novelty' in Config).toBe(false);
  expect(done).toBe(1);
});

test('an archive of an earlier load changes nothing when it arrives late', () => {
  const done: string[] = [];
  GameConfig.getInstance().loadConfig(() => done.push('first'));
  GameConfig.getInstance().loadConfig(() => done.push('second'));
  arrive(1, { a: { name: 'CharityRank', data: [[1, 'new']] } });
  // The first load was overtaken when the second began, so its rows are dropped and its callback
  // is not run.
  arrive(0, { a: { name: 'CharityRank', data: [[1, 'old']] } });
  expect(done).toEqual(['second']);
  expect(Config.CharityRank[1].Vote).toBe('new');
});

test('choice lists follow the rows, also when they are read during a download', () => {
  publish({
    RadioList: [
      ['Shop_Purchase_Cash', 1, 100],
      ['Shop_Purchase_Cash', 1, 250],
    ],
  });
  // Two rows share this key. The rate comes from the last, 250 / 1000 = 0.25, while
  // `GetConfigByKey` below returns the first, with 100.
  expect(ConfigRadioList.GetShopPurchaseRate(1)).toBe(0.25);
  expect(ConfigRadioList.GetConfigByKey('Shop_Purchase_Cash', 1)?.Value).toBe(100);
  expect(ConfigRadioList.GetConfigMapByKey('constructor', 'name')).toBeUndefined();
  GameConfig.getInstance().loadConfig(() => {});
  // Reading between request and arrival must give the old rate and must not pin it: after the
  // arrival the same call gives 1000 / 1000 = 1.
  expect(ConfigRadioList.GetShopPurchaseRate(1)).toBe(0.25);
  arrive(1, { a: { name: 'RadioList', data: [['Shop_Purchase_Cash', 1, 1000]] } });
  expect(ConfigRadioList.GetShopPurchaseRate(1)).toBe(1);
  expect(() => ConfigRadioList.GetShopPurchaseRate(7)).toThrow('PurchaseRatio is ! Exist! \t7');
});

test('tables with a second view, and the answers drawn from them', () => {
  publish({
    Equipment: [
      [7, 1],
      [5, 2],
    ],
    BuildingPublic: [[31, ...Array(17), 40031]],
    CompanyDepartmentLimit: [
      [1, 1],
      [2, 3],
      [3, 5],
    ],
    Exchange: [['Cd_Gold', 60, 1]],
    ExchangeFloat: [['Gold_VIP', 1, 10]],
  });
  // The source list keeps the order of delivery, which the keyed table cannot: it would list 5
  // before 7.
  expect(Config.EquipmentSource.map((row) => row.ItemId)).toEqual([7, 5]);
  expect(Config.Equipment[5]).toBe(Config.EquipmentSource[1]);
  // The row has 31 first, 17 empty columns, then 40031 in the nineteenth; the second view is keyed
  // by that last value and shares the row.
  expect(Config.BuildingDrawMap[40031]).toBe(Config.BuildingPublic[31]);
  // The limits are 1, 3 and 5 for company levels 1, 2 and 3. Level 4 first fits under 5, hence 3;
  // level 6 fits under none and falls back to 1.
  expect([1, 4, 6].map((level) => GameConfig.getCompanyLevelByDepartment(1, level))).toEqual([1, 3, 1]);
  expect(GameConfig.getCompanyLevelByDepartment(9, 1)).toBe(1);
  expect(ConfigExchange.getExchage('Cd_Gold')).toEqual([60, 1]);
  expect(ConfigExchange.getExchage('Gold_VIP')).toEqual([1, 10]);
});

// On iOS gift 3 goes unless `showIosThreeYuan` accepts the channel, and one channel keeps gift 1
// alone. That same channel in a browser loses nothing.
test.each([
  ['a browser', false, 'orvantios5', ['1', '2', '3', '4']],
  ['iOS', true, 'temp', ['1', '2', '4']],
  ['iOS, a channel that keeps them', true, 'pelago', ['1', '2', '3', '4']],
  ['iOS, the channel that has the fewest', true, 'orvantios5', ['1']],
])('preferential gifts on %s', (_where, onIos, platform, offered) => {
  ios = onIos;
  AppConfig.PLATFORM = platform;
  // Rows are `[101, 1]` to `[104, 4]`, yet the expected keys are 1 to 4: this table is keyed by
  // its second column.
  publish({ PreferentialGift: [1, 2, 3, 4].map((index) => [100 + index, index]) });
  expect(Object.keys(Config.PreferentialGift)).toEqual(offered);
});
