import { beforeEach, expect, test, vi } from 'vitest';
import { UiStage } from '../../tests/support/uiStage.ts';
import { Container } from '../engine/display/Container.ts';
import { DisplayObject } from '../engine/display/DisplayObject.ts';
import { lumo } from '../lumo.ts';
import { EventManager } from './EventManager.ts';

let ui: UiStage;
let button: DisplayObject;
const owner = {};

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
  EventManager.addTouchTapListener(button, owner, () => calls.push('second'));
  ui.tap(button);
  expect(calls).toEqual(['BtnClick', 'second']);
});

test('a pressed button shrinks, and bounces back when it is let go', () => {
  const tapped = vi.fn();
  EventManager.addTouchScaleListener(button, owner, tapped);
  ui.hold(button, () => expect(button.scaleX).toBeCloseTo(0.95));
  ui.time.advance(100);
  expect(button.scaleX).toBeGreaterThan(1);
  ui.time.advance(200);
  expect(button.scaleX).toBe(1);
  expect(tapped).toHaveBeenCalledOnce();
});

test('a release callback also hears of a finger lifted elsewhere, but not of a touch too short to be felt', () => {
  const released = vi.fn();
  EventManager.addScaleListener(button, 0.9, owner, released);
  ui.touch.begin(1, 150, 150);
  ui.touch.end(1, 150, 150);
  expect(released).not.toHaveBeenCalled();
  ui.time.advance(300);
  ui.touch.begin(1, 150, 150);
  ui.time.advance(150);
  ui.touch.end(1, 600, 900);
  expect(released).toHaveBeenCalledOnce();
});

test('an owner that leaves takes everything off the controls it had', () => {
  const other = vi.fn();
  const panel = new Container();
  EventManager.addTouchTapListener(button, panel, () => {});
  EventManager.addEventListener(button, 'change', owner, other);
  EventManager.removeEventListeners(panel);
  ui.tap(button);
  button.emit('change');
  expect(other).not.toHaveBeenCalled();
  expect(EventManager.getInstance().m_pNotifies.has(button.hashCode)).toBe(false);
});
