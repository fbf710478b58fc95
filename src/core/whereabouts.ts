import { taps } from '../engine/display/TouchInput.ts';

/** The last tap with which the player has opened a window, or has set out for another place. */
let lastMove = 0;
/** The last with which he has closed a window. */
let lastClose = 0;
/** The last tap before the question whose answer is heard now. */
let asked: number | null = null;
/** Earlier than any tap: what a new line asks again opens nothing and celebrates nothing. */
const LONG_AGO = -1;

/**
 * Whether the player is still where he asked. An answer opens no window, asks no question, celebrates nothing and leads
 * to no other map for somebody who has gone elsewhere meanwhile; what comes and goes by itself is no move of his. Who has
 * only closed the window in which he asked is shown no other, but gets what he has chosen there.
 */
export const whereabouts = {
  /** A window opens, or a journey is asked for, however long it may take to begin. */
  move(): void {
    if (taps.isHeard) lastMove = taps.count;
  },

  close(): void {
    if (taps.isHeard) lastClose = taps.count;
  },

  /** Stands for this moment; what an answer asks for belongs to the first question. */
  now(): number {
    return asked ?? taps.count;
  },

  /** Takes a step on behalf of what was asked at that moment; null for one that nobody has asked for. */
  onBehalfOf(moment: number | null, step: () => unknown): void {
    const before = asked;
    asked = moment;
    try {
      step();
    } finally {
      asked = before;
    }
  },

  /** Brings what is open up to date. */
  renew(step: () => unknown): void {
    this.onBehalfOf(LONG_AGO, step);
  },

  /** Nobody has asked for what comes now: what he has chosen stays chosen, and his place in a list stays his. */
  get isRenewing(): boolean {
    return asked === LONG_AGO;
  },

  /** For windows and questions. */
  get hasMovedOn(): boolean {
    return this.isElsewhere || (asked !== null && lastClose > asked);
  },

  /** For journeys and celebrations. */
  get isElsewhere(): boolean {
    return asked !== null && lastMove > asked;
  },
};
