/*
 * Runs the bars and sliders on a simulated stage and checks what a player would see: fill widths,
 * texts, values and messages. Tests add a widget to the stage, set values or send touches, then
 * move the clock through ui.time before they look. Round widths such as 200 or 1000 make a share
 * easy to read as a number of pixels. Two helpers build the value bar and the amount slider that
 * several tests share.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../../tests/support/uiStage.ts';
import type { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { lumo } from '../../lumo.ts';
import { CCProgressBar } from './CCProgressBar.ts';
import { CoinProgress } from './CoinProgress.ts';
import { LProgressBar } from './LProgressBar.ts';
import { MLProgressBar } from './MLProgressBar.ts';
import { SelectProgress } from './SelectProgress.ts';
import { YProgressBar } from './YProgressBar.ts';
import { YSilder } from './YSilder.ts';

let ui: UiStage;
beforeEach(() => {
  // Spies sit on the shared lumo object, so they must go before the next test starts.
  vi.restoreAllMocks();
  ui = new UiStage();
});

test('a plain bar follows its own value, whenever the maximum comes', () => {
  const bar = ui.stage.addChild(new CCProgressBar());
  bar.width = 1000;
  bar.value = 1;
  bar.setLabelText('one');
  // The full fill is 978 on a bar 1000 wide, so 1 of 4 gives 244.5. With a maximum of 0 the fill
  // stays full.
  for (const [maximum, width] of [
    [4, 244.5],
    [1, 978],
    [0, 978],
  ]) {
    bar.maximum = maximum;
    expect(bar.thumb1.width).toBeCloseTo(width);
  }
  ui.time.frames(2);
  expect(bar.labelDisplay!.text).toBe('one');
  bar.currentState = 'bar2';
  bar.setStyle(CCProgressBar.STY_BLUE);
  expect(bar.thumb1.source).toBe('FCommon_Progress2Blue_png');
});

test('the first value jumps, later ones slide', () => {
  const bar = ui.stage.addChild(new LProgressBar());
  bar.width = 200;
  bar.speed = 2000;
  bar.Value = 20;
  // Setting speed makes the first Value switch the slide off: 20 of 100 on 200 is 40 at once.
  expect(bar.thumb.width).toBe(40);
  bar.Value = 70;
  // The second Value slides at 2000 ms for the whole bar, so these 50 of 100 need about 1000 ms:
  // 500 ms lies midway, 1500 ms past the end.
  ui.time.advance(500);
  expect(bar.thumb.width).toBeGreaterThan(40);
  expect(bar.thumb.width).toBeLessThan(140);
  ui.time.advance(1000);
  expect(bar.thumb.width).toBe(140);
});

test('the second fill grows on its own and follows the maximum', () => {
  const bar = ui.stage.addChild(new MLProgressBar());
  bar.width = 200;
  bar.maximum = 200;
  bar.value2 = 100;
  // 100 of 200 needs 250 ms, so 150 ms is still on the way and 270 ms is done.
  ui.time.advance(150);
  expect(bar.thumb2.width).toBeLessThan(100);
  ui.time.advance(120);
  expect(bar.thumb2.width).toBe(100);
  // The stored 100 is now a quarter of the maximum, which makes 50 of 200 pixels.
  bar.maximum = 400;
  ui.time.advance(500);
  expect(bar.thumb2.width).toBe(50);
  bar.value2 = 900;
  ui.time.advance(600);
  expect(bar.thumb2.width).toBe(200);
  // A maximum of 0 starts no tween, so the width is 0 without moving the clock.
  bar.maximum = 0;
  expect(bar.thumb2.width).toBe(0);
});

// ── Value bar ──────────────────────────────────────────────────────────────────────────────────────────────────────

function valueBar(): { bar: YProgressBar; seen: () => [number, string] } {
  const bar = ui.stage.addChild(new YProgressBar());
  bar.width = 1000;
  return { bar, seen: () => [Math.round(bar.img_Thumb.width), bar.lb_Value.text] };
}

// The fill is held between 0 and the bar's width while the text keeps the raw numbers. 1 of 1000
// would be one pixel and is raised to the minimum of 15, but 0 stays 0.
test.each([
  [50, 100, 500, '50/100'],
  [1, 1000, 15, '1/1000'],
  [0, 1000, 0, '0/1000'],
  [120, 100, 1000, '120/100'],
  [5, 0, 0, '5/0'],
])('%i of %i fills %i', (value, maximum, width, text) => {
  const { bar, seen } = valueBar();
  bar.initView(value, maximum);
  expect(seen()).toEqual([width, text]);
});

test('a change counts up; one that reaches a level fills the bar first', () => {
  const { bar, seen } = valueBar();
  bar.initView(40, 100);
  // Switched on after the first view, so 40 is drawn at once and only the step to 80 is counted.
  bar.isShowAction = true;
  bar.initView(80, 100);
  ui.time.advance(500);
  expect(seen()[0]).toBeGreaterThan(500);
  expect(seen()[0]).toBeLessThan(700);
  ui.time.advance(600);
  expect([...seen(), bar.value]).toEqual([800, '80/100', 80]);

  // The maximum changed, so two counts of a second follow: from 80 to the old 100, then from 0 to
  // 20 of 200.
  bar.initView(20, 200);
  ui.time.advance(1000);
  expect(seen()).toEqual([1000, '100/100']);
  ui.time.advance(100);
  expect(seen()[0]).toBeLessThan(20);
  ui.time.advance(1000);
  expect(seen()).toEqual([100, '20/200']);
});

test('a value that comes during a count takes over from there', () => {
  const { bar, seen } = valueBar();
  bar.initView(0, 200);
  bar.isShowAction = true;
  bar.value = 40;
  ui.time.advance(500);
  // The first count stands near 20, and the new one starts there, at about 100 pixels. A jump to
  // 80 would already show 400.
  bar.value = 80;
  ui.time.advance(50);
  expect(seen()[0]).toBeLessThan(150);
  ui.time.advance(2000);
  expect(seen()).toEqual([400, '80/200']);
  bar.value = 200;
  ui.time.advance(300);
  bar.initView(30, 400);
  // Leaving the stage ends the count and draws the final value: 30 of 400 on 1000 is 75.
  bar.removeFromParent();
  expect(seen()).toEqual([75, '30/400']);
});

test('the preview never leaves the bar', () => {
  const { bar } = valueBar();
  bar.initView(40, 100);
  // The preview adds to the value: 40 and 20 of 100 reach 600. A sum above the maximum stops at
  // the full width.
  bar.addPrefix = 20;
  expect([bar.img_ThumbPre.width, bar.prefixIsFull]).toEqual([600, false]);
  bar.addPrefix = 500;
  expect([bar.img_ThumbPre.width, bar.prefixIsFull]).toEqual([1000, true]);
  bar.initView(40, 0);
  expect(bar.img_ThumbPre.width).toBe(0);
});

// ── Sliders ────────────────────────────────────────────────────────────────────────────────────────────────────────

function amount(): { slider: SelectProgress; changed: ReturnType<typeof vi.fn>; errors: string[] } {
  const slider = ui.stage.addChild(new SelectProgress());
  slider.y = 200;
  const changed = vi.fn();
  slider.addChangeCallBack(changed);
  const errors: string[] = [];
  // Messages are collected here, and a text number comes back as a readable string, so tests can
  // tell which text was asked for.
  vi.spyOn(lumo.MessageTip, 'AddMessageError').mockImplementation((text: string) => void errors.push(text));
  vi.spyOn(lumo.Language, 'getLanguage').mockImplementation((key) => `text ${key}`);
  slider.setNotEnoughTip(true, 100041);
  return { slider, changed, errors };
}

test('plus and minus go by steps that fit the amount, and say when it ends', () => {
  const { slider, changed, errors } = amount();
  slider.initSlider(0, 999, 0);
  expect(slider.stepValue).toBe(1);
  // The step is ten to the number of digits less two: 5050 has four digits, which gives 100.
  slider.initSlider(0, 5050, 4980);
  expect(slider.stepValue).toBe(100);
  // 4980 plus 100 would be 5080; the slider stops at 5050 and the callback still runs once. At the
  // end, a further press brings the message and no callback.
  ui.tap(slider.addBtn);
  expect([slider.getValue(), changed.mock.calls.length, errors]).toEqual([5050, 1, []]);
  ui.tap(slider.addBtn);
  expect([slider.getValue(), changed.mock.calls.length, errors]).toEqual([5050, 1, ['text 100041']]);
  ui.tap(slider.img_subBtn);
  expect(slider.getValue()).toBe(4950);
  expect(slider.hs_sliderBar.m_pProgressTip.m_pRichText!.text).toBe('4950/5050');
});

// At 0 and 100 the thumb is at the ends of its way, where a wide tip may not follow it fully; the
// arrow then makes up the difference.
test.each([0, 30, 100])('at %i of 100 the tip points at the thumb, however long its text', (value) => {
  const { slider } = amount();
  slider.initSlider(0, 100, value);
  for (const text of ['1', 'a very long text about 1 of 100']) {
    slider.setTipText(text);
    ui.time.frames(1);
    const { thumb, m_pProgressTip: tip } = slider.hs_sliderBar;
    const middle = ({ globalBounds: { x, width } }: DisplayObject) => Math.round(x + width / 2);
    expect(Math.abs(middle(tip.arrow) - middle(thumb!))).toBeLessThan(2);
  }
});

test('with nothing to choose every tap says so once', () => {
  const { slider, errors } = amount();
  slider.initSlider(0, 0, 7);
  // With equal ends the slider takes no touches and the plus stays silent, so the message comes
  // once, from the widget's own tap.
  for (const part of [slider.addBtn, slider.hs_sliderBar]) {
    errors.length = 0;
    ui.tap(part);
    expect(errors).toEqual(['text 100041']);
  }
  expect(slider.getValue()).toBe(0);
  // Ends that differ again give the slider its touches back, and a tap in its middle picks 5 of
  // 10.
  slider.setMaximum(10);
  errors.length = 0;
  ui.tap(slider.hs_sliderBar);
  expect([slider.getValue(), errors]).toEqual([5, []]);
});

test('drags can go by steps too; a new end moves the value in', () => {
  const { slider, changed } = amount();
  slider.initSlider(0, 5000);
  slider.sliderCanUseStep(true);
  // The change event is sent by hand to stand for a drag. With a step of 100, 1234 is rounded down
  // to 1200.
  slider.hs_sliderBar.value = 1234;
  slider.hs_sliderBar.emit('change');
  expect(slider.getValue()).toBe(1200);
  slider.hs_sliderBar.value = 5000;
  slider.hs_sliderBar.emit('change');
  expect(slider.getValue()).toBe(5000);
  changed.mockClear();
  // Only the lowered maximum moves the value, from 5000 to 3000; the minimum of 100 lies below it,
  // so the callback runs once.
  slider.setMaximum(3000);
  slider.setMinimum(100);
  expect([slider.getValue(), changed.mock.calls.length]).toEqual([3000, 1]);
});

test('a list slider follows the finger, and keeps the list still', () => {
  const slider = ui.stage.addChild(new YSilder());
  slider.width = 400;
  const list = { verticalPolicy: 'auto' };
  slider.parentScroll = list as never;
  const values: number[] = [];
  // The receiver is required: without one the slider never runs the callback.
  slider.addChangeListener(() => values.push(slider.value), slider);
  slider.minimum = 10;
  slider.value = 5;
  slider.value = 500;
  // The knob counts as 40 wide, which leaves 360 of 400 to travel, so 500 of 1000 lies at 180. The
  // 5 was raised to the minimum of 10.
  expect([slider.thumb.x, slider.valuePer, values]).toEqual([180, 0.5, [10, 500]]);

  const at = (x: number) => slider.localToGlobal(x, 30);
  // 90 of 360 is a quarter, hence 250. The list's policy is off until the finger lifts, then
  // returns to what it was.
  ui.touch.begin(1, at(90).x, at(90).y);
  expect([slider.value, list.verticalPolicy]).toEqual([250, 'off']);
  ui.touch.move(1, at(2000).x, at(0).y + 300);
  expect(slider.value).toBe(1000);
  ui.touch.end(1, at(0).x, at(0).y);
  expect(list.verticalPolicy).toBe('auto');

  const error = vi.spyOn(lumo.MessageTip, 'AddMessageError').mockImplementation(() => {});
  slider.setDisabled(true, 'not yet');
  ui.tap(slider);
  expect([slider.value, error.mock.calls]).toEqual([1000, [['not yet']]]);
  // The maximum wins over the minimum of 10, so the value becomes 0 and the knob goes to the
  // start.
  slider.maximum = 0;
  slider.value = 3;
  expect(slider.thumb.x).toBe(0);
});

test('choices are spread over the bar, and exclude each other', () => {
  const coins = ui.stage.addChild(new CoinProgress());
  coins.y = 300;
  const choices = [10, 20, 30, 40, 50].map((Value) => ({ Value }));
  coins.setDatas(choices);
  const chosen = vi.fn();
  coins.addRadioChangeListener(chosen, chosen);
  ui.time.frames(2);
  const middles = coins.Group_Radio.children.map((choice) => choice.x + choice.width / 2);
  expect(middles.slice(1, -1)).toEqual([167.5, 280, 392.5]);

  const selected = (): number[] => choices.flatMap((_, i) => (coins.getRadioByIndex(i)!.selected ? [i] : []));
  coins.selectIndex = 2;
  // The listener hears of the choice at once, while the radio itself shows as selected only some
  // frames later.
  expect([chosen.mock.calls, selected()]).toEqual([[[2, choices[2]]], []]);
  ui.time.frames(3);
  expect(selected()).toEqual([2]);
  ui.tap(coins.getRadioByIndex(4)!);
  ui.time.frames(3);
  expect([chosen.mock.lastCall, chosen.mock.calls.length, selected()]).toEqual([[4, choices[4]], 2, [4]]);
});
