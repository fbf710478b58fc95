import { Language } from '../Language.ts';
import { text } from '../words.ts';
import { clock } from './clock.ts';
import { countOf, inUnits, largestOf, TimeUnit, unitSizes, unitTexts, withNext } from './units.ts';

const [DAY, , MINUTE] = unitSizes;
const SHOP_TEXTS = [599201, 599202, 599203];
/** Each stands behind its number. */
const UNIT_WORDS = [719005, 719006, 719007, 719008];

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

  /** "1", or "Jan" in English: beside a day nobody there could tell which of the two is the month. */
  monthName(instant: number): string {
    const date = new Date(instant * 1000);
    return Language.isEnglish() ? date.toLocaleString('en-US', { month: 'short' }) : String(date.getMonth() + 1);
  },

  /** Like `dateFormat`, for a date without its year: "01.02 10:00", in English "Jan 2 10:00". */
  shortDate(pattern: string, instant: number): string {
    if (!Language.isEnglish() || pattern.includes('y')) return dates.dateFormat(pattern, instant);
    const named = pattern.replace(/M+[^d]+d+/, '@\u00a0d');
    return dates.dateFormat(named, instant).replace('@', dates.monthName(instant));
  },

  /** Both ends of a span, for the two places of a text or to be joined. */
  dateSpan(pattern: string, start: number | null | undefined, end: number | null | undefined): [string, string] {
    return [dates.shortDate(pattern, start ?? 0), dates.shortDate(pattern, end ?? 0)];
  },

  formatCreateTime(instant: number): string {
    return dates.dateFormat('yyyy.MM.dd', instant);
  },

  /** Whole days that are left, the one that has begun included. */
  getExpireTimeStr(expiry: number): string {
    const left = expiry - clock.getTime();
    const texts = Language.getInstance();
    return left < 0 ? Language.getLanguage('27003') : texts.getLanguageFormat('508590', Math.ceil(left / DAY));
  },

  /** Fills d, h, m and s of a pattern. Hours take up the days of a pattern without d, minutes the hours of one without h. */
  diffTimeFormat(pattern: string, duration: number): string {
    let [days, hours, minutes, seconds] = unitSizes.map((_, unit) => countOf(duration, unit));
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

  /** Days and hours. */
  formatTime2(duration: number): string {
    return inUnits(unitTexts, duration, TimeUnit.Day, TimeUnit.Hour);
  },

  /** The largest unit. */
  formatTime3(duration: number): string {
    const largest = largestOf(duration);
    return countOf(duration, largest) + text(UNIT_WORDS[largest]);
  },

  /** The largest unit and the next smaller one, down to minutes; less than a minute counts as one. */
  FormatTime2(duration: number): string {
    const largest = largestOf(duration, TimeUnit.Minute);
    return inUnits(unitTexts, Math.max(duration, MINUTE), largest, Math.min(largest + 1, TimeUnit.Minute));
  },

  /** Always two units: days and hours, hours and minutes, or minutes and seconds. */
  FormatTime3(duration: number): string {
    const largest = largestOf(duration, TimeUnit.Minute);
    return inUnits(unitTexts, duration, largest, largest + 1);
  },

  /** Days and hours, or hours and minutes; a minute that has begun counts. */
  FormatShopExpectedTime(duration: number): string {
    const whole = duration < DAY ? Math.ceil(duration / MINUTE) * MINUTE : duration;
    return withNext(SHOP_TEXTS, whole, whole < DAY ? TimeUnit.Hour : TimeUnit.Day);
  },
};
