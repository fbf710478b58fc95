import type { BanquetDanceResult } from '../../../data/schema/messages.d.ts';

/** The marker's road along the track, and where it waits. */
export const [LEFT, REST, RIGHT] = [20, 320, 620];
const TOLERANCE = 10;

/**
 * Where the marker is so many milliseconds after the start. Every sweep takes the same time, the first one from the middle
 * too. Taps are judged by this and not by what was last painted: a slow device must not cost a step.
 */
export function markerAt(elapsed: number, sweep: number): number {
  const sweeps = Math.max(0, elapsed) / sweep;
  const [done, share] = [Math.floor(sweeps), sweeps % 1];
  if (done === 0) return REST + (RIGHT - REST) * share;
  return done % 2 ? RIGHT - (RIGHT - LEFT) * share : LEFT + (RIGHT - LEFT) * share;
}

export const isHit = (marker: number, area: number, width: number): boolean =>
  marker >= area - TOLERANCE && marker <= area + width + TOLERANCE;

/** Runs of steps without a miss. */
export class Combos {
  current = 0;
  /** How long each run has become, in order. */
  readonly runs: number[] = [];
  private isNew = true;

  hit(): number {
    this.current++;
    if (this.isNew) this.runs.push(this.current);
    else this.runs[this.runs.length - 1] = this.current;
    this.isNew = false;
    return this.current;
  }

  miss(): void {
    this.current = 0;
    this.isNew = true;
  }

  /** Each length, and how often it was reached. */
  count(): BanquetDanceResult[] {
    const counts = new Map<number, number>();
    for (const combo of this.runs) counts.set(combo, (counts.get(combo) ?? 0) + 1);
    return [...counts].map(([combo, num]) => ({ combo, num }));
  }
}
