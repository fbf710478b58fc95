/*
 * Holds inOrderOfPromise to its order with five entries, numbered 0 to 4 by position.
 */
import { expect, test } from 'vitest';
import type { AssociateCandidate } from '../../../net/messages.ts';
import { inOrderOfPromise } from './candidates.ts';

test('applicants come first and the taken last; more directors go before fewer, and of equals the later', () => {
  const listed = [
    [0, 3],
    [2, 1],
    [3, 5],
    [1, 2],
    [0, 2],
  ].map(
    ([associated_state, director_num], public_id) =>
      ({ associated_state, public: { public_id, director_num } }) as AssociateCandidate,
  );
  // Entries 3 and 4 tie on rank and directors, so 4 goes first.
  expect(inOrderOfPromise(listed).map(({ public_id }) => public_id)).toEqual([1, 0, 4, 3, 2]);
});
