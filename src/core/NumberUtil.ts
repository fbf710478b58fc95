/*
 * Turns numbers into display text and does decimal arithmetic without binary rounding dust.
 * Formatting goes through `numbers` and `Language`; the four operations first bring both operands
 * to whole numbers on one shared scale, calculate with those, and take the scale out again.
 */
import { Language } from './Language.ts';
import { numbers, type Numeric } from './utils/numbers.ts';

function decimalsOf(value: number): number {
  // Very small numbers print with an exponent: 1.5e-7 has one digit after the point and seven
  // places more, so 8 decimals. For 1e+21 the result is held at 0.
  const [digits, exponent = '0'] = String(value).split('e');
  return Math.max(0, (digits.split('.')[1]?.length ?? 0) - Number(exponent));
}

/** Both numbers in whole units of their last decimal; binary fractions would leave dust in sums and products. */
function wholeUnits(a: number, b: number): { a: number; b: number; scale: number } {
  const scale = 10 ** Math.max(decimalsOf(a), decimalsOf(b));
  return { a: Math.round(a * scale), b: Math.round(b * scale), scale };
}

export class NumberUtil {
  static ConvertNumberPrecent(percent: Numeric, decimals = 2): string {
    return Number(percent) === 0 ? '0%' : `${numbers.toFixed(percent, decimals)}%`;
  }

  static ConvertNumberDegree(value: Numeric, decimals?: number): string {
    return numbers.toFixed(value, decimals);
  }

  static ConvertNumberWithoutUnit(value: number | string): string {
    return numbers.currencyForamt(value);
  }

  /** 1 to 99 in numeral words. */
  static ConvertNumberToLocalNumber(value: number): string {
    // Bad input comes back as a message in place of the numerals; nothing is thrown.
    if (!Number.isInteger(value)) return '只支持整数';
    if (value >= 100) return '不支持大于100的数';
    if (value < 1) return '不支持小于1的数';
    const tens = Math.floor(value / 10);
    const ones = value % 10;
    const word = (digit: number): string => Language.getLanguageNum(290520 + digit);
    // 15 gives the words for 10 and 5, 20 those for 2 and 10.
    return (tens > 1 ? word(tens) : '') + (tens > 0 ? word(10) : '') + (ones > 0 ? word(ones) : '');
  }

  static numAdd(first: number, second: number): number {
    const { a, b, scale } = wholeUnits(first, second);
    return (a + b) / scale;
  }

  static numSub(first: number, second: number): number {
    const { a, b, scale } = wholeUnits(first, second);
    return (a - b) / scale;
  }

  static numMulti(first: number, second: number): number {
    const { a, b, scale } = wholeUnits(first, second);
    // Both factors carry the scale, so it is divided out twice: 0.1 * 0.2 becomes 1 * 2 / 100.
    return (a * b) / scale ** 2;
  }

  static numDiv(first: number, second: number): number {
    // The scale cancels out: 0.3 / 0.1 becomes 3 / 1.
    const { a, b } = wholeUnits(first, second);
    return a / b;
  }
}
