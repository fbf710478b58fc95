import { figure, hasTwoPlaces, markup, rich } from '../../../core/words.ts';

const COLOURS = { short: '#CE6C6C', reached: '#209D0F' };

/** How far the player is, as "250/300": red until it is reached, then green. */
export const progressOf = (value: number, goal: number) =>
  value < goal
    ? markup`<color=${COLOURS.short}>${figure(value)}</color>/${figure(goal)}`
    : markup`<color=${COLOURS.reached}>${figure(value)}/${figure(goal)}</color>`;

/** The same within a text, which has one place for both figures or one for each. */
export function progressIn(key: number, value: number, goal: number): string {
  if (!hasTwoPlaces(key)) return rich(key, progressOf(value, goal));
  const isReached = value >= goal;
  return rich(key, tinted(isReached, value), isReached ? tinted(true, goal) : figure(goal));
}

export const tinted = (isReached: boolean, value: string | number) =>
  markup`<color=${isReached ? COLOURS.reached : COLOURS.short}>${typeof value === 'number' ? figure(value) : value}</color>`;
