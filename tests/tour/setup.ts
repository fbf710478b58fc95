// Runs before each file of the played tests, and makes tests of a `samples.ts`. So the tour is spread over the workers
// by topic, and a filter by path finds a feature's share of it.
import { relative } from 'node:path';
import { expect, test } from 'vitest';
import { lumo } from '../../src/lumo.ts';
import { samplesIn } from './sample.ts';

const path = `/${relative('.', expect.getState().testPath!).replaceAll('\\', '/')}`;
if (path.endsWith('/samples.ts')) {
  const { tour } = await import('./tour.ts');
  const { day } = await import('./day.ts');
  const { books, files } = await import('./everySample.ts');
  const { diceFor } = await import('../../practice/kit/Dice.ts');
  const { Manners } = await import('../../practice/manners/Manners.ts');
  const TIMEOUT = { timeout: 300_000 };

  const fail = (faults: string[]): void => {
    // Where in the tour it was noticed helps nobody.
    if (faults.length) throw Object.assign(new Error(`\n- ${faults.join('\n- ')}`), { name: 'Tour', stack: '' });
  };

  test('it exports samples or books', () => {
    expect(files[path].samples ?? files[path].books).toBeDefined();
  });

  for (const sample of samplesIn(files[path])) {
    if (!process.env.MANNERS) {
      test.each(['Cn', 'En'] as const)(`${sample.name} %s`, TIMEOUT, async (language) => {
        fail(await tour(sample, language, books));
      });
      // A tenth of them, or all where only some tests are run.
      const isChosen = process.env.LUMO_FEATURES !== undefined || diceFor('day', sample.name).chance(1 / 10);
      const isLasting = !sample.beforeLogin && !(lumo[sample.view]?.prototype instanceof lumo.EffectBase);
      if (isChosen && isLasting) {
        test(`${sample.name} after a day`, TIMEOUT, async () => fail(await day(sample, books)));
      }
    }

    // A third of them, or all where it is asked for.
    if (!process.env.MANNERS && !diceFor('tour', sample.name).chance(1 / 3)) continue;
    const manners = Manners.of(process.env.MANNERS ?? 'any', sample.name);
    if (!`${manners}`) continue;
    test(`${sample.name} with MANNERS=${manners}`, TIMEOUT, async () => {
      const faults = await tour(sample, 'En', books, `${manners}`);
      if (!faults.length || manners.single.length === 1) return fail(faults);
      // Whose fault is it?
      const told: string[] = [];
      for (const one of manners.single) {
        for (const fault of await tour(sample, 'En', books, one)) told.push(`MANNERS=${one}: ${fault}`);
      }
      fail(told.length ? told : faults);
    });
  }
}
