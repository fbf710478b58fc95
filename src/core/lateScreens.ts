import { runEach } from './runEach.ts';

let waiting: (() => unknown)[] | null = null;
let taps: ((isThere: boolean) => unknown)[] = [];

/**
 * No screen opens before the main screen stands, and the code of most comes only then. Whatever would open one earlier
 * waits here, in order: nothing that the player or the server asked for is lost.
 */
export const lateScreens = {
  /** The player sees the main screen, and only the code of the others is missing. */
  isAwaited: false,

  /** They will come with the next main screen; without this they are taken to be there. */
  expect(): void {
    waiting = [];
  },

  get areThere(): boolean {
    return waiting === null;
  },

  /** At once when the screens are there, and never when the player leaves before. */
  whenThere(call: () => unknown): void {
    if (waiting) waiting.push(call);
    else call();
  },

  /** For taps: before all else, while what they touched is still to be seen. Told false when the player leaves. */
  whenOver(call: (isThere: boolean) => unknown): void {
    taps.push(call);
  },

  arrive(): void {
    const steps = waiting ?? [];
    waiting = null;
    endWait(true);
    runEach('what waited for its screen', steps);
  },

  /** The player leaves: what waited is not for the next one. */
  forget(): void {
    if (waiting) waiting = [];
    endWait(false);
  },
};

function endWait(isThere: boolean): void {
  lateScreens.isAwaited = false;
  const calls = taps;
  taps = [];
  runEach(
    'a tap that waited',
    calls.map((call) => () => call(isThere)),
  );
}
