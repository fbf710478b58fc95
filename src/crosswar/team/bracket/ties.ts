import { lumo } from '../../../lumo.ts';
import type { WarPairing } from '../../../net/messages.ts';
import { TIE_BOUTS } from '../stages.ts';

/** A team as a tie names it: by its leader. */
export interface Contender {
  rid: number;
  name: string;
  head: number;
  headUrl: number;
  /** Bouts won. */
  score: number;
  /** Both false until all bouts are played. */
  hasWon: boolean;
  hasLost: boolean;
}

export function contendersOf(tie: WarPairing): [Contender, Contender] {
  const isDecided = tie.initiator_score + tie.accepter_score >= TIE_BOUTS;
  const contender = (side: 'initiator' | 'accepter'): Contender => {
    const score = tie[`${side}_score`];
    return {
      rid: tie[`${side}_rid`],
      name: tie[`${side}_name`] ?? '',
      head: tie[`${side}_head`],
      headUrl: tie[`${side}_head_urld`],
      score,
      hasWon: isDecided && score > TIE_BOUTS / 2,
      hasLost: isDecided && score < TIE_BOUTS / 2,
    };
  };
  return [contender('initiator'), contender('accepter')];
}

export const isOwn = ({ rid }: Contender): boolean => rid === lumo.CrossWarData.getTeamLeaderId();

/** A team in the tree of the last eight. */
export interface Seated extends Contender {
  /** Where it sat among the eight. */
  start: number;
}

/** Who sits where: 8, 4, 2 and 1. A team sits beyond the tie that it has won, however the server orders its ties. */
export function seatsOf(rounds: readonly WarPairing[][]): (Seated | null)[][] {
  const teamsOf = (round: number): Contender[] => (rounds[round] ?? []).flatMap(contendersOf);
  const eight = teamsOf(0);
  const seats = [Array.from({ length: 8 }, (_, start) => (eight[start] ? { ...eight[start], start } : null))];
  for (let round = 1; round <= 3; round++) {
    const before = seats[round - 1];
    seats[round] = Array.from({ length: before.length / 2 }, (_, seat) => {
      const winner = before.slice(seat * 2, seat * 2 + 2).find((team) => team?.hasWon);
      if (!winner) return null;
      // Between two rounds it may have got another leader.
      const teams = teamsOf(round);
      const now = teams.find(({ rid }) => rid === winner.rid) ?? teams.find(({ name }) => name === winner.name);
      return { ...winner, hasWon: false, ...now };
    });
  }
  return seats;
}
