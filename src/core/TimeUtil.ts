import { clock as engineClock } from '../engine/time/Clock.ts';
import { type Amount, dates, split, units } from './utils/dates.ts';

/** Unit texts of the short countdowns. */
const DAYS = 730128;
const HOURS = 730129;
const MINUTES = 730130;
const SECONDS = 730131;

export class TimeUtil {
  static FormatLocalTime(instant: number | string): string {
    return dates.dateFormat('yyyy/MM/dd hh:mm', Number(instant));
  }

  static FormatTime(duration: number, parts = 2): string {
    return dates.diffTimeFormat(parts === 3 ? 'hh:mm:ss' : 'mm:ss', duration);
  }

  static FormatTime2(duration: number): string {
    return dates.FormatTime2(duration);
  }

  /** The largest unit, rounded up: a countdown never shows less than is left. */
  static FormatTime5Up(duration: number): string {
    const { days, hours, minutes, seconds } = split(duration);
    if (days) return units([DAYS, days + 1]);
    if (hours) return units([HOURS, hours + 1]);
    if (minutes) return units([MINUTES, minutes + 1]);
    return units([SECONDS, seconds]);
  }

  /** The largest unit (mode 1), or with it the next smaller one unless that is zero (mode 2). */
  static FormatTime5(duration: number, mode = 1): string | undefined {
    if (mode !== 1 && mode !== 2) return undefined;
    const { days, hours, minutes, seconds } = split(duration);
    const counts = [days, hours, minutes, seconds];
    const keys = [DAYS, HOURS, MINUTES, SECONDS];
    const largest = counts.findIndex((count) => count !== 0);
    if (largest < 0) return units([SECONDS, 0]);
    const shown = mode === 2 && counts[largest + 1] ? [largest, largest + 1] : [largest];
    return units(...shown.map((place): Amount => [keys[place], counts[place]]));
  }

  /** Fixed units: seconds (1), minutes and seconds (2), from hours (3), from days (4), or days to minutes (5). */
  static FormatTime6(duration: number, mode = 1): string | undefined {
    const { days, hours, minutes, seconds } = split(duration);
    switch (mode || 1) {
      case 1:
        return units([SECONDS, duration]);
      case 2:
        return units([MINUTES, Math.floor(duration / 60)], [SECONDS, seconds]);
      case 3:
        return units([HOURS, Math.floor(duration / 3600)], [MINUTES, minutes], [SECONDS, seconds]);
      case 4:
        return units([DAYS, days], [HOURS, hours], [MINUTES, minutes], [SECONDS, seconds]);
      case 5:
        return units([DAYS, days], [HOURS, hours], [MINUTES, minutes]);
      default:
        return undefined;
    }
  }

  static FormatTime8(duration: number): string {
    const { days, hours, minutes, seconds } = split(duration);
    if (days) return units([720011, days], [720012, hours]);
    if (hours) return units([720012, hours], [720013, minutes]);
    if (minutes) return units([720013, minutes], [720014, seconds]);
    return units([720014, seconds || 1]);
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
