/*
 * Turns one step of the match, as the server tells it, into what one team is shown: its prizes,
 * its last surprise, its addition and its score, with short words for what the surprise does.
 */
import type { DelimitPrize, DelimitStep } from '../../../../data/schema/messages.d.ts';
import { lumo } from '../../../lumo.ts';

/** What a surprise does, by the `Type` of its row. */
export const EFFECT = { adds: 1, scales: 2, swaps: 3 };

type EventRow = (typeof lumo.Config.ActivityEnclosureEvent)[number];

/** What a cut brought to the team that made it, or to the other. */
export function outcomeFor(hasCut: boolean, info: DelimitStep) {
  const prizes = hasCut ? info.own_points : info.other_points;
  // Of several surprises only the last in the list counts; with none, `event` stays undefined and
  // effectWords gives an empty string.
  const surprise = prizes.findLast(({ event }) => event);
  return {
    small: countOf(prizes, 1),
    large: countOf(prizes, 2),
    event: surprise ? lumo.Config.ActivityEnclosureEvent[surprise.type] : undefined,
    addition: hasCut ? info.own_addition : info.other_addition,
    score: hasCut ? info.owner_score : info.other_score,
  };
}

function countOf(prizes: readonly DelimitPrize[], kind: number) {
  // The `type` of a surprise is a row of the event table, not a kind of prize, so surprises must
  // not be counted here.
  const count = prizes.filter(({ event, type }) => !event && type === kind).length;
  return { count, score: count * Number(lumo.Config.ActivityEnclosurePoint[kind]?.Point) };
}

export function effectWords(event: EventRow | undefined, points: string): string {
  // A minus comes with the value itself: 5 is written `+5`, -5 stays `-5`.
  if (event?.Type === EFFECT.adds) return `${Number(event.Value) > 0 ? '+' : ''}${event.Value}${points}`;
  return event?.Type === EFFECT.scales ? `x${event.Value}%` : '';
}
