import { EngineObject } from '../events.ts';
import { takeAway } from '../faults.ts';
import { report } from '../report.ts';
import { clock } from './Clock.ts';

export type Ease = (t: number) => number;

export interface TweenOptions {
  /** Starts over after the last step. */
  loop?: boolean;
  /** Called after every change of the target. */
  onChange?: () => void;
  onChangeObj?: unknown;
}

type Values = Record<string, number | boolean>;

interface Step {
  duration: number;
  /** Read the target's values when the step begins. */
  begin?: () => void;
  apply?: (ratio: number) => void;
  end?: () => void;
}

const running = new Set<Tween>();
const byTarget = new WeakMap<object, Set<Tween>>();

function advanceAll(_now: number, elapsed: number): void {
  for (const tween of [...running]) {
    if (tween.paused || !tween.alive) continue;
    try {
      tween.advance(elapsed);
    } catch (error) {
      tween.remove();
      report('a tween was dropped because it failed', error);
      // Whatever waited for its end would wait for ever.
      takeAway(tween.target);
    }
  }
}

/**
 * A chain of steps on one target: change values, wait, set, call. Values are read when their step begins, time left
 * over from one step goes to the next, and a removed tween never calls back.
 */
export class Tween<T extends object = object> extends EngineObject {
  paused = false;
  alive = true;
  private steps: Step[] = [];
  private index = 0;
  private position = 0;
  private begun = false;

  constructor(
    readonly target: T,
    private readonly options: TweenOptions = {},
  ) {
    super();
    let tweens = byTarget.get(target);
    if (!tweens) byTarget.set(target, (tweens = new Set()));
    tweens.add(this as Tween);
    running.add(this as Tween);
    clock.addFrame(advanceAll);
  }

  static get<T extends object>(target: T, options?: TweenOptions): Tween<T> {
    return new Tween(target, options);
  }

  static removeTweens(target: object | null | undefined): void {
    if (target) for (const tween of [...(byTarget.get(target) ?? [])]) tween.remove();
  }

  static removeAllTweens(): void {
    for (const tween of [...running]) tween.remove();
  }

  static has(target: object): boolean {
    return (byTarget.get(target)?.size ?? 0) > 0;
  }

  /** Moves the named values of the target to the given ones. A flag switches when the time is over. */
  to(values: { [K in keyof T]?: T[K] } | Record<string, unknown>, duration = 0, ease?: Ease): this {
    const target = this.target as unknown as Values;
    const ends = values as Values;
    const names = Object.keys(ends);
    let starts: Values = {};
    this.steps.push({
      duration: Math.max(0, duration),
      begin: () => {
        starts = {};
        for (const name of names) starts[name] = target[name];
      },
      apply: (ratio) => {
        const eased = ratio < 1 && ease ? ease(ratio) : ratio;
        for (const name of names) {
          const start = starts[name];
          const end = ends[name];
          if (typeof end !== 'number' || typeof start !== 'number') {
            if (ratio >= 1) target[name] = end;
          } else {
            target[name] = ratio >= 1 ? end : start + (end - start) * eased;
          }
        }
      },
    });
    return this;
  }

  /** Calls with the share of the time that has passed, 1 at the end. */
  follow(duration: number, apply: (share: number) => void): this {
    this.steps.push({ duration: Math.max(0, duration), apply });
    return this;
  }

  wait(duration: number): this {
    this.steps.push({ duration: Math.max(0, duration) });
    return this;
  }

  set(values: { [K in keyof T]?: T[K] } | Record<string, unknown>): this {
    this.steps.push({ duration: 0, end: () => void Object.assign(this.target, values) });
    return this;
  }

  call<A extends unknown[]>(call: (...args: A) => unknown, receiver?: unknown, ...args: A): this {
    this.steps.push({ duration: 0, end: () => void call.apply(receiver, args) });
    return this;
  }

  remove(): void {
    if (!this.alive) return;
    this.alive = false;
    running.delete(this as Tween);
    byTarget.get(this.target)?.delete(this as Tween);
    if (!running.size) clock.removeFrame(advanceAll);
  }

  /** Moves the chain on by that many milliseconds. Subclasses may feed it a time of their own. */
  advance(elapsed: number): void {
    let left = elapsed;
    let idle = 0;
    while (this.alive) {
      const step = this.steps[this.index];
      if (!step) {
        if (!this.options.loop || !this.steps.length) this.remove();
        // A loop that takes no time must not run for ever inside one frame.
        if (!this.alive || idle >= this.steps.length) break;
        this.index = 0;
        // A page that was hidden for hours would play thousands of rounds in its first frame. They change nothing.
        left %= this.steps.reduce((sum, { duration }) => sum + duration, 0) || Infinity;
        continue;
      }
      if (!this.begun) {
        this.begun = true;
        this.position = 0;
        step.begin?.();
      }
      const used = Math.min(left, step.duration - this.position);
      this.position += used;
      left -= used;
      idle = used > 0 ? 0 : idle + 1;
      const done = this.position >= step.duration;
      if (step.apply) {
        step.apply(done ? 1 : this.position / step.duration);
        this.options.onChange?.call(this.options.onChangeObj);
        if (!this.alive) return;
      }
      if (!done) break;
      this.begun = false;
      this.index++;
      step.end?.();
      if (left <= 0 && (this.steps[this.index]?.duration ?? 0) > 0) break;
    }
  }
}

export const Ease = {
  quadIn: (t: number) => t * t,
  quadOut: (t: number) => t * (2 - t),
  cubicIn: (t: number) => t * t * t,
  cubicOut: (t: number) => 1 - (1 - t) ** 3,
  cubicInOut: (t: number) => (t < 0.5 ? 4 * t ** 3 : 1 - 4 * (1 - t) ** 3),
  quintIn: (t: number) => t ** 5,
  sineIn: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  sineInOut: (t: number) => (1 - Math.cos(Math.PI * t)) / 2,
  backIn: (t: number) => t * t * (2.70158 * t - 1.70158),
  backOut: (t: number) => 1 + (t - 1) ** 2 * (2.70158 * (t - 1) + 1.70158),
  backInOut: (t: number) => {
    const u = 2 * t;
    return t < 0.5 ? (u * u * (3.594909 * u - 2.594909)) / 2 : ((u - 2) ** 2 * (3.594909 * (u - 2) + 2.594909) + 2) / 2;
  },
} satisfies Record<string, Ease>;
