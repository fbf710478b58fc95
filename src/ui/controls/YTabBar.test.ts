import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { lumo } from '../../lumo.ts';
import { YTabBar, type YTabBarItem } from './YTabBar.ts';

let ui: UiStage;
beforeEach(() => {
  ui = new UiStage();
});

test('a tab that cannot be chosen yet says why, and stays grey', () => {
  const error = vi.spyOn(lumo.MessageTip, 'AddMessageError').mockImplementation(() => {});
  const bar = ui.stage.addChild(new YTabBar());
  bar.dataSource = new Collection([
    { title: 'a', enabled: true },
    { title: 'b', enabled: false, enabledTips: 'Level 5' },
    { title: 'c', enabled: false },
    { title: 'd', enabled: true },
  ]);
  ui.time.frames(2);
  const tab = (i: number) => bar.rowAt(i) as YTabBarItem;
  expect([1, 3].map((i) => [tab(i).Img_Bg.source, tab(i).Lbl_Title.textColor])).toEqual([
    ['Gray_FCommon_TabSelMid_png', 0xc3c3c3],
    ['FCommon_TabNormal_png', 0x8ce0ff],
  ]);
  for (const i of [1, 2]) ui.tap(tab(i));
  expect([bar.selectedIndex, error.mock.calls]).toEqual([0, [['Level 5']]]);
  ui.tap(tab(3));
  expect(bar.selectedIndex).toBe(3);
});
