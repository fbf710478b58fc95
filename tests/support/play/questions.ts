import { changedRecords, deed } from '../../../practice/kit/deed.ts';
import { type Rule, rules } from '../../../practice/rule.ts';
import type { World } from '../../../practice/world.ts';
import { onlyAsks } from '../../../src/net/protocols.ts';

/** From now on, the rule of a message that is said to only ask fails when it does more. */
export function proveQuestions(): void {
  for (const [id, rule] of rules) if (onlyAsks(id)) rules.set(id, proved(rule));
}

const UNDONE = new Error('Undone');

/** A number drawn, or a roll of the dice, is nobody's; what comes of it may be. */
const changes = (world: World): object[] => changedRecords().filter((record) => record !== world['record'].counts);

/**
 * A first look may begin something, as a day's offers or a list that is made up when somebody reads it. A second look
 * must find nothing left to do, and no look costs anything.
 */
export const proved =
  (rule: Rule): Rule =>
  (request, player, world) => {
    const answer = rule(request, player, world);
    const changed = changes(world);
    if (!changed.length) return answer;
    if (changed.includes(player.account.role)) throw new Error('it only asks, and has changed the player');
    let isChanging = false;
    try {
      deed(() => {
        rule(request, player, world);
        isChanging = changes(world).length > 0;
        throw UNDONE;
      });
    } catch (error) {
      if (error !== UNDONE) throw new Error('it only asks, and fails when it is asked again', { cause: error });
    }
    if (isChanging) throw new Error('it only asks, and changes the world whenever it is asked');
    return answer;
  };
