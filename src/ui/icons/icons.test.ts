import { beforeEach, expect, test } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { lumo } from '../../lumo.ts';
import type { ItemIcon } from './ItemIcon.ts';

let ui: UiStage;

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  lumo.GameConfig.getInstance().parseConfig('BuildingPublic', [
    { PublicType: 2012, NeedDrawing: 3400 },
    { PublicType: 2051, NeedDrawing: 9051 },
    { PublicType: 2049, NeedDrawing: 9049 },
  ]);
});

test('pieces and drawings have the picture of their building, other items one of their own', () => {
  const pictures = [101, 199, 905, 3307, 4000, 5100, 9000, 4001, 5099, 9001, 3400, 9051].map((id) =>
    lumo.IconHelper.getItemIcon(id).replace('_png', ''),
  );
  expect(pictures.join(' ')).toBe(
    'Building_2001 Building_2001 Building_2009 Building_2033 Building_2040 Building_2051 Building_2090 ' +
      'Item_4001 Item_5099 Item_9001 Building_2012 Building_2051',
  );
  expect([1098, 598].map((id) => lumo.IconHelper.getMapIcon(id))).toEqual(['Item_2010_png', 'Item_2005_png']);
  expect([1, 51, 101].map((id) => lumo.IconHelper.getCarName(id))).toEqual(['小甲虫', '小甲虫', '小甲虫']);
});

test('reviewed pictures have a family of their own, and uploaded heads stay what they are', () => {
  const { AppConfig, IconHelper } = lumo;
  AppConfig.Reviewing = 1;
  expect([IconHelper.getRoleBodyImg(3, true), IconHelper.getRoleHead(3), IconHelper.getRoleHead(3, 'a.png')]).toEqual([
    'Black_PlayerHalf1_Role3_png',
    'FRoleHead1_RoleHead3_png',
    'a.png',
  ]);
  AppConfig.Reviewing = 0;
  expect(IconHelper.getSecretaryBodyImg(3)).toBe('PlayerHalf_Secretary3_png');
});

test('on merged servers cities are named with their server, other maps are not', () => {
  const { GameData, IconHelper } = lumo;
  GameData.IsMerge = true;
  expect([2, 50].map((map) => IconHelper.getAreaName(map, 7))).toEqual(['开拓区7服', '商会区']);
  GameData.IsMerge = false;
  expect(IconHelper.getAreaName(2, 7)).toBe('开拓区');
});

/** What can be seen of an icon: its state, and each picture with size and place. */
function seen(icon: ItemIcon): string {
  const parts = ['m_pItemIcon', 'm_pDrawingImg', 'm_pChipIcon', 'img_icon', 'img_bag'] as const;
  const shown = parts.filter((name) => {
    for (
      let at = icon[name] as { visible: boolean; parent: unknown } | null;
      at && at !== icon;
      at = at.parent as null
    ) {
      if (!at.visible) return false;
    }
    return true;
  });
  return [icon.currentState, ...shown.map((name) => `${name}:${String(icon[name].source).replace('_png', '')}`)].join(
    ' ',
  );
}

test.each([
  [3, 1, 'normal m_pItemIcon:FCommon_Gold'],
  [4001, 2, 'normal m_pItemIcon:Item_4001'],
  [9049, 2, 'normal m_pItemIcon:Building_2049'],
  [9051, 2, 'normal m_pDrawingImg:Building_2051'],
  ['Week', undefined, 'normal m_pItemIcon:Item_WeekCard'],
  [53, 3, 'normal m_pItemIcon:Car3'],
  [104, undefined, 'normal m_pChipIcon:Building_2001'],
  [1098, undefined, 'gift img_icon:Item_2010 img_bag:FCommonEffect_MapBag'],
  [1099, undefined, 'edge img_icon:Item_2010'],
])('reward %s of kind %s', (id, kind, expected) => {
  const icon = ui.stage.addChild(new lumo.ItemIcon());
  // In a row that showed other things before.
  for (const [other, otherKind] of [[1098], [101], [3, 1], [id, kind]] as [number, number?][]) {
    icon.setItemId(other, otherKind);
    ui.time.frames(3);
  }
  expect(seen(icon)).toBe(expected);
});

