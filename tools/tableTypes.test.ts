import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { readTables } from '../content/build.ts';
import { tableTypes } from './tableTypes.ts';

function typeOf(table: string, column: string, file: string): string | undefined {
  const folder = mkdtempSync(join(tmpdir(), 'lumo-tables-'));
  writeFileSync(join(folder, `${table}.tsv`), file);
  const types = tableTypes(readTables(folder));
  rmSync(folder, { recursive: true });
  return new RegExp(`  ${table}: \\{[^]*?"${column}": (.*);`).exec(types)?.[1];
}

test.each([
  ['Reward', ['1', '2.5'], 'number'],
  ['Reward', ['1', ''], '"" | number'],
  ['Reward', ['gold', ''], 'string'],
  ['Reward', ['1|2'], 'number | string'],
  ['Reward', ['[1]', 'null'], 'null | readonly (number)[]'],
  ['Reward', ['{"cash":1}', '{"7":2}'], 'Readonly<{ "cash"?: number; [name: string]: number | undefined }>'],
  ['Reward', [''], 'unknown'],
  ['Order', ['1'], 'unknown'],
  ['Reward: { id: number }[]', ['[]', '[{"id":1}]'], 'Stated<{ id: number }[], [] | [{"id":1}]>'],
  ['Reward: string', [], 'Stated<string, never>'],
])('under the heading "%s", %j make the column %s', (heading, cells, type) => {
  const file = [`TaskId\t${heading}`, ...cells.map((cell) => `1\t${cell}`)].join('\n');
  expect(typeOf('TaskNew', 'Reward', file)).toBe(type);
});

test('a named constant may be a number or a text, whatever ours are', () => {
  expect(typeOf('System', 'Value', 'Key\tValue\nA\t1')).toBe('number | string');
});
