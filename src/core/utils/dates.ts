import { Language } from '../Language.ts';
import { clock } from './clock.ts';
import { stringFormat } from './text.ts';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;

export interface Duration {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

export function split(seconds: number): Duration {
  return {
    days: Math.trunc(seconds / DAY),
    hours: Math.trunc((seconds % DAY) / HOUR),
    minutes: Math.trunc((seconds % HOUR) / MINUTE),
    seconds: Math.trunc(seconds % MINUTE),
  };
}

/** Key of a unit's text, and how many. */
export type Amount = [key: number, count: number | string];

/** Each unit's text ends with the space that its language sets before the next one. */
export const units = (...amounts: Amount[]): string =>
  amounts
    .map(([key, count]) => stringFormat(Language.getLanguageNum(key), count))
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

  formatCreateTime(instant: number): string {
    return dates.dateFormat('yyyy.MM.dd', instant);
  },

  getExpireTimeStr(expiry: number): string {
    const left = expiry - clock.getTime();
    const texts = Language.getInstance();
    return left < 0 ? Language.getLanguage('27003') : texts.getLanguageFormat('508590', Math.ceil(left / DAY));
  },

  /** Fills d, h, m and s of a pattern. Hours take up the days of a pattern without d, minutes the hours of one without h. */
  diffTimeFormat(pattern: string, duration: number): string {
    let { days, hours, minutes, seconds } = split(duration);
    if (!pattern.includes('d')) hours += 24 * days;
    if (!pattern.includes('h')) minutes += 60 * hours;
    return fill(pattern, [
      [/d+/, days],
      [/h+/, hours],
      [/m+/, minutes],
      [/s+/, seconds],
    ]);
  },

  formatTime(duration: number): string {
    return dates.diffTimeFormat('hh:mm:ss', duration);
  },

  formatTime2(duration: number): string {
    const { days, hours } = split(duration);
    return units([720011, days], [720012, hours]);
  },

  /** The largest unit only. */
  formatTime3(duration: number): string {
    const { days, hours, minutes, seconds } = split(duration);
    if (days) return days + Language.getLanguageNum(719005);
    if (hours) return hours + Language.getLanguageNum(719006);
    if (minutes) return minutes + Language.getLanguageNum(719007);
    return seconds + Language.getLanguageNum(719008);
  },

  /** Two units, down to minutes. */
  FormatTime2(duration: number): string {
    const { days, hours, minutes } = split(duration);
    if (days) return units([720011, days], [720012, hours]);
    if (hours) return units([720012, hours], [720013, minutes]);
    return units([720013, minutes || 1]);
  },

  /** Two units, down to seconds. */
  FormatTime3(duration: number): string {
    const { days, hours, minutes, seconds } = split(duration);
    if (days) return units([720011, days], [720012, hours]);
    if (hours) return units([720012, hours], [720013, minutes]);
    return units([720013, minutes], [720014, seconds]);
  },

  FormatShopExpectedTime(duration: number): string {
    const hours = Math.floor(duration / HOUR);
    const minutes = Math.ceil((duration - hours * HOUR) / MINUTE);
    const [first, second] = hours >= 24 ? [599201, 599202] : [599202, 599203];
    const [count, rest] = hours >= 24 ? [Math.floor(hours / 24), hours % 24] : [hours, minutes];
    return rest > 0 ? units([first, count], [second, rest]) : units([first, count]);
  },
};
