import type { IncomeAddition } from '../../data/schema/messages.d.ts';
import type { Player } from '../Player.ts';
import { afterEachDeed } from '../world.ts';
import { corner } from './corner.ts';
import { countsAsLooking } from './deed.ts';

const sources: ((player: Player) => number)[] = [];
/** The figure that the client shows; null until it has been told one. */
const shown = corner('income', () => ({ income: null as number | null }));

/** Adds a feature's part to every company's expected income. */
export function addsIncome(source: (player: Player) => number): void {
  sources.push(source);
}

export const incomeOf = (player: Player): number =>
  Math.floor(sources.reduce((sum, source) => sum + source(player), 0));

/** The income, for an answer or push from which the client takes it: it is then not told a second time. */
export function incomeToTell(player: Player): number {
  const own = shown(player);
  own.income = incomeOf(player);
  countsAsLooking(own);
  return own.income;
}

/**
 * Has the client celebrate a rise that the player caused, with the bonuses that rose (`value` in tenths of a percent).
 * Not for a view that celebrates by itself. Any other change needs no call: it is told quietly after the deed.
 */
export function celebrateIncome(player: Player, ...bonuses: IncomeAddition[]): void {
  if (!bonuses.length && incomeOf(player) <= (shown(player).income ?? Infinity)) return;
  player.push('GResExpectedIncome3', { expected_income: incomeToTell(player), items: bonuses });
}

afterEachDeed((player) => {
  const known = shown(player).income;
  if (known === null) return;
  const expected_income = incomeToTell(player);
  if (expected_income !== known) player.push('GResExpectedIncome', { expected_income_info: { expected_income } });
});
