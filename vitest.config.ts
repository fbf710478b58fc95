import { availableParallelism, totalmem } from 'node:os';
import { defineConfig, type Plugin } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { lateScreens } from './tools/lateScreens.ts';

/** Tests that call `play()`. */
const PLAYED = '**/*.play.test.{ts,tsx}';

/** So many workers have room: one that plays takes 1.6 GB in the end, and a machine that swaps runs into every time limit. */
const ROOM = Math.max(1, Math.floor(totalmem() / 2 ** 31));

/** Compiled modules are kept between runs. */
const CACHED = { fsModuleCache: true, fsModuleCachePath: '.cache/vitest' };
/** But not those that list a folder: it may have got a new file. */
const globsAfresh: Plugin = {
  name: 'globs-afresh',
  configureVitest({ experimental_defineCacheKeyGenerator: keyBy }) {
    keyBy(({ sourceCode }) => (sourceCode.includes('import.meta.glob') ? false : ''));
  },
};

/** A fresh machine knows no durations and begins with the largest files; the longest journey is a small one. */
class TutorialFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const isFirst = ({ moduleId }: TestSpecification): boolean => moduleId.endsWith('journeys/tutorial.test.ts');
    return (await super.sort(files)).toSorted((a, b) => Number(isFirst(b)) - Number(isFirst(a)));
  }
}

export default defineConfig({
  test: {
    sequence: { sequencer: TutorialFirst },
    // What a passing test has logged interests nobody.
    silent: 'passed-only',
    projects: [
      {
        plugins: [globsAfresh],
        test: {
          name: 'unit',
          // A register and modules for each file, but not a process: that takes twice the time.
          pool: 'vmThreads',
          experimental: CACHED,
          include: ['{src,practice,tools,content,data,tests/support}/**/*.test.{ts,tsx}'],
          exclude: [PLAYED],
          environment: 'node',
          setupFiles: ['tests/support/letters.ts', 'tests/support/resting.ts', 'tests/support/restoreLumo.ts'],
          // Beside builds and other checks the machine is slow.
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
      {
        test: {
          // Drawing takes four times as long where files share a process.
          name: 'art',
          include: ['art/**/*.test.ts'],
          environment: 'node',
          testTimeout: 60_000,
        },
      },
      {
        plugins: [globsAfresh, lateScreens()],
        test: {
          name: 'play',
          include: [`{src,practice,tests}/${PLAYED}`, 'src/**/samples.ts'],
          setupFiles: ['tests/support/letters.ts', 'tests/tour/setup.ts'],
          environment: 'node',
          // A worker loads the client once, for all of its files.
          isolate: false,
          // The runner itself has little to do meanwhile.
          maxWorkers: Math.min(availableParallelism(), ROOM),
          // Projects with other numbers of workers cannot run side by side.
          sequence: { groupOrder: 1 },
          // Most of what a game makes dies young: with more room for it, far less is moved about. And where every core
          // has a game to play, threads that tidy up only get in each other's way.
          execArgv: ['--max-semi-space-size=64', '--single-threaded-gc'],
          experimental: CACHED,
          restoreMocks: true,
          // Days of a large company take twenty seconds, and where others use the machine ten times that. One that waits in
          // vain fails long before: `until` counts the game's own time.
          testTimeout: 300_000,
        },
      },
      {
        plugins: [globsAfresh],
        test: {
          name: 'journeys',
          include: ['tests/journeys/**/*.test.ts'],
          environment: 'node',
          globalSetup: ['tests/support/buildOnce.ts'],
          // Most take ten seconds, and where others use the machine ten times that.
          testTimeout: 300_000,
          hookTimeout: 60_000,
          // What a player would wait for, with a slow machine in mind.
          expect: { poll: { timeout: 60_000 } },
          experimental: CACHED,
          // Each journey has a server, a world and a browser of its own; only their code is read once.
          isolate: false,
          maxWorkers: Math.min(6, ROOM),
          sequence: { groupOrder: 2 },
        },
      },
    ],
  },
});
