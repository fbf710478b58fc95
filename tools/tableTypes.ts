import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { readTables, type Tables } from '../content/build.ts';
import { TABLE_COLUMNS } from '../src/core/tables/columns.ts';

const TARGET = fileURLToPath(new URL('../src/tables.generated.ts', import.meta.url));

const HEAD = `// Written by tools/tableTypes.ts from content/tables.

/** A type that a heading states. An error here names a cell of that column which does not fit it. */
export type Stated<Type, _Cells extends Type> = Type;

`;

/** "3|5" is a text, but the same column's "3" is published as a number. */
const LIST_OF_NUMBERS = /^[\d\s.,;:|_#-]+$/;

const union = (types: string[]): string => [...new Set(types)].sort().join(' | ');

/** What these cells, and others of their kind that a real server may publish, all fit. */
function typeOf(cells: unknown[]): string {
  if (cells.every((cell) => cell === null || cell === '')) return 'unknown';
  const lists = cells.filter(Array.isArray);
  const records = cells.filter(isRecord);
  const types = cells.flatMap(plainTypes);
  if (lists.length) types.push(`readonly (${typeOf(lists.flat())})[]`);
  if (records.length) types.push(recordType(records));
  return union(types.includes('string') ? types.filter((type) => type !== '""') : types);
}

function plainTypes(cell: unknown): string[] {
  if (cell === null || cell === '') return [JSON.stringify(cell)];
  if (typeof cell === 'string' && LIST_OF_NUMBERS.test(cell)) return ['number', 'string'];
  return typeof cell === 'object' ? [] : [typeof cell];
}

function isRecord(cell: unknown): cell is Record<string, unknown> {
  return typeof cell === 'object' && cell !== null && !Array.isArray(cell);
}

/** Any member may be missing, and there may be others than ours. */
function recordType(records: Record<string, unknown>[]): string {
  const names = [...new Set(records.flatMap(Object.keys))];
  const types = names.map((name) => typeOf(records.flatMap((record) => (name in record ? [record[name]] : []))));
  const members = names.flatMap((name, n) => (/^\d+$/.test(name) ? [] : `${JSON.stringify(name)}?: ${types[n]}; `));
  return `Readonly<{ ${members.join('')}[name: string]: ${union(types) || 'unknown'} | undefined }>`;
}

/** The declaration of every table's row. */
export function tableTypes({ entries, stated }: Tables): string {
  const tables = Object.entries<readonly string[]>(TABLE_COLUMNS).map(([table, columns]) => {
    const rows = entries.find(({ name }) => name === table)?.data ?? [];
    const members = columns.map((column, n) => {
      const cells = rows.map((row) => row[n]);
      const type = stated[table]?.[column];
      if (type) return `Stated<${type}, ${union(cells.map((cell) => JSON.stringify(cell))) || 'never'}>`;
      // Named constants have nothing in common, and a new one must not change the type of all others.
      const isConstant = column === 'Value' && columns.join() === 'Key,Value';
      return typeOf(isConstant ? [0, 'text', ...cells] : cells);
    });
    return `  ${table}: {\n${columns.map((column, n) => `    ${JSON.stringify(column)}: ${members[n]};\n`).join('')}  };\n`;
  });
  return `${HEAD}export interface TableRows {\n${tables.join('')}}\n`;
}

/** A faulty table stops here, before its columns turn into a hundred type errors elsewhere. */
export function writeTableTypes(): void {
  const tables = readTables();
  if (tables.faults.length) throw new Error(tables.faults.join('\n'));
  writeFileSync(TARGET, tableTypes(tables));
}
