import { resources } from '../engine/resource/Resources.ts';
import { clock } from '../engine/time/Clock.ts';
import { early } from '../lumo.ts';

/** After so many milliseconds without an answer the server is asked whether it hears us at all. */
const DOUBT = 1000;
/** After so many it is asked whether there is still an answer to come. */
export const PATIENCE = 10_000;

/** When the newest heartbeat was sent that has been answered. */
let heardOf = -Infinity;
/** When something was last sent that gets no answer. */
let toldAt = -Infinity;

/**
 * Whether the server hears us at all. Silence alone says nothing, as in a tunnel: only a word that it was asked for tells
 * what it means.
 */
export const hearing = {
  /** Something has gone out that gets no answer. */
  told(): void {
    toldAt = clock.now();
  },

  /** A heartbeat has been answered. */
  heard(sentAt: number): void {
    heardOf = sentAt;
  },

  /** Another line, or another session. */
  forget(): void {
    heardOf = toldAt = -Infinity;
  },

  /** The server works in order: what it has not answered before a heartbeat that was sent so much later, it never will. */
  hasLeftOut(sentAt: number): boolean {
    return heardOf - sentAt >= PATIENCE;
  },

  /** Whether it is to be asked for a word, as long as what was sent at these moments has no answer. */
  isDoubtful(unanswered: readonly number[]): boolean {
    const isDue = (since: number): boolean => clock.now() - since >= (heardOf > since ? PATIENCE : DOUBT);
    // A celebration that waits for its pictures locks the screen, and has asked for nothing yet.
    const isLocked = early.EffectManager?.m_bIsPlaying && resources.isLoading && clock.now() - heardOf >= PATIENCE;
    return !!isLocked || (toldAt > heardOf && isDue(toldAt)) || unanswered.some(isDue);
  },
};
