const steps: (() => unknown)[] = [];

/** What `TimerQueue` runs when the day changes. */
export const midnightSteps: readonly (() => unknown)[] = steps;

/** Has a model begin the new day, for players who stay in the game: `static { atMidnight(() => this.beginDay()); }` */
export function atMidnight(begin: () => unknown): void {
  steps.push(begin);
}
