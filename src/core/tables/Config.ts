import type { TableRows } from '../../tables.generated.ts';
import { type KeyedTable, keyRows } from './KeyedTable.ts';
import type { TABLE_COLUMNS } from './columns.ts';
import { EARLY_LISTS, type KeyedTableName, TABLE_KEYS, type TableName } from './storage.ts';

/** A cell on its way in, before it is known which column it belongs to. */
// oxlint-disable-next-line no-explicit-any
export type Cell = any;

/** One row, typed by `content/tables`. Rows are shared by every view and result, never copied. */
export type Row<T extends TableName> = TableRows[T];

export type Table<T extends TableName> = T extends KeyedTableName ? KeyedTable<Row<T>> : Row<T>[];

export type Tables = { [T in keyof typeof TABLE_COLUMNS]: Table<T> } & {
  /** The rows of `Equipment` in the publisher's order. */
  EquipmentSource: Row<'Equipment'>[];
  /** Public buildings by the drawing they need. */
  BuildingDrawMap: KeyedTable<Row<'BuildingPublic'>>;
};

/**
 * Every static table under its own name. Keyed tables and a few lists stand empty from the start;
 * the other lists appear with the first download, and a download replaces a table whole.
 */
export const Config: Tables = Object.create(null);

const empty: Record<string, unknown> = Config;
for (const name of Object.keys(TABLE_KEYS)) empty[name] = keyRows([]);
for (const name of EARLY_LISTS) empty[name] = [];
Config.EquipmentSource = [];
Config.BuildingDrawMap = keyRows([]);
