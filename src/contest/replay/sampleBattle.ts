import type { GResBattle } from '../../net/messages.ts';
import { countPoints, type LineUp } from './battle.ts';

/** Made-up fighters with these scores, the boss's first; null leaves a seat empty. */
export const lineUpOf = (scores: readonly (number | null)[], nick: string, head: number): LineUp =>
  scores.map((score, seat) => {
    if (score === null) return null;
    if (seat === 0) return { nick, head, score };
    return { head: head * 3 + seat, family_name: head * 7 + seat, savvy: 1 + ((head + seat) % 5), score };
  });

/** For samples and tests: the record of a fight between two line-ups. */
export const battleOf = (attackers: LineUp, defenders: LineUp): GResBattle =>
  ({
    rounds: attackers.map((attacker, seat) => ({ attacker, defender: defenders[seat] })),
    ...countPoints({ attackers, defenders }),
  }) as GResBattle;
