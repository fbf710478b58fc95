/*
 * Checks the effect widgets on a stage whose clock the tests move by hand, so every moment of an
 * animation can be looked at. The main rule tested is that a widget cut short by SpeedEffect looks
 * just as it would after playing to its end. The rest covers the order in which rows appear, the
 * calls that report an end, and what is left behind after removal.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import { standIn } from '../../../tests/support/standIn.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import type { Label } from '../../engine/kit/Label.ts';
import { List } from '../../engine/kit/List.ts';
import { lumo } from '../../lumo.ts';
import { EffAwardIcon } from './EffAwardIcon.ts';
import { EffectConditionItem } from './EffectConditionItem.ts';
import { EffGridNode } from './EffGridNode.ts';
import { EffPreIncome } from './EffPreIncome.ts';
import { EffPropertyLabel } from './EffPropertyLabel.ts';
import { EffThreeLabel } from './EffThreeLabel.ts';
import { ImageEffect } from '../sprites/ImageEffect.ts';

/**
 * Made anew before each test; its clock moves only through ui.time.advance.
 */
let ui: UiStage;
const show = <T extends DisplayObject>(widget: T): T => lumo.ApplicationMediator.app().effectLevel.addChild(widget);
/**
 * A hidden part gives false in place of its alpha, so it can't pass for a visible one with the
 * same numbers.
 */
const looks = (...parts: DisplayObject[]) =>
  parts.map(({ x, y, visible, alpha, scaleX, scaleY }) => [x, y, visible && alpha, scaleX, scaleY]);

beforeEach(() => {
  ui = new UiStage();
  loadTexts();
  // Sounds do nothing here, so widgets may ask for them while they play.
  standIn({ Sound: { play: () => {}, loadSound: () => {} } });
});

test.each([
  { lastAdd: 1000, add: -2500, icon: 'FCommonEffect_IncomeSub_png', text: '-2,500' },
  { lastAdd: null, add: 0, icon: 'FCommonEffect_IncomeAdd_png', text: '+0' },
  { lastAdd: 99999, add: 300, icon: 'FCommonEffect_IncomeAdd_png', text: '+300' },
])('an income of $lastAdd and $text', ({ lastAdd, add, icon, text }) => {
  // The three cases cover a loss, which changes the icon, a rise of zero, which still counts as a
  // plus, and no earlier value at all.
  const income = show(new EffPreIncome());
  income.SetData({ lastAdd, add });
  expect([income.imagePreIcon.source, income.textPreAdd.text]).toEqual([icon, text]);
  const { textPreAdd, textPreLast } = income;
  // Both texts are placed by their middle, so half the width leads to an edge. The rise starts at
  // 400, or 10 past the old value where that reaches beyond 390.
  const rightEdge = textPreLast.x + textPreLast.width / 2;
  expect(textPreAdd.x - textPreAdd.width / 2).toBeCloseTo(Math.max(400, rightEdge + 10));
});

/** Played to its end, and cut short at any moment, a widget comes to the same. */
test.each([
  {
    name: 'income',
    make: () => {
      const widget = show(new EffPreIncome());
      widget.setDatas(500, 20);
      return { widget, parts: [widget.arrowImage, widget.imagePreIcon, widget.labelPre, widget.textPreAdd] };
    },
  },
  {
    name: 'property',
    make: () => {
      const widget = show(new EffPropertyLabel());
      widget.SetData({ icon: '', name: '人流', label: '+20' });
      return { widget, parts: [widget.info_icon, widget.info_name, widget.info_label] };
    },
  },
  {
    name: 'three texts',
    make: () => {
      const widget = show(new EffThreeLabel());
      widget.setDatas('a', 'b', 'c');
      return { widget, parts: [widget.m_pFirstText, widget.m_pSecondText, widget.m_pThirdText] };
    },
  },
])('a tap brings the line of $name to where it would end anyway', ({ make }) => {
  // Two equal widgets: one is left to finish, the other is cut short.
  const [played, cut] = [make(), make()];
  played.widget.play();
  ui.time.advance(2000);
  cut.widget.play();
  // 120 ms is just under 3 frames at 24 a second: in the three texts the first is still sliding
  // and the others are waiting.
  ui.time.advance(120);
  cut.widget.SpeedEffect();
  // Time goes on after the cut, so a tween that was still running would move its part away and
  // show up in the comparison.
  ui.time.advance(2000);
  const [end, shown] = [looks(...played.parts), looks(...cut.parts)];
  shown.forEach((look, i) => look.forEach((value, k) => expect(value).toBeCloseTo(end[i][k] as number)));
  // Without this, two widgets that both ended up hidden would pass as equal.
  expect(end.map(([, , alpha]) => alpha)).toEqual(end.map(() => 1));
});

