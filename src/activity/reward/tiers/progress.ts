import { markup, rich, text } from '../../../core/words.ts';
import { lumo } from '../../../lumo.ts';

const COLOURS = { short: '#CE6C6C', reached: '#209D0F' };

export const figure = (amount: number): string => lumo.Utils.ConvertNumberCommon(amount);

/** How far the player is, as "250/300": red until it is reached, then green and never above the goal. */
export const progressOf = (value: number, goal: number) =>
  value < goal
    ? markup`<color=${COLOURS.short}>${figure(value)}</color>/${figure(goal)}`
    : markup`<color=${COLOURS.reached}>${figure(goal)}/${figure(goal)}</color>`;

/** The same within a text, which has one place for both figures or one for each. */
export function progressIn(key: number, value: number, goal: number): string {
  const hasTwoPlaces = /%[sd]/.test(text(key, ''));
  if (!hasTwoPlaces) return rich(key, progressOf(value, goal));
  return value < goal
    ? rich(key, tinted(false, value), figure(goal))
    : rich(key, tinted(true, goal), tinted(true, goal));
}

export const tinted = (isReached: boolean, value: string | number) =>
  markup`<color=${isReached ? COLOURS.reached : COLOURS.short}>${typeof value === 'number' ? figure(value) : value}</color>`;
