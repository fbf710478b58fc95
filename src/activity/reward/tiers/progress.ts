import { markup } from '../../../core/words.ts';

const COLOURS = { short: '#CE6C6C', reached: '#209D0F' };

/** How far the player is, as "250/300": red until it is reached, then green and never above the goal. */
export const progressOf = (value: number, goal: number) =>
  value < goal
    ? markup`<color=${COLOURS.short}>${value}</color>/${goal}`
    : markup`<color=${COLOURS.reached}>${goal}/${goal}</color>`;

export const tinted = (isReached: boolean, value: string | number) =>
  markup`<color=${isReached ? COLOURS.reached : COLOURS.short}>${value}</color>`;
