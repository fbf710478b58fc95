import { expect, test } from 'vitest';
import { registeredNames } from '../../tools/lumoTypes.ts';
import '../support/play.ts';
import { files, viewsWithoutSample } from './everySample.ts';

test('every view has a sample', () => {
  const missing = viewsWithoutSample(Object.values(files));
  const places = missing.length ? registeredNames() : undefined;
  const where = (view: string) => `src/${places?.get(view)?.replace(/[^/]*$/, 'samples.ts')}`;
  // `npm test shop` answers for the shops alone.
  const features = (process.env.LUMO_FEATURES ?? '').split(' ').filter(Boolean);
  const ours = missing.filter((view) => !features.length || features.includes(where(view).split('/')[1]));
  expect(ours.map((view) => `${view} needs a sample in ${where(view)} (docs/tour.md)`)).toEqual([]);
});

test('no two samples have one name, and no two books', () => {
  const names = Object.values(files).flatMap(({ samples, books }) => Object.keys({ ...samples, ...books }));
  expect(names.filter((name, n) => names.indexOf(name) !== n)).toEqual([]);
});
