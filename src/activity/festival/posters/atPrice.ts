import { rich, text, type TextKey } from '../../../core/words.ts';

/** What is left of a price, in tenths: "8折". A text that writes "%s%" wants hundredths, as English does. */
export const atPrice = (key: TextKey, tenths: number): string =>
  rich(key, text(key).includes('%s%') ? 10 * tenths : tenths);
