// Runs before each file of the played tests, and makes tests of a `samples.ts`. So the tour is spread over the workers
// by topic, and a filter by path finds a feature's share of it.
import { relative } from 'node:path';
import { expect, test } from 'vitest';
import { samplesIn } from './sample.ts';

const path = `/${relative('.', expect.getState().testPath!).replaceAll('\\', '/')}`;
if (path.endsWith('/samples.ts')) {
  const { tour } = await import('./tour.ts');
  const { books, files } = await import('./everySample.ts');

  test('it exports samples or books', () => {
    expect(files[path].samples ?? files[path].books).toBeDefined();
  });

  for (const sample of samplesIn(files[path])) {
    test.each(['Cn', 'En'] as const)(`${sample.name} %s`, { timeout: 300_000 }, async (language) => {
      const faults = await tour(sample, language, books);
      // Where in the tour it was noticed helps nobody.
      if (faults.length) throw Object.assign(new Error(`\n- ${faults.join('\n- ')}`), { name: 'Tour', stack: '' });
    });
  }
}
