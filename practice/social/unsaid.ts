import { type Dice, named } from '../kit/index.ts';

/** One of the sayings under a key, but none that was heard a moment ago. What was heard comes oldest first. */
export function unsaid(dice: Dice, key: string, count: number, heard: readonly (string | null)[]): string {
  const all = Array.from({ length: count }, (_, n) => named(`${key}.${n + 1}`));
  const recent = heard.filter((line) => line !== null && all.includes(line)).slice(-Math.floor(0.8 * (count - 1)));
  return dice.pick(all.filter((line) => !recent.includes(line)));
}
