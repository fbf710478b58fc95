import { clock, LONGEST_WAIT, type TimeSource } from './Clock.ts';

const FRAME = 1000 / 60;
const MINUTE = 60_000;
/** A page that has been hidden for so long is woken once a minute. */
const DROWSY = 5 * MINUTE;

/** Time that stands still until a test moves it: timers and frames come in their right order, at once. */
export class ManualTime implements TimeSource {
  private time = 0;
  private timers = new Map<number, { at: number; call: () => unknown; isNews?: boolean }>();
  private hiddenUntil = 0;
  private drowsyFrom = Infinity;
  private nap = MINUTE;
  private lastTimer = 0;
  private frame: { at: number; call: () => void } | null = null;

  constructor(private start = Date.UTC(2026, 0, 5, 4)) {}

  /** A stepped clock that is already in charge. */
  static install(start?: number): ManualTime {
    const time = new ManualTime(start);
    clock.use(time);
    return time;
  }

  now(): number {
    return this.time;
  }

  date(): number {
    return this.start + Math.floor(this.time);
  }

  /** Moves the device's wall clock alone, as a player can. */
  setDate(date: number): void {
    this.start = date - Math.floor(this.time);
  }

  /** A wait that is too long is over at once, as in a browser. */
  setTimer(call: () => void, ms: number): number {
    this.timers.set(++this.lastTimer, { at: this.time + (ms > LONGEST_WAIT ? 0 : Math.max(0, ms)), call });
    return this.lastTimer;
  }

  /** Carries a message to the page or away from it. However sleepy the page is, that takes no longer. */
  deliver(call: () => unknown, ms: number): void {
    this.timers.set(++this.lastTimer, { at: this.time + ms, call, isNews: true });
  }

  clearTimer(timer: unknown): void {
    this.timers.delete(timer as number);
  }

  requestFrame(call: () => void): void {
    this.frame = { at: Math.max(this.time, this.hiddenUntil) + FRAME, call };
  }

  advance(ms: number): void {
    const end = this.time + ms;
    for (;;) {
      let next: { at: number; call: () => unknown } | null = null;
      let id = 0;
      for (const [key, timer] of this.timers) {
        const isLate = timer.at > this.drowsyFrom && !timer.isNews;
        const at = isLate ? Math.ceil(timer.at / this.nap) * this.nap : timer.at;
        if (at <= end && (!next || at < next.at)) [next, id] = [{ ...timer, at }, key];
      }
      // Half a microsecond of grace: sixty frames of a sixtieth must fit into one second.
      if (this.frame && this.frame.at <= end + 0.0005 && (!next || this.frame.at < next.at)) {
        next = this.frame;
        this.frame = null;
      } else if (next) {
        this.timers.delete(id);
      }
      if (!next) break;
      this.time = Math.max(this.time, next.at);
      next.call();
    }
    this.time = Math.max(this.time, end);
  }

  /** Lets time pass as for a hidden page: timers come late after a while, the next frame only afterwards. */
  skip(ms: number, nap = MINUTE): void {
    this.nap = nap;
    const end = this.time + ms;
    this.hiddenUntil = end;
    if (this.frame) this.frame.at = end + FRAME;
    this.drowsyFrom = this.time + DROWSY;
    this.advance(ms);
    this.drowsyFrom = Infinity;
  }

  frames(count = 1): void {
    for (let i = 0; i < count; i++) this.advance(FRAME);
  }
}
