/*
 * Pins down the arithmetic of votes on a holder: the bar's limits, the rounding of ticket prices
 * and the sums by clan.
 */
import { expect, test } from 'vitest';
import type { OfficialVote } from '../../net/messages.ts';
import { clanSums, RecordKind } from '../records/clanSums.ts';
import { agreeShare, referendumTickets } from './rules.ts';

// No votes give an even bar. 3 and 99 percent are pulled to 5 and 95, and 2 of 3 rounds to 67.
test.each([
  [0, 0, 50],
  [3, 97, 5],
  [99, 1, 95],
  [2, 1, 67],
])('%i against %i fills %i of the bar', (agree, oppose, share) => expect(agreeShare(agree, oppose)).toBe(share));

test.each([
  [1, 17],
  [2, 21],
  [8, 21],
])('a clan with %i officials pays %i tickets', (officers, tickets) => {
  // The rows stand in descending order, so eight officials reach 400 only if the function sorts
  // them. 15 * 1.1 = 16.5 rounds up to 17, and 15 * 1.4 is 21.
  const rows = [
    { ClanOfficerNumber: 2, Punishment: 400 },
    { ClanOfficerNumber: 1, Punishment: 100 },
  ];
  expect(referendumTickets(15, officers, rows)).toBe(tickets);
});

test('votes are summed by clan, equal clans by id, and the clanless left out', () => {
  const records = [
    [7, 1, 2],
    [7, 0, 4],
    [0, 1, 50],
    [7, 1, 3],
    [3, 0, 9],
  ].map(([clan_id, type, num]) => ({ clan_id, type, num }) as OfficialVote);
  // Clans 3 and 7 both total 9, so the id decides their order. For backers the type is ignored and
  // all count as yes.
  const sums = (kind: RecordKind) =>
    clanSums(records, kind).map((sum) => [sum.clan_id, sum.vote_yes, sum.vote_no].join());
  expect(sums(RecordKind.Votes)).toEqual(['3,0,9', '7,5,4']);
  expect(sums(RecordKind.Backers)).toEqual(['3,9,0', '7,9,0']);
});
