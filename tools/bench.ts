import { readdirSync } from 'node:fs';
import type { Bench, Measure } from '../tests/support/bench.ts';
import { browserNames } from './browsers.ts';
import { buildClient } from './build.ts';

// `npm run bench city` runs only the files whose name holds "city"; further words go to the bench: `panels shop`. With
// `city chromium firefox webkit`, the browsers' figures stand side by side.
const isBrowser = (word: string): boolean => (browserNames as string[]).includes(word);
const given = process.argv.slice(3);
const [only = '', ...words] = given.filter((word) => !isBrowser(word));
const named = given.filter(isBrowser);
const browsers = named.length ? named : ['chromium'];
const files = readdirSync('tests/bench').filter((file) => file.endsWith('.ts'));
const chosen = files.filter((file) => file.includes(only)).sort();
if (chosen.length === 0) {
  console.error(`There is no bench ${only}, only ${files.join(', ').replaceAll('.ts', '')}.`);
  process.exit(1);
}
// Packed as players get it, since some benches weigh what goes over the wire.
process.env.LUMO_CLIENT ??= await buildClient('test', { packed: true });

/** What each browser's measures were, by their names. */
const rows = new Map<string, Map<string, Measure>>();
// One after the other: they would slow each other down.
for (const file of chosen) {
  for (const browser of browsers) {
    console.error(`Measuring ${file}${named.length ? ` in ${browser}` : ''}…`);
    process.env.LUMO_BROWSER = browser;
    try {
      const { default: bench } = (await import(`../tests/bench/${file}`)) as { default: Bench };
      for (const one of await bench(words)) {
        if (!rows.has(one.name)) rows.set(one.name, new Map());
        rows.get(one.name)!.set(browser, one);
      }
    } catch (error) {
      console.error(`${file} broke off:`, error);
      process.exitCode = 1;
    }
  }
}
print();
process.exit();

function print(): void {
  const table = [['', ...(named.length ? named : ['measured']), 'budget', '']];
  for (const [name, row] of rows) {
    const [one] = row.values();
    const over = browsers.filter((browser) => row.has(browser) && isOver(row.get(browser)!));
    const figures = browsers.map((browser) => amount(row.get(browser)?.value, one));
    const where = named.length > 1 ? ` in ${over.join(', ')}` : '';
    table.push([name, ...figures, amount(one.budget, one), over.length ? `over${where}` : '']);
  }
  const widths = table[0].map((_, column) => Math.max(...table.map((row) => row[column].length)));
  for (const [name, ...rest] of table) {
    const cells = rest.map((cell, column) => cell.padStart(widths[column + 1]));
    console.log([name.padEnd(widths[0]), ...cells].join('  ').trimEnd());
  }
}

function amount(value: number | undefined, { unit }: Measure): string {
  if (value === undefined || Number.isNaN(value)) return '';
  return `${value.toFixed(unit === '' ? 0 : value < 10 ? 2 : value < 100 ? 1 : 0)} ${unit}`;
}

/** A browser tells the time of three frames as 50.0 or 50.1 ms. */
function isOver({ value, budget, unit }: Measure): boolean {
  return budget !== undefined && (unit === 'fps' ? value < budget : value > budget * 1.005);
}