const shop = (building_type: number) => ({
  building_type,
  map_type: 1,
  x: 3,
  y: 4,
  addtions: [{ text1: '人流', text2: '1,500', text3: '+20' }],
});

test.each([
  { state: 's_3', shops: 5, inTurn: 3 },
  { state: 's_3', shops: 2, inTurn: 2 },
])('of $shops shops $inTurn come in one after the other, then the income', ({ state, shops, inTurn }) => {
  const node = show(new EffGridNode());
  const ready = vi.fn();
  node.showBtnAnim = ready;
  node.currentState = state;
  node.SetData({
    shop_list: Array.from({ length: shops }, (_, i) => shop(1001 + i)),
    old_exp_income: 1,
    cur_exp_income: 2,
  });
  node.play();
  // A row counts as seen as soon as its name is no longer fully transparent.
  const seen = () => node.m_pListView.visibleRows.map((row) => (row as EffectConditionItem).m_pShopName.alpha > 0);
  ui.time.advance(300);
  // Rows past the ones that take turns are there from the start. Five shops with three in turn
  // give true, false, false, true, true; two shops give true, false.
  expect(seen()).toEqual(Array.from({ length: shops }, (_, i) => i === 0 || i >= inTurn));
  // 290 ms for each row in turn, so 870 for three, on top of the 300 already gone.
  ui.time.advance(290 * inTurn);
  expect(seen()).toEqual(Array.from({ length: shops }, () => true));
  // All rows are in by now, but the income line still has to play before showBtnAnim may be
  // called.
  expect(ready).not.toHaveBeenCalled();
  ui.time.advance(1000);
  expect(ready).toHaveBeenCalledOnce();
  expect(node.bottomImage.alpha).toBe(1);
});

test('a player in a hurry sees all shops at once, in their full height', () => {
  const node = show(new EffGridNode());
  node.currentState = 's_4';
  node.SetData({ shop_list: [shop(1001), shop(1002)], old_exp_income: 1, cur_exp_income: 2 });
  node.play();
  ui.time.advance(400);
  node.SpeedEffect();
  const [, second] = node.m_pListView.visibleRows as unknown as EffectConditionItem[];
  // 620 is the list's height for s_4 in the skin, and a scaleY of 1 means that the field has
  // unfolded fully.
  expect([node.scroller.height, node.bgImage.scaleY, second.m_pShopName.alpha]).toEqual([620, 1, 1]);
  expect((second.m_pAddGroup0.getChildAt(2) as Label).text).toBe('+20');
});

test('the first three awards wait to be revealed; their lights go with them', () => {
  const list = show(new List());
  list.rowClass = EffAwardIcon;
  // Four awards, one more than wait, so the last row shows that the rule stops after three.
  list.dataSource = [1, 2, 3, 4].map((n) => ({ icon_img_name: '', title_name: `award ${n}`, add_value_str: '+1' }));
  const rows = list.visibleRows as EffAwardIcon[];
  expect(rows.map((row) => row.visible)).toEqual([false, false, false, true]);
  rows[0].SpeedEffect();
  rows[0].playEffect();
  expect([rows[0].visible, rows[0].group_icon.alpha]).toEqual([true, 1]);
  list.removeFromParent();
  // The count belongs to the ImageEffect class and not to a row, so anything a removed row left
  // there would still be found.
  expect(ImageEffect.m_pEffCounte.size).toBe(0);
});

test('a condition of a clan is there at once, and plays like a shop', () => {
  const row = show(new EffectConditionItem());
  // No text2 here: this widget's SetData reads only text1 and text3.
  row.data = { map_type: '成员上限', addtions: [{ text1: '30', text3: '+5' }] };
  const next = vi.fn();
  row.callNext = next;
  expect([row.m_pShopName.text, row.m_pShopName.alpha]).toEqual(['成员上限', 1]);
  row.play();
  ui.time.advance(100);
  row.SpeedEffect();
  expect(row.m_pShopName.alpha).toBe(1);
  row.play();
  ui.time.advance(400);
  // The mock counts over both plays, the one cut short and the one that ran on, and together they
  // may report just once.
  expect(next).toHaveBeenCalledOnce();
});
