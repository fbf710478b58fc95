import { Config } from './Config.ts';
import type { KeyedTableName } from './storage.ts';

/**
 * Filters a list that has just arrived: `stocks.filter(hasRow('Stock', 'stock_id'))`. The server may have got rows since
 * the login that our tables lack. What such a row describes is left out until the next login; no reader has to ask.
 */
export const hasRow =
  <Field extends string>(table: KeyedTableName, field: Field) =>
  (entry: { [F in Field]: number | null }): boolean =>
    Config[table][String(entry[field])] !== undefined;
