/**
 * Rows by key: whole-number keys ascending, then the others as they came. `length` is one more than
 * the largest whole-number key (0 without any) and is not one of the keys. No name is inherited,
 * so a key such as "constructor" is simply absent.
 */
export type KeyedTable<Row> = { [key: string]: Row } & Length;

/** An interface, not a literal type: so `Object.values` of a table is typed as its rows alone. */
interface Length {
  readonly length: number;
}

/** Rows by key, without a length. */
export type Dictionary<Row> = { [key: string]: Row };

export function dictionary<Row>(): Dictionary<Row> {
  return Object.create(null) as Dictionary<Row>;
}

const WHOLE_NUMBER = /^(0|[1-9]\d*)$/;

/** Keys rows by one column, or by several joined with "_"; a later row replaces an earlier one. */
export function keyRows<Row extends object>(
  rows: readonly Row[],
  ...columns: readonly (keyof Row & string)[]
): KeyedTable<Row> {
  const table = dictionary<Row>();
  const [only] = columns;
  let length = 0;
  for (const row of rows) {
    const key = columns.length === 1 ? String(row[only]) : columns.map((column) => String(row[column])).join('_');
    table[key] = row;
    if (WHOLE_NUMBER.test(key)) length = Math.max(length, Number(key) + 1);
  }
  Object.defineProperty(table, 'length', { value: length, writable: true, enumerable: false });
  return table as KeyedTable<Row>;
}
