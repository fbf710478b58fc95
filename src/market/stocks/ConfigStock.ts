/*
 * Looks up rows of the stock tables: a stock by its id, or the next step above a number of units.
 */
import { Config, type Row } from '../../core/tables/Config.ts';

export class ConfigStock {
  static GetConfig(stockId: number): Row<'Stock'> {
    return Config.Stock[stockId];
  }
}

export class ConfigStockBuyTimes {
  /**
   * The 0 stands in for an empty table, where Math.max alone would give -Infinity.
   */
  static GetMaxBuyTimes(): number {
    return Math.max(0, ...Object.values(Config.StockBuyTimes).map(({ BuyMaxTimes }) => BuyMaxTimes));
  }

  static GetNextConfig(times: number): Row<'StockBuyTimes'> | null {
    return nextAbove(Object.values(Config.StockBuyTimes), 'BuyMaxTimes', times);
  }
}

export class ConfigStockBuyOnce {
  static GetNextConfig(units: number): Row<'StockBuyOnce'> | null {
    return nextAbove(Object.values(Config.StockBuyOnce), 'BuyNumOnce', units);
  }
}

/**
 * Strictly above: with steps of 10, 20 and 50, a value of 20 gives the row of 50, and 50 gives
 * null.
 */
function nextAbove<Column extends string, R extends Record<Column, number>>(rows: R[], column: Column, value: number) {
  return rows.filter((row) => row[column] > value).sort((a, b) => a[column] - b[column])[0] ?? null;
}
