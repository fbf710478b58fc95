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
        },
      },
      {
        test: {
          name: 'journeys',
          include: ['tests/journeys/**/*.test.ts'],
          environment: 'node',
          // The first one may have to build the client and draw its pictures.
          testTimeout: 60_000,
          hookTimeout: 300_000,
          maxWorkers: 4,
        },
      },
    ],
  },
});