test('a piece is moved under the mask, and one that nobody placed lies in the middle', () => {
  const icon = ui.stage.addChild(new lumo.ItemIcon());
  const placeOf = (id: number): (number | null)[] => {
    icon.setItemId(id);
    ui.time.frames();
    return [icon.m_pChipIcon.horizontalCenter, icon.m_pChipIcon.verticalCenter];
  };
  expect([101, 104, 3307, 3308].map(placeOf)).toEqual([
    [27, 32],
    [3, 10],
    [-32, -14],
    [0, 0],
  ]);
});

test('a car is made small enough for its frame, and nothing after it is', () => {
  const icon = ui.stage.addChild(new lumo.ItemIcon());
  const widthOf = (act: () => void): number => (act(), icon.m_pItemIcon.width * icon.m_pItemIcon.scaleX);
  expect(widthOf(() => icon.setItemId(5, 3))).toBeLessThan(icon.m_pItemBg.width);
  expect(widthOf(() => icon.setBgVisible(false))).toBe(225);
  icon.setBgVisible(true);
  expect(widthOf(() => icon.setItemId(3, 1))).toBe(130);
});

test('what waited to be drawn does not cover a newer reward', () => {
  const icon = ui.stage.addChild(new lumo.ItemIcon());
  for (const earlier of [101, 1098, 1099]) {
    icon.setItemId(earlier);
    icon.setItemId(3, 1);
    ui.time.frames(4);
    expect(seen(icon)).toBe('normal m_pItemIcon:FCommon_Gold');
  }
});

test('a reward that is shown again brings nothing back of the ones before', () => {
  const icon = ui.stage.addChild(new lumo.ItemIcon());
  for (const [id, kind] of [[1099], [3, 1], [101]] as [number, number?][]) {
    icon.setItemId(id, kind);
    ui.time.frames(3);
    icon.showItemInfo(true);
  }
  expect([icon.img_icon.source, icon.m_pItemIcon.source]).toEqual([null, null]);
});

test('a hidden reward stays a question mark', () => {
  const icon = ui.stage.addChild(new lumo.ItemIcon());
  icon.showItemInfo(false);
  icon.setItemId(101);
  ui.time.frames(3);
  expect([seen(icon), icon.m_pQuestion_Img.visible]).toEqual(['normal', true]);
});

test('an unmet condition can be tapped, and says which it is', () => {
  const list = ui.stage.addChild(new lumo.UpgradeCom());
  const tapped: unknown[] = [];
  list.addReachListener((flag) => tapped.push(flag), tapped);
  const met = list.appendItem('a', true, true, true, 6);
  const unmet = list.appendItem('b', false, true, true, 7);
  const effect = list.appendEff('<color=286892FF><size=40>c</size></color>');
  ui.time.frames();
  for (const item of [met, unmet, effect]) ui.tap(item.m_pReachLbl);
  expect(tapped).toEqual([7]);
  expect([met, unmet].map(({ m_pReachLbl: l }) => [l.text, l.textColor])).toEqual([
    ['已达成', 0x209d0f],
    ['未达成', 0xe43571],
  ]);
  expect([effect.m_pReachLbl.visible, effect.m_pInfoLbl.text]).toEqual([false, 'c']);
  list.setItemTextAttr({ size: 30 });
  expect([met.m_pInfoLbl.size, met.m_pReachLbl.size]).toEqual([30, 30]);
});

test('a post is unlocked: sound, then the end; nothing once it is gone', () => {
  const log: string[] = [];
  standIn({ Sound: { loadSound: (name, play) => void (play && log.push(name)), play: () => {}, fetch: () => {} } });
  const post = ui.stage.addChild(new lumo.UpgradeLeftPosition());
  post.setUnLock('100');
  const start = ui.time.now();
  post.playEff(() => log.push(`end ${Math.round((ui.time.now() - start) / 50) * 50}`));
  ui.time.advance(560);
  expect(log).toEqual([]);
  ui.time.advance(300);
  expect(log).toEqual(['unlockPublicPosition', 'end 800']);
  expect([post.m_pIcon.visible, post.winLightE]).toEqual([false, null]);
  post.EffOver();
  post.playEff(() => log.push('late'));
  post.removeFromParent();
  ui.time.advance(1000);
  expect(log).toHaveLength(2);
});

test('a role without a head has the plain one, in every size', () => {
  const { IconHelper } = lumo;
  expect([IconHelper.getRoleHead(999999), IconHelper.getRoleBodyImg(999999)]).toEqual([
    'FRoleHead_RoleHeadDefault_png',
    'PlayerHalf_EmptyRole_png',
  ]);
});
