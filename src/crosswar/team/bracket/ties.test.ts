/*
 * Checks that seatsOf carries a winner into the next round by team name when its leader's number
 * has changed in between.
 */
import { expect, test } from 'vitest';
import type { WarPairing } from '../../../net/messages.ts';
import { seatsOf } from './ties.ts';

/** All three bouts go to the first; a team is its leader's number and its name. */
const tie = (...[winner, loser]: [rid: number, name: string][]): WarPairing =>
  ({
    initiator_rid: winner[0],
    initiator_name: winner[1],
    initiator_score: 3,
    accepter_rid: loser[0],
    accepter_name: loser[1],
    accepter_score: 0,
  }) as WarPairing;

test('a team that changes its leader between two rounds goes on to the cup', () => {
  const [owls, foxes, bears, hares] = [
    [1, 'Owls'],
    [2, 'Foxes'],
    [3, 'Bears'],
    [4, 'Hares'],
  ] as [number, string][];
  // No tie of the second round carries 1, so the name finds the Owls as 9; they keep start 2. The
  // empty third round leaves them seated without a win, hence the last null.
  const seats = seatsOf([[tie(foxes, bears), tie(owls, hares)], [tie([9, 'Owls'], foxes)], []]);
  expect(seats.slice(1).map((round) => round.map((team) => team && [team.rid, team.name, team.start]))).toEqual([
    [[2, 'Foxes', 0], [9, 'Owls', 2], null, null],
    [[9, 'Owls', 2], null],
    [null],
  ]);
});
