import type { Playing } from './play.ts';
import type { Player } from './player.ts';
import { type Move, Pupil } from './Pupil.ts';

/** A pupil who comes to the same thing so often is going round in a circle. */
const CIRCLE = 25;
/** So many looks without anything to do are a dead end. */
const IDLE_LOOKS = 200;

interface Hand {
  look(): Move | null | Promise<Move | null>;
  tap(move: Move): Promise<void>;
  pause(): Promise<void>;
  /** Circles are counted anew with each task. */
  task(): unknown;
}

async function follow(hand: Hand, isDone: () => unknown): Promise<string[]> {
  const moves: string[] = [];
  let [task, begun, idle] = [await hand.task(), 0, 0];
  while (!isDone()) {
    if ((await hand.task()) !== task) [task, begun] = [await hand.task(), moves.length];
    const move = await hand.look();
    const isCircle = moves.slice(begun).filter((what) => what === move?.what).length > CIRCLE;
    if (isCircle || idle > IDLE_LOOKS) {
      const lastMoves = moves.slice(begun).filter((what, i, all) => what !== all[i - 1]);
      throw new Error(`The guide leads no further in task ${String(task)}:\n${lastMoves.slice(0, 24).join('\n')}`);
    }
    idle = move ? 0 : idle + 1;
    if (move) moves.push(move.what);
    await (move ? hand.tap(move) : hand.pause());
  }
  return moves;
}

/**
 * Does only what the arrow and the dialogues ask, until something holds. Answers what was tapped. A pupil who goes on
 * later knows what he has been shown.
 */
export function followGuide(game: Playing, isDone: () => unknown, pupil = new Pupil()): Promise<string[]> {
  return follow(
    {
      look: () => pupil.nextMove(),
      tap: (move) => game.tap(move, { wait: 100 }),
      pause: () => game.wait(100),
      task: () => pupil.task,
    },
    isDone,
  );
}

/** The same in Chromium. `beforeTap` may take a photograph. */
export function followGuideInBrowser(
  player: Player,
  isDone: () => unknown,
  beforeTap?: (move: Move) => Promise<unknown>,
): Promise<string[]> {
  const { page } = player;
  return follow(
    {
      look: () => page.evaluate(() => globalThis.lumoTest!.pupil.nextMove()),
      async tap(move) {
        await beforeTap?.(move);
        await player.tap({ x: move.x, y: move.y });
      },
      pause: () => page.waitForTimeout(100),
      task: () => page.evaluate(() => globalThis.lumoTest!.pupil.task),
    },
    isDone,
  );
}
