import { Language } from '../Language.ts';

/** Amounts come as numbers, and from some tables and messages as their text. */
export type Numeric = number | string | null | undefined;

const TEN_THOUSAND = 1e4;
const HUNDRED_MILLION = 1e8;
/** Smaller amounts show all of their figures. */
const UNITS_FROM = 1e5;

const tenThousands = (): string => Language.getLanguageNum(600910);
const hundredMillions = (): string => Language.getLanguageNum(600911);

/** Whole part (with thousands separators) and decimals of a number in fixed-point form; no decimals if all are zero. */
function fixed(value: number, decimals: number): [whole: string, fraction: string] {
  const [whole, fraction = ''] = value.toFixed(decimals).split('.');
  if (/[1-9]/.test(fraction)) return [numbers.currencyForamt(whole), fraction];
  return [whole === '-0' ? '0' : numbers.currencyForamt(whole), ''];
}

function join([whole, fraction]: [string, string]): string {
  return fraction ? `${whole}.${fraction}` : whole;
}

/** A language that counts by thousands lists its units under this key, smallest first: "K|M|B|T". */
const THOUSANDS = 'ThousandsUnits';

/**
 * "86.5M", or nothing in a language that does not ask for it. At least three figures are kept: callers that want no
 * decimals reckon with a unit that leaves more of them.
 */
function byThousands(value: number, decimals: number, round = Math.round): string | undefined {
  const units = Language.IsExist(THOUSANDS)?.split('|') ?? [];
  for (const [n, unit] of units.entries()) {
    const size = 1000 ** (n + 1);
    const figures = String(Math.trunc(Math.abs(value) / size)).length;
    const scale = 10 ** Math.max(decimals, 3 - figures);
    const short = round((value * scale) / size) / scale;
    if (Math.abs(short) >= 1000 && n < units.length - 1) continue;
    // "101.86K" is no shorter than all of its figures, and a balance that reads "102K" now and then looks wrong.
    return n === 0 && (decimals ? round(value) % size !== 0 : !Number.isInteger(short))
      ? numbers.currencyForamt(round(value))
      : numbers.currencyForamt(short) + unit;
  }
  return undefined;
}

export const numbers = {
  ConvertNumberCommon(value: Numeric, decimals = 2, useUnits = true, threshold = UNITS_FROM): string {
    let number = Number(value);
    if (!number) return '0';
    const isLarge = useUnits && Math.abs(number) >= Math.min(threshold, HUNDRED_MILLION);
    const short = isLarge && byThousands(number, decimals);
    if (short) return short;
    let unit = '';
    if (useUnits && Math.abs(number) >= HUNDRED_MILLION) {
      number /= HUNDRED_MILLION;
      unit = hundredMillions();
      if (number >= 0 && number < 10) decimals = 4;
    } else if (useUnits && Math.abs(number) >= threshold) {
      number /= TEN_THOUSAND;
      unit = tenThousands();
    }
    const [whole, fraction] = fixed(number, decimals);
    return join([whole, fraction.replace(/0+$/, '')]) + unit;
  },

  /** Like ConvertNumberCommon, but counts whole units only. */
  ConvertNumberCommon2(value: Numeric, decimals = 2, useUnits = true, threshold = UNITS_FROM): string {
    const number = Number(value);
    if (!number) return '0';
    const size = Math.abs(number);
    if (!useUnits || size < Math.min(threshold, HUNDRED_MILLION)) return numbers.toFixed(number, decimals);
    const short = byThousands(number, 0, Math.floor);
    if (short) return short;
    return size >= HUNDRED_MILLION
      ? numbers.currencyForamt(Math.floor(number / HUNDRED_MILLION)) + hundredMillions()
      : numbers.currencyForamt(Math.floor(number / TEN_THOUSAND)) + tenThousands();
  },

  formatNumber(value: number, decimals = 2): string {
    const size = Math.abs(value);
    const short = size > UNITS_FROM && byThousands(value, decimals);
    if (short) return short;
    if (size > 1e9) return (value / HUNDRED_MILLION).toFixed(decimals) + hundredMillions();
    if (size > UNITS_FROM) return (value / TEN_THOUSAND).toFixed(decimals) + tenThousands();
    return Language.IsExist(THOUSANDS) ? numbers.currencyForamt(value) : String(value);
  },

  /** All figures of an amount that moves, as long as there is room for them. */
  formatNumber2(value: number, decimals = 0, mode = 2): string {
    if (Math.abs(value) <= 1e9) return numbers.currencyForamt(value);
    if (mode === 1) return numbers.formatNumber(value, decimals);
    return byThousands(value, decimals) ?? numbers.toFixed(value / TEN_THOUSAND, decimals) + tenThousands();
  },

  /** Down to whole ten thousands. */
  formatNumberInt(value: Numeric): number {
    return Math.floor(Number(value) / TEN_THOUSAND) * TEN_THOUSAND || 0;
  },

  /** Up to whole ten thousands. */
  formatNumberIntCeil(value: Numeric): number {
    return Math.ceil(Number(value) / TEN_THOUSAND) * TEN_THOUSAND || 0;
  },

  toFixed(value: Numeric, decimals = 2): string {
    return join(fixed(Number(value), decimals));
  },

  toFixedNumber(value: Numeric, decimals = 2): number {
    return Number(Number(value).toFixed(decimals));
  },

  currencyForamt(value: number | string): string {
    const [whole, ...fraction] = String(value).split('.');
    return [whole.replace(/\B(?=(\d{3})+$)/g, ','), ...fraction].join('.');
  },

  /** To the nearest whole number; halves go away from zero. */
  ceil(value: number): number {
    return Math.sign(value) * Math.round(Math.abs(value));
  },

  /** The whole number at the start of a text. */
  number2int(value: Numeric): number {
    return parseInt(String(value), 10);
  },

  number2str<T>(value: T): T {
    return value;
  },

  clamp(value: number, low: number, high: number): number {
    if (value < low) return low;
    return value > high ? high : value;
  },

  isNum(value: unknown): boolean {
    return value !== null && value !== undefined && value !== '' && !Number.isNaN(Number(value));
  },

  random(low: number, high: number): number {
    return low + Math.floor(Math.random() * (high - low + 1));
  },

  GetRandomNum(low: number, high: number): number {
    return low + Math.round(Math.random() * (high - low));
  },
};
