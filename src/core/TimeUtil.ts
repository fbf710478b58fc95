import { clock as engineClock } from '../engine/time/Clock.ts';
import { dates, inWords, largestOf, MINUTES, SECONDS, split } from './utils/dates.ts';

const HOURS_A_DAY = 24;

/** Lengths of time where `Utils.formatTime3` won't do: rounded up, or with units that are zero. */
export class TimeUtil {
  /** The largest unit, rounded up: a countdown never shows less than is left. */
  static FormatTime5Up(duration: number): string {
    const counts = split(duration);
    const largest = largestOf(counts);
    return inWords([counts[largest] + Number(largest !== SECONDS)], largest);
  }

  /** The largest unit and the next smaller one, down to minutes. */
  static FormatTime2(duration: number): string {
    return twoUnits(duration, MINUTES);
  }

  /** The largest unit and the next smaller one, down to seconds. */
  static FormatTime8(duration: number): string {
    return twoUnits(duration, SECONDS);
  }

  /** All units, zeros too: from hours (3) or from days (4). */
  static FormatTime6(duration: number, count: 3 | 4): string {
    const [days, hours, ...rest] = split(duration);
    return count === 4 ? inWords([days, hours, ...rest]) : inWords([HOURS_A_DAY * days + hours, ...rest], 1);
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

/** Never nothing: of the smallest unit there is at least one. */
function twoUnits(duration: number, smallest: number): string {
  const counts = split(duration);
  const largest = largestOf(counts, smallest);
  return largest === smallest
    ? inWords([counts[largest] || 1], largest)
    : inWords(counts.slice(largest, largest + 2), largest);
}

/** That time of the device's day in milliseconds; NaN unless it reads h:m:s. */
function today(time: string): number {
  const [hour, minute, second] = time.split(':').map((part) => (part.trim() ? Number(part) : NaN));
  return new Date(engineClock.date()).setHours(hour, minute, second, 0);
}
