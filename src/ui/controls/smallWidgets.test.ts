/*
 * Exercises small widgets, the filter tags and the tips on a simulated stage. A fresh stage and
 * the texts are set up before each test; input goes through ui.tap and ui.tapAt, so touches travel
 * the same way as a player's. Where a widget animates or defers work, the test moves the simulated
 * clock on before looking. Many expected numbers follow from sizes in the skins, so changing a
 * skin can break a test here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { loadTexts, UiStage } from '../../../tests/support/uiStage.ts';
import type { Image } from '../../engine/kit/Image.ts';
import { Label } from '../../engine/kit/Label.ts';
import { lumo } from '../../lumo.ts';
import { CCImage } from './CCImage.ts';
import { CheckBox } from './CheckBox.ts';
import { ExpenseProgressBar } from '../bars/ExpenseProgressBar.ts';
import { FilterBox } from '../filter/FilterBox.ts';
import { PagePoint } from './PagePoint.ts';
import { SelectTag } from '../filter/SelectTag.ts';
import { FilterBoxType } from '../sharedEnums.ts';
import { Star } from './Star.ts';
import { TipsManager } from '../tips/TipsManager.ts';
import { TipsView } from '../tips/TipsView.ts';
import { VideoSkipSkin } from '../panel/VideoSkipSkin.ts';

let ui: UiStage;
beforeEach(() => {
  ui = new UiStage();
  loadTexts();
});

test('a box tells each tap that changed it, and nothing else', () => {
  const box = ui.stage.addChild(new CheckBox());
  const told = vi.fn();
  box.addOnClickListener(null, told);
  // Selecting from code tells nobody. The tap after it turns the box off and reports false, and
  // the tap on the disabled box reports nothing.
  box.setSelect(true);
  ui.tap(box);
  box.setEnable(false);
  ui.tap(box);
  expect([box.isSelect(), told.mock.calls]).toEqual([false, [[false]]]);
});

test('a bubble is as wide as its text, and as high', () => {
  const bubble = ui.stage.addChild(new TipsView(300));
  bubble.text = '字'.repeat(50);
  expect([bubble.width, bubble.height]).toEqual([300, bubble.m_pRichText!.textHeight + 32]);
  // With automatic width the bubble shrinks to its text: three characters of 22 plus 20 on either
  // side give 106 instead of 300.
  bubble.isAutoWidth = true;
  bubble.text = '字字字';
  expect(bubble.width).toBe(3 * 22 + 40);
  bubble.validateNow();
  expect([bubble.m_pRichText!.x, bubble.m_pRichText!.y]).toEqual([20, (60 - bubble.m_pRichText!.height) / 2]);
});

// The digits are the star art of the visible slots from left to right. Seven stars do not fit five
// slots, so the 7 - 5 = 2 extra ones upgrade the first two slots to the next art.
test.each([
  [3, false, '1 1 1'],
  [3, true, '1 1 1 0 0'],
  [7, false, '2 2 1 1 1'],
  [0, false, ''],
])('%i stars, empty ones %s', (stars, empty, expected) => {
  const row = ui.stage.addChild(new Star());
  row.setStaffStar(stars, empty, true);
  const shown = (row.children as Image[]).filter((slot) => slot.visible);
  expect(shown.map((slot) => ({ Star0: 0, Star11: 1, Star12: 2 })[String(slot.source).split('_')[1]]).join(' ')).toBe(
    expected,
  );
  // The visible stars are centred in the row: three of them start at (235 - 141) / 2 = 47, and
  // five start at 0.
  if (shown.length) expect(shown[0].x).toBe((235 - 47 * shown.length) / 2);
});

test('a bar for expenses is never shorter than its figure', () => {
  const bar = ui.stage.addChild(new ExpenseProgressBar());
  // One thousandth of 300 would be 0.3, far too short for the text, so the thumb takes the width
  // of the label.
  bar.setProgress(1, 1000, '1 of 1000');
  expect(bar.thumb.width).toBe(bar.labelDisplay.width);
  bar.setProgress(500, 1000, 'half');
  expect([bar.thumb.width, bar.labelDisplay.x + bar.labelDisplay.width]).toEqual([150, 150]);
  // A maximum of zero must neither divide into NaN nor show a figure; the bar is empty and so is
  // its text.
  bar.setProgress(0, 0, 'none');
  expect([bar.thumb.width, bar.labelDisplay.text]).toEqual([0, '']);
});

test('one dot at most is the chosen one', () => {
  const dots = ui.stage.addChild(new PagePoint());
  const chosen = () =>
    (dots.children as Image[]).map((dot) => (dot.source === 'Com_DotSelected1_png' ? 1 : 0)).join('');
  // Setting the number of pages selects nothing by itself; a dot lights up at the first
  // selectIndex.
  dots.setPageNum(3, 0);
  expect(chosen()).toBe('000');
  dots.selectIndex(0);
  dots.selectIndex(2);
  expect(chosen()).toBe('001');
});

test('an image holds one use of what it shows, and none while it is off the stage', () => {
  const uses = () => ['OneBig_png', 'OtherBig_png'].map((key) => lumo.ResRef.$lists.getVal(key));
  // This puts one use on the list that does not belong to the image, which is why the count for
  // OneBig stands at 2 while the image shows it and falls back to 1, not 0.
  lumo.ImageManager.putUI('OneBig_png', false);
  const image = ui.stage.addChild(new CCImage());
  image.source = 'OneBig_png';
  expect(uses()).toEqual([2, 0]);
  image.removeFromParent();
  // A new source given off the stage is remembered but not counted; the count for OtherBig rises
  // when the image is added again.
  image.source = 'OtherBig_png';
  expect(uses()).toEqual([1, 0]);
  ui.stage.addChild(image);
  expect(uses()).toEqual([1, 1]);
  image.source = 'OneBig_png';
  image.removeFromParent();
  expect(uses()).toEqual([1, 0]);
});

// ── Tags ───────────────────────────────────────────────────────────────────────────────────────────────────────────

const entries = (...titles: string[]) => titles.map((title) => ({ title }));

test('a tag fills in what its entries lack, and tells every choice', () => {
  const tag = ui.stage.addChild(new SelectTag());
  const told = vi.fn();
  tag.addSelectListener(null, told);
  const data = [{ title: 'a', own: 7 }, { title: 'b', sort: 2, value: 0 }, { title: 'c' }];
  tag.dataSource = data;
  expect(told).toHaveBeenCalledOnce();
  // The caller's own objects are filled in place. The second entry keeps its value of 0 although
  // its index is 1, since just null and undefined count as lacking, and the last entry gets no
  // dividing line.
  expect(data).toMatchObject([
    { value: 0, own: 7, _isLine: 'FCommon_Split1_png' },
    { value: 0, _img: 'FCommon_ArrowDown_png' },
    { value: 2, _isLine: undefined },
  ]);
  // Three entries need 75 + 3 * 52 = 231. Six would need 387 and are held at the maximum of 305.
  expect(tag.group_Content.height).toBe(231);
  // Index 0 is chosen already, yet the listener hears of it again: assigning an index is reported
  // without a comparison.
  tag.selectIndex = 0;
  expect(told).toHaveBeenCalledTimes(2);
  tag.dataSource = entries('1', '2', '3', '4', '5', '6');
  expect(tag.group_Content.height).toBe(305);
});

test('a tap opens the list, a tap on an entry chooses it and closes the list', () => {
  const tag = ui.stage.addChild(new SelectTag(true));
  tag.x = tag.y = 100;
  tag.dataSource = entries('a', 'b', 'c');
  ui.tap(tag);
  expect(tag.isShowContent).toBe(true);
  // The same tap does two things: the list selects the row, then the tag's own tap handler toggles
  // the open list shut.
  ui.tap(tag.getElementAt(1)!);
  expect([tag.selectIndex, tag.item!.data!.title, tag.isShowContent]).toEqual([1, 'b', false]);
  // Without automatic opening the tag just reports the tap, and its owner has to open the list.
  tag.isAutoShow = false;
  const tapped = vi.fn();
  tag.addClickListener(null, tapped);
  ui.tap(tag);
  expect([tapped.mock.calls, tag.isShowContent]).toEqual([[[tag]], false]);
});

test('a filter box opens one tag at a time and tells when it closes', () => {
  const box = new FilterBox();
  lumo.UpManager.popView(box);
  ui.time.frames(10);
  const choice = { index: 1, data: entries('all', 'some') };
  // Tags write defaults into the entries they are given, so every tag gets a copy of its own.
  const fresh = () => structuredClone(choice);
  box.setFilterDatas({ order: [fresh()], filter: [fresh(), fresh(), fresh()] });
  const closed = vi.fn();
  box.addSureFilterListener(null, closed);
  ui.tap(box.Btn_Main);
  expect([box.Group_Content.visible, closed.mock.calls.length]).toEqual([true, 0]);

  const [order] = box.Group_Order.children as SelectTag[];
  const filter = box.Group_Filter.getChildByName('filter2') as SelectTag;
  ui.tap(order);
  ui.tap(filter);
  expect([order.isShowContent, filter.isShowContent]).toEqual([false, true]);
  // All four tags began at index 1, "some"; this moves the middle filter alone back to "all".
  box.setSelectIndex(FilterBoxType.FILTER, 1, 0);
  const { order: o, filter: f } = box.getCurrentFilter();
  expect([o[0]!.title, ...f.map((entry) => entry!.title)]).toEqual(['some', 'some', 'all', 'some']);
  ui.tap(box.Btn_Main);
  expect([box.Group_Content.visible, closed.mock.calls.length]).toEqual([false, 1]);
});

// ── Tips ───────────────────────────────────────────────────────────────────────────────────────────────────────────

test('a tap shows the newest tip beside the finger, any touch hides it', () => {
  const target = ui.stage.addChild(new Label('?'));
  Object.assign(target, { x: 100, y: 200, width: 40, height: 40 });
  TipsManager.registerTips(target, 'old');
  // The offsets count from the finger: a tap on the middle at 120, 220 with 20 and -20 puts the
  // tip at 140, 200. This text replaces "old", and the empty one registered next does not displace
  // it.
  TipsManager.registerTips(target, '字'.repeat(20), 20, -20);
  TipsManager.registerTips(target, '');
  ui.tap(target);
  const tip = TipsManager.theTips!;
  expect([tip.x, tip.y, tip.width]).toEqual([140, 200, 9 * 24 + 20]);
  expect(tip.stage).not.toBeNull();
  ui.tap(target);
  expect(TipsManager.theTips).toBe(tip);
  ui.tapAt(700, 1300);
  expect([TipsManager.theTips, tip.stage]).toEqual([null, null]);

  target.x = 700;
  target.y = 1290;
  ui.time.advance(300);
  ui.tap(target);
  // The finger is now at 720, 1310, so the offsets would push the tip out of view. It is held back
  // to end at 720 across and 1334 down.
  expect([tip.x, tip.y]).toEqual([720 - tip.width, 1334 - tip.height]);
  // Removing the target drops its registration at once, but a tip that is already showing stays
  // until the next touch.
  target.removeFromParent();
  expect([TipsManager.targetMap.size, TipsManager.theTips]).toEqual([0, tip]);
  ui.tapAt(20, 20);
  expect(TipsManager.theTips).toBeNull();
});

test('the skip panel asks for the end of the video, and closes when it has come', () => {
  const skipped = vi.spyOn(lumo.ApplicationFacade, 'sendNotification');
  const panel = new VideoSkipSkin();
  lumo.UpManager.popView(panel);
  ui.time.advance(200);
  expect(panel.mSkipBtn.text).toBe('跳过');
  ui.tap(panel.mSkipBtn);
  expect(skipped).toHaveBeenCalledWith('VideoSkipSkin');
  // The tap on the button merely sends the request; the panel goes away when this notification
  // arrives.
  lumo.AppFacade.sendNotification(VideoSkipSkin.VideoSkipViewClose);
  ui.time.advance(500);
  expect(panel.stage).toBeNull();
  // The spy sits on a shared object that outlives the test, so it has to be taken off again.
  skipped.mockRestore();
});
