import { readdirSync } from 'node:fs';
import { cpus } from 'node:os';
import { setTimeout } from 'node:timers/promises';
import type { BenchFile, Measure } from '../tests/support/bench.ts';
import { browserNames } from './browsers.ts';
import { buildClient } from './build.ts';

/** The share of the processors that others may take while nothing of ours runs. */
const QUIET = 0.1;
/** Milliseconds for all benches together. */
const PATIENCE = 580_000;
/** And at least for one that goes through screens. */
const LEAST = 30_000;

// `npm run bench city` runs only the files whose name holds "city"; further words go to the bench: `panels shop`. With
// `city chromium firefox webkit`, the browsers' figures stand side by side.
const isBrowser = (word: string): boolean => (browserNames as string[]).includes(word);
const given = process.argv.slice(3);
const [only = '', ...words] = given.filter((word) => !isBrowser(word));
const named = given.filter(isBrowser);
const browsers = named.length ? named : ['chromium'];
const names = readdirSync('tests/bench').flatMap((file) => /^(.+)\.ts$/.exec(file)?.[1] ?? []);
const chosen = names.filter((name) => name.includes(only)).sort();
if (chosen.length === 0) stop(`There is no bench ${only}, only ${names.join(', ')}.`);

const benches: (BenchFile & { name: string })[] = [];
for (const name of chosen) {
  const file = (await import(`../tests/bench/${name}.ts`)) as BenchFile;
  if (only || !file.isByNameOnly) benches.push({ name, ...file });
}
if (words.length) {
  for (const { screens } of benches) await screens?.(words).catch(({ message }: Error) => stop(message));
}
// They take the time that is left.
benches.sort((a, b) => Number(!!a.screens) - Number(!!b.screens));
process.env.LUMO_CLIENT ??= await buildClient('test', { packed: benches.some(({ weighs }) => weighs) });

const over: string[] = [];
const end = performance.now() + PATIENCE;
// One after the other: they would slow each other down.
for (const [n, { name, default: bench }] of benches.entries()) {
  await warnIfBusy();
  const rows = new Map<string, Map<string, Measure>>();
  for (const browser of browsers) {
    console.error(`Measuring ${name}${named.length ? ` in ${browser}` : ''}…`);
    process.env.LUMO_BROWSER = browser;
    const patience = Math.max(LEAST, (end - performance.now()) / (benches.length - n));
    try {
      for (const one of await bench(words, patience)) {
        if (!rows.has(one.name)) rows.set(one.name, new Map());
        rows.get(one.name)!.set(browser, one);
      }
    } catch (error) {
      console.error(`${name} broke off:`, error);
      process.exitCode = 1;
    }
  }
  print(name, rows);
}
if (over.length) console.log(`Over their budget: ${over.join('; ')}.`);
else if (!process.exitCode) console.log('All budgets hold.');
await warnIfBusy();
process.exit();

function stop(why: string): never {
  console.error(why);
  process.exit(1);
}

/** Looks how much of the machine is taken while we only wait. */
async function warnIfBusy(): Promise<void> {
  const idle = (): number => cpus().reduce((sum, { times }) => sum + times.idle, 0);
  const [before, start] = [idle(), performance.now()];
  await setTimeout(1000);
  const taken = 1 - (idle() - before) / (performance.now() - start) / cpus().length;
  if (taken <= QUIET) return;
  const share = `${Math.round(taken * 100)}% of it`;
  console.log(`The machine is busy with other things, which take ${share}: figures of now mean nothing.`);
}

function print(bench: string, rows: Map<string, Map<string, Measure>>): void {
  const table = [[bench, ...(named.length ? named : ['measured']), 'budget', '']];
  for (const [name, row] of rows) {
    const [one] = row.values();
    const failing = browsers.filter((browser) => row.has(browser) && isOver(row.get(browser)!));
    const figures = browsers.map((browser) => amount(row.get(browser)?.value, one));
    const where = named.length > 1 ? ` in ${failing.join(', ')}` : '';
    table.push([name, ...figures, amount(one.budget, one), failing.length ? `over${where}` : '']);
    if (failing.length) over.push(name);
  }
  const widths = table[0].map((_, column) => Math.max(...table.map((row) => row[column].length)));
  for (const [name, ...rest] of table) {
    const cells = rest.map((cell, column) => cell.padStart(widths[column + 1]));
    console.log([name.padEnd(widths[0]), ...cells].join('  ').trimEnd());
  }
  console.log();
}

function amount(value: number | undefined, { unit }: Measure): string {
  if (value === undefined || Number.isNaN(value)) return '';
  return `${value.toFixed(unit === '' ? 0 : value < 10 ? 2 : value < 100 ? 1 : 0)} ${unit}`;
}

/** A browser tells the time of three frames as 50.0 or 50.1 ms. */
function isOver({ value, budget, unit }: Measure): boolean {
  return budget !== undefined && (unit === 'fps' ? value < budget : value > budget * 1.005);
}
