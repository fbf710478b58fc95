import { TABLE_COLUMNS } from '../src/core/tables/columns.ts';
import type { Row } from '../src/core/tables/Config.ts';
import { readTables } from '../content/build.ts';

type TableName = keyof typeof TABLE_COLUMNS;
export type { Row };

let raw: Map<string, unknown[][]> | undefined;
const tables = new Map<string, Row<TableName>[]>();

/** The rows of a static table as the client reads them, so that a rule and the screen go by the same figures. */
export function table<Name extends TableName>(name: Name): Row<Name>[] {
  let rows = tables.get(name);
  if (!rows) {
    raw ??= new Map(readTables().entries.map((entry) => [entry.name, entry.data]));
    const columns: readonly string[] = TABLE_COLUMNS[name];
    rows = (raw.get(name) ?? []).map(
      (row) => Object.fromEntries(columns.map((column, n) => [column, row[n]])) as Row<TableName>,
    );
    tables.set(name, rows);
  }
  return rows as Row<Name>[];
}

type Settings = { [Name in TableName]: Row<Name> extends { Key: unknown; Value: unknown } ? Name : never }[TableName];

/** From a table of named values: `valueIn('SystemStr', 'Party_Open_Time')`. */
export function valueIn(name: Settings, key: string): unknown {
  const rows: { Key: unknown; Value: unknown }[] = table(name);
  const row = rows.find(({ Key }) => Key === key);
  if (!row) throw new Error(`The table ${name} has no ${key}`);
  return row.Value;
}

/** The same for a number: `settingIn('System', 'Party_Open_Level')`. */
export const settingIn = (name: Settings, key: string): number => Number(valueIn(name, key));

/** `Value1` of one thing stand against `Value2` of another: `exchangeRate('Cash_Gold')`. */
export const exchangeRate = (key: string): Row<'Exchange'> => table('Exchange').find(({ Key }) => Key === key)!;

/**
 * Finds the first row that has a value in that column, for rules that ask many times over.
 *
 *     const decorationRow = rowBy('BuildingEnvironment', 'TypeId');
 */
export function rowBy<Name extends TableName>(name: Name, column: keyof Row<Name>) {
  let index: Map<unknown, Row<Name>> | undefined;
  return (value: number | string): Row<Name> | undefined => {
    // The first row with a value is put in last, over any others.
    index ??= new Map(
      table(name)
        .toReversed()
        .map((row) => [row[column], row]),
    );
    return index.get(value);
  };
}

/**
 * Finds a row of a long table by two columns, for rules that ask many times over.
 *
 *     const skillRow = rowsBy('RoleSkillLevel', 'SkillId', 'SkillLevel');
 */
export function rowsBy<Name extends TableName>(name: Name, first: keyof Row<Name>, second: keyof Row<Name>) {
  let index: Map<unknown, Map<unknown, Row<Name>>> | undefined;
  return (one: number, other: number): Row<Name> | undefined => {
    if (!index) {
      index = new Map();
      for (const row of table(name)) index.set(row[first], (index.get(row[first]) ?? new Map()).set(row[second], row));
    }
    return index.get(one)?.get(other);
  };
}
