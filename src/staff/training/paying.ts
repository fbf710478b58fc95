import type { MoneyEvent } from '../../core/MoneyEvent.ts';
import { text } from '../../core/words.ts';
import { lumo } from '../../lumo.ts';
import { discounted, isGold } from '../model/prices.ts';

export interface Bill {
  money: number;
  amount: number;
  reason: MoneyEvent;
}

type Sale = 'StaffStarDiscount' | 'StaffSkillDiscount' | 'StaffLuckyDiscount';

/** What one try costs today: an event may have lowered the price in gold. */
export function saleOf(event: Sale, money: number, amount: number): number {
  if (!isGold(money)) return amount;
  return discounted(amount, lumo.ActivityData.StaffDiscount[lumo.ActivityTyps[event]]?.rate);
}

/** Goes on once the player can pay, and has agreed to a large sum of gold. */
export function whenPaid({ money, amount, reason }: Bill, go: () => unknown): void {
  lumo.MoneyManager.MoneyCheck(money, amount, reason, go);
}

export const percentOf = (perMille: number): string => `${perMille / 10}%`;

/** "Chance 75%", or a range where the tries differ; nothing for none. */
export function describeChances(chances: readonly number[]): string {
  if (!chances.length) return '';
  const [least, most] = [Math.min(...chances), Math.max(...chances)];
  return text('staff.chance', least === most ? percentOf(least) : `${least / 10}–${percentOf(most)}`);
}

export const sumOf = (amounts: readonly number[]): number => amounts.reduce((sum, amount) => sum + amount, 0);
