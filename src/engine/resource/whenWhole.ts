import { clock } from '../time/Clock.ts';

/**
 * Goes on in the frame in which nothing is missing any more, at once when that is now, and after so many milliseconds
 * whatever is missing. The returned function calls it off.
 */
export function whenWhole(isWhole: () => boolean, patience: number, goOn: () => void): () => void {
  if (isWhole()) {
    goOn();
    return () => {};
  }
  let isOver = false;
  const stop = (): void => {
    isOver = true;
    stopClock();
  };
  const end = (): void => {
    stop();
    goOn();
  };
  // A hidden page has no frames, but its timers run.
  const stopClock = clock.after(patience, end);
  const look = (): void => {
    if (isOver) return;
    if (isWhole()) end();
    else clock.callLater(look);
  };
  clock.callLater(look);
  return stop;
}
