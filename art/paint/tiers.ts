import { palette } from './colour.ts';

/** Colour and emblem of the five privilege cards, from the lowest. */
export const TIERS = [
  ['#c98a4b', 'shield'],
  ['#9fb3c4', 'star'],
  ['#f2b01e', 'trophy'],
  ['#4fb8c9', 'crown'],
  [palette.violet, 'gem-stone'],
] as const;
