import { readdirSync } from 'node:fs';
import type { Bench, Measure } from '../tests/support/bench.ts';

// `npm run bench map` runs only the files whose name holds "map".
const [, , , only = ''] = process.argv;

const measures: Measure[] = [];
// One after the other: they would slow each other down.
for (const file of readdirSync('tests/bench').sort()) {
  if (!file.endsWith('.ts') || !file.includes(only)) continue;
  console.error(`Measuring ${file}…`);
  try {
    const { default: bench } = (await import(`../tests/bench/${file}`)) as { default: Bench };
    measures.push(...(await bench()));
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
  return `${value.toFixed(value < 10 ? 2 : value < 100 ? 1 : 0)} ${unit}`;
}

function isOver({ value, budget, unit }: Measure): boolean {
  return budget !== undefined && (unit === 'fps' ? value < budget : value > budget);
}
