/** One timer of the game's queue; it counts the seconds that the queue hands it. */
export class TimerEvent {
  /** By which the timer can be found and removed. */
  name = '';
  private accumulated = 0;

  constructor(
    private readonly delay = 300,
    private readonly callback: (() => unknown) | null = null,
    private readonly target: unknown = null,
  ) {}

  static create(delay?: number, callback?: (() => unknown) | null, target?: unknown): TimerEvent {
    return new TimerEvent(delay, callback, target);
  }

  /** Fires once at most, however long the time; what is left over counts for the next time. */
  timer(seconds: number): void {
    this.accumulated += seconds;
    if (this.accumulated < this.delay) return;
    this.accumulated = this.delay > 0 ? this.accumulated % this.delay : 0;
    this.callback?.call(this.target);
  }
}
