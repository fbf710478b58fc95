import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'unit',
          include: ['{src,practice,art,tools,content,data,tests/support}/**/*.test.{ts,tsx}'],
          environment: 'node',
          setupFiles: ['tests/support/restoreLumo.ts'],
          // Beside builds and other checks the machine is slow.
          testTimeout: 30_000,
          hookTimeout: 30_000,
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['tests/journeys/**/*.test.ts'],
          environment: 'node',
          globalSetup: ['tests/support/buildOnce.ts'],
          testTimeout: 120_000,
          hookTimeout: 60_000,
          // What a player would wait for, with a slow machine in mind.
          expect: { poll: { timeout: 20_000 } },
          maxWorkers: 4,
        },
      },
    ],
  },
});
