/*
 * Times whole runs of the test command in a child process, one after the other. Named features get
 * a run each, "all" gets a single run of everything, and without a name the feature with the most
 * samples is taken.
 */
import { spawnSync } from 'node:child_process';
import type { Measure } from '../support/bench.ts';
import { findSamples } from '../tour/onDisk.ts';

export const isByNameOnly = true;

/** How long `npm test` takes for the features that are named, or for the one with the most screens; "all" for the whole. */
export default async function tests(features: string[]): Promise<Measure[]> {
  const one = (feature: string): Measure => ({
    name: `npm test ${feature}`,
    value: secondsOf(feature),
    unit: 's',
    budget: 60,
  });
  if (features.includes('all')) return [{ name: 'npm test', value: secondsOf(), unit: 's', budget: 600 }];
  if (features.length > 0) return features.map(one);
  const owners = (await findSamples()).map(({ folder }) => folder.split('/')[0]);
  const screens = (feature: string) => owners.filter((owner) => owner === feature).length;
  // On a tie the feature met first stays. Without an initial value, reduce throws if no samples
  // are found.
  const largest = owners.reduce((most, feature) => (screens(feature) > screens(most) ? feature : most));
  return [one(largest)];
}

function secondsOf(...words: string[]): number {
  const begin = performance.now();
  const env = { ...process.env, LUMO_CLIENT: undefined };
  // Blocks until the child ends. A child killed by a signal has the status null and so counts as
  // failed too.
  const { status } = spawnSync(process.execPath, ['tools/run.mjs', 'test', ...words], { env, stdio: 'ignore' });
  if (status !== 0) throw new Error(`${['npm test', ...words].join(' ')} fails, so its time says nothing.`);
  return (performance.now() - begin) / 1000;
}
