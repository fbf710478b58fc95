import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts } from '../../../tests/support/uiStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import '../../register.ts';
import { keyRows } from '../../core/tables/KeyedTable.ts';
import { lumo } from '../../lumo.ts';
import { EffAddLabel } from '../widgets/EffAddLabel.ts';
import { EffectsNotify } from './EffectsNotify.ts';
import { IEffectType } from './IEffectType.ts';

/** Celebrations with their records, and notifications with the forecast at their time. */
let log: unknown[];
const income = (expected_income: number) => ({ expected_income_info: { expected_income } });
const push = (id: number, message: object): void => EffectsNotify.getInstance().nofify(id, message);
const effects = () => log.filter(Array.isArray);

beforeEach(() => {
  log = [];
  loadTexts();
  EffAddLabel.m_pQueue = [];
  EffAddLabel.IsLock = true;
  vi.spyOn(lumo.EffectManager, 'startupEffect').mockImplementation((kind, record) => {
    log.push([IEffectType[kind], record]);
  });
  vi.spyOn(lumo.ApplicationFacade, 'sendNotification').mockImplementation((name) => {
    log.push(`${name} at ${lumo.ShopData.ExpIncome}`);
  });
  lumo.ShopData.ExpIncome = 1000;
});

test('a shop that grew: the forecast, the bars, the celebration, the boards of the map', () => {
  push(1235102, { ...income(1200), building_id: 5, building_type: 1001, new_level: 3 });
  expect(log).toEqual([
    'menu_update at 1200',
    'UpdateToolBarTaskInfo at 1200',
    ['ShopUpgrade', expect.objectContaining({ cur_exp_income: 1200, building_id: 5, type: 1001, new_level: 3 })],
    'map_updateBoard at 1200',
  ]);
});

test('a role that rises without income leaves the forecast alone', () => {
  push(1235002, { ...income(0), old_vip_level: 1, new_vip_level: 2 });
  expect(log).toEqual([
    ['VipLevelUp', { old_vip_level: 1, new_vip_level: 2, old_exp_income: 1000, cur_exp_income: 0 }],
  ]);
});

const shop = { building_type: 1001, x: 3, y: 4, map_type: 1 };

test.each([
  {
    id: 1235106,
    message: { affected_shops: [5, 7, 0].map((population_add) => ({ ...shop, population_old: 1, population_add })) },
    record: { count_add: 12, shop_list: [5, 7, 0].map((add) => expect.objectContaining({ population_add: add })) },
  },
  {
    id: 1235105,
    message: { affected_shops: [3, 1, 2].map((remove_type) => ({ ...shop, remove_type })), remove_event: 9 },
    record: {
      remove_event: 9,
      shop_list: [1, 2, 3].map((remove_type) => expect.objectContaining({ classify_type: 1, remove_type })),
    },
  },
  {
    id: 1235108,
    message: {
      envirs: [{ building_type: 4001, num: 2 }],
      affected_shops: [{ ...shop, environment_addition_old: 30, environment_addition_new: 50 }],
    },
    record: {
      env_list: [{ building_type: 4001, num: 2 }],
      shop_list: [{ ...shop, environment_addition_old: 30, environment_addition_new: 20 }],
    },
  },
  {
    id: 1235210,
    message: { director_staff_id: 7, affected_shops: [{ ...shop, population_old: 1500, population_add: 20 }] },
    record: {
      shop_list: [expect.objectContaining({ addtions: [{ text1: '人流', text2: '1,500', text3: '+20' }] })],
    },
  },
  { id: 1235208, message: { chief_old: 6, chief_new: 7 }, record: { staff_id: 7, head: 12 } },
  {
    id: 1235209,
    message: { charge_staff_id: 7, charge_skill_addition_old: 0, charge_skill_addition_new: 5 },
    record: { staff_id: 7, head: 12 },
  },
])('the record of $id', ({ id, message, record }) => {
  standIn({ StaffData: { m_pStaffList: { 7: { staff_id: 7, head: 12, position: 0 } } } } as never);
  push(id, { ...income(1100), ...message });
  expect(effects()).toEqual([[expect.any(String), expect.objectContaining(record)]]);
});

