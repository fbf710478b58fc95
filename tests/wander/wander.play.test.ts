/*
 * Runs the walks that `WANDER` orders, one test for each seed, and fails a test with the list of
 * faults its walk brought back.
 */
import { expect, test } from 'vitest';
import type { Beginning } from '../../practice/accounts.ts';
import { type Walk, Wanderer } from './Wanderer.ts';

/** "tycoon/7", "tycoon/1-20/500", "new/3/120-260": whose company, the seeds, the steps. */
function walksOf(order: string): Walk[] {
  const [like, seeds, steps = '1000'] = order.split('/');
  const [first, last = first] = seeds.split('-').map(Number);
  // A single number counts from step 1: "tycoon/7" gives seed 7 with steps 1 to 1000,
  // "new/3/120-260" gives seed 3 with steps 120 to 260.
  const [from, to] = steps.includes('-') ? steps.split('-').map(Number) : [1, Number(steps)];
  return Array.from({ length: last - first + 1 }, (_, n) => ({ like: like as Beginning, seed: first + n, from, to }));
}

const orders = (process.env.WANDER ?? 'new/1/100 complete/1/100 tycoon/1/100').split(' ');

test.each(orders.flatMap(walksOf))('$like, seed $seed', { timeout: 3_600_000 }, async (walk) => {
  const faults = await Wanderer.send(walk);
  if (faults.length) throw Object.assign(new Error(`\n- ${faults.join('\n- ')}`), { name: 'Wanderer', stack: '' });
  expect(faults).toEqual([]);
});
