import { beforeEach, expect, test, vi } from 'vitest';
import { ActionManager } from '../../core/ActionManager.ts';
import { Label } from '../../engine/kit/Label.ts';
import { setReporter } from '../../engine/report.ts';
import { clock } from '../../engine/time/Clock.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { Animate } from './Animate.ts';
import { NumberRollAction } from './NumberRollAction.ts';
import { TweenAnim } from './TweenAnim.ts';
import { UIAnimUtil } from './UIAnimUtil.ts';

let time: ManualTime;

beforeEach(() => {
  time = ManualTime.install();
});

class Steps extends Animate {
  steps = 0;

  constructor(private readonly act: (self: Steps) => void = () => {}) {
    super();
  }

  override onEnterFrame(): void {
    this.steps++;
    this.act(this);
  }
}

test('time comes in whole steps: none in a short frame, all that are due after a long one', () => {
  const action = new Steps();
  for (const [seconds, steps] of [
    [0.01, 0],
    [0.035, 2],
    [2, 122],
  ]) {
    action.onTimer(seconds);
    expect(action.steps).toBe(steps);
  }
  action.onDestroy();
});

test('what starts, stops, ends or fails inside a step does not disturb the others', () => {
  const report = vi.fn();
  const before = setReporter(report);
  let born: Steps | undefined;
  const parent = new Steps(() => (born ??= new Steps()));
  const broken = new Steps(() => {
    throw new Error('no');
  });
  const once = new Steps((self) => (self.isLife = false));
  const victim = new Steps();
  const killer = new Steps(() => last.onDestroy());
  const last = new Steps();
  time.advance(17);
  expect(born!.steps).toBe(0);
  time.advance(100);
  setReporter(before);
  expect([broken, once, last].map((action) => action.steps)).toEqual([1, 1, 0]);
  expect(victim.steps).toBeGreaterThan(4);
  expect(report).toHaveBeenCalledOnce();
  for (const action of [parent, born!, broken, once, victim, killer]) action.onDestroy();
});

test('without actions the ticker rests, and the rest is nobody’s time', () => {
  const removeFrame = vi.spyOn(clock, 'removeFrame');
  new Steps().onDestroy();
  expect(removeFrame).toHaveBeenCalled();
  time.advance(5000);
  const late = new Steps();
  time.advance(17);
  expect(late.steps).toBeLessThanOrEqual(1);
  late.onDestroy();
});

test('a roll reports whole numbers toward zero and ends on the value itself', () => {
  for (const [value, first] of [
    [100, 3],
    [-100, -3],
  ]) {
    const seen: number[] = [];
    const roll = new NumberRollAction();
    roll.roll(value, 0.5, (rolled) => seen.push(rolled), null);
    time.advance(600);
    expect([seen[0], seen.at(-1), roll.isLife]).toEqual([first, value, false]);
    expect(seen.every(Number.isInteger)).toBe(true);
    roll.onDestroy();
  }
});

test('a label rolls to its formatted end value; a second value on the way is shown at once', () => {
  const label = new Label('0');
  const format = (value: number): string => `$${value}`;
  UIAnimUtil.DoMoneyValue(label, 0, 1500, 0.5, format);
  time.advance(250);
  expect(Number(label.text.slice(1))).toBeGreaterThan(600);
  expect(Number(label.text.slice(1))).toBeLessThan(900);
  time.advance(300);
  expect(label.text).toBe('$1500');
  UIAnimUtil.DoMoneyValue(label, 1500, 0, 0.5);
  time.advance(100);
  UIAnimUtil.DoMoneyValue(label, 0, 70, 0.5, format);
  expect(label.text).toBe('$70');
  time.advance(600);
  expect(label.text).toBe('$70');
  expect([ActionManager.m_qActions.size, ActionManager.m_qAttrs.size]).toEqual([0, 0]);
  UIAnimUtil.removeAction(label);
  UIAnimUtil.removeAction(null);
});

test('a fixed-step tween moves by 16 ms or not at all, and can take its target over', () => {
  const target = { x: 0 };
  Tween.get(target).to({ x: -1000 }, 100);
  const tween = TweenAnim.get(target, null, null, true).to({ x: 160 }, 160);
  tween.advance(15);
  expect(target.x).toBe(0);
  tween.advance(20);
  expect(target.x).toBe(32);
  time.advance(200);
  expect(target.x).toBe(160);
});
