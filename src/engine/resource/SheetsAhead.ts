import { clock } from '../time/Clock.ts';
import { pictureOfSheet } from './format.ts';
import { type Loader, Outage } from './Loader.ts';

interface Sheet {
  url: string;
  /** "idle" until somebody asks for it: then it comes anyway. */
  state: string;
}

/** Milliseconds before a line that was gone or dear is looked at again, and before the buttons are. */
const [LINE_PAUSE, LOOK_PAUSE] = [10_000, 1000];

const pause = (milliseconds: number): Promise<void> =>
  new Promise((goOn) => void clock.after(milliseconds, () => goOn()));

/**
 * Brings the interface's sheets onto the device before anybody asks for them, where they take no memory until they are
 * shown. What lies behind a button comes once the button is there, and then before all else.
 */
export class SheetsAhead {
  private readonly next: Sheet[] = [];
  private current = new AbortController();

  constructor(
    private readonly forAll: Sheet[],
    /** By the button's picture. */
    private readonly behind: Map<string, Sheet[]>,
    private readonly isShown: (picture: string) => boolean,
  ) {}

  /** One sheet at a time, and only on a line that is idle and not dear. */
  async fetch({ store, isDear }: Loader, idle: () => Promise<void>): Promise<void> {
    if (!store) return;
    await idle();
    // Behind the buttons that are there from the start lies what is opened less often.
    this.look();
    this.next.unshift(...this.forAll);
    while (this.next.length + this.behind.size > 0) {
      await idle();
      this.look();
      const sheet = isDear?.() ? null : this.next.shift();
      if (!sheet) await pause(isDear?.() ? LINE_PAUSE : LOOK_PAUSE);
      if (sheet?.state !== 'idle') continue;
      const { signal } = (this.current = new AbortController());
      try {
        await Promise.all([store(sheet.url, signal), store(pictureOfSheet(sheet.url), signal)]);
      } catch (error) {
        if (signal.aborted) {
          this.next.unshift(sheet);
          continue;
        }
        // Nobody misses it yet; whoever does will ask again, and be told.
        if (!(error instanceof Outage)) continue;
        this.next.push(sheet);
        await pause(LINE_PAUSE);
      }
    }
  }

  /** Somebody needs the line now: what is on its way begins anew when that is over. */
  breakOff(): void {
    this.current.abort();
  }

  /** Whether there are new buttons. */
  private look(): void {
    for (const [button, sheets] of this.behind) {
      if (!this.isShown(button)) continue;
      this.behind.delete(button);
      // Several buttons may lead to the same, which comes once.
      for (const [other, more] of this.behind)
        this.behind.set(
          other,
          more.filter((sheet) => !sheets.includes(sheet)),
        );
      this.next.unshift(...sheets);
    }
  }
}
