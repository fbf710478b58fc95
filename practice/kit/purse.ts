import type { MoneyLogEntry } from '../../data/schema/messages.d.ts';
import type { MoneyEvent } from './MoneyEvent.ts';
import type { Player } from '../Player.ts';
import { refuse } from '../rule.ts';
import { table } from '../tables.ts';
import { corner } from './corner.ts';
import { happened } from './happenings.ts';

const INT32 = 2 ** 31 - 1;

/** The kinds of money by their names in the tables: number, field in role and messages, the most that can be sent. */
export const MONEY = {
  cash: { type: 1, field: 'cash', most: Number.MAX_SAFE_INTEGER, lacking: 11001 },
  silver: { type: 2, field: 'silver', most: INT32, lacking: 11002 },
  gold: { type: 3, field: 'gold', most: INT32, lacking: 'refused.gold' },
  bindingGold: { type: 4, field: 'binding_gold', most: INT32, lacking: 'refused.gold' },
  personalCash: { type: 5, field: 'personal_cash', most: Number.MAX_SAFE_INTEGER, lacking: 'refused.personalCash' },
} as const;
export type Money = keyof typeof MONEY;

/** Why money moves: the reason, or the reason with the rule and value by which the log names a thing. */
export type Why = MoneyEvent | readonly [reason: MoneyEvent, rule: number, value: number];

declare module './happenings.ts' {
  interface Happenings {
    /** `change` is below 0 for a payment. */
    money: { money: Money; change: number; reason: MoneyEvent };
  }
}

const LOG_LENGTH = 1000;

/** The newest first. */
export const moneyLog = corner('money-log', () => ({ entries: [] as MoneyLogEntry[] }));

export function earn(player: Player, money: Money, amount: number, why: Why): void {
  const { field, most } = MONEY[money];
  book(player, money, Math.min(amount, most - player.role[field]), why);
}

/** Either kind of gold is paid as the client expects: bound gold first, unless the reason is one for real gold. */
export function spend(player: Player, money: Money, amount: number, why: Why): void {
  const isGold = money === 'gold' || money === 'bindingGold';
  const isRealOnly = money === 'gold' && table('BindingGoldLimit').some(({ Event }) => Event === reasonOf(why));
  const bound = isGold && !isRealOnly ? Math.min(amount, player.role.binding_gold) : 0;
  const rest = isGold ? 'gold' : money;
  if (player.role[MONEY[rest].field] < amount - bound) refuse(MONEY[rest].lacking);
  book(player, 'bindingGold', -bound, why);
  book(player, rest, bound - amount, why);
}

const reasonOf = (why: Why): MoneyEvent => (typeof why === 'number' ? why : why[0]);

function book(player: Player, money: Money, change: number, why: Why): void {
  if (!change) return;
  const { type, field } = MONEY[money];
  const residue = (player.role[field] += change);
  const reason = reasonOf(why);
  const sub_type = typeof why === 'number' ? '' : `${why[1]}_${why[2]}`;
  const { entries } = moneyLog(player);
  entries.unshift({ event: reason, moneyType: type, time: player.seconds, cnt: change, sub_type, residue });
  entries.splice(LOG_LENGTH);
  if (money === 'personalCash') player.push('GResPersonalCash', { personal_cash: residue });
  else player.push('GResMoneyInfo', balances(player));
  happened(player, 'money', { money, change, reason });
}

export function balances({ role: { cash, silver, gold, binding_gold } }: Player) {
  return { cash, silver, gold, binding_gold };
}
