/*
 * Checks the shared clock and the timers and tweens that run on it. Each test gets a fresh
 * ManualTime that starts at 0 and moves only through advance, frames or skip, so callbacks run
 * inside those calls and can be checked right after them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from './Clock.ts';
import { ManualTime } from './ManualTime.ts';
import { Timer } from './Timer.ts';
import { Tween } from './Tween.ts';
import { setReporter } from '../report.ts';

let time: ManualTime;
beforeEach(() => {
  // The clock keeps its frame listeners when its source changes, so a loop left by one test would
  // go on in the next.
  Tween.removeAllTweens();
  time = ManualTime.install();
});

test('deferred calls run first in, first out; one queued during a pass waits for the next', () => {
  const calls: string[] = [];
  clock.callLater(() => {
    calls.push('a');
    // The frame has already swapped in a new list by now, so this lands in the next pass.
    clock.callLater(() => calls.push('c'));
  });
  clock.callLater((text: string) => calls.push(text), null, 'b');
  time.frames();
  expect(calls).toEqual(['a', 'b']);
  time.frames();
  expect(calls).toEqual(['a', 'b', 'c']);
});

test('a failing callback does not stop the others', () => {
  const reported: string[] = [];
  const before = setReporter((message) => reported.push(message));
  const next = vi.fn();
  clock.callLater(() => {
    throw new Error('broken');
  });
  clock.callLater(next);
  time.frames();
  setReporter(before);
  expect(next).toHaveBeenCalledOnce();
  expect(reported).toHaveLength(1);
});

test('a timer ticks its count and stops, and can be stopped from its own tick', () => {
  const ticks: number[] = [];
  const timer = new Timer(50, 3);
  timer.on(Timer.TIMER, () => ticks.push(clock.now()));
  timer.start();
  time.advance(1000);
  expect(ticks).toEqual([50, 100, 150]);
  expect(timer.running).toBe(false);

  const endless = new Timer(10);
  // The next tick is already scheduled when this listener runs, so stop has to cancel it.
  endless.on(Timer.TIMER, () => endless.currentCount === 2 && endless.stop());
  endless.start();
  time.advance(1000);
  expect(endless.currentCount).toBe(2);
});

test('a wait of months lasts its months, and can be called off in the middle', () => {
  const month = 30 * 86_400_000;
  const [call, never] = [vi.fn(), vi.fn()];
  // Three months are 7,776,000,000 ms, more than one timer can hold, so the clock chains four. The
  // cancel function below has to clear whichever of them is running.
  clock.after(3 * month, call);
  const cancel = clock.after(3 * month, never);
  time.advance(3 * month - 1);
  expect(call).not.toHaveBeenCalled();
  cancel();
  time.advance(1);
  expect([call.mock.calls.length, never.mock.calls.length]).toEqual([1, 0]);
});

test('a chain reads its start values when a step begins and carries left-over time on', () => {
  const target = { x: 0, visible: true };
  const done = vi.fn();
  Tween.get(target).wait(100).to({ x: 100, visible: false }, 100).to({ x: 0 }, 100).call(done);
  time.advance(50);
  // Changed while the chain still waits, so the move starts from 50 and stands near 75 at 150 ms.
  target.x = 50;
  time.advance(100);
  expect(target.x).toBeGreaterThan(50);
  expect(target.x).toBeLessThan(100);
  expect(target.visible).toBe(true);
  time.advance(70);
  expect(target.visible).toBe(false);
  expect(done).not.toHaveBeenCalled();
  time.advance(130);
  expect(target.x).toBe(0);
  expect(done).toHaveBeenCalledOnce();
  expect(Tween.has(target)).toBe(false);
});

test('a removed tween never calls back, also when it is removed by its own call', () => {
  const target = { x: 0 };
  const never = vi.fn();
  Tween.get(target)
    .to({ x: 1 }, 10)
    .call(() => Tween.removeTweens(target))
    .call(never);
  Tween.get(target).wait(500).call(never);
  time.advance(1000);
  expect(never).not.toHaveBeenCalled();
});

test('a loop that was out of sight for hours does not play all the rounds that it missed', () => {
  const seen = vi.fn();
  Tween.get({}, { loop: true }).wait(300).follow(700, seen);
  time.frames();
  time.skip(8 * 3_600_000 + 650);
  time.frames();
  // One round takes 1000 ms. The clock stands near 28,800,683, which leaves 683 in the last round;
  // less the wait of 300 that is 383 of 700, or 0.55.
  expect(seen.mock.lastCall![0]).toBeCloseTo(0.55, 1);
  expect(seen.mock.calls.length).toBeLessThan(5);
});

test('loops go on, also empty ones that take no time', () => {
  const target = { n: 0 };
  Tween.get(target, { loop: true })
    .wait(100)
    .call(() => target.n++);
  // Without the idle count in advance, this loop would never leave its first frame.
  Tween.get({}, { loop: true }).call(() => {});
  time.advance(1050);
  expect(target.n).toBe(10);
});
