import { beforeEach, expect, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { Group } from '../../engine/display/Group.ts';
import { Collection } from '../../engine/kit/Collection.ts';
import { ItemRenderer } from '../../engine/kit/ItemRenderer.ts';
import { List } from '../../engine/kit/List.ts';
import { Scroller } from '../../engine/kit/Scroller.ts';
import { lumo } from '../../lumo.ts';
import { openMenu, toggleMenu } from './rowMenu.ts';
import type { MenuEntry } from './UIMenu.ts';
import { UIMenuType } from './UIMenuType.ts';

class Row extends ItemRenderer {
  constructor() {
    super();
    this.width = this.height = 100;
  }
}

const records = Array.from({ length: 30 }, (_, rid) => ({ rid }));
const entries: MenuEntry[] = [[UIMenuType.GiveGoods, []]];
let ui: UiStage;
let page: Group;
let scroller: Scroller;
let list: List;
const gone = vi.fn();
const isShown = (): boolean => lumo.UIMenuManager.Instance.isShow();
const open = (): void => openMenu(list.rowAt(0)!, entries, { x: 50, gone });

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  standIn({});
  gone.mockClear();
  lumo.UIMenuManager.Instance.removeMenu();
  page = lumo.ApplicationMediator.app().popUpLevel.addChild(new Group());
  scroller = page.addChild(new Scroller());
  Object.assign(scroller, { width: 300, height: 400 });
  list = new List();
  list.rowClass = Row;
  list.dataSource = new Collection([...records]);
  scroller.viewport = list;
  ui.time.frames();
});

test.each<[string, () => unknown]>([
  ['a touch on its own list', () => ui.hold(list.rowAt(2)!, () => expect(isShown()).toBe(false))],
  ['a turn of the wheel', () => scroller.wheel(0, 50)],
  ['the end of its page', () => page.removeFromParent()],
  ['a window over its page', () => (page.touchChildren = false)],
  ['another tab', () => (page.visible = false)],
])('a menu goes with %s', (_, happens) => {
  open();
  ui.time.frames(3);
  expect([isShown(), gone.mock.calls.length]).toEqual([true, 0]);
  happens();
  ui.time.frames(3);
  expect([isShown(), gone.mock.calls.length]).toEqual([false, 1]);
});

test('it stays when the list is read anew, and its row has moved out of view', () => {
  open();
  list.dataSource = new Collection([...records.slice(1), records[0]].map((record) => ({ ...record })));
  ui.time.frames(3);
  expect(isShown()).toBe(true);
});

test('the tap that has put a menu away opens none where it would toggle', () => {
  const row = list.rowAt(0)!;
  row.on('touchTap', () => toggleMenu(row, entries, { x: row.width }));
  openMenu(row, entries, { x: row.width });
  const seen = [1, 2, 3].map(() => {
    ui.tap(row);
    ui.time.advance(400);
    return isShown();
  });
  expect(seen).toEqual([false, true, false]);
});
