import { clock } from '../time/Clock.ts';

/** Milliseconds between two questions. */
const [SHORTEST, LONGEST] = [400, 10_000];
const GROWTH = 1.5;

/**
 * Says when to ask for the addresses that the resource list did not have yet: one question for all, and the pauses grow
 * while nothing comes.
 */
export class LateList {
  /** Before the next question; none while nobody wants anything. */
  private pause: number | undefined;
  private stop = (): void => {};
  private readonly atEnd = new Set<{ invalidateBox(): void }>();

  /** `ask` tells whether anything has come, and null when there was nothing to ask for. */
  constructor(private readonly ask: () => Promise<boolean | null>) {}

  /** Somebody wants one more. */
  wake(): void {
    if (this.pause === undefined) this.askIn(0);
    else if (this.pause > SHORTEST) this.askIn(SHORTEST);
  }

  /** Whether somebody wants any. Once nobody does, whoever asked is laid out again. */
  isWanted(whoever: { invalidateBox(): void }): boolean {
    const isWanted = this.pause !== undefined;
    if (isWanted) this.atEnd.add(whoever);
    return isWanted;
  }

  private askIn(pause: number): void {
    this.stop();
    this.pause = pause;
    this.stop = clock.after(pause, () => void this.goOn());
  }

  private async goOn(): Promise<void> {
    const pause = this.pause!;
    // Until the answer is here nobody asks again: a newer one could overtake it.
    this.pause = 0;
    const hasCome = await this.ask();
    if (hasCome !== null) return this.askIn(hasCome ? SHORTEST : Math.min(Math.max(SHORTEST, pause * GROWTH), LONGEST));
    this.pause = undefined;
    for (const one of this.atEnd) one.invalidateBox();
    this.atEnd.clear();
  }
}
