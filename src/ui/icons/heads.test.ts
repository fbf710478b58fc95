import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import { RoleHead } from './RoleHead.ts';

let ui: UiStage;

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
});

afterEach(() => vi.restoreAllMocks());

const OWN = 7;

/** A tip that was tapped, and where it took the player. */
function tapTip(place: { map: number; rid?: number; clan?: number; level?: number; clickable?: boolean }) {
  const went: unknown[] = [];
  const tell =
    (name: string) =>
    (...args: unknown[]) =>
      void went.push([name, ...args]);
  standIn({
    RoleData: { RoleID: OWN },
    SceneData: { visitId: 20, clanId: 200, levelMissingFor: () => ((place.level ?? 30) < 10 ? 10 : 0) },
    ClanInfo: { ClanId: 100, ClanLevel: 3 },
    RoleModule: { GReqDreamVisit: tell('visit') },
    MapModel: { visitOtherClanMap: tell('clan') },
    MessageTip: { AddMessageInfo: tell('toast') },
  } as never);
  vi.spyOn(lumo.Utils, 'jumpArea').mockImplementation(tell('jump'));
  const tip = ui.stage.addChild(new lumo.LocationTip());
  tip.setTip(place.map, 5, 6, 0, place.rid ?? OWN, place.clan, undefined, place.clickable);
  ui.time.frames();
  ui.tap(tip.m_pGroup);
  ui.time.advance(600);
  const first = went.splice(0);
  ui.tap(tip.m_pGroup);
  return { tip, first, again: went.length };
}

test.each([
  ['an own shop', { map: 3 }, [['jump', 3, 6, 5, 0]], 0],
  ['an own shop on a map that is not open yet', { map: 3, level: 9 }, [['toast', '公司达到10级后才能前往']], 1],
  ["somebody's shop", { map: 3, rid: 8 }, [['jump', 3, 6, 5, 0]], 0],
  ['the town that is being visited', { map: 1, rid: 20 }, [['jump', 1, 6, 5, 0, { animate: false }]], 1],
  ['another town', { map: 1, rid: 8 }, [['visit', 8]], 0],
  ['the own clan', { map: 50, rid: 8, clan: 100 }, [['clan', 100, 3, 5, 6]], 0],
  ['another clan', { map: 50, rid: 8, clan: 300 }, [['clan', 300, 3, 5, 6]], 0],
  ['a place that only tells', { map: 3, clickable: false }, [], 0],
])('a tap on %s', (_, place, expected, again) => {
  const tapped = tapTip(place);
  expect(tapped.first).toEqual(expected);
  expect(tapped.again).toBe(again);
});

test('the background fits the name of the place', () => {
  const { tip } = tapTip({ map: 3 });
  expect(tip.m_pLocationLbl.text).toBe('新城区（5，6）');
  expect([tip.width, tip.m_pBg.width]).toEqual([tip.m_pLocationLbl.width + 55, tip.m_pLocationLbl.width + 55]);
});

test('a head wears its frame, and takes it off', () => {
  const head = ui.stage.addChild(new RoleHead());
  const look = (): unknown[] => [
    head.Icon.source,
    head.Window.source,
    head.RoleHeadBg.source,
    head.Icon.horizontalCenter,
  ];
  head.setHeadOrDefault(5, 0, 0, 3);
  expect(look()).toEqual(['FRoleHead_RoleHead5_png', 'FRoleHanger_RF_3_png', 'FRoleHanger_RB_3_png', 6]);
  head.setHeadOrDefault(999999, 0, 0);
  expect(look()).toEqual(['FRoleHead_RoleHeadDefault_png', '', 'FCommon_HeadBg_png', 0]);
  head.setHeadId(999999, 8);
  expect(head.Icon.source).toBe('FRoleHead_RoleHeadDefault_png');
});

const member = (n: number) => ({ staff_id: n, head: n, family_name: 1, savvy: 2, position: 400000 + n });

test.each([
  [1, [13, 0, 1, 2, 3, 4, 5]],
  [3, [13, 0, 1, 3, 4, 5]],
  [9, [0, 1, 3, 4, 5]],
])('tips after a negotiation of team %s', (sign, expected) => {
  const team = [undefined, member(1), undefined, member(3)];
  standIn({
    StaffData: { GetAthleticsStaff: () => team, getType: () => [4], getStaffName: () => 'Li', GetStaffScore: () => 5 },
    RobbedModule: { GetMarketStaffList: () => team },
    ClanInfo: { getSkillLevel: () => 0, ClanId: 0 },
  } as never);
  lumo.UpManager.tabOneView('', '', 'TalkFailTipView', sign);
  ui.time.frames(3);
  const view = lumo.UpManager.getTabContentView() as InstanceType<typeof lumo.TalkFailTipView>;
  expect(view.m_pListData.map((tip) => tip.index)).toEqual(expected);
  expect(view.m_pStaffGrp.numChildren).toBe(2);
  const rows = view.m_pListView.visibleRows as InstanceType<typeof lumo.TalkFailTipItem>[];
  expect(rows.map((row) => row.m_pComBtn.visible)).toEqual(expected.map((index) => index !== 5));
});

test('without a clan the way to its skills says so', () => {
  const said: unknown[] = [];
  standIn({
    ClanInfo: { ClanId: 0, getSkillLevel: () => 0 },
    MessageTip: { AddMessageError2Tag: (key: number) => said.push(key) },
  } as never);
  const row = ui.stage.addChild(new lumo.TalkFailTipItem());
  row.width = 600;
  row.data = { index: 2, icon: '', tip: 307409, add: 3.5, isBtn: true, Dpsign: -1 };
  ui.time.frames();
  expect(row.TipLbl.text).toBe('提升员工评分 +3.5%');
  ui.tap(row.m_pComBtn);
  expect(said).toEqual([11022]);
});
