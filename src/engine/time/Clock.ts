import { report } from '../report.ts';

/** Where time comes from: the platform's in the game, a stepped one in tests. */
export interface TimeSource {
  /** Milliseconds that only ever go forward. */
  now(): number;
  /** The device's wall clock in milliseconds since 1970. */
  date(): number;
  setTimer(call: () => void, ms: number): unknown;
  clearTimer(timer: unknown): void;
  requestFrame(call: () => void): void;
}

const platformTime: TimeSource = {
  now: () => performance.now(),
  date: () => Date.now(),
  setTimer: (call, ms) => setTimeout(call, ms),
  clearTimer: (timer) => clearTimeout(timer as number),
  requestFrame: (call) => {
    if (typeof requestAnimationFrame === 'function') requestAnimationFrame(call);
    else setTimeout(call, 1000 / 60);
  },
};

/** The platform counts a wait in 32 bits, and calls at once what lies further off. */
export const LONGEST_WAIT = 2 ** 31 - 1;

type FrameListener = (now: number, elapsed: number) => void;

interface Deferred {
  call: (...args: never[]) => unknown;
  receiver: unknown;
  args: unknown[];
}

/**
 * The one clock behind frames, timers, deferred calls and tweens. A frame runs the frame listeners (tweens and tickers
 * among them), then the deferred calls, then lays out and paints.
 */
class Clock {
  private source = platformTime;
  private generation = 0;
  private requested = false;
  private lastFrame = NaN;
  private frameListeners: { call: FrameListener; receiver: unknown }[] = [];
  private deferred: Deferred[] = [];
  private last: (() => void)[] = [];

  now(): number {
    return this.source.now();
  }

  date(): number {
    return this.source.date();
  }

  /** Changes where time comes from; whatever was waiting is dropped. */
  use(source: TimeSource = platformTime): void {
    this.source = source;
    this.generation++;
    this.requested = false;
    this.lastFrame = NaN;
    this.deferred = [];
    if (this.frameListeners.length || this.last.length) this.request();
  }

  /** Calls once after that many milliseconds, also while the page is hidden. The returned function calls it off. */
  after(ms: number, call: () => void): () => void {
    const { source } = this;
    let timer: unknown;
    const wait = (left: number): void => {
      timer = source.setTimer(
        () => (left > LONGEST_WAIT ? wait(left - LONGEST_WAIT) : guarded(call)),
        Math.min(left, LONGEST_WAIT),
      );
    };
    wait(ms);
    return () => source.clearTimer(timer);
  }

  /** Calls in the next frame's pass of deferred calls; first in, first out. One queued during a pass waits for the next. */
  callLater<A extends unknown[]>(call: (...args: A) => unknown, receiver?: unknown, ...args: A): void {
    this.deferred.push({ call, receiver, args });
    this.request();
  }

  /** Calls in every frame, with the clock and the milliseconds since the frame before. */
  addFrame(call: FrameListener, receiver?: unknown): void {
    if (this.frameListeners.some((f) => f.call === call && f.receiver === receiver)) return;
    this.frameListeners = [...this.frameListeners, { call, receiver }];
    this.request();
  }

  removeFrame(call: FrameListener, receiver?: unknown): void {
    this.frameListeners = this.frameListeners.filter((f) => f.call !== call || f.receiver !== receiver);
  }

  /** Registers what closes every frame: layout and painting. */
  addLast(call: () => void): () => void {
    this.last = [...this.last, call];
    this.request();
    return () => {
      this.last = this.last.filter((c) => c !== call);
    };
  }

  private request(): void {
    if (this.requested) return;
    this.requested = true;
    // After a rest, the first frame counts the time since it was asked for.
    if (Number.isNaN(this.lastFrame)) this.lastFrame = this.now();
    const { generation } = this;
    this.source.requestFrame(() => {
      if (generation === this.generation) this.frame();
    });
  }

  private frame(): void {
    this.requested = false;
    const now = this.now();
    const elapsed = now - this.lastFrame;
    this.lastFrame = now;
    for (const f of this.frameListeners) {
      // One that an earlier listener of this frame has removed is not called any more.
      if (this.frameListeners.includes(f)) guarded(() => f.call.call(f.receiver, now, elapsed));
    }
    const pass = this.deferred;
    this.deferred = [];
    for (const d of pass) guarded(() => d.call.apply(d.receiver, d.args as never[]));
    for (const call of this.last) guarded(call);
    if (this.frameListeners.length || this.deferred.length || this.last.length) this.request();
    else this.lastFrame = NaN;
  }
}

/** One broken callback must not stop the frame for everybody else. */
function guarded(call: () => void): void {
  try {
    call();
  } catch (error) {
    report('a callback failed', error);
  }
}

export const clock = new Clock();
