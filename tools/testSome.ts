import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';

const isFeature = (word: string): boolean => /^\w+$/.test(word) && existsSync(`src/${word}`);

/**
 * A feature's name stands for its folder and for the tests of its rules, so that "land" leaves the islands alone. Any
 * other word is looked for in the paths of the test files.
 */
function filtersFor(word: string): string[] {
  if (!isFeature(word)) return [word];
  const ofRules = readdirSync('practice', { recursive: true, encoding: 'utf8' })
    .filter((file) => file.includes('.test.') && file.split(/\W/).includes(word))
    .map((file) => `practice/${file}`);
  return [`src/${word}/`, ...ofRules];
}

/** Runs the tests in plain Node that the words name; from the first option on, all is the test runner's. */
export function testSome(words: string[]): number {
  const first = words.findIndex((word) => word.startsWith('-'));
  const [names, options] = first < 0 ? [words, []] : [words.slice(0, first), words.slice(first)];
  // Where tests are chosen by their title, dots would stand for all that are skipped.
  const reporter = options.includes('-t') ? 'minimal' : 'dot';
  const run = ['run', '--project=!journeys', `--reporter=${reporter}`, ...names.flatMap(filtersFor), ...options];
  // A view without a sample is missed by no file of its feature.
  const features = names.filter(isFeature);
  if (features.length) run.splice(1, 0, 'tests/tour/everyView');
  const env = { ...process.env, LUMO_FEATURES: features.join(' ') };
  const { status } = spawnSync(process.execPath, ['node_modules/vitest/vitest.mjs', ...run], { stdio: 'inherit', env });
  const journeys = readdirSync('tests/journeys').filter((file) => names.some((name) => file.includes(name)));
  if (journeys.length) {
    console.log(`In a browser, ${journeys.join(', ')}: npx vitest run --project journeys ${names.join(' ')}`);
  }
  return status ?? 1;
}
