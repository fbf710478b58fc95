import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';

/** The rows of a published table: pictures follow its sizes. */
export function table(name: string): Record<string, string>[] {
  const text = readFileSync(resolve(import.meta.dirname, `../content/tables/${name}.tsv`), 'utf8');
  const [head, ...rows] = text
    .trimEnd()
    .split(/\r?\n/)
    .map((line) => line.split('\t'));
  return rows.map((cells) => Object.fromEntries(head.map((column, n) => [column.split(':')[0], cells[n]])));
}
