/*
 * Checks how the tab bar treats tabs that are disabled and how it sizes its lettering. Bars are
 * built on a fresh stage, fed through a Collection, and then given two frames so that the rows
 * exist and are laid out before anything is read from them. The row parts are inspected directly,
 * since the bar itself exposes little more than its selected index.
 */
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
  // Both tapped rows are disabled, but row 2 has no enabledTips, so a single message is expected
  // and the selection stays at 0.
  for (const i of [1, 2]) ui.tap(tab(i));
  expect([bar.selectedIndex, error.mock.calls]).toEqual([0, [['Level 5']]]);
  ui.tap(tab(3));
  expect(bar.selectedIndex).toBe(3);
});

test('all tabs are lettered in the size that the longest name needs', () => {
  const bar = ui.stage.addChild(new YTabBar());
  const names = new Collection(['Gifts', 'Encyclopaedias'].map((title) => ({ title, enabled: true })));
  bar.dataSource = names;
  const heights = () => [0, 1].map((i) => (bar.rowAt(i) as YTabBarItem).Lbl_Title.textHeight);
  ui.time.frames(2);
  const [small] = heights();
  expect(heights()).toEqual([small, small]);
  // With the long name gone, both labels return to 31, so shrinking has to be undone as well as
  // applied.
  names.replaceItemAt({ title: 'Cards', enabled: true }, 1);
  ui.time.frames(2);
  expect(heights()).toEqual([31, 31]);
  expect(small).toBeLessThan(31);
  bar.tabWidth = 120;
  names.replaceItemAt({ title: 'Collections', enabled: true }, 1);
  ui.time.frames(2);
  expect(new Set(heights()).size).toBe(1);
});
