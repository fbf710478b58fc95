import { clock as engineClock } from '../engine/time/Clock.ts';
import { dates } from './utils/dates.ts';
import { inUnits, largestOf, TimeUnit, unitSizes, unitTexts, withNext } from './utils/units.ts';

const { Day, Hour, Minute, Second } = TimeUnit;
const COUNTDOWN_TEXTS = [730128, 730129, 730130, 730131];
/** The first and the last unit that each mode of `FormatTime6` writes. */
const SPANS: [from: TimeUnit, to: TimeUnit][] = [
  [Second, Second],
  [Minute, Second],
  [Hour, Second],
  [Day, Second],
  [Day, Minute],
];

/** Lengths of time, each in the units that its screens have room for. */
export class TimeUtil {
  /** "2026/01/03 09:05". */
  static FormatLocalTime(instant: number | string): string {
    return dates.dateFormat('yyyy/MM/dd hh:mm', Number(instant));
  }

  /** "62:05", or with three parts "01:02:05". */
  static FormatTime(duration: number, parts = 2): string {
    return dates.diffTimeFormat(parts === 3 ? 'hh:mm:ss' : 'mm:ss', duration);
  }

  static FormatTime2(duration: number): string {
    return dates.FormatTime2(duration);
  }

  /** The largest unit, rounded up: a countdown never shows less than is left. */
  static FormatTime5Up(duration: number): string {
    const largest = largestOf(duration);
    return inUnits(COUNTDOWN_TEXTS, largest === Second ? duration : duration + unitSizes[largest], largest);
  }

  /** The largest unit; in mode 2 also the next smaller one if there is any of it. */
  static FormatTime5(duration: number, mode?: 1 | 2): string;
  static FormatTime5(duration: number, mode: number): string | undefined;
  static FormatTime5(duration: number, mode = 1): string | undefined {
    if (mode === 1) return inUnits(COUNTDOWN_TEXTS, duration, largestOf(duration));
    return mode === 2 ? withNext(COUNTDOWN_TEXTS, duration, largestOf(duration)) : undefined;
  }

  /** All units of a span, zeros too: in mode 3 from hours to seconds, in mode 4 from days on. */
  static FormatTime6(duration: number, mode?: 0 | 1 | 2 | 3 | 4 | 5): string;
  static FormatTime6(duration: number, mode: number): string | undefined;
  static FormatTime6(duration: number, mode = 1): string | undefined {
    const span = SPANS[(mode || 1) - 1];
    return span && inUnits(COUNTDOWN_TEXTS, duration, ...span);
  }

  /** The largest unit and the next smaller one, down to seconds; never nothing. */
  static FormatTime8(duration: number): string {
    const largest = largestOf(duration);
    return inUnits(unitTexts, Math.max(duration, 1), largest, Math.min(largest + 1, Second));
  }

  /**
   * Whether a time of day ("hh:mm:ss", or an instant in seconds) lies between two others; with `remaining`, the
   * seconds left until the end instead of true. A window past midnight never matches.
   */
  static TimeRange(start: string, end: string, now: number | string, remaining?: false): boolean;
  static TimeRange(start: string, end: string, now: number | string, remaining: boolean): boolean | number;
  static TimeRange(start: string, end: string, now: number | string, remaining = false): boolean | number {
    const time = typeof now === 'number' ? dates.dateFormat('hh:mm:ss', now) : now;
    const [from, to, at] = [start, end, time].map(today);
    if (!(from < at && at < to)) return false;
    return remaining ? Math.floor((to - at) / 1000) : true;
  }
}

/** That time of the device's day in milliseconds; NaN unless it reads h:m:s. */
function today(time: string): number {
  const [hour, minute, second] = time.split(':').map((part) => (part.trim() ? Number(part) : NaN));
  return new Date(engineClock.date()).setHours(hour, minute, second, 0);
}
