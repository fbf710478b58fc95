import { markup } from '../core/words.ts';

/** A value for `rich`, in a colour of its own. */
export const inColour = (value: string | number, colour: number) =>
  markup`<color=${colour.toString(16).padStart(6, '0')}>${value}</color>`;
