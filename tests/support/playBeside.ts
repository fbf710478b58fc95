import { onTestFinished, vi } from 'vitest';
import type { ManualTime } from '../../src/engine/time/ManualTime.ts';
import type { Playing, PlayOptions } from './play.ts';
import { device } from './play/device.ts';

/** A long time passes for both in turns of so many milliseconds: neither hears from the other's future. */
const TURN = 1000;

/**
 * A second player in the same world, with a client of his own: `lumo` and all that it registers are there twice.
 * Whatever this worker plays afterwards, it plays with the second, so a test that calls this is the only one of its file.
 */
export async function playBeside(game: Playing, options: PlayOptions = {}) {
  vi.resetModules();
  const [{ play }, { device: own }, { lumo }, { books }, { differences }] = await Promise.all([
    import('./play.ts'),
    import('./play/device.ts'),
    import('../../src/lumo.ts'),
    import('../tour/everySample.ts'),
    import('../tour/WayHome.ts'),
  ]);
  keepInStep(device.time, own.time);
  const other = await play({ ...options, beside: game, at: device.time.date() });
  return { game: other, lumo, differences: () => differences(other, books) };
}

/** Whichever of the two is moved, the other follows. */
function keepInStep(...times: [ManualTime, ManualTime]): void {
  let isMoving = false;
  for (const [n, time] of times.entries()) {
    const other = times[1 - n];
    const move = { advance: time.advance.bind(time), skip: time.skip.bind(time) };
    const follow = { advance: other.advance.bind(other), skip: other.skip.bind(other) };
    const ahead = time.now() - other.now();
    for (const way of ['advance', 'skip'] as const) {
      time[way] = (ms) => {
        if (isMoving) return move[way](ms);
        isMoving = true;
        try {
          for (let left = ms; left > 0; left -= TURN) {
            move[way](Math.min(left, TURN));
            follow[way](time.now() - ahead - other.now());
          }
        } finally {
          isMoving = false;
        }
      };
    }
  }
  onTestFinished(() => {
    for (const time of times) for (const way of ['advance', 'skip']) Reflect.deleteProperty(time, way);
  });
}
