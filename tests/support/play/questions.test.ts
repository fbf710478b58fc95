/*
 * Wraps small rules with `proved` and asks each once in a new world, expecting either the plain
 * answer or a certain fault. The rules keep their state on one shelf, which the wrapper's second
 * run finds as the first left it.
 */
import { expect, test } from 'vitest';
import { corner, give, refuse } from '../../../practice/kit/index.ts';
import { MoneyEvent } from '../../../practice/kit/MoneyEvent.ts';
import type { Player } from '../../../practice/Player.ts';
import { World } from '../../../practice/world.ts';
import { proved } from './questions.ts';

const shelf = corner('test-shelf', () => ({ offers: [] as number[], looks: 0, isTaken: false }));

test.each<[string, (player: Player) => object | void, string | undefined]>([
  ['looks', (player) => ({ ...shelf(player) }), undefined],
  ['makes up its offers at the first look', makeOffers, undefined],
  ['counts the looks', (player) => void shelf(player).looks++, 'changes the world whenever it is asked'],
  ['can be taken once', take, 'fails when it is asked again'],
  ['pays', (player) => give(player, { cash: 5 }, MoneyEvent.SignInReward), 'has changed the player'],
])('a question that %s', (_, rule, fault) => {
  const world = new World(undefined, () => {});
  const player = world.player(world.open('', 'asker'));
  const question = proved((_, asker) => rule(asker));
  const ask = () => world.act(() => question(undefined as never, player, world));
  // The bare rule runs once more for comparison, so offers must be kept, not drawn anew.
  if (fault) expect(ask).toThrow(fault);
  else expect(ask()).toEqual(rule(player));
});

/**
 * Draws only while the list is empty; the second run finds two offers and changes nothing.
 */
function makeOffers(player: Player): object {
  const own = shelf(player);
  if (!own.offers.length) own.offers = [player.world.dice.between(1, 6), player.world.newId()];
  return { ...own };
}

function take(player: Player): void {
  if (shelf(player).isTaken) refuse(10001);
  shelf(player).isTaken = true;
}
