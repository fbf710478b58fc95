import { beforeEach, expect, test } from 'vitest';
import { joinSchema } from '../../data/schema/join.ts';
import { standIn } from '../../tests/support/standIn.ts';
import { ManualTime } from '../engine/time/ManualTime.ts';
import { lumo } from '../lumo.ts';
import type { CarportCar, GResRoleInfo, RoleDetail } from '../net/messages.ts';
import '../register.ts';
import { RoleCommand } from './RoleCommand.ts';

const { RoleData, RoleModule, GameConfig } = lumo;
const NOW = 1_700_000_000;

let sent: { name: string; body?: unknown }[];
let toasts: unknown[];
let asked: number[];

beforeEach(() => {
  const time = ManualTime.install();
  time.advance(0);
  lumo.Utils.ServerTime = NOW * 1000;
  lumo.Utils.ServerTimeStamp = time.date();
  [sent, toasts, asked] = [[], [], []];
  standIn({
    RoleCommand,
    IslandsModel: {},
    ApplicationFacade: { sendNotification: (name: string, body?: unknown) => sent.push({ name, body }) },
    MessageTip: {
      AddMessageInfo: (text: string) => toasts.push(text),
      AddMessageInfo2Tag: (key: number | string) => toasts.push(key),
    },
  });
  Object.assign(lumo, {
    CSocket: { requestWithCallback: ({ protocol }: { protocol: number }) => asked.push(protocol) },
  });
});

test.each([
  { from: [0, 50], add: 30, to: [0, 80] },
  { from: [0, 50], add: 50, to: [1, 0] },
  { from: [0, 50], add: 400, to: [2, 50] },
  { from: [3, 900], add: 300, to: [3, 200] },
])('VIP $from with $add more points becomes $to', ({ from, add, to }) => {
  const totals = [0, 100, 300, 1000];
  GameConfig.getInstance().parseConfig(
    'Vip',
    totals.map((Total, Level) => ({ Level, Total })),
  );
  [RoleData.VipLevel, RoleData.VipProgress] = from;
  RoleData.updataVIPInfo(add);
  expect([RoleData.VipLevel, RoleData.VipProgress]).toEqual(to);
  expect(sent).toEqual([{ name: 'menu_update', body: undefined }]);
});

test('takes a role over, and keeps the medals where the answer has none', () => {
  const calls: unknown[][] = [];
  Object.assign(globalThis, { platform: { role_info_call: (...role: unknown[]) => calls.push(role) } });
  const medals = [{ medal_id: 4, end_time: 0 }];
  RoleData.RoleID = 77;
  const detail = { first_recharge_gifted: 3, dream_island_unlocked_count: 6 } as RoleDetail;
  const company = { create_time: 1234, clan_id: 8, clan_name: '海鸥', consortium_id: 3, company_level: 5 };
  const role = { ...company, nick: '晨光', cash: 12, vip_level: 2, gold: 9, role_detail: detail, gm: 1 };
  RoleData.initData({ ...role, role_medals: medals } as GResRoleInfo);
  RoleData.initData(role as GResRoleInfo);
  Reflect.deleteProperty(globalThis, 'platform');
  const { Nick, Cash, CompanyLevel, FirstRechargeGifted, UnlockDreamBlockCount, RoleMedals } = RoleData;
  expect([Nick, Cash, CompanyLevel, FirstRechargeGifted, UnlockDreamBlockCount]).toEqual(['晨光', 12, 5, 3, 6]);
  expect(RoleMedals).toBe(medals);
  expect(RoleData.isGGMM()).toBe('FRoleHead_Admin_png');
  expect(calls.at(-1)).toEqual([77, 5, 2, '晨光', 9, '海鸥']);
  const { AppConfig, ClanInfo, ConsortiumData } = lumo;
  expect([AppConfig.CompanyCreateTime, ClanInfo.ClanId, ConsortiumData.ConsortiumId]).toEqual([1234, 8, 3]);
});

test('a privilege card ends by itself', () => {
  RoleData.precious_card = 8003;
  RoleData.precious_card_time = NOW + 1;
  expect(RoleData.preciousCard).toBe(8003);
  RoleData.precious_card_time = NOW;
  expect(RoleData.preciousCard).toBe(0);
});

