/*
 * Drives EventManager with simulated touches and a clock that moves only when told, on a real
 * stage with one button. The tests follow a touch from press through release to bounce and
 * callback, then the removal of handlers. Scales are read in between, so the advances have to fit
 * the animation: 100 ms to shrink, then 100 ms up to 1.1 and 100 ms back to rest.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../tests/support/uiStage.ts';
import { Container } from '../engine/display/Container.ts';
import { DisplayObject } from '../engine/display/DisplayObject.ts';
import { Group } from '../engine/display/Group.ts';
import { TouchEvent } from '../engine/events.ts';
import { Collection } from '../engine/kit/Collection.ts';
import { List } from '../engine/kit/List.ts';
import { lumo } from '../lumo.ts';
import { EventManager } from './EventManager.ts';
import { ListItemRenderer } from './ListItemRenderer.ts';

class Row extends ListItemRenderer {
  constructor() {
    super();
    this.ContentGroup = this.addChild(new Group());
    this.ContentGroup.width = this.ContentGroup.height = 100;
  }
}

let ui: UiStage;
let button: DisplayObject;
const owner = {};

// The button covers 100 to 200 both ways, so a touch at 150, 150 hits its middle and one at 600,
// 900 misses it.
beforeEach(() => {
  ui = new UiStage();
  button = ui.stage.addChild(new DisplayObject());
  button.width = button.height = 100;
  button.x = button.y = 100;
});

test('a tap plays the button sound, then calls the one callback there is', () => {
  const calls: string[] = [];
  lumo.Sound.play = ((name: string) => calls.push(name)) as never;
  EventManager.addTouchTapListener(button, owner, () => calls.push('first'));
  // Same control and same event type: this record takes the place of the first one, whoever the
  // owner is.
  EventManager.addTouchTapListener(button, owner, () => calls.push('second'));
  ui.tap(button);
  expect(calls).toEqual(['BtnClick', 'second']);
});

test('a pressed button shrinks, and bounces back when it is let go', () => {
  const tapped = vi.fn();
  EventManager.addTouchScaleListener(button, owner, tapped);
  ui.hold(button, () => expect(button.scaleX).toBeCloseTo(0.95));
  // 100 ms after the release the bounce is at its peak, above the resting size.
  ui.time.advance(100);
  expect(button.scaleX).toBeGreaterThan(1);
  ui.time.advance(200);
  expect(button.scaleX).toBe(1);
  expect(tapped).toHaveBeenCalledOnce();
});

test('a release callback also hears of a finger lifted elsewhere, but not of a touch too short to be felt', () => {
  const released = vi.fn();
  EventManager.addScaleListener(button, 0.9, owner, released);
  // No time passes between press and release and the scale is still 1, so the touch is not felt.
  ui.touch.begin(1, 150, 150);
  ui.touch.end(1, 150, 150);
  expect(released).not.toHaveBeenCalled();
  ui.time.advance(300);
  ui.touch.begin(1, 150, 150);
  ui.time.advance(150);
  ui.touch.end(1, 600, 900);
  expect(released).toHaveBeenCalledOnce();
  // Lets the bounce of 200 ms run out, so that the next press starts from rest.
  ui.time.advance(300);
  // A busy page hears of both at once.
  ui.touch.begin(1, 150, 150, ui.time.now() - 80);
  // The scale has not changed yet, but the press is dated 80 ms back, more than the 1000 / 60 ms a
  // touch needs to count.
  ui.touch.end(1, 150, 150);
  expect(released).toHaveBeenCalledTimes(2);
});

test('a control that came under the finger by a tap does not hear of the second half of a double tap', () => {
  const released = vi.fn();
  EventManager.addScaleListener(button, 0.9, owner, released);
  const opener = ui.stage.addChild(new DisplayObject());
  Object.assign(opener, { width: 100, height: 100, x: 100, y: 100 });
  opener.on(TouchEvent.TAP, () => opener.removeFromParent());
  ui.tap(opener);
  // The button now lies free where the opener was, but a tap coming at once is not taken as meant
  // for it. The same tap 300 ms later is.
  ui.tap(button);
  expect(released).not.toHaveBeenCalled();
  ui.time.advance(300);
  ui.tap(button);
  expect(released).toHaveBeenCalledOnce();
});

test.each([
  ['a touch that is over before the next frame', [0]],
  ['taps that come faster than it bounces', [70, 120, 70]],
])('a button has its size again after %s', (_, times) => {
  EventManager.addTouchScaleListener(button, owner, () => {});
  // Even entries are touches, odd ones the pauses between. With 70, 120, 70 the first bounce runs
  // from 70 to 270 ms and the second touch ends at 260, so that release only stops the shrinking,
  // and the bounce still clears `restScale` when it ends.
  times.forEach((time, n) => {
    if (n % 2 === 0) ui.touch.begin(1, 150, 150);
    ui.time.advance(time);
    if (n % 2 === 0) ui.touch.end(1, 150, 150);
  });
  ui.time.advance(500);
  expect([button.scaleX, button.restScale]).toEqual([1, null]);
});

test('an owner that leaves takes everything off the controls it had', () => {
  const other = vi.fn();
  const panel = new Container();
  EventManager.addTouchTapListener(button, panel, () => {});
  EventManager.addEventListener(button, 'change', owner, other);
  // The panel owns only the tap, yet the `change` callback of the other owner goes too, since
  // removal works on whole controls.
  EventManager.removeEventListeners(panel);
  ui.tap(button);
  button.emit('change');
  expect(other).not.toHaveBeenCalled();
  expect(EventManager.getInstance().m_pNotifies.has(button.hashCode)).toBe(false);
});

test('the rows of a list that comes back to the stage react as before', () => {
  const list = new List();
  list.rowClass = Row;
  list.dataSource = ['a'];
  const tapped: unknown[] = [];
  list.on(List.ITEM_TAP, (event) => tapped.push(event.item));
  for (let visit = 0; visit < 2; visit++) {
    ui.stage.addChild(list);
    ui.time.frames(2);
    const row = list.rowAt(0) as Row;
    ui.hold(row, () => expect(row.ContentGroup!.scaleX).toBeCloseTo(0.95));
    list.removeFromParent();
    ui.time.advance(300);
    expect(list.dataSource!.has(Collection.CHANGE)).toBe(false);
  }
  // One entry for each visit: handlers lost on leaving would give fewer, handlers piled up more.
  expect(tapped).toEqual(['a', 'a']);
});
