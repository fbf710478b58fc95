import { readdirSync } from 'node:fs';
import type { Bench, Measure } from '../tests/support/bench.ts';
import { buildClient } from './build.ts';

// `npm run bench city` runs only the files whose name holds "city"; further words go to the bench: `panels shop`.
const [, , , only = '', ...words] = process.argv;
const files = readdirSync('tests/bench').filter((file) => file.endsWith('.ts'));
const chosen = files.filter((file) => file.includes(only)).sort();
if (chosen.length === 0) {
  console.error(`There is no bench ${only}, only ${files.join(', ').replaceAll('.ts', '')}.`);
  process.exit(1);
}
// Packed as players get it, since some benches weigh what goes over the wire.
process.env.LUMO_CLIENT ??= await buildClient('test', { packed: true });

const measures: Measure[] = [];
// One after the other: they would slow each other down.
for (const file of chosen) {
  console.error(`Measuring ${file}…`);
  try {
    const { default: bench } = (await import(`../tests/bench/${file}`)) as { default: Bench };
    measures.push(...(await bench(words)));
  } catch (error) {
    console.error(`${file} broke off:`, error);
    process.exitCode = 1;
  }
}
print(measures);
process.exit();

function print(all: Measure[]): void {
  const rows = [['', 'measured', 'budget', '']].concat(
    all.map((one) => [one.name, amount(one.value, one), amount(one.budget, one), isOver(one) ? 'over' : '']),
  );
  const widths = rows[0].map((_, column) => Math.max(...rows.map((row) => row[column].length)));
  for (const [name, ...rest] of rows) {
    const cells = rest.map((cell, column) => cell.padStart(widths[column + 1]));
    console.log([name.padEnd(widths[0]), ...cells].join('  ').trimEnd());
  }
}

function amount(value: number | undefined, { unit }: Measure): string {
  if (value === undefined) return '';
  return `${value.toFixed(unit === '' ? 0 : value < 10 ? 2 : value < 100 ? 1 : 0)} ${unit}`;
}

/** A browser tells the time of three frames as 50.0 or 50.1 ms. */
function isOver({ value, budget, unit }: Measure): boolean {
  return budget !== undefined && (unit === 'fps' ? value < budget : value > budget * 1.005);
}