test('other secretaries stand in for the own one, one a skill', () => {
  const rows = [1, 2, 3, 4].map((Index) => ({ PlatformId: 1, Index }));
  GameConfig.getInstance().parseConfig('SecretarySetting', rows);
  RoleData.SecretaryID = 2;
  expect([0, 1, 2, 3, 4].map((skill) => RoleData.accompanySecID(skill))).toEqual([2, 1, 3, 4, undefined]);
});

test('titles come as a list or one by one', () => {
  const title = (type: number, index: number, end_time = 5) => ({ type, index, end_time, data: null });
  RoleModule.getRoleTitleList({ titles: [title(1, 1)], activite_title: [title(1, 1), title(2, 1)] });
  RoleModule.getRoleTitleList({ ...title(3, 1), costellation_building: [9] });
  RoleModule.getRoleTitleList({ ...title(2, 1, 0), costellation_building: [] });
  expect(Object.keys(RoleModule.titleList)).toEqual(['1_1', '3_1']);
  expect(RoleModule.titleList['1_1']).toEqual(title(1, 1));
  expect(RoleModule.costellation_building).toEqual([]);
});

test('each head window is listed once, and unlocked while it is owned', () => {
  const rows = [
    { Id: 2, ItemId: 12 },
    { Id: 2, ItemId: 11 },
    { Id: 3, ItemId: 13 },
  ];
  GameConfig.getInstance().parseConfig('RoleHeadWindows', rows);
  RoleModule.headWindow = [];
  RoleModule.GResHangerList({ hangerList: [{ hanger_id: 2, expiry_time: 99 }] });
  expect(RoleModule.headWindow).toEqual([
    { itemID: 11, hanger_id: 2, expiryTime: 99, unlock: true },
    { itemID: 13, hanger_id: 3, expiryTime: 0, unlock: false },
  ]);
  RoleModule.GResHangerList({ hangerList: [] });
  expect(RoleModule.headWindow.map(({ unlock, expiryTime }) => [unlock, expiryTime])).toEqual([
    [false, 0],
    [false, 0],
  ]);
});

test('a visit waits until the last one is over, and starts the wait anew', () => {
  lumo.ConfigProto.getInstance().registerProto();
  lumo.ProtoBuilder.load(joinSchema());
  const visited: number[] = [];
  standIn({ SceneData: { visitId: 0, visitMap: ({ other_rid }) => void visited.push(other_rid) } });
  Object.assign(lumo.Language.getInstance().getObject(), { 731497: '还需%s', 719007: '分钟' });
  GameConfig.getInstance().parseConfig('CompanySystem', [{ Key: 'Visit_Cd', Value: 300 }]);
  RoleData.RoleDetail = { dream_visit_cd: NOW + 90 } as RoleDetail;
  RoleModule.GReqDreamVisit(5);
  expect([toasts, asked]).toEqual([['还需1分钟'], []]);

  RoleData.RoleDetail.dream_visit_cd = NOW - 50;
  RoleModule.GReqDreamVisit(5);
  expect(asked).toEqual([1106020]);
  RoleModule.GResDreamVisit({
    other_rid: 5,
    dream_prestige_count: 2,
    state: 0,
    nick: '',
    greetings: '',
    special_effects: 0,
    head: 1,
    head_url: 0,
    hanger_id: 0,
    gm: false,
    company_level: 9,
  });
  expect(RoleData.RoleDetail.dream_visit_cd).toBe(NOW + 300);
  expect(RoleModule.checkCompanyVisitCd()).toBe(true);
  expect(visited).toEqual([5]);
});

test('only cars that have not expired fill the carport and add their whole percents', () => {
  const tables = GameConfig.getInstance();
  tables.parseConfig('CarportLevel', [{ Level: 1, MaxPackingNum: 3 }]);
  tables.parseConfig('Car', [
    { CarId: 1, Addition: 25, Luxury: 0 },
    { CarId: 2, Addition: 38, Luxury: 1 },
  ]);
  RoleData.RoleDetail = { carport_level: 1 } as RoleDetail;
  const car = (car_id: number, expiry_time: number) => ({ car_id, expiry_time }) as CarportCar;
  RoleData.CarData = [car(1, NOW), car(2, NOW + 9), car(2, NOW - 1)];
  expect([0, 1, 2].map((adding) => RoleData.CheckCarPortFull(adding))).toEqual([false, false, true]);
  expect([RoleData.GetCarAddition(), RoleData.GetCarAdditionByType(1)]).toEqual([5, 3]);
});
