import { NumberUtil } from '../../core/NumberUtil.ts';
import { Utils } from '../../core/Utils.ts';
import { text } from '../../core/words.ts';
import type { OrganizeRow } from '../../ui/filter/UIOrganizeHelper.ts';
import { ArraySort } from '../../ui/sharedEnums.ts';
import { BoursePlateType, LOT } from './bourseTypes.ts';

const TEXT = { lots: 420102, oneLot: 'bourse.oneLot', plates: 420160, allPlates: 420195 };
const [RISE, FALL] = ['#ED5152', '#229E0C'];

/** What the lists can be sorted by, the weightiest first, each with the first of its three texts. */
export const sortKeys = [
  ['stock_price', 420170],
  ['stock_priceDiff', 420180],
  ['position', 420190],
] as const;

/** By the value of a sort selector; 0 does not sort. */
export const sortWays = [undefined, ArraySort.UPPER, ArraySort.LOWER];

export const plates = [
  BoursePlateType.Retailing,
  BoursePlateType.Catering,
  BoursePlateType.Service,
  BoursePlateType.Entertainment,
];

/** A stock without a previous close has not moved. */
const riseOf = (now: number, close: number): number => (close ? now - close : 0);

const signed = (rise: number, figure: string): string =>
  rise >= 0 ? Utils.getColorStr(`+${figure}`, RISE) : Utils.getColorStr(figure, FALL);

/** How the bourse writes prices, changes and quantities. */
export class BourseUtil {
  static getCompareText(now: number, close: number): string {
    const rise = riseOf(now, close);
    return signed(rise, Utils.toFixed(rise));
  }

  static getPercentText(now: number, close: number): string {
    const rise = riseOf(now, close);
    return signed(rise, NumberUtil.ConvertNumberPrecent(rise && (100 * rise) / close));
  }

  /** As a fraction. */
  static changeOf(now: number, close: number): number {
    return close ? Utils.toFixedNumber((now - close) / close, 5) : 0;
  }

  static ConvertPlateName(name: string): string {
    return `(${name})`;
  }

  /** From hundredths. */
  static ConvertPrice(hundredths: number | null): number {
    return Utils.toFixedNumber(Number(hundredths) / 100);
  }

  /** Shares, told in lots. */
  static ConvertStockNum(shares: number | null): string {
    return shares === LOT ? text(TEXT.oneLot) : text(TEXT.lots, Utils.ConvertNumberCommon(Number(shares) / LOT));
  }

  static getFilterData(): { order: OrganizeRow[]; filter: OrganizeRow[] } {
    const order = sortKeys.map(([key, first]) => ({
      key,
      index: 0,
      data: sortWays.map((sort, value) => ({ title: text(first + value), value, ...(value ? { sort } : {}) })),
    }));
    const data = [
      { title: text(TEXT.allPlates), value: BoursePlateType.All },
      ...plates.map((value) => ({ title: text(TEXT.plates + value), value })),
    ];
    return { order, filter: [{ key: 'plate', index: 0, data }] };
  }
}
