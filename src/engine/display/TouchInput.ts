import { TouchEvent } from '../events.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { HIT_ONLY } from './DisplayObject.ts';
import type { Stage } from './Stage.ts';

interface Finger {
  id: number;
  pressed: DisplayObject;
  x: number;
  y: number;
  tap: boolean;
}

/**
 * Turns pointer positions into the touches of display objects. Keys are whatever the platform calls its pointers; the
 * game sees small numbers that are used again after a finger is lifted.
 */
export class TouchInput {
  private readonly fingers = new Map<number, Finger>();

  constructor(private readonly stage: Stage) {}

  begin(key: number, x: number, y: number): void {
    if (this.fingers.has(key)) this.end(key, x, y);
    const used = new Set([...this.fingers.values()].map((f) => f.id));
    let id = 0;
    while (used.has(id)) id++;
    const pressed = this.targetAt(x, y);
    this.fingers.set(key, { id, pressed, x, y, tap: true });
    pressed.dispatch(new TouchEvent(TouchEvent.BEGIN, x, y, id));
  }

  /** Positions of a pointer that is not pressed are nobody's business. */
  move(key: number, x: number, y: number): void {
    const finger = this.fingers.get(key);
    if (!finger || (finger.x === x && finger.y === y)) return;
    finger.x = x;
    finger.y = y;
    this.targetAt(x, y).dispatch(new TouchEvent(TouchEvent.MOVE, x, y, finger.id));
  }

  end(key: number, x: number, y: number): void {
    const finger = this.fingers.get(key);
    if (!finger) return;
    this.fingers.delete(key);
    const released = this.targetAt(x, y);
    const { pressed, id } = finger;
    released.dispatch(new TouchEvent(TouchEvent.END, x, y, id));
    if (released === pressed) {
      if (finger.tap) released.dispatch(new TouchEvent(TouchEvent.TAP, x, y, id));
    } else {
      pressed.dispatch(new TouchEvent(TouchEvent.RELEASE_OUTSIDE, x, y, id));
    }
  }

  /** The platform took the touch away (a call comes in, the page is left): a release without a tap. */
  cancel(key: number): void {
    const finger = this.fingers.get(key);
    if (!finger) return;
    this.fingers.delete(key);
    finger.pressed.dispatch(new TouchEvent(TouchEvent.CANCEL, finger.x, finger.y, finger.id));
    finger.pressed.dispatch(new TouchEvent(TouchEvent.RELEASE_OUTSIDE, finger.x, finger.y, finger.id));
  }

  /** For gestures that take the finger over, such as scrolling: what lies below gets no tap from it. */
  cancelTap(touchId: number): void {
    for (const finger of this.fingers.values()) if (finger.id === touchId) finger.tap = false;
  }

  private targetAt(x: number, y: number): DisplayObject {
    const target = this.stage.touchAt(x, y);
    return target === null || target === HIT_ONLY ? this.stage : target;
  }
}
