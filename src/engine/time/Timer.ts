import { EventDispatcher } from '../events.ts';
import { clock } from './Clock.ts';

/** Ticks every `delay` milliseconds; after `repeatCount` ticks it stops and tells it is complete (0: never). */
export class Timer extends EventDispatcher {
  static readonly TIMER = 'timer';
  static readonly COMPLETE = 'timerComplete';

  currentCount = 0;
  private cancel: (() => void) | null = null;
  private due = 0;

  constructor(
    public delay: number,
    public repeatCount = 0,
  ) {
    super();
  }

  get running(): boolean {
    return this.cancel !== null;
  }

  start(): void {
    if (this.running || (this.repeatCount > 0 && this.currentCount >= this.repeatCount)) return;
    this.due = clock.now() + this.delay;
    this.schedule();
  }

  stop(): void {
    this.cancel?.();
    this.cancel = null;
  }

  private schedule(): void {
    this.cancel = clock.after(Math.max(0, this.due - clock.now()), () => this.tick());
  }

  private tick(): void {
    this.currentCount++;
    const complete = this.repeatCount > 0 && this.currentCount >= this.repeatCount;
    if (complete) {
      this.cancel = null;
    } else {
      // Lateness does not add up, but a device that slept does not get all its missed ticks at once.
      this.due = Math.max(this.due + this.delay, clock.now());
      this.schedule();
    }
    this.emit(Timer.TIMER);
    if (complete) this.emit(Timer.COMPLETE);
  }
}
