// Lengths of time in words.
import { text } from '../words.ts';

export enum TimeUnit {
  Day,
  Hour,
  Minute,
  Second,
}

/** In seconds. */
export const unitSizes = [86400, 3600, 60, 1];
export const unitTexts = [720011, 720012, 720013, 720014];

/** The largest unit of which there is any, or else the smallest. */
export const largestOf = (duration: number, smallest = TimeUnit.Second): number =>
  unitSizes.findIndex((size, unit) => duration >= size || unit === smallest);

/** How many there are of a unit, beside the larger ones. */
export const countOf = (duration: number, unit: number): number =>
  Math.trunc((unit === TimeUnit.Day ? duration : duration % unitSizes[unit - 1]) / unitSizes[unit]);

/**
 * From one unit to another, zeros too; the first takes up all larger ones: "25 h 0 min". Each unit has a text, which ends
 * with the space that its language sets before the next one.
 */
export const inUnits = (texts: readonly number[], duration: number, from: number, to = from): string =>
  unitSizes
    .slice(from, to + 1)
    .map((size, n) => text(texts[from + n], n ? countOf(duration, from + n) : Math.trunc(duration / size)))
    .join('')
    .trimEnd();

/** A unit, and the next smaller one if there is any of it. */
export const withNext = (texts: readonly number[], duration: number, unit: number): string =>
  inUnits(texts, duration, unit, countOf(duration, unit + 1) ? unit + 1 : unit);
