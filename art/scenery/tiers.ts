import { palette, shade } from '../paint/colour.ts';
import { icon } from '../paint/icon.ts';
import { circle, path, polygon, rect, starPoints, type Svg } from '../paint/svg.ts';

/** Colour and emblem of the five privilege cards, from the lowest. */
export const TIERS = [
  ['#c98a4b', 'shield'],
  ['#9fb3c4', 'star'],
  ['#f2b01e', 'trophy'],
  ['#4fb8c9', 'crown'],
  [palette.violet, 'gem-stone'],
] as const;

/** A card for the purse, in a box of 110. */
export const plasticCard = (colour: string, thing: string, stars: number): Svg =>
  rect(4, 25, 102, 68, shade(colour, 0.68), 11) +
  rect(4, 20, 102, 68, colour, 11) +
  path('M52 20 H74 L44 88 H22 Z', '#ffffff', { 'fill-opacity': 0.2 }) +
  rect(13, 36, 22, 17, '#ffe9a0', 4) +
  // Gold on gold could not be told.
  circle(76, 46, 26, '#ffffff', { 'fill-opacity': 0.55 }) +
  icon(thing, 54, 24, 44) +
  Array.from({ length: stars }, (_, n) => polygon(starPoints(19 + 17 * n, 76, 8, 3.6), '#ffffff')).join('');
