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
  const isDecided = Number(tie.initiator_score) + Number(tie.accepter_score) >= TIE_BOUTS;
  const contender = (side: 'initiator' | 'accepter'): Contender => {
    const score = Number(tie[`${side}_score`]);
    return {
      rid: Number(tie[`${side}_rid`]),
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