test.each([
  { id: 1235208, message: { chief_old: 7, chief_new: 0 } },
  { id: 1235209, message: { charge_staff_id: 7, charge_skill_addition_old: 5, charge_skill_addition_new: 0 } },
  { id: 1235210, message: { director_staff_id: 7, affected_shops: [] } },
])('a post that falls vacant is nothing to celebrate: $id', ({ id, message }) => {
  standIn({ StaffData: { m_pStaffList: { 7: { staff_id: 7, head: 12, position: 0 } } } } as never);
  push(id, { ...income(900), ...message });
  expect([effects(), lumo.ShopData.ExpIncome]).toEqual([[], 900]);
});

test('a removal that affects nobody only changes the forecast', () => {
  push(1235109, { ...income(900), affected_shops: [] });
  expect(log).toEqual(['menu_update at 900', 'UpdateToolBarTaskInfo at 900']);
});

test.each([
  {
    now: 1200,
    value: 25,
    labels: [
      ['公司加成 +2.5%', 1],
      ['1000+200', 2],
    ],
    told: ['menu_update at 1000'],
  },
  {
    now: 800,
    value: -15,
    labels: [['公司加成 -1.5%', 1]],
    told: ['menu_update at 800', 'UpdateToolBarTaskInfo at 800'],
  },
  { now: 0, value: 0, labels: [['公司加成已达上限', 1]], told: [] },
])('bonuses are listed, and the income where it rose: $now', ({ now, value, labels, told }) => {
  EffAddLabel.AddMessage('from an earlier message');
  push(1235901, { expected_income: now, items: [{ type: 5, value }] });
  expect(EffAddLabel.m_pQueue).toEqual(labels);
  expect(log).toEqual(told);
  expect(lumo.ShopData.ExpIncome).toBe(now);
});

test('a medal that is listed already is replaced wherever it stands; the same news twice are told once', () => {
  const medal = (medal_id: number, end_time: number) => ({ medal_id, end_time });
  standIn({
    RoleData: { RoleMedals: [medal(1, 5), medal(2, 5), medal(1, 6)] },
    ApplicationMediator: { app: () => ({ topLevel: { numChildren: 0 } }) as never },
  });
  push(1202014, { role_medal: medal(1, 9) });
  for (const _ of 'ab') push(1202014, { role_medal: medal(3, 9) });
  expect(lumo.RoleData.RoleMedals).toEqual([medal(1, 9), medal(2, 5), medal(1, 9), medal(3, 9)]);
  expect(effects()).toEqual([1, 3].map((medal_id) => ['MainRoleMedalActive', { medal_id }]));
});

test('a higher company level: celebration, chapter, then what it opens', () => {
  const row = (Index: number, Type: number, FuncName: string, CompanyLevel = 8) => ({
    Index,
    Type,
    FuncName,
    CompanyLevel,
  });
  const opened = [row(1, 4, 'StaffBtn'), row(2, 1, '3001'), row(3, 4, 'ClanBtn'), row(4, 4, 'Later', 9)];
  standIn({
    // Nobody waited for this answer, so the new level comes with the role.
    RoleData: {
      CompanyLevel: 7,
      updateRoleData(this: { CompanyLevel: number }, then: () => void) {
        this.CompanyLevel = 8;
        then();
      },
    },
    UpManager: { close: () => {} },
    Config: {
      ChapterAnimation: keyRows([{ Level: 8, Index: 2, Image: 2 }], 'Level'),
      FunctionLimit: keyRows(opened, 'Index') as never,
    },
  } as never);
  push(1203011, { rank_up: 1 });
  expect(effects().map(([kind]) => kind)).toEqual([
    'CompanyUpgrade',
    'ChapterAnimation',
    'FunctionUnLock',
    'FunctionUnLock',
  ]);
  expect(log.filter((line) => typeof line === 'string')).toEqual([
    'menu_update at 1000',
    'UpdateToolBarTaskInfo at 1000',
    'map_tile_act at 1000',
  ]);
  expect(EffectsNotify.buttonsToCome).toEqual(['StaffBtn', 'ClanBtn']);
  log = [];
  EffectsNotify.ChapterAnimation(true);
  expect(log).toEqual([]);
});

test('a starter compiles only with all that its scene reads', () => {
  // @ts-expect-error No record at all.
  lumo.EffectManager.startupEffect(IEffectType.StockBuy);
  // @ts-expect-error Not what was won.
  lumo.EffectManager.startupEffect(IEffectType.DevelopmentResearch, { is_success: true, building_type: 2002 });
  lumo.EffectManager.startupEffect(IEffectType.ClanAreanSearch);
});
