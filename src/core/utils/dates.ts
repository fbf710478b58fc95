import { text } from '../words.ts';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;
/** Days, hours, minutes and seconds. Each text ends with the space that its language sets before the next one. */
const UNITS = [730128, 730129, 730130, 730131];
export const [, , MINUTES, SECONDS] = UNITS.keys();

/** A number of seconds as whole days, hours, minutes and seconds. */
export const split = (seconds: number): [days: number, hours: number, minutes: number, seconds: number] => [
  Math.trunc(seconds / DAY),
  Math.trunc((seconds % DAY) / HOUR),
  Math.trunc((seconds % HOUR) / MINUTE),
  Math.trunc(seconds % MINUTE),
];

/** The first unit of which there is any, or else the smallest. */
export const largestOf = (counts: readonly number[], smallest = SECONDS): number =>
  counts.findIndex((count, unit) => count !== 0 || unit === smallest);

export const inWords = (counts: readonly number[], from = 0): string =>
  counts
    .map((count, n) => text(UNITS[from + n], count))
    .join('')
    .trimEnd();

/** The first run of each letter takes that field's number; a run of several letters gets at least two digits. */
function fill(pattern: string, fields: [letters: RegExp, value: number][]): string {
  return fields.reduce(
    (text, [letters, value]) => text.replace(letters, (run) => String(value).padStart(run.length > 1 ? 2 : 1, '0')),
    pattern,
  );
}

export const dates = {
  /** Fills y, M, d, h, m, s, q (quarter) and S (milliseconds) with the local date of an instant in seconds. */
  dateFormat(pattern: string, instant: number): string {
    const date = new Date(instant * 1000);
    const withYear = pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length));
    return fill(withYear, [
      [/M+/, date.getMonth() + 1],
      [/d+/, date.getDate()],
      [/h+/, date.getHours()],
      [/m+/, date.getMinutes()],
      [/s+/, date.getSeconds()],
      [/q+/, Math.floor((date.getMonth() + 3) / 3)],
      [/S/, date.getMilliseconds()],
    ]);
  },

  /** Both ends of a span, for the two places of a text or to be joined. */
  dateSpan(pattern: string, start: number | null | undefined, end: number | null | undefined): [string, string] {
    return [dates.dateFormat(pattern, start ?? 0), dates.dateFormat(pattern, end ?? 0)];
  },

  /** Fills d, h, m and s of a pattern. Hours take up the days of a pattern without d, minutes the hours of one without h. */
  diffTimeFormat(pattern: string, duration: number): string {
    let [days, hours, minutes, seconds] = split(duration);
    if (!pattern.includes('d')) hours += 24 * days;
    if (!pattern.includes('h')) minutes += 60 * hours;
    return fill(pattern, [
      [/d+/, days],
      [/h+/, hours],
      [/m+/, minutes],
      [/s+/, seconds],
    ]);
  },

  /** "02:05:09", as on a running clock. */
  formatTime(duration: number): string {
    return dates.diffTimeFormat('hh:mm:ss', duration);
  },

  /** "2 h": the largest unit. With `count` 2 also the next smaller one unless that is zero: "2 h 5 min". */
  formatTime3(duration: number, count: 1 | 2 = 1): string {
    const counts = split(duration);
    const largest = largestOf(counts);
    return inWords(counts.slice(largest, counts[largest + 1] ? largest + count : largest + 1), largest);
  },
};
