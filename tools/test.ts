import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { stripVTControlCharacters } from 'node:util';
import { buildClient } from './build.ts';
import { findBrowser } from './browsers.ts';
import { testSome } from './testSome.ts';
import { writeTypes } from './writeTypes.ts';

interface Result {
  ok: boolean;
  passed: number;
  failed: number;
}

/** What we read of the test runner's own report. */
interface Told {
  numPassedTests: number;
  numFailedTests: number;
  testResults: { status: string; assertionResults: { status: string }[] }[];
}

const none: Result = { ok: true, passed: 0, failed: 0 };

try {
  writeTypes();
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  console.log('\n0 passed, 1 failed');
  process.exit(1);
}

const words = process.argv.slice(3);
if (words.length) process.exit(testSome(words));

// The checks need nothing from each other. The journeys wait for the client and then have the machine to themselves.
const browserReady = step('browsers and client', async () => {
  await findBrowser('chromium');
  for (const name of ['firefox', 'webkit'] as const) {
    await findBrowser(name).catch(({ message }) => console.log(`${message} Its journeys are left out.`));
  }
  process.env.LUMO_CLIENT = await buildClient('test');
});
const checks = await Promise.all([
  check('types', ['typescript/bin/tsc']),
  check('lint', ['oxlint/bin/oxlint', '--deny-warnings']),
  check('format', ['oxfmt/bin/oxfmt', '--check']),
  tests('unit'),
  tests('art'),
  tests('play'),
  browserReady,
]);
const journeys = checks.at(-1)?.ok ? await tests('journeys') : none;

const all = [...checks, journeys];
const sum = (count: (result: Result) => number) => all.reduce((total, result) => total + count(result), 0);
console.log(`\n${sum((result) => result.passed)} passed, ${sum((result) => result.failed)} failed`);
process.exit(all.every((result) => result.ok) ? 0 : 1);

/** A check is no test: it counts only when it fails. */
async function check(title: string, command: string[]): Promise<Result> {
  const { ok, output, seconds } = await run(command);
  report(title, ok, seconds, ok ? '' : output);
  return { ok, passed: 0, failed: ok ? 0 : 1 };
}

async function step(title: string, work: () => Promise<void>): Promise<Result> {
  const start = performance.now();
  try {
    await work();
    report(title, true, (performance.now() - start) / 1000);
    return none;
  } catch (error) {
    report(title, false, (performance.now() - start) / 1000, String(error));
    return { ok: false, passed: 0, failed: 1 };
  }
}

async function tests(project: string): Promise<Result> {
  const file = `.cache/tests-${project}-${process.pid}.json`;
  mkdirSync('.cache', { recursive: true });
  const { ok, output, seconds } = await run([
    'vitest/vitest.mjs',
    'run',
    `--project=${project}`,
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${file}`,
  ]);
  report(project, ok, seconds, output);
  if (!existsSync(file)) return { ok: false, passed: 0, failed: 1 };
  const told = JSON.parse(readFileSync(file, 'utf8')) as Told;
  rmSync(file);
  // A file that breaks before its tests run, or an error outside any test, fails the run without a failed test.
  const broken = told.testResults.filter(
    ({ status, assertionResults }) => status === 'failed' && !assertionResults.some((one) => one.status === 'failed'),
  );
  const failed = told.numFailedTests + broken.length;
  return { ok, passed: told.numPassedTests, failed: ok ? failed : Math.max(1, failed) };
}

function report(title: string, ok: boolean, seconds: number, output = ''): void {
  console.log(`${ok ? '✓' : '✗'} ${title} (${seconds.toFixed(1)} s)`);
  if (output.trim()) console.log((process.stdout.isTTY ? output : stripVTControlCharacters(output)).trimEnd());
}

function run([program, ...args]: string[]): Promise<{ ok: boolean; output: string; seconds: number }> {
  const start = performance.now();
  const child = spawn(process.execPath, [`node_modules/${program}`, ...args], {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: process.stdout.isTTY ? { ...process.env, FORCE_COLOR: '1' } : process.env,
  });
  let output = '';
  child.stdout.setEncoding('utf8').on('data', (text) => (output += text));
  child.stderr.setEncoding('utf8').on('data', (text) => (output += text));
  return new Promise((done) => {
    child.once('close', (code) => done({ ok: code === 0, output, seconds: (performance.now() - start) / 1000 }));
  });
}
