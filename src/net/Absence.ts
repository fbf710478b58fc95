import { clock } from '../engine/time/Clock.ts';

/** For so many milliseconds after a return it may still turn out that the line has died meanwhile. */
const AFTERMATH = 60_000;
/** After so many of absence that is likely: what joins a phone with the server forgets a line that says nothing. */
const LONG = 60_000;

/** For a while nobody has seen the game, or there was no network: who loses his line by that need not hear of it. */
export class Absence {
  /** By the wall clock, which also counts a device's sleep; null while the player looks. */
  private since: number | null = null;
  private blamedUntil = -Infinity;

  get isNow(): boolean {
    return this.since !== null;
  }

  /** For the end of a line. */
  get isToBlame(): boolean {
    return this.isNow || clock.now() < this.blamedUntil;
  }

  begin(): void {
    this.since = clock.date();
  }

  /** Tells whether it was long. */
  end(): boolean {
    const isLong = this.since !== null && clock.date() - this.since >= LONG;
    this.since = null;
    this.networkIsBack();
    return isLong;
  }

  networkIsBack(): void {
    this.blamedUntil = clock.now() + AFTERMATH;
  }
}
