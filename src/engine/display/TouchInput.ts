import { TouchEvent } from '../events.ts';
import { clock } from '../time/Clock.ts';
import type { DisplayObject } from './DisplayObject.ts';
import { HIT_ONLY } from './DisplayObject.ts';
import type { Stage } from './Stage.ts';

interface Finger {
  id: number;
  pressed: DisplayObject;
  x: number;
  y: number;
  /** When it last did something. */
  at: number;
  tap: boolean;
  /** False in the second half of a double tap on what the first half has opened or laid bare. */
  isMeant: boolean;
  /** Where it was put down. */
  from: { x: number; y: number };
}

/** Lets taps through later: until then their fingers count as still lying there. */
export interface TapGate {
  holds(pressed: DisplayObject): boolean;
  /** What was touched may have gone meanwhile: then the tap does not count. */
  whenOpen(tap: (counts: boolean) => void): void;
}

/** A finger that has moved farther than this drags. */
const STILL = 20;
/** Two taps within so many milliseconds are a double tap, if they are no farther apart than a thumb misses. */
const DOUBLE = 300;
const NEAR = 50;

interface Tap {
  on: DisplayObject;
  x: number;
  y: number;
  /** Another tap there is the second half of a double tap until then. */
  until: number;
  isSingle: boolean;
}

/** The one whose listeners run now. */
let current: Tap | null = null;

/** All that have counted since the page was opened. */
export const taps = {
  count: 0,
  /** Whether what happens now is the last one's doing. */
  isHeard: false,
  /** What the last one touched. */
  on: null as unknown,

  hear(listeners: () => unknown, on: unknown = null): void {
    this.count++;
    this.on = on;
    this.isHeard = true;
    try {
      listeners();
    } finally {
      this.isHeard = false;
    }
  },
};

/** For what a tap sets off and a double tap must not set off twice: its second half does not count. */
export function countOnce(): void {
  if (current) current.isSingle = true;
}

/**
 * Turns pointer positions into the touches of display objects. Keys are whatever the platform calls its pointers; the
 * game sees small numbers that are used again after a finger is lifted. `at` is when the finger did it, by the clock.
 */
export class TouchInput {
  private readonly fingers = new Map<number, Finger>();
  /** A tap is held back; others would come to whatever it opens. */
  private isWaiting = false;
  /** The last tap that counted. */
  private last: Tap | null = null;

  constructor(private readonly stage: Stage) {}

  begin(key: number, x: number, y: number, at = clock.now()): void {
    if (this.fingers.has(key)) this.end(key, x, y, at);
    const used = new Set([...this.fingers.values()].map((f) => f.id));
    let id = 0;
    while (used.has(id)) id++;
    const pressed = this.targetAt(x, y);
    if (this.isWaiting && this.stage.tapGate?.holds(pressed)) return;
    const finger = { id, pressed, x, y, at, tap: true, isMeant: true, from: { x, y } };
    this.fingers.set(key, finger);
    this.send(pressed, TouchEvent.BEGIN, finger);
  }

  /** Positions of a pointer that is not pressed are nobody's business. */
  move(key: number, x: number, y: number, at = clock.now()): void {
    const finger = this.fingers.get(key);
    if (!finger || (finger.x === x && finger.y === y)) return;
    Object.assign(finger, { x, y, at });
    this.send(this.targetAt(x, y), TouchEvent.MOVE, finger);
  }

  end(key: number, x: number, y: number, at = clock.now()): void {
    const finger = this.fingers.get(key);
    if (!finger) return;
    this.fingers.delete(key);
    Object.assign(finger, { x, y, at });
    const gate = this.stage.tapGate;
    if (!gate?.holds(finger.pressed)) this.lift(finger);
    else if (Math.hypot(x - finger.from.x, y - finger.from.y) <= STILL) this.hold(finger, gate);
    else {
      this.claim(finger);
      this.lift(finger);
    }
  }

  private hold(finger: Finger, gate: TapGate): void {
    this.isWaiting = true;
    gate.whenOpen((counts) => {
      this.isWaiting = false;
      finger.at = clock.now();
      if (counts) this.lift(finger);
      else this.letGo(finger);
    });
  }

  private lift(finger: Finger): void {
    const { pressed, x, y } = finger;
    const released = this.targetAt(x, y);
    if (released === pressed && finger.tap) finger.isMeant = this.isMeant(finger);
    this.send(released, TouchEvent.END, finger);
    if (released !== pressed) this.send(pressed, TouchEvent.RELEASE_OUTSIDE, finger);
    else if (finger.tap && finger.isMeant) this.tap(finger);
  }

  private isMeant({ pressed, x, y, at }: Finger): boolean {
    const { last, stage } = this;
    if (!last || Math.hypot(x - last.x, y - last.y) > NEAR) return true;
    if (pressed !== last.on && stage.isNewAt(at)) return false;
    if (at >= last.until) return true;
    return !last.isSingle && (pressed === last.on || this.targetAt(last.x, last.y) === last.on);
  }

  private tap(finger: Finger): void {
    const { pressed: on, x, y, at } = finger;
    const tap = (this.last = current = { on, x, y, until: at + DOUBLE, isSingle: false });
    try {
      taps.hear(() => this.send(on, TouchEvent.TAP, finger), on);
    } finally {
      current = null;
      // Before the page was done with it, nobody saw what it does.
      tap.until = Math.max(tap.until, clock.now());
    }
  }

  /** The platform took the touch away (a call comes in, the page is left): a release without a tap. */
  cancel(key: number): void {
    const finger = this.fingers.get(key);
    if (!finger) return;
    this.fingers.delete(key);
    finger.at = clock.now();
    this.letGo(finger);
  }

  private letGo(finger: Finger): void {
    this.claim(finger);
    this.send(finger.pressed, TouchEvent.RELEASE_OUTSIDE, finger);
  }

  private send(target: DisplayObject, type: string, finger: Finger): void {
    const { x, y, id, at, isMeant } = finger;
    target.dispatch(new TouchEvent(type, x, y, id, at, () => this.claim(finger), isMeant));
  }

  private claim(finger: Finger): void {
    if (!finger.tap) return;
    finger.tap = false;
    // Whatever looks pressed is let go.
    this.send(finger.pressed, TouchEvent.CANCEL, finger);
  }

  private targetAt(x: number, y: number): DisplayObject {
    const target = this.stage.touchAt(x, y);
    return target === null || target === HIT_ONLY ? this.stage : target;
  }
}
