import type { Player } from '../kit/index.ts';
import { progress } from './progress.ts';

/** The guide of the first task, behind its two lines. */
const AFTER_OPENING = { index: 1001, step: 3 };

/** Spares a young company the opening dialogue, and the investor's money with it. */
export function skipOpening(player: Player): void {
  if (!progress(player).guide.index) progress(player).guide = { ...AFTER_OPENING };
}
