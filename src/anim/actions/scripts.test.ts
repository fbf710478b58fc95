/*
 * Checks both script builders against a clock that is moved by hand. Each test writes a script on
 * a fresh object, lets a known time pass and reads the object's values. Expected times follow from
 * the frame rates: 60 a second for `create`, 24 for the short effects.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { standIn } from '../../../tests/support/standIn.ts';
import { Utils } from '../../core/Utils.ts';
import { DisplayObject } from '../../engine/display/DisplayObject.ts';
import { ManualTime } from '../../engine/time/ManualTime.ts';
import { Tween } from '../../engine/time/Tween.ts';
import { NTweenAction } from './NTweenAction.ts';
import { TweenAction } from './TweenAction.ts';

let time: ManualTime;
let object: DisplayObject;

beforeEach(() => {
  // TweenAction converts frames through `lumo.Utils`, which has to be there before a script is
  // written.
  standIn({ Utils });
  time = ManualTime.install();
  object = new DisplayObject();
});

function at(x: number, y: number): DisplayObject {
  object.x = x;
  object.y = y;
  return object;
}

describe('key frames', () => {
  // First row: the tool moves from -189 to -367, that is -178; turned round and divided by 1.44 it
  // is 123.6, and 600 + 123.6 = 723.6. Second row: the distances 1 and -147 are added as they are.
  test.each([
    ['create', [375, 600], [0, -189], [0, -367], [375, 723.6]],
    ['createFl', [200, 405], [-127, -174], [-126, -321], [201, 258]],
  ] as const)(
    '%s turns a position of the tool into one of the screen',
    (make, [x, y], [endX, endY], [toX, toY], screen) => {
      const script = NTweenAction[make](at(x, y), endX, endY);
      expect(object.visible).toBe(false);
      script.set().offsetTo(toX, toY).play();
      time.frames(2);
      expect(object.visible).toBe(true);
      expect(object.x).toBe(screen[0]);
      expect(object.y).toBeCloseTo(screen[1], 1);
    },
  );

  test('frames count from the start; one that has passed takes no time', () => {
    const call = vi.fn();
    const to = vi.spyOn(Tween.prototype, 'to');
    const wait = vi.spyOn(Tween.prototype, 'wait');
    // Three frames of delay are 50 ms, and five frames are 83, rounded down. Going from frame 10
    // back to 4 would be negative and becomes 0.
    NTweenAction.create(object).delay(3).wait(5).next(10).alphaTo(0.5).next(4).scaleTo(8.7).call(call).play(call);
    expect(wait.mock.calls.map(([ms]) => ms)).toEqual([50, 83]);
    expect(to.mock.calls.map(([, ms]) => ms)).toEqual([83, 0]);
    vi.restoreAllMocks();
    // The steps take 50 + 83 + 83 = 216 ms, so everything is over by now, both calls included.
    time.advance(250);
    expect([object.alpha, object.scaleX, object.scaleY]).toEqual([0.5, 0.087, 0.087]);
    expect(call).toHaveBeenCalledTimes(2);
  });

  test('scales can be relative to a base, and a played builder starts a new script', () => {
    const script = NTweenAction.create(object, 0, 0, true).baseScale(50);
    script.set().base2Scale(100, 95).play();
    time.frames(2);
    expect([object.scaleX, object.scaleY]).toEqual([0.5, 0.475]);
    const ended = vi.fn();
    // Six frames are 100 ms, so 1020 ms hold ten full rounds, and the callback is called in each.
    script.loop(true).next(6).rotateTo(90).play(ended);
    time.advance(1020);
    expect(ended).toHaveBeenCalledTimes(10);
  });

  test('scripts of one object run side by side', () => {
    NTweenAction.create(object).next(6).orderTo(30, 40).play();
    NTweenAction.create(object).next(6).scaleTo(100, 128).play();
    time.advance(150);
    expect([object.x, object.y, object.scaleX, object.scaleY]).toEqual([30, 40, 1, 1.28]);
  });
});

describe('short effects', () => {
  test('a press flash: "now" values hold at once, and whatever moved the object stops', () => {
    // Would carry x to 500; the final check finds x still 0, because creating a TweenAction
    // removes it.
    Tween.get(object).to({ x: 500 }, 100);
    TweenAction.create(object).next(3).alphaTo(0.92, 0).scaleTo(0.94, 1).next(2).alphaTo(1).scaleTo(1).play();
    expect([object.alpha, object.scaleX]).toEqual([0, 1]);
    // Three frames at 24 a second are 125 ms; the extra 17 reach into the second step, where alpha
    // is on its way from 0.92 to 1.
    time.advance(125 + 17);
    expect(object.alpha).toBeGreaterThanOrEqual(0.92);
    expect(object.alpha).toBeLessThan(1);
    time.advance(83);
    expect([object.alpha, object.scaleX, object.x]).toEqual([1, 1, 0]);
  });

  test('an offset slides back, after the delay', () => {
    // With `true` the numbers are milliseconds: 500 of delay and 100 of sliding. At 480 the object
    // still waits, at 620 it has arrived.
    TweenAction.create(at(10, 20), 500, true).next(100).offsetTo(0, 40).play();
    expect([object.x, object.y]).toEqual([10, 60]);
    time.advance(480);
    expect(object.y).toBe(60);
    time.advance(140);
    expect(object.y).toBe(20);
  });

  test('positions of the tool start at the corner of the object', () => {
    object.anchorX = 50;
    object.anchorY = 10;
    // 144 / 1.44 + 50 = 150 and 288 / 1.44 + 10 = 210, held at once because of the last argument.
    const script = TweenAction.create(object).fMoveTo(144, 288, 2, true);
    expect([object.x, object.y]).toEqual([150, 210]);
    // The tool's 0, 0 is the anchor itself, 50 and 10. A negative width means none is given, so
    // only the height is written.
    script.fMoveTo(0, 0, 2).sizeTo(-1, 30).play();
    time.advance(200);
    expect([object.x, object.y, object.hasWrittenWidth, object.height]).toEqual([50, 10, false, 30]);
  });
});
