/*
 * Drives the panel on a fresh `UiStage` the way a player would, by taps, and reads back its fields
 * and the calls to its listener. `open` builds the tags and shows the panel, and `choose` opens
 * one tag and picks from its list. The listener `told` is shared by the tests, so its call count
 * is the measure of what the panel reports on closing. Frames have to pass between the steps,
 * because the panel puts off part of its work.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { UIOrganizeHelperType } from '../../core/shared/companyTypes.ts';
import { Component } from '../../engine/kit/Component.ts';
import { lumo } from '../../lumo.ts';
import { type OrganizeRow, UIOrganizeHelper } from './UIOrganizeHelper.ts';

let ui: UiStage;
let panel: UIOrganizeHelper;
let button: Component;
const told = vi.fn();

/**
 * Three entries whose values carry the key, so that an expected value shows both tag and place:
 * `row('kind', 1)` starts on `kind-new`.
 */
const row = (key: string, index = 0): OrganizeRow => ({
  key,
  index,
  data: ['all', 'new', 'old'].map((title) => ({ title: `${key} ${title}`, value: `${key}-${title}` })),
});

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  // `regNotification` asks for this name, and the last test sends the same string by hand.
  standIn({ GameCommand: { STAGE_CLICK: 'stage_click' } as never });
  told.mockClear();
  button = ui.stage.addChildAt(new Component(), 0);
  Object.assign(button, { x: 40, y: 700, width: 120, height: 60 });
  panel = new UIOrganizeHelper();
  panel.addSureFilterListener(null, told);
});

function open(order: OrganizeRow[], filter: OrganizeRow[]): void {
  panel.setDatas({ order, filter });
  panel.OpenView(button);
  // Until the `callLater` in `OpenView` has run, the panel ignores taps on the stage.
  ui.time.frames(5);
}

/** Taps a tag, then an entry of its list. */
function choose(tagName: string, entry: number): void {
  // Tags are named with the prefix of their block, so the name alone tells which group holds them.
  const group = tagName.startsWith('order') ? panel.grpSortList : panel.grpSearchList;
  const tag = group.getChildByName(tagName) as InstanceType<typeof lumo.SelectTag>;
  ui.tap(tag);
  ui.time.frames(3);
  ui.tap(tag.getElementAt(entry)!);
}

test('the owner hears of values that differ when the panel closes', () => {
  open([row('price')], [row('kind', 1), row('level'), row('city'), row('star')]);
  // Building the tags has already filled both maps from the starting indexes, before anything is
  // tapped.
  expect([panel.Sort, panel.Filter.kind]).toEqual([{ price: 'price-all' }, 'kind-new']);
  ui.tapAt(375, 1300);
  expect([panel.visible, told.mock.calls.length]).toEqual([false, 0]);

  panel.OpenView(button);
  choose('filter_star', 2);
  expect(panel.Filter.star).toBe('star-old');
  // Back to the entry it had at first. Values are compared only on closing, so `star-all` against
  // `star-all` is no change.
  choose('filter_star', 0);
  ui.tap(panel.btnSearch);
  expect(told).not.toHaveBeenCalled();

  panel.OpenView(button);
  choose('order_price', 1);
  ui.tap(panel.btnSearch);
  expect([panel.visible, told.mock.calls.length, panel.Sort.price]).toEqual([false, 1, 'price-new']);
  // `kind` is still 1, where it started; only `price` was moved.
  expect(panel.getCurrentFilterIndex()).toEqual({
    order: { price: 1 },
    filter: { kind: 1, level: 0, city: 0, star: 0 },
  });

  panel.OpenView(button);
  ui.tap(panel.btnReset);
  // A reset alone tells nobody. Closing then makes one more call, though both `price` and `kind`
  // have changed.
  expect([panel.visible, told.mock.calls.length]).toEqual([true, 1]);
  ui.tap(panel.btnSearch);
  expect([told.mock.calls.length, panel.Filter.kind]).toEqual([2, 'kind-all']);
});

test('choices put back by code are no news', () => {
  open([row('price')], [row('kind')]);
  // `setSelectIndex` also writes the value into what the owner last knew, so `hidden` finds
  // nothing to report.
  panel.setDateIndex({ order: { price: 2 }, filter: { kind: 1 } });
  expect(panel.getCurrentFilterData()).toMatchObject({
    order: { price: { title: 'price old' } },
    filter: { kind: { title: 'kind new' } },
  });
  panel.hidden();
  panel.setSelectIndex(UIOrganizeHelperType.FILTER, 'kind', 0);
  panel.hidden();
  expect(told).not.toHaveBeenCalled();
});

test('it follows its button when the screen gets another height', () => {
  open([row('price')], [row('kind')]);
  const above = button.y - panel.y;
  ui.stage.resizeTo(750, 1600);
  // The panel puts off its new placing after a resize, so it reads the button where it stands
  // after this move.
  button.y += 266;
  ui.time.frames(5);
  expect([button.y - panel.y, panel.m_pMask!.height]).toEqual([above, 1600]);
});

test('a missing block leaves no gap', () => {
  open([row('a'), row('b'), row('c'), row('d')], []);
  // Four tags fill two rows of three, and two rows of 75 make 150.
  expect([panel.grpSortList.height, panel.grpButtons.visible, panel.grpSearchList.visible]).toEqual([
    150,
    false,
    false,
  ]);
  const first = panel.grpSortText.y;
  const only = new UIOrganizeHelper();
  only.setDatas({ order: [], filter: [row('a'), row('b')] });
  expect([only.grpSearchText.y, only.grpSortText.visible]).toEqual([first, false]);
  const [a, b] = only.grpSearchList.children;
  // Fewer than three tags are centred with a gap of 30. With a group of 525 and tags of 163, the
  // first stands at (525 - 326 - 30) / 2 = 84.5.
  expect([b.x - a.x - a.width, a.x]).toEqual([30, (only.grpSearchList.width - 2 * a.width - 30) / 2]);
});

test('a tap beside it closes an open list first; the tap that opened it closes nothing', () => {
  open([row('price')], [row('kind')]);
  const at = { stageX: 700, stageY: 1300 };
  panel.OpenView(button);
  // No frame has passed since `OpenView`, so this counts as the tap that opened the panel.
  lumo.ApplicationFacade.sendNotification('stage_click', at);
  expect(panel.visible).toBe(true);
  ui.time.frames(4);
  ui.tap(panel.grpSortList.getChildAt(0)!);
  lumo.ApplicationFacade.sendNotification('stage_click', at);
  expect([panel.visible, panel.m_pIsShowTag]).toEqual([true, false]);
  // The first tap only closed the list; with no list open, the second closes the panel.
  lumo.ApplicationFacade.sendNotification('stage_click', at);
  expect(panel.visible).toBe(false);

  panel.onDestroy();
  const layer = lumo.ApplicationMediator.app().topLevel;
  expect([layer.numChildren, panel.stage]).toEqual([0, null]);
});
